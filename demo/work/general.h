// The three things that a parser does with a whole script: check it, format it, take it apart.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

enum class Operation { kCheckSyntax, kPrettyPrint, kGetAllParts };

struct GeneralJob {
  Operation What = Operation::kCheckSyntax;
  Text Sql = {};
  std::optional<Text> InputFile = {};   ///< is read in place of Sql
  std::optional<Text> OutputFile = {};  ///< receives the formatted script
};

void RunGeneralJob(Session& session, const GeneralJob& job, Lines& out);

}  // namespace vorantis::demo

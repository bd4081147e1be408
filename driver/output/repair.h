// A routine that has failed, made right: where it fails stands something else meanwhile.
//   IF x > > 3 THEN  COMMIT;  ELSE  END IF;
//   IF failed_1_0_ THEN  COMMIT;  ELSE  OPEN failed_2_0_;  END IF;
// That can be laid out, and then each name gives way to what was written there.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "driver/component/syntaxerror.h"
#include "nodes/tokenspan.h"

namespace vorantis {

/// The text of what is laid out by itself. Its later lines move to the left by `indent`, as the first one does.
std::u16string TextOfPart(const TSourceTokenList& tokens, int first, int last, size_t indent);

/// A part that has failed. A name stands in for it meanwhile, with some tokens around that.
struct Failed {
  std::u16string text;    ///< empty where an END is missing
  size_t before, behind;  ///< how many tokens stand around the name
  bool isStatement;       ///< and no head or end of a block
  bool isAgain;           ///< the same has stood in already, and has not helped
};
/// The name that stands in for the n-th, from 1 on.
std::u16string NameOfStandIn(size_t number, int depth);

struct Repaired {
  std::u16string text;
  std::vector<Failed> failed;  ///< what its stand-ins stand for
};
/// Whether a script has no error
using Parses = std::function<bool(std::u16string_view sql)>;
/// The tokens with a stand-in for each part in which the parse has failed, and with the ENDs that are missing.
Repaired Repair(TokenSpan routine, const TSyntaxErrorArray& errors, int depth, const Parses& parses);

}  // namespace vorantis

// The parser of Oracle's SQL. PL/SQL has one of its own.
#pragma once

#include "driver/lzyacclib.h"

namespace vorantis {

class TLzParserOracleSql final : public TLzCustomParser {
 public:
  explicit TLzParserOracleSql(Owner owner = {});

  /// For an action directly behind a "(": takes every token up to its ")", blanks and comments too, past the grammar.
  void ReadRawTokens(TSourceTokenList& into);
};

}  // namespace vorantis

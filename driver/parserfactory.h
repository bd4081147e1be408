// What a dialect hands to the driver. A dialect is one folder and one line in dialects/dialects.cpp.
#pragma once

#include <memory>

#include "driver/lzdbcmds.h"
#include "driver/lzlexlib.h"
#include "driver/lzyacclib.h"
#include "driver/sqlstatement.h"

namespace vorantis {

class TCustomVorantisParser;

struct TLzDialect {
  std::unique_ptr<TLzCustomLexer> (*CreateLexer)();
  std::unique_ptr<TLzCustomParser> (*CreateParser)(TDbVendor vendor);
  /// Which tokens can begin or end a statement, or anything around it.
  const TokenCodes& (*LandmarkCodes)();
  /// Re-codes those tokens by their neighbours, before the script is split.
  void (*BuildTokens)(const std::vector<TSourceToken*>& landmarks);
  /// Cuts the tokens into statements and hands each to the component.
  void (*Split)(TCustomVorantisParser& component);
  /// A statement of the class, or nullptr for a class that the dialect does not have.
  std::unique_ptr<TCustomSqlStatement> (*CreateStatement)(StatementClass made, TDbVendor vendor);
  char16_t statementDelimiter;
};

/// nullptr for a dialect without a scanner and a grammar.
const TLzDialect* FindDialect(TDbVendor vendor);

}  // namespace vorantis

#include "dialects/mssql/statements/tokenrun.h"

#include <charconv>

#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/analysis/analysis.h"
#include "nodes/sourcerun.h"

namespace vorantis {

// --- USE, GO, PRINT --------------------------------------------------------------------------------------------------

void TMssqlUse::AnalyzeElement() {
  if (TSourceToken* name = DatabaseName()) {
    name->OwnerLocation = elmssqluse;
    AddDatabaseToken(this, name);
  }
}

void TMssqlUse::modelParts(Parts& p) { p.tokens(*RootNode).kw(DatabaseName()); }

void TMssqlGo::AnalyzeElement() {
  // The count is no part of the grammar: the splitter leaves it behind GO and the parser passes over it.
  TSourceToken* next = RootNode->NodeToken(0)->NextSolidToken(1);
  CountToken = next && next->TokenCode == TC_INTEGER_NUMBER && next->SkipMark ? next : nullptr;
  RepeatCount = 1;
  if (CountToken) {
    const std::string digits = ToUtf8(CountToken->GetText());
    std::from_chars(digits.data(), digits.data() + digits.size(), RepeatCount);
  }
}

void TMssqlGo::modelParts(Parts& p) { p.tokens(*RootNode).kw(CountToken); }

void TMssqlPrint::modelParts(Parts& p) { p.tokens(*RootNode).list(Arguments()); }

// --- Token runs ------------------------------------------------------------------------------------------------------

TMssqlTokenRun::TMssqlTokenRun(TSqlStatementType type, TDbVendor vendor, Owner owner)
    : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = type;
}

int TMssqlTokenRun::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  IsAnalyzed = RootNode != nullptr;
  return IsAnalyzed ? 0 : -1;
}

void TMssqlTokenRun::modelParts(Parts& p) { SourceRun(p, RootNode->StartToken(), RootNode->EndToken()); }

int TMssqlUpdateStatistics::Analyze(TCustomSqlStatement* parent) {
  const int result = TMssqlTokenRun::Analyze(parent);
  if (RootNode) AnalyzeTableBehind(this, RootNode->NodeToken(1));
  return result;
}

/// REVOKE SELECT ON [OBJECT::]t ..: a table, as in GRANT.
void TMssqlDummyStmt::AnalyzeRevoked() {
  bool hasRows = false;
  for (const TSourceToken* word : RootNode->NodeTokens()) {
    hasRows = hasRows || IsOneOf(word, TC_SELECT, TC_INSERT, TC_UPDATE, TC_DELETE);
    if (!IsOneOf(word, TC_ON)) continue;
    const TSourceToken* kind = After(word);
    const bool hasKind = IsOneOf(After(kind), TC_MSSQL_DOUBLE_COLON);
    if (hasRows && (!hasKind || IsOneOf(kind, TC_OBJECT))) AnalyzeTableBehind(this, hasKind ? After(kind) : word);
    return;
  }
}

int TMssqlDummyStmt::Analyze(TCustomSqlStatement* parent) {
  constexpr struct {
    uint16_t rootType;
    TSqlStatementType type;
  } kTypes[] = {
      {mssql::ntDrop, sstMssqlDrop},
      {mssql::ntDbcc, sstMssqlDBCC},
      {mssql::ntRestore, sstMssqlRestore},
      {mssql::ntBackup, sstMssqlBackup},
      {mssql::ntRevoke, sstRevoke},
      {mssql::ntReadText, sstMssqlReadtext},
      {mssql::ntOpenSymmetricKey, sstMssqlOpenSymmetricKey},
      {mssql::ntCloseSymmetricKey, sstMssqlCloseSymmetricKey},
  };
  const int result = TMssqlTokenRun::Analyze(parent);
  for (const auto& row : kTypes) {
    if (RootNode && RootNode->NodeType == row.rootType) SqlStatementType = row.type;
  }
  if (RootNode && SqlStatementType == sstRevoke) AnalyzeRevoked();
  return result;
}

// --- Errors ----------------------------------------------------------------------------------------------------------

void TMssqlErrorStmt::modelParts(Parts& p) {
  if (RootNode->HasRange()) CommentedRun(p, RootNode->StartToken(), RootNode->EndToken());
}

}  // namespace vorantis

#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "dialects/oracle/script/script.h"
#include "dialects/oracle/script/sqlplus.h"
#include "driver/vorantisparser.h"

namespace vorantis::oracle {
namespace {

const TSourceToken& LastOfCommand(const TSourceToken& first) {
  const TSourceToken* last = &first;
  for (auto* token = last; token && token->Marks & tmNoSql; token = first.OwnerList->After(token)) {
    if (token->IsSolid()) last = token;
    if (token->Marks & tmEndsStatement) break;
  }
  return *last;
}

/// The type of a PL/SQL unit that does not begin with CREATE; sstInvalid for any other word.
TSqlStatementType UnitTypeOf(const TSourceToken& first) {
  switch (first.TokenCode) {
    case TC_DOUBLE_LESS:
    case TC_DECLARE:
    case TC_BEGIN:
      return sstplsql_block;
    case TC_PROCEDURE:
      return sstplsql_createprocedure;
    case TC_FUNCTION:
      return sstplsql_createfunction;
    case TC_PACKAGE:
      return sstplsql_createpackage;
    default:
      return sstInvalid;
  }
}

/// SQL*Plus reads SQL up to an empty line, unless it is told otherwise: SPOOL OFF behind one is a command, even where
/// the statement has no end. SET may go on with an UPDATE, and START WITH with a query.
/// The line breaks are among the landmarks up to `end`.
void KeepCommandsBehindEmptyLines(const TSourceToken& first, const TSourceToken& last,
                                  TokenLandmarks::Iterator landmark, TokenLandmarks::Iterator end) {
  for (; landmark != end; ++landmark) {
    const TSourceToken& token = **landmark;
    const bool isInside = token.PosInList > first.PosInList && token.PosInList < last.PosInList;
    if (!isInside || token.TokenKind != tkLineBreak) continue;
    if (token.OwnerList->After(&token)->LineNo < token.LineNo + 2) continue;
    TSourceToken* word = token.NextSolidToken(1);
    const TSourceToken* next = After(word);
    const bool goesOn = IsOneOf(Before(word), ',', '(') || IsOneOf(next, ',', '=', '.', TC_WITH, TC_BY) ||
                        (IsOneOf(word, TC_SET) && !IsOneOf(&first, TC_SELECT, TC_WITH));
    if (!goesOn && CommandOf(word->GetText(), next ? next->GetText() : u"") != Command::kNone) word->Marks |= tmNoSql;
  }
}

/// The body of a package or type counts as the package or type.
TSqlStatementType WithoutBody(TSqlStatementType type) {
  if (type == sstOracleCreatePackageBody) return sstplsql_createpackage;
  return type == sstOracleCreateTypeBody ? sstplsql_createtype : type;
}

}  // namespace

void SplitOracleStatements(TCustomVorantisParser& component) {
  const TokenLandmarks& landmarks = component.Landmarks();
  auto end = landmarks.begin();
  SplitStatements(component, [&](const TSourceToken& first, const TCustomSqlStatement*) -> const TSourceToken& {
    if (first.Marks & tmNoSql) return LastOfCommand(first);
    const auto start = end;
    end = std::ranges::find_if(end, landmarks.end(), [&](const TSourceToken* token) {
      return token->Marks & tmEndsStatement && token->PosInList > first.PosInList;
    });
    const TSourceToken& last = end == landmarks.end()              ? *component.SourceTokenList.LastSolidToken()
                               : IsOneOf(*end, '/', TC_LINE_BREAK) ? *Before(*end)
                                                                   : **end;
    if (IsOneOf(&first, TC_SELECT, TC_WITH, TC_INSERT, TC_UPDATE, TC_DELETE)) {
      KeepCommandsBehindEmptyLines(first, last, start, end);
    }
    return last;
  });
}

std::unique_ptr<TCustomSqlStatement> NewOracleStatement(const TSourceToken& first, TDbVendor vendor) {
  if (first.TokenCode == TC_SKIPPED_TEXT) return CreateStatement(scSqlplusCmdStatement, sstSqlplusCmd, vendor);
  if (first.TokenCode == TC_WITH) return CreateStatement(scSelectSqlStatement, sstSelect, vendor);
  const TSqlStatementType unit = UnitTypeOf(first);
  if (unit != sstInvalid) return CreateStatement(scPlsqlStatement, unit, vendor);
  std::unique_ptr<TCustomSqlStatement> statement = NewCommonStatement(first, vendor);
  if (statement) statement->SqlStatementType = WithoutBody(statement->SqlStatementType);
  return statement;
}

}  // namespace vorantis::oracle

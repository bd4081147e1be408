#include "dialects/mssql/statements/bodies.h"

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql {
namespace {

/// Consecutive SETs, and consecutive DECLAREs, stand together, but not in printed text.
bool StandTogether(const Parts& p, const TCustomSqlStatement& one, const TCustomSqlStatement& next) {
  const TSqlStatementType type = one.SqlStatementType;
  return !p.isPrinted() && GlobalFmtOpt.CompactSetDeclareRuns && type == next.SqlStatementType &&
         (type == sstMssqlSet || type == sstMssqlDeclare);
}

/// The ";" that has to stand: behind a MERGE, and before words that could go on with the statement.
bool NeedsTerminator(const TCustomSqlStatement& statement, TCustomSqlStatement* next) {
  const TSourceToken* word = next ? next->StartToken() : nullptr;
  const int code = word ? word->TokenCode : 0;
  return statement.SqlStatementType == sstMerge || code == TC_WITH || code == TC_SEND || code == TC_RECEIVE ||
         code == TC_MSSQL_THROW;
}

/// leading: the ";" before the first statement that comes with it. omits: without each ";" that can go.
void BodyParts(Parts& p, const NestedStatements& body, int indent, TSourceToken* leading = nullptr,
               bool omits = false) {
  for (int i = 0; i < body.Count(); ++i) {
    TCustomSqlStatement& statement = *body.Items(i);
    TCustomSqlStatement* next = i + 1 < body.Count() ? body.Items(i + 1) : nullptr;
    if (leading) p.kw(leading).glue().flush(indent);
    NestedParts(p, &statement, !omits || NeedsTerminator(statement, next));
    leading = LeadsStatement(statement.TerminatorToken) ? statement.TerminatorToken : nullptr;
    if (!next) return;
    const bool isApart = GlobalFmtOpt.BlankLineBetweenStatements && !StandTogether(p, statement, *next);
    p.line(indent, isApart ? 2 : 1);
  }
}

}  // namespace

void AnalyzeBody(TLz_List* items, TCustomSqlStatement* parent) {
  for (TLzItem item : ItemsOf(items)) item.as<_TMssqlStmt>()->AnalyzeNode(parent);
}

TSourceToken* TerminatorOf(const TCustomSqlStatement& statement) {
  const bool isNested = statement.ParentStatement() != nullptr;
  return isNested && LeadsStatement(statement.TerminatorToken) ? nullptr : statement.TerminatorToken;
}

void NestedParts(Parts& p, TCustomSqlStatement* statement, bool withTerminator) {
  p.hang([&] {  // behind a comment the ";" stands under the statement
    p.child(statement);
    if (withTerminator && !statement->WritesTerminator()) p.kw(TerminatorOf(*statement));
  });
}

void BlockParts(Parts& p, TSourceToken* semicolon, const NestedStatements& body) {
  const bool leads = body.Count() && LeadsStatement(semicolon);
  const bool omits = p.isPrinted() && GlobalFmtOpt.OmitTerminatorsInBlock;
  if (!leads) p.kw(semicolon);
  p.line(StatementIndent(p));
  BodyParts(p, body, StatementIndent(p), leads ? semicolon : nullptr, omits);
}

void RoutineBodyParts(Parts& p, const NestedStatements& body) {
  // AS BEGIN .. END. A block among other statements stands where they do.
  const bool isBlock = body.Count() == 1 && body.Items(0)->SqlStatementType == sstMssqlBlock;
  const int indent = isBlock ? BlockIndent(p) : StatementIndent(p);
  p.line(indent);
  BodyParts(p, body, indent);
}

}  // namespace vorantis::mssql

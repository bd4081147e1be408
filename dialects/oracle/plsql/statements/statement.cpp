/*
 * Holds the flow that the PL/SQL statements share. DoParse and AnalyzeAt lead to Analyze, which
 * calls the AnalyzeParts of the class; modelParts sets label, end label and terminator around its
 * statementParts. Once a text has been set, isReplaced_ turns both away from these hooks and
 * towards the parsed replacement.
 */
#include "dialects/oracle/plsql/statements/statement.h"

#include "driver/analysis/analysis.h"

namespace vorantis {

TLzPlsql_Stmt::TLzPlsql_Stmt(TSqlStatementType type, uint16_t nodeType, TDbVendor vendor, Owner owner)
    : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = type;
  NodeType = nodeType;
}

int TLzPlsql_Stmt::DoParse(TCustomSqlStatement* parent, bool) { return Analyze(parent ? parent : ParentStatement()); }

int TLzPlsql_Stmt::Analyze(TCustomSqlStatement* parent) {
  if (parent) ShareEvents(parent->Events());
  if (isReplaced_) return AnalyzeReplacement(parent);
  TCustomSqlStatement::Analyze(parent);
  // AnalyzeSql sets this only when a class calls it, so a failure from an earlier analysis has to
  // be cleared first.
  sqlFailed_ = false;
  AnalyzeParts();
  return sqlFailed_ ? -1 : 0;
}

int TLzPlsql_Stmt::AnalyzeAt(PlsqlPlace place, TCustomSqlStatement* parent) {
  // Kept beyond this call: a text set later is parsed and analysed for the same place.
  place_ = place;
  return Analyze(parent);
}

void TLzPlsql_Stmt::AnalyzeSql(TCustomSqlStatement* embedded) {
  sqlFailed_ = embedded && AdoptStatement(this, embedded, embedded->RootNode) != 0;
}

void TLzPlsql_Stmt::AnalyzeValue(TLz_Node* value, TLzOwnerLocation location) { AnalyzeOperand(value, this, location); }

void TLzPlsql_Stmt::AnalyzeNames(const TLz_List* names) {
  for (TLzItem name : ItemsOf(names)) {
    auto* attr = Make<TLz_Attr>();
    attr->FirstPartToken = name.token();
    AnalyzeValue(attr);
  }
}

void TLzPlsql_Stmt::modelParts(Parts& p) {
  if (isReplaced_) {
    p.child(RootNode);
    return;
  }
  const int start = p.mark();
  p.optional([&] { plsql::LabelParts(p, LabelStartToken, LabelToken, LabelEndToken); }, {},
             [&] { p.phrase(Subject(), [&] { statementParts(p); }); });
  // When nothing has been written, as after the loss of the subject, an end label or ";" must not
  // be left alone.
  if (!p.blankSince(start)) p.kw(EndLabelToken).kw(HasTerminator() ? TerminatorToken : nullptr);
}

std::u16string TLzPlsql_Stmt::LabelText() const { return LabelToken ? LabelToken->TextWithComments() : u""; }

void plsql::LabelParts(Parts& p, TSourceToken* open, TSourceToken* name, TSourceToken* close) {
  if (name) p.kw(open, u"<<").glue().kw(name).glue().kw(close, u">>").line();
}

}  // namespace vorantis

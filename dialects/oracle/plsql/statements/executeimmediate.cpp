/*
 * Analyses and writes EXECUTE IMMEDIATE and its bind arguments. Analysis passes the dynamic text,
 * the INTO targets, the USING values and the RETURNING names on as PL/SQL expressions. Writing
 * goes through the same parts in the order of the syntax, and leaves out each optional clause
 * whose list is empty.
 */
#include "dialects/oracle/plsql/statements/executeimmediate.h"

#include "driver/analysis/analysis.h"
#include "driver/component/sqlinstring.h"
#include "driver/lzexpression.h"
#include "nodes/constants.h"
#include "nodes/filling.h"

namespace vorantis {
namespace {

/// The string that is all of an expression, else nullptr.
TSourceToken* OnlyString(TLz_Node* node) {
  const TLzCustomExpression* expression = AsExpression(node);
  // A text set over the expression, or over the constant in it, takes the place of the token, so
  // either one rules the string out.
  if (!expression || expression->OpType != Expr_Const || !expression->OverrideText().empty()) return nullptr;
  const auto* constant = AsIf<TLz_Const>(expression->LeftOperand);
  return constant && constant->ConstKind == ckString && constant->OverrideText().empty() ? constant->ValueToken
                                                                                         : nullptr;
}

}  // namespace

void TLzPlsql_BindArgument::parts(Parts& p) {
  p.phrase(Value, [&] { p.kw(InToken).kw(OutToken).child(Value); });
}

void TLzPlsql_BindArgument::AnalyzeNode(TCustomSqlStatement* statement) {
  AnalyzeOperand(Value, statement, elplsqlexpr);
}

void TLzPlsql_ExecImmeStmt::AnalyzeParts() {
  AnalyzeValue(DynamicSql);
  AnalyzeValue(IntoTargets);
  plsql::AnalyzeEach(UsingArguments, this);
  // These are bare tokens, not nodes, so they go through AnalyzeNames, which makes a name node for
  // each.
  AnalyzeNames(ReturningNames());
}

void TLzPlsql_ExecImmeStmt::statementParts(Parts& p) {
  p.kw(NodeToken(0), u"execute").kw(NodeToken(1), u"immediate");
  if (TSourceToken* string = p.isPrinted() ? OnlyString(DynamicSql) : nullptr) {
    SqlStringParts(p, string);
  } else {
    p.child(DynamicSql);
  }
  // With no targets the whole clause goes, BULK COLLECT and INTO included, so no keyword is left
  // without its list.
  if (CountOf(IntoTargets)) {
    p.phrase(IntoTargets, [&] { FilledList(p.kw(BulkToken).kw(CollectToken).kw(IntoToken, u"into"), IntoTargets); });
  }
  if (CountOf(UsingArguments)) {
    p.phrase(UsingArguments,
             [&] { FilledList(p.line(p.writesText() ? 1 : 0).kw(UsingToken, u"using"), UsingArguments); });
  }
  if (!CountOf(ReturningNames())) return;
  p.phrase(ReturningNames(),
           [&] { p.line().within(ReturningPart, [&] { p.tokens(*ReturningPart).list(ReturningNames()); }); });
}

}  // namespace vorantis

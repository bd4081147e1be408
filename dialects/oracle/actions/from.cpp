/*
 * Makes the table references of a FROM list or a statement's target, and the pivot and flashback
 * clauses that go with them. Both functions that accept ONLY take the view's name out of the
 * expression it was parsed as, then pass it to MakeWrappedTable. AS OF and VERSIONS start from
 * MakeFlashback and add their own words.
 */
#include "dialects/oracle/actions/from.h"

namespace vorantis::oracle {
namespace {

// The point of AS OF and the lower bound of VERSIONS both land in FirstExpr. Any unit other than
// TIMESTAMP is filed as SCN.
TLz_FlashbackClause* MakeFlashback(Parser& p, TSourceToken* unit, TLz_Node* first) {
  auto* clause = p.Make<TLz_FlashbackClause>();
  (unit->TokenCode == TC_TIMESTAMP ? clause->TimestampKeyword : clause->ScnKeyword) = unit;
  clause->FirstExpr = first;
  return clause;
}

}  // namespace

TLz_TableRef* MakeCollection(Parser& p, TSourceToken* word, TSourceToken* open, TLz_Node* source, TSourceToken* close,
                             TLz_Node* alias) {
  const TLzCustomExpression* expression = IsWord(word, u"only") ? AsExpression(source) : nullptr;
  // ONLY needs the bare name of the view. For TABLE the expression stays nullptr here, and the
  // source is wrapped as it came.
  if (expression && expression->OpType == Expr_Attr) source = expression->LeftOperand;
  return MakeWrappedTable(p, word, open, source, close, alias);
}

TLz_TableRef* MakeListedTable(Parser& p, TLz_Node* name, TSourceToken* open, TLz_List* list, TSourceToken* close) {
  TSourceToken* word = name->StartToken();
  const TLzCustomExpression* view = list->Count() == 1 ? AsExpression(list->Items(0).node()) : nullptr;
  // ONLY (v) has the same shape as t (a, b), so it is told apart here: the name must be the single
  // word ONLY and the list one plain name. Both s.only (v) and only (a, b) remain a table with a
  // list.
  if (!view || view->OpType != Expr_Attr || word != name->EndToken() || !IsWord(word, u"only")) {
    return AddParenList(MakeTableRef(p, name), Enclose(open, list, close));
  }
  // Until now the word was read as a name.
  word->TakeAsKeyword();
  return MakeWrappedTable(p, word, open, view->LeftOperand, close);
}

TLz_TableRef* MakeXmlTable(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* close, TLz_Node* alias) {
  TLz_Attr* name = p.MakeAttr(word);
  name->IsFunctionName = true;
  name->SetObjectKind(lokFunction);
  TLz_TableRef* table = MakeTableRef(p, name, alias);
  // The arguments are kept as one stretch from the opening to the closing parenthesis.
  return With(&TableClauses::XmlTableArguments, table, MakeSpan<TLz_XmlTableArguments>(p, open, close));
}

TLz_PivotTable* MakePivotTable(Parser& p, TSourceToken* word, TLz_Node* clause, TLz_Node* alias) {
  auto* table = p.Make<TLz_PivotTable>();
  table->PivotKeyword = word;
  table->PivotClause = As<TLz_PivotClause>(clause);
  table->AliasClause = As<TLz_AliasClause>(alias);
  return table;
}

TLz_PivotClause* MakePivotClause(Parser& p, TLz_List* operands) {
  auto* clause = p.Make<TLz_PivotClause>();
  clause->SetOperands(operands);
  return clause;
}

TLz_FlashbackClause* MakeAsOf(Parser& p, TSourceToken* as, TSourceToken* of, TSourceToken* unit, TLz_Node* point) {
  TLz_FlashbackClause* clause = MakeFlashback(p, unit, point);
  clause->AsKeyword = as;
  clause->OfKeyword = of;
  return clause;
}

TLz_FlashbackClause* MakeVersions(Parser& p, TSourceToken* versions, TSourceToken* between, TSourceToken* unit,
                                  TLz_Node* first, TSourceToken* andToken, TLz_Node* last) {
  TLz_FlashbackClause* clause = MakeFlashback(p, unit, first);
  clause->VersionsKeyword = versions;
  clause->BetweenKeyword = between;
  clause->AndKeyword = andToken;
  // In VERSIONS BETWEEN SCN 1 AND 5, MakeFlashback has already stored 1, and 5 goes here.
  clause->SecondExpr = last;
  return clause;
}

}  // namespace vorantis::oracle

#include "dialects/oracle/actions/from.h"

namespace vorantis::oracle {
namespace {

TLz_FlashbackClause* MakeFlashback(Parser& p, TSourceToken* unit, TLz_Node* first) {
  auto* clause = p.Make<TLz_FlashbackClause>();
  (unit->TokenCode == TC_TIMESTAMP ? clause->TimestampKeyword : clause->ScnKeyword) = unit;
  clause->FirstExpr = first;
  return clause;
}

}  // namespace

TLz_TableRef* MakeXmlTable(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* close, TLz_Node* alias) {
  TLz_Attr* name = p.MakeAttr(word);
  name->IsFunctionName = true;
  name->SetObjectKind(lokFunction);
  TLz_TableRef* table = MakeTableRef(p, name, alias);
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
  clause->Operands = operands;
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
  clause->SecondExpr = last;
  return clause;
}

}  // namespace vorantis::oracle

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

TLz_TableRef* MakeCollection(Parser& p, TSourceToken* word, TSourceToken* open, TLz_Node* source, TSourceToken* close,
                             TLz_Node* alias) {
  TLz_TableRef* table = MakeTableRef(p, source, alias);
  table->SetClause(&TableClauses::WrapperToken, word);
  table->SetClause(&TableClauses::OpenParenToken, open);
  table->SetClause(&TableClauses::CloseParenToken, close);
  return table;
}

TLz_TableRef* MakeXmlTable(Parser& p, TSourceToken* word, TSourceToken* open, TSourceToken* close, TLz_Node* alias) {
  TLz_TableRef* table = MakeTableRef(p, p.MakeAttr(word), alias);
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

_TOraclePartition_extension_clause* MakePartitionExtension(Parser& p, TSourceToken* word, TSourceToken* by,
                                                           TSourceToken* open, TLz_Node* name, TLz_List* columns,
                                                           TSourceToken* close) {
  auto* clause = p.Make<_TOraclePartition_extension_clause>();
  clause->PartitionKeyword = word;
  clause->ByKeyword = by;
  clause->OpenParen = open;
  clause->PartitionName = As<TLz_Attr>(name);
  clause->PartitionColumns = columns;
  clause->CloseParen = close;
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

TLz_PxGranuleClause* MakeGranule(Parser& p, TSourceToken* word, TSourceToken* open, TLz_Node* value,
                                 TSourceToken* firstComma, TSourceToken* firstName, TSourceToken* secondComma,
                                 TSourceToken* secondName, TSourceToken* close) {
  auto* clause = p.Make<TLz_PxGranuleClause>();
  clause->PxGranuleKeyword = word;
  clause->OpenParen = open;
  clause->GranuleExpr = value;
  clause->FirstComma = firstComma;
  clause->FirstName = AsKeyword(firstName);
  clause->SecondComma = secondComma;
  clause->SecondName = AsKeyword(secondName);
  clause->CloseParen = close;
  return clause;
}

}  // namespace vorantis::oracle

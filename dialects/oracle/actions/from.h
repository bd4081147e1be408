// Actions of what Oracle has in a FROM list.
#pragma once

#include "dialects/common/actions/from.h"
#include "dialects/oracle/elements/queries.h"

namespace vorantis::oracle {

using namespace actions;

/// TABLE (expression) gives a table, ONLY (view) names one.
TLz_TableRef* MakeCollection(TLzCustomParser& p, TSourceToken* word, TSourceToken* open, TLz_Node* source,
                             TSourceToken* close, TLz_Node* alias = nullptr);
/// The target t (a, b); in ONLY (v) it is the view.
TLz_TableRef* MakeListedTable(TLzCustomParser& p, TLz_Node* name, TSourceToken* open, TLz_List* list,
                              TSourceToken* close);
/// A table whose name is that of a function, with the stretch in parentheses behind it.
TLz_TableRef* MakeXmlTable(TLzCustomParser& p, TSourceToken* word, TSourceToken* open, TSourceToken* close,
                           TLz_Node* alias);
/// With(&TableClauses::FlashbackClause, table, clause)
template <class V>
TLz_TableRef* With(V TableClauses::*field, TLz_TableRef* table, std::type_identity_t<V> clause) {
  table->SetClause(field, clause);
  return table;
}
inline TLz_TableRef* AddGranule(TLz_TableRef* table, TLz_Node* clause) {
  return With(&TableClauses::PxGranuleClause, table, clause);
}
inline TLz_TableRef* AddFlashback(TLz_TableRef* table, TLz_Node* clause) {
  return With(&TableClauses::FlashbackClause, table, clause);
}
inline TLz_TableRef* AddPartition(TLz_TableRef* table, TLz_Node* clause) {
  return With(&TableClauses::PartitionClause, table, clause);
}

TLz_PivotTable* MakePivotTable(TLzCustomParser& p, TSourceToken* word, TLz_Node* clause, TLz_Node* alias);
TLz_PivotClause* MakePivotClause(TLzCustomParser& p, TLz_List* operands);
/// `unit` is SCN or TIMESTAMP.
TLz_FlashbackClause* MakeAsOf(TLzCustomParser& p, TSourceToken* as, TSourceToken* of, TSourceToken* unit,
                              TLz_Node* point);
TLz_FlashbackClause* MakeVersions(TLzCustomParser& p, TSourceToken* versions, TSourceToken* between, TSourceToken* unit,
                                  TLz_Node* first, TSourceToken* andToken, TLz_Node* last);

}  // namespace vorantis::oracle

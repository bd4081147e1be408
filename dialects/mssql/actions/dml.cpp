/*
 * Builds what SQL Server adds to the common data changes: aliases behind table hints, OUTPUT
 * clauses and the WHEN branches of MERGE. An OUTPUT clause has two halves, one with INTO from
 * MakeOutputInto and a plain one from AddOutput, and both can sit in one node. A WHEN branch is
 * made by MakeMergeWhen and completed by AddAction, which relies on the NOT stored before.
 */
#include "dialects/mssql/actions/dml.h"

namespace vorantis::mssql {

// --- Targets ---------------------------------------------------------------------------------------------------------

TLz_TableRef* AddAliasAfterHints(TLz_Node* node, TLz_Node* alias) {
  // The flag records that the alias came behind the hints, as in t WITH (NOLOCK) a, because
  // AliasClause alone does not show the order.
  auto* table = As<TLz_TableRef>(node);
  table->AliasClause = As<TLz_AliasClause>(alias);
  table->AliasAfterHints = true;
  return Extend(table);
}

// --- OUTPUT, RETURNING -----------------------------------------------------------------------------------------------

_TMssqlOutputClauseSelectItem* MakeOutputItem(Parser& p, TLz_Node* value, TLz_Node* alias) {
  auto* item = p.Make<_TMssqlOutputClauseSelectItem>();
  item->Expression = value;
  item->AliasClause = alias;
  return item;
}

// Fills only the plain half: OUTPUT a INTO t OUTPUT b keeps a in OutputIntoList and puts b into
// OutputList.
TMssqlOutputClause* AddOutput(TLz_Node* node, TSourceToken* output, TLz_List* items) {
  auto* clause = As<TMssqlOutputClause>(node);
  clause->OutputToken = output;
  clause->OutputList = items;
  return Extend(clause);
}

TMssqlOutputClause* MakeOutputInto(Parser& p, TSourceToken* output, TLz_List* items, TSourceToken* into,
                                   TLz_Node* target, TSourceToken* open, TLz_List* columns, TSourceToken* close) {
  auto* clause = p.Make<TMssqlOutputClause>();
  clause->OutputIntoToken = output;
  clause->OutputIntoList = items;
  clause->IntoToken = into;
  clause->IntoTarget = As<TLz_Attr>(target);
  clause->IntoLeftParen = open;
  clause->IntoColumnList = columns;
  clause->IntoRightParen = close;
  return clause;
}

// --- MERGE -----------------------------------------------------------------------------------------------------------

TLz_MergeStmt* AddWhens(TLz_MergeStmt* merge, TLz_List* whens) {
  merge->MssqlWhenList = whens;
  return merge;
}

_TMssqlMergeMatchClause* MakeMergeWhen(Parser& p, TSourceToken* when, TSourceToken* notToken, TSourceToken* matched,
                                       TSourceToken* by, TSourceToken* target, TSourceToken* source) {
  auto* clause = p.Make<_TMssqlMergeMatchClause>();
  clause->WhenToken = when;
  clause->NotToken = notToken;
  clause->MatchedToken = matched;
  clause->ByToken = by;
  clause->TargetToken = target;
  clause->SourceToken = source;
  return clause;
}

// NotToken picks the field for the action: WHEN NOT MATCHED BY SOURCE THEN DELETE goes to
// NotMatchedAction, WHEN MATCHED THEN DELETE to MatchedAction. The other field is left alone.
_TMssqlMergeMatchClause* AddAction(TLz_Node* node, TSourceToken* andToken, TLz_Node* condition, TSourceToken* then,
                                   TLz_DummyNode* action) {
  auto* clause = As<_TMssqlMergeMatchClause>(node);
  clause->AndToken = andToken;
  clause->Condition = condition;
  clause->ThenToken = then;
  (clause->NotToken ? clause->NotMatchedAction : clause->MatchedAction) = action;
  return Extend(clause);
}

}  // namespace vorantis::mssql

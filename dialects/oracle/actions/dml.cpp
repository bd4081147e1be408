/*
 * Puts INSERT and MERGE statements together from the inside out: targets, branches and WHEN
 * clauses are built first, then handed as nodes or lists to the function that makes or completes
 * the statement. Optional words and parts arrive as nullptr, and where a part may be of one of two
 * types, AsIf decides which field receives it. AddMergeClauses finishes a MERGE in place and reads
 * its source table, so that has to be set by then.
 */
#include "dialects/oracle/actions/dml.h"

namespace vorantis::oracle {

// --- INSERT ----------------------------------------------------------------------------------------------------------

TLzinsert_rest* MakeRecordSource(Parser& p, TSourceToken* values, TLz_Node* record) {
  TLzinsert_rest* source = MakeInsertSource(p, &TLzinsert_rest::SingleValuesToken, values);
  // A record that is a TLz_Attr goes to NamedValue and any other node to RecordValue, so the two
  // are never set together.
  source->NamedValue = AsIf<TLz_Attr>(record);
  if (!source->NamedValue) source->RecordValue = record;
  return source;
}

TLz_InsertStmt* AddErrorLog(TLz_InsertStmt* statement, TLz_Node* clause) {
  statement->LogErrorsClause = clause;
  return statement;
}

TLz_InsertStmt* MakeMultiInsert(Parser& p, TSourceToken* insert, TSourceToken* kind, TLz_List* branches,
                                TSourceToken* elseToken, TLz_List* items, TLz_Node* query) {
  // The statement gets no target of its own: the targets stand in the branches and items, and the
  // query that feeds them all becomes the insert's source.
  TLz_InsertStmt* statement =
      MakeInsert(p, insert, nullptr, nullptr, MakeInsertSource(p, &TLzinsert_rest::SubQueryNode, query), nullptr);
  statement->MultiKindToken = kind;
  statement->WhenList = branches;
  statement->ElseToken = elseToken;
  // One list serves both forms: in INSERT ALL items query it holds all targets, while behind
  // branches it holds those of ELSE.
  statement->MultiIntoList = items;
  return statement;
}

TLz_InsertCondition* MakeInsertCondition(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then,
                                         TLz_List* items) {
  auto* branch = p.Make<TLz_InsertCondition>();
  branch->WhenToken = when;
  branch->Condition = condition;
  branch->ThenToken = then;
  branch->IntoItems = items;
  return branch;
}

TLz_InsertIntoValue* MakeInsertInto(Parser& p, TSourceToken* into, TLz_Node* target, TLz_Node* values) {
  auto* item = p.Make<TLz_InsertIntoValue>();
  item->IntoToken = into;
  item->TableRef = As<TLz_TableRef>(target);
  item->ValuesNode = As<TLzinsert_rest>(values);
  return item;
}

// --- MERGE -----------------------------------------------------------------------------------------------------------

TLz_MergeStmt* AddMergeClauses(TLz_Node* node, TLz_Node* first, TLz_Node* second) {
  auto* merge = As<TLz_MergeStmt>(node);
  merge->MatchedClause = As<TMergeMatchClause>(first);
  merge->NotMatchedClause = As<TMergeMatchClause>(second);
  // The clauses come in the order of the text, but the fields go by kind, so a NOT MATCHED that
  // stands first is swapped over. If a second clause follows, MatchedFirst becomes false. If NOT
  // MATCHED stands alone, the swap leaves MatchedClause at nullptr and MatchedFirst is true. The
  // first clause must not be nullptr.
  if (merge->MatchedClause->IsNotMatched()) {
    std::swap(merge->MatchedClause, merge->NotMatchedClause);
    merge->MatchedFirst = !second;
  }
  const auto* source = As<TLz_TableRef>(merge->SourceTable);
  // The source is filed by its type, as a name or as a query; with any other kind of source both
  // fields are nullptr.
  merge->SourceName = AsIf<TLz_Attr>(source->TableSource);
  merge->SourceQuery = AsIf<TLz_SelectStmt>(source->TableSource);
  merge->SourceAlias = source->AliasClause;
  return Extend(merge);
}

TMergeMatchClause* MakeMatchClause(Parser& p, TSourceToken* when, TSourceToken* notToken, TSourceToken* matched,
                                   TSourceToken* then, TLz_Node* action) {
  auto* clause = p.Make<TMergeMatchClause>();
  clause->WhenToken = when;
  clause->NotToken = notToken;
  clause->MatchedToken = matched;
  clause->ThenToken = then;
  // The action is tried as both types, and the cast that does not fit leaves its field at nullptr.
  clause->UpdateClause = AsIf<TMergeUpdateClause>(action);
  clause->InsertClause = AsIf<TMergeInsertClause>(action);
  return clause;
}

TMergeUpdateClause* MakeMergeUpdate(Parser& p, TSourceToken* update, TSourceToken* set, TLz_List* items,
                                    TLz_DummyNode* where, TLz_DummyNode* deletion) {
  auto* clause = p.Make<TMergeUpdateClause>();
  clause->UpdateToken = update;
  clause->SetToken = set;
  clause->SetList = items;
  if (where) {
    clause->WhereToken = where->NodeToken(0);
    clause->WhereCondition = where->Node1;
  }
  if (deletion) {
    // DELETE WHERE is two words, so this holder has two own tokens before its condition, while the
    // one for WHERE has a single token.
    clause->DeleteToken = deletion->NodeToken(0);
    clause->DeleteWhereToken = deletion->NodeToken(1);
    clause->DeleteCondition = deletion->Node1;
  }
  return clause;
}

TMergeInsertClause* MakeMergeInsert(Parser& p, TSourceToken* insert, TSourceToken* columnsOpen, TLz_List* columns,
                                    TSourceToken* columnsClose, TSourceToken* word, TSourceToken* valuesOpen,
                                    TLz_List* values, TSourceToken* valuesClose, TLz_DummyNode* where) {
  auto* clause = p.Make<TMergeInsertClause>();
  clause->InsertToken = insert;
  clause->ColumnsOpenToken = columnsOpen;
  clause->ColumnList = columns;
  clause->ColumnsCloseToken = columnsClose;
  clause->ValuesToken = word;
  clause->ValuesOpenToken = valuesOpen;
  clause->ValueList = values;
  clause->ValuesCloseToken = valuesClose;
  // Without a WHERE the word and the condition are both left as Make set them.
  if (where) {
    clause->WhereToken = where->NodeToken(0);
    clause->WhereCondition = where->Node1;
  }
  return clause;
}

}  // namespace vorantis::oracle

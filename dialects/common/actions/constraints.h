// Actions of the constraints of columns and tables.
#pragma once

#include "dialects/common/actions/basics.h"
#include "nodes/columns.h"

namespace vorantis::actions {

/// The same list, its tokens as TLz_Attr. nullptr stays.
TLz_List* AsColumnNames(TLz_List* columns);

/// Gives a constraint its kind and its words; nullptr among them is left out. The name behind COLLATE, the text behind
/// COMMENT, and FOR column and WITH VALUES of a DEFAULT go to their fields.
TLzConstraint* SpellConstraint(TLzConstraint* constraint, TLzConstraintKind kind, Words words);

/// NOT NULL, COLLATE name, UNIQUE KEY, FULLTEXT INDEX ..
template <class... Tokens>
TLzConstraint* MakeConstraint(Parser& p, TLzConstraintKind kind, Tokens*... words) {
  return SpellConstraint(p.Make<TLzConstraint>(), kind, {words...});
}
/// CHECK (condition) with both parentheses among the words, DEFAULT value ..
template <class... Tokens>
TLzConstraint* MakeValueConstraint(Parser& p, TLzConstraintKind kind, TLz_Node* value, Tokens*... words) {
  TLzConstraint* constraint = MakeConstraint(p, kind, words...);
  constraint->Expression = value;
  return constraint;
}
/// UNIQUE, PRIMARY KEY. The storage, where there is one, is the constraint to go on with.
template <class... Tokens>
TLzConstraint* MakeKey(Parser& p, TLzConstraintKind kind, TSourceToken* clustered, TLz_Node* storage,
                       Tokens*... words) {
  TLzConstraint* constraint = storage ? Extend(As<TLzConstraint>(storage)) : p.Make<TLzConstraint>();
  constraint->ClusteredToken = clustered;
  return SpellConstraint(constraint, kind, {words...});
}
/// The columns are names or tokens. With them the constraint is one of the table.
TLzConstraint* AddKeyColumns(TLzConstraint* constraint, TSourceToken* open, TLz_List* columns, TSourceToken* close);
/// The constraint stands beside the columns, not in one.
TLzConstraint* OfTable(TLzConstraint* constraint);
/// CONSTRAINT name
TLzConstraint* NameConstraint(TLz_Node* constraint, TSourceToken* word, TSourceToken* name);

/// REFERENCES table [(columns)]; the columns are enclosed. ON DELETE, ON UPDATE, MATCH and NOT FOR REPLICATION are read
/// from the source, up to the last token: their rules need no actions.
TLzConstraintRefClause* MakeReference(Parser& p, TSourceToken* references, TLz_Node* table, TLz_List* columns = nullptr,
                                      TSourceToken* last = nullptr);
/// The same as part of a constraint.
TLzConstraint* AddReference(Parser& p, TLz_Node* constraint, TSourceToken* references, TLz_Node* table,
                            TLz_List* columns = nullptr, TSourceToken* last = nullptr);

}  // namespace vorantis::actions

// What the actions of the DB2 grammar have in common; expressions, constants and datatypes.
#pragma once

#include "dialects/common/actions/expressions.h"
#include "dialects/common/actions/tables.h"

namespace vorantis::db2 {

using namespace actions;

// --- Holders ---------------------------------------------------------------------------------------------------------

/// A holder with Node1, and Token1, Token2 ..
template <class... Tokens>
TLz_DummyNode* MakeSlotsWith(Parser& p, TLz_Node* node, Tokens*... tokens) {
  TLz_DummyNode* holder = p.Make<TLz_DummyNode>();
  if constexpr (sizeof...(tokens) > 0) holder->SetTokens(tokens...);
  holder->Node1 = node;
  return holder;
}
/// A holder with all the words of the rule, six at most, from Token1 on.
TLz_DummyNode* MakeRuleSlots(Parser& p);

/// A node whose own tokens are these; nullptr among them is left out.
template <class T>
T* MakeWorded(Parser& p, Words words) {
  T* node = p.Make<T>();
  for (TSourceToken* word : words) node->AddNodeToken(word);
  return node;
}
/// All the words of the rule become own tokens of the node.
template <class T>
T* AddRuleWords(Parser& p, T* node) {
  node->AddNodeToken(p.FirstTokenOf(1));
  AddTokensBehind(node, p.FirstTokenOf(1), p.LastToken());
  return node;
}

// --- Expressions -----------------------------------------------------------------------------------------------------

/// All the words of the rule as one constant: CURRENT DATE, :a INDICATOR :b
TLz_Const* MakeWordsConst(Parser& p, TLzConstKind kind);
/// NEXT VALUE FOR sequence, NEXTVAL FOR sequence
TLz_Const* MakeSequenceValue(Parser& p, TSourceToken* word, TSourceToken* value, TSourceToken* forToken,
                             TLz_Node* sequence);
/// 3 DAYS
TLzCustomExpression* MakeDuration(Parser& p, TLz_Node* amount, TSourceToken* unit);
TLzCustomExpression* MakeSubquery(Parser& p, TLz_Node* query);
/// The (ONLY t1, t2) behind IS OF.
TLzCustomExpression* MakeTypeList(Parser& p, TSourceToken* open, TLz_List* types, TSourceToken* close);
/// TRIM(LEADING '0' FROM a)
TLz_FuncCall* MakeTrim(Parser& p, TSourceToken* trim, TSourceToken* open, TSourceToken* side, TLz_Node* argument,
                       TSourceToken* close);

// --- Datatypes -------------------------------------------------------------------------------------------------------

/// CHARACTER LARGE OBJECT
TLz_TypeName* MakeLargeObject(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* large,
                              TSourceToken* object);

}  // namespace vorantis::db2

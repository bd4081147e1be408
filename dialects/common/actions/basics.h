// Actions that all grammars share: nodes, names, literals.
#pragma once

#include <initializer_list>

#include "driver/lzyacclib.h"
#include "driver/model/clauses.h"
#include "statements/u_parsenodes.h"

namespace vorantis::actions {

using Parser = TLzCustomParser;
/// The own tokens of a node.
using Words = std::initializer_list<TSourceToken*>;

/// A node whose own tokens are these.
template <class T, class... Tokens>
T* MakeElement(Parser& p, Tokens*... tokens) {
  T* element = p.Make<T>();
  element->AddNodeTokens(tokens...);
  return element;
}
/// The same for words that an action hands on.
template <class T>
T* MakeWorded(Parser& p, Words words) {
  T* node = p.Make<T>();
  for (TSourceToken* word : words) node->AddNodeToken(word);
  return node;
}
/// A node known by its first and last token.
template <class T>
T* MakeSpan(Parser& p, TSourceToken* first, TSourceToken* last) {
  T* node = p.Make<T>();
  node->SetStartToken(first);
  node->SetEndToken(last);
  return node;
}
/// A holder with Token1, Token2 ..
template <class... Tokens>
TLz_DummyNode* MakeSlots(Parser& p, Tokens*... tokens) {
  TLz_DummyNode* holder = p.Make<TLz_DummyNode>();
  holder->SetTokens(tokens...);
  return holder;
}
/// The same with Node1: ELSE value
template <class... Tokens>
TLz_DummyNode* MakeSlotsWith(Parser& p, TLz_Node* node, Tokens*... tokens) {
  TLz_DummyNode* holder = p.Make<TLz_DummyNode>();
  if constexpr (sizeof...(tokens) > 0) holder->SetTokens(tokens...);
  holder->Node1 = node;
  return holder;
}
/// The same with List1: ELSE statements
template <class... Tokens>
TLz_DummyNode* MakeSlotsWithList(Parser& p, TLz_List* items, Tokens*... tokens) {
  TLz_DummyNode* holder = MakeSlots(p, tokens...);
  holder->Node5 = items;
  return holder;
}
/// A holder with all the words of the rule, six at most, from Token1 on.
TLz_DummyNode* MakeRuleSlots(Parser& p);
/// What the words of a holder mean: its IntValue1.
inline TLz_DummyNode* WithKind(int32_t kind, TLz_DummyNode* holder) {
  holder->IntValue1 = kind;
  return holder;
}
/// A clause that its list or its condition says all about; the words are its own tokens.
template <class... Tokens>
TLz_DummyNode* MakeClause(Parser& p, TLz_List* items, Tokens*... words) {
  TLz_DummyNode* clause = p.MakeHolder(words...);
  clause->Node5 = items;
  return clause;
}
template <class... Tokens>
TLz_DummyNode* MakeCondition(Parser& p, TLz_Node* condition, Tokens*... words) {
  TLz_DummyNode* clause = p.MakeHolder(words...);
  clause->Node1 = condition;
  return clause;
}
/// Two results of one rule, for the rule above to take apart.
TLz_DummyNode* MakePair(Parser& p, TLz_Node* first, TLz_Node* second);
/// A node that a rule adds to: it spans all of that rule from now on.
template <class T>
T* Extend(T* node) {
  node->SetEndToken(nullptr);
  return node;
}
/// Adds what the source has behind a token, up to the last one, to the own tokens of a node.
void AddTokensBehind(TLz_Node* node, TSourceToken* token, TSourceToken* last);
/// What the rule has behind a token becomes own tokens of the node.
template <class T>
T* AddRest(Parser& p, T* node, TSourceToken* token) {
  AddTokensBehind(node, token, p.LastToken());
  return node;
}
/// The same with what the statement has behind the rule. Nobody reads that, so any word in it that is not reserved may
/// be a name.
void AddUnread(Parser& p, TLz_Node* node);
/// The first part, which may be missing, the dots and parts behind it, and those of a list.
TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest);
TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest, TLz_List* more);
/// A name of a function that no case option changes.
TSourceToken* KeepCase(TSourceToken* token);
/// A word that is a keyword elsewhere stands for a name here.
TSourceToken* AsName(TSourceToken* keyword);
/// A word that is a name elsewhere is a keyword here: EXTRACT (YEAR FROM d)
TSourceToken* AsKeyword(TSourceToken* word);
TLz_Const* MakeConst(Parser& p, TSourceToken* token, TLzConstKind kind);
/// All the words of the rule as one constant: CURRENT DATE, :a INDICATOR :b, INTERVAL '3' DAY (2), DATE '2020-01-31'
/// with the string as its value.
TLz_Const* MakeWordsConst(Parser& p, TLzConstKind kind, TSourceToken* value = nullptr);

// --- Statements of a body --------------------------------------------------------------------------------------------

/// Gives a statement its ";". One of which nothing is built stays nullptr.
TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon);
/// Of a block or a loop. Either label may be missing.
template <class T>
T* AddLabels(T* node, TSourceToken* begin, TSourceToken* end = nullptr) {
  node->BeginLabel = begin ? AsName(begin) : nullptr;
  node->EndLabel = end;
  return Extend(node);
}

}  // namespace vorantis::actions

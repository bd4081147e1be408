// Actions that all grammars share: nodes, names, literals.
#pragma once

#include <initializer_list>

#include "driver/lzyacclib.h"
#include "driver/model/clauses.h"
#include "statements/u_parsenodes.h"

namespace vorantis::actions {

using Parser = TLzCustomParser;

/// A node whose own tokens are these.
template <class T, class... Tokens>
T* MakeElement(Parser& p, Tokens*... tokens) {
  T* element = p.Make<T>();
  element->AddNodeTokens(tokens...);
  return element;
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
/// The first part, which may be missing, the dots and parts behind it, and those of a list.
TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest);
TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest, TLz_List* more);
/// A name of a function that no case option changes.
TSourceToken* KeepCase(TSourceToken* token);
/// A word that is a keyword elsewhere stands for a name here.
TSourceToken* AsName(TSourceToken* keyword);
/// A word that is a name elsewhere is a keyword here: WITH (PAD_INDEX = ON)
TSourceToken* AsKeyword(TSourceToken* word);
void AsKeywords(TSourceToken* first, const TSourceToken* last);
TLz_Const* MakeConst(Parser& p, TSourceToken* token, TLzConstKind kind);

}  // namespace vorantis::actions

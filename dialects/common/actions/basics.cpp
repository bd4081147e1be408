/*
 * Makes the small nodes that the other actions are built from, and marks tokens as names or
 * keywords. Several functions take their words not from arguments but from the source, walking
 * from one solid token to the next between the first and the last token of the current rule, so
 * they must run while the parser still stands at that rule.
 */
#include "dialects/common/actions/basics.h"

#include "driver/model/phrases.h"

namespace vorantis::actions {

TLz_DummyNode* MakePair(Parser& p, TLz_Node* first, TLz_Node* second) {
  TLz_DummyNode* pair = p.Make<TLz_DummyNode>();
  pair->Node1 = first;
  pair->Node2 = second;
  return pair;
}

TLz_DummyNode* MakeRuleSlots(Parser& p) {
  TLz_DummyNode* holder = p.Make<TLz_DummyNode>();
  TSourceToken* word = p.FirstTokenOf(1);
  for (TSourceToken** slot :
       {&holder->Token1, &holder->Token2, &holder->Token3, &holder->Token4, &holder->Token5, &holder->Token6}) {
    *slot = word;
    // Tested before the step, so that the walk does not leave the rule: with AFTER c, Token1 and
    // Token2 are set and the other slots stay empty.
    if (word == p.LastToken()) break;
    word = word->NextSolidToken(1);
  }
  return holder;
}

// The first token is left out, the last one is included; if both are the same, nothing is added.
// The last must not stand before the first, as only meeting it ends the walk.
void AddTokensBehind(TLz_Node* node, TSourceToken* token, TSourceToken* last) {
  while (token != last) node->AddNodeToken(token = token->NextSolidToken(1));
}

void AddUnread(Parser& p, TLz_Node* node) {
  // Remembers how many own tokens the node had, so that only the newly collected ones are marked
  // as names.
  const int read = node->NodeTokens().Count();
  p.CollectRestOfStatement(node);
  for (int i = read; TSourceToken* word = node->NodeToken(i); ++i) {
    if (word->TokenKind == tkIdentifier || word->TokenCode == TC_IDENTIFIER) AsName(word);
  }
  MarkPhrases(*p.FirstTokenOf(1), *p.LastToken());
}

TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest) {
  TLz_Attr* name = p.Make<TLz_Attr>();
  name->FirstPartToken = first;
  name->GetNodeTokens().Add(*name, rest);
  return name;
}

TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest, TLz_List* more) {
  TLz_Attr* name = MakeName(p, first, rest);
  for (TLzItem item : ItemsOf(more)) name->AddNodeToken(item.token());
  return name;
}

TSourceToken* KeepCase(TSourceToken* token) {
  token->Flags |= tfAsWritten;
  return token;
}

TSourceToken* AsName(TSourceToken* keyword) {
  keyword->Flags |= tfName;
  return keyword;
}

TSourceToken* AsKeyword(TSourceToken* word) {
  word->TakeAsKeyword();
  return word;
}

TLz_Const* MakeConst(Parser& p, TSourceToken* token, TLzConstKind kind) {
  TLz_Const* constant = p.Make<TLz_Const>();
  constant->ConstKind = kind;
  constant->ValueToken = token;
  return constant;
}

TLz_Const* MakeWordsConst(Parser& p, TLzConstKind kind, TSourceToken* value) {
  TLz_Const* constant = MakeConst(p, value, kind);
  // AddRest begins behind the token it gets, so the first word is added by itself. In DATE
  // '2020-01-31' the string is thus both an own token and the value.
  constant->AddNodeToken(p.FirstTokenOf(1));
  return AddRest(p, constant, p.FirstTokenOf(1));
}

TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon) {
  if (statement) statement->SetSemicolonToken(semicolon);
  return statement;
}

}  // namespace vorantis::actions

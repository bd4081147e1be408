#include "dialects/mssql/actions/actions.h"

#include <algorithm>

#include "core/text.h"
#include "driver/model/samename.h"

namespace vorantis::mssql {

// --- Statements ------------------------------------------------------------------------------------------------------

_TMssqlStmt* Wrap(Parser& p, TLz_Node* element) {
  auto* statement = p.Make<_TMssqlStmt>();
  statement->InnerElement = element;
  return statement;
}

TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon) {
  actions::Terminate(ElementOf(statement), semicolon);
  return statement;
}

_TMssqlBlock* MakeBlock(Parser& p, TSourceToken* begin, TSourceToken* semicolon, TLz_List* statements,
                        TSourceToken* end) {
  auto* block = p.Make<_TMssqlBlock>();
  block->BeginKeyword = begin;
  block->BeginSemicolon = semicolon;
  block->Statements = statements;
  block->EndKeyword = end;
  return block;
}

_TMssqlReturn* MakeReturn(Parser& p, TSourceToken* keyword, TLz_Node* value) {
  auto* statement = MakeElement<_TMssqlReturn>(p, keyword);
  statement->Expression = value;
  return statement;
}

// --- Names and literals ----------------------------------------------------------------------------------------------

TSourceToken* AsNameOrVariable(TSourceToken* word) { return word->GetText().starts_with(u'@') ? word : AsName(word); }

TSourceToken* AsMethod(TSourceToken* word) {
  if (std::ranges::all_of(word->GetText(), [](char16_t c) { return c == ToLowerCase(c); })) word->Flags |= tfLowerCase;
  return word;
}

void KeepAll(TSourceToken* name) {
  if (name->OldCode() == TC_ALL) AsKeyword(name);
}

TLz_Node* AsHints(TLz_Node* alias) {
  for (TLzItem word : ItemsOf(As<TLz_AliasClause>(alias)->ColumnNameList)) AsKeyword(word.token());
  return alias;
}

// --- Calls -----------------------------------------------------------------------------------------------------------

TLz_Node* KeepMethod(TLz_Node* node) {
  const auto* name = As<TLz_Attr>(node);
  TSourceToken* word = name->NodeTokens().Count() ? name->GetNameToken() : nullptr;
  const TSourceToken* owner = word ? word->NextSolidToken(-2) : nullptr;
  if (owner && !SameName(owner->GetText(), u"dbo") && !SameName(owner->GetText(), u"sys")) KeepCase(word);
  return node;
}

/// LANGUAGE 'English' among the arguments of CONTAINS.
TLz_Node* MakeLanguageTerm(Parser& p, TSourceToken* language, TSourceToken* term) {
  constexpr uint16_t ntLanguageTerm = 54;
  auto* node = MakeElement<TLz_Node>(p, language, term);
  node->NodeType = ntLanguageTerm;
  return node;
}

// --- Expressions -----------------------------------------------------------------------------------------------------

TLz_List* MakeStrings(Parser& p, TSourceToken* first, TSourceToken* comma, TSourceToken* second) {
  return p.Append(p.MakeList(p.MakeConstExpression(first, ckString)), p.MakeConstExpression(second, ckString), comma);
}

}  // namespace vorantis::mssql

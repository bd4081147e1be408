/*
 * Settles what a word means once the grammar has placed it. Most actions change the kind or flags
 * of a token and hand the same token or node back, so one action can wrap another. The last two
 * build new nodes instead.
 */
#include "dialects/mssql/actions/expressions.h"

#include <algorithm>

#include "core/text.h"
#include "driver/analysis/rowsources.h"
#include "driver/model/samename.h"

namespace vorantis::mssql {

TSourceToken* AsNameOrVariable(TSourceToken* word) { return word->GetText().starts_with(u'@') ? word : AsName(word); }

// One character that ToLowerCase would change is enough to leave the flag off: value gets it,
// Value does not.
TSourceToken* AsMethod(TSourceToken* word) {
  if (std::ranges::all_of(word->GetText(), [](char16_t c) { return c == ToLowerCase(c); })) word->Flags |= tfLowerCase;
  return word;
}

void KeepAll(TSourceToken* name) {
  if (name->OldCode() == TC_ALL) AsKeyword(name);
}

TLz_Node* AsHints(TLz_Node* alias) {
  for (TLzItem word : ItemsOf(As<TLz_AliasClause>(alias)->ColumnNameList)) {
    if (IsTableHint(word)) AsKeyword(word.token());
  }
  return alias;
}

TLz_Node* KeepMethod(TLz_Node* node) {
  const auto* name = As<TLz_Attr>(node);
  TSourceToken* word = name->NodeTokens().Count() ? name->GetNameToken() : nullptr;
  // Two solid tokens back, over the dot: for t.g.STDistance that is g. After dbo or sys the name
  // is a function of a schema, and its case is not kept.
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

TLz_List* MakeStrings(Parser& p, TSourceToken* first, TSourceToken* comma, TSourceToken* second) {
  return p.Append(p.MakeList(p.MakeConstExpression(first, ckString)), p.MakeConstExpression(second, ckString), comma);
}

}  // namespace vorantis::mssql

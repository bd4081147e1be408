/*
 * Lays out MDX nodes and holds the helpers that set spans and measure lists. When layout is on and
 * the node has a range, parts() hands a SpanLayout to the subclass's layOut(), then calls Rest()
 * once the breaks are named. Call nodes choose between one line and a stack by the width measured
 * here.
 */
#include "dialects/access_mdx/elements/mdxelement.h"

#include <climits>

#include "core/text.h"
#include "dialects/access_mdx/elements/spanlayout.h"

namespace vorantis {
namespace {

/// Counts no further than to the limit.
int WidthUpTo(int limit, const TLz_List* list) {
  if (!CountOf(list)) return 0;
  const TSourceToken* token = list->Items(0).node()->StartToken();
  const TSourceToken* last = list->Items(list->Count() - 1).node()->EndToken();
  int width = 0;
  // The limit is checked before each addition, so the sum can pass it: with limit 40, tokens of 30
  // and 15 give 45.
  for (; token && last && token->PosInList <= last->PosInList && width < limit; token = token->NextSolidToken(1)) {
    width += LastLineLength(token->GetText());
  }
  return width;
}

}  // namespace

void _TMdxElement::parts(Parts& p) {
  if (!p.isLaidOut() || !HasRange()) return;
  mdx::SpanLayout out(p, *this);
  layOut(out);
  out.Rest();
}

void MdxSetStartToken(TLz_Node* node, TSourceToken* token) {
  if (token) node->SetStartToken(token);
}

void MdxSetEndToken(TLz_Node* node, TSourceToken* token) {
  if (token) node->SetEndToken(token);
}

void MdxSetStartTokenFromNode(TLz_Node* node, TLz_Node* other) {
  if (other) node->SetStartToken(other->StartToken());
}

void MdxSetEndTokenFromNode(TLz_Node* node, TLz_Node* other) {
  if (other) node->SetEndToken(other->EndToken());
}

int MdxListTextWidth(const TLz_List* list) { return WidthUpTo(INT_MAX, list); }

bool MdxFitsOnOneLine(const TLz_List* list) {
  constexpr int kTooWide = 40;
  return WidthUpTo(kTooWide, list) < kTooWide;
}

}  // namespace vorantis

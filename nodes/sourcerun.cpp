#include "nodes/sourcerun.h"

#include <algorithm>

#include "core/layout.h"

namespace vorantis {
namespace {

/// The solid tokens from first to last. `apart` sets the gap before each that does not touch the one before it.
template <class Apart>
void RunWithGaps(Parts& p, TSourceToken* first, TSourceToken* last, Apart apart) {
  p.kw(first);
  for (TSourceToken *before = first, *token; before != last && (token = before->NextSolidToken(1)); before = token) {
    if (token->PosInList == before->PosInList + 1) {
      p.glue();
    } else {
      apart(*token);
    }
    p.kw(token);
  }
}

bool StartsLine(const TSourceToken& token) {
  const TSourceToken* before = token.OwnerList->Before(&token);
  return before && before->TokenKind == tkLineBreak;
}

/// The column from which the later lines of a stretch are indented.
int MarginOf(const TSourceToken& first) { return StartsLine(first) ? SourceIndentOf(first) : first.ColumnNo - 1; }

}  // namespace

void SourceRun(Parts& p, TSourceToken* first, TSourceToken* last, RunComments comments) {
  if (!first || !last || first->OwnerList != last->OwnerList) return;
  TSourceTokenList& list = *first->OwnerList;
  const bool isLayout = p.isPretty() && !p.writesText();
  const bool isPlain = p.writesText() && !p.isPretty();
  if (isLayout) PrepareLayout(list, first->PosInList, last->PosInList, true);
  const int indent = SourceIndentOf(*first);
  const TSourceToken* before = nullptr;
  for (int i = first->PosInList; i <= last->PosInList; ++i) {
    TSourceToken* token = list[i];
    const bool isKept = isPlain && comments == RunComments::kKeep && token->IsComment();
    if (!token->IsSolid() && !isKept) continue;
    if (isLayout && before) {
      const Gap gap = GapBefore(before, *token);
      if (gap.breaks) {
        p.line(gap.blanks - indent, gap.breaks);
      } else {
        p.space(gap.blanks);
      }
    }
    p.kw(token);
    before = token;
  }
}

void TouchingRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (first) RunWithGaps(p, first, last, [&](const TSourceToken&) { p.space(); });
}

void LinedRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (!p.writesText() || !first || !first->OwnerList) return SourceRun(p, first, last);
  const int margin = MarginOf(*first);
  RunWithGaps(p, first, last, [&](const TSourceToken& token) {
    if (StartsLine(token)) {
      p.line(std::max(0, SourceIndentOf(token) - margin));
    } else {
      p.space();
    }
  });
}

void VerbatimRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (!p.writesText() || p.isPretty() || !first->OwnerList) return LinedRun(p, first, last);
  const int margin = MarginOf(*first);
  p.kw(first);
  for (TSourceToken& token : first->OwnerList->Stretch(first->PosInList + 1, last->PosInList)) {
    if (!token.IsSolid() && !token.IsComment()) continue;
    const TSourceToken& before = *token.OwnerList->Before(&token);
    if (before.TokenKind == tkLineBreak) {
      p.line(std::max(0, SourceIndentOf(token) - margin));
    } else {
      p.space(before.TokenKind == tkWhitespace ? static_cast<int>(before.GetText().size()) : 0);
    }
    p.kw(&token);
  }
}

}  // namespace vorantis

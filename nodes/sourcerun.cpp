#include "nodes/sourcerun.h"

#include <algorithm>
#include <climits>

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

bool FollowsBreak(const TSourceToken& token) {
  const TSourceToken* before = token.OwnerList->Before(&token);
  return before && before->TokenKind == tkLineBreak;
}

/// The column of the source that comes to stand under the first token of a stretch. Formatting again finds the same.
int MarginOf(const TSourceToken& first, const TSourceToken& last) {
  if (FollowsBreak(first)) return SourceIndentOf(first);
  // The ";" before a statement that stands in no other is not laid out with it.
  const TSourceToken* before = first.NextSolidToken(-1);
  if (LeadsStatement(before) && before->ColumnNo == 1) return 0;
  int least = INT_MAX;
  for (const TSourceToken* token = &first; (token = token->NextSolidToken(1)) && token->PosInList <= last.PosInList;) {
    if (FollowsBreak(*token)) least = std::min(least, SourceIndentOf(*token));
  }
  if (least == INT_MAX) return 0;
  if (GlobalFmtOpt.JoinInputLines) return least;  // the first token has lost its column
  const int column = SourceColumnOf(LeadsStatement(before) && before->IsPassedOver() ? *before : first);
  return least >= column ? column : std::min(least, SourceIndentOf(first));
}

/// The solid tokens from first to last with the gaps that they have, later lines `margin` columns further left.
void LaidOutRun(Parts& p, TSourceToken* first, TSourceToken* last, int margin) {
  TSourceTokenList& list = *first->OwnerList;
  const TSourceToken* before = nullptr;
  p.hang([&] {
    for (TSourceToken& token : list.Stretch(first->PosInList, last->PosInList)) {
      if (!token.IsSolid()) continue;
      if (before) {
        const Gap gap = GapBefore(before, token);
        if (gap.breaks) {
          p.line(gap.blanks - margin, std::max(1, GapBefore(before, *list[FirstCommentOf(token)]).breaks));
        } else {
          p.space(gap.blanks);
        }
      }
      p.kw(&token);
      before = &token;
    }
  });
}

}  // namespace

void SourceRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (!first || !last || first->OwnerList != last->OwnerList) return;
  TSourceTokenList& list = *first->OwnerList;
  if (p.isPretty() && !p.writesText()) {
    KeepSourceLayout(list, first->PosInList, last->PosInList);
    return LaidOutRun(p, first, last, MarginOf(*first, *last));
  }
  for (TSourceToken& token : list.Stretch(first->PosInList, last->PosInList)) {
    if (token.IsSolid()) p.kw(&token);
  }
}

void TouchingRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (first) RunWithGaps(p, first, last, [&](const TSourceToken&) { p.space(); });
}

void LinedRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (!p.writesText() || !first || !first->OwnerList) return SourceRun(p, first, last);
  const int margin = MarginOf(*first, *last);
  RunWithGaps(p, first, last, [&](const TSourceToken& token) {
    if (FollowsBreak(token)) {
      p.line(std::max(0, SourceIndentOf(token) - margin));
    } else {
      p.space();
    }
  });
}

void VerbatimRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (!p.writesText() || p.isPretty() || !first->OwnerList) return LinedRun(p, first, last);
  const int margin = MarginOf(*first, *last);
  p.kw(first);
  for (TSourceToken& token : first->OwnerList->Stretch(first->PosInList + 1, last->PosInList)) {
    if (token.IsBlank()) continue;
    const TSourceToken& before = *token.OwnerList->Before(&token);
    if (before.TokenKind == tkLineBreak) {
      p.line(std::max(0, SourceIndentOf(token) - margin));
    } else {
      p.space(before.TokenKind == tkWhitespace ? static_cast<int>(before.GetText().size()) : 0);
    }
    p.kw(&token);
  }
}

void CommentedRun(Parts& p, TSourceToken* first, TSourceToken* last) {
  if (!p.writesText() || p.isPretty() || !first->OwnerList) return LinedRun(p, first, last);
  VerbatimRun(p, (*first->OwnerList)[FirstCommentOf(*first)], &EndOfLine(*last));
}

}  // namespace vorantis

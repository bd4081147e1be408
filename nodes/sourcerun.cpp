#include "nodes/sourcerun.h"

#include "core/layout.h"

namespace vorantis {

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

}  // namespace vorantis

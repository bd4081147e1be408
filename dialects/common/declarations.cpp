#include "dialects/common/declarations.h"

#include <algorithm>

#include "core/layout.h"
#include "core/lzfmtopt.h"

namespace vorantis {

namespace {

/// A comment on a line of its own, which the declarations then start, too.
bool FollowsComment(const TLz_List& declarations) {
  const TSourceToken* before = declarations.Items(0).node()->StartToken()->NextSolidToken(-1, true);
  return before && before->IsComment() && !BelongsToTokenBefore(*before);
}

}  // namespace

void AlignNames(Parts& p, const TLz_List& items, ListStyle style, const TSourceToken* (*nameOf)(TLz_Node* item)) {
  // A comma before a later item may move it to the right.
  const int comma = style.inColumn && style.comma <= cbBeforeWithSpace ? style.comma : 0;
  int end = 0;
  for (int i = 0; i < items.Count(); ++i) {
    const TSourceToken* name = nameOf(items.Items(i).node());
    if (name) end = std::max(end, static_cast<int>(name->GetText().size()) + (i ? comma : 0));
  }
  for (int i = 0; i < items.Count(); ++i) p.shift(*items.Items(i).node(), end - (i ? comma : 0));
}

void DeclarationParts(Parts& p, TLz_List* declarations, ListStyle style) {
  if (!CountOf(declarations)) return;
  if (p.isPretty() && FollowsComment(*declarations)) p.line(GlobalFmtOpt.IndentSize);
  if (p.isPretty() && GlobalFmtOpt.AlignListItems && !style.wrapped) {
    AlignNames(p, *declarations, style, [](TLz_Node* item) -> const TSourceToken* { return item->StartToken(); });
  }
  p.list(declarations, style);
}

void ParameterParts(Parts& p, TSourceToken* open, TLz_List* parameters, TSourceToken* close, bool isFunction) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const bool startsLine = p.writesText() && CountOf(parameters);
  if (open) {
    if (o.ParameterListLeftParenInNewLine || (startsLine && isFunction)) p.line(o.ParameterListLeftParenIndent);
    p.kw(open).space(o.SpaceInsideParameterParens);
  }
  if (o.ParameterListInNewLine || (startsLine && !isFunction)) p.line(o.IndentSize);
  DeclarationParts(p, parameters,
                   {.wrapped = o.ParameterListStyle,
                    .comma = o.ParameterListCommaLineBreak,
                    .inColumn = o.SuppressCommaOutdent != 0});
  if (!close) return;
  if (o.ParameterListRightParenInNewLine) {
    p.line(o.ParameterListRightParenIndent);
  } else {
    p.space(o.SpaceInsideParameterParens);
  }
  p.kw(close);
}

}  // namespace vorantis

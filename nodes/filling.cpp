#include "nodes/filling.h"

#include "core/layout.h"
#include "core/tokencodes.h"

namespace vorantis {
namespace {

constexpr int kLongestRow = 60;

bool BreaksLines(const TSourceToken& token) {
  const int code = token.TokenCode;
  return code == TC_CASE || code == TC_SELECT || code == TC_AND || code == TC_OR ||
         token.GetText().find(u'\n') != std::u16string_view::npos;
}

/// About the columns that an item takes; more than a row has, if it needs several lines. The gaps of the source do not
/// count, so formatting again finds the same.
int WidthOf(TLzItem item) {
  const TSourceToken* token = item.node() ? item.node()->StartToken() : item.token();
  const TSourceToken* last = item.node() ? item.node()->EndToken() : token;
  int width = 0;
  for (bool wasTight = true; token && width <= kLongestRow;
       token = token == last ? nullptr : token->NextSolidToken(1)) {
    const int code = token->TokenCode;
    if (BreaksLines(*token)) return kLongestRow + 1;
    const bool opens = code == '(' || code == '.';
    width += static_cast<int>(token->GetText().size()) + !(wasTight || opens || code == ')' || code == ',');
    wasTight = opens;
  }
  return width;
}

}  // namespace

void FilledList(Parts& p, TLz_List* list) {
  if (!p.isLaidOut() || CountOf(list) < 2) {
    p.list(list);
    return;
  }
  constexpr int kComma = 2;  // with its blank
  const ListStyle nextLine{lsStacked, GlobalFmtOpt.GenericListCommaLineBreak};
  p.hang([&] {
    int row = 0;
    for (int i = 0; i < list->Count(); ++i) {
      const TLzItem item = list->Items(i);
      const int width = WidthOf(item);
      TSourceToken* comma = item.SeparatorToken();
      const bool isFull =
          row + kComma + width > kLongestRow || (comma && (&EndOfLine(*comma) != comma || FollowsCommentLine(*comma)));
      if (i) p.separator(comma, u",", isFull ? nextLine : ListStyle::Inline(), i - 1);
      row = i && !isFull ? row + kComma + width : width;
      p.kw(item.token()).child(item.node());
    }
  });
}

}  // namespace vorantis

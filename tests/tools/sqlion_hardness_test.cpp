// The fallback formatter's time grows in step with the text.
#include <malloc.h>

#include <algorithm>
#include <ctime>

#include "tests/support/fallback.h"

namespace vorantis {
namespace {

std::u16string Repeated(std::u16string_view head, std::u16string_view piece, int count) {
  std::u16string text(head);
  while (count-- > 0) text += piece;
  return text;
}

/// Of the processor, and the shorter of two, so that other programs do not count.
double TimeToFormat(std::u16string_view sql) {
  const std::clock_t start = std::clock();
  FallbackText(sql);
  const std::clock_t middle = std::clock();
  FallbackText(sql);
  return static_cast<double>(std::min(middle - start, std::clock() - middle));
}

}  // namespace

TEST(FallbackHardness, LongTexts) {
  const struct {
    std::u16string_view head, piece;
  } texts[] = {
      {u"insert into t values ", u"(1, 'a'),"},
      {u"create procedure p as begin ", u"select a from (select 1) t "},
      {u"select ", u"("},
      {u"select ", u"(select "},
      {u"select a", u"\n-- comment"},
      {u"select ", u"a + b as c, -- comment\n"},
      {u"exec(", u"'select 1' + "},
      {u"select ", u"[a]."},
      {u"select ", u"1,"},
  };
  // Memory that is new to the process costs more than the work. It keeps what a first run has taken.
  mallopt(M_MMAP_MAX, 0);
  mallopt(M_TRIM_THRESHOLD, -1);
  for (const auto& [head, piece] : texts) {
    constexpr int kCount = 4000, kTimes = 10;
    const std::u16string text = Repeated(head, piece, kTimes * kCount);
    FallbackText(text);
    const double shorter = TimeToFormat(Repeated(head, piece, kCount));
    EXPECT_LT(TimeToFormat(text), 5 * kTimes * shorter) << ToUtf8(piece);
  }
}

TEST(FallbackHardness, LinesAreWrappedAndGapsEnd) {
  std::u16string sql = u"select ";
  for (int length = 1; length < 300; ++length) sql.append(length, u'a') += u" x, ";
  const std::u16string text = FallbackText(sql + Repeated(u"f(", u"1, ", 10000));
  EXPECT_NE(text.find(std::u16string(fallback::MaxIndent, u' ') + u'x'), text.npos);
  EXPECT_EQ(text.find(std::u16string(fallback::MaxIndent + 1, u' ')), text.npos);
  for (size_t start = 0, end; start < text.size(); start = end + LineBreak.size()) {
    end = std::min(text.find(LineBreak, start), text.size());
    EXPECT_LE(end - start, size_t{fallback::LineWidth});
  }
}

}  // namespace vorantis

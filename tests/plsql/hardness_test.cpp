// PL/SQL that is deep or long.
#include <malloc.h>

#include <algorithm>
#include <ctime>

#include "tests/plsql/units.h"

namespace vorantis {
namespace {

std::u16string Times(int n, std::u16string_view text) {
  std::u16string all;
  for (int i = 0; i < n; ++i) all += text;
  return all;
}

TEST(PlsqlHardness, NestingHasALimit) {
  const auto nested = [](int depth) { return Times(depth, u"begin ") + u"null;" + Times(depth, u" end;"); };
  ExpectSound(nested(300), DbVOracle);
  Unit unit(u"begin a b; " + nested(1000) + u" end;");
  EXPECT_EQ(unit.parser.Parse(), 2);
  EXPECT_EQ(ToUtf8(unit.parser.SyntaxErrors[1].Hint), "yyparse stack overflow");
  EXPECT_FALSE(unit.get().IsAnalyzed);
}

/// Eight times as much may take eight times as long, but not sixty-four.
TEST(PlsqlHardness, TimeGrowsInStepWithLength) {
  const struct {
    const char16_t *before, *repeated, *after;
  } cases[] = {
      {u"create package body p is ", u"v number; procedure q(a date) is begin delete t; end;\n", u"end;"},
      {u"begin if a then null; ", u"elsif b then c := 1;\n", u"end if; end;"},
      {u"begin x := 'a' ", u"|| f(p => 1, q => 2) ", u"; end;"},
      {u"begin ", u"a b; update t set; null;\n", u"end;"},
  };
  mallopt(M_MMAP_MAX, 0);  // memory that is new to the process costs more than the work
  mallopt(M_TRIM_THRESHOLD, -1);
  for (const auto& shape : cases) {
    const auto time = [&](int n) {
      Unit unit(shape.before + Times(n, shape.repeated) + shape.after);
      const std::clock_t start = std::clock();
      unit.parser.Parse();
      unit.get().AsText();
      unit.parser.PrettyPrint();
      return static_cast<double>(std::clock() - start);
    };
    const auto leastTime = [&](int n) { return std::min({time(n), time(n), time(n)}); };  // other programs run, too
    EXPECT_LT(leastTime(2000), 24 * leastTime(250)) << ToUtf8(shape.repeated);
  }
}

}  // namespace
}  // namespace vorantis

// What does not parse takes little longer than what does, however much of it there is.
#include <malloc.h>

#include <ctime>

#include "tests/support/script.h"

namespace vorantis {
namespace {

/// To check and to format it, in time of the processor.
double TimeFor(const std::u16string& sql, TDbVendor vendor) {
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(sql);
  const std::clock_t start = std::clock();
  parser.CheckSyntax();
  parser.PrettyPrint();
  return static_cast<double>(std::clock() - start);
}

/// Eight times as much may take eight times as long, but not sixty-four.
TEST(Hardness, TimeForErrorsGrowsInStepWithLength) {
  const struct {
    TDbVendor vendor;
    const char16_t *before, *repeated, *after;
  } cases[] = {
      {DbVOracle, u"", u"update t set type = 1, value = 2, name = 3, key = 4 where type = 1 and = 1;\n", u""},
      {DbVMssql, u"", u"select a from t order by id offset 10 rows fetch next 5 rows only for json path;\n", u""},
      {DbVMssql, u"", u"fetch next from c into @a begin @b\n", u""},
      {DbVMssql, u"", u"create materialized log on t\n", u""},
      {DbVMssql, u"", u"exec ('a'\n", u""},
      {DbVMssql, u"", u"(\n\n", u""},
      {DbVMssql, u"", u"alter\n", u""},
      {DbVMssql, u"create procedure p as begin\n", u"a.\n\n", u"end"},
      {DbVMssql, u"create procedure p as begin\n", u"';\n", u"end"},
      {DbVMssql, u"create function f() returns int as begin\n", u"grant select, exec (a\n", u"end"},
      {DbVMssql, u"create package body p is\n", u"procedure q(a date) is b number; begin delete t; end;\n", u"end;"},
      {DbVOracle, u"select ", u"year, type, ", u"year date from t;"},
      {DbVOracle, u"select a", u".a", u" b c from t;"},
      {DbVOracle, u"begin\n", u"select a from t\nselect b from u;\n", u"end;"},
      {DbVOracle, u"", u"-- a\n", u"select a from t;"},
      {DbVDB2, u"", u"create function f (a int) external\n", u""},
      {DbVDB2, u"", u"--\ntable\n", u""},
      {DbVMysql, u"insert into t values ", u"(1, 'a', value), ", u"(1 2);"},
      {DbVMysql, u"create table t (a int)\n", u"-- a\n", u"key"},
      {DbVAccess, u"", u"comment on column t.a is 'x'\n\n", u""},
      {DbVMdx, u"", u"insert into t values (1)\n\n", u""},
      {DbVMdx, u"SELECT {", u"[Date].[Year], ", u"] ON ROWS FROM c;"},
  };
  mallopt(M_MMAP_MAX, 0);  // memory that is new to the process costs more than the work
  mallopt(M_TRIM_THRESHOLD, -1);
  for (const auto& shape : cases) {
    const auto repeated = [&](int times) {
      std::u16string sql = shape.before;
      while (times-- > 0) sql += shape.repeated;
      return sql + shape.after;
    };
    TimeFor(repeated(4000), shape.vendor);
    EXPECT_LT(TimeFor(repeated(4000), shape.vendor), 24 * TimeFor(repeated(500), shape.vendor))
        << ToUtf8(shape.repeated);
  }
}

/// Whether a word is a name is tried where it may help, and not for long.
TEST(Hardness, AnErrorCostsLittle) {
  constexpr std::u16string_view kRight = u"update t set type = 1, value = 2, name = 3 where type = 1 and key = 1;\n";
  std::u16string right, wrong;
  for (int i = 0; i < 1000; ++i) {
    right += kRight;
    (wrong += kRight).insert(wrong.size() - 2, u" and = 1");
  }
  for (const TDbVendor vendor : {DbVMssql, DbVOracle, DbVDB2, DbVMysql, DbVAccess}) {
    TimeFor(wrong, vendor);
    EXPECT_LT(TimeFor(wrong, vendor), 12 * TimeFor(right, vendor)) << ToUtf8(DialectName(vendor));
  }
}

}  // namespace
}  // namespace vorantis

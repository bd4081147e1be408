// Which line ends a formatted script has, and which it must have.
#include "tests/support/script.h"

namespace vorantis {
namespace {

using LinesTest = FormatTest;

size_t LongestLine(std::u16string_view text) {
  size_t longest = 0;
  for (size_t start = 0, end; start < text.size(); start = end + 1) {
    end = std::min(text.find(u'\n', start), text.size());
    longest = std::max(longest, end - start);
  }
  return longest;
}

std::u16string Formatted(std::u16string_view sql, TDbVendor vendor) {
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(sql);
  parser.PrettyPrint();
  return parser.FormattedSqlText.Text();
}

}  // namespace

/// SQL*Plus ignores a line of more than 2,499 characters, so short lines must not grow into one.
TEST_F(LinesTest, OracleLinesStayReadable) {
  const struct {
    const char16_t *head, *item, *tail;
  } cases[] = {
      {u"select a from t where b in (", u"'item',\n", u"1);"},
      {u"select a from t where (b, c) in (", u"(1, 'x'),\n", u"(2, 'y'));"},
      {u"select decode(a, ", u"1, 'x',\n", u"2) from t;"},
      {u"select ", u"a\n- ", u"(b) from t;"},
      {u"select ", u"f(a)\n|| ", u"'x' from t;"},
      {u"select ", u"a + 'x' || ", u"b from t;"},
      {u"select a from t where ", u"not\n", u"b = 1;"},
      {u"insert into t values (", u"1,\n", u"2);"},
      {u"select a from t where b in (", u"'item',\n", u"1) fetch first row only;"},
      {u"begin p(", u"a,\n", u"b); end;\n/"},
      {u"begin continue when a = 1; x := ", u"a\n/ ", u"b; end;\n/"},
      {u"begin execute immediate 'select a from t where b in (", u"''a'',\n", u"1)'; end;\n/"},
      {u"call p(", u"a,\n", u"b);"},
  };
  for (const auto& c : cases) {
    std::u16string sql(c.head);
    for (int i = 0; i < 2000; ++i) sql += c.item;
    sql += c.tail;
    for (const int width : {0, 30, 9999}) {
      for (const bool compact : {false, true}) {
        SCOPED_TRACE(ToUtf8(c.head) + std::to_string(width) + (compact ? " compact" : ""));
        GlobalFmtOpt.LineWidth = width;
        GlobalFmtOpt.CompactMode = compact;
        const std::u16string text = Formatted(sql, DbVOracle);
        EXPECT_LE(LongestLine(text), 2499u);
        EXPECT_EQ(text.find(u"-\r\n"), text.npos) << "which would continue the line";
        EXPECT_EQ(ToUtf8(Formatted(text, DbVOracle)), ToUtf8(text));
      }
    }
  }
}

/// What does not parse is joined to lines that can still be read.
TEST_F(LinesTest, LongLinesOfFailedStatementsKeepTheirEnds) {
  const std::u16string piece = u"'" + std::u16string(70, u'x') + u"'";
  for (const TDbVendor vendor : {DbVMssql, DbVOracle, DbVDB2, DbVMysql, DbVAccess}) {
    std::u16string sql = u"select a b c, f(";
    for (int i = 0; i < 100; ++i) sql += piece + u",\n";
    sql += u"1) from t";
    const std::u16string text = Formatted(sql, vendor);
    EXPECT_LE(LongestLine(text), 120 + piece.size() + 3);
    EXPECT_EQ(ToUtf8(Formatted(text, vendor)), ToUtf8(text));
  }
}

/// On a line of its own it would end the batch.
TEST_F(LinesTest, AColumnCalledGoStaysBesideTheOneBeforeIt) {
  EXPECT_EQ(ToUtf8(Formatted(u"select a, go from t", DbVMssql)), "SELECT a, go\r\nFROM   t\r\n");
}

/// A comment has the line ends of the output, and a literal those of its source.
TEST_F(LinesTest, TextsOfSeveralLines) {
  const struct {
    const char16_t *sql, *text;
    TDbVendor vendor = DbVMssql;
  } cases[] = {
      {u"select a, /* b\nc */ 'd\ne'", u"SELECT a, /* b\r\nc */\r\n       'd\ne'\r\n"},
      {u"select a, /* b\rc */ 1", u"SELECT a, /* b\r\nc */\r\n       1\r\n"},
      {u"select a b c, /* b\nc */ 'd\ne'", u"SELECT a b c,\r\n       /* b\r\nc */\r\n       'd\ne'\r\n"},
      {u"/*!50003 create trigger t /* it's\n */ begin\nset a = 'd\ne'; -- it's\nend */;",
       u"/*!50003 create trigger t /* it's\r\n */ begin\r\nset a = 'd\ne'; -- it's\r\nend */;\r\n", DbVMysql},
  };
  for (const auto& c : cases) EXPECT_EQ(ToUtf8(Formatted(c.sql, c.vendor)), ToUtf8(c.text));
}

}  // namespace vorantis

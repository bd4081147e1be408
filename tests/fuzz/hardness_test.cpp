// Whatever is read as SQL: no crash, no hang, no lost text, and an error where something is wrong.
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <random>
#include <regex>
#include <thread>

#include "core/tokentext.h"
#include "dialects/mssql/keywords.h"
#include "tests/fuzz/target.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

/// Generated scripts are many, so a run takes one in so many. HARDNESS_STEP=1 takes them all: a matter of minutes.
const int kStep = std::getenv("HARDNESS_STEP") ? std::atoi(std::getenv("HARDNESS_STEP")) : 17;

std::vector<std::string> FilesIn(const std::string& folder) {
  std::vector<std::string> files;
  for (const auto& entry : std::filesystem::directory_iterator(folder)) {
    std::ifstream file(entry.path(), std::ios::binary);
    files.emplace_back(std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>());
  }
  std::ranges::sort(files);
  return files;
}

/// Short scripts, a blank line between them in their files.
const std::vector<std::string>& Seeds() {
  static const std::vector<std::string> seeds = [] {
    std::vector<std::string> all;
    for (const std::string& file : FilesIn("tests/fuzz/seeds/mssql")) {
      for (size_t start = 0, end; start < file.size(); start = end + 2) {
        end = std::min(file.find("\n\n", start), file.size());
        all.push_back(file.substr(start, end - start));
      }
    }
    return all;
  }();
  return seeds;
}

/// The tokens of a script, blanks too.
std::vector<std::u16string> Pieces(std::string_view sql) {
  TVorantisParser scanner(DbVMssql);
  scanner.TokenizeText(FromUtf8(sql));
  std::vector<std::u16string> pieces;
  for (int i = 0; i < scanner.SourceTokenList.Count(); ++i) {
    pieces.emplace_back(scanner.SourceTokenList[i]->GetText());
  }
  return pieces;
}

/// The script with one of its pieces written as often as `times` says.
std::u16string Joined(const std::vector<std::u16string>& pieces, size_t changed = 0, int times = 1) {
  std::u16string text;
  for (size_t i = 0; i < pieces.size(); ++i) {
    for (int n = i == changed ? times : 1; n > 0; --n) (text += pieces[i]) += n > 1 ? u" " : u"";
  }
  return text;
}

int ErrorsOf(std::u16string_view sql) {
  TVorantisParser parser(DbVMssql);
  parser.SqlText().SetText(sql);
  return std::abs(parser.Parse());
}

}  // namespace

TEST(Hardness, SeedsAndWhatOnceFailed) {
  EXPECT_GT(Seeds().size(), 300u);
  for (const std::string& sql : Seeds()) ExpectUnbreakable(sql);
  for (const std::string& bytes : FilesIn("tests/fuzz/failed/mssql")) ExpectUnbreakable(bytes);
}

TEST(Hardness, CutOffAnywhere) {
  int turn = 0;
  for (const std::string& sql : Seeds()) {
    const std::u16string text = FromUtf8(sql);
    for (size_t size = 1; size < text.size(); ++size) {
      if (++turn % kStep == 0) ExpectNothingLost(text.substr(0, size), DbVMssql);
    }
  }
}

TEST(Hardness, TokensLeftOutAndDoubled) {
  int turn = 0;
  for (const std::string& sql : Seeds()) {
    const std::vector<std::u16string> pieces = Pieces(sql);
    for (size_t i = 0; i < pieces.size(); ++i) {
      for (const int times : {0, 2}) {
        if (pieces[i][0] > u' ' && ++turn % kStep == 0) ExpectNothingLost(Joined(pieces, i, times), DbVMssql);
      }
    }
  }
}

/// The first half of one script and the second half of another.
TEST(Hardness, ScriptsMixed) {
  std::mt19937 random(7);
  const auto half = [&](bool first) {
    std::u16string text;
    const std::vector<std::u16string> pieces = Pieces(Seeds()[random() % Seeds().size()]);
    const size_t middle = random() % (pieces.size() + 1);
    for (size_t i = first ? 0 : middle; i < (first ? middle : pieces.size()); ++i) text += pieces[i];
    return text;
  };
  for (int i = 0; i < 5000 / kStep; ++i) {
    const std::u16string begin = half(true);
    ExpectNothingLost(begin + u' ' + half(false), i % 2 ? DbVMssql : DbVGeneric);
  }
}

TEST(Hardness, AnyLayout) {
  uint32_t seed = 0;
  for (const std::string& sql : Seeds()) {
    for (const int last = seed + std::max(1, 50 / kStep); static_cast<int>(seed) < last; ++seed) {
      SCOPED_TRACE(seed);
      SetRandomLayout(seed);
      ExpectNothingLost(FromUtf8(sql), DbVMssql);
    }
  }
  GlobalFmtOpt.SetDefaults();
}

TEST(Hardness, WhatIsWrongIsReported) {
  // None of their tokens can be left out or doubled.
  const char* const statements[] = {
      "declare @a int, @t table (a int, b char (2))",
      "grant select, insert on t to u",
      "truncate table t",
      "bulk insert t from 'f'",
      "while @a < 1 begin print 2 end",
      "begin try print 1 end try begin catch print 2 end catch",
      "set @a = (@b * 1) / 2",
      "select case when a = 1 then 2 else 3 end",
      "raiserror ('x', 16, 1)",
  };
  for (const char* sql : statements) {
    const std::vector<std::u16string> pieces = Pieces(sql);
    for (size_t i = 0; i < pieces.size(); ++i) {
      for (const int times : {0, 2}) {
        const std::u16string wrong = Joined(pieces, i, times);
        if (pieces[i] != u" ") {
          EXPECT_GT(ErrorsOf(wrong), 0) << ToUtf8(wrong);
        }
      }
    }
  }

  // Nor can a parenthesis anywhere, but in statements that are read by their first words only.
  const std::regex loose("dbcc|create schema|xmlnamespaces|alter index", std::regex::icase);
  for (const std::string& sql : Seeds()) {
    if (std::regex_search(sql, loose) || ErrorsOf(FromUtf8(sql))) continue;
    const std::vector<std::u16string> pieces = Pieces(sql);
    for (size_t i = 0; i < pieces.size(); ++i) {
      if (pieces[i] != u"(" && pieces[i] != u")") continue;
      for (const int times : {0, 2}) {
        const std::u16string wrong = Joined(pieces, i, times);
        EXPECT_GT(ErrorsOf(wrong), 0) << ToUtf8(wrong);
      }
    }
  }
}

/// Deep, long and many. What takes the square of its size shows here.
TEST(Hardness, Sizes) {
  const auto times = [](int n, std::string_view text) {
    std::string all;
    while (n--) all += text;
    return all;
  };
  const struct {
    const char* name;
    std::string sql;
    bool isRead;
  } cases[] = {
      {"parentheses", "select " + times(300, "(") + "1" + times(300, ")"), true},
      {"too many parentheses", "select " + times(20000, "(") + "1" + times(20000, ")"), false},
      {"open parentheses", times(20000, "select ("), false},
      {"subqueries", times(100, "select * from (") + "select 1 a" + times(100, ") x"), true},
      {"too many subqueries", times(10000, "select * from (") + "select 1 a" + times(10000, ") x"), false},
      {"case", "select " + times(100, "case when 1 = 1 then ") + "1" + times(100, " end"), true},
      {"too many case", "select " + times(10000, "case when 1 = 1 then ") + "1" + times(10000, " end"), false},
      {"list in the depth",
       "select " + times(150, "case when 1 = 1 then ") + "(select a" + times(9000, ",a") + ")" + times(150, " end"), true},
      {"names of a width", "create table t (" + times(20000, "a") + " int" + times(9000, ",a int") + ")", true},
      {"checks of a wide table",
       "create table t (" + times(10000, "b int, ") + "a int" + times(10000, ", check (a > 0)") + ")", true},
      {"blocks", times(200, "begin ") + "print 1" + times(200, " end"), true},
      {"too many blocks", times(20000, "begin ") + "print 1" + times(20000, " end"), false},
      {"end", times(10000, "end "), false},
      {"else if", times(200, "if 1 = 1 print 1 else ") + "print 2", true},
      {"too many if", times(20000, "if 1 = 1 ") + "print 1", false},
      {"sum", "select 1" + times(10000, " + 1"), true},
      {"and", "select 1 where 1 = 1" + times(10000, " and 1 = 1"), true},
      {"union", "select 1" + times(3000, " union select 1"), true},
      {"joins", "select 1 from t" + times(3000, " join t on 1 = 1"), true},
      {"stars of many tables", "select *" + times(20000, ",*") + " from t" + times(20000, ",t"), false},
      {"list", "select 1 where 1 in (1" + times(30000, ", 1") + ")", true},
      {"rows", "insert t values (1, 'a')" + times(10000, ", (1, 'a')"), true},
      {"literal", "select '" + times(1000000, "x") + "', [" + times(1000000, "y") + "]", true},
      {"statement in a literal", "exec ('select a" + times(10000, ",a") + " from t')", true},
      {"open literal", "select 1 '" + times(1000000, "x"), false},
      {"operator", "select 1 " + times(30000, "+-") + "1", false},
      {"comments", "select 1 " + times(20000, "/* a */ ") + "+ 2 " + times(20000, "-- b\n"), true},
      {"open comments", "select 1 " + times(200000, "/*"), false},
      {"blank lines", "select 1" + times(1000000, "\n") + "select 2", true},
      {"statements", times(100000, "print 1\n"), true},
      {"wrong statements", times(500, "select from where;\n"), false},
      {"wrong body", "create procedure p as begin " + times(500, "select from where;\n") + " end", false},
  };
  for (const auto& [name, sql, isRead] : cases) {
    SCOPED_TRACE(name);
    TVorantisParser parser(DbVMssql);
    parser.SqlText().Add(FromUtf8(sql));
    const int errors = parser.PrettyPrint();
    EXPECT_EQ(errors == 0, isRead) << errors;
    const std::u16string formatted = parser.FormattedSqlText.Text();
    EXPECT_TRUE(SameTextIgnoreWhitespace(formatted, FromUtf8(sql)));
    EXPECT_LT(formatted.size(), 250 * sql.size());
  }
}

/// Anywhere between tokens, and inside a literal, a name and a comment.
TEST(Hardness, UnusualCharacters) {
  const std::vector<std::u16string> pieces =
      Pieces("select 'a b' as [c d], e + 1 /* f g */ from t -- h i\nwhere u.a = 1;");
  for (const std::u16string_view character :
       {u"\r", u"\n", u"\r\n", u"\n\r", u"\v", u"\f", u"\x85", u"\u2028", u"\u2029", u"\u00A0", u"\uFEFF", u"\uFFFF",
        u"\x1A", u"\x7F", u"\xD83D", u"\xDE00", u"\xDE00\xD83D"}) {
    for (size_t i = 0; i < pieces.size(); ++i) {
      std::vector<std::u16string> changed = pieces;
      changed[i].insert(changed[i].size() / 2, character);
      ExpectNothingLost(Joined(changed), DbVMssql);
    }
  }
}

/// It ends the script outside of literals, and what stands behind it comes out as it is.
TEST(Hardness, ZeroCharacter) {
  using namespace std::literals;
  TVorantisParser parser(DbVMssql);
  parser.SqlText().Add(u"select 'a\0b'\0 from  t\r\nwhere"s);
  for (const int format : {ofSql, oftxtmodifycase, ofhtml, ofrtf, ofjava, ofproc, ofprocobol}) {
    EXPECT_EQ(parser.PrettyPrintTo(format), 1) << ToUtf8(parser.ErrorMessages());
    if (format == ofSql) {
      EXPECT_EQ(parser.FormattedSqlText.Text(), u"SELECT 'a\0b'\r\n\0 from  t\r\nwhere\r\n"sv);
    }
  }
}

/// Servers may tell names apart by case, and nearly every unreserved keyword names a column somewhere.
TEST(Hardness, NamesKeepTheirCase) {
  const std::u16string_view uses[] = {
      u"select #, t.# as #, dbo.#(1) from dbo.# t where # = 1 group by # order by #",
      u"insert # (a, #) select # from dbo.# update # set # = t.# delete from # where # = 1",
      u"create table # (# int, a #, constraint # check (# > 1), primary key (#))",
      u"create index # on # (#) include (#) alter table # drop column # drop index # on #",
      u"grant select on # to # exec # exec dbo.# @a = # use # disable trigger # on #",
      u"create or alter view # as select # from #",
      u"backup database # to disk = 'a' create login # with password = 'a', default_database = # deny exec on # to #",
  };
  int formatted = 0;
  for (const TRWord& keyword : mssql::Keywords) {
    if (keyword.Kind != 12) continue;
    const std::u16string name = ConvertCase(keyword.Word, 2);
    for (const std::u16string_view use : uses) {
      Script script(ReplaceString(use, u"#", name, 1));
      if (script.parser.PrettyPrint() != 0) continue;  // no name here
      ++formatted;
      const std::u16string text(script.parser.FormattedSqlText.Text());
      EXPECT_EQ(ReplaceString(text, name, u"", 1).size() + std::ranges::count(use, u'#') * name.size(), text.size())
          << ToUtf8(text);
    }
  }
  EXPECT_GT(formatted, 1500);
}

TEST(Hardness, ParsersOnSeveralThreads) {
  const auto formatAll = [] {
    std::u16string text;
    for (const TDbVendor vendor : {DbVMssql, DbVGeneric}) {
      TVorantisParser parser(vendor);
      for (const std::string& sql : Seeds()) {
        parser.SqlText().SetText(FromUtf8(sql));
        parser.PrettyPrint();
        ((text += parser.FormattedSqlText.Text()) += parser.ErrorMessages()) += parser.ScriptXml();
      }
    }
    return text;
  };
  std::u16string texts[4];
  {
    std::vector<std::jthread> threads;
    for (std::u16string& text : texts) threads.emplace_back([&] { text = formatAll(); });
  }
  const std::u16string alone = formatAll();
  for (const std::u16string& text : texts) EXPECT_TRUE(text == alone);
}

}  // namespace vorantis

// Scripts of many statements, with all that can stand between them.
#include <random>

#include "tests/fuzz/seeds.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

// Puts ";", line breaks and GO where they end nothing, as in strings, comments and blocks, next to
// places where they do. There are also mixed kinds of line breaks, counts after GO, broken
// statements and a string that is never closed. No expected text is given, so a case need not be
// valid SQL.
TEST(Scripts, WhereAStatementGoesOn) {
  for (const char16_t* sql : {
           u"select 1;\nselect 2;\nselect 3;\nselect 4;\nselect 5;\nselect 6;\n",
           u"select 'a;\nselect 2;\nselect 3;\nselect 4;\n' a;\nselect 5;\nselect 6;\n",
           u"select 1 /* a;\nselect 2;\nselect 3;\ngo\nselect 4; */\nselect 5;\nselect 6;\n",
           u"select 1 -- a;\nfrom t;\nselect 2;\n-- b;\nselect 3;\nselect 4;\n",
           u"if 1 = 1 select 1;\nelse select 2;\nselect 3;\nif 1 = 1 begin select 4;\nend;\nselect 5;\n",
           u"create procedure p as select 1;\nselect 2;\nselect 3;\nselect 4;\ngo\nselect 5;\nselect 6;\n",
           u"create function f () returns int as begin declare @a int;\nset @a = 1;\nreturn @a;\nend;\nselect 5;\n",
           u"select * from openrowset('a', 'b';\n'c';\n'd', 'select 1;\nselect 2') x;\nselect 3;\nselect 4;\n",
           u"use d\ngo\ndeclare @a int;\nset @a = 1;\ngo\np 1;\ngo 3\np 2;\nq;\nselect 1;\ngo\nset nocount on;\n",
           u"select 1;\r\nselect 2;\rselect 3;\n\rselect 4;\r\n\r\nselect 5;\r\n;\r\nselect 6;\n",
           u"selct 1;\nselect from;\nselect 3;\nselect (4;\nselect 5);\nbegin select 6;\nselect 7;\nselect 8;\n",
           u"select 1;\nselect 2;\nselect 3;\nselect 'never closed;\nselect 4;\nselect 5;\n",
           u"select 1\ngo;\np 1\ngo\n/* */;\np 1\ngo\np 2\n",
           u"create view v as select 1 a\nGO\n\n\n/* a\n b */\ncreate view w as select 2 a\nGO\n\n-- c\n\np\nGO\n",
           u"select 1;\n\n\n-- a\n-- b\nselect 2;\n/* c */ select 3;\n\n/* d */\n\nselect 4;\nselect 5; -- e\nselect "
           u"6;\n",
       }) {
    ExpectNothingLost(sql, DbVMssql);
  }
}

/// Statements of all kinds, those of the tests, in any order, with errors among them.
TEST(Scripts, MixedScripts) {
  std::vector<std::u16string> statements;
  // The list must not be empty, since its size is the divisor when a statement is drawn below.
  for (const std::string& sql : Seeds()) statements.push_back(FromUtf8(sql));
  // A plain ";" with a line break stands here three times among eight entries, so it is drawn
  // about three times as often as each of the others.
  constexpr std::u16string_view kBetween[] = {
      u";\n", u";\n", u";\n", u"\n", u"\r\nGO\r\n", u"\nGO\n\n/* a */\n", u";\n\n\n-- b;\n", u"\n\n-- c\n\n"};
  // The fixed seed gives the same scripts on each run, so a failure can be repeated. Adding a seed
  // statement changes which ones are drawn.
  std::mt19937 random(1);
  // Each of the 24 scripts joins 30 statements, 720 draws in all.
  for (int script = 0; script < 24; ++script) {
    std::u16string sql;
    for (int i = 0; i < 30; ++i) {
      sql += statements[random() % statements.size()];
      sql += kBetween[random() % std::size(kBetween)];
    }
    ExpectNothingLost(sql, DbVMssql);
  }
}

}  // namespace
}  // namespace vorantis

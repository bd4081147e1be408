/*
 * Runs the scanners of both dialects and compares tokens with their numeric codes. Scanned writes
 * a text as token:code pairs, which the tables of cases give as one string. The parameterised
 * tests put the same input through both dialects, for strings, long names and text that is never
 * closed.
 */
#include "tests/support/script.h"

namespace vorantis {
namespace {

/// "text:code" of every token but blanks.
std::string Scanned(std::u16string sql, TDbVendor vendor) {
  TVorantisParser scanner(vendor);
  EXPECT_EQ(scanner.TokenizeText(std::move(sql)), 0);
  std::string text;
  for (const TSourceToken& token : scanner.SourceTokenList) {
    // Comments are not solid, so they have to be let through separately; blanks and line breaks
    // drop out.
    if (!token.IsSolid() && !token.IsComment()) continue;
    text += (text.empty() ? "" : " ") + ToUtf8(token.GetText()) + ":" + std::to_string(token.TokenCode);
  }
  return text;
}

struct Case {
  const char16_t* sql;
  const char* tokens;
};

TEST(AccessScanner, Tokens) {
  // ~- is one token, while >=- is >= and then -. Comments nest. A bracketed name ends at the first
  // ], which leaves a second one over. A # opens a literal that runs to the next #, blanks
  // included, but inside a word it is part of the name.
  const Case cases[] = {
      {u"Select count counts", "Select:301 count:538 counts:264"},
      {u"1..10 1.5e-3 .5 2abc 1e", "1:263 ..:269 10:263 1.5e-3:261 .5:261 2abc:264 1e:264"},
      {u"a=-1 x~-y t.* a&b", "a:264 =:61 -:45 1:263 x:264 ~-:265 y:264 t:264 .:46 *:42 a:264 &:265 b:264"},
      {u"<> < > != ^= >=-", "<>:266 < >:266 !=:266 ^=:266 >=:265 -:45"},
      {u"+/* a /* b */ */ --c", "+:43 /* a /* b */ */:257 --c:258"},
      {u"[a \"--/*]] \"b\"\"c\"", "[a \"--/*]:264 ]:93 \"b\"\"c\":264"},
      {u"#1/2/2000 10:00# #tmp #a#b # $", "#1/2/2000 10:00#:262 #tmp #:262 a#b:264 #:265 $:36"},
      {u":p1 @a1 @1 a=:b ? {", ":p1:267 @a1:275 @1:275 a:264 =:61 :b:267 ?:264 {:274"},
      // An operand is no part of the operator before it.
      {u"d>#1/2/2000#", "d:264 >:62 #1/2/2000#:262"},
      {u"d<=#1/2/2000#", "d:264 <=:266 #1/2/2000#:262"},
      {u"a*.5 =-.5 =?", "a:264 *:42 .5:261 =:61 -:45 .5:261 =:61 ?:264"},
  };
  for (const Case& c : cases) EXPECT_EQ(Scanned(c.sql, DbVAccess), c.tokens);
}

TEST(MdxScanner, Tokens) {
  // Here a doubled ] does not end the name, and 12abc falls apart into 12 and abc, both unlike
  // Access. In ::58 the first colon is the token and 58 its code.
  const Case cases[] = {
      {u"crossjoin count not", "crossjoin:567 count:561 not:264"},
      {u"[a]]b].&[2005] & x", "[a]]b]:282 .:46 &[2005]:285 &:38 x:264"},
      {u"<> < = >= != || a>=-1", "<>:290 < =:294 >=:293 !:33 =:61 ||:265 a:264 >=:293 -:45 1:263"},
      {u"a +// b\n--c", "a:264 +:43 // b:258 --c:258"},
      {u"0x1F $12 $1.5 $1st 12abc", "0x1F:261 $12:263 $1.5:261 $1st:264 12:263 abc:264"},
      {u"#2005-01-01# :p @x", "#2005-01-01#:264 ::58 p:264 @:64 x:264"},
  };
  for (const Case& c : cases) EXPECT_EQ(Scanned(c.sql, DbVMdx), c.tokens);
}

class BothScanners : public testing::TestWithParam<TDbVendor> {};
// Each TEST_P below runs once for each of the two dialects.
INSTANTIATE_TEST_SUITE_P(, BothScanners, testing::Values(DbVAccess, DbVMdx));

TEST_P(BothScanners, Strings) {
  // Backslashes are doubled for C++. A quote after one goes on with the string in 'a\'b' but ends
  // it in '\' and in the path. A capital N is taken into the string, a small one is a name.
  const Case cases[] = {
      {u"'it''s' N'a' n'b'", "'it''s':262 N'a':262 n:264 'b':262"},
      {u"'a\\'b' '\\' 'a\\\\'", "'a\\'b':262 '\\':262 'a\\\\':262"},
      {u"'\\\\host\\share\\' x", "'\\\\host\\share\\':262 x:264"},
  };
  for (const Case& c : cases) EXPECT_EQ(Scanned(c.sql, GetParam()), c.tokens);
}

TEST_P(BothScanners, LongNamesStayWholeAndTheirLinesCount) {
  const std::u16string name = u"[" + std::u16string(1500, u'a') + u"\n]";
  TVorantisParser scanner(GetParam());
  ASSERT_EQ(scanner.TokenizeText(name + u"'\n' x"), 0);
  EXPECT_TRUE(scanner.SourceTokenList[0]->GetText() == name);
  EXPECT_EQ(scanner.SourceTokenList.LastSolidToken()->LineNo, 3);
  EXPECT_EQ(scanner.SourceTokenList.LastSolidToken()->ColumnNo, 3);
}

TEST_P(BothScanners, WhatStaysOpenIsReportedAndKept) {
  using namespace std::string_literals;
  // The s suffix keeps the length of each text, which the last one needs because it starts with a
  // zero character. In the fifth, two comments open and one closes.
  for (const std::u16string& rest : {u"'C:\\dir\\'"s, u"'a\\"s, u"[a"s, u"\"a"s, u"/* a /* b */"s, u"\0 a"s}) {
    TVorantisParser parser(GetParam());
    parser.SqlText().Add(u"select " + rest);
    EXPECT_GT(parser.PrettyPrint(), 0) << ToUtf8(rest);
    EXPECT_EQ(parser.SyntaxErrors[0].Kind, ekLexer) << ToUtf8(rest);
    // Even what could not be scanned must come out unchanged.
    EXPECT_NE(parser.FormattedSqlText.Text().find(rest), rest.npos) << ToUtf8(rest);
  }
}

}  // namespace
}  // namespace vorantis

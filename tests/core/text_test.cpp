/*
 * Runs the text helpers for indenting, comparing, changing case, joining, padding, replacing,
 * splitting and XML escaping against expected results. Many tests walk a table of inputs through
 * one function. Indentation and case depend on the options in GlobalFmtOpt, so a test sets them
 * before its calls and the fixture puts the defaults back afterwards. The word list test also
 * writes a file into the temporary folder and removes it at its end.
 */
#include "core/text.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "core/lzfmtopt.h"
#include "core/token.h"
#include "core/tokentext.h"

using namespace vorantis;

namespace {

class Text : public testing::Test {
 protected:
  // The options are shared by the whole process, so a value left behind would change the results
  // of later tests.
  void TearDown() override { GlobalFmtOpt.SetDefaults(); }
};

}  // namespace

TEST_F(Text, IndentLinesLeavesDataAlone) {
  const struct {
    std::u16string_view text, indented;
    TDbVendor vendor = DbVGeneric;
  } cases[] = {
      {u"a \r\nb\t\n\n  c  ", u"a\r\n   b\n\n     c"},
      {u"x = 'it''s\r\n me ',\r\ny", u"x = 'it''s\r\n me ',\r\n   y"},
      {u"[a]]\nb], \"c\"\"\nd\", `e\nf`\ng", u"[a]]\nb], \"c\"\"\nd\", `e\nf`\n   g"},
      {u"a -- it's\nb /* don't\n */ c", u"a -- it's\n   b /* don't\n    */ c"},
      {u"/* /* */ it's */\n'\n'", u"/* /* */ it's */\n   '\n'"},
      {u"/* /* */ '\n' /* */", u"/* /* */ '\n' /* */", DbVOracle},
      {u"q'[it's\n]'\nb", u"q'[it's\n]'\n   b", DbVOracle},
      {u"'\\'\n' # it's\nb", u"'\\'\n' # it's\n   b", DbVMysql},
      {u"'\\'\nb", u"'\\'\n   b"},
      {u"'open\n  ", u"'open\n  "},
  };
  for (const auto& c : cases) EXPECT_EQ(IndentLines(c.text, 3, c.vendor), c.indented) << ToUtf8(c.text);

  // Unlike IndentLines, this one also indents inside a string.
  EXPECT_EQ(IndentAllLines(u"'a\nb'", 3), u"'a\n   b'");
  // A negative width removes nothing, not even the one blank that is there.
  EXPECT_EQ(IndentLines(u"a\n b", -3), u"a\n b");
}

TEST_F(Text, IndentLinesWithTabs) {
  GlobalFmtOpt.UseTabs = 1;
  GlobalFmtOpt.TabSize = 4;
  // Widths are added up in columns and then written anew: 3 + 2 = 5 is a tab of 4 and one blank,
  // and a tab with 2 more is a tab and two blanks.
  EXPECT_EQ(IndentLines(u"a\n   b\n\tc", 2), u"a\n\t b\n\t  c");
  // No width can be divided into tabs of size 0, so blanks are used although tabs are on.
  GlobalFmtOpt.TabSize = 0;
  EXPECT_EQ(IndentLines(u"a\nb", 2), u"a\n  b");
}

// Empty text gets no break, and blanks after the last break are dropped while blanks before a new
// one stay.
TEST_F(Text, EnsureLineBreak) {
  const struct {
    const char16_t *text, *ended;
  } cases[] = {{u"", u""}, {u"a", u"a\r\n"}, {u"a ", u"a \r\n"}, {u"a\r\n", u"a\r\n"}, {u"a\r\n  ", u"a\r\n"}};
  for (const auto& c : cases) EXPECT_EQ(EnsureLineBreak(c.text), c.ended);
}

TEST_F(Text, OrderIgnoringCase) {
  const std::u16string_view ascending[] = {
      u"",        u"$X", u"DEFAULT", u"default_member", u"DEFAULT1", u"DefaultMember", u"int", u"INT1",
      u"integer", u"ÄB", u"äc"};
  for (const auto& a : ascending) {
    for (const auto& b : ascending) {
      const int result = CompareTextInvariant(a, b);
      // Both names lie in one array, so their addresses give the expected sign. The underscore
      // sorts before digits and letters, which is not the order of the character codes.
      EXPECT_EQ((result > 0) - (result < 0), (&a > &b) - (&a < &b)) << ToUtf8(a) << " " << ToUtf8(b);
    }
  }
  EXPECT_TRUE(SameTextIgnoreWhitespace(u" Select\r\n a,\tb", u"SELECT A, B "));
  EXPECT_FALSE(SameTextIgnoreWhitespace(u"select a", u"select a b"));
}

// A name whose case was changed is still the same name, and no letter turns into a keyword's.
TEST_F(Text, CaseOfEveryCharacter) {
  // The counter is an int because a char16_t would wrap round after 0xFFFF and the loop would not
  // end.
  for (int i = 0; i <= 0xFFFF; ++i) {
    const char16_t c = static_cast<char16_t>(i);
    for (const char16_t changed : {ToUpperCase(c), ToLowerCase(c)}) {
      ASSERT_TRUE(SameTextIgnoreCase({&c, 1}, {&changed, 1})) << i;
      // Unicode's own rules would break this, for example by turning the Kelvin sign into a plain
      // k.
      ASSERT_EQ(changed < 0x80, c < 0x80) << i;
    }
  }
  // The ß stays, as its usual capital form is two letters and the length must not change.
  EXPECT_EQ(ToUpperCase(u"aßéя"), u"AßÉЯ");
}

TEST_F(Text, CapitalPerWord) {
  const std::u16string file = std::filesystem::temp_directory_path().u16string() + u"/vorantis_words.txt";
  EXPECT_EQ(ConvertCase(u"EMPLOYEE_firstname", 4), u"Employee_Firstname");
  ASSERT_TRUE(SaveTextFile(file, u"first\nfir\n  Name \n-- name\n\nid\nemployee\nemp", TTextCharset::Utf8));
  GlobalFmtOpt.WordListFileName = file;
  // The longest listed word wins, so employee is taken before emp and first before fir. The
  // unlisted xyz between two listed words gets a capital of its own.
  EXPECT_EQ(ConvertCase(u"EMPLOYEEFIRSTNAME_empxyzid", 4), u"EmployeeFirstName_EmpXyzId");
  std::filesystem::remove(file);
}

// Case 0 gives capitals, 1 small letters and 2 a capital per word. The same text can fall under
// different options: Partition with code 1000 is cased as a keyword, but as a name when flag 8 is
// set or when it is a field. Flag 4 keeps the spelling, even against OwnCaseNames.
TEST_F(Text, CaseOfTokens) {
  GlobalFmtOpt.KeywordCase = 0;
  GlobalFmtOpt.IdentifierCase = 1;
  GlobalFmtOpt.FunctionCase = 2;
  GlobalFmtOpt.OwnCaseNames.Add(u"GetDate");
  const struct {
    const char16_t *text, *cased;
    uint8_t kind, objectKind = lokUnknown, flags = 0;
    int16_t code = 0;
  } cases[] = {
      {u"Select", u"SELECT", tkKeyword},
      {u"Name", u"name", tkIdentifier},
      {u"Partition", u"PARTITION", tkIdentifier, lokUnknown, 0, 1000},
      {u"Partition", u"partition", tkIdentifier, lokUnknown, 8, 1000},
      {u"Partition", u"partition", tkIdentifier, lokField, 0, 1000},
      {u"NoCount", u"NOCOUNT", tkIdentifier, lokUnknown, 16},
      {u"COUNT", u"Count", tkIdentifier, lokFunction},
      {u"LEFT", u"Left", tkKeyword, lokFunction, 1},
      {u"COUNT", u"count", tkIdentifier, lokFunction, 1},
      {u"COUNT", u"COUNT", tkIdentifier, lokFunction, 4},
      {u"getdate", u"GetDate", tkIdentifier, lokFunction, 1},
      {u"getdate", u"getdate", tkIdentifier, lokFunction, 4},
      {u"[Name]", u"[Name]", tkBracketedName},
      {u"\"COUNT\"", u"\"COUNT\"", tkDoubleQuotedName, lokFunction},
      {u"N'It'", u"N'It'", tkString},
      {u"@Var", u"@Var", tkAtVariable},
  };
  for (const auto& c : cases) {
    TSourceToken token;
    token.SetSource(c.text);
    token.TokenKind = c.kind;
    token.ObjectKind = c.objectKind;
    token.Flags = c.flags;
    token.TokenCode = c.code;
    EXPECT_EQ(CasedText(token), c.cased);
  }
}

TEST_F(Text, Composing) {
  EXPECT_EQ(JoinWithSpace(u"", u"b"), u"b");
  // The break has to stay, or b would become part of the comment.
  EXPECT_EQ(JoinWithSpace(u"a -- x\r\n", u"b"), u"a -- x\r\nb");
  // With true the blanks follow the text, with false they precede it, and a text wider than the
  // width is not cut.
  EXPECT_EQ(PadToWidth(4, u"ab", true) + PadToWidth(4, u"ab", false) + PadToWidth(1, u"ab", true), u"ab    abab");
  EXPECT_EQ(UnquoteIdentifier(u" [\"a b\"] "), u"a b");
  EXPECT_EQ(UnquoteIdentifier(u"\""), u"\"");

  const struct {
    int flags;
    bool wholeWord;
    const char16_t* result;
  } cases[] = {{0, false, u"xb AB ab"},
               {rfReplaceAll, false, u"xb AB xb"},
               {rfReplaceAll | rfIgnoreCase, false, u"xb xB xb"},
               {rfReplaceAll | rfIgnoreCase, true, u"ab AB ab"}};
  for (const auto& c : cases) EXPECT_EQ(ReplaceString(u"ab AB ab", u"a", u"x", c.flags, c.wholeWord), c.result);
  // Replaced text is not searched again, else a replacement that contains the search text would
  // never end.
  EXPECT_EQ(ReplaceString(u"a aa a", u"a", u"aa", rfReplaceAll, true), u"aa aa aa");
  EXPECT_EQ(ReplaceString(u"a", u"", u"x", rfReplaceAll), u"a");

  TTntStringList list;
  SplitString(u" a  b ", u" ", list, false);
  EXPECT_EQ(list.Text(), u"a\r\nb\r\n");
  // Empty parts are kept here, yet the separator at the end opens no further part. The lines of
  // the previous call are gone.
  SplitString(u" a  b ", u" ", list, true);
  EXPECT_EQ(list.Text(), u"\r\na\r\n\r\nb\r\n");
  SplitString(u"a b", u"", list, true);
  EXPECT_EQ(list.Text(), u"a b\r\n");
}

TEST_F(Text, EscapeXml) {
  std::u16string text = u"<a&\"b\">\t\x01\uFFFF😀";
  text += char16_t(0xD800);
  EXPECT_EQ(EscapeXml(text), u"&lt;a&amp;&quot;b&quot;&gt;\t😀");
}

#include "core/tntstringlist.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

using namespace vorantis;

namespace {

const std::filesystem::path kPath = std::filesystem::temp_directory_path() / u8"vorantis_tëst.sql";

class TextFile : public testing::Test {
 protected:
  void TearDown() override { std::filesystem::remove(kPath); }

  static std::string Bytes() {
    std::ifstream file(kPath, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
  }
};

}  // namespace

TEST(TntStringList, TextAndLines) {
  const struct {
    const char16_t* text;
    int count;
    const char16_t* result;
  } cases[] = {
      {u"", 0, u""},
      {u"a", 1, u"a\r\n"},
      {u"a\r\nb\rc\nd\r\n", 4, u"a\r\nb\r\nc\r\nd\r\n"},
      {u"\n\r\r\n\n", 4, u"\r\n\r\n\r\n\r\n"},
      {u"a\r", 1, u"a\r\n"},
      {u"\u0A0D\u0D0A\n\u000Aa", 3, u"\u0A0D\u0D0A\r\n\r\na\r\n"},  // no line break in half a character
  };
  for (const auto& c : cases) {
    TTntStringList list;
    list.SetText(c.text);
    EXPECT_EQ(list.Count(), c.count);
    EXPECT_EQ(list.Text(), c.result);
  }
  TTntStringList list;
  EXPECT_EQ(list.Add(u"a\nb"), 0);
  list.Insert(0, u"c");
  list.SetText(list.Items(1));
  EXPECT_EQ(list.Text(), u"a\r\nb\r\n");
  EXPECT_THROW(list.Items(2), std::out_of_range);
  EXPECT_THROW(list.Delete(-1), std::out_of_range);
}

TEST(TntStringList, Sorted) {
  TTntStringList list;
  list.SetText(u"b\nC\na\nB");
  EXPECT_EQ(list.IndexOf(u"c"), 1);
  list.SetSorted(true);
  EXPECT_EQ(list.Text(), u"a\r\nb\r\nB\r\nC\r\n");
  EXPECT_EQ(list.IndexOf(u"c"), 3);
  EXPECT_EQ(list.IndexOf(u"bb"), -1);
  list.IgnoreDuplicates = true;
  EXPECT_EQ(list.Add(u"A"), 0);
  list.Insert(0, u"bb");
  EXPECT_EQ(list.IndexOf(u"BB"), 3);
  EXPECT_EQ(list.Count(), 5);
}

TEST_F(TextFile, Load) {
  using namespace std::string_view_literals;
  constexpr char16_t kHalfPair[] = {0xD83D, 0};
  const struct {
    std::string_view bytes;
    const char16_t* text;
    TTextCharset charset;
  } cases[] = {
      {"\xFF\xFE\x3D\xD8"sv, kHalfPair, TTextCharset::Utf16LE},
      {"\xFF\xFE\xE4\0\x0A\0"sv, u"ä\n", TTextCharset::Utf16LE},
      {"\xFE\xFF\0\xE4\0\x0A"sv, u"ä\n", TTextCharset::Utf16BE},
      {"\xEF\xBB\xBF\xC3\xA4\n", u"ä\n", TTextCharset::Utf8},
      {"\xEF\xBB\xBFx\xC3", u"xÃ", TTextCharset::MarkedBytes},
      {"\xC3\xA4\xF0\x9F\x98\x80", u"ä😀", TTextCharset::Ansi},
      {"\xC3\xA4 \xE4\x80", u"Ã¤ ä€", TTextCharset::Windows1252},
      {"\xC3", u"Ã", TTextCharset::Windows1252},
      {"", u"", TTextCharset::Ansi},
  };
  for (const auto& c : cases) {
    std::ofstream(kPath, std::ios::binary) << c.bytes;
    std::u16string text;
    TTextCharset charset;
    ASSERT_EQ(LoadTextFile(kPath.u16string(), text, charset), TFileResult::Ok);
    EXPECT_EQ(text, c.text);
    EXPECT_EQ(charset, c.charset);
    ASSERT_TRUE(SaveTextFile(kPath.u16string(), text, charset));
    EXPECT_EQ(Bytes(), c.bytes) << "a file is saved as it was read";
  }
}

TEST_F(TextFile, CharsetThatLacksACharacter) {
  bool complete = true;
  EXPECT_EQ(EncodeText(u"ä я", TTextCharset::Windows1252, &complete), "\xE4 ?");
  EXPECT_FALSE(complete);
  ASSERT_TRUE(SaveTextFile(kPath.u16string(), u"ä я", TTextCharset::Windows1252));
  EXPECT_EQ(Bytes(), "\xEF\xBB\xBF\xC3\xA4 \xD1\x8F");
}

TEST_F(TextFile, Failures) {
  TTntStringList list;
  list.Add(u"kept");
  EXPECT_EQ(list.LoadFromFile(kPath.u16string()), TFileResult::Missing);
  EXPECT_EQ(list.LoadFromFile(kPath.parent_path().u16string()), TFileResult::Failed);
  EXPECT_FALSE(list.SaveToFile((kPath / u8"x").u16string()));
  EXPECT_EQ(list.Count(), 1);
}

// Longer than the converters' buffers, with characters across their ends.
TEST_F(TextFile, LongText) {
  std::u16string text;
  for (int i = 0; i < 20000; ++i) text += i % 3 ? u"😀" : u"a";
  for (const TTextCharset charset : {TTextCharset::Utf8, TTextCharset::Utf16BE}) {
    EXPECT_EQ(DecodeText(EncodeText(text, charset), charset), text);
  }
}

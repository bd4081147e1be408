/*
 * Exercises a string list and the functions that load, decode, encode and save text files. The
 * file tests share one path in the temporary folder, which the fixture removes after each test, so
 * two of them cannot run at the same time. Loading reports a charset, and saving with that charset
 * has to give back the same bytes. Failed saves are provoked with a file size limit and with
 * device files, which ties the tests to a Unix-like system.
 */
#include "core/tntstringlist.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>
#include <filesystem>
#include <fstream>

using namespace vorantis;

namespace {

// The ë sends a name outside ASCII through the UTF-16 parameters of the file functions.
const std::filesystem::path kPath = std::filesystem::temp_directory_path() / u8"vorantis_tëst.sql";

class TextFile : public testing::Test {
 protected:
  // Removing a file that does not exist is no error, so tests that create none may use the fixture
  // too.
  void TearDown() override { std::filesystem::remove(kPath); }

  static std::string Bytes() {
    std::ifstream file(kPath, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
  }
};

}  // namespace

// A lone \r, a lone \n and the pair \r\n each end one line, so \n \r \r\n \n makes four. A break
// at the end opens no further line, and Text() ends each line with \r\n.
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
  // Add does not split its text: the break stays inside one item until SetText reads it.
  EXPECT_EQ(list.Add(u"a\nb"), 0);
  list.Insert(0, u"c");
  // The new text comes out of the list that is being replaced, so it must outlast the old lines.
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
  // Lines that differ just in case keep their earlier order, here b before B.
  EXPECT_EQ(list.Text(), u"a\r\nb\r\nB\r\nC\r\n");
  EXPECT_EQ(list.IndexOf(u"c"), 3);
  EXPECT_EQ(list.IndexOf(u"bb"), -1);
  list.IgnoreDuplicates = true;
  // The duplicate is not added, and the result is the index of the a already there.
  EXPECT_EQ(list.Add(u"A"), 0);
  // A sorted list ignores the requested index 0 and puts bb where it belongs, at 3.
  list.Insert(0, u"bb");
  EXPECT_EQ(list.IndexOf(u"BB"), 3);
  EXPECT_EQ(list.Count(), 5);
}

// A mark at the start decides the charset. Without one, valid UTF-8 is reported as Ansi, and a
// single bad sequence makes the whole file Windows-1252, so even the valid \xC3\xA4 before it is
// read as two characters. Bad bytes after a UTF-8 mark give MarkedBytes, which lets the mark be
// written again.
TEST_F(TextFile, Load) {
  using namespace std::string_view_literals;
  constexpr char16_t kHalfPair[] = {0xD83D, 0};
  const struct {
    // A view with its own length is needed because the UTF-16 rows contain zero bytes.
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
    // The temporary stream closes at the end of this statement, so the file is complete before it
    // is loaded.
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
  // Encoding alone puts a ? for the missing letter, but saving changes to UTF-8 with a mark so
  // that no letter is lost.
  ASSERT_TRUE(SaveTextFile(kPath.u16string(), u"ä я", TTextCharset::Windows1252));
  EXPECT_EQ(Bytes(), "\xEF\xBB\xBF\xC3\xA4 \xD1\x8F");
}

TEST_F(TextFile, Failures) {
  TTntStringList list;
  list.Add(u"kept");
  EXPECT_EQ(list.LoadFromFile(kPath.u16string()), TFileResult::Missing);
  EXPECT_EQ(list.LoadFromFile(kPath.parent_path().u16string()), TFileResult::Failed);
  EXPECT_FALSE(list.SaveToFile((kPath / u8"x").u16string()));
  // Neither failed load has touched the line that was in the list.
  EXPECT_EQ(list.Count(), 1);
}

// A full disk must not cost the script, wherever the new text would go.
TEST_F(TextFile, SavingKeepsTheFile) {
  const auto folder = kPath.parent_path() / "vorantis_save";
  const auto file = folder / "a.sql", link = folder / "link", second = folder / "second";
  const auto content = [](const std::filesystem::path& path) {
    std::ifstream stream(path, std::ios::binary);
    return std::string(std::istreambuf_iterator<char>(stream), {});
  };
  std::filesystem::create_directory(folder);
  std::ofstream(file) << "old";
  // A new file that takes the place of the old one would get default permissions, so narrower ones
  // show whether they are carried over.
  std::filesystem::permissions(file, std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
  std::filesystem::create_symlink("a.sql", link);

  const auto save = [&](size_t size) {
    return SaveTextFile(link.u16string(), std::u16string(size, u'x'), TTextCharset::Utf8);
  };
  // By default this signal ends the process. When it is ignored, a write beyond the limit fails
  // with an error instead.
  std::signal(SIGXFSZ, SIG_IGN);
  rlimit most{};
  getrlimit(RLIMIT_FSIZE, &most);
  // The hard limit is left alone, since an ordinary process could not raise it again.
  const rlimit few{1000, most.rlim_max};
  for (const int names : {1, 2}) {  // with a second name no new file can take its place
    if (names == 2) std::filesystem::create_hard_link(file, second);
    const std::string before = content(file);
    setrlimit(RLIMIT_FSIZE, &few);
    EXPECT_FALSE(save(2000));
    EXPECT_EQ(content(file), before);
    setrlimit(RLIMIT_FSIZE, &most);
    // The size differs in the two rounds, 20 and 40, so the content of the first cannot pass for
    // that of the second.
    EXPECT_TRUE(save(20 * names));
    EXPECT_EQ(content(file), "\xEF\xBB\xBF" + std::string(20 * names, 'x'));
  }
  // Both names must still lead to the same content after the second round.
  EXPECT_EQ(content(second), content(file));
  EXPECT_TRUE(std::filesystem::is_symlink(link));
  EXPECT_EQ(std::filesystem::status(file).permissions(),
            std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 3) << "nothing is left beside it";
  std::filesystem::remove_all(folder);

  EXPECT_TRUE(SaveTextFile(u"/dev/null", u"a", TTextCharset::Utf8));
  // This device refuses all data as a full disk does, so the error must reach the result.
  EXPECT_FALSE(SaveTextFile(u"/dev/full", u"a", TTextCharset::Utf8));
}

// Longer than the converters' buffers, with characters across their ends.
TEST_F(TextFile, LongText) {
  std::u16string text;
  // One a and two pairs take 9 bytes in UTF-8, so the ends of a buffer whose size is a power of
  // two fall on changing places within the characters. The whole text has 59999 bytes.
  for (int i = 0; i < 20000; ++i) text += i % 3 ? u"😀" : u"a";
  for (const TTextCharset charset : {TTextCharset::Utf8, TTextCharset::Utf16BE}) {
    EXPECT_EQ(DecodeText(EncodeText(text, charset), charset), text);
  }
}

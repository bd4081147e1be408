// A session of the demonstration program with a user who follows a script.
#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <sstream>

#include "core/lzfmtopt.h"
#include "demo/work/session.h"

namespace vorantis::demo {

/// On one line: a blank for every run of blanks and line breaks.
inline std::string Squeezed(TextView text) {
  std::string line;
  std::istringstream words(ToUtf8(text));
  for (std::string word; words >> word;) line += (line.empty() ? "" : " ") + word;
  return line;
}

inline std::string ReadFile(const std::filesystem::path& file) {
  return (std::ostringstream() << std::ifstream(file).rdbuf()).str();
}

class ScriptedUser : public Dialogs {
 public:
  void ShowMessage(TextView message) override { Note(message); }
  bool ShowNext(TextView message) override { return Note(message), Answer.has_value(); }
  std::optional<Text> AskForText(TextView, TextView prompt) override { return Note(prompt), Answer; }
  Text AskForFile(TextView) override { return File; }
  void OpenDocument(TextView file) override { Note(file); }

  /// What the user has been shown since the last call: "[first][second]".
  std::string Seen() { return std::exchange(seen_, {}); }

  std::optional<Text> Answer = u"42";  ///< nothing: cancels whatever can be cancelled
  Text File;

 private:
  void Note(TextView text) { seen_ += "[" + Squeezed(text) + "]"; }
  std::string seen_;
};

/// The program seems to lie in a new, empty folder.
class DemoTest : public testing::Test {
 protected:
  DemoTest() { session.Vendor = DbVMssql; }
  ~DemoTest() override {
    GlobalFmtOpt = {};
    std::filesystem::remove_all(folder);
  }

  static std::filesystem::path NewFolder() {
    std::string pattern = testing::TempDir() + "vorantis_demo_XXXXXX";
    if (!mkdtemp(pattern.data())) throw std::runtime_error("no folder for " + pattern);
    return pattern;
  }

  /// What a page's work writes to the last of its arguments.
  template <class Work, class... Arguments>
  static std::string Output(Work work, Arguments&&... arguments) {
    Lines out;
    work(arguments..., out);
    return Squeezed(out.GetText());
  }

  /// Why that work is refused. It writes nothing then.
  template <class Work, class... Arguments>
  static std::string Refusal(Work work, Arguments&&... arguments) {
    Lines out;
    try {
      work(arguments..., out);
    } catch (const std::runtime_error& refusal) {
      return refusal.what() + Squeezed(out.GetText());
    }
    return "not refused: " + Squeezed(out.GetText());
  }

  const std::filesystem::path folder = NewFolder();
  ScriptedUser user;
  Session session{user, (folder / "demo.bin").u16string()};
};

}  // namespace vorantis::demo

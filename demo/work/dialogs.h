// All that the program asks and tells its user outside its window.
#pragma once

#include "demo/work/results.h"

namespace vorantis::demo {

/// Each call returns when the user has answered.
class Dialogs {
 public:
  virtual ~Dialogs() = default;
  virtual void ShowMessage(TextView message) = 0;
  /// A message with others behind it. False when the user cancels those.
  virtual bool ShowNext(TextView message) = 0;
  /// Nothing when the user cancels.
  virtual std::optional<Text> AskForText(TextView caption, TextView prompt) = 0;
  /// Empty when the user cancels.
  virtual Text AskForFile(TextView folder) = 0;
  /// Hands a document to the program that the desktop has for it.
  virtual void OpenDocument(TextView file) = 0;
};

/// Boxes one after another, of which nobody knows how many will come. Cancel ends the row.
class BoxRow {
 public:
  explicit BoxRow(Dialogs& user) : user_(user) {}
  void ShowMessage(TextView message) { isOver_ = isOver_ || !user_.ShowNext(message); }
  /// Empty when the user cancels, and ever after.
  Text AskForText(TextView caption, TextView prompt) {
    const std::optional<Text> answer = isOver_ ? std::nullopt : user_.AskForText(caption, prompt);
    isOver_ = !answer;
    return answer.value_or(Text());
  }

 private:
  Dialogs& user_;
  bool isOver_ = false;
};

}  // namespace vorantis::demo

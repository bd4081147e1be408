// All that the program asks and tells its user outside its window.
#pragma once

#include "demo/work/results.h"

namespace vorantis::demo {

/// Each call returns when the user has answered.
class Dialogs {
 public:
  virtual ~Dialogs() = default;
  virtual void ShowMessage(TextView message) = 0;
  /// Empty when the user cancels, as the next one.
  virtual Text AskForText(TextView caption, TextView prompt) = 0;
  virtual Text AskForFile(TextView folder) = 0;
  /// Hands a document to the program that the desktop has for it.
  virtual void OpenDocument(TextView file) = 0;
};

}  // namespace vorantis::demo

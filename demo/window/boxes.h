// The dialogs as boxes on the screen.
#pragma once

#include "demo/work/dialogs.h"

namespace vorantis::demo {

class Boxes : public Dialogs {
 public:
  void ShowMessage(TextView message) override;
  bool ShowNext(TextView message) override;
  std::optional<Text> AskForText(TextView caption, TextView prompt) override;
  Text AskForFile(TextView folder) override;
  void OpenDocument(TextView file) override;
};

}  // namespace vorantis::demo

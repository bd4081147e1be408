// The window.
#pragma once

#include <QMainWindow>

#include "demo/work/session.h"

class QLabel;
class QTextEdit;

namespace vorantis::demo {

class Memo;

/// The frame around the pages: their list, the choice of the dialect, the status bar.
class Tfrmdemo : public QMainWindow {
 public:
  explicit Tfrmdemo(Session& session);

  /// It can be seen at once, though the handler that tells it has not ended.
  void ShowStatus(const QString& text);

  Session& Shared;
  // Outputs that get the errors of other pages, too.
  QTextEdit* sqloutput = nullptr;
  Memo* mmerrors = nullptr;

 private:
  QWidget* NewHeader();
  void AddStatusBar();

  QLabel* status_ = nullptr;
};

}  // namespace vorantis::demo

#include "demo/window/boxes.h"

#include <QApplication>
#include <QBoxLayout>
#include <QDesktopServices>
#include <QDialogButtonBox>
#include <QFileDialog>
#include <QInputDialog>
#include <QMessageBox>

#include "demo/window/style.h"
#include "demo/window/widgets.h"

namespace vorantis::demo {
namespace {

/// A box is as high as its text, and one with more than that might not fit the screen.
bool IsLong(TextView message) {
  constexpr int kMostLines = 20, kMostCharacters = 1000;
  return message.size() > kMostCharacters || std::ranges::count(message, u'\n') >= kMostLines;
}

/// The text scrolls, and the button stays in sight.
void ShowLongMessage(TextView message) {
  QDialog box(QApplication::activeWindow());
  box.setWindowTitle(QApplication::applicationDisplayName());
  auto* buttons = new QDialogButtonBox(QDialogButtonBox::Ok);
  QObject::connect(buttons, &QDialogButtonBox::accepted, &box, &QDialog::accept);
  auto* layout = new QVBoxLayout(&box);
  layout->setContentsMargins(kMargin, kMargin, kMargin, kMargin);
  Memo* text = Memo::Output("message", message);
  text->setLineWrapMode(Memo::WidgetWidth);
  layout->addWidget(text);
  layout->addWidget(buttons);
  box.resize(600, 400);
  buttons->button(QDialogButtonBox::Ok)->setFocus();
  box.exec();
}

}  // namespace

void Boxes::ShowMessage(TextView message) {
  if (IsLong(message)) return ShowLongMessage(message);
  QMessageBox box(QMessageBox::Information, QApplication::applicationDisplayName(), ToQt(message), QMessageBox::Ok,
                  QApplication::activeWindow());
  box.setTextFormat(Qt::PlainText);  // a <b> in SQL is no markup
  box.exec();
}

Text Boxes::AskForText(TextView caption, TextView prompt) {
  return QInputDialog::getText(QApplication::activeWindow(), ToQt(caption), ToQt(prompt)).toStdU16String();
}

Text Boxes::AskForFile(TextView folder) {
  const QFileInfo start(ToQt(folder));  // one that is missing would be offered as the name of the file
  return QFileDialog::getOpenFileName(QApplication::activeWindow(), {}, start.isDir() ? start.filePath() : start.path())
      .toStdU16String();
}

void Boxes::OpenDocument(TextView file) { QDesktopServices::openUrl(QUrl::fromLocalFile(ToQt(file))); }

}  // namespace vorantis::demo

#include "demo/window/boxes.h"

#include <QApplication>
#include <QBoxLayout>
#include <QDesktopServices>
#include <QDialogButtonBox>
#include <QFileDialog>
#include <QInputDialog>
#include <QMessageBox>
#include <algorithm>

#include "demo/window/style.h"
#include "demo/window/widgets.h"

namespace vorantis::demo {
namespace {

/// A box is as high as its text, and one with more than that might not fit the screen.
bool IsLong(TextView message) {
  constexpr int kMostLines = 20, kMostCharacters = 1000;
  return message.size() > kMostCharacters || std::ranges::count(message, u'\n') >= kMostLines;
}

/// The text scrolls, and the buttons stay in sight.
bool ShowLongMessage(TextView message, QDialogButtonBox::StandardButtons answers) {
  QDialog box(QApplication::activeWindow());
  box.setWindowTitle(QApplication::applicationDisplayName());
  auto* buttons = new QDialogButtonBox(answers);
  QObject::connect(buttons, &QDialogButtonBox::accepted, &box, &QDialog::accept);
  QObject::connect(buttons, &QDialogButtonBox::rejected, &box, &QDialog::reject);
  auto* layout = new QVBoxLayout(&box);
  layout->setContentsMargins(kMargin, kMargin, kMargin, kMargin);
  Memo* text = Memo::Output("message", message);
  text->setLineWrapMode(Memo::WidgetWidth);
  layout->addWidget(text);
  layout->addWidget(buttons);
  box.resize(600, 400);
  buttons->button(QDialogButtonBox::Ok)->setFocus();
  return box.exec() == QDialog::Accepted;
}

/// Whether the answer is OK.
bool Show(TextView message, QDialogButtonBox::StandardButtons answers) {
  if (IsLong(message)) return ShowLongMessage(message, answers);
  QMessageBox box(QMessageBox::Information, QApplication::applicationDisplayName(), ToQt(message),
                  QMessageBox::StandardButtons::fromInt(answers.toInt()), QApplication::activeWindow());
  box.setTextFormat(Qt::PlainText);  // a <b> in SQL is no markup
  return box.exec() == QMessageBox::Ok;
}

}  // namespace

void Boxes::ShowMessage(TextView message) { Show(message, QDialogButtonBox::Ok); }

bool Boxes::ShowNext(TextView message) { return Show(message, QDialogButtonBox::Ok | QDialogButtonBox::Cancel); }

std::optional<Text> Boxes::AskForText(TextView caption, TextView prompt) {
  bool isGiven = false;
  const QString label = ToQt(prompt).replace("&", "&&");  // that of &region marks no shortcut
  const QString text =
      QInputDialog::getText(QApplication::activeWindow(), ToQt(caption), label, QLineEdit::Normal, {}, &isGiven);
  return isGiven ? std::optional(text.toStdU16String()) : std::nullopt;
}

Text Boxes::AskForFile(TextView folder) {
  const QFileInfo start(ToQt(folder));  // one that is missing would be offered as the name of the file
  return QFileDialog::getOpenFileName(QApplication::activeWindow(), {}, start.isDir() ? start.filePath() : start.path())
      .toStdU16String();
}

void Boxes::OpenDocument(TextView file) { QDesktopServices::openUrl(QUrl::fromLocalFile(ToQt(file))); }

}  // namespace vorantis::demo

#include "demo/window/boxes.h"

#include <QApplication>
#include <QDesktopServices>
#include <QFileDialog>
#include <QInputDialog>
#include <QMessageBox>

#include "demo/window/widgets.h"

namespace vorantis::demo {

void Boxes::ShowMessage(TextView message) {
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

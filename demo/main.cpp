// The demonstration program: one window whose pages each show one thing that the library can do.
#include <QApplication>

#include "demo/window/boxes.h"
#include "demo/window/mainform.h"
#include "demo/window/style.h"

int main(int argc, char** argv) {
  using namespace vorantis::demo;
  QApplication application(argc, argv);
  ApplyStyle();
  Boxes boxes;
  Session session(boxes, QApplication::applicationFilePath().toStdU16String());
  Tfrmdemo form(session);
  form.show();
  return QApplication::exec();
}

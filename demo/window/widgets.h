// The few kinds of control that pages are made of, and how they are put together. A control's name is its objectName.
#pragma once

#include <QButtonGroup>
#include <QCheckBox>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QMimeData>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QTextDocumentFragment>
#include <QTextEdit>
#include <QTreeWidget>
#include <functional>

#include "demo/work/results.h"

namespace vorantis::demo {

/// With "\n" at the end of lines.
QString ToQt(TextView text);
inline Text TextOf(const QLineEdit* edit) { return edit->text().toStdU16String(); }

template <class T>
T* Named(const char* name, T* widget) {
  widget->setObjectName(name);
  return widget;
}

/// With one of the looks of the style sheet.
template <class T>
T* Styled(const char* role, T* widget) {
  widget->setProperty("role", role);
  return widget;
}

template <class T>
T* Hidden(T* widget) {
  widget->hide();
  return widget;
}

// --- Controls --------------------------------------------------------------------------------------------------------

/// Lines for a view, which shows them when the statement that writes them has ended, even by an exception.
class Rewriting : public Lines {
 public:
  template <class View>
  explicit Rewriting(View* view) : show_([view](TextView text) { view->setPlainText(ToQt(text)); }) {}
  Rewriting(const Rewriting&) = delete;
  ~Rewriting() { show_(GetText()); }
  Lines& lines() { return *this; }

 private:
  std::function<void(TextView)> show_;
};

/// The text of an editor's document, with "\n" at the end of lines. Qt's own plain text has blanks for no-break spaces,
/// in literals too.
QString PlainText(QString documentText);

/// An editor from which text is copied just as it stands.
template <class Editor>
class Exact : public Editor {
 protected:
  QMimeData* createMimeDataFromSelection() const override {
    auto* data = new QMimeData;
    data->setHtml(this->textCursor().selection().toHtml());
    data->setText(PlainText(this->textCursor().selectedText()));
    return data;
  }
};

/// SQL to edit, or results to read: in a font of fixed width, without wrapping.
class Memo : public Exact<QPlainTextEdit> {
 public:
  static Memo* Input(const char* name, TextView sample);
  static Memo* Output(const char* name, TextView text = {});

  /// A character of the text has the position that it has in the editor.
  Text GetText() const;
  void SetText(TextView text) { setPlainText(ToQt(text)); }
  void Select(size_t start, size_t length);
};

/// Shows an outline with all its branches open.
class OutlineView : public QTreeWidget {
 public:
  explicit OutlineView(const char* name);
  void Show(Outline outline);
  /// nullptr when no caption is selected.
  const Outline* Selected() const;

 private:
  Outline outline_;
};

/// Radio buttons under a title. Their numbers count from 0.
class RadioGroup : public QGroupBox {
 public:
  RadioGroup(const char* name, const QString& title, const QStringList& items, int chosen = 0,
             Qt::Orientation orientation = Qt::Vertical);
  template <class Enum>
  Enum Chosen() const {
    return static_cast<Enum>(buttons_.checkedId());
  }

 private:
  QButtonGroup buttons_;
};

QLabel* NewLabel(const char* name, const QString& text, const char* role = "quiet");
/// A label that takes more lines where one is too short.
QLabel* NewNote(const char* name, const QString& text, const char* role = "quiet");
QPushButton* NewPushButton(const char* name, const QString& caption);
QCheckBox* NewCheckBox(const char* name, const QString& caption, bool checked = false);
QLineEdit* NewEdit(const char* name, const QString& text = {});

// --- Arrangements ----------------------------------------------------------------------------------------------------

/// Editors and views take the room that there is; so does kStretch.
using Widgets = std::initializer_list<QWidget*>;
inline constexpr QWidget* kStretch = nullptr;

QWidget* Row(Widgets widgets);
QWidget* Column(Widgets widgets);
/// A column in a frame.
QGroupBox* Group(const char* name, const QString& title, Widgets widgets);
/// A button below its settings, in a frame.
QGroupBox* Panel(const char* name, QWidget* settings, QWidget* button);
/// An editor or a view under its heading.
QWidget* Titled(QLabel* heading, QWidget* view);
inline QWidget* Titled(const QString& heading, QWidget* view) { return Titled(NewLabel("", heading), view); }
/// Two panes and a handle between them. The first one gets that many percent of the room.
QWidget* Beside(QWidget* left, QWidget* right, int percent = 50);
QWidget* Above(QWidget* top, QWidget* bottom, int percent = 50);

}  // namespace vorantis::demo

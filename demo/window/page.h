// What the pages have in common. They only carry texts to and from their work, which is in demo/work/.
#pragma once

#include "demo/window/mainform.h"
#include "demo/window/widgets.h"

namespace vorantis::demo {

/// The sample of several pages.
inline constexpr TextView kSalaryQuery =
    uR"(select last_name,job_id,salary from employees
where job_id=(select job_id
from employees
where employee_id=141)
and salary >
(select salary
from employees
where employee_id=141);)";

/// A caption, a line that says what the page shows, and below them input, buttons and output.
class Page : public QWidget {
 public:
  const QString Caption;

 protected:
  Page(Tfrmdemo& form, const char* name, const QString& caption);

  void SetContent(QLabel* purpose, QWidget* content);
  /// The usual content. The input gets that many percent of the height.
  void SetContent(QLabel* purpose, QWidget* input, QWidget* buttons, QWidget* output, int percent = 35);

  template <class ThisPage>
  QPushButton* NewButton(const char* name, const QString& caption, void (ThisPage::*handler)()) {
    QPushButton* button = NewPushButton(name, caption);
    On(button, &QPushButton::clicked, handler);
    return button;
  }
  /// No exception of a handler gets into Qt: the user is shown its message.
  template <class Sender, class Signal, class ThisPage>
  void On(Sender* sender, Signal signal, void (ThisPage::*handler)()) {
    connect(sender, signal, this, [this, handler] {
      try {
        (static_cast<ThisPage*>(this)->*handler)();
      } catch (const std::exception& failure) {
        session.User.ShowMessage(FromUtf8(failure.what()));
      }
    });
  }

  Tfrmdemo& form;
  Session& session;
};

Page* NewGeneralPage(Tfrmdemo& form);
Page* NewPrettyPrintPage(Tfrmdemo& form);
Page* NewTableColumnPage(Tfrmdemo& form);
Page* NewExplorerPage(Tfrmdemo& form);
Page* NewXmlPage(Tfrmdemo& form);
Page* NewModifyPage(Tfrmdemo& form);
Page* NewInspectorPage(Tfrmdemo& form);
Page* NewJoinTablePage(Tfrmdemo& form);
Page* NewVariablesPage(Tfrmdemo& form);
Page* NewEventsPage(Tfrmdemo& form);
Page* NewVisitorPage(Tfrmdemo& form);
Page* NewBuildSqlPage(Tfrmdemo& form);
Page* NewExpressionPage(Tfrmdemo& form);
Page* NewJoinConvertorPage(Tfrmdemo& form);
Page* NewPerformancePage(Tfrmdemo& form);

}  // namespace vorantis::demo

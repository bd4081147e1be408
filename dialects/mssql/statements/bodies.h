// Statements inside statements: how blocks, branches and routines take them in and write them.
#pragma once

#include "dialects/common/bodies.h"
#include "dialects/mssql/elements/elements.h"
#include "driver/sqlstatement.h"

namespace vorantis::mssql {

/// The statements of a body, as the analysis has made them of its _TMssqlStmt items. What a caller adds to the elements
/// may be a text without a statement.
class NestedStatements {
 public:
  explicit NestedStatements(const TLz_List* items) : items_(items) {}
  int Count() const { return CountOf(items_); }
  /// nullptr for a text.
  TCustomSqlStatement* Items(int i) const {
    const auto* item = AsIf<_TMssqlStmt>(items_->Items(i).node());
    return item ? item->Statement : nullptr;
  }
  /// As the grammar has them.
  const TLz_List* Elements() const { return items_; }

 private:
  const TLz_List* items_;
};

/// Where a statement has to stand and a caller has emptied it.
inline constexpr std::u16string_view kNoAction = u"while 1 = 0 break";

/// Makes the items statements of parent.
void AnalyzeBody(TLz_List* items, TCustomSqlStatement* parent);

/// The ";" that is written behind a statement: not the one of ;WITH, which stands with the statement after it.
TSourceToken* TerminatorOf(const TCustomSqlStatement& statement);
/// A text that a caller has set begins with one of these words.
bool StartsWith(std::u16string_view text, std::initializer_list<std::u16string_view> firstWords);
/// A caller has emptied the statement, or all that is in it. IF and ELSE would take the next one for their own.
bool IsGone(const Parts& p, const TCustomSqlStatement* statement);
/// A nested statement with its ";".
void NestedParts(Parts& p, TCustomSqlStatement* statement, bool withTerminator = true);
/// Starts the statement behind an IF, WHILE or ELSE that stands `from` columns in. Answers the column of its lines.
int BranchLine(Parts& p, const TCustomSqlStatement* statement, int printedIndent, int from = 0);
/// What stands between BEGIN and END: [;] statements, each on a line of its own.
void BlockParts(Parts& p, TSourceToken* semicolon, const NestedStatements& body);
/// The statements behind the AS of a procedure or trigger.
void RoutineBodyParts(Parts& p, const NestedStatements& body);

}  // namespace vorantis::mssql

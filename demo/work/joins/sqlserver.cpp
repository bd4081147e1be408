// SQL Server's a.x *= b.x and b.x =* a.x keep all rows of the table on the side of the star.
#include <algorithm>

#include "demo/work/joinconvertor.h"
#include "demo/work/joins/fromlist.h"
#include "driver/lzexpression.h"

namespace vorantis::demo {
namespace {

bool IsOuterJoin(const TLzCustomExpression* condition) {
  return condition && (condition->OpType == Expr_Leftjoin || condition->OpType == Expr_Rightjoin);
}

/// The table that an operand like t1.f1 names, nullptr for any other operand.
TLzTable* TableOf(TLz_Node* operand, const FromList& tables) {
  const TLzCustomExpression* expression = AsExpression(operand);
  const TLz_Attr* name = expression ? AsIf<TLz_Attr>(expression->LeftOperand) : nullptr;
  const TSourceToken* qualifier = name ? name->Roles(true).Table : nullptr;
  return qualifier ? FindTable(tables, qualifier->GetText()) : nullptr;
}

/// A condition with one of the two operators.
struct Tjoinrec {
  Tjoinrec(TLzCustomExpression& condition, const FromList& tables)
      : Condition(condition),
        Kept(TableOf(condition.LeftOperand, tables)),
        Optional(TableOf(condition.RightOperand, tables)) {
    if (condition.OpType == Expr_Rightjoin) std::swap(Kept, Optional);
  }
  Text ConditionText() const { return Condition.LeftOperand->AsText() + u" = " + Condition.RightOperand->AsText(); }

  TLzCustomExpression& Condition;
  TLzTable *Kept, *Optional;
  bool Used = false;
};

/// Those among the operands of WHERE; none when an OR stands between its operands.
std::vector<Tjoinrec> FindJoinConditions(TLzCustomExpression& where, const FromList& tables) {
  std::vector<Tjoinrec> records;
  where.FlattenExpression();
  if (std::ranges::count(where.OperatorList(), Expr_OR) > 0) return records;
  for (TLz_Node* operand : where.OperandList()) {
    if (IsOuterJoin(AsExpression(operand))) records.emplace_back(*AsExpression(operand), tables);
  }
  return records;
}

/// All of them, in whatever parentheses.
long CountJoinConditions(TLzCustomExpression& where) {
  long count = 0;
  where.PreOrderWalk([&](TLzCustomExpression& expression, bool) {
    count += IsOuterJoin(&expression);
    return true;
  });
  return count;
}

/// Joins a table to those before it, with the conditions that ask for the same side as the first one does.
Text JoinClause(TLzTable* table, const FromList& before, std::vector<Tjoinrec>& records) {
  Text clause;
  bool isLeft = false;
  for (Tjoinrec& record : records) {
    const bool asksLeft = record.Optional == table && std::ranges::count(before, record.Kept) > 0;
    const bool asksRight = record.Kept == table && std::ranges::count(before, record.Optional) > 0;
    if (!asksLeft && !asksRight) continue;
    if (clause.empty()) {
      isLeft = asksLeft;
      clause = Concat(isLeft ? u"left" : u"right", u" outer join ", table->AsText(), u" on ", record.ConditionText());
    } else if (asksLeft == isLeft) {
      clause += u" and " + record.ConditionText();
    } else {
      continue;
    }
    record.Used = true;
  }
  return clause;
}

/// Changes the query only when every table and every join condition has its place.
void RewriteJoins(Dialogs& user, TSelectSqlStatement& select, const FromList& tables) {
  std::vector<Tjoinrec> records = FindJoinConditions(*select.WhereClause, tables);
  Text from = tables.front()->AsText();
  for (auto table = tables.begin() + 1; table != tables.end(); ++table) {
    const Text clause = JoinClause(*table, FromList(tables.begin(), table), records);
    if (clause.empty()) return user.ShowMessage(u"not enough join conditions");
    from += Concat(LineBreak, clause);
  }
  if (std::ranges::count(records, true, &Tjoinrec::Used) < CountJoinConditions(*select.WhereClause)) return;

  select.ChangeTexts().FromClauseText = from;
  for (const Tjoinrec& record : records) record.Condition.SetAsText(kNoCondition);
}

}  // namespace

void ConvertSqlServerJoins(Dialogs& user, TextView sql, Lines& out) {
  TVorantisParser parser(DbVMssql);
  parser.SqlText().SetText(sql);
  if (!RewriteQueries(parser, u"error token in input:", out, std::bind_front(RewriteJoins, std::ref(user)))) return;
  for (const auto& statement : parser.SqlStatements) out.Add(TerminatedText(*statement));
}

}  // namespace vorantis::demo

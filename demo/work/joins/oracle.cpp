// Oracle marks with (+) the columns of the table whose rows may be missing: the optional table of an outer join.
#include <algorithm>
#include <stdexcept>

#include "demo/work/joinconvertor.h"
#include "demo/work/joins/fromlist.h"
#include "driver/lzexpression.h"

namespace vorantis::demo {
namespace {

[[noreturn]] void Refuse(const Text& reason) { throw std::runtime_error(ToUtf8(reason)); }
[[noreturn]] void RefuseToJoin(TLz_Node& what) { Refuse(u"Join table is not found(" + what.AsText() + u")"); }

/// The names of the tables in an expression, each once.
std::vector<Text> TableNamesIn(TLzCustomExpression& expression) {
  std::vector<Text> names;
  expression.GetDbObjects();
  for (const TSourceToken* token : expression.TableTokens()) {
    const auto isSame = [&](TextView name) { return SameName(name, token->GetText()); };
    if (std::ranges::none_of(names, isSame)) names.emplace_back(token->GetText());
  }
  return names;
}

/// Finds the marked columns of a condition, also in the arguments of a call. Those of a subquery are its own affair.
class MarkFinder : public TLzVisitorAbs {
 public:
  void Enter(TLz_Node& node) override {
    subqueries_ += Is<TSelectSqlStatement>(&node);
    TLzCustomExpression* expression = AsExpression(&node);
    if (subqueries_ == 0 && expression && expression->OpType == Expr_OuterJoin) Marked.push_back(expression);
  }
  void Leave(TLz_Node& node) override { subqueries_ -= Is<TSelectSqlStatement>(&node); }

  std::vector<TLzCustomExpression*> Marked;

 private:
  int subqueries_ = 0;
};

/// An operand of the ANDs in WHERE.
struct Condition {
  TLzCustomExpression* expression;
  std::vector<Text> tableNames;
  TLzTable* optional = nullptr;  ///< the table of its marked columns
  bool staysInWhere = true;
};

/// [LEFT | RIGHT] JOIN table ON conditions
struct Join {
  TLzTable* table;
  TLzTable* optional = nullptr;  ///< `table` in a left join, one before it in a right join
  std::vector<Condition*> on = {};

  bool IsRight() const { return optional && optional != table; }
};

/// Begins with the first table, and adds one after another that a condition links to those before it.
class JoinBuilder {
 public:
  JoinBuilder(TLzCustomExpression& where, const FromList& tables) : tables_(tables), joined_{tables.front()} {
    where.FlattenExpression();
    for (const TLzOpType kind : where.OperatorList()) {
      if (kind != Expr_AND) Refuse(Concat(u"Must be and conditon,it is:", kind));
    }
    for (TLz_Node* operand : where.OperandList()) AddCondition(dynamic_cast<TLzCustomExpression&>(*operand));
    while (joined_.size() < tables_.size()) AddJoin(FindNextJoinTable());
    for (const Condition& condition : conditions_) {
      if (condition.optional && condition.staysInWhere) RefuseToJoin(*condition.expression);
    }
  }

  Text FromText() const {
    Text from = tables_.front()->AsText();
    for (const Join& join : joins_) {
      const TextView side = join.IsRight() ? u"right " : join.optional ? u"left " : u"";
      from += Concat(LineBreak, side, u"join ", join.table->AsText(), u" on ");
      for (const Condition* condition : join.on) {
        from += (condition == join.on.front() ? u" " : u" and  ") + condition->expression->AsText();
      }
    }
    return from;
  }

  Text WhereText() const {
    Text where;
    for (const Condition& condition : conditions_) {
      if (condition.staysInWhere) where += (where.empty() ? u"" : u" and ") + condition.expression->AsText();
    }
    return where.empty() ? Text(kNoCondition) : where;
  }

 private:
  /// Takes its marks away.
  void AddCondition(TLzCustomExpression& expression) {
    Condition& condition = conditions_.emplace_back(Condition{&expression, TableNamesIn(expression)});
    MarkFinder finder;
    expression.Iterate(finder);
    for (TLzCustomExpression* column : finder.Marked) {
      const std::vector<Text> names = TableNamesIn(*column);
      condition.optional = names.size() == 1 ? FindTable(tables_, names.front()) : nullptr;
      if (!condition.optional) RefuseToJoin(*column);
      column->OperatorToken->SetText(u"");
    }
  }

  bool IsJoinedTable(TextView name) const { return std::ranges::count(joined_, FindTable(tables_, name)) > 0; }

  /// Of a condition between two tables of which one is joined: the other.
  const Text* JoinTableOfCondition(const Condition& condition) const {
    const std::vector<Text>& names = condition.tableNames;
    if (names.size() != 2 || IsJoinedTable(names[0]) == IsJoinedTable(names[1])) return nullptr;
    return &names[IsJoinedTable(names[0]) ? 1 : 0];
  }

  TLzTable& FindNextJoinTable() const {
    for (const Condition& condition : conditions_) {
      const Text* name = JoinTableOfCondition(condition);
      if (!name) continue;
      if (TLzTable* table = FindTable(tables_, *name)) return *table;
      Refuse(u"table(" + *name + u") is not found in from clause");
    }
    RefuseToJoin(*tables_[joined_.size()]);
  }

  void AddJoin(TLzTable& table) {
    Join join{&table};
    std::vector<const Condition*> links;
    for (const Condition& condition : conditions_) {
      const Text* name = JoinTableOfCondition(condition);
      if (!name || FindTable(tables_, *name) != &table) continue;
      links.push_back(&condition);
      if (condition.optional) join.optional = condition.optional;
    }
    joined_.push_back(&table);

    // ON takes the links of an inner join, and of an outer join all that is marked for it: b.x(+) = 5, too. A condition
    // without a mark drops the rows that an outer join fills up, and does so only in WHERE.
    for (Condition& condition : conditions_) {
      const bool isReady =
          std::ranges::all_of(condition.tableNames, [&](TextView name) { return IsJoinedTable(name); });
      const bool belongs = join.optional ? condition.optional == join.optional && condition.staysInWhere && isReady
                                         : std::ranges::count(links, &condition) > 0;
      if (!belongs) continue;
      join.on.push_back(&condition);
      condition.staysInWhere = false;
    }
    if (join.IsRight()) RepeatInnerConditions();
    joins_.push_back(std::move(join));
  }

  /// A right join fills up all tables before it, also where one of their inner joins would have dropped the row.
  void RepeatInnerConditions() {
    for (const Join& join : joins_) {
      for (Condition* condition : join.on) condition->staysInWhere = !join.optional;
    }
  }

  const FromList& tables_;
  FromList joined_;
  std::vector<Condition> conditions_;
  std::vector<Join> joins_;
};

void RewriteJoins(TSelectSqlStatement& select, const FromList& tables) {
  const JoinBuilder builder(*select.WhereClause, tables);
  select.ChangeTexts().FromClauseText = builder.FromText();
  select.WhereClauseText = builder.WhereText();
}

}  // namespace

void ConvertOracleJoins(TextView sql, Lines& out) {
  TVorantisParser parser(DbVOracle);
  parser.SqlText().SetText(sql);
  if (!RewriteQueries(parser, u"syntax error:", out, RewriteJoins)) return;
  for (const auto& statement : parser.SqlStatements) out.Add(TerminatedText(*statement), LineBreak);
}

}  // namespace vorantis::demo

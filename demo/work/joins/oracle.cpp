// Oracle marks with (+) the columns of the table whose rows may be missing: the optional table of an outer join.
#include <algorithm>
#include <map>
#include <set>

#include "demo/work/joinconvertor.h"
#include "demo/work/joins/fromlist.h"

namespace vorantis::demo {
namespace {

[[noreturn]] void RefuseToJoin(TLz_Node& what) { Refuse(u"Join table is not found(" + what.AsText() + u")"); }

/// An operand of the ANDs in WHERE.
struct Condition {
  TLzCustomExpression* expression;
  std::vector<TextView> tableNames;
  bool canLink;                  ///< it names two tables, and none of its columns may be of another
  FromList tables = {};          ///< by those names; nullptr for one that FROM does not have
  TLzTable* optional = nullptr;  ///< the table of its marked columns
  bool staysInWhere = true;
};

/// a.k = b.k(+), which never holds for NULL as NVL(a.k, 0) = b.k(+) may.
bool ComparesColumns(const TLzCustomExpression& condition) {
  const auto isColumn = [](TLz_Node* side) {
    const TLzCustomExpression* column = AsExpression(side);
    if (column && column->OpType == Expr_OuterJoin) column = AsExpression(column->LeftOperand);
    return column && column->OpType == Expr_Attr;
  };
  return condition.IsComparison() && isColumn(condition.LeftOperand) && isColumn(condition.RightOperand);
}

/// TABLE(b.list) and XMLTABLE('/x' PASSING b.doc) stand behind b.
bool MayReadOthers(const TLzTable& table) { return table.TableKind == ttFunction || table.TableKind == ttExpression; }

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
  JoinBuilder(TLzCustomExpression& where, const FromList& tables) : tables_(tables) {
    where.FlattenExpression();
    for (const TLzOpType kind : where.OperatorList()) {
      if (kind != Expr_AND) Refuse(Concat(u"Must be and conditon,it is:", kind));
    }
    for (TLzCustomExpression* condition : AndedConditions(where)) AddCondition(*condition);

    const auto first = std::ranges::find_if_not(tables, [&](const TLzTable* table) { return MustWait(table); });
    if (first == tables.end()) RefuseToJoin(*tables.front());
    Place(*first);
    while (joined_.size() < tables_.size()) AddJoin(FindNextJoinTable());
    for (const Condition& condition : conditions_) {
      if (condition.optional && condition.staysInWhere) RefuseToJoin(*condition.expression);
    }
  }

  const FromList& JoinedTables() const { return joined_; }

  Text FromText() const {
    Text from = joined_.front()->AsText();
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
  void AddCondition(TLzCustomExpression& expression) {
    const Contents contents(expression);
    const bool canLink = contents.Qualifiers.size() == 2 && !contents.HasSubquery && !contents.HasUnqualified;
    Condition condition{&expression, contents.Qualifiers, canLink};
    for (const TextView name : condition.tableNames) condition.tables.push_back(FindTable(tables_, name));
    if (!contents.Marked.empty()) AddMarks(condition, contents);
    // A right join fills up all tables before it: their joins must not hold for missing rows.
    if (canLink && tables_.size() > 2 && !ComparesColumns(expression)) allowsRightJoins_ = false;
    conditions_.push_back(std::move(condition));
  }

  /// Takes the marks away. The other columns belong to tables that the marked one is optional to.
  void AddMarks(Condition& condition, const Contents& contents) {
    for (TLzCustomExpression* column : contents.Marked) {
      TLzTable* table = TableOf(column->LeftOperand, tables_);
      if (!table || (condition.optional && condition.optional != table)) RefuseToJoin(*column);
      condition.optional = table;
    }
    FromList others = contents.HasUnqualified ? tables_ : FromList();
    std::erase(others, condition.optional);
    for (const TextView name : contents.UnmarkedQualifiers) others.push_back(FindTable(tables_, name));
    if (contents.HasSubquery || std::ranges::count(others, condition.optional) > 0) RefuseToJoin(*condition.expression);
    for (TLzCustomExpression* column : contents.Marked) column->OperatorToken->SetText(u"");

    std::set<const TLzTable*>& kept = optionalTo_[condition.optional];
    kept.insert(others.begin(), others.end());
    if (kept.size() > 1) allowsRightJoins_ = false;
  }

  void Place(TLzTable* table) {
    joined_.push_back(table);
    isJoined_.insert(table);
  }
  bool IsJoinedTable(const TLzTable* table) const { return isJoined_.contains(table); }
  bool AreJoined(const auto& tables) const {
    return std::ranges::all_of(tables, [&](const TLzTable* table) { return IsJoinedTable(table); });
  }

  /// Without right joins, an optional table comes after all those to which it is optional.
  bool MustWait(const TLzTable* table) const {
    const auto place = std::ranges::find(tables_, table);
    if (MayReadOthers(*table) && !AreJoined(std::ranges::subrange(tables_.begin(), place))) return true;
    const auto others = optionalTo_.find(table);
    return !allowsRightJoins_ && others != optionalTo_.end() && !AreJoined(others->second);
  }

  /// Of a condition between two tables of which one is joined: which of the two is the other.
  std::optional<size_t> JoinTableOfCondition(const Condition& condition) const {
    const FromList& tables = condition.tables;
    if (!condition.canLink || IsJoinedTable(tables[0]) == IsJoinedTable(tables[1])) return std::nullopt;
    return IsJoinedTable(tables[0]) ? 1 : 0;
  }

  bool ConditionJoinsTable(const TLzTable& table, const Condition& condition) const {
    const std::optional<size_t> other = JoinTableOfCondition(condition);
    return other && condition.tables[*other] == &table;
  }

  TLzTable& FindNextJoinTable() const {
    for (const Condition& condition : conditions_) {
      const std::optional<size_t> other = JoinTableOfCondition(condition);
      if (!other) continue;
      TLzTable* table = condition.tables[*other];
      if (!table) Refuse(Concat(u"table(", condition.tableNames[*other], u") is not found in from clause"));
      if (!MustWait(table)) return *table;
    }
    RefuseToJoin(**std::ranges::find_if_not(tables_, [&](const TLzTable* table) { return IsJoinedTable(table); }));
  }

  void AddJoin(TLzTable& table) {
    Join join{&table};
    std::set<const Condition*> links;
    for (const Condition& condition : conditions_) {
      if (!ConditionJoinsTable(table, condition)) continue;
      links.insert(&condition);
      if (condition.optional) join.optional = condition.optional;
    }
    Place(&table);

    // ON takes the links of an inner join, and of an outer join all that is marked for it: b.x(+) = 5, too. A condition
    // without a mark drops the rows that an outer join fills up, and does so only in WHERE.
    for (Condition& condition : conditions_) {
      const bool belongs =
          join.optional ? condition.optional == join.optional && condition.staysInWhere && AreJoined(condition.tables)
                        : links.contains(&condition);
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
  FromList joined_;  // in their order
  std::set<const TLzTable*> isJoined_;
  std::map<const TLzTable*, std::set<const TLzTable*>> optionalTo_;
  // They give other rows where a table is optional to several, or where an inner join may hold for a missing row.
  bool allowsRightJoins_ = true;
  std::vector<Condition> conditions_;
  std::vector<Join> joins_;
};

/// SELECT * gives its columns in the order of FROM, which is about to change.
void SpellOutStar(TSelectSqlStatement& select, const FromList& tables) {
  Text columns;
  for (const TLzTable* table : tables) {
    columns += Concat(columns.empty() ? u"" : u", ", table->GetQualifierToken()->GetText(), u".*");
  }
  for (TLzField* field : select.GetFields()) {
    if (field->AsText() == u"*") field->SetAsText(columns);
  }
}

void RewriteJoins(TSelectSqlStatement& select, const FromList& tables) {
  const JoinBuilder builder(*select.WhereClause, tables);
  if (builder.JoinedTables() != tables) SpellOutStar(select, tables);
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

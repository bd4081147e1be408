// What the join convertors of both dialects do alike.
#pragma once

#include "demo/work/session.h"
#include "driver/lzexpression.h"
#include "driver/model/selectstatement.h"

namespace vorantis::demo {

/// The tables of FROM a, b, c.
using FromList = std::vector<TLzTable*>;

/// In place of a condition or a clause, blanks remove it.
inline constexpr TextView kNoCondition = u" ";

/// The table that a column's qualifier stands for, nullptr when there is none.
TLzTable* FindTable(const FromList& tables, TextView qualifier);

/// The table of a column like t1.f1, nullptr for any other operand.
TLzTable* TableOf(TLz_Node* operand, const FromList& tables);

/// The operands that AND joins, also in parentheses: (a.k = b.k and a.x = 1) are two conditions.
std::vector<TLzCustomExpression*> AndedConditions(TLzCustomExpression& where);

/// What a condition holds, also in the arguments of calls and in subqueries.
class Contents : public TLzVisitorAbs {
 public:
  explicit Contents(TLzCustomExpression& expression) { expression.Iterate(*this); }

  void Enter(TLz_Node& node) override;
  void Leave(TLz_Node& node) override;
  void Visit(TSourceToken& token) override;

  std::vector<TextView> Qualifiers;  ///< of all columns, each once
  bool HasUnqualified = false;       ///< a column that may be of any table
  bool HasSubquery = false;
  /// Oracle's b.k(+) and SQL Server's a.k *= b.k, but for those that join inside a subquery.
  std::vector<TLzCustomExpression*> Marked;
  std::vector<TextView> UnmarkedQualifiers;  ///< of the others, each once

 private:
  int subqueries_ = 0;
  bool isMarked_ = false;
};

/// Parses a script, and hands `rewrite` each query that has a list of several tables and a WHERE clause. One without
/// that clause gets cross joins. No tables come with a query that mixes JOIN with the old operators. False when there
/// are errors, which `out` gets behind the heading.
bool RewriteQueries(TVorantisParser& parser, TextView errorHeading, Lines& out,
                    const std::function<void(TSelectSqlStatement&, const FromList&)>& rewrite);

}  // namespace vorantis::demo

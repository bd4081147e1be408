// Removes the conditions that use certain variables.
#pragma once

#include <vector>

#include "core/lzbasevisitor.h"
#include "core/tntstringlist.h"
#include "driver/lzexpression.h"

namespace vorantis {

/// What can be removed from a statement without anything beside it: an operand of AND, OR or XOR, or a whole condition,
/// also that of a subquery. `around` is the expression above, if any.
bool CanGoAlone(const TLzCustomExpression& expression, const TLzCustomExpression* around);

/// Empties the operands of AND and OR that use a variable of the list, or the whole condition when it has neither.
class TLzModifyVar2Visitor : public TLzVisitorAbs {
 public:
  void Execute();
  void Visit(TSourceToken& token) override;
  void Enter(TLz_Node& node) override;
  void Leave(TLz_Node& node) override;

  TLzCustomExpression* Root = nullptr;  ///< the condition
  std::u16string NamesText;             ///< @a,@b

 private:
  TTntStringList names_;
  std::vector<TLzCustomExpression*> path_;        // from the root to what is visited
  std::vector<TLzCustomExpression*> conditions_;  // of those: the root, and the operands of AND and OR
};

/// The same for every WHERE clause of a statement.
class TLzWhereClauseVisitor : public TLzVisitorAbs {
 public:
  void Execute();
  void Enter(TLz_Node& node) override;
  void Leave(TLz_Node& node) override;

  TCustomSqlStatement* Statement = nullptr;
  std::u16string NamesText;

 private:
  const TLz_Node* condition_ = nullptr;  // entered; what stands in it has been dealt with
};

}  // namespace vorantis

#include "driver/model/whereclausevisitor.h"

#include "core/text.h"
#include "driver/sqlstatement.h"

namespace vorantis {

void TLzModifyVar2Visitor::Execute() {
  if (!Root) return;
  path_.clear();
  names_.Clear();
  SplitString(NamesText, u",", names_, true);
  Root->Iterate(*this);
}

void TLzModifyVar2Visitor::Enter(TLz_Node& node) {
  if (TLzCustomExpression* expression = AsExpression(&node)) path_.push_back(expression);
}

void TLzModifyVar2Visitor::Leave(TLz_Node& node) {
  if (AsExpression(&node)) path_.pop_back();
}

void TLzModifyVar2Visitor::Visit(TSourceToken& token) {
  if (token.TokenKind != tkAtVariable || (names_.IndexOf(token.GetText()) < 0 && token.SkipMark != smPassedOver))
    return;
  // The condition around the variable is what the nearest AND or OR joins; the text closes up around it.
  size_t i = path_.size() - 1;
  while (i > 0 && path_[i - 1]->OpType != Expr_AND && path_[i - 1]->OpType != Expr_OR) --i;
  path_[i]->SetAsText(u"  ");
}

void TLzWhereClauseVisitor::Execute() {
  if (Statement) Statement->Iterate(*this);
}

void TLzWhereClauseVisitor::Enter(TLz_Node& node) {
  TLzCustomExpression* expression = AsExpression(&node);
  if (condition_ || !expression || expression->OwnerLocation != elWhere) return;
  condition_ = expression;
  TLzModifyVar2Visitor visitor;
  visitor.Root = expression;
  visitor.NamesText = NamesText;
  visitor.Execute();
}

void TLzWhereClauseVisitor::Leave(TLz_Node& node) {
  if (condition_ == &node) condition_ = nullptr;
}

}  // namespace vorantis

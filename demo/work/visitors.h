// Visitors of one's own. A walk enters and leaves every node, and visits every token, in the order of the source.
#pragma once

#include "demo/work/session.h"
#include "driver/lzexpression.h"

namespace vorantis::demo {

/// Puts "?" in the place of every string of a statement.
class TLzParseTreeVisitor : public TLzVisitorAbs {
 public:
  void Execute();
  void Visit(TSourceToken& token) override;

  TCustomSqlStatement* Statement = nullptr;
};

/// Runs that visitor over every statement that has a WHERE clause, and writes them all.
void ReplaceStrings(Session& session, TextView sql, Lines& out);

/// Looks for names in a condition, whatever their case. A name of several parts is one name: f1 does not find t.f1.
class NameVisitor : public TLzVisitorAbs {
 public:
  void Visit(TSourceToken& token) override;
  void Enter(TLz_Node& node) override;
  void Leave(TLz_Node& node) override;

  TLzCustomExpression* Root = nullptr;
  Text NamesText;  ///< f1,f2

 protected:
  void IterateRoot();
  /// The walk stands at one of the names.
  virtual void Match() = 0;

 private:
  TTntStringList Names;
  TLz_Attr* CurrentAttr = nullptr;
};

/// Whether a condition uses one of the names.
class TLzCheckFieldVisitor : public NameVisitor {
 public:
  bool Execute();

  bool Found = false;

 private:
  void Match() override;
};

/// Removes the operands of AND and OR that use one of the names, or the whole condition when it has neither.
class TLzRemoveTokenVisitor : public NameVisitor {
 public:
  void Execute() { IterateRoot(); }
  void Enter(TLz_Node& node) override;
  void Leave(TLz_Node& node) override;

 private:
  void Match() override;

  std::vector<TLzCustomExpression*> ExpressionStack;  // from the root to where the walk stands
  std::vector<TLzCustomExpression*> conditions_;      // of those: the root, and the operands of AND and OR
};

}  // namespace vorantis::demo

// IF and WHILE.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"
#include "dialects/mssql/statements/bodies.h"

namespace vorantis {

/// IF condition statement [ELSE statement], WHILE condition statement
///
/// The links of a long IF .. ELSE IF .. are no deep nesting: each is a statement of the first one.
class TMssqlIfElse : public TElementStatement {
 public:
  explicit TMssqlIfElse(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlIf, _TMssqlIfElse::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  const _TMssqlIfElse& Raw() const { return RawOf<_TMssqlIfElse>(RootNode); }
  TLz_Node* Condition() const { return Raw().Condition ? Raw().Condition : Raw().UpdateCondition; }
  _TMssqlStmt* ThenStmt() const { return Raw().ThenStatement; }
  _TMssqlStmt* ElseStmt() const { return Raw().ElseStatement; }
  bool HasElse() const { return Raw().HasElse && ElseStmt(); }
  /// ELSE IF
  bool GoesOn() const;
  /// ELSE IF, whether or not anybody can read its condition
  bool HasElseIf() const;
  bool IsWhile() const { return Raw().IsWhile; }

 protected:
  void AnalyzeElement() override;

 private:
  TMssqlIfElse* AnalyzeLink(TCustomSqlStatement* first);
};

}  // namespace vorantis

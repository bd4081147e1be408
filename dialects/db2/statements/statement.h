// The base of DB2's own statements.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/db2/elements/element.h"
#include "driver/model/statementlist.h"

namespace vorantis {

class TSelectSqlStatement;

class TCustomDb2Stmt : public TElementStatement {
 protected:
  using TElementStatement::TElementStatement;

  /// A condition or a value of the statement; nothing for nullptr.
  void AnalyzeValue(TLz_Node* expression);
};

/// A statement over an element of one class.
template <class Element, TSqlStatementType kType>
class TDb2StatementOver : public TCustomDb2Stmt {
 public:
  static constexpr uint16_t kRootType = Element::kNodeType;
  explicit TDb2StatementOver(TDbVendor vendor, Owner owner = {}) : TCustomDb2Stmt(kType, kRootType, vendor, owner) {}

  /// nullptr unless the statement has been parsed.
  Element* Raw() const { return AsIf<Element>(RootNode); }
};

/// One that has a list of statements as its body.
template <class Element, TSqlStatementType kType>
class TDb2StatementWithBody : public TDb2StatementOver<Element, kType> {
 public:
  using TDb2StatementOver<Element, kType>::TDb2StatementOver;
  void ClearAnalysis() override {
    TCustomDb2Stmt::ClearAnalysis();
    BodyStatements.Clear();
  }

  TLzStatementList BodyStatements;  ///< declarations first
};

}  // namespace vorantis

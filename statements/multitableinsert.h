// Oracle: INSERT into several tables.
//
//   INSERT ALL INTO t (a) VALUES (x) INTO u SELECT x, y FROM v
//   INSERT FIRST WHEN x > 9 THEN INTO t ELSE INTO u SELECT x, y FROM v
#pragma once

#include "nodes/dmlnodes.h"

namespace vorantis {

class TLzTable;

/// INTO target [(columns)] [VALUES (values)]
class TLz_InsertIntoValue : public TLz_Node {
 public:
  explicit TLz_InsertIntoValue(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  /// Adds the target to the tables of the statement.
  void AnalyzeIntoValue(TCustomSqlStatement* statement);

  TSourceToken* IntoToken = nullptr;
  TLz_TableRef* TableRef = nullptr;
  TLzinsert_rest* ValuesNode = nullptr;  ///< nullptr without VALUES
  TLzTable* Table = nullptr;
  TLz_List* ColumnFields = nullptr;

  TLz_List* GetColumnFields() const { return ColumnFields; }
  /// Made when first asked for, as those of any INSERT; nullptr without values.
  TLz_List* GetValueFields();

 private:
  void MakeValueFields(TCustomSqlStatement* statement);
  TLz_List* valueFields_ = nullptr;
};

/// WHEN condition THEN INTO .. INTO ..
class TLz_InsertCondition : public TLz_Node {
 public:
  explicit TLz_InsertCondition(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  void AnalyzeCondition(TCustomSqlStatement* statement);

  TSourceToken* WhenToken = nullptr;
  TSourceToken* ThenToken = nullptr;
  TLz_Node* Condition = nullptr;
  TLz_List* IntoItems = nullptr;
};

}  // namespace vorantis

// The WHEN clauses of MERGE in Oracle and DB2; those of SQL Server are _TMssqlMergeMatchClause. The analysis makes
// TLzField objects of the items of SET, INSERT and VALUES, which stand in for them from then on.
#pragma once

#include "nodes/holders.h"

namespace vorantis {

class TMergeSqlStatement;

// --- Oracle ----------------------------------------------------------------------------------------------------------

/// UPDATE SET items [WHERE condition] [DELETE WHERE condition]
class TMergeUpdateClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 87;
  explicit TMergeUpdateClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeUpdateClause(TMergeSqlStatement* statement);

  TSourceToken* UpdateToken = nullptr;
  TSourceToken* SetToken = nullptr;
  TLz_List* SetList = nullptr;
  TSourceToken* WhereToken = nullptr;
  TLz_Node* WhereCondition = nullptr;
  TSourceToken* DeleteToken = nullptr;
  TSourceToken* DeleteWhereToken = nullptr;
  TLz_Node* DeleteCondition = nullptr;
  TLz_List* SetFields = nullptr;
};

/// INSERT (columns) VALUES (values) [WHERE condition]
class TMergeInsertClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 88;
  explicit TMergeInsertClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeInsertClause(TMergeSqlStatement* statement);

  TSourceToken* InsertToken = nullptr;
  TSourceToken* ColumnsOpenToken = nullptr;
  TLz_List* ColumnList = nullptr;  ///< see TLz_ResTarget
  TSourceToken* ColumnsCloseToken = nullptr;
  TSourceToken* ValuesToken = nullptr;
  TSourceToken* ValuesOpenToken = nullptr;
  TLz_List* ValueList = nullptr;
  TSourceToken* ValuesCloseToken = nullptr;
  TSourceToken* WhereToken = nullptr;
  TLz_Node* WhereCondition = nullptr;
  TLz_List* ColumnFields = nullptr;
  TLz_List* ValueFields = nullptr;
};

/// WHEN [NOT] MATCHED THEN action
class TMergeMatchClause : public TLz_Node {
 public:
  explicit TMergeMatchClause(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  void AnalyzeClause(TMergeSqlStatement* statement);
  bool IsNotMatched() const { return NotToken != nullptr; }

  TSourceToken* WhenToken = nullptr;
  TSourceToken* NotToken = nullptr;
  TSourceToken* MatchedToken = nullptr;
  TSourceToken* ThenToken = nullptr;
  TMergeUpdateClause* UpdateClause = nullptr;  ///< of WHEN MATCHED
  TMergeInsertClause* InsertClause = nullptr;  ///< of WHEN NOT MATCHED
};

// --- DB2 -------------------------------------------------------------------------------------------------------------

/// WHEN [NOT] MATCHED [AND condition] THEN action
class TLz_Db2MergeWhenClauseItem : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 334;
  enum ActionKind { kUpdate = 1, kInsert, kDelete };
  explicit TLz_Db2MergeWhenClauseItem(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeMergeFields(TMergeSqlStatement* statement);

  TSourceToken* WhenToken = nullptr;
  TLz_DummyNode* MatchCondition = nullptr;  ///< Token1 to Token3 the words, Node1 the condition behind AND
  TSourceToken* ThenToken = nullptr;
  /// IntValue1 is its kind. UPDATE SET items: Token1, Token2, Node5; INSERT (columns) VALUES (values): Token1 to
  /// Token6, Node5 and Node6; DELETE: Token1. nullptr for a SIGNAL.
  TLz_DummyNode* Action = nullptr;
  TLz_Node* SignalStatement = nullptr;
  TLz_Node* SignalMessage = nullptr;  ///< the expression in it

  // Filled by the analysis.
  TMergeSqlStatement* MergeStatement = nullptr;
  TLz_List* SetFields = nullptr;
  TLz_List* InsertColumnFields = nullptr;
  TLz_List* ValueFields = nullptr;
};

}  // namespace vorantis

// INSERT, UPDATE, DELETE and MERGE as the grammars build them. They are records: the statements write them.
#pragma once

#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

class TLz_IncludeColumns;
class TLz_MssqlOptionClause;
class TLz_SelectLimitClause;
class TLz_TableRef;
class TLzReturningClause;
class TLzTopClause;
class TMergeMatchClause;
class TMssqlOutputClause;

/// What the four have in common.
class TLz_DmlStmt : public TLz_Node {
 public:
  TSourceToken* WithToken = nullptr;        ///< [;] WITH cte, ...
  TSourceToken* WithPrefixToken = nullptr;  ///< the ";" before WITH
  TLz_List* CteList = nullptr;              ///< of TLz_Common_table_expression
  void SetWith(TSourceToken* prefix, TSourceToken* with, TLz_List* items) {
    WithPrefixToken = prefix, WithToken = with, CteList = items;
  }

  TLz_TableRef* TargetTable = nullptr;
  TLzTopClause* TopClause = nullptr;
  TMssqlOutputClause* OutputClause = nullptr;
  TLzReturningClause* ReturningClause = nullptr;
  TLz_IncludeColumns* IncludeColumns = nullptr;  ///< DB2: INCLUDE (c int)
  TLz_Node* IsolationClause = nullptr;           ///< DB2: WITH UR

 protected:
  using TLz_Node::TLz_Node;
};

/// What an INSERT inserts. VALUES and its parentheses, or DEFAULT VALUES, are its own tokens.
class TLzinsert_rest : public TLz_Node {
 public:
  explicit TLzinsert_rest(Owner owner = {}) : TLz_Node(owner) {}

  bool DefaultValues = false;
  TLz_List* ValueList = nullptr;  ///< VALUES (a, b): select items (Oracle, MS Access)
  /// VALUES (a, b), (c, d): TLz_RowValueExpressionListNode items (SQL Server, MySQL), expressions (DB2).
  TLz_List* RowList = nullptr;
  TLz_Node* SubQueryNode = nullptr;  ///< a raw query
  TLz_Node* ExecNode = nullptr;      ///< SQL Server: the _TMssqlStmt of an EXEC
  TSourceToken* SetToken = nullptr;  ///< MySQL: SET a = 1, b = 2
  TLz_List* SetList = nullptr;
  TSourceToken* SingleValuesToken = nullptr;  ///< Oracle: VALUES f(x), VALUES record
  TLz_Node* RecordValue = nullptr;            ///< f(x)
  TLz_Attr* NamedValue = nullptr;             ///< record
};

/// INSERT [INTO] target [(columns)] source. INSERT and INTO are its own tokens.
class TLz_InsertStmt : public TLz_DmlStmt {
 public:
  static constexpr uint16_t kNodeType = 74;
  explicit TLz_InsertStmt(Owner owner = {}) : TLz_DmlStmt(owner, kNodeType) {}

  bool IntoPresent = true;
  TLzinsert_rest* ValuesNode = nullptr;  ///< always there; of an INSERT into several tables it has the query

  TLz_Node* LogErrorsClause = nullptr;  ///< Oracle: TLz_LogErrorsClause

  // Oracle: INSERT ALL INTO .. INTO .. query, INSERT FIRST WHEN .. THEN INTO .. ELSE INTO .. query
  TSourceToken* MultiKindToken = nullptr;  ///< ALL, FIRST
  TLz_List* WhenList = nullptr;            ///< of TLz_InsertCondition
  TSourceToken* ElseToken = nullptr;
  TLz_List* MultiIntoList = nullptr;  ///< of TLz_InsertIntoValue; those after ELSE when there is a WHEN
};

/// What UPDATE and DELETE have in common.
class TLz_SearchedStmt : public TLz_DmlStmt {
 public:
  /// Of every UPDATE, and of a DELETE of several tables: TLz_TableRef and TLz_JoinExpr items.
  TLz_List* TargetList = nullptr;
  TLz_DummyNode* FromClause = nullptr;     ///< SQL Server: own token FROM, Node5 TLz_TableRef and TLz_JoinExpr items
  TLz_DummyNode* WhereClause = nullptr;    ///< own tokens WHERE, or WHERE CURRENT OF; Node1 the condition or cursor
  TLz_DummyNode* OrderByClause = nullptr;  ///< MySQL: own tokens ORDER BY, Node5 the TLz_SortGroupBy items
  TLz_SelectLimitClause* LimitClause = nullptr;  ///< MySQL
  TLz_MssqlOptionClause* MssqlOptionClause = nullptr;

  TLz_List* FromList() const { return FromClause ? FromClause->List1() : nullptr; }
  TLz_Node* WhereCondition() const { return WhereClause ? WhereClause->Node1 : nullptr; }

 protected:
  using TLz_DmlStmt::TLz_DmlStmt;
};

/// UPDATE target SET a = 1 [FROM ..] [WHERE ..]. UPDATE and SET are its own tokens.
class TLz_UpdateStmt : public TLz_SearchedStmt {
 public:
  static constexpr uint16_t kNodeType = 348;
  explicit TLz_UpdateStmt(Owner owner = {}) : TLz_SearchedStmt(owner, kNodeType) {}

  TLz_List* SetList = nullptr;  ///< expressions
};

/// DELETE [FROM] target [FROM ..] [WHERE ..]
class TLz_DeleteStmt : public TLz_SearchedStmt {
 public:
  static constexpr uint16_t kNodeType = 42;
  explicit TLz_DeleteStmt(Owner owner = {}) : TLz_SearchedStmt(owner, kNodeType) {}

  TSourceToken* DeleteToken = nullptr;
  TSourceToken* FromToken = nullptr;  ///< nullptr in DELETE t
  bool NoFromKeyword() const { return !FromToken; }
  TSourceToken* UsingToken = nullptr;    ///< MySQL: DELETE FROM targets USING sources
  TLz_List* SourceList = nullptr;        ///< MySQL: behind USING, or behind FROM in DELETE targets FROM sources
  TLz_List* AccessColumnList = nullptr;  ///< MS Access: DELETE t.* FROM t
  TLz_List* AssignmentList = nullptr;    ///< DB2: SET .. of a DELETE that a query selects from
};

/// MERGE [INTO] target USING source ON condition WHEN ..
class TLz_MergeStmt : public TLz_DmlStmt {
 public:
  static constexpr uint16_t kNodeType = 43;
  explicit TLz_MergeStmt(Owner owner = {}) : TLz_DmlStmt(owner, kNodeType) {}

  bool MatchedFirst = true;  ///< Oracle: WHEN MATCHED stands before WHEN NOT MATCHED
  TSourceToken* MergeToken = nullptr;
  TSourceToken* IntoToken = nullptr;
  TSourceToken* UsingToken = nullptr;
  TLz_Node* SourceTable = nullptr;  ///< a TLz_TableRef, or a TLz_JoinExpr
  TLz_Attr* SourceName = nullptr;   ///< Oracle: USING name
  TLz_Node* SourceQuery = nullptr;  ///< Oracle: USING (query)
  TLz_Node* SourceAlias = nullptr;  ///< Oracle: TLz_AliasClause of either
  TSourceToken* OnToken = nullptr;
  TLz_Node* OnCondition = nullptr;
  TMergeMatchClause* MatchedClause = nullptr;     ///< Oracle
  TMergeMatchClause* NotMatchedClause = nullptr;  ///< Oracle
  TLz_List* MssqlWhenList = nullptr;              ///< of _TMssqlMergeMatchClause
  TLz_List* Db2WhenList = nullptr;                ///< of TLz_Db2MergeWhenClauseItem
  TLz_DummyNode* ElseIgnoreNode = nullptr;        ///< DB2: Token1 ELSE, Token2 IGNORE
  TLz_MssqlOptionClause* MssqlOptionClause = nullptr;
};

/// (1, 'a'): a row of VALUES.
class TLz_RowValueExpressionListNode : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 311;
  explicit TLz_RowValueExpressionListNode(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* LeftParen = nullptr;
  TLz_List* ValueList = nullptr;  ///< see TLz_ResTarget
  TSourceToken* RightParen = nullptr;
  TLz_Node* Fields = nullptr;  ///< a TLzFieldList of the values, which stands in for them once it is made
};

/// (VALUES (1, 'a'), (2, 'b')) as a table.
class TLz_TableValueConstructor : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 312;
  explicit TLz_TableValueConstructor(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* LeftParen = nullptr;
  TSourceToken* ValuesToken = nullptr;
  TLz_List* RowList = nullptr;  ///< of TLz_RowValueExpressionListNode
  TSourceToken* RightParen = nullptr;

  // These two stand with the analysis.
  void Analyze(TCustomSqlStatement* statement);
  /// A TLzFieldList for each row; empty before the analysis.
  TLz_List& RowFieldLists();

 private:
  TCustomSqlStatement* statement_ = nullptr;
  TLz_List* rowFieldLists_ = nullptr;
};

}  // namespace vorantis

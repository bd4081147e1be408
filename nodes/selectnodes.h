// Queries as the grammars build them. They are records: the SELECT statement writes them.
#pragma once

#include <stdexcept>
#include <type_traits>

#include "nodes/alias.h"
#include "nodes/holders.h"
#include "nodes/names.h"
#include "nodes/rare.h"

namespace vorantis {

class TLz_hierarchial_query_clause;
class TLz_for_update_clause;
class TLz_MssqlOptionClause;
class TLz_SelectDistinct;
class TLz_SelectLimitClause;
class TLz_ValueClause;

/// Thrown where a query gets a clause that it has already.
struct RepeatedClause : std::runtime_error {
  RepeatedClause(const char* message, const TSourceToken* first) : runtime_error(message) {
    if (first) Place = *first;
  }
  TokenPlace Place{-1, -1};  ///< of the second clause
};

/// The clauses that few queries have.
struct QueryClauses {
  TSourceToken* WithToken = nullptr;        ///< [;] WITH cte, ...
  TSourceToken* WithPrefixToken = nullptr;  ///< the ";" before WITH
  TLz_List* CteList = nullptr;              ///< of TLz_Common_table_expression
  TLz_SelectLimitClause* LimitClause = nullptr;
  TLz_for_update_clause* ForUpdateClause = nullptr;
  // SQL Server
  TLz_Node* ForClause = nullptr;      ///< _TMssqlForClause: FOR XML, FOR BROWSE
  TLz_Node* ComputeClause = nullptr;  ///< TLz_MssqlComputeClause
  TLz_MssqlOptionClause* MssqlOptionClause = nullptr;
  // Oracle
  TLz_hierarchial_query_clause* HierarchicalClause = nullptr;
  TLz_Node* ModelClause = nullptr;
  TLz_Node* SubqueryRestriction = nullptr;  ///< WITH READ ONLY, WITH CHECK OPTION
  // MySQL
  TLz_Node* MySQLSelectOptions = nullptr;  ///< HIGH_PRIORITY ...
  // DB2
  TLz_ValueClause* ValueClause = nullptr;  ///< VALUES as a query
  TLz_Node* FetchFirstClause = nullptr;    ///< FETCH FIRST 5 ROWS ONLY
  TLz_Node* OptimizeForClause = nullptr;   ///< OPTIMIZE FOR 5 ROWS
  TLz_Node* IsolationClause = nullptr;     ///< WITH UR
  TLz_List* Db2OptionList = nullptr;       ///< FOR UPDATE and the last two, in source order
};

enum TLzSetOperator : uint8_t {
  soNone,
  soUnion,
  soUnionAll,
  soMinus,
  soIntersect,
  soIntersectAll,
  soExcept,
  soExceptAll
};

enum TLzIntoKind : uint8_t { inInto = 1, inBulkCollect };

/// A query block, or a set operation over two queries. A clause that is absent has no holder.
/// The own tokens begin with the parentheses around the query, all "(" before all ")".
class TLz_SelectStmt : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 320;
  explicit TLz_SelectStmt(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
  ~TLz_SelectStmt() override { clauses_.Free(*this); }

  uint8_t SetOperator = soNone;  ///< TLzSetOperator
  bool IntoAtEnd = false;        ///< MySQL: INTO stands behind HAVING
  int32_t ParenCount = 0;        ///< parentheses around the whole query
  int32_t InnerParenCount = 0;   ///< parentheses that close before ORDER BY and what follows it

  TLz_SelectDistinct* DistinctClause = nullptr;
  TLz_Node* TopClause = nullptr;         ///< TLzTopClause
  TLz_List* TargetList = nullptr;        ///< see TLz_ResTarget; a comma behind the last item is its own token
  TLz_DummyNode* IntoClause = nullptr;   ///< own tokens [BULK COLLECT] INTO; IntValue1 TLzIntoKind; Node5 targets
  TLz_DummyNode* FromClause = nullptr;   ///< own token FROM; Node5 TLz_TableRef and TLz_JoinExpr items
  TLz_DummyNode* WhereClause = nullptr;  ///< own tokens WHERE, or WHERE CURRENT OF; Node1 the condition or cursor
  /// Own tokens GROUP BY; Node5 TLzGroupByItem items; Token3 ALL, Token4 WITH, Token5 CUBE or ROLLUP.
  TLz_DummyNode* GroupByClause = nullptr;
  TLz_DummyNode* HavingClause = nullptr;  ///< own token HAVING; Node1 the condition
  /// Own tokens ORDER [SIBLINGS] BY; Node5 TLz_SortGroupBy items; Node1 OFFSET 5 ROWS FETCH NEXT 5 ROWS ONLY.
  TLz_DummyNode* OrderByClause = nullptr;

  TLz_SelectStmt* LeftSelect = nullptr;
  TSourceToken* SetOperatorToken = nullptr;
  TSourceToken* SetAllToken = nullptr;  ///< ALL or DISTINCT behind it
  TLz_SelectStmt* RightSelect = nullptr;

  const QueryClauses& Clauses() const { return *clauses_; }
  /// SetClause(&QueryClauses::LimitClause, limit)
  template <class V>
  void SetClause(V QueryClauses::*clause, std::type_identity_t<V> value) {
    if (value || clauses_) clauses_.Make(*this).*clause = value;
  }
  void SetWith(TSourceToken* prefix, TSourceToken* with, TLz_List* items);

  TLz_List* IntoList() const { return IntoClause ? IntoClause->List1() : nullptr; }
  TLz_List* FromList() const { return FromClause ? FromClause->List1() : nullptr; }
  TLz_Node* WhereCondition() const { return WhereClause ? WhereClause->Node1 : nullptr; }
  TLz_List* GroupByList() const { return GroupByClause ? GroupByClause->List1() : nullptr; }
  TLz_Node* HavingCondition() const { return HavingClause ? HavingClause->Node1 : nullptr; }
  TLz_List* OrderByList() const { return OrderByClause ? OrderByClause->List1() : nullptr; }
  TLz_Node* OffsetFetchClause() const { return OrderByClause ? OrderByClause->Node1 : nullptr; }
  bool BulkCollect() const { return IntoClause && IntoClause->IntValue1 == inBulkCollect; }
  /// The own token behind the parentheses.
  TSourceToken* SelectToken() const { return NodeToken(2 * (ParenCount + InnerParenCount)); }

  /// Puts the query, with all it has so far, in parentheses.
  void AddParens(TSourceToken* open, TSourceToken* close);
  /// The parentheses so far end before the clause that is added now: (SELECT ..) ORDER BY a.
  void CloseParens();

 private:
  Rare<QueryClauses> clauses_;
};

/// Adds what stands behind a query; any may be nullptr. A second ORDER BY or FOR UPDATE throws, which ends the parse.
void AttachSelectOptions(TLz_SelectStmt* select, TLz_DummyNode* orderByClause, TLz_Node* forClause,
                         TLz_SelectLimitClause* limitClause);
/// DB2: files FOR UPDATE, OPTIMIZE FOR and WITH isolation, and numbers them by their tags, from 1.
void SetSelectOptions(TLz_SelectStmt* select, TLz_List* options);

/// An item of a select list or a row: value [alias]. A value without an alias may stand in the list by itself.
class TLz_ResTarget : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 305;
  explicit TLz_ResTarget(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* ResValue = nullptr;
  TLz_AliasClause* AliasClause = nullptr;

  /// Value and alias of an item, whichever way it stands in its list.
  static TLz_Node* ValueOf(TLz_Node* item);
  static TLz_AliasClause* AliasOf(TLz_Node* item);
};

enum TLzDistinctKind : uint8_t { dkNone, dkDistinct, dkDistinctOn, dkAll, dkUnique, dkDistinctRow };

/// DISTINCT, DISTINCT ON (a, b), ALL, UNIQUE, DISTINCTROW; the words are its own tokens.
class TLz_SelectDistinct : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 309;
  explicit TLz_SelectDistinct(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"selectdistinct"; }
  XmlContent XmlHolds() const override { return xcText; }

  uint8_t DistinctKind = dkNone;  ///< TLzDistinctKind
  TLz_List* OnList = nullptr;     ///< in parentheses (see Enclose)
};

enum TLzSortItemKind : uint8_t { siKey = 1, siOrderOfTable, siInputSequence };

enum TLzSortOrder : uint8_t { srtNone, srtAsc, srtDesc };

enum TLzNullsOrder : uint8_t { noNone, noFirst, noLast };

/// An ORDER BY item: key [ASC] [NULLS FIRST]. DB2 also has ORDER OF table and INPUT SEQUENCE, whose words are own
/// tokens.
class TLz_SortGroupBy : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 315;
  explicit TLz_SortGroupBy(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t ItemKind = siKey;                ///< TLzSortItemKind
  TLz_Node* SortExpr = nullptr;            ///< the key; the table of ORDER OF
  TSourceToken* DirectionToken = nullptr;  ///< ASC, DESC, or USING, whose operator is an own token
  TLz_DummyNode* NullsClause = nullptr;    ///< own tokens NULLS FIRST or LAST; IntValue1 TLzNullsOrder

  int NullsOrder() const { return NullsClause ? NullsClause->IntValue1 : noNone; }
  TLz_Node* DesignatorNode() const { return ItemKind == siOrderOfTable ? SortExpr : nullptr; }
};

/// FOR UPDATE OF, FOR READ ONLY or FETCH ONLY, FOR UPDATE, LOCK IN SHARE MODE
enum TLzLockKind : uint8_t { lkNone, lkUpdateOf, lkReadOnly, lkUpdate, lkShareMode };

enum TLzWaitKind : uint8_t { wkNone, wkNoWait, wkWait, wkSkipLocked };

/// FOR UPDATE [OF a, b] [NOWAIT], FOR READ ONLY, LOCK IN SHARE MODE; the words are its own tokens.
class TLz_for_update_clause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 62;
  explicit TLz_for_update_clause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  /// Without the wait option.
  Parts& columnParts(Parts& p);

  uint8_t UpdateKind = lkNone;  ///< TLzLockKind
  TLz_List* ColumnList = nullptr;
  /// NOWAIT, WAIT 5, SKIP LOCKED as own tokens; Text1 the word NOWAIT or WAIT, IntValue1 the seconds.
  TLz_DummyNode* WaitOption = nullptr;
};

/// LIMIT 10; LIMIT 5, 10; LIMIT 10 OFFSET 5. The statement writes LIMIT.
class TLz_SelectLimitClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 310;
  explicit TLz_SelectLimitClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"limitclause"; }
  XmlContent XmlHolds() const override { return xcText; }

  TSourceToken* LimitKeyword = nullptr;
  TSourceToken* CountToken = nullptr;
  TSourceToken* CommaToken = nullptr;
  TSourceToken* OffsetKeyword = nullptr;
  TSourceToken* OffsetToken = nullptr;
};

/// OFFSET value ROWS [FETCH NEXT value ROWS ONLY]. The words are its own tokens.
class TLz_OffsetFetchClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 702;
  explicit TLz_OffsetFetchClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* OffsetValue = nullptr;
  TLz_Node* FetchValue = nullptr;
};

/// START WITH condition CONNECT BY [NOCYCLE] condition, in either order.
class TLz_hierarchial_query_clause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 70;
  explicit TLz_hierarchial_query_clause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool StartWithFirst = false;
  TSourceToken* StartKeyword = nullptr;
  TSourceToken* WithKeyword = nullptr;
  TLz_Node* StartWithCondition = nullptr;
  TSourceToken* ConnectKeyword = nullptr;
  TSourceToken* ByKeyword = nullptr;
  TSourceToken* NocycleKeyword = nullptr;
  TLz_Node* ConnectByCondition = nullptr;
};

/// An item of WITH: name [(columns)] AS (query)
class TLz_Common_table_expression : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 313;
  explicit TLz_Common_table_expression(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TLz_Attr* CteName = nullptr;
  TLz_List* ColumnNames = nullptr;  ///< tokens; in parentheses (see Enclose)
  TSourceToken* AsToken = nullptr;
  TLz_SelectStmt* CteQuery = nullptr;
};

/// DB2: VALUES row, row [INTO a, b]
class TLz_ValueClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 325;
  explicit TLz_ValueClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"valueclause"; }
  XmlContent XmlHolds() const override { return xcText; }

  TSourceToken* ValuesToken = nullptr;
  TLz_List* RowList = nullptr;  ///< expressions
  TSourceToken* IntoToken = nullptr;
  TLz_List* IntoList = nullptr;
};

}  // namespace vorantis

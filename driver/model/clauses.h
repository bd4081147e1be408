// The clauses of queries and DML statements.
#pragma once

#include "driver/model/modellist.h"
#include "driver/model/samename.h"
#include "nodes/names.h"
#include "nodes/selectnodes.h"

namespace vorantis {

class TCustomSqlStatement;
class TLz_AliasClause;
class TLz_Common_table_expression;
class TLz_for_update_clause;
class TLz_SortGroupBy;
class TLzCustomExpression;
class TLzField;
class TSelectSqlStatement;

/// key [ASC | DESC] [NULLS FIRST | LAST]
class TLzOrderBy : public TLz_Node {
 public:
  explicit TLzOrderBy(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"orderbyitem"; }

  uint8_t SortOrder = srtNone;      ///< TLzSortOrder
  uint8_t NullsOrder = noNone;      ///< TLzNullsOrder
  TLz_Node* SortKey = nullptr;      ///< an expression or a statement
  TLz_SortGroupBy* Item = nullptr;  ///< the raw item; DB2's ORDER OF and INPUT SEQUENCE have no more than that

  TLzCustomExpression* Expression() const;
  TSelectSqlStatement* Subquery() const;
  void SetExpression(TLzCustomExpression* key);
  void SetSubquery(TSelectSqlStatement* key);
  static uint8_t SortOrderOf(const TLz_SortGroupBy& item);
  void SetSortOrder(uint8_t order) { SortOrder = order; }
  void SetNullsOrder(uint8_t order) { NullsOrder = order; }
};

class TLzOrderByList : public TLzModelList<TLzOrderBy> {
 public:
  using TLzModelList::TLzModelList;
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"orderbyclause"; }
};

/// An item of GROUP BY; some dialects take an alias or a direction.
class TLzGroupByItem : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 45;
  explicit TLzGroupByItem(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* Expression = nullptr;
  TLz_Node* AliasClause = nullptr;
  TSourceToken* DirectionToken = nullptr;
};

/// GROUP BY [ALL] items [WITH ROLLUP]. A text that a caller sets holds the keywords, too.
class TLzGroupBy : public TLz_Node {
 public:
  explicit TLzGroupBy(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"groupbyclause"; }
  /// Without the keywords.
  std::u16string GetItemsText();
  std::u16string GetItemsPrettyText();

  TLz_List* Items = nullptr;  ///< of TLzGroupByItem
  TSourceToken* GroupToken = nullptr;
  TSourceToken* ByToken = nullptr;
  TSourceToken* ThirdToken = nullptr;  ///< ALL
  TSourceToken* WithToken = nullptr;
  TSourceToken* RollupToken = nullptr;

 private:
  void itemParts(Parts& p);
};

/// TOP n, TOP (expression), TOP (query); [PERCENT] [WITH TIES]
class TLzTopClause : public TLz_Node {
 public:
  explicit TLzTopClause(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"topclause"; }

  TLz_Node* Value = nullptr;
  TLz_Node* Subquery = nullptr;  ///< a raw query
  TSelectSqlStatement* SubqueryStatement = nullptr;
  TSourceToken* TopToken = nullptr;
  TSourceToken* LeftParenToken = nullptr;
  TSourceToken* RightParenToken = nullptr;
  TSourceToken* PercentToken = nullptr;
  TSourceToken* WithToken = nullptr;
  TSourceToken* TiesToken = nullptr;

  void AnalyzeClause(TCustomSqlStatement* statement);
};

/// FOR UPDATE [OF columns] [NOWAIT | WAIT n | SKIP LOCKED], FOR READ ONLY, LOCK IN SHARE MODE
class TLzForUpdateClause : public TLz_Node {
 public:
  explicit TLzForUpdateClause(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"forupdateclause"; }
  XmlContent XmlHolds() const override { return xcText; }

  /// Binds the columns.
  void AnalyzeClause(TCustomSqlStatement* statement, TLz_for_update_clause* raw);

  uint8_t LockKind = lkNone;  ///< TLzLockKind
  uint8_t WaitKind = wkNone;  ///< TLzWaitKind
  int32_t WaitTime = 0;
  TLz_for_update_clause* Clause = nullptr;  ///< as the grammar has it
};

/// RETURNING values [BULK COLLECT] INTO targets
class TLzReturningClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 306;
  explicit TLzReturningClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"returningclause"; }

  uint8_t IntoKind = inInto;  ///< TLzIntoKind
  TLz_List* ValueList = nullptr;
  TLz_List* IntoList = nullptr;
  TSourceToken* ReturningToken = nullptr;
  TSourceToken* IntoToken = nullptr;
  TSourceToken* BulkToken = nullptr;
  TSourceToken* CollectToken = nullptr;
};

/// An item of a WITH clause: name [(columns)] AS (query)
class TCommonTableExpression : public TLz_Node {
 public:
  explicit TCommonTableExpression(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"cte"; }

  TLz_Attr* NameNode = nullptr;
  TLz_List* ColumnNames = nullptr;  ///< tokens; in parentheses (see Enclose)
  TSourceToken* AsToken = nullptr;
  TSelectSqlStatement* Query = nullptr;  ///< writes its own parentheses
};

/// WITH items. SQL Server takes a ";" before it.
class TLzCTE : public TLzModelList<TCommonTableExpression> {
 public:
  using TLzModelList::TLzModelList;
  ~TLzCTE() override { index_.Free(*this); }
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"withclause"; }
  void Iterate(TLzVisitorAbs& visitor) override { TLz_Node::Iterate(visitor); }

  /// The item of this name, nullptr when there is none.
  TCommonTableExpression* Find(std::u16string_view name) const;

  TSourceToken* PrefixToken = nullptr;
  TSourceToken* WithToken = nullptr;
  TLz_Node* XmlNamespaces = nullptr;  ///< SQL Server: XMLNAMESPACES ('uri' AS prefix), before the items

 private:
  struct Index {
    NameMap<TCommonTableExpression*> items;
    int count = 0;  // entered
  };
  mutable Rare<Index> index_;  // of a long list
};

}  // namespace vorantis

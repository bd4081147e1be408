// Joins: the items of a FROM list.
#pragma once

#include "driver/model/modellist.h"
#include "driver/model/tables.h"
#include "nodes/fromnodes.h"

namespace vorantis {

class TCustomSqlStatement;
class TLz_JoinExpr;
class TLzJoin;

enum TLzJoinType : uint8_t {
  jtCross = 1,
  jtNatural,
  jtInner,
  jtFullOuter,
  jtRightOuter,
  jtLeftOuter,
  jtFull,
  jtRight,
  jtLeft,
  jtCrossApply = 11,
  jtOuterApply,
};
/// The type of a TLz_JoinExpr::JoinKind.
uint8_t JoinTypeOf(uint8_t rawKind);

/// LEFT JOIN t ON condition
class TLzJoinItem : public TLz_Node {
 public:
  explicit TLzJoinItem(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"joinitem"; }

  uint8_t JoinType = jtInner;      ///< another than that of the source takes the place of its words
  uint8_t ConditionKind = qkNone;  ///< TLzQualKind
  int16_t QualOrder = -1;          ///< see TLzJoin::ComputeQualOrder
  TLzTable* Table = nullptr;
  TLzJoin* NestedJoin = nullptr;
  TLz_Node* JoinCondition = nullptr;  ///< an expression, or the list of columns of USING
  TLz_JoinExpr* JoinExpr = nullptr;   ///< the raw join, which has the keywords

  int ItemKind() const { return NestedJoin ? 2 : 1; }
  void SetTable(TLzTable* table) { Table = table, NestedJoin = nullptr; }
  void SetJoin(TLzJoin* join) { NestedJoin = join, Table = nullptr; }
  void SetJoinType(uint8_t type) { JoinType = type; }
  void SetJoinCondition(TLz_Node* condition) { JoinCondition = condition; }
  void SetConditionKind(uint8_t kind) { ConditionKind = kind; }

 private:
  void conditionParts(Parts& p);
};

using TLzJoinItemList = Refs<TLzJoinItem*>;

/// A table or a nested join, and what is joined to it. Parentheses of the source are its own tokens: first those that
/// open, then those that close.
class TLzJoin : public TLz_Node {
 public:
  explicit TLzJoin(Owner owner = {}) : TLz_Node(owner) {}
  ~TLzJoin() override { JoinItems.Free(*this); }
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"join"; }
  /// What is joined to the leading table.
  void itemParts(Parts& p, int indent = 0);

  int16_t ParenthesisCount = 0;
  TLzTable* Table = nullptr;
  TLzJoin* NestedJoin = nullptr;
  TLzJoinItemList JoinItems;
  TLz_AliasClause* AliasClause = nullptr;  ///< of a join in parentheses

  int JoinKind() const { return NestedJoin ? 2 : Table ? 1 : 0; }
  void SetTable(TLzTable* table) { Table = table; }
  /// Of the alias clause; setting one makes the clause where there is none.
  std::u16string AliasText() const { return AliasClause ? AliasClause->GetAliasText() : std::u16string(); }
  bool AliasHasAs() const { return AliasClause && AliasClause->HasAs; }
  void SetAliasText(std::u16string_view text) { GetAliasClause().AliasNameToken = MakeToken(text); }
  void SetAliasHasAs(bool hasAs) { GetAliasClause().HasAs = hasAs; }
  /// The leading table, also of a nested join.
  TLzTable* FirstTable() const { return const_cast<TLzJoin*>(this)->FirstPlace(); }
  void SetFirstTable(TLzTable* table) { FirstPlace() = table; }
  void AddItem(TLzJoinItem* item) { JoinItems.Add(*this, item); }

  /// Binds the names in the conditions, nested joins first.
  void AnalyzeConditions(TCustomSqlStatement* statement);
  /// Which table the condition of each item refers to: 0 the leading one, n the n-th item, -1 none.
  void ComputeQualOrder();

 private:
  TLzTable*& FirstPlace();
  bool HasJoinedInSource() const;
  TLz_AliasClause& GetAliasClause();
};

class TLzJoinList : public TLzModelList<TLzJoin> {
 public:
  using TLzModelList::TLzModelList;
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"joinlist"; }
};

}  // namespace vorantis

// SQL Server: full-text functions, PIVOT and VALUES in a FROM list.
#pragma once

#include "nodes/alias.h"
#include "nodes/calls.h"
#include "nodes/names.h"

namespace vorantis {

/// CONTAINSTABLE (table, columns, condition [, LANGUAGE term] [, number]), FREETEXTTABLE (..)
class TLz_MsSQLContainFreeTableRef : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 338;
  explicit TLz_MsSQLContainFreeTableRef(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* FunctionToken = nullptr;
  TLz_List* Arguments = nullptr;  ///< in parentheses (see Enclose)

  TLz_Attr* TableName() const { return As<TLz_Attr>(Argument(0)); }
  /// An expression: a column, "*", or columns in parentheses.
  TLz_Node* ColumnSpec() const { return Argument(1); }
  TLz_Node* SearchCondition() const { return Argument(2); }
  TLz_Node* LanguageClause() const;  ///< LANGUAGE and its term
  TSourceToken* TopNToken() const;

 private:
  TLz_Node* Argument(int i) const { return i < CountOf(Arguments) ? Arguments->Items(i).node() : nullptr; }
};

/// (SUM(amount) FOR year IN ([2020], [2021])); of UNPIVOT (amount FOR year IN (y2020, y2021)).
class TLz_MssqlPivotClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 94;
  explicit TLz_MssqlPivotClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"pivotclause"; }
  XmlContent XmlHolds() const override { return xcItems; }

  TSourceToken* LeftParen = nullptr;
  TLz_FuncCall* Aggregate = nullptr;  ///< of PIVOT
  TLz_Attr* ValueColumn = nullptr;    ///< of UNPIVOT
  TSourceToken* ForToken = nullptr;
  TLz_Attr* PivotColumn = nullptr;
  TSourceToken* InToken = nullptr;
  TLz_List* InList = nullptr;  ///< tokens, of UNPIVOT TLz_Attr; in parentheses (see Enclose)
  TSourceToken* RightParen = nullptr;
};

/// PIVOT (..) AS alias, UNPIVOT (..) AS alias
class TLz_MssqlPivotTable : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 97;
  explicit TLz_MssqlPivotTable(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override;
  XmlContent XmlHolds() const override { return xcItems; }

  TSourceToken* PivotToken = nullptr;
  TLz_MssqlPivotClause* PivotClause = nullptr;
  TLz_AliasClause* AliasClause = nullptr;
};

}  // namespace vorantis

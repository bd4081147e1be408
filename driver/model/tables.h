// Tables: items of a FROM list, targets of DML and DDL statements.
#pragma once

#include <span>
#include <vector>

#include "driver/model/modellist.h"
#include "driver/model/samename.h"
#include "nodes/alias.h"
#include "nodes/names.h"

namespace vorantis {

class TCommonTableExpression;
class TCustomSqlStatement;
class TLz_TableRef;
class TLzConstraint;
class _TMssqlTableHints;
class TLzField;
class TLzTable;

/// What few tables have.
struct TableExtras {
  std::u16string NameText;    ///< stand in for parts of the text
  std::u16string PrefixText;  ///< schema
  std::u16string AliasText;
  _TMssqlTableHints* Hints = nullptr;  ///< its own tokens are [WITH] "(" ")"
  TLzTable* LinkedTable = nullptr;
  TLz_List* Elements = nullptr;
  NameMap<TLzField*> ColumnsByName;  ///< of a long definition, as far as EnteredElements
  int EnteredElements = 0;
  // The column list of an INSERT target, also of one that was read as a function call.
  TSourceToken* TargetOpenParen = nullptr;
  TSourceToken* TargetCloseParen = nullptr;
  TLz_List* TargetColumns = nullptr;
};

enum TLzTableKind : uint8_t {
  ttNamed = 1,
  ttFunction = 3,
  ttSubquery = 4,
  ttExpression = 5,  ///< Oracle, DB2: TABLE (expression)
  ttDataChange = 6,  ///< DB2: FINAL TABLE (INSERT ..)
  ttFulltext = 7,    ///< CONTAINSTABLE, FREETEXTTABLE
  ttOpenRowset = 8,
  ttOpenXml = 9,
  ttRows = 10,         ///< (VALUES (1, 2), (3, 4))
  ttMerge = 11,        ///< (MERGE ..)
  ttChangeTable = 12,  ///< CHANGETABLE
};

class TLzTable : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 701;
  explicit TLzTable(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  ~TLzTable() override;
  void parts(Parts& p) override;
  std::u16string XmlTag() const override;
  bool HasTexts() const;  ///< a caller has set a text for the table or a part of it
  /// Some statements write no more of a table than its name: CREATE TRIGGER .. ON t.
  void SetAsText(std::u16string_view text) override;

  uint8_t TableKind = ttNamed;
  TTableEffectType TableEffect = tetUnknown;
  void SetTableEffectType(TTableEffectType effect) { TableEffect = effect; }
  /// Of a target while values for it are analysed: how many of its columns, from the first one on, they can read.
  int ReadableColumns = kAllColumns;
  static constexpr int kAllColumns = -1;

  TLz_Attr* NameNode = nullptr;
  TLz_AliasClause* AliasClause = nullptr;
  /// What the table reads from when it has no name: a statement for the kinds 4, 6 and 11, else the raw node.
  TLz_Node* SourceItem = nullptr;
  TCustomSqlStatement* SubQuery() const;
  void SetSubQuery(TCustomSqlStatement* query, uint8_t kind = ttSubquery);
  TLz_TableRef* TableRef = nullptr;  ///< the raw item, nullptr for a table built by hand

  /// Column references bound to the table.
  Refs<TLzField*> Fields;
  void AddField(TLzField* field) { Fields.Add(*this, field); }

  TCommonTableExpression* Cte = nullptr;  ///< the name is one of a WITH clause
  bool IsCteReference() const { return Cte != nullptr; }
  /// Neither a query nor a function, nor a name of a WITH clause.
  bool IsBaseTable() const { return TableKind == ttNamed && !Cte; }
  /// A query, a definition, or a column list behind the alias says which columns there are.
  bool KnowsColumns() const {
    return Cte || TableKind == ttSubquery || (rare_ && rare_->Elements) || (AliasClause && AliasClause->ColumnNameList);
  }
  /// The table that this one stands for: UPDATE a SET .. FROM t a; INSERTED in a trigger.
  TLzTable* LinkedTable() const { return rare_->LinkedTable; }
  bool IsLinked() const { return LinkedTable() != nullptr; }
  void SetLinkedTable(TLzTable* table) { rare_.Make(*this).LinkedTable = table; }

  const TableExtras& Extras() const { return *rare_; }
  TableExtras& ChangeExtras();

  /// CREATE TABLE and the like: column definitions (TLzField) and table constraints (TLzConstraint) as written. To
  /// remove one, delete it here: the two below answer copies.
  TLz_List& GetElements();
  std::vector<TLzField*> ColumnDefs() const;
  std::vector<TLzConstraint*> TableConstraints() const;
  TLzField* FindColumnDef(std::u16string_view name);
  void AddColumnDef(TLzField* column);                 ///< behind the last column
  void AddTableConstraint(TLzConstraint* constraint);  ///< at the end

  /// nullptr for a table without a name.
  TSourceToken* GetNameToken() const { return NameNode ? NameNode->GetNameToken() : nullptr; }
  TSourceToken* GetPrefixToken() const;  ///< the part before it
  TSourceToken* GetAliasToken() const { return AliasClause ? AliasClause->AliasNameToken : nullptr; }
  /// What columns are qualified with: the alias of a PIVOT, the table's own, or the name of a table without one.
  TSourceToken* GetQualifierToken() const;
  std::u16string GetName() const;
  std::u16string GetPrefix() const;
  std::u16string GetFullName() const;
  std::u16string GetAlias() const;
  std::u16string GetDisplayName() const;
  /// As at creation.
  void Clear();

  /// The statement that has made it, which may be a nested one; see ParentStatement.
  TCustomSqlStatement* Statement() const { return statement_; }
  void SetStatement(TCustomSqlStatement* statement) { statement_ = statement; }

 private:
  /// By a statement that writes the name itself: ON t
  bool IsOnlyNamed() const { return !TableRef && NameNode; }
  void writtenParts(Parts& p);
  void nameParts(Parts& p);
  void hintParts(Parts& p);
  Rare<TableExtras> rare_;
  TCustomSqlStatement* statement_ = nullptr;
};

/// The node as a table, nullptr when it is none.
inline TLzTable* AsTable(TLz_Node* node) { return AsIf<TLzTable>(node); }

/// Tables in order, found by the name or alias that a column is qualified with.
class TLzTableList : public TLzModelList<TLzTable> {
 public:
  using TLzModelList::TLzModelList;
  ~TLzTableList() override {
    names_.Free(*this);
    index_.Free(*this);
  }
  std::u16string XmlTag() const override { return u"tablelist"; }

  /// The first table with this alias, or this name and no alias; with a schema its own must be the same, and an alias
  /// has none. Names are compared as the source has them, without quotes and ignoring case.
  TLzTable* Find(std::u16string_view name, std::u16string_view schema = {});
  /// At least the tables that are known to have the column, up to the first derived table that names it, in order.
  std::span<TLzTable* const> ThatMayHave(std::u16string_view column);
  /// JOIN .. USING (a): without a qualifier the column is one of both tables. Stands for it with the left one.
  void AddUsingColumn(TLzField* column);
  TLzField* FindUsingColumn(std::u16string_view name) const;
  void Insert(int at, TLzTable* table) {
    TLzModelList::Insert(at, table);
    ForgetNames();
  }
  void Delete(int at) {
    TLzModelList::Delete(at);
    ForgetNames();
  }
  void Clear();

 private:
  struct Index {
    NameMap<TLzTable*> tables;  // by what columns are qualified with; the first of several
    // Of the tables that know their columns. Thousands of derived tables are not asked one by one.
    NameMap<std::pair<TLzTable*, size_t>> derived;  // by what they name; with the number of others before it
    std::vector<TLzTable*> others, asked;
    int count = 0;  // tables entered
    NameMap<TLzField*> usingColumns;
  };
  bool IsShort() const { return Count() <= 8; }
  Index& UpdatedIndex();
  void EnterNames();
  void ForgetNames();
  Refs<std::u16string_view> names_;  // what columns are qualified with, by table
  Rare<Index> index_;
};

}  // namespace vorantis

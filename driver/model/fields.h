// Columns: what a select list, a SET list or a table definition consists of, and every reference to one.
#pragma once

#include "driver/model/modellist.h"
#include "nodes/names.h"

namespace vorantis {

class TLz_AliasClause;
class TLzColumnDef;
class TLzCustomExpression;
class TLzTable;
class TSelectSqlStatement;

/// Texts that stand in for parts of a field.
struct FieldTexts {
  std::u16string FieldNameText;  ///< the name or value; of SELECT total = a + b the right side
  std::u16string PrefixText;     ///< the qualifier
  std::u16string AliasText;
  bool AliasHasAs = false;  ///< of a field without an alias clause

  bool operator==(const FieldTexts&) const = default;
};

/// What a field holds. fdColumn: the definition of a column, or its name alone.
enum TLzFieldKind : uint8_t { fdNone, fdName, fdExpression, fdSubquery, fdColumn };

/// A column reference, an item of a select list or SET list, or a column definition.
class TLzField : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 700;
  explicit TLzField(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  ~TLzField() override;
  void parts(Parts& p) override;
  std::u16string XmlTag() const override;
  void SetAsText(std::u16string_view text) override;

  uint8_t FieldKind = fdNone;  ///< TLzFieldKind
  uint8_t OwnerLocation = 0;   ///< TLzOwnerLocation

  // What the field is, nullptr for another kind. Setting one sets the kind.
  TLz_Attr* NameAttr() const { return FieldKind == fdName ? As<TLz_Attr>(Value()) : nullptr; }
  TLzCustomExpression* Expression() const;
  TSelectSqlStatement* SubQuery() const;
  TLzColumnDef* ColumnDef() const;  ///< name, datatype, constraints
  TLz_Node* Value() const { return value_.node(); }
  void SetNameAttr(TLz_Attr* name) { SetValue(fdName, name); }
  void SetExpression(TLzCustomExpression* expression);
  void SetSubQuery(TSelectSqlStatement* query);
  void SetColumnDef(TLzColumnDef* definition);
  void SetColumnNameToken(TSourceToken* name) { SetValue(fdColumn, name); }  ///< a column that is only named

  TLz_AliasClause* AliasClause = nullptr;
  TLzTable* Table = nullptr;  ///< the table that a column reference is bound to
  /// References that reach this select-list item from outside: through a derived table, a WITH clause or ORDER BY.
  Refs<TLzField*> ReferencingFields;
  void AddReferencingField(TLzField* field) { ReferencingFields.Add(*this, field); }

  const FieldTexts& Texts() const { return SideRecord<FieldTexts>(); }
  FieldTexts& ChangeTexts() { return ChangeSideRecord<FieldTexts>(); }
  void SetFieldPrefix(std::u16string_view text) { ChangeTexts().PrefixText = text; }
  void SetFieldAlias(std::u16string_view text);
  void SetAliasHasAs(bool hasAs);

  /// The last part of a column reference, the name of a column definition.
  TSourceToken* GetColumnToken() const;
  std::u16string GetColumnName() const;
  std::u16string GetFieldName();
  std::u16string GetFieldAlias() const;
  /// The last part of the alias; of SQL Server's `alias = expression` the name on the left.
  TSourceToken* GetAliasToken() const;
  std::u16string GetFieldPrefix() const;
  std::u16string GetTableQualifier() const;
  std::u16string GetSchemaQualifier() const;
  bool QualifiedByAlias() const;  ///< the qualifier is the alias of the table

  /// The statement that has made it, which may be a nested one; see ParentStatement.
  TCustomSqlStatement* Statement() const { return statement_; }
  void SetStatement(TCustomSqlStatement* statement) { statement_ = statement; }

 private:
  void writtenParts(Parts& p);
  void SetValue(TLzFieldKind kind, TLzItem value) {
    FieldKind = kind;
    value_ = value;
  }
  void textParts(Parts& p);
  const TLzCustomExpression* Assignment() const;
  TLz_Node* NamedValue() const;  ///< what FieldNameText stands in for
  TLzItem value_;
  TCustomSqlStatement* statement_ = nullptr;
};

/// Fields in order. A row of values has its brackets here.
class TLzFieldList : public TLzModelList<TLzField> {
 public:
  using TLzModelList::TLzModelList;
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"fieldlist"; }

  bool IsRow = false;  ///< on one line, not as a select list
  TSourceToken* KeywordToken = nullptr;
  TSourceToken* OpenToken = nullptr;
  TSourceToken* CloseToken = nullptr;
  TSourceToken* TrailingToken = nullptr;  ///< a comma after the last item
};

/// The node as a field, nullptr when it is none.
inline TLzField* AsField(TLz_Node* node) { return AsIf<TLzField>(node); }

/// How the list of a clause stands: `wrapped` is the clause's own list style option. For the comma, composed text and
/// tokens that are laid out have an option each.
ListStyle ClauseList(const Parts& p, uint8_t wrapped);
/// The same for select items, columns and values of INSERT, and assignments: ItemsPerLine holds where they are laid
/// out.
ListStyle CountedList(const Parts& p, uint8_t wrapped);
/// The items of a select list. Where the options ask for it, their aliases line up.
void SelectListParts(Parts& p, TLzFieldList& fields);

}  // namespace vorantis

// What ALTER TABLE does to a table.
#pragma once

#include <vector>

#include "nodes/columns.h"

namespace vorantis {

class TLz_Db2ColumnAlteration;
class TLzField;

/// The values are those of TLzAlterTableOption::Kind, which all dialects share.
enum TLzAlterTableOptionKind : uint8_t {
  akAddColumns,
  akModifyColumns,
  akAlterColumn,
  akDropColumns,
  akSetUnusedColumns,
  akDropUnusedColumns,
  akDropColumnsContinue,
  akRenameColumn,
  akChangeColumn,    ///< CHANGE a b int
  akRenameTable,     ///< MySQL: RENAME TO t
  akAddConstraints,  ///< also with columns among them
  akAddIndex,        ///< this one and the next three: MySQL
  akAddPrimaryKey,
  akAddUnique,
  akAddForeignKey,
  akModifyConstraint,
  akRenameConstraint,
  akDropConstraint,
  akDropPrimaryKey,
  akDropForeignKey,
  akDropUnique,  ///< DROP UNIQUE (a, b), DROP UNIQUE name
  akDropCheck,
  akDropPartitioningKey,
  akDropRestrictOnDrop,
  akDropIndex,
  akDropKey,
  akAlterForeignKey,
  akAlterCheck,
  akSwitchConstraints,  ///< CHECK CONSTRAINT c, NOCHECK CONSTRAINT ALL
  akPhysicalAttribute,  ///< Oracle: PCTFREE 10, STORAGE (..)
  akLogging,            ///< Oracle: LOGGING, NOLOGGING
  akTableProperty,      ///< Oracle: CACHE, MONITORING, PARALLEL 4, RENAME TO t
  akSwitchTriggers,     ///< ENABLE TRIGGER t, DISABLE TRIGGER ALL
  akNothing,
  akAddPartitioningKey,
  akAddRestrictOnDrop,
  akTableAttribute,  ///< DB2: DATA CAPTURE NONE, LOCKSIZE ROW, NOT VOLATILE ..
};
static_assert(akAddIndex == 11 && akDropUnique == 20 && akSwitchConstraints == 28 && akTableAttribute == 36);

/// What a DROP of DB2 takes from the table, but for columns.
enum TLzDropKind : uint8_t {
  dropNone,
  dropPrimaryKey,
  dropForeignKey,
  dropUnique,
  dropCheck,
  dropConstraint,
  dropPartitioningKey,
  dropRestrictOnDrop,
};

/// Words, what they are about, and more words:
///   ALTER COLUMN | c varchar(20) COLLATE x NOT NULL
///   WITH NOCHECK ADD | constraints
///   ADD COLUMN | c int AFTER b
///   DROP CONSTRAINT | c | CASCADE
/// The words are its own tokens. Without them, or with another kind than they spell, it writes the words of its kind
/// and the members that this kind has a use for.
class TLzAlterTableOption : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 1;
  explicit TLzAlterTableOption(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t Kind = akAddColumns;     ///< TLzAlterTableOptionKind
  uint8_t SourceKind = akNothing;  ///< the kind that the own tokens spell; akNothing: whichever it is
  uint8_t LeadingWords = 0;        ///< how many of them stand first
  bool Parenthesized = false;      ///< the items stand in parentheses

  // In the order in which they are written.
  TLz_DummyNode* ConstraintNameClause = nullptr;  ///< CONSTRAINT [name] behind the ADD of a key
  TSourceToken* ColumnToken = nullptr;            ///< the keyword
  TSourceToken* NameToken = nullptr;              ///< the column, constraint or index; the new name of the table
  TLz_Attr* Target = nullptr;                     ///< the same where the grammar takes a name of several parts
  TSourceToken* ToToken = nullptr;                ///< RENAME COLUMN a TO b
  TSourceToken* NewNameToken = nullptr;
  TLz_TypeName* DataType = nullptr;        ///< of ALTER COLUMN, as the next two
  TLz_DummyNode* CollateClause = nullptr;  ///< Token1 COLLATE, Token2 the collation
  TLz_DummyNode* NullClause = nullptr;     ///< NULL, NOT NULL
  /// As parsed, maybe in parentheses (see Enclose): TLzColumnDef and TLzConstraint items to add; columns as TLz_Attr;
  /// tokens to switch. A COLUMN that is repeated before a later name is its SecondSeparatorToken.
  TLz_List* Items = nullptr;
  TLzConstraintRefClause* ReferencesClause = nullptr;
  TLz_Node* Clause = nullptr;               ///< behind all words: a state, STORAGE (..), DB2's column alteration ..
  TLz_DummyNode* PositionClause = nullptr;  ///< FIRST, AFTER column

  /// What is added or modified: TLzField and TLzConstraint objects in source order. The analysis makes it of Items.
  TLz_List* Elements = nullptr;
  std::vector<TLzField*> Fields() const;
  std::vector<TLzConstraint*> Constraints() const;
  void AddElement(TLz_Node* fieldOrConstraint);

  /// The columns that are dropped or set unused, or those of a key; to read and to change.
  TLz_AttrList& GetColumnNames();
  bool HasColumnNames() const;  ///< by its kind

  TLzDropKind DropKind() const;

  // The members above by what they mean; nullptr in an option of another kind.

  // NameToken and NewNameToken
  TSourceToken* AlterColumnName() const { return Of(NameToken, akAlterColumn); }
  TSourceToken* NewColumnName() const { return Of(NewNameToken, akRenameColumn); }
  TSourceToken* ConstraintName() const;
  TSourceToken* NewConstraintName() const { return Of(NewNameToken, akRenameConstraint); }
  TSourceToken* IndexName() const { return Of(NameToken, akAddIndex, akAddUnique); }
  TSourceToken* DropIndexName() const { return Of(NameToken, akDropIndex, akDropKey); }
  TSourceToken* NewTableNameToken() const;

  // Items
  TLzColumnDef* ColumnDefinition() const;  ///< one that stands alone
  TLz_List* ColumnDefinitionList() const;  ///< several, or in parentheses
  TLz_List* ConstraintList() const { return Of(Items, akAddConstraints); }
  TLz_List* KeyColumnList() const { return Of(Items, akAddIndex, akAddPrimaryKey, akAddUnique, akAddForeignKey); }
  TLz_List* UniqueColumnList() const { return Of(Items, akDropUnique); }
  TLz_List* DropItemList() const { return Of(Items, akDropColumns); }

  // Clause
  TLz_Node* ConstraintState() const { return Of(Clause, akModifyConstraint); }
  TLz_Node* DropOptions() const { return Of(Clause, akDropPrimaryKey, akDropUnique); }  ///< CASCADE KEEP INDEX
  TLz_Node* OracleClause() const { return Of(Clause, akPhysicalAttribute); }
  TLz_Node* OracleKeywordClause() const { return Of(Clause, akLogging); }
  TLz_Db2ColumnAlteration* ColumnAlteration() const;
  TLz_Node* ConstraintAlteration() const { return Of(Clause, akAlterForeignKey, akAlterCheck); }
  TLz_Node* Db2AddClause() const { return Of(Clause, akAddPartitioningKey); }

  // Own tokens
  TSourceToken* DefaultValue() const;  ///< ALTER COLUMN c SET DEFAULT value
  TSourceToken* CascadeToken() const;
  TSourceToken* ColumnProperty() const { return Of(OwnToken(*this, u"rowguidcol"), akAlterColumn); }
  TSourceToken* CheckToken() const;  ///< the CHECK or NOCHECK behind WITH; the CHECK of DROP CHECK and ALTER CHECK
  TSourceToken* CacheToken() const { return Property(u"cache", u"nocache"); }
  TSourceToken* MonitoringToken() const { return Property(u"monitoring", u"nomonitoring"); }
  TSourceToken* ParallelToken() const { return Property(u"parallel", u"noparallel"); }
  TSourceToken* ParallelDegree() const { return ParallelToken() ? NodeToken(1) : nullptr; }

 private:
  template <class T, class... Kinds>
  T* Of(T* member, Kinds... kinds) const {
    return ((Kind == kinds) || ...) ? member : nullptr;
  }
  TSourceToken* Property(std::u16string_view on, std::u16string_view off) const;
  bool IsAsWritten() const;
  bool NeedsParentheses() const;
  int FindWord(std::u16string_view word) const;
  void wordParts(Parts& p);
  void itemParts(Parts& p, unsigned holds);

  TLz_AttrList* columnNames_ = nullptr;
};

}  // namespace vorantis

// What ALTER TABLE does to a table.
#pragma once

#include <vector>

#include "nodes/columns.h"

namespace vorantis {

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
  TLz_DummyNode* ConstraintNameNode = nullptr;  ///< CONSTRAINT [name] behind the ADD of a key
  TSourceToken* ColumnToken = nullptr;          ///< the keyword
  TSourceToken* NameToken = nullptr;            ///< the column, constraint or index; the new name of the table
  TLz_Attr* Target = nullptr;                   ///< the same where the grammar takes a name of several parts
  TSourceToken* ToToken = nullptr;              ///< RENAME COLUMN a TO b
  TSourceToken* NewNameToken = nullptr;
  TLz_TypeName* DataType = nullptr;        ///< of ALTER COLUMN, as the next two
  TLz_DummyNode* CollateClause = nullptr;  ///< Token1 COLLATE, Token2 the collation
  TLz_DummyNode* NullClause = nullptr;     ///< NULL, NOT NULL
  /// As parsed, maybe in parentheses (see Enclose): TLzColumnDef and TLzConstraint items to add; columns as TLz_Attr;
  /// tokens to switch. A COLUMN that is repeated before a later name is its SecondSeparatorToken.
  TLz_List* Items = nullptr;
  TLzConstraintRefClause* RefClause = nullptr;
  TLz_Node* Clause = nullptr;             ///< behind all words: a state, STORAGE (..), DB2's column alteration ..
  TLz_DummyNode* PositionNode = nullptr;  ///< FIRST, AFTER column

  /// What is added or modified: TLzField and TLzConstraint objects in source order. The analysis makes it of Items.
  TLz_List* Elements = nullptr;
  std::vector<TLzField*> Fields() const;
  std::vector<TLzConstraint*> Constraints() const;
  void AddElement(TLz_Node* fieldOrConstraint);

  /// The columns that are dropped or set unused, or those of a key; to read and to change.
  TLz_AttrList& GetColumnNames();
  bool HasColumnNames() const;  ///< by its kind

  TSourceToken* DefaultValue() const;  ///< ALTER COLUMN c SET DEFAULT value
  TSourceToken* CascadeToken() const;

 private:
  bool IsAsWritten() const;
  int FindWord(std::u16string_view word) const;
  void wordParts(Parts& p);
  void itemParts(Parts& p, unsigned holds);

  TLz_AttrList* columnNames_ = nullptr;
};

}  // namespace vorantis

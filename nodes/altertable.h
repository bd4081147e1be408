// What ALTER TABLE does to a table.
#pragma once

#include "nodes/datatypes.h"

namespace vorantis {

/// The values are those of TLzAlterTableOption::Kind, which all dialects share. Options of other kinds say nothing
/// beyond their words.
enum TLzAlterTableKind : uint8_t {
  akAddColumns,
  akModifyColumns,
  akAlterColumn,
  akDropColumns,
  akSetUnusedColumns,  ///< Oracle
  akRenameColumn = 7,  ///< RENAME COLUMN a TO b
  akChangeColumn,      ///< MySQL: CHANGE a b int
  akRenameTable,       ///< MySQL: RENAME TO t
  akAddConstraints,    ///< also with columns among them
  akDropConstraint = 17,
  akDropUnique = 20,         ///< Oracle: DROP UNIQUE (a, b)
  akSwitchConstraints = 28,  ///< CHECK CONSTRAINT c, NOCHECK CONSTRAINT ALL
  akSwitchTriggers = 32,     ///< ENABLE TRIGGER t, DISABLE TRIGGER ALL
};

/// Words, what they are about, and more words; the words are its own tokens:
///   ALTER COLUMN | c varchar(20) | COLLATE x NOT NULL
///   WITH NOCHECK ADD | constraints
///   ADD COLUMN | c int | AFTER b
///   DROP CONSTRAINT | c
/// An option without words adds its elements.
class TLzAlterTableOption : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 1;
  explicit TLzAlterTableOption(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t Kind = akAddColumns;        ///< TLzAlterTableKind
  uint8_t LeadingWords = 0;           ///< how many of the words stand first
  TSourceToken* NameToken = nullptr;  ///< one column or constraint
  TLz_TypeName* DataType = nullptr;
  /// Several: TLzColumnDef or TLzConstraint items to add; holders, whose own tokens are [COLUMN] name, to drop; names
  /// (tokens) to switch. Maybe in parentheses (see Enclose).
  TLz_List* Items = nullptr;
  TLz_List* Elements = nullptr;  ///< the TLzField and TLzConstraint objects that the analysis makes of items to add
};

}  // namespace vorantis

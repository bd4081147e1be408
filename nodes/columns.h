// Columns of a table and their constraints.
#pragma once

#include "nodes/datatypes.h"
#include "nodes/names.h"

namespace vorantis {

/// What a constraint says. The values are those of TLzConstraint::ConstraintKind.
enum TLzConstraintKind : uint8_t {
  ctNone,
  ctNotNull,
  ctNull,
  ctUnique,
  ctPrimaryKey,
  ctForeignKey,
  ctCheck,
  ctDefault,
  ctReferences,  ///< REFERENCES without FOREIGN KEY
  ctKey,
  ctAutoIncrement,
  ctIndex,
  ctComment,
  ctFulltext,
  ctSpatial,
  ctIdentity,
  ctCollate,
  ctRowGuidCol,
  ctNotForReplication,
  ctLogged,  ///< [NOT] LOGGED [NOT] COMPACT, and the other options of a DB2 column
  ctLinkType,
  ctGenerated,
  ctInlineLength,
  ctCompress,
};

/// REFERENCES table [(columns)], and as its own tokens what follows: ON DELETE CASCADE, MATCH FULL, NOT FOR
/// REPLICATION.
class TLzConstraintRefClause : public TLz_Node {
 public:
  explicit TLzConstraintRefClause(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;

  TSourceToken* ReferencesToken = nullptr;
  TLz_Attr* RefTable = nullptr;
  TLz_List* RefColumns = nullptr;  ///< of TLz_Attr; in parentheses (see Enclose)
};

/// [CONSTRAINT name] and what its kind says: NOT NULL; PRIMARY KEY CLUSTERED (a, b) ON fg; CHECK (a > 1);
/// DEFAULT 0 FOR c WITH VALUES; IDENTITY (1, 1). Its own tokens are its keywords in source order, but for those that
/// have a field. One without tokens writes the words of its kind.
class TLzConstraint : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 35;
  explicit TLzConstraint(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  std::u16string ConstraintName() const;

  uint8_t ConstraintKind = ctNone;  ///< TLzConstraintKind
  bool IsTableConstraint = false;   ///< an element of the table, not part of a column
  TSourceToken* ConstraintToken = nullptr;
  TSourceToken* ConstraintNameToken = nullptr;
  TLz_List* KeyColumns = nullptr;  ///< of TLz_Attr; of IDENTITY seed and increment; in parentheses (see Enclose)
  TLz_Node* Expression = nullptr;  ///< of CHECK and DEFAULT; the value of a column option
  TLzConstraintRefClause* RefClause = nullptr;
  TSourceToken* ClusteredToken = nullptr;  ///< CLUSTERED, NONCLUSTERED; KEY of UNIQUE KEY
  TSourceToken* IndexNameToken = nullptr;
  TLz_Node* IndexTypeNode = nullptr;    ///< MySQL: USING BTREE
  TLz_Node* IndexOptions = nullptr;     ///< WITH FILLFACTOR = 80, WITH (..)
  TLz_Node* OnFileGroup = nullptr;      ///< TLz_MssqlOnFileGroupClause
  TLz_Node* ConstraintState = nullptr;  ///< what may follow any constraint: DEFERRABLE, ENABLE, NOT ENFORCED ..
};

/// Constraints in order.
class TLzConstraintList : public TLz_List {
 public:
  explicit TLzConstraintList(Owner owner = {}) : TLz_List(owner) { NodeType = kNoNodeType; }
  TLzConstraint* Constraints(int i) const { return Items(i).as<TLzConstraint>(); }
};

/// name type constraints; name AS expression PERSISTED NOT NULL. The words behind the type or the expression are its
/// own tokens.
class TLzColumnDef : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 34;
  explicit TLzColumnDef(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ColumnNameToken = nullptr;
  TLz_TypeName* DataType = nullptr;
  TSourceToken* AsToken = nullptr;
  TLz_Node* ComputedExpr = nullptr;
  TLz_List* Constraints = nullptr;  ///< of TLzConstraint, no commas between them
};

}  // namespace vorantis

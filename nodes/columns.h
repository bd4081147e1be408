// Columns of a table and their constraints.
#pragma once

#include "nodes/datatypes.h"
#include "nodes/names.h"
#include "nodes/references.h"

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

/// [CONSTRAINT name] and what its kind says: NOT NULL; PRIMARY KEY CLUSTERED (a, b) ON fg; CHECK (a > 1);
/// DEFAULT 0 FOR c WITH VALUES; IDENTITY (1, 1). Members that its kind has no use for are not written. Its own tokens
/// are the keywords and parentheses that have no field; without them, or with another kind than they spell, it writes
/// the words of its kind.
class TLzConstraint : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 35;
  explicit TLzConstraint(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t ConstraintKind = ctNone;  ///< TLzConstraintKind
  uint8_t SourceKind = ctNone;      ///< the kind that the own tokens spell; ctNone: whichever it is
  bool IsTableConstraint = false;   ///< an element of the table, not part of a column

  TSourceToken* ConstraintToken = nullptr;
  TSourceToken* ConstraintNameToken = nullptr;
  std::u16string ConstraintName() const;

  // Keys and indexes
  TLz_List* KeyColumns = nullptr;  ///< as parsed: TLz_Attr items in parentheses (see Enclose)
  /// The columns of the key, to read and to change.
  TLz_AttrList& GetColumns();
  TSourceToken* ClusteredToken = nullptr;  ///< CLUSTERED, NONCLUSTERED
  TSourceToken* IndexNameToken = nullptr;
  /// MySQL: the KEY or INDEX behind UNIQUE.
  TSourceToken* UniqueKeyToken() const { return ConstraintKind == ctUnique ? Word(1) : nullptr; }
  TLz_Node* IndexTypeNode = nullptr;  ///< MySQL: USING BTREE
  TLz_Node* IndexOptions = nullptr;   ///< WITH FILLFACTOR = 80, WITH (..)
  TLz_Node* OnFileGroup = nullptr;    ///< TLz_MssqlOnFileGroupClause
  TLzConstraintRefClause* RefClause = nullptr;
  void SetRefClause(TLzConstraintRefClause* clause) { RefClause = clause; }

  /// Of CHECK and DEFAULT. Of a column option of DB2 its clause, see below.
  TLz_Node* Expression = nullptr;
  TSourceToken* ForToken = nullptr;  ///< DEFAULT value FOR column
  TSourceToken* ForColumnToken = nullptr;
  TSourceToken* WithToken = nullptr;  ///< DEFAULT value WITH VALUES
  TSourceToken* ValuesToken = nullptr;
  TLz_Node* IdentitySeed = nullptr;
  TLz_Node* IdentityIncrement = nullptr;
  TSourceToken* CollationNameToken = nullptr;
  TSourceToken* CommentValueToken = nullptr;

  // The column options of DB2; nullptr in a constraint of another kind.
  TLz_Node* DefaultOrGenerated() const { return ClauseOf(ctGenerated); }  ///< TLz_Db2GeneratedColumnSpec
  /// From Token1 on: LINKTYPE URL FILE LINK CONTROL [MODE DB2OPTIONS]. Node1 has INTEGRITY ALL .. as its own tokens.
  TLz_DummyNode* LinkTypeNode() const { return AsIf<TLz_DummyNode>(ClauseOf(ctLinkType)); }
  /// Token3 the length.
  TLz_DummyNode* InlineLengthNode() const { return AsIf<TLz_DummyNode>(ClauseOf(ctInlineLength)); }
  TLz_DummyNode* CompressNode() const { return AsIf<TLz_DummyNode>(ClauseOf(ctCompress)); }
  TSourceToken* LoggedNotToken() const { return NotBefore(u"logged"); }
  TSourceToken* CompactNotToken() const { return NotBefore(u"compact"); }

  // What may follow any constraint.
  TLz_Node* Db2Attributes = nullptr;    ///< NOT ENFORCED, ENABLE QUERY OPTIMIZATION
  TLz_Node* ConstraintState = nullptr;  ///< Oracle: DEFERRABLE, USING INDEX ..; laid out on a line of its own

 private:
  bool IsAsWritten() const { return SourceKind == ctNone || SourceKind == ConstraintKind; }
  TSourceToken* Word(int i) const { return IsAsWritten() ? NodeToken(i) : nullptr; }
  TLz_Node* ClauseOf(TLzConstraintKind kind) const { return ConstraintKind == kind ? Expression : nullptr; }
  TSourceToken* NotBefore(std::u16string_view word) const;
  const TLz_Node* subject() const;
  void writtenParts(Parts& p);
  void headParts(Parts& p);
  int valueParts(Parts& p, int word);
  void keyParts(Parts& p);

  TLz_AttrList* columns_ = nullptr;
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
  void parts(Parts& p) override { PartsNamed(p, {}); }
  /// With a text that a caller has set for the name; an empty one changes nothing.
  void PartsNamed(Parts& p, std::u16string_view name);

  TSourceToken* ColumnNameToken = nullptr;
  TLz_TypeName* DataType = nullptr;
  TSourceToken* AsToken = nullptr;
  TLz_Node* ComputedExpr = nullptr;
  TLz_List* Constraints = nullptr;  ///< of TLzConstraint, no commas between them
  void AddConstraint(TLzConstraint* constraint);
  TSourceToken* PersistedToken() const { return OwnToken(*this, u"persisted"); }
  TSourceToken* SparseToken() const { return OwnToken(*this, u"sparse"); }
};

}  // namespace vorantis

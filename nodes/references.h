// What a foreign key refers to.
#pragma once

#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

enum TLzMatchType : uint8_t { mtNone, mtFull, mtPartial, mtSimple };
/// Which of ON DELETE and ON UPDATE a reference has.
enum TLzActionClauseKind : uint8_t { acNone, acOnDelete, acOnUpdate, acBoth };
enum TLzReferentialAction : uint8_t { raNoAction, raRestrict, raCascade, raSetNull, raSetDefault };

/// A column that is referred to.
class TLzConstraintColumn : public TLz_Node {
 public:
  explicit TLzConstraintColumn(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;

  TLz_Attr* ColumnName = nullptr;
};

class TLzConstraintColumnList : public TLz_List {
 public:
  explicit TLzConstraintColumnList(Owner owner = {}) : TLz_List(owner) { NodeType = kNoNodeType; }
  TLzConstraintColumn* Columns(int i) const { return Items(i).as<TLzConstraintColumn>(); }
};

/// REFERENCES table [(columns)] [ON DELETE action] [ON UPDATE action] [MATCH type] [NOT FOR REPLICATION], then its own
/// tokens.
class TLzConstraintRefClause : public TLz_Node {
 public:
  explicit TLzConstraintRefClause(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;

  /// What the words of ActionNode and MatchNode mean. Members that say something else take the place of those words.
  struct Meaning {
    uint8_t ActionClauseKind = acNone;  ///< acNone, mtNone: whichever it is
    uint8_t OnDeleteAction = raNoAction;
    uint8_t OnUpdateAction = raNoAction;
    uint8_t MatchType = mtNone;
  };

  uint8_t ActionClauseKind = acNone;    ///< TLzActionClauseKind
  uint8_t OnDeleteAction = raNoAction;  ///< TLzReferentialAction
  uint8_t OnUpdateAction = raNoAction;
  uint8_t MatchType = mtNone;  ///< TLzMatchType
  bool MatchFirst = false;     ///< MATCH stands before the actions
  Meaning Source;
  void SetActionClauseKind(uint8_t kind) { ActionClauseKind = kind; }
  void SetOnDeleteAction(uint8_t action) { OnDeleteAction = action; }
  void SetOnUpdateAction(uint8_t action) { OnUpdateAction = action; }
  void SetMatchType(uint8_t type) { MatchType = type; }

  TSourceToken* ReferencesToken = nullptr;
  TLz_Attr* RefTable = nullptr;
  TLz_List* RefColumns = nullptr;  ///< as parsed: TLz_Attr items in parentheses (see Enclose)
  /// The columns, to read and to change.
  TLzConstraintColumnList& Columns();
  TLz_DummyNode* ActionNode = nullptr;  ///< the words of both actions
  TLz_DummyNode* MatchNode = nullptr;
  TLz_DummyNode* NotForReplication = nullptr;

 private:
  void actionParts(Parts& p);
  void matchParts(Parts& p);

  TLzConstraintColumnList* columns_ = nullptr;
};

}  // namespace vorantis

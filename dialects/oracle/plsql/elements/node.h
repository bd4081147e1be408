// The base of what PL/SQL statements are made of, and the small parts that several of them have.
#pragma once

#include "core/parts.h"
#include "nodes/holders.h"

namespace vorantis {

/// A part of a PL/SQL statement that is no statement itself.
class TLzPlsql_Node : public TLz_Node {
 public:
  /// Binds the names in the node, and makes the statements in it nested ones of this statement.
  virtual void AnalyzeNode(TCustomSqlStatement*) {}

 protected:
  TLzPlsql_Node(Owner owner, uint16_t nodeType) : TLz_Node(owner, nodeType) {}
};

/// CREATE [OR REPLACE]
class TLzCreateOrReplace : public TLz_Node {
 public:
  explicit TLzCreateOrReplace(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;

  TSourceToken* CreateToken = nullptr;
  TSourceToken* OrToken = nullptr;
  TSourceToken* ReplaceToken = nullptr;
};

/// lower .. upper, INDICES OF collection [BETWEEN lower AND upper], VALUES OF collection
class TLzPlSql_bounds_clause : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 280;
  explicit TLzPlSql_bounds_clause(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TSourceToken* IndicesToken = nullptr;
  TSourceToken* ValuesToken = nullptr;
  TSourceToken* OfToken = nullptr;
  TSourceToken* CollectionNameToken = nullptr;
  TSourceToken* BetweenToken = nullptr;
  TLz_Node* LowerBound = nullptr;
  TSourceToken* DotDotToken = nullptr;
  TSourceToken* AndToken = nullptr;
  TLz_Node* UpperBound = nullptr;
};

/// What stands left of ":=": a variable, a field, an element of a collection.
class TLzPlsql_ExprLeftSide : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 251;
  explicit TLzPlsql_ExprLeftSide(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TLz_Node* TargetExpr = nullptr;
};

namespace plsql {

/// A node that may be missing, or each one of a list.
void Analyze(TLzPlsql_Node* node, TCustomSqlStatement* statement);
void AnalyzeEach(const TLz_List* nodes, TCustomSqlStatement* statement);

/// ":=" with the blanks that the options give it.
void AssignParts(Parts& p, TSourceToken* assign);
/// ".." between two bounds.
void DotsParts(Parts& p, TSourceToken* dots);

}  // namespace plsql
}  // namespace vorantis

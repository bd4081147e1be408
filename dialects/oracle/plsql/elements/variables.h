// Names that are declared with a type inside a statement: parameters, fields, attributes.
#pragma once

#include "dialects/oracle/plsql/elements/node.h"
#include "nodes/datatypes.h"

namespace vorantis {

enum TLzPlsqlAssignKind : uint8_t { akAssign = 1, akDefault };

/// := value, DEFAULT value. The word is its own token.
class TLzPlsql_opt_declaration_expr : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 256;
  explicit TLzPlsql_opt_declaration_expr(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  uint8_t AssignKind = 0;  ///< TLzPlsqlAssignKind
  TLz_Node* Value = nullptr;
};

/// What follows a declared name: type [:= value]
class TLzPlsql_TypedName : public TLzPlsql_Node {
 public:
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TLz_TypeName* Datatype = nullptr;
  TLzPlsql_opt_declaration_expr* DefaultValue = nullptr;

 protected:
  using TLzPlsql_Node::TLzPlsql_Node;
  /// The name, filled up to the column of its likes.
  Parts& nameParts(Parts& p, TSourceToken* name, bool right = false) const;
};

enum TLzPlsqlParameterMode : uint8_t { ppmNone = 1, ppmIn, ppmOut, ppmInOut };

namespace plsql {
TLzPlsqlParameterMode ModeOf(const TSourceToken* in, const TSourceToken* out);
}

/// name [IN] [OUT] [NOCOPY] type [:= value]. In `p()` stands a parameter without a name.
class TLzPlsql_ParameterDecl : public TLzPlsql_TypedName {
 public:
  static constexpr uint16_t kNodeType = 283;
  explicit TLzPlsql_ParameterDecl(Owner owner = {}) : TLzPlsql_TypedName(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TLzPlsqlParameterMode Mode() const { return plsql::ModeOf(InToken, OutToken); }
  /// Makes or drops IN and OUT. NOCOPY goes with OUT.
  void SetMode(TLzPlsqlParameterMode mode);

  TSourceToken* ParamNameToken = nullptr;
  TSourceToken* InToken = nullptr;
  TSourceToken* OutToken = nullptr;
  TSourceToken* NocopyToken = nullptr;
};

/// name [IN] type [:= value]
class TLzPlsql_CursorParamDecl : public TLzPlsql_TypedName {
 public:
  static constexpr uint16_t kNodeType = 255;
  explicit TLzPlsql_CursorParamDecl(Owner owner = {}) : TLzPlsql_TypedName(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TSourceToken* ParamNameToken = nullptr;
  TSourceToken* InToken = nullptr;
};

/// Of a record: name type [NOT NULL] [:= value]
class TLzPlsql_FieldDecl : public TLzPlsql_TypedName {
 public:
  static constexpr uint16_t kNodeType = 279;
  explicit TLzPlsql_FieldDecl(Owner owner = {}) : TLzPlsql_TypedName(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool NotNull() const { return NotNullNode; }

  TSourceToken* FieldNameToken = nullptr;
  TLz_DummyNode* NotNullNode = nullptr;
};

/// Of an object type: name type
class TLzPlsql_AttributeDatatype : public TLzPlsql_TypedName {
 public:
  static constexpr uint16_t kNodeType = 257;
  explicit TLzPlsql_AttributeDatatype(Owner owner = {}) : TLzPlsql_TypedName(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* AttributeNameToken = nullptr;
};

namespace plsql {

/// (items) of a cursor, a record or a heading without a body. Laid out they start a line and line up; text has them
/// behind the "(", in its own style. Nothing without the "(".
void EnclosedDeclarationParts(Parts& p, TSourceToken* open, TLz_List* items, TSourceToken* close, ListStyle textStyle);

}  // namespace plsql
}  // namespace vorantis

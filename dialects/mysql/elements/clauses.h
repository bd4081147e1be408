// Clauses that only MySQL has, held by the nodes of all dialects.
#pragma once

#include "nodes/datatypes.h"
#include "nodes/holders.h"

namespace vorantis {

class _TMySQLElement : public TLz_Node {
 protected:
  using TLz_Node::TLz_Node;
};

/// TIMESTAMP [DEFAULT CURRENT_TIMESTAMP] [ON UPDATE NOW()]
class TLz_MySQLTimestampType : public TLz_TypeName {
 public:
  using TLz_TypeName::TLz_TypeName;

  /// Holders: Token1 DEFAULT and Node1 the value, or the tokens of ON UPDATE from Token1 on.
  TLz_List* TimestampAttributes = nullptr;
};

/// What CAST and CONVERT convert to: SIGNED [INTEGER], DECIMAL(10, 2), CHAR(10) CHARSET utf8
class _TMySQLCastTypename : public _TMySQLElement {
 public:
  static constexpr uint16_t kNodeType = 375;
  explicit _TMySQLCastTypename(Owner owner = {}) : _TMySQLElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* SignToken = nullptr;  ///< SIGNED, UNSIGNED
  TSourceToken* TypeToken = nullptr;
  TSourceToken* LeftParenToken = nullptr;
  TSourceToken* LengthToken = nullptr;  ///< or precision
  TSourceToken* CommaToken = nullptr;
  TSourceToken* ScaleToken = nullptr;
  TSourceToken* RightParenToken = nullptr;
  TSourceToken* CharsetToken = nullptr;
  TSourceToken* CharsetNameToken = nullptr;
};

/// USE INDEX (a, b), FORCE KEY FOR ORDER BY (a)
class _TMySQLIndexHint : public _TMySQLElement {
 public:
  static constexpr uint16_t kNodeType = 376;
  explicit _TMySQLIndexHint(Owner owner = {}) : _TMySQLElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* HintToken = nullptr;   ///< USE, IGNORE, FORCE
  TSourceToken* IndexToken = nullptr;  ///< INDEX, KEY
  TLz_DummyNode* ForClause = nullptr;  ///< Token1 to Token3: FOR JOIN, FOR ORDER BY, FOR GROUP BY
  TSourceToken* LeftParenToken = nullptr;
  TLz_List* IndexList = nullptr;  ///< of TLz_Attr
  TSourceToken* RightParenToken = nullptr;
};

/// Behind SELECT: HIGH_PRIORITY STRAIGHT_JOIN
class _TMySQLSelectHints : public _TMySQLElement {
 public:
  static constexpr uint16_t kNodeType = 377;
  explicit _TMySQLSelectHints(Owner owner = {}) : _TMySQLElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* HintList = nullptr;  ///< tokens
};

}  // namespace vorantis

// Clauses whose text is their source, from the first token to the last; their fields say what stands there.
#pragma once

#include "nodes/holders.h"

namespace vorantis {

/// SQL Server: OPTION (FAST 10, MAXDOP 2)
class TLz_MssqlOptionClause : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 98;
  explicit TLz_MssqlOptionClause(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
  void parts(Parts& p) override;

  /// Holders with the words from Token1 on. OPTIMIZE FOR (@a = 1, ..) has IntValue1 kOptimizeFor, and in Node5 such a
  /// holder for each variable.
  TLz_List* HintList = nullptr;
  static constexpr int32_t kOptimizeFor = 99;
};

/// MySQL: ENGINE = x, DEFAULT CHARSET = y, UNION = (t1, t2)
class TLz_MySQLCreateTableOption : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 357;
  explicit TLz_MySQLCreateTableOption(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
  void parts(Parts& p) override;

  TLz_DummyNode* NameNode = nullptr;  ///< Token1 to Token3: its words
  TSourceToken* EqualsToken = nullptr;
  TLz_DummyNode* ValueNode = nullptr;  ///< Token1 the value; of UNION Token1 "(", Node5 the tables, Token2 ")"
};

/// DB2: INCLUDE (c1 INTEGER, c2 CHAR(10))
class TLz_IncludeColumns : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 44;
  explicit TLz_IncludeColumns(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
  void parts(Parts& p) override;

  TLz_List* Columns = nullptr;  ///< holders: Token1 the name, Node1 the type
};

}  // namespace vorantis

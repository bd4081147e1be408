// What only the MS Access grammar makes. They are records: the statements write them.
#pragma once

#include "driver/lzexpression.h"
#include "nodes/selectnodes.h"

namespace vorantis {

/// TRANSFORM aggregate [AS alias] query PIVOT expression
class _TAccessTransform : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 478;
  explicit _TAccessTransform(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TSourceToken* TransformToken = nullptr;
  TLz_ResTarget* ValueTarget = nullptr;
  TLz_SelectStmt* QueryNode = nullptr;
  TSourceToken* PivotToken = nullptr;
  TLzCustomExpression* PivotExpr = nullptr;
};

/// PARAMETERS name type, ..
class _TAccessParameters : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 479;
  explicit _TAccessParameters(Owner owner = {}) : TLz_Node(owner, kNodeType) {}

  TSourceToken* ParametersToken = nullptr;
  TLz_List* ParameterList = nullptr;  ///< of _TMssql_declare_var
};

}  // namespace vorantis

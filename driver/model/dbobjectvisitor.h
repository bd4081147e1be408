// Finds the names of tables, columns and functions in a tree.
#pragma once

#include <unordered_set>
#include <vector>

#include "core/lzbasevisitor.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// Collects the names below a node by what they denote, nested queries included. Each token once, in source order.
class TLzDbObjectVisitor : public TLzVisitorAbs {
 public:
  void Execute(TLz_Node& node);
  void Visit(TSourceToken& token) override;

  TokenRefs TableTokens;  ///< tables and their aliases, also where they qualify a column
  TokenRefs FieldTokens;
  TokenRefs FunctionTokens;

 private:
  std::unordered_set<TSourceToken*> seen_;
};

/// The same names, each with all its tokens; kind by kind.
std::vector<TLzInspectDBObj> CollectDbObjects(TLz_Node& node);

}  // namespace vorantis

#include "nodes/dialect/db2nodes.h"

#include "core/parts.h"
#include "nodes/ddlnodes.h"

namespace vorantis {

void TLz_Db2OrganizeBy::parts(Parts& p) {
  if (!KeySpecList) return TLzSimpleNode::parts(p);
  constexpr int kWords = 4;  // ORGANIZE BY KEY SEQUENCE
  p.tokens(*this, 0, kWords);
  OptionLines(p, KeySpecList);
  p.tokens(*this, kWords);
}

void TLz_Db2CreateTableOptions::parts(Parts& p) {
  p.tokens(*this);
  OptionLines(p, OptionList);
}

}  // namespace vorantis

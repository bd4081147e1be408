#include "nodes/altertable.h"

#include "core/parts.h"
#include "nodes/ddlnodes.h"

namespace vorantis {

void TLzAlterTableOption::parts(Parts& p) {
  if (NodeTokens().Count()) {
    p.tokens(*this, 0, LeadingWords);
  } else {
    p.kw(nullptr, u"add");
  }
  p.kw(NameToken).child(DataType);
  if (Items) p.kw(Items->NodeToken(0));
  if (Elements) {
    ElementParts(p, Elements);
  } else {
    p.list(Items);
  }
  if (Items) p.kw(Items->NodeToken(1));
  p.tokens(*this, LeadingWords);
}

}  // namespace vorantis

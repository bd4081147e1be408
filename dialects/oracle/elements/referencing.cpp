#include "dialects/oracle/elements/referencing.h"

#include "core/parts.h"
#include "nodes/holders.h"

namespace vorantis {

void TLz_OracleReferencingClause::parts(Parts& p) {
  p.kw(KwReferencing);
  for (TLzItem item : ItemsOf(ReferencingItems)) {
    const auto& words = *item.as<TLz_DummyNode>();
    p.kw(words.Token1).kw(words.Token2).child(words.Node1);
  }
}

}  // namespace vorantis

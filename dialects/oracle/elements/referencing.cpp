#include "dialects/oracle/elements/referencing.h"

#include "core/parts.h"
#include "nodes/holders.h"

namespace vorantis {

void TLz_OracleReferencingClause::parts(Parts& p) {
  p.kw(KwReferencing);
  p.within(ReferencingItems, [&] {
    for (TLzItem item : *ReferencingItems) {
      const auto& words = *item.as<TLz_DummyNode>();
      p.within(&words, [&] { p.kw(words.Token1).kw(words.Token2).child(words.Node1); });
    }
  });
}

}  // namespace vorantis

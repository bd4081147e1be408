#include "dialects/oracle/elements/referencing.h"

#include "core/parts.h"
#include "nodes/holders.h"

namespace vorantis {

void TLz_OracleReferencingClause::parts(Parts& p) {
  p.phrase(ReferencingItems, [&] {
    p.kw(KwReferencing).each(ReferencingItems, {.separator = spBlank}, [&](TLzItem item) {
      const auto& words = *item.as<TLz_DummyNode>();
      p.phrase(words.Node1, [&] { p.kw(words.Token1).kw(words.Token2).child(words.Node1); });
    });
  });
}

}  // namespace vorantis

/*
 * Lays out the REFERENCING clause of a trigger: the keyword, then its items separated by blanks,
 * each with its words ahead of the name.
 */
#include "dialects/oracle/elements/referencing.h"

#include "nodes/holders.h"
#include "nodes/phrases.h"

namespace vorantis {

void TLz_OracleReferencingClause::parts(Parts& p) {
  p.phrase(ReferencingItems, [&] {
    p.kw(KwReferencing);
    EachOf<TLz_DummyNode>(p, ReferencingItems, {.separator = spBlank}, [&](const TLz_DummyNode& words) {
      p.phrase(words.Node1, [&] { p.kw(words.Token1).kw(words.Token2).child(words.Node1); });
    });
  });
}

}  // namespace vorantis

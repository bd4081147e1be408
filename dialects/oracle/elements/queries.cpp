#include "dialects/oracle/elements/queries.h"

#include "nodes/sourcerun.h"

namespace vorantis {

void _TOraclePartition_extension_clause::parts(Parts& p) {
  p.kw(PartitionKeyword).kw(ByKeyword).glue().kw(OpenParen).child(PartitionName).list(PartitionColumns).kw(CloseParen);
}

void TLz_PxGranuleClause::parts(Parts& p) {
  p.kw(PxGranuleKeyword).glue().kw(OpenParen).child(GranuleExpr);
  p.kw(FirstComma).kw(FirstName).kw(SecondComma).kw(SecondName).kw(CloseParen);
}

void TLz_FlashbackClause::parts(Parts& p) {
  p.kw(AsKeyword).kw(OfKeyword).kw(VersionsKeyword).kw(BetweenKeyword).kw(ScnKeyword).kw(TimestampKeyword);
  p.child(FirstExpr).kw(AndKeyword).child(SecondExpr);
}

void TLz_SourceClause::parts(Parts& p) {
  if (HasRange()) SourceRun(p, StartToken(), EndToken());
}

}  // namespace vorantis

/*
 * Hands the table properties and the LOB storage within them to Parts, from the outer clause
 * inwards: table properties, column properties, the LOB clause, its parameters.
 */
#include "dialects/oracle/elements/tableproperties.h"

#include "dialects/oracle/elements/phrases.h"
#include "nodes/phrases.h"

namespace vorantis {

using namespace oracle;

// Kind plays no part here: the tokens go out in one fixed order, in which ENABLE and DISABLE share
// the STORAGE IN ROW behind them.
void _TOracleLob_parameters_item::parts(Parts& p) {
  p.kw(EnableToken).kw(DisableToken).kw(StorageToken).kw(InToken).kw(RowToken).kw(ChunkToken).kw(ChunkValue);
  p.kw(PctversionToken).kw(PctversionValue).kw(FreepoolsToken).kw(FreepoolsValue).kw(NocacheToken).kw(CacheToken);
}

void _TOracleLob_Storage_parameters_item::parts(Parts& p) {
  p.kw(TablespaceToken).kw(TablespaceName);
  SideBySide(p, LobParameters);
  p.child(StorageClause);
}

void _TOracleLob_storage_clause::parts(Parts& p) {
  p.phrase(Columns, [&] {
    p.kw(LobToken).kw(LeftParen).list(Columns).kw(RightParen).kw(StoreToken).kw(AsToken).kw(SegmentName);
    p.phrase(Parameters, [&] { p.kw(ParamsLeftParen).child(Parameters).kw(ParamsRightParen); });
  });
}

void _TOraclecolumn_properties::parts(Parts& p) { p.child(LobStorage); }

void _TOracleCreate_table_properties::parts(Parts& p) {
  p.kw(CacheToken).child(ParallelClause);
  // Only a laid-out text gives each column property a line of its own.
  if (p.isLaidOut()) return LineByLine(p, ColumnProperties);
  SideBySide(p, ColumnProperties);
}

}  // namespace vorantis

#include "dialects/oracle/elements/materializedviews.h"

#include "dialects/oracle/elements/phrases.h"
#include "nodes/phrases.h"

namespace vorantis {

using namespace oracle;

void _TOracleCreate_mv_refresh_option::parts(Parts& p) {
  p.kw(KwFast).kw(KwComplete).kw(KwForce).kw(KwOn).kw(KwDemand).kw(KwCommit);
  p.phrase(StartWithExpr, [&] { p.kw(KwStart).kw(KwWith).child(StartWithExpr); }).kw(KwPrimary).kw(KwKey).kw(KwRowid);
  p.phrase(NextExpr, [&] { p.kw(KwNext).child(NextExpr); }).kw(KwUsing);
  EachOf<TLz_DummyNode>(p, RollbackSegments, {.separator = spBlank}, [&](TLz_DummyNode& words) { words.parts(p); });
}

void _TOracleCreate_mv_refresh::parts(Parts& p) {
  p.phrase(RefreshOptions, [&] { p.kw(KwNever).kw(KwRefresh).list(RefreshOptions, {.separator = spBlank}); });
}

void _TOracleCreateMaterializedViewStmt::parts(Parts& p) {
  p.kw(KwCreate).kw(KwMaterialized).kw(KwView).child(ViewName);
  OwnLine(p, AliasClause);
  if (KwOf) p.phrase(ObjectTypeName, [&] { p.line().kw(KwOf).child(ObjectTypeName); });
  if (PrebuiltTokens.front()) p.line();
  for (TSourceToken* word : PrebuiltTokens) p.kw(word);
  OwnLine(p, PhysicalProperties);
  if (CacheToken) p.line().kw(CacheToken);
  OwnLine(p, ParallelClause);
  if (KwBuild) p.line().kw(KwBuild).kw(BuildMode);
  OwnLine(p, UsingIndexClause);
  OwnLine(p, RefreshClause);
  if (KwFor) p.line().kw(KwFor).kw(KwUpdate);
  if (KwEnableDisable) p.line().kw(KwEnableDisable).kw(KwQuery).kw(KwRewrite);
  p.line().kw(KwAs);
}

void _TOracleCreatematerializedviewlog_option::parts(Parts& p) {
  p.child(PhysicalAttributes).child(LoggingClause).kw(KwTablespace).kw(TablespaceName).kw(CacheToken);
}

void _TOracleCreatematerializedviewlog_withoption::parts(Parts& p) {
  p.kw(KwObject).kw(KwId).kw(KwPrimary).kw(KwKey).kw(KwRowid).kw(KwSequence);
  p.phrase(WithColumns, [&] { p.kw(LeftParen).list(WithColumns).kw(RightParen); });
}

void _TOracleCreateMaterializedViewLogStmt::parts(Parts& p) {
  p.kw(KwCreate).kw(KwMaterialized).kw(KwView).kw(KwLog).kw(KwOn).child(MasterTable);
  if (LogOptions) {
    p.line().within(LogOptions, [&] {
      for (TLzItem option : *LogOptions) OwnLine(p, option.node());
    });
  }
  OwnLine(p, ParallelClause);
  if (KwWith) p.phrase(WithOptions, [&] { p.line().kw(KwWith).list(WithOptions, {.separator = spBlank}); });
  if (KwValues) p.line().kw(KwNewValuesMode).kw(KwNew).kw(KwValues);
}

}  // namespace vorantis

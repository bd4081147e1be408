#include "dialects/oracle/elements/organization.h"

#include "core/lzfmtopt.h"
#include "dialects/oracle/elements/phrases.h"
#include "driver/model/selectstatement.h"
#include "nodes/phrases.h"
#include "nodes/sourcerun.h"

namespace vorantis {

using namespace oracle;

void _TOracleMapping_table_clause::parts(Parts& p) { p.kw(MappingToken).kw(TableToken); }

void _TOracleIndex_org_overflow_clause::parts(Parts& p) {
  p.kw(IncludingToken).kw(IncludingColumn).kw(OverflowToken).child(SegmentAttributes);
}

void _TOracleIndex_org_table_clause_item::parts(Parts& p) {
  p.kw(KeywordToken).kw(ValueToken).child(MappingTable).child(Overflow);
}

void _TOracleIndex_org_table_clause::parts(Parts& p) { LineByLine(p, Items); }

void _TOracleOpaque_format_spec::parts(Parts& p) {
  TSourceToken* last = Tokens.LastSolidToken();
  if (last) LinedRun(p, Tokens[0]->IsSolid() ? Tokens[0] : Tokens[0]->NextSolidToken(1), last);
}

void _TOracleDirectory_location::parts(Parts& p) {
  if (DirectoryName) p.kw(DirectoryName).glue().kw(ColonToken).glue();
  p.kw(FileName);
}

void _TOracleExternal_data_properties::parts(Parts& p) {
  p.kw(DefaultToken).kw(DirectoryToken).kw(DirectoryName);
  if (AccessToken) p.line().kw(AccessToken).kw(ParametersToken);
  if (UsingToken) NestedStatement(p.line().kw(UsingToken).kw(ClobToken), SubStatement, ClobToken, LocationToken);
  if (OpaqueFormat) {
    p.line().kw(ParamsLeftParen).line(GlobalFmtOpt.IndentSize).child(OpaqueFormat).line().kw(ParamsRightParen);
  }
  p.phrase(Locations, [&] {
    p.line().kw(LocationToken).kw(LocationLeftParen).list(Locations, ListStyle::Stacked()).kw(LocationRightParen);
  });
}

int _TOracleExternal_data_properties::AnalyzeNode(TCustomSqlStatement* statement) {
  return Query ? NestAnew(statement, SubStatement, Query) : 0;
}

void _TOracleExternal_table_clause::parts(Parts& p) {
  p.kw(LeftParen).kw(TypeToken).kw(AccessDriver).line(1).child(DataProperties).line().kw(RightParen);
  if (RejectToken) p.line().kw(RejectToken).kw(LimitToken).kw(RejectLimit);
}

void _TOraclePhysical_properties::parts(Parts& p) {
  p.kw(OrganizationToken).kw(HeapToken).kw(IndexToken).child(SegmentAttributes).child(IndexOrgTable);
  p.kw(ExternalToken).child(ExternalTable);
  p.phrase(ClusterColumns,
           [&] { p.kw(ClusterToken).kw(ClusterName).kw(ClusterLeftParen).list(ClusterColumns).kw(ClusterRightParen); });
}

}  // namespace vorantis

#include "dialects/oracle/elements/queries.h"

#include <utility>

#include "driver/analysis/analysis.h"
#include "nodes/sourcerun.h"
#include "nodes/tokenspan.h"

namespace vorantis {

void _TOraclePartition_extension_clause::parts(Parts& p) {
  p.phrase(PartitionName ? static_cast<TLz_Node*>(PartitionName) : PartitionColumns, [&] {
    p.kw(PartitionKeyword).kw(ByKeyword).glue().kw(OpenParen).child(PartitionName).list(PartitionColumns);
    p.kw(CloseParen);
  });
}

void TLz_OracleTableSample::parts(Parts& p) {
  p.phrase(SampleExpr, [&] {
    p.kw(PartitionToken).kw(PartitionByToken).kw(PartitionOpenParen).child(SampleExpr).kw(PartitionCloseParen);
  });
  p.phrase(SecondExpr, [&] {
    p.kw(SampleToken).kw(BlockToken).kw(SampleOpenParen).child(SecondExpr).kw(SampleCloseParen);
    p.phrase(SeedExpr, [&] { p.kw(SeedToken).kw(SeedOpenParen).child(SeedExpr).kw(SeedCloseParen); });
  });
}

void TLz_PxGranuleClause::parts(Parts& p) {
  p.kw(PxGranuleKeyword).glue().kw(OpenParen).child(GranuleExpr);
  p.kw(FirstComma).kw(FirstName).kw(SecondComma).kw(SecondName).kw(CloseParen);
}

int TLz_PxGranuleClause::AnalyzeNode(TCustomSqlStatement* statement) {
  AnalyzeOperand(GranuleExpr, statement, eltableFuncArg);
  return 0;
}

void TLz_FlashbackClause::parts(Parts& p) {
  p.phrase(FirstExpr, [&] {
    p.kw(AsKeyword).kw(OfKeyword).kw(VersionsKeyword).kw(BetweenKeyword).kw(ScnKeyword).kw(TimestampKeyword);
    p.child(FirstExpr).kw(AndKeyword).child(SecondExpr);
  });
}

int TLz_FlashbackClause::AnalyzeNode(TCustomSqlStatement* statement) {
  for (TLz_Node* point : {FirstExpr, SecondExpr}) AnalyzeOperand(point, statement, eltableFuncArg);
  return 0;
}

void TLz_ModelClause::parts(Parts& p) {
  if (HasRange()) LinedRun(p, StartToken(), EndToken());
}

void TLz_XmlTableArguments::parts(Parts& p) {
  if (!HasRange()) return;
  TSourceToken* first = StartToken();
  int depth = 0, columnIndent = 0;
  for (TSourceToken *token = first, *next; token != EndToken(); token = next) {
    next = token->NextSolidToken(1);
    depth += (token->TokenCode == '(') - (token->TokenCode == ')');
    if (depth != 1 || token == StartToken() || token->TokenCode == '.') continue;
    const bool isColumns = !columnIndent && IsWord(next, u"columns");
    if (columnIndent ? token->TokenCode != ',' : !isColumns && !IsWord(next, u"passing")) continue;
    TouchingRun(p, std::exchange(first, next), token);
    p.line(1 + columnIndent);
    if (isColumns) columnIndent = static_cast<int>(next->GetText().size()) + 1;
  }
  TouchingRun(p, first, EndToken());
}

}  // namespace vorantis

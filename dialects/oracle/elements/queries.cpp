#include "dialects/oracle/elements/queries.h"

#include <utility>

#include "driver/analysis/analysis.h"
#include "driver/lzyacclib.h"
#include "nodes/sourcerun.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

constexpr int kPassing = 290;  // TK_PASSING, a code that no scanner gives

/// The first of these words that is no name and stands in no inner parentheses, or the ")" that ends the span.
TSourceToken* FindWord(const TokenSpan& span, std::initializer_list<std::u16string_view> words) {
  const TSourceToken* before = nullptr;
  int depth = 0;
  for (TSourceToken* token : span) {
    if (depth == 0 && before && !IsSign(before, u"(.,") && IsAnyOf(token->GetText(), words)) return token;
    depth += IsSign(token, u"(") - IsSign(token, u")");
    before = token;
  }
  return span.Last;
}

}  // namespace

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

/// Has the grammar read the values, from PASSING on.
void TLz_XmlTableArguments::ReadValues(TCustomSqlStatement* statement) {
  const TokenSpan source = SourceOf(*this);
  TSourceToken* const passing = FindWord(source.Behind(source.First), {u"passing"});
  if (passing == source.Last) return;
  TSourceToken* const behind = FindWord(source.Behind(passing), {u"columns", u"returning"});

  auto* reader = statement->Make<TCustomSqlStatement>(statement->Vendor());
  reader->SourceTokens.SetRange(*passing->OwnerList, passing->PosInList, behind->PosInList - passing->PosInList);
  const int16_t code = std::exchange(passing->TokenCode, kPassing);
  const bool isRead = reader->ParseTokens() == 0;
  passing->TokenCode = code;
  if (!isRead) return;
  PassingToken = passing;
  PassedValues = As<TLz_List>(reader->RootNode);
  BehindValues = behind;
}

/// A query among the values may have an XMLTABLE of its own, and so on. Those too far inside stay unread.
int TLz_XmlTableArguments::AnalyzeNode(TCustomSqlStatement* statement) {
  constexpr int kDeepest = 8;
  if (TLzCustomParser::Inside::Depth >= kDeepest) return 0;
  const TLzCustomParser::Inside inside;
  if (!PassedValues) ReadValues(statement);
  AnalyzeNodeList(PassedValues, statement, eltableFuncArg);
  return 0;
}

void TLz_XmlTableArguments::parts(Parts& p) {
  if (!HasRange()) return;
  if (!PassedValues || p.isLaidOut()) return partsFrom(p, StartToken());
  TouchingRun(p, StartToken(), PassingToken->NextSolidToken(-1));
  const auto words = [&] {
    p.line(1).kw(PassingToken);
    if (IsWord(PassingToken->NextSolidToken(1), u"by")) {
      p.kw(PassingToken->NextSolidToken(1)).kw(PassingToken->NextSolidToken(2));
    }
  };
  p.optional(words, {}, [&] { p.list(PassedValues); });
  partsFrom(p, BehindValues);
}

/// What no rule has read, from that token on.
void TLz_XmlTableArguments::partsFrom(Parts& p, TSourceToken* first) {
  const TSourceToken* before = first->NextSolidToken(-1);
  int depth = first != StartToken(), columnIndent = 0;
  for (TSourceToken* token : TokenSpan{first, EndToken()}) {
    const bool isColumns = !columnIndent && IsWord(token, u"columns");
    const bool startsLine = columnIndent ? before->TokenCode == ',' : isColumns || IsWord(token, u"passing");
    if (startsLine && depth == 1 && before != StartToken() && before->TokenCode != '.') {
      if (token != first) TouchingRun(p, first, token->NextSolidToken(-1));
      p.line(1 + columnIndent);
      if (isColumns) columnIndent = static_cast<int>(token->GetText().size()) + 1;
      first = token;
    }
    depth += (token->TokenCode == '(') - (token->TokenCode == ')');
    before = token;
  }
  TouchingRun(p, first, EndToken());
}

}  // namespace vorantis

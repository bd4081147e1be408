#include "nodes/fromnodes.h"

#include "nodes/phrases.h"

namespace vorantis {

TSourceToken* TLz_TableRef::CollectionKeyword() const {
  TSourceToken* word = Clauses().WrapperToken;
  return DbVendor == DbVOracle || IsWord(word, u"table") ? word : nullptr;
}

bool TLz_TableRef::ParenListFlag() const {
  if (DbVendor == DbVAccess && AliasClause && TargetColumns) return true;
  return DbVendor != DbVOracle && Clauses().ParenList;
}

TSourceToken* TLz_TableSample::Method(std::u16string_view word) {
  const TokenSpan source = SourceOf(*this);
  TSourceToken* second = source.After(source.First);
  return IsWord(second, word) ? second : nullptr;
}

void TLz_TableSample::parts(Parts& p) {
  const TokenSpan source = SourceOf(*this);
  if (!p.writesText() || !SampleExpr || !source.First) return TLzSimpleNode::parts(p);
  TSourceToken* repeatable = nullptr;
  for (TSourceToken* token : source) {
    if (IsWord(token, u"repeatable")) repeatable = token;
  }
  TSourceToken* const method = source.After(source.First);
  p.phrase(SampleExpr, [&] {
    p.kw(source.First).kw(method).kw(source.After(method)).child(SampleExpr);
    if (!repeatable) return void(p.kw(source.Last));
    p.kw(repeatable->NextSolidToken(-1));
    p.phrase(SecondExpr, [&] { p.kw(repeatable).kw(source.After(repeatable)).child(SecondExpr).kw(source.Last); });
  });
}

void TLz_JoinQual::parts(Parts& p) {
  p.phrase(UsingColumns, [&] {
    p.tokens(*this).condition(OnCondition);
    EnclosedList(p, UsingColumns);
  });
}

TSourceToken* TLz_JoinExpr::JoinHintToken() const {
  for (TSourceToken* word : NodeTokens()) {
    if (IsWord(word, u"loop", u"hash", u"merge", u"remote")) return word;
  }
  return nullptr;
}

void TLz_JoinExpr::parts(Parts& p) {
  if (JoinKind == jkParenthesis) {
    p.kw(NodeToken(0), u"(").child(LeftOperand).kw(NodeToken(1), u")").child(AliasClause);
  } else {
    p.phrase(RightOperand, [&] { p.tokens(*this).child(RightOperand).child(JoinQual); });
  }
}

}  // namespace vorantis

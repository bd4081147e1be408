#include "nodes/fromnodes.h"

#include "nodes/phrases.h"

namespace vorantis {

TableClauses& TLz_TableRef::MakeClauses() {
  if (!clauses_) clauses_ = MakeRecord<TableClauses>();
  return *clauses_;
}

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

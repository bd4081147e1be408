#include "nodes/alias.h"

#include "nodes/phrases.h"

namespace vorantis {

TSourceToken* TLz_AliasClause::firstNameToken() {
  if (!HasRange()) return AliasNameToken;
  return AsToken ? AsToken->NextSolidToken(1) : StartToken();
}

void TLz_AliasClause::parts(Parts& p) {
  if (HasAs) p.kw(AsToken, u"as");
  if (HasRange()) {
    TokenRun(p, firstNameToken(), AliasNameToken);
    // (a, b), or the (NOLOCK) of old scripts
    if (AliasNameToken != EndToken()) TokenRun(p, AliasNameToken->NextSolidToken(1), EndToken());
  } else {
    p.kw(AliasNameToken);
    EnclosedList(p, ColumnNameList);
  }
}

std::u16string TLz_AliasClause::GetAliasText() {
  if (!OverrideText().empty()) return OverrideText();
  std::u16string text;
  for (TSourceToken* token = firstNameToken(); token;) {
    text += token->GetText();
    token = token == AliasNameToken ? nullptr : token->NextSolidToken(1);
  }
  return text;
}

}  // namespace vorantis

#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "dialects/oracle/script/script.h"
#include "dialects/oracle/tokencodes.h"

namespace vorantis::oracle {
namespace {

/// A password is what touches in the source, whatever tokens that gives: 1stSecret. Answers the token behind it.
TSourceToken* KeepPassword(TSourceToken* token) {
  for (; token && token->IsSolid() && !IsOneOf(token, ',', ';'); token = token->OwnerList->After(token)) {
    token->Flags |= tfAsWritten;
  }
  return token && !token->IsSolid() ? token->NextSolidToken(1) : token;
}

/// IDENTIFIED BY new [REPLACE old]; of GRANT one for each user.
void KeepPasswords(TSourceToken& by) {
  TSourceToken* before = &by;
  if (IsOneOf(After(before), TC_VALUES) && IsOneOf(before->NextSolidToken(2), TC_STRING)) return;
  do before = KeepPassword(before->NextSolidToken(1));
  while (IsOneOf(before, ',', TC_REPLACE));
}

/// &v12 , a: the client may put "--" in the place of the variable, where it can be no name. That of &own..t, &x := 1
/// and FROM &tab t is one.
bool MaySwitchLineOff(const TSourceToken& lineBreak) {
  const TSourceToken* variable = &lineBreak;
  do variable = variable->OwnerList->After(variable);
  while (variable && !variable->IsSolid() && variable->TokenKind != tkLineBreak);
  const std::u16string_view text = variable ? variable->GetText() : std::u16string_view();
  if (!text.starts_with(u'&') || text.find(u"..") != text.npos) return false;
  const TSourceToken *before = Before(variable), *next = After(variable);
  if (!next || BreaksLineBefore(*next) || (TouchInSource(*variable, *next) && !IsOneOf(next, ','))) return false;
  if (IsOneOf(before, TC_AND, TC_OR, TC_WHERE)) return IsName(next);  // AND, and below it &v12 a = 1
  return !DemandsName(before) && !IsOneOf(before, '(', TC_ORACLE_CONCATENATION) && !IsOneOf(next, TC_ASSIGN);
}

/// Keywords that the scanner passes on as names.
void FixName(TSourceToken& word) {
  TSourceToken* next = word.NextSolidToken(1);
  if (IsOneOf(next, TC_ORACLE_STORAGE) && SameTextIgnoreCase(word.GetText(), u"reuse")) {
    word.TokenCode = TC_ORACLE_REUSE;
  } else if (IsOneOf(next, TC_BY) && SameTextIgnoreCase(word.GetText(), u"identified")) {
    if (!(word.Flags & tfAsWritten)) KeepPasswords(*next);
  }
}

}  // namespace

const TokenCodes& LandmarkCodes() {
  static constexpr TokenCodes kCodes = CodesOf({TC_LINE_BREAK, ';', '/', TC_NOT, TC_FOR, TC_IDENTIFIER});
  return kCodes;
}

void FixOracleTokens(TCustomVorantisParser&, const TokenLandmarks& landmarks) {
  for (TSourceToken* token : landmarks) {
    if (token->Marks & tmNoSql) continue;
    switch (token->TokenCode) {
      case TC_LINE_BREAK:
        if (MaySwitchLineOff(*token)) token->Marks |= tmNoSql;  // and so the statement stays as it is written
        break;
      case TC_NOT:
        if (IsOneOf(After(token), TC_ORACLE_DEFERRABLE)) token->TokenCode = TC_ORACLE_NOT_BEFORE_DEFERRABLE;
        break;
      case TC_FOR:
        if (IsOneOf(After(token), TC_ALL, TC_DIRECT_LOAD)) token->TokenCode = TC_ORACLE_FOR_BEFORE_ALL;
        break;
      case TC_IDENTIFIER:
        FixName(*token);
        break;
      default:
        break;
    }
  }
}

}  // namespace vorantis::oracle

#include "core/adjacency.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "dialects/db2/script/script.h"
#include "dialects/db2/tokencodes.h"
#include "nodes/tokenspan.h"

namespace vorantis::db2 {
namespace {

/// WITH UR. In WITH rs AS (..), WITH rs (a) AS (..), and anywhere else, the word is a name.
void BuildIsolationLevel(TSourceToken& level) {
  TSourceToken* with = level.NextSolidToken(-1);
  if (IsOneOf(with, TC_WITH) && !IsOneOf(After(&level), TC_AS, '(')) {
    with->TokenCode = TC_DB2_WITH_BEFORE_ISOLATION;
  } else {
    level.TokenCode = TC_IDENTIFIER;
    level.TokenKind = tkIdentifier;
  }
}

void BuildAttribute(const TSourceToken& word) {
  TSourceToken* before = word.NextSolidToken(-1);
  if (IsOneOf(before, TC_NOT)) before->TokenCode = TC_DB2_NOT_BEFORE_ATTRIBUTE;
}

/// USER name USING: the word is no name or password, and no piece of one.
bool IsUsingBehindName(const TSourceToken& word) {
  return IsOneOf(&word, TC_DB2_USING) && IsOneOf(Before(Before(&word)), TC_DB2_USER) &&
         !word.OwnerList->Before(&word)->IsSolid();
}

/// CONNECT TO db USER name USING password: no option changes the case of a name or a password, whether or not the
/// statement is ever parsed. Behind an empty line stands neither. The result is the place of its last token.
int KeepCredentials(TSourceToken& connect) {
  bool isCredential = false;
  TSourceToken* word = &connect;
  for (auto* next = word->NextSolidToken(1); next && !next->IsTerminator(); next = word->NextSolidToken(1)) {
    if (SourceBreaksBefore(*next) > 1 && !IsOneOf(word, TC_DB2_USER, TC_DB2_USING)) break;
    word = next;
    if (isCredential && !IsUsingBehindName(*word)) word->Flags |= tfAsWritten;
    isCredential = isCredential || IsOneOf(word, TC_DB2_USER, TC_DB2_USING);
  }
  const TSourceToken* end = word->NextSolidToken(1);
  if (isCredential && end && end->IsDelimiter() && After(end) && TouchInSource(*end, *After(end))) {
    connect.Marks |= tmNoSql;  // in a password "@" ends nothing
  }
  return word->PosInList;
}

/// Not the CONNECT BY of a query.
bool IsConnectCommand(const TSourceToken* word) { return IsOneOf(word, TC_CONNECT) && !IsWord(After(word), u"by"); }

}  // namespace

const TokenCodes& LandmarkCodes() {
  static constexpr TokenCodes kCodes =
      WithStarts(CodesOf({';', TC_DB2_RR, TC_DB2_RS, TC_DB2_CS, TC_DB2_UR, TC_DB2_ENFORCED, TC_DB2_THREADSAFE,
                          TC_DB2_LABEL, TC_BIND_VARIABLE, TC_CONNECT}));
  return kCodes;
}

void BuildTokens(TCustomVorantisParser&, const TokenLandmarks& landmarks) {
  int connectEnd = -1;
  for (TSourceToken* token : landmarks) {
    if (token->PosInList > connectEnd && IsConnectCommand(token)) connectEnd = KeepCredentials(*token);
    if (IsOneOf(token, TC_DB2_RR, TC_DB2_RS, TC_DB2_CS, TC_DB2_UR)) BuildIsolationLevel(*token);
    if (IsOneOf(token, TC_DB2_ENFORCED, TC_DB2_THREADSAFE)) BuildAttribute(*token);
    if (IsOneOf(token, TC_DB2_LABEL)) token->Flags |= tfName;
    if (IsOneOf(token, TC_BIND_VARIABLE)) token->ObjectKind = lokLocalVariable;
  }
}

}  // namespace vorantis::db2

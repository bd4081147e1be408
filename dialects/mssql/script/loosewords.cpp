#include "dialects/mssql/script/loosewords.h"

#include "dialects/common/neighbours.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql {
namespace {

/// The scanner reserves some words that the server does not.
bool MayBeName(const TSourceToken& word) {
  if (word.TokenKind != tkKeyword) return word.TokenKind == tkIdentifier;
  const TSourceToken* before = Before(&word);
  if (IsOneOf(before, '.') || IsOneOf(After(&word), '.')) return true;
  if (IsWord(before, u"event") || IsOneOf(Before(before), TC_MSSQL_XML)) return false;  // NOTIFICATION, COLLECTION
  return IsWord(&word, u"authenticate", u"collection", u"ddl", u"name", u"notification", u"notifications", u"offset",
                u"ownership", u"preceding", u"showplan", u"throw", u"tracking", u"unbounded");
}

}  // namespace

bool IsKindOfObject(const TSourceToken* word) {
  while (IsWord(word, u"clustered", u"nonclustered", u"unique")) word = After(word);
  return IsWord(word, u"availability", u"broker", u"column", u"columnstore", u"cryptographic", u"event", u"external",
                u"federation", u"json", u"materialized", u"resource", u"search", u"security", u"selective",
                u"sensitivity", u"sequence", u"server", u"spatial", u"vector", u"workload");
}

LooseWords::LooseWords(const TSourceToken& first)
    : altersDatabase_(IsOneOf(&first, TC_ALTER) && IsOneOf(After(&first), TC_DATABASE)),
      hasColumns_(IsOneOf(After(&first), TC_MSSQL_SCHEMA)) {}

void LooseWords::Read(TSourceToken& token) {
  depth_ += IsOneOf(&token, '(') - IsOneOf(&token, ')');
  hasColumns_ |= IsOneOf(&token, TC_SELECT, TC_WHERE) || (IsOneOf(&token, TC_AS) && !inOptions_);
  inOptions_ |= IsOneOf(&token, TC_WITH);
  inSettings_ |= altersDatabase_ && IsOneOf(&token, TC_SET);
  if (MayBeName(token)) token.Flags |= IsKeyword(token) ? tfKeyword : tfName;
}

/// (SIZE = 1) LOG ON .., WITH INIT, FORMAT and SET RECOVERY SIMPLE
bool LooseWords::IsKeyword(const TSourceToken& word) const {
  const TSourceToken *before = Before(&word), *next = After(&word);
  if (hasColumns_ || IsOneOf(before, '.', '=') || IsOneOf(next, '.')) return false;
  if (IsOneOf(next, '=') || IsOneOf(before, ')')) return true;
  if (depth_ > 0) return IsOneOf(before, '(') && IsOneOf(Before(before), TC_WITH);
  return inSettings_ || (inOptions_ && IsOneOf(before, TC_WITH, ','));
}

}  // namespace vorantis::mssql

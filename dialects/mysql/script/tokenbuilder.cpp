#include <algorithm>

#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "dialects/mysql/script/script.h"
#include "dialects/mysql/tokencodes.h"
#include "nodes/tokenspan.h"

namespace vorantis::mysql {
namespace {

/// shop.order: a word that touches a dot is a name, whichever word it is.
void TakeAsName(TSourceToken* word) {
  if (!word || word->TokenCode == TC_MYSQL_LABEL || word->TokenCode == TC_UNRECOGNISED) return;
  if (word->TokenKind != tkKeyword && word->TokenKind != tkIdentifier) return;
  word->TokenCode = TC_IDENTIFIER;
  word->TokenKind = tkIdentifier;
}

/// A few words that the scanner has as reserved ones may be the names of tables, whose case counts.
bool MayBeName(const TSourceToken& word) {
  const bool isKindOfObject = IsOneOf(Before(&word), TC_CREATE, TC_ALTER, TC_DROP);
  switch (word.TokenCode) {
    case TC_DATABASE:
      return !isKindOfObject;
    case TC_MYSQL_CONTAINS:
      return !IsOneOf(After(&word), TC_MYSQL_SQL);
    case TC_MYSQL_OPTION:
      return !IsOneOf(Before(&word), TC_CHECK) && !IsWord(Before(&word), u"grant");
    case TC_MYSQL_DELIMITER:
    case TC_MYSQL_LABEL:
      return true;
    default:
      return IsWord(&word, u"soname") || (IsWord(&word, u"schema") && !isKindOfObject);
  }
}

/// TRUE, CURRENT_DATE: values that the grammar reads as names.
bool IsValue(const TSourceToken& word) {
  return IsOneOf(&word, TC_MYSQL_TRUE, TC_MYSQL_FALSE, TC_MYSQL_CURRENT_TIME, TC_MYSQL_CURRENT_TIMESTAMP) ||
         IsWord(&word, u"current_date", u"current_user", u"localtime", u"localtimestamp", u"utc_date", u"utc_time",
                u"utc_timestamp");
}

/// \g, \! ls: wherever it stands, it is for the client program. \N is a value, and C:\tmp a path.
void ReadBackslash(TSourceToken& backslash) {
  const TSourceToken* next = backslash.OwnerList->After(&backslash);
  if (next && next->IsSolid() && next->GetText().size() == 1 && next->GetText() != u"N") backslash.Marks |= tmNoSql;
}

/// SELECT SQL_NO_CACHE a: the grammar knows some of these options, and reads the others as it does those. DISTINCT is
/// one of them when it stands behind another.
void ReadSelectOptions(const TSourceToken& select) {
  const auto isKnown = [](const TSourceToken* word) {
    return IsWord(word, u"all", u"distinct", u"distinctrow", u"high_priority", u"sql_big_result",
                  u"sql_calc_found_rows", u"straight_join");
  };
  const auto isOther = [](const TSourceToken* word) {
    return IsWord(word, u"sql_buffer_result", u"sql_cache", u"sql_no_cache", u"sql_small_result") &&
           IsModifier(*word) && !IsOneOf(After(word), TC_FROM);
  };
  TSourceToken* const first = select.NextSolidToken(1);
  for (TSourceToken* word = first; isKnown(word) || isOther(word); word = word->NextSolidToken(1)) {
    if (isKnown(word) && (word == first || !IsWord(word, u"all", u"distinct", u"distinctrow"))) continue;
    word->TokenCode = TC_MYSQL_BIG_RESULT;
    word->TakeAsKeyword();
  }
}

/// INSERT IGNORE t: the grammar has no such words, and would take this one for the table.
void RejectModifier(const TSourceToken& verb) {
  TSourceToken* word = verb.NextSolidToken(1);
  const bool isKnown = verb.TokenCode == TC_INSERT
                           ? IsWord(word, u"low_priority", u"delayed", u"high_priority", u"ignore")
                       : verb.TokenCode == TC_UPDATE ? IsWord(word, u"low_priority", u"ignore")
                                                     : IsWord(word, u"low_priority", u"quick", u"ignore");
  const bool opensColumns = verb.TokenCode == TC_INSERT && IsOneOf(After(word), '(');
  if (isKnown && !opensColumns && IsModifier(*word)) word->TokenCode = TC_UNRECOGNISED;
}

}  // namespace

const TokenCodes& LandmarkCodes() {
  static constexpr TokenCodes kCodes = WithStarts(
      CodesOf({'.', ';', TC_MYSQL_USER_DELIMITER, TC_UNRECOGNISED, TC_IDENTIFIER, TC_SELECT, TC_INSERT, TC_UPDATE,
               TC_DELETE, TC_DATABASE, TC_MYSQL_CONTAINS, TC_MYSQL_OPTION, TC_MYSQL_DELIMITER, TC_MYSQL_LABEL,
               TC_MYSQL_TRUE, TC_MYSQL_FALSE, TC_MYSQL_CURRENT_TIME, TC_MYSQL_CURRENT_TIMESTAMP}));
  return kCodes;
}

void BuildTokens(TCustomVorantisParser&, const TokenLandmarks& landmarks) {
  for (TSourceToken* token : landmarks) {
    if (token->TokenCode == '.') {
      TakeAsName(token->OwnerList->Before(token));
      TakeAsName(token->OwnerList->After(token));
    } else if (token->TokenCode == TC_UNRECOGNISED) {
      if (token->GetText() == u"\\") ReadBackslash(*token);
    } else if (token->TokenKind != tkKeyword) {  // it stands behind a dot
      continue;
    } else if (token->TokenCode == TC_SELECT) {
      ReadSelectOptions(*token);
    } else if (IsOneOf(token, TC_INSERT, TC_UPDATE, TC_DELETE)) {
      RejectModifier(*token);
    } else if (MayBeName(*token)) {
      token->Flags |= tfName;
    } else if (IsValue(*token)) {
      token->TakeAsKeyword();
      token->ObjectKind = lokConstant;
    } else if (IsWord(token, u"schema")) {  // CREATE SCHEMA is CREATE DATABASE
      token->TokenCode = TC_DATABASE;
    }
  }
}

}  // namespace vorantis::mysql

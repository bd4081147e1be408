#include "dialects/common/statementstarts.h"

#include <algorithm>

#include "core/adjacency.h"
#include "core/tokentext.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "driver/lzdbcmds.h"

namespace vorantis {
namespace {

bool IsSetOperator(const TSourceToken* token) { return IsOneOf(token, TC_UNION, TC_EXCEPT, TC_INTERSECT, TC_MINUS); }

/// What follows ON DELETE and ON UPDATE in a foreign key. Dialects have codes of their own for these words, or none.
bool IsReferentialAction(const TSourceToken* token) { return IsWord(token, u"cascade", u"no", u"restrict", u"set"); }

/// CREATE VIEW v WITH SCHEMABINDING AS (SELECT ..)
bool IsOptionOfBody(const TSourceToken* word) {
  return IsWord(word, u"encryption", u"recompile", u"schemabinding", u"view_metadata");
}

/// %open%, {open}: a program is going to put a text there.
bool IsFilledIn(const TSourceToken& word, const TSourceToken* before) {
  return before && (MustTouch(*before, &word) || (IsSign(before, u"{") && TouchInSource(*before, word)));
}

/// t.update, SCHEMA::open, but not the line behind a name that is being typed: `select a.` and then `update t ..`.
bool IsPartOfName(const TSourceToken& word, const TSourceToken* before) {
  if (GoesOnWithName(word) || IsFilledIn(word, before)) return true;
  return IsOneOf(before, '.') && (IsName(&word) || !StartsLine(word));
}

/// UPDATE SET a = 1, INSERT (a) VALUES (1), as a MERGE has them
bool IsActionOfMerge(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  return IsOneOf(&word, TC_UPDATE) ? IsOneOf(next, TC_SET) : IsOneOf(&word, TC_INSERT) && IsOneOf(next, '(', TC_VALUES);
}

/// Of Oracle: INSERT ALL INTO t VALUES (1) INTO u VALUES (2) SELECT a, INSERT FIRST WHEN b = 1 THEN
bool InsertsIntoSeveral(const TSourceToken& insert) {
  const TSourceToken* next = After(&insert);
  return insert.DbVendor() == DbVOracle && IsWord(next, u"all", u"first") && IsOneOf(After(next), TC_INTO, TC_WHEN);
}

}  // namespace

TokenCodes StatementStarts::CodesToRead(TDbVendor vendor, std::initializer_list<int> more) {
  TokenCodes codes = CodesOf({'(', ')', ';', TC_WITH, TC_VALUES});
  for (const TSqlCmd& row : TLzSqlCmds::Rows(vendor)) codes[row.FirstCode] = true;
  for (int code : more) codes[code] = true;
  return codes;
}

void StatementStarts::Read(TSourceToken& token) {
  switch (token.TokenCode) {
    case '(':
      if (depth_++ == 0 && OpensWhatIsNeeded(token)) needs_ = Needs::kNothing;
      break;
    case ')':
      if (depth_) --depth_;
      break;
    case ';':
      if (EndsStatement(token)) Close();
      break;
    default:
      if (depth_ == 0) ReadWord(token);
  }
}

void StatementStarts::ReadWord(TSourceToken& token) {
  const int code = token.TokenCode;
  if (code == TC_VALUES) {
    if (needs_ == Needs::kSource) needs_ = Needs::kNothing;
  } else if (code == TC_WITH) {
    if (IsCommonTableExpression(token)) ReadWith(token);
  } else if (BringsWhatIsNeeded(code) || (inMerge_ && IsActionOfMerge(token))) {
    Open(token);
  } else if (const TSourceToken* before = Before(&token); IsOneOf(before, TC_AS, TC_THEN) && MayGoOnWith(token)) {
    // The body of a view or a routine, which belongs to it, or a name. DROP SEQUENCE has no row.
    if (HasRow(token) || code == TC_DROP) Open(token);
  } else if (!IsPartOfName(token, before) && !IsOneOf(before, TC_FOR) && Starts(token, before)) {
    token.Marks |= StartsStatementMark;
    inMerge_ = false;
    Open(token);
  }
}

/// Behind AS or THEN: CREATE VIEW v AS SELECT, MERGE .. WHEN MATCHED THEN UPDATE; but not SELECT a AS, and below it
/// another statement.
bool StatementStarts::MayGoOnWith(const TSourceToken& word) const {
  static constexpr TokenCodes kData = CodesOf({TC_SELECT, TC_INSERT, TC_UPDATE, TC_MERGE});
  if (!kData[open_] || IsName(&word)) return true;
  return !IsOneOf(&word, TC_SELECT) && (IsOneOf(Before(&word), TC_THEN) || !StartsLine(word));
}

void StatementStarts::ReadWith(TSourceToken& with) {
  const bool isSource = needs_ == Needs::kSource && vendor_ != DbVMssql;  // INSERT INTO t WITH c AS (..) SELECT
  if (!isSource && !IsOneOf(Before(&with), TC_AS, TC_FOR, TC_RETURN)) {
    if ((open_ == TC_CREATE || open_ == TC_ALTER) && IsOptionOfBody(After(&with))) return;
    with.Marks |= StartsStatementMark;
    inMerge_ = false;
    open_ = TC_WITH;
  }
  needs_ = Needs::kMainWord;
}

bool StatementStarts::Starts(const TSourceToken& token, const TSourceToken* before) const {
  switch (token.TokenCode) {
    case TC_CREATE:
      return true;
    case TC_SELECT:
      return !IsSetOperator(IsOneOf(before, TC_ALL, TC_DISTINCT) ? Before(before) : before);
    case TC_UPDATE:
    case TC_DELETE:  // ON DELETE CASCADE, unlike SET NOCOUNT ON DELETE t
      return !(IsOneOf(before, TC_ON) && IsReferentialAction(After(&token)));
    case TC_ALTER:
    case TC_DROP:
      if (IsOneOf(before, TC_OR) || (EndsAlteredName(before) && !IsOneOf(After(&token), TC_TABLE))) return false;
      return open_ != TC_ALTER || HasRow(token);  // ALTER TABLE t ALTER COLUMN a DROP MASKED
    case TC_RENAME:
      return HasRow(token) && !EndsAlteredName(before);  // ALTER INDEX i RENAME TO j
    default:
      return HasRow(token);
  }
}

void StatementStarts::Open(const TSourceToken& token) {
  open_ = token.TokenCode;
  inMerge_ |= open_ == TC_MERGE;
  const bool inserts = (open_ == TC_INSERT && !inMerge_) || open_ == TC_REPLACE;
  needs_ = open_ == TC_UPDATE ? Needs::kSet : Needs::kNothing;
  if (inserts) needs_ = InsertsIntoSeveral(token) ? Needs::kQuery : Needs::kSource;
}

void StatementStarts::Close() {
  open_ = depth_ = 0;
  inMerge_ = false;
  needs_ = Needs::kNothing;
}

bool StatementStarts::HasRow(const TSourceToken& token) const { return TLzSqlCmds::FindRow(&token, vendor_); }

bool StatementStarts::EndsAlteredName(const TSourceToken* last) {
  if (!last || StartsStatement(*last)) return false;
  const TSourceToken* before;
  while ((before = Before(last)) && (before->TokenCode == '.' || last->TokenCode == '.')) last = before;
  return IsOneOf(Before(before), TC_ALTER);
}

bool StatementStarts::OpensWhatIsNeeded(const TSourceToken& parenthesis) const {
  if (needs_ == Needs::kMainWord) return IsMainQueryInParentheses(parenthesis);
  if (needs_ != Needs::kSource || !IsOneOf(After(&parenthesis), TC_SELECT, TC_WITH, '(')) return false;
  const TSourceToken* before = Before(&parenthesis);  // a query may be the target, too, or say how many rows
  return !IsOneOf(before, TC_INSERT, TC_INTO) && !IsWord(before, u"top");
}

bool StatementStarts::BringsWhatIsNeeded(int code) const {
  switch (needs_) {
    case Needs::kMainWord:
      return code == TC_SELECT || code == TC_INSERT || code == TC_UPDATE || code == TC_DELETE || code == TC_MERGE;
    case Needs::kSource:
      return code == TC_SELECT || code == TC_EXEC || code == TC_EXECUTE;
    case Needs::kQuery:
      return code == TC_SELECT;
    case Needs::kSet:
      return code == TC_SET;
    default:
      return false;
  }
}

bool BeginsParagraph(const TSourceToken& word) {
  if (!FollowsEmptyLine(word)) return false;
  if (IsOneOf(&word, '(')) return !IsOneOf(Before(&word), '(') && IsQueryInParentheses(&word);
  return IsOneOf(&word, TC_CREATE, TC_WITH, TC_SELECT) || TLzSqlCmds::FindRow(&word, word.DbVendor());
}

bool IsMistypedVerb(const TSourceToken& word) {
  static constexpr std::u16string_view kVerbs[] = {u"alter",    u"begin",  u"call", u"commit", u"create", u"declare",
                                                   u"delete",   u"drop",   u"exec", u"fetch",  u"grant",  u"if",
                                                   u"insert",   u"merge",  u"open", u"print",  u"revoke", u"select",
                                                   u"truncate", u"update", u"while"};
  if (!IsName(&word)) return false;
  return std::ranges::any_of(kVerbs, [&](std::u16string_view verb) { return IsMistyped(word.GetText(), verb); });
}

bool StartsBelowGrant(const TSourceToken& word) {
  const TSourceToken *before = Before(&word), *next = After(&word);
  const bool isInGrant = IsOneOf(before, ',') || IsWord(before, u"grant", u"revoke", u"deny");
  return isInGrant && IsOneOf(&word, TC_SELECT, TC_INSERT, TC_UPDATE) && FollowsEmptyLine(word) &&
         !IsOneOf(next, ',', '(', TC_ON, TC_TO, TC_FROM) && !IsWord(next, u"all", u"any", u"table");
}

const TSourceToken& SimpleEnds::Of(const TSourceToken& first) {
  if (last_ && first.PosInList <= last_->PosInList) return *last_;
  last_ = &first;
  for (const TSourceToken* next; !EndsStatement(*last_) && (next = After(last_)) && !StartsStatement(*next);) {
    last_ = next;
  }
  return *last_;
}

}  // namespace vorantis

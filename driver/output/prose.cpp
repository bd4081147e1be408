#include "driver/output/prose.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/model/phrases.h"
#include "driver/output/text.h"
#include "driver/parserfactory.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

bool EndsPhrase(const TSourceToken& token) {
  const TSourceToken* next = token.NextSolidToken(1);
  return !next || next->IsTerminator() || !TouchInSource(token, *next);
}

/// Of a sentence, unlike the dot in a.b
bool IsPunctuation(const TSourceToken& sign) { return IsSign(&sign, u".,:;!?-") && EndsPhrase(sign); }

/// TODO, NOTE: in SQL Server the ":" is a part of the word
bool IsTag(std::u16string_view word) {
  if (word.ends_with(u':')) word.remove_suffix(1);
  return SameTextIgnoreCase(word, u"fixme") || SameTextIgnoreCase(word, u"note") || SameTextIgnoreCase(word, u"todo");
}

/// Open points: none. In SQL the word before such a colon is a label, which begins a statement.
bool HasHeading(const TSourceToken& first) {
  int words = 0;
  for (const TSourceToken* token = &first; token; token = token->NextSolidToken(1)) {
    if ((token != &first && BreaksLineBefore(*token)) || IsWord(token, u"begin", u"as")) return false;
    const std::u16string_view text = token->GetText();  // "points:" is one token in SQL Server, ": none" in Oracle
    const size_t colon = text.find(u':');
    words += colon > 0;
    if (IsData(*token) || (colon == text.npos && !IsPlainWord(*token))) return false;
    if (colon != text.npos && (words > 1 || IsTag(first.GetText()))) {
      const bool endsPhrase = colon + 1 < text.size() ? text[colon + 1] == u' ' : EndsPhrase(*token);
      return endsPhrase && !IsWord(token->NextSolidToken(1), u"begin", u"for", u"loop", u"repeat", u"while", u"=");
    }
  }
  return false;
}

/// A note that begins like SQL begins with an English verb, and so the rest is English, too: words that SQL has no use
/// for, and that hardly anybody gives to a table.
bool IsEnglish(const TSourceToken& word) {
  return IsWord(&word, u"are", u"but", u"can", u"has", u"here", u"must", u"please", u"regards", u"should", u"that",
                u"the", u"their", u"these", u"they", u"this", u"too", u"which", u"will", u"you", u"your");
}

/// Such words hold a statement together, and are rare in prose.
bool JoinsSql(const TSourceToken& word) {
  return IsWord(&word, u"as", u"case", u"exec", u"select", u"from", u"into", u"join", u"set", u"table", u"values",
                u"where");
}

/// The signs of http://wiki.example.org, of which some dialects take the first for a part of the word
bool BeginsAddress(const TSourceToken& signs) {
  const TSourceToken* word = signs.OwnerList->Before(&signs);
  const bool isLabel = word && word->GetText().ends_with(u':');
  return signs.GetText().starts_with(isLabel ? u"//" : u"://");
}

/// What tells a line of prose from one of SQL.
struct Line {
  explicit Line(const TSourceToken& first);

  int words = 0;
  int signs = 0;  ///< between the words, but for those of a sentence
  bool isEnglish = false, isSql = false, isList = false, holdsLink = false;
  const TSourceToken *last = nullptr, *lastWord = nullptr, *next = nullptr;
};

Line::Line(const TSourceToken& first) {
  constexpr int kMostSigns = 3;
  int signsBehind = 0;  // the last word
  for (next = &first; next && signs <= kMostSigns && (!last || !BreaksLineBefore(*next));
       next = next->NextSolidToken(1)) {
    last = next;
    isList |= IsSign(last, u",");
    holdsLink |= BeginsAddress(*last);
    if (IsPlainWord(*last) || last->TokenKind == tkNumber) {
      signs += std::exchange(signsBehind, 0);
      isSql |= words && JoinsSql(*last);
      const bool isUser = IsWord(last, u"will") && IsWord(lastWord, u"from", u"to", u"user");
      isEnglish |= IsEnglish(*last) && !isUser;
      lastWord = last;
      ++words;
    } else if (IsData(*last)) {
      ++signs;
    } else if (words && (!IsPunctuation(*last) || last->IsTerminator())) {
      ++signsBehind;
    }
  }
}

/// CREATE INDEX i ON dbo., CREATE OR ALTER PROC dbo. and COMMENT ON COLUMN t. end with half a name.
bool IsCommand(const TSourceToken& first, const TSourceToken& last) {
  if (IsWord(&first, u"create") && CreatesUnit(first)) return true;
  const TSqlCmd* row = TLzSqlCmds::FindRow(&first, first.DbVendor());
  return row && (!row->Words.empty() || MarkPhrasesAndCountOthers(first, last) < 2);
}

/// Set up the server first. Delete old orders by hand! Unlike the half of a name: select a, t.
bool IsSentence(const TSourceToken& first, const Line& line) {
  if (line.signs && (line.isSql || IsWord(line.lastWord, u"the"))) return false;  // IF x > 3 THE
  if (line.isEnglish) return line.words > 1 && 2 * line.signs <= line.words;
  if (line.isSql || line.isList || line.signs || line.words < 4 || !IsSign(line.last, u".!?")) return false;
  return !IsCommand(first, *line.last);
}

/// In the body of a routine, unlike the branch of an IF, and what stands below half a statement
bool StartsAmongOthers(const TSourceToken& first, const TSyntaxErrorArray& errors) {
  if (!(first.Marks & StartsStatementMark) || errors.HasOneAt(first)) return false;
  const TSourceToken* word = first.NextSolidToken(-1);
  while (word && !(word->Marks & StartsStatementMark) && !IsWord(word, u"begin", u"else")) {
    word = word->NextSolidToken(-1);
  }
  return !IsWord(word, u"else", u"if", u"while");
}

/// Unlike another line in the middle of a statement, (5 rows affected) and *** new *** go on with no SQL.
bool MayBeApart(const TSourceToken& first, const TCustomSqlStatement& statement) {
  const TSourceToken* next = first.NextSolidToken(1);
  if (IsPlainWord(first)) {
    const bool starts = &first == statement.GetFirstToken() || StartsAmongOthers(first, statement.SyntaxErrors());
    const bool opensBlock = IsWord(&first, u"begin") && IsWord(next, u"catch", u"try");  // BEGIN TRY TRY
    if (opensBlock || IsWord(&first, u"create", u"declare", u"function", u"values")) return false;
    return starts && !HasBodyOfUnit(first);
  }
  return IsSign(&first, u"(") ? next && next->TokenKind == tkNumber : !IsSign(&first, u"),");
}

/// delete old stuff: words that no parse gets through and no phrase has.
bool IsUnread(const TSourceToken& first, const Line& line, const TSyntaxErrorArray& errors) {
  const int fewest = IsPlainWord(first) || !errors.size() ? 3 : 2;  // IF a, and in the next line = 0 THEN
  if (line.signs || line.isSql || line.words < fewest) return false;
  const bool isDefinition = IsWord(&first, u"alter", u"drop");
  if (isDefinition && TLzSqlCmds::FindRow(&first, first.DbVendor())) return false;  // unlike drop old tables
  bool fails = false, failsAtStart = false;
  for (const TSyntaxError& error : errors) {
    (error.IsAt(first) ? failsAtStart : fails) |= error.Line == first.LineNo;
  }
  if (!fails && (isDefinition || (errors.size() && !failsAtStart))) return false;
  return MarkPhrasesAndCountOthers(first, *line.last) >= (fails ? fewest - 1 : fewest);
}

/// Of a list: - ask Bob, unlike START WITH, and in the next lines +1 and +2
bool IsPoint(const TSourceToken& sign) { return IsSign(&sign, u"*-+>") && EndsPhrase(sign); }

/// An empty line, another statement or nothing. UPDATE IGNORE t goes on with its SET, INSERT IGNORE t with its VALUES.
bool EndsStatement(const TSourceToken& first, const Line& line) {
  const TSourceToken* next = line.next;
  if (!next || SourceBreaksBefore(*next) > 1 || (IsPoint(first) && IsPoint(*next))) return true;
  if (IsWord(next, u"begin") || (IsWord(next, u"values") && IsWord(&first, u"insert"))) return false;
  if (IsWord(&first, u"if", u"while") && SourceIndentOf(*next) > SourceIndentOf(first)) return false;  // its branch
  if (IsWord(next, u"set")) return next->Marks & StartsStatementMark;
  return IsPlainWord(*next) && TLzSqlCmds::BeginsSql(next, next->DbVendor());
}

/// Call 555-1234, where a routine would have its name
bool IsPhoneNumber(const TSourceToken& first) {
  const TSourceToken* next = first.NextSolidToken(1);
  return IsWord(&first, u"call") && next && next->TokenKind == tkNumber;
}

/// (1, 2, and in the next line 3)
bool IsListed(const TSourceToken& item) {
  return IsSign(item.NextSolidToken(-1), u"(,") && SourceBreaksBefore(item) == 1;
}

bool IsProse(const TSourceToken& first, const Line& line) {
  const bool isRemark = first.GetText() == u"//";  // in other languages
  if (isRemark || line.holdsLink || IsPhoneNumber(first)) return true;
  return !IsListed(first) && (HasHeading(first) || IsSentence(first, line));
}

bool IsNote(const TSourceToken& first, const TCustomSqlStatement& statement, bool isPart) {
  const Line line(first);
  if (IsProse(first, line)) return true;
  if (IsListed(first) || !MayBeApart(first, statement)) return false;
  const bool isEnded = line.last->IsTerminator() && !isPart;  // in a part the ";" may be one that has been put in
  return !isEnded && EndsStatement(first, line) && IsUnread(first, line, statement.SyntaxErrors());
}

/// A list below a note, or the last line of its paragraph: Best regards, and then a name
bool GoesOnWithNote(const TSourceToken& first) {
  if (IsPoint(first)) return true;
  const Line line(first);
  const bool isLast = !line.next || SourceBreaksBefore(*line.next) > 1;
  return isLast && SourceBreaksBefore(first) == 1 && IsPlainWord(first) && !IsWord(&first, u"end") &&
         !JoinsSql(first) && !line.isSql && !line.signs;
}

/// SEL, or TODO: a word in a line of its own, which the parse has taken for an alias, or for the name of a COMMIT.
const TSourceToken* LoneWord(const TCustomSqlStatement& statement, bool isPart) {
  const TSourceToken *first = statement.GetFirstToken(), *last = statement.SourceTokens.LastSolidToken();
  if (isPart && last != first && last->IsTerminator()) last = last->NextSolidToken(-1);
  if (last == first || last->TokenCode != TC_IDENTIFIER || DemandsOperand(last->NextSolidToken(-1)->TokenCode)) {
    return nullptr;
  }
  const TSourceToken* next = last->NextSolidToken(1);
  const bool isAlias = last->ObjectKind == lokTableAlias || last->ObjectKind == lokFieldAlias;
  const bool isBelow = isAlias && StartsLine(*last) && last->ColumnNo <= first->ColumnNo;
  const bool isAlone = !next || next->IsTerminator() || BreaksLineBefore(*next);
  return isAlone && (isBelow || SourceBreaksBefore(*last) > 1) ? last : nullptr;
}

}  // namespace

Notes NotesIn(const TCustomSqlStatement& statement, bool isRead, bool isPart) {
  const TSourceToken& first = *statement.GetFirstToken();
  if (isRead) {
    const TSourceToken* word = LoneWord(statement, isPart);
    return {word ? std::vector{word->PosInList} : std::vector<int>(), StartsLine(first) && HasHeading(first)};
  }
  const bool isText = !TLzSqlCmds::BeginsSql(&first, first.DbVendor()) && !HasBodyOfUnit(first);
  bool startsLine = StartsLine(first), isNote = false;
  Notes notes{{}, startsLine};
  for (const TSourceToken& token : statement.SourceTokens) {
    startsLine |= token.TokenKind == tkLineBreak;
    if (!token.IsSolid() || !std::exchange(startsLine, false)) continue;
    const bool mayBeSql = TLzSqlCmds::BeginsSql(&token, token.DbVendor());
    isNote = (isNote && !mayBeSql && GoesOnWithNote(token)) || IsNote(token, statement, isPart);
    if (isNote) notes.lines.push_back(token.PosInList);
    notes.isAll &= isNote || (isText && !mayBeSql);
  }
  return notes;
}

bool HoldsSql(const TCustomSqlStatement& text) {
  bool isSql = false;
  for (const TSourceToken& token : text.SourceTokens) {
    if (IsEnglish(token) || IsWord(&token, u"begin", u"end")) return false;  // or a piece of a routine
    isSql |= JoinsSql(token);
  }
  return isSql && IsPlainWord(*text.GetFirstToken());
}

bool EndsInNote(const TCustomSqlStatement& statement) {
  constexpr int kMostWords = 50;
  const TSourceToken *last = statement.SourceTokens.LastSolidToken(), *word = last;
  const TSourceToken* next = last ? last->NextSolidToken(1) : nullptr;
  if (!next || BreaksLineBefore(*next)) return false;
  for (int words = 0; !StartsLine(*word); word = word->NextSolidToken(-1)) {
    if (++words > kMostWords) return false;
  }
  const bool isLogged = SourceBreaksBefore(*word) > 1;                     // 10:22:31 deadlock on update t
  const bool isRow = last->IsTerminator() && TouchInSource(*last, *next);  // 5;Smith;3.50
  return (word->TokenKind == tkNumber && (isLogged || isRow)) || IsProse(*word, Line(*word));
}

bool TakeInRestOfNote(TCustomSqlStatement& statement, const TCustomSqlStatement& next) {
  const bool isEnded = statement.TerminatorToken;  // commit; now check it
  if (!statement.GetErrorCount() && (isEnded || !next.GetErrorCount())) return false;
  const int first = statement.SourceTokens.RangeFirst();
  const int last = next.SourceTokens.RangeFirst() + next.SourceTokens.Count();
  statement.SourceTokens.SetRange(*statement.GetFirstToken()->OwnerList, first, last - first);
  statement.TerminatorToken = next.TerminatorToken;
  statement.SqlStatementType = sstInvalid;
  statement.CopySyntaxErrors(next);
  return true;
}

}  // namespace vorantis

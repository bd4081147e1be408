// How the scanner follows a script through its statements, its command lines and its "/" lines.
#include "core/text.h"
#include "dialects/oracle/lzlexoracle.h"
#include "dialects/oracle/script/sqlplus.h"

namespace vorantis {
namespace {

using Language = oracle::StatementEnd::Language;

bool HasEmptyLine(std::u16string_view lineBreaks) {
  lineBreaks.remove_prefix(lineBreaks.starts_with(LineBreak) ? LineBreak.size() : 1);
  return lineBreaks.find_first_of(LineBreak) != lineBreaks.npos;
}

}  // namespace

void TLzLexerOracle::OnInput() {
  lineStart_ = Next();
  BeginStatement();
}

Lexeme TLzLexerOracle::ReadWatched(const char16_t* start) {
  Lexeme token = Read(start);
  if (HasWordLists()) TakeKindFromLists({start, token.end}, token);
  if (token.code != TC_END_OF_INPUT) Follow({start, token.end}, token);
  return token;
}

/// They change what a word is taken for, not the code by which a grammar reads it.
void TLzLexerOracle::TakeKindFromLists(std::u16string_view word, Lexeme& token) const {
  if (token.kind == tkIdentifier && IsKeyword(word)) {
    token.kind = tkKeyword;
  } else if (token.kind == tkKeyword && IsNotKeyword(word)) {
    token.kind = tkIdentifier;
  }
}

/// Of a statement of SQL only what can end it is looked at.
Lexeme TLzLexerOracle::ReadTerminator(const char16_t* start, Lexeme token) {
  if (!watches_) Follow({start, token.end}, token);
  return token;
}

void TLzLexerOracle::Follow(std::u16string_view text, Lexeme& token) {
  if (within_ == Within::kCommand) return FollowCommand(text, token);
  if (!IsSolid(token)) return;
  if (token.code == '/' && IsAloneOnLine(text.data())) {
    token.marks = tmEndsStatement;
    BeginStatement();
  } else if (within_ == Within::kNothing && BeginCommand(text)) {
    if (!isMisplaced_ && !oracle::IsUnreadLine(text)) token.code = TC_SKIPPED_TEXT;
    token.marks = tmNoSql;
  } else {
    FollowStatement(text, token);
  }
}

// --- Statements ------------------------------------------------------------------------------------------------------

/// What comes next is the first token of something.
void TLzLexerOracle::BeginStatement() {
  within_ = Within::kNothing;
  statement_ = {};
  watches_ = true;
  SingleLineQuotes = singleLineComments_ = false;
}

void TLzLexerOracle::FollowStatement(std::u16string_view text, Lexeme& token) {
  within_ = Within::kStatement;
  if (statement_.Read(token.code, text)) {
    token.marks = tmEndsStatement;
    BeginStatement();
  } else if (statement_.language() == Language::kSql) {
    watches_ = HasWordLists();
  } else if (statement_.language() == Language::kText) {  // as that of a command
    token.marks = tmNoSql;
    SingleLineQuotes = singleLineComments_ = true;
  }
}

/// PL/SQL holds blocks and COMMIT, but no CREATE, and nothing goes on with a unit behind its last END and an empty
/// line.
uint8_t TLzLexerOracle::MarksOfBreaks(std::u16string_view above, int breaks, const char16_t* next) {
  if (within_ != Within::kStatement || statement_.language() == Language::kText) return 0;
  const bool isInUnit = statement_.language() == Language::kPlsql;
  const bool ends = isInUnit ? CreatesRoutine(next) || (breaks > 1 && kLetters(*next) && statement_.IsComplete())
                             : EndsPlainStatement(above, breaks, next) || EndsAboveCommand(above, breaks, next);
  if (!ends) return 0;
  BeginStatement();
  return tmEndsStatement;
}

/// SQL*Plus reads SQL up to an empty line, unless it is told otherwise: SPOOL OFF behind one is a command, even where
/// the statement above has no end.
bool TLzLexerOracle::EndsAboveCommand(std::u16string_view above, int breaks, const char16_t* next) {
  if (breaks <= 1 && !isOver_) return false;
  const std::u16string_view line = CodeOf(above);
  const bool isComment = line.empty() || line.ends_with(u"*/");
  const bool isExec = IsAnyOf({next, SkipWhile(next, IsWordChar)}, {u"exec", u"execute"});  // hardly ever a column
  isOver_ = breaks > 1 ? isExec || (!line.ends_with(u',') && !line.ends_with(u'(')) : isOver_ && isComment;
  const int kind = statement_.kind();
  const bool isQuery = kind == TC_SELECT || kind == TC_WITH, takesSet = kind == TC_UPDATE;
  const bool isChange = kind == TC_INSERT || kind == TC_DELETE || takesSet;
  return isOver_ && (isQuery || isChange) && IsCommandBelow(takesSet, next);
}

/// SET may go on with an UPDATE, START WITH with a query, and a column be called HOST.
bool TLzLexerOracle::IsCommandBelow(bool takesSet, const char16_t* next) const {
  const std::u16string_view word(next, *next == u'@' ? next + 1 : SkipWhile(next, IsWordChar));
  if (word.empty()) return false;  // a comment
  const char16_t* const behind = SkipWhile(word.data() + word.size(), IsBlankOrBreak);
  const std::u16string_view second = NextWord(behind);
  static constexpr CharSet goesOn(u",=.");
  if (goesOn(*behind) || IsAnyOf(second, {u"by", u"from", u"with"})) return false;
  if (SameTextIgnoreCase(word, u"desc") && IsAnyOf(second, {u"", u"nulls"})) return false;  // of ORDER BY
  return !(takesSet && SameTextIgnoreCase(word, u"set")) && oracle::CommandOf(word, second) != oracle::Command::kNone;
}

// --- Commands --------------------------------------------------------------------------------------------------------

/// False when the word begins none. A command or a "/" that shares its line with a statement is read as one, too, so
/// that its error costs no more than the rest of that line.
bool TLzLexerOracle::BeginCommand(std::u16string_view word) {
  oracle::Command command = oracle::IsUnreadLine(word) ? oracle::Command::kWithText : oracle::CommandOf(word, u"");
  if (command == oracle::Command::kWithOptions) command = oracle::CommandOf(word, NextWord(word.data() + word.size()));
  if (command == oracle::Command::kNone && word != u"/") return false;
  within_ = Within::kCommand;
  isMisplaced_ = command == oracle::Command::kNone || !StartsLine(word.data());
  continues_ = false;
  SingleLineQuotes = true;
  singleLineComments_ = command == oracle::Command::kWithText;
  return true;
}

/// A "-" at the end of the line continues the command in the next.
void TLzLexerOracle::FollowCommand(std::u16string_view text, Lexeme& token) {
  if (token.kind == tkLineBreak && (!continues_ || HasEmptyLine(text))) return BeginStatement();
  token.marks = tmNoSql;
  if (isMisplaced_ && token.code == ';') {
    token.marks |= tmEndsStatement;
    return BeginStatement();
  }
  if (token.kind != tkWhitespace) continues_ = IsSolid(token) && TrimRightSpaces(text).ends_with(u'-');
}

/// Empty when something else than a word stands behind the blanks, line breaks and comments.
std::u16string_view TLzLexerOracle::NextWord(const char16_t* at) const {
  while (OpensComment(at = SkipWhile(at, IsBlankOrBreak))) at = *at == u'-' ? SkipLine(at) : BehindComment(at);
  return {at, SkipWhile(at, IsWordChar)};
}

/// From its "/*" on.
const char16_t* TLzLexerOracle::BehindComment(const char16_t* start) const {
  const std::u16string_view rest(start, End());
  const size_t end = rest.find(u"*/", 2);
  return end == rest.npos ? End() : start + end + 2;
}

// --- Lines -----------------------------------------------------------------------------------------------------------

/// Nothing but blanks and comments stands before the place on its line.
bool TLzLexerOracle::StartsLine(const char16_t* at) const {
  while (at != lineStart_ && IsBlank(at[-1])) --at;
  return at == lineStart_ || IsLineBreakChar(at[-1]);
}

/// Nor behind the character.
bool TLzLexerOracle::IsAloneOnLine(const char16_t* at) const {
  if (!StartsLine(at)) return false;
  at = SkipWhile(at + 1, IsBlank);
  while (at[0] == u'/' && at[1] == u'*') at = SkipWhile(BehindComment(at), IsBlank);
  return at == End() || IsLineBreakChar(*at) || OpensComment(at);
}

}  // namespace vorantis

#include "dialects/db2/lzlexdb2.h"

#include <algorithm>

#include "dialects/db2/keywords.h"

namespace vorantis {
namespace {

constexpr KeywordTable kKeywords(db2::Keywords, db2::ReservedWords);

constexpr WordChars kWordChars([](char16_t c) { return IsWordChar(c) && c != u'@'; });
constexpr CharSet kWordStarts([](char16_t c) { return kWordChars(c) && !IsDigit(c); });
constexpr CharSet kLeadingSigns(u"#$");
constexpr CharSet kStringPrefixes(u"NnGgXx");
constexpr CharSet kPlainStarts([](char16_t c) { return kLetters(c) && !kStringPrefixes(c); });
constexpr CharSet kHexDigits(IsHexDigit);

constexpr auto kCharacterKinds = CharacterKinds(tkOperator);
constexpr CharSet kCharacterTokens(u"$%*+-/:<=>@^");
constexpr CharSet kOperatorChars(u"!#$%&*+-./:<=>?@^`|~");
constexpr CharSet kOperandStarts(u"#$&.:?@");  // a=#n, a*.5, a=:b, a=?

constexpr NamedOperator kOperators[] = {{u"->", TC_DB2_ARROW, tkArrow}, {u":=", TC_ASSIGN}};

constexpr Lexicon kLexicon(kKeywords, kWordChars, kPlainStarts, CharSet(u"),;[]"), kCharacterKinds);

Lexeme Terminator(const char16_t* at) { return {at + 1, ';', tkSemicolon}; }

}  // namespace

TLzLexerdb2::TLzLexerdb2(Owner owner) : TLzDialectLexer(kLexicon, kCharacterKinds, owner) { Delimiter = u'@'; }

bool TLzLexerdb2::IsReserved(std::u16string_view word) { return kKeywords.IsReserved(word); }

/// The lexicon knows that "@" and ";" end every token. With another delimiter it is not to be trusted.
void TLzLexerdb2::OnInput() { watches_ = Delimiter != u'@' && Delimiter != u';' && Delimiter != 0; }

Lexeme TLzLexerdb2::ReadWatched(const char16_t* start) {
  return *start == Delimiter || kWordStarts(*start) ? yylex(start) : Read(start);
}

/// !rm -f /tmp/*, echo it's; but neither != 'a nor echo = 'a
bool TLzLexerdb2::IsCommandLine(std::u16string_view line) {
  static constexpr CharSet kOperators(u"=<>");
  if (line.starts_with(u'!')) return !kOperators(line[1]);
  constexpr std::u16string_view kEcho = u"echo ";
  if (!SameTextIgnoreCase(line.substr(0, kEcho.size()), kEcho)) return false;
  return !kOperators(*SkipWhile(line.data() + kEcho.size(), IsBlank));
}

Lexeme TLzLexerdb2::yylex(const char16_t* start) {
  const char16_t c = *start, next = start[1];
  if (c == Delimiter) return Terminator(start);
  if (IsDigit(c)) {
    return StartsHexNumber(start) ? Lexeme{SkipAll(start + 2, kHexDigits), TC_DECIMAL_NUMBER, tkNumber} : Number(start);
  }
  switch (c) {
    case u'.':
      if (next == u'.') return {start + 2, TC_DOUBLE_PERIOD, tkOperator};
      return IsDigit(next) ? Number(start) : Character(start);
    case u'(': {  // a (+) = b
      const char16_t* const sign = SkipWhile(start + 1, IsBlank);
      const char16_t* const close = *sign == u'+' ? SkipWhile(sign + 1, IsBlank) : start;
      return *close == u')' ? Lexeme{close + 1, TC_OUTER_JOIN, tkKeyword} : Character(start);
    }
    case u'\'':
      return String(start);
    case u'"':
      return Quoted(start, u'"', TC_IDENTIFIER, tkDoubleQuotedName);
    case u'-':
      return next == u'-' ? LineComment(start) : Operator(start);
    case u'/':
      return next == u'*' ? BlockComment(start) : Operator(start);
    case u':':
      return HostVariable(start);
    case u'&':
      return Ampersand(start);
    case u'?':
      return QuestionMarkIsParameter ? Lexeme{start + 1, TC_IDENTIFIER, tkQuestionMark} : Operator(start);
    case u'@':
      return Character(start);
    case u'\\':
      return Backslashes(start);
    case u'<':
    case u'{':
    case u'%':
      if (const Lexeme tag = Tag(start); tag.end) return tag;
      break;
    case u'#':
    case u'$': {  // without a letter or digit behind them they are operators
      const char16_t* const end = SkipAll(start, kLeadingSigns);
      if (kWordChars(*end) && *end != Delimiter) return Word(start);
      if (const Lexeme tag = Tag(start); tag.end) return tag;
      return end > start + 1 ? Lexeme{end, TC_OPERATOR, tkOperator} : Operator(start);
    }
    default:
      if (kWordStarts(c)) return Word(start);
  }
  return kOperatorChars(c) ? Operator(start) : Unrecognised(start);
}

/// At a line's end they have the client go on in the next, if there is one. Elsewhere they stand in a path.
Lexeme TLzLexerdb2::Backslashes(const char16_t* start) const {
  const char16_t* const next = SkipWhile(start, [](char16_t c) { return c == u'\\' || IsBlank(c); });
  const char16_t* end = next;
  while (end[-1] != u'\\') --end;
  const bool goesOn = IsLineBreakChar(*next) && *SkipWhile(next, IsBlankOrBreak) != 0;
  if (goesOn) return {end, TC_LINE_BREAK, tkLineContinuation, tmNoSql};
  return {end, TC_UNRECOGNISED, tkOtherCharacter, tmNoSql};
}

/// A backslash takes a quote into the string only where a word goes on behind it: 'it\'s', but 'C:\dir\' and '\'.
Lexeme TLzLexerdb2::String(const char16_t* quote) {
  const char16_t* const onlyBackslash = quote + 3;
  for (;;) {
    const Lexeme found = Quoted(quote, u'\'', TC_STRING, tkString);
    if (found.code != TC_STRING) return found;
    const char16_t behind = *found.end;
    const bool goesOn = behind != Delimiter && behind != u'_' && kWordChars(behind) && !kLeadingSigns(behind);
    if (!goesOn || found.end == onlyBackslash || found.end[-2] != u'\\') return found;
    quote = found.end - 1;
  }
}

/// A name, a keyword, a label with its colon, or a string with its prefix: N'text', X '0F'
Lexeme TLzLexerdb2::Word(const char16_t* start) {
  const char16_t* const end = SkipAll(start + 1, kWordChars);
  if (*end == u':' && Delimiter != u':' && IsLabel(start, end)) return {end + 1, TC_DB2_LABEL, tkKeyword};
  if (end == start + 1 && kStringPrefixes(*start)) {
    if (const char16_t* const quote = SkipWhile(end, IsSpace); *quote == u'\'') return String(quote);
  }
  return LookUp(start, end);
}

/// :name, :1 and COBOL's :ACCT-NO. Anywhere else "-" is a minus.
Lexeme TLzLexerdb2::HostVariable(const char16_t* start) const {
  const char16_t* end = start + 1;
  bool isNamed = false;
  for (; (kBindNameChars(*end) || *end == u'#' || *end == u'-') && *end != Delimiter && !OpensComment(end); ++end) {
    isNamed = isNamed || kBindNameChars(*end);
  }
  return isNamed ? Lexeme{end, TC_BIND_VARIABLE, tkBindVariable} : Operator(start);
}

/// &name and &&name stand for what a script is given.
Lexeme TLzLexerdb2::Ampersand(const char16_t* start) const {
  const char16_t* const name = start + (start[1] == u'&' ? 2 : 1);
  const char16_t* const end = SkipAll(name, kBindNameChars);
  return end > name ? Lexeme{end, TC_IDENTIFIER, tkIdentifier} : Lexeme{name, TC_OPERATOR, tkOperator};
}

Lexeme TLzLexerdb2::Operator(const char16_t* start) const {
  const char16_t c = *start;
  const char16_t* const second = SecondSign(start);
  if (IsComparison(c, *second) && *second != Delimiter) return {second + 1, TC_COMPARISON, tkOperator};
  const char16_t* end = kOperatorChars(start[1]) ? SkipOperator(start, kOperatorChars, kOperandStarts) : start + 1;
  if (c == u'|' && start[1] == u'|') end = start + 2;
  const std::u16string_view sign(start, std::find(start, end, Delimiter));
  return sign.size() == 1 && kCharacterTokens(c) ? Character(start) : OperatorOf(sign, kOperators);
}

}  // namespace vorantis

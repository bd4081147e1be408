/*
 * Splits Oracle SQL and PL/SQL into lexemes. yylex picks a reader by the first character, often
 * with a look at the next, and the reader returns where its lexeme ends, with a code and a kind.
 * Some readers fall back on a plainer reading when their case does not apply: Colon on Operator,
 * Parenthesis on a single character. SingleLineQuotes and singleLineComments_ change where strings
 * and comments may end.
 */
#include "dialects/oracle/lzlexoracle.h"

#include "dialects/oracle/keywords.h"

namespace vorantis {
namespace {

constexpr KeywordTable kKeywords(oracle::Keywords, oracle::ReservedWords);

// Without "@" in a word, emp@db ends at emp, and yylex reads the "@" as a token of its own.
constexpr WordChars kWordChars([](char16_t c) { return IsWordChar(c) && c != u'@'; });
constexpr CharSet kLeadingSigns(u"#$");
constexpr CharSet kVariableChars([](char16_t c) { return kWordChars(c) && IsAscii(c); });

constexpr auto kCharacterKinds = CharacterKinds(tkBitOperator);
constexpr CharSet kOperatorChars(u"!#$%&*+-./:<=>?@\\^`|~");
constexpr CharSet kOperandStarts(u"#$&.:?");  // a=:b, a=&&b, a=?, a=$$plsql_line, a*.5
constexpr CharSet kCharacterTokens(u"!$%*+-./:<=>@^");
constexpr NamedOperator kPairs[] = {
    {u"||", TC_ORACLE_CONCATENATION, tkConcatenation},
    {u":=", TC_ASSIGN, tkKeyword},
    {u"::", TC_OPERATOR},
    {u"..", TC_DOUBLE_PERIOD},
    {u"<<", TC_DOUBLE_LESS, tkShiftLeft},
    {u">>", TC_DOUBLE_GREATER, tkShiftRight},
};

constexpr Lexicon kLexicon(kKeywords, kWordChars, kLetters, CharSet(u"),[]"), kCharacterKinds);

// The brackets pair up by position: "[" is at index 2 of the first string, and index 2 of the
// second is "]". Any other delimiter closes itself.
char16_t PartnerOf(char16_t delimiter) {
  const size_t bracket = std::u16string_view(u"(<[{").find(delimiter);
  return bracket == std::u16string_view::npos ? delimiter : u")>]}"[bracket];
}

/// Behind &name, &&name or &schema..table; nullptr when no name follows the signs.
const char16_t* SkipSubstitution(const char16_t* at) {
  at += at[1] == u'&' ? 2 : 1;
  if (!kVariableChars(*at)) return nullptr;
  while (kVariableChars(*at)) ++at;
  // A dot means that more may belong to the name: for &schema..emp the first loop stops behind
  // schema, and the next one takes ..emp as well.
  if (*at != u'.') return at;
  while (kVariableChars(*at) || *at == u'.' || *at == u'&') ++at;
  return at;
}

}  // namespace

TLzLexerOracle::TLzLexerOracle(Owner owner) : TLzDialectLexer(kLexicon, kCharacterKinds, owner) {}

bool TLzLexerOracle::IsReserved(std::u16string_view word) { return kKeywords.IsReserved(word); }

bool TLzLexerOracle::IsReservedInPlsql(std::u16string_view word) {
  static constexpr KeywordTable kPlsqlKeywords(oracle::Keywords, oracle::PlsqlReservedWords);
  return kPlsqlKeywords.IsReserved(word);
}

Lexeme TLzLexerOracle::yylex(const char16_t* start) {
  const char16_t next = start[1];
  switch (*start) {
    case u'(':
      return Parenthesis(start);
    case u'.':
      if (IsDigit(next)) return Numeral(start);
      return next == u'.' ? Operator(start) : Lexeme{start + 1, u'.', tkPeriod, MarksOfDot(start)};
    case u'\'':
      return Quoted(start, u'\'', TC_STRING, tkString, SingleLineQuotes);
    case u'"':
      return Quoted(start, u'"', TC_IDENTIFIER, tkDoubleQuotedName, SingleLineQuotes);
    case u'-':
      return next == u'-' ? LineComment(start) : Operator(start);
    case u'/':
      return next == u'*' ? Comment(start) : ReadTerminator(start, Operator(start));
    case u';':
      return ReadTerminator(start, Character(start));
    case u':':
      return Colon(start);
    case u'?':
      return QuestionMark(start);
    case u'@':
      return {start + 1, u'@', tkAt, MarksOfSign(start)};
    case u'<':
    case u'{':
    case u'%':
    case u'$':
      if (const Lexeme tag = Tag(start); tag.end) return tag;
      break;
    case u'&': {
      const char16_t* const end = SkipSubstitution(start);
      return end ? Lexeme{end, TC_IDENTIFIER, tkIdentifier} : Operator(start);
    }
    default:
      if (IsDigit(*start)) return Numeral(start);
  }
  // Words come before operators because "#" and "$" belong to both sets, and Word tells
  // $$plsql_unit from a lone sign.
  if (kWordChars(*start)) return Word(start);
  return kOperatorChars(*start) ? Operator(start) : Unrecognised(start);
}

/// 12, 1.5e3, 0x1f, 2f, 1.5d; 1from is two words.
Lexeme TLzLexerOracle::Numeral(const char16_t* start) const {
  if (StartsHexNumber(start)) return HexNumber(start);
  const Lexeme number = Number(start);
  // The suffix counts only when no word goes on behind it: 2f is one number, but in 1from an r
  // follows the f, so the number stays 1.
  const bool hasSuffix = (IsLetter(*number.end, u'd') || IsLetter(*number.end, u'f')) && !kWordChars(number.end[1]);
  return hasSuffix ? Lexeme{number.end + 1, TC_DECIMAL_NUMBER, tkNumber} : number;
}

/// N'text', q'[text]', Nq'[text]', $$plsql_unit; {} for a word like any other. "#" and "$" alone are operators.
Lexeme TLzLexerOracle::Word(const char16_t* start) {
  if (kLeadingSigns(*start)) {
    const char16_t *const signsEnd = SkipWhile(start, kLeadingSigns), *const end = kWordChars.Skip(signsEnd);
    // A name must follow the signs: $$plsql_unit goes on beyond signsEnd, while ## ends right
    // there and becomes an operator.
    if (end != signsEnd) return {end, TC_IDENTIFIER, tkIdentifier, *start == u'#' ? MarksOfSign(start) : uint8_t{}};
    return end == start + 1 && *start == u'$' ? Character(start) : Lexeme{end, TC_OPERATOR, tkOperator};
  }
  // Nq' has to be tested before the next line, which dismisses words without a quote as their
  // second character.
  if (IsLetter(*start, u'n') && IsLetter(start[1], u'q') && start[2] == u'\'') return AlternativelyQuoted(start + 2);
  if (start[1] != u'\'') return {};
  if (IsLetter(*start, u'n')) return Quoted(start + 1, u'\'', TC_STRING, tkString, SingleLineQuotes);
  return IsLetter(*start, u'q') ? AlternativelyQuoted(start + 1) : Lexeme{};
}

/// q'[it's]', q'!it's!'
Lexeme TLzLexerOracle::AlternativelyQuoted(const char16_t* quote) {
  const char16_t* const delimiter = quote + 1;
  const char16_t closer = PartnerOf(*delimiter);
  for (const char16_t* at = delimiter; at != End(); ++at) {
    if (SingleLineQuotes && IsLineBreakChar(*at)) return {at, TC_STRING, tkString};
    // The opening delimiter must not close the text: in q'!'!' the first "!" also has a quote
    // behind it, but the text is the quote between the two.
    if (*at == closer && at[1] == u'\'' && at != delimiter) return {SkipLines(quote, at + 2), TC_STRING, tkString};
  }
  return SingleLineQuotes ? Lexeme{End(), TC_STRING, tkString} : OpenText();
}

/// A hint inside a comment has an end of its own, so that a query with one can be commented out.
Lexeme TLzLexerOracle::Comment(const char16_t* start) {
  if (singleLineComments_) {
    const char16_t* at = start + 2;
    for (; at != End() && !IsLineBreakChar(*at); ++at) {
      if (at[0] == u'*' && at[1] == u'/') return {at + 2, TC_BLOCK_COMMENT, tkBlockComment};
    }
    return {at, TC_STRING, tkString};
  }
  const Lexeme comment = BlockComment(start, u"/*+");
  // A comment that opens a line moves the line's start behind itself, so what follows can still
  // count as first on the line.
  if (StartsLine(start)) lineStart_ = comment.end;
  return comment;
}

/// "(", or the marker of an outer join: (+)
Lexeme TLzLexerOracle::Parenthesis(const char16_t* start) {
  const auto isInside = [this](char16_t c) { return SingleLineQuotes ? IsBlank(c) : IsBlankOrBreak(c); };
  const char16_t* at = SkipWhile(start + 1, isInside);
  if (*at != u'+') return Character(start);
  at = SkipWhile(at + 1, isInside);
  // Blanks around the plus are allowed, but (+1) is no marker: then only the "(" is taken and the
  // rest is read again.
  return *at == u')' ? Lexeme{SkipLines(start, at + 1), TC_OUTER_JOIN, tkKeyword} : Character(start);
}

/// :name, : name, :"name"
Lexeme TLzLexerOracle::Colon(const char16_t* start) {
  const char16_t* const name = SkipWhile(start + 1, IsSpace);
  if (*name == u'"') {
    const auto isInside = [this](char16_t c) { return kVariableChars(c) || (IsLineBreakChar(c) && !SingleLineQuotes); };
    const char16_t* const last = SkipWhile(name + 1, isInside);
    // An empty name, or one with a blank inside, is no bind variable; the code below then finds no
    // name at the quote and returns an operator.
    if (*last == u'"' && last != name + 1) return {SkipLines(start, last + 1), TC_BIND_VARIABLE, tkBindVariable};
  }
  const char16_t* const end = SkipWhile(name, kVariableChars);
  if (name != start + 1 && *end == u'\'') return Operator(start);  // Note: don't
  // A name needs more than "#" and "$". For := both skips stop at the "=", so Operator gets it and
  // finds the pair.
  return end != SkipWhile(name, kLeadingSigns) ? Lexeme{end, TC_BIND_VARIABLE, tkBindVariable} : Operator(start);
}

Lexeme TLzLexerOracle::Operator(const char16_t* start) const {
  const char16_t* const second = SecondSign(start);
  // The two signs may stand apart. Side by side with a third sign behind them, the decision waits
  // until SkipOperator has found the end.
  if (IsComparison(*start, *second) && (second != start + 1 || !kOperatorChars(second[1]))) {
    return {second + 1, TC_COMPARISON, tkOperator};
  }
  const char16_t* end = start + 1;
  if (kOperatorChars(*end)) {
    // Pairs are matched before a longer run is read, so ||-1 gives "||" and leaves the minus for
    // the next lexeme.
    for (const NamedOperator& pair : kPairs) {
      if (pair.text == std::u16string_view(start, 2)) return {start + 2, pair.code, pair.kind};
    }
    end = SkipOperator(start, kOperatorChars, kOperandStarts);
    if (end == start + 2 && IsComparison(start[0], start[1])) return {end, TC_COMPARISON, tkOperator};  // a<=-1
  }
  return end == start + 1 && kCharacterTokens(*start) ? Character(start) : Lexeme{end, TC_OPERATOR, tkOperator};
}

}  // namespace vorantis

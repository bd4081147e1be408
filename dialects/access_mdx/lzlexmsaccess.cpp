#include "dialects/access_mdx/lzlexmsaccess.h"

#include <algorithm>

#include "dialects/access_mdx/accesskeywords.h"

namespace vorantis {
namespace {

constexpr KeywordTable kKeywords(msaccess::Keywords);

constexpr WordChars kWordChars(IsWordChar);
constexpr CharSet kDateChars([](char16_t c) { return kBindNameChars(c) || CharSet(u" -/:")(c); });

constexpr auto kCharacterKinds = CharacterKinds(tkOtherCharacter);
constexpr CharSet kOperatorChars(u"!#$%&*+-./:<=>?@^|~`");
constexpr CharSet kOperandStarts(u"#$.:?@"), kNoChars(u"");
constexpr CharSet kCharacterTokens(u"$%*+-./:<=>@^");  ///< any other sign is an operator, also by itself
constexpr CharSet kSignsBeforeVariable(u"*+-/<=>");
constexpr NamedOperator kOperators[] = {
    {u"<<", TC_DOUBLE_LESS}, {u">>", TC_DOUBLE_GREATER}, {u":=", TC_ASSIGN}, {u"..", TC_DOUBLE_PERIOD}};

constexpr Lexicon kLexicon(kKeywords, kWordChars, kLetters, CharSet(u"(),;]"), kCharacterKinds);

/// Behind the date #1/31/2000 10:00 AM# that begins here; nullptr when none does.
const char16_t* EndOfDate(const char16_t* start) {
  if (*start != u'#') return nullptr;
  const char16_t* last = start + 1;
  while (kDateChars(*last)) ++last;
  return *last == u'#' && last > start + 1 ? last + 1 : nullptr;
}

/// Such a sign is no part of the operator before it: d>#1/31/2000#, a*.5, a&@b, a*@1, a=?
bool StartsOperand(const char16_t& sign) {
  const char16_t next = (&sign)[1];
  if (sign == u'.') return IsDigit(next) && (&sign)[-1] != u'.';  // 1..5
  if (sign == u':') return kBindNameChars(next);
  return sign == u'#' || sign == u'?' || (kWordSigns(sign) && (kLetters(next) || IsDigit(next) || next == u'{'));
}

/// What goes with the next token all the same: a=:b, t.*, a||-b
std::u16string_view OperatorIn(std::u16string_view signs) {
  const size_t size = signs.size();
  if (size < 2) return signs;
  if ((signs.back() == u':' || signs.back() == u'@') && kSignsBeforeVariable(signs[size - 2])) {
    return signs.substr(0, size - 1);
  }
  if (signs == u".*" || signs[0] == u'@' || signs[0] == u'#') return signs.substr(0, 1);
  return signs.starts_with(u"||") ? signs.substr(0, 2) : signs;
}

}  // namespace

TLzLexerMsaccess::TLzLexerMsaccess(Owner owner) : TLzAccessMdxLexer(kLexicon, kCharacterKinds, owner) {}

Lexeme TLzLexerMsaccess::yylex(const char16_t* start) {
  const char16_t c = *start, next = start[1];
  if (IsDigit(c)) {  // a name may begin with a digit: 2ndQuarter
    const Lexeme number = Number(start);
    const char16_t* const end = kWordChars.Skip(start);
    return number.end >= end ? number : Lexeme{end, TC_IDENTIFIER, tkIdentifier};
  }
  switch (c) {
    case u'[':
      return Bracketed(start);
    case u'"':
    case u'\'':
    case u'N':
      return QuotedText(start);
    case u'.':
      return IsDigit(next) ? Number(start) : Operator(start);
    case u'-':
      return next == u'-' ? LineComment(start) : Operator(start);
    case u'/':
      return next == u'*' ? BlockComment(start) : Operator(start);
    case u':':
      return kBindNameChars(next) ? BindVariable(start) : Operator(start);
    case u'?':
      return QuestionMark(start);
    case u'<':
    case u'{':
    case u'%':
    case u'$':
      if (const Lexeme tag = Tag(start); tag.end) return tag;
      break;
    default:
      if (kLetters(c)) return {};
  }
  if (kWordSigns(c)) return Signs(start);
  return kOperatorChars(c) ? Operator(start) : Unrecognised(start);
}

/// [name] ends at its first "]". Behind a query, as Access writes a derived table, the dot parts no names:
/// FROM [SELECT a FROM t]. AS b
Lexeme TLzLexerMsaccess::Bracketed(const char16_t* start) {
  const char16_t* const last = std::find(start, End(), u']');
  if (last == End()) return OpenText();
  const bool isQuery = SameTextIgnoreCase(std::u16string_view(last, End()).substr(1, 5), u". as ");
  return {SkipLines(start, last + (isQuery ? 2 : 1)), TC_IDENTIFIER, tkBracketedName};
}

/// A date, #name, $name, @variable; without a letter behind them the signs are operators.
Lexeme TLzLexerMsaccess::Signs(const char16_t* start) const {
  const bool isVariable = *start == u'@';
  const char16_t* const end = kWordChars.Skip(start);
  if (const char16_t* const date = EndOfDate(start); date && date >= end) return {date, TC_STRING, tkString};
  if (end > SkipWhile(start, kWordSigns)) {
    return isVariable ? Lexeme{end, TC_AT_VARIABLE, tkAtVariable} : Lexeme{end, TC_IDENTIFIER, tkIdentifier};
  }
  return end - start > 2 ? Lexeme{end, TC_OPERATOR, tkOperator} : Operator(start);  // no long row is read twice
}

Lexeme TLzLexerMsaccess::Operator(const char16_t* start) const {
  const char16_t* const last = SecondSign(start);
  const auto endsAt = [](const char16_t* at) { return !kOperatorChars(*at) || StartsOperand(*at) || OpensComment(at); };
  if (IsComparison(*start, *last) && (last > start + 1 || endsAt(last + 1)))
    return {last + 1, TC_COMPARISON, tkOperator};
  const char16_t* end = SkipOperator(start, kOperatorChars, kNoChars);
  if (std::any_of(start + 1, end, StartsOperand)) end = SkipOperator(start, kOperatorChars, kOperandStarts);
  const std::u16string_view sign = OperatorIn({start, end});
  if (sign.size() == 1 && kCharacterTokens(*start)) return Character(start);
  return OperatorOf(sign, kOperators);
}

}  // namespace vorantis

#include "dialects/mssql/lzlexmssql.h"

#include "dialects/mssql/keywords.h"

namespace vorantis {
namespace {

constexpr KeywordTable kKeywords(mssql::Keywords);
constexpr KeywordTable kSystemVariables(mssql::SystemVariables);
constexpr int kXml = kKeywords.Find(u"xml")->Code;

constexpr WordChars kNameChars(IsWordChar);
constexpr CharSet kNameSigns(u"#$@");
constexpr CharSet kNameStarts([](char16_t c) { return IsWordChar(c) && !kNameSigns(c) && !IsDigit(c); });
constexpr CharSet kBindNameChars([](char16_t c) { return IsWordChar(c) && !kNameSigns(c) && c < 128; });

constexpr auto kCharacterKinds = CharacterKinds(tkBitOperator);
constexpr CharSet kOperatorChars(u"!#$%&*+-./:<=>?@^`|");
constexpr CharSet kOperandStarts(u"#$.:@");  // a=@b, a>$5, a*.5
constexpr struct {
  std::u16string_view text;
  uint8_t kind;
  int16_t code;
} kOperators[] = {{u"<<", tkShiftLeft, TC_DOUBLE_LESS},
                  {u">>", tkShiftRight, TC_DOUBLE_GREATER},
                  {u":=", tkOperator, TC_ASSIGN},
                  {u"*=", tkOperator, TC_MSSQL_STAR_EQUAL},
                  {u"=*", tkOperator, TC_MSSQL_EQUAL_STAR}};

constexpr Lexicon kLexicon(kKeywords, kNameChars, kNameStarts, CharSet(u"(),.;]~"), kCharacterKinds);

Lexeme Character(const char16_t* at) { return {at + 1, static_cast<int16_t>(*at), kCharacterKinds[*at]}; }

}  // namespace

TLzLexerMssql::TLzLexerMssql(Owner owner) : TLzCustomLexer(kLexicon, owner) {}

Lexeme TLzLexerMssql::yylex(const char16_t* start) {
  const char16_t next = start[1];
  switch (*start) {
    case u'0':
      if ((next | 32) == u'x') return {SkipWhile(start + 2, IsHexDigit), TC_DECIMAL_NUMBER, tkNumber};
      [[fallthrough]];
    case u'1':
    case u'2':
    case u'3':
    case u'4':
    case u'5':
    case u'6':
    case u'7':
    case u'8':
    case u'9':
    case u'.':
      return Number(start);
    case u'\'':
      return Quoted(start, u'\'', TC_STRING, tkString);
    case u'"':
      return Quoted(start, u'"', TC_IDENTIFIER, tkDoubleQuotedName, SingleLineQuotes);
    case u'{':
      return Quoted(start, u'}', TC_IDENTIFIER, tkBracedName, SingleLineQuotes);
    case u'[':
      return Bracketed(start);
    case u'-':
      return next == u'-' ? Lexeme{SkipLine(start), TC_LINE_COMMENT, tkLineComment} : Operator(start);
    case u'/':
      return next == u'*' ? BlockComment(start) : Operator(start);
    case u':':
      if (next == u':') return {start + 2, TC_MSSQL_DOUBLE_COLON, tkKeyword};
      if (!kBindNameChars(next)) return Operator(start);
      return {SkipWhile(start + 1, kBindNameChars), TC_BIND_VARIABLE, tkBindVariable};
    case u'$':
      return Dollar(start);
    case u'#':
    case u'@':
      return Signs(start);
    default:
      if (kNameStarts(*start)) return Name(start);
      return kOperatorChars(*start) ? Operator(start) : Lexeme{start + 1, TC_UNRECOGNISED, tkKeyword};
  }
}

/// [name], or the datatype [xml]
Lexeme TLzLexerMssql::Bracketed(const char16_t* start) {
  Lexeme name = Quoted(start, u']', TC_IDENTIFIER, tkBracketedName, SingleLineQuotes);
  if (SameTextIgnoreCase({start, name.end}, u"[xml]")) name.code = kXml;
  return name;
}

/// A word whose end says more than its letters; {} for any other.
Lexeme TLzLexerMssql::Name(const char16_t* start) {
  const char16_t* const end = kNameChars.Skip(start + 1);
  const auto is = [start](int i, char16_t letter) { return (start[i] | 32) == letter; };
  switch (*end) {
    case u'\'':  // N'text'
      if (end == start + 1 && is(0, u'n')) return Quoted(end, u'\'', TC_STRING, tkString);
      break;
    case u':':
      if (end[1] == u':') break;  // type::method
      return {end + 1, TC_MSSQL_LABEL, tkKeyword};
    case u';':  // sp_name;2 is the second of several procedures with that name
      if (end < start + 3 || !is(0, u's') || !is(1, u'p') || !IsDigit(end[1])) break;
      return {SkipWhile(end + 1, IsDigit), TC_IDENTIFIER, tkIdentifier};
  }
  return {};
}

/// #t, @x, @@x; without a letter or digit behind them the signs are operators.
Lexeme TLzLexerMssql::Signs(const char16_t* start) {
  const char16_t* const signsEnd = SkipWhile(start, kNameSigns);
  const bool at = *start == u'@';
  if (!kNameChars(*signsEnd)) {
    if (signsEnd - start > 2) return {signsEnd, TC_OPERATOR, tkOperator};
    return at ? Character(start) : Operator(start);
  }
  const char16_t* const end = kNameChars.Skip(signsEnd);
  if (!at) {
    const Lexeme name = Name(start);
    return name.end ? name : Lexeme{end, TC_IDENTIFIER, tkIdentifier};
  }
  const TRWord* system = start[1] == u'@' ? kSystemVariables.Find({start + 2, end}) : nullptr;
  return system ? Lexeme{end, system->Code, tkKeyword} : Lexeme{end, TC_AT_VARIABLE, tkAtVariable};
}

/// $12.50, $action, $(variable of the script)
Lexeme TLzLexerMssql::Dollar(const char16_t* start) {
  if (IsDigit(start[1]) || (start[1] == u'.' && IsDigit(start[2]))) {
    const Lexeme money = Number(start + 1, false);
    if (money.end >= kNameChars.Skip(start + 1)) return money;
  } else if (start[1] == u'(') {
    const char16_t* const end = kNameChars.Skip(start + 2);
    if (end > start + 2 && *end == u')') return {end + 1, TC_IDENTIFIER, tkIdentifier};
  }
  return Signs(start);
}

Lexeme TLzLexerMssql::Operator(const char16_t* start) const {
  const char16_t c = *start;
  if (c == u'<' || c == u'>' || c == u'!') {  // a <= b, also a < = b
    const char16_t* const last = SkipWhile(start + 1, [](char16_t space) { return space == u' '; });
    const bool comparison = *last == u'=' || (*last == u'>' && c != u'>') || (*last == u'<' && c == u'!');
    if (comparison && (last > start + 1 || !kOperatorChars(last[1]))) return {last + 1, TC_COMPARISON, tkOperator};
    if (comparison && (last[1] == u'-' || last[1] == u'+')) return {last + 1, TC_OPERATOR, tkOperator};  // a!=-1
  }
  const char16_t* end = kOperatorChars(start[1]) ? SkipOperator(start, kOperatorChars, kOperandStarts) : start + 1;
  if (c == u'=' && std::u16string_view(start, end) != u"=*") end = start + 1;
  if (c == u'|' && start[1] == u'|') end = start + 2;
  if (end == start + 1) {
    if (c == u'?' && QuestionMarkIsParameter) return {end, TC_IDENTIFIER, tkOperator};
    if (c == u'!' || c == u'#' || c == u'?' || c == u'`') return {end, TC_OPERATOR, tkOperator};
    return Character(start);
  }
  for (const auto& op : kOperators) {
    if (op.text == std::u16string_view(start, end)) return {end, op.code, op.kind};
  }
  return {end, TC_OPERATOR, tkOperator};
}

}  // namespace vorantis

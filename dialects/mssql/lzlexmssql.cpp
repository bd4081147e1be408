#include "dialects/mssql/lzlexmssql.h"

#include "dialects/mssql/keywords.h"

namespace vorantis {
namespace {

constexpr KeywordTable kKeywords(mssql::Keywords);
constexpr KeywordTable kSystemVariables(mssql::SystemVariables);
constexpr int kXml = kKeywords.Find(u"xml")->Code;

constexpr CharSet kNameChars(IsWordChar);
constexpr CharSet kNameSigns(u"#$@");
constexpr CharSet kNameStarts([](char16_t c) { return IsWordChar(c) && !kNameSigns(c) && !IsDigit(c); });
constexpr CharSet kBindNameChars([](char16_t c) { return IsWordChar(c) && !kNameSigns(c) && c < 128; });

constexpr auto kCharacterKinds = CharacterKinds(tkBitOperator);
constexpr CharSet kOperatorChars(u"!#$%&*+-./:<=>?@^`|");
constexpr CharSet kOperandStarts(u"#$.:@");  // a=@b, a>$5, a*.5
constexpr struct {
  std::u16string_view text;
  int kind, code;
} kOperators[] = {{u"<<", tkShiftLeft, TC_DOUBLE_LESS},
                  {u">>", tkShiftRight, TC_DOUBLE_GREATER},
                  {u":=", tkOperator, TC_ASSIGN},
                  {u"*=", tkOperator, TC_MSSQL_STAR_EQUAL},
                  {u"=*", tkOperator, TC_MSSQL_EQUAL_STAR}};

}  // namespace

int TLzLexerMssql::FindKeyword(std::u16string_view word) const {
  const TRWord* keyword = kKeywords.Find(word);
  return keyword ? keyword->Code : 0;
}

int TLzLexerMssql::yylex(TSourceToken& token) {
  const size_t start = next_;
  const char16_t c = At(start);
  if (kNameStarts(c)) return Name(token);
  if (IsDigit(c)) return Number(token);
  switch (c) {
    case u'\r': case u'\n':
      return Found(token, tkLineBreak, TC_LINE_BREAK, SkipLineBreaks(start));
    case u'(': case u')': case u',': case u';': case u']': case u'~':
      return Character(token);
    case u'.':
      return IsDigit(At(start + 1)) ? Number(token) : Character(token);
    case u'\'': case u'"': case u'[': case u'{':
      return Quoted(token, start);
    case u'-':
      if (At(start + 1) != u'-') return Operator(token);
      return Found(token, tkLineComment, TC_LINE_COMMENT, SkipLine(start));
    case u'/':
      if (At(start + 1) != u'*') return Operator(token);
      if (!SkipBlockComment(next_)) return OpenText(token);
      return Found(token, tkBlockComment, TC_BLOCK_COMMENT, next_);
    case u':':
      if (At(start + 1) == u':') return Found(token, tkKeyword, TC_MSSQL_DOUBLE_COLON, start + 2);
      if (!kBindNameChars(At(start + 1))) return Operator(token);
      return Found(token, tkBindVariable, TC_BIND_VARIABLE, SkipWhile(start + 1, kBindNameChars));
    case u'$':
      return Dollar(token);
    case u'#': case u'@':
      return Signs(token);
    default:
      return kOperatorChars(c) ? Operator(token) : Found(token, tkKeyword, TC_UNRECOGNISED, start + 1);
  }
}

int TLzLexerMssql::Character(TSourceToken& token) {
  const char16_t c = At(next_);
  return Found(token, kCharacterKinds[c], c, next_ + 1);
}

/// 'text', N'text', "name", [name], {name}
int TLzLexerMssql::Quoted(TSourceToken& token, size_t quote) {
  const size_t start = next_;
  const char16_t opener = At(quote), closer = opener == u'[' ? u']' : opener == u'{' ? u'}' : opener;
  next_ = quote + 1;
  const bool closed = SkipQuoted(next_, closer, SingleLineQuotes && closer != u'\'');
  if (!closed && At(next_) == 0) return OpenText(token);
  if (!closed || closer == u'\'') return Found(token, tkString, TC_STRING, next_);
  if (closer == u'"') return Found(token, tkDoubleQuotedName, TC_IDENTIFIER, next_);
  if (closer == u'}') return Found(token, tkBracedName, TC_IDENTIFIER, next_);
  const bool isXml = SameTextIgnoreCase(Text(start, next_), u"[xml]");  // the datatype
  return Found(token, tkBracketedName, isXml ? kXml : TC_IDENTIFIER, next_);
}

int TLzLexerMssql::Name(TSourceToken& token) {
  const size_t start = next_, end = SkipWhile(start + 1, kNameChars);
  const std::u16string_view name = Text(start, end);
  switch (At(end)) {
    case u'\'':
      if (name != u"N" && name != u"n") break;
      return Quoted(token, end);
    case u':':
      if (At(end + 1) == u':') break;  // type::method
      return Found(token, tkKeyword, TC_MSSQL_LABEL, end + 1);
    case u';':  // sp_name;2 is the second of several procedures with that name
      if (name.size() < 3 || !SameTextIgnoreCase(name.substr(0, 2), u"sp") || !IsDigit(At(end + 1))) break;
      return Found(token, tkIdentifier, TC_IDENTIFIER, SkipWhile(end + 1, IsDigit));
  }
  const TRWord* keyword = kKeywords.Find(name);
  if (!keyword) return Found(token, tkIdentifier, TC_IDENTIFIER, end);
  if (keyword->Kind == 14) return Found(token, tkKeyword, TC_IDENTIFIER, end);
  return Found(token, keyword->Kind, keyword->Code, end);
}

/// #t, @x, @@x; without a letter or digit behind them the signs are operators.
int TLzLexerMssql::Signs(TSourceToken& token) {
  const size_t start = next_, end = SkipWhile(start, kNameSigns);
  const bool at = At(start) == u'@';
  if (kNameChars(At(end))) return at ? Variable(token) : Name(token);
  if (end - start > 2) return Found(token, tkOperator, TC_OPERATOR, end);
  return at ? Character(token) : Operator(token);
}

/// @name, @@name
int TLzLexerMssql::Variable(TSourceToken& token) {
  const size_t start = next_, end = SkipWhile(start + 1, kNameChars);
  const std::u16string_view name = Text(start, end);
  const TRWord* system = name.starts_with(u"@@") ? kSystemVariables.Find(name.substr(2)) : nullptr;
  if (system) return Found(token, tkKeyword, system->Code, end);
  return Found(token, tkAtVariable, TC_AT_VARIABLE, end);
}

/// 12, 1.5e3, 0x1F
int TLzLexerMssql::Number(TSourceToken& token) {
  if (At(next_) == u'0' && (At(next_ + 1) | 32) == u'x') {
    return Found(token, tkNumber, TC_DECIMAL_NUMBER, SkipWhile(next_ + 2, IsHexDigit));
  }
  const int code = SkipNumber(next_);
  return Found(token, tkNumber, code, next_);
}

/// $12.50, $action, $(variable of the script)
int TLzLexerMssql::Dollar(TSourceToken& token) {
  const size_t start = next_, nameEnd = SkipWhile(start + 1, kNameChars);
  if (IsDigit(At(start + 1)) || (At(start + 1) == u'.' && IsDigit(At(start + 2)))) {
    size_t end = start + 1;
    const int code = SkipNumber(end, false);
    if (end >= nameEnd) return Found(token, tkNumber, code, end);
  } else if (At(start + 1) == u'(') {
    const size_t end = SkipWhile(start + 2, kNameChars);
    if (end > start + 2 && At(end) == u')') return Found(token, tkIdentifier, TC_IDENTIFIER, end + 1);
  }
  return Signs(token);
}

int TLzLexerMssql::Operator(TSourceToken& token) {
  const size_t start = next_;
  const char16_t c = At(start);
  if (c == u'<' || c == u'>' || c == u'!') {  // a <= b, also a < = b
    const size_t last = SkipWhile(start + 1, [](char16_t space) { return space == u' '; });
    const char16_t d = At(last);
    const bool comparison = d == u'=' || (d == u'>' && c != u'>') || (d == u'<' && c == u'!');
    if (comparison && (last > start + 1 || !kOperatorChars(At(last + 1)))) {
      return Found(token, tkOperator, TC_COMPARISON, last + 1);
    }
  }
  size_t end = start + 1;
  if (kOperatorChars(At(end))) end = SkipOperator(start, kOperatorChars, kOperandStarts);
  if (c == u'=' && Text(start, end) != u"=*") end = start + 1;
  if (Text(start, end).starts_with(u"||")) end = start + 2;
  if (end == start + 1) {
    if (c == u'?' && QuestionMarkIsParameter) return Found(token, tkOperator, TC_IDENTIFIER, end);
    if (c == u'!' || c == u'#' || c == u'?' || c == u'`') return Found(token, tkOperator, TC_OPERATOR, end);
    return Character(token);
  }
  for (const auto& op : kOperators) {
    if (Text(start, end) == op.text) return Found(token, op.kind, op.code, end);
  }
  return Found(token, tkOperator, TC_OPERATOR, end);
}

}  // namespace vorantis

#include "driver/lzlexlib.h"

#include <algorithm>

#include "driver/component/syntaxerror.h"

namespace vorantis {
namespace {

bool Contains(const std::vector<std::u16string>& sorted, std::u16string_view word) {
  return std::binary_search(sorted.begin(), sorted.end(), word, ComesBefore);
}

}  // namespace

void TLzCustomLexer::SetInput(std::u16string_view text) {
  if (text.starts_with(u'\uFEFF')) text.remove_prefix(1);
  next_ = text.data();
  end_ = next_ + text.size();
  line_ = {1, next_, false};
  unread_ = {};
  openLines_.clear();
  OnInput();
}

bool TLzCustomLexer::IsKeyword(std::u16string_view word) const { return Contains(KeywordList, word); }
bool TLzCustomLexer::IsNotKeyword(std::u16string_view word) const { return Contains(NotKeywordList, word); }

int TLzCustomLexer::FindKeyword(std::u16string_view word) const {
  const TRWord* keyword = lexicon_.Keywords.Find(word);
  return keyword ? keyword->Code : 0;
}

TokenLandmarks TLzCustomLexer::Scan(TSourceTokenList& tokens, const TokenCodes& landmarkCodes,
                                    const std::function<void(TSourceToken&)>& onToken) {
  TokenLandmarks landmarks;
  tokens.AddWhile([&](TSourceToken& token) {
    if (NextToken(token) == 0) return false;
    if (onToken) {
      onToken(token);
      if (tokens.IsChanged()) throw std::logic_error("a token list was changed while it was made");
    }
    const int code = token.TokenCode;
    if (landmarkCodes[code % landmarkCodes.size()] && (code != TC_IDENTIFIER || token.TokenKind == tkKeyword)) {
      landmarks.Add(&token);
    }
    return true;
  });
  return landmarks;
}

std::u16string_view TLzCustomLexer::NextSolidText() {
  for (;;) {
    if (!watches_) {  // neither blanks nor the keywords among plain words are of interest
      next_ += *next_ == u' ';
      if (lexicon_.Begins(*next_) == tkIdentifier) {
        if (const char16_t* end = lexicon_.InWord.Skip(next_ + 1); !IsBeforeMark(end)) return PassTo(end);
      }
    }
    const Lexeme found = watches_ ? ReadWatched(next_) : Read(next_);
    const std::u16string_view text = PassTo(found.end);
    if (found.code == TC_END_OF_INPUT) return {};
    if (TSourceToken::IsSolid(found.kind, found.code)) return text;
  }
}

bool TLzCustomLexer::IsLabel(const char16_t* word, const char16_t* colon) {
  if (colon[1] == u':' || colon[1] == u'=') return false;  // type::method, a::int, @a:=1
  const std::u16string_view text(word, colon);
  const Lexeme behind = yylex(colon);
  if (!lexicon_.Keywords.Find(text) || behind.code != TC_BIND_VARIABLE) return true;
  if (lexicon_.Keywords.IsReserved(text)) return false;
  const std::u16string_view next(colon + 1, behind.end);  // BEGIN main:BEGIN, BEGIN error:ROLLBACK
  if (lexicon_.Keywords.IsReserved(next) || SameTextIgnoreCase(next, u"begin")) return true;
  while (word != line_.start && IsBlank(word[-1])) --word;
  return word == line_.start || word[-1] == u';';
}

Lexeme TLzCustomLexer::LookUp(const char16_t* word, const char16_t* end) const {
  return WordIn(lexicon_.Keywords, word, end);
}

/// don't, the owner's and O'Brien are words, unlike the start of a text that touches one: N't ', COMMENT's '
bool TLzCustomLexer::IsContraction(const char16_t* word, const char16_t* quote, const char16_t* end) const {
  constexpr std::u16string_view kEndings[] = {u"d", u"ll", u"m", u"re", u"s", u"t", u"ve"};
  const std::u16string_view stem(word, quote), ending(quote + 1, end);
  if (SameTextIgnoreCase(stem, u"o")) return !ending.empty();  // five o'clock
  if (*end == u'\'' || !IsAnyOf(ending, kEndings)) return false;
  return stem == u"I" || (stem.size() > 1 && stem[0] != u'_' && !lexicon_.Keywords.Find(stem));
}

Lexeme TLzCustomLexer::ReadWordBeforeMark(const char16_t* start, const char16_t* end) {
  const char16_t* const behind = *end == u'\'' ? lexicon_.InWord.Skip(end + 1) : end;
  if (behind != end && IsContraction(start, end, behind)) {
    if (*behind == u'\'') return ReadWordBeforeMark(start, behind);  // O'Brien's
    return {behind, TC_IDENTIFIER, tkIdentifier};
  }
  const Lexeme found = yylex(start);
  return found.end ? found : LookUp(start, end);
}

/// Empty lines and the indent of the next line are part of a line break.
Lexeme TLzCustomLexer::ReadLineBreaks(const char16_t* start) {
  if (*start == 0) return EndOfInput(start);
  if (!IsLineBreakChar(*start)) return yylex(start);
  const Line above = line_;
  const char16_t* at = start;
  do {
    PassLineBreak(at);
    at = SkipWhile(at + 1, IsAnyBlank);
  } while (IsLineBreakChar(*at));
  line_.isInToken = false;
  return {at, TC_LINE_BREAK, tkLineBreak, MarksOfBreaks({above.start, start}, line_.number - above.number, at)};
}

void TLzCustomLexer::ReportHere(std::u16string_view message) const {
  if (OnError) OnError(ekLexer, u"unknown", message, Place().LineNo, Place().ColumnNo);
}

Lexeme TLzCustomLexer::EndOfInput(const char16_t* start) {
  // A buffer may end in zeros, but text behind them must not go unread in silence.
  if (const std::u16string_view rest(start, end_); rest.find_first_not_of(u'\0') != rest.npos) {
    unread_ = rest;
    ReportHere(u"U+0000 ends the script");
  }
  end_ = start;
  return {start, TC_END_OF_INPUT, tkOtherCharacter};
}

const char16_t* TLzCustomLexer::SkipLines(const char16_t* from, const char16_t* to) {
  for (; from != to; ++from) {
    if (IsLineBreakChar(*from)) PassLineBreak(from);
  }
  return to;
}

Lexeme TLzCustomLexer::OpenText() {
  openLines_.push_back(line_.number);
  ReportHere(u"token not termincated correctly");
  return {end_, TC_STRING, tkString};
}

Lexeme TLzCustomLexer::Alone(const char16_t* mark) {
  openLines_.push_back(line_.number);
  return {mark + 1, TC_UNRECOGNISED, tkKeyword, tmNoSql};
}

/// Asked at the first line break behind a quote or "/*", and at the end of the script.
bool TLzCustomLexer::OpensNothing(const char16_t* mark, const Line& line) {
  return line_.number == line.number && !line.isInToken &&
         IsCommandLine({SkipWhile(line.start, IsBlank), SkipLine(mark)});
}

Lexeme TLzCustomLexer::Quoted(const char16_t* quote, char16_t closer, int16_t code, uint8_t kind, bool singleLine) {
  const Line first = line_;
  for (const char16_t* at = quote + 1; at != end_; ++at) {
    if (*at == closer) {
      if (*++at != closer) return {at, code, kind};
    } else if (IsLineBreakChar(*at)) {
      if (singleLine) return {at, TC_STRING, tkString};
      if (OpensNothing(quote, first)) return Alone(quote);
      PassLineBreak(at);
    }
  }
  line_ = first;
  return OpensNothing(quote, first) ? Alone(quote) : OpenText();
}

Lexeme TLzCustomLexer::QuotedWithEscapes(const char16_t* quote, int16_t code, uint8_t kind) {
  const Line first = line_;
  for (const char16_t* at = quote + 1; at != end_; ++at) {
    if (*at == *quote) {
      if (*++at != *quote) return {at, code, kind};
      continue;
    }
    if (*at == u'\\' && at + 1 != end_) ++at;
    if (!IsLineBreakChar(*at)) continue;
    if (OpensNothing(quote, first)) return Alone(quote);
    PassLineBreak(at);
  }
  line_ = first;
  return OpensNothing(quote, first) ? Alone(quote) : OpenText();
}

Lexeme TLzCustomLexer::BlockComment(const char16_t* start, std::u16string_view nested) {
  const Line first = line_;
  int depth = 1;
  for (const char16_t* at = start + 2; at != end_; ++at) {
    if (at[0] == u'*' && at[1] == u'/') {
      ++at;
      if (--depth == 0) return {at + 1, TC_BLOCK_COMMENT, tkBlockComment};
    } else if (*at == u'/' && std::u16string_view(at, end_).starts_with(nested)) {
      ++at;
      ++depth;
    } else if (IsLineBreakChar(*at)) {
      if (OpensNothing(start, first)) return Alone(start);
      PassLineBreak(at);
    }
  }
  line_ = first;
  return OpensNothing(start, first) ? Alone(start) : OpenText();
}

Lexeme TLzCustomLexer::Number(const char16_t* at, bool exponent) {
  int16_t code = TC_INTEGER_NUMBER;
  at = SkipWhile(at, IsDigit);
  if (at[0] == u'.' && at[1] != u'.') {
    at = SkipWhile(at + 1, IsDigit);
    code = TC_DECIMAL_NUMBER;
  }
  if (exponent && (*at | 32) == u'e') {
    const bool sign = at[1] == u'+' || at[1] == u'-';
    if (IsDigit(at[1 + sign])) {
      at = SkipWhile(at + 1 + sign, IsDigit);
      code = TC_DECIMAL_NUMBER;
    }
  }
  return {at, code, tkNumber};
}

const char16_t* TLzCustomLexer::SkipOperator(const char16_t* start, const CharSet& operators, const CharSet& starters) {
  static constexpr CharSet keepsSigns(u"~!@#^&|`?$%");
  constexpr int longest = 200;  // or all of +-+-+-... would be read again for each "+"
  const char16_t* at = start + 1;
  bool signsStay = keepsSigns(*start) && start[1] != u'=';  // a!=-1
  for (; at - start < longest && operators(*at) && !starters(*at); ++at) {
    if (OpensComment(at) || StartsPlaceholder(at)) break;
    signsStay |= keepsSigns(*at);
  }
  while (!signsStay && at - start > 1 && (at[-1] == u'+' || at[-1] == u'-')) --at;
  return at;
}

}  // namespace vorantis

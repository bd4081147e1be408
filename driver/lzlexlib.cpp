#include "driver/lzlexlib.h"

#include "driver/syntaxerror.h"

namespace vorantis {
namespace {

bool Contains(const std::vector<std::u16string>& sorted, std::u16string_view word) {
  return std::binary_search(sorted.begin(), sorted.end(), word, [](std::u16string_view a, std::u16string_view b) {
    return CompareTextInvariant(a, b) < 0;
  });
}

}  // namespace

void TLzCustomLexer::SetInput(std::u16string_view text, int32_t firstLine) {
  if (text.starts_with(u'\uFEFF')) text.remove_prefix(1);
  text_ = text;
  unread_ = {};
  next_ = lineStart_ = 0;
  line_ = firstLine;
}

bool TLzCustomLexer::IsKeyword(std::u16string_view word) const { return Contains(KeywordList, word); }
bool TLzCustomLexer::IsNotKeyword(std::u16string_view word) const { return Contains(NotKeywordList, word); }

int TLzCustomLexer::EndOfInput(TSourceToken& token) {
  token.TokenKind = tkOtherCharacter;
  // A buffer may end in zeros, but text behind them must not go unread in silence.
  if (text_.find_first_not_of(u'\0', next_) != text_.npos) {
    unread_ = text_.substr(next_);
    if (OnError) OnError(ekLexer, u"unknown", u"U+0000 ends the script", token.LineNo, token.ColumnNo);
  }
  text_ = text_.substr(0, next_);
  return TC_END_OF_INPUT;
}

int TLzCustomLexer::OpenText(TSourceToken& token) const {
  if (OnError) OnError(ekLexer, u"unknown", u"token not termincated correctly", token.LineNo, token.ColumnNo);
  token.TokenKind = tkString;
  return TC_STRING;
}

bool TLzCustomLexer::SkipQuoted(size_t& i, char16_t closer, bool singleLine) {
  for (; i < text_.size(); ++i) {
    if (text_[i] == closer) {
      if (At(++i) != closer) return true;
    } else if (IsLineBreakChar(text_[i])) {
      if (singleLine) return false;
      PassLineBreak(i);
    }
  }
  return false;
}

bool TLzCustomLexer::SkipBlockComment(size_t& i, std::u16string_view nested) {
  int depth = 1;
  for (i += 2; i < text_.size(); ++i) {
    if (text_[i] == u'*' && At(i + 1) == u'/') {
      ++i;
      if (--depth == 0) return ++i, true;
    } else if (text_[i] == u'/' && text_.substr(i).starts_with(nested)) {
      ++i;
      ++depth;
    } else if (IsLineBreakChar(text_[i])) {
      PassLineBreak(i);
    }
  }
  return false;
}

int TLzCustomLexer::SkipNumber(size_t& i, bool exponent) const {
  int code = TC_INTEGER_NUMBER;
  i = SkipWhile(i, IsDigit);
  if (At(i) == u'.' && At(i + 1) != u'.') {
    i = SkipWhile(i + 1, IsDigit);
    code = TC_DECIMAL_NUMBER;
  }
  if (exponent && (At(i) == u'e' || At(i) == u'E')) {
    const bool sign = At(i + 1) == u'+' || At(i + 1) == u'-';
    if (const size_t digits = i + 1 + sign; IsDigit(At(digits))) {
      i = SkipWhile(digits, IsDigit);
      code = TC_DECIMAL_NUMBER;
    }
  }
  return code;
}

size_t TLzCustomLexer::SkipOperator(size_t i, const CharSet& operators, const CharSet& starters) const {
  constexpr CharSet keepsSigns(u"~!@#^&|`?$%");
  constexpr size_t longest = 16;  // or all of +-+-+-... would be read again for each "+"
  const size_t start = i;
  bool signsStay = keepsSigns(At(i++));
  for (; i - start < longest && operators(At(i)) && !starters(At(i)); ++i) {
    const char16_t c = At(i), next = At(i + 1);
    if ((c == u'/' && next == u'*') || (c == u'-' && next == u'-')) break;
    signsStay |= keepsSigns(c);
  }
  while (!signsStay && i - start > 1 && (text_[i - 1] == u'+' || text_[i - 1] == u'-')) --i;
  return i;
}

}  // namespace vorantis

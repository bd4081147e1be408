// Takes the tokens of the dialect's scanner. A name with its dots is one word, and so is what a program fills in.
#include <algorithm>

#include "core/text.h"
#include "driver/lzlexlib.h"
#include "driver/parserfactory.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

Kind KindOf(const TSourceToken& token) {
  const std::u16string_view text = token.GetText();
  if (token.IsTerminator()) return Kind::Semicolon;
  if (text == u"(") return Kind::Open;
  if (text == u")") return Kind::Close;
  if (text == u",") return Kind::Comma;
  const bool isWord = token.TokenKind == tkIdentifier || token.TokenKind == tkBindVariable;
  return !isWord && (IsSignChar(text[0]) || text[0] == u'[' || text[0] == u']') ? Kind::Sign : Kind::Word;
}

/// Where $(variable-1), %(from)s or %(from)d ends, which is one word whatever stands in it. 0 for anything else.
size_t EndOfVariable(std::u16string_view text, size_t sign, TDbVendor dialect) {
  const bool isOfPython = text[sign] == u'%';
  if (!isOfPython && (text[sign] != u'$' || dialect != DbVMssql)) return 0;
  if (!text.substr(sign + 1).starts_with(u'(')) return 0;
  const size_t end = text.find_first_of(u" \t\r\n'\"[(,;)", sign + 2);
  if (end == text.npos || end == sign + 2 || text[end] != u')') return 0;
  if (!isOfPython) return end + 1;
  return end + 1 < text.size() && IsWordChar(text[end + 1]) ? end + 2 : 0;
}

class Reader {
 public:
  Reader(TokenTable& table, std::u16string_view text, std::span<const Opaque> opaque)
      : table_(table), text_(text), opaque_(opaque) {}

  void Read() {
    const std::u16string terminated(text_);
    const std::unique_ptr<TLzCustomLexer> lexer = ScannerOf(table_.Dialect);
    lexer->SetInput(terminated);
    table_.Tokens.assign(1, Token());
    for (TSourceToken token; lexer->NextToken(token); token.Marks = 0) {
      const size_t at = token.GetText().data() - terminated.data();
      if (at < opaqueEnd_) continue;
      if (!opaque_.empty() && opaque_[0].Text.data() == text_.data() + at) {
        Add(opaque_[0].Text, opaque_[0].Is);
        opaqueEnd_ = at + opaque_[0].Text.size();
        opaque_ = opaque_.subspan(1);
      } else if (token.IsBlank()) {
        startsLine_ |= token.TokenKind == tkLineBreak;
        isApart_ = true;
        isBehindTab_ |= token.GetText().find_first_not_of(u" \r\n") != std::u16string::npos;
      } else if (IsDelimiterLine(at)) {
        opaqueEnd_ = std::min(text_.find_first_of(u"\r\n", at), text_.size());
        Add(text_.substr(at, opaqueEnd_ - at), Kind::LineComment);
      } else {
        AddCode(text_.substr(at, token.GetText().size()), KindOf(token));
      }
    }
    table_.Tokens.emplace_back().StartsLine = true;
  }

 private:
  /// DELIMITER ;; of MySQL stays as it is.
  bool IsDelimiterLine(size_t at) const {
    constexpr std::u16string_view kWord = u"delimiter ";
    if (table_.Dialect != DbVMysql || !startsLine_) return false;
    return SameTextIgnoreCase(text_.substr(at, kWord.size()), kWord) &&
           text_.find_first_not_of(u";$/| ", at + kWord.size()) == text_.find_first_of(u"\r\n", at);
  }

  void AddCode(std::u16string_view text, Kind kind) {
    const size_t at = OffsetOf(text), last = at + text.size() - 1;
    if (const size_t end = EndOfVariable(text_, last, table_.Dialect)) variableEnd_ = end;
    if (at < variableEnd_) kind = Kind::Word;
    if (kind == Kind::Open) ++depth_;
    if (kind == Kind::Close && --depth_ < 0) {
      depth_ = 0;
      kind = Kind::Sign;
    }
    const bool isLabel = text.size() > 1 && text.ends_with(u':') && IsWordChar(text[0]);
    const std::u16string_view word = text.substr(0, text.size() - isLabel);
    Token& before = table_.Tokens.back();
    if (kind == Kind::Word && before == Kind::Word && !isApart_ && !before.Text.starts_with(u':')) {
      table_.SetText(before, before.Text.append(word), kind);
    } else {
      Add(word, kind);
    }
    if (isLabel) Add(text.substr(word.size()), Kind::Sign);
  }

  void Add(std::u16string_view text, Kind kind) {
    Token& token = table_.Tokens.emplace_back();
    token.Text = text;
    token.Is = kind;
    token.StartsLine = startsLine_;
    token.SpacesBefore = isApart_;
    token.BehindTab = isBehindTab_;
    token.Failed = OffsetOf(text) == table_.FailedAt;
    if (token.IsCode()) token.Plays = RolesOf(token.Text, table_.Dialect);
    startsLine_ = isApart_ = isBehindTab_ = false;
  }

  size_t OffsetOf(std::u16string_view text) const { return text.data() - text_.data(); }

  TokenTable& table_;
  const std::u16string_view text_;
  std::span<const Opaque> opaque_;  // those still to come
  size_t opaqueEnd_ = 0, variableEnd_ = 0;
  bool startsLine_ = true, isApart_ = true, isBehindTab_ = false;  // the token that comes
  int depth_ = 0;
};

}  // namespace

void LoadTokens(TokenTable& table, std::u16string_view text, std::span<const Opaque> opaque) {
  Reader(table, text, opaque).Read();
}

}  // namespace vorantis::fallback

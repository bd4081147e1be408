// Cuts a text into tokens.
#include <algorithm>

#include "core/quoting.h"
#include "core/text.h"
#include "driver/lzlexlib.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

/// Each is a token. A dot is not among them: a.b is one word.
constexpr CharSet kDelimiters(u"[]|+-`/*:;,()!<>=\\");

/// A token at the start of a text.
struct Piece {
  size_t Length;
  Kind Is;
};

Kind KindOf(QuotedText quoted) {
  if (quoted.Is == QuotedText::kComment) return Kind::BlockComment;
  return quoted.Is == QuotedText::kName ? Kind::QuotedName : Kind::Literal;
}

class Reader {
 public:
  Reader(TokenTable& table, std::u16string_view text, std::span<const Opaque> opaque)
      : table_(table),
        dialect_(table.Dialect),
        rest_(text),
        failed_(text.data() + std::min(table.FailedAt, text.size())),
        opaque_(opaque) {}

  void Read() {
    table_.Tokens.assign(1, Token());
    while (SkipBlanks()) Add(NextPiece());
    table_.Tokens.emplace_back().StartsLine = true;
  }

 private:
  char16_t At(size_t i) const { return i < rest_.size() ? rest_[i] : 0; }
  bool IsOpaqueAt(size_t i) const { return !opaque_.empty() && opaque_[0].Text.data() == rest_.data() + i; }
  /// The q of :q'[a]' is no prefix.
  bool CrossesOpaque(size_t length) const {
    const char16_t* const end = rest_.data() + length;
    return !opaque_.empty() && opaque_[0].Text.begin() < end && opaque_[0].Text.end() != end;
  }
  static bool IsSpace(char16_t c) { return IsAnyBlank(c) || IsLineBreakChar(c); }

  /// False at the end of the text.
  bool SkipBlanks() {
    startsLine_ = table_.Tokens.size() == 1;
    isApart_ = startsLine_;
    isBehindTab_ = false;
    for (; IsSpace(At(0)); rest_.remove_prefix(1)) {
      startsLine_ |= IsLineBreakChar(rest_[0]);
      isApart_ = true;
      isBehindTab_ |= IsBlank(rest_[0]) && rest_[0] != u' ';
    }
    return !rest_.empty();
  }

  Piece NextPiece() {
    while (!opaque_.empty() && opaque_[0].Text.data() < rest_.data()) opaque_ = opaque_.subspan(1);
    if (IsOpaqueAt(0)) return {opaque_[0].Text.size(), opaque_[0].Is};
    if (ReadsDelimiterLine()) return {LineLength(), Kind::LineComment};
    if (!terminator_.empty() && rest_.starts_with(terminator_)) return {terminator_.size(), Kind::Semicolon};
    if (dialect_ != DbVMysql && rest_.starts_with(u"--")) return {LineLength(), Kind::LineComment};
    if (rest_.starts_with(u"//"))
      return {dialect_ == DbVMdx ? LineLength() : WithOpaqueTexts(LineLengthWithQuotes()), Kind::LineComment};
    const QuotedText quoted = QuotedAtStart(rest_, dialect_);
    if (quoted.Length && !CrossesOpaque(quoted.Length)) return {quoted.Length, KindOf(quoted)};
    if (kDelimiters(rest_[0])) return {1, KindOfDelimiter()};
    return {WordLength(), Kind::Word};
  }

  void Add(Piece piece) {
    Token& token = table_.Tokens.emplace_back();
    token.Text = rest_.substr(0, piece.Length);
    token.Is = piece.Is;
    token.StartsLine = startsLine_;
    token.SpacesBefore = isApart_;
    token.BehindTab = isBehindTab_;
    token.Failed = rest_.data() == failed_;
    rest_.remove_prefix(piece.Length);
    if (token.IsCode()) token.Plays = RolesOf(token.Text, dialect_);
  }

  Kind KindOfDelimiter() {
    switch (rest_[0]) {
      case u'(':
        ++depth_;
        return Kind::Open;
      case u')':
        if (depth_ == 0) return Kind::Sign;
        --depth_;
        return Kind::Close;
      case u',':
        return Kind::Comma;
      case u';':
        return Kind::Semicolon;
      default:
        return Kind::Sign;
    }
  }

  /// %(name)s: the parameter of a Python program, whichever word that is.
  size_t ParameterLength(size_t at) const {
    if (At(at) != u'%' || At(at + 1) != u'(') return 0;
    size_t end = at + 2;
    while (IsWordChar(At(end))) ++end;
    return end > at + 2 && At(end) == u')' && At(end + 1) == u's' && !IsWordChar(At(end + 2)) ? end + 2 - at : 0;
  }

  size_t WordLength() const {
    size_t end = std::max<size_t>(1, ParameterLength(0));
    while (end < rest_.size() && !IsSpace(rest_[end]) && !OpensQuote(rest_[end], dialect_) && !IsOpaqueAt(end)) {
      const size_t parameter = ParameterLength(end);
      const size_t taken = parameter ? parameter : kDelimiters(rest_[end]) ? DelimitersInWord(end) : 1;
      if (taken == 0) break;
      end += taken;
    }
    return end;
  }

  /// How many characters from a delimiter on belong to the word before it.
  size_t DelimitersInWord(size_t at) const {
    const char16_t c = rest_[at], before = rest_[at - 1], next = At(at + 1);
    if ((c == u'+' || c == u'-') && IsDigit(next) && (before | 32) == u'e' && at > 1) {
      if (IsDigit(rest_[at - 2]) || rest_[at - 2] == u'.') return 1;  // 1e-5
    }
    if (c == u'-' && dialect_ == DbVDB2) {  // :ACCT-NO
      return !isApart_ && table_.Tokens.back().Text == u":" && IsWordChar(before) && IsWordChar(next);
    }
    if (dialect_ != DbVMssql && dialect_ != DbVGeneric) return 0;
    if (c == u';') return IsDigit(next);  // sp_name;2
    if (c != u'(' || before != u'$') return 0;
    const size_t end = rest_.find_first_of(u" \t\r\n'\"[(,;)", at + 1);  // $(variable-1)
    return end > at + 1 && At(end) == u')' ? end + 1 - at : 0;
  }

  size_t LineLength() const { return std::ranges::find_if(rest_, IsLineBreakChar) - rest_.begin(); }

  /// To the server "//" is no comment, and what is opened behind it goes on in the next line.
  size_t LineLengthWithQuotes() const {
    size_t end = 0;
    while (end < rest_.size() && !IsLineBreakChar(rest_[end])) {
      const std::u16string_view text = rest_.substr(end);
      if (text.starts_with(u"--")) return end + (std::ranges::find_if(text, IsLineBreakChar) - text.begin());
      end += std::max<size_t>(1, QuotedAtStart(text, dialect_).Length);
    }
    return end;
  }

  /// A line that is kept as it is goes on behind an opaque text that begins in it.
  size_t WithOpaqueTexts(size_t length) const {
    const char16_t* end = rest_.begin() + length;
    for (const Opaque& opaque : opaque_) {
      if (opaque.Text.begin() >= end) break;
      if (opaque.Text.end() > end) end = std::find_if(opaque.Text.end(), rest_.end(), IsLineBreakChar);
    }
    return end - rest_.begin();
  }

  /// DELIMITER ;; of MySQL stays as it is, and what it names is one token from there on.
  bool ReadsDelimiterLine() {
    constexpr std::u16string_view kWord = u"delimiter ";
    if (dialect_ != DbVMysql || !startsLine_ || !SameTextIgnoreCase(rest_.substr(0, kWord.size()), kWord)) return false;
    const std::u16string_view named = Trim(rest_.substr(kWord.size(), LineLength() - kWord.size()));
    if (named.empty() || named.find_first_not_of(u";$/|") != named.npos) return false;
    terminator_ = named;
    return true;
  }

  TokenTable& table_;
  const TDbVendor dialect_;
  std::u16string_view rest_;
  const char16_t* const failed_;                                   // where the parse has
  std::span<const Opaque> opaque_;                                 // those still to come
  std::u16string_view terminator_;                                 // of the last DELIMITER line
  bool startsLine_ = true, isApart_ = true, isBehindTab_ = false;  // the token that comes
  int depth_ = 0;
};

}  // namespace

void LoadTokens(TokenTable& table, std::u16string_view text, std::span<const Opaque> opaque) {
  Reader(table, text, opaque).Read();
}

}  // namespace vorantis::fallback

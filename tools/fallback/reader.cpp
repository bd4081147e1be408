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
  Reader(TokenTable& table, std::u16string_view text, Commands commands)
      : table_(table), dialect_(table.Dialect), rest_(text), commands_(commands) {}

  void Read() {
    table_.Tokens.assign(1, Token());
    while (SkipBlanks()) Add(NextPiece());
    table_.Tokens.emplace_back().StartsLine = true;
  }

 private:
  char16_t At(size_t i) const { return i < rest_.size() ? rest_[i] : 0; }
  static bool IsSpace(char16_t c) { return IsBlank(c) || IsLineBreakChar(c); }

  /// False at the end of the text.
  bool SkipBlanks() {
    startsLine_ = table_.Tokens.size() == 1;
    isApart_ = startsLine_;
    for (; IsSpace(At(0)); rest_.remove_prefix(1)) {
      startsLine_ |= IsLineBreakChar(rest_[0]);
      isApart_ = true;
    }
    return !rest_.empty();
  }

  Piece NextPiece() {
    if (const size_t length = CommandLength()) return {length, Kind::LineComment};
    if (ReadsDelimiterLine()) return {LineLength(), Kind::LineComment};
    if (!terminator_.empty() && rest_.starts_with(terminator_)) return {terminator_.size(), Kind::Semicolon};
    if (BeginsLineComment()) return {LineLength(), Kind::LineComment};
    if (rest_.starts_with(u"//"))
      return {dialect_ == DbVMdx ? LineLength() : LineLengthWithQuotes(), Kind::LineComment};
    if (const QuotedText quoted = QuotedAtStart(rest_, dialect_); quoted.Length) return {quoted.Length, KindOf(quoted)};
    if (kDelimiters(rest_[0])) return {1, KindOfDelimiter()};
    return {WordLength(), Kind::Word};
  }

  void Add(Piece piece) {
    Token& token = table_.Tokens.emplace_back();
    token.Text = rest_.substr(0, piece.Length);
    token.Is = piece.Is;
    token.StartsLine = startsLine_;
    token.SpacesBefore = isApart_;
    rest_.remove_prefix(piece.Length);
    if (token.IsCode()) token.Plays = RolesOf(token.Text, dialect_);
    if (token.IsComment()) return;
    followsTerminator_ = token == Kind::Semicolon || token.Text.find_first_not_of(u'$') == token.Text.npos;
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

  size_t WordLength() const {
    size_t end = 1;
    while (end < rest_.size() && !IsSpace(rest_[end]) && !OpensQuote(rest_[end], dialect_)) {
      if (rest_.substr(end - 1).starts_with(u".#") && QuotedAtStart(rest_.substr(end), dialect_).Length)
        break;  // a date
      const size_t taken = kDelimiters(rest_[end]) ? DelimitersInWord(end) : 1;
      if (taken == 0) break;
      end += taken;
    }
    return end - EndsWithQuotePrefix(end);
  }

  /// In 1q'[a]' and a%q'[b]' the q belongs to no name.
  bool EndsWithQuotePrefix(size_t end) const {
    if (dialect_ != DbVOracle || end == 1 || At(end) != u'\'' || (rest_[end - 1] | 32) != u'q') return false;
    size_t start = end - 1;
    while (start > 0 && IsDigit(rest_[start - 1])) --start;
    return start == 0 || !IsWordChar(rest_[start - 1]);
  }

  /// How many characters from a delimiter on belong to the word before it.
  size_t DelimitersInWord(size_t at) const {
    const char16_t c = rest_[at], before = rest_[at - 1], next = At(at + 1);
    if ((c == u'+' || c == u'-') && IsDigit(next) && (before | 32) == u'e' && at > 1) {
      if (IsDigit(rest_[at - 2]) || rest_[at - 2] == u'.') return 1;  // 1e-5
    }
    if (c == u'-' && dialect_ == DbVDB2) return IsWordChar(before) && IsWordChar(next);  // a-b is a name
    if (dialect_ != DbVMssql && dialect_ != DbVGeneric) return 0;
    if (c == u';') return IsDigit(next);  // sp_name;2
    if (c != u'(' || before != u'$') return 0;
    size_t end = at + 1;  // $(variable)
    while (IsWordChar(At(end))) ++end;
    return At(end) == u')' ? end + 1 - at : 0;
  }

  bool BeginsLineComment() const {
    if (dialect_ != DbVMysql) return rest_.starts_with(u"--");
    if (rest_[0] == u'#') return true;
    // a--1 is a difference
    return rest_.starts_with(u"--") && (At(2) <= u' ' || startsLine_ || followsTerminator_);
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

  /// DELIMITER ;; of MySQL stays as it is, and what it names is one token from there on.
  bool ReadsDelimiterLine() {
    constexpr std::u16string_view kWord = u"delimiter ";
    if (dialect_ != DbVMysql || !startsLine_ || !SameTextIgnoreCase(rest_.substr(0, kWord.size()), kWord)) return false;
    const std::u16string_view named = Trim(rest_.substr(kWord.size(), LineLength() - kWord.size()));
    if (named.empty() || named.find_first_not_of(u";$/|") != named.npos) return false;
    terminator_ = named;
    return true;
  }

  /// Of the command that begins here; 0 when none does.
  size_t CommandLength() {
    while (!commands_.empty() && commands_[0].data() < rest_.data()) commands_ = commands_.subspan(1);
    return !commands_.empty() && commands_[0].data() == rest_.data() ? commands_[0].size() : 0;
  }

  TokenTable& table_;
  const TDbVendor dialect_;
  std::u16string_view rest_;
  Commands commands_;                        // those still to come
  std::u16string_view terminator_;           // of the last DELIMITER line
  bool startsLine_ = true, isApart_ = true;  // the token that comes
  bool followsTerminator_ = true;
  int depth_ = 0;
};

}  // namespace

void LoadTokens(TokenTable& table, std::u16string_view text, Commands commands) {
  Reader(table, text, commands).Read();
}

}  // namespace vorantis::fallback

// Takes the tokens of the dialect's scanner. It alone knows where a literal, a comment or a command begins, which can
// depend on all that stands before it: 0x1q'[a]', $--x, PROMPT it's. A name with its dots is one word, and so is what a
// program fills in.
#include <algorithm>

#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzlexlib.h"
#include "driver/output/text.h"
#include "driver/parserfactory.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

Kind KindOf(const TSourceToken& token) {
  const std::u16string_view text = token.GetText();
  if (token.IsComment()) return token.TokenKind == tkLineComment ? Kind::LineComment : Kind::BlockComment;
  if (IsData(token)) return token.TokenKind == tkString ? Kind::Literal : Kind::QuotedName;
  if (token.IsTerminator()) return Kind::Semicolon;
  if (text == u"(") return Kind::Open;
  if (text == u")") return Kind::Close;
  if (text == u",") return Kind::Comma;
  const bool isWord = token.TokenKind == tkIdentifier || token.TokenKind == tkBindVariable;
  return !isWord && (IsSignChar(text[0]) || text[0] == u'[' || text[0] == u']') ? Kind::Sign : Kind::Word;
}

/// That of SQL Server for a dialect that has none.
std::unique_ptr<TLzCustomLexer> ScannerOf(TDbVendor dialect) {
  std::unique_ptr<TLzCustomLexer> scanner = TLzParserFactory::CreateLexer(dialect);
  return scanner ? std::move(scanner) : TLzParserFactory::CreateLexer(DbVMssql);
}

/// It opens no date as it stands, but might in another layout.
bool IsStrayHash(const TSourceToken& token, TDbVendor dialect) {
  const bool hasDates = dialect == DbVAccess || dialect == DbVMdx;
  return hasDates && (token.GetText()[0] == u'#' || (token.TokenKind == tkOperator && token.GetText().ends_with(u'#')));
}

/// Where a $(variable-1) ends, which is one word whatever stands in it. 0 for anything else.
size_t EndOfVariable(std::u16string_view text, size_t sign) {
  if (!text.substr(sign).starts_with(u"$(")) return 0;
  const size_t end = text.find_first_of(u" \t\r\n'\"[(,;)", sign + 2);
  return end != text.npos && end > sign + 2 && text[end] == u')' ? end + 1 : 0;
}

/// Cuts the text into pieces.
class Cutter {
 public:
  Cutter(std::u16string_view text, TDbVendor dialect) : text_(text), dialect_(dialect) {}

  std::optional<std::vector<Piece>> Cut() {
    const std::u16string terminated(text_);
    const std::unique_ptr<TLzCustomLexer> lexer = ScannerOf(dialect_);
    lexer->SetInput(terminated);
    bool isInCommand = false;
    for (TSourceToken token; lexer->NextToken(token); token.Marks = 0) {
      const size_t at = token.GetText().data() - terminated.data();
      const std::u16string_view text = text_.substr(at, token.GetText().size());
      const bool startsCommand = token.TokenCode == TC_SKIPPED_TEXT;
      isInCommand = token.Marks & tmNoSql && (isInCommand || startsCommand);
      if (token.Marks & tmNoSql && !isInCommand) return {};
      if (at < lineEnd_) continue;
      if (token.IsBlank()) {
        PassBlank(token);
        continue;
      }
      if (isInCommand && !startsCommand) {
        pieces_.back().Text = {pieces_.back().Text.begin(), text.end()};
      } else if (isInCommand) {
        Add(text, Kind::LineComment);
      } else if (IsDelimiterLine(at)) {
        lineEnd_ = std::min(text_.find_first_of(u"\r\n", at), text_.size());
        Add(text_.substr(at, lineEnd_ - at), Kind::LineComment);
      } else {
        Add(text, KindOf(token));
        if (pieces_.back().IsCode() && (IsStrayHash(token, dialect_) || ClosesTag(at, text))) return {};
      }
      next_ = {.GoesOnWithName = LeadsToName(token)};
    }
    return std::move(pieces_);
  }

 private:
  /// DELIMITER ;; of MySQL stays as it is.
  bool IsDelimiterLine(size_t at) const {
    constexpr std::u16string_view kWord = u"delimiter ";
    if (dialect_ != DbVMysql || !next_.StartsLine) return false;
    return SameTextIgnoreCase(text_.substr(at, kWord.size()), kWord) &&
           text_.find_first_not_of(u";$/| ", at + kWord.size()) == text_.find_first_of(u"\r\n", at);
  }

  /// <if test="a">and a = 1</if>: no SQL has "</".
  bool ClosesTag(size_t at, std::u16string_view text) const {
    return text.find(u"</") != text.npos || (at > 0 && text_.substr(at - 1).starts_with(u"</"));
  }

  void PassBlank(const TSourceToken& blank) {
    next_.StartsLine |= blank.TokenKind == tkLineBreak;
    next_.IsApart = true;
    next_.BehindTab |= blank.GetText().find_first_not_of(u" \r\n") != std::u16string_view::npos;
    next_.GoesOnWithName = false;
  }

  void Add(std::u16string_view text, Kind kind) {
    next_.Text = text;
    next_.Is = kind;
    pieces_.push_back(next_);
  }

  const std::u16string_view text_;
  const TDbVendor dialect_;
  std::vector<Piece> pieces_;
  Piece next_ = {.StartsLine = true, .IsApart = true};
  size_t lineEnd_ = 0;  // of one that has been read as a whole
};

/// Makes tokens of the pieces.
class Loader {
 public:
  Loader(TokenTable& table, std::u16string_view text) : table_(table), text_(text) { table_.Tokens.assign(1, Token()); }

  void Load(const Piece& piece) {
    if (!piece.IsCode()) return Add(piece, piece.Text, piece.Is);
    const size_t at = OffsetOf(piece.Text), last = at + piece.Text.size() - 1;
    if (const size_t end = EndOfVariable(text_, last)) variableEnd_ = end;
    Kind kind = at < variableEnd_ ? Kind::Word : piece.Is;
    if (kind == Kind::Open) ++depth_;
    if (kind == Kind::Close && --depth_ < 0) {
      depth_ = 0;
      kind = Kind::Sign;
    }
    const bool isLabel = piece.Text.size() > 1 && piece.Text.ends_with(u':') && IsWordChar(piece.Text[0]);
    const std::u16string_view word = piece.Text.substr(0, piece.Text.size() - isLabel);
    Token& before = table_.Tokens.back();
    const bool isName = piece.GoesOnWithName || (!piece.IsApart && OpensTemplateName());
    const bool staysOnLine = !piece.IsApart && MayGoOnWithTemplate(word, kind);
    if (staysOnLine && before.StaysOnLine && word == (&before)[-1].Text) before.Plays.reset();  // log_%Order%
    if (kind == Kind::Word && before == Kind::Word && !piece.IsApart && !before.Text.starts_with(u':')) {
      table_.SetText(before, std::move(before.Text.append(word)), kind);
    } else {
      Add(piece, word, kind);
    }
    if (isName) table_.Tokens.back().Plays.reset();
    table_.Tokens.back().StaysOnLine |= staysOnLine;
    if (isLabel) Add({}, piece.Text.substr(word.size()), Kind::Sign);
  }

 private:
  /// The last token is the first sign of %Order%, which is no operator.
  bool OpensTemplateName() const {
    const Token& sign = table_.Tokens.back();
    if (sign != Kind::Sign || std::u16string_view(u"%&^|\\[").find(sign.Text) == std::u16string_view::npos)
      return false;
    const Token& left = (&sign)[-1];
    return sign.SpacesBefore || !left.EndsOperand() || left.Text.ends_with(u'.');
  }

  /// CREATE PROCEDURE log_%Order%
  bool MayGoOnWithTemplate(std::u16string_view text, Kind kind) const {
    const auto isSign = [](std::u16string_view sign) { return sign == u"%" || sign == u"^" || sign == u"~"; };
    const Token& before = table_.Tokens.back();
    return before == Kind::Word ? isSign(text) : isSign(before.Text) && kind == Kind::Word;
  }

  void Add(const Piece& piece, std::u16string_view text, Kind kind) {
    Token& token = table_.Tokens.emplace_back();
    token.Text = text;
    token.Is = kind;
    token.StartsLine = piece.StartsLine;
    token.SpacesBefore = piece.IsApart;
    token.BehindTab = piece.BehindTab;
    token.Failed = OffsetOf(text) == table_.FailedAt;
    if (!token.IsCode()) return;
    // (slect a FROM t), unlike (elect)
    const bool isSelect = (&token)[-1] == Kind::Open && ToLowerCase(text[0]) == u's' && IsMistyped(text, u"select");
    token.Plays = RolesOf(isSelect ? u"select" : token.Text, table_.Dialect);
  }

  size_t OffsetOf(std::u16string_view text) const { return text.data() - text_.data(); }

  TokenTable& table_;
  const std::u16string_view text_;
  size_t variableEnd_ = 0;
  int depth_ = 0;
};

}  // namespace

std::optional<std::vector<Piece>> CutIntoPieces(std::u16string_view text, TDbVendor dialect) {
  return Cutter(text, dialect).Cut();
}

void LoadTokens(TokenTable& table, std::u16string_view text, std::span<const Piece> pieces) {
  table.Tokens.reserve(pieces.size() + 2);  // most are tokens; the edges come to them
  Loader loader(table, text);
  for (const Piece& piece : pieces) loader.Load(piece);
  table.Tokens.emplace_back().StartsLine = true;
}

}  // namespace vorantis::fallback

// The blanks between the tokens of a line. Where no rule speaks, a blank of the source, or its lack, stays.
#include "core/adjacency.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

bool IsCodeEndingIn(const Token& token, std::u16string_view characters) {
  return token.IsCode() && characters.find(token.Text.back()) != characters.npos;
}

/// Two tokens that touch in the source may be one to the server: <->, @>, \N, x::end, 'a'&x, \u00AC=
bool MakesOneWord(const Token& before, const Token& token) {
  if (!token.Touches() || (token != Kind::Word && token != Kind::Sign)) return false;
  if (before == Kind::Literal && token == Kind::Word && token.Text.starts_with(u'&')) return true;
  if (before.Has(SpacedOperator) && token.Text[0] == u'%') return false;  // a=%s
  if (token == Kind::Word && !token.Text.starts_with(u'-')) {
    return IsCodeEndingIn(before, u":\\!") ||
           (before == Kind::Sign && IsSignChar(token.Text[0]) && token.Text[0] != u':');
  }
  const bool isSignOfOperand = token.Text == u"+" || token.Text == u"-" || token == Kind::Word;  // a=-1
  if (isSignOfOperand && before.Has(SpacedOperator) && before.Text != u"!=") return false;       // !=- scans as one
  return before.EndsWithSign() || IsCodeEndingIn(before, u"@#?`\u00AC");
}

/// Without a blank between them they would be read as something else: - -1, 1e - 5
bool MustStayApart(const Token& before, const Token& token) {
  if (token.IsComment() || before.IsComment()) return true;
  if (token.Touches() || token == Kind::Edge || before == Kind::Edge) return false;
  const std::u16string_view left = before.Text;
  const bool mayBeMantissa = (left[0] == u'.' || left[0] == u'-' || IsDigit(left[0])) && IsCodeEndingIn(before, u"eE");
  return mayBeMantissa || ((before.EndsWithSign() || IsCodeEndingIn(before, u".@#?`")) && IsSignChar(token.Text[0])) ||
         NeedsSpace(left, token.Text);
}

/// A blank would not do for that: `< =`. {% if a %} keeps its line. A word of the reader may end in a token of the
/// scanner: a%N
bool MustKeepLineBreak(const Token& before, const Token& token, TDbVendor dialect) {
  const bool besideTag = before.Text.starts_with(u"{%") || token.Text.starts_with(u"{%");
  if (besideTag && token.StartsLine && token != Kind::Edge) return true;
  if (!(token.StartsLine || token.BehindTab) || !before.IsCode()) return false;
  const std::u16string_view text = before.Text;
  const size_t last = text.size() - 1;
  const bool endsName = last > 0 && IsWordChar(text[last]) && IsLetter(text[last - 1]);
  return !endsName && JoinAcrossBlanks(text.substr(last), token.Text, dialect);
}

/// then'a'end, as[b]
bool IsKeywordBesideQuoted(const Token& token, const Token& quoted) {
  const bool isQuoted = quoted == Kind::Literal || quoted == Kind::QuotedName;
  return token.Has(Keyword) && isQuoted && !quoted.Text.starts_with(u'{');
}

/// 'a'end, f(a)or b
bool IsKeywordBehindOperand(const Token& token, const Token& operand) {
  return IsKeywordBesideQuoted(token, operand) || (token.Has(Keyword) && operand == Kind::Close);
}

void SpaceOperator(TokenTable& table, int i) {
  Token &token = table[i], &next = table[i + 1];
  if (token.Has(Arithmetic) && !table[token.PrevSolid].EndsOperand()) return;  // -a, SELECT *
  if (MakesOneWord(table[i - 1], token) || MakesOneWord(token, next)) return;
  const bool isHyphen = table.Dialect == DbVDB2 && token.Text == u"-" && table[i - 1].Text.starts_with(u':');  // :a-b
  const bool spaced = table.OperatorStyle == OperatorStyleSpaced || isHyphen || MustStayApart(table[i - 1], token) ||
                      MustStayApart(token, next);
  token.SpacesBefore = next.SpacesBefore = spaced;
}

void SpaceComma(TokenTable& table, int i) {
  Token &comma = table[i], &next = table[i + 1];
  const bool alwaysBreaks = comma.In == Region::StrictList && table.BlockOf(comma).BreakAtCommas;
  comma.IntegerPair =
      comma.Touches() && next.Touches() && table[i - 1].IsInteger() && next.IsInteger() && !alwaysBreaks;
  next.SpacesBefore = !comma.IntegerPair;
}

}  // namespace

void ApplySpacingStyles(TokenTable& table) {
  for (int i = 1; i <= table.TokenCount(); ++i) {
    Token &token = table[i], &next = table[i + 1];
    if (token.Text == u"-" && next.Text.starts_with(u'-')) next.SpacesBefore = 1;              // a--1 of MySQL
    const bool lineUp = token.ItemAlias || (token.Has(As) && token.In == Region::SelectList);  // (a)as b, 'x'c
    if (lineUp && !MakesOneWord(table[i - 1], token)) token.SpacesBefore = 1;
    if (IsKeywordBesideQuoted(token, next) || IsKeywordBehindOperand(next, token)) next.SpacesBefore = 1;
    if (MakesOneWord(token, next)) next.StaysOnLine = true;
    if (MustKeepLineBreak(token, next, table.Dialect)) next.LeadsLine = true;
    if (token == Kind::Comma) SpaceComma(table, i);
    if (token.Has(SpacedOperator)) SpaceOperator(table, i);
    if (token.Has(Phrase) && IsSignChar(token.Text[0]) && table[i - 1].EndsOperand())
      token.SpacesBefore = 1;  // = VALUES

    const bool closes = token == Kind::Close || token.Text == u";" || (token.IsCode() && token.Text[0] == u',');
    if (closes || (table[i - 1] == Kind::Open && !token.IsComment())) token.SpacesBefore = 0;
  }
}

}  // namespace vorantis::fallback

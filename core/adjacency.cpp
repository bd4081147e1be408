#include "core/adjacency.h"

#include <algorithm>

#include "core/layout.h"
#include "core/quoting.h"
#include "core/templatetags.h"
#include "core/tokentext.h"

namespace vorantis {
namespace {

/// No name, though some scanners take backquotes, "$" and their like into one operator with others.
bool IsRowOfSigns(std::u16string_view text) {
  const auto isSign = [](char16_t c) {
    return IsOperatorCharacter(c) || std::u16string_view(u"`\\$.@").find(c) != std::u16string_view::npos;
  };
  return text != u"." && text != u"@" && std::ranges::all_of(text, isSign);
}

/// What joins in some dialects only.
bool JoinInDialect(const TSourceToken& before, const TSourceToken& token) {
  const std::u16string_view left = before.GetText(), right = token.GetText();
  if (left.empty() || right.empty()) return false;
  const bool endsWord = IsWordChar(left.back()), makesVariable = left.back() == u'&' && IsWordChar(right[0]);
  const TDbVendor vendor = token.DbVendor();
  if (before.TokenKind == tkNumber && right[0] == u'.') return true;    // $2 .
  if (left == u"." && right[0] == u'.') return !IsReadAsMssql(vendor);  // where db..t has two dots
  switch (vendor) {
    case DbVOracle:  // &a, &schema.t
      return makesVariable || (left[0] == u'&' && (right[0] == u'.' || right[0] == u'&'));
    case DbVDB2:  // &a, label:, the host variable :a-b
      return makesVariable || (endsWord && right[0] == u':') || (left[0] == u':' && right[0] == u'-');
    case DbVMssql:
    case DbVGeneric:  // label:, the variable $(a)
      return (endsWord && right[0] == u':' && !IsDoubleColon(right)) || (left.back() == u'$' && right[0] == u'(');
    case DbVMysql:  // label:, the delimiter ;;, and what the splitter has found to make another one
      if (before.Flags & token.Flags & tfNearDelimiter) return true;
      return (endsWord && right[0] == u':' && right != u":=") || (left == u";" && right == u";");
    case DbVAccess:                                                         // the operators +$ and +.
      if (before.TokenCode == TC_OPERATOR && left.size() > 1) return true;  // where it ends depends on what follows
      return (IsRowOfSigns(left) || left == u".") &&
             (right[0] == u'$' || (right[0] == u'.' && token.TokenKind != tkNumber));
    default:
      return false;
  }
}

/// 1e - 5 is a difference.
bool WouldBeExponent(const TSourceToken& sign, const TSourceToken& token) {
  if (token.TokenKind != tkNumber && token.TokenKind != tkIdentifier) return false;
  if ((sign.TokenKind != tkMinus && sign.TokenKind != tkPlus) || !sign.OwnerList) return false;
  const TSourceToken* word = sign.NextSolidToken(-1);
  if (!word || word->GetText().empty() || (word->GetText().back() | 32) != u'e') return false;
  if (word->GetText().size() == 1) word = sign.OwnerList->Before(word);
  return word && (word->TokenKind == tkNumber || (!word->GetText().empty() && IsDigit(word->GetText()[0])));
}

/// $(x-y), in which no blank may stand: $( x ) must not become one. Few tokens make its name.
bool OpensVariable(const TSourceToken& parenthesis) {
  constexpr int kMostTokens = 8;
  const TSourceToken* token = &parenthesis;
  for (int i = 0; i < kMostTokens; ++i) {
    token = token->OwnerList->After(token);
    if (!token || !token->IsSolid() || token->TokenKind == tkComma) return false;
    if (token->TokenKind == tkRightParenthesis) return i > 0;
  }
  return false;
}

/// a < b > c: in a<b>c the scanner finds a word that a template fills in, in SQL Server also <b, c + 1>.
bool MightOpenTag(const TSourceToken& less) {
  if (less.DbVendor() == DbVMdx) return false;
  std::u16string text = u"<";  // and what follows, as close as can be, up to a sign that no such word has
  bool isName = true;          // <name, type, value>
  const auto mayGoOn = [&](char16_t last) {
    isName = isName && last != u',';
    if (!IsWordChar(text[1])) return true;  // <%= a %>
    return isName ? IsWordChar(last) || last == u'.' || last == u'-' : last != u'<' && last != u';';
  };
  for (const TSourceToken* token = &less; token->OwnerList && text.size() < size_t{LongestTag};) {
    token = token->NextSolidToken(1);
    if (!token || token->GetText().empty() || LeadsToCondition(token->GetText())) break;
    if (IsWordChar(text.back()) && IsWordChar(token->GetText()[0])) text += u' ';
    text += token->GetText();
    if (!mayGoOn(text.back())) break;
  }
  const bool hasParameters = IsReadAsMssql(less.DbVendor());
  return text.find(u'>') != text.npos &&
         (EndOfTag(text.c_str(), true) || (hasParameters && EndOfParameter(text.c_str(), true)));
}

bool EndsInLess(const TSourceToken& token) {
  const std::u16string_view text = token.GetText();
  return text.ends_with(u'<') && text != u"<<";
}

/// Tokens that touch in the source may go on to, but for a few that join once their neighbours have moved.
bool MayTouchNoMore(const TSourceToken& before, const TSourceToken& token) {
  if (before.TokenKind == tkDollar) return token.TokenKind == tkLeftParenthesis && !OpensVariable(token);
  if (token.TokenCode == TC_OPERATOR && before.DbVendor() == DbVAccess) return IsRowOfSigns(before.GetText());
  if (token.TokenKind == tkString) return before.GetText() == u"n";  // in capitals it would be a prefix
  if (token.TokenKind == tkBindVariable) return IsPlainWord(before);
  if (EndsInLess(before) && MightOpenTag(before)) return true;
  if (IsLabel(before) && token.TokenKind != tkSemicolon) return true;  // FOR label:x has a variable
  if (!token.GetText().starts_with(u'-')) return false;
  if (before.TokenKind == tkMinus) return true;  // MySQL reads a--1
  const TSourceToken* next = token.OwnerList->After(&token);
  return next && next->GetText().starts_with(u'-') && IsRowOfSigns(before.GetText());
}

/// The "+" of DB2's (+).
bool IsOuterJoinSign(const TSourceToken& token) {
  const TSourceToken* next = token.TokenCode == '+' && token.DbVendor() == DbVDB2 ? token.NextSolidToken(1) : nullptr;
  return next && next->TokenCode == ')';
}

bool HaveMoreThanSpacesBetween(const TSourceToken& before, const TSourceToken& token) {
  if (!before.OwnerList || before.OwnerList != token.OwnerList) return false;
  const int distance = token.PosInList - before.PosInList;
  if (distance != 2) return distance > 2;
  return before.OwnerList->After(&before)->GetText().find_first_not_of(u' ') != std::u16string_view::npos;
}

/// In MS Access a "#" and the next one on its line enclose a date, if nothing but what a date is made of stands
/// between.
bool MightOpenDate(const TSourceToken& hash) {
  const auto fitsDate = [](char16_t c) { return c != u'#' && (IsWordChar(c) || c == u'-' || c == u'/' || c == u':'); };
  for (const TSourceToken* token = &hash; token->OwnerList && (token = token->NextSolidToken(1));) {
    if (token->Marks & StartsStatementMark) break;
    const auto other = std::ranges::find_if_not(token->GetText(), fitsDate);
    if (other != token->GetText().end()) return *other == u'#';
  }
  return false;
}

bool IsPlainName(const TSourceToken& token) {
  if (token.TokenCode == TC_UNRECOGNISED) return true;  // a\b: nobody knows what that is
  const std::u16string_view text = token.GetText();
  if (!token.SavedText().empty() && (text.empty() || !IsWordChar(text[0]))) return false;  // a caller's 'x' or -1
  return IsPlainWord(token) && !text.starts_with(u'`') &&
         (token.TokenCode == TC_IDENTIFIER || !IsKeywordInPlace(token));
}

/// A value that ends where no blank or quote says so: a name, a number, :x, ?, ${x}
bool IsBareValue(const TSourceToken& token) {
  return token.TokenKind == tkNumber || token.TokenKind == tkBracedName || token.TokenKind == tkDollar ||
         token.TokenKind == tkBindVariable || token.TokenKind == tkAtVariable || token.GetText() == u"?" ||
         IsPlainName(token);
}

/// &x, $(x): the client puts a text in its place before the server sees the script.
bool IsReplacedByClient(const TSourceToken& token) {
  const std::u16string_view text = token.GetText();
  return token.TokenKind == tkIdentifier && (text.starts_with(u'&') || text.starts_with(u"$("));
}

/// a$(x-y)b: behind a name the scanner takes the variable for the end of a call.
bool GoesOnWithVariable(const TSourceToken& before, const TSourceToken& token) {
  const TSourceTokenList& list = *token.OwnerList;
  const TSourceToken* at = token.TokenKind == tkLeftParenthesis ? &token : &before;
  if (at->TokenKind == tkRightParenthesis) at = IsBareValue(token) ? list.Before(at) : nullptr;
  constexpr int kMostTokens = 8;
  for (int i = 0; i < kMostTokens && at && at->IsSolid() && at->TokenKind != tkRightParenthesis; ++i) {
    const TSourceToken* left = list.Before(at);
    if (at->TokenKind == tkLeftParenthesis) return left && left->GetText().ends_with(u'$') && OpensVariable(*at);
    at = left;
  }
  return false;
}

/// The signs around %%physloc%%, a column of SQL Server: %%, =%%, %%=
bool HasSignsOfColumn(const TSourceToken& sign) {
  return sign.TokenKind == tkOperator && sign.GetText().find(u"%%") != std::u16string_view::npos;
}

/// Of %s, %%s or &hFF: where no operand stands before it, it is no operator, though the scanner may have made one of
/// =%.
bool IsSignOfOperand(const TSourceToken& sign) {
  const std::u16string_view text = sign.GetText();
  if (std::u16string_view(u"%&@").find(text.back()) == text.npos) return false;
  if (text.size() > 1) return text.ends_with(u"%%") || text[text.size() - 2] != text.back();
  const TSourceToken* left = sign.NextSolidToken(-1);
  const bool isQuoted = left && left->TokenKind >= tkString && left->TokenKind <= tkBracedName;
  return left && !isQuoted && left->TokenKind != tkRightParenthesis && !IsBareValue(*left);
}

/// ||=, \u00AC=: no operand begins with the second sign.
bool MakeOperator(std::u16string_view left, std::u16string_view right) {
  const char16_t c = left.back();
  const bool endsInSign = IsOperatorCharacter(c) && !IsWordChar(c) && left != u"?";
  return (endsInSign || c == u'\u00AC') && std::u16string_view(u"=<>").find(right[0]) != right.npos;
}

/// The word before an opening quote tells what the quotes hold: _utf8'a', DATE'2000-12-31'. LIKE'a' is two words.
bool IsPrefix(const TSourceToken& word) {
  const int code = word.TokenCode;
  return code == TC_DATE || code == TC_TIME || code == TC_TIMESTAMP || code == TC_INTERVAL || IsPlainName(word);
}

/// No caller has put a name or a parameter in its place.
bool HoldsLiteral(const TSourceToken& token) {
  return token.SavedText().empty() || QuotedAtStart(token.GetText(), token.DbVendor()).Length;
}

bool IsOracleDivision(const TSourceToken& token) { return token.TokenKind == tkSlash && token.DbVendor() == DbVOracle; }

}  // namespace

bool IsOperatorCharacter(char16_t c) {
  return c < 0x80 && std::u16string_view(u"!#%&*+-/:<=>?^|~").find(c) != std::u16string_view::npos;
}

bool IsSendingSlash(const TSourceToken* token) {
  return token && token->TokenCode == '/' && token->Marks & tmEndsStatement;
}

bool NeedsItsLine(const TSourceToken& token) {
  const TSourceToken* before = token.NextSolidToken(-1);
  if (IsSendingSlash(&token) || (token.IsSolid() && IsSendingSlash(before))) return true;
  if (before && before->Marks & tmEndsStatement && token.DbVendor() == DbVMysql) return true;  // behind USE db
  const std::u16string_view text = token.GetText();
  return token.TokenKind == tkLineComment && text.size() > 2 && text[0] == u'-' && text[2] > u' ' &&
         token.DbVendor() == DbVMysql;
}

bool StaysOnLine(const TSourceToken* before, const TSourceToken& token) {
  if (before && before->TokenKind == tkLineComment) return false;  // which has ended the line
  if (IsOracleDivision(token)) {
    const TSourceToken* next = token.NextSolidToken(1, true);
    if (!next || next->IsComment() || next->IsTerminator() || IsSendingSlash(next)) return true;
  }
  if (before && before->TokenKind == tkBlockComment && BelongsToTokenBefore(*before)) {
    before = before->NextSolidToken(-1);
  }
  if (before && IsOracleDivision(*before) && !token.IsComment()) return true;
  if (token.IsNameOnLine()) return true;
  constexpr std::u16string_view kShell = u"!!", kGo = u"go";
  const std::u16string_view text = token.GetText();
  if (!IsReadAsMssql(token.DbVendor())) return false;
  if (text.starts_with(kShell) || (token.TokenCode != TC_GO && SameTextIgnoreCase(text, kGo))) return true;
  return before && TouchInSource(*before, token) && GoesOnWithVariable(*before, token);  // INSERT t$(x) VALUES (1)
}

bool NeedsSpace(std::u16string_view before, std::u16string_view after) {
  if (before.empty() || after.empty()) return false;
  const char16_t l = before.back(), r = after.front();
  if (IsWordChar(l) && (IsWordChar(r) || (r == u'.' && IsDigit(before[0])))) return true;
  if (l == u'.' && (IsDigit(r) || (r == u'.' && IsDigit(before[0])))) return true;
  return ((IsOperatorCharacter(l) && l != u'#') || IsRowOfSigns(before)) &&
         (IsOperatorCharacter(r) || IsRowOfSigns(after));
}

bool detail::NeedsSpace(const TSourceToken& before, const TSourceToken& token) {
  if (WouldBeExponent(before, token)) return true;
  if (TouchUnchanged(before, token)) return MayTouchNoMore(before, token);
  if (token.TokenCode == '@' && (before.TokenCode == '*' || before.TokenCode == '!')) return true;  // else one operator
  if (before.DbVendor() == DbVOracle && (token.TokenCode == '@' || before.TokenCode == '@')) return false;  // t@link
  if (EndsInLess(before) && MightOpenTag(before)) return true;
  return token.IsDelimiter() || vorantis::NeedsSpace(before.GetText(), token.GetText()) || JoinInDialect(before, token);
}

bool detail::EndsPrefix(const TSourceToken& sign) {
  if (sign.GetText() != u"&" || !sign.OwnerList) return false;
  const TSourceToken *letter = sign.OwnerList->Before(&sign), *literal = sign.OwnerList->After(&sign);
  return letter && literal && SameTextIgnoreCase(letter->GetText(), u"u") &&
         (literal->TokenKind == tkString || literal->TokenKind == tkDoubleQuotedName);
}

bool detail::MayBeOne(const TSourceToken& before, const TSourceToken& token) {
  if (before.IsComment() || before.GetText().empty() || token.GetText().empty()) return false;
  const bool isQuoted = before.TokenKind >= tkString && before.TokenKind <= tkBracketedName;
  if (IsReplacedByClient(token) && (isQuoted || IsWordChar(before.GetText().back()))) return true;
  const bool isParameter = token.TokenKind == tkBracedName || before.TokenKind == tkBracedName;  // a=<b>, <b>=a
  if (!isParameter && MakeOperator(before.GetText(), token.GetText())) return true;
  if (EndsPrefix(before) || EndsPrefix(token)) return true;
  const TDbVendor vendor = token.DbVendor();
  const bool isLiteral = token.TokenKind == tkString || (token.TokenKind == tkDoubleQuotedName && vendor == DbVMysql);
  if (isLiteral) return HoldsLiteral(token) && IsPrefix(before) && !MayTouchNoMore(before, token);
  const bool hasVariables = IsReadAsMssql(vendor);
  if (hasVariables && (HasSignsOfColumn(before) || (HasSignsOfColumn(token) && IsBareValue(before)) ||
                       GoesOnWithVariable(before, token))) {
    return true;
  }
  const bool isWord = IsBareValue(token) || token.TokenKind == tkKeyword;  // %all is as good as %s
  const bool isOne = isWord && (IsSignOfOperand(before) || (IsBareValue(before) && IsBareValue(token)));
  return isOne && !MayTouchNoMore(before, token);
}

bool JoinAcrossBlanks(std::u16string_view before, std::u16string_view after, TDbVendor vendor) {
  if (before.size() != 1 || after.empty()) return false;
  const char16_t r = after[0];
  switch (before[0]) {
    case u'!':
      return r == u'=' || r == u'>' || r == u'<';
    case u'<':
      return r == u'=' || r == u'>';
    case u'>':
    case u'^':
      return r == u'=';
    case u':':
      return vendor == DbVOracle && (IsWordChar(r) || r == u'"');
    case u'+':  // (+)
      return vendor == DbVDB2 && r == u')';
    default:
      return r == u'\'' && vendor == DbVDB2 && std::u16string_view(u"GgNnXx").find(before[0]) != before.npos;
  }
}

bool detail::NeedsLineBreak(const TSourceToken& before, const TSourceToken& token) {
  // ON a.id = b. and below it LEFT JOIN c: the name is still to be typed.
  const bool isUnfinished = before.TokenKind == tkPeriod && (token.TokenCode >= FirstKeywordCode || token.OldCode());
  if ((isUnfinished || (before.Marks | token.Marks) & tmNoSql) && BreaksLineBefore(token)) return true;
  const std::u16string_view text = before.GetText();
  if (text.starts_with(u'#') || (before.TokenKind == tkOperator && text.ends_with(u'#')))
    return before.TokenKind != tkString && before.DbVendor() == DbVAccess && MightOpenDate(before);
  if (text.size() != 1) return false;
  const bool mayJoin =
      text[0] == u'(' ? IsOuterJoinSign(token) : JoinAcrossBlanks(text, token.GetText(), before.DbVendor());
  return mayJoin && HaveMoreThanSpacesBetween(before, token);
}

}  // namespace vorantis

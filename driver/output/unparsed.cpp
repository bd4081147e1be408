#include "driver/output/unparsed.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/model/phrases.h"
#include "driver/output/scriptparts.h"
#include "driver/parserfactory.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// The literal is SQL that is laid out, too: EXEC ('select ..'), OPENROWSET ('provider', 'server', 'select ..')
bool IsExecutedString(const TSourceToken& token) {
  if (token.TokenKind != tkString) return false;
  const TSourceToken* open = token.NextSolidToken(-1);
  while (open && (open->TokenKind == tkString || IsSign(open, u",;"))) open = open->NextSolidToken(-1);
  return IsSign(open, u"(") && IsWord(open->NextSolidToken(-1), u"exec", u"execute", u"openrowset");
}

/// It stands behind IDENTIFIED BY or DB2's USING, and neither its case nor its blanks may change.
bool IsPassword(const TSourceToken& token) {
  if (!(token.Flags & tfAsWritten) || token.DbVendor() == DbVMysql) return false;
  return token.DbVendor() == DbVDB2 ? IsWord(token.NextSolidToken(-1), u"using")
                                    : IsWord(token.NextSolidToken(-2), u"identified");
}

/// Whoever has laid the token out may have written it so.
bool MayBecome(const TSourceToken& token, std::u16string_view written) {
  const std::u16string_view text = token.GetText();
  // What nobody has closed goes on to the end of the script, and a part has no blanks there.
  if (text.starts_with(written) && Trim(text.substr(written.size())).empty()) return true;
  if (IsPassword(token)) return false;
  const bool isCopied = token.TokenKind == tkBlockComment;  // from the source, whatever became of its lines here
  if (isCopied || IsExecutedString(token)) return SameTextIgnoreWhitespace(text, written);
  return !IsData(token) && !token.IsComment() && SameTextIgnoreCase(text, written);
}

/// What follows the columns of CREATE TABLE t (..) or CREATE INDEX i ON t (..), and all of CREATE TABLE t LIKE u;
/// nullptr when a query comes first, or the columns never end.
const TSourceToken* BehindColumns(const TSourceToken& first, const TSourceToken& last) {
  int depth = 0;
  for (const TSourceToken& token : first.OwnerList->Stretch(first.PosInList, last.PosInList)) {
    if (IsWord(&token, u"as", u"select") && depth == 0) return nullptr;
    depth += IsSign(&token, u"(") - IsSign(&token, u")");
    if (depth == 0 && IsSign(&token, u")")) return token.NextSolidToken(1);
  }
  return depth > 0 ? nullptr : &first;
}

/// Gives keywords upper case and names their own in a command that is known by its words: TRUNCATE CLUSTER. Of CREATE
/// TABLE the grammar reads all but some options, and its columns may have any name.
void MarkCommand(const TSourceToken& first, const TSourceToken& last, MarkedText& text) {
  const TSqlCmd* row = TLzSqlCmds::FindRow(&first, first.DbVendor());
  const bool isRead = row && (row->Class == scCreateTableSqlStatement || row->Class == scCreateIndexSqlStatement);
  const TSourceToken* from = isRead ? BehindColumns(first, last) : &first;
  if (!MarkKnownPhrases(first, from, last)) return;
  for (const OutputToken& word : text.tokens) {
    const TSourceToken& token = *word.token;
    if (IsData(token) || (isRead && token.ObjectKind == lokDatatype)) continue;
    const bool isName = token.Flags & tfName;
    if (!(isName ? CanBeName(token) : token.Flags & tfKeyword)) continue;  // SELECT FROM t
    const std::u16string cased(token.GetText());
    (isName ? cased : ToUpperCase(cased)).copy(text.text.data() + word.start, cased.size());
  }
}

/// The next solid token or comment; empty at the end.
std::u16string_view NextWritten(TLzCustomLexer& lexer) {
  for (TSourceToken token; lexer.NextToken(token);) {
    if (IsWritten(token)) return token.GetText();
  }
  return {};
}

/// SQL Server and MS Access need no ";" between statements.
bool NeedsNoEnds(TDbVendor vendor) { return IsReadAsMssql(vendor) || vendor == DbVAccess; }

/// An empty line stands above the statement where no ";" does.
bool StandsApart(const TSourceToken& first) {
  return NeedsNoEnds(first.DbVendor()) && TLzSqlCmds::BeginsSql(&first, first.DbVendor());
}

/// Takes out the ";" that were put in behind these tokens. What follows each has the line breaks of the source before
/// it, and so has a query below WITH c AS (SELECT a, which may be that of the WITH.
void TakeOutEnds(const std::vector<int>& ends, MarkedText& marked) {
  const std::u16string text = std::exchange(marked.text, {});
  size_t at = 0;
  const TSourceToken *first = marked.tokens.front().token, *next = nullptr;  // of the statements around the last end
  bool isBehindEnd = false;
  for (auto& [token, start, end] : marked.tokens) {
    if (isBehindEnd) at = text.find(u';', at) + 1;  // it may have a line of its own
    std::u16string_view gap = std::u16string_view(text).substr(at, start - at);
    if (token == next && (IsWord(std::exchange(first, next), u"with") || !StandsApart(*next))) {
      gap.remove_prefix(std::min(gap.find_last_of(LineBreak), gap.size() - 1) + 1);
      for (int breaks = std::clamp(SourceBreaksBefore(*next), 1, 2); breaks > 0; --breaks) marked.text += LineBreak;
    }
    at = end;
    const std::u16string_view written = std::u16string_view(text).substr(start, end - start);
    start = (marked.text += gap).size();
    end = (marked.text += written).size();
    isBehindEnd = std::ranges::binary_search(ends, token->PosInList);
    if (isBehindEnd) next = (*token->OwnerList)[FirstCommentOf(*token->NextSolidToken(1))];
  }
}

/// The blanks at the end of a literal or a comment that nobody has closed are part of it, but not of the text.
void PutBackLastBlanks(MarkedText& text) {
  OutputToken& last = text.tokens.back();
  const std::u16string_view source = last.token->GetText(), written = text.TextOf(last);
  if (written.size() >= source.size() || !source.starts_with(written)) return;
  const std::u16string blanks(source.substr(written.size()));
  text.text.resize(last.end);
  last.end = (text.text += blanks).size();
}

/// Where the tokens stand in the text that has been made of them. Nothing when it holds others. Those that lack a ";"
/// have one there.
std::optional<MarkedText> FindTokens(std::u16string text, TSourceTokenList::Range tokens, const std::vector<int>& ends,
                                     TLzCustomLexer& lexer) {
  MarkedText found{std::move(text), {}};
  lexer.SetInput(found.text);
  for (const TSourceToken& token : tokens) {
    if (!IsWritten(token)) continue;
    const std::u16string_view written = NextWritten(lexer);
    if (written.empty() || !MayBecome(token, written)) return {};
    const size_t start = written.data() - found.text.data(), end = start + written.size();
    found.tokens.push_back({&token, start, end});
    if (!std::ranges::binary_search(ends, token.PosInList)) continue;
    const std::u16string_view semicolon = NextWritten(lexer);
    const bool isApart = semicolon.data() != written.data() + written.size();
    if (semicolon != u";" || (isApart && NeedsNoEnds(token.DbVendor()))) return {};  // an empty statement: ELSE ;
  }
  if (!NextWritten(lexer).empty()) return {};
  if (!found.tokens.empty()) PutBackLastBlanks(found);
  return found;
}

/// Words whose case has changed are some, whatever the words around have made of them.
void TakeKeywords(const MarkedText& marked) {
  for (const OutputToken& written : marked.tokens) {
    const TSourceToken& token = *written.token;
    if (!IsPlainWord(token) || token.GetText() == marked.TextOf(written)) continue;
    TSourceToken& keyword = *(*token.OwnerList)[token.PosInList];
    keyword.ReadAsScanned();
    keyword.TakeAsKeyword();
  }
}

/// REPLACE and LEFT are no keywords where the parse has read a call.
void KeepNamesOfCalls(MarkedText& text) {
  for (const auto& [token, start, end] : text.tokens) {
    const bool isCall = token->ObjectKind == lokFunction && !(token->Marks & StartsStatementMark);  // EXEC ('..')
    if (isCall) token->GetText().copy(text.text.data() + start, end - start);
  }
}

/// A routine, a block or a view: where something in it fails, the rest can be laid out beside it.
bool HasParts(const TSourceToken& first, const TSourceToken& last) {
  if (IsWord(&first, u"function", u"if", u"procedure")) return true;
  if (IsWord(&first, u"alter", u"create")) return CreatesUnit(first) || IsWord(KindOfObject(first), u"view");
  for (const TSourceToken& token : first.OwnerList->Stretch(first.PosInList, last.PosInList - 1)) {
    if (token.IsTerminator() || token.TokenCode == TC_BEGIN) return true;
  }
  return false;
}

}  // namespace

std::optional<MarkedText> FormatUnparsed(TCustomSqlStatement& statement, const TSourceToken& last,
                                         TLzCustomLexer& lexer, int depth, const std::vector<int>& ends) {
  const TSourceToken& first = *statement.GetFirstToken();
  const TSourceTokenList& list = *first.OwnerList;
  const auto tokens = list.Stretch(first.PosInList, last.PosInList);
  const TSyntaxErrorArray& errors = statement.SyntaxErrors();
  std::u16string source;
  size_t failedAt = source.npos;
  for (const TSourceToken& token : tokens) {
    const bool isNearDelimiter = token.Flags & tfNearDelimiter && !token.IsTerminator();  // and might become one
    if (isNearDelimiter || (ends.empty() && IsPassword(token))) return {};
    if (errors.size() && errors[0].IsAt(token)) failedAt = source.size();
    source += token.GetText();
    if (std::ranges::binary_search(ends, token.PosInList)) source += u';';
  }

  std::optional<MarkedText> result = FindTokens(FormatWithoutDirectives(statement, last, depth), tokens, {}, lexer);
  if (!result && !ends.empty()) {
    result = FindTokens(FormatPart(source, statement, depth + 1), tokens, ends, lexer);
    if (result) TakeOutEnds(ends, *result);
  } else if (!result && HasParts(first, last)) {
    result = FindTokens(FormatRoutine(statement, last, depth), tokens, {}, lexer);
  }
  if (!result && ends.empty()) {
    result = FindTokens(FormatUnparsedSql(source, first.DbVendor(), failedAt), tokens, {}, lexer);
    if (result) {
      KeepNamesOfCalls(*result);
      MarkCommand(first, last, *result);
    }
  }
  if (!result) return {};
  TakeKeywords(*result);
  for (const OutputToken& written : result->tokens) {
    const TSourceToken& token = *written.token;
    const std::u16string_view text = result->TextOf(written);
    // Like that of a parsed EXEC, the string takes the text that is laid out.
    if (token.TokenKind == tkString && token.GetText() != text) list[token.PosInList]->SetText(text);
  }
  return result;
}

void FormatAgain(TCustomSqlStatement& statement, const TSourceToken& end, TLzCustomLexer& lexer, MarkedText& marked) {
  // Where the routines of a package begin may tell only the lines of its second layout.
  const int times = end.DbVendor() == DbVOracle ? 2 : 1;
  const bool takesDelimiter = end.IsDelimiter() && end.DbVendor() != DbVMysql;  // which would need its DELIMITER line
  const TSourceToken& last = end.IsDelimiter() && !takesDelimiter ? *end.NextSolidToken(-1) : end;
  const auto tokens = end.OwnerList->Stretch(statement.GetFirstToken()->PosInList, last.PosInList);
  for (int i = 0; i < times; ++i) {
    std::u16string source = marked.text;
    if (takesDelimiter) source += end.GetText();
    std::optional<MarkedText> again = FindTokens(FormatPart(source, statement, 0), tokens, {}, lexer);
    if (!again) return;
    if (takesDelimiter) again->tokens.pop_back();
    again->text.resize(again->tokens.back().end);
    TakeKeywords(*again);
    const bool isSame = again->text == marked.text;
    marked = std::move(*again);
    if (isSame) return;
  }
}

}  // namespace vorantis

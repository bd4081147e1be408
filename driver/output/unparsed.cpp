#include "driver/output/unparsed.h"

#include <algorithm>

#include "core/text.h"
#include "driver/lzdbcmds.h"
#include "driver/model/phrases.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// EXEC ('select ..')
bool IsExecutedString(const TSourceToken& token) {
  const TSourceToken *open = token.NextSolidToken(-1), *verb = token.NextSolidToken(-2);
  return token.TokenKind == tkString && verb && open->TokenCode == '(' &&
         (SameTextIgnoreCase(verb->GetText(), u"exec") || SameTextIgnoreCase(verb->GetText(), u"execute"));
}

bool MayBecome(const TSourceToken& token, std::u16string_view written) {
  const std::u16string_view text = token.GetText();
  if (text == written) return true;
  if (IsExecutedString(token)) return SameTextIgnoreWhitespace(text, written);
  return !IsData(token) && !token.IsComment() && SameTextIgnoreCase(text, written);
}

/// It is near MySQL's delimiter, or a password behind IDENTIFIED BY or DB2's USING: neither case nor blanks may change.
bool StaysAsWritten(const TSourceToken& token) {
  if (token.Flags & tfNearDelimiter) return !token.IsTerminator();
  if (!(token.Flags & tfAsWritten) || token.DbVendor() == DbVMysql) return false;
  return token.DbVendor() == DbVDB2 ? IsWord(token.NextSolidToken(-1), u"using")
                                    : IsWord(token.NextSolidToken(-2), u"identified");
}

/// What follows the columns of CREATE TABLE t (..) or CREATE INDEX i ON t (..), and all of CREATE TABLE t LIKE u;
/// nullptr when a query comes first.
const TSourceToken* BehindColumns(const TSourceToken& first, const TSourceToken& last) {
  int depth = 0;
  for (const TSourceToken& token : first.OwnerList->Stretch(first.PosInList, last.PosInList)) {
    if (IsWord(&token, u"as", u"select") && depth == 0) return nullptr;
    depth += IsSign(&token, u"(") - IsSign(&token, u")");
    if (depth == 0 && IsSign(&token, u")")) return token.NextSolidToken(1);
  }
  return &first;
}

/// START TRANSACTION in the body of a routine, TRUNCATE CLUSTER: a command that is known by its words, however little
/// has been read around it. The grammar reads CREATE TABLE, and its columns may have any name, but not all its options.
void MarkCommand(const TSourceToken& first, const TSourceToken& last, MarkedText& text) {
  const TSqlCmd* row = TLzSqlCmds::FindRow(&first, first.DbVendor());
  const bool isRead = row && (row->Class == scCreateTableSqlStatement || row->Class == scCreateIndexSqlStatement);
  const TSourceToken* from = isRead ? BehindColumns(first, last) : &first;
  if (!from || from->PosInList > last.PosInList || !MarkKnownPhrases(first, *from, last)) return;
  const auto placeOf = [](const OutputToken& written) { return written.token->PosInList; };
  for (auto word = std::ranges::lower_bound(text.tokens, from->PosInList, {}, placeOf);
       word != text.tokens.end() && placeOf(*word) <= last.PosInList; ++word) {
    const TSourceToken& token = *word->token;
    if (IsData(token) || !(token.Flags & (tfName | tfKeyword))) continue;
    const std::u16string cased(token.GetText());
    (token.Flags & tfName ? cased : ToUpperCase(cased)).copy(text.text.data() + word->start, cased.size());
  }
}

void MarkCommands(const TSourceToken& first, const TSourceToken& last, MarkedText& text) {
  const TSourceToken *start = &first, *before = &first;  // of a command, for all that is known
  const auto startAt = [&](const TSourceToken* next) {
    if (start && start->PosInList <= before->PosInList) MarkCommand(*start, *before, text);
    start = next;
  };
  for (const TSourceToken& token : first.OwnerList->Stretch(first.PosInList, last.PosInList)) {
    if (!token.IsSolid()) continue;
    if (token.Marks & StartsStatementMark && &token != start) startAt(&token);
    if (token.IsTerminator() || IsWord(&token, u"begin", u"then", u"else", u"do", u"loop")) {
      const TSourceToken* next = token.NextSolidToken(1);
      if (!IsWord(next, u"tran", u"transaction", u"work")) startAt(next);  // BEGIN TRANSACTION
    } else if (IsWord(&token, u"case", u"when", u"end")) {                 // THEN has begun a value
      startAt(nullptr);
    }
    before = &token;
  }
  startAt(nullptr);
}

/// The next solid token or comment; empty at the end.
std::u16string_view NextWritten(TLzCustomLexer& lexer) {
  for (TSourceToken token; lexer.NextToken(token);) {
    if (IsWritten(token)) return token.GetText();
  }
  return {};
}

}  // namespace

std::optional<MarkedText> FormatUnparsed(TSourceToken& first, const TSourceToken& last, TLzCustomLexer& lexer) {
  TSourceTokenList& list = *first.OwnerList;
  std::u16string source;
  for (const TSourceToken& token : list.Stretch(first.PosInList, last.PosInList)) {
    if (StaysAsWritten(token)) return {};
    source += token.GetText();
  }

  MarkedText result{FormatUnparsedSql(source, first.DbVendor()), {}};
  lexer.SetInput(result.text);
  for (const TSourceToken& token : list.Stretch(first.PosInList, last.PosInList)) {
    if (!IsWritten(token)) continue;
    const std::u16string_view written = NextWritten(lexer);
    if (written.empty() || !MayBecome(token, written)) return {};
    const size_t start = written.data() - result.text.data();
    result.tokens.push_back({&token, start, start + written.size()});
  }
  if (!NextWritten(lexer).empty()) return {};
  MarkCommands(first, last, result);

  for (const auto& [token, start, end] : result.tokens) {
    const auto written = std::u16string_view(result.text).substr(start, end - start);
    // Like that of a parsed EXEC, the string takes the text that is laid out.
    if (token->TokenKind == tkString && token->GetText() != written) list[token->PosInList]->SetText(written);
  }
  return result;
}

}  // namespace vorantis

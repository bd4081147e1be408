// The script before it is cut into tokens: where it comes from, its lines, its variables.
#include <map>

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "driver/lzdbcmds.h"
#include "driver/vorantisparser.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// Where a statement could begin, what begins none is for a client program; and so are DELIMITER and USE of MySQL.
bool BeginsCommand(const TSourceToken& token, TDbVendor vendor) {
  if (token.TokenCode == TC_GO || token.Marks & tmNoSql) return true;
  const TSourceToken* before = token.NextSolidToken(-1);
  const bool mayBegin = vendor != DbVMdx && (!before || before->IsTerminator());
  return (mayBegin && !TLzSqlCmds::BeginsSql(&token, vendor)) ||
         (vendor == DbVMysql && IsWord(&token, u"delimiter", u"use"));
}

/// GO, "/" or a command has its line for itself; a line comment ends with it, and so does one that goes on behind "\".
bool HoldsLineOfItsOwn(const TSourceTokenList& tokens, int at, TDbVendor vendor) {
  int solid = 0;
  bool slash = false;
  for (; at < tokens.Count() && tokens[at]->TokenKind != tkLineBreak; ++at) {
    const TSourceToken& token = *tokens[at];
    if (token.TokenKind == tkLineComment || token.TokenKind == tkLineContinuation) return true;
    if (!token.IsSolid() || ++solid > 1) continue;
    slash = token.TokenCode == '/';
    if (BeginsCommand(token, vendor)) return true;
  }
  return slash && solid == 1;
}

/// &name or &&name, with the "." that ends it.
struct Reference {
  size_t at, end;
  int variable;
};

/// Finds the variables of a text, outside its comments. Names are told apart whatever their case.
std::vector<Reference> FindReferences(std::u16string_view text, const TSourceTokenList& tokens,
                                      TSubstitutionVarList& variables) {
  std::vector<Reference> references;
  std::map<std::u16string, int> indexes;
  int token = 0;
  for (size_t at = 0; (at = text.find(u'&', at)) != std::u16string_view::npos;) {
    const auto endOfToken = [&] {
      const std::u16string_view word = tokens[token]->GetText();
      return static_cast<size_t>(word.data() + word.size() - text.data());
    };
    while (token < tokens.Count() && endOfToken() <= at) ++token;
    if (token < tokens.Count() && tokens[token]->IsComment()) {
      at = endOfToken();
      continue;
    }
    const size_t name = at + (text.substr(at).starts_with(u"&&") ? 2 : 1);
    size_t end = name;
    while (end < text.size() && IsWordChar(text[end]) && text[end] != u'@') ++end;
    if (end == name) {
      ++at;
      continue;
    }
    const auto [entry, isNew] = indexes.try_emplace(ToUpperCase(text.substr(name, end - name)), variables.Count());
    if (isNew) variables.Add(text.substr(at, end - at));
    if (end < text.size() && text[end] == u'.') ++end;
    references.push_back({at, end, entry->second});
    at = end;
  }
  return references;
}

}  // namespace

TTntStringList& TCustomVorantisParser::SqlText() {
  if (linesPending_) {
    linesPending_ = false;
    sqlText_.SetText(*text_);
  }
  return sqlText_;
}

int TCustomVorantisParser::PrepareInput() {
  if (!Begin()) return -1;
  if (SqlFileName.empty()) {
    text_ = SqlText().SharedText();
    InputCharset = TTextCharset::Utf8;
  } else {
    std::u16string text;
    const TFileResult result = LoadTextFile(SqlFileName, text, InputCharset);
    if (result == TFileResult::Ok) {  // else SqlText keeps what it has
      text_ = std::make_shared<const std::u16string>(std::move(text));
      linesPending_ = true;
    }
    if (result == TFileResult::Missing) AddError(ekFatal, u"", SqlFileName + u" does not exists!");
    if (result == TFileResult::Failed) AddError(ekFatal, u"", SqlFileName + u" can not be read!");
  }
  if (!ErrorCount() && Trim(*text_).empty()) AddError(ekFatal, u"", u"No sql text found!");
  if (!ErrorCount()) AdjustLines();
  if (!ErrorCount()) Substitute();
  return -ErrorCount();
}

/// Trims the lines and joins them by blanks, as the options ask. What stands in literals, names and comments stays.
void TCustomVorantisParser::AdjustLines() {
  const bool trims = GlobalFmtOpt.TrimInputLines, joins = GlobalFmtOpt.JoinInputLines;
  if (!trims && !joins) return;
  SqlText();
  TCustomVorantisParser reader(DbVendor);
  reader.TokenizeText(*text_);
  const TSourceTokenList& tokens = reader.SourceTokenList;
  const int count = tokens.Count();

  std::u16string adjusted;
  adjusted.reserve(text_->size());
  size_t end = 0;
  bool keepsBreaks = HoldsLineOfItsOwn(tokens, 0, DbVendor);
  for (int i = 0; i < count; ++i) {
    const std::u16string_view text = tokens[i]->GetText();
    end = text.data() + text.size() - reader.text_->data();
    if (tokens[i]->TokenKind == tkLineBreak) {  // with the indent of the next line
      const bool nextKeepsBreaks = HoldsLineOfItsOwn(tokens, i + 1, DbVendor);
      const bool joinsHere = joins && !keepsBreaks && !nextKeepsBreaks;
      // The later lines of a comment stand as far in as its first one does.
      const bool isCommentNext = i + 1 < count && tokens[i + 1]->TokenKind == tkBlockComment;
      const size_t keptIndent = isCommentNext ? text.find_last_of(LineBreak) + 1 : text.size();
      for (size_t at = 0; at < text.size(); ++at) {
        if (!IsLineBreakChar(text[at])) {
          if (!trims || at >= keptIndent) adjusted += text[at];
        } else if (!joinsHere) {
          adjusted += text[at];
        } else if (!text.substr(at).starts_with(LineBreak)) {
          adjusted += u' ';
        }
      }
      keepsBreaks = nextKeepsBreaks;
    } else {
      const bool atLineEnd = i == 0 || i + 1 == count || tokens[i + 1]->TokenKind == tkLineBreak;
      if (!trims || !atLineEnd || tokens[i]->TokenKind != tkWhitespace) adjusted += text;
    }
  }
  adjusted.append(*text_, end);  // what the scanner has not reached
  text_ = std::make_shared<const std::u16string>(std::move(adjusted));
}

/// Replaces variables by the values that the handler gives.
void TCustomVorantisParser::Substitute() {
  if (!SubstitutionEnabled || !OnSubstitutionVariable || text_->find(u'&') == std::u16string::npos) return;
  SqlText();
  TCustomVorantisParser reader(DbVendor);
  reader.TokenizeText(*text_);
  TSubstitutionVarList variables;
  const std::vector<Reference> references = FindReferences(*reader.text_, reader.SourceTokenList, variables);
  if (references.empty()) return;
  try {
    OnSubstitutionVariable(variables);
  } catch (const std::exception& e) {
    return AddError(ekFatal, u"", u"Substitution failed: " + FromUtf8(e.what()));
  }
  std::u16string text;
  size_t copied = 0;
  for (const Reference& reference : references) {
    const TSubstitutionVar& variable = variables.Items(reference.variable);
    if (!variable.HasValue()) continue;
    text.append(*text_, copied, reference.at - copied) += variable.GetParam();
    copied = reference.end;
  }
  text.append(*text_, copied);
  text_ = std::make_shared<const std::u16string>(std::move(text));
}

}  // namespace vorantis

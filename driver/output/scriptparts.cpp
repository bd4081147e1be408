#include "driver/output/scriptparts.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "core/composer.h"
#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/output/repair.h"
#include "driver/vorantisparser.h"

namespace vorantis {
namespace {

/// Reads a part of the statement.
class PartParser : public TVorantisParser {
 public:
  PartParser(std::u16string_view sql, TCustomSqlStatement& whole) : TVorantisParser(whole.Vendor()) {
    whole.LendParsers(*this);
    SubstitutionEnabled = 0;  // the whole script has gone through it
    SqlText().SetText(sql);
  }
};

/// The text with all lines but the first moved to the right. A literal keeps its own.
std::u16string Indented(std::u16string text, TDbVendor vendor, int indent) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(std::move(text));
  std::u16string result;
  for (const TSourceToken& token : scanner.SourceTokenList) {
    const std::u16string_view written = token.GetText();
    if (token.TokenKind != tkLineBreak) {
      result += written;
    } else {
      result += written.substr(0, written.find_last_of(LineBreak) + 1);
      AppendIndent(result, std::min(indent + SourceIndent(written), kWidestGap));
    }
  }
  return result;
}

std::u16string TextOf(const Failed& part, TCustomSqlStatement& whole, int depth) {
  const bool mayParse = part.isStatement && part.text.find(u';') == part.text.npos;
  return mayParse ? FormatPart(part.text, whole, depth + 1)
                  : FormatUnparsedSql(part.text, whole.Vendor(), part.text.npos);
}

/// Adds what has failed, laid out by itself, where its stand-in was.
void PutBack(const Failed& part, std::u16string& result, TCustomSqlStatement& whole, int depth) {
  if (part.text.empty()) result.resize(result.find_last_not_of(u" \t\r\n") + 1);
  std::u16string text = TextOf(part, whole, depth);
  if (text.find(u'\n') != text.npos) {
    const auto line = std::u16string_view(result).substr(result.find_last_of(LineBreak) + 1);
    text = Indented(std::move(text), whole.Vendor(), SourceIndent(line));
  }
  result += text;
}

/// The routine with what has failed in the place of its stand-ins. Empty when it has lost some.
std::u16string WithFailed(std::u16string routine, const std::vector<Failed>& failed, TCustomSqlStatement& whole,
                          int depth) {
  TVorantisParser scanner(whole.Vendor());
  std::u16string result, name = NameOfStandIn(1, depth);
  result.reserve(routine.size());
  scanner.TokenizeText(std::move(routine));
  std::vector<size_t> starts;   // of the solid tokens in the result
  size_t next = 0, toSkip = 0;  // the part to put back; tokens of the last stand-in
  for (const TSourceToken& token : scanner.SourceTokenList) {
    if (toSkip) {
      toSkip -= token.IsSolid();
    } else if (token.GetText().find(name) == token.GetText().npos) {
      if (token.IsSolid()) starts.push_back(result.size());
      result += token.GetText();
    } else {
      if (next == failed.size() || starts.size() < failed[next].before) return {};  // somebody has such names himself
      const Failed& part = failed[next++];
      name = NameOfStandIn(next + 1, depth);
      toSkip = part.behind;
      starts.push_back(result.size());
      starts.resize(starts.size() - part.before);
      result.resize(starts.back());
      PutBack(part, result, whole, depth);
    }
  }
  return next == failed.size() ? result : std::u16string();
}

/// The words that no grammar reads before the kind of a routine or view: CREATE OR ALTER PROCEDURE, CREATE OR REPLACE
/// EDITIONABLE PACKAGE, and in DB2 CREATE OR REPLACE FUNCTION.
TokenSpan UnreadOption(const TSourceToken& create) {
  TSourceToken* word = create.NextSolidToken(1);
  if (create.DbVendor() != DbVOracle) {
    TSourceToken* last = IsWord(word, u"or") ? word->NextSolidToken(1, true) : nullptr;
    return IsWord(last, u"alter", u"replace") ? TokenSpan{word, last} : TokenSpan{};
  }
  while (IsWord(word, u"or", u"replace", u"force", u"noforce")) word = word->NextSolidToken(1);
  return IsWord(word, u"editionable", u"noneditionable") ? TokenSpan{word, word} : TokenSpan{};
}

/// The routine as without them. Until it is laid out, a comment as long as they are stands in their place.
std::u16string FormatWithoutOption(TCustomSqlStatement& routine, const TSourceToken& last, int depth) {
  const TSourceTokenList& list = *last.OwnerList;
  const int first = routine.GetFirstToken()->PosInList;
  const TokenSpan option = UnreadOption(*list[first]);
  if (!option.First) return {};
  std::u16string words;
  for (const TSourceToken* word : option) (words += u' ') += ConvertCase(word->GetText(), GlobalFmtOpt.KeywordCase);
  const std::u16string comment = u" /*" + std::u16string(words.size() - 5, u'\uE000') + u"*/";
  const std::u16string text = TextOfPart(list, first, option.First->NextSolidToken(-1)->PosInList, 0) + comment +
                              TextOfPart(list, option.Last->PosInList + 1, last.PosInList, 0);
  std::u16string laidOut = FormatPart(text, routine, depth + 1);
  const size_t at = laidOut.find(comment + u' ');
  return at == text.npos ? u"" : laidOut.replace(at, words.size(), words);  // or the rest of the head has failed
}

}  // namespace

std::u16string FormatPart(std::u16string_view sql, TCustomSqlStatement& whole, int depth) {
  return PartParser(sql, whole).FormatPart({ScriptPart::kStatements, depth});
}

std::u16string FormatRoutine(TCustomSqlStatement& routine, const TSourceToken& last, int depth) {
  const auto hasGivenUp = [](const TSyntaxError& error) { return error.Kind == ekAbort; };  // too many blocks
  if (depth >= kDeepestPart || std::ranges::any_of(routine.SyntaxErrors(), hasGivenUp)) return {};
  if (std::u16string text = FormatWithoutOption(routine, last, depth); !text.empty()) return text;
  const auto parses = [&](std::u16string_view sql) { return PartParser(sql, routine).CheckSyntax() == 0; };
  const auto [repaired, failed] =
      Repair({routine.GetFirstToken(), (*last.OwnerList)[last.PosInList]}, routine.SyntaxErrors(), depth, parses);
  if (std::ranges::all_of(failed, &Failed::isAgain)) return {};  // or nothing can stand in
  return WithFailed(FormatPart(repaired, routine, depth + 1), failed, routine, depth);
}

}  // namespace vorantis

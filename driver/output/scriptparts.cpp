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
#include "driver/output/unparsed.h"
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

/// The lines behind the first. A literal keeps its own.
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

/// A routine of a unit. Where something has failed its lines may tell more: then it is laid out again, and takes those
/// inside it along.
std::u16string FormatMember(std::u16string_view sql, TCustomSqlStatement& unit, int depth) {
  PartParser parser(sql, unit);
  std::u16string text = parser.FormatPart({ScriptPart::kRoutine, depth}).text;
  if (depth > 1 || !parser.ErrorCount()) return text;
  return FormatPart(text, unit, depth, ScriptPart::kRoutine).text;
}

/// IS .. END p;
std::u16string FormatBody(const std::u16string& body, TCustomSqlStatement& unit, int depth) {
  constexpr std::u16string_view kHead = u"procedure p";
  const std::u16string text = FormatMember(std::u16string(kHead) + u" " + body, unit, depth);
  return text.substr(text.find_first_not_of(u" \r\n", kHead.size()));
}

std::u16string TextOf(const Failed& part, TCustomSqlStatement& whole, int depth) {
  if (part.kind == FailedKind::kWords) return part.text;
  if (part.kind == FailedKind::kRoutine) return FormatMember(part.text, whole, depth + 1);
  if (part.kind == FailedKind::kBody) return FormatBody(part.text, whole, depth + 1);
  const bool isWhole = part.kind == FailedKind::kStatement && part.text.find(u';') == part.text.npos;  // and no block
  return isWhole ? FormatPart(part.text, whole, depth + 1).text
                 : FormatUnparsedSql(part.text, whole.Vendor(), part.text.npos);
}

/// Adds what has failed, laid out by itself, where its stand-in was.
void PutBack(const Failed& part, std::u16string& result, TCustomSqlStatement& whole, int depth) {
  if (part.text.empty() && (part.behind || part.kind != FailedKind::kStatement)) {  // IF THEN
    result.resize(result.find_last_not_of(u" \r\n") + 1);
  }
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
      const bool startsLine = Trim(std::u16string_view(result).substr(result.find_last_of(LineBreak) + 1)).empty();
      if (part.kind == FailedKind::kBody && !startsLine) return {};  // its head is not laid out
      PutBack(part, result, whole, depth);
    }
  }
  return next == failed.size() ? result : std::u16string();
}

/// The words that no grammar reads before the kind of a routine or view: CREATE OR ALTER PROCEDURE, CREATE OR REPLACE
/// EDITIONABLE PACKAGE, and in DB2 CREATE OR REPLACE FUNCTION.
TokenSpan UnreadOption(const TSourceToken& create) {
  if (!IsWord(&create, u"create")) return {};
  TSourceToken* word = create.NextSolidToken(1);
  if (create.DbVendor() != DbVOracle) {
    TSourceToken* last = IsWord(word, u"or") ? word->NextSolidToken(1, true) : nullptr;
    return IsWord(last, u"alter", u"replace") ? TokenSpan{word, last} : TokenSpan{};
  }
  while (IsWord(word, u"or", u"replace", u"force", u"noforce")) word = word->NextSolidToken(1);
  return IsWord(word, u"editionable", u"noneditionable") ? TokenSpan{word, word} : TokenSpan{};
}

/// The routine as without them. Until it is laid out, a comment as long as they are stands in their place. Empty when
/// the head has failed for another reason, too.
std::u16string FormatWithoutOption(TCustomSqlStatement& routine, const TSourceToken& last, int depth) {
  const TSourceTokenList& list = *last.OwnerList;
  const int first = routine.GetFirstToken()->PosInList;
  const TokenSpan option = UnreadOption(*list[first]);
  if (!option.First) return {};
  const TSyntaxErrorArray none;  // the parse has stopped at these words
  const auto [repaired, failed] = Repair({list[first], list[last.PosInList]}, none, depth);
  const std::u16string head = TextOfPart(list, first, option.Last->PosInList, 0);
  if (!repaired.starts_with(head)) return {};

  std::u16string words;
  for (const TSourceToken* word : option) (words += u' ') += ConvertCase(word->GetText(), GlobalFmtOpt.KeywordCase);
  const std::u16string comment = u" /*" + std::u16string(words.size() - 5, u'\uE000') + u"*/";
  std::u16string text(Trim(TextOfPart(list, first, option.First->PosInList - 1, 0)));
  ((text += comment) += u' ') += Trim(std::u16string_view(repaired).substr(head.size()));
  std::u16string laidOut = FormatPart(text, routine, depth + 1, ScriptPart::kRoutine).text;
  const size_t at = laidOut.find(comment + u' ');
  if (at == text.npos) return {};
  laidOut.replace(at, words.size(), words);
  return WithFailed(std::move(laidOut), failed, routine, depth);
}

}  // namespace

PartText FormatPart(std::u16string_view sql, TCustomSqlStatement& whole, int depth, ScriptPart::Kind kind) {
  return PartParser(sql, whole).FormatPart({kind, depth});
}

PartText FormatMembers(TCustomSqlStatement& unit, const TSourceToken& last, int depth) {
  if (depth >= kDeepestPart) return {};
  const auto [repaired, failed] = RepairMembers({unit.GetFirstToken(), (*last.OwnerList)[last.PosInList]}, depth);
  if (failed.empty()) return {};
  PartParser parser(repaired, unit);
  std::u16string text = parser.FormatPart({ScriptPart::kRoutine, depth + 1}).text;
  return {WithFailed(std::move(text), failed, unit, depth), parser.ErrorCount() > 0};
}

PartText FormatRoutine(TCustomSqlStatement& routine, const TSourceToken& last, int depth) {
  constexpr int kMostReadings = kCarefulReadings + 2;
  const auto hasGivenUp = [](const TSyntaxError& error) { return error.Kind == ekAbort; };  // too many blocks
  if (depth >= kMostReadings || std::ranges::any_of(routine.SyntaxErrors(), hasGivenUp)) return {};
  const bool isFull = routine.SyntaxErrors().size() == TSyntaxErrorArray::kLimit;  // nobody knows the others
  if (isFull && depth < kCarefulReadings) return FormatRoutine(routine, last, kCarefulReadings);
  if (std::u16string text = FormatWithoutOption(routine, last, depth); !text.empty()) return {text};
  const auto [repaired, failed] =
      Repair({routine.GetFirstToken(), (*last.OwnerList)[last.PosInList]}, routine.SyntaxErrors(), depth);
  if (failed.empty()) return {};
  if (std::ranges::all_of(failed, &Failed::isAgain)) {  // there is no other way but to take all that follows
    return depth < kCarefulReadings ? FormatRoutine(routine, last, kCarefulReadings) : PartText();
  }
  auto [text, tellsMore] = FormatPart(repaired, routine, depth + 1, ScriptPart::kRoutine);
  return {WithFailed(std::move(text), failed, routine, depth), tellsMore};
}

}  // namespace vorantis

#include "driver/output/scriptparts.h"

#include <algorithm>
#include <vector>

#include "core/text.h"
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
std::u16string Indented(std::u16string text, TDbVendor vendor, size_t indent) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(std::move(text));
  std::u16string result;
  bool startsLine = false;
  for (const TSourceToken& token : scanner.SourceTokenList) {
    if (std::exchange(startsLine, token.TokenKind == tkLineBreak) && !startsLine) result.append(indent, u' ');
    result += token.GetText();
  }
  return result;
}

/// The last place. The option for names may have changed its case.
size_t FindName(std::u16string_view text, std::u16string_view name) {
  const auto isSame = [](char16_t a, char16_t b) { return (a | 32) == (b | 32); };
  const auto found = std::ranges::find_end(text, name, isSame);
  return found.empty() ? text.npos : found.data() - text.data();
}

/// The signs stand there, but blanks may be more or fewer.
size_t Behind(std::u16string_view signs, std::u16string_view text, size_t at) {
  for (const char16_t sign : signs) {
    if (sign != u' ') at = text.find_first_not_of(u' ', at) + 1;
  }
  return at;
}

/// Puts back what has failed, each laid out by itself.
std::u16string WithFailed(std::u16string text, const std::vector<Failed>& failed, TCustomSqlStatement& whole,
                          int depth) {
  std::vector<std::u16string> behind;  // pieces that are cut off from the end of the text, the last one first
  const auto join = [&] {
    for (; !behind.empty(); behind.pop_back()) text += behind.back();
  };
  for (size_t i = failed.size(); i > 0; --i) {
    const auto& [source, standIn] = failed[i - 1];
    const std::u16string name = NameOfStandIn(i);
    size_t at = FindName(text, name);
    if (at == text.npos) {  // most stand in their order
      join();
      at = FindName(text, name);
    }
    if (at == text.npos) return {};
    size_t start = at;
    if (const std::u16string_view before = Trim(standIn.Before); !before.empty()) {
      start = text.find_last_not_of(u' ', at - 1) + 1 - before.size();  // declarations may be lined up
    }
    if (source.empty()) {
      const size_t opened = text.find_last_not_of(u" \r\n", start - 1) + 1;
      behind.push_back(text.substr(text.find(u';', text.find(u';', at) + 1) + 1));
      text.resize(opened);
      continue;
    }
    const size_t line = text.find_last_of(LineBreak, start) + 1;
    const size_t size = Behind(standIn.Behind, text, at + name.size()) - start;
    const auto layOut = [&] {  // the ";" in a block ends nothing
      const bool isBlock = source.find(u';') != source.npos;
      return isBlock ? FormatUnparsedSql(source, whole.Vendor(), source.npos) : FormatPart(source, whole, depth);
    };
    behind.push_back(text.substr(start + size));
    behind.push_back(standIn.IsLaidOut ? Indented(layOut(), whole.Vendor(), start - line) : source);
    text.resize(start);
  }
  join();
  return text;
}

}  // namespace

std::u16string FormatPart(std::u16string_view sql, TCustomSqlStatement& whole, int depth) {
  return PartParser(sql, whole).FormatPart(depth);
}

std::u16string FormatRoutine(TCustomSqlStatement& routine, const TSourceToken& last, int depth) {
  constexpr int kMostTries = 8;
  if (depth >= kDeepestPart) return {};
  const TSourceToken& first = *routine.GetFirstToken();
  const auto tokens = first.OwnerList->Stretch(first.PosInList, last.PosInList);
  std::vector<Failed> failed;
  std::u16string text = Repair(tokens, routine.SyntaxErrors(), failed);
  for (size_t tries = 0, before = 0; tries < kMostTries && failed.size() > before; ++tries) {
    before = failed.size();
    PartParser parser(text, routine);
    if (routine.IsMssqlTree()) {  // whose grammar passes over what fails besides
      return WithFailed(parser.FormatPart(depth + 1), failed, routine, depth + 1);
    }
    if (parser.Parse() == 0) return WithFailed(parser.FormatPart(kDeepestPart), failed, routine, depth + 1);
    const TSourceTokenList& read = parser.SourceTokenList;
    text = Repair(read.Stretch(0, read.Count() - 1), parser.SyntaxErrors, failed);
  }
  return {};
}

}  // namespace vorantis

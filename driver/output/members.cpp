#include "driver/output/members.h"

#include <algorithm>

#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/output/routinereader.h"

namespace vorantis {
namespace {

/// END p; unlike END LOOP;
bool EndsRoutine(const TSourceToken& token) {
  return EndsBlock(&token) && !IsWord(token.NextSolidToken(1), u"case", u"if", u"loop");
}

/// PROCEDURE p IS, unlike PROCEDURE p;
bool HasBody(TokenSpan member) {
  for (const TSourceToken* token : member) {
    if (token->IsTerminator()) return false;
    if (IsWord(token, u"as", u"begin", u"is")) return true;
  }
  return false;
}

/// FUNCTION f, POCEDURE p
bool BeginsMember(const TSourceToken& token) {
  const std::u16string text = ToLowerCase(token.GetText());
  constexpr std::u16string_view kWords[] = {u"function", u"procedure"};
  return std::ranges::any_of(kWords, [&](std::u16string_view word) { return text == word || IsMistyped(text, word); });
}

}  // namespace

std::vector<TokenSpan> MembersOf(TokenSpan unit) {
  std::vector<TokenSpan> members;
  const bool isOfType = IsWord(unit.First, u"create") && IsWord(KindOfObject(*unit.First), u"type");
  if (unit.First->DbVendor() != DbVOracle || isOfType) return members;  // whose methods need it around them
  const int outer = SourceIndentOf(*unit.First);
  int indent = 0;                                 // that of the members
  TSourceToken *first = nullptr, *end = nullptr;  // of the member; its END p;
  TSourceToken* last = nullptr;                   // that has been read
  bool isInEnd = false;
  const auto endMember = [&] {
    if (!first) return;
    const TokenSpan member = {first, end ? end : last};
    if (end || HasBody(member)) members.push_back(member);
    first = end = nullptr;
  };
  for (TSourceToken* token : unit) {
    if (last && StartsLine(*token)) {
      const int column = SourceIndentOf(*token);
      const bool isHead = BeginsMember(*token) && column > outer && (!indent || column <= indent);
      if (isHead || column < indent) endMember();
      if (isHead) {
        first = token;
        indent = column;
      }
      isInEnd = column == indent && EndsRoutine(*token);
    }
    if (isInEnd) end = token;
    last = token;
  }
  endMember();
  return members;
}

}  // namespace vorantis

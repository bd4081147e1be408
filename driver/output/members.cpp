#include "driver/output/members.h"

#include <algorithm>

#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/output/routineparts.h"
#include "driver/output/routinereader.h"

namespace vorantis {
namespace {

/// END p; unlike END LOOP;
bool EndsRoutine(const TSourceToken& token) {
  return EndsBlock(&token) && !IsWord(token.NextSolidToken(1), u"case", u"if", u"loop");
}

/// The IS of PROCEDURE p IS; nullptr in PROCEDURE p;
TSourceToken* BodyOf(TokenSpan member) {
  for (TSourceToken* token : member) {
    if (token->IsTerminator()) return nullptr;
    const bool isInHead = IsWord(token->NextSolidToken(-1), u"self");  // SELF AS RESULT
    if (IsWord(token, u"as", u"begin", u"is") && !isInHead) return token;
  }
  return nullptr;
}

}  // namespace

bool BeginsMember(const TSourceToken& first) {
  const TSourceToken* kind = KindOfMember(&first);
  return IsWord(kind, u"function", u"procedure") ||
         (kind && (IsMistyped(kind->GetText(), u"function") || IsMistyped(kind->GetText(), u"procedure")));
}

std::vector<TokenSpan> MembersOf(TokenSpan unit) {
  std::vector<TokenSpan> members;
  if (unit.First->DbVendor() != DbVOracle) return members;
  const bool isOfType = CreatesType(*unit.First);
  const int outer = SourceIndentOf(*unit.First);
  int indent = 0;                                 // that of the members
  TSourceToken *first = nullptr, *end = nullptr;  // of the member; its END p;
  TSourceToken* last = nullptr;                   // that has been read
  bool isInEnd = false;
  const auto endMember = [&] {
    if (!first) return;
    const TokenSpan member = {first, end ? end : last};
    TSourceToken* body = BodyOf(member);
    if (!isOfType) {
      if (end || body) members.push_back(member);
    } else if (body && body->LineNo < member.Last->LineNo) {  // else it costs nobody anything
      members.push_back({body, member.Last});
    }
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
    } else if (last && EndsRoutine(*token)) {
      isInEnd |= last->IsTerminator();  // BEGIN COMMIT; END;
    }
    if (isInEnd) end = token;
    last = token;
  }
  endMember();
  return members;
}

}  // namespace vorantis

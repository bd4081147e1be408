#include "driver/output/unpaired.h"

#include <algorithm>
#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

using Words = std::vector<const TSourceToken*>;  // IF, ELSIF, ELSE

bool StartsStatement(const TSourceToken& token) {
  const TSourceToken* before = token.NextSolidToken(-1);
  return before && (before->IsTerminator() || before->GetText().ends_with(u':') ||
                    IsWord(before, u">>", u"atomic", u"begin", u"do", u"else", u"loop", u"repeat", u"then"));
}

bool Opens(const TSourceToken& token) {
  if (IsWord(&token, u"do", u"if", u"repeat")) return StartsStatement(token) != IsWord(&token, u"do");
  return IsWord(&token, u"begin", u"case", u"loop");
}

/// A word behind END says what it closes. Without one that is a block, or a CASE.
bool Closes(const TSourceToken& end, const Words& opened) {
  const TSourceToken* kind = end.NextSolidToken(1);
  if (IsWord(kind, u"for", u"while")) return IsWord(opened[0], u"do");
  return IsWord(kind, u"case", u"if", u"loop", u"repeat") ? IsWord(opened[0], kind->GetText())
                                                          : IsWord(opened[0], u"begin", u"case");
}

}  // namespace

std::set<const TSourceToken*> FindUnpaired(TSourceTokenList::Range tokens) {
  std::set<const TSourceToken*> unpaired;
  std::vector<Words> open;
  Words lastBlock;  // that is closed
  const auto leaveOpen = [&](const Words& words) {
    const bool hasBranches =
        std::ranges::any_of(words, [](auto* word) { return IsWord(word, u"else", u"elseif", u"elsif"); });
    if (!hasBranches) unpaired.insert(words.begin(), words.end());  // somebody has only begun it
  };
  for (const TSourceToken& token : tokens) {
    if (!token.IsSolid() || IsWord(token.NextSolidToken(-1), u"end")) continue;
    if (Opens(token)) {
      open.push_back({&token});
    } else if (IsWord(&token, u"else", u"elseif", u"elsif", u"then", u"when") && !open.empty()) {
      open.back().push_back(&token);
    } else if (token.IsTerminator() && !open.empty() && IsWord(open.back().back(), u"elseif", u"elsif", u"if")) {
      unpaired.insert(open.back().back());  // it has no THEN
      open.back().pop_back();
      if (open.back().empty()) open.pop_back();
    } else if (IsWord(&token, u"end")) {
      const auto last =
          std::find_if(open.rbegin(), open.rend(), [&](const Words& words) { return Closes(token, words); });
      if (last == open.rend()) {
        if (IsWord(token.NextSolidToken(1), u"case", u"for", u"if", u"loop", u"repeat", u"while"))
          unpaired.insert(&token);
        continue;
      }
      std::for_each(last.base(), open.end(), leaveOpen);
      if (IsWord((*last)[0], u"begin", u"case")) lastBlock = *last;
      open.erase(last.base() - 1, open.end());
    }
  }
  // The last END is that of the routine, and not of the block for which it has been taken.
  const bool isOpen = std::ranges::any_of(open, [](const Words& words) { return IsWord(words[0], u"begin"); });
  if (isOpen) leaveOpen(lastBlock);
  return unpaired;
}

}  // namespace vorantis

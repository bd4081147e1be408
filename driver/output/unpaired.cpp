#include "driver/output/unpaired.h"

#include <algorithm>
#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

using Words = std::vector<const TSourceToken*>;  // of one block or branch: IF, THEN, ELSE

/// In SQL Server only BEGIN and CASE have an END.
bool HasEndIf(const TSourceToken& token) { return !IsReadAsMssql(token.DbVendor()); }

bool StartsStatement(const TSourceToken& token) {
  const TSourceToken* before = token.NextSolidToken(-1);
  return before && (before->IsTerminator() || before->GetText().ends_with(u':') ||
                    IsWord(before, u">>", u"atomic", u"begin", u"do", u"else", u"loop", u"repeat", u"then"));
}

bool Opens(const TSourceToken& token) {
  if (IsWord(&token, u"case")) return true;
  if (IsWord(&token, u"begin")) {
    return !IsWord(token.NextSolidToken(1), u"conversation", u"dialog", u"distributed", u"tran", u"transaction");
  }
  if (!HasEndIf(token)) return false;
  return IsWord(&token, u"loop") || (IsWord(&token, u"if", u"repeat") && StartsStatement(token)) ||
         (IsWord(&token, u"do") && !StartsStatement(token));  // MySQL has a statement of that name
}

/// Neither an IF .. ELSE, nor a TRY, which needs its CATCH, nor a whole routine: CREATE PROCEDURE p AS BEGIN
bool IsOnlyBegun(const Words& words) {
  return std::ranges::none_of(words, [](auto* word) { return IsWord(word, u"else", u"elseif", u"elsif"); }) &&
         !IsWord(words[0]->NextSolidToken(1), u"catch", u"try") && !IsWord(words[0]->NextSolidToken(-1), u"as");
}

/// Pairs what opens with what closes.
class Blocks {
 public:
  void Read(const TSourceToken& token) {
    const TSourceToken* before = token.NextSolidToken(-1);
    if (IsWord(before, u"end") && KindOfEnd(*before)) return;
    if (IsWord(&token, u"end")) {
      Close(token);
    } else if (Opens(token)) {
      open_.push_back({&token});
    } else if (open_.empty() || IsWord(open_.back()[0], u"begin")) {
      return;
    } else if (IsWord(&token, u"else", u"elseif", u"elsif", u"then", u"when")) {
      open_.back().push_back(&token);
    } else if (token.IsTerminator() && IsWord(open_.back().back(), u"elseif", u"elsif", u"if")) {
      unpaired_.insert(open_.back().back());  // it has no THEN
      open_.back().pop_back();
      if (open_.back().empty()) open_.pop_back();
    }
  }

  std::set<const TSourceToken*> Unpaired() {
    std::erase_if(open_, [](const Words& words) { return !IsWord(words[0], u"begin"); });
    // The last END is that of the first block, and not of the one for which it has been taken.
    if (!open_.empty() && !lastClosed_.empty()) open_.front() = lastClosed_;
    for (const Words& words : open_) Leave(words);
    return std::move(unpaired_);
  }

 private:
  void Close(const TSourceToken& end) {
    const TSourceToken* kind = KindOfEnd(end);
    const auto last = std::find_if(open_.rbegin(), open_.rend(), [kind](const Words& words) {
      if (!kind) return IsWord(words[0], u"begin", u"case");
      return IsWord(words[0], IsWord(kind, u"for", u"while") ? u"do" : kind->GetText());
    });
    if (last == open_.rend()) {
      if (kind) unpaired_.insert(&end);
      return;
    }
    for (auto inner = last.base(); inner != open_.end(); ++inner) Leave(*inner);
    if (!kind) lastClosed_ = *last;
    open_.erase(last.base() - 1, open_.end());
  }

  void Leave(const Words& words) {
    if (IsOnlyBegun(words)) unpaired_.insert(words.begin(), words.end());
  }

  std::vector<Words> open_;
  Words lastClosed_;  // by an END alone
  std::set<const TSourceToken*> unpaired_;
};

}  // namespace

const TSourceToken* KindOfEnd(const TSourceToken& end) {
  const TSourceToken* kind = HasEndIf(end) ? end.NextSolidToken(1) : nullptr;
  return IsWord(kind, u"case", u"for", u"if", u"loop", u"repeat", u"while") ? kind : nullptr;
}

std::set<const TSourceToken*> FindUnpaired(TSourceTokenList::Range tokens) {
  Blocks blocks;
  for (const TSourceToken& token : tokens) {
    if (token.IsSolid()) blocks.Read(token);
  }
  return blocks.Unpaired();
}

}  // namespace vorantis

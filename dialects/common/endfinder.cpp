#include "dialects/common/endfinder.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"
#include "core/tokentext.h"
#include "dialects/common/neighbours.h"
#include "driver/runtime/routinereader.h"

namespace vorantis {
namespace {

/// Nothing can end here: MySQL takes the signs of a--b for a comment as soon as a blank follows.
bool EndsInDashes(const TSourceToken& token) { return IsOneOf(&token, '-') && IsOneOf(Before(&token), '-'); }

/// DB2's client reads DROP c:\ and the line below it as one.
bool GoesOnInNextLine(const TSourceToken& token) {
  const TSourceToken* next = token.OwnerList->After(&token);
  while (next && next->TokenKind == tkWhitespace) next = next->OwnerList->After(next);
  return next && next->TokenKind == tkLineContinuation;
}

/// &v12 FOR ..: the client may put "--" in the place of the variable.
bool StandsBehindVariable(const TSourceToken& word) {
  return Before(&word)->GetText().starts_with(u'&') && !BreaksLineBefore(word);
}

}  // namespace

bool IsOperand(const TSourceToken& word) {
  const TSourceToken *before = Before(&word), *next = After(&word);
  if (!(IsName(&word) || IsOneOf(next, '(')) || !DemandsName(before) || IsOneOf(Before(before), TC_END)) return false;
  if (IsOneOf(next, ';')) return !IsWord(&word, u"commit", u"return", u"rollback");
  const bool isVariable = next && next->TokenKind == tkBindVariable;  // IF :new.a = 1
  return !isVariable && !IsName(next) && !IsOneOf(next, TC_ASSIGN) && !IsWord(next, u"into", u"on", u"table");
}

bool IsOption(const TSourceToken& word) {
  const TSourceToken* next = After(&word);
  return IsOneOf(next, '=') || IsWord(next, u"indexes", u"option", u"partitions", u"rows", u"storage", u"where") ||
         IsWord(After(next), u"indexes", u"through") ||
         (!StartsLine(word) &&
          IsWord(Before(&word), u"column", u"exists", u"ignore", u"on", u"or", u"partition", u"with"));
}

std::vector<int> EndFinder::Run() {
  std::vector<int> ends;
  const std::vector<int> open = FindOpen();
  int depth = 0;  // of the parentheses that something closes
  const TSourceToken* before = nullptr;
  std::vector<TSourceToken*> names;  // which are read as keywords meanwhile
  for (TSourceToken& token : tokens_) {
    if (!token.IsSolid()) continue;
    const bool isRenamed = before && token.OldCode();
    const bool neverCloses = std::ranges::binary_search(open, token.PosInList);
    const bool starts = !neverCloses && IsNewStart(token);
    if (isRenamed && (IsName(&token) || !HasErrors())) names.push_back(&token);
    const bool isPassword = token.Flags & tfAsWritten && !IsOneOf(&token, TC_SKIPPED_TEXT);
    const bool mayStart = !depth && before && !before->IsTerminator() && !isPassword && !EndsInDashes(*before) &&
                          !GoesOnInNextLine(*before) && !StandsBehindVariable(token) && !GoesOnWithName(token) &&
                          !IsColumn(token);
    if (mayStart && LacksEndBefore(token, starts) && !Follows(token, {u"duplicate", u"key"})) {
      ends.push_back(before->PosInList);
      Begin(token);
      starts_.Close();
      if (!neverCloses) IsNewStart(token);
    }
    Pass(token);
    if (!neverCloses) depth += IsOneOf(&token, '(') - (depth && IsOneOf(&token, ')'));
    before = &token;
  }
  for (TSourceToken* name : names) name->ReadAsName();
  return ends;
}

/// The "(" that nothing closes.
std::vector<int> EndFinder::FindOpen() const {
  std::vector<int> open;
  for (const TSourceToken& token : tokens_) {
    if (IsOneOf(&token, '(')) open.push_back(token.PosInList);
    if (IsOneOf(&token, ')') && !open.empty()) open.pop_back();
  }
  return open;
}

/// A word that starts a statement, and that the splitter has not known for one.
bool EndFinder::IsNewStart(TSourceToken& token) {
  token.ReadAsScanned();
  const uint8_t marks = token.Marks;
  starts_.Read(token);
  return std::exchange(token.Marks, marks) & ~marks & StartsStatementMark;
}

/// nullptr when the parse has not failed at the token.
const TSyntaxError* EndFinder::ErrorAt(const TSourceToken* token) const {
  if (!token) return nullptr;
  const auto error = std::ranges::find_if(errors_, [token](const TSyntaxError& e) { return e.IsAt(*token); });
  return error == errors_.end() ? nullptr : &*error;
}

bool EndFinder::FailsInLineOf(const TSourceToken& word) const {
  return std::ranges::any_of(errors_, [&](const TSyntaxError& error) { return error.Line == word.LineNo; });
}

bool EndFinder::FailsForWantOfEnd(const TSourceToken& word) const {
  return WantsEndBefore(&word) || WantsEndBefore(After(&word));
}

bool EndFinder::WantsEndBefore(const TSourceToken* token) const {
  const TSyntaxError* error = ErrorAt(token);
  return error && error->AllowsEnd();
}

}  // namespace vorantis

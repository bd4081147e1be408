#include "dialects/common/statementends.h"

#include <algorithm>
#include <utility>

#include "dialects/common/neighbours.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// IF(a, b, c), REPEAT('x', 3): functions that are called like statements.
bool IsCall(const TSourceToken& word) {
  int depth = 0;
  for (const TSourceToken* token = After(&word); token && !token->IsTerminator(); token = After(token)) {
    depth += IsOneOf(token, '(') - IsOneOf(token, ')');
    if (depth <= 0) return false;
    if (depth == 1 && IsOneOf(token, ',')) return true;
  }
  return false;
}

/// DROP TABLE IF EXISTS t, where the statement has IF EXISTS (query).
bool AsksForObject(const TSourceToken& word) {
  const TSourceToken* exists = IsOneOf(After(&word), TC_NOT) ? After(After(&word)) : After(&word);
  return IsWord(exists, u"exists") && !IsOneOf(After(exists), '(');
}

/// The word begins a statement that ends with END and the same word.
bool OpensControl(const TSourceToken& word) {
  switch (word.TokenCode) {
    case TC_IF:
      return !IsCall(word) && !AsksForObject(word);
    case TC_REPEAT:
      return !IsCall(word);
    case TC_FOR:  // FOR row AS query DO, and not FOR EACH ROW or FOR BIT DATA
      return IsOneOf(After(After(&word)), TC_AS);
    default:
      return IsOneOf(&word, TC_LOOP, TC_WHILE);
  }
}

/// The word behind an END says what it closes. The FOR of `CASE .. END FOR UPDATE` does not.
bool ClosesControl(const TSourceToken* word) {
  if (!IsOneOf(word, TC_FOR)) return IsOneOf(word, TC_IF, TC_LOOP, TC_WHILE, TC_REPEAT);
  return !IsOneOf(After(word), TC_UPDATE, TC_FETCH) && !IsWord(After(word), u"read");
}

/// What is open in a routine. Inside BEGIN or CASE only these two are counted: they say all that matters, and no other
/// word can be mistaken there.
class Nesting {
 public:
  bool IsOpen() const { return blocks_ + controls_ > 0 && blocks_ + controls_ <= kDeepest; }

  void Pass(const TSourceToken& token) {
    const TSourceToken* before = std::exchange(before_, &token);
    if (IsOneOf(&token, TC_BEGIN) && StartsLine(token)) parentheses_ = 0;  // CREATE PROCEDURE p (a int
    if (IsOneOf(&token, '(', ')', ';')) {
      parentheses_ = IsOneOf(&token, '(') ? parentheses_ + 1 : IsOneOf(&token, ')') ? std::max(parentheses_ - 1, 0) : 0;
    } else if (parentheses_ > 0 || IsOneOf(before, '.') || (IsOneOf(&token, TC_BEGIN, TC_END) && DemandsName(before))) {
      before_ = nullptr;  // SELECT t.end, end: neither is an END
    } else if (IsOneOf(&token, TC_END)) {
      Close(ClosesControl(After(&token)));
    } else if (!IsOneOf(before, TC_END)) {
      Open(token);
    }
  }

 private:
  static constexpr int kDeepest = 1000;

  void Open(const TSourceToken& word) {
    if (IsOneOf(&word, TC_BEGIN, TC_CASE)) {
      ++blocks_;
    } else if (blocks_ == 0 && OpensControl(word)) {
      ++controls_;
    }
  }
  void Close(bool isControl) {
    if (blocks_ > 0) {
      blocks_ -= !isControl;
    } else if (controls_ > 0) {
      controls_ -= isControl;
    }
  }

  const TSourceToken* before_ = nullptr;
  int parentheses_ = 0;
  int blocks_ = 0;    // BEGIN, CASE
  int controls_ = 0;  // IF, LOOP, WHILE, REPEAT, FOR
};

/// The scanner has seen that a routine begins with the word, or a COMMIT.
bool LacksEndBefore(const TSourceToken& word) {
  const TSourceToken* gap = word.OwnerList->Before(&word);
  return gap && gap->TokenKind == tkLineBreak && gap->Marks & tmEndsStatement;
}

}  // namespace

void Terminators::PassTo(const TSourceToken& first) {
  while (next_ != end_ && (*next_)->PosInList < first.PosInList) ++next_;
}

const TSourceToken& Terminators::From(const TSourceToken& first) {
  PassTo(first);
  for (; next_ != end_; ++next_) {
    if ((*next_)->IsTerminator()) return **next_;
    if (*next_ != &first && LacksEndBefore(**next_)) return *Before(*next_);
  }
  return *first.OwnerList->LastSolidToken();
}

const TSourceToken& EndOfBody(const TSourceToken& first, Ending ending, bool (*isCommand)(const TSourceToken&)) {
  const TSourceTokenList& tokens = *first.OwnerList;
  Nesting nesting;
  for (const TSourceToken& token : tokens.Stretch(first.PosInList, tokens.Count() - 1)) {
    if (token.IsSolid() && &token != &first && LacksEndBefore(token) && isCommand(token)) return *Before(&token);
    if (ending == Ending::kCounted && token.IsSolid()) nesting.Pass(token);
    if (!token.IsTerminator()) continue;
    const bool goesOn = ending == Ending::kDelimiter || nesting.IsOpen();
    if (!goesOn || token.IsDelimiter() || (After(&token) && isCommand(*After(&token)))) return token;
  }
  return *tokens.LastSolidToken();
}

}  // namespace vorantis

#include <algorithm>

#include "core/adjacency.h"
#include "core/layout.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "dialects/common/statementends.h"
#include "dialects/mysql/script/script.h"
#include "dialects/mysql/tokencodes.h"
#include "driver/vorantisparser.h"
#include "nodes/tokenspan.h"

namespace vorantis::mysql {
namespace {

/// DELIMITER $$. The scanner has made a terminator of whatever follows the word.
bool IsDelimiterLine(const TSourceToken& first) {
  if (first.TokenCode != TC_MYSQL_DELIMITER) return false;
  const TSourceTokenList& tokens = *first.OwnerList;
  const TSourceToken* blank = tokens.After(&first);
  const TSourceToken* delimiter = blank && blank->TokenKind == tkWhitespace ? tokens.After(blank) : nullptr;
  return delimiter && delimiter->IsTerminator();
}

/// The statement has a body, whether or not the grammar knows it: CREATE OR REPLACE DEFINER = u FUNCTION, CREATE EVENT,
/// and the BEGIN NOT ATOMIC, IF or loop that some servers take outside routines.
bool IsRoutine(const TSourceToken& first) {
  constexpr int kLongestHead = 16;
  if (IsOneOf(&first, TC_BEGIN)) return IsOneOf(After(&first), TC_NOT);
  if (IsOneOf(&first, TC_IF, TC_CASE, TC_LOOP, TC_WHILE, TC_REPEAT, TC_MYSQL_LABEL)) return true;
  if (!IsOneOf(&first, TC_CREATE, TC_ALTER)) return false;
  const TSourceToken* word = After(&first);
  for (int i = 0; i < kLongestHead && word && !word->IsTerminator(); ++i, word = After(word)) {
    if (IsOneOf(Before(word), '=', '@')) continue;  // the definer may have any name
    if (IsOneOf(word, TC_TABLE, TC_VIEW, TC_INDEX, TC_DATABASE)) return false;
    if (IsOneOf(word, TC_PROCEDURE, TC_FUNCTION, TC_MYSQL_TRIGGER)) return first.TokenCode == TC_CREATE;
    if (IsWord(word, u"event")) return true;
  }
  return false;
}

constexpr uint8_t kKeptForDelimiter = tfAsWritten | tfNearDelimiter;

/// In capitals the word algorithm would hold the delimiter GO, and end// the delimiter D/.
void KeepCaseAround(std::u16string_view delimiter, const TSourceToken& first, const TSourceToken& last) {
  const auto hasCase = [](char16_t c) { return ToUpperCase(c) != ToLowerCase(c); };
  const auto begin = std::ranges::find_if(delimiter, hasCase);
  const std::u16string letters = ToUpperCase({begin, std::find_if_not(begin, delimiter.end(), hasCase)});
  if (letters.empty()) return;
  for (TSourceToken& token : first.OwnerList->Stretch(first.PosInList, last.PosInList)) {
    if (ToUpperCase(token.GetText()).find(letters) != std::u16string::npos) token.Flags |= kKeptForDelimiter;
  }
}

/// Without its blank `x ;` would be the delimiter x;. Two tokens with the flag stay apart.
void KeepBlanksAround(std::u16string_view delimiter, const TSourceToken& first, const TSourceToken& last) {
  if (delimiter.size() < 2) return;
  TSourceToken* before = nullptr;
  for (TSourceToken& token : first.OwnerList->Stretch(first.PosInList, last.PosInList)) {
    if (!token.IsSolid() || token.IsDelimiter()) continue;
    if (before && !TouchInSource(*before, token)) {
      const char16_t joint[] = {before->GetText().back(), token.GetText().front()};
      if (delimiter.find(joint, 0, std::size(joint)) != delimiter.npos) {
        before->Flags |= kKeptForDelimiter;
        token.Flags |= kKeptForDelimiter;
      }
    }
    before = &token;
  }
}

/// USE shop, source a.sql: the client program takes no more than the line.
bool IsClientCommand(const TSourceToken& first) { return IsOneOf(&first, TC_USE) || first.Marks & tmNoSql; }

const TSourceToken& EndOfCommand(const TSourceToken& first) {
  TSourceToken* last = first.OwnerList->Items(first.PosInList);
  while (TSourceToken* next = last->IsTerminator() ? nullptr : last->NextSolidToken(1)) {
    const bool needsName = last == &first && IsOneOf(last, TC_USE) && IsName(next);
    if (!needsName && BreaksLineBefore(*next) && !next->IsTerminator()) {
      last->Marks |= tmEndsStatement;
      break;
    }
    last = next;
  }
  return *last;
}

}  // namespace

std::unique_ptr<TCustomSqlStatement> NewStatement(const TSourceToken& first, TDbVendor vendor) {
  if (IsDelimiterLine(first)) return CreateStatement(scUnknownSqlStatement, sstUnknown, vendor);
  return NewCommonStatement(first, vendor);
}

void Split(TCustomVorantisParser& component) {
  Terminators terminators(component.Landmarks());
  Ending endOfRoutines = Ending::kCounted;
  std::u16string_view delimiter;
  SplitStatements(component, [&](const TSourceToken& first, const TCustomSqlStatement*) -> const TSourceToken& {
    const TSourceToken& last = IsClientCommand(first) ? EndOfCommand(first)
                               : IsRoutine(first)     ? EndOfBody(first, endOfRoutines, IsDelimiterLine)
                                                      : terminators.From(first);
    if (IsDelimiterLine(first)) {
      endOfRoutines = last.IsDelimiter() ? Ending::kDelimiter : Ending::kCounted;
      delimiter = last.GetText();
    }
    KeepCaseAround(delimiter, first, last);
    KeepBlanksAround(delimiter, first, last);
    return last;
  });
}

}  // namespace vorantis::mysql

#include "tools/fallback/alignment.h"

#include <algorithm>
#include <utility>

namespace vorantis::fallback {

bool Alignment::BelongsTo(Group group, int index) {
  const Token &token = table_[index], &before = table_[index - 1];
  if (group == kComment) return token == Kind::LineComment;
  if (group == kJoinCondition) return token.Has(On) && token.In == Region::Join && !table_.JoinConditionOnNewLine;
  if (table_.StatementOf(token).IsShort) return false;
  switch (group) {
    case kDataType:  // behind the name that it declares
      if (token.Has(Exception)) return table_[index + 1] == Kind::Semicolon;
      if (before.Text.starts_with(u'@') && before.OutputLineBreaks && !token.InStatement() && token.EndsOperand()) {
        return true;  // @lines dbo.OrderLines READONLY
      }
      return token.Has(DataType) && before.EndsOperand() && !before.Has(ParameterMode) && !token.ItemAlias;
    case kOperator:
      return token.Has(In) || (token.Has(Arithmetic) && !token.Touches() && before.EndsOperand());
    case kAliasWord:
      if (!token.Has(As)) return token.ItemAlias && !before.Has(As);
      return token.InStatement() && !table_[token.NextSolid].StatementKeyword &&
             !table_[table_.BlockOf(token).HeadWord].Has(NoAliasHeadWord);
    default:
      return token.ItemAlias;
  }
}

void Alignment::AlignColumns(int index, int line, int column) {
  for (int group = 0; group < kGroupCount; ++group) {
    if (BelongsTo(Group(group), index)) column += AddEntry(Group(group), index, line, column);
  }
}

int Alignment::AddEntry(Group group, int index, int line, int column) {
  std::vector<Entry>& entries = groups_[group];
  if (!entries.empty() && entries.back().Line == line) return 0;
  Token& token = table_[index];
  if (group == kOperator) column += static_cast<int>(token.Text.size());  // they end together

  const auto placeOf = [&](int i) {
    return std::pair(table_.BlockOf(table_[i]).Depth, table_[i].In == Region::SelectList);
  };
  const bool atAnyDepth = group == kJoinCondition || group == kAlias || group == kComment;
  const bool goesOn = !entries.empty() && entries.back().Line == line - 1 &&
                      (atAnyDepth || placeOf(entries.back().Token) == placeOf(index));
  const int blanks = goesOn ? std::clamp(entries.back().Column - column, 0, MaxIndent) : 0;
  token.SpacesBefore += blanks;
  entries.push_back({index, line, column + blanks, !goesOn});
  if (std::ssize(shifts_) <= line) shifts_.resize(line + 1);
  return blanks;
}

void Alignment::Finish() {
  for (std::vector<Entry>& entries : groups_) {
    for (auto first = entries.begin(), end = first; first != entries.end(); first = end) {
      end = std::find_if(first + 1, entries.end(), [](const Entry& entry) { return entry.StartsRun; });
      PadRun({first, end});
    }
  }
}

void Alignment::PadRun(std::span<Entry> run) {
  int rightmost = 0;
  for (Entry& entry : run) {
    for (const Shift& shift : shifts_[entry.Line]) {
      if (shift.Token <= entry.Token) entry.Column += shift.Blanks;
    }
    rightmost = std::max(rightmost, entry.Column);
  }
  for (const Entry& entry : run) {
    if (entry.Column == rightmost) continue;
    table_[entry.Token].SpacesBefore += rightmost - entry.Column;
    shifts_[entry.Line].push_back({entry.Token, rightmost - entry.Column});
  }
}

}  // namespace vorantis::fallback

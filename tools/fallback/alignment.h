// Lines up tokens of a kind that stand on lines in a row: aliases, data types, comments.
#pragma once

#include <array>
#include <vector>

#include "tools/fallback/tokentable.h"

namespace vorantis::fallback {

class Alignment {
 public:
  explicit Alignment(TokenTable& table) : table_(table) {}

  /// Offers a token that does not start its line, and would begin at the column. It may get more blanks at once.
  void AlignColumns(int index, int line, int column);
  /// Moves the tokens to the right that a later line has outgrown.
  void Finish();

 private:
  /// In the order in which they follow each other on a line, since what moves takes the later ones along.
  enum Group { kDataType, kOperator, kJoinCondition, kAliasWord, kAlias, kComment, kGroupCount };

  struct Entry {
    int Token, Line, Column;
    bool StartsRun;
  };
  /// Blanks that Finish has put before a token.
  struct Shift {
    int Token, Blanks;
  };

  bool BelongsTo(Group group, int index);
  /// Answers the blanks that the token has got.
  int AddEntry(Group group, int index, int line, int column);
  void PadRun(std::span<Entry> run);

  TokenTable& table_;
  std::array<std::vector<Entry>, kGroupCount> groups_;
  std::vector<std::vector<Shift>> shifts_;  // by line
};

}  // namespace vorantis::fallback

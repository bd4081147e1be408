// The form in which the rows of a dialect are searched. Only the tables and their search need it.
#pragma once

#include <algorithm>
#include <array>

#include "driver/lzdbcmds.h"

namespace vorantis {

/// Rows by the code of their first word. Those of one code stand together, the one to prefer first.
struct SqlCmdTable {
  static constexpr int FirstCode = TC_IDENTIFIER;  // the lowest code that starts a row
  static constexpr int Codes = 360;

  std::span<const TSqlCmd> RowsOf(int code) const {
    const unsigned i = static_cast<unsigned>(code - FirstCode);
    return i < Codes ? Rows.subspan(Starts[i], Starts[i + 1] - Starts[i]) : std::span<const TSqlCmd>();
  }

  std::span<const TSqlCmd> Rows;
  const uint16_t* Starts;               ///< where the rows of each code begin, and one entry more
  std::u16string_view OtherWords = {};  ///< begin statements without a row; in lower case, parted by a blank
};

/// Puts rows written in any order into that form, while compiling.
template <size_t N>
class SortedSqlCmds {
 public:
  consteval explicit SortedSqlCmds(const TSqlCmd (&rows)[N]) : rows_(std::to_array(rows)) {
    std::ranges::sort(rows_, [](const TSqlCmd& a, const TSqlCmd& b) {
      return a.FirstCode != b.FirstCode ? a.FirstCode < b.FirstCode : Weight(a) > Weight(b);
    });
    for (const TSqlCmd& row : rows_) ++starts_.at(row.FirstCode - SqlCmdTable::FirstCode + 1);
    for (size_t i = 1; i < starts_.size(); ++i) starts_[i] += starts_[i - 1];
  }

  constexpr operator SqlCmdTable() const { return {rows_, starts_.data()}; }
  constexpr SqlCmdTable With(std::u16string_view otherWords) const { return {rows_, starts_.data(), otherWords}; }

 private:
  /// More words win, and among as many the row with fewer "*".
  static constexpr int Weight(const TSqlCmd& row) {
    const auto count = [&](char16_t c) { return static_cast<int>(std::ranges::count(row.Words, c)); };
    return row.Words.empty() ? 0 : 8 * (count(u' ') + 1) - count(u'*');
  }

  std::array<TSqlCmd, N> rows_;
  std::array<uint16_t, SqlCmdTable::Codes + 1> starts_{};
};

}  // namespace vorantis

// What is wrong with a script, and where.
#pragma once

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "core/token.h"

namespace vorantis {

/// Kinds of error. Below 4: the statement failed to parse.
enum TSyntaxErrorKind : uint8_t {
  ekFatal = 0,  ///< or a construct that is not supported
  ekAbort = 1,  ///< the grammar has given up
  ekLexer = 2,  ///< or the splitter
  ekSyntax = 3,
  ekAnalysis = 4,  ///< found after a successful parse
  ekLayout = 7,
  ekPrettyPrint = 8,  ///< the output no longer matches the input
  ekSkipped = 9,      ///< a stretch that recovery has passed over (SQL Server)
  ekMdxSyntax = 10,
};

struct TSyntaxError {
  uint8_t Kind = ekFatal;    ///< TSyntaxErrorKind
  std::u16string Hint;       ///< what was expected
  std::u16string TokenText;  ///< what stood there
  int32_t Line = 0, Column = 0;

  bool IsAt(const TSourceToken& token) const { return Line == token.LineNo && Column == token.ColumnNo; }
  /// A ";" could stand there.
  bool AllowsEnd() const;
  /// The text for a message: of a long token its beginning.
  std::u16string ShownToken() const;
  /// token(line,column) expected token:hint
  std::u16string Message() const;
  bool operator==(const TSyntaxError&) const = default;
};

/// A record beyond the limit takes the place of the last.
class TSyntaxErrorArray {
 public:
  static constexpr size_t kLimit = 100;

  void Add(TSyntaxError error);
  void Resize(size_t count) { errors_.resize(count); }
  void Clear() { errors_.clear(); }
  /// A line for each.
  std::u16string Messages() const;
  size_t size() const { return errors_.size(); }
  const TSyntaxError& operator[](size_t i) const { return errors_[i]; }
  auto begin() const { return errors_.begin(); }
  auto end() const { return errors_.end(); }

 private:
  std::vector<TSyntaxError> errors_;
};

}  // namespace vorantis

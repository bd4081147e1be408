// What the fallback formatter can be told.
#pragma once

#include "core/lzbasetype.h"

namespace vorantis::fallback {

/// No indent and no gap is wider.
inline constexpr int MaxIndent = 200;
inline constexpr int LineWidth = 9999;
/// A line of the source does not join one that is wider.
inline constexpr int JoinedLineWidth = 120;

/// a=b, a = b
enum OperatorSpacing : uint8_t { OperatorStyleTight, OperatorStyleSpaced };

struct Options {
  TDbVendor Dialect = DbVMssql;
  int IndentSize = 2;                  ///< of procedural code; a statement indents by its longest keyword
  bool UseTabs = false;                ///< a tab for each IndentSize columns
  bool ItemsOnNewLine = false;         ///< below their clause's keyword, not behind it
  bool LeadingCommas = false;          ///< a comma starts the next line and hangs left of its item
  bool BreakBeforeAndOr = true;        ///< AND starts a line
  bool BreakAfterAndOr = false;        ///< AND ends a line
  bool JoinConditionOnNewLine = true;  ///< else a join is one line
  OperatorSpacing OperatorStyle = OperatorStyleSpaced;

  bool TrailingCommas() const { return !LeadingCommas; }
  bool HangingCommas() const { return LeadingCommas; }
};

}  // namespace vorantis::fallback

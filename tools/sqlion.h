// The fallback formatter: lays out SQL that no grammar has read, from its words alone.
#pragma once

#include <string>
#include <string_view>

#include "core/lzbasetype.h"
#include "tools/fallback/options.h"

namespace vorantis {

/// Takes any text. It moves blanks and line breaks, and writes keywords in upper case; literals, quoted names and
/// comments stay as they are, but for the query in EXEC ('select ..').
///
///     TSQLion formatter;
///     formatter.Dialect = DbVOracle;
///     formatter.LoadOptions();
///     formatter.Process(u"select a, b from t fetch first 5 rows only");
///     formatter.GetResult();
class TSQLion : public fallback::Options {
 public:
  /// Takes all options but the dialect from GlobalFmtOpt.
  void LoadOptions();
  void Process(std::u16string_view text);
  /// With CR LF between its lines, and none at either end.
  const std::u16string& GetResult() const { return result_; }

 private:
  std::u16string result_;
};

}  // namespace vorantis

#include "tools/sqlion.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "driver/output/unparsed.h"
#include "tools/fallback/passes.h"

namespace vorantis {

void TSQLion::LoadOptions() {
  const TLzFmtOpt& global = GlobalFmtOpt;
  IndentSize = std::clamp(global.IndentSize, 0, fallback::MaxIndent);
  UseTabs = global.UseTabs;
  ItemsOnNewLine = global.SelectItemInNewLine;
  LeadingCommas = global.ClauseListCommaLineBreak != cbAfter;
  BreakBeforeAndOr = global.AndOrLineBreak == obBefore;
  BreakAfterAndOr = global.AndOrLineBreak == obAfter;
  JoinConditionOnNewLine = global.JoinOnInNewLine;
  OperatorStyle = global.SpaceAroundOperators ? fallback::OperatorStyleSpaced : fallback::OperatorStyleTight;
}

void TSQLion::Process(std::u16string_view text, size_t failedAt) {
  result_ = fallback::Format(text, *this, 0, failedAt);
}

std::u16string FormatUnparsedSql(std::u16string_view sql, TDbVendor vendor, size_t failedAt) {
  // SQL Server's rules would misread the literals and blocks of these.
  const bool hasOwnRules = vendor == DbVOracle || vendor == DbVMysql || vendor == DbVDB2 || vendor == DbVAccess;
  TSQLion formatter;
  formatter.Dialect = GlobalFmtOpt.FallbackDialect == DbVMssql && hasOwnRules ? vendor : GlobalFmtOpt.FallbackDialect;
  formatter.LoadOptions();
  formatter.Process(sql, failedAt);
  return formatter.GetResult();
}

}  // namespace vorantis

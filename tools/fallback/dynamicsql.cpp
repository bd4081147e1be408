// The one literal that is laid out: a query that stands alone in the parentheses of EXEC. A piece of a concatenation
// can end in the middle of anything, and stays as it is.
#include "core/text.h"
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

/// ' or N'
std::u16string_view OpeningOf(std::u16string_view literal) { return literal.substr(0, literal.find(u'\'') + 1); }

bool HoldsQuery(std::u16string_view literal) {
  constexpr std::u16string_view kSelect = u"select";
  const std::u16string_view sql = Trim(literal.substr(OpeningOf(literal).size()));
  return sql.size() > kSelect.size() && SameTextIgnoreCase(sql.substr(0, kSelect.size()), kSelect) &&
         !IsWordChar(sql[kSelect.size()]);
}

}  // namespace

void MarkDynamicSql(TokenTable& table) {
  if (table.Dialect != DbVMssql) return;
  for (int i = 3; i < table.TokenCount(); ++i) {
    table[i].DynamicSql = table[i] == Kind::Literal && table[i - 2].Has(Exec) && table[i - 1] == Kind::Open &&
                          table[i + 1] == Kind::Close && HoldsQuery(table[i].Text);
  }
}

std::u16string FormatDynamicSql(std::u16string_view literal, const Options& options, int column) {
  const std::u16string_view opening = OpeningOf(literal);
  const std::u16string_view inside = literal.substr(opening.size(), literal.size() - opening.size() - 1);
  const std::u16string sql =
      Format(ReplaceString(inside, u"''", u"'", rfReplaceAll), options, column + static_cast<int>(opening.size()));
  return std::u16string(opening) + ReplaceString(sql, u"'", u"''", rfReplaceAll) + u'\'';
}

}  // namespace vorantis::fallback

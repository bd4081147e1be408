#include "demo/work/joins/fromlist.h"

namespace vorantis::demo {
namespace {

/// Empty when one of the items is a join already.
FromList TablesOf(const TSelectSqlStatement& select) {
  FromList tables;
  for (const TLzJoin* join : select.JoinList) {
    if (!join->Table || join->NestedJoin || join->JoinItems.Count() > 0) return {};
    tables.push_back(join->Table);
  }
  return tables;
}

Text CrossJoins(const FromList& tables) {
  Text from;
  for (TLzTable* table : tables) from += (from.empty() ? u"" : u"\r\ncross join ") + table->AsText();
  return from;
}

}  // namespace

TLzTable* FindTable(const FromList& tables, TextView qualifier) {
  for (TLzTable* table : tables) {
    if (table->GetQualifierToken() && SameName(table->GetQualifierToken()->GetText(), qualifier)) return table;
  }
  for (TLzTable* table : tables) {
    if (table->GetNameToken() && SameName(table->GetName(), qualifier)) return table;  // though it has an alias
  }
  return nullptr;
}

bool RewriteQueries(TVorantisParser& parser, TextView errorHeading, Lines& out,
                    const std::function<void(TSelectSqlStatement&, const FromList&)>& rewrite) {
  if (const int result = parser.Parse(); result != 0) {
    out.Add(errorHeading, parser.ErrorMessages());
    if (result < 0) out.Add(u"Fatal error in input");
    return false;
  }
  for (const auto& statement : parser.SqlStatements) {
    TSelectSqlStatement* select = AsSelect(statement.get());
    const FromList tables = select ? TablesOf(*select) : FromList();
    if (tables.size() < 2) continue;
    if (select->WhereClause) {
      rewrite(*select, tables);
    } else {
      select->ChangeTexts().FromClauseText = CrossJoins(tables);
    }
  }
  return true;
}

}  // namespace vorantis::demo

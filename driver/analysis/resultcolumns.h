// The columns that a query gives to whoever selects from it.
#pragma once

#include <vector>

#include "driver/model/samename.h"
#include "driver/model/tables.h"

namespace vorantis {

class TLzField;
class TSelectSqlStatement;

/// A column of a query that a name has reached.
struct ResultColumn {
  TLzField* Field = nullptr;      ///< the item of the select list; nullptr when only a column list names it
  TSourceToken* Token = nullptr;  ///< what names the column: its own name, else the alias, or the "*" it comes with
  bool IsGuess = false;           ///< it comes with the "*" of a table whose columns nobody knows
  explicit operator bool() const { return Field || Token; }
};

/// The item of the query's select list that the name means. With aliases: as seen from outside, where an item with an
/// alias is known by that alone.
ResultColumn FindResultColumnToken(TSelectSqlStatement* query, const TSourceToken* name, bool withAliases);

/// The same with aliases, and without what comes with a "*".
ResultColumn FindNamedItem(TSelectSqlStatement& query, const TSourceToken* name);

/// The column that a table is known to have: in its query (a derived table, a name of a WITH clause), its definition or
/// its column list.
ResultColumn FindColumnBehind(TLzTable& table, const TSourceToken& name);
inline ResultColumn ColumnBehind(TLzTable& table, const TSourceToken* name) {
  return name && table.KnowsColumns() ? FindColumnBehind(table, *name) : ResultColumn();
}

/// The items of a long select list by the names they have outside.
struct ResultColumnIndex {
  NameMap<TLzField*> fields;
  std::vector<TLzField*> stars;
  int count = 0;  // items entered
};

/// The columns of a derived table whose select list names them all; none for any other table.
std::vector<std::u16string_view> NamedColumnsOf(const TLzTable& table);

}  // namespace vorantis

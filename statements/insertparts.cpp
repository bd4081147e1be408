/*
 * Finds the columns behind an INSERT target and picks the style of its lists.
 */
#include "statements/insertparts.h"

#include "driver/model/fields.h"
#include "driver/model/tables.h"
#include "nodes/fromnodes.h"

namespace vorantis {

EnclosedItems ColumnsOf(const TLzTable* target) {
  if (!target) return {};
  TLz_List* columns = target->TableRef ? target->TableRef->TargetColumns : nullptr;
  // Tokens 0 and 1 of the list are its parentheses; without such a list, the extras hold all
  // three.
  if (columns) return {columns->NodeToken(0), columns->NodeToken(1), columns};
  const TableExtras& extras = target->Extras();
  return {extras.TargetOpenParen, extras.TargetCloseParen, extras.TargetColumns};
}

ListStyle InsertList(const Parts& p, uint8_t wrapped) {
  return p.isPretty() ? CountedList(p, wrapped) : ListStyle::Inline();
}

}  // namespace vorantis

// Queries inside others: where one needs parentheses to keep its meaning.
#pragma once

#include <string>
#include <string_view>

#include "core/lzbasetype.h"

namespace vorantis {

class Parts;
class TCustomSqlStatement;
class TLz_Node;
class TLzCustomExpression;

/// Does the "(" at the start close at the end, or before the last ";"? Not in (SELECT ..) UNION (SELECT ..).
bool IsEnclosed(std::u16string_view words, TDbVendor dialect);

/// Without the ";" at its end: another statement goes on behind a query. Blanks are left of one that is alone.
std::u16string WithoutTerminator(std::u16string_view text, TDbVendor dialect);
std::u16string InParentheses(std::u16string_view text, TDbVendor dialect);
/// What a caller has set in the place of a value or a table, where a query needs parentheses.
std::u16string AsItem(std::u16string_view text, const TLz_Node& place);

/// The statement whose parts come next is a query that the source or a caller has left without parentheses, and the
/// nodes around it have put it where it needs some: a = (SELECT ..), a UNION ALL (b UNION c).
bool LacksParentheses(const TCustomSqlStatement& statement, const Parts& p);
/// The parentheses are about to be written around a query that has its own. IN ((SELECT ..)) compares with one value,
/// so only those stay that the source has.
bool DoublesParentheses(const TLzCustomExpression& parenthesis);

}  // namespace vorantis

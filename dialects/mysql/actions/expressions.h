// Actions of operands and calls.
#pragma once

#include "dialects/common/actions/expressions.h"
#include "dialects/mysql/elements/clauses.h"

namespace vorantis::mysql {

using namespace actions;

// --- Operands --------------------------------------------------------------------------------------------------------

/// A keyword where the grammar has a name. CURRENT_TIMESTAMP stays the keyword that it is.
TSourceToken* AsNameOrValue(TSourceToken* word);
/// Two operands and a word that is no operator: a FROM b, a USING utf8.
TLzCustomExpression* Link(Parser& p, TLz_Node* left, TSourceToken* word, TLz_Node* right);
TLzCustomExpression* MakeCollate(Parser& p, TLz_Node* operand, TSourceToken* collate, TSourceToken* collation);
/// @@session.sql_mode
TLzCustomExpression* MakeScopedVariable(Parser& p, TSourceToken* scope, TSourceToken* dot, TSourceToken* name);
/// INTERVAL a + 1 DAY
TLzCustomExpression* MakeInterval(Parser& p, TSourceToken* interval, TLz_Node* value, TSourceToken* unit);

// --- Calls -----------------------------------------------------------------------------------------------------------

/// The call that the rule is: its keyword, "(", the arguments with their commas, ")". `side`: LEADING of TRIM.
TLz_FuncCall* MakeSpecial(Parser& p, TLzFuncKind kind, std::initializer_list<TLzItem> arguments,
                          TSourceToken* side = nullptr);
/// YEAR in EXTRACT(YEAR FROM d) has the shape of a name, and is no column.
TLzCustomExpression* MakeUnit(Parser& p, TSourceToken* unit);
/// The holders have ORDER BY, the direction and the keys; SEPARATOR and its text.
TLz_MySQLGroupConcat* MakeGroupConcat(Parser& p, TSourceToken* distinct, TLz_List* values, TLz_DummyNode* order,
                                      TLz_DummyNode* separator);

_TMySQLCastTypename* MakeCastType(Parser& p, TSourceToken* sign, TSourceToken* type);
_TMySQLCastTypename* MakeSizedCastType(Parser& p, TSourceToken* type, TSourceToken* open, TSourceToken* length,
                                       TSourceToken* comma, TSourceToken* scale, TSourceToken* close);
_TMySQLCastTypename* AddCharset(TLz_Node* type, TSourceToken* charset, TSourceToken* name);

}  // namespace vorantis::mysql

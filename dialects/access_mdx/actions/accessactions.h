// What the actions of the MS Access grammar do beyond the shared ones.
#pragma once

#include "dialects/access_mdx/elements/accesselements.h"
#include "dialects/common/actions/basics.h"

namespace vorantis::msaccess {

using namespace actions;

_TAccessTransform* MakeTransform(Parser& p, TSourceToken* transform, TLz_Node* item, TLz_Node* query,
                                 TSourceToken* pivot, TLz_Node* heading);
_TAccessParameters* MakeParameters(Parser& p, TSourceToken* word, TLz_List* declarations);
TLz_Node* MakeParameter(Parser& p, TSourceToken* name, TLz_TypeName* type);

/// A column; or True, False, Yes or No, which are bound to no table and take no brackets.
TLzCustomExpression* MakeNamedValue(Parser& p, TLz_Node* name);
/// A query is sorted once: a second ORDER BY, even behind parentheses, throws and so ends the parse.
TLz_SelectStmt* AddOnlyOrderBy(TLz_Node* query, TLz_DummyNode* clause);
/// DELETE t.* FROM t
TLz_DeleteStmt* AddDeletedColumns(TLz_DeleteStmt* statement, TLz_List* columns);
/// CREATE INDEX i ON t (f(a, b)); the names are tokens.
TLz_DummyNode* MakeFunctionKey(Parser& p, TSourceToken* function, TSourceToken* open, TLz_List* names,
                               TSourceToken* close);

}  // namespace vorantis::msaccess

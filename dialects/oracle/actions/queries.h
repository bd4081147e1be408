// Actions of Oracle's queries.
#pragma once

#include "dialects/common/actions/queries.h"

namespace vorantis::oracle {

using namespace actions;

/// ORDER BY and FOR UPDATE behind a query; either may be missing. A second one throws, which ends the parse.
TLz_SelectStmt* AddOrderAndLock(TLzCustomParser& p, TLz_Node* query, TLz_DummyNode* orderBy, TLz_Node* lock);
/// WITH READ ONLY, WITH CHECK OPTION
TLz_SelectStmt* AddRestriction(TLz_Node* query, TLz_Node* restriction);
TLz_SelectStmt* AddHierarchyAndModel(TLz_SelectStmt* query, TLz_Node* hierarchy, TLz_Node* model);

/// [BULK COLLECT] INTO targets
TLz_DummyNode* MakeInto(TLzCustomParser& p, TLz_List* targets, TSourceToken* bulk, TSourceToken* collect,
                        TSourceToken* into);
TLz_hierarchial_query_clause* MakeConnectBy(TLzCustomParser& p, TSourceToken* connect, TSourceToken* by,
                                            TSourceToken* nocycle, TLz_Node* condition);
TLz_hierarchial_query_clause* AddStartWith(TLz_hierarchial_query_clause* clause, TSourceToken* start,
                                           TSourceToken* with, TLz_Node* condition);

}  // namespace vorantis::oracle

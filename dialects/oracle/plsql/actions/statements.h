// Actions of labels and of the statements that hold no others.
#pragma once

#include "dialects/oracle/plsql/actions/blocks.h"

namespace vorantis::plsql {

TLz_Node* AddLabel(const TLz_DummyNode* label, TLz_Node* statement);
TLz_Node* AddEndLabel(TLz_Node* statement, TSourceToken* name);

TLz_Node* MakeAssignment(Parser& p, TLz_Node* target, TSourceToken* assign, TLz_Node* value);
TLz_Node* MakeCallStatement(Parser& p, TLz_Node* call);
TLz_Node* MakeSql(Parser& p, TLz_Node* embedded);
TLz_Node* MakePipeRow(Parser& p, TSourceToken* pipe, TSourceToken* row, TSourceToken* open, TLz_Node* value,
                      TSourceToken* close);

/// [BULK COLLECT] INTO targets, for the statement to take apart.
TLz_DummyNode* MakeInto(Parser& p, TSourceToken* bulk, TSourceToken* collect, TSourceToken* into, TLz_List* targets);
TLz_Node* MakeBindArgument(Parser& p, TSourceToken* in, TSourceToken* out, TLz_Node* value);
TLz_Node* MakeExecuteImmediate(Parser& p, TSourceToken* execute, TSourceToken* immediate, TLz_Node* sql,
                               TLz_DummyNode* into, TLz_DummyNode* arguments, TLz_DummyNode* returning);

}  // namespace vorantis::plsql

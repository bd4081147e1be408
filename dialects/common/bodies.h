// How far the statements of a body stand to the right. Text and printed text have one indent for all.
#pragma once

#include "core/parts.h"

namespace vorantis {

/// A statement, from the BEGIN, AS or LOOP before it.
int StatementIndent(const Parts& p);
/// A block that is the body of a routine or a branch, from its owner.
int BlockIndent(const Parts& p);
/// Any other statement of a branch, from its IF or ELSE.
int BranchIndent(const Parts& p);

/// A statement of a body. One that a caller has added gets its ";".
void EndedStatement(Parts& p, TLz_Node* statement);

}  // namespace vorantis

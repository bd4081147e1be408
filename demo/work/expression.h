// The condition of a WHERE clause as a tree: walking it, and changing one of its operands.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

enum class WalkOrder { kPreOrder, kInOrder, kPostOrder };

/// A line for each node in the condition of the first statement.
void WalkCondition(Session& session, TextView sql, WalkOrder order, Lines& out, Lines& errors);

/// That condition with its operands, theirs below them. Its statement becomes the session's current one.
Outline FlattenCondition(Session& session, TextView sql, Lines& errors);
/// An operand of that tree, and what joins it to the next one.
Text DescribeOperand(TLz_Node& operand);
/// Gives it another text, of which a blank removes it, and parses the condition again. The nodes of the old tree are
/// gone; the new one is empty when the text is no condition.
Outline ReplaceOperand(Session& session, TLz_Node& operand, TextView text, Lines& out);

}  // namespace vorantis::demo

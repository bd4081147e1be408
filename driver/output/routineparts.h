// The blocks of a routine that has failed: which END ends which, and which have none.
#pragma once

#include <string_view>
#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {

/// A simple statement, a declaration, or the head, a branch or the end of a block.
struct RoutinePart {
  const TSourceToken *first, *last;
  bool isInBody;
  bool isWhole;                         ///< it ends with its ";", THEN or AS
  std::u16string_view begunBlock = {};  ///< the word behind its END: "if", "loop"; "begin" where none follows
  const RoutinePart* outer = nullptr;   ///< the head of the block around it
  const RoutinePart* head = nullptr;    ///< of the block that it ends
  bool hasBegin = false;                ///< behind its declarations
  bool hasEnd = false;                  ///< its block
  bool lacksBegin = false;              ///< behind the AS of SQL Server, but it has an END
  bool breaksOff = false;               ///< the routine does in its block

  bool NeedsBegin() const;  ///< behind PL/SQL's declarations, unlike a package
  bool LacksEnd() const { return !begunBlock.empty() && !hasEnd; }
};

/// The word behind the END of a block; "begin" where none follows
std::u16string_view EndedBlock(const TSourceToken& end);
/// PROCEDURE p IS, DECLARE: the BEGIN of the block is still to come.
bool BeginsDeclarations(const RoutinePart& part);
/// How far in the line of the block begins: that of IF, and of the BEGIN behind CREATE PROCEDURE p AS
int IndentOf(const RoutinePart& head);

std::vector<RoutinePart> ReadRoutine(TokenSpan tokens);

}  // namespace vorantis

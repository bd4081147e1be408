// The blocks of a routine that has failed: which END ends which, and what is missing.
#pragma once

#include <string_view>
#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {

/// Blocks are told by the word behind their END: "if", "loop", "try"; "begin" where none follows.
struct RoutinePart {
  const TSourceToken* first;
  const TSourceToken* end;  ///< THEN, BEGIN, ";"; the first token of the next part where it has none
  bool isInBody;
  std::u16string_view begunBlock = {};   ///< by IF x > 3 THEN; empty for all that needs no END
  std::u16string_view endedBlock = {};   ///< by END IF
  std::u16string_view missingWord = {};  ///< THEN in IF x > 3; the IF of END FI; AS, BODY
  RoutinePart* partner = nullptr;        ///< the END of its BEGIN or IF, and the other way round
  RoutinePart* lastBranch = nullptr;     ///< ELSE, or the WHEN of an EXCEPTION
  bool isBranch = false;                 ///< ELSE, ELSIF or WHEN of a block above
  bool breaksOff = false;                ///< the routine does in this block

  bool LacksHead() const { return !endedBlock.empty() && !partner; }  ///< somebody has left an END IF without its IF
  bool LacksEnd() const { return breaksOff || (!begunBlock.empty() && !partner); }
};

/// How far in the line of the block begins: that of IF, and of the BEGIN behind CREATE PROCEDURE p AS
int IndentOf(const RoutinePart& head);

/// CREATE TYPE t, CRAETE TYPE BODY t; unlike DECLARE TYPE t
bool CreatesType(const TSourceToken& create);

/// The FUNCTION of MAP MEMBER FUNCTION f, and of FUNCTION f
const TSourceToken* KindOfMember(const TSourceToken* first);

/// Has SQL Server or Oracle an AS behind this head?
bool NeedsAs(const RoutinePart& head);

/// WEHN others THEN behind EXCEPTION, and EXCEPTON WHEN others THEN
bool IsHandler(const RoutinePart& part);

struct Routine {
  std::vector<RoutinePart> parts;
  const TSourceToken* rest = nullptr;  ///< what stands behind them, without its end
  bool lacksBegin = false;             ///< there is an END too many
};
Routine ReadRoutine(TokenSpan tokens);

}  // namespace vorantis

// The structure of a routine, whatever has failed in it.
#pragma once

#include <string_view>
#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {

/// The PROCEDURE of CREATE OR REPLACE EDITIONABLE PROCEDURE, whether or not anybody can read it
const TSourceToken* KindOfObject(const TSourceToken& create);
/// Statements that end with ";" themselves stand inside.
bool CreatesUnit(const TSourceToken& create);

/// Cuts a routine into its simple statements and the heads of its branches and blocks:
///   BEGIN | IF a = 1 THEN | x := CASE WHEN b THEN 2 ELSE 3 END; | ELSE | OPEN c; | END IF; | END;
class RoutineReader {
 public:
  /// To be called for each solid token.
  void Pass(const TSourceToken& token);
  /// The next token begins a part, as if a ";" stood before it.
  void End() { hasEnded_ = true; }

  const TSourceToken* First() const { return first_; }  ///< of the part that is being read
  bool HasEnded() const { return hasEnded_; }           ///< with the last token
  bool IsInBody() const { return isInBody_; }           ///< and not among declarations
  bool IsInCase() const { return openCases_ > 0; }      ///< that is a value

 private:
  bool StartsPart(const TSourceToken& token) const;
  bool FollowsEnd(const TSourceToken& token) const;
  bool EndsHead(const TSourceToken& token) const;
  bool EndsLabel(const TSourceToken& token) const;
  bool EndsPart(const TSourceToken& token) const;

  const TSourceToken* first_ = nullptr;
  bool namesUnit_ = false;  // so does the part: FUNCTION
  bool hasEnded_ = true;
  bool isInBody_ = false;
  int openCases_ = 0;
};

/// Blocks are told by the word behind their END: "if", "loop", "try"; "begin" where none follows.
struct RoutinePart {
  const TSourceToken* first;
  const TSourceToken* end;  ///< THEN, BEGIN, ";"; the first token of the next part where it has none
  bool isInBody;
  std::u16string_view begunBlock = {};   ///< by IF x > 3 THEN; empty for all that needs no END
  std::u16string_view endedBlock = {};   ///< by END IF
  std::u16string_view missingWord = {};  ///< THEN in IF x > 3; the IF of END FI; AS, BODY
  RoutinePart* partner = nullptr;        ///< the END of its BEGIN or IF, and the other way round; the last ELSE so far
  bool breaksOff = false;                ///< the routine does in this block
  bool isMember = false;                 ///< the block is the body of a routine in a package

  bool LacksHead() const { return !endedBlock.empty() && !partner; }  ///< somebody has left an END IF without its IF
  bool LacksEnd() const;
};

/// How far in the line of the block begins: that of IF, and of the BEGIN behind CREATE PROCEDURE p AS
int IndentOf(const RoutinePart& head);

/// WEHN others THEN behind EXCEPTION, and EXCEPTON WHEN others THEN
bool IsHandler(const RoutinePart& part);

struct Routine {
  std::vector<RoutinePart> parts;
  const TSourceToken* rest = nullptr;  ///< what stands behind them, without its end
  bool lacksBegin = false;             ///< there is an END too many
};
Routine ReadRoutine(TokenSpan tokens);
/// A BEGIN, an IF or an END is missing: where, only the lines tell.
bool LacksBlockWord(TokenSpan routine);

}  // namespace vorantis

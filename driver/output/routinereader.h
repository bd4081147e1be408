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
  bool StartsBranch(const TSourceToken& when) const;
  bool EndsHead(const TSourceToken& token) const;
  bool EndsLabel(const TSourceToken& token) const;
  bool EndsPart(const TSourceToken& token) const;

  const TSourceToken* first_ = nullptr;
  bool namesUnit_ = false;  // so does the part: FUNCTION
  bool hasEnded_ = true;
  bool isInBody_ = false;
  int openCases_ = 0;
};

struct RoutinePart {
  const TSourceToken* first;
  const TSourceToken*
      end;  ///< THEN, BEGIN, ";"; the first token of the next part where it has none; nullptr at the end
  bool isInBody;
  std::u16string_view opens = {};         ///< the IF of END IF, or BEGIN; empty when no END closes it
  std::u16string_view closes = {};        ///< the same for an END
  std::u16string_view lacks = {};         ///< the THEN of IF x > 3; the IF of END FI;
  const TSourceToken* partner = nullptr;  ///< the END of its BEGIN or IF, and the other way round
  bool isUnfinished = false;              ///< the routine breaks off in this block

  bool MayLackEnd() const;  ///< unlike the whole body, and a TRY, which needs its CATCH
  /// Somebody has written an IF without its END IF, or has left an END IF without its IF.
  bool IsHalf() const;
};
std::vector<RoutinePart> PartsOf(TokenSpan routine);
/// There is an END too many.
bool LackBegin(const std::vector<RoutinePart>& parts);

}  // namespace vorantis

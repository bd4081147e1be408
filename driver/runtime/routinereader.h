// Where the parts of a routine begin and end, whatever has failed in it.
#pragma once

#include <string_view>

#include "nodes/tokenspan.h"

namespace vorantis {

/// The word is BEGIN or END, and names a column: SELECT a, end FROM t. MySQL and DB2 reserve neither.
bool IsColumn(const TSourceToken& word);

/// The token is the END of a block, unlike that of END CONVERSATION @h.
bool EndsBlock(const TSourceToken* token);

/// A routine of a package, a type or another routine begins here: FUNCTION f, POCEDURE p, MAP MEMBER FUNCTION f
bool BeginsMember(const TSourceToken& first);

/// Cuts a routine into its simple statements and the heads and ends of its blocks:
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
  bool EndsHead(const TSourceToken& token) const;
  bool EndsPart(const TSourceToken& token) const;

  const TSourceToken* first_ = nullptr;
  bool hasEnded_ = true;
  bool isInBody_ = false;
  int openCases_ = 0;
};

}  // namespace vorantis

// A routine that has failed, made right: where it fails stands something else meanwhile.
//   IF x > > 3 THEN  COMMIT;  ELSE  END FI;
//   IF failed_1_0_ THEN  COMMIT;  ELSE  OPEN failed_2_0_ ;  END IF /*failed_3_0_*/;
// That can be laid out, and then each name gives way to what was written there.
#pragma once

#include <string>
#include <vector>

#include "driver/component/syntaxerror.h"
#include "driver/output/standins.h"
#include "nodes/tokenspan.h"

namespace vorantis {

/// The text of what is laid out by itself. Its later lines move to the left by `indent`, as the first one does.
std::u16string TextOfPart(const TSourceTokenList& tokens, int first, int last, size_t indent);

/// What stands in for it meanwhile is a name, with some tokens around it.
struct Failed {
  std::u16string text;
  size_t before, behind;  ///< how many
  FailedKind kind;
  bool isAgain;  ///< the same has stood in already, and has not helped
};
/// That of the n-th, from 1 on.
std::u16string NameOfStandIn(size_t number, int depth);

/// The grammars of DB2 and MySQL find one error in each reading. After some of them all that follows is laid out by
/// itself.
inline constexpr int kCarefulReadings = 5;

struct Repaired {
  std::u16string text;
  std::vector<Failed> failed;  ///< what its stand-ins stand for
};
/// The tokens with a stand-in for each part in which the parse has failed.
Repaired Repair(TokenSpan routine, const TSyntaxErrorArray& errors, int depth);
/// The unit with a stand-in for each routine inside it. Nothing when it has none.
Repaired RepairMembers(TokenSpan unit, int depth);

}  // namespace vorantis

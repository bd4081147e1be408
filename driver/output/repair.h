// A routine that has failed, made right: where it fails stands something else meanwhile.
#pragma once

#include <string>
#include <vector>

#include "driver/component/syntaxerror.h"

namespace vorantis {

/// What stands in place of a statement, a condition or a head.
struct StandIn {
  std::u16string_view Before, Behind;  ///< of its name
  bool IsLaidOut = true;               ///< what has failed, by itself
};
struct Failed {
  std::u16string text;  ///< none: somebody has only begun a block, and the stand-in ends it before the next but one ";"
  StandIn standIn;
};
/// That of the n-th, from 1 on.
std::u16string NameOfStandIn(size_t number);

/// The tokens with a stand-in for each part in which the parse has failed. Those are put behind the others in `failed`.
std::u16string Repair(TSourceTokenList::Range routine, const TSyntaxErrorArray& errors, std::vector<Failed>& failed);

}  // namespace vorantis

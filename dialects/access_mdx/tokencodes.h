// Codes that tokens have in scripts of MS Access alone, or in those of MDX.
#pragma once

namespace vorantis {

inline constexpr int TC_ACCESS_TRANSFORM = 529, TC_ACCESS_PARAMETERS = 530, TC_ACCESS_PIVOT = 531;

/// The grammar has these words, but the scanner reads them as names.
inline constexpr int TC_ACCESS_CASCADE = 595, TC_ACCESS_TRIM = 603, TC_ACCESS_TYPE = 635;

/// Ends a parse with an error. No scanner gives it: a handler of tokens may.
inline constexpr int TC_MDX_STOP = 740;

}  // namespace vorantis

// Keywords that have these codes in MS Access scripts alone.
#pragma once

namespace vorantis {

inline constexpr int TC_ACCESS_TRANSFORM = 529, TC_ACCESS_PARAMETERS = 530, TC_ACCESS_PIVOT = 531;

}  // namespace vorantis

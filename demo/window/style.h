// How the program looks.
#pragma once

#include <QFont>

namespace vorantis::demo {

/// Pixels between two controls, and around a page.
inline constexpr int kGap = 8, kMargin = 14;

/// Once the application exists, and before its first widget.
void ApplyStyle();
/// The system's font of fixed width.
QFont SqlFont();

}  // namespace vorantis::demo

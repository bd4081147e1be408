// Stretches of SQL that stay as they are written.
#pragma once

#include "core/parts.h"

namespace vorantis {

/// The tokens from first to last. Laid out they keep the lines and blanks of the source, moved to where the stretch
/// begins; text has them on one line.
void SourceRun(Parts& p, TSourceToken* first, TSourceToken* last);
/// The same on one line: tokens that touch in the source stay together, and a blank stands between all others.
void TouchingRun(Parts& p, TSourceToken* first, TSourceToken* last);
/// The same with the lines of the source, in text as in the layout.
void LinedRun(Parts& p, TSourceToken* first, TSourceToken* last);
/// The same, and plain text has the blanks and comments of the source, too.
void VerbatimRun(Parts& p, TSourceToken* first, TSourceToken* last);
/// The same with the comments above the stretch and behind it on its last line.
void CommentedRun(Parts& p, TSourceToken* first, TSourceToken* last);

}  // namespace vorantis

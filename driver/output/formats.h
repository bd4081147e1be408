// The forms in which a formatted script can be handed over.
#pragma once

#include "driver/output/text.h"

namespace vorantis {

/// Code of a host language (ofCsharp to ofphp) that builds the text, without its last line break, in a variable.
OutputText HostCode(const OutputText& plain, int format, std::u16string_view variableName);

/// The statements as embedded SQL of a C or COBOL program; what stands between them becomes comments of the program.
OutputText ProcCode(const OutputText& plain);
OutputText ProcobolCode(const OutputText& plain);

/// The coloured text as a fragment to paste into a page, or as a page of its own.
OutputText HtmlText(const OutputText& plain, bool isPage);
OutputText RtfText(const OutputText& plain);

}  // namespace vorantis

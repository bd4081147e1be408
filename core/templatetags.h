// A template of SQL has tags where a program or a person is going to put a text. A tag is one token, whatever stands in
// it. The functions take text as scanners read it, which ends in U+0000.
#pragma once

#include <string_view>

namespace vorantis {

/// Or all of ${${${.. would be read again for each "$".
inline constexpr int LongestTag = 1000;
/// Between two comparisons SQL has a word such as AND.
bool LeadsToCondition(std::u16string_view word);

/// Behind ${a.b}, {{ a }}, <%= a %>, <?= $a; ?>, %(a)s, <a>, and where an operand has to stand <a name>. nullptr for
/// anything else.
const char16_t* EndOfTag(const char16_t* start, bool isOperand);
/// Behind the <name, type, value> or <function name> of SQL Server, which ends on its line. nullptr for a comparison,
/// as it may be where the "<" touches an operand: a<b
const char16_t* EndOfParameter(const char16_t* less, bool touchesOperand);

}  // namespace vorantis

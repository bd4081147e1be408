// The commands of SQL*Plus, which stand on lines of their own between the statements.
#pragma once

#include <cstdint>
#include <string_view>

namespace vorantis::oracle {

enum class Command : uint8_t {
  kNone,
  kWithOptions,  ///< SET ECHO OFF
  kWithText,     ///< REM, PROMPT, HOST: what follows is no SQL at all
};

/// What a line is that begins with these words where a statement could begin.
Command CommandOf(std::u16string_view word, std::u16string_view nextWord);

/// !ls, $dir, #rem, and the "." that ends what has been typed: errors, but of one line only.
constexpr bool IsUnreadLine(std::u16string_view word) {
  return std::u16string_view(u"!$#.").find(word[0]) != std::u16string_view::npos;
}

}  // namespace vorantis::oracle

// What holds for any bytes that are read as a script.
#pragma once

#include <string_view>

namespace vorantis {

/// Reads, writes, lays out, walks and analyses the bytes as a script of every dialect. What goes wrong is a failure of
/// GoogleTest: the fuzzer has it stop the program.
void ExpectUnbreakable(std::string_view bytes);

}  // namespace vorantis

// The coverage-guided fuzzer: see the script `run`. An input is a digit for the dialect, one for the check, and a
// script.
#include <gtest/gtest.h>

#include <cstdint>
#include <cstdlib>

#include "tests/fuzz/mutation.h"
#include "tests/fuzz/seeds.h"
#include "tests/fuzz/target.h"

using namespace vorantis;

namespace {

constexpr size_t kDigits = 2;

std::string_view ScriptIn(const uint8_t* data, size_t size) {
  return std::string_view(reinterpret_cast<const char*>(data), size).substr(std::min(size, kDigits));
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  if (size < kDigits) return -1;
  const auto choose = [](const auto& choices, uint8_t digit) {
    return choices[static_cast<uint8_t>(digit - '0') % std::size(choices)];
  };
  Run(choose(kChecks, data[1]), ScriptIn(data, size), choose(kDialects, data[0]));
  if (testing::UnitTest::GetInstance()->ad_hoc_test_result().Failed()) std::abort();
  return 0;
}

/// One of the fuzzer's mutations; those of bytes stay. The result may be for another check.
extern "C" size_t LLVMFuzzerCustomCrossOver(const uint8_t* data, size_t size, const uint8_t* other, size_t otherSize,
                                            uint8_t* out, size_t room, unsigned seed) {
  if (size < kDigits) return 0;
  std::minstd_rand random(seed);
  std::string input{static_cast<char>(data[0]), static_cast<char>(random() % 4 ? data[1] : '0' + random() % 10)};
  input += Mutated(ScriptIn(data, size), ScriptIn(other, otherSize), random);
  return input.copy(reinterpret_cast<char*>(out), room);
}

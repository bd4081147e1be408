// The coverage-guided fuzzer: see the script `run`. An input is a digit for the dialect, one for the check, and a
// script.
#include <gtest/gtest.h>

#include <cstdint>
#include <cstdlib>

#include "tests/fuzz/seeds.h"
#include "tests/fuzz/target.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  using namespace vorantis;
  if (size < 2) return -1;
  const auto choose = [](const auto& choices, uint8_t digit) {
    return choices[static_cast<uint8_t>(digit - '0') % std::size(choices)];
  };
  Run(choose(kChecks, data[1]), {reinterpret_cast<const char*>(data) + 2, size - 2}, choose(kDialects, data[0]));
  if (testing::UnitTest::GetInstance()->ad_hoc_test_result().Failed()) std::abort();
  return 0;
}

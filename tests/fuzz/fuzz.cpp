// The coverage-guided fuzzer: see the script `run`.
#include <gtest/gtest.h>

#include <cstdint>
#include <cstdlib>

#include "tests/fuzz/target.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  vorantis::ExpectUnbreakable({reinterpret_cast<const char*>(data), size}, vorantis::DbVMssql);
  if (testing::UnitTest::GetInstance()->ad_hoc_test_result().Failed()) std::abort();
  return 0;
}

// Whatever is read as SQL: no crash, no hang, no lost text, and an error where something is wrong.
#include <cstdlib>
#include <random>
#include <thread>

#include "tests/fuzz/seeds.h"
#include "tests/fuzz/target.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

/// Generated scripts are many, so a run takes one in so many. HARDNESS_STEP=1 takes them all: a matter of minutes.
const int kStep = std::getenv("HARDNESS_STEP") ? std::atoi(std::getenv("HARDNESS_STEP")) : 17;

class Hardness : public testing::TestWithParam<TDbVendor> {
 protected:
  const TDbVendor vendor = GetParam();
  const std::vector<std::string> seeds = Seeds(vendor);
};
INSTANTIATE_TEST_SUITE_P(, Hardness, testing::ValuesIn(kDialects),
                         [](const auto& test) { return ToUtf8(DialectName(test.param)); });

}  // namespace

TEST_P(Hardness, SeedsAndWhatOnceFailed) {
  for (const std::string& sql : seeds) ExpectUnbreakable(sql, vendor);
  for (const std::string& bytes : FilesIn("tests/fuzz/failed/", vendor)) ExpectUnbreakable(bytes, vendor);
}

TEST_P(Hardness, CutOffAnywhere) {
  int turn = 0;
  for (const std::string& sql : seeds) {
    const std::u16string text = FromUtf8(sql);
    for (size_t size = 1; size < text.size(); ++size) {
      if (++turn % kStep == 0) ExpectNothingLost(text.substr(0, size), vendor);
    }
  }
}

TEST_P(Hardness, TokensLeftOutAndDoubled) {
  int turn = 0;
  for (const std::string& sql : seeds) {
    const std::vector<std::u16string> pieces = Pieces(sql, vendor);
    for (size_t i = 0; i < pieces.size(); ++i) {
      for (const int times : {0, 2}) {
        if (pieces[i][0] > u' ' && ++turn % kStep == 0) ExpectNothingLost(Joined(pieces, i, times), vendor);
      }
    }
  }
}

/// The first half of one script and the second half of another.
TEST_P(Hardness, ScriptsMixed) {
  std::mt19937 random(7);
  const auto half = [&](bool first) {
    std::u16string text;
    const std::vector<std::u16string> pieces = Pieces(seeds[random() % seeds.size()], vendor);
    const size_t middle = random() % (pieces.size() + 1);
    for (size_t i = first ? 0 : middle; i < (first ? middle : pieces.size()); ++i) text += pieces[i];
    return text;
  };
  for (int i = 0; i < 15 * static_cast<int>(seeds.size()) / kStep; ++i) {
    const std::u16string begin = half(true);
    ExpectNothingLost(begin + u' ' + half(false), vendor);
  }
}

TEST_P(Hardness, ScriptsOfOtherDialects) {
  int turn = 0;
  for (const TDbVendor other : kDialects) {
    for (const std::string& sql : Seeds(other)) {
      if (other != vendor && ++turn % std::max(1, kStep / 4) == 0) ExpectUnbreakable(sql, vendor);
    }
  }
}

TEST_P(Hardness, AnyLayout) {
  uint32_t seed = 0;
  for (const std::string& sql : seeds) {
    for (const int last = seed + std::max(1, 50 / kStep); static_cast<int>(seed) < last; ++seed) {
      SCOPED_TRACE(seed);
      SetRandomLayout(seed);
      ExpectNothingLost(FromUtf8(sql), vendor);
    }
  }
  GlobalFmtOpt.SetDefaults();
}

TEST(Threads, ParsersOnSeveralThreads) {
  const auto formatAll = [] {
    std::u16string text;
    for (const TDbVendor vendor : kDialects) {
      TVorantisParser parser(vendor);
      for (const std::string& sql : Seeds(vendor)) {
        parser.SqlText().SetText(FromUtf8(sql));
        parser.PrettyPrint();
        ((text += parser.FormattedSqlText.Text()) += parser.ErrorMessages()) += parser.ScriptXml();
      }
    }
    return text;
  };
  std::u16string texts[4];
  {
    std::vector<std::jthread> threads;
    for (std::u16string& text : texts) threads.emplace_back([&] { text = formatAll(); });
  }
  const std::u16string alone = formatAll();
  for (const std::u16string& text : texts) EXPECT_TRUE(text == alone);
}

}  // namespace vorantis

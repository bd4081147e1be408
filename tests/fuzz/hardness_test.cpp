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

namespace {

/// All that the library makes of the seeds of a dialect.
std::u16string EverythingOf(TDbVendor vendor) {
  std::u16string text;
  TVorantisParser parser(vendor);
  int format = 0;
  for (const std::string& seed : Seeds(vendor)) {
    const std::u16string sql = FromUtf8(seed);
    parser.SqlText().SetText(sql);
    for (const int each : {int{ofSql}, ++format % (ofrtfkeeplayoutmodifycase + 1)}) {
      parser.PrettyPrintTo(each);
      (text += parser.FormattedSqlText.Text()) += parser.ErrorMessages();
    }
    text += parser.ScriptXml();
    for (const auto& statement : parser.SqlStatements) {
      statement->CreatePP();
      (text += statement->AsText()) += statement->AsPrettyText();
    }
    TLzScriptExplorer explorer;
    explorer.SqlStatements = &parser.SqlStatements;
    explorer.Explore();
    explorer.CollectObjects();
    ((text += explorer.XmlText) += explorer.GetReport()) += FallbackText(sql, vendor);
  }
  return text;
}

}  // namespace

/// Two threads for each dialect. For the thread sanitizer, run it alone: tables made on first use are then still to
/// make.
TEST(Threads, ParsersOnSeveralThreads) {
  constexpr size_t kCount = std::size(kDialects);
  GlobalFmtOpt.IdentifierCase = kCapitalPerWord;  // which has a word list for all
  std::u16string texts[2 * kCount];
  {
    std::vector<std::jthread> threads;
    for (size_t i = 0; i < std::size(texts); ++i) {
      threads.emplace_back([&, i] { texts[i] = EverythingOf(kDialects[i % kCount]); });
    }
  }
  for (size_t i = 0; i < kCount; ++i) {
    const std::u16string alone = EverythingOf(kDialects[i]);
    EXPECT_TRUE(texts[i] == alone && texts[kCount + i] == alone) << ToUtf8(DialectName(kDialects[i]));
  }
  GlobalFmtOpt.SetDefaults();
}

}  // namespace vorantis

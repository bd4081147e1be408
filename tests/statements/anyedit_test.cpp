// Whatever a caller changes in any statement, the text stays whole: each node of every seed emptied and replaced.
#include "core/gettextvisitor.h"
#include "driver/lzexpression.h"
#include "nodes/calls.h"
#include "tests/fuzz/seeds.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

/// A run takes one edit in so many. EDITS_STEP=1 takes them all.
const int kStep = std::getenv("EDITS_STEP") ? std::atoi(std::getenv("EDITS_STEP")) : 23;

struct Place {
  TLz_Node* node;
  bool isInCall;
};

/// The nodes of a statement in the order of a walk.
std::vector<Place> PlacesIn(TCustomSqlStatement& statement) {
  struct : TLzVisitorAbs {
    void Enter(TLz_Node& node) override {
      all.push_back({&node, calls > 0});
      calls += Is<TLz_FuncCall>(&node);
    }
    void Leave(TLz_Node& node) override { calls -= Is<TLz_FuncCall>(&node); }
    std::vector<Place> all;
    int calls = 0;
  } nodes;
  statement.Iterate(nodes);
  return nodes.all;
}

/// The text, the printed text and that of a walk have the same words.
void ExpectSameInEveryForm(TCustomSqlStatement& statement) {
  ExpectPrinted(statement);
  EXPECT_EQ(SolidTokens(TLzGetTextVisitor().GetText(statement), statement.Vendor()),
            SolidTokens(statement.AsText(), statement.Vendor()));
}

class AnyEdit : public testing::TestWithParam<TDbVendor> {
 protected:
  /// Hands each node below each statement to `edit`, in a script that has just been parsed.
  template <class Edit>
  void ForEachNode(Edit edit) {
    int turn = 0;
    for (const std::string& seed : Seeds(vendor)) {
      TVorantisParser whole(vendor);
      SetScript(whole, FromUtf8(seed));
      if (whole.Parse() != 0) continue;
      for (size_t s = 0; s < whole.SqlStatements.size(); ++s) {
        if (!whole.SqlStatements[s]->IsAnalyzed) continue;
        const size_t count = PlacesIn(*whole.SqlStatements[s]).size();
        for (size_t n = 1; n < count; ++n) {
          if (++turn % kStep) continue;
          TVorantisParser parser(vendor);
          SetScript(parser, FromUtf8(seed));
          parser.Parse();
          TCustomSqlStatement& statement = *parser.SqlStatements[s];
          const auto [node, isInCall] = PlacesIn(statement).at(n);
          SCOPED_TRACE(ToUtf8(node->AsText()) + "\n in \n" + ToUtf8(statement.AsText()));
          edit(statement, *node, isInCall);
        }
      }
    }
  }
  const TDbVendor vendor = GetParam();
};
// MDX has no rebuilt text.
INSTANTIATE_TEST_SUITE_P(, AnyEdit, testing::Values(DbVMssql, DbVOracle, DbVDB2, DbVMysql, DbVAccess),
                         [](const auto& test) { return ToUtf8(DialectName(test.param)); });

TEST_P(AnyEdit, ALaterItemOfAListGoesWithItsComma) {
  ForEachNode([&](TCustomSqlStatement& statement, TLz_Node& node, bool isInCall) {
    const bool isLaterItem = node.SeparatorToken && node.SeparatorToken->TokenCode == ',';
    node.SetAsText(u" ");
    ExpectSameInEveryForm(statement);
    // An argument or a value of a row has its place, and a text with a delimiter needs the line that sets it.
    if (!isLaterItem || isInCall || AsExpression(&node) || statement.WritesTerminator()) return;
    TVorantisParser again(vendor);
    SetScript(again, statement.AsText());
    EXPECT_EQ(again.Parse(), 0) << ToUtf8(statement.AsText());
  });
}

TEST_P(AnyEdit, AnOperandIsReplacedAndNothingBesideIt) {
  ForEachNode([&](TCustomSqlStatement& statement, TLz_Node& node, bool) {
    if (!AsExpression(&node) && !AsField(&node)) return;
    const std::string before = SolidTokens(statement.AsText(), vendor), old = SolidTokens(node.AsText(), vendor);
    const char16_t* text = node.EmptiedText().empty() ? u"b9 - 1" : u"b9 = 1 or c9 = 2";
    const std::string words = SolidTokens(text, vendor);
    node.SetAsText(text);
    ExpectSameInEveryForm(statement);
    const std::string after = SolidTokens(statement.AsText(), vendor);
    bool isWhole = false;
    for (size_t at = 0; (at = before.find(old, at)) != before.npos && !isWhole; ++at) {
      const std::string left = before.substr(0, at), right = before.substr(at + old.size());
      isWhole = after == left + words + right || after == left + "(\n" + words + ")\n" + right;
    }
    EXPECT_TRUE(isWhole) << after;
  });
}

TEST_P(AnyEdit, ATokenIsReplacedAndNothingBesideIt) {
  constexpr std::u16string_view kMarker = u"zq9";
  ForEachNode([&](TCustomSqlStatement& statement, TLz_Node& node, bool) {
    const TLzCustomExpression* value = AsExpression(&node);
    const bool isLeaf = value && (value->OpType == Expr_Attr || value->OpType == Expr_Const);
    if (!isLeaf || node.StartToken() != node.EndToken()) return;
    node.StartToken()->SetText(kMarker);
    const std::u16string marked = statement.AsText();
    for (const std::u16string text : {u"North", u"'North'", u"1.5", u"-5", u"null", u"b9 - 1", u"7 -- why"}) {
      node.StartToken()->SetText(text);
      ExpectSameInEveryForm(statement);
      const std::u16string meant = ReplaceString(marked, kMarker, u" " + text + u"\n", rfReplaceAll);
      EXPECT_EQ(SolidTokens(statement.AsText(), vendor), SolidTokens(meant, vendor));
    }
  });
}

}  // namespace
}  // namespace vorantis

/*
 * Checks the format options and the colouring of tokens. Options must note changes and return to
 * their defaults, and GlobalFmtOpt must be separate for each thread. Highlighter attributes call a
 * handler on colour changes, and HighlightElementOf picks an element from the kinds and the code
 * of a token.
 */
#include <gtest/gtest.h>

#include <thread>

#include "core/lzfmtopt.h"
#include "core/token.h"

using namespace vorantis;

TEST(FmtOpt, SettersNoteChanges) {
  TLzFmtOpt options;
  // Storing the value already held is no change.
  options.SetLineWidth(options.LineWidth);
  options.SetWordSeparator(u"_");
  EXPECT_FALSE(options.Modified);
  options.SetLineWidth(80);
  // A direct write to the templates, which SetDefaults has to undo along with what the setters
  // changed.
  options.OutputTemplates[1].LineEnd.clear();
  options.Attributes[sfkFunction].SetForeground(1);
  EXPECT_TRUE(options.Modified);

  options.SetDefaults();
  const TLzFmtOpt fresh;
  EXPECT_EQ(options.LineWidth, fresh.LineWidth);
  EXPECT_EQ(options.OutputTemplates, fresh.OutputTemplates);
  EXPECT_EQ(options.Attributes[sfkFunction].Foreground, fresh.Attributes[sfkFunction].Foreground);
  EXPECT_FALSE(options.Modified);
}

TEST(FmtOpt, RunsOfOtherThreadsAreNotSeen) {
  GlobalFmtOpt.VariableName = u"here";
  GlobalFmtOpt.RuleLog.push_back({1, u"a", 1, 1});
  // The other thread starts with an empty log, and its write to VariableName must not reach this
  // one. Joining makes sure it has run before the checks.
  std::thread([] {
    EXPECT_TRUE(GlobalFmtOpt.RuleLog.empty());
    GlobalFmtOpt.VariableName = u"there";
  }).join();
  EXPECT_EQ(GlobalFmtOpt.VariableName, u"here");
  EXPECT_EQ(GlobalFmtOpt.RuleLog.size(), 1u);
  GlobalFmtOpt.ClearRuleLog();
  EXPECT_TRUE(GlobalFmtOpt.RuleLog.empty());
}

TEST(Highlighting, ColourSettersTellOfChanges) {
  TLzHighlighterAttributes attributes;
  int calls = 0;
  attributes.OnChange = [&](TLzHighlighterAttributes&) { ++calls; };
  attributes.SetForeground(attributes.Foreground);
  attributes.SetForeground(0x123456);
  attributes.SetBackground(0x123456);
  attributes.SetStyleBold(1);
  // One call for each of the two new colours makes 2, which leaves none for the repeated colour or
  // the bold style.
  EXPECT_EQ(calls, 2);
}

TEST(Highlighting, ElementOfToken) {
  // A known object kind outweighs the token code: with TC_SELECT, lokTable and lokField give an
  // identifier and lokUnknown a keyword.
  const struct {
    uint8_t kind, objectKind;
    int16_t code;
    TLzHighlightingElement element;
  } cases[] = {
      {tkLineComment, lokUnknown, TC_LINE_COMMENT, sfkComment_dh},
      {tkString, lokUnknown, TC_STRING, sfkSQString},
      {tkAtVariable, lokUnknown, TC_AT_VARIABLE, sfksqlvar},
      {tkIdentifier, lokLocalVariable, TC_IDENTIFIER, sfksqlvar},
      {tkKeyword, lokFunction, TC_LEFT, sfkFunction},
      {tkKeyword, lokDatatype, TC_INT, sfkDatatype},
      {tkKeyword, lokUnknown, TC_SELECT, sfkStandardkeyword},
      {tkIdentifier, lokUnknown, TC_SELECT, sfkStandardkeyword},
      {tkIdentifier, lokTable, TC_SELECT, sfkIdentifer},
      {tkKeyword, lokField, TC_SELECT, sfkIdentifer},
      {tkIdentifier, lokUnknown, TC_IDENTIFIER, sfkIdentifer},
      {tkBracketedName, lokUnknown, TC_IDENTIFIER, sfkIdentifer},
      {tkComma, lokUnknown, ',', sfkSymbol},
  };
  for (const auto& c : cases) {
    TSourceToken token;
    token.TokenKind = c.kind;
    token.ObjectKind = c.objectKind;
    token.TokenCode = c.code;
    // The braces turn the bytes into int, as uint8_t would print as a character.
    EXPECT_EQ(HighlightElementOf(token), c.element) << int{c.kind} << " " << int{c.objectKind};
  }
}

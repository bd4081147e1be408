// Handlers that read what they are shown, and one that gives a part of it a new text.
#pragma once

#include "tests/fuzz/edits.h"

namespace vorantis {

inline void ExpectRightHandlers(std::u16string_view sql, TDbVendor vendor, uint32_t seed) {
  TVorantisParser parser(vendor);
  SetScript(parser, sql);
  if (!TakesEdits(sql, vendor) || parser.Parse()) return;
  std::vector<std::pair<TLz_Node*, TSourceToken*>> shown;
  size_t changed = 0;
  const auto show = [&](TLz_Node* node, TSourceToken* token, TCustomSqlStatement* statement) {
    for (TSourceToken* part : {token, static_cast<TSourceToken*>(nullptr)}) {
      shown.push_back({node, part});
      if (shown.size() == changed) part ? part->SetText(u"x9") : node->SetAsText(u"x9");
    }
    if (changed) return;
    statement->GetTopStatement()->AsText();  // though much of it may not be there yet
    statement->AsXml();
    ModelOf(*statement);
  };
  parser.Events().OnTableToken = parser.Events().OnField = show;
  parser.Events().OnStatementField = [&](auto*, auto* statement, auto* field) { show(field, nullptr, statement); };
  const std::string old = ToUtf8(parser.EditedText());
  EXPECT_EQ(parser.Parse(), 0);
  EXPECT_EQ(ToUtf8(parser.EditedText()), old);

  if (shown.empty()) return;
  changed = seed % shown.size() + 1;
  const auto [node, token] = shown[changed - 1];
  const TSourceToken* const first = token ? token : node->StartToken();
  const TSourceToken* const last = token ? token : node->EndToken();
  if (!first || !last || first->OwnerList != &parser.SourceTokenList) return;  // SQL in a string
  const std::u16string due = TextWith({{{first->PosInList, last->PosInList}, u" x9 "}}, parser.SourceTokenList);
  shown.clear();
  parser.Parse();
  EXPECT_EQ(SolidTokens(parser.EditedText(), vendor), SolidTokens(due, vendor));
}

}  // namespace vorantis

#include "core/gettextvisitor.h"

#include "core/layout.h"

namespace vorantis {

void TLzAsTextVisitor::Execute(TLz_Node& node) {
  Text.clear();
  next_ = nullptr;
  node.Iterate(*this);
  Text.resize(Text.find_last_not_of(u" \t\r\n") + 1);
}

void TLzAsTextVisitor::Visit(TSourceToken& token) {
  const std::u16string_view lastWord = std::u16string_view(Text).substr(Text.find_last_of(u" \t\r\n") + 1);
  if (next_ != &token && NeedsSpace(lastWord, token.GetText())) Text += u' ';
  Text += token.GetText();
  next_ = nullptr;
  if (!token.OwnerList) return;
  for (const TSourceToken* t = token.OwnerList->After(&token); t && !next_; t = token.OwnerList->After(t)) {
    if (t->IsSolid()) {
      next_ = t;
    } else if (t->IsComment()) {
      AddComment(*t);
    } else {
      Text += t->GetText();
    }
  }
}

}  // namespace vorantis

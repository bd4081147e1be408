#include "core/gettextvisitor.h"

#include "core/layout.h"
#include "core/text.h"

namespace vorantis {

void TLzAsTextVisitor::Execute(TLz_Node& node) {
  Text.clear();
  gap_.clear();
  next_ = nullptr;
  node.Iterate(*this);
  Text += gap_;
  if (node.HasOverride()) Text = node.AsText();  // a list is never entered
  Text.resize(Text.find_last_not_of(u" \t\r\n") + 1);
}

/// isNext: the word follows the last one in the source.
void TLzAsTextVisitor::Append(std::u16string_view word, bool isNext) {
  if (!isNext) {
    const std::u16string_view lastWord = std::u16string_view(Text).substr(Text.find_last_of(u" \t\r\n") + 1);
    if (NeedsSpace(lastWord, word)) Text += u' ';
  }
  Text += word;
}

void TLzAsTextVisitor::Visit(TSourceToken& token) {
  Text += std::exchange(gap_, {});
  Append(token.GetText(), next_ == &token);
  next_ = nullptr;
  if (!token.OwnerList) return;
  for (const TSourceToken* t = token.OwnerList->After(&token); t && !next_; t = token.OwnerList->After(t)) {
    if (t->IsSolid()) {
      next_ = t;
    } else {
      gap_ += t->IsComment() ? CommentText(*t) : t->GetText();
    }
  }
}

void TLzAsTextVisitor::Enter(TLz_Node&) {
  Text += std::exchange(gap_, {});
  entered_.resize(Depth);
  entered_.back() = {Text.size()};
}

void TLzAsTextVisitor::MeetListText() {
  if (Depth > 0) entered_[Depth - 1].isChanged = true;
}

void TLzAsTextVisitor::Leave(TLz_Node& node) {
  const Entered entered = entered_[Depth - 1];
  if (!entered.isChanged && !node.HasOverride()) return;
  Text.resize(entered.start);
  next_ = nullptr;
  const std::u16string text = node.AsText();
  if (!Trim(text).empty()) {
    Append(Trim(text), false);
  } else if (Depth > 1) {
    entered_[Depth - 2].isChanged = true;
  }
}

}  // namespace vorantis

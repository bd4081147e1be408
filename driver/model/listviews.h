// Raw lists as lists of what they hold.
#pragma once

#include "core/parts.h"
#include "driver/lzexpression.h"

namespace vorantis {

/// A node over a list that it does not own, and that may be missing. A text that a caller sets is the list's.
class TLzListView : public TLz_Node {
 public:
  explicit TLzListView(TLz_List* list, Owner owner = {}) : TLz_Node(owner), list_(list) {}
  void SetAsText(std::u16string_view text) override { list_ ? list_->SetAsText(text) : TLz_Node::SetAsText(text); }

  int Count() const { return CountOf(list_); }

 protected:
  /// Throws std::out_of_range outside the list.
  TLzItem At(int i) const { return list_ ? list_->Items(i) : throw std::out_of_range("index outside the list"); }

  TLz_List* const list_;
};

/// Names, each a token.
class TLzNameList : public TLzListView {
 public:
  using TLzListView::TLzListView;
  void parts(Parts& p) override { p.list(list_, p.writesText() ? ListStyle::Inline() : ListStyle::Generic()); }

  TSourceToken* Items(int i) const { return At(i).token() ? At(i).token() : At(i).node()->StartToken(); }
};

class TLzExpressionList : public TLzListView {
 public:
  using TLzListView::TLzListView;
  void parts(Parts& p) override { p.list(list_); }

  TLzCustomExpression* Items(int i) const { return AsExpression(At(i).node()); }
};

}  // namespace vorantis

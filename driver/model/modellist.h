// Lists of model objects.
#pragma once

#include "core/parts.h"
#include "nodes/rare.h"

namespace vorantis {

/// Model objects in order, not owned. A node, so that a list has text, walk and layout like everything else; a walk
/// sees its items only.
template <class T>
class TLzModelList : public TLz_Node {
 public:
  explicit TLzModelList(Owner owner = {}) : TLz_Node(owner) {}
  ~TLzModelList() override { items_.Free(*this); }
  void parts(Parts& p) override { p.items(this); }
  XmlContent XmlHolds() const override { return xcItems; }
  void Iterate(TLzVisitorAbs& visitor) override {
    WalkParts walk(visitor);
    parts(walk);
  }

  int Count() const { return items_.Count(); }
  T* Items(int i) const {
    CheckIndex(i, Count());
    return items_[i];
  }
  /// nullptr is no item: nothing is added.
  int Add(T* item) {
    if (item) items_.Add(*this, item);
    return Count() - 1;
  }
  void Insert(int at, T* item) {
    if (item) items_.Insert(*this, at, item);
  }
  void Delete(int at) { items_.Delete(at); }
  void Clear() { items_.Clear(); }
  T* const* begin() const { return items_.begin(); }
  T* const* end() const { return items_.end(); }

 private:
  Refs<T*> items_;
};

}  // namespace vorantis

// What a node makes for itself when it is first needed.
#pragma once

#include "core/node.h"

namespace vorantis {

/// A node that goes with another one: in the same arena, or owned by it.
template <class T>
T* MakePartOf(TLz_Node& whole) {
  Arena* arena = whole.GetArena();
  T* part = arena ? arena->Make<T>(Owner(*arena)) : new T(&whole);
  part->DbVendor = whole.DbVendor;
  return part;
}

/// A record that few objects have, made in the memory of its object when first changed. Reading gives an empty one
/// until then.
template <class T>
class Rare {
 public:
  const T& operator*() const {
    static const T kNone{};
    return record_ ? *record_ : kNone;
  }
  const T* operator->() const { return &**this; }
  explicit operator bool() const { return record_ != nullptr; }
  T& Make(const TLz_Node& object) {
    if (!record_) record_ = object.GetArena() ? object.GetArena()->template Make<T>() : new T;
    return *record_;
  }
  /// Forgets the record; an arena frees it itself.
  void Free(const TLz_Node& object) {
    if (record_ && !object.GetArena()) delete record_;
    record_ = nullptr;
  }

 private:
  T* record_ = nullptr;
};

}  // namespace vorantis

// Small rows of references.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>

#include "core/arena.h"

namespace vorantis {

/// A row of references that grows in the arena of the node it stands in; without one it is on the heap. One pointer
/// while it is empty.
template <class T>
class Refs {
 public:
  int Count() const { return row_ ? static_cast<int>(row_->count) : 0; }
  T operator[](int i) const { return begin()[i]; }
  T* begin() const { return row_ ? reinterpret_cast<T*>(row_ + 1) : nullptr; }
  T* end() const { return begin() + Count(); }
  void Add(Arena* arena, T item) {
    if (!row_ || row_->count == row_->capacity) Reserve(arena, 1);
    reinterpret_cast<T*>(row_ + 1)[row_->count++] = item;
  }
  /// Makes room for more items.
  void Reserve(Arena* arena, uint32_t more) {
    if (!row_) {
      row_ = NewRow(arena, std::max(more, 2u));
    } else if (row_->count + more > row_->capacity) {
      Grow(arena, more);
    }
  }
  void Insert(Arena* arena, int at, T item) {
    Add(arena, item);
    std::rotate(begin() + at, end() - 1, end());
  }
  void Delete(int at);
  void Clear() {
    if (row_) row_->count = 0;
  }
  void Free(Arena* arena) {
    if (!arena) ::operator delete(row_);
    row_ = nullptr;
  }

 private:
  struct Row {
    uint32_t count, capacity;
  };
  static Row* NewRow(Arena* arena, uint32_t capacity) {
    const size_t bytes = sizeof(Row) + capacity * sizeof(T);
    return new (arena ? arena->Allocate(bytes, alignof(T)) : ::operator new(bytes)) Row{0, capacity};
  }
  void Grow(Arena* arena, uint32_t more);
  Row* row_ = nullptr;
};

template <class T>
void Refs<T>::Grow(Arena* arena, uint32_t more) {
  Row* grown = NewRow(arena, std::max(row_->count * 2, row_->count + more));
  grown->count = row_->count;
  std::copy(begin(), end(), reinterpret_cast<T*>(grown + 1));
  Free(arena);
  row_ = grown;
}

template <class T>
void Refs<T>::Delete(int at) {
  std::copy(begin() + at + 1, end(), begin() + at);
  --row_->count;
}

}  // namespace vorantis

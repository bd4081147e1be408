// Small rows of references.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <initializer_list>
#include <stdexcept>
#include <type_traits>

#include "core/arena.h"

namespace vorantis {

/// Where the rows of an object grow: in its arena, or on the heap without one.
inline Arena* ArenaOf(Arena* arena) { return arena; }
template <class Place>
Arena* ArenaOf(const Place& place) {
  if constexpr (std::is_invocable_v<Place>) {
    return place();
  } else {
    return place.GetArena();
  }
}

inline void CheckIndex(int i, int count) {
  if (i < 0 || i >= count) throw std::out_of_range("index outside the list");
}

/// A row of references, one pointer while it is empty. `place` is the node that it stands in, its arena, or a function
/// that gives the arena; it is asked only when the row grows.
template <class T>
class Refs {
 public:
  int Count() const { return row_ ? static_cast<int>(row_->count) : 0; }
  T operator[](int i) const { return row_->items()[i]; }
  T* begin() const { return row_ ? row_->items() : nullptr; }
  T* end() const { return begin() + Count(); }
  template <class Place>
  void Add(const Place& place, T item) {
    if (!row_ || row_->count == row_->capacity) Grow(ArenaOf(place), 1);
    row_->items()[row_->count++] = item;
  }
  template <class Place>
  void Add(const Place& place, std::initializer_list<T> items) {
    const uint32_t count = Count(), more = static_cast<uint32_t>(items.size());
    if (!row_ || count + more > row_->capacity) Grow(ArenaOf(place), more);
    T* end = row_->items() + count;
    for (T item : items) *end++ = item;
    row_->count = count + more;
  }
  /// Insert and Delete throw std::out_of_range outside the row.
  template <class Place>
  void Insert(const Place& place, int at, T item) {
    CheckIndex(at, Count() + 1);
    Add(place, item);
    std::rotate(begin() + at, end() - 1, end());
  }
  void Delete(int at) {
    CheckIndex(at, Count());
    std::copy(begin() + at + 1, end(), begin() + at);
    --row_->count;
  }
  void Clear() {
    if (row_) row_->count = 0;
  }
  template <class Place>
  void Free(const Place& place) {
    if (row_ && !ArenaOf(place)) ::operator delete(row_);
    row_ = nullptr;
  }

 private:
  struct Row {
    uint32_t count, capacity;
    T* items() { return reinterpret_cast<T*>(this + 1); }
  };
  void Grow(Arena* arena, uint32_t more) {
    // Most rows have no more than two items; those that do have several more.
    const uint32_t count = Count(), capacity = count + std::max({count, more, count ? 6u : 2u});
    const size_t bytes = sizeof(Row) + capacity * sizeof(T);
    Row* grown = new (arena ? arena->Allocate(bytes, alignof(Row*)) : ::operator new(bytes)) Row{count, capacity};
    if (count) std::copy(begin(), end(), grown->items());
    Free(arena);
    row_ = grown;
  }
  Row* row_ = nullptr;
};

}  // namespace vorantis

// Small rows of references.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <memory_resource>

namespace vorantis {

/// A row of references that grows in the memory of the node it stands in. One pointer while it is empty.
template <class T>
class Refs {
 public:
  int Count() const { return row_ ? static_cast<int>(row_->count) : 0; }
  T operator[](int i) const { return begin()[i]; }
  T* begin() const { return row_ ? reinterpret_cast<T*>(row_ + 1) : nullptr; }
  T* end() const { return begin() + Count(); }
  void Add(std::pmr::memory_resource* memory, T item) {
    if (!row_ || row_->count == row_->capacity) Grow(memory);
    begin()[row_->count++] = item;
  }
  void Insert(std::pmr::memory_resource* memory, int at, T item) {
    Add(memory, item);
    std::rotate(begin() + at, end() - 1, end());
  }
  void Delete(int at);
  void Clear() {
    if (row_) row_->count = 0;
  }
  void Free(std::pmr::memory_resource* memory);

 private:
  struct Row {
    uint32_t count, capacity;
  };
  void Grow(std::pmr::memory_resource* memory);
  static size_t Bytes(uint32_t capacity) { return sizeof(Row) + capacity * sizeof(T); }
  Row* row_ = nullptr;
};

template <class T>
void Refs<T>::Grow(std::pmr::memory_resource* memory) {
  const uint32_t count = Count(), capacity = count ? count * 2 : 2;
  Row* grown = static_cast<Row*>(memory->allocate(Bytes(capacity), alignof(T)));
  *grown = {count, capacity};
  std::copy(begin(), end(), reinterpret_cast<T*>(grown + 1));
  Free(memory);
  row_ = grown;
}

template <class T>
void Refs<T>::Delete(int at) {
  std::copy(begin() + at + 1, end(), begin() + at);
  --row_->count;
}

template <class T>
void Refs<T>::Free(std::pmr::memory_resource* memory) {
  if (row_) memory->deallocate(row_, Bytes(row_->capacity), alignof(T));
  row_ = nullptr;
}

}  // namespace vorantis

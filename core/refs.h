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
  void Insert(std::pmr::memory_resource* memory, int at, T item);
  void Delete(int at);
  void Clear() {
    if (row_) row_->count = 0;
  }
  void Free(std::pmr::memory_resource* memory);

 private:
  struct Row {
    uint32_t count, capacity;
  };
  static size_t Bytes(uint32_t capacity) { return sizeof(Row) + capacity * sizeof(T); }
  Row* row_ = nullptr;
};

template <class T>
void Refs<T>::Insert(std::pmr::memory_resource* memory, int at, T item) {
  uint32_t count = Count();
  if (!row_ || count == row_->capacity) {
    uint32_t capacity = row_ ? row_->capacity * 2 : 2;
    Row* grown = static_cast<Row*>(memory->allocate(Bytes(capacity), alignof(T)));
    *grown = {count, capacity};
    std::copy(begin(), end(), reinterpret_cast<T*>(grown + 1));
    Free(memory);
    row_ = grown;
  }
  std::copy_backward(begin() + at, end(), end() + 1);
  begin()[at] = item;
  ++row_->count;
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

// Memory of one parse: its nodes are made one after another and go together.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory_resource>
#include <type_traits>
#include <utility>

namespace vorantis {

class TLzStatementNode;

/// Hands out memory that is freed all at once. An object is destroyed only when its class asks for it
/// (`static constexpr bool kOwnsMemory = true`): most nodes hold nothing but references.
class Arena final : public std::pmr::memory_resource {
 public:
  explicit Arena(size_t firstBlock = 2048) : nextBlock_(firstBlock) {}
  Arena(const Arena&) = delete;
  Arena& operator=(const Arena&) = delete;
  ~Arena() override { Clear(); }

  void* Allocate(size_t size, size_t align = alignof(std::max_align_t)) {
    uintptr_t at = (free_ + align - 1) & ~(align - 1);
    if (at + size > end_) return AllocateInNewBlock(size, align);
    free_ = at + size;
    return reinterpret_cast<void*>(at);
  }

  /// Makes a T; node classes are given this arena as their owner.
  template <class T, class... Args>
  T* Make(Args&&... args) {
    T* object = new (Allocate(sizeof(T), alignof(T))) T(std::forward<Args>(args)...);
    if constexpr (OwnsMemory<T>()) DestroyLater(object, [](void* p) { static_cast<T*>(p)->~T(); });
    return object;
  }

  /// Frees everything, objects made last first.
  void Clear();
  size_t BytesAllocated() const { return bytes_; }

  TLzStatementNode* Statement = nullptr;  ///< whose parse it holds

 private:
  struct Block {
    Block* next;
  };
  struct Cleanup {
    Cleanup* next;
    void* object;
    void (*destroy)(void*);
  };

  template <class T>
  static constexpr bool OwnsMemory() {
    if constexpr (requires { T::kOwnsMemory; }) {
      return T::kOwnsMemory;
    } else {
      return !std::is_trivially_destructible_v<T>;
    }
  }
  void DestroyLater(void* object, void (*destroy)(void*));
  void* AllocateInNewBlock(size_t size, size_t align);

  void* do_allocate(size_t size, size_t align) override { return Allocate(size, align); }
  void do_deallocate(void*, size_t, size_t) override {}
  bool do_is_equal(const memory_resource& other) const noexcept override { return this == &other; }

  uintptr_t free_ = 0, end_ = 0;
  Block* blocks_ = nullptr;
  Cleanup* cleanups_ = nullptr;
  size_t nextBlock_;
  size_t bytes_ = 0;
};

}  // namespace vorantis

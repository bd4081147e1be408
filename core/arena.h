// Memory of one parse: its nodes are made one after another and go together.
#pragma once

#include <cstddef>
#include <cstdint>
#include <type_traits>
#include <utility>

#include "core/prefetch.h"

namespace vorantis {

class TLzStatementNode;

/// Hands out memory that is freed all at once. An object is destroyed only when its class asks for it
/// (`static constexpr bool kOwnsMemory = true`): most nodes hold nothing but references.
class Arena final {
  static constexpr size_t kFirstBlock = 2048;
  struct Block {
    size_t bytes;
    int users = 0;
  };
  /// A block that was filled before; lies in the next one.
  struct Use {
    Use* next;
    Block* block;
  };
  struct Cleanup {
    Cleanup* next;
    void* object;
    void (*destroy)(void*);
  };

 public:
  explicit Arena(size_t firstBlock = kFirstBlock) : nextBlock_(firstBlock) {}
  Arena(const Arena&) = delete;
  Arena& operator=(const Arena&) = delete;
  /// Frees everything, objects made last first.
  ~Arena();

  void* Allocate(size_t size, size_t align = alignof(std::max_align_t)) {
    uintptr_t at = (free_ + align - 1) & ~(align - 1);
    if (at + size > end_) return AllocateInNewBlock(size, align);
    free_ = at + size;
    PrefetchAhead(reinterpret_cast<void*>(at));
    return reinterpret_cast<void*>(at);
  }

  /// The end of what was allocated last is not needed. Nothing happens when other memory was allocated since.
  void GiveBack(const void* from, const void* end) {
    if (reinterpret_cast<uintptr_t>(end) == free_) free_ = reinterpret_cast<uintptr_t>(from);
  }

  /// Makes a T; node classes are given this arena as their owner.
  template <class T, class... Args>
  T* Make(Args&&... args) {
    T* object = new (Allocate(sizeof(T), alignof(T))) T(std::forward<Args>(args)...);
    if constexpr (OwnsMemory<T>()) DestroyLater(object, [](void* p) { static_cast<T*>(p)->~T(); });
    return object;
  }

  /// What an arena has left of its last block, for another one to go on in. The last user of a block frees it.
  class Rest {
   public:
    Rest() = default;
    Rest(const Rest&) = delete;
    Rest& operator=(const Rest&) = delete;
    ~Rest() { Drop(); }
    void Drop();

   private:
    friend class Arena;
    Block* block_ = nullptr;
    uintptr_t free_ = 0, end_ = 0;
    size_t nextBlock_ = 0;
  };
  void TakeRest(Rest& rest);
  void LeaveRest(Rest& rest);

  /// How far it is filled.
  struct Mark {
    uintptr_t free, end;
    Block* block;
    Use* filled;
    Cleanup* cleanups;
    size_t nextBlock;
  };
  Mark Filled() const { return {free_, end_, block_, filled_, cleanups_, nextBlock_}; }
  /// Frees what has been made since then.
  void DropBehind(const Mark& mark);

  TLzStatementNode* Statement = nullptr;  ///< whose parse it holds

 private:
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
  void GoOnIn(Block* block, uintptr_t free, uintptr_t end);
  static void Leave(Block* block);
  static Block* NewBlock(size_t bytes);
  static void FreeBlock(Block* block);

  uintptr_t free_ = 0, end_ = 0;
  Block* block_ = nullptr;  // the last one; most arenas need no other
  Use* filled_ = nullptr;   // those before it, the last first
  Cleanup* cleanups_ = nullptr;
  size_t nextBlock_;
};

}  // namespace vorantis

#include "core/arena.h"

#include <algorithm>
#include <new>

namespace vorantis {

void Arena::DestroyLater(void* object, void (*destroy)(void*)) {
  auto* cleanup = static_cast<Cleanup*>(Allocate(sizeof(Cleanup), alignof(Cleanup)));
  *cleanup = {cleanups_, object, destroy};
  cleanups_ = cleanup;
}

void* Arena::AllocateInNewBlock(size_t size, size_t align) {
  const size_t bytes = std::max(nextBlock_, size + align + sizeof(Block));
  auto* block = static_cast<Block*>(::operator new(bytes));
  block->next = blocks_;
  blocks_ = block;
  bytes_ += bytes;
  nextBlock_ = std::clamp<size_t>(bytes_ / 4, 512, 256 * 1024);  // little stays unused, whatever the whole will need
  free_ = reinterpret_cast<uintptr_t>(block + 1);
  end_ = reinterpret_cast<uintptr_t>(block) + bytes;
  return Allocate(size, align);
}

void Arena::Clear() {
  while (cleanups_) {
    Cleanup* cleanup = cleanups_;
    cleanups_ = cleanup->next;
    cleanup->destroy(cleanup->object);
  }
  while (blocks_) {
    Block* block = blocks_;
    blocks_ = block->next;
    ::operator delete(block);
  }
  free_ = end_ = 0;
  bytes_ = 0;
}

}  // namespace vorantis

#include "core/arena.h"

#include <algorithm>
#include <atomic>
#include <bit>
#include <new>
#include <span>

#ifdef __linux__
#include <sys/mman.h>
#endif

#if __has_include(<sanitizer/asan_interface.h>)
#include <sanitizer/asan_interface.h>
#else
#define ASAN_POISON_MEMORY_REGION(begin, bytes)
#define ASAN_UNPOISON_MEMORY_REGION(begin, bytes)
#endif

namespace vorantis {
namespace {

constexpr size_t kLeastSpare = 128 << 10;                                // a heap has smaller ones at hand itself
constexpr size_t kLargePage = 2 << 20, kLargestBlock = kLargePage - 64;  // the heap's own words beside it

/// Large blocks that nobody uses, two of each size that arenas grow by. To get such memory from the system again takes
/// longer than to read a script of the usual length.
std::atomic<void*> spareBlocks[5][2];

/// None for a block of another size.
std::span<std::atomic<void*>> SparesOf(size_t bytes) {
  if (bytes == kLargestBlock) return spareBlocks[4];
  const bool isKept = std::has_single_bit(bytes) && bytes >= kLeastSpare && bytes < kLargePage;
  return isKept ? spareBlocks[std::bit_width(bytes / kLeastSpare) - 1] : std::span<std::atomic<void*>>();
}

void* TakeSpareBlock(size_t bytes) {
  for (auto& spare : SparesOf(bytes)) {
    if (void* block = spare.exchange(nullptr)) {
      ASAN_UNPOISON_MEMORY_REGION(block, bytes);
      return block;
    }
  }
  return nullptr;
}

bool KeepAsSpare(void* block, size_t bytes) {
  ASAN_POISON_MEMORY_REGION(block, bytes);  // the address sanitizer takes it for freed
  for (auto& spare : SparesOf(bytes)) {
    void* none = nullptr;
    if (spare.compare_exchange_strong(none, block)) return true;
  }
  ASAN_UNPOISON_MEMORY_REGION(block, bytes);
  return false;
}

}  // namespace

/// The largest block is one large page: the system hands that out many times faster than the same memory in small ones.
Arena::Block* Arena::NewBlock(size_t bytes) {
  void* memory = TakeSpareBlock(bytes);
  if (!memory && bytes == kLargestBlock) {
    memory = ::operator new(bytes, std::align_val_t(kLargePage));
#ifdef MADV_HUGEPAGE
    madvise(memory, kLargePage, MADV_HUGEPAGE);
#endif
  }
  return new (memory ? memory : ::operator new(bytes)) Block{bytes};
}

void Arena::FreeBlock(Block* block) {
  const size_t bytes = block->bytes;
  if (KeepAsSpare(block, bytes)) return;
  if (bytes != kLargestBlock) return ::operator delete(block);
  ::operator delete(block, std::align_val_t(kLargePage));
}

void Arena::DestroyLater(void* object, void (*destroy)(void*)) {
  auto* cleanup = static_cast<Cleanup*>(Allocate(sizeof(Cleanup), alignof(Cleanup)));
  *cleanup = {cleanups_, object, destroy};
  cleanups_ = cleanup;
}

void* Arena::AllocateInNewBlock(size_t size, size_t align) {
  const size_t bytes = std::max(nextBlock_, sizeof(Block) + alignof(Use) + sizeof(Use) + align + size);
  nextBlock_ = std::min(nextBlock_ * 2, kLargestBlock);
  Block* block = NewBlock(bytes);
  const auto begin = reinterpret_cast<uintptr_t>(block);
  GoOnIn(block, begin + sizeof(Block), begin + bytes);
  return Allocate(size, align);
}

void Arena::GoOnIn(Block* block, uintptr_t free, uintptr_t end) {
  ++block->users;
  free_ = free;
  end_ = end;
  if (block_) filled_ = new (Allocate(sizeof(Use), alignof(Use))) Use{filled_, block_};
  block_ = block;
}

void Arena::Leave(Block* block) {
  if (--block->users == 0) FreeBlock(block);
}

void Arena::Rest::Drop() {
  if (block_) Leave(block_);
  block_ = nullptr;
}

void Arena::TakeRest(Rest& rest) {
  if (!rest.block_) return;
  nextBlock_ = std::max(nextBlock_, rest.nextBlock_);
  GoOnIn(rest.block_, rest.free_, rest.end_);
  rest.Drop();
}

void Arena::LeaveRest(Rest& rest) {
  constexpr size_t kSmallest = 64, kLaterBlock = 256;  // little is made behind the parse
#ifdef VORANTIS_FUZZ
  return;  // who reads what has gone is noticed only in a block that nobody else uses
#endif
  if (end_ - free_ < kSmallest) return;
  rest.Drop();
  rest.block_ = block_;
  ++rest.block_->users;
  rest.free_ = std::exchange(free_, 0);
  rest.end_ = std::exchange(end_, 0);
  rest.nextBlock_ = std::exchange(nextBlock_, kLaterBlock);
}

void Arena::DropBehind(const Mark& mark) {
  while (cleanups_ != mark.cleanups) {
    Cleanup* cleanup = cleanups_;
    cleanups_ = cleanup->next;
    cleanup->destroy(cleanup->object);
  }
  while (block_ != mark.block || filled_ != mark.filled) {
    const Use before = filled_ ? *filled_ : Use{};
    Leave(std::exchange(block_, before.block));
    filled_ = before.next;
  }
  free_ = mark.free;
  end_ = mark.end;
  nextBlock_ = mark.nextBlock;
}

Arena::~Arena() { DropBehind({}); }

}  // namespace vorantis

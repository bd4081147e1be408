// The tokens and nodes of a long script do not fit the processor's cache.
#pragma once

#include <cstdint>

namespace vorantis {

/// Sends for the memory so many bytes behind a place, to have it at hand when its turn comes. It need not exist.
inline void Prefetch(const void* place, int bytes) {
  __builtin_prefetch(reinterpret_cast<const void*>(reinterpret_cast<uintptr_t>(place) + bytes));
}
/// For who reads or fills memory in order.
inline void PrefetchAhead(const void* place) { Prefetch(place, 1536); }

}  // namespace vorantis

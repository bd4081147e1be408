// The tokens of a script that decide where its statements begin and end.
#pragma once

#include <iterator>
#include <vector>

#include "core/token.h"

namespace vorantis {

/// In source order. In a long script each of them has left the processor's cache when its turn comes, so whoever steps
/// through them sends for those that lie ahead.
class TokenLandmarks {
 public:
  class Iterator {
   public:
    using value_type = TSourceToken*;
    using difference_type = std::ptrdiff_t;

    Iterator() = default;
    Iterator(TSourceToken* const* at, TSourceToken* const* end) : at_(at), end_(end) {}
    TSourceToken* operator*() const { return *at_; }
    Iterator& operator++() {
      if (end_ - ++at_ > kAhead) SendFor(at_[kAhead]);
      return *this;
    }
    Iterator operator++(int) { return std::exchange(*this, ++Iterator(*this)); }
    bool operator==(const Iterator&) const = default;

   private:
    static constexpr int kAhead = 12;
    /// With the words beside it.
    static void SendFor(const TSourceToken* token) {
      for (int i = -1; i <= 3; ++i) Prefetch(token, i * static_cast<int>(sizeof(TSourceToken)));
    }
    TSourceToken *const *at_ = nullptr, *const *end_ = nullptr;
  };

  void Add(TSourceToken* token) { tokens_.push_back(token); }
  Iterator begin() const { return {tokens_.data(), tokens_.data() + tokens_.size()}; }
  Iterator end() const { return {tokens_.data() + tokens_.size(), tokens_.data() + tokens_.size()}; }

 private:
  std::vector<TSourceToken*> tokens_;
};

}  // namespace vorantis

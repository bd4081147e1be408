/*
 * Runs numbered jobs on the calling thread and on helpers that sleep between runs. Run sets the
 * function and the count under the mutex, works along as member 0 and then waits until no helper
 * is busy. An atomic counter hands out the jobs. The fields hold a single run, so another must not
 * start before Run returns.
 */
#include "core/team.h"

#include <exception>
#include <utility>

namespace vorantis {

Team::Team(int members) {
  helpers_.reserve(members);
  try {
    for (int member = 1; member < members; ++member) helpers_.emplace_back([this, member] { Help(member); });
  } catch (const std::exception&) {  // those that have started do the work
  }
}

Team::~Team() {
  {
    // Without the lock a helper could find isOver_ false, miss the notification and then sleep for
    // good.
    const std::lock_guard lock(mutex_);
    isOver_ = true;
  }
  begins_.notify_all();
  for (std::thread& helper : helpers_) helper.join();
}

void Team::Run(int count, const std::function<void(int, int)>& work) {
  {
    const std::lock_guard lock(mutex_);
    work_ = &work;
    count_ = count;
    next_ = 0;
  }
  begins_.notify_all();
  Work(work, 0);
  std::unique_lock lock(mutex_);
  work_ = nullptr;  // who has not begun by now need not
  ends_.wait(lock, [this] { return busy_ == 0; });
  if (failure_) std::rethrow_exception(std::exchange(failure_, nullptr));
}

void Team::Help(int member) {
  std::unique_lock lock(mutex_);
  for (;;) {
    begins_.wait(lock, [this] { return isOver_ || (work_ && next_ < count_); });
    if (isOver_) return;
    // Counted before the lock is released, so that Run cannot return while this helper still uses
    // the caller's function.
    ++busy_;
    const std::function<void(int, int)>& work = *work_;
    lock.unlock();
    Work(work, member);
    lock.lock();
    if (--busy_ == 0) ends_.notify_one();
  }
}

void Team::Work(const std::function<void(int, int)>& work, int member) {
  for (int job; (job = next_++) < count_;) {
    try {
      work(job, member);
    } catch (...) {
      const std::lock_guard lock(mutex_);
      if (!failure_) failure_ = std::current_exception();
      next_ = count_;
    }
  }
}

}  // namespace vorantis

// Work that several threads share.
#pragma once

#include <atomic>
#include <condition_variable>
#include <exception>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace vorantis {

/// The calling thread and helpers, which go through numbered jobs together. The helpers wait between two runs and end
/// with the team.
class Team {
 public:
  /// At most so many, the caller among them. Where the system gives no more threads, fewer do the work.
  explicit Team(int members);
  ~Team();
  int Members() const { return static_cast<int>(helpers_.size()) + 1; }

  /// Does the jobs 0 to count - 1 and returns when all are done. `member` tells who does a job, from 0. When a job
  /// throws, no further one begins, and the caller gets the exception.
  void Run(int count, const std::function<void(int job, int member)>& work);

 private:
  void Help(int member);
  void Work(const std::function<void(int, int)>& work, int member);

  std::vector<std::thread> helpers_;
  std::mutex mutex_;
  std::condition_variable begins_, ends_;
  // Of the run, guarded by the mutex but for the next job.
  const std::function<void(int, int)>* work_ = nullptr;  // nullptr: wait
  int count_ = 0, busy_ = 0;
  std::atomic<int> next_ = 0;
  std::exception_ptr failure_;
  bool isOver_ = false;
};

}  // namespace vorantis

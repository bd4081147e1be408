/*
 * Runs numbered jobs on teams of several sizes, checking that each job is done once and that a
 * job's exception reaches the caller of Run.
 */
#include "core/team.h"

#include <gtest/gtest.h>

#include <stdexcept>

namespace vorantis {
namespace {

TEST(Team, DoesEachJobOnce) {
  for (const int members : {1, 2, 5}) {
    Team team(members);
    for (const int count : {0, 1, 3, 1000}) {
      std::vector<std::atomic<int>> done(count);
      team.Run(count, [&](int job, int member) {
        EXPECT_LT(member, members);
        ++done[job];
      });
      for (const std::atomic<int>& times : done) EXPECT_EQ(times, 1);
    }
  }
}

TEST(Team, HandsOverWhatAJobThrows) {
  Team team(3);
  const auto failing = [](int job, int) {
    if (job % 10 == 7) throw std::runtime_error("job");
  };
  for (int round = 0; round < 20; ++round) EXPECT_THROW(team.Run(100, failing), std::runtime_error);
  // Jobs 0 to 6 never leave the remainder 7, so the team must run cleanly after twenty failed
  // rounds.
  EXPECT_NO_THROW(team.Run(7, failing));
}

}  // namespace
}  // namespace vorantis

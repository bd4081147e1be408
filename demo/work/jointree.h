// The FROM list of a query as the model holds it.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

struct JoinTrees {
  Outline InSourceOrder;
  Outline ByCondition;  ///< each joined table below the one that its condition refers to
};

/// Empty when the script does not begin with a query; the user is told of errors.
JoinTrees DescribeJoins(Session& session, TextView sql);

}  // namespace vorantis::demo

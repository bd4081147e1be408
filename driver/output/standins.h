// What stands in for a failed part of a routine, so that the rest of it can be parsed.
#pragma once

#include <string_view>

#include "driver/output/routineparts.h"

namespace vorantis {

enum class FailedKind : uint8_t {
  kStatement,
  kBlock,
  kCondition,
  kWords,    ///< END FI, EXCEPTON, <<label>>: they stay as written
  kRoutine,  ///< inside a package or another routine
  kBody,     ///< IS .. END p; of a method
};

/// What stands around the name that takes the place of a failed part, with a blank for each token.
struct StandIn {
  std::u16string_view before, behind;
  FailedKind kind = FailedKind::kStatement;
};
/// `head`: that of the whole routine. nullptr where nothing can stand in.
const StandIn* StandInFor(const RoutinePart& part, const RoutinePart& head);

/// What is missing between the part and the next one; nullptr when nothing is.
const StandIn* MissingBehind(const RoutinePart& part);

/// For the query of an inline function
inline constexpr StandIn kQuery = {u"select a from ", u""};
/// For a routine inside a package or another routine
inline constexpr StandIn kMember = {u"function ", u" return x ;", FailedKind::kRoutine};
/// For the body of a method, whose head can stand only in that of a type
inline constexpr StandIn kBodyOfMethod = {u"is begin open ", u" ; end ;", FailedKind::kBody};

/// CREATE FUNCTION f () RETURNS TABLE AS RETURN SELECT a FROM t
bool IsInlineFunction(const RoutinePart& head);
/// DB2 takes a DECLARE only above all statements.
bool IsAmongDeclarations(const RoutinePart& part);

}  // namespace vorantis

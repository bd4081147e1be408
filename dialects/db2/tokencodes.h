// Codes that tokens have in DB2's scripts alone.
#pragma once

namespace vorantis {

/// The NOT of NOT ENFORCED and NOT THREADSAFE, which go on with what stands before them. Any other begins something
/// new.
inline constexpr int TC_DB2_NOT_BEFORE_ATTRIBUTE = 284;

inline constexpr int TC_DB2_TRIGGER = 615, TC_DB2_USER = 616, TC_DB2_USING = 826, TC_DB2_ENFORCED = 967,
                     TC_DB2_THREADSAFE = 997;

}  // namespace vorantis

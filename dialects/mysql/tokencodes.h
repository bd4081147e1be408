// Tokens that have these codes in MySQL's scripts alone.
#pragma once

namespace vorantis {

inline constexpr int TC_MYSQL_AND_SIGNS = 283, TC_MYSQL_OR_SIGNS = 284;  ///< && and ||
inline constexpr int TC_MYSQL_CONTAINS = 529;
inline constexpr int TC_MYSQL_DELIMITER = 531;       ///< the word
inline constexpr int TC_MYSQL_USER_DELIMITER = 532;  ///< what it has declared: $$
inline constexpr int TC_MYSQL_FALSE = 560;
inline constexpr int TC_MYSQL_SQL = 582;
inline constexpr int TC_MYSQL_DESC = 601;
inline constexpr int TC_MYSQL_OPTION = 617;
inline constexpr int TC_MYSQL_TRIGGER = 625;
inline constexpr int TC_MYSQL_BIG_RESULT = 950;
inline constexpr int TC_MYSQL_CURRENT_TIME = 920;
inline constexpr int TC_MYSQL_CURRENT_TIMESTAMP = 921;
inline constexpr int TC_MYSQL_FULLTEXT = 931;
inline constexpr int TC_MYSQL_NOW = 987;
inline constexpr int TC_MYSQL_TRUE = 1016;

}  // namespace vorantis

// Keywords of SQL Server's own that code asks for by name.
#pragma once

namespace vorantis {

inline constexpr int TC_MSSQL_DISTRIBUTED = 761, TC_MSSQL_SOME = 927, TC_MSSQL_TRANSACTION = 950, TC_MSSQL_TRAN = 1005, TC_MSSQL_PROC = 1007,
                     TC_MSSQL_CONVERSATION = 1074, TC_MSSQL_DIALOG = 1077;

}  // namespace vorantis

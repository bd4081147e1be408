#include "dialects/mssql/mssql.h"

#include "dialects/mssql/lzlexmssql.h"
#include "dialects/mssql/lzyaccmssqlsql.h"
#include "dialects/mssql/script/splitter.h"

namespace vorantis {

constinit const TLzDialect MssqlDialect = {
    .CreateLexer = []() -> std::unique_ptr<TLzCustomLexer> { return std::make_unique<TLzLexerMssql>(); },
    .CreateParser = [](TDbVendor vendor) -> std::unique_ptr<TLzCustomParser> {
      return std::make_unique<TLzParserMssqlSql>(vendor);
    },
    .LandmarkCodes = MssqlLandmarkCodes,
    .BuildTokens = BuildMssqlTokens,
    .Split = SplitMssqlStatements,
    .CreateStatement = CreateMssqlStatement,
    .statementDelimiter = u';',
};

}  // namespace vorantis

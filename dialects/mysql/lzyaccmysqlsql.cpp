#include "dialects/mysql/lzyaccmysqlsql.h"

#include "dialects/mysql/grammar/grammar.h"

namespace vorantis {

TLzParserMySQLSql::TLzParserMySQLSql(TDbVendor vendor, Owner owner) : TLzCustomParser(mysql::Grammar(), owner) {
  Vendor = vendor;
}

/// The delimiter has a code among those of the keywords, and is no name.
bool TLzParserMySQLSql::IsRepairable() const { return !CurrentToken->IsTerminator(); }

}  // namespace vorantis

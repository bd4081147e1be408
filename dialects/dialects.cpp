#include "dialects/mssql/mssql.h"
#include "driver/dialect.h"

namespace vorantis {

const TLzDialect* FindDialect(TDbVendor vendor) {
  switch (vendor) {
    case DbVMssql:
    case DbVGeneric:
      return &MssqlDialect;
    default:
      return nullptr;
  }
}

}  // namespace vorantis

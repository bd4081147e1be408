#include "dialects/mssql/mssql.h"
#include "dialects/mssql/mssqlconcretepp.h"
#include "driver/parserfactory.h"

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

void TLz_Node::CreatePP() {
  if (Printer()) return;
  TCustomPP* printer = CreateSharedPrinter(*this);
  if (!printer) printer = CreateMssqlPrinter(*this);
  if (printer) MakeExtras().printer = printer;
}

}  // namespace vorantis

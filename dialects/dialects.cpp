// The table of dialects.
#include "dialects/access_mdx/access_mdx.h"
#include "dialects/db2/db2.h"
#include "dialects/mssql/mssql.h"
#include "dialects/mysql/mysql.h"
#include "dialects/oracle/oracle.h"
#include "statements/concretepp.h"

namespace vorantis {
namespace {

constexpr struct {
  TDbVendor vendor;
  const TLzDialect* record;
} kDialects[] = {
    {DbVMssql, &MssqlDialect},   {DbVGeneric, &MssqlDialect},  // read as SQL Server's scripts are
    {DbVOracle, &OracleDialect}, {DbVMysql, &MysqlDialect},   {DbVDB2, &Db2Dialect},
    {DbVAccess, &AccessDialect}, {DbVMdx, &MdxDialect},
};

}  // namespace

const TLzDialect* FindDialect(TDbVendor vendor) {
  for (const auto& dialect : kDialects) {
    if (dialect.vendor == vendor) return dialect.record;
  }
  return nullptr;
}

/// All dialects are asked: a node that was built by hand does not know its own.
void TLz_Node::CreatePP() {
  if (Printer()) return;
  TCustomPP* printer = CreateSharedPrinter(*this);
  for (const auto& dialect : kDialects) {
    if (!printer) printer = CreateDialectPrinter(*dialect.record, *this);
  }
  if (printer) MakeExtras().printer = printer;
}

}  // namespace vorantis

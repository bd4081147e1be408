#include "dialects/mssql/statements/bulk.h"

#include "driver/analysis/analysis.h"

namespace vorantis {

void TMssqlBulkInsert::AnalyzeElement() {
  TLz_Attr* table = RawOf<_TMssqlBulkInsert>(RootNode).TableName;
  AnalyzeName(table, this, table, elMssqlBulkInsert);
}

void TMssqlWriteText::AnalyzeElement() {
  TLz_Attr* column = RawOf<_TMssqlWriteText>(RootNode).ColumnName;
  AnalyzeName(column, this, column, elmssqlwritetext);
}

}  // namespace vorantis

#include "dialects/mssql/elements/bulk.h"

#include "core/lzfmtopt.h"
#include "core/parts.h"

namespace vorantis {

void _TMssqlWriteText::parts(Parts& p) {
  p.kw(WritetextKeyword).kw(BulkKeyword).child(ColumnName).kw(TextPointer).kw(WithKeyword).kw(LogKeyword).kw(Data);
}

void _TMssqlBulkInsertOption::parts(Parts& p) {
  p.kw(Name).kw(Equals).kw(Value).kw(OpenParen).list(OrderColumns).kw(CloseParen);
}

void _TMssqlBulkInsert::parts(Parts& p) {
  const int indent = p.writesText() ? 0 : GlobalFmtOpt.IndentSize;
  p.kw(BulkKeyword).kw(InsertKeyword).child(TableName).line(indent).kw(FromKeyword).kw(DataFile);
  if (!WithKeyword) return;
  p.line(indent).kw(WithKeyword);
  if (p.writesText()) {
    p.kw(OpenParen).list(Options, ListStyle::Stacked()).kw(CloseParen);
  } else {
    p.line(2 * indent)
        .kw(OpenParen)
        .line(3 * indent)
        .list(Options, ListStyle::Stacked())
        .line(2 * indent)
        .kw(CloseParen);
  }
}

}  // namespace vorantis

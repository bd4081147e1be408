#include "dialects/mssql/elements/simple.h"

#include "core/parts.h"

namespace vorantis {

void _TMssqlDummyStmt::parts(Parts& p) { p.tokens(*this).kw(CursorKeyword).kw(NameToken).kw(LabelName).kw(TargetName); }

}  // namespace vorantis

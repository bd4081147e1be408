#include "dialects/mssql/elements/objects.h"

#include "core/parts.h"

namespace vorantis {

void _TMssqlDropIndexItem::parts(Parts& p) { p.child(IndexName).kw(OnKeyword).child(TableName); }

}  // namespace vorantis

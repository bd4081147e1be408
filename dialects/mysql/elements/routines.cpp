/*
 * Passes a routine parameter to Parts, head before data type.
 */
#include "dialects/mysql/elements/routines.h"

namespace vorantis {

void TLz_MySQLFuncParam::parts(Parts& p) { headParts(p).child(DataType); }

}  // namespace vorantis

// What the statements that define tables have in common.
#pragma once

#include "core/lzbasetype.h"
#include "core/parts.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// The model of columns, defined or only named, and constraints, in the order in which they are written: a TLzField for
/// each column, and the constraints themselves. With a table the columns are its own, and names in the definition mean
/// them.
void AnalyzeElements(TCustomSqlStatement* statement, const TLz_List* definitions, TLz_List& elements, TLzTable* table,
                     TLzOwnerLocation location);
/// CREATE TABLE t (a null): the word that follows a column is its datatype, and these are none.
void CheckDatatypes(TCustomSqlStatement* statement, const TLz_List* definitions);
/// MySQL: the tables of UNION = (a, b).
void AnalyzeTableOptions(TCustomSqlStatement* statement, const TLz_List* options);

/// [GLOBAL] TEMPORARY: the words of the source while the kind (TLzTemporaryKind) is theirs.
void TemporaryParts(Parts& p, uint8_t kind, uint8_t sourceKind, TLz_Node* words);
/// MySQL: ENGINE = x, COMMENT = y ..., each on a line of its own.
void TableOptionParts(Parts& p, TLz_List* options);
/// Options behind the closing parenthesis that the grammar does not know and has passed over.
void SkippedOptionParts(Parts& p, const TSourceTokenList& statement, int indent = 0);

}  // namespace vorantis

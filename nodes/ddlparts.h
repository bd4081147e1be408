// What the definitions of tables and other objects write alike.
#pragma once

#include "core/parts.h"
#include "nodes/holders.h"

namespace vorantis {

/// Column definitions and constraints. Where each stands on a line of its own, the datatypes line up.
/// `mayLackComma`: a first constraint that a caller has added takes a comma only from its separator token.
void ElementParts(Parts& p, TLz_List* elements, bool mayLackComma = false);
/// "(" columns and constraints ")" of a table, a table variable or a table type; laid out by the options for
/// CREATE TABLE.
void TableElements(Parts& p, TSourceToken* open, TLz_List* elements, TSourceToken* close,
                   TSourceToken* trailingComma = nullptr, bool mayLackComma = false);
/// The options of a clause, in parentheses (see Enclose) or not; one a line where text is laid out.
void OptionLines(Parts& p, TLz_List* options);
/// MySQL: DEFINER = user[@host], as Token1 to Token5.
void DefinerParts(Parts& p, const TLz_DummyNode& definer);

}  // namespace vorantis

// What the definitions of tables and other objects write alike.
#pragma once

#include "core/parts.h"
#include "nodes/holders.h"

namespace vorantis {

/// Column definitions and constraints. Where each stands on a line of its own, the datatypes line up. A constraint that
/// stood without a comma in the source has none.
void ElementParts(Parts& p, TLz_List* elements);
/// What opens the elements, the elements, and what closes them; nothing when a caller has emptied them.
template <class Open, class Close>
void EnclosedElements(Parts& p, TLz_List* elements, Open open, Close close) {
  const int start = p.mark();
  open();
  const int inner = p.mark();
  ElementParts(p, elements);
  p.blankSince(inner) ? p.rewind(start) : close();
}
/// "(" columns and constraints ")" of a table, a table variable or a table type; laid out by the options for
/// CREATE TABLE.
void TableElements(Parts& p, TSourceToken* open, TLz_List* elements, TSourceToken* close,
                   TSourceToken* trailingComma = nullptr);
/// The options of a clause, in parentheses (see Enclose) or not; one a line where text is laid out.
void OptionLines(Parts& p, TLz_List* options);
/// MySQL: DEFINER = user[@host], as Token1 to Token5.
void DefinerParts(Parts& p, TLz_DummyNode& definer);

}  // namespace vorantis

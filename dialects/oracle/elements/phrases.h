// What Oracle's clauses write alike.
#pragma once

#include "core/parts.h"
#include "driver/analysis/analysis.h"

namespace vorantis::oracle {

/// Clauses without commas between them, on one line.
void SideBySide(Parts& p, TLz_List* clauses);
/// (items), one a line.
void StackedList(Parts& p, TSourceToken* open, TLz_List* items, TSourceToken* close);
/// A clause that starts a line. Nothing for nullptr.
void OwnLine(Parts& p, TLz_Node* clause);

/// A statement inside a clause. Until somebody has made it, the tokens between the two stand for it.
Parts& NestedStatement(Parts& p, TCustomSqlStatement* statement, TSourceToken* before, TSourceToken* behind);
/// Makes that statement over its raw root, in place of an earlier one, and analyses it.
template <class Statement>
int NestAnew(TCustomSqlStatement* parent, Statement*& nested, TLz_Node* root) {
  if (nested) nested->SetParentStatement(nullptr);
  nested = parent->Make<Statement>(DbVOracle);
  return AdoptStatement(parent, nested, root);
}

}  // namespace vorantis::oracle

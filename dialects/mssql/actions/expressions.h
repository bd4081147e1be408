// Actions of names, literals and calls.
#pragma once

#include "dialects/mssql/actions/actions.h"

namespace vorantis::mssql {

/// @@ERROR, or a column called Error.
TSourceToken* AsNameOrVariable(TSourceToken* word);
/// A method of the XML type, which is in lower case whatever case functions take; Value is another function.
TSourceToken* AsMethod(TSourceToken* word);
/// ALTER INDEX ALL, CHECK CONSTRAINT ALL: ALL where the grammar has a name.
void KeepAll(TSourceToken* name);
/// t a (NOLOCK): a table has columns of its own, so these are none.
TLz_Node* AsHints(TLz_Node* alias);

/// t.g.STDistance(@g): what stands before the name of a function may be a column or a variable, and every server tells
/// methods apart by their case.
TLz_Node* KeepMethod(TLz_Node* name);
TLz_Node* MakeLanguageTerm(Parser& p, TSourceToken* language, TSourceToken* term);

/// Two literals with the comma between them.
TLz_List* MakeStrings(Parser& p, TSourceToken* first, TSourceToken* comma, TSourceToken* second);

}  // namespace vorantis::mssql

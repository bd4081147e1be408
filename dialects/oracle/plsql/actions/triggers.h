// Actions of triggers.
#pragma once

#include "dialects/oracle/plsql/actions/actions.h"

namespace vorantis::plsql {

// The clause may come from any of the clause makers below, as long as it is a TLzTriggerClause.
TLz_Node* MakeTrigger(Parser& p, TSourceToken* word, TLz_Node* name, TLz_Node* clause, TLz_DummyNode* when);
// Call just one of the three Add functions for a trigger. None of them clears the fields of the
// others.
TLz_Node* AddTriggerBody(TLz_Node* trigger, TLz_Node* block);
TLz_Node* AddTriggerCall(TLz_Node* trigger, TLz_Node* call);
TLz_Node* AddCompoundBody(TLz_Node* trigger, TLz_Node* body);
// The result goes to AddCompoundBody, which casts to this very node type.
TLz_Node* MakeCompoundBody(Parser& p, TLz_List* declarations, TLz_List* timingPoints);

// --- Clauses ---------------------------------------------------------------------------------------------------------

TLz_Node* MakeSimpleDmlClause(Parser& p, TLz_DummyNode* timing, TLz_Node* events);
// Takes the word FOR where MakeSimpleDmlClause takes a timing holder.
TLz_Node* MakeCompoundDmlClause(Parser& p, TSourceToken* word, TLz_Node* events);
TLz_Node* MakeOnSchema(Parser& p, TSourceToken* on, TSourceToken* name, TSourceToken* dot, TSourceToken* schema);
// Must be followed by AddEvents, which alone sets the timing and the events.
TLz_Node* MakeOnDatabase(Parser& p, TSourceToken* on, TSourceToken* database);
/// What stands before ON SCHEMA or ON DATABASE.
TLz_Node* AddEvents(TLz_Node* clause, TLz_DummyNode* timing, TLz_List* ddlEvents, TLz_List* databaseEvents);

// Returns the concrete type so that AddNestedTable can take it without a cast.
TLzDmlEventClause* MakeDmlEvents(Parser& p, TLz_List* events, TSourceToken* on, TLz_Node* table);
TLz_Node* AddNestedTable(TLzDmlEventClause* clause, TSourceToken* nested, TSourceToken* table, TSourceToken* of,
                         TLz_Node* owner);
// Apply it after AddNestedTable, which needs the concrete type that this function no longer
// returns.
TLz_Node* AddRowOptions(TLz_Node* clause, TLz_Node* referencing, TLz_DummyNode* forEachRow, TSourceToken* state);
// The result is meant for the referencing argument of AddRowOptions.
TLz_Node* MakeReferencing(Parser& p, TSourceToken* word, TLz_List* items);

// --- Events ----------------------------------------------------------------------------------------------------------

TLz_Node* MakeDmlEvent(Parser& p, TLzDmlEventKind kind, TSourceToken* word, TSourceToken* of = nullptr,
                       TLz_List* columns = nullptr);
// Leave second out for events of one word, such as ALTER.
TLz_Node* MakeDdlEvent(Parser& p, TLzDdlEventKind kind, TSourceToken* word, TSourceToken* second = nullptr);
TLz_Node* MakeDatabaseEvent(Parser& p, TSourceToken* word);

}  // namespace vorantis::plsql

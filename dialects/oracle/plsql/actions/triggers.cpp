/*
 * Builds the node of a trigger together with its clause, events and body. Events are made first
 * and collected into an event clause or a non-DML clause; that goes into the trigger clause, which
 * MakeTrigger takes. The body comes last, through one of AddTriggerBody, AddTriggerCall or
 * AddCompoundBody, each of which fills a different field of the same trigger node.
 */
#include "dialects/oracle/plsql/actions/triggers.h"

#include "dialects/oracle/elements/referencing.h"

namespace vorantis::plsql {

// The result has no body yet. The WHEN condition stays in its holder and is not taken apart here.
TLz_Node* MakeTrigger(Parser& p, TSourceToken* word, TLz_Node* name, TLz_Node* clause, TLz_DummyNode* when) {
  auto* trigger = p.NewStatement<TLzPlsql_Trigger>();
  trigger->TriggerToken = word;
  trigger->TriggerName = As<TLz_Attr>(name);
  trigger->TriggerClause = As<TLzTriggerClause>(clause);
  trigger->WhenClause = when;
  return trigger;
}

TLz_Node* AddTriggerBody(TLz_Node* trigger, TLz_Node* block) {
  As<TLzPlsql_Trigger>(trigger)->TriggerBody = As<TLzPlsql_Block>(block);
  return trigger;
}

// For a trigger whose action is a CALL and not a block. The call must be a
// TOracleCallSqlStatement.
TLz_Node* AddTriggerCall(TLz_Node* trigger, TLz_Node* call) {
  As<TLzPlsql_Trigger>(trigger)->CallStatement = As<TOracleCallSqlStatement>(call);
  return trigger;
}

TLz_Node* AddCompoundBody(TLz_Node* trigger, TLz_Node* body) {
  As<TLzPlsql_Trigger>(trigger)->CompoundBody = As<TLzCompoundTriggerBody>(body);
  return trigger;
}

// Declarations placed ahead of the timing points are shared by the whole compound trigger, so they
// are kept in a list apart from those points.
TLz_Node* MakeCompoundBody(Parser& p, TLz_List* declarations, TLz_List* timingPoints) {
  auto* body = p.Make<TLzCompoundTriggerBody>();
  body->DeclarationNodes = declarations;
  body->TimingPoints = timingPoints;
  return body;
}

// --- Clauses ---------------------------------------------------------------------------------------------------------

namespace {

// Keeps the timing twice: the holder with its words and a number for quick tests. The holder must
// not be null.
void SetTiming(TLzTriggerClause& clause, TLz_DummyNode* timing) {
  clause.TimingNode = timing;
  // The value is narrowed to 8 bits, so timing codes have to stay within 0 to 255; 256 would turn
  // into 0.
  clause.Timing = static_cast<uint8_t>(timing->IntValue1);
}

}  // namespace

TLz_Node* MakeSimpleDmlClause(Parser& p, TLz_DummyNode* timing, TLz_Node* events) {
  auto* clause = p.Make<TLzSimpleDmlTriggerClause>();
  SetTiming(*clause, timing);
  clause->EventClause = As<TLzDmlEventClause>(events);
  return clause;
}

// Sets no timing, as a compound trigger states its timing at each timing point in the body. It
// keeps the word FOR instead.
TLz_Node* MakeCompoundDmlClause(Parser& p, TSourceToken* word, TLz_Node* events) {
  auto* clause = p.Make<TLzCompoundDmlTriggerClause>();
  clause->ForToken = word;
  clause->EventClause = As<TLzDmlEventClause>(events);
  return clause;
}

// For ON hr.SCHEMA, name is hr and schema is the keyword SCHEMA. Plain ON SCHEMA has neither name
// nor dot.
TLz_Node* MakeOnSchema(Parser& p, TSourceToken* on, TSourceToken* name, TSourceToken* dot, TSourceToken* schema) {
  auto* clause = p.Make<TLzNonDmlTriggerClause>();
  clause->OnToken = on;
  clause->SchemaNameToken = name;
  clause->DotToken = dot;
  clause->SchemaToken = schema;
  return clause;
}

// Uses the same node type as MakeOnSchema; DatabaseToken is set only here and so tells the two
// apart.
TLz_Node* MakeOnDatabase(Parser& p, TSourceToken* on, TSourceToken* database) {
  auto* clause = p.Make<TLzNonDmlTriggerClause>();
  clause->OnToken = on;
  clause->DatabaseToken = database;
  return clause;
}

// Completes a node that MakeOnSchema or MakeOnDatabase created. DDL and database events are kept
// in two separate lists.
TLz_Node* AddEvents(TLz_Node* clause, TLz_DummyNode* timing, TLz_List* ddlEvents, TLz_List* databaseEvents) {
  auto* events = As<TLzNonDmlTriggerClause>(clause);
  SetTiming(*events, timing);
  events->DdlEvents = ddlEvents;
  events->DatabaseEvents = databaseEvents;
  // Extend runs last, once the new parts are in place, as in AddRowOptions.
  return Extend(events);
}

TLzDmlEventClause* MakeDmlEvents(Parser& p, TLz_List* events, TSourceToken* on, TLz_Node* table) {
  auto* clause = p.Make<TLzDmlEventClause>();
  clause->EventOperations = events;
  clause->OnToken = on;
  clause->TableName = As<TLz_Attr>(table);
  return clause;
}

// For ON NESTED TABLE items OF v, the TableName set by MakeDmlEvents is items and owner is v.
TLz_Node* AddNestedTable(TLzDmlEventClause* clause, TSourceToken* nested, TSourceToken* table, TSourceToken* of,
                         TLz_Node* owner) {
  clause->NestedToken = nested;
  clause->TableToken = table;
  clause->OfToken = of;
  clause->NestedTableOwner = As<TLz_Attr>(owner);
  return clause;
}

// Takes the base type, because the clause may come from MakeDmlEvents directly or by way of
// AddNestedTable, hence the cast.
TLz_Node* AddRowOptions(TLz_Node* clause, TLz_Node* referencing, TLz_DummyNode* forEachRow, TSourceToken* state) {
  auto* events = As<TLzDmlEventClause>(clause);
  events->ReferencingClause = referencing;
  events->ForEachRow = forEachRow;
  events->EnableStateToken = state;
  return Extend(events);
}

TLz_Node* MakeReferencing(Parser& p, TSourceToken* word, TLz_List* items) {
  auto* clause = p.Make<TLz_OracleReferencingClause>();
  clause->KwReferencing = word;
  clause->ReferencingItems = items;
  return clause;
}

// --- Events ----------------------------------------------------------------------------------------------------------

TLz_Node* MakeDmlEvent(Parser& p, TLzDmlEventKind kind, TSourceToken* word, TSourceToken* of, TLz_List* columns) {
  // Only UPDATE OF a, b has an OF word and a column list; for other events both stay null.
  auto* event = p.Make<TLzDmlEventOperation>();
  event->EventKind = kind;
  event->EventToken = word;
  event->OfToken = of;
  event->Columns = columns;
  return event;
}

// The second token is for events of two words, such as ASSOCIATE STATISTICS.
TLz_Node* MakeDdlEvent(Parser& p, TLzDdlEventKind kind, TSourceToken* word, TSourceToken* second) {
  auto* event = p.Make<TLzDdlEventOperation>();
  event->EventKind = kind;
  event->EventToken = word;
  event->SecondToken = second;
  return event;
}

TLz_Node* MakeDatabaseEvent(Parser& p, TSourceToken* word) {
  auto* event = p.Make<TLzDatabaseEventOperation>();
  // This event has no kind field: its word is all that identifies it. It passes through AsKeyword
  // and is stored by a setter, not by plain assignment.
  event->SetEventToken(AsKeyword(word));
  return event;
}

}  // namespace vorantis::plsql

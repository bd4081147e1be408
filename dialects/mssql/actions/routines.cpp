/*
 * Builds CREATE PROCEDURE, FUNCTION and TRIGGER with their parameters and options. A procedure
 * grows in steps on one node: MakeProcedure starts it, AddNumber and AddParameters add what was
 * written, and CloseProcedure adds options and body and extends its range. A trigger is started by
 * MakeTrigger and completed by OnTable or OnDatabase. A function is made in one call, which works
 * out its kinds of result and body from the types of the nodes.
 */
#include "dialects/mssql/actions/routines.h"

#include "dialects/mssql/optionwords.h"

namespace vorantis::mssql {

// --- Procedures ------------------------------------------------------------------------------------------------------

_TMssqlCreateProcedure* MakeProcedure(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name) {
  auto* procedure = p.Make<_TMssqlCreateProcedure>();
  procedure->CreateKeyword = create;
  procedure->ProcKeyword = word;
  procedure->Name = As<TLz_Attr>(name);
  return procedure;
}

TLz_Node* AddNumber(TLz_Node* procedure, TSourceToken* semicolon, TSourceToken* number) {
  // In CREATE PROC p;2 the semicolon belongs to the name. The kind of its own keeps it from
  // counting as the end of a statement.
  semicolon->TokenKind = tkIdleSemicolon;
  procedure->AddNodeToken(semicolon);
  As<_TMssqlCreateProcedure>(procedure)->NumberToken = number;
  return procedure;
}

TLz_Node* AddParameters(TLz_Node* node, TLz_List* parameters, TSourceToken* open, TSourceToken* close) {
  auto* procedure = As<_TMssqlCreateProcedure>(node);
  procedure->Parameters = parameters;
  // Remembers whether the list was written in parentheses, since both forms are allowed. Only the
  // opening one is asked.
  procedure->Parenthesized = open != nullptr;
  procedure->AddNodeTokens(open, close);
  return procedure;
}

// The options node has to be there even if no option was written, as it is read without a test;
// its Node1 and Node2 stand for the two kinds of option. The body is either statements or an
// external name, and the caller passes null for the other.
TLz_Node* CloseProcedure(TLz_Node* node, TLz_DummyNode* options, TLz_List* statements, TSourceToken* external,
                         TSourceToken* nameWord, TLz_Node* externalName) {
  auto* procedure = As<_TMssqlCreateProcedure>(node);
  procedure->WithOptions = As<_TMssqlWithFunctionOption>(options->Node1);
  procedure->ReplicationNode = As<TLz_DummyNode>(options->Node2);
  procedure->AddNodeToken(options->Token1);
  procedure->Statements = statements;
  procedure->ExternalKeyword = external;
  procedure->ExternalNameKeyword = nameWord;
  procedure->ExternalName = As<TLz_Attr>(externalName);
  // Widens the range last, when the body or the external name is in place.
  return Extend(procedure);
}

// --- Functions and parameters ----------------------------------------------------------------------------------------

_TMssqlCreateFunction* MakeFunction(Parser& p, TSourceToken* create, TLz_Node* name, TLz_List* parameters,
                                    TLz_Node* result, TLz_Node* options, TSourceToken* as, TLz_Node* body) {
  auto* function = p.Make<_TMssqlCreateFunction>();
  function->CreateKeyword = create;
  function->Name = As<TLz_Attr>(name);
  function->Parameters = parameters;
  // A table result comes as a helper node, any other result as a type. RETURNS @t TABLE (a int)
  // has a list of columns and gives rkTableVariable, while RETURNS TABLE has none and gives
  // rkTable. For RETURNS int only ReturnDatatype is set, and ReturnKind keeps the value it was
  // made with.
  if (Is<TLz_DummyNode>(result)) {
    function->ReturnTable = As<TLz_DummyNode>(result);
    function->ReturnKind = function->ReturnTable->List1() ? rkTableVariable : rkTable;
  } else {
    function->ReturnDatatype = result;
  }
  function->WithOptions = As<_TMssqlWithFunctionOption>(options);
  function->AsKeyword = as;
  function->Body = body;
  // A body that is not a BEGIN .. END block counts as RETURN, so a new kind of body needs a case
  // here.
  function->BodyKind = Is<_TMssqlBlock>(body) ? fbBlock : fbReturn;
  return function;
}

_TMssql_ParameterDecl* MakeParameter(Parser& p, TSourceToken* name, TSourceToken* as, TLz_TypeName* type,
                                     TLz_Node* options) {
  auto* parameter = p.Make<_TMssql_ParameterDecl>();
  parameter->NameToken = name;
  parameter->AsKeyword = as;
  parameter->Datatype = type;
  parameter->Options = As<_TMssql_opt_declaration_expr>(options);
  return parameter;
}

// Everything that can follow the type of a parameter. In @a int = 1 OUTPUT, equals, value and mode
// are set and the two for VARYING are null.
_TMssql_opt_declaration_expr* MakeParameterOptions(Parser& p, TSourceToken* varying, TLz_DummyNode* size,
                                                   TSourceToken* equals, TLz_Node* value, TSourceToken* mode) {
  auto* options = p.Make<_TMssql_opt_declaration_expr>();
  options->VaryingKeyword = varying;
  options->VaryingSize = size;
  options->EqualsToken = equals;
  options->DefaultValue = value;
  options->ModeKeyword = mode;
  return options;
}

_TMssqlWithFunctionOption* MakeWithOptions(Parser& p, TSourceToken* with, TLz_List* options) {
  auto* clause = p.Make<_TMssqlWithFunctionOption>();
  clause->WithToken = with;
  clause->OptionList = options;
  return clause;
}

// --- Triggers --------------------------------------------------------------------------------------------------------

_TMssqlCreatetrigger* MakeTrigger(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name, TSourceToken* on,
                                  TSourceToken* as, TLz_List* body) {
  auto* trigger = p.Make<_TMssqlCreatetrigger>();
  trigger->CreateKeyword = create;
  trigger->TriggerKeyword = word;
  trigger->TriggerName = As<TLz_Attr>(name);
  trigger->OnKeyword = on;
  trigger->AsKeyword = as;
  trigger->Body = body;
  return trigger;
}

// Leaves TriggerKind as the node was made with it; only OnDatabase changes it.
_TMssqlCreatetrigger* OnTable(_TMssqlCreatetrigger* trigger, TLz_Node* table, TLz_DummyNode* with,
                              TLz_DummyNode* timing, TLz_List* events, TLz_DummyNode* append,
                              TLz_DummyNode* replication) {
  trigger->TableName = As<TLz_Attr>(table);
  trigger->WithOption = with;
  trigger->Timing = timing;
  trigger->DmlEvents = events;
  trigger->AppendOption = append;
  trigger->ReplicationOption = replication;
  return trigger;
}

// Uses DdlWithOption and DdlEvents where OnTable uses WithOption and DmlEvents. Timing is shared,
// so look at TriggerKind before reading the events.
_TMssqlCreatetrigger* OnDatabase(_TMssqlCreatetrigger* trigger, TSourceToken* database, TLz_DummyNode* with,
                                 TLz_DummyNode* timing, TLz_List* events) {
  trigger->TriggerKind = onDatabase;
  trigger->OnTarget = database;
  trigger->DdlWithOption = with;
  trigger->Timing = timing;
  trigger->DdlEvents = events;
  return trigger;
}

// A word that is no known event comes back unchanged and raises no error here.
TSourceToken* AsEvent(TSourceToken* word) { return IsEventWord(word->GetText()) ? AsKeyword(word) : word; }

}  // namespace vorantis::mssql

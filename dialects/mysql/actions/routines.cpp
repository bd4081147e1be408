/*
 * Builds the nodes of MySQL procedures, functions and triggers and of the statements inside their
 * bodies. A head starts with MakeProcedure, MakeFunction or MakeTrigger; AddSignature gives a
 * routine its name and parameters, and AddBody adds CREATE and the body to any of the three. The
 * DECLARE forms share one node type, made by MakeDeclare and told apart by its kind.
 */
#include "dialects/mysql/actions/routines.h"

#include "dialects/mysql/actions/tables.h"

namespace vorantis::mysql {
namespace {

// DeclareKind says which fields are filled, so readers should test it first. BodyNode is the query
// of a cursor or the statement of a handler, and null for variables and conditions.
_TMysqlDeclare* MakeDeclare(Parser& p, TMySQLDeclareKind kind, TSourceToken* declare, TSourceToken* forToken = nullptr,
                            TLz_Node* body = nullptr) {
  auto* declaration = p.Make<_TMysqlDeclare>();
  declaration->DeclareKind = kind;
  declaration->DeclareToken = declare;
  declaration->ForToken = forToken;
  declaration->BodyNode = body;
  return declaration;
}

}  // namespace

// --- Heads -----------------------------------------------------------------------------------------------------------

_TMySQLCreateProcedure* MakeProcedure(Parser& p, TLz_DummyNode* algorithm, TLz_DummyNode* definer, TSourceToken* word) {
  // CREATE is not stored here, although it stands first in the source; AddBody sets it once the
  // whole statement has been read.
  auto* procedure = p.Make<_TMySQLCreateProcedure>();
  procedure->Algorithm = algorithm;
  procedure->Definer = definer;
  procedure->ProcedureToken = word;
  return procedure;
}

// The return type is set before the name and the parameters, which AddSignature adds to the same
// node.
_TMySQLCreateFunction* MakeFunction(Parser& p, TSourceToken* word, TSourceToken* returns, TLz_TypeName* type) {
  auto* function = p.Make<_TMySQLCreateFunction>();
  function->FunctionToken = word;
  function->ReturnsToken = returns;
  function->ReturnType = type;
  return function;
}

_TMySQLRoutine* AddSignature(_TMySQLRoutine* routine, TLz_Node* name, TLz_List* parameters, TLz_List* characteristics) {
  routine->RoutineName = As<TLz_Attr>(name);
  // The list itself carries its parentheses as tokens 0 and 1. It therefore has to exist even for
  // f(), where it is empty.
  routine->LeftParenToken = parameters->NodeToken(0);
  // An empty list is stored as null, so f() has both parentheses and no Parameters.
  routine->Parameters = parameters->Count() ? parameters : nullptr;
  routine->RightParenToken = parameters->NodeToken(1);
  routine->Characteristics = characteristics;
  return routine;
}

TLz_MySQLFuncParam* MakeParameter(Parser& p, TSourceToken* mode, TSourceToken* name, TLz_TypeName* type) {
  // ModeToken is IN, OUT or INOUT, and null where none is written.
  auto* parameter = p.Make<TLz_MySQLFuncParam>();
  parameter->ModeToken = mode;
  parameter->NameToken = name;
  parameter->DataType = type;
  return parameter;
}

_TMySQLCreateTrigger* MakeTrigger(Parser& p, TSourceToken* word, TLz_Node* name, TSourceToken* timing,
                                  TSourceToken* event, TSourceToken* on, TLz_Node* table, TSourceToken* forToken,
                                  TSourceToken* each, TSourceToken* row) {
  // A trigger has no parameters and skips AddSignature; its name and table are set here, and
  // AddBody completes it.
  auto* trigger = p.Make<_TMySQLCreateTrigger>();
  trigger->TriggerToken = word;
  trigger->TriggerName = As<TLz_Attr>(name);
  trigger->TimingToken = timing;
  trigger->EventToken = event;
  trigger->OnToken = on;
  trigger->TableName = As<TLz_Attr>(table);
  trigger->ForToken = forToken;
  trigger->EachToken = each;
  trigger->RowToken = row;
  return trigger;
}

// --- Bodies ----------------------------------------------------------------------------------------------------------

_TMySQLStoredProgram* AddBody(_TMySQLStoredProgram* program, TSourceToken* create, TLz_Node* body) {
  program->CreateToken = create;
  // Just one of Block and BodyNode is set: BEGIN ... END goes to Block, while a single statement
  // such as SET a = 1 leaves Block null and goes to BodyNode.
  program->Block = AsIf<TLz_MySQLBlock>(body);
  program->BodyNode = program->Block ? nullptr : body;
  return program;
}

TLz_MySQLBlock* MakeBlock(Parser& p, TSourceToken* begin, TLz_List* statements, TSourceToken* end) {
  // The block is a node of its own, so it can be the body of a program or stand among the
  // statements of another block.
  auto* block = p.Make<TLz_MySQLBlock>();
  block->BeginToken = begin;
  block->BodyNodes = statements;
  block->EndKeywordToken = end;
  return block;
}

_TMysqlSet* MakeUnread(Parser& p, TSourceToken* first, TSourceToken* second) {
  // The node starts with the known words only. AddUnread has to come after it, as it adds the rest
  // of the statement to this node.
  auto* statement = MakeElement<_TMysqlSet>(p, first, second);
  AddUnread(p, statement);
  return statement;
}

_TMySQLReturn* MakeReturn(Parser& p, TSourceToken* word, TLz_Node* value) {
  auto* statement = p.Make<_TMySQLReturn>();
  statement->ReturnToken = word;
  statement->Expression = value;
  return statement;
}

_TMysqlDeclare* DeclareVariables(Parser& p, TSourceToken* declare, TLz_List* names, TLz_TypeName* type,
                                 TLz_DummyNode* defaultClause) {
  _TMysqlDeclare* declaration = MakeDeclare(p, mdkVariables, declare);
  declaration->VariableNames = names;
  declaration->DataType = type;
  // After a TIMESTAMP the DEFAULT may have been read as an attribute of the type, and then
  // `defaultClause` is null. TakeDefault moves it out of the type, so DefaultClause has it either
  // way. Unlike DefineColumn, this also moves DEFAULT CURRENT_TIMESTAMP.
  declaration->DefaultClause = defaultClause ? defaultClause : TakeDefault(type);
  return declaration;
}

_TMysqlDeclare* DeclareCondition(Parser& p, TSourceToken* declare, TSourceToken* name, TSourceToken* condition,
                                 TSourceToken* forToken, TLz_DummyNode* value) {
  // There is no body: the value after FOR, such as SQLSTATE '23000', goes to ConditionValue.
  _TMysqlDeclare* declaration = MakeDeclare(p, mdkCondition, declare, forToken);
  declaration->ConditionName = name;
  declaration->ConditionToken = condition;
  declaration->ConditionValue = value;
  return declaration;
}

_TMysqlDeclare* DeclareCursor(Parser& p, TSourceToken* declare, TSourceToken* name, TSourceToken* cursor,
                              TSourceToken* forToken, TLz_Node* query) {
  // The query is passed on as the body, so it is found in BodyNode and has no field of its own.
  _TMysqlDeclare* declaration = MakeDeclare(p, mdkCursor, declare, forToken, query);
  declaration->CursorName = name;
  declaration->CursorToken = cursor;
  return declaration;
}

_TMysqlDeclare* DeclareHandler(Parser& p, TSourceToken* declare, TSourceToken* type, TSourceToken* handler,
                               TSourceToken* forToken, TLz_List* conditions, TLz_Node* statement) {
  // The handled conditions and the statement are kept apart: in DECLARE EXIT HANDLER FOR NOT FOUND
  // SET a = 1 the SET is the BodyNode and NOT FOUND is in HandlerConditions.
  _TMysqlDeclare* declaration = MakeDeclare(p, mdkHandler, declare, forToken, statement);
  declaration->HandlerType = type;
  declaration->HandlerToken = handler;
  declaration->HandlerConditions = conditions;
  return declaration;
}

}  // namespace vorantis::mysql

/*
 * Turns the parsed pieces of CREATE PROCEDURE, CREATE FUNCTION and CREATE TRIGGER into nodes,
 * working from the inside out. Parameters, return types, options and trigger clauses are built
 * first, and the function for the whole statement then stores them in its fields. Procedures and
 * functions share one template for the parts they have in common. Some nodes are finished in two
 * steps: AddCast completes what MakeReturns began, and MakePredicates completes what
 * MakePredicateOperand began. Sub-nodes that arrive as plain TLz_Node are cast to the type their
 * field needs.
 */
#include "dialects/db2/actions/routines.h"

#include "dialects/db2/elements/flow.h"

namespace vorantis::db2 {
namespace {

// Fills what procedures and functions have in common. T must offer the parenthesis, parameter and
// option fields as well as the constants kWithBody and kWithoutBody. Name and body are left to the
// caller, because their fields differ between the two node types.
template <class T>
T* MakeRoutine(Parser& p, const RoutineHead& head, TLz_List* options, const TLz_Node* body) {
  T* routine = MakeElement<T>(p, head.create, head.word);
  routine->LeftParenToken = head.open;
  routine->Parameters = head.parameters;
  routine->RightParenToken = head.close;
  routine->Options = options;
  // The body is tested for presence and not stored here, so a caller that passes one must also set
  // its own Body field.
  routine->RoutineForm = body ? T::kWithBody : T::kWithoutBody;
  return routine;
}

}  // namespace

// --- Procedures and functions ----------------------------------------------------------------------------------------

_TDb2CreateProcedure* MakeProcedure(Parser& p, const RoutineHead& head, TLz_List* options, TLz_Node* body) {
  auto* procedure = MakeRoutine<_TDb2CreateProcedure>(p, head, options, body);
  procedure->ProcedureName = As<TLz_Attr>(head.name);
  procedure->Body = As<_TDb2ProcedureCompoundStatement>(body);
  return procedure;
}

_TDb2CreateFunction* MakeFunction(Parser& p, const RoutineHead& head, TLz_Node* returns, TLz_List* options,
                                  TLz_Node* body) {
  auto* function = MakeRoutine<_TDb2CreateFunction>(p, head, options, body);
  function->FunctionName = As<TLz_Attr>(head.name);
  function->Returns = As<_TDb2FunctionReturns>(returns);
  // Kept as a plain node, unlike a procedure's body, which is cast to a compound statement.
  function->Body = body;
  return function;
}

TLz_Db2FuncParam* MakeParameter(Parser& p, TSourceToken* mode, TSourceToken* name, TLz_TypeName* type, TSourceToken* as,
                                TSourceToken* locator) {
  auto* parameter = p.Make<TLz_Db2FuncParam>();
  parameter->ModeToken = mode;
  parameter->NameToken = name;
  parameter->Datatype = type;
  parameter->AsToken = as;
  parameter->LocatorToken = locator;
  return parameter;
}

_TDb2FunctionReturns* MakeReturns(Parser& p, TSourceToken* word, TLz_TypeName* type, TSourceToken* as,
                                  TSourceToken* locator) {
  auto* returns = p.Make<_TDb2FunctionReturns>();
  returns->ReturnsToken = word;
  returns->Datatype = type;
  returns->AsToken = as;
  returns->LocatorToken = locator;
  return returns;
}

// Changes the node it is given and hands back the same pointer. Datatype keeps the type after
// RETURNS, and the type after CAST FROM goes into CastFromDatatype, so the two stay apart.
_TDb2FunctionReturns* AddCast(_TDb2FunctionReturns* returns, TSourceToken* cast, TSourceToken* from,
                              TLz_TypeName* type) {
  returns->CastToken = cast;
  returns->FromToken = from;
  returns->CastFromDatatype = type;
  return returns;
}

_TDb2FunctionReturns* MakeReturnsColumns(Parser& p, TSourceToken* word, TSourceToken* shape, TLz_List* columns) {
  // Datatype stays null, since the columns describe the result instead. The shape token is then
  // filed by its code: TABLE goes into TableToken, and another word goes into RowToken.
  _TDb2FunctionReturns* returns = MakeReturns(p, word, nullptr);
  (shape->TokenCode == TC_TABLE ? returns->TableToken : returns->RowToken) = shape;
  returns->Columns = columns;
  return returns;
}

// --- Options ---------------------------------------------------------------------------------------------------------

_TDb2CreateProcedureOptionItem* MakeOption(Parser& p, TDb2RoutineOption kind) {
  // The option has no operand of its own, so the words matched by the rule are put into slots and
  // tagged with the kind.
  return MakeOptionOver(p, WithKind(kind, MakeRuleSlots(p)));
}

_TDb2CreateProcedureOptionItem* MakeOptionOver(Parser& p, TLz_Node* option) {
  auto* item = p.Make<_TDb2CreateProcedureOptionItem>();
  item->OptionNode = option;
  return item;
}

_TDb2CreateProcedureOptionItem* MakeSource(Parser& p, TSourceToken* word, TLz_Node* function, TSourceToken* open,
                                           TLz_List* types, TSourceToken* close) {
  // The word and the function are placed by MakeSlotsWith, and the type list goes into later
  // slots. SOURCE f leaves Token4, Node5 and Token5 null, while SOURCE f(INTEGER) fills all three,
  // so readers can tell a missing list from a given one.
  TLz_DummyNode* source = WithKind(roSource, MakeSlotsWith(p, function, word));
  source->Token4 = open;
  source->Node5 = types;
  source->Token5 = close;
  return MakeOptionOver(p, source);
}

_TDb2PredicateSpecification* MakePredicateOperand(Parser& p, TLz_Node* constant, TSourceToken* expression,
                                                  TSourceToken* as, TSourceToken* name) {
  auto* spec = p.Make<_TDb2PredicateSpecification>();
  spec->Constant = constant;
  spec->ExpressionToken = expression;
  spec->AsToken = as;
  spec->ExpressionNameToken = name;
  return spec;
}

_TDb2PredicateSpecification* MakePredicates(TSourceToken* word, TSourceToken* open, TSourceToken* when,
                                            TSourceToken* op, TLz_Node* operand, TLz_Node* first, TLz_Node* second,
                                            TSourceToken* close) {
  // The operand is already the PREDICATES node, made by MakePredicateOperand with its constant or
  // expression set. That is why nothing is created here and no parser is needed.
  auto* spec = As<_TDb2PredicateSpecification>(operand);
  // The type of the first clause settles the order, and the two clauses are then sorted into their
  // fields. With an index exploitation first and a data filter second, this is false, ClauseOrder
  // becomes kIndexFirst, DataFilter takes the second and IndexExploitation the first.
  const bool filtersFirst = Is<_TDb2DataFilter>(first);
  spec->PredicatesToken = word;
  spec->OpenParenToken = open;
  spec->WhenToken = when;
  spec->OperatorToken = op;
  spec->ClauseOrder = filtersFirst ? spec->kFilterFirst : spec->kIndexFirst;
  spec->DataFilter = As<_TDb2DataFilter>(filtersFirst ? first : second);
  spec->IndexExploitation = As<_TDb2IndexExploitation>(filtersFirst ? second : first);
  spec->CloseParenToken = close;
  return Extend(spec);
}

_TDb2DataFilter* MakeDataFilter(Parser& p, TSourceToken* filter, TSourceToken* usingToken, TLz_Node* function) {
  auto* clause = MakeElement<_TDb2DataFilter>(p, filter, usingToken);
  clause->FilterFunction = function;
  return clause;
}

_TDb2IndexExploitation* MakeIndexExploitation(Parser& p, Words words, TSourceToken* exact, TSourceToken* extension,
                                              TLz_List* rules) {
  // The leading words travel together in words, and what varies behind them gets a field of its
  // own.
  auto* clause = MakeWorded<_TDb2IndexExploitation>(p, words);
  clause->ExactToken = exact;
  clause->IndexExtensionName = extension;
  clause->ExploitationRules = rules;
  return clause;
}

_TDb2ExploitationRuleItem* MakeExploitationRule(Parser& p, Words words, TSourceToken* parameter, TSourceToken* close,
                                                TSourceToken* use, TSourceToken* method, TLz_List* arguments) {
  auto* rule = MakeWorded<_TDb2ExploitationRuleItem>(p, words);
  rule->KeyParameterName = parameter;
  rule->KeyRightParenToken = close;
  rule->UseToken = use;
  rule->SearchMethodName = method;
  rule->SearchArguments = arguments;
  return rule;
}

// --- Triggers --------------------------------------------------------------------------------------------------------

_TDb2CreateTrigger* MakeTrigger(Parser& p, Words words, TLz_Node* name, TLz_DummyNode* time, TLz_DummyNode* event,
                                TSourceToken* on, TLz_Node* table, TLz_DummyNode* referencing,
                                TLz_DummyNode* granularity, TLz_Node* action) {
  // The leading words go in as a group. Time, event, referencing and granularity stay generic slot
  // nodes, while name, table and action are cast to their own types.
  auto* trigger = MakeWorded<_TDb2CreateTrigger>(p, words);
  trigger->TriggerName = As<TLz_Attr>(name);
  trigger->TriggerTime = time;
  trigger->TriggerEvent = event;
  trigger->OnToken = on;
  trigger->TableName = As<TLz_Attr>(table);
  trigger->Referencing = referencing;
  trigger->Granularity = granularity;
  trigger->TriggerAction = As<_TDb2TriggerAction>(action);
  return trigger;
}

_TDb2TriggerAction* MakeTriggerAction(Parser& p, TLz_Node* when, TLz_Node* statement) {
  auto* action = p.Make<_TDb2TriggerAction>();
  action->TriggerWhen = As<_TDb2TriggerWhen>(when);
  // The statement keeps its general type, as a trigger may run different kinds of statement.
  action->TriggeredStatement = statement;
  return action;
}

_TDb2TriggerWhen* MakeTriggerWhen(Parser& p, TSourceToken* when, TSourceToken* open, TLz_Node* condition,
                                  TSourceToken* close) {
  auto* clause = MakeElement<_TDb2TriggerWhen>(p, when, open);
  clause->Condition = condition;
  clause->RightParenToken = close;
  return clause;
}

}  // namespace vorantis::db2

// Actions of the heads of procedures, functions and triggers.
#pragma once

#include "dialects/common/actions/basics.h"
#include "dialects/db2/elements/predicates.h"
#include "dialects/db2/elements/routines.h"
#include "dialects/db2/elements/triggers.h"

namespace vorantis::db2 {

using namespace actions;

// --- Procedures and functions ----------------------------------------------------------------------------------------

/// CREATE PROCEDURE name (parameters)
struct RoutineHead {
  // The first two tokens of the statement, handed to MakeElement in this order. The same struct
  // serves CREATE FUNCTION, where word is FUNCTION.
  TSourceToken *create, *word;
  // Cast to TLz_Attr by both MakeProcedure and MakeFunction, so the rule must supply a node of
  // that type.
  TLz_Node* name;
  // Stored apart from the parameters, as is close, so the parentheses are kept in the node's own
  // fields.
  TSourceToken* open;
  TLz_List* parameters;
  TSourceToken* close;
};
// A null body yields the form kWithoutBody. A body that is given must be a
// _TDb2ProcedureCompoundStatement.
_TDb2CreateProcedure* MakeProcedure(Parser& p, const RoutineHead& head, TLz_List* options, TLz_Node* body);
// What is passed as returns must come from MakeReturns, MakeReturnsColumns or AddCast, since it is
// cast to _TDb2FunctionReturns.
_TDb2CreateFunction* MakeFunction(Parser& p, const RoutineHead& head, TLz_Node* returns, TLz_List* options,
                                  TLz_Node* body);
// A plain parameter leaves as and locator out, and both fields are then null.
TLz_Db2FuncParam* MakeParameter(Parser& p, TSourceToken* mode, TSourceToken* name, TLz_TypeName* type,
                                TSourceToken* as = nullptr, TSourceToken* locator = nullptr);

/// RETURNS type [AS LOCATOR], [AS TEMPLATE]
_TDb2FunctionReturns* MakeReturns(Parser& p, TSourceToken* word, TLz_TypeName* type, TSourceToken* as = nullptr,
                                  TSourceToken* locator = nullptr);
// CAST FROM type, added to a node that MakeReturns has made; the result is that same node.
_TDb2FunctionReturns* AddCast(_TDb2FunctionReturns* returns, TSourceToken* cast, TSourceToken* from,
                              TLz_TypeName* type);
/// RETURNS ROW (columns), RETURNS TABLE (columns)
_TDb2FunctionReturns* MakeReturnsColumns(Parser& p, TSourceToken* word, TSourceToken* shape, TLz_List* columns);

// --- Options ---------------------------------------------------------------------------------------------------------

/// One that the words of the rule say all about.
_TDb2CreateProcedureOptionItem* MakeOption(Parser& p, TDb2RoutineOption kind);
// Wraps an option that already has a node of its own. MakeOption and MakeSource end here too, so
// an option list holds one item type whatever the option is.
_TDb2CreateProcedureOptionItem* MakeOptionOver(Parser& p, TLz_Node* option);
/// SOURCE function [([types])]
_TDb2CreateProcedureOptionItem* MakeSource(Parser& p, TSourceToken* word, TLz_Node* function,
                                           TSourceToken* open = nullptr, TLz_List* types = nullptr,
                                           TSourceToken* close = nullptr);

/// A constant, or EXPRESSION AS name: the PREDICATES clause that MakePredicates completes.
_TDb2PredicateSpecification* MakePredicateOperand(Parser& p, TLz_Node* constant, TSourceToken* expression = nullptr,
                                                  TSourceToken* as = nullptr, TSourceToken* name = nullptr);
/// The two clauses come in source order; the second may be missing.
_TDb2PredicateSpecification* MakePredicates(TSourceToken* word, TSourceToken* open, TSourceToken* when,
                                            TSourceToken* op, TLz_Node* operand, TLz_Node* first, TLz_Node* second,
                                            TSourceToken* close);
// FILTER USING function. MakePredicates recognises this node by its type to find out which clause
// came first.
_TDb2DataFilter* MakeDataFilter(Parser& p, TSourceToken* filter, TSourceToken* usingToken, TLz_Node* function);
// The result goes to MakePredicates as either its first or its second clause. The extension's name
// is kept as a token, not as a node.
_TDb2IndexExploitation* MakeIndexExploitation(Parser& p, Words words, TSourceToken* exact, TSourceToken* extension,
                                              TLz_List* rules);
// The words are those in front of the key parameter, and close is the parenthesis behind it. The
// search method is kept as a token with its arguments beside it.
_TDb2ExploitationRuleItem* MakeExploitationRule(Parser& p, Words words, TSourceToken* parameter, TSourceToken* close,
                                                TSourceToken* use, TSourceToken* method, TLz_List* arguments);

// --- Triggers --------------------------------------------------------------------------------------------------------

_TDb2CreateTrigger* MakeTrigger(Parser& p, Words words, TLz_Node* name, TLz_DummyNode* time, TLz_DummyNode* event,
                                TSourceToken* on, TLz_Node* table, TLz_DummyNode* referencing,
                                TLz_DummyNode* granularity, TLz_Node* action);
// Makes the node that MakeTrigger expects as its action; when must come from MakeTriggerWhen.
_TDb2TriggerAction* MakeTriggerAction(Parser& p, TLz_Node* when, TLz_Node* statement);
// WHEN (condition). The opening parenthesis is passed to MakeElement along with WHEN, while the
// closing one has a field.
_TDb2TriggerWhen* MakeTriggerWhen(Parser& p, TSourceToken* when, TSourceToken* open, TLz_Node* condition,
                                  TSourceToken* close);

}  // namespace vorantis::db2

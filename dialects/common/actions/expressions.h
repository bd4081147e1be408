// Shared actions of calls and expressions.
#pragma once

#include "dialects/common/actions/basics.h"

namespace vorantis::actions {

inline TLzCustomExpression* MakeSubquery(Parser& p, TLz_Node* query) {
  return p.MakeExpression(Expr_subquery, nullptr, query);
}

TLz_FuncCall* MakeCall(Parser& p, TLz_Node* name, TSourceToken* open, TLz_List* arguments, TSourceToken* close,
                       TSourceToken* quantifier = nullptr, TLz_Node* over = nullptr);
/// A call that is named by a keyword and has words among its arguments.
TLz_FuncCall* MakeBuiltin(Parser& p, TLzFuncKind kind, TSourceToken* name, TSourceToken* open, TLz_List* arguments,
                          TSourceToken* close, TLz_Node* over = nullptr);
/// TRIM(LEADING '0' FROM a)
TLz_FuncCall* MakeTrim(Parser& p, TSourceToken* trim, TSourceToken* open, TSourceToken* side, TLz_Node* argument,
                       TSourceToken* close);
TLz_CastArg* MakeCastArg(Parser& p, TLz_Node* operand, TSourceToken* as, TLz_Node* type,
                         TSourceToken* usingToken = nullptr, TSourceToken* culture = nullptr);
TLz_AnalyticFunction* MakeOver(Parser& p, TSourceToken* over, TSourceToken* open, TSourceToken* partition,
                               TSourceToken* by, TLz_List* partitionList, TLz_DummyNode* orderBy, TLz_Node* frame,
                               TSourceToken* close);
/// WITHIN GROUP (ORDER BY a) before an OVER.
TLz_AnalyticFunction* MakeWithinGroup(Parser& p, TSourceToken* within, TSourceToken* group, TSourceToken* open,
                                      TLz_DummyNode* orderBy, TSourceToken* close, TLz_AnalyticFunction* over);
/// f(x).member
TLzCustomExpression* MakeMemberOfCall(Parser& p, TLz_Node* call, TSourceToken* dot, TSourceToken* member);
/// object.method(..); a further call joins the chain that the object ends with.
TLzCustomExpression* MakeMethodCall(Parser& p, TLz_Node* object, TSourceToken* dot, TSourceToken* name,
                                    TSourceToken* open, TLz_List* arguments, TSourceToken* close);
TLzCustomExpression* MakeNextValue(Parser& p, TSourceToken* next, TSourceToken* value, TSourceToken* forToken,
                                   TLz_Node* sequence, TLz_Node* over);
TLzCaseExpression* MakeCase(Parser& p, TSourceToken* caseToken, TLz_Node* operand, TLz_List* whens,
                            TLz_DummyNode* elseClause, TSourceToken* end);
TLzCaseWhen* MakeWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* result);
/// a > ALL (..); without a quantifier a row compared with a query.
TLzCustomExpression* MakeQuantified(Parser& p, TLz_Node* left, TSourceToken* op, TSourceToken* quantifier,
                                    TLz_Node* right);
/// The (ONLY t1, t2) behind IS OF.
TLzCustomExpression* MakeTypeList(Parser& p, TSourceToken* open, TLz_List* types, TSourceToken* close);

}  // namespace vorantis::actions

// What the grammar's actions do beyond a line: names, calls, expressions. The other topics have headers of their own.
#pragma once

#include <initializer_list>

#include "dialects/mssql/elements.h"
#include "dialects/mssql/lzyaccmssqlsql.h"
#include "nodes/u_parsenodes.h"

namespace vorantis::mssql_grammar {

using Parser = TLzParserMssqlSql;

// --- Statements ----------------------------------------------------------------------------------------------------------

/// An element as a statement.
_TMssqlStmt* Wrap(Parser& p, TLz_Node* element);
inline TLz_Node* ElementOf(TLz_Node* statement) { return As<_TMssqlStmt>(statement)->InnerElement; }
/// Gives a statement its ";".
TLz_Node* Terminate(Parser& p, TLz_Node* statement, TSourceToken* semicolon);
_TMssqlBlock* MakeBlock(Parser& p, TSourceToken* begin, TSourceToken* semicolon, TLz_List* statements,
                        TSourceToken* end);
_TMssqlReturn* MakeReturn(Parser& p, TSourceToken* keyword, TLz_Node* value);
/// A statement that its own tokens and its node type say all about; see _TMssqlDummyStmt.
template <class... Tokens>
_TMssqlDummyStmt* MakeDummy(Parser& p, uint16_t nodeType, Tokens*... tokens) {
  auto* statement = p.Make<_TMssqlDummyStmt>();
  statement->NodeType = nodeType;
  statement->AddNodeTokens(tokens...);
  return statement;
}

// --- Names and literals --------------------------------------------------------------------------------------------------

/// The first part, which may be missing, the dots and parts behind it, and those of a list.
TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest, TLz_List* more = nullptr);
/// A name of a function that no case option changes.
TSourceToken* KeepCase(TSourceToken* token);
TLz_Const* MakeConst(Parser& p, TSourceToken* token, TLzConstKind kind);
TLz_TableRef* MakeTableRef(Parser& p, TLz_Node* source, TLz_Node* alias = nullptr);

// --- Calls ---------------------------------------------------------------------------------------------------------------

TLz_FuncCall* MakeCall(Parser& p, TLz_Node* name, TSourceToken* open, TLz_List* arguments, TSourceToken* close,
                       TSourceToken* quantifier = nullptr, TLz_Node* over = nullptr);
/// A call that is named by a keyword and has words among its arguments.
TLz_FuncCall* MakeBuiltin(Parser& p, TLzFuncKind kind, TSourceToken* name, TSourceToken* open, TLz_List* arguments,
                          TSourceToken* close, TLz_Node* over = nullptr);
TLz_CastArg* MakeCastArg(Parser& p, TLz_Node* operand, TSourceToken* as, TLz_Node* type,
                         TSourceToken* usingToken = nullptr, TSourceToken* culture = nullptr);
TLz_AnalyticFunction* MakeOver(Parser& p, TSourceToken* over, TSourceToken* open, TSourceToken* partition,
                               TSourceToken* by, TLz_List* partitionList, TLz_DummyNode* orderBy, TLz_Node* frame,
                               TSourceToken* close);
/// WITHIN GROUP (ORDER BY a) before an OVER.
TLz_AnalyticFunction* MakeWithinGroup(Parser& p, TSourceToken* within, TSourceToken* group, TSourceToken* open,
                                      TLz_DummyNode* orderBy, TSourceToken* close, TLz_AnalyticFunction* over);
TLz_Node* MakeLanguageTerm(Parser& p, TSourceToken* language, TSourceToken* term);

// --- Expressions ---------------------------------------------------------------------------------------------------------

/// a > ALL (..); without a quantifier a row compared with a query.
TLzCustomExpression* MakeQuantified(Parser& p, TLz_Node* left, TSourceToken* op, TSourceToken* quantifier,
                                    TLz_Node* right);
/// object.method(..); a further call joins the chain that the object ends with.
TLzCustomExpression* MakeMethodCall(Parser& p, TLz_Node* object, TSourceToken* dot, TSourceToken* name,
                                    TSourceToken* open, TLz_List* arguments, TSourceToken* close);
TLzCustomExpression* MakeNextValue(Parser& p, TSourceToken* next, TSourceToken* value, TSourceToken* forToken,
                                   TLz_Node* sequence, TLz_Node* over);
TLzCaseExpression* MakeCase(Parser& p, TSourceToken* caseToken, TLz_Node* operand, TLz_List* whens,
                            TLz_DummyNode* elseClause, TSourceToken* end);
TLz_DummyNode* MakeElse(Parser& p, TSourceToken* elseToken, TLz_Node* value);
TLzCaseWhen* MakeWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* result);
/// Two literals with the comma between them.
TLz_List* MakeStrings(Parser& p, TSourceToken* first, TSourceToken* comma, TSourceToken* second);
TLz_ResTarget* MakeSelectItem(Parser& p, TLz_Node* value, TLz_Node* alias);
TLz_RowValueExpressionListNode* MakeValuesRow(Parser& p, TSourceToken* open, TLz_List* values, TSourceToken* close);

}  // namespace vorantis::mssql_grammar

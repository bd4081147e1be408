// What the grammar's actions do beyond a line: nodes, names, calls, expressions. The other topics have headers of their
// own.
#pragma once

#include <initializer_list>

#include "dialects/mssql/elements/elements.h"
#include "dialects/mssql/lzyaccmssqlsql.h"
#include "driver/model/clauses.h"
#include "statements/u_parsenodes.h"

namespace vorantis::mssql_grammar {

using Parser = TLzParserMssqlSql;

// --- Nodes -----------------------------------------------------------------------------------------------------------

/// A node whose own tokens are these.
template <class T, class... Tokens>
T* MakeElement(Parser& p, Tokens*... tokens) {
  T* element = p.Make<T>();
  element->AddNodeTokens(tokens...);
  return element;
}
/// A node known by its first and last token.
template <class T>
T* MakeSpan(Parser& p, TSourceToken* first, TSourceToken* last) {
  T* node = p.Make<T>();
  node->SetStartToken(first);
  node->SetEndToken(last);
  return node;
}
/// A holder with Token1, Token2 ..
template <class... Tokens>
TLz_DummyNode* MakeSlots(Parser& p, Tokens*... tokens) {
  TLz_DummyNode* holder = p.Make<TLz_DummyNode>();
  holder->SetTokens(tokens...);
  return holder;
}
/// A clause that its list or its condition says all about; the words are its own tokens.
template <class... Tokens>
TLz_DummyNode* MakeClause(Parser& p, TLz_List* items, Tokens*... words) {
  TLz_DummyNode* clause = p.MakeHolder(words...);
  clause->Node5 = items;
  return clause;
}
template <class... Tokens>
TLz_DummyNode* MakeCondition(Parser& p, TLz_Node* condition, Tokens*... words) {
  TLz_DummyNode* clause = p.MakeHolder(words...);
  clause->Node1 = condition;
  return clause;
}
/// Two results of one rule, for the rule above to take apart.
TLz_DummyNode* MakePair(Parser& p, TLz_Node* first, TLz_Node* second);

/// A node that a rule adds to: it spans all of that rule from now on.
template <class T>
T* Extend(T* node) {
  node->SetEndToken(nullptr);
  return node;
}
/// Adds what the source has behind a token, up to the last one, to the own tokens of a node.
void AddTokensBehind(TLz_Node* node, TSourceToken* token, TSourceToken* last);

// --- Statements ------------------------------------------------------------------------------------------------------

/// An element as a statement.
_TMssqlStmt* Wrap(Parser& p, TLz_Node* element);
inline TLz_Node* ElementOf(TLz_Node* statement) { return As<_TMssqlStmt>(statement)->InnerElement; }
/// Adds the rest of a statement that the grammar knows only by its first words.
template <class T>
T* TakeRest(Parser& p, T* element, Parser::LooseEnd end = Parser::LooseEnd::kStatement) {
  p.ConsumeLooseStatement(element, end);
  return element;
}
template <class T, class... Tokens>
T* MakeLoose(Parser& p, Tokens*... words) {
  return TakeRest(p, MakeElement<T>(p, words...));
}
/// Gives a statement its ";".
TLz_Node* Terminate(Parser& p, TLz_Node* statement, TSourceToken* semicolon);
_TMssqlBlock* MakeBlock(Parser& p, TSourceToken* begin, TSourceToken* semicolon, TLz_List* statements,
                        TSourceToken* end);
_TMssqlReturn* MakeReturn(Parser& p, TSourceToken* keyword, TLz_Node* value);
/// A statement that its own tokens and its node type say all about; see _TMssqlDummyStmt.
template <class... Tokens>
_TMssqlDummyStmt* MakeDummy(Parser& p, uint16_t nodeType, Tokens*... tokens) {
  auto* statement = MakeElement<_TMssqlDummyStmt>(p, tokens...);
  statement->NodeType = nodeType;
  return statement;
}

// --- Names and literals ----------------------------------------------------------------------------------------------

/// The first part, which may be missing, the dots and parts behind it, and those of a list.
TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest);
TLz_Attr* MakeName(Parser& p, TSourceToken* first, std::initializer_list<TSourceToken*> rest, TLz_List* more);
/// A name of a function that no case option changes.
TSourceToken* KeepCase(TSourceToken* token);
/// A word that is a keyword elsewhere stands for a name here.
TSourceToken* AsName(TSourceToken* keyword);
/// @@ERROR, or a column called Error.
TSourceToken* AsNameOrVariable(TSourceToken* word);
/// A method of the XML type, which is in lower case whatever case functions take; Value is another function.
TSourceToken* AsMethod(TSourceToken* word);
/// A word that is a name elsewhere is a keyword here: WITH (PAD_INDEX = ON)
TSourceToken* AsKeyword(TSourceToken* word);
void AsKeywords(TSourceToken* first, const TSourceToken* last);
/// ALTER INDEX ALL, CHECK CONSTRAINT ALL: ALL where the grammar has a name.
void KeepAll(TSourceToken* name);
TLz_Const* MakeConst(Parser& p, TSourceToken* token, TLzConstKind kind);
/// t a (NOLOCK): a table has columns of its own, so these are none.
TLz_Node* AsHints(TLz_Node* alias);
TLz_TableRef* MakeTableRef(Parser& p, TLz_Node* source, TLz_Node* alias = nullptr);

// --- Calls -----------------------------------------------------------------------------------------------------------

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

// --- Expressions -----------------------------------------------------------------------------------------------------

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
TLzCaseWhen* MakeWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* result);
/// Two literals with the comma between them.
TLz_List* MakeStrings(Parser& p, TSourceToken* first, TSourceToken* comma, TSourceToken* second);
TLz_ResTarget* MakeSelectItem(Parser& p, TLz_Node* value, TLz_Node* alias);
TLz_RowValueExpressionListNode* MakeValuesRow(Parser& p, TSourceToken* open, TLz_List* values, TSourceToken* close);

}  // namespace vorantis::mssql_grammar

/*
 * Builds the nodes of blocks, IF, WHILE, TRY, GOTO, RETURN and RAISERROR from tokens and nodes the
 * parser has already read. Most actions only file their arguments into the fields of a new node.
 * MakeIf does more, as it also settles the range of the statement and who owns its last semicolon.
 * TRY and CATCH are filled in two steps on one node, MakeTry before AddCatch.
 */
#include "dialects/mssql/actions/flow.h"

#include "core/tokencodes.h"

namespace vorantis::mssql {

_TMssqlBlock* MakeBlock(Parser& p, TSourceToken* begin, TSourceToken* semicolon, TLz_List* statements,
                        TSourceToken* end) {
  auto* block = p.Make<_TMssqlBlock>();
  block->BeginKeyword = begin;
  block->BeginSemicolon = semicolon;
  block->Statements = statements;
  block->EndKeyword = end;
  return block;
}

// The branch in `then` has to be there, since its inner element is used without a test. Pass
// elseWord and otherwise together: HasElse follows the word, while the choice of the last branch
// follows the node.
_TMssqlIfElse* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TLz_Node* updateCondition, TLz_Node* then,
                      TSourceToken* elseWord, TLz_Node* otherwise) {
  auto* statement = MakeElement<_TMssqlIfElse>(p, word, elseWord);
  statement->IsWhile = word->TokenCode == TC_WHILE;
  statement->HasElse = elseWord != nullptr;
  statement->Condition = condition;
  statement->UpdateCondition = updateCondition;
  statement->ThenStatement = As<_TMssqlStmt>(then);
  statement->ElseStatement = As<_TMssqlStmt>(otherwise);

  // The last nested statement is the ELSE branch if there is one. In IF @a = 1 SELECT 1 ELSE
  // SELECT 2; the semicolon is first found on SELECT 2 and moves to the IF.
  TLz_Node* last = (otherwise ? statement->ElseStatement : statement->ThenStatement)->InnerElement;
  statement->SetSemicolonToken(last->SemicolonToken());
  // Cleared only after the outer statement has taken it. Otherwise two nodes would hold one token.
  last->SetSemicolonToken(nullptr);
  statement->SetStartToken(word);
  statement->SetEndToken(last->EndToken());
  return statement;
}

// Makes an ordinary function call whose one argument is the column. Only the object kind of the
// name tells it from other calls.
TLzCustomExpression* MakeUpdateCall(Parser& p, TSourceToken* update, TSourceToken* open, TSourceToken* column,
                                    TSourceToken* close) {
  TLz_Attr* name = p.MakeAttr(update);
  name->SetObjectKind(lokTriggerUpdate);
  TLz_List* arguments = p.MakeList(p.MakeAttrExpression(column));
  return p.MakeExpression(Expr_FuncCall, nullptr, MakeCall(p, name, open, arguments, close));
}

_TMssqlTryCatch* MakeTry(Parser& p, TSourceToken* begin, TSourceToken* word, TSourceToken* semicolon,
                         TLz_List* statements, TSourceToken* end, TSourceToken* endWord) {
  auto* statement = p.Make<_TMssqlTryCatch>();
  statement->TryBeginKeyword = begin;
  statement->TryKeyword = word;
  statement->TrySemicolon = semicolon;
  statement->TryStatements = statements;
  statement->TryEndKeyword = end;
  statement->TryEndTryKeyword = endWord;
  return statement;
}

// Fills the CATCH half of the node MakeTry made and returns that same node, so the TRY half stays
// as it was.
_TMssqlTryCatch* AddCatch(_TMssqlTryCatch* statement, TSourceToken* begin, TSourceToken* word, TSourceToken* semicolon,
                          TLz_List* statements, TSourceToken* end, TSourceToken* endWord) {
  statement->CatchBeginKeyword = begin;
  statement->CatchKeyword = word;
  statement->CatchSemicolon = semicolon;
  statement->CatchStatements = statements;
  statement->CatchEndKeyword = end;
  statement->CatchEndCatchKeyword = endWord;
  return statement;
}

_TMssqlDummyStmt* MakeGoto(Parser& p, TSourceToken* word, TSourceToken* label) {
  _TMssqlDummyStmt* statement = MakeDummy(p, ntGoto, word);
  statement->LabelName = label;
  return statement;
}

_TMssqlReturn* MakeReturn(Parser& p, TSourceToken* keyword, TLz_Node* value) {
  auto* statement = MakeElement<_TMssqlReturn>(p, keyword);
  statement->Expression = value;
  return statement;
}

_TMssqlRaiserror* MakeRaiserror(Parser& p, TSourceToken* word, TSourceToken* open, TLz_List* arguments,
                                TSourceToken* close, TSourceToken* with, TLz_List* options) {
  auto* statement = p.Make<_TMssqlRaiserror>();
  statement->Form = rfArguments;
  statement->RaiserrorKeyword = word;
  statement->LeftParen = open;
  statement->Args = arguments;
  statement->RightParen = close;
  statement->WithKeyword = with;
  statement->Options = options;
  return statement;
}

// Form follows the second token: two variables give rfVariables, and without a second one it is
// rfNumber, where comma and messages may follow.
_TMssqlRaiserror* MakeOldRaiserror(Parser& p, TSourceToken* word, TSourceToken* first, TSourceToken* second,
                                   TSourceToken* comma, TLz_List* messages) {
  auto* statement = p.Make<_TMssqlRaiserror>();
  statement->Form = second ? rfVariables : rfNumber;
  statement->RaiserrorKeyword = word;
  statement->First = first;
  statement->Second = second;
  statement->Comma = comma;
  statement->MessageList = messages;
  return statement;
}

}  // namespace vorantis::mssql

#include "dialects/mssql/actions/flow.h"

#include "core/text.h"
#include "core/tokencodes.h"

namespace vorantis::mssql {

// --- Control of flow -------------------------------------------------------------------------------------------------

_TMssqlIfElse* MakeIf(Parser& p, TSourceToken* word, TLz_Node* condition, TLz_Node* updateCondition, TLz_Node* then,
                      TSourceToken* elseWord, TLz_Node* otherwise) {
  auto* statement = MakeElement<_TMssqlIfElse>(p, word, elseWord);
  statement->IsWhile = word->TokenCode == TC_WHILE;
  statement->HasElse = elseWord != nullptr;
  statement->Condition = condition;
  statement->UpdateCondition = updateCondition;
  statement->ThenStatement = As<_TMssqlStmt>(then);
  statement->ElseStatement = As<_TMssqlStmt>(otherwise);

  TLz_Node* last = (otherwise ? statement->ElseStatement : statement->ThenStatement)->InnerElement;
  statement->SetSemicolonToken(last->SemicolonToken());
  last->SetSemicolonToken(nullptr);
  statement->SetStartToken(word);
  statement->SetEndToken(last->EndToken());
  return statement;
}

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

_TMssqlDummyStmt* MakeCommand(Parser& p, uint16_t nodeType, TSourceToken* word) {
  _TMssqlDummyStmt* statement = TakeRest(p, MakeDummy(p, nodeType, word));
  if (TSourceToken* command = statement->NodeToken(1)) AsKeyword(command);
  return statement;
}

_TMssqlPrint* MakePrint(Parser& p, TSourceToken* word, TLz_List* arguments) {
  auto* statement = MakeElement<_TMssqlPrint>(p, word);
  statement->Arguments = arguments;
  return statement;
}

_TMssqlUse* MakeUse(Parser& p, TSourceToken* word, TSourceToken* database) {
  auto* statement = MakeElement<_TMssqlUse>(p, word);
  statement->DatabaseName = database;
  return statement;
}

_TMssqlDisableTrigger* MakeTriggerSwitch(Parser& p, TSourceToken* action, TSourceToken* trigger, TSourceToken* all,
                                         TLz_List* names, TSourceToken* on, TLz_DummyNode* target) {
  auto* statement = p.Make<_TMssqlDisableTrigger>();
  statement->ActionKeyword = action;
  statement->TriggerKeyword = trigger;
  statement->AllKeyword = all;
  statement->Names = names;
  statement->OnKeyword = on;
  statement->Target = target;
  return statement;
}

// --- Variables, cursors and transactions -----------------------------------------------------------------------------

_TMssqlDeclare* MakeDeclare(Parser& p, TSourceToken* word, TLz_List* variables) {
  auto* statement = MakeElement<_TMssqlDeclare>(p, word);
  statement->Variables = variables;
  return statement;
}

_TMssqlDeclare* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* flags,
                           TSourceToken* cursor, TLz_List* options, TSourceToken* forToken, TLz_Node* query) {
  auto* statement = MakeElement<_TMssqlDeclare>(p, word, cursor, forToken);
  statement->DeclareKind = declCursor;
  statement->CursorName = name;
  statement->CursorFlags = flags;
  statement->CursorOptions = options;
  for (TLzItem option : ItemsOf(options)) option.token()->Flags &= ~tfName;  // LOCAL: not a name here
  statement->CursorQuery = query;
  return statement;
}

_TMssql_declare_var* MakeVariable(Parser& p, TSourceToken* name, TSourceToken* as, TLz_TypeName* type,
                                  TSourceToken* equals, TLz_Node* value) {
  auto* variable = p.Make<_TMssql_declare_var>();
  variable->VarKind = IsWord(type->NameToken, u"cursor") ? vkCursor : vkScalar;
  variable->VarName = name;
  variable->AsKeyword = as;
  variable->Datatype = type;
  variable->EqualsToken = equals;
  variable->InitialValue = value;
  return variable;
}

_TMssql_declare_var* MakeTableVariable(Parser& p, TSourceToken* name, TSourceToken* as, TSourceToken* table,
                                       TSourceToken* open, TLz_List* elements, TSourceToken* close) {
  auto* variable = p.Make<_TMssql_declare_var>();
  variable->VarKind = vkTable;
  variable->VarName = name;
  variable->AsKeyword = as;
  variable->TableKeyword = table;
  variable->OpenParen = open;
  variable->ColumnList = elements;
  variable->CloseParen = close;
  return variable;
}

_TMssqlDummyStmt* MakeDeallocate(Parser& p, TSourceToken* word, TSourceToken* global, TSourceToken* cursor,
                                 TSourceToken* name) {
  _TMssqlDummyStmt* statement = MakeDummy(p, ntDeallocate, word, global);
  statement->IsGlobal = global != nullptr;
  statement->CursorKeyword = cursor;
  statement->NameToken = name;
  return statement;
}

_TMssqlBeginTran* MakeBeginTran(Parser& p, TSourceToken* begin, TSourceToken* distributed, TSourceToken* tran,
                                TSourceToken* name, TSourceToken* with, TSourceToken* mark, TSourceToken* description) {
  auto* statement = MakeElement<_TMssqlBeginTran>(p, begin, distributed, tran, name, with, mark, description);
  statement->DistributedKeyword = distributed;
  statement->TransactionName = name;
  statement->MarkKeyword = mark;
  statement->MarkDescription = description;
  return statement;
}

}  // namespace vorantis::mssql

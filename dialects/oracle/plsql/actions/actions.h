// What the actions of the PL/SQL grammar do beyond a line: datatypes and operands. The other topics have headers of
// their own.
#pragma once

#include <initializer_list>

#include "dialects/common/actions/expressions.h"
#include "dialects/common/actions/tables.h"
#include "dialects/oracle/actions/expressions.h"
#include "dialects/oracle/lzyaccoracleplsql.h"
#include "dialects/oracle/plsqlstatement.h"

namespace vorantis::plsql {

using namespace actions;
using Parser = TLzParserOraclePlsql;

// What PL/SQL builds as Oracle's SQL does.
using oracle::AddLink;
using oracle::MakeIntervalOf;
using oracle::MakeMultiset;
using oracle::MakeNotMember;
using oracle::MakeTypecast;

/// A statement whose own tokens are these.
template <class T>
T* MakeStatement(Parser& p, Words words) {
  T* statement = p.NewStatement<T>();
  statement->GetNodeTokens().Add(*statement, words);
  return statement;
}
TLz_Node* Terminate(TLz_Node* statement, TSourceToken* semicolon);
/// nullptr without statements.
TlzPlsql_ProcSect* MakeSection(Parser& p, TLz_List* statements);

// --- Datatypes -------------------------------------------------------------------------------------------------------

TLz_Node* AddPart(TLz_Node* name, TSourceToken* dot, TSourceToken* part);
TLz_TypeName* BuiltInType(Parser& p, TLzDatatypeKind kind, TSourceToken* word, TSourceToken* secondWord = nullptr);
/// A type that is a name.
TLz_TypeName* MakeNamedType(Parser& p, TLz_Node* name, TLzDatatypeKind kind);
TLz_TypeName* MakeNamedType(Parser& p, TLz_Node* name);
/// schema.type, when the grammar has taken the schema for a type, too.
TLz_TypeName* JoinTypes(TLz_TypeName* schema, TLz_TypeName* type);

// --- Operands --------------------------------------------------------------------------------------------------------

/// TRUE and FALSE are written as keywords are.
TLz_Node* MakeNameOperand(Parser& p, TLz_Node* name);
/// An operand that is one of these words alone is a keyword, though the grammar has taken it for a name.
TLz_Node* TakeAsWord(Parser& p, TLz_Node* operand, std::initializer_list<int> codes);
/// left % right. In c%NOTFOUND the attribute is a keyword, and no variable.
TLz_Node* MakePercent(Parser& p, TLz_Node* left, TSourceToken* percent, TLz_Node* right);
/// SQL%attribute, up to the last token of the rule.
TLz_Node* MakeSqlAttribute(Parser& p, TSourceToken* sql, TSourceToken* attribute);

/// The first index of a(i)(j): the expression alone when there is only one.
TLz_Node* MakeIndex(Parser& p, TSourceToken* open, TLz_List* indexes, TSourceToken* close);
TLz_Node* MakeArrayAccess(Parser& p, TLz_Node* name, TLz_Node* first, TLz_Node* second, TSourceToken* dot = nullptr,
                          TLz_Node* member = nullptr);
/// (object).attribute, (object).method(..), f(x).a.g(..)
TLz_Node* MakeMemberOf(Parser& p, TLz_Node* object, TSourceToken* dot, TSourceToken* attribute);
TLz_Node* MakeMethodOf(Parser& p, TLz_Node* object, TSourceToken* dot, TLz_FuncCall* method);
TLz_Node* MakeMemberChain(Parser& p, TLz_Node* call, TSourceToken* dot, TLz_List* members);

TLz_Node* MakeCaseExpr(Parser& p, TSourceToken* word, TLz_Node* selector, TLz_List* whens, TLz_DummyNode* otherwise,
                       TSourceToken* end);
TLz_Node* MakeCaseWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* value,
                       TLz_List* statements);

}  // namespace vorantis::plsql

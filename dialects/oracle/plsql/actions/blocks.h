// Actions of blocks, declarations, subprograms and packages.
#pragma once

#include "dialects/oracle/plsql/actions/actions.h"

namespace vorantis::plsql {

// The OR and REPLACE tokens default to null, so a plain CREATE passes only its own word.
TLzCreateOrReplace* MakeCreate(Parser& p, TSourceToken* create, TSourceToken* orToken = nullptr,
                               TSourceToken* replace = nullptr);
// Attaches the CREATE clause to a unit that is already built and returns the same node typed as T.
// T occurs in no parameter, so it cannot be deduced and callers must name it:
// AddCreate<SomeUnit>(create, unit).
template <class T>
T* AddCreate(TLz_Node* create, TLz_Node* unit) {
  // The cast result is dereferenced at once, so unit must be a T and not null.
  As<T>(unit)->CreateClause = As<TLzCreateOrReplace>(create);
  return As<T>(unit);
}

// --- Blocks. A body is a holder until it is known whose it is. -------------------------------------------------------

TLz_DummyNode* MakeBody(Parser& p, TSourceToken* begin, TLz_List* statements, TLz_DummyNode* exceptions);
// Leave name out for a body that ends in a plain END.
TLz_DummyNode* CloseBody(TLz_DummyNode* body, TSourceToken* end, TSourceToken* name = nullptr);
/// IS declarations, before the body of a subprogram.
TLz_DummyNode* AddDeclarations(TLz_DummyNode* body, TSourceToken* is, TLz_List* declarations);
// The holder comes in as const: it is only read here, and the statement is what the caller carries
// on with.
TLz_Node* AddBody(TLz_Node* statement, const TLz_DummyNode* body);

// Leave out the last two arguments for a block without a DECLARE section.
TLz_Node* MakeBlockHeader(Parser& p, TLz_DummyNode* label, TSourceToken* declare = nullptr,
                          TLz_List* declarations = nullptr);
// Joins the two halves of a block: the header from MakeBlockHeader and the body holder.
TLz_Node* MakeBlock(Parser& p, TLz_Node* header, TLz_DummyNode* body);
TLz_Node* MakeHandler(Parser& p, TLz_Node* names, TLz_List* statements, Words words);
TLz_Node* MakeExceptionName(Parser& p, TLz_Node* name);

// --- Declarations ----------------------------------------------------------------------------------------------------

TLzPlsql_VarDeclStmt* MakeVarDecl(Parser& p, TLzPlsqlDeclKind kind, TSourceToken* name, Words words = {});
// Takes the concrete node type, so the result of MakeVarDecl can be passed in directly. Leave
// value out for a declaration without an initial value.
TLzPlsql_VarDeclStmt* AddType(TLzPlsql_VarDeclStmt* declaration, TLz_TypeName* type, TLz_DummyNode* notNull,
                              TLz_Node* value = nullptr);
TLz_Node* AddRange(TLzPlsql_VarDeclStmt* subtype, TSourceToken* range, TLz_Node* bounds);
TLz_Node* MakeInitializer(Parser& p, TLzPlsqlAssignKind kind, TSourceToken* word, TLz_Node* value);
TLz_Node* MakePragma(Parser& p, TLz_List* names, Words words);

/// A parameter, field or attribute, still without its name.
template <class T>
T* MakeTypedName(Parser& p, TLz_TypeName* type, TLz_Node* initializer = nullptr) {
  // T needs the fields Datatype and DefaultValue. The caller sets the name afterwards, as
  // MakeCursorParameter does with ParamNameToken.
  T* node = p.Make<T>();
  node->Datatype = type;
  // Without an initializer a null goes through the cast. A given one must be the wrapping
  // declaration node, not a bare expression.
  node->DefaultValue = As<TLzPlsql_opt_declaration_expr>(initializer);
  return node;
}

// --- Subprograms. A heading is a statement of its own until a body follows. ------------------------------------------

struct ModeWords {
  // Words a parameter may carry between name and type. They are independent of each other: IN OUT
  // sets both In and Out, and a parameter without a mode leaves all three null.
  TSourceToken *In = nullptr, *Out = nullptr, *Nocopy = nullptr;
};
TLz_Node* MakeParameter(Parser& p, TSourceToken* name, ModeWords mode, TLz_TypeName* type, TLz_Node* initializer);

// Returns a reference and so cannot report a missing heading; pass only a statement that has one.
SubprogramHeading& HeadingOf(TLz_Node* statement);
// The RETURN word and its type default to null together, which is the case of a procedure.
TLz_Node* MakeHeading(Parser& p, TSourceToken* kind, TLz_Node* name, TLz_DummyNode* parameters,
                      TSourceToken* returnToken = nullptr, TLz_TypeName* returnType = nullptr);
TLz_Node* AddAuthid(TLz_Node* heading, TLz_DummyNode* authid);
TLz_Node* AddHints(TLz_Node* heading, TLz_List* hints);
// Takes a heading that was built first, since only a following body shows that it is more than a
// declaration.
TLz_Node* MakeSubprogram(Parser& p, TLz_Node* heading, TLz_DummyNode* body, TSourceToken* pipelined = nullptr);
/// A function that a type implements.
TLz_Node* MakeUsing(Parser& p, TLz_Node* heading, TSourceToken* pipelined, TSourceToken* aggregate,
                    TSourceToken* usingToken, TLz_Node* type);
/// A constructor that is written in another language.
TLz_Node* MakeExternal(Parser& p, TLz_Node* heading, TSourceToken* is, TLz_Node* callSpec);

// --- Packages --------------------------------------------------------------------------------------------------------

TLz_Node* MakePackage(Parser& p, TSourceToken* word, TSourceToken* body, TLz_Node* name, TLz_DummyNode* authid,
                      TSourceToken* is, TLz_List* members);
// Second step after MakePackage. The name has no default here, unlike in CloseBody, so callers
// pass the argument each time.
TLz_Node* ClosePackage(TLz_Node* package, TSourceToken* end, TSourceToken* name);

}  // namespace vorantis::plsql

/*
 * Builds the nodes for declaring, opening, closing, reading and deallocating cursors. OPEN, CLOSE
 * and DEALLOCATE share the dummy statement and differ by node type, while DECLARE and FETCH have
 * nodes of their own. A GLOBAL before the cursor's name ends up both in IsGlobal and among the
 * statement's own tokens.
 */
#include "dialects/mssql/actions/cursors.h"

namespace vorantis::mssql {

_TMssqlDeclare* MakeCursor(Parser& p, TSourceToken* word, TSourceToken* name, TLz_DummyNode* flags,
                           TSourceToken* cursor, TLz_List* options, TSourceToken* forToken, TLz_Node* query) {
  auto* statement = MakeElement<_TMssqlDeclare>(p, word, cursor, forToken);
  statement->DeclareKind = declCursor;
  statement->CursorName = name;
  statement->CursorFlags = flags;
  statement->CursorOptions = options;
  for (TLzItem option : ItemsOf(options)) AsOption(option.token());  // LOCAL
  statement->CursorQuery = query;
  return statement;
}

_TMssqlDummyStmt* MakeCursorStatement(Parser& p, uint16_t nodeType, TSourceToken* word, TSourceToken* first,
                                      TSourceToken* cursor) {
  _TMssqlDummyStmt* statement = MakeDummy(p, nodeType, word);
  // This compares token pointers, not text. In OPEN GLOBAL c, first is GLOBAL and cursor is c; in
  // OPEN c both are the same token, which then is stored as the name alone.
  statement->IsGlobal = first != cursor;
  if (statement->IsGlobal) statement->AddNodeToken(first);
  statement->NameToken = cursor;
  return statement;
}

_TMssqlFetch* MakeFetch(Parser& p, TSourceToken* fetch, TLz_DummyNode* direction, TSourceToken* first,
                        TSourceToken* cursor, TLz_Node* into) {
  auto* statement = MakeElement<_TMssqlFetch>(p, fetch);
  statement->Direction = direction;
  statement->IsGlobal = first != cursor;
  if (statement->IsGlobal) statement->AddNodeToken(first);
  statement->CursorName = cursor;
  statement->Into = As<_TMssqlFetchInto>(into);
  return statement;
}

_TMssqlFetchInto* MakeFetchInto(Parser& p, TSourceToken* into, TLz_List* variables) {
  auto* clause = p.Make<_TMssqlFetchInto>();
  clause->IntoKeyword = into;
  clause->Vars = variables;
  return clause;
}

_TMssqlDummyStmt* MakeDeallocate(Parser& p, TSourceToken* word, TSourceToken* global, TSourceToken* cursor,
                                 TSourceToken* name) {
  _TMssqlDummyStmt* statement = MakeDummy(p, ntDeallocate, word, global);
  // GLOBAL has a parameter of its own here, so null tells that it is absent, without the
  // comparison that OPEN and FETCH need.
  statement->IsGlobal = global != nullptr;
  statement->CursorKeyword = cursor;
  statement->NameToken = name;
  return statement;
}

}  // namespace vorantis::mssql

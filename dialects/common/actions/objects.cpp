/*
 * Builds the statement nodes of indexes, views, DROP TABLE and TRUNCATE. An index grows from the
 * inside out: MakeIndexTarget makes the node for the part from INDEX to the closing parenthesis,
 * and AddIndexKind, called directly or through MakeIndex, then adds CREATE and the words before
 * INDEX. The other statements are made in one step, except that AddOrReplace completes a view
 * afterwards. Optional words arrive as null tokens when they are not written.
 */
#include "dialects/common/actions/objects.h"

#include "nodes/dialect/mssqlstorage.h"
#include "nodes/tokenspan.h"

namespace vorantis::actions {

// --- Indexes ---------------------------------------------------------------------------------------------------------

TLz_CreateIndexSqlStatement* AddIndexKind(Parser& p, TLz_Node* node, TLzIndexKind kind, TSourceToken* create) {
  auto* statement = As<TLz_CreateIndexSqlStatement>(node);
  statement->IndexKind = kind;
  statement->CreateToken = create;
  // Walks back from INDEX, so IndexToken has to be set already, as MakeIndexTarget does. In CREATE
  // UNIQUE INDEX last is UNIQUE and the kind words get a holder; in CREATE INDEX last is CREATE
  // itself, and KindWords is not assigned.
  TSourceToken* last = statement->IndexToken->NextSolidToken(-1);
  if (last != create) AddTokensBehind(statement->KindWords = p.MakeHolder(), create, last);
  return Extend(statement);
}

TLz_CreateIndexSqlStatement* MakeIndexTarget(Parser& p, TSourceToken* index, TLz_Node* name, TSourceToken* on,
                                             TLz_Node* table, TSourceToken* open, TLz_List* columns,
                                             TSourceToken* close) {
  auto* statement = p.Make<TLz_CreateIndexSqlStatement>();
  statement->IndexToken = index;
  statement->IndexName = As<TLz_Attr>(name);
  statement->OnToken = on;
  statement->TableName = As<TLz_Attr>(table);
  statement->OpenParen = open;
  statement->ColumnList = columns;
  statement->CloseParen = close;
  return statement;
}

TLz_CreateIndexSqlStatement* MakeIndex(Parser& p, TSourceToken* create, TSourceToken* unique, TSourceToken* clustered,
                                       TLz_Node* target, TLz_Node* options) {
  // UNIQUE is the only word that is checked: any other one gives a bitmap index, so a rule that
  // passes a further kind of word needs its own case here.
  const TLzIndexKind kind = !unique ? ikPlain : unique->TokenCode == TC_UNIQUE ? ikUnique : ikBitmap;
  TLz_CreateIndexSqlStatement* statement = AddIndexKind(p, target, kind, create);
  statement->UniqueToken = unique;
  statement->ClusteredToken = clustered;
  statement->IndexOptions = As<TLz_CreateIndexOption>(options);
  return statement;
}

TLz_DummyNode* MakeIndexColumn(Parser& p, TLz_Node* key, TSourceToken* direction) {
  // srtNone keeps an unwritten direction apart from a written ASC. Any word other than desc counts
  // as ascending.
  TLzSortOrder order = srtNone;
  if (direction) order = IsWord(direction, u"desc") ? srtDesc : srtAsc;
  return WithKind(order, MakeSlotsWith(p, key, direction));
}

// --- Views -----------------------------------------------------------------------------------------------------------

TLz_CreateViewSqlStatement* MakeView(Parser& p, TSourceToken* word, TSourceToken* view, TLz_Node* name,
                                     TLz_List* columns, TLz_Node* attributes, TSourceToken* as, TLz_Node* query,
                                     TLz_DummyNode* checkOption) {
  auto* statement = MakeElement<TLz_CreateViewSqlStatement>(p, word, view, as);
  statement->ViewName = As<TLz_Attr>(name);
  statement->ColumnAliasList = columns;
  statement->ViewAttributes = As<TLz_CreateViewAttribute>(attributes);
  statement->SubQueryNode = query;
  // Without the clause CheckOption keeps the value that the node was made with.
  if (checkOption) statement->CheckOption = coCheck;
  statement->RestrictionClause = checkOption;
  return statement;
}

void AddOrReplace(TLz_CreateViewSqlStatement* view, TSourceToken* orToken, TSourceToken* replace) {
  view->AddNodeTokens(orToken, replace);
  // REPLACE alone decides the flag; orToken only joins the tokens of the node.
  view->OrReplace = replace != nullptr;
}

// --- DROP, TRUNCATE --------------------------------------------------------------------------------------------------

TLz_DropTableStmt* MakeDropTable(Parser& p, TSourceToken* drop, TSourceToken* table, TLz_Node* name,
                                 TSourceToken* cascade, TSourceToken* constraints, TSourceToken* purge) {
  // Only DROP and TABLE are handed to MakeElement. The optional words have fields of their own,
  // where null means that the word was not written.
  auto* statement = MakeElement<TLz_DropTableStmt>(p, drop, table);
  statement->TableName = As<TLz_Attr>(name);
  statement->CascadeToken = cascade;
  statement->ConstraintsToken = constraints;
  statement->PurgeToken = purge;
  return statement;
}

TLz_TruncateTable* MakeTruncate(Parser& p, TSourceToken* truncate, TSourceToken* table, TLz_Node* name,
                                TSourceToken* immediate) {
  // Here each word has its own field, so the node is made without handing it tokens.
  auto* statement = p.Make<TLz_TruncateTable>();
  statement->TruncateToken = truncate;
  statement->TableToken = table;
  statement->TableName = As<TLz_Attr>(name);
  statement->TrailingToken = immediate;
  return statement;
}

}  // namespace vorantis::actions

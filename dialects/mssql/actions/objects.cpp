/*
 * Builds the nodes of DROP, CREATE TYPE, TRUNCATE, statistics, ALTER INDEX and the switching of
 * triggers. Most actions file tokens and names into a new node, with null for what was not
 * written. CREATE TYPE takes two steps: MakeCreateType makes the node, then FromType, FromAssembly
 * or AsTable adds the form that was read. MakeDropError and MakeAlterIndex also move through the
 * tokens, as they leave the rest of the statement to TakeRest.
 */
#include "dialects/mssql/actions/objects.h"

#include "dialects/mssql/actions/expressions.h"

namespace vorantis::mssql {

// --- DROP ------------------------------------------------------------------------------------------------------------

_TMssqlDropIndex* MakeDropIndex(TLzCustomParser& p, TSourceToken* drop, TSourceToken* join, TSourceToken* index,
                                TLz_List* items, TSourceToken* with, TSourceToken* open, TLz_List* options,
                                TSourceToken* close) {
  auto* statement = p.Make<_TMssqlDropIndex>();
  statement->DropKeyword = drop;
  statement->JoinKeyword = join;
  statement->IndexKeyword = index;
  statement->Items = items;
  statement->WithKeyword = with;
  statement->OpenParen = open;
  statement->Options = options;
  statement->CloseParen = close;
  return statement;
}

// Without ON both on and table are null, and the item has only the index name.
_TMssqlDropIndexItem* MakeDropIndexItem(TLzCustomParser& p, TLz_Node* index, TSourceToken* on, TLz_Node* table) {
  auto* item = p.Make<_TMssqlDropIndexItem>();
  item->IndexName = As<TLz_Attr>(index);
  item->OnKeyword = on;
  item->TableName = As<TLz_Attr>(table);
  return item;
}

_TMssqlDummyStmt* MakeDropError(Parser& p, TSourceToken* drop) {
  // The cursor counts from the start of the range, while PosInList counts in the whole list. With
  // DROP at 12 and a range that starts at 10 the cursor becomes 3, the token behind DROP. It has
  // to be set before TakeRest, which goes on from there.
  p.SetTokenCursor(drop->PosInList - p.Tokens->RangeFirst() + 1);
  _TMssqlDummyStmt* statement = MakeDummy(p, ntDrop, drop);
  // The statement is DROP alone until TakeRest adds what follows.
  statement->SetEndToken(drop);
  return TakeRest(p, statement);
}

// --- Types, tables, statistics and indexes ---------------------------------------------------------------------------

_TMssqlCreateType* MakeCreateType(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name) {
  auto* type = p.Make<_TMssqlCreateType>();
  type->CreateKeyword = create;
  type->TypeKeyword = word;
  type->TypeName = As<TLz_Attr>(name);
  return type;
}

// NOT NULL gives both tokens, NULL alone leaves notToken null, and with neither both are null.
_TMssqlCreateType* FromType(_TMssqlCreateType* type, TSourceToken* from, TLz_TypeName* base, TSourceToken* notToken,
                            TSourceToken* null) {
  type->FromKeyword = from;
  type->BaseType = base;
  type->NotKeyword = notToken;
  type->NullKeyword = null;
  return type;
}

// Sets only the fields of EXTERNAL NAME. BaseType and TableElements stay untouched, which lets a
// reader tell the three forms apart.
_TMssqlCreateType* FromAssembly(_TMssqlCreateType* type, TSourceToken* external, TSourceToken* word,
                                TLz_Node* assembly) {
  type->ExternalKeyword = external;
  type->NameKeyword = word;
  type->AssemblyName = As<TLz_Attr>(assembly);
  return type;
}

_TMssqlCreateType* AsTable(_TMssqlCreateType* type, TSourceToken* as, TSourceToken* table, TSourceToken* open,
                           TLz_List* elements, TSourceToken* close) {
  type->AsKeyword = as;
  type->TableKeyword = table;
  type->OpenParen = open;
  type->TableElements = elements;
  type->CloseParen = close;
  return type;
}

_TMssqlTruncateTable* MakeTruncate(Parser& p, TSourceToken* truncate, TSourceToken* table, TLz_Node* name) {
  auto* statement = p.Make<_TMssqlTruncateTable>();
  statement->TruncateKeyword = truncate;
  statement->TableKeyword = table;
  statement->TableName = As<TLz_Attr>(name);
  return statement;
}

_TMssqlCreatestatistics* MakeStatistics(Parser& p, TSourceToken* create, TSourceToken* word, TLz_Node* name,
                                        TSourceToken* on, TLz_Node* table, TLz_List* columns, TLz_DummyNode* where) {
  auto* statement = MakeElement<_TMssqlCreatestatistics>(p, create, word, on);
  statement->StatisticsName = As<TLz_Attr>(name);
  statement->TableName = As<TLz_Attr>(table);
  statement->ColumnList = columns;
  // The WHERE clause comes as a helper node with up to three tokens and the condition. Its parts
  // move into the statement, and the helper itself is not kept. Without a filter it is null and
  // FilterCondition stays unset.
  if (where) {
    statement->AddNodeTokens(where->NodeToken(0), where->NodeToken(1), where->NodeToken(2));
    statement->FilterCondition = where->Node1;
  }
  return statement;
}

TLz_AlterIndex* MakeAlterIndex(Parser& p, TSourceToken* alter, TSourceToken* word, TLz_Node* index, TSourceToken* on,
                               TLz_Node* table) {
  auto* statement = MakeElement<TLz_AlterIndex>(p, alter, word, on);
  statement->IndexName = As<TLz_Attr>(index);
  statement->TableName = As<TLz_Attr>(table);
  // Looks at the last token of the index name, so that ALTER INDEX ALL has a keyword there and not
  // a name.
  KeepAll(index->EndToken());
  // Counted before TakeRest, to tell the words already placed from those it adds. If there are
  // three and TakeRest adds two, the loop passes 3 and 4 to AsOption and leaves 0 to 2 alone.
  const int words = statement->NodeTokens().Count();
  TakeRest(p, statement);
  for (int i = words; i < statement->NodeTokens().Count(); ++i) AsOption(statement->NodeToken(i));  // REBUILD ..
  return statement;
}

// One node type serves both statements, whatever its name says; ActionKeyword tells ENABLE from
// DISABLE.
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

}  // namespace vorantis::mssql

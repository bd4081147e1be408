/*
 * Builds what can stand in FROM: tables with hints, rows of values, PIVOT and UNPIVOT. The hint
 * actions make one item each, and AddHints later hangs the finished list on the table. Only there
 * is it decided whether a plain word is a keyword or a name, because that depends on the word
 * behind it.
 */
#include "dialects/mssql/actions/from.h"

#include "dialects/common/neighbours.h"
#include "driver/analysis/rowsources.h"
#include "nodes/selectnodes.h"

namespace vorantis::mssql {

// --- Tables ----------------------------------------------------------------------------------------------------------

namespace {

/// NOLOCK, but not the column in OPENJSON (@j) WITH (nolock bit).
bool IsHint(TSourceToken* word) {
  // The next token decides. In (NOLOCK, ROWLOCK) a comma follows and in (NOLOCK ROWLOCK) another
  // hint, so NOLOCK is a hint in both. In (nolock bit) a type follows, so it is a column.
  TSourceToken* next = word->NextSolidToken(1);
  return IsTableHint(word) && (IsOneOf(next, ',', ')') || IsTableHint(next));
}

}  // namespace

TLz_TableRef* AddHints(TLz_Node* node, TSourceToken* with, TSourceToken* open, TLz_List* hints, TSourceToken* close) {
  auto* table = As<TLz_TableRef>(node);
  // Tested before anything is changed, so a table that has hints keeps them. The error points at
  // WITH, or at the parenthesis where WITH was left out.
  if (table->TableHints) throw RepeatedClause("Multiple clauses of one kind not allowed", with ? with : open);
  table->HintsWithKeyword = with != nullptr;
  for (TLzItem hint : ItemsOf(hints)) {
    const auto* item = AsIf<_TMssqlTableHintItem>(hint.node());  // Access has names there
    // Items made by MakeIndexHint set no HintToken and are passed over here.
    if (item && item->HintToken) (IsHint(item->HintToken) ? AsKeyword : AsName)(item->HintToken);
  }
  table->TableHints = hints;
  table->AddNodeTokens(with, open, close);
  // Comes last, when the hints and the parentheses already belong to the table.
  return Extend(table);
}

TLz_TableValueConstructor* MakeRows(Parser& p, TSourceToken* open, TSourceToken* values, TLz_List* rows,
                                    TSourceToken* close) {
  auto* table = p.Make<TLz_TableValueConstructor>();
  table->LeftParen = open;
  table->ValuesToken = values;
  table->RowList = rows;
  table->RightParen = close;
  return table;
}

_TMssqlTableHintItem* MakeHint(Parser& p, TSourceToken* word) {
  auto* hint = p.Make<_TMssqlTableHintItem>();
  hint->HintToken = word;
  return hint;
}

// Serves INDEX = 1 and INDEX 1 alike; in the second equals is null.
_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* equals, TSourceToken* value) {
  auto* hint = p.Make<_TMssqlTableHintItem>();
  hint->IndexToken = index;
  hint->EqualsToken = equals;
  hint->IndexValueToken = value;
  return hint;
}

// This form fills IndexList and leaves IndexValueToken unset, so a reader of the node has to look
// at both.
_TMssqlTableHintItem* MakeIndexHint(Parser& p, TSourceToken* index, TSourceToken* open, TLz_List* indexes,
                                    TSourceToken* close) {
  auto* hint = p.Make<_TMssqlTableHintItem>();
  hint->IndexToken = index;
  hint->IndexLeftParen = open;
  hint->IndexList = indexes;
  hint->IndexRightParen = close;
  return hint;
}

// --- PIVOT -----------------------------------------------------------------------------------------------------------

TLz_MssqlPivotTable* MakePivotTable(Parser& p, TSourceToken* word, TLz_Node* clause, TLz_Node* alias) {
  auto* table = p.Make<TLz_MssqlPivotTable>();
  table->PivotToken = word;
  table->PivotClause = As<TLz_MssqlPivotClause>(clause);
  table->AliasClause = As<TLz_AliasClause>(alias);
  return table;
}

TLz_MssqlPivotClause* MakePivotClause(Parser& p, TSourceToken* open, TLz_Node* value, TSourceToken* forToken,
                                      TLz_Node* column, TSourceToken* in, TLz_List* items, TSourceToken* close) {
  auto* clause = p.Make<TLz_MssqlPivotClause>();
  // The type of the node decides, not the keyword: a plain name becomes ValueColumn and anything
  // else is cast to a call. One of the two fields is set, the other stays as Make left it.
  if (Is<TLz_Attr>(value)) {
    clause->ValueColumn = As<TLz_Attr>(value);
  } else {
    clause->Aggregate = As<TLz_FuncCall>(value);
  }
  clause->LeftParen = open;
  clause->ForToken = forToken;
  clause->PivotColumn = As<TLz_Attr>(column);
  clause->InToken = in;
  clause->InList = items;
  clause->RightParen = close;
  return clause;
}

}  // namespace vorantis::mssql

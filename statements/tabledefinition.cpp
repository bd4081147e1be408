/*
 * Turns the columns and constraints of a table definition into model elements, reports words that
 * cannot be datatypes, and prints some of the clauses that go with such a definition.
 * AnalyzeElements works in two passes, the first for the columns and the second for expressions
 * and constraints. CheckDatatypes is independent of it: it reads the raw definitions and does no
 * more than add errors to the statement.
 */
#include "statements/tabledefinition.h"

#include "core/text.h"
#include "driver/analysis/analysis.h"
#include "driver/model/fields.h"
#include "driver/model/tables.h"
#include "nodes/clauses.h"
#include "nodes/columns.h"
#include "nodes/phrases.h"
#include "nodes/sourcerun.h"
#include "nodes/tokenspan.h"

namespace vorantis {

// --- Analysis --------------------------------------------------------------------------------------------------------

namespace {

/// nullptr for a constraint.
TLzField* MakeColumn(TCustomSqlStatement* statement, TLzItem item) {
  // An item without a node is a bare name, as in the list (a, b), and the field takes its name
  // from the token.
  if (item.node() && !Is<TLzColumnDef>(item.node())) return nullptr;
  TLzField* column = statement->Make<TLzField>();
  if (item.node()) {
    column->SetColumnDef(item.as<TLzColumnDef>());
  } else {
    column->SetColumnNameToken(item.token());
  }
  column->SeparatorToken = item.SeparatorToken();
  return column;
}

}  // namespace

void AnalyzeElements(TCustomSqlStatement* statement, const TLz_List* definitions, TLz_List& elements, TLzTable* table,
                     TLzOwnerLocation location) {
  for (TLzItem item : ItemsOf(definitions)) {
    TLzField* column = MakeColumn(statement, item);
    elements.Add(column ? TLzItem(column) : item);
    if (!column) continue;
    TSourceToken* name = column->GetColumnToken();
    name->ObjectKind = lokField;
    column->OwnerLocation = name->OwnerLocation = location;
    // Without a table the field still has its location and its name token a kind, but the name is
    // not bound to anything.
    if (!table) continue;
    column->Table = table;
    table->AddField(column);
    BindColumnToken(statement, column, name, table->GetNameToken(), true);
  }
  for (TLzItem item : elements) {  // now that all columns are known
    TLzField* column = AsField(item.node());
    if (!column) {
      AnalyzeConstraint(item.as<TLzConstraint>(), statement);
    } else if (const TLzColumnDef* definition = column->ColumnDef()) {
      // In (a AS b + 1, b int) the expression of a names a column that is written after it, which
      // the first pass has made by now. The location eldeclare is kept for expressions; any other
      // becomes elCreateTableColumnExpr.
      AnalyzeOperand(definition->ComputedExpr, statement, location == eldeclare ? location : elCreateTableColumnExpr);
      for (TLzItem part : ItemsOf(definition->Constraints)) AnalyzeConstraint(part.as<TLzConstraint>(), statement);
    }
  }
}

void CheckDatatypes(TCustomSqlStatement* statement, const TLz_List* definitions) {
  for (TLzItem item : ItemsOf(definitions)) {
    if (!Is<TLzColumnDef>(item.node())) continue;
    const auto* column = item.as<TLzColumnDef>();
    const TSourceToken* type = column->DataType ? column->DataType->NameToken : nullptr;
    if (!type) {
      // A missing datatype is an error for Oracle alone, and not for a computed column. There is
      // no type token to point at, so the error stands at the column's name.
      if (column->DataType || column->ComputedExpr || statement->DbVendor != DbVOracle) continue;
      const TSourceToken& name = *column->ColumnNameToken;
      constexpr std::u16string_view kNone = u"no datatype found";
      statement->AddSyntaxError(ekAnalysis, kNone, kNone, name.LineNo, name.ColumnNo);
      continue;
    }
    for (const std::u16string word : {u"null", u"default"}) {
      if (!IsWord(type, word)) continue;
      statement->AddSyntaxError(ekAnalysis, word + u" is not a valid datatype", word, type->LineNo, type->ColumnNo);
    }
  }
}

void AnalyzeTableOptions(TCustomSqlStatement* statement, const TLz_List* options) {
  for (TLzItem item : ItemsOf(options)) {
    auto* option = item.as<TLz_MySQLCreateTableOption>();
    for (TLzItem table : ItemsOf(option->ValueNode->List1())) AnalyzeNamedTable(table.token(), option, statement);
  }
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TemporaryParts(Parts& p, uint8_t kind, uint8_t sourceKind, TLz_Node* words) {
  // The kind is the index, so the order of these words must follow the values of TLzTemporaryKind.
  constexpr std::u16string_view kWords[] = {
      {}, u"temporary", u"temp", u"local temporary", u"local temp", u"global temporary", u"global temp"};
  if (kind == sourceKind) {
    p.child(words);
  } else {
    p.kw(nullptr, EntryOf(kWords, kind));
  }
}

void TableOptionParts(Parts& p, TLz_List* options) {
  if (options) p.phrase(options, [&] { p.line().list(options, ListStyle::Lines()); });
}

void SkippedOptionParts(Parts& p, const TSourceTokenList& statement, int indent) {
  const auto isSkipped = [](const TSourceToken* token) { return token && token->TokenCode == TC_SKIPPED_TEXT; };
  TSourceToken* last = statement.LastSolidToken();
  while (last && last->IsTerminator()) last = last->NextSolidToken(-1);
  if (!isSkipped(last)) return;
  // Walks back to the start of the run. With ") x y ;" where x and y were skipped, last has moved
  // from the semicolon to y, and first stops at x because the parenthesis is no skipped text.
  // isSkipped takes nullptr, so the walk also ends at the start of the statement.
  TSourceToken* first = last;
  while (isSkipped(first->NextSolidToken(-1))) first = first->NextSolidToken(-1);
  p.line(indent).hang([&] { LinedRun(p, first, last); });
}

}  // namespace vorantis

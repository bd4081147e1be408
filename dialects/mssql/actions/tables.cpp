/*
 * Builds the nodes for datatypes, tables, constraints, table changes, indexes and view attributes.
 * Parts are made first and handed to the action of the statement or clause around them, which
 * stores them or adds to a node that already exists. Several node types serve more than one form,
 * and the form then shows only in which fields are set. Two actions also pass a token between them
 * through a name node: MakeDroppedColumn stores it and DropColumns takes it out again.
 */
#include "dialects/mssql/actions/tables.h"

#include "core/text.h"

namespace vorantis::mssql {

// --- Datatypes -------------------------------------------------------------------------------------------------------

TLz_TypeName* MakeNamedType(Parser& p, TSourceToken* name) {
  // These type names arrive as ordinary names, so they are told apart by their text. The case does
  // not matter: TEXT and Text both give dtText.
  constexpr struct {
    std::u16string_view name;
    TLzDatatypeKind kind;
  } kNames[] = {{u"text", dtText}, {u"ntext", dtNText}, {u"image", dtImage}, {u"smallmoney", dtSmallMoney}};
  for (const auto& known : kNames) {
    if (SameTextIgnoreCase(known.name, name->GetText())) return MakeType(p, known.kind, name);
  }
  // No entry matched, so the name counts as a type of the user: Phone gives dtUser.
  return MakeType(p, dtUser, name);
}

// --- CREATE TABLE ----------------------------------------------------------------------------------------------------

TLz_CreateTableStmt* AddElements(TLz_CreateTableStmt* table, TLz_List* elements, TSourceToken* comma, TLz_Node* on,
                                 TLz_DummyNode* textImage) {
  table->ElementList = elements;
  table->TrailingComma = comma;
  table->OnClause = As<TLz_MssqlOnFileGroupClause>(on);
  table->TextImageClause = textImage;
  // The file group is the clause's second token and is also kept by itself, so readers need not
  // open the clause. Without a clause the field is left alone.
  if (textImage) table->TextImageFileGroup = textImage->Token2;
  return table;
}

_TMssqlDummyStmt* MakeTableOf(Parser& p, TSourceToken* first, TSourceToken* last) {
  auto* statement = MakeElement<_TMssqlDummyStmt>(p, first);
  // No field is filled for the type's name; the statement can be read only through its tokens,
  // from first to last.
  AddTokensBehind(statement, first, last);
  return statement;
}

// --- Constraints -----------------------------------------------------------------------------------------------------

TLzConstraint* MakeKeyStorage(Parser& p, TLz_Node* options, TLz_Node* on) {
  // Carries nothing but the storage of a key. The kind of constraint and its columns are not set
  // here.
  auto* constraint = p.Make<TLzConstraint>();
  constraint->IndexOptions = options;
  constraint->OnFileGroup = on;
  return constraint;
}

TLzConstraint* AddSeed(TLzConstraint* identity, TLz_Node* seed, TLz_Node* increment) {
  identity->IdentitySeed = seed;
  identity->IdentityIncrement = increment;
  return identity;
}

// --- ALTER TABLE -----------------------------------------------------------------------------------------------------

TLz_Attr* MakeDroppedColumn(Parser& p, TSourceToken* column, TSourceToken* name) {
  TLz_Attr* dropped = p.MakeAttr(name);
  // An attribute has no field for the word COLUMN, so it is parked in the second separator, where
  // DropColumns looks for it. It is null when the word was not written.
  dropped->SetSecondSeparatorToken(column);
  return dropped;
}

TLzAlterTableOption* DropColumns(Parser& p, TSourceToken* drop, TLz_List* names) {
  // The list must not be empty, as its first name is read without a check.
  TLz_Node* first = names->Items(0).node();
  TLzAlterTableOption* option = MakeAlteration(p, akDropColumns, names, drop, first->SecondSeparatorToken());
  // The token moves from the name to the option, so that it does not belong to two nodes. In DROP
  // COLUMN a, COLUMN b the option gets the first COLUMN and b keeps the second. In DROP a there is
  // nothing to move.
  if (option->ColumnToken) first->SetSecondSeparatorToken(nullptr);
  return option;
}

// --- CREATE INDEX ----------------------------------------------------------------------------------------------------

TLz_CreateIndexSqlStatement* MakeXmlIndex(Parser& p, TSourceToken* create, TLz_Node* target, TLz_DummyNode* usingClause,
                                          TLz_Node* with) {
  TLz_CreateIndexSqlStatement* statement = AddIndexKind(p, target, ikXml, create);
  statement->UsingClause = usingClause;
  // IndexOptions holds a set of options, so even a single WITH clause is wrapped in a fresh one.
  // Without WITH it stays unset.
  if (with) statement->IndexOptions = AddIndexOption(p.Make<TLz_CreateIndexOption>(), with);
  return statement;
}

TLz_CreateIndexSqlStatement* MakeJoinIndex(Parser& p, TSourceToken* create, TSourceToken* join, TSourceToken* index,
                                           TLz_Node* name, TSourceToken* forToken, TLz_Node* joinedTable) {
  // The five nulls are parts of an ordinary index target that this form does not supply; the
  // joined table is stored separately below.
  TLz_CreateIndexSqlStatement* statement = MakeIndexTarget(p, index, name, nullptr, nullptr, nullptr, nullptr, nullptr);
  statement->JoinToken = join;
  statement->ForToken = forToken;
  statement->JoinExpression = joinedTable;
  // Only now are the kind and CREATE added, to the statement that already holds the target.
  return AddIndexKind(p, statement, ikJoin, create);
}

TLz_CreateIndexOption* AddIndexOption(TLz_Node* node, TLz_Node* option) {
  // The node must already be an option set. It is changed in place and returned, so options can be
  // added one after another.
  auto* options = As<TLz_CreateIndexOption>(node);
  options->SetOption(option);
  return Extend(options);
}

TLz_CreateIndexOption_With* MakeIndexWith(Parser& p, TSourceToken* with, TLz_List* options, TSourceToken* last) {
  // Marks the words from WITH to last as options. last only limits that range and is not stored in
  // the clause.
  AsOptions(with, last);
  auto* clause = p.Make<TLz_CreateIndexOption_With>();
  clause->WithToken = with;
  clause->OptionList = options;
  return clause;
}

TLz_CreateIndexOption_Where* MakeIndexWhere(Parser& p, TSourceToken* where, TLz_Node* condition) {
  auto* clause = p.Make<TLz_CreateIndexOption_Where>();
  clause->WhereToken = where;
  clause->FilterCondition = condition;
  return clause;
}

TLz_MssqlOnFileGroupClause* MakeStorage(Parser& p, TSourceToken* on, TLz_Node* fileGroup, TSourceToken* word) {
  auto* clause = p.Make<TLz_MssqlOnFileGroupClause>();
  clause->OnToken = on;
  clause->FileGroupNode = fileGroup;
  // Set for ON DEFAULT, where the file group is null; with ON fileGroup it is the other way round.
  clause->DefaultToken = word;
  return clause;
}

TLz_MssqlOnFileGroupClause* MakeSchemeStorage(Parser& p, TSourceToken* on, TLz_Node* scheme, TSourceToken* open,
                                              TLz_Node* column, TSourceToken* close) {
  auto* clause = p.Make<TLz_MssqlOnFileGroupClause>();
  clause->OnToken = on;
  // Set only for the form ON scheme(column), which is what tells this clause from a plain file
  // group.
  clause->SchemeNode = scheme;
  clause->LeftParen = open;
  clause->ColumnNode = column;
  clause->RightParen = close;
  return clause;
}

TLz_MssqlOnFileGroupClause* MakeLock(Parser& p, TSourceToken* lock, TSourceToken* name) {
  // A lock borrows the storage clause's type. Its OnToken stays unset, so code that reads such a
  // clause must not count on ON being there.
  auto* clause = p.Make<TLz_MssqlOnFileGroupClause>();
  clause->LockToken = lock;
  clause->LockNameToken = name;
  return clause;
}

TLz_CreateIndexOption_On* MakeIndexOn(Parser& p, TSourceToken* on, TSourceToken* TLz_CreateIndexOption_On::*field,
                                      TSourceToken* place, TLz_List* columns) {
  auto* option = p.Make<TLz_CreateIndexOption_On>();
  option->OnToken = on;
  // The caller chooses by member pointer which field receives the place, so one action covers the
  // different kinds of ON without a switch.
  option->*field = place;
  option->ColumnList = columns;
  return option;
}

TLz_CreateIndexOption_Include* MakeIndexInclude(Parser& p, TSourceToken* include, TLz_List* columns) {
  auto* option = p.Make<TLz_CreateIndexOption_Include>();
  option->IncludeToken = include;
  option->ColumnList = columns;
  return option;
}

TLz_CreateViewAttribute* MakeViewAttributes(Parser& p, TSourceToken* with, TLz_List* words) {
  auto* attributes = p.Make<TLz_CreateViewAttribute>();
  attributes->WithToken = with;
  attributes->AttributeList = words;
  return attributes;
}

}  // namespace vorantis::mssql

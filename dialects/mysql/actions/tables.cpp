/*
 * Builds the nodes of MySQL's CREATE, ALTER and DROP TABLE and of its indexes, views and
 * databases. Most functions take a node from the shared actions and add MySQL's own clauses to it.
 * The delicate part is DEFAULT after a TIMESTAMP: it is read as an attribute of the type, and
 * TakeDefault and DefineColumn move it to where the DEFAULT of other types is kept.
 */
#include "dialects/mysql/actions/tables.h"

#include "dialects/common/neighbours.h"
#include "dialects/mysql/tokencodes.h"

namespace vorantis::mysql {
namespace {

/// DEFAULT, when it is the last attribute of a TIMESTAMP.
TLz_DummyNode* LastDefault(TLz_TypeName* type) {
  // Only the timestamp node has attributes, so the kind is tested before the cast; other types
  // yield null and fall out at the count.
  const TLz_List* attributes =
      type->DataTypeKind == dtTimestamp ? As<TLz_MySQLTimestampType>(type)->TimestampAttributes : nullptr;
  if (!CountOf(attributes)) return nullptr;
  auto* last = attributes->Items(attributes->Count() - 1).as<TLz_DummyNode>();
  // An attribute with no value in Node1 is no DEFAULT. Only the last one counts: a DEFAULT with
  // another attribute behind it stays in the type.
  return last->Node1 ? last : nullptr;
}

/// A holder of the words from first to last.
TLz_DummyNode* MakeWordSlots(Parser& p, TSourceToken* first, TSourceToken* last) {
  // Holds up to three words. ENGINE fills the first slot only; for CHARACTER SET the second word
  // is also the last, so the third slot is null; DEFAULT CHARACTER SET fills all three.
  TSourceToken* second = first == last ? nullptr : first->NextSolidToken(1);
  return MakeSlots(p, first, second, second && second != last ? last : nullptr);
}

}  // namespace

// --- Columns and constraints -----------------------------------------------------------------------------------------

TLz_TypeName* MakeTimestamp(Parser& p, TSourceToken* word, TLz_List* attributes) {
  auto* type = p.Make<TLz_MySQLTimestampType>();
  // The kind set here is what LastDefault relies on when it casts a type to this class.
  type->SetName(word, dtTimestamp);
  type->TimestampAttributes = attributes;
  return type;
}

TLz_DummyNode* TakeDefault(TLz_TypeName* type) {
  TLz_DummyNode* clause = LastDefault(type);
  if (!clause) return nullptr;
  TLz_List* attributes = As<TLz_MySQLTimestampType>(type)->TimestampAttributes;
  // The clause was fetched before this and is still used below; only its entry leaves the list.
  attributes->Delete(attributes->Count() - 1);
  // The type must no longer cover the clause, so it now ends at the token before DEFAULT: in
  // TIMESTAMP DEFAULT 0 that is TIMESTAMP itself.
  type->SetEndToken(clause->Token1->NextSolidToken(-1));
  return clause;
}

TLzColumnDef* DefineColumn(Parser& p, TSourceToken* name, TLz_TypeName* type, TLz_List* constraints) {
  const TLz_DummyNode* clause = LastDefault(type);
  // DEFAULT CURRENT_TIMESTAMP and DEFAULT NOW() stay with the type as timestamp attributes.
  // Another value, as in DEFAULT 0, becomes an ordinary default constraint.
  if (clause && !IsOneOf(After(clause->Token1), TC_MYSQL_CURRENT_TIMESTAMP, TC_MYSQL_NOW)) {
    TakeDefault(type);
    // The new constraint goes in front, because DEFAULT stood before the constraints that were
    // read after the type.
    constraints =
        p.MergeLists(p.MakeList(MakeValueConstraint(p, ctDefault, clause->Node1, clause->Token1)), constraints);
  }
  return MakeColumn(p, name, type, constraints);
}

TLzConstraint* AddKey(TLz_Node* node, TSourceToken* name, TLz_DummyNode* type, TLz_List* columns) {
  // OfTable comes first, since a key with its own column list is a constraint of the table and not
  // of one column.
  TLzConstraint* constraint = OfTable(As<TLzConstraint>(node));
  constraint->IndexNameToken = name;
  constraint->IndexTypeNode = type;
  constraint->KeyColumns = columns;
  return Extend(constraint);
}

// Kept apart from AddKey because only a foreign key or a column's REFERENCES has a reference
// clause.
TLzConstraint* Refer(TLzConstraint* constraint, TLz_Node* reference) {
  constraint->RefClause = As<TLzConstraintRefClause>(reference);
  return constraint;
}

// --- Tables ----------------------------------------------------------------------------------------------------------

TLz_MySQLCreateTableOption* MakeTableOption(Parser& p, TSourceToken* equals, TLz_List* tables) {
  auto* option = p.Make<TLz_MySQLCreateTableOption>();
  // Symbol 1 of the rule is the name and symbol 3 the value. A rule without "=" still needs a
  // symbol in place 2, or the value would be taken from the wrong spot.
  option->NameNode = MakeWordSlots(p, p.FirstTokenOf(1), p.LastTokenOf(1));
  option->EqualsToken = equals;
  // For UNION = (a, b) the holder has both parentheses and the list; for ENGINE = InnoDB `tables`
  // is null and the one token is the value.
  option->ValueNode = MakeSlotsWithList(p, tables, p.FirstTokenOf(3), tables ? p.LastToken() : nullptr);
  return option;
}

TLz_DummyNode* MakeTableQuery(Parser& p, TSourceToken* onDuplicate, TSourceToken* as, TLz_Node* query) {
  // The order of the arguments matters: AddDefinition later reads AS from Token1 and the query
  // from Node1.
  TLz_DummyNode* clause = MakeSlotsWith(p, query, as, onDuplicate);
  // Any word but IGNORE counts as REPLACE. With neither, IntValue1 is not touched.
  if (onDuplicate) clause->IntValue1 = IsWord(onDuplicate, u"ignore") ? odIgnore : odReplace;
  return clause;
}

TLz_CreateTableStmt* AddDefinition(TLz_CreateTableStmt* table, TLz_DummyNode* ifNotExists, TLz_List* elements,
                                   TLz_List* options, TLz_DummyNode* query) {
  table->IfNotExistsClause = ifNotExists;
  table->ElementList = elements;
  table->TableOptionList = options;
  // The holder is kept whole, as it alone knows about IGNORE or REPLACE; the next line also gives
  // AS and the query to the table in the common way.
  table->MySQLAsClause = query;
  return query ? AddQuery(table, nullptr, query->Token1, query->Node1) : table;
}

TLz_CreateTableStmt* AddLike(TLz_CreateTableStmt* table, TLz_DummyNode* ifNotExists, TSourceToken* open,
                             TSourceToken* like, TLz_Node* name, TSourceToken* close) {
  // Covers both CREATE TABLE a LIKE b and CREATE TABLE a (LIKE b); the parentheses are null in the
  // first.
  table->IfNotExistsClause = ifNotExists;
  table->LikeOpenParen = open;
  table->LikeToken = like;
  table->LikeTable = As<TLz_Attr>(name);
  table->LikeCloseParen = close;
  return table;
}

TLz_alterTableStmt* MakeMysqlAlterTable(Parser& p, TSourceToken* alter, TSourceToken* ignore, TSourceToken* table,
                                        TLz_Node* name, TLz_List* alterations, TLz_List* options) {
  // The shared action gets null for the part that differs here: alterations and table options are
  // two separate lists, set below.
  TLz_alterTableStmt* statement = MakeAlterTable(p, alter, table, name, nullptr);
  statement->IgnoreToken = ignore;
  statement->OptionList = alterations;
  statement->TableOptionList = options;
  return statement;
}

TLz_DropTableStmt* MakeDropTables(Parser& p, TSourceToken* drop, TLz_DummyNode* temporary, TSourceToken* table,
                                  TLz_DummyNode* ifExists, TLz_List* names, TSourceToken* behaviour) {
  auto* statement = MakeElement<TLz_DropTableStmt>(p, drop, table);
  // The holder's IntValue1 has the kind; without a TEMPORARY clause the field keeps its initial
  // value.
  if (temporary) statement->TemporaryKind = static_cast<uint8_t>(temporary->IntValue1);
  statement->TemporaryClause = temporary;
  statement->IfExistsClause = ifExists;
  statement->NameList = names;
  statement->DropBehaviorToken = behaviour;
  return statement;
}

// --- Other objects ---------------------------------------------------------------------------------------------------

TLz_CreateIndexSqlStatement* MakeMysqlIndex(Parser& p, TSourceToken* create, TSourceToken* kind, TLz_Node* target,
                                            TLz_DummyNode* type) {
  TLzIndexKind indexKind = ikPlain;
  // No word means a plain index. After UNIQUE and FULLTEXT everything else is taken as SPATIAL, so
  // a further index word in the grammar needs a test of its own here.
  if (kind) indexKind = IsOneOf(kind, TC_UNIQUE) ? ikUnique : IsOneOf(kind, TC_MYSQL_FULLTEXT) ? ikFulltext : ikSpatial;
  TLz_CreateIndexSqlStatement* statement = AddIndexKind(p, target, indexKind, create);
  // Holds whichever word was written, FULLTEXT and SPATIAL too, so its presence does not mean that
  // the index is unique.
  statement->UniqueToken = kind;
  statement->CompactTokenClause = type;
  return statement;
}

TLz_CreateViewSqlStatement* AddViewHead(TLz_CreateViewSqlStatement* view, TSourceToken* orToken, TSourceToken* replace,
                                        TLz_DummyNode* algorithm, TLz_DummyNode* definer, TLz_DummyNode* security) {
  AddOrReplace(view, orToken, replace);
  view->AlgorithmClause = algorithm;
  view->DefinerClause = definer;
  view->SqlSecurityClause = security;
  // Reads a clause that the view must already have, so the view has to be built with its WITH
  // CHECK OPTION before this is called.
  if (view->RestrictionClause) view->CheckOption = static_cast<uint8_t>(view->RestrictionClause->IntValue1);
  return view;
}

TLz_CreateDatabaseStmt* MakeDatabase(Parser& p, TSourceToken* create, TSourceToken* database,
                                     TLz_DummyNode* ifNotExists, TSourceToken* name, TLz_DummyNode* characterSet,
                                     TLz_DummyNode* collate) {
  auto* statement = p.Make<TLz_CreateDatabaseStmt>();
  statement->CreateToken = create;
  statement->DatabaseToken = database;
  // The database node has a field for each of IF, NOT and EXISTS, so the holder is taken apart and
  // not stored.
  if (ifNotExists) {
    statement->IfToken = ifNotExists->Token1;
    statement->NotToken = ifNotExists->Token2;
    statement->ExistsToken = ifNotExists->Token3;
  }
  statement->DatabaseName = name;
  statement->CharacterSetClause = characterSet;
  statement->CollateClause = collate;
  return statement;
}

}  // namespace vorantis::mysql

// From raw nodes to the model: names find what they denote, queries become statements. What it changes is the model of
// the statement and what tokens know of each other; the raw nodes stay as the grammar made them.
#pragma once

#include "core/lzbasetype.h"
#include "driver/sqlstatement.h"
#include "nodes/names.h"

namespace vorantis {

class TLz_DummyNode;
class TLz_FuncCall;
class TLz_TableRef;
class TLzConstraint;
class TLzConstraintRefClause;
class TLzField;
class TLzJoin;
class TLzJoinList;
class TLzOrderByList;
class TLzTable;
class TSelectSqlStatement;

// --- Names -----------------------------------------------------------------------------------------------------------

/// Gives the parts of a name their roles and binds its last part to what stands at the location: a table, a view, a
/// column ... node holds the name: a TLzTable, a TLzField, an expression.
void AnalyzeName(TLz_Attr* name, TCustomSqlStatement* statement, TLz_Node* node, TLzOwnerLocation location);
/// PL/SQL: [schema.]package before a name. False when the name belongs to a variable: list.count, or list(1).
bool EnterPackage(const TLz_Attr& name, TCustomSqlStatement* statement);
/// The parts before the name of a table, a sequence ..: its schema, database and server.
void EnterQualifiers(const NameRoles& roles, TCustomSqlStatement* statement);
/// All of a name but its last part, as a name of its own; nullptr without a qualifier.
TLz_Attr* QualifierOf(const TLz_Attr& name, TCustomSqlStatement* statement);
/// The function's name, its arguments and its OVER clause. owner holds the call.
void AnalyzeCall(TLz_FuncCall* call, TCustomSqlStatement* statement, TLz_Node* owner, TLzOwnerLocation location);
void AnalyzeConstraint(TLzConstraint* constraint, TCustomSqlStatement* statement);
/// Names of columns that are not read or written, only named: those of a key, or those to drop.
void AnalyzeKeyColumns(const TLz_List* columns, TCustomSqlStatement* statement);
/// The table that a foreign key refers to joins the tables of the statement.
void AnalyzeReference(TLzConstraintRefClause* clause, TCustomSqlStatement* statement);
/// An expression, a name, a call, a raw query, a list of them ..., whichever the node is; nothing for nullptr.
void AnalyzeOperand(TLz_Node* node, TCustomSqlStatement* statement, TLzOwnerLocation location);
void AnalyzeNodeList(TLz_List* list, TCustomSqlStatement* statement, TLzOwnerLocation location);
/// The value of a select item, SET item or row: gives the field its kind and binds the names in it.
void AnalyzeFieldExpr(TCustomSqlStatement* statement, TLz_Node* expression, TLzField* field);
/// A value, with or without an alias, as a field.
TLzField* AnalyzeItem(TCustomSqlStatement* statement, TLzItem item, TLzOwnerLocation location);
/// Several of them.
TLzFieldList* AnalyzeRow(TCustomSqlStatement* statement, const TLz_List* items, TLzOwnerLocation location);
/// The items of a select list become the statement's fields.
void AnalyzeSelectList(TCustomSqlStatement* statement, TLz_List* items, TLzOwnerLocation location = elUnknown);

/// Enters a table name among the statement's table tokens and fires OnTableToken. `eventOnly` for a table name that is
/// written as a column's qualifier.
void AddTableToken(TCustomSqlStatement* statement, TLz_Node* node, TSourceToken* token, bool eventOnly = false);
/// A table that a statement only mentions, as the s of CREATE TABLE t LIKE s: it is among the table tokens and not
/// among the tables, so no column is taken for one of its own. Nothing for nullptr.
void AnalyzeNamedTable(TLz_Attr* name, TCustomSqlStatement* statement);
void AnalyzeNamedTable(TSourceToken* name, TLz_Node* node, TCustomSqlStatement* statement);
/// Indexes and databases are listed by the outermost statement.
void AddIndexToken(TCustomSqlStatement* statement, TSourceToken* token);
void AddDatabaseToken(TCustomSqlStatement* statement, TSourceToken* token);

/// What an earlier analysis has entered as related to a name that is defined here. nullptr has nothing.
void ForgetRelatedTokens(TSourceToken* name);

// --- Tables and columns ----------------------------------------------------------------------------------------------

TLzTable* NewTable(TCustomSqlStatement* statement, TLz_Attr* name);
/// Appends to the statement's tables; finds out whether the name is one of a WITH clause.
void AddTable(TCustomSqlStatement* statement, TLzTable* table);
void FireStatementTable(TCustomSqlStatement* statement, TLzTable* table);
/// A column and the table or alias token that it belongs to point at each other; fires OnField. Without a tableToken
/// the tables of the statement are searched. `link`: the column joins the related tokens of the table.
void BindColumnToken(TCustomSqlStatement* statement, TLz_Node* node, TSourceToken* column, TSourceToken* tableToken,
                     bool link);
/// The statement of PL/SQL that this one is, or that holds it; nullptr when there is none.
TCustomSqlStatement* PlsqlAround(TCustomSqlStatement* statement);
/// Inside PL/SQL a qualifier that names none of the tables is a record, a collection or a package.
bool IsPlsqlMember(TCustomSqlStatement* statement, const NameRoles& name);
/// Finds the table of a column, in this statement first, then in the enclosing ones.
void BindFieldToTable(TCustomSqlStatement* statement, TLzField* field);
/// Both for a name that stands for a column; a field that holds the name already is taken, else one is made.
void AnalyzeColumnName(TCustomSqlStatement* statement, TLz_Node* node, TLz_Attr* name, TLzOwnerLocation location);
/// The same for a column that is a token alone.
void AnalyzeColumnToken(TCustomSqlStatement* statement, TLz_Node* node, TSourceToken* column,
                        TLzOwnerLocation location);
/// The same for a column whose table is known. tableToken: what names the table, when that is not the table's own name.
TLzField* BindNameToTable(TCustomSqlStatement* statement, TLz_Attr* name, TLzTable* table, TLzOwnerLocation location,
                          TSourceToken* tableToken = nullptr);

// --- FROM, ORDER BY --------------------------------------------------------------------------------------------------

/// A table reference or a join expression; left-leaning joins are the items of one TLzJoin.
TLzJoin* BuildJoinFromJoinExpr(TCustomSqlStatement* statement, TLz_Node* raw, TTableEffectType effect = tetSelect);
TLzTable* BuildTableFromTableRef(TCustomSqlStatement* statement, TLz_TableRef* ref,
                                 TTableEffectType effect = tetSelect);
/// The items of a FROM list, each as a join. Their conditions are analysed after all of them stand.
void BuildFromList(TCustomSqlStatement* statement, TLz_List* items, TLzJoinList& joins,
                   TTableEffectType effect = tetSelect);
/// WHERE condition, WHERE CURRENT OF cursor: the holder has the keywords and the condition or cursor.
void AnalyzeWhere(TCustomSqlStatement* statement, const TLz_DummyNode* where);
/// ORDER BY total, and in MySQL GROUP BY total HAVING total > 1: the name is the alias of an item of the select list.
/// False when there is no such item.
bool BindToAlias(TCustomSqlStatement* statement, TLz_Attr* name, TLzOwnerLocation location);
/// nullptr without items.
TLzOrderByList* AnalyzeOrderBy(TCustomSqlStatement* statement, TLz_List* items);

// --- Nested statements -----------------------------------------------------------------------------------------------

/// Makes child a nested statement of parent over a raw root and analyses it. One that has tokens or a text and no root
/// is parsed first, and its errors are those of the outermost statement, too. 0 or -1.
int AdoptStatement(TCustomSqlStatement* parent, TCustomSqlStatement* child, TLz_Node* root);
/// A query as a statement of its own; one that the parser has wrapped already is taken as it is.
TSelectSqlStatement* NewNestedSelect(TCustomSqlStatement* parent, TLz_Node* query);
void AnalyzeCTE(TCustomSqlStatement* statement, TLz_List* items, TSourceToken* with, TSourceToken* prefix);

}  // namespace vorantis

// Finds the table that a column belongs to.
#include <algorithm>

#include "driver/analysis/analysis.h"
#include "driver/analysis/resultcolumns.h"
#include "driver/model/samename.h"
#include "driver/model/selectstatement.h"
#include "nodes/alias.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// A table, and the column of the query behind it.
struct Found {
  TLzTable* table = nullptr;
  ResultColumn column;
  explicit operator bool() const { return table != nullptr; }
};

/// Words that look like a column and are none: what Oracle gives to every query, the functions that SQL Server calls
/// without parentheses.
bool IsPseudoColumn(const TCustomSqlStatement& statement, const TSourceToken& token) {
  if (statement.DbVendor == DbVOracle) {
    return IsWord(&token, u"rownum", u"rowid", u"level", u"currval", u"nextval", u"ora_rowscn", u"sysdate",
                  u"systimestamp", u"user", u"uid", u"connect_by_isleaf", u"connect_by_iscycle", u"current_date",
                  u"current_timestamp", u"localtimestamp", u"sessiontimezone", u"dbtimezone");
  }
  return token.TokenKind == tkKeyword && statement.IsMssqlTree() &&
         IsWord(&token, u"current_timestamp", u"current_user", u"session_user", u"system_user", u"user");
}

/// Oracle's s.NEXTVAL and s.CURRVAL
bool ReadsSequence(const TCustomSqlStatement& statement, const NameRoles& name) {
  return statement.DbVendor == DbVOracle && IsWord(name.Object, u"nextval", u"currval");
}

bool IsAmongReadable(const TLzTable& table, const TSourceToken* column) {
  const int count = std::min(table.ReadableColumns, table.Fields.Count());
  return std::any_of(table.Fields.begin(), table.Fields.begin() + count, [&](const TLzField* written) {
    return SameName(SourceText(written->GetColumnToken()), SourceText(column));
  });
}

/// VALUES reads nothing of its target; in MySQL it reads the columns that have their values already.
inline bool IsWithinReach(const TLzTable& table, const TSourceToken* column) {
  return table.ReadableColumns == TLzTable::kAllColumns || IsAmongReadable(table, column);
}

/// Tables that a SELECT writes to or a constraint refers to give no columns.
bool GivesColumns(const TLzTable& table, const TSourceToken* column) {
  return table.TableEffect != tetSelectInto && table.TableEffect != tetConstraintRef &&
         table.TableEffect != tetOutput && IsWithinReach(table, column);
}

TLzTable* OnlyTable(TCustomSqlStatement& statement, const TSourceToken* column) {
  TLzTable* only = nullptr;
  for (TLzTable* table : statement.GetTables()) {
    if (!GivesColumns(*table, column)) continue;
    if (only) return nullptr;
    only = table;
  }
  return only;
}

inline Found FindQualified(TCustomSqlStatement& statement, const NameRoles& name) {
  for (TCustomSqlStatement* scope = &statement; scope; scope = scope->ParentStatement()) {
    TLzTable* table = scope->GetTables().Find(SourceText(name.Table), SourceText(name.Schema));
    if (table && IsWithinReach(*table, name.Object)) return {table, ColumnBehind(*table, name.Object)};
  }
  return {};
}

bool IsBang(const TSourceToken* token) { return token && token->GetText() == u"!"; }

/// MS Access: Orders!Amount is a column of Orders, if the statement has such a table. Forms!Orders!Amount is none.
TSourceToken* TableBeforeBang(TCustomSqlStatement& statement, const TSourceToken& bang) {
  TSourceToken* const table = bang.NextSolidToken(-1);
  const TSourceToken* const before = table ? table->NextSolidToken(-1) : nullptr;
  if (!table || IsBang(before) || (before && before->TokenCode == '.')) return nullptr;
  // The tables of a crosstab are those of its query.
  const bool isCrosstab = statement.SqlStatementType == sstAccessTransform;
  auto* const scope = isCrosstab ? dynamic_cast<TCustomSqlStatement*>(statement.ChildNodes().front()) : &statement;
  return scope && FindQualified(*scope, {bang.NextSolidToken(1), table}) ? table : nullptr;
}

/// A table that is known to have the column, else one that may have it.
Found FindInScope(TCustomSqlStatement& scope, TCustomSqlStatement& statement, const TSourceToken* name) {
  const auto& hasColumn = statement.Events().OnCheckColumnInTable;
  TLzTableList& tables = scope.GetTables();
  if (const TLzField* column = tables.FindUsingColumn(SourceText(name))) {
    return {column->Table, ColumnBehind(*column->Table, name)};
  }
  Found guess;
  for (TLzTable* table : hasColumn ? std::span(tables.begin(), tables.end()) : tables.ThatMayHave(SourceText(name))) {
    if (!IsWithinReach(*table, name)) continue;
    if (const ResultColumn column = ColumnBehind(*table, name)) {
      if (!column.IsGuess) return {table, column};
      if (!guess) guess = {table, column};
    }
    if (hasColumn && GivesColumns(*table, name) && hasColumn(&statement, table, BareName(SourceText(name)))) {
      return {table, {}};
    }
  }
  return guess;
}

/// SELECT c.a FROM b JOIN c .. ORDER BY a: the select list says which table the column belongs to.
TLzTable* TableOfItem(TCustomSqlStatement& scope, const TSourceToken* name) {
  auto* const query = AsIf<TSelectSqlStatement>(&scope);
  if (!query || query->GetTables().Count() < 2) return nullptr;
  const ResultColumn item = FindNamedItem(*query, name);
  if (!item || !SameName(SourceText(item.Token), SourceText(name))) return nullptr;
  TLzTable* const table = item.Field->Table;  // that of a query around this one says nothing: WHERE a may mean its own
  return table && table->Statement() == query ? table : nullptr;
}

/// The table around a subquery whose columns it can read.
bool IsReadInside(const TLzTable& table) {
  constexpr TTableEffectType kEffects[] = {tetSelect, tetUpdate, tetDelete, tetMerge};
  return std::ranges::find(kEffects, table.TableEffect) != std::end(kEffects);
}

/// As SQL does it: a table of this statement before those of the statements around it. A query without tables reads the
/// columns of the one around it: CROSS APPLY (SELECT a + b AS c).
Found FindUnqualified(TCustomSqlStatement& statement, const TSourceToken* name) {
  TLzTable* only = nullptr;
  bool hasTables = false;
  for (TCustomSqlStatement* scope = &statement; scope; scope = scope->ParentStatement()) {
    if (TLzTable* const selected = hasTables ? nullptr : TableOfItem(*scope, name)) {
      return {selected, ColumnBehind(*selected, name)};
    }
    if (const Found found = FindInScope(*scope, statement, name)) return found;
    if (hasTables || !scope->GetTables().Count()) continue;
    hasTables = true;
    only = OnlyTable(*scope, name);
    if (only && scope != &statement && !IsReadInside(*only)) only = nullptr;
    if (only && only->IsBaseTable() && !statement.Events().OnCheckColumnInTable) return {only, {}};
  }
  return {only, {}};
}

/// "*" refers to every table. Thousands of both, which no server takes, would fill the memory with references.
Found BindStar(TCustomSqlStatement& statement, TLzField& field, const TSourceToken* star) {
  constexpr int kMostReferences = 4'000'000;
  TLzTableList& tables = statement.GetTables();
  for (TLzTable* table : tables) {
    if (!GivesColumns(*table, star)) continue;
    if (field.Table && table->Fields.Count() > kMostReferences / tables.Count()) {
      statement.AddSyntaxError(ekAnalysis, u"too many columns", star);
      break;
    }
    table->AddField(&field);
    if (!field.Table) field.Table = table;
  }
  return {field.Table, {}};
}

Found BindField(TCustomSqlStatement& statement, TLzField& field, const NameRoles& name) {
  if (!name.Table && name.Object->GetText() == u"*") return BindStar(statement, field, name.Object);
  const Found found = name.Table ? FindQualified(statement, name) : FindUnqualified(statement, name.Object);
  field.Table = found.table;
  if (found) {
    found.table->AddField(&field);
    if (found.column.Field) found.column.Field->AddReferencingField(&field);
  } else {
    statement.GetOrphanFields().Add(&field);
  }
  return found;
}

/// What stands for the table where a column is written without a qualifier.
TSourceToken* TokenOf(const TLzTable& table) {
  TSourceToken* name = table.GetNameToken();
  return name ? name : table.GetAliasToken();
}

/// In some bodies of DB2 and MySQL a qualifier without a table is a row: NEW and OLD of a trigger, or that of a loop.
bool MayReadRow(const TCustomSqlStatement& statement) {
  for (const TCustomSqlStatement* scope = &statement; scope; scope = scope->ParentStatement()) {
    const TSqlStatementType type = scope->SqlStatementType;
    if (type == sstDb2CreateTrigger || type == sstDb2ForStmt || type == sstMySQLCreateTrigger) return true;
  }
  return false;
}

void LinkColumn(TCustomSqlStatement* statement, TLz_Node* node, TSourceToken* column, TSourceToken* tableToken,
                bool link, const ResultColumn& behind) {
  column->SetOwnerToken(tableToken);
  if (link) {
    tableToken->AddRelatedToken(column);
  } else {
    tableToken->Marks |= tmQualifier;
  }
  if (behind.Token && tableToken->ObjectKind == lokTableAlias) behind.Token->AddRelatedToken(column);
  if (statement->Events().OnField && !AsTable(node)) statement->Events().OnField(node, column, statement);
}

void BindAndLink(TCustomSqlStatement* statement, TLz_Node* node, TLzField& field, const NameRoles& name) {
  name.Object->ObjectKind = lokField;
  const Found found = BindField(*statement, field, name);
  TSourceToken* qualifier = name.Table;
  if (!qualifier) {
    TSourceToken* table = found ? TokenOf(*found.table) : nullptr;
    if (table) LinkColumn(statement, node, name.Object, table, true, found.column);
    return;
  }
  if (!found && IsPlsqlMember(statement, name)) {
    if (field.NameAttr()) EnterPackage(*field.NameAttr(), statement);
    return;
  }
  TSourceToken* named = found ? found.table->GetQualifierToken() : nullptr;
  const bool isAlias = named && named != found.table->GetNameToken();
  qualifier->ObjectKind = isAlias ? lokTableAlias : found && found.table->Cte ? lokTableCte : lokTable;
  if (named) named->AddRelatedToken(qualifier);
  LinkColumn(statement, node, name.Object, qualifier, false, found.column);
  if (qualifier->ObjectKind == lokTable && (found || !MayReadRow(*statement))) {
    AddTableToken(statement, field.NameAttr(), qualifier, true);
  }
}

/// The qualifier of a column whose table is known, when it is the name or the alias of that table.
void BindQualifier(TCustomSqlStatement* statement, TLz_Attr* name, const TLzTable& table, TSourceToken* tableName) {
  TSourceToken* qualifier = name->Roles(true).Table;
  for (TSourceToken* named : {table.GetAliasToken(), tableName}) {
    if (!qualifier || !named || !SameName(SourceText(named), SourceText(qualifier))) continue;
    qualifier->ObjectKind = named == table.GetAliasToken() ? lokTableAlias : table.Cte ? lokTableCte : lokTable;
    qualifier->Marks |= tmQualifier;
    named->AddRelatedToken(qualifier);
    return AddTableToken(statement, name, qualifier, true);
  }
}

/// The item of the nearest WITH clause that the table's name refers to.
bool ResolveCte(TCustomSqlStatement* statement, TLzTable* table) {
  if (table->Cte || table->TableKind != ttNamed || !table->NameNode || table->NameNode->NodeTokens().Count()) {
    return table->Cte != nullptr;
  }
  TSourceToken* name = table->GetNameToken();
  for (; statement && !table->Cte; statement = statement->ParentStatement()) {
    if (statement->WithClause) table->Cte = statement->WithClause->Find(SourceText(name));
  }
  if (!table->Cte) return false;
  name->ObjectKind = lokTableCte;
  table->Cte->NameNode->GetNameToken()->AddRelatedToken(name);
  return true;
}

/// In a trigger INSERTED and DELETED stand for the table that it watches.
void LinkTriggerTable(TCustomSqlStatement* statement, TLzTable* table) {
  const TSourceToken* name = table->GetNameToken();
  if (!name || !statement->IsMssqlTree()) return;
  if (name->TokenCode != TC_MSSQL_INSERTED && name->TokenCode != TC_MSSQL_DELETED) return;
  for (; statement; statement = statement->ParentStatement()) {
    if (statement->SqlStatementType != sstMssqlCreateTrigger && statement->SqlStatementType != sstMssqlAlterTrigger) {
      continue;
    }
    for (TLzTable* watched : statement->GetTables()) {
      if (watched->TableEffect == tetTriggerOn) return table->SetLinkedTable(watched);
    }
  }
}

}  // namespace

// --- Tables ---------------------------------------------------------------------------------------------------------

TLzTable* NewTable(TCustomSqlStatement* statement, TLz_Attr* name) {
  TLzTable* table = statement->Make<TLzTable>();
  table->NameNode = name;
  return table;
}

void ForgetRelatedTokens(TSourceToken* name) {
  if (name && name->GetRelatedTokens().Count()) name->Links().RelatedTokens.Clear();
}

void AddTable(TCustomSqlStatement* statement, TLzTable* table) {
  ForgetRelatedTokens(table->GetNameToken());
  ForgetRelatedTokens(table->GetAliasToken());
  statement->GetTables().Add(table);
  if (!ResolveCte(statement, table)) LinkTriggerTable(statement, table);
}

void FireStatementTable(TCustomSqlStatement* statement, TLzTable* table) {
  if (statement->Events().OnStatementTable) statement->Events().OnStatementTable(statement, statement, table);
}

void AddTableToken(TCustomSqlStatement* statement, TLz_Node* node, TSourceToken* token, bool eventOnly) {
  if (TLzTable* table = AsTable(node); table && ResolveCte(statement, table)) return;
  const uint8_t kind = token->ObjectKind ? token->ObjectKind : static_cast<uint8_t>(lokTable);
  if (kind != lokTable && kind != lokTableTemp && kind != lokTableVar) return;
  if (!eventOnly) {
    const bool isNew = statement->AddObjectToken(token, lokTable);
    token->ObjectKind = kind;
    if (!isNew) return;
  }
  if (statement->Events().OnTableToken) statement->Events().OnTableToken(node, token, statement);
}

// --- Columns --------------------------------------------------------------------------------------------------------

TCustomSqlStatement* PlsqlAround(TCustomSqlStatement* statement) {
  if (statement->DbVendor != DbVOracle) return nullptr;
  for (; statement; statement = statement->ParentStatement()) {
    const TSqlStatementType type = statement->SqlStatementType;
    if (type == sstplsql_createtrigger || (type >= sstPlsql_AssignStmt && type <= sstPlsql_ConstructorSpecStmt)) break;
  }
  return statement;
}

bool IsPlsqlMember(TCustomSqlStatement* statement, const NameRoles& name) {
  return name.Table && PlsqlAround(statement) && !ReadsSequence(*statement, name) &&
         !FindQualified(*statement, {name.Object, name.Table});
}

void BindFieldToTable(TCustomSqlStatement* statement, TLzField* field) {
  const NameRoles name = field->NameAttr() ? field->NameAttr()->Roles(true) : NameRoles{field->GetColumnToken()};
  if (name.Object) BindField(*statement, *field, name);
}

void BindColumnToken(TCustomSqlStatement* statement, TLz_Node* node, TSourceToken* column, TSourceToken* tableToken,
                     bool link) {
  if (!column || column->ObjectKind == lokOracleExceptionName || column->ObjectKind == lokConstant ||
      column->ObjectKind == lokParameter || column->ObjectKind == lokTriggerUpdate) {
    return;
  }
  Found found;
  if (!tableToken) {
    if (IsPseudoColumn(*statement, *column)) return;
    found = FindUnqualified(*statement, column);
    tableToken = found ? TokenOf(*found.table) : nullptr;
  } else if (tableToken->ObjectKind == lokTableAlias) {
    found = FindQualified(*statement, {column, tableToken});
  }
  if (tableToken) LinkColumn(statement, node, column, tableToken, link, found.column);
}

void AnalyzeColumnName(TCustomSqlStatement* statement, TLz_Node* node, TLz_Attr* name, TLzOwnerLocation location) {
  NameRoles roles = name->Roles(true);
  if (!roles.Object || (roles.Table && roles.Table->TokenKind == tkBindVariable)) return;  // :new.id
  if (statement->DbVendor == DbVAccess && !roles.Table) {
    if (roles.Object->TokenKind == tkDoubleQuotedName) return;  // "text"
    if (IsBang(roles.Object->NextSolidToken(1))) return;        // a table, which comes with its column, or a form
    const TSourceToken* const before = roles.Object->NextSolidToken(-1);
    if (IsBang(before) && !(roles.Table = TableBeforeBang(*statement, *before))) return;
  }
  if (statement->DbVendor == DbVMysql && !roles.Table && statement->DeclaredKind(SourceText(roles.Object))) {
    return;  // a variable hides the column of its name
  }
  const bool mayBeAlias = location == elhaving || location == elgroupby || location == elorderby;
  if (statement->DbVendor == DbVMysql && mayBeAlias && BindToAlias(statement, name, location)) return;
  if (roles.Table ? ReadsSequence(*statement, roles) : IsPseudoColumn(*statement, *roles.Object)) {
    if (roles.Table) statement->AddObjectToken(roles.Table, lokSequence);
    roles.Object->ObjectKind = lokPseudoColumn;
    return;
  }
  TLzField* field = AsField(node);
  if (!field || field->NameAttr() != name) {
    field = statement->Make<TLzField>();
    field->SetNameAttr(name);
    field->OwnerLocation = location;
  }
  BindAndLink(statement, node, *field, roles);
}

void AnalyzeColumnToken(TCustomSqlStatement* statement, TLz_Node* node, TSourceToken* column,
                        TLzOwnerLocation location) {
  TLzField* field = statement->Make<TLzField>();
  field->SetColumnNameToken(column);
  field->OwnerLocation = location;
  BindAndLink(statement, node, *field, {column});
}

TLzField* BindNameToTable(TCustomSqlStatement* statement, TLz_Attr* name, TLzTable* table, TLzOwnerLocation location,
                          TSourceToken* tableToken) {
  TLzField* field = statement->Make<TLzField>();
  field->SetNameAttr(name);
  field->OwnerLocation = location;
  field->Table = table;
  table->AddField(field);
  TSourceToken* column = name->GetNameToken();
  if (!column) return field;
  column->ObjectKind = lokField;
  column->OwnerLocation = location;
  const ResultColumn behind = ColumnBehind(*table, column);
  if (behind.Field) behind.Field->AddReferencingField(field);
  if (!tableToken) tableToken = TokenOf(*table);
  if (tableToken) LinkColumn(statement, name, column, tableToken, true, behind);
  if (name->NodeTokens().Count()) BindQualifier(statement, name, *table, tableToken);
  return field;
}

}  // namespace vorantis

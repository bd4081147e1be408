#include "demo/work/tablecolumn.h"

#include <algorithm>
#include <set>

#include "demo/work/enumnames.h"
#include "demo/work/prettyprint.h"
#include "driver/analysis/resultcolumns.h"
#include "driver/model/dbobjectvisitor.h"
#include "driver/model/selectstatement.h"

namespace vorantis::demo {
namespace {

/// Neither a derived table nor a name of a WITH clause.
bool IsInDatabase(const TLzTable& table) { return table.TableKind != ttSubquery && !table.IsCteReference(); }

// --- Listing ---------------------------------------------------------------------------------------------------------

struct SortedSet : TTntStringList {
  SortedSet() {
    SetSorted(true);
    IgnoreDuplicates = true;
  }
};

struct Listing {
  Lines tree;
  SortedSet tables, fields;
};

Text DisplayText(const TLzTable& table) {
  if (table.IsLinked()) return Concat(table.GetDisplayName(), u"(", table.LinkedTable()->GetDisplayName(), u")");
  return table.GetDisplayName() + (table.IsCteReference() ? u"(CTE)" : u"");
}

void AnalyzeTableColumns(TCustomSqlStatement& statement, int level, Listing& listing) {
  const Text indent(std::min(level, Outline::kDeepestLevel), u' ');
  listing.tree.Add(indent, SqlStatementTypeName(statement.SqlStatementType));
  for (const TLzTable* table : statement.GetTables()) {
    const Text name = DisplayText(*table);
    listing.tree.Add(indent, u" ", name, u"(", TableEffectTypeName(table->TableEffect), u")");
    if (IsInDatabase(*table)) listing.tables.Add(name);
    for (const TLzField* field : table->Fields) {
      listing.tree.Add(indent, u"   ", field->GetColumnName(), u"(", OwnerLocationName(field->OwnerLocation), u")");
      if (IsInDatabase(*table)) listing.fields.Add(Concat(name, u".", field->GetColumnName()));
    }
  }
  if (statement.GetOrphanFields().Count() > 0) listing.tree.Add(indent, u" orphan columns:");
  for (TLzField* field : statement.GetOrphanFields()) {
    listing.tree.Add(indent, u"  ", field->AsText(), u"(", OwnerLocationName(field->OwnerLocation), u")");
    listing.fields.Add(u"missing." + field->AsText());
  }
}

// --- Renaming --------------------------------------------------------------------------------------------------------

/// a.b.c: the prefix a.b, and c.
struct SplitName {
  explicit SplitName(TextView name) : whole(Trim(name)), last(whole.substr(whole.rfind(u'.') + 1)) {
    if (last.size() < whole.size()) prefix = whole.substr(0, whole.size() - last.size() - 1);
  }
  /// Quotes do not count. Without a prefix of its own it takes any.
  bool Names(TextView otherPrefix, TextView otherLast) const {
    return SameName(last, otherLast) && (prefix.empty() || SameTextIgnoreCase(Unquoted(prefix), Unquoted(otherPrefix)));
  }

  TextView whole, last, prefix;

 private:
  static Text Unquoted(TextView parts) {
    Text text(parts);
    std::erase_if(text, [](char16_t c) { return TextView(u"\"[]`").find(c) != TextView::npos; });
    return text;
  }
};

/// Without a name, or with two, it would be another query: FROM e, or FROM e x.
void CheckIsName(TextView name, TDbVendor vendor) {
  if (name.empty()) Refuse(u"The old and the new name are needed!");
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(name);
  parser.Parse();
  if (parser.SourceTokenList[0]->GetText() != name) Refuse(Concat(name, u" is not a name!"));
}

/// A quoted name stays quoted: in brackets where the dialect has them, else as it was.
Text QuotedLike(const TSourceToken& token, TextView name) {
  const TextView old = token.GetText();
  if (BareName(old) == old || BareName(name) != name) return Text(name);
  const bool hasBrackets = token.DbVendor() == DbVMssql || token.DbVendor() == DbVAccess;
  return hasBrackets ? Concat(u"[", name, u"]") : old.front() + Text(name) + old.back();
}

void SetColumnTokenText(TSourceToken& token, TextView name) { token.SetText(QuotedLike(token, name)); }

/// The table of ALTER TABLE and CREATE INDEX; nullptr for statements that list their target.
TLzTable* UnlistedTarget(TCustomSqlStatement& statement) {
  return std::ranges::count(statement.GetTables(), statement.TargetTable) == 0 ? statement.TargetTable : nullptr;
}

/// The table behind e in UPDATE e .. FROM emp e, and behind a trigger's INSERTED.
TLzTable& Meant(TLzTable& table) { return table.IsLinked() ? *table.LinkedTable() : table; }

/// A name without a schema takes the place of any, and leaves the schema as it is.
bool ChangesSchema(const SplitName& from, const SplitName& to) { return !from.prefix.empty() || !to.prefix.empty(); }

void RenameTableAndQualifiers(TLzTable& table, const SplitName& from, const SplitName& to) {
  if (!table.GetNameToken() || !from.Names(table.GetPrefix(), table.GetName())) return;
  if (table.IsLinked() && SameName(Meant(table).GetAlias(), from.last)) return;
  const bool changesSchema = ChangesSchema(from, to);
  if (table.IsCteReference() && changesSchema) Refuse(u"A query of a WITH clause has no schema: " + Text(to.whole));
  table.GetNameToken()->SetText(QuotedLike(*table.GetNameToken(), to.last));
  if (changesSchema) table.ChangeExtras().PrefixText = to.prefix.empty() ? u" " : to.prefix;
  if (table.IsCteReference()) table.Cte->NameNode->SetAsText(to.whole);

  for (const TLzField* field : table.Fields) {
    if (field->QualifiedByAlias() || !SameName(field->GetTableQualifier(), from.last)) continue;
    TLz_Attr& name = *field->NameAttr();
    TSourceToken& qualifier = *name.Roles(true).Table;
    qualifier.SetText(QuotedLike(qualifier, to.last));
    if (changesSchema && name.Roles(true).Schema) name.SetAsText(Concat(to.whole, u".", field->GetColumnName()));
  }
}

/// The names that no table of the model writes: those of TRUNCATE TABLE, CREATE TABLE .. LIKE and a trigger's ON.
class BareTableRenamer : public TLzVisitorAbs {
 public:
  BareTableRenamer(const SplitName& from, const SplitName& to) : from_(from), to_(to) {}

  void Enter(TLz_Node& node) override {
    if (const auto* table = AsIf<TLzTable>(&node)) written_ = table->NameNode;
    auto* name = &node == written_ ? nullptr : AsIf<TLz_Attr>(&node);
    TSourceToken* token = name ? name->GetNameToken() : nullptr;
    if (!token || token->ObjectKind != lokTable) return;
    if (!from_.Names(name->GetQualifierText(), SourceText(token))) return;
    ChangesSchema(from_, to_) ? name->SetAsText(to_.whole) : token->SetText(QuotedLike(*token, to_.last));
  }

 private:
  const SplitName &from_, &to_;
  const TLz_Node* written_ = nullptr;  // by the table that the walk is in
};

/// Of the tables that a "*" stands for, the one that has the column, else the one that may have it.
TLzTable* TableBehindStar(const TLzField& star, const TSourceToken& column) {
  if (!star.GetTableQualifier().empty()) return star.Table;
  TLzTable* guess = nullptr;
  for (TLzTable* table : star.Statement()->GetTables()) {
    if (ColumnBehind(*table, &column)) return table;
    if (table->IsBaseTable() && table->TableEffect != tetSelectInto) guess = table;
  }
  return guess;
}

/// The table in the database that a column comes from, through derived tables and WITH clauses. nullptr when an alias
/// or a column list has given it its name on the way.
TLzTable* OriginOf(TLzTable* table, const TSourceToken& column) {
  std::set<const TLzTable*> passed;  // a recursive WITH leads back to itself
  while (table && !IsInDatabase(Meant(*table))) {
    const ResultColumn behind = ColumnBehind(Meant(*table), &column);
    const TLzField* item = behind.Field;
    if (!item || item->GetAliasToken() || behind.Token != item->GetColumnToken()) return nullptr;
    if (!passed.insert(table).second) return nullptr;
    table = item->GetColumnName() == u"*" ? TableBehindStar(*item, column) : item->Table;
  }
  return table ? &Meant(*table) : nullptr;
}

void RenameColumns(TCustomSqlStatement& statement, const SplitName& from, const SplitName& to) {
  const auto rename = [&](TLzTable* table, TSourceToken* column) {
    if (!column || !SameName(SourceText(column), from.last)) return false;
    const TLzTable* origin = OriginOf(table, *column);
    const auto isOf = [&](TextView name) { return from.Names(name, from.last); };
    if (!origin || !(isOf(origin->GetFullName()) || isOf(origin->GetName()))) return false;  // dbo.emp.a, emp.a
    SetColumnTokenText(*column, to.last);
    return true;
  };
  for (TLzTable* table : statement.GetTables()) {
    for (const TLzField* field : table->Fields) {
      if (!rename(table, field->GetColumnToken()) || field->GetAliasToken()) continue;
      for (const TLzField* reference : field->ReferencingFields) {
        if (!reference->Table) rename(table, reference->GetColumnToken());  // in the ORDER BY of a UNION
      }
    }
    if (!table->GetNameToken()) continue;
    for (TSourceToken* token : table->GetNameToken()->GetRelatedTokens()) {
      if (token->ObjectKind == lokField) rename(table, token);  // the columns of a key are no fields
    }
  }
  if (!UnlistedTarget(statement)) return;
  TLzDbObjectVisitor names;  // such a table has no fields
  names.Execute(statement);
  for (TSourceToken* column : names.FieldTokens) {
    const TSourceToken* owner = column->OwnerToken();
    if (!owner || owner == statement.TargetTable->GetNameToken()) rename(statement.TargetTable, column);
  }
}

/// Changes every statement of a script, and writes it formatted, or what is wrong with it now.
void Rewrite(Session& session, TextView sql, const SplitName& from, const SplitName& to, Lines& out,
             const StatementVisit& change) {
  for (const TextView name : {from.last, to.last}) CheckIsName(name, session.Vendor);
  TVorantisParser& parser = session.ParserFor(sql);
  if (Parse(parser, out) != 0) return;
  ForEachStatement(parser.SqlStatements, change);
  Lines changed;
  for (const auto& statement : parser.SqlStatements) changed.Add(TerminatedText(*statement));
  FormatAsPlainText(session, changed.GetText(), out);
}

}  // namespace

void ListTablesAndColumns(Session& session, TextView sql, bool showsTree, Lines& out) {
  TVorantisParser& parser = session.ParserFor(sql);
  if (Parse(parser, out) != 0) return;
  Listing listing;
  ForEachStatement(parser.SqlStatements,
                   [&](TCustomSqlStatement& statement, int level) { AnalyzeTableColumns(statement, level, listing); });
  if (showsTree) out.Add(listing.tree.GetText());
  out.Add(u"\r\nTables:\r\n", listing.tables.Text());
  out.Add(u"Fields:\r\n", listing.fields.Text());
}

void RenameTable(Session& session, TextView sql, TextView oldName, TextView newName, Lines& out) {
  const SplitName from(oldName), to(newName);
  BareTableRenamer bareNames(from, to);
  Rewrite(session, sql, from, to, out, [&](TCustomSqlStatement& statement, int level) {
    for (TLzTable* table : statement.GetTables()) RenameTableAndQualifiers(*table, from, to);
    if (TLzTable* target = UnlistedTarget(statement)) RenameTableAndQualifiers(*target, from, to);
    if (level == 0) statement.Iterate(bareNames);
  });
}

void RenameColumn(Session& session, TextView sql, TextView oldName, TextView newName, Lines& out) {
  const SplitName from(oldName), to(newName);
  Rewrite(session, sql, from, to, out,
          [&](TCustomSqlStatement& statement, int) { RenameColumns(statement, from, to); });
}

}  // namespace vorantis::demo

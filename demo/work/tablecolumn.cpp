#include "demo/work/tablecolumn.h"

#include <algorithm>

#include "demo/work/enumnames.h"
#include "driver/model/selectstatement.h"

namespace vorantis::demo {
namespace {

/// A statement, then those inside it, with how deep each one stands.
void ForEachStatement(TCustomSqlStatement& statement, const std::function<void(TCustomSqlStatement&, int)>& visit,
                      int level = 0) {
  visit(statement, level);
  for (TLz_Node* child : statement.ChildNodes()) {
    if (auto* nested = dynamic_cast<TCustomSqlStatement*>(child)) ForEachStatement(*nested, visit, level + 1);
  }
}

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
  const Text indent(level, u' ');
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
  /// Without a prefix of its own it takes any.
  bool Names(TextView otherPrefix, TextView otherLast) const {
    return SameTextIgnoreCase(last, otherLast) && (prefix.empty() || SameTextIgnoreCase(prefix, otherPrefix));
  }

  TextView whole, last, prefix;
};

void RenameTableAndQualifiers(TLzTable& table, const SplitName& from, const SplitName& to) {
  if (!table.GetNameToken() || !from.Names(table.GetPrefix(), table.GetName())) return;
  const bool changesSchema = !from.prefix.empty();
  table.GetNameToken()->SetText(to.last);
  if (changesSchema) table.ChangeExtras().PrefixText = to.prefix.empty() ? u" " : to.prefix;
  if (table.IsCteReference()) table.Cte->NameNode->SetAsText(to.whole);

  for (const TLzField* field : table.Fields) {
    if (field->QualifiedByAlias() || !SameTextIgnoreCase(field->GetTableQualifier(), from.last)) continue;
    TLz_Attr& name = *field->NameAttr();
    name.Roles(true).Table->SetText(to.last);
    if (changesSchema && name.Roles(true).Schema) name.SetAsText(Concat(to.whole, u".", field->GetColumnName()));
  }
}

/// A quoted name stays quoted: in brackets where the dialect has them, else as it was.
void SetColumnTokenText(TSourceToken& token, TextView name) {
  const TextView old = token.GetText();
  if (BareName(old) == old) return token.SetText(name);
  const bool hasBrackets = token.DbVendor() == DbVMssql || token.DbVendor() == DbVAccess;
  token.SetText(hasBrackets ? Concat(u"[", name, u"]") : old.front() + Text(name) + old.back());
}

/// The queries around a derived table see a column under its own name, unless it has an alias.
void RenameWithReferences(const TLzField& field, TextView name) {
  SetColumnTokenText(*field.GetColumnToken(), name);
  if (field.AliasClause) return;
  for (const TLzField* reference : field.ReferencingFields) {
    const bool isStillOld = !SameName(reference->GetColumnName(), name);  // a recursive WITH leads back to itself
    if (isStillOld) RenameWithReferences(*reference, name);
  }
}

void RenameColumnOf(TLzTable& table, const SplitName& from, const SplitName& to) {
  if (!IsInDatabase(table)) return;
  for (const TLzField* field : table.Fields) {
    if (!field->GetColumnToken()) continue;
    if (from.Names(table.GetFullName(), BareName(field->GetColumnName()))) RenameWithReferences(*field, to.last);
  }
}

Text FormatSqlForVendor(const Text& sql, TDbVendor vendor) {
  TVorantisParser parser(vendor);
  parser.SqlText().SetText(sql);
  return parser.PrettyPrint() == 0 ? parser.FormattedSqlText.Text() : sql;
}

/// Changes every table of a script, and writes its statements formatted.
void ChangeTables(Session& session, TextView sql, Lines& out, const std::function<void(TLzTable&)>& change) {
  TVorantisParser& parser = session.ParserFor(sql);
  if (Parse(parser, out) != 0) return;
  for (const auto& statement : parser.SqlStatements) {
    ForEachStatement(*statement, [&](TCustomSqlStatement& part, int) {
      for (TLzTable* table : part.GetTables()) change(*table);
      const bool isListed = std::ranges::count(part.GetTables(), part.TargetTable) > 0;  // not in ALTER TABLE
      if (part.TargetTable && !isListed) change(*part.TargetTable);
    });
    out.Add(FormatSqlForVendor(TerminatedText(*statement), parser.DbVendor));
  }
}

}  // namespace

void ListTablesAndColumns(Session& session, TextView sql, bool showsTree, Lines& out) {
  TVorantisParser& parser = session.ParserFor(sql);
  if (Parse(parser, out) != 0) return;
  Listing listing;
  for (const auto& statement : parser.SqlStatements) {
    ForEachStatement(*statement,
                     [&](TCustomSqlStatement& part, int level) { AnalyzeTableColumns(part, level, listing); });
  }
  if (showsTree) out.Add(listing.tree.GetText());
  out.Add(u"\r\nTables:\r\n", listing.tables.Text());
  out.Add(u"Fields:\r\n", listing.fields.Text());
}

void RenameTable(Session& session, TextView sql, TextView oldName, TextView newName, Lines& out) {
  const SplitName from(oldName), to(newName);
  ChangeTables(session, sql, out, [&](TLzTable& table) { RenameTableAndQualifiers(table, from, to); });
}

void RenameColumn(Session& session, TextView sql, TextView oldName, TextView newName, Lines& out) {
  const SplitName from(oldName), to(newName);
  ChangeTables(session, sql, out, [&](TLzTable& table) { RenameColumnOf(table, from, to); });
}

}  // namespace vorantis::demo

/*
 * Makes the nodes from which the examples build SQL, and compares the text that comes out with the
 * expected one. The parts share one owner, and larger ones are made by calling smaller ones, as a
 * reference clause calls Name for its table and its columns. Expect gathers built and expected
 * texts in step, Result compares the two as a whole, and FormattedResult first sends the built
 * text through the parser. So the calls of Expect come first and one for the result comes last.
 */
#include "demo/work/buildsql/example.h"

#include "driver/vorantisparser.h"

namespace vorantis::demo {
namespace {

// Zero from PrettyPrint means success. On failure the SQL comes back unformatted behind the
// messages, and the "pp error:" in front makes the later comparison fail.
Text FormatBuiltSql(const Text& sql, TDbVendor vendor) {
  TVorantisParser parser(vendor);
  parser.SqlText().Add(sql);
  if (parser.PrettyPrint() == 0) return parser.FormattedSqlText.Text();
  return Concat(u"pp error:", LineBreak, parser.ErrorMessages(), LineBreak, sql);
}

}  // namespace

// --- Parts -----------------------------------------------------------------------------------------------------------

TLz_Attr* Example::Name(TextView text) {
  auto* name = New<TLz_Attr>();
  name->FirstPartToken = Token(text);
  return name;
}

TLzField* Example::Field(TextView name, TextView prefix) {
  auto* field = New<TLzField>();
  field->ChangeTexts().FieldNameText = name;
  field->SetFieldPrefix(prefix);
  return field;
}

TLzField* Example::Field(TSelectSqlStatement* subquery) {
  auto* field = New<TLzField>();
  field->SetSubQuery(subquery);
  return field;
}

TLzTable* Example::Table(TextView name, TextView prefix) {
  auto* table = New<TLzTable>();
  table->ChangeExtras().NameText = name;
  table->ChangeExtras().PrefixText = prefix;
  return table;
}

TLzTable* Example::Table(TSelectSqlStatement* subquery) {
  auto* table = New<TLzTable>();
  table->SetSubQuery(subquery);
  return table;
}

TLzJoin* Example::From(TLzTable* table) {
  auto* join = New<TLzJoin>();
  join->SetTable(table);
  return join;
}

TSelectSqlStatement* Example::Query(TextList fields, TextView table) {
  // Not through New, as this constructor wants the vendor too.
  auto* query = new TSelectSqlStatement(vendor_, &owner_);
  for (const TextView name : fields) query->GetFields().Add(Field(name));
  if (!table.empty()) query->JoinList.Add(From(Table(table)));
  return query;
}

TSelectSqlStatement* Example::Subquery(TextList fields, TextView table) {
  TSelectSqlStatement* query = Query(fields, table);
  query->ParenthesisCount = 1;
  return query;
}

TLzField* Example::Column(TextView name, TextView type) {
  auto* definition = New<TLzColumnDef>();
  definition->ColumnNameToken = Token(name);
  if (!type.empty()) definition->DataType = WithText<TLz_TypeName>(type);
  auto* field = New<TLzField>();
  field->SetColumnDef(definition);
  return field;
}

TLzConstraint* Example::ColumnConstraint(TLzConstraintKind kind) {
  auto* constraint = New<TLzConstraint>();
  constraint->ConstraintKind = kind;
  return constraint;
}

TLzConstraint* Example::TableConstraint(TLzConstraintKind kind, TextView columns) {
  TLzConstraint* constraint = ColumnConstraint(kind);
  constraint->IsTableConstraint = true;
  constraint->GetColumns().SetAsText(columns);
  return constraint;
}

TLzConstraintRefClause* Example::References(TextView table, TextList columns) {
  auto* clause = New<TLzConstraintRefClause>();
  clause->RefTable = Name(table);
  for (const TextView name : columns) {
    auto* column = New<TLzConstraintColumn>();
    column->ColumnName = Name(name);
    clause->Columns().Add(column);
  }
  return clause;
}

// --- Results ---------------------------------------------------------------------------------------------------------

void Example::Expect(TextView text, TextView expected) {
  // The line break in front keeps the texts apart, and Result ignores it.
  built_ += Concat(LineBreak, text);
  expected_.Add(expected);
}

Built Example::Result(TextView complaint, TextView alarm) const {
  // All texts are compared as one, so a single wrong one brings back the whole lot. f3=1 and f3 =1
  // count as equal.
  if (SameTextIgnoreWhitespace(built_, expected_.GetText())) return {built_, true};
  return {Concat(alarm, built_, LineBreak, complaint, LineBreak, expected_.GetText(), LineBreak), false};
}

Built Example::FormattedResult(TextView complaint) {
  // Replaces the built text, so call it once and last. The expected text is not formatted: the
  // formatter may change blanks and case only, or the two differ.
  built_ = FormatBuiltSql(built_, vendor_);
  return Result(complaint);
}

}  // namespace vorantis::demo

/*
 * Keeps one item of a select list, SET list or table definition and writes it back, either as it
 * was read or with texts that a caller has set. The setters go through SetValue, which keeps
 * FieldKind and the value in step, since the typed getters choose their cast by that kind. Texts
 * of a caller sit in a side record: writtenParts and textParts weave them into the output, and
 * GetFieldName, GetFieldPrefix and GetFieldAlias look there before they turn to the value.
 * SelectListParts must register its shifts before it writes the items, because each field asks for
 * its own shift while it is written.
 */
#include "driver/model/fields.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "driver/lzexpression.h"
#include "driver/model/samename.h"
#include "driver/model/selectstatement.h"
#include "driver/model/subqueries.h"
#include "nodes/alias.h"
#include "nodes/columns.h"
#include "nodes/phrases.h"
#include "nodes/tokenspan.h"

namespace vorantis {

TLzField::~TLzField() { ReferencingFields.Free(*this); }

void TLzField::SetAsText(std::u16string_view text) { TLz_Node::SetAsText(AsItem(text, *this)); }

TLzCustomExpression* TLzField::Expression() const {
  return FieldKind == fdExpression ? As<TLzCustomExpression>(Value()) : nullptr;
}
TSelectSqlStatement* TLzField::SubQuery() const {
  return FieldKind == fdSubquery ? As<TSelectSqlStatement>(Value()) : nullptr;
}
// Gives nullptr also for a column that is only named: that one has a token and no node, so
// GetColumnToken and textParts go on to value_.token().
TLzColumnDef* TLzField::ColumnDef() const { return FieldKind == fdColumn ? As<TLzColumnDef>(Value()) : nullptr; }
void TLzField::SetExpression(TLzCustomExpression* expression) { SetValue(fdExpression, expression); }
void TLzField::SetSubQuery(TSelectSqlStatement* query) { SetValue(fdSubquery, query); }
void TLzField::SetColumnDef(TLzColumnDef* definition) { SetValue(fdColumn, definition); }

void TLzField::parts(Parts& p) {
  p.phrase(Value(), [&] { writtenParts(p); });
}

void TLzField::writtenParts(Parts& p) {
  const FieldTexts& texts = Texts();
  const int shift = p.shiftOf(*this);
  if (shift && ColumnDef()) p.shift(*ColumnDef(), shift);
  if (!p.takesTexts() || texts == FieldTexts()) {
    if (!value_) return;
    p.kw(value_.token()).child(Value());
  } else if (texts.FieldNameText.empty() || !Trim(texts.FieldNameText).empty()) {
    textParts(p);
  } else {
    // A FieldNameText of nothing but blanks takes away the whole field, alias included. An empty
    // one means that no text is set.
    return;
  }
  if (!AliasClause && texts.AliasText.empty()) return;
  // The shift comes from SelectListParts: with 4, five blanks stand before the alias.
  if (shift) p.space(1 + shift);
  p.tag(u"fieldalias", [&] { AliasParts(p, AliasClause, texts.AliasText, texts.AliasHasAs); });
}

/// The value with the texts that stand in for parts of it.
void TLzField::textParts(Parts& p) {
  const auto& [name, prefix, alias, hasAs] = Texts();
  // A prefix without a name text changes only a plain name; an expression, a subquery or a
  // definition is then written from its value.
  if (name.empty() && (prefix.empty() || !NameAttr())) {
    p.kw(value_.token()).child(Value());
  } else if (NameAttr()) {
    NameAttr()->PartsWith(p, prefix, name);
  } else if (ColumnDef()) {
    ColumnDef()->PartsNamed(p, name);
  } else {
    // With FieldNameText c, SELECT total = a + b becomes total = c: the left side and the operator
    // stay, and the text takes the place of the right side alone.
    if (const TLzCustomExpression* assignment = Assignment()) {
      p.child(assignment->LeftOperand).op(assignment->OperatorToken, u"=");
    }
    TLz_Node* const value = NamedValue();
    TSourceToken* const word = value_.token();  // a column that is only named
    p.inPlaceOf(value ? value->StartToken() : word, value ? value->EndToken() : word);
    if (!Trim(prefix).empty()) p.literal(prefix).kw(nullptr, u".");
    p.literal(name);
  }
}

/// SELECT total = a + b, SELECT @total = a + b. Other dialects compare the two, and an item of SET is one as a whole.
const TLzCustomExpression* TLzField::Assignment() const {
  const TLzCustomExpression* e = OwnerLocation == elUpdateSetList ? nullptr : Expression();
  if (!e || e->OpType != Expr_Assign || e->HasOverride() || !e->LeftOperand || !e->RightOperand) return nullptr;
  const auto dialect = static_cast<TDbVendor>(e->DbVendor);
  return IsReadAsMssql(dialect) || dialect == DbVMysql ? e : nullptr;
}

TLz_Node* TLzField::NamedValue() const { return Assignment() ? Assignment()->RightOperand : Value(); }

std::u16string TLzField::XmlTag() const {
  // Indexed by TLzFieldKind, so the order must follow that enum: fdName prints as column, fdColumn
  // as definition.
  constexpr std::u16string_view kKinds[] = {u"unknown", u"column", u"expression", u"subquery", u"definition"};
  return (std::u16string(u"field fieldtype=\"") += EntryOf(kKinds, FieldKind)) += u'"';
}

void TLzField::SetFieldAlias(std::u16string_view text) {
  if (TSourceToken* name = AliasClause ? nullptr : GetAliasToken()) {  // alias = expression
    // A blank alias makes SELECT a + b of SELECT total = a + b: the right side becomes the whole
    // value, as the name on the left cannot go alone.
    if (Trim(text).empty()) return SetValue(fdExpression, Expression()->RightOperand);
    name->SetText(text);
  } else {
    // An empty text takes back an earlier one, after which GetFieldAlias reads the alias clause
    // again.
    ChangeTexts().AliasText = text;
  }
}

void TLzField::SetAliasHasAs(bool hasAs) { (AliasClause ? AliasClause->HasAs : ChangeTexts().AliasHasAs) = hasAs; }

TSourceToken* TLzField::GetColumnToken() const {
  if (const TLz_Attr* name = NameAttr()) return name->GetNameToken();
  if (const TLzColumnDef* column = ColumnDef()) return column->ColumnNameToken;
  return value_.token();
}

std::u16string TLzField::GetColumnName() const { return std::u16string(TextOfToken(GetColumnToken())); }

std::u16string TLzField::GetFieldName() {
  if (!Texts().FieldNameText.empty()) return Texts().FieldNameText;
  // An expression has no column token, so its text is the name; for total = a + b that
  // Assignment() accepts, this is a + b without the alias.
  if (GetColumnToken()) return GetColumnName();
  return TextOfNode(NamedValue());
}

TSourceToken* TLzField::GetAliasToken() const {
  if (AliasClause) return AliasClause->AliasNameToken;
  const TLzCustomExpression* value = Expression();
  if (!value || value->OpType != Expr_Assign) return nullptr;
  const TLzCustomExpression* left = AsExpression(value->LeftOperand);
  if (!left || left->OpType != Expr_Attr) return nullptr;
  TSourceToken* name = As<TLz_Attr>(left->LeftOperand)->GetNameToken();
  // The shape name = value is not enough, as a comparison has it too; only a name marked
  // lokFieldAlias counts as an alias.
  return name && name->ObjectKind == lokFieldAlias ? name : nullptr;
}

std::u16string TLzField::GetFieldAlias() const {
  if (!Texts().AliasText.empty()) return Texts().AliasText;
  if (AliasClause) return AliasClause->GetAliasText();
  return std::u16string(TextOfToken(GetAliasToken()));
}

std::u16string TLzField::GetFieldPrefix() const {
  if (!Texts().PrefixText.empty()) return Texts().PrefixText;
  return NameAttr() ? NameAttr()->GetQualifierText() : std::u16string();
}

std::u16string TLzField::GetTableQualifier() const {
  // Reads the parsed name alone: a text from SetFieldPrefix shows in GetFieldPrefix, but not here.
  return std::u16string(NameAttr() ? TextOfToken(NameAttr()->Roles(true).Table) : u"");
}

std::u16string TLzField::GetSchemaQualifier() const {
  return std::u16string(NameAttr() ? TextOfToken(NameAttr()->Roles(true).Schema) : u"");
}

bool TLzField::QualifiedByAlias() const {
  // False as long as the field is not bound to a table. Bound to emp in FROM emp e, e.id gives
  // true and emp.id false.
  const TSourceToken* alias = Table ? Table->GetAliasToken() : nullptr;
  const TSourceToken* qualifier = NameAttr() ? NameAttr()->Roles(true).Table : nullptr;
  return alias && qualifier && SameName(SourceText(alias), SourceText(qualifier));
}

void TLzFieldList::parts(Parts& p) {
  if (IsRow) return TLzModelList::parts(p);
  SelectListParts(p, *this);
}

ListStyle ClauseList(const Parts& p, uint8_t wrapped) {
  const uint8_t comma = p.writesText() ? p.breaks().comma : GlobalFmtOpt.ClauseListCommaLineBreak;
  return {.wrapped = wrapped, .comma = comma, .inColumn = p.isPrinted()};
}

ListStyle CountedList(const Parts& p, uint8_t wrapped) {
  ListStyle style = ClauseList(p, wrapped);
  style.counts = p.isLaidOut();
  return style;
}

void SelectListParts(Parts& p, TLzFieldList& fields) {
  const ListStyle style = CountedList(p, GlobalFmtOpt.SelectListStyle);
  if (p.isPretty() && GlobalFmtOpt.AlignAliasInSelectList && style.isStacked()) {
    // One blank after the widest item; a comma at the end of its line belongs to it.
    const bool endsInComma = style.comma == cbAfter;
    // Where the value of an item ends on its line. With an alias clause the comma follows the
    // alias, so it is not counted here, and the last item has none. A negative width counts as 0
    // and so cannot widen the column.
    const auto widthOf = [&](const TLzField* field) {
      const int width = p.widthOf(field->Value());
      const int start = field == *fields.begin() ? 0 : style.commaWidth();
      return width < 0 ? 0 : start + width + (!field->AliasClause && endsInComma && field != *(fields.end() - 1));
    };
    int widest = 0;
    for (const TLzField* field : fields) widest = std::max(widest, widthOf(field));
    for (const TLzField* field : fields) {
      // Where commaWidth() is 0, the values a and total have widths 1 and 5, so the alias of a
      // moves by 4 and that of total by 0. An alias that exists only as a text has no clause and
      // is not moved.
      if (field->AliasClause && p.widthOf(field->Value()) >= 0) p.shift(*field, widest - widthOf(field));
    }
  }
  p.items(&fields, style).kw(fields.TrailingToken);
}

}  // namespace vorantis

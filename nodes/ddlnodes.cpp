/*
 * Writes the shared pieces of DDL statements: the element list of a table with its parentheses,
 * option lists, and the index and view clauses. TableElements() sets the parentheses and line
 * breaks by the global format options and leaves the elements to ElementParts(), which aligns the
 * datatypes first and then writes separators and elements. Tokens from the source are passed along
 * with a default text, so nodes built without a source can be written as well.
 */
#include "nodes/ddlnodes.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "nodes/columns.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

bool IsConstraint(const TLz_Node* element) { return Is<TLzConstraint>(element); }

/// Some dialects take a constraint without a comma before it. False for the first element of the source.
bool FollowsElement(TLz_Node& constraint) {
  const TSourceToken* before = constraint.StartToken()->NextSolidToken(-1);
  // "(" and ADD come before the first element of CREATE TABLE and of ALTER TABLE .. ADD.
  return !IsWord(before, u"(") && !IsWord(before, u"add");
}

void AlignDatatypes(Parts& p, const TLz_List& elements, ListStyle style) {
  // Elements after the first start behind a comma. With a comma width of 2, the names id and name
  // end at 2 and 2 + 4, so the widest is 6; the shifts are then 6 and 4, and both datatypes begin
  // in the same column.
  const auto startOf = [&](TLzItem item) { return item.node() == elements.begin()->node() ? 0 : style.commaWidth(); };
  int widest = 0;
  for (TLzItem item : elements) {
    const TSourceToken* name = IsConstraint(item.node()) ? nullptr : item.node()->StartToken();
    if (name) widest = std::max(widest, startOf(item) + static_cast<int>(name->GetText().size()));
  }
  for (TLzItem item : elements) {
    if (!IsConstraint(item.node())) p.shift(*item.node(), widest - startOf(item));
  }
}

}  // namespace

void ElementParts(Parts& p, TLz_List* elements, bool mayLackComma) {
  if (!elements) return;
  ListStyle columns = ListStyle::Generic();
  columns.inColumn = p.isPrinted();
  // Constraints are stacked even where the columns are not.
  const ListStyle constraints = p.ifPrinted(ListStyle::Stacked(), {lsStacked, columns.comma});
  if (p.isPretty() && columns.isStacked()) AlignDatatypes(p, *elements, columns);
  p.hang([&] {
    // Counts written elements rather than positions, so an omitted first element leaves no stray
    // separator. At the second one written it is 2, which makes the separator's index 0.
    int written = 0;
    for (TLzItem item : *elements) {
      TLz_Node* element = item.node();
      if (p.omits(element)) continue;
      if (written++) {
        const ListStyle style = IsConstraint(element) ? constraints : columns;
        const bool lacksComma =
            IsConstraint(element) && (SourceOf(*element).First ? FollowsElement(*element) : mayLackComma);
        p.separator(element->SeparatorToken, lacksComma ? u"" : u",", style, written - 2);
      }
      // The permission covers only the first constraint; later ones without a source get their
      // comma.
      if (IsConstraint(element)) mayLackComma = false;
      p.child(element);
    }
  });
}

void TableElements(Parts& p, TSourceToken* open, TLz_List* elements, TSourceToken* close, TSourceToken* trailingComma,
                   bool mayLackComma) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const bool opensLine = p.isLaidOut() && o.CreateTableLeftParenInNewLine;
  if (opensLine) p.line(o.CreateTableLeftParenIndent);
  if (p.isPrinted()) p.space();
  p.kw(open, u"(").printedLine(kPrintedIndent);
  if (p.isLaidOut() && o.CreateTableItemInNewLine) {
    // If "(" has its own line and items are not measured from the margin, its indent and its own
    // width of 1 are added: an IndentSize of 2 and a parenthesis indent of 2 give 5.
    const bool fromParen = opensLine && !o.CreateTableItemIndentFromMargin;
    p.line(o.IndentSize + (fromParen ? o.CreateTableLeftParenIndent + 1 : 0));
  }
  ElementParts(p, elements, mayLackComma);
  p.kw(trailingComma);
  if (p.isLaidOut() && o.CreateTableRightParenInNewLine) p.line(o.CreateTableRightParenIndent);
  p.kw(close, u")");
}

void OptionLines(Parts& p, TLz_List* options) {
  // The list's own tokens 0 and 1 are its parentheses.
  if (options) p.kw(options->NodeToken(0)).list(options, Stacked(p)).kw(options->NodeToken(1));
}

void DefinerParts(Parts& p, const TLz_DummyNode& definer) {
  p.kw(definer.Token1).op(definer.Token2).kw(definer.Token3);
  // Glued on both sides, so that user@host stays one word.
  if (definer.Token4) p.glue().kw(definer.Token4).glue().kw(definer.Token5);
}

void TLz_CreateIndexOption_With::parts(Parts& p) {
  p.kw(WithToken);
  // The layout below reads Token1 to Token3 of each option directly instead of writing it as a
  // child, so lists with overrides go the general way.
  if (!p.isPretty() || !OptionList || HasOverrides(*OptionList)) return OptionLines(p, OptionList);
  p.space().kw(OptionList->NodeToken(0)).hang([&] {
    for (TLzItem item : *OptionList) {
      const auto* option = item.as<TLz_DummyNode>();
      if (option->SeparatorToken) p.separator(option->SeparatorToken, u",", ListStyle::Stacked(), 0);
      p.kw(option->Token1).op(option->Token2).kw(option->Token3);
    }
  });
  p.kw(OptionList->NodeToken(1));
}

void TLz_CreateIndexOption_On::parts(Parts& p) {
  p.kw(OnToken, u"on").kw(DefaultToken).kw(FileGroupToken).kw(SchemeToken);
  ClosedUpList(p, ColumnList);
}

void TLz_CreateIndexOption_Include::parts(Parts& p) {
  p.kw(IncludeToken, u"include");
  ClosedUpList(p, ColumnList, 1);
}

void TLz_CreateViewAttribute::parts(Parts& p) { p.kw(WithToken, u"with").list(AttributeList, ClosedUp(p)); }

TMssqlStorageKind TLz_MssqlOnFileGroupClause::Kind() const {
  // The order decides when several fields are set: a lock name comes before a scheme, and a scheme
  // before a file group. With none of them the clause means DEFAULT.
  return LockNameToken ? lockByName : SchemeNode ? onScheme : FileGroupNode ? onFileGroup : onDefault;
}

void TLz_MssqlOnFileGroupClause::parts(Parts& p) {
  switch (Kind()) {
    case onFileGroup:
      p.kw(OnToken, u"on").child(FileGroupNode);
      break;
    case onDefault:
      p.kw(OnToken, u"on").kw(DefaultToken, u"default");
      break;
    case onScheme:
      p.kw(OnToken, u"on").child(SchemeNode).kw(LeftParen, u"(").child(ColumnNode).kw(RightParen, u")");
      break;
    case lockByName:
      p.kw(LockToken, u"lock").kw(LockNameToken);
  }
}

void TLz_CreateIndexOption_Where::parts(Parts& p) { p.kw(WhereToken).child(FilterCondition); }

void TLz_CreateIndexOption::parts(Parts& p) {
  for (int i = 0; i < Options.Count(); ++i) {
    // The first option stays on the current line; each further one starts a new line.
    if (i) p.line();
    p.child(Options[i]);
  }
}

}  // namespace vorantis

/*
 * Writes the column and constraint lists of table definitions, and two smaller pieces of DDL text,
 * to the Parts sink. ElementParts does the main work: it picks a list style for columns and one
 * for constraints, then settles the comma before each element. TableElements puts parentheses and
 * line breaks around it through EnclosedElements, which takes the opening back when the elements
 * write nothing. The layout follows GlobalFmtOpt and the output mode that p reports.
 */
#include "nodes/ddlparts.h"

#include "core/lzfmtopt.h"
#include "nodes/columns.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

bool IsConstraint(const TLz_Node* element) { return Is<TLzConstraint>(element); }

/// Some dialects take a constraint without a comma before it. False for the first element of the source.
bool FollowsElement(TLz_Node& constraint) {
  // ADD opens a list just as a parenthesis does: in ADD CONSTRAINT c .. nothing comes before the
  // constraint.
  const TSourceToken* before = constraint.StartToken()->NextSolidToken(-1);
  return !IsWord(before, u"(") && !IsWord(before, u"add");
}

// The width of a name is the length of the first token's text: id gives 2, customer_id gives 11. A
// constraint gives 0, as it has no column name for a datatype to line up behind.
int NameWidthOf(TLz_Node* element) {
  return IsConstraint(element) ? 0 : static_cast<int>(TextOfToken(element->StartToken()).size());
}

}  // namespace

void ElementParts(Parts& p, TLz_List* elements) {
  if (!elements) return;
  if (elements->HasOverride()) {
    p.list(elements);
    return;
  }
  ListStyle columns = ListStyle::Generic();
  columns.inColumn = p.isPrinted();
  const ListStyle constraints = p.ifPrinted(ListStyle::Stacked(), {lsStacked, columns.comma});
  if (p.isPretty() && columns.isStacked()) AlignBehind(p, *elements, columns, NameWidthOf);
  p.hang([&] {
    // Counts what has been written, not the position in the list, so an element that writes
    // nothing leaves no stray comma. With three written elements the separators get the indexes 0
    // and 1.
    int written = 0;
    for (TLzItem item : *elements) {
      TLz_Node* element = item.node();
      const auto comma = [&] {
        if (!written) return;
        const ListStyle style = IsConstraint(element) ? constraints : columns;
        // The source is tested first, since FollowsElement reads the tokens before the constraint.
        // A constraint without source tokens therefore gets its comma.
        const bool lacksComma = IsConstraint(element) && SourceOf(*element).First && FollowsElement(*element);
        p.separator(element->SeparatorToken, lacksComma ? u"" : u",", style, written - 1);
      };
      written += p.listItem(comma, [&] { p.child(element); });
    }
  });
}

void TableElements(Parts& p, TSourceToken* open, TLz_List* elements, TSourceToken* close, TSourceToken* trailingComma) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const auto opening = [&] {
    const bool startsLine = p.isLaidOut() && o.CreateTableLeftParenInNewLine;
    if (startsLine) p.line(o.CreateTableLeftParenIndent);
    if (p.isPrinted()) p.space();
    p.kw(open, u"(").printedLine(kPrintedIndent);
    if (p.isLaidOut() && o.CreateTableItemInNewLine) {
      const bool fromParen = startsLine && !o.CreateTableItemIndentFromMargin;
      // The extra 1 steps over the parenthesis itself. With IndentSize 2 and a parenthesis
      // indented by 4, items start at 2 + 4 + 1 = 7, or at 2 when measured from the margin.
      p.line(o.IndentSize + (fromParen ? o.CreateTableLeftParenIndent + 1 : 0));
    }
  };
  EnclosedElements(p, elements, opening, [&] {
    p.kw(trailingComma);
    if (p.isLaidOut() && o.CreateTableRightParenInNewLine) p.line(o.CreateTableRightParenIndent);
    p.kw(close, u")");
  });
}

void OptionLines(Parts& p, TLz_List* options) {
  if (options)
    p.phrase(options, [&] { p.kw(options->NodeToken(0)).list(options, Stacked(p)).kw(options->NodeToken(1)); });
}

void DefinerParts(Parts& p, TLz_DummyNode& definer) {
  p.within(&definer, [&] {
    p.kw(definer.Token1).op(definer.Token2).kw(definer.Token3);
    // Glue on both sides of Token4 keeps user@host in one piece. Token5 is written only together
    // with Token4.
    if (definer.Token4) p.glue().kw(definer.Token4).glue().kw(definer.Token5);
  });
}

}  // namespace vorantis

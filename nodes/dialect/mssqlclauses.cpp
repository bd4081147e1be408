/*
 * Writes SQL Server clauses in source order: table hints, FOR XML, COMPUTE, OUTPUT, the WHEN
 * branches of MERGE and the arguments of EXECUTE. Optional parts are nested in the phrase of the
 * node they belong to. Where the analysis has made field lists, they are written instead of the
 * raw ones. OUTPUT and MERGE lists stay on one line in text output and follow GlobalFmtOpt
 * otherwise.
 */
#include "nodes/dialect/mssqlclauses.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

/// A list that is one line in text, and laid out by an option of its own.
ListStyle LaidOut(const Parts& p, uint8_t style, uint8_t comma) {
  return p.writesText() ? ListStyle::Inline() : ListStyle{style, comma};
}

/// What the analysis has made of a list, until then the list itself.
TLz_List* Analysed(TLz_List* fields, TLz_List* raw) { return fields ? fields : raw; }

}  // namespace

// --- Queries -------------------------------------------------------------------------------------------------------

void _TMssqlTableHintItem::parts(Parts& p) {
  p.kw(HintToken).phrase(
      IndexList, [&] { p.kw(IndexToken).kw(IndexLeftParen).list(IndexList).kw(IndexRightParen).kw(EqualsToken); });
  p.kw(IndexValueToken);
}

void _TMssqlTableHints::parts(Parts& p) {  // with or without commas between them
  p.list(HintList, {.separator = spBlank});
}

void _TMssqlForXmlClause::parts(Parts& p) {
  p.kw(RawToken).kw(AutoToken).kw(ExplicitToken).kw(PathToken).kw(LeftParen).kw(ElementNameToken).kw(RightParen);
  // No comma is added between directives here, because each holder brings its own.
  p.each(DirectiveList, {.goesOn = true}, [&](TLzItem directive) {
    if (!p.isPretty()) p.space();
    p.child(directive.node());
  });
}

void _TMssqlForClause::parts(Parts& p) {
  p.phrase(ForXmlClause, [&] { p.kw(ForToken).kw(BrowseToken).kw(XmlToken).child(ForXmlClause); });
}

void TLz_MssqlCompute::parts(Parts& p) {
  p.phrase(AggregateList, [&] {
    p.kw(NodeToken(0), u"compute");
    EachOf<TLz_DummyNode>(p, AggregateList, ListStyle::Inline(), [&](const TLz_DummyNode& aggregate) {
      p.phrase(aggregate.Node1, [&] {
        // The glue keeps the function name against its parenthesis, as in SUM(a).
        if (aggregate.Token1) p.kw(aggregate.Token1).glue();
        p.kw(aggregate.NodeToken(0), u"(").child(aggregate.Node1).kw(aggregate.NodeToken(1), u")");
      });
    });
    p.phrase(ByList, [&] { p.kw(NodeToken(1)).list(ByList); });
  });
}

void TLz_MssqlComputeClause::parts(Parts& p) { LineByLine(p, ComputeList); }

// --- INSERT, UPDATE, DELETE, MERGE ---------------------------------------------------------------------------------

void _TMssqlOutputClauseSelectItem::parts(Parts& p) {
  // The alias is part of the expression's phrase, so it is not written as a piece of its own.
  p.phrase(Expression, [&] { p.child(Expression).child(AliasClause); });
}

void TMssqlOutputClause::parts(Parts& p) {
  const ListStyle items = LaidOut(p, GlobalFmtOpt.GenericListStyle, GlobalFmtOpt.GenericListCommaLineBreak);
  // Both OUTPUT keywords go through here, so they are padded alike. A shift of 0 means that
  // nothing is to be aligned, and the keyword is written plainly.
  const auto output = [&](TSourceToken* keyword) -> Parts& {
    const int width = p.shiftOf(*this);
    return width ? p.clauseWord(keyword, {}, width, GlobalFmtOpt.KeywordAlign) : p.kw(keyword);
  };
  // The form with INTO comes first, and a line break follows it only when a second OUTPUT is
  // there.
  if (OutputIntoToken)
    p.phrase(OutputIntoList, [&] {
      output(OutputIntoToken).list(OutputIntoList, items);
      if (!p.writesText()) p.line();
      p.phrase(IntoTarget, [&] {
        p.kw(IntoToken).child(IntoTarget);
        // The column list is nested in the target's phrase, since it names columns of that target.
        p.phrase(IntoColumnList, [&] { p.kw(IntoLeftParen).list(IntoColumnList).kw(IntoRightParen); });
      });
      if (OutputToken) p.line();
    });
  p.phrase(OutputList, [&] { output(OutputToken).list(OutputList, items); });
}

void _TMssqlMergeMatchClause::parts(Parts& p) {
  TLz_List* const assigned = MatchedAction ? MatchedAction->List1() : nullptr;  // of UPDATE
  // Only an action with a first list, as in UPDATE SET, ties the whole branch to that list. DELETE
  // and the NOT MATCHED branches pass nullptr here and handle their lists further down.
  p.phrase(assigned ? Analysed(UpdateSetFields, assigned) : nullptr, [&] {
    p.kw(WhenToken).kw(NotToken).kw(MatchedToken).kw(ByToken).kw(TargetToken).kw(SourceToken);
    p.phrase(Condition, [&] { p.kw(AndToken).child(Condition); }).kw(ThenToken);

    const TLzFmtOpt& o = GlobalFmtOpt;
    const int indent = p.writesText() ? 0 : o.IndentSize;
    // The three lists differ in how they wrap, each by its own option, but share the comma
    // placement of clause lists.
    const auto items = [&](TLz_List* fields, TLz_List* raw, uint8_t wrapped) {
      ListStyle style = LaidOut(p, wrapped, o.ClauseListCommaLineBreak);
      style.counts = p.isLaidOut();
      p.list(Analysed(fields, raw), style);
    };
    if (TLz_DummyNode* a = MatchedAction) {
      p.line(indent).kw(a->Token1).kw(a->Token2);
      items(UpdateSetFields, a->List1(), o.UpdateSetListStyle);
    } else if ((a = NotMatchedAction)) {
      // For INSERT (a, b) VALUES (1, 2), Token1 is INSERT, Token2 and Token3 enclose the columns,
      // Token4 is VALUES, and Token5 and Token6 enclose the values. The column parentheses are in
      // the phrase of the column list, so they belong to it and not to INSERT.
      p.line(indent).kw(a->Token1).phrase(Analysed(InsertColumnFields, a->List1()), [&] {
        p.kw(a->Token2);
        items(InsertColumnFields, a->List1(), o.InsertColumnListStyle);
        p.kw(a->Token3);
      });
      // VALUES starts a line of its own; without Token4 no empty line is opened.
      if (a->Token4) p.line(indent);
      p.kw(a->Token4).kw(a->Token5);
      items(InsertValueFields, a->List2(), o.InsertValueListStyle);
      p.kw(a->Token6);
    }
  });
}

void TLz_MssqlExecParam::parts(Parts& p) {
  p.phrase(ValueNode, [&] {
    if (ParamNameToken) {
      const int name = static_cast<int>(ParamNameToken->GetText().size());
      // Pads the name so that the equals signs of the arguments line up. With a shift of 8, @id (3
      // characters) gets 5 + 1 = 6 spaces; a name longer than the shift, or a shift of 0, still
      // gets one.
      p.kw(ParamNameToken).space(std::max(p.shiftOf(*this) - name, 0) + 1).kw(EqualsToken, u"=").space();
    }
    p.child(ValueNode).kw(OptionToken);
  });
}

}  // namespace vorantis

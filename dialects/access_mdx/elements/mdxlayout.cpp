// Where the lines of MDX break.
#include "core/lzfmtopt.h"
#include "dialects/access_mdx/elements/mdxqueries.h"
#include "dialects/access_mdx/elements/mdxsessioncube.h"
#include "dialects/access_mdx/elements/spanlayout.h"

namespace vorantis {

using mdx::SpanLayout;

// --- Expressions -----------------------------------------------------------------------------------------------------

void _TMdxFunctionNode::layOut(SpanLayout& out) {
  out.Glue(OpenParenToken);
  // A missing list has width 0, so f() takes this branch. Short arguments are still handed over
  // one by one, but the closing parenthesis gets no line of its own.
  if (MdxFitsOnOneLine(ArgumentList)) {
    for (TLzItem argument : ItemsOf(ArgumentList)) out.Flush(argument.node());
  } else {
    out.Stack(ArgumentList).ClosingLine(CloseParenToken);
  }
}

// Neither a tuple nor a set stores its closing bracket, so the last token of the span stands for
// it. This relies on the span ending exactly there.
void _TMdxTupleNode::layOut(SpanLayout& out) { out.Stack(ItemList).ClosingLine(EndToken()); }

void _TMdxSetNode::layOut(SpanLayout& out) { out.Stack(ItemList).ClosingLine(EndToken()); }

void _TMdxCaseNode::layOut(SpanLayout& out) {
  out.Stack(WhenList).Line(ElseToken, GlobalFmtOpt.IndentSize).ClosingLine(EndKeywordToken);
}

// --- Queries ---------------------------------------------------------------------------------------------------------

void _TMdxWithMemberNode::layOut(SpanLayout& out) { out.Below(ValueExpr, GlobalFmtOpt.IndentSize); }

void _TMdxWithSetNode::layOut(SpanLayout& out) { out.Hang(ValueExpr); }

void _TMdxAxisNode::layOut(SpanLayout& out) { out.Flush(AxisExpr); }

void _TMdxWhereNode::layOut(SpanLayout& out) { out.Hang(Condition); }

void _TMdxSelectNode::layOut(SpanLayout& out) {
  // Without WITH, the query opens with SELECT, which then needs no break before it.
  if (WithToken) out.Stack(WithList).Line(SelectToken);
  out.Stack(AxisList).Line(FromToken).Hang(SubSelectNode).Below(WhereNode, 0);
}

void _TMdxDrillthroughNode::layOut(SpanLayout& out) { out.Below(SelectNode, 0).Line(ReturnToken).Stack(ReturnList); }

// --- Scripts ---------------------------------------------------------------------------------------------------------

void _TMdxCreateMemberNode::layOut(SpanLayout& out) { out.Flush(MemberDefinition, GlobalFmtOpt.IndentSize); }

void _TMdxCreateSubCubeNode::layOut(SpanLayout& out) { out.Below(SelectNode, GlobalFmtOpt.IndentSize); }

/// An empty line follows the head, and every item but a scope. An expression stays on one line.
void _TMdxScopeNode::layOut(SpanLayout& out) {
  // A single subcube stays in the line of SCOPE; several are stacked.
  if (CountOf(SubcubeList) == 1) {
    out.Flush(SubcubeList->Items(0).node());
  } else {
    out.Stack(SubcubeList);
  }
  // Holds the breaks due before the next item or END. For an expression, a scope and another
  // expression they are 2, 2 and 1, then 2 before END. An empty body leaves 2 for END.
  int breaks = 2;
  for (TLzItem item : ItemsOf(BodyList)) {
    TLz_Node* node = item.node();
    // Scopes and queries are passed as nodes because they have breaks of their own. An expression
    // passes only its first token, so its layOut() is not asked for here, however long it is.
    if (Is<_TMdxScopeNode>(node) || Is<_TMdxSelectNode>(node)) {
      out.Below(node, GlobalFmtOpt.IndentSize, breaks);
    } else {
      out.Line(node->StartToken(), GlobalFmtOpt.IndentSize, breaks);
    }
    // Set after the item is placed, since it describes the gap behind this item, not the one
    // before it.
    breaks = Is<_TMdxScopeNode>(node) ? 1 : 2;
  }
  out.ClosingLine(EndKeywordToken, breaks);
}

// --- Session cubes ---------------------------------------------------------------------------------------------------

void _TMdxGroupNode::layOut(SpanLayout& out) { out.Stack(MemberList); }

void _TMdxDimContentNode::layOut(SpanLayout& out) { out.Stack(ItemList).ClosingLine(CloseParenToken); }

void _TMdxDimensionNode::layOut(SpanLayout& out) { out.Below(ContentNode, 0); }

void _TMdxCreateSessionCubeNode::layOut(SpanLayout& out) { out.Line(FromToken).Stack(ContentList); }

}  // namespace vorantis

/*
 * Analyses and writes the LOOP forms and FORALL. One class serves all the loops: LoopKind picks
 * the words of the head, and the body and closing words are shared. In both statements the index
 * is declared between the analysis of the head and that of the repeated statements.
 */
#include "dialects/oracle/plsql/statements/loops.h"

#include <algorithm>

#include "core/lzfmtopt.h"

namespace vorantis {

void TLzPlsql_LoopStmt::AnalyzeParts() {
  AnalyzeValue(Condition);
  AnalyzeValue(LowerBound);
  AnalyzeValue(UpperBound);
  AnalyzeValue(CursorArguments);
  AnalyzeSql(Query);
  // The bounds and the query come before this because they cannot refer to the index; the body
  // comes after because it can.
  DeclareName(SourceText(IndexToken));
  plsql::Analyze(Body, this);
}

/// What stands before LOOP.
void TLzPlsql_LoopStmt::headParts(Parts& p) {
  if (LoopKind == plkBasic) return;
  p.kw(NodeToken(0), LoopKind == plkWhile ? u"while" : u"for").condition(Condition);
  if (LoopKind == plkWhile) return;
  p.kw(IndexToken).kw(NodeToken(1), u"in").child(Query).child(CursorName);
  switch (LoopKind) {
    case plkRange:
    case plkReverseRange:
      if (IsReverse()) p.kw(NodeToken(2), u"reverse");
      // REVERSE is own token 2 and moves the dots to 3: FOR, IN, REVERSE, ".." against FOR, IN,
      // "..".
      plsql::DotsParts(p.child(LowerBound), NodeToken(IsReverse() ? 3 : 2));
      p.child(UpperBound);
      break;
    case plkQuery:
      if (p.writesText()) p.line();
      break;
    case plkCursorCall:
      p.glue().kw(NodeToken(2), u"(").list(CursorArguments).kw(NodeToken(3), u")");
      break;
    default:
      break;
  }
}

void TLzPlsql_LoopStmt::statementParts(Parts& p) {
  // Counted from the end, since the head varies. FOR i IN 1 .. 3 LOOP .. END LOOP has six own
  // tokens, so LOOP is at 3; a basic loop has three, so it is at 0.
  const int loop = std::max(NodeTokens().Count() - 3, 0);  // LOOP, END, LOOP
  headParts(p);
  plsql::SectionParts(p.kw(NodeToken(loop), u"loop"), Body, StatementIndent(p));
  p.closingLine(StatementIndent(p)).kw(NodeToken(loop + 1), u"end").kw(NodeToken(loop + 2), u"loop");
}

void TLzPlsql_ForallStmt::AnalyzeParts() {
  plsql::Analyze(Bounds, this);
  DeclareName(SourceText(IndexToken));
  if (DmlStatement) DmlStatement->Analyze(this);
}

void TLzPlsql_ForallStmt::statementParts(Parts& p) {
  p.kw(NodeToken(0), u"forall").kw(IndexToken).kw(NodeToken(1), u"in").child(Bounds).kw(SaveToken).kw(ExceptionsToken);
  p.line(GlobalFmtOpt.IndentSize).child(DmlStatement);
}

}  // namespace vorantis

/*
 * Writes the DB2 clauses of CREATE TABLE and ALTER TABLE from the tokens each node owns and the
 * child nodes between them. Option lists go through OptionLines, so they are laid out like those
 * of other dialects.
 */
#include "nodes/dialect/db2nodes.h"

#include "nodes/ddlparts.h"
#include "nodes/phrases.h"

namespace vorantis {

void TLz_Db2OrganizeBy::parts(Parts& p) {
  // Without key specifications this is the dimension form, which needs no split of its tokens.
  if (!KeySpecList) return SpanParts(p, *this, {DimensionList});
  constexpr int kWords = 4;  // ORGANIZE BY KEY SEQUENCE
  // The list stands in the middle of the node's own tokens: the first four come before it, and
  // those from index 4 on after it.
  p.tokens(*this, 0, kWords);
  OptionLines(p, KeySpecList);
  p.tokens(*this, kWords);
}

void TLz_Db2CreateTablePartition::parts(Parts& p) { SpanParts(p, *this, {ColumnList}); }

void TLz_Db2MaterializedQueryTableOptions::parts(Parts& p) {
  SpanParts(p, *this, {OptimizationOption, MaintainedByOption});
}

void TLz_Db2CreateTableOptions::parts(Parts& p) {
  p.tokens(*this);
  OptionLines(p, OptionList);
}

void TLz_Db2GeneratedColumnSpec::parts(Parts& p) {
  p.phrase(Value(),  // DEFAULT 1, AS (a + 1)
           [&] { EnclosedList(p.tokens(*this).child(Value()).kw(CloseParen), IdentityOptions); });
}

void TLz_Db2ColumnAlteration::parts(Parts& p) {
  // One operand is written, and the order of the tests decides which: a datatype goes before a
  // generated specification, and that before a bare expression.
  TLz_Node* operand = NewDatatype ? NewDatatype : GeneratedSpec ? GeneratedSpec : GenerationExpr;
  if (!operand) return TLzSimpleNode::parts(p);
  p.tokens(*this).child(operand);
  // The node's last token stands behind the expression, so it has to be written after the child.
  if (GenerationExpr) p.kw(EndToken());
}

}  // namespace vorantis

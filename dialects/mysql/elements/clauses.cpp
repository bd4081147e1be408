/*
 * Passes the tokens and children of MySQL-only clauses to Parts in the order in which the SQL has
 * them.
 */
#include "dialects/mysql/elements/clauses.h"

#include "core/parts.h"

namespace vorantis {

void _TMySQLCastTypename::parts(Parts& p) {
  p.kw(SignToken).kw(TypeToken);
  // Parentheses depend on the length and the comma on the scale: DECIMAL(10, 2) takes both
  // branches, CHAR(10) only the outer one.
  if (LengthToken) {
    p.glue().kw(LeftParenToken, u"(").kw(LengthToken);
    if (ScaleToken) p.separator(CommaToken, u",", ListStyle::Inline(), 0).kw(ScaleToken);
    p.kw(RightParenToken, u")");
  }
  if (CharsetNameToken) p.kw(CharsetToken, u"charset").kw(CharsetNameToken);
}

void _TMySQLIndexHint::parts(Parts& p) {
  p.phrase(IndexList, [&] {
    p.kw(HintToken).kw(IndexToken).child(ForClause);
    if (p.writesText()) p.glue();
    p.kw(LeftParenToken, u"(").list(IndexList).kw(RightParenToken, u")");
  });
}

void _TMySQLSelectHints::parts(Parts& p) { p.list(HintList, {.separator = spBlank}); }

}  // namespace vorantis

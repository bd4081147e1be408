#include "dialects/oracle/plsql/statements/types.h"

#include "core/lzfmtopt.h"
#include "nodes/tokenspan.h"

namespace vorantis {

std::u16string TLzPlsql_TypeDefStmt::ObjectName() const { return TextOfNode(TypeName); }

Parts& TLzPlsql_TypeDefStmt::nameParts(Parts& p) {
  return p.child(CreateClause).kw(TypeToken).kw(BodyToken).child(TypeName).kw(OidToken).kw(OidValueToken);
}

void TLzPlSql_TableTypeDef_IndexBy::parts(Parts& p) {
  p.phrase(KeyType, [&] { p.kw(IndexToken).kw(ByToken).child(KeyType); });
}

void TLzPlsql_TableTypeDefStmt::statementParts(Parts& p) {
  nameParts(p);
  if (p.isLaidOut()) p.line(GlobalFmtOpt.IndentSize);
  p.kw(IsToken).tokens(*this).child(ElementType).child(NotNullNode).child(IndexByClause);
}

void TLzPlsql_VarrayTypeDefStmt::statementParts(Parts& p) {
  const int words = ArrayForm == afVaryingArray ? 2 : 1;
  nameParts(p).kw(IsToken).tokens(*this, 0, words).glue().kw(NodeToken(words)).kw(SizeLimitToken);
  p.tokens(*this, words + 1).child(ElementType).child(NotNullNode);
}

void TLzPlsql_RecordTypeDefStmt::AnalyzeParts() { plsql::AnalyzeEach(Fields, this); }

void TLzPlsql_RecordTypeDefStmt::statementParts(Parts& p) {
  nameParts(p).kw(IsToken).kw(NodeToken(0));
  plsql::EnclosedDeclarationParts(p, NodeToken(1), Fields, NodeToken(2), {lsStacked, cbAfter});
}

}  // namespace vorantis

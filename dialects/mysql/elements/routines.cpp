#include "dialects/mysql/elements/routines.h"

#include "core/parts.h"

namespace vorantis {
namespace {

int WidthOfMode(const TLz_MySQLFuncParam& parameter) {
  return parameter.ModeToken ? static_cast<int>(parameter.ModeToken->GetText().size()) + 1 : 0;
}

}  // namespace

int TLz_MySQLFuncParam::WidthOfHead(TLz_Node* node) {
  const auto* parameter = AsIf<TLz_MySQLFuncParam>(node);
  if (!parameter || !parameter->NameToken) return 0;
  return WidthOfMode(*parameter) + static_cast<int>(parameter->NameToken->GetText().size());
}

void TLz_MySQLFuncParam::parts(Parts& p) {
  p.kw(ModeToken).clauseWord(NameToken, {}, p.shiftOf(*this) - WidthOfMode(*this)).child(DataType);
}

}  // namespace vorantis

#include "nodes/datatypes.h"

#include "core/lzbasetype.h"
#include "nodes/phrases.h"

namespace vorantis {

void TLz_TypeName::SetName(TSourceToken* token, uint8_t kind) {
  NameToken = token;
  DataTypeKind = kind;
  if (token) token->ObjectKind = lokDatatype;
}

void TLz_TypeName::parts(Parts& p) {
  if (HasRange()) {
    TokenRun(p, StartToken(), EndToken());
  } else {
    p.kw(NameToken);
  }
  p.tokens(*this);
}

}  // namespace vorantis

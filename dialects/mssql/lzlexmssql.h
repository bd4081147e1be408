// SQL Server's scanner, which reads generic scripts too.
#pragma once

#include "driver/lzlexlib.h"

namespace vorantis {

class TLzLexerMssql final : public TLzCustomLexer {
 public:
  using TLzCustomLexer::TLzCustomLexer;

  int FindKeyword(std::u16string_view word) const override;

 private:
  int yylex(TSourceToken& token) override;
  int Character(TSourceToken& token);
  int Quoted(TSourceToken& token, size_t quote);
  int Name(TSourceToken& token);
  int Signs(TSourceToken& token);
  int Variable(TSourceToken& token);
  int Number(TSourceToken& token);
  int Dollar(TSourceToken& token);
  int Operator(TSourceToken& token);
};

}  // namespace vorantis

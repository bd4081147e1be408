// What the scanners of MS Access and MDX read alike.
#pragma once

#include "dialects/common/lexer.h"

namespace vorantis {

class TLzAccessMdxLexer : public TLzDialectLexer {
 protected:
  using TLzDialectLexer::TLzDialectLexer;

  /// 'text', N'text' or "name"; {} when none of them begins here.
  Lexeme QuotedText(const char16_t* start);

 private:
  Lexeme String(const char16_t* quote);
};

}  // namespace vorantis

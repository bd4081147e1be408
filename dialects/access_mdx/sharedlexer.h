// What the scanners of MS Access and MDX read alike.
#pragma once

#include "driver/lzlexlib.h"

namespace vorantis {

class TLzAccessMdxLexer : public TLzCustomLexer {
 protected:
  using TLzCustomLexer::TLzCustomLexer;

  /// 'text', N'text' or "name"; {} when none of them begins here.
  Lexeme QuotedText(const char16_t* start);
  /// Behind the blanks that may stand inside a comparison: a < = b
  static const char16_t* SecondSign(const char16_t* first);

 private:
  Lexeme String(const char16_t* quote);
};

}  // namespace vorantis

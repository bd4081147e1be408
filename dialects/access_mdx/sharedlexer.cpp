#include "dialects/access_mdx/sharedlexer.h"

#include <algorithm>

namespace vorantis {

Lexeme TLzAccessMdxLexer::QuotedText(const char16_t* start) {
  if (*start == u'"') return Quoted(start, u'"', TC_IDENTIFIER, tkDoubleQuotedName);
  if (*start == u'N' && start[1] == u'\'') return String(start + 1);
  if (*start != u'\'') return {};
  return start[1] == u'\\' && start[2] == u'\'' ? Lexeme{start + 3, TC_STRING, tkString} : String(start);
}

/// Behind plain text a backslash takes the next character: 'it\'s'. Anywhere else it begins a path, in which none has a
/// meaning: '\\server\share\'.
Lexeme TLzAccessMdxLexer::String(const char16_t* quote) {
  bool isPlain = false;
  for (const char16_t* at = quote + 1; at < End();) {
    const char16_t c = *at++;
    if (c == u'\'') {
      if (*at != u'\'') return {SkipLines(quote, at), TC_STRING, tkString};
      ++at;
    } else if (c == u'\\') {
      at = isPlain ? at + 1 : std::find(at, End(), u'\'');
    }
    isPlain = c != u'\'' && c != u'\\' && c != u'\n';
  }
  return OpenText();
}

}  // namespace vorantis

// An odd quote turns a script inside out: what looks like SQL behind it is text, and what looks like a literal is SQL.
#pragma once

#include "core/token.h"

namespace vorantis {

/// Of a statement.
enum class Quotes {
  kNone,
  kPaired,  ///< each quoted text stands apart from the words around it
  kOpen,    ///< the same, but the last never ends
  kOdd      ///< one touches a word: 'the owner's mail'
};
Quotes QuotesIn(const TSourceTokenList& statement);

/// The last token is a quoted text, and a word goes on behind its quote.
bool EndsInsideWord(const TSourceToken& last);

}  // namespace vorantis

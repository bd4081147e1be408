// Where statements end in scripts that give each a terminator, although the ";" inside a routine end nothing.
#pragma once

#include "driver/runtime/landmarks.h"

namespace vorantis {

/// Passes the terminators of a script in their order. They have to be among its landmarks, which are made WithStarts.
class Terminators {
 public:
  explicit Terminators(const TokenLandmarks& landmarks) : next_(landmarks.begin()), end_(landmarks.end()) {}
  /// No earlier token is asked for afterwards.
  void PassTo(const TSourceToken& first);
  /// The first one from the token on, or the last token before a routine or the end of the script. Passes to the token.
  const TSourceToken& From(const TSourceToken& first);

 private:
  TokenLandmarks::Iterator next_, end_;
};

/// A delimiter ends every statement. This is the ";" that ends one with a body.
enum class Ending : uint8_t {
  kCounted,    ///< the first outside BEGIN .. END, IF .. END IF and their like
  kDelimiter,  ///< none
};

/// The terminator of the statement with a body that begins with the token, or the last solid token of the script.
/// `isCommand` knows the lines for the client program: a body that is still open ends with the ";" before one.
const TSourceToken& EndOfBody(const TSourceToken& first, Ending ending, bool (*isCommand)(const TSourceToken& first));

}  // namespace vorantis

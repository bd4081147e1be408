// Formatted text on its way out: the lines, and where each token stands in them.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/layout.h"
#include "core/textlines.h"
#include "core/token.h"

namespace vorantis {

/// What has been written for a token.
struct OutputToken {
  const TSourceToken* token;
  size_t start, end;
};

/// A text that somebody else has made of some tokens, and where they stand in it.
struct MarkedText {
  std::u16string text;
  std::vector<OutputToken> tokens;

  std::u16string_view TextOf(const OutputToken& token) const {
    return std::u16string_view(text).substr(token.start, token.end - token.start);
  }
};

/// A statement, as programs that hold SQL see it.
struct HostStatement {
  enum Kind : uint8_t {
    kSql,      ///< without its terminator
    kRoutine,  ///< CREATE PROCEDURE .. END;
    kBlock,    ///< BEGIN .. END;
    kCommand   ///< of a client program: no SQL
  };
  Kind kind;
  int first, last;  ///< places of its first and last solid token in the script
};

/// A line break inside a token is part of the line on which the token begins.
struct OutputText : TextLines {
  // Only for formats that tell them apart.
  std::vector<OutputToken> tokens;
  std::vector<HostStatement> statements;
};

/// Solid tokens and comments, but for those that are left out.
inline bool IsWritten(const TSourceToken& token) { return !token.IsBlank() && !(token.Marks & tmLeftOut); }
/// A literal or a quoted name.
bool IsData(const TSourceToken& token);

/// Writes stretches of a script. Each stretch starts a line.
class TokenWriter {
 public:
  /// For the tokens of a script; marksTokens: the text is to tell where they stand.
  TokenWriter(const TSourceTokenList& tokens, bool marksTokens);

  /// Solid tokens and comments, with the gaps that the layout has put between them and the case that the options ask.
  void WriteLaidOut(const TSourceTokenList& list, int first, int last);
  /// Everything from the first printed token on as it stands in the source. `mayMove`: to a line of its own, where some
  /// texts would become a command.
  void WriteVerbatim(const TSourceTokenList& list, int first, int last, bool mayMove);
  /// The text in place of its tokens. What stands before them is written as it is laid out, what follows as it stands.
  void WriteMarked(const TSourceTokenList& list, int first, int last, const MarkedText& marked);
  /// Everything as it stands in the source, `cased` with the case that the options ask.
  void WriteSource(const TSourceTokenList& list, int first, int last, bool cased);
  /// Where the text ends.
  struct Place {
    size_t size, lines, tokens;
    const TSourceToken* before;
  };
  Place End() const { return {size_, out_.lineEnds.size(), out_.tokens.size(), before_}; }
  /// Whether one of the lines written since may be wider than the options or the dialect want it.
  bool HasLongLineSince(const Place& place) const;
  /// Takes back what was written since.
  void GoBackTo(const Place& place);
  /// The text with its last line ended.
  OutputText Finish();

 private:
  void WriteGap(const TSourceToken& token, bool startsLine);
  void WriteBlanks(std::u16string_view text);
  void WriteToken(const TSourceToken& token, bool cased);
  void WriteText(const TSourceToken& token, bool cased);
  void WriteComment(const TSourceToken& comment);
  int Column() const;
  std::u16string_view LastLine() const;
  void StartLine(Gap gap);
  void EndLine();
  void Write(std::u16string_view text) { text.copy(Extend(text.size()), text.size()); }
  /// Adds so many blanks, and answers the first for the caller to write over.
  char16_t* Extend(size_t n) {
    constexpr size_t kAhead = 4096;
    if (size_ + n > out_.text.size()) out_.text.resize(size_ + n + kAhead, u' ');
    return out_.text.data() + std::exchange(size_, size_ + n);
  }

  OutputText out_;
  size_t size_ = 0;                       // of what is written: until Finish the text goes on with blanks
  const TSourceToken* before_ = nullptr;  // the printed token written last
  bool marksTokens_;
};

/// Puts its number before each line.
OutputText NumberLines(const OutputText& plain);

}  // namespace vorantis

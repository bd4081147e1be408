// Text whose lines are known.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace vorantis {

/// Lines, each ended by CR LF. A line may hold other line breaks, those of a literal or a comment.
struct TextLines {
  std::u16string text;
  std::vector<size_t> lineEnds;  ///< places of the CR LF that end the lines

  size_t LineStart(size_t line) const { return line ? lineEnds[line - 1] + 2 : 0; }
  std::u16string_view Line(size_t line) const {
    return std::u16string_view(text).substr(LineStart(line), lineEnds[line] - LineStart(line));
  }
  void EndLine() {
    lineEnds.push_back(text.size());
    (text += u'\r') += u'\n';
  }
  void AddLine(std::u16string_view line) {
    text += line;
    EndLine();
  }
};

}  // namespace vorantis

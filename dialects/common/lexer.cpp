#include "dialects/common/lexer.h"

#include <algorithm>

#include "core/text.h"
#include "core/tokentext.h"

namespace vorantis {
namespace {

/// Reads the words of a line.
class Words {
 public:
  explicit Words(const char16_t* at) : at_(at) {}
  /// The next word, or sign.
  std::u16string_view Take() {
    while (IsBlank(*at_)) ++at_;
    const char16_t* const start = at_;
    while (IsWordChar(*at_)) ++at_;
    at_ += at_ == start && *at_ && !IsLineBreakChar(*at_);
    return {start, at_};
  }
  std::u16string_view TakeOnAnyLine() {
    while (IsBlankOrBreak(*at_)) ++at_;
    return Take();
  }
  const char16_t* At() const { return at_; }

 private:
  const char16_t* at_;
};

/// A block, and no column with this name: no sign follows, and up to its first ";" no parenthesis closes that stands
/// open above.
bool OpensBlock(const char16_t* at) {
  while (IsBlankOrBreak(*at)) ++at;
  if (!kLetters(*at) && *at != u'<' && *at != u':' && *at != u'"' && !OpensComment(at)) return false;
  if (IsAnyOf(Words(at).Take(), {u"as", u"from"})) return false;
  constexpr int kFarthest = 4000;
  int depth = 0;
  for (int i = 0; i < kFarthest && depth >= 0 && at[i] && at[i] != u';'; ++i) {
    depth += (at[i] == u'(') - (at[i] == u')');
  }
  return depth >= 0;
}

/// PROCEDURE p IS, <<main>>: they have the block below.
bool OpensBody(std::u16string_view line) {
  return line.ends_with(u">>") || IsAnyOf(line.substr(line.find_last_of(u" \t") + 1), {u"as", u"is"});
}

/// No name is due behind the line: unlike ON, above COMMIT PRESERVE ROWS, and `select id,` above a column that is
/// called COMMIT. Nobody gives a table this alias.
bool MayEndStatement(const TLzCustomLexer& lexer, std::u16string_view line) {
  static constexpr CharSet demandsOperand(u",(.=<>+-|");
  const std::u16string_view last = line.substr(line.find_last_of(u" \t") + 1);
  return !line.empty() && !demandsOperand(line.back()) && !DemandsOperand(lexer.FindKeyword(last)) &&
         !IsAnyOf(last, {u"as", u"column", u"distinct", u"is", u"on", u"set"});
}

/// Nothing more stands in the line, nor in the next one.
bool EndsParagraph(Words words) {
  if (!words.Take().empty()) return false;
  const char16_t* next = words.At();
  while (IsBlankOrBreak(*next)) ++next;
  return !*next || std::count(words.At(), next, u'\n') > 1;
}

/// commit; with the line to itself, behind an empty line, without an indent or where no name is due
bool EndsTransaction(const TLzCustomLexer& lexer, std::u16string_view above, bool isApart, Words words) {
  const std::u16string_view next = words.Take();
  if (next == u";" && isApart) return true;
  return (next.empty() || next == u";") && MayEndStatement(lexer, CodeOf(above));
}

/// An empty line, or one with a comment.
bool IsApart(std::u16string_view above, int breaks) {
  return breaks > 1 || Trim(above).starts_with(u"--") || above.ends_with(u"*/");
}

}  // namespace

/// CREATE OR REPLACE PACKAGE BODY p, CREATE DEFINER = a@b PROCEDURE p; but not GRANT .. CREATE PROCEDURE, CREATE VIEW
bool TLzDialectLexer::CreatesRoutine(const char16_t* next) {
  Words words(next);
  if (!IsLetter(*next, u'c') || !IsAnyOf(words.Take(), {u"create"})) return false;
  std::u16string_view word = words.Take();
  while (IsAnyOf(word, {u"or", u"replace", u"editionable", u"noneditionable"})) word = words.TakeOnAnyLine();
  if (IsAnyOf(word, {u"definer"})) {
    while (!word.empty() && !IsAnyOf(word, {u"procedure", u"function", u"trigger", u"event"})) word = words.Take();
  }
  if (!IsAnyOf(word, {u"procedure", u"function", u"trigger", u"package", u"type", u"event"})) return false;
  word = words.Take();
  return !word.empty() && !IsAnyOf(word, {u",", u";", u")", u"-", u"/", u"to", u"on", u"by", u"from"});
}

bool TLzDialectLexer::EndsPlainStatement(std::u16string_view above, int breaks, const char16_t* next) const {
  static constexpr CharSet isInitial(u"bcdrBCDR");
  if (!isInitial(*next)) return false;
  Words words(next);
  const std::u16string_view first = words.Take();
  const bool isIndented = !IsLineBreakChar(next[-1]);
  if (IsAnyOf(first, {u"commit", u"rollback"})) {
    const bool isParagraph = breaks > 1 && EndsParagraph(words);
    return isParagraph || EndsTransaction(*this, above, breaks > 1 || !isIndented, words);
  }
  if (IsAnyOf(first, {u"begin", u"declare"})) {
    const char16_t* const behind = words.At();
    const bool isAlone = words.Take().empty() && !isIndented && !OpensBody(CodeOf(above));
    return (isAlone || IsApart(above, breaks)) && OpensBlock(behind);
  }
  return CreatesRoutine(next) && !SameTextIgnoreCase(CodeOf(above), u"show");
}

}  // namespace vorantis

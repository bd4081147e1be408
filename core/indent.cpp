#include <algorithm>

#include "core/lzfmtopt.h"
#include "core/text.h"

namespace vorantis {
namespace {

constexpr size_t npos = std::u16string_view::npos;

constexpr bool IsBlank(char16_t c) { return c == u' ' || c == u'\t'; }

/// Finds what belongs together in SQL text, as far as line breaks can stand in it.
class SqlText {
 public:
  SqlText(std::u16string_view text, TDbVendor vendor) : text_(text), vendor_(vendor) {}

  /// End of the literal or quoted name that begins at i; i when none does.
  size_t EndOfQuoted(size_t i) const {
    const char16_t open = text_[i];
    if (open != u'\'' && open != u'"' && open != u'`' && open != u'[') return i;
    if (IsOracleQuote(i)) return EndOfOracleQuote(i);
    const char16_t close = open == u'[' ? u']' : open;
    const bool backslashEscapes = vendor_ == DbVMysql && open != u'`';
    for (++i; i < text_.size(); ++i) {
      if (text_[i] == u'\\' && backslashEscapes) {
        ++i;
      } else if (text_[i] == close) {
        if (!At(i + 1, close)) return i + 1;
        ++i;  // a doubled one is data
      }
    }
    return text_.size();
  }

  /// End of the comment that begins at i; i when none does.
  size_t EndOfComment(size_t i) const {
    if ((text_[i] == u'-' && At(i + 1, u'-')) || (text_[i] == u'#' && vendor_ == DbVMysql)) {
      return std::min(text_.find_first_of(LineBreak, i), text_.size());
    }
    if (text_[i] != u'/' || !At(i + 1, u'*')) return i;
    const bool nests = vendor_ == DbVMssql || vendor_ == DbVGeneric;
    int depth = 1;
    for (i += 2; i < text_.size() && depth > 0; ++i) {
      if (text_[i] == u'*' && At(i + 1, u'/')) {
        --depth, ++i;
      } else if (nests && text_[i] == u'/' && At(i + 1, u'*')) {
        ++depth, ++i;
      }
    }
    return std::min(i, text_.size());
  }

 private:
  bool At(size_t i, char16_t c) const { return i < text_.size() && text_[i] == c; }

  /// q'[it's]'
  bool IsOracleQuote(size_t i) const {
    return vendor_ == DbVOracle && text_[i] == u'\'' && i > 0 && (text_[i - 1] == u'q' || text_[i - 1] == u'Q') &&
           i + 1 < text_.size();
  }
  size_t EndOfOracleQuote(size_t i) const {
    constexpr std::u16string_view open = u"([{<", close = u")]}>";
    const size_t pair = open.find(text_[i + 1]);
    const char16_t end[] = {pair == npos ? text_[i + 1] : close[pair], u'\''};
    const size_t found = text_.find(end, i + 2, 2);
    return found == npos ? text_.size() : found + 2;
  }

  std::u16string_view text_;
  TDbVendor vendor_;
};

/// With a scan, the lines that begin inside its literals stay as they are. n is negative for a move to the left.
std::u16string Indent(std::u16string_view text, int n, const SqlText* sql) {
  std::u16string result;
  result.reserve(text.size() + text.size() / 4);
  size_t start = 0;  // of the line
  size_t dataEnd = 0, commentEnd = 0;
  int shift = 0;
  bool fits = true;
  const auto copyLine = [&](size_t end) {
    while (end > std::max(start, dataEnd) && IsBlank(text[end - 1])) --end;
    if (end == start) return;
    int column = shift;
    if (const int tab = std::max(1, GlobalFmtOpt.TabSize);
        shift < 0 || (GlobalFmtOpt.UseTabs && GlobalFmtOpt.TabSize > 0)) {
      for (; IsBlank(text[start]); ++start) column += text[start] == u' ' ? 1 : tab - (column - shift) % tab;
    }
    fits = fits && column >= 0;
    AppendIndent(result, column);
    result += text.substr(start, end - start);
  };

  for (size_t i = 0; i < text.size();) {
    if (IsLineBreakChar(text[i])) {
      copyLine(i);
      result += text[i++];
      start = i;
      shift = n;
      continue;
    }
    if (sql && i >= commentEnd) {
      commentEnd = sql->EndOfComment(i);
      if (const size_t end = sql->EndOfQuoted(i); commentEnd == i && end > i) {
        i = dataEnd = end;
        continue;
      }
    }
    ++i;
  }
  copyLine(text.size());
  return fits ? result : std::u16string(text);
}

}  // namespace

void AppendIndent(std::u16string& text, int columns) {
  columns = std::max(columns, 0);
  if (GlobalFmtOpt.UseTabs && GlobalFmtOpt.TabSize > 0) {
    text.append(columns / GlobalFmtOpt.TabSize, u'\t');
    columns %= GlobalFmtOpt.TabSize;
  }
  text.append(columns, u' ');
}

std::u16string IndentLines(std::u16string_view text, int n, TDbVendor vendor) {
  const SqlText sql(text, vendor);
  return Indent(text, std::max(n, 0), &sql);
}

std::u16string OutdentLines(std::u16string_view text, int n, TDbVendor vendor) {
  const SqlText sql(text, vendor);
  return Indent(text, -n, &sql);
}

std::u16string IndentAllLines(std::u16string_view text, int n) { return Indent(text, std::max(n, 0), nullptr); }

}  // namespace vorantis

#include "core/text.h"
#include "dialects/mssql/splitter.h"

namespace vorantis {
namespace {

/// A word or a comment.
bool CanBegin(std::u16string_view section) {
  const char16_t c = section[0];
  return ((c | 32) >= u'a' && (c | 32) <= u'z') || section.starts_with(u"--") || section.starts_with(u"/*");
}

}  // namespace

/// Behind GO, the end of a batch, or else behind a line that ends in ";".
TScriptCut FindMssqlCut(std::u16string_view script, size_t from, size_t to) {
  size_t behindStatement = script.npos;
  const std::u16string_view window = script.substr(0, to);
  for (size_t lineEnd, next; (lineEnd = window.find(u'\n', from)) != window.npos; from = next) {
    next = script.find_first_not_of(LineBreak, lineEnd);
    if (next == script.npos) break;
    if (!CanBegin(script.substr(next))) continue;
    const std::u16string_view line = Trim(script.substr(from, lineEnd - from));
    if (SameTextIgnoreCase(line, u"go")) return {next, true};
    if (behindStatement == script.npos && line.ends_with(u';')) behindStatement = next;
  }
  return {behindStatement, false};
}

}  // namespace vorantis

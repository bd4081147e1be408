#include "core/text.h"
#include "dialects/mssql/splitter.h"

namespace vorantis {
namespace {

bool IsLetter(char16_t c) { return (c | 32) >= u'a' && (c | 32) <= u'z'; }

}  // namespace

/// Behind GO, the end of a batch, or else behind a line that ends in ";".
TScriptCut FindMssqlCut(std::u16string_view script, size_t from, size_t to) {
  size_t behindStatement = script.npos;
  for (size_t lineEnd; (lineEnd = script.find(u'\n', from)) < to; from = lineEnd + 1) {
    const size_t next = lineEnd + 1;
    if (next == script.size() || !IsLetter(script[next])) continue;
    const std::u16string_view line = Trim(script.substr(from, lineEnd - from));
    if (SameTextIgnoreCase(line, u"go")) return {next, true};
    if (behindStatement == script.npos && line.ends_with(u';')) behindStatement = next;
  }
  return {behindStatement, false};
}

}  // namespace vorantis

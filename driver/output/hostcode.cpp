#include <unicode/utf16.h>

#include <charconv>

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "driver/output/formats.h"

namespace vorantis {
namespace {

enum Language { kCsharp, kVb, kJava, kCpp, kPascal, kPhp };

struct HostFormat {
  Language language;
  size_t longestLiteral = SIZE_MAX;   ///< in characters; compilers have limits
  std::u16string_view pieceEnd = {};  ///< ends a literal that goes on in the next
};
constexpr HostFormat kFormats[] = {  // by output format, from 1 on
    {kCsharp}, {kCsharp}, {kVb, 900, u"\""}, {kVb}, {kJava}, {kJava}, {kCpp, 1000, u"\");"}, {kPascal, 250, u"' +"},
    {kPhp}};

void AppendNumber(std::u16string& out, char16_t value, int base, size_t width) {
  char digits[8];
  const size_t size = std::to_chars(digits, digits + sizeof digits, unsigned{value}, base).ptr - digits;
  out.append(width > size ? width - size : 0, u'0').append(digits, digits + size);
}

bool IsControl(char16_t c) { return c < u' ' || c == 0x7F; }
bool IsUnicodeLineBreak(char16_t c) { return c == 0x85 || c == 0x2028 || c == 0x2029; }
/// Quotes that end a literal in Visual Basic just as the ASCII one does.
bool IsVbQuote(char16_t c) { return c == 0x201C || c == 0x201D || c == 0xFF02; }

void EscapeVb(std::u16string& out, char16_t c) {
  if (IsControl(c) || IsUnicodeLineBreak(c) || IsVbQuote(c)) {
    out += u"\" & ChrW(";
    AppendNumber(out, c, 10, 1);
    out += u") & \"";
  } else {
    out.append(c == u'"' ? 2 : 1, c);
  }
}

void EscapePascal(std::u16string& out, char16_t c) {
  if (IsControl(c)) {
    out += u"'#";
    AppendNumber(out, c, 10, 1);
    out += u'\'';
  } else {
    out.append(c == u'\'' ? 2 : 1, c);
  }
}

/// For the languages that escape with a backslash.
void EscapeC(std::u16string& out, char16_t c, char16_t before, Language language) {
  const bool isTrigraph = language == kCpp && c == u'?' && before == u'?';
  if (c == u'\\' || c == u'"' || (c == u'$' && language == kPhp) || isTrigraph) {
    (out += u'\\') += c;
  } else if (c == u'\t') {
    out += u"\\t";
  } else if (c == u'\r') {
    out += u"\\r";
  } else if (c == u'\n') {
    out += u"\\n";
  } else if (language == kCsharp && (IsControl(c) || IsUnicodeLineBreak(c))) {
    out += u"\\u";
    AppendNumber(out, c, 16, 4);
  } else if (IsControl(c)) {
    out += language == kPhp ? u"\\x" : u"\\";
    language == kPhp ? AppendNumber(out, c, 16, 2) : AppendNumber(out, c, 8, 3);
  } else {
    out += c;
  }
}

void AppendLiteral(std::u16string& out, std::u16string_view text, Language language) {
  char16_t before = 0;
  for (const char16_t c : text) {
    if (language == kVb) {
      EscapeVb(out, c);
    } else if (language == kPascal) {
      EscapePascal(out, c);
    } else {
      EscapeC(out, c, before, language);
    }
    before = c;
  }
}

std::u16string HostName(std::u16string_view name, Language language) {
  if (language == kPhp && name.starts_with(u'$')) name.remove_prefix(1);
  if (name.empty()) return u"sql";
  if (language == kPascal && SameTextIgnoreCase(name, u"var")) return u"&var";
  return std::u16string(name);
}

}  // namespace

OutputText HostCode(const OutputText& plain, int format, std::u16string_view variableName) {
  const HostFormat& host = kFormats[format - 1];
  const std::u16string name = HostName(variableName, host.language);
  const auto withName = [&](const std::u16string& part) { return ReplaceString(part, u"%s", name, rfReplaceAll); };
  const TOutputTemplate& parts = GlobalFmtOpt.OutputTemplates[format];
  const std::u16string firstLine = withName(parts.FirstLine), nextLine = withName(parts.NextLine);
  const std::u16string lineEnd = withName(parts.LineEnd), lastEnd = withName(parts.LastEnd);

  OutputText code;
  code.text.reserve(plain.text.size() + plain.text.size() / 2);
  if (!parts.Declaration.empty()) code.AddLine(withName(parts.Declaration));
  const size_t count = plain.lineEnds.size();
  for (size_t i = 0; i < count; ++i) {
    std::u16string_view line = plain.Line(i);
    code.text += i ? nextLine : firstLine;
    while (line.size() > host.longestLiteral) {
      const size_t cut = host.longestLiteral - U16_IS_LEAD(line[host.longestLiteral - 1]);
      AppendLiteral(code.text, line.substr(0, cut), host.language);
      code.AddLine(host.pieceEnd);
      code.text += nextLine;
      line.remove_prefix(cut);
    }
    AppendLiteral(code.text, line, host.language);
    code.AddLine(i + 1 < count ? lineEnd : lastEnd);
  }
  return code;
}

}  // namespace vorantis

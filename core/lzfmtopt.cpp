/*
 * Default options, and the templates that wrap a text as source code of a host language. The
 * constructor takes the defaults written at the fields, templates included.
 */
#include "core/lzfmtopt.h"

namespace vorantis {

TLzFmtOpt::TLzFmtOpt() = default;

// Also sets Modified back to 0. RuleLog and VariableName are static, so they stay.
void TLzFmtOpt::SetDefaults() { *this = TLzFmtOpt(); }

TOutputTemplates DefaultOutputTemplates() {
  const std::u16string indented = u"    \"";
  const std::u16string append = u"%s.Append(\"";
  const std::u16string appendLower = u"%s.append(\"";
  // The index is the output format. Raw strings keep the backslashes for the host language: in
  // format 1, lines a and b of s become string s = "a\r\n" + and "b";
  return {{
      {},
      // C#: string, StringBuilder
      {u"", u"string %s = \"", indented, uR"(\r\n" +)", u"\";"},
      {u"StringBuilder %s = new StringBuilder();", append, append, uR"(\r\n");)", u"\");"},
      // VB: string, StringBuilder
      {u"Dim %s As String", u"%s = \"", u"%s = %s & \"", u"\" & vbCrLf", u"\""},
      {u"Dim %s As New System.Text.StringBuilder()", append, append, u"\" & vbCrLf)", u"\")"},
      // Java: String, StringBuffer
      {u"", u"String %s = \"", indented, uR"(\r\n" +)", u"\";"},
      {u"StringBuffer %s = new StringBuffer();", appendLower, appendLower, uR"(\r\n");)", u"\");"},
      // C++
      {u"CString %s;", u"%s += _T(\"", u"%s += _T(\"", uR"(\r\n");)", u"\");"},
      // Pascal
      {u"", u"%s := '", u"  '", u"' + #13#10 +", u"';"},
      // PHP
      {u"", u"$%s = \"", indented, uR"(\r\n" .)", u"\";"},
      // Embedded SQL in C, in COBOL
      {u"", u"EXEC SQL", u"", u"", u";"},
      {u"", u"EXEC SQL", u"", u"", u"END-EXEC."},
  }};
}

}  // namespace vorantis

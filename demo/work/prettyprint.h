// Formatting a script, and writing it in other forms.
#pragma once

#include "core/lzfmtopt.h"
#include "demo/work/session.h"

namespace vorantis::demo {

/// A few choices, each of which stands for several of the formatter's options.
struct FormatChoices {
  TCaseOption KeywordCase = kUpper;  ///< of functions, too
  TCaseOption IdentifierCase = kLower;
  TAlignOption KeywordAlign = alLeft;
  TListStyle ListStyle = lsStacked;
  TCommaLineBreak CommaLineBreak = cbAfter;
  TOperatorLineBreak AndOrLineBreak = obBefore;
  bool SelectItemInNewLine = false;
  bool FromClauseInNewLine = false;
  bool AlignAliasInSelectList = false;
};

/// They hold for every parser from now on.
void SetFormatOptions(const FormatChoices& choices);

void FormatAsPlainText(Session& session, TextView sql, Lines& out);
/// HTML in the colours and styles of GlobalFmtOpt.Attributes; nothing when there are errors.
std::optional<Text> FormatAsRichText(Session& session, TextView sql, Lines& errors);
/// As code of a host language, with its case changed, as XML or as a report. Other formats give no text.
Text ConvertScript(Session& session, TextView sql, TOutputFormat format);

}  // namespace vorantis::demo

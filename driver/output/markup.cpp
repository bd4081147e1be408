#include <array>

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "driver/output/formats.h"

namespace vorantis {
namespace {

/// How a form writes coloured text.
struct Markup {
  std::array<std::u16string, sfkOther + 1> open;  ///< by element; empty for text that looks like the text around it
  std::u16string_view close, lineEnd;
  void (*append)(std::u16string& out, std::u16string_view text);
};

/// Tokens of one colour that nothing separates share one pair of marks.
void AppendMarkedText(OutputText& out, const OutputText& plain, const Markup& markup) {
  const std::u16string_view text = plain.text;
  const auto appendBlanks = [&](std::u16string_view blanks) {
    for (size_t end; (end = blanks.find(LineBreak)) != blanks.npos; blanks.remove_prefix(end + LineBreak.size())) {
      markup.append(out.text, blanks.substr(0, end));
      out.AddLine(markup.lineEnd);
    }
    markup.append(out.text, blanks);
  };

  const auto& tokens = plain.tokens;
  size_t written = 0;
  for (size_t i = 0, next; i < tokens.size(); i = next) {
    const TLzHighlightingElement element = HighlightElementOf(*tokens[i].token);
    for (next = i + 1; next < tokens.size(); ++next) {
      if (tokens[next].start != tokens[next - 1].end || HighlightElementOf(*tokens[next].token) != element) break;
    }
    appendBlanks(text.substr(written, tokens[i].start - written));
    written = tokens[next - 1].end;
    out.text += markup.open[element];
    markup.append(out.text, text.substr(tokens[i].start, written - tokens[i].start));
    if (!markup.open[element].empty()) out.text += markup.close;
  }
  appendBlanks(text.substr(written));
}

std::u16string Decimal(size_t number) { return FromUtf8(std::to_string(number)); }

// --- HTML ------------------------------------------------------------------------------------------------------------

void AppendHtml(std::u16string& html, std::u16string_view text) { html += EscapeXml(text); }

std::u16string HtmlColour(uint32_t colour) {
  char text[8];
  snprintf(text, sizeof text, "#%06X", colour & 0xFFFFFF);
  return FromUtf8(text);
}

/// What differs from plain text.
std::u16string Css(const TLzHighlighterAttributes& style) {
  std::u16string css;
  const auto add = [&css](std::u16string_view property, std::u16string_view value) {
    if (!css.empty()) css += u';';
    ((css += property) += u':') += value;
  };
  if (style.Foreground != 0x000000) add(u"color", HtmlColour(style.Foreground));
  if (style.Background != 0xFFFFFF) add(u"background-color", HtmlColour(style.Background));
  if (style.Bold) add(u"font-weight", u"bold");
  if (style.Italic) add(u"font-style", u"italic");
  if (style.Underline && style.Strikeout) {
    add(u"text-decoration", u"underline line-through");
  } else if (style.Underline || style.Strikeout) {
    add(u"text-decoration", style.Underline ? u"underline" : u"line-through");
  }
  return css;
}

void AddPageHead(OutputText& html) {
  const THighlighting& styles = GlobalFmtOpt.Attributes;
  for (const auto line :
       {u"<!DOCTYPE html>", u"<html>", u"<head>", u"<meta charset=\"utf-8\">", u"<title>SQL</title>", u"<style>"}) {
    html.AddLine(line);
  }
  html.AddLine(u"pre {font-family:\"" + styles[0].FontName + u"\",monospace;font-size:" + Decimal(styles[0].FontSize) +
               u"pt}");
  for (size_t i = 0; i < styles.size(); ++i) html.AddLine(u".s" + Decimal(i) + u" {" + Css(styles[i]) + u"}");
  for (const auto line : {u"</style>", u"</head>", u"<body>"}) html.AddLine(line);
}

// --- RTF -------------------------------------------------------------------------------------------------------------

void AppendRtf(std::u16string& rtf, std::u16string_view text) {
  for (size_t i = 0; i < text.size(); ++i) {
    const char16_t c = text[i];
    if (c == u'\\' || c == u'{' || c == u'}') {
      (rtf += u'\\') += c;
    } else if (c == u'\t') {
      rtf += u"\\tab ";
    } else if (IsLineBreakChar(c)) {
      if (text.substr(i, 2) == LineBreak) ++i;
      rtf += u"\\par\r\n";
    } else if (c >= 0x80) {
      rtf += u"\\u" + FromUtf8(std::to_string(static_cast<int16_t>(c))) + u'?';
    } else if (c >= u' ') {
      rtf += c;
    }
  }
}

std::u16string RtfColour(uint32_t colour) {
  return u"\\red" + Decimal(colour >> 16 & 255) + u"\\green" + Decimal(colour >> 8 & 255) + u"\\blue" +
         Decimal(colour & 255) + u';';
}

}  // namespace

OutputText HtmlText(const OutputText& plain, bool isPage) {
  Markup markup{{}, u"</span>", u"", AppendHtml};
  for (size_t i = 0; i < markup.open.size(); ++i) {
    if (isPage) {
      markup.open[i] = u"<span class=\"s" + Decimal(i) + u"\">";
    } else if (const std::u16string css = Css(GlobalFmtOpt.Attributes[i]); !css.empty()) {
      markup.open[i] = u"<span style=\"" + css + u"\">";
    }
  }

  OutputText html;
  if (isPage) AddPageHead(html);
  html.AddLine(u"<pre>");  // browsers drop the line break behind it
  AppendMarkedText(html, plain, markup);
  html.AddLine(u"</pre>");
  if (isPage) html.AddLine(u"</body>"), html.AddLine(u"</html>");
  return html;
}

OutputText RtfText(const OutputText& plain) {
  const THighlighting& styles = GlobalFmtOpt.Attributes;
  Markup markup{{}, u"}", u"\\par", AppendRtf};
  std::u16string foregrounds, backgrounds;  // the colour table
  size_t colours = styles.size();
  for (size_t i = 0; i < styles.size(); ++i) {
    foregrounds += RtfColour(styles[i].Foreground);
    std::u16string& open = markup.open[i] = u"{\\cf" + Decimal(i + 1);
    if (styles[i].Background != 0xFFFFFF) {
      backgrounds += RtfColour(styles[i].Background);
      open += u"\\highlight" + Decimal(++colours);
    }
    if (styles[i].Bold) open += u"\\b";
    if (styles[i].Italic) open += u"\\i";
    if (styles[i].Underline) open += u"\\ul";
    if (styles[i].Strikeout) open += u"\\strike";
    open += u' ';
  }

  OutputText rtf;
  rtf.text = u"{\\rtf1\\ansi\\ansicpg1252\\deff0{\\fonttbl{\\f0\\fmodern ";
  AppendRtf(rtf.text, styles[0].FontName);
  rtf.text += u";}}{\\colortbl;" + foregrounds + backgrounds + u"}\\f0\\fs" + Decimal(2 * styles[0].FontSize) + u' ';
  AppendMarkedText(rtf, plain, markup);
  if (!rtf.lineEnds.empty()) {  // the end of the document ends its last line
    rtf.text.resize(rtf.lineEnds.back() - markup.lineEnd.size());
    rtf.lineEnds.pop_back();
  }
  rtf.AddLine(u"}");
  return rtf;
}

}  // namespace vorantis

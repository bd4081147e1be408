/*
 * Tells template tags from comparisons and other operators by reading ahead from the sign that may
 * open one. EndOfTag knows the forms with fixed signs; EndOfParameter reads the form with a name
 * and commas and gives up once something speaks for a comparison. Both return the place behind the
 * tag or nullptr. They need the U+0000 at the end of the text, which stops their scans.
 */
#include "core/templatetags.h"

#include <algorithm>

#include "core/text.h"

namespace vorantis {
namespace {

// Leaves out the digits, @, # and $ that IsWordChar takes, so that a<5 and a<@b open no tag.
bool StartsName(char16_t c) { return IsLetter(c) || c == u'_' || (c >= 0x80 && IsWordChar(c)); }
bool EndsLine(char16_t c) { return c == 0 || IsLineBreakChar(c); }

/// The closing quote of 'a>b' or [a>b], if it stands on the line; else the place itself.
const char16_t* LastOfQuoted(const char16_t* at) {
  if (*at != u'\'' && *at != u'"' && *at != u'[') return at;
  const char16_t closer = *at == u'[' ? u']' : *at;
  const char16_t* const end = SkipWhile(at + 1, [closer](char16_t c) { return c != closer && !EndsLine(c); });
  return *end == closer ? end : at;
}

}  // namespace

bool LeadsToCondition(std::u16string_view word) {
  constexpr std::u16string_view kWords[] = {u"and", u"having", u"if",   u"join",  u"merge",
                                            u"on",  u"or",     u"when", u"where", u"while"};
  return IsAnyOf(word, kWords);
}

const char16_t* EndOfTag(const char16_t* start, bool isOperand) {
  if (*start == u'<' && StartsName(start[1])) {
    const char16_t* const end =
        SkipWhile(start + 1, [isOperand](char16_t c) { return IsWordChar(c) || (isOperand && c == u' '); });
    return *end == u'>' && end[1] != u'>' ? end + 1 : nullptr;  // a<b>>c
  }
  if (start[0] == u'%' && start[1] == u'(') {
    const char16_t* const end = SkipWhile(start + 2, IsWordChar);
    // Exactly one letter may follow, as in %(a)s. In x %(a)and the word behind the parenthesis is
    // longer, so this is no tag.
    return *end == u')' && IsLetter(end[1]) && !IsLetter(end[2]) && !IsDigit(end[2]) ? end + 2 : nullptr;
  }
  if (start[1] != u'{' && start[1] != u'%' && start[1] != u'?') return nullptr;
  constexpr std::u16string_view kTags[][2] = {{u"{{", u"}}"},  {u"{%", u"%}"},    {u"<%", u"%>"},
                                              {u"<?=", u"?>"}, {u"<?php", u"?>"}, {u"${", u"}"}};
  const auto tag = std::ranges::find_if(kTags, [start](const auto& signs) {
    // The comparison ends at the first difference, so it does not read beyond U+0000.
    return std::mismatch(signs[0].begin(), signs[0].end(), start).first == signs[0].end();
  });
  if (tag == std::end(kTags)) return nullptr;
  const auto& [opener, closer] = *tag;
  const char16_t* const last = SkipWhile(start, [&](const char16_t& c) { return c != 0 && &c - start < LongestTag; });
  // The search begins behind the opener, so that the % of {%} cannot serve both signs.
  const char16_t* const found = std::search(start + opener.size(), last, closer.begin(), closer.end());
  return found == last ? nullptr : found + closer.size();
}

const char16_t* EndOfParameter(const char16_t* less, bool touchesOperand) {
  const auto isInName = [](const char16_t& c) {
    return IsWordChar(c) || c == u'.' || (c == u'-' && IsWordChar((&c)[1]));
  };
  if (!IsWordChar(less[1]) || IsDigit(less[1])) return nullptr;
  const char16_t* at = SkipWhile(less + 1, isInName);
  const bool holdsAnything = *at == u',' && !touchesOperand;  // <name, type, a = 1 and b = 2>
  bool isName = true;
  int depth = 0;
  for (; *at != u'>' || depth > 0; ++at) {
    if (EndsLine(*at) || OpensComment(at) || at - less > LongestTag) return nullptr;
    isName = isName && *at != u',';
    // Up to the first comma only name characters and blanks may stand. Behind it a < or ; rules
    // the tag out, unless it may hold anything.
    if (isName ? !isInName(*at) && !IsBlank(*at) : !holdsAnything && (*at == u'<' || *at == u';')) return nullptr;
    if (IsWordChar(*at)) {
      const char16_t* const end = SkipWhile(at, IsWordChar);
      const bool isAlone = *SkipWhile(end, IsBlank) == u'>';  // <name,, ON>
      // In a <b and c> d the scan gives up at "and", since that word joins two comparisons.
      if (!holdsAnything && !isAlone && LeadsToCondition({at, end})) return nullptr;
      at = end - 1;
    } else if (!isName) {
      // Jumps to the closing quote, so that a > or a parenthesis inside the quotes does not count.
      at = LastOfQuoted(at);
    }
    // In <n, int, (a > b)> the first > stands at depth 1 and does not end the tag.
    depth += (*at == u'(') - (*at == u')');
    if (depth < 0) return nullptr;  // IIF(a<b, 1, 2)
  }
  return at[1] == u'>' ? nullptr : at + 1;  // a<<b>>c
}

}  // namespace vorantis

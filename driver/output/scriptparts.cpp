#include "driver/output/scriptparts.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "core/composer.h"
#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/output/repair.h"
#include "driver/runtime/routinereader.h"
#include "driver/vorantisparser.h"

namespace vorantis {
namespace {

/// Reads a part of the statement.
class PartParser : public TVorantisParser {
 public:
  PartParser(std::u16string_view sql, TCustomSqlStatement& whole) : TVorantisParser(whole.Vendor()) {
    whole.LendParsers(*this);
    SubstitutionEnabled = 0;  // the whole script has gone through it
    SqlText().SetText(sql);
  }
};

/// The text with all lines but the first moved to the right. A literal keeps its own.
std::u16string Indented(std::u16string text, TDbVendor vendor, int indent) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(std::move(text));
  std::u16string result;
  for (const TSourceToken& token : scanner.SourceTokenList) {
    const std::u16string_view written = token.GetText();
    if (token.TokenKind != tkLineBreak) {
      result += written;
    } else {
      result += written.substr(0, written.find_last_of(LineBreak) + 1);
      AppendIndent(result, std::min(indent + SourceIndent(written), kWidestGap));
    }
  }
  return result;
}

std::u16string TextOf(const Failed& part, TCustomSqlStatement& whole, int depth) {
  const bool mayParse = part.isStatement && part.text.find(u';') == part.text.npos;
  return mayParse ? FormatPart(part.text, whole, depth + 1)
                  : FormatUnparsedSql(part.text, whole.Vendor(), part.text.npos);
}

/// Adds what has failed, laid out by itself, where its stand-in was.
void PutBack(const Failed& part, std::u16string& result, TCustomSqlStatement& whole, int depth) {
  if (part.text.empty()) result.resize(TrimRight(result).size());
  std::u16string text = TextOf(part, whole, depth);
  if (text.find(u'\n') != text.npos) {
    const auto line = std::u16string_view(result).substr(result.find_last_of(LineBreak) + 1);
    text = Indented(std::move(text), whole.Vendor(), SourceIndent(line));
  }
  result += text;
}

/// The routine with what has failed in the place of its stand-ins. Empty when it has lost some.
std::u16string WithFailed(std::u16string routine, const std::vector<Failed>& failed, TCustomSqlStatement& whole,
                          int depth) {
  TVorantisParser scanner(whole.Vendor());
  std::u16string result, name = NameOfStandIn(1, depth);
  result.reserve(routine.size());
  scanner.TokenizeText(std::move(routine));
  std::vector<size_t> starts;   // of the solid tokens in the result
  size_t next = 0, toSkip = 0;  // the part to put back; tokens of the last stand-in
  for (const TSourceToken& token : scanner.SourceTokenList) {
    if (toSkip) {
      toSkip -= token.IsSolid();
    } else if (token.GetText().find(name) == token.GetText().npos) {
      if (token.IsTerminator() && result.ends_with(u';')) result += u' ';  // ";;" may be the delimiter
      if (token.IsSolid()) starts.push_back(result.size());
      result += token.GetText();
    } else {
      if (next == failed.size() || starts.size() < failed[next].before) return {};  // somebody has such names himself
      const Failed& part = failed[next++];
      name = NameOfStandIn(next + 1, depth);
      toSkip = part.behind;
      starts.push_back(result.size());
      starts.resize(starts.size() - part.before);
      result.resize(starts.back());
      PutBack(part, result, whole, depth);
    }
  }
  return next == failed.size() ? result : std::u16string();
}

/// The words that no grammar reads before the kind of a routine or view: CREATE OR ALTER PROCEDURE, CREATE OR REPLACE
/// EDITIONABLE PACKAGE, and in DB2 CREATE OR REPLACE FUNCTION.
std::vector<TokenSpan> UnreadOption(const TSourceToken& create) {
  TSourceToken* word = create.NextSolidToken(1);
  if (create.DbVendor() != DbVOracle) {
    TSourceToken* last = IsWord(word, u"or") ? word->NextSolidToken(1, true) : nullptr;
    if (IsWord(last, u"alter", u"replace")) return {{word, last}};
    return {};
  }
  while (IsWord(word, u"or", u"replace", u"force", u"noforce")) word = word->NextSolidToken(1);
  if (IsWord(word, u"editionable", u"noneditionable")) return {{word, word}};
  return {};
}

/// PL/SQL's conditional compilation: $IF a $THEN, $ELSE, $ERROR 'b' $END, $END. Where a statement stands beside them in
/// its line they cost it alone.
std::vector<TokenSpan> Directives(TokenSpan tokens) {
  std::vector<TokenSpan> directives;
  std::vector<bool> areApart;  // of each $IF that has no $END yet
  TSourceToken* first = nullptr;
  for (TSourceToken* token : tokens) {
    const bool isInError = IsWord(first, u"$error");
    if (!isInError && IsWord(token, u"$if", u"$elsif", u"$else", u"$error", u"$end")) first = token;
    if (!first || !IsWord(token, u"$then", u"$else", u"$end")) continue;
    const TSourceToken* next = token->NextSolidToken(1);
    if (IsWord(first, u"$if")) {
      areApart.push_back(next && ((StartsLine(*first) && BreaksLineBefore(*next)) || BeginsMember(*next)));
    }
    if (!areApart.empty() && areApart.back()) directives.push_back({first, token});
    if (!areApart.empty() && IsWord(first, u"$end")) areApart.pop_back();
    first = nullptr;
  }
  return directives;
}

/// The statement as without these words. Until it is laid out, comments as long as they are stand in their place. Empty
/// when it has none of them.
std::u16string FormatWithout(const std::vector<TokenSpan>& unread, TCustomSqlStatement& statement,
                             const TSourceToken& last, int depth) {
  if (unread.empty() || depth >= kDeepestPart) return {};
  const auto commentFor = [](std::u16string_view words) {
    return u"/*" + std::u16string(words.size() - 4, u'\uE000') + u"*/";
  };
  const auto isDirective = [](std::u16string_view words) { return words.starts_with(u'$'); };
  const TSourceTokenList& list = *last.OwnerList;
  int next = statement.GetFirstToken()->PosInList;
  std::u16string text;
  std::vector<std::u16string> written;
  for (const TokenSpan& words : unread) {
    text += TextOfPart(list, next, words.First->PosInList - 1, 0);
    next = words.Last->PosInList + 1;
    std::u16string& laidOut = written.emplace_back();
    if (isDirective(words.First->GetText())) {
      laidOut = TextOfPart(list, words.First->PosInList, next - 1, 0);
    } else {
      for (const TSourceToken* word : words) {
        laidOut = JoinWithSpace(std::move(laidOut), ConvertCase(word->GetText(), GlobalFmtOpt.KeywordCase));
      }
    }
    text += commentFor(laidOut);
  }
  text = FormatPart(text + TextOfPart(list, next, last.PosInList, 0), statement, depth + 1);
  size_t at = 0;
  for (const std::u16string& words : written) {
    at = text.find(commentFor(words) + (isDirective(words) ? u"" : u" "), at);
    if (at == text.npos) return {};  // the rest of the head has failed
    text.replace(at, words.size(), words);
  }
  return text;
}

}  // namespace

std::u16string FormatPart(std::u16string_view sql, TCustomSqlStatement& whole, int depth) {
  return PartParser(sql, whole).FormatPart({ScriptPart::kStatements, depth});
}

std::u16string FormatWithoutDirectives(TCustomSqlStatement& unit, const TSourceToken& last, int depth) {
  if (unit.Vendor() != DbVOracle) return {};
  return FormatWithout(Directives({unit.GetFirstToken(), (*last.OwnerList)[last.PosInList]}), unit, last, depth);
}

std::u16string FormatRoutine(TCustomSqlStatement& routine, const TSourceToken& last, int depth) {
  const auto hasGivenUp = [](const TSyntaxError& error) { return error.Kind == ekAbort; };  // too many blocks
  if (depth >= kDeepestPart || std::ranges::any_of(routine.SyntaxErrors(), hasGivenUp)) return {};
  const std::vector<TokenSpan> option = UnreadOption(*routine.GetFirstToken());
  if (std::u16string text = FormatWithout(option, routine, last, depth); !text.empty()) return text;
  const auto parses = [&](std::u16string_view sql) { return PartParser(sql, routine).CheckSyntax() == 0; };
  const auto [repaired, failed] =
      Repair({routine.GetFirstToken(), (*last.OwnerList)[last.PosInList]}, routine.SyntaxErrors(), depth, parses);
  if (std::ranges::all_of(failed, &Failed::isAgain)) return {};  // or nothing can stand in
  return WithFailed(FormatPart(repaired, routine, depth + 1), failed, routine, depth);
}

}  // namespace vorantis

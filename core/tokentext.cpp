#include "core/tokentext.h"

#include <unicode/uchar.h>

#include <algorithm>
#include <memory>
#include <mutex>
#include <span>
#include <vector>

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "core/token.h"
#include "core/tokencodes.h"

namespace vorantis {
namespace {

/// The words of a file, one on a line, for names that are written without anything between their words.
class WordList {
 public:
  explicit WordList(std::u16string_view fileName) : FileName(fileName) {
    TTntStringList lines;
    lines.LoadFromFile(fileName);  // without the file there are no words
    for (int i = 0; i < lines.Count(); ++i) {
      const std::u16string_view word = Trim(lines.Items(i));
      if (!word.empty() && !word.starts_with(u"--")) words_.push_back(ToLowerCase(word));
    }
    std::sort(words_.begin(), words_.end());
  }

  const std::u16string FileName;

  /// Length of the longest word with which the text begins.
  size_t Match(std::u16string_view text) const {
    // The word sorted last before the text is the longest one, or shares its beginning with all that can match.
    while (!text.empty()) {
      const auto after = std::upper_bound(words_.begin(), words_.end(), text);
      if (after == words_.begin()) return 0;
      const std::u16string_view word = *(after - 1);
      const size_t common = std::mismatch(word.begin(), word.end(), text.begin(), text.end()).first - word.begin();
      if (common == word.size()) return common;
      text = text.substr(0, common);
    }
    return 0;
  }

 private:
  std::vector<std::u16string> words_;
};

/// The list that the options name, read when first asked for. Each thread remembers it: it is asked for at every name.
const WordList& CurrentWordList() {
  const auto isCurrent = [](const auto& list) { return list && list->FileName == GlobalFmtOpt.WordListFileName; };
  static thread_local std::shared_ptr<const WordList> words;
  if (isCurrent(words)) return *words;
  static std::mutex mutex;
  static std::shared_ptr<const WordList> shared;
  const std::lock_guard lock(mutex);
  if (!isCurrent(shared)) shared = std::make_shared<WordList>(GlobalFmtOpt.WordListFileName);
  return *(words = shared);
}

void Capitalize(std::span<char16_t> word) {
  const auto letter = std::find_if(word.begin(), word.end(), u_isalpha);
  if (letter != word.end()) *letter = ToUpperCase(*letter);
}

/// A name without separators: words of the list, and what stands between them.
void CapitalizeListedWords(std::span<char16_t> name, const WordList& words) {
  size_t unlisted = 0;  // start of the letters that belong to no word of the list
  for (size_t i = 0; i < name.size();) {
    const size_t length = words.Match({name.data() + i, name.size() - i});
    if (length > 0) {
      Capitalize(name.subspan(unlisted, i - unlisted));
      Capitalize(name.subspan(i, length));
      unlisted = i + length;
    }
    i += std::max<size_t>(length, 1);
  }
  Capitalize(name.subspan(unlisted));
}

void CapitalizeWords(std::span<char16_t> text) {
  const WordList& words = CurrentWordList();
  const auto isSeparator = [](char16_t c) { return GlobalFmtOpt.WordSeparator.find(c) != std::u16string::npos; };
  for (auto at = text.begin(); at != text.end();) {
    const auto end = std::find_if(at, text.end(), isSeparator);
    CapitalizeListedWords({at, end}, words);
    at = std::find_if_not(end, text.end(), isSeparator);
  }
}

void ConvertInPlace(std::span<char16_t> text, uint8_t option) {
  if (option == kUpper) {
    for (char16_t& c : text) c = ToUpperCase(c);
  } else if (option != kUnchanged) {
    for (char16_t& c : text) c = ToLowerCase(c);
    if (option == kInitialCapital) Capitalize(text);
    if (option == kCapitalPerWord) CapitalizeWords(text);
  }
}

/// The formatter adds a ";" to the last word.
std::u16string_view WithoutTerminator(std::u16string_view text) {
  return text.ends_with(u';') ? text.substr(0, text.size() - 1) : text;
}

/// Staff, dbo.Staff, #staff
bool IsPlainName(std::u16string_view text) {
  const auto isPart = [](char16_t c) { return IsWordChar(c) || c == u'.'; };
  return !text.empty() && text[0] != u'@' && text[0] != u'.' && !IsDigit(text[0]) && std::ranges::all_of(text, isPart);
}

/// A caller has put something else in the place of the word. Where a keyword or a method has stood, another word may be
/// a name.
bool IsReplaced(const TSourceToken& word) {
  return HasNewText(word) &&
         (IsKeywordInPlace(word) || word.Flags & tfLowerCase || !IsPlainName(WithoutTerminator(word.GetText())));
}

/// Quoted names, literals and signs have no case to change, and what could not be parsed keeps its own.
bool IsWord(const TSourceToken& token) {
  return IsPlainWord(token) && token.SkipMark != smFailed && !(token.Marks & tmNoSql) &&
         !token.GetText().starts_with(u'`');
}

uint8_t CaseOptionOf(const TSourceToken& token) {
  if (token.ObjectKind == lokFunction) {
    return token.Flags & tfLowerCase && token.TokenKind != tkKeyword ? uint8_t{kLower} : GlobalFmtOpt.FunctionCase;
  }
  return IsKeywordInPlace(token) ? GlobalFmtOpt.KeywordCase : GlobalFmtOpt.IdentifierCase;
}

bool IsTakenAsKeyword(const TSourceToken& token) {
  if (token.Flags & tfName) return false;
  // TRUE, where the grammar has a name; CLOB, which is not reserved
  if (token.Flags & tfKeyword && (token.ObjectKind == lokConstant || token.ObjectKind == lokDatatype)) return true;
  if (token.TokenKind == tkKeyword) {
    return token.ObjectKind == lokUnknown || token.ObjectKind == lokDatatype || token.ObjectKind == lokTriggerUpdate;
  }
  return token.TokenKind == tkIdentifier && (token.TokenCode >= FirstKeywordCode || token.Flags & tfKeyword) &&
         token.ObjectKind == lokUnknown;
}

}  // namespace

bool IsMistyped(std::u16string_view text, std::u16string_view word) {
  const bool lacksLetter = text.size() + 1 == word.size();
  if (lacksLetter ? word.size() <= 3 : text.size() != word.size()) return false;
  size_t at = 0;
  while (at < text.size() && ToLowerCase(text[at]) == word[at]) ++at;
  if (lacksLetter) return SameTextIgnoreCase(text.substr(at), word.substr(at + 1));
  return at + 1 < text.size() && ToLowerCase(text[at]) == word[at + 1] && ToLowerCase(text[at + 1]) == word[at] &&
         SameTextIgnoreCase(text.substr(at + 2), word.substr(at + 2));
}

bool IsKeywordInPlace(const TSourceToken& token) { return IsTakenAsKeyword(token) && !GoesOnWithName(token); }

bool IsLabel(const TSourceToken& token) {
  const std::u16string_view text = token.GetText();
  return token.TokenKind == tkKeyword && text.ends_with(u':') && IsWordChar(text[0]);
}

bool HasNewText(const TSourceToken& token) {
  const std::u16string_view scanned = token.SavedText();
  return !scanned.empty() && !SameTextIgnoreCase(WithoutTerminator(token.GetText()), scanned);
}

bool DemandsOperand(int tokenCode) {
  constexpr int kCodes[] = {'.',     ',',   '=',           '<',         '>',       '+',     '-',        '*',
                            '/',     '%',   TC_COMPARISON, TC_OPERATOR, TC_ASSIGN, TC_AND,  TC_BETWEEN, TC_BY,
                            TC_FROM, TC_IF, TC_NOT,        TC_OR,       TC_SELECT, TC_WHEN, TC_WHERE,   TC_WHILE};
  return std::ranges::find(kCodes, tokenCode) != std::end(kCodes);
}

bool LeadsToName(const TSourceToken& sign) {
  return sign.TokenKind == tkPeriod || sign.TokenKind == tkAt || IsDoubleColon(sign.GetText());
}

bool GoesOnWithName(const TSourceToken& token) {
  const TSourceToken* before = token.OwnerList ? token.OwnerList->Before(&token) : nullptr;
  return before && LeadsToName(*before);
}

std::u16string ConvertCase(std::u16string_view text, uint8_t option) {
  std::u16string result(text);
  ConvertInPlace(result, option);
  return result;
}

std::u16string CasedText(const TSourceToken& token) {
  std::u16string text(token.GetText().size(), u' ');
  CopyCasedText(token, text.data());
  return text;
}

void CopyCasedText(const TSourceToken& token, char16_t* to) {
  std::u16string_view text = token.GetText();
  uint8_t option = kUnchanged;
  if (IsWord(token) && !(token.Flags & tfAsWritten)) {
    const int own = token.ObjectKind == lokFunction ? GlobalFmtOpt.OwnCaseNames.IndexOf(text) : -1;
    if (own < 0) option = CaseOptionOf(token);
    if (own >= 0) text = GlobalFmtOpt.OwnCaseNames.Items(own);
  }
  text.copy(to, text.size());
  if (option != kUnchanged && !IsReplaced(token)) ConvertInPlace({to, text.size()}, option);
}

void ApplyTokenCase(TSourceToken& token) {
  const std::u16string text = CasedText(token);
  if (text != token.GetText()) token.SetText(text);
}

}  // namespace vorantis

// Changes to a script that leave its words whole: few changes of single bytes get past a grammar.
#pragma once

#include <algorithm>
#include <cctype>
#include <random>
#include <string>
#include <string_view>
#include <vector>

namespace vorantis {

using Words = std::vector<std::string_view>;

/// Each word or sign with the blanks behind it.
inline Words WordsOf(std::string_view script) {
  const auto inWord = [](unsigned char c) { return std::isalnum(c) || c == '_' || c >= 0x80; };
  Words words;
  for (auto start = script.begin(), end = start; start != script.end(); start = end) {
    end = inWord(*start) ? std::find_if_not(start, script.end(), inWord) : start + 1;
    end = std::find_if(end, script.end(), [](unsigned char c) { return !std::isspace(c); });
    words.emplace_back(start, end);
  }
  return words;
}

/// The script with a few words left out, with a comment or a line break between two, or with words of another script.
inline std::string Mutated(std::string_view script, std::string_view other, std::minstd_rand& random) {
  constexpr std::string_view kGaps[] = {"\n", "\n\n", " ", "-- c\n", "\n-- c\n", "/* c */", "\n/* c\n c */\n"};
  const Words words = WordsOf(script), others = WordsOf(other);
  const auto few = [&](const Words& of, size_t from) {
    return std::min<size_t>(random() % (1 << random() % 6), of.size() - from);
  };
  const size_t at = random() % (words.size() + 1);
  size_t from = random() % (others.size() + 1), taken = few(others, from), dropped = few(words, at);
  std::string text;
  for (size_t i = 0; i < at; ++i) text += words[i];
  switch (random() % 6) {
    case 0:
      taken = 0;
      break;
    case 1:
      if (random() % 2) text.erase(text.find_last_not_of(" \n") + 1);
      if (random() % 4) text += kGaps[random() % std::size(kGaps)];
      taken = dropped = 0;
      break;
    case 2:
      break;
    default:  // between the same words both scripts are likely to allow the same
      if (at == words.size()) break;
      from = std::find(others.begin() + from, others.end(), words[at]) - others.begin();
      dropped = few(words, at);
      taken = at + dropped == words.size()
                  ? others.size() - from
                  : std::find(others.begin() + from, others.end(), words[at + dropped]) - others.begin() - from;
  }
  for (size_t i = from; i < from + taken; ++i) text += others[i];
  for (size_t i = at + dropped; i < words.size(); ++i) text += words[i];
  return text;
}

}  // namespace vorantis

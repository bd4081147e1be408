// Names as SQL compares them.
#pragma once

#include <string_view>
#include <unordered_map>

#include "core/text.h"
#include "core/token.h"

namespace vorantis {

/// The token's text as the script has it, also after a handler has given the token another name.
inline std::u16string_view SourceText(const TSourceToken* token) {
  if (!token) return {};
  return token->SavedText().empty() ? token->GetText() : token->SavedText();
}

/// Without the quotes around it: "a", [a], `a`, 'a'.
inline std::u16string_view BareName(std::u16string_view name) {
  if (name.size() < 2) return name;
  const char16_t c = name.front();
  return c == u'"' || c == u'[' || c == u'`' || c == u'\'' ? name.substr(1, name.size() - 2) : name;
}

inline bool SameName(std::u16string_view a, std::u16string_view b) {
  return SameTextIgnoreCase(BareName(a), BareName(b));
}

struct NameHash {
  size_t operator()(std::u16string_view name) const {
    size_t hash = 0;
    for (const char16_t c : BareName(name)) hash = (hash ^ detail::CaseOrder(c)) * 0x9E3779B97F4A7C15u;
    return hash ^ hash >> 32;
  }
};
struct NameEqual {
  bool operator()(std::u16string_view a, std::u16string_view b) const { return SameName(a, b); }
};
/// Found by name. The names are views into the script.
template <class T>
using NameMap = std::unordered_map<std::u16string_view, T, NameHash, NameEqual>;

}  // namespace vorantis

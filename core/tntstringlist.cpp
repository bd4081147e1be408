#include "core/tntstringlist.h"

#include <algorithm>
#include <stdexcept>

#include "core/text.h"

namespace vorantis {
namespace {

bool Before(std::u16string_view a, std::u16string_view b) { return CompareTextIgnoreCase(a, b) < 0; }

}  // namespace

int TTntStringList::Add(std::u16string text) {
  auto place = items_.end();
  if (sorted_) {
    const auto [first, last] = std::equal_range(items_.begin(), items_.end(), text, Before);
    if (IgnoreDuplicates && first != last) return static_cast<int>(first - items_.begin());
    place = last;
  }
  place = items_.insert(place, std::move(text));
  return static_cast<int>(place - items_.begin());
}

void TTntStringList::Insert(int i, std::u16string text) {
  if (i < 0 || i > Count()) throw std::out_of_range("TTntStringList::Insert");
  if (sorted_) {
    Add(std::move(text));
  } else {
    items_.insert(items_.begin() + i, std::move(text));
  }
}

void TTntStringList::Delete(int i) {
  if (i < 0 || i >= Count()) throw std::out_of_range("TTntStringList::Delete");
  items_.erase(items_.begin() + i);
}

void TTntStringList::Assign(const TTntStringList& list) {
  items_ = list.items_;
  Sort();
}

int TTntStringList::IndexOf(std::u16string_view text) const {
  const auto same = [text](std::u16string_view item) { return SameTextIgnoreCase(item, text); };
  const auto found = sorted_ ? std::lower_bound(items_.begin(), items_.end(), text, Before)
                             : std::find_if(items_.begin(), items_.end(), same);
  return found != items_.end() && same(*found) ? static_cast<int>(found - items_.begin()) : -1;
}

std::u16string TTntStringList::Text() const {
  size_t size = 0;
  for (const std::u16string& item : items_) size += item.size() + LineBreak.size();
  std::u16string text;
  text.reserve(size);
  for (const std::u16string& item : items_) text.append(item).append(LineBreak);
  return text;
}

void TTntStringList::SetText(std::u16string_view text) {
  std::vector<std::u16string> lines;  // the text may be one of the items
  lines.reserve(std::count(text.begin(), text.end(), u'\n') + 1);
  for (auto at = text.begin(); at != text.end();) {
    const auto end = std::find_if(at, text.end(), IsLineBreakChar);
    lines.emplace_back(at, end);
    at = end;
    if (at != text.end() && *at++ == u'\r' && at != text.end() && *at == u'\n') ++at;
  }
  items_ = std::move(lines);
  Sort();
}

TFileResult TTntStringList::LoadFromFile(std::u16string_view name) {
  std::u16string text;
  TTextCharset charset;
  const TFileResult result = LoadTextFile(name, text, charset);
  if (result == TFileResult::Ok) SetText(text);
  return result;
}

bool TTntStringList::SaveToFile(std::u16string_view name, TTextCharset charset) const {
  return SaveTextFile(name, Text(), charset);
}

void TTntStringList::SetSorted(bool sorted) {
  sorted_ = sorted;
  Sort();
}

void TTntStringList::Sort() {
  if (!sorted_) return;
  std::stable_sort(items_.begin(), items_.end(), Before);
  if (IgnoreDuplicates) items_.erase(std::unique(items_.begin(), items_.end(), SameTextIgnoreCase), items_.end());
}

}  // namespace vorantis

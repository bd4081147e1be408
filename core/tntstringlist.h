// The list of texts that scripts, output and messages are handed over in.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/textfile.h"
#include "core/textlines.h"

namespace vorantis {

class TTntStringList {
 public:
  int Count() const { return static_cast<int>(Items().size()); }
  /// Throws std::out_of_range outside the list, as Insert and Delete do.
  const std::u16string& Items(int i) const { return Items().at(static_cast<size_t>(i)); }
  /// Returns the index. A sorted list puts the text at its place.
  int Add(std::u16string text);
  /// In a sorted list the same as Add.
  void Insert(int i, std::u16string text);
  void Delete(int i);
  void Clear() {
    uncut_.reset();
    items_.clear();
  }
  /// Takes over the texts, not the order.
  void Assign(const TTntStringList& list);
  /// Ignores case; -1 when there is none.
  int IndexOf(std::u16string_view text) const;

  /// Each item and CR LF.
  std::u16string Text() const;
  /// The same, but a text that was set is as it was: the line breaks of a literal are data.
  std::shared_ptr<const std::u16string> SharedText() const;
  /// One item for each line; a line may end in CR LF, CR or LF.
  void SetText(std::u16string_view text);
  void SetLines(TextLines lines);
  TFileResult LoadFromFile(std::u16string_view name);
  bool SaveToFile(std::u16string_view name, TTextCharset charset = TTextCharset::Utf8) const;

  /// Ascending, ignoring case.
  bool Sorted() const { return sorted_; }
  void SetSorted(bool sorted);

  bool IgnoreDuplicates = false;  ///< in a sorted list: adding a text that is there already does nothing

  bool operator==(const TTntStringList& other) const {
    return Items() == other.Items() && sorted_ == other.sorted_ && IgnoreDuplicates == other.IgnoreDuplicates;
  }

 private:
  /// A text that becomes items when somebody asks for them.
  struct Uncut;
  const std::vector<std::u16string>& Items() const;
  std::vector<std::u16string>& ChangeItems();
  void Sort();

  std::shared_ptr<Uncut> uncut_;  // stands in for the items
  std::vector<std::u16string> items_;
  bool sorted_ = false;
};

}  // namespace vorantis

// What the work of a page gives: lines of text, or a tree of captions.
#pragma once

#include <algorithm>
#include <list>
#include <optional>
#include <string>
#include <string_view>

#include "core/node.h"
#include "core/text.h"

namespace vorantis::demo {

using Text = std::u16string;
using TextView = std::u16string_view;

inline void Append(Text& text, TextView part) { text += part; }
inline void Append(Text& text, int number) { text += FromUtf8(std::to_string(number)); }

/// Texts and numbers, one behind the other.
template <class... Pieces>
Text Concat(const Pieces&... pieces) {
  Text text;
  (Append(text, pieces), ...);
  return text;
}

/// What an output memo shows.
class Lines {
 public:
  /// One more line, made as by Concat. It may hold line breaks of its own.
  template <class... Pieces>
  void Add(const Pieces&... pieces) {
    (Append(text_, pieces), ..., Append(text_, LineBreak));
  }
  bool IsEmpty() const { return text_.empty(); }
  /// Without the break behind the last line.
  TextView GetText() const { return TextView(text_).substr(0, IsEmpty() ? 0 : text_.size() - LineBreak.size()); }

 private:
  Text text_;
};

/// Has the items of a list added by their index, but no more than a thousand: a million lines stop a view for seconds.
template <class AddItem>
void AddFirst(Lines& out, int count, TextView what, AddItem add) {
  constexpr int kMost = 1000;
  if (count > kMost) out.Add(u"The first ", kMost, u" of ", count, u" ", what, u":");
  for (int i = 0; i < std::min(count, kMost); ++i) add(i);
}

/// A word of a script, and where it stood.
struct Occurrence {
  Text Word;
  int Line, Column;
};

/// What a tree view shows: the children of one Outline, and all below them.
class Outline {
 public:
  /// Views draw and free their branches by recursion, and a sum of ten thousand terms is as many levels of XML.
  static constexpr int kDeepestLevel = 200;

  /// One more child, with a caption made as by Concat. At the deepest level it becomes the next line of that level.
  template <class... Pieces>
  Outline& Add(const Pieces&... pieces) {
    Outline& parent = level_ < kDeepestLevel ? *this : *parent_;
    Outline& child = parent.Children.emplace_back();
    child.Caption = Concat(pieces...);
    child.parent_ = &parent;
    child.level_ = parent.level_ + 1;
    return child;
  }

  Text Caption;
  std::list<Outline> Children;
  // What the caption stands for, where a click on it does something.
  std::optional<Occurrence> Place;
  TLz_Node* Node = nullptr;  ///< lives as long as Session::CurrentStatement

 private:
  Outline* parent_ = nullptr;
  int level_ = 0;
};

}  // namespace vorantis::demo

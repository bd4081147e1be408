// What several nodes write alike.
#pragma once

#include <algorithm>

#include "core/parts.h"
#include "nodes/tokenspan.h"

namespace vorantis {

/// A list that stands in parentheses keeps them as its first two own tokens.
TLz_List* Enclose(TSourceToken* open, TLz_List* list, TSourceToken* close);
/// "(" items ")", nothing without a list.
void EnclosedList(Parts& p, TLz_List* list);
/// The same. Printed it has no blanks within, and so many before it: v(a,b)
void ClosedUpList(Parts& p, TLz_List* list, int blanks = 0);

/// A list of nodes of one class, which their owner writes. What else a caller has put among them stands as it is.
template <class T, class Write>
void EachOf(Parts& p, TLz_List* list, ListStyle style, Write write) {
  p.each(list, style, [&](TLzItem item) {
    if (T* node = AsIf<T>(item.node())) {
      p.within(node, [&] { write(*node); });
    } else {
      p.kw(item.token()).child(item.node());
    }
  });
}

/// By a number that a caller may have set: the first entry where the table has none for it.
template <class Table>
constexpr const auto& EntryOf(const Table& table, size_t number) {
  return table[number < std::size(table) ? number : 0];
}

/// What stands behind WHEN: a condition; behind CASE value another value, with which the branch is gone.
inline Parts& WhenOperand(Parts& p, TLz_Node* operand, bool comparesValue) {
  return comparesValue ? p.child(operand) : p.condition(operand);
}

/// "(" columns ")", nothing without any. `changed` is the list that callers get, nullptr until one has asked for it.
void ColumnListParts(Parts& p, TLz_List* parsed, TLz_List* changed);

/// The words of the source that say what kind something is; `kind` where there are none, or when a caller has made it
/// another one: AFTER, INSTEAD OF.
void WordsOfKind(Parts& p, TSourceToken* word, std::u16string_view kind);
void WordsOfKind(Parts& p, TLz_Node* words, std::u16string_view kind);

/// Values, or the fields that the analysis has made of them, which a caller may have changed.
TLz_Node* RowOf(TLz_List* values, TLz_Node* fields);
void RowParts(Parts& p, TLz_List* values, TLz_Node* fields);

/// A node that may be a list of values: printed, those stand four to a line.
void ValuesParts(Parts& p, TLz_Node* values);

/// A clause on a line of its own, with its keywords. A text that a caller has set stands in for it.
void ClauseParts(Parts& p, TLz_Node* clause, const std::u16string& text = {});
/// The text that a caller has set, else that of the clause.
inline std::u16string ClauseText(const std::u16string& text, TLz_Node* clause) {
  return text.empty() ? TextOfNode(clause) : text;
}
/// Clauses without commas between them, each under the one before it.
void LineByLine(Parts& p, TLz_List* clauses);

/// The solid tokens of the source from first to last, "(" directly behind its word: x(a, b).
void TokenRun(Parts& p, TSourceToken* first, TSourceToken* last);

/// A node that is written as its source has it, but for a text that a caller has set for one of the nodes within: those
/// named, and what lists and holders among them have.
void SpanParts(Parts& p, TLzSimpleNode& node, std::initializer_list<TLz_Node*> within);

/// One item a line where text is laid out.
ListStyle Stacked(const Parts& p);
/// On one line, and in printed text without blanks.
ListStyle ClosedUp(const Parts& p);

/// Of items with a line for each: what follows their names starts in one column.
/// widthOf gives 0 for an item that has no name.
template <class Width>
void AlignBehind(Parts& p, const TLz_List& items, ListStyle style, Width widthOf) {
  // A comma before a later item may move it to the right.
  const int comma = style.commaWidth();
  int end = 0;
  for (int i = 0; i < items.Count(); ++i) {
    if (const int width = widthOf(items.Items(i).node())) end = std::max(end, width + (i ? comma : 0));
  }
  for (int i = 0; i < items.Count(); ++i) p.shift(*items.Items(i).node(), end - (i ? comma : 0));
}

}  // namespace vorantis

// What INSERT writes in parentheses: the columns behind a target, and rows of values.
#pragma once

#include "core/lzfmtopt.h"
#include "core/parts.h"

namespace vorantis {

class TLzTable;

/// Items and their parentheses, as the grammars have them.
struct EnclosedItems {
  TSourceToken* Open = nullptr;
  TSourceToken* Close = nullptr;
  TLz_List* Items = nullptr;
  TLz_Node* OnlyItem = nullptr;  ///< one that is in no list
};
/// The column list behind a target; also of one that the grammar has read as a function call.
EnclosedItems ColumnsOf(const TLzTable* target);

/// The list style of an option. Plain text has no line breaks in these lists.
ListStyle InsertList(const Parts& p, uint8_t wrapped);

/// The parentheses stand on lines of their own.
inline bool StandsApart(const Parts& p) { return p.isLaidOut() && GlobalFmtOpt.InsertListInNewLine; }

/// "(" items ")"
template <class Items>
void EnclosedParts(Parts& p, TSourceToken* open, TSourceToken* close, Items items) {
  const bool apart = StandsApart(p);
  if (apart) p.line();
  p.kw(open, u"(");
  if (apart) p.line(GlobalFmtOpt.IndentSize);
  items();
  if (apart) p.line();
  p.kw(close, u")");
}

/// target (columns): the columns start under the target. `list` is what they are written from, nullptr without any.
template <class Target, class Columns>
void TargetAndColumnParts(Parts& p, Target target, const EnclosedItems& source, const TLz_Node* list, Columns columns) {
  const auto enclosed = [&] {
    if (!list) {  // t, t (); without its columns t (a) is t
      if (!CountOf(source.Items)) p.kw(source.Open).kw(source.Close);
      return;
    }
    p.phrase(list, [&] {
      if (p.isPretty()) p.line();
      EnclosedParts(p, source.Open, source.Close, columns);
    });
  };
  if (StandsApart(p)) {
    target();
    enclosed();
  } else {
    p.hang([&] {
      target();
      enclosed();
    });
  }
}

}  // namespace vorantis

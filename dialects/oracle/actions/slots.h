// Oracle's clauses have a field for each of their words. An action hands over what its rule has read, in source order.
//
//   KW_PARALLEL integer_literal  { $$ = Element<_TOracleParallel_clause>(p, {$1, $2}); }
//   KW_TABLESPACE identifier     { $$ = Element(p, &_TOracleIndexAttribute::TablespaceToken, {$1, $2}); }
//
// `Slots()` of a class lists its fields in that order. `{}` leaves one empty.
#pragma once

#include <initializer_list>
#include <tuple>

#include "dialects/common/actions/basics.h"

namespace vorantis::oracle {

using SlotValues = std::initializer_list<TLzItem>;

inline void SetSlot(TSourceToken*& slot, TLzItem value) {
  assert(!value.node());
  slot = value.token();
}
template <class Node>
void SetSlot(Node*& slot, TLzItem value) {
  assert(!value.token());
  slot = value.as<Node>();
}

template <class T>
T* FillSlots(T* element, const void* firstSlot, SlotValues values) {
  const TLzItem* next = nullptr;
  const auto fill = [&](auto& slot) {
    if (&slot == firstSlot) next = values.begin();
    if (next && next != values.end()) SetSlot(slot, *next++);
  };
  std::apply([&](auto&... slots) { (fill(slots), ...); }, element->Slots());
  assert(next == values.end());
  return element;
}

/// Fills a slot and those behind it. The element spans all of the rule from now on.
template <class T, class Field>
T* Fill(TLz_Node* node, Field T::*first, SlotValues values) {
  T* element = actions::Extend(As<T>(node));
  return FillSlots(element, &(element->*first), values);
}

/// A new element, filled from its first slot on,
template <class T>
T* Element(TLzCustomParser& p, SlotValues values) {
  T* element = p.Make<T>();
  return FillSlots(element, &std::get<0>(element->Slots()), values);
}
/// from another one on,
template <class T, class Field>
T* Element(TLzCustomParser& p, Field T::*first, SlotValues values) {
  return Fill(p.Make<T>(), first, values);
}
/// or in one alone.
template <class T, class Field>
T* Element(TLzCustomParser& p, Field T::*slot, TLzItem value) {
  T* element = p.Make<T>();
  SetSlot(element->*slot, value);
  return element;
}

template <class T>
T* OfKind(int32_t kind, T* element) {
  element->Kind = kind;
  return element;
}

}  // namespace vorantis::oracle

// What the grammars put together where a clause has no class of its own.
#pragma once

#include "core/node.h"

namespace vorantis {

/// Clauses and groups of keywords without a class. Each production that makes one says which slots it fills.
class TLz_DummyNode : public TLz_Node {
 public:
  static constexpr int32_t kUnset = -9999;
  static constexpr uint16_t kNodeType = 53;
  explicit TLz_DummyNode(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  void SetTokens(TSourceToken* t1, TSourceToken* t2 = nullptr, TSourceToken* t3 = nullptr, TSourceToken* t4 = nullptr,
                 TSourceToken* t5 = nullptr, TSourceToken* t6 = nullptr, TSourceToken* t7 = nullptr,
                 TSourceToken* t8 = nullptr);
  TLz_List* List1() const { return As<TLz_List>(Node5); }
  TLz_List* List2() const { return As<TLz_List>(Node6); }

  // The slots that productions need, by the numbers that they have everywhere.
  int32_t IntValue1 = kUnset;
  std::u16string_view Text1;
  TLz_Node *Node1 = nullptr, *Node2 = nullptr;
  TLz_Node *Node5 = nullptr, *Node6 = nullptr;  ///< the lists of a holder
  TSourceToken *Token1 = nullptr, *Token2 = nullptr, *Token3 = nullptr, *Token4 = nullptr;
  TSourceToken *Token5 = nullptr, *Token6 = nullptr, *Token7 = nullptr, *Token8 = nullptr;
};

}  // namespace vorantis

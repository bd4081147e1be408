// Elements of FETCH.
#pragma once

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

/// INTO @a, ..
class _TMssqlFetchInto : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 178;
  explicit _TMssqlFetchInto(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* IntoKeyword = nullptr;
  TLz_List* Vars = nullptr;  ///< tokens
};

enum TMssqlFetchDirection : uint8_t {
  fetchNext = 1,
  fetchPrior,
  fetchFirst,
  fetchLast,
  fetchFrom,  ///< FROM alone
  fetchAbsolute,
  fetchRelative,
};

/// FETCH [direction FROM] [GLOBAL] cursor [INTO ..]. FETCH and GLOBAL are its own tokens.
class _TMssqlFetch : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 103;
  explicit _TMssqlFetch(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool IsGlobal = false;
  /// Own tokens: the words up to FROM; Token1 the number of ABSOLUTE and RELATIVE; IntValue1 TMssqlFetchDirection.
  TLz_DummyNode* Direction = nullptr;
  TSourceToken* CursorName = nullptr;
  _TMssqlFetchInto* Into = nullptr;
};

}  // namespace vorantis

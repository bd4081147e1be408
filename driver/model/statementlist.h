// Statements in order.
#pragma once

#include <vector>

#include "driver/sqlstatement.h"

namespace vorantis {

/// The statements of a block. The list frees them only when it is told to.
class TLzStatementList {
 public:
  explicit TLzStatementList(bool ownsObjects = false) : ownsObjects_(ownsObjects) {}
  TLzStatementList(const TLzStatementList&) = delete;
  TLzStatementList& operator=(const TLzStatementList&) = delete;
  ~TLzStatementList() { Clear(); }

  int Count() const { return static_cast<int>(items_.size()); }
  TCustomSqlStatement* Items(int i) const { return items_.at(static_cast<size_t>(i)); }
  int Add(TCustomSqlStatement* statement) {
    items_.push_back(statement);
    return Count() - 1;
  }
  void Clear();
  auto begin() const { return items_.begin(); }
  auto end() const { return items_.end(); }

 private:
  std::vector<TCustomSqlStatement*> items_;
  bool ownsObjects_;
};

}  // namespace vorantis

// The columns that INSERT, UPDATE and MERGE write, as fields. Fields take the separators of their items.
#pragma once

#include "driver/analysis/analysis.h"
#include "driver/model/fields.h"
#include "driver/model/tables.h"

namespace vorantis {

/// INSERT t (a): a column of the table, whatever else the statement reads.
TLzField* MakeColumnField(TCustomSqlStatement* statement, TLzItem item, TLzTable* table);
/// SET a = 1: the column is one of the target, unless a qualifier names another table. Fires OnStatementField.
TLzField* MakeSetField(TCustomSqlStatement* statement, TLzItem item, TLzTable* target);
/// VALUES (a): a value that is nothing but a name is bound by its field, all others are analysed already.
TLzField* MakeValueField(TCustomSqlStatement* statement, TLzItem item);
/// Analyses a value. False for a name, which waits for its field.
bool AnalyzeValue(TCustomSqlStatement* statement, TLzItem item);

/// While it lives, nothing refers to the target: what INSERT writes comes from elsewhere.
class HiddenTarget {
 public:
  explicit HiddenTarget(TLzTable* target) : target_(target), before_(target ? target->ReadableColumns : 0) { Hide(0); }
  ~HiddenTarget() { Hide(before_); }
  HiddenTarget(const HiddenTarget&) = delete;
  HiddenTarget& operator=(const HiddenTarget&) = delete;
  /// In MySQL a value can read the columns that stand further left, of which there are so many.
  void BeginValue(int columnsBefore) {
    if (target_ && target_->DbVendor == DbVMysql) Hide(columnsBefore);
  }

 private:
  void Hide(int readable) {
    if (target_) target_->ReadableColumns = readable;
  }
  TLzTable* target_;
  int before_;
};

/// One field for each item, of which there may be none: `make` is one of the functions above with what it needs.
template <class Make>
TLz_List* FieldsOf(TCustomSqlStatement* statement, const TLz_List* items, Make make) {
  auto* fields = statement->Make<TLz_List>();
  for (TLzItem item : ItemsOf(items)) fields->Add(make(item));
  return fields;
}

}  // namespace vorantis

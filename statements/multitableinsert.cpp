/*
 * Analyses and prints the INTO items of an INSERT into several tables, alone or grouped under a
 * WHEN condition. A group analyses its condition first and then hands the statement to its INTO
 * items, which build the target table, the column fields and, where needed, the value fields.
 * Printing uses what the analysis left, so values without fields are written as they were parsed.
 */
#include "statements/multitableinsert.h"

#include "driver/model/tables.h"
#include "nodes/fromnodes.h"
#include "statements/dmlfields.h"
#include "statements/insertparts.h"

namespace vorantis {

void TLz_InsertIntoValue::AnalyzeIntoValue(TCustomSqlStatement* statement) {
  Table = BuildTableFromTableRef(statement, TableRef, tetInsert);
  ColumnFields = FieldsOf(statement, ColumnsOf(Table).Items,
                          [&](TLzItem item) { return MakeColumnField(statement, item, Table); });
  Table->ReadableColumns = 0;  // all that follows reads the query
  // GetValueFields and parts use valueFields_ as soon as it is set, so the fields of an earlier
  // analysis must go.
  valueFields_ = nullptr;
  bool hasNames = false;
  // The |= evaluates its right side even when hasNames is already true, so no value is left
  // unanalysed after the first that yields false.
  for (TLzItem item : ItemsOf(ValuesNode ? ValuesNode->ValueList : nullptr)) hasNames |= !AnalyzeValue(statement, item);
  if (hasNames) MakeValueFields(statement);
}

void TLz_InsertIntoValue::MakeValueFields(TCustomSqlStatement* statement) {
  valueFields_ =
      FieldsOf(statement, ValuesNode->ValueList, [&](TLzItem item) { return MakeValueField(statement, item); });
}

TLz_List* TLz_InsertIntoValue::GetValueFields() {
  if (!valueFields_ && ValuesNode) MakeValueFields(ParentStatement());  // no names are left to be bound
  return valueFields_;
}

void TLz_InsertIntoValue::parts(Parts& p) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  p.kw(IntoToken, u"into");
  TargetAndColumnParts(
      p, [&] { p.child(Table); }, ColumnsOf(Table), CountOf(ColumnFields) ? ColumnFields : nullptr,
      [&] { p.list(ColumnFields, InsertList(p, o.InsertColumnListStyle)); });
  if (!ValuesNode) return;
  // Reads valueFields_ and does not call GetValueFields, so printing makes no fields.
  TLz_List* values = valueFields_ ? valueFields_ : ValuesNode->ValueList;
  p.phrase(values, [&] {
    p.line().kw(ValuesNode->NodeToken(0), u"values");
    EnclosedParts(p, ValuesNode->NodeToken(1), ValuesNode->NodeToken(2),
                  [&] { p.list(values, InsertList(p, o.InsertValueListStyle)); });
  });
}

void TLz_InsertCondition::AnalyzeCondition(TCustomSqlStatement* statement) {
  AnalyzeOperand(Condition, statement, elUnknown);
  for (TLzItem item : ItemsOf(IntoItems)) item.as<TLz_InsertIntoValue>()->AnalyzeIntoValue(statement);
}

void TLz_InsertCondition::parts(Parts& p) {
  const auto when = [&] {
    p.kw(WhenToken, u"when").condition(Condition);
    p.line().kw(ThenToken, u"then");
  };
  p.optional(when, {}, [&] {
    for (TLzItem item : ItemsOf(IntoItems)) p.line().child(item.node());
  });
}

}  // namespace vorantis

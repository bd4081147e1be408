// MERGE, of SQL Server, Oracle and DB2.
#pragma once

#include "statements/dmlstatement.h"
#include "statements/mergeclauses.h"

namespace vorantis {

/// MERGE [INTO] target USING source ON condition WHEN ..
class TMergeSqlStatement : public TDmlSqlStatement {
 public:
  explicit TMergeSqlStatement(TDbVendor vendor, Owner owner = {})
      : TDmlSqlStatement(sstMerge, TLz_MergeStmt::kNodeType, vendor, owner) {}
  int Analyze(TCustomSqlStatement* parent) override;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;
  std::u16string XmlTag() const override { return u"mergestmt"; }

  TLzTable* IntoTable() const { return TargetTable; }
  TLzJoin* UsingJoin = nullptr;  ///< the source: a table, or several that are joined; Oracle has a name or a query
  TLzTable* UsingTable() const { return UsingJoin ? UsingJoin->FirstTable() : nullptr; }
  TSelectSqlStatement* SourceSubquery = nullptr;
  TLzCustomExpression* OnCondition = nullptr;
  TMergeMatchClause* MatchedClause() const { return RawAs<TLz_MergeStmt>().MatchedClause; }
  TMergeMatchClause* NotMatchedClause() const { return RawAs<TLz_MergeStmt>().NotMatchedClause; }

  /// Of a WHEN clause. That of an INSERT reads the source alone, as its values do.
  void AnalyzeCondition(TLz_Node* condition, bool ofInsert);
  // The items of a WHEN clause as fields.
  TLz_List* SetFieldsOf(const TLz_List* items);
  TLz_List* ColumnFieldsOf(const TLz_List* items);
  TLz_List* ValueFieldsOf(const TLz_List* items);

 protected:
  void AnalyzeModel() override;

 private:
  void AnalyzeWhen(_TMssqlMergeMatchClause& when);
  void onParts(Parts& p);

  TSelectSqlStatement* parsedSource_ = nullptr;
};

}  // namespace vorantis

// Queries.
#pragma once

#include "driver/analysis/resultcolumns.h"
#include "driver/model/clauses.h"
#include "driver/model/fields.h"
#include "driver/model/joins.h"
#include "driver/sqlstatement.h"
#include "nodes/selectnodes.h"

namespace vorantis {

class TLz_SelectDistinct;
class TLz_SelectStmt;

/// Texts that stand in for clauses. Blanks remove a clause with its keywords; an empty text leaves it as it is. Unless
/// said otherwise a text follows the keywords.
struct SelectTexts {
  std::u16string SelectClauseText;    ///< the select list
  std::u16string DistinctClauseText;  ///< with its keyword, as all that say so
  std::u16string TopClauseText;       ///< with its keyword
  std::u16string IntoClauseText;
  std::u16string FromClauseText;
  std::u16string GroupByClauseText;  ///< with its keywords
  std::u16string HavingClauseText;
  std::u16string OrderByClauseText;
  std::u16string LimitClauseText;
  // All with their keywords.
  std::u16string FetchFirstClauseText, ComputeClauseText, ForUpdateClauseText, MssqlForClauseText,
      MssqlOptionClauseText, OptimizeForClauseText, IsolationClauseText, SubqueryRestrictionClauseText;
};

/// A query block, a set operation over two queries, or DB2's VALUES. Clauses that need no analysis stay with the raw
/// query.
class TSelectSqlStatement : public TCustomSqlStatement {
 public:
  static constexpr uint16_t kNodeType = 347;
  explicit TSelectSqlStatement(TDbVendor vendor, Owner owner = {});
  ~TSelectSqlStatement() override;

  int Analyze(TCustomSqlStatement* parent) override;
  void ClearAnalysis() override;
  void ReleaseParse() override;
  void modelParts(Parts& p) override;
  /// The left operand of a set operation, unless something stands before it.
  TLz_Node* leftPart(const Parts&) const override;
  std::u16string XmlTag() const override;
  XmlContent XmlHolds() const override { return HasModel() ? xcItems : xcParts; }
  std::u16string_view XmlLeftTag() const override { return u"leftselect"; }

  uint8_t SetOperator = soNone;       ///< TLzSetOperator
  bool HavingFirst = false;           ///< HAVING stands before GROUP BY
  int32_t ParenthesisCount = 0;       ///< pairs around the whole query
  int32_t InnerParenthesisCount = 0;  ///< pairs that close before ORDER BY and what follows it
  TSelectSqlStatement* LeftStmt = nullptr;
  TSelectSqlStatement* RightStmt = nullptr;
  TLzJoinList JoinList;  ///< FROM
  TLzTopClause* TopClause = nullptr;
  TLz_List* IntoClause = nullptr;  ///< the targets of INTO
  TLzGroupBy* GroupBy = nullptr;
  TLzCustomExpression* HavingClause = nullptr;
  TLzOrderByList* OrderByList = nullptr;
  TLzForUpdateClause* ForUpdate = nullptr;

  void SetLeftStmt(TSelectSqlStatement* query) { LeftStmt = query; }
  void SetRightStmt(TSelectSqlStatement* query) { RightStmt = query; }
  void SetGroupBy(TLzGroupBy* clause) { GroupBy = clause; }
  void SetHavingClause(TLzCustomExpression* condition) { HavingClause = condition; }
  void SetOrderByList(TLzOrderByList* items) { OrderByList = items; }

  /// The query as the grammar has it, nullptr for one built by hand.
  TLz_SelectStmt* Raw() const;
  // Clauses that stay with the raw query; nullptr where it has none.
  TLz_SelectDistinct* DistinctClause() const;
  TLz_Node* SelectOptions() const;  ///< MySQL: HIGH_PRIORITY ..
  TLz_Node* HierarchicalClause() const;
  TLz_Node* LimitClause() const;
  TLz_Node* FetchFirstClause() const;  ///< OFFSET .. of SQL Server, too
  TLz_Node* ComputeClause() const;
  TLz_Node* MssqlForClause() const;
  TLz_Node* MssqlOptionClause() const;
  TLz_Node* OptimizeForClause() const;
  TLz_Node* IsolationClause() const;
  TLz_Node* SubqueryRestriction() const;
  bool BulkCollect() const;
  bool OrderSiblings() const;  ///< ORDER SIBLINGS BY
  /// The query block whose select list names the columns: of a set operation the leftmost one.
  TSelectSqlStatement* FirstQuery();
  ResultColumnIndex& ColumnIndex();
  /// The "(" that stand before WITH: all those of ParenthesisCount, unless the source has WITH c AS (..) (SELECT ..).
  int PairsAroundWith() const;

  const SelectTexts& Texts() const { return *texts_; }
  SelectTexts& ChangeTexts() { return texts_.Make(*this); }

  /// The text of a clause as the query would write it, without the keywords unless SelectTexts says otherwise.
  std::u16string GetSelectClauseText();
  std::u16string GetDistinctClauseText();
  std::u16string GetTopClauseText();
  std::u16string GetIntoClauseText();
  std::u16string GetFromClauseText();
  std::u16string GetGroupByClauseText();
  std::u16string GetHavingClauseText();
  std::u16string GetOrderByClauseText();
  std::u16string GetLimitClauseText();
  std::u16string GetForUpdateClauseText();
  std::u16string GetFetchFirstClauseText();
  std::u16string GetComputeClauseText();
  std::u16string GetMssqlForClauseText();
  std::u16string GetMssqlOptionClauseText();
  std::u16string GetOptimizeForClauseText();
  std::u16string GetIsolationClauseText();
  std::u16string GetSubqueryRestrictionClauseText();
  /// The same as a printer writes it.
  std::u16string GetSelectClausePrettyText();
  std::u16string GetIntoClausePrettyText();
  std::u16string GetFromClausePrettyText();
  std::u16string GetOrderByClausePrettyText();
  std::u16string GetComputeClausePrettyText();

 protected:
  bool CanBeBuiltByHand() const override { return true; }

 private:
  bool HasSourceParentheses() const;
  void Begin();
  void AnalyzeOperands();
  void AnalyzeBlock();
  void AnalyzeInto();
  void AnalyzeTail();
  void operatorParts(Parts& p, int left);
  void headParts(Parts& p);
  void blockParts(Parts& p);
  void intoListParts(Parts& p);
  void tailParts(Parts& p);
  void orderAndLimitParts(Parts& p);
  void orderByParts(Parts& p);
  int KeywordWidth() const;

  TSelectSqlStatement* firstQuery_ = nullptr;
  std::unique_ptr<ResultColumnIndex> columnIndex_;
  Rare<SelectTexts> texts_;
};

/// The WHERE clause of any statement that has one: `width` is that of its column of keywords, `indent` where the clause
/// starts.
void WhereParts(Parts& p, TCustomSqlStatement& statement, TSourceToken* where, int indent = 0, int width = 6);
/// LIMIT and what follows it. Printed text has the keyword in the column of the others.
void LimitParts(Parts& p, TLz_SelectLimitClause* clause, const std::u16string& text, int indent, int width);
/// The align of the clause keywords: INSERT, UPDATE and DELETE have an option of their own when they are printed.
uint8_t KeywordAlignOf(const Parts& p, const TCustomSqlStatement& statement);

}  // namespace vorantis

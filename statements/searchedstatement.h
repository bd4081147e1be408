// What UPDATE and DELETE have in common.
#pragma once

#include "statements/dmlstatement.h"

namespace vorantis {

class TSearchedSqlStatement : public TDmlSqlStatement {
 public:
  void ClearAnalysis() override;
  void ReleaseParse() override;

  TLzJoinList FromJoins;    ///< the FROM list; of MySQL's DELETE the tables that rows are found through
  TLzJoinList TargetJoins;  ///< in place of TargetTable where the dialect takes several targets
  TLzOrderByList* OrderByList = nullptr;
  void SetOrderByList(TLzOrderByList* items) { OrderByList = items; }
  TLz_SelectLimitClause* LimitClause() const { return Raw() ? Raw()->LimitClause : nullptr; }
  TLz_MssqlOptionClause* OptionClause() const { return Raw() ? Raw()->MssqlOptionClause : nullptr; }

  std::u16string GetSetClauseText() { return TextOf(&TSearchedSqlStatement::fieldParts); }
  std::u16string GetFromClauseText() { return TextOf(&TSearchedSqlStatement::fromListParts); }
  std::u16string GetOrderByClauseText() { return TextOf(Texts().OrderByText, OrderByList); }
  std::u16string GetLimitClauseText() { return TextOf(Texts().LimitText, LimitClause()); }
  std::u16string GetOptionClauseText() { return TextOf(Texts().OptionClauseText, OptionClause()); }

 protected:
  using TDmlSqlStatement::TDmlSqlStatement;
  bool CanBeBuiltByHand() const override { return true; }
  const TLz_SearchedStmt* Raw() const { return As<TLz_SearchedStmt>(TDmlSqlStatement::Raw()); }
  /// The targets, then the FROM list.
  void AnalyzeTables(TLz_List* from, TTableEffectType effect);
  /// OUTPUT, WHERE and ORDER BY, once the columns of SET stand.
  void AnalyzeClauses();

  void targetParts(Parts& p) override;
  void fieldParts(Parts& p);
  /// Everything behind SET or the target. The keyword of the FROM list may be USING.
  void clauseParts(Parts& p, TSourceToken* from, std::u16string_view fromWord, int width);

 private:
  TLzTable* BuildTarget(TLz_TableRef* ref, const TLz_List* from, TTableEffectType effect);
  void AnalyzeFrom(TLz_List* from);
  void fromListParts(Parts& p);
  void orderByParts(Parts& p);
};

}  // namespace vorantis

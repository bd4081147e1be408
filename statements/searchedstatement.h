// What UPDATE and DELETE have in common.
#pragma once

#include "statements/dmlstatement.h"

namespace vorantis {

class TSearchedSqlStatement : public TDmlSqlStatement {
 public:
  void ClearAnalysis() override;
  void ReleaseParse() override;
  XmlContent XmlHolds() const override { return ClauseContent(); }

  TLzJoinList FromJoins;    ///< the FROM list; of MySQL's DELETE the tables that rows are found through
  TLzJoinList TargetJoins;  ///< in place of TargetTable where the dialect takes several targets
  TLzOrderByList* OrderByList = nullptr;
  void SetOrderByList(TLzOrderByList* items) { OrderByList = items; }
  TLz_SelectLimitClause* LimitClause() const { return Raw() ? Raw()->LimitClause : nullptr; }
  TLz_MssqlOptionClause* OptionClause() const { return Raw() ? Raw()->MssqlOptionClause : nullptr; }

  std::u16string GetSetClauseText() { return TextOf(&TSearchedSqlStatement::fieldParts); }
  std::u16string GetFromClauseText() { return TextOf(&TSearchedSqlStatement::fromListParts); }
  std::u16string GetTargetJoinsText() { return TargetJoins.Count() ? GetTableText() : std::u16string(); }
  std::u16string GetOrderByClauseText() { return ClauseText(Texts().OrderByText, OrderByList); }
  std::u16string GetLimitClauseText() { return ClauseText(Texts().LimitText, LimitClause()); }
  std::u16string GetOptionClauseText() { return ClauseText(Texts().OptionClauseText, OptionClause()); }
  /// The same as a printer writes it.
  std::u16string GetTargetJoinsPrettyText() { return TextOf(&TSearchedSqlStatement::targetParts, Composer::kPretty); }
  std::u16string GetSetClausePrettyText() { return TextOf(&TSearchedSqlStatement::fieldParts, Composer::kPretty); }
  std::u16string GetFromClausePrettyText() { return TextOf(&TSearchedSqlStatement::fromListParts, Composer::kPretty); }
  std::u16string GetOrderByPrettyText() { return PrintedText(Texts().OrderByText, OrderByList); }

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
  /// What opens the FROM list, which may be USING, and the list's element in XML.
  struct FromKeyword {
    TSourceToken* token;
    std::u16string_view word, tag;
  };
  /// Everything behind SET or the target; `width` is that of the column of keywords.
  void clauseParts(Parts& p, const FromKeyword& from, int width);

 private:
  TLzTable* BuildTarget(TLz_TableRef* ref, const TLz_List* from, TTableEffectType effect);
  void AnalyzeFrom(TLz_List* from);
  void fromListParts(Parts& p);
  void orderByParts(Parts& p, int width);

  TLzTable* firstTarget_ = nullptr;  // the one that leads TargetJoins
};

}  // namespace vorantis

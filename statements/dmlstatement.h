// What INSERT, UPDATE, DELETE and MERGE have in common.
#pragma once

#include "core/composer.h"
#include "core/printer.h"
#include "driver/model/clauses.h"
#include "driver/model/joins.h"
#include "driver/sqlstatement.h"
#include "nodes/clauses.h"
#include "nodes/dialect/mssqlclauses.h"
#include "nodes/dmlnodes.h"
#include "nodes/phrases.h"
#include "nodes/selectnodes.h"

namespace vorantis {

inline constexpr int kVerbWidth = 6;       ///< INSERT, UPDATE, DELETE
inline constexpr int kLongVerbWidth = 11;  ///< INSERT INTO, DELETE FROM

/// Texts that stand in for clauses. Blanks remove a clause with its keywords; an empty text leaves it as it is. Unless
/// said otherwise a text follows the keywords.
struct DmlTexts {
  std::u16string TableText;  ///< the target, or all of them
  // With their keywords.
  std::u16string ReturningClauseText, IncludeColumnsText, IsolationClauseText, OptionClauseText;
  // INSERT
  std::u16string ColumnsText;
  std::u16string ValuesText;       ///< the values of a single row, or the query
  std::u16string MultiValuesText;  ///< rows with their parentheses
  // UPDATE, DELETE
  std::u16string SetClauseText;  ///< DB2 has one in DELETE, too
  std::u16string FromText;       ///< also behind USING
  std::u16string OrderByText, LimitText;
};

class TDmlSqlStatement : public TCustomSqlStatement {
 public:
  ~TDmlSqlStatement() override;
  int Analyze(TCustomSqlStatement* parent) override;
  void ReleaseParse() override;

  TLzReturningClause* ReturningClause = nullptr;
  TLz_IncludeColumns* IncludeColumns = nullptr;  ///< DB2: INCLUDE (c int)
  TLz_Node* IsolationClause = nullptr;           ///< DB2: WITH UR
  void SetReturningClause(TLzReturningClause* clause) { ReturningClause = clause; }
  void SetIncludeColumns(TLz_IncludeColumns* clause) { IncludeColumns = clause; }
  void SetIsolationClause(TLz_Node* clause) { IsolationClause = clause; }
  TLzTopClause* TopClause() const { return Raw() ? Raw()->TopClause : nullptr; }
  TMssqlOutputClause* OutputClause() const { return Raw() ? Raw()->OutputClause : nullptr; }

  /// The target, or the table of the FROM list that it stands for: UPDATE a SET .. FROM t a changes t.
  TLzTable* ChangedTable() const;

  const DmlTexts& Texts() const { return *texts_; }
  DmlTexts& ChangeTexts() { return texts_.Make(*this); }

  /// The text of a clause as the statement would write it, without the keywords unless DmlTexts says otherwise.
  std::u16string GetTableText() { return TextOf(&TDmlSqlStatement::targetParts); }
  std::u16string GetIncludeColumnsText() { return ClauseText(Texts().IncludeColumnsText, IncludeColumns); }
  std::u16string GetIsolationClauseText() { return ClauseText(Texts().IsolationClauseText, IsolationClause); }
  std::u16string GetReturningClauseText() { return ClauseText(Texts().ReturningClauseText, ReturningClause); }

 protected:
  using Text = std::u16string DmlTexts::*;
  /// rootType: the node type of the raw statement.
  TDmlSqlStatement(TSqlStatementType type, uint16_t rootType, TDbVendor vendor, Owner owner);
  /// Builds the model behind WITH and TOP.
  virtual void AnalyzeModel() = 0;
  /// What OUTPUT reads and writes, once the target stands.
  void AnalyzeOutput();
  /// What the source says now takes the place of texts that belong to an earlier parse.
  void ForgetTexts(std::initializer_list<Text> texts);

  /// The raw statement, or an empty one.
  template <class T>
  const T& RawAs() const {
    static const T kNone;
    const auto* raw = static_cast<const T*>(Raw());
    return raw ? *raw : kNone;
  }
  /// nullptr when the statement is built by hand.
  const TLz_DmlStmt* Raw() const {
    return RootNode && RootNode->NodeType == rootType_ ? As<TLz_DmlStmt>(RootNode) : nullptr;
  }

  /// [WITH ..] INSERT [hint] [TOP (5)]
  void headParts(Parts& p, TSourceToken* keyword, std::u16string_view word);
  virtual void targetParts(Parts& p);
  void isolationParts(Parts& p);
  /// Of the statements whose clauses have elements of their own in XML.
  XmlContent ClauseContent() const { return HasModel() ? xcItems : xcParts; }

  /// The text of some of the parts.
  template <class T>
  std::u16string TextOf(void (T::*parts)(Parts& p), Composer::Mode mode = Composer::kPlain) {
    Composer text(mode);
    (static_cast<T*>(this)->*parts)(text);
    return std::move(text.text());
  }

 private:
  const uint16_t rootType_;
  Rare<DmlTexts> texts_;
};

}  // namespace vorantis

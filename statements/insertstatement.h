// INSERT, of all dialects.
#pragma once

#include "statements/dmlstatement.h"

namespace vorantis {

/// What an INSERT inserts.
enum TLzInsertValueType : uint8_t {
  ivtNone,
  ivtValues,              ///< VALUES (1, 2), (3, 4)
  ivtSubQuery,            ///< a query
  ivtMssqlDefaultValues,  ///< DEFAULT VALUES
  ivtMssqlExec,           ///< the rows that EXEC gives
  ivtMysqlSetColumns,     ///< SET a = 1, b = 2
  ivtOracleFuncTable,     ///< VALUES f(x)
  ivtOracleValuesNode,    ///< VALUES record
  ivtMultiTableInsert,    ///< a query, into several tables
};

/// INSERT [INTO] target [(columns)] source. The fields are the columns.
class TInsertSqlStatement : public TDmlSqlStatement {
 public:
  explicit TInsertSqlStatement(TDbVendor vendor, Owner owner = {})
      : TDmlSqlStatement(sstInsert, TLz_InsertStmt::kNodeType, vendor, owner) {}
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;
  std::u16string XmlTag() const override;
  XmlContent XmlHolds() const override { return ClauseContent(); }

  uint8_t ValueKind = ivtNone;  ///< TLzInsertValueType; by hand, ivtNone stands for what is set
  bool HasIntoKeyword = true;
  TSelectSqlStatement* Subquery = nullptr;
  TCustomSqlStatement* ExecStatement = nullptr;
  TLzFieldList* SetFields = nullptr;                                             ///< MySQL: the assignments
  TLz_List* IntoItems() const { return RawAs<TLz_InsertStmt>().MultiIntoList; }  ///< of TLz_InsertIntoValue
  TLz_List* WhenBranches() const { return RawAs<TLz_InsertStmt>().WhenList; }    ///< of TLz_InsertCondition

  /// The rows of VALUES, each a TLzFieldList. They are made when first asked for: scripts that carry data have rows by
  /// the thousand, and nobody looks at their fields. From then on the text follows them.
  TLz_List& GetValueRows();
  void SetValueRows(TLz_List* rows) { valueRows_ = rows; }
  /// The first row; most dialects have no more.
  TLzFieldList& GetValueFields();

  std::u16string GetColumnsText() { return TextOf(&TInsertSqlStatement::columnListParts); }
  std::u16string GetValuesText();
  std::u16string GetMultiValuesText() { return TextOf(&TInsertSqlStatement::rowListParts); }
  /// The same as a printer writes it.
  std::u16string GetValuesPrettyText();
  std::u16string GetMultiValuesPrettyText() { return TextOf(&TInsertSqlStatement::rowListParts, Composer::kPretty); }
  std::u16string GetSetListPrettyText() { return TextOf(&TInsertSqlStatement::setListParts, Composer::kPretty); }

 protected:
  bool CanBeBuiltByHand() const override { return true; }
  void AnalyzeModel() override;

 private:
  void AnalyzeSource(const TLzinsert_rest& source);
  void targetAndColumnParts(Parts& p);
  void columnListParts(Parts& p);
  void sourceParts(Parts& p);
  void valuesParts(Parts& p, TSourceToken* keyword);
  void setListParts(Parts& p);
  void rowListParts(Parts& p);
  void rowParts(Parts& p);
  void branchParts(Parts& p);
  int KeywordWidth(const Parts& p) const;
  uint8_t SourceKind() const;
  std::u16string_view SourceTag() const;

  TLz_List* valueRows_ = nullptr;
};

}  // namespace vorantis

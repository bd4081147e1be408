// The base of the statements and declarations of PL/SQL.
#pragma once

#include "core/parts.h"
#include "driver/sqlstatement.h"

namespace vorantis {

/// [<<label>>] .. [;]
///
/// The grammar makes and fills these itself, so they have no raw root. They live in the memory of their unit, and their
/// SourceTokens are a stretch of its tokens. A text that a caller sets is written in their place and never parsed.
class TLzPlsql_Stmt : public TCustomSqlStatement {
 public:
  int ParseTokens() final { return SqlText().empty() ? 0 : -1; }
  int DoParse(TCustomSqlStatement* parent, bool skipParse) final;
  /// 0 unless SQL that the statement holds itself fails to parse. What is wrong further in is an error of the unit.
  int Analyze(TCustomSqlStatement* parent) final;
  void modelParts(Parts& p) final;
  bool WritesTerminator() const final { return true; }

  /// The name of the label with its comments; empty without one.
  std::u16string LabelText() const;

  TSourceToken* LabelStartToken = nullptr;
  TSourceToken* LabelToken = nullptr;
  TSourceToken* LabelEndToken = nullptr;
  TSourceToken* EndLabelToken = nullptr;  ///< the name behind END, END LOOP or END CASE

 protected:
  TLzPlsql_Stmt(TSqlStatementType type, uint16_t nodeType, TDbVendor vendor, Owner owner);

  virtual void AnalyzeParts() {}
  /// What stands between the label and the ";". The own tokens unless a class says otherwise.
  virtual void statementParts(Parts& p) { p.tokens(*this); }

  /// Parses the embedded statement, if there is one and nobody has done so yet, and makes it a nested one.
  void AnalyzeSql(TCustomSqlStatement* embedded);
  /// An expression or a list of them.
  void AnalyzeValue(TLz_Node* value, TLzOwnerLocation location = elplsqlexpr);

 private:
  bool sqlFailed_ = false;
};

namespace plsql {

/// <<name>> on a line of its own; nothing without a name.
void LabelParts(Parts& p, TSourceToken* open, TSourceToken* name, TSourceToken* close);

}  // namespace plsql
}  // namespace vorantis

// The base of the statements and declarations of PL/SQL.
#pragma once

#include "core/parts.h"
#include "driver/sqlstatement.h"

namespace vorantis {

class TlzPlsql_ProcSect;

/// Where a statement stands, and so what may take its place.
enum class PlsqlPlace : uint8_t {
  kStatement,
  kElsif,
  kDeclaration,
  kPackage,
  kPackageBody,
  kType,
  kTypeBody,
  kTrigger,
  kUnit,
};
/// The grammar has a token for each place, in that order.
inline constexpr int TC_PLSQL_FIRST_PLACE = 1140;

/// [<<label>>] .. [;]
///
/// The grammar makes and fills these itself, so they have no raw root. They live in the memory of their unit, and their
/// SourceTokens are a stretch of its tokens.
///
/// A text that a caller sets is written in place of the statement, label included. Inside a unit Parse, or a new
/// analysis of the unit, reads it as whatever may stand there: its statements are the Replacement, its errors are the
/// unit's. The fields of the class go on telling what was replaced.
class TLzPlsql_Stmt : public TCustomSqlStatement {
 public:
  int ParseTokens() final;
  int DoParse(TCustomSqlStatement* parent, bool skipParse) final;
  /// 0 unless SQL that the statement holds itself fails to parse. What is wrong further in is an error of the unit.
  int Analyze(TCustomSqlStatement* parent) final;
  int AnalyzeAt(PlsqlPlace place, TCustomSqlStatement* parent);
  void ReleaseParse() final;
  void modelParts(Parts& p) final;
  bool WritesTerminator() const final { return true; }

  /// The name of the label with its comments; empty without one.
  std::u16string LabelText() const;
  /// nullptr until a text that was set has been parsed.
  TlzPlsql_ProcSect* Replacement() const;

  TSourceToken* LabelStartToken = nullptr;
  TSourceToken* LabelToken = nullptr;
  TSourceToken* LabelEndToken = nullptr;
  TSourceToken* EndLabelToken = nullptr;  ///< the name behind END, END LOOP or END CASE

 protected:
  TLzPlsql_Stmt(TSqlStatementType type, uint16_t nodeType, TDbVendor vendor, Owner owner);

  virtual void AnalyzeParts() {}
  /// What stands between the label and the ";". The own tokens unless a class says otherwise.
  virtual void statementParts(Parts& p) { p.tokens(*this); }
  /// What the statement says nothing without: it goes with it. nullptr where there is no such part.
  virtual const TLz_Node* Subject() const { return nullptr; }
  /// Whether the terminator of the source still ends it, after what a caller has changed.
  virtual bool HasTerminator() const { return true; }

  /// Parses the embedded statement, if there is one and nobody has done so yet, and makes it a nested one.
  void AnalyzeSql(TCustomSqlStatement* embedded);
  /// An expression or a list of them.
  void AnalyzeValue(TLz_Node* value, TLzOwnerLocation location = elplsqlexpr);
  /// A list of tokens, each the name of a variable.
  void AnalyzeNames(const TLz_List* names);

 private:
  /// One that the unit has made for a caller is written as soon as it stands in a list.
  bool CanBeBuiltByHand() const final { return GetArena() && !isReplaced_; }
  TLzCustomParser* ParserOfTokens() final;
  int RunGrammar(TLzCustomParser& parser) final;
  int AnalyzeReplacement(TCustomSqlStatement* parent);

  PlsqlPlace place_ = PlsqlPlace::kStatement;
  bool isReplaced_ = false;
  bool sqlFailed_ = false;
};

namespace plsql {

/// <<name>> on a line of its own; nothing without a name.
void LabelParts(Parts& p, TSourceToken* open, TSourceToken* name, TSourceToken* close);

}  // namespace plsql
}  // namespace vorantis

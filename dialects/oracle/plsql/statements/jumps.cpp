/*
 * Analyses and writes EXIT, GOTO, RAISE and RETURN, with their keywords taken from the own tokens.
 * Labels are written but not looked up here.
 */
#include "dialects/oracle/plsql/statements/jumps.h"

#include "driver/analysis/analysis.h"

namespace vorantis {

void TLzPlsql_ExitStmt::AnalyzeParts() { AnalyzeValue(Condition); }

void TLzPlsql_ExitStmt::statementParts(Parts& p) {
  p.kw(NodeToken(0), u"exit").kw(TargetLabelToken);
  // WHEN hangs on Condition: clearing the field drops the word too.
  if (Condition) p.clause(NodeToken(1), u"when", {}, [&] { p.child(Condition); });
}

void TLzPlsql_GotoStmt::statementParts(Parts& p) { p.kw(NodeToken(0), u"goto").kw(TargetLabelToken); }

void TLzPlsql_RaiseStmt::AnalyzeParts() {
  // A bare RAISE raises the current exception again and has no name to analyse.
  if (ExceptionName) EnterPackage(*ExceptionName, this);
}

void TLzPlsql_RaiseStmt::statementParts(Parts& p) { p.kw(NodeToken(0), u"raise").child(ExceptionName); }

void TLzPlsql_ReturnStmt::AnalyzeParts() { AnalyzeValue(ReturnValue, elplsqlReturnStmt); }

void TLzPlsql_ReturnStmt::statementParts(Parts& p) { p.kw(NodeToken(0), u"return").child(ReturnValue); }

}  // namespace vorantis

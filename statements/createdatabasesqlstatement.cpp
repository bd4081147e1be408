/*
 * Analyzes and lays out CREATE DATABASE when the root is a TLz_CreateDatabaseStmt, and leaves any
 * other root to the base class.
 */
#include "statements/createdatabasesqlstatement.h"

#include "core/lzfmtopt.h"
#include "core/parts.h"
#include "driver/analysis/analysis.h"

namespace vorantis {

TCreateDatabaseSqlStatement::TCreateDatabaseSqlStatement(TDbVendor vendor, Owner owner)
    : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstCreateDatabase;
}

int TCreateDatabaseSqlStatement::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  // Another root is no error here: the result is 0, and modelParts hands the printing to the base
  // class.
  if (!Is<TLz_CreateDatabaseStmt>(RootNode)) return 0;
  return Guarded([&] {
    AddDatabaseToken(this, As<TLz_CreateDatabaseStmt>(RootNode)->DatabaseName);
    return 0;
  });
}

void TCreateDatabaseSqlStatement::modelParts(Parts& p) {
  if (!Is<TLz_CreateDatabaseStmt>(RootNode)) return TCustomSqlStatement::modelParts(p);
  const auto& raw = *As<TLz_CreateDatabaseStmt>(RootNode);
  p.kw(raw.CreateToken).kw(raw.DatabaseToken).kw(raw.IfToken).kw(raw.NotToken).kw(raw.ExistsToken);
  p.kw(raw.DatabaseName);
  // One line break serves both clauses, so CHARACTER SET and COLLATE share an indented line.
  if (raw.CharacterSetClause || raw.CollateClause) p.line(GlobalFmtOpt.IndentSize);
  p.child(raw.CharacterSetClause).child(raw.CollateClause);
}

}  // namespace vorantis

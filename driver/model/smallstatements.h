// Statements without a model of their own: their text, walk and layout are those of their tokens.
#pragma once

#include "driver/sqlstatement.h"

namespace vorantis {

/// A statement that nobody parses.
class TUnknownSqlStatement : public TCustomSqlStatement {
 public:
  explicit TUnknownSqlStatement(TDbVendor vendor, Owner owner = {}) : TCustomSqlStatement(vendor, owner) {}
  int DoParse(TCustomSqlStatement* parent, bool skipParse) override;
  /// As the script has it: nobody knows what a blank would do to GX'0041'.
  std::u16string AsText() override;
  std::u16string AsPrettyText() override;
  /// One inside a body keeps the lines of its source.
  void modelParts(Parts& p) override;
};

class TAlterSessionStatement : public TUnknownSqlStatement {
 public:
  explicit TAlterSessionStatement(TDbVendor vendor, Owner owner = {});
};

/// A command line of the command-line client between the statements: SET ECHO OFF
class TSqlplusCmdStatement : public TUnknownSqlStatement {
 public:
  explicit TSqlplusCmdStatement(TDbVendor vendor, Owner owner = {});
};

/// CALL p(1)
class TOracleCallSqlStatement : public TUnknownSqlStatement {
 public:
  explicit TOracleCallSqlStatement(TDbVendor vendor, Owner owner = {});
};

/// The grammar checks it and builds nothing: its words are all that is known.
class TCheckedSqlStatement : public TCustomSqlStatement {
 public:
  int Analyze(TCustomSqlStatement* parent) override;

 protected:
  TCheckedSqlStatement(TSqlStatementType type, TDbVendor vendor, Owner owner);
};

class TCommitSqlStatement : public TCheckedSqlStatement {
 public:
  explicit TCommitSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TRollbackSqlStatement : public TCheckedSqlStatement {
 public:
  explicit TRollbackSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TSavepointSqlStatement : public TCheckedSqlStatement {
 public:
  explicit TSavepointSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TSetTranscationSqlStatement : public TCheckedSqlStatement {
 public:
  explicit TSetTranscationSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TLockTableSqlStatement : public TCheckedSqlStatement {
 public:
  explicit TLockTableSqlStatement(TDbVendor vendor, Owner owner = {});
};

}  // namespace vorantis

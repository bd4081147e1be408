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

// The grammar checks these and builds nothing.

class TCommitSqlStatement : public TCustomSqlStatement {
 public:
  explicit TCommitSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TRollbackSqlStatement : public TCustomSqlStatement {
 public:
  explicit TRollbackSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TSavepointSqlStatement : public TCustomSqlStatement {
 public:
  explicit TSavepointSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TSetTranscationSqlStatement : public TCustomSqlStatement {
 public:
  explicit TSetTranscationSqlStatement(TDbVendor vendor, Owner owner = {});
};

class TLockTableSqlStatement : public TCustomSqlStatement {
 public:
  explicit TLockTableSqlStatement(TDbVendor vendor, Owner owner = {});
};

}  // namespace vorantis

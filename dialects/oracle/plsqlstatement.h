// A PL/SQL unit of a script, and all the statements that it can hold.
#pragma once

#include "dialects/oracle/plsql/statements/basic.h"
#include "dialects/oracle/plsql/statements/block.h"
#include "dialects/oracle/plsql/statements/branches.h"
#include "dialects/oracle/plsql/statements/cursors.h"
#include "dialects/oracle/plsql/statements/declarations.h"
#include "dialects/oracle/plsql/statements/executeimmediate.h"
#include "dialects/oracle/plsql/statements/jumps.h"
#include "dialects/oracle/plsql/statements/loops.h"
#include "dialects/oracle/plsql/statements/objecttypes.h"
#include "dialects/oracle/plsql/statements/package.h"
#include "dialects/oracle/plsql/statements/trigger.h"

namespace vorantis {

/// An anonymous block, EXECUTE IMMEDIATE, or CREATE of a procedure, function, package, type or trigger. Its root is a
/// statement itself, and has all that there is to say.
///
/// A syntax error among statements or declarations costs only the one that it stands in: the unit has its model, and
/// counts as failed all the same.
class TPlsqlStatement : public TCustomSqlStatement {
 public:
  explicit TPlsqlStatement(TDbVendor vendor, Owner owner = {});
  ~TPlsqlStatement() override;

  int ParseTokens() override;
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;
  bool WritesTerminator() const override { return true; }
  std::u16string ObjectName() const override;
  void BorrowParsers(TCustomVorantisParser& component) override;
  void LendParsers(TCustomVorantisParser& component) override;

  /// nullptr unless the grammar has got to the end of the unit.
  TLzPlsql_Stmt* Root() const { return As<TLzPlsql_Stmt>(RootNode); }
  /// The text as a walk finds it, with the blanks and comments of the source; "" unless the unit is analysed.
  std::u16string TextByVisitor();
  /// nullptr in a dialect without PL/SQL.
  TLzCustomParser* PlsqlParser();

 protected:
  TLzCustomParser* ParserOfTokens() override;

 private:
  TLzCustomParser* plsqlParser_ = nullptr;
  std::unique_ptr<TLzCustomParser> ownPlsqlParser_;  // of a unit that belongs to no component
};

}  // namespace vorantis

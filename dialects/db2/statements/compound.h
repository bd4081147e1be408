// BEGIN .. END, and the statements in it.
#pragma once

#include "dialects/db2/elements/flow.h"
#include "dialects/db2/statements/statement.h"

namespace vorantis {

/// [label:] BEGIN [[NOT] ATOMIC] declarations statements END [label]
class TDb2ProcedureCompoundStatement
    : public TDb2StatementWithBody<_TDb2ProcedureCompoundStatement, sstDb2ProcedureCompoundStatement> {
 public:
  using TDb2StatementWithBody::TDb2StatementWithBody;
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

/// [label:] BEGIN ATOMIC declarations statements END [label], as the body of a function or a trigger
class TDb2DynamicCompoundStatement
    : public TDb2StatementWithBody<_TDb2DynamicCompoundStatement, sstDb2DynamicCompoundStatement> {
 public:
  using TDb2StatementWithBody::TDb2StatementWithBody;
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

/// [label:] statement; as it stands in a body. The ";" is this one's, not the inner statement's.
class TDb2SqlProcedureStatement : public TDb2StatementOver<_TDb2SqlProcedureStatement, sstDb2SqlProcedureStatement> {
 public:
  using TDb2StatementOver::TDb2StatementOver;
  void ClearAnalysis() override;
  void modelParts(Parts& p) override;

  TCustomSqlStatement* InnerStatement = nullptr;

 protected:
  void AnalyzeElement() override;
};

namespace db2 {

/// The declarations and statements of a compound element become the body of parent.
void AnalyzeCompound(TCustomSqlStatement& parent, const _TDb2Compound& raw, TLzStatementList& body);
void CompoundParts(Parts& p, const _TDb2Compound& raw, const TLzStatementList& body);

}  // namespace db2
}  // namespace vorantis

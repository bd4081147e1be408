#include "dialects/mssql/statements/routines.h"

#include "core/lzfmtopt.h"
#include "dialects/common/declarations.h"
#include "driver/analysis/analysis.h"
#include "driver/lzexpression.h"
#include "driver/model/tables.h"
#include "driver/parserfactory.h"
#include "nodes/ddlnodes.h"
#include "nodes/phrases.h"
#include "statements/tabledefinition.h"

namespace vorantis {

using namespace mssql;

namespace {}  // namespace

// --- Procedures ------------------------------------------------------------------------------------------------------

std::u16string TMssqlCreateProcedure::ObjectName() const { return RootNode ? Name()->AsText() : std::u16string(); }

void TMssqlCreateProcedure::AnalyzeElement() {
  AnalyzeName(Name(), this, Name(), elCreateProcedure);
  AnalyzeBody(Raw().Statements, this);
}

void TMssqlCreateProcedure::modelParts(Parts& p) {
  const _TMssqlCreateProcedure& raw = Raw();
  int token = 0;
  p.kw(raw.CreateKeyword).kw(raw.ProcKeyword).child(raw.Name);
  if (raw.NumberToken) p.kw(raw.NodeToken(token++)).glue().kw(raw.NumberToken);  // name;1
  TSourceToken* open = raw.Parenthesized ? raw.NodeToken(token++) : nullptr;
  TSourceToken* close = raw.Parenthesized ? raw.NodeToken(token++) : nullptr;
  ParameterParts(p, open, raw.Parameters, close, false);
  ClauseParts(p, raw.WithOptions);
  ClauseParts(p, raw.ReplicationNode);
  p.line().kw(raw.NodeToken(token));
  if (raw.ExternalKeyword) p.line().kw(raw.ExternalKeyword).kw(raw.ExternalNameKeyword).child(raw.ExternalName);
  RoutineBodyParts(p, Body());
}

// --- Functions -------------------------------------------------------------------------------------------------------

std::u16string TMssqlCreateFunction::ObjectName() const { return RootNode ? Name()->AsText() : std::u16string(); }

void TMssqlCreateFunction::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  Body = nullptr;
}

void TMssqlCreateFunction::AnalyzeElement() {
  AnalyzeName(Name(), this, Name(), elCreateFunction);
  if (ReturnVariable()) {
    TargetTable = NewTable(this, nullptr);
    AnalyzeElements(this, Raw().ReturnTable->List1(), TargetTable->GetElements(), nullptr, eldeclare);
  }
  if (!Body) Body = MakeNestedStatement(*this, *Raw().Body);
  AdoptStatement(this, Body, Raw().Body);
}

void TMssqlCreateFunction::modelParts(Parts& p) {
  const _TMssqlCreateFunction& raw = Raw();
  p.kw(raw.CreateKeyword).kw(raw.NodeToken(0)).child(raw.Name);
  ParameterParts(p, raw.NodeToken(1), raw.Parameters, raw.NodeToken(2), true);
  p.line().kw(raw.NodeToken(3)).child(raw.ReturnDatatype);
  if (TargetTable) {
    const TLz_DummyNode& table = *raw.ReturnTable;
    TableElements(p.kw(table.NodeToken(0)).kw(table.NodeToken(1)), table.NodeToken(2), &TargetTable->GetElements(),
                  table.NodeToken(3));
  } else {
    p.child(raw.ReturnTable);
  }
  ClauseParts(p, raw.WithOptions);
  if (raw.AsKeyword) p.line().kw(raw.AsKeyword);
  p.line(raw.BodyKind == fbBlock ? BlockIndent(p) : StatementIndent(p));
  NestedParts(p, Body);
}

// --- RETURN ----------------------------------------------------------------------------------------------------------

void TMssqlReturn::AnalyzeElement() { AnalyzeOperand(Expression(), this, elmssqlreturn); }

void TMssqlReturn::modelParts(Parts& p) {
  p.kw(Raw().NodeToken(0));
  const TLzCustomExpression* value = AsExpression(Expression());
  // Outside a function a query on the next line would be a statement of its own.
  const bool isQuery = value && value->OpType == Expr_subquery;
  const bool isInFunction = Is<_TMssqlCreateFunction>(GetTopStatement()->RootNode);
  if (isQuery && isInFunction) p.line(GlobalFmtOpt.IndentSize);
  p.child(Expression());
}

}  // namespace vorantis

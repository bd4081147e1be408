// The statements of MDX.
#pragma once

#include "dialects/access_mdx/elements/mdxqueries.h"
#include "dialects/access_mdx/elements/mdxsessioncube.h"
#include "driver/model/statementlist.h"
#include "driver/sqlstatement.h"

namespace vorantis {

class TMdxSelect;

/// MDX is checked and laid out, and has no model: no tables, no fields, and once analysed no rebuilt text. TokenText
/// has the source, and a walk meets its tokens.
class TMdxCustomSqlStatement : public TCustomSqlStatement {
 public:
  using TCustomSqlStatement::TCustomSqlStatement;
  int Analyze(TCustomSqlStatement* parent) override;
  void modelParts(Parts& p) override;

 protected:
  /// Makes the nested statements. False for a root that the class is not for.
  virtual bool AnalyzeRoot() { return true; }
  /// A nested statement that spans the element.
  template <class T>
  T* Nest(TLz_Node* element);
};

template <TSqlStatementType kType>
class TMdxStatementOf : public TMdxCustomSqlStatement {
 public:
  explicit TMdxStatementOf(TDbVendor vendor = DbVMdx, Owner owner = {}) : TMdxCustomSqlStatement(vendor, owner) {
    SqlStatementType = kType;
  }
};

/// A statement with a query inside.
template <TSqlStatementType kType>
class TMdxStatementAround : public TMdxStatementOf<kType> {
 public:
  using TMdxStatementOf<kType>::TMdxStatementOf;
  void ClearAnalysis() override {
    TMdxCustomSqlStatement::ClearAnalysis();
    InnerSelect = nullptr;
  }

  TMdxSelect* InnerSelect = nullptr;
};

// --- Statements that keep their element ------------------------------------------------------------------------------

/// [WITH ..] SELECT axes FROM cube [WHERE ..]. InnerSelect is the query that stands in place of the cube.
class TMdxSelect : public TMdxStatementAround<sstMdxSelect> {
 public:
  using TMdxStatementAround::TMdxStatementAround;
  _TMdxSelectNode* SelectNode() const { return AsIf<_TMdxSelectNode>(RootNode); }

 protected:
  bool AnalyzeRoot() override;
};

/// DRILLTHROUGH [rows] query [RETURN items]
class TMdxDrillthrough : public TMdxStatementAround<sstMdxDrillThrough> {
 public:
  using TMdxStatementAround::TMdxStatementAround;
  _TMdxDrillthroughNode* DrillthroughNode() const { return AsIf<_TMdxDrillthroughNode>(RootNode); }

 protected:
  bool AnalyzeRoot() override;
};

/// CREATE SUBCUBE name AS query
class TMdxCreateSubCube : public TMdxStatementAround<sstMdxCreateSubcube> {
 public:
  using TMdxStatementAround::TMdxStatementAround;
  _TMdxCreateSubCubeNode* SubCubeNode() const { return AsIf<_TMdxCreateSubCubeNode>(RootNode); }

 protected:
  bool AnalyzeRoot() override;
};

/// CREATE MEMBER name AS value
class TMdxCreateMember : public TMdxStatementOf<sstMdxCreateMember> {
 public:
  using TMdxStatementOf::TMdxStatementOf;
  _TMdxCreateMemberNode* CreateMemberNode() const { return AsIf<_TMdxCreateMemberNode>(RootNode); }

 protected:
  bool AnalyzeRoot() override { return CreateMemberNode(); }
};

/// CREATE SESSION CUBE name FROM cubes (measures, dimensions)
class TMdxCreateSessionCube : public TMdxStatementOf<sstMdxCreateSessionCube> {
 public:
  using TMdxStatementOf::TMdxStatementOf;
  _TMdxCreateSessionCubeNode* SessionCubeNode() const { return AsIf<_TMdxCreateSessionCubeNode>(RootNode); }

 protected:
  bool AnalyzeRoot() override { return SessionCubeNode(); }
};

/// SCOPE (subcube); THIS = value; .. END SCOPE
class TMdxScope : public TMdxStatementOf<sstMdxScope> {
 public:
  using TMdxStatementOf::TMdxStatementOf;
  void ClearAnalysis() override;
  _TMdxScopeNode* ScopeNode() const { return AsIf<_TMdxScopeNode>(RootNode); }

  TLzStatementList BodyStatements;  ///< of TMdxExpression, TMdxSelect and TMdxScope

 protected:
  bool AnalyzeRoot() override;
};

/// Whatever begins with no command: an assignment of a cube script, or a value by itself.
class TMdxExpression : public TMdxStatementOf<sstMdxExpression> {
 public:
  using TMdxStatementOf::TMdxStatementOf;
  _TMdxExpNode* ExpressionNode() const { return dynamic_cast<_TMdxExpNode*>(RootNode); }

 protected:
  bool AnalyzeRoot() override { return ExpressionNode(); }
};

// --- Statements that are known by their first words ------------------------------------------------------------------
// The grammar reads CALL and CASE, and CALCULATE and FREEZE when they stand alone. The others are errors.

class TMdxCall : public TMdxStatementOf<sstMdxCall> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxCase : public TMdxStatementOf<sstMdxCase> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxCalculate : public TMdxStatementOf<sstMdxCalculate> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxFreeze : public TMdxStatementOf<sstMdxFreeze> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxUpdate : public TMdxStatementOf<sstMdxUpdate> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxClearCalculations : public TMdxStatementOf<sstMdxClearCalculations> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxCreateAction : public TMdxStatementOf<sstMdxCreateAction> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxCreateCellCalculation : public TMdxStatementOf<sstMdxCreateCellCalculation> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxCreateGlobalCube : public TMdxStatementOf<sstMdxCreateGlobalCube> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxCreateSet : public TMdxStatementOf<sstMdxCreateSet> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxDropAction : public TMdxStatementOf<sstMdxDropAction> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxDropCellCalculation : public TMdxStatementOf<sstMdxDropCellCalculation> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxDropMember : public TMdxStatementOf<sstMdxDropMember> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxDropSet : public TMdxStatementOf<sstMdxDropSet> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxDropSubcube : public TMdxStatementOf<sstMdxDropSubCube> {
  using TMdxStatementOf::TMdxStatementOf;
};

// ALTER, IF and REFRESH are no keywords: only callers make these.
class TMdxAlterCube : public TMdxStatementOf<sstMdxAlterCube> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxIf : public TMdxStatementOf<sstMdxIf> {
  using TMdxStatementOf::TMdxStatementOf;
};
class TMdxRefreshCube : public TMdxStatementOf<sstMdxRefreshCube> {
  using TMdxStatementOf::TMdxStatementOf;
};

}  // namespace vorantis

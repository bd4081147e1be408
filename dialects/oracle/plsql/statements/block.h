// Blocks, and the body that subprograms and packages have in common with them.
#pragma once

#include "dialects/oracle/plsql/elements/sections.h"

namespace vorantis {

/// .. [BEGIN statements [EXCEPTION handlers]] END [name]
class TLzPlsql_StmtWithBody : public TLzPlsql_Stmt {
 public:
  TLz_List* StatementNodes() const { return StatementNodesOf(Body); }

  TSourceToken* BeginToken = nullptr;
  TlzPlsql_ProcSect* Body = nullptr;
  TSourceToken* ExceptionToken = nullptr;
  TLz_List* ExceptionHandlers = nullptr;  ///< of TLzPlsql_Exceptionhandler
  TSourceToken* EndKeywordToken = nullptr;

 protected:
  using TLzPlsql_Stmt::TLzPlsql_Stmt;
  void AnalyzeBody();
  /// From BEGIN, which stands where the caller has put it, to END.
  void bodyParts(Parts& p, int statementIndent, int handlerIndent);
};

/// [<<label>>] [DECLARE declarations] BEGIN statements [EXCEPTION handlers] END [name]
class TLzPlsql_Block : public TLzPlsql_StmtWithBody {
 public:
  static constexpr uint16_t kNodeType = 247;
  explicit TLzPlsql_Block(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_StmtWithBody(sstplsql_block, kNodeType, vendor, owner) {}

  /// Something stands before BEGIN.
  bool HasHeader() const { return DeclPart && !DeclPart->IsEmpty(); }
  TSourceToken* BlockLabelToken() const { return DeclPart ? DeclPart->LabelToken() : nullptr; }
  TSourceToken* BlockEndLabelToken() const { return EndLabelToken; }

  TLzPlsql_Decl* DeclPart = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

}  // namespace vorantis

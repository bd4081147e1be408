// Object types and their bodies.
#pragma once

#include "dialects/oracle/plsql/statements/subprograms.h"
#include "dialects/oracle/plsql/statements/types.h"

namespace vorantis {

/// [[NOT] OVERRIDING] [[NOT] FINAL] [[NOT] INSTANTIABLE] and one heading.
class TLzPlsql_ElementSpec : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 258;
  explicit TLzPlsql_ElementSpec(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  /// Whichever of the three there is.
  TLzPlsql_Stmt* Heading() const;

  TLz_List* InheritanceClauses = nullptr;  ///< holders with Token1 and Token2
  TLzPlsql_ProcedureSpecStmt* SubprogramSpec = nullptr;
  TLzPlsql_ProcedureSpecStmt* MapOrderSpec = nullptr;
  TLzPlsql_ConstructorSpecStmt* ConstructorSpec = nullptr;
};

/// CREATE TYPE name
/// CREATE TYPE name [OID 'id'] [AUTHID word] AS OBJECT (attributes [, methods]) [[NOT] FINAL] [[NOT] INSTANTIABLE]
/// The same with UNDER supertype in place of AS OBJECT
/// CREATE TYPE BODY name AS subprograms END
class TLzPlsql_CreateType : public TLzPlsql_TypeDefStmt {
 public:
  static constexpr uint16_t kNodeType = 287;
  explicit TLzPlsql_CreateType(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_TypeDefStmt(sstplsql_createtype, kNodeType, vendor, owner) {}
  /// Printed, whether or not somebody has made its printer.
  std::u16string AsPrettyText() override;

  TSourceToken* AuthidToken = nullptr;
  TSourceToken* AuthidValueToken = nullptr;
  TSourceToken* ObjectToken = nullptr;
  TSourceToken* UnderToken = nullptr;
  TLz_Attr* SupertypeName = nullptr;
  TSourceToken* OpenParenToken = nullptr;
  TLz_List* Attributes = nullptr;  ///< of TLzPlsql_AttributeDatatype
  TSourceToken* MethodsSeparatorToken = nullptr;
  TLz_List* ElementSpecs = nullptr;  ///< of TLzPlsql_ElementSpec
  TSourceToken* CloseParenToken = nullptr;
  TLz_DummyNode* FinalClause = nullptr;
  TLz_DummyNode* InstantiableClause = nullptr;
  TLz_List* BodyItems = nullptr;  ///< of TLzPlsql_SubProgram
  TSourceToken* EndKeywordToken = nullptr;

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;

 private:
  void memberParts(Parts& p);
};

}  // namespace vorantis

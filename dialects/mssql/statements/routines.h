// CREATE PROCEDURE, CREATE FUNCTION and RETURN.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"
#include "dialects/mssql/statements/bodies.h"
#include "driver/model/tables.h"

namespace vorantis {

/// CREATE PROCEDURE name (parameters) AS statements
class TMssqlCreateProcedure : public TElementStatement {
 public:
  explicit TMssqlCreateProcedure(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlCreateProcedure, _TMssqlCreateProcedure::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;

  const _TMssqlCreateProcedure& Raw() const { return RawOf<_TMssqlCreateProcedure>(RootNode); }
  TLz_Attr* Name() const { return Raw().Name; }
  TLz_List* Parameters() const { return Raw().Parameters; }  ///< of _TMssql_ParameterDecl
  bool ForReplication() const { return Raw().ReplicationNode != nullptr; }
  mssql::NestedStatements Body() const { return mssql::NestedStatements(Raw().Statements); }

 protected:
  void AnalyzeElement() override;
};

/// CREATE FUNCTION name (parameters) RETURNS type AS BEGIN .. END
/// CREATE FUNCTION name (parameters) RETURNS TABLE AS RETURN query
///
/// RETURNS @t TABLE (elements): they are the elements of TargetTable.
class TMssqlCreateFunction : public TElementStatement {
 public:
  explicit TMssqlCreateFunction(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlCreateFunction, _TMssqlCreateFunction::kNodeType, vendor, owner) {
    TargetTable = &newTable_;
  }
  void ReleaseParse() override;
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;

  const _TMssqlCreateFunction& Raw() const { return RawOf<_TMssqlCreateFunction>(RootNode); }
  TLz_Attr* Name() const { return Raw().Name; }
  TLz_List* Parameters() const { return Raw().Parameters; }
  uint8_t ReturnKind() const { return Raw().ReturnKind; }  ///< TMssqlReturnKind
  TSourceToken* ReturnVariable() const {
    return ReturnKind() == rkTableVariable ? Raw().ReturnTable->NodeToken(0) : nullptr;
  }

  TCustomSqlStatement* Body = nullptr;  ///< a TMssqlBlock or a TMssqlReturn

 protected:
  void AnalyzeElement() override;

 private:
  TLzTable newTable_;  // the target until a parse brings another
};

/// RETURN [expression]
class TMssqlReturn : public TElementStatement {
 public:
  explicit TMssqlReturn(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlReturn, _TMssqlReturn::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  const _TMssqlReturn& Raw() const { return RawOf<_TMssqlReturn>(RootNode); }
  TLz_Node* Expression() const { return Raw().Expression; }

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis

// Definitions of collection and record types. Words without a field are own tokens.
#pragma once

#include "dialects/oracle/plsql/elements/variables.h"
#include "dialects/oracle/plsql/statements/statement.h"
#include "nodes/names.h"

namespace vorantis {

/// [CREATE [OR REPLACE]] TYPE name [OID 'id'] ..
class TLzPlsql_TypeDefStmt : public TLzPlsql_Stmt {
 public:
  std::u16string ObjectName() const override;

  TLzCreateOrReplace* CreateClause = nullptr;
  TSourceToken* TypeToken = nullptr;
  TSourceToken* BodyToken = nullptr;  ///< of a type body
  TLz_Attr* TypeName = nullptr;
  TSourceToken* OidToken = nullptr;
  TSourceToken* OidValueToken = nullptr;
  TSourceToken* IsToken = nullptr;

 protected:
  using TLzPlsql_Stmt::TLzPlsql_Stmt;
  /// All that stands before IS.
  Parts& nameParts(Parts& p);
};

/// .. OF type [NOT NULL]
class TLzPlsql_CollectionTypeDefStmt : public TLzPlsql_TypeDefStmt {
 public:
  bool NotNull() const { return NotNullNode; }

  TLz_TypeName* ElementType = nullptr;
  TLz_DummyNode* NotNullNode = nullptr;

 protected:
  using TLzPlsql_TypeDefStmt::TLzPlsql_TypeDefStmt;
};

/// INDEX BY type
class TLzPlSql_TableTypeDef_IndexBy : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 281;
  explicit TLzPlSql_TableTypeDef_IndexBy(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* IndexToken = nullptr;
  TSourceToken* ByToken = nullptr;
  TLz_TypeName* KeyType = nullptr;
};

/// TYPE name IS TABLE OF type [NOT NULL] [INDEX BY type]
class TLzPlsql_TableTypeDefStmt : public TLzPlsql_CollectionTypeDefStmt {
 public:
  static constexpr uint16_t kNodeType = 276;
  explicit TLzPlsql_TableTypeDefStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_CollectionTypeDefStmt(sstPlsql_TableTypeDef, kNodeType, vendor, owner) {}

  TLzPlSql_TableTypeDef_IndexBy* IndexByClause = nullptr;

 protected:
  void statementParts(Parts& p) override;
};

enum TLzPlsqlArrayForm : uint8_t { afVarray = 1, afVaryingArray };

/// TYPE name IS VARRAY(n) OF type [NOT NULL], or with VARYING ARRAY
class TLzPlsql_VarrayTypeDefStmt : public TLzPlsql_CollectionTypeDefStmt {
 public:
  static constexpr uint16_t kNodeType = 277;
  explicit TLzPlsql_VarrayTypeDefStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_CollectionTypeDefStmt(sstPlsql_VarrayTypeDef, kNodeType, vendor, owner) {}

  uint8_t ArrayForm = afVarray;  ///< TLzPlsqlArrayForm
  TSourceToken* SizeLimitToken = nullptr;

 protected:
  void statementParts(Parts& p) override;
};

/// TYPE name IS RECORD(fields)
class TLzPlsql_RecordTypeDefStmt : public TLzPlsql_TypeDefStmt {
 public:
  static constexpr uint16_t kNodeType = 278;
  explicit TLzPlsql_RecordTypeDefStmt(TDbVendor vendor, Owner owner = {})
      : TLzPlsql_TypeDefStmt(sstPlsql_RecordTypeDef, kNodeType, vendor, owner) {}

  TLz_List* Fields = nullptr;  ///< of TLzPlsql_FieldDecl

 protected:
  void AnalyzeParts() override;
  void statementParts(Parts& p) override;
};

}  // namespace vorantis

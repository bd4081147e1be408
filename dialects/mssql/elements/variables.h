// Elements of DECLARE and SET.
#pragma once

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

class TLz_FuncCall;

enum TMssqlVarKind : uint8_t { vkScalar, vkCursor, vkTable };

/// @v [AS] type [= value], @t [AS] TABLE (elements)
class _TMssql_declare_var : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 131;
  explicit _TMssql_declare_var(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t VarKind = vkScalar;  ///< TMssqlVarKind
  TSourceToken* VarName = nullptr;
  TLz_Attr* TableName = nullptr;  ///< the same of a table variable, as its TLzTable has it
  TSourceToken* AsKeyword = nullptr;
  TLz_Node* Datatype = nullptr;
  TSourceToken* EqualsToken = nullptr;
  TLz_Node* InitialValue = nullptr;
  TSourceToken* TableKeyword = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_List* ColumnList = nullptr;  ///< TLzColumnDef and TLzConstraint items in source order
  TSourceToken* CloseParen = nullptr;
  TLz_List* Elements = nullptr;  ///< the TLzField and TLzConstraint objects that the analysis makes of them
};

enum TMssqlDeclareKind : uint8_t { declVariables = 1, declCursor };

/// DECLARE variable, .. or DECLARE c [INSENSITIVE] [SCROLL] CURSOR [options] FOR query. DECLARE, CURSOR and FOR are its
/// own tokens.
class _TMssqlDeclare : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 133;
  explicit _TMssqlDeclare(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t DeclareKind = declVariables;  ///< TMssqlDeclareKind
  TLz_List* Variables = nullptr;        ///< of _TMssql_declare_var
  TSourceToken* CursorName = nullptr;
  TLz_DummyNode* CursorFlags = nullptr;  ///< Token1, Token2
  TLz_List* CursorOptions = nullptr;     ///< tokens
  TLz_Node* CursorQuery = nullptr;       ///< a raw query
};

enum TMssqlSetKind : uint8_t {
  setValue = 1,  ///< SET @v = value
  setCursor,     ///< SET @v = CURSOR [scope] [scroll] [type] [lock] [TYPE_WARNING] FOR query
  setOption,     ///< SET NOCOUNT ON: all of it are own tokens
  setMethod,     ///< SET @v.modify('..')
};

/// SET in one of its forms.
class _TMssqlSet : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 140;
  explicit _TMssqlSet(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t SetKind = 0;  ///< TMssqlSetKind
  TSourceToken* SetKeyword = nullptr;
  TLz_Attr* Target = nullptr;  ///< @v, @v.name
  TSourceToken* AssignOperator = nullptr;
  TLz_Node* ValueExpr = nullptr;
  TLz_FuncCall* MethodCall = nullptr;
  TSourceToken* CursorKeyword = nullptr;
  TSourceToken* CursorScope = nullptr;   ///< LOCAL, GLOBAL
  TSourceToken* CursorScroll = nullptr;  ///< FORWARD_ONLY, SCROLL
  TSourceToken* CursorType = nullptr;    ///< STATIC, KEYSET, DYNAMIC, FAST_FORWARD
  TSourceToken* CursorLock = nullptr;    ///< READ_ONLY, SCROLL_LOCKS, OPTIMISTIC
  TSourceToken* TypeWarning = nullptr;
  TSourceToken* ForKeyword = nullptr;
  TLz_Node* CursorQuery = nullptr;  ///< a raw query
};

}  // namespace vorantis

// Elements of procedures, functions and triggers.
#pragma once

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

/// WITH RECOMPILE, EXECUTE AS OWNER ..
class _TMssqlWithFunctionOption : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 153;
  explicit _TMssqlWithFunctionOption(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* WithToken = nullptr;
  TLz_List* OptionList = nullptr;  ///< holders, whose own tokens are the words
};

/// What follows the type of a parameter: [VARYING [(size)]] [= value] [OUTPUT]
class _TMssql_opt_declaration_expr : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 129;
  explicit _TMssql_opt_declaration_expr(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* VaryingKeyword = nullptr;
  TLz_DummyNode* VaryingSize = nullptr;  ///< Token1 to Token3: ( 10 )
  TSourceToken* EqualsToken = nullptr;
  TLz_Node* DefaultValue = nullptr;
  TSourceToken* ModeKeyword = nullptr;  ///< OUTPUT, OUT, READONLY
};

/// @p [AS] type ..
class _TMssql_ParameterDecl : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 130;
  explicit _TMssql_ParameterDecl(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* NameToken = nullptr;
  TSourceToken* AsKeyword = nullptr;
  TLz_Node* Datatype = nullptr;
  _TMssql_opt_declaration_expr* Options = nullptr;
};

/// CREATE PROCEDURE name[;1] [(parameters)] [WITH ..] [FOR REPLICATION] AS statements, AS EXTERNAL NAME a.b.c. Its own
/// tokens: [;] ["(" ")"] AS.
class _TMssqlCreateProcedure : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 126;
  explicit _TMssqlCreateProcedure(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  bool Parenthesized = false;
  TSourceToken* CreateKeyword = nullptr;  ///< or ALTER
  TSourceToken* ProcKeyword = nullptr;
  TLz_Attr* Name = nullptr;
  TSourceToken* NumberToken = nullptr;
  TLz_List* Parameters = nullptr;  ///< of _TMssql_ParameterDecl
  _TMssqlWithFunctionOption* WithOptions = nullptr;
  TLz_DummyNode* ReplicationNode = nullptr;  ///< own tokens FOR REPLICATION; nullptr without them
  TLz_List* Statements = nullptr;            ///< of _TMssqlStmt; nullptr when empty
  TSourceToken* ExternalKeyword = nullptr;
  TSourceToken* ExternalNameKeyword = nullptr;
  TLz_Attr* ExternalName = nullptr;
};

enum TMssqlReturnKind : uint8_t {
  rkScalar = 1,
  rkTable,
  rkTableVariable,  ///< RETURNS @t TABLE (elements)
};

enum TMssqlFunctionBody : uint8_t { fbNone, fbBlock, fbReturn };

/// CREATE FUNCTION name (parameters) RETURNS type [WITH ..] [AS] body. Its own tokens: FUNCTION, "(", ")", RETURNS.
class _TMssqlCreateFunction : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 127;
  explicit _TMssqlCreateFunction(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t ReturnKind = rkScalar;          ///< TMssqlReturnKind
  uint8_t BodyKind = fbNone;              ///< TMssqlFunctionBody
  TSourceToken* CreateKeyword = nullptr;  ///< or ALTER
  TLz_Attr* Name = nullptr;
  TLz_List* Parameters = nullptr;  ///< of _TMssql_ParameterDecl
  TLz_Node* ReturnDatatype = nullptr;
  /// Own tokens: [@t] TABLE ["(" ")"]; Node5 the TLzColumnDef and TLzConstraint items.
  TLz_DummyNode* ReturnTable = nullptr;
  _TMssqlWithFunctionOption* WithOptions = nullptr;
  TSourceToken* AsKeyword = nullptr;
  TLz_Node* Body = nullptr;  ///< a _TMssqlBlock or a _TMssqlReturn
};

enum TMssqlTriggerKind : uint8_t { onTable, onDatabase };

/// CREATE TRIGGER name ON t [WITH ..] AFTER INSERT, UPDATE [WITH APPEND] [NOT FOR REPLICATION] AS statements
/// CREATE TRIGGER name ON DATABASE [WITH ..] AFTER events AS statements
class _TMssqlCreatetrigger : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 128;
  explicit _TMssqlCreatetrigger(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  uint8_t TriggerKind = onTable;          ///< TMssqlTriggerKind
  TSourceToken* CreateKeyword = nullptr;  ///< or ALTER
  TSourceToken* TriggerKeyword = nullptr;
  TLz_Attr* TriggerName = nullptr;
  TSourceToken* OnKeyword = nullptr;
  TLz_Attr* TableName = nullptr;
  TSourceToken* OnTarget = nullptr;            ///< DATABASE
  TLz_DummyNode* WithOption = nullptr;         ///< Token1 to Token4: WITH ENCRYPTION, WITH EXECUTE AS OWNER
  TLz_DummyNode* DdlWithOption = nullptr;      ///< ON DATABASE: Token1 WITH, Node5 holders with the word in Token1
  TLz_DummyNode* Timing = nullptr;             ///< Token1 FOR, AFTER or INSTEAD; Token2 OF
  TLz_List* DmlEvents = nullptr;               ///< tokens
  TLz_List* DdlEvents = nullptr;               ///< ON DATABASE: holders with the event in Token1
  TLz_DummyNode* AppendOption = nullptr;       ///< Token1, Token2: WITH APPEND
  TLz_DummyNode* ReplicationOption = nullptr;  ///< Token1 to Token3: NOT FOR REPLICATION
  TSourceToken* AsKeyword = nullptr;
  TLz_List* Body = nullptr;  ///< of _TMssqlStmt
};

}  // namespace vorantis

// Elements of statements that create, change and drop objects.
#pragma once

#include "nodes/dialect/mssqlclauses.h"
#include "nodes/tokenspan.h"

namespace vorantis {

// --- DROP ------------------------------------------------------------------------------------------------------------

/// DROP PROCEDURE p, .. and its like.
class _TMssqlDropNames : public _TMssqlElement {
 public:
  TSourceToken* DropKeyword = nullptr;
  TSourceToken* ObjectKeyword = nullptr;  ///< TABLE, PROC ..
  TLz_List* Names = nullptr;              ///< of TLz_Attr

 protected:
  using _TMssqlElement::_TMssqlElement;
};

class _TMssqlDropTable : public _TMssqlDropNames {
 public:
  static constexpr uint16_t kNodeType = 115;
  explicit _TMssqlDropTable(Owner owner = {}) : _TMssqlDropNames(owner, kNodeType) {}
};

class _TMssqlDropView : public _TMssqlDropNames {
 public:
  static constexpr uint16_t kNodeType = 114;
  explicit _TMssqlDropView(Owner owner = {}) : _TMssqlDropNames(owner, kNodeType) {}
};

class _TMssqlDropProcedure : public _TMssqlDropNames {
 public:
  static constexpr uint16_t kNodeType = 116;
  explicit _TMssqlDropProcedure(Owner owner = {}) : _TMssqlDropNames(owner, kNodeType) {}
};

class _TMssqlDropFunction : public _TMssqlDropNames {
 public:
  static constexpr uint16_t kNodeType = 117;
  explicit _TMssqlDropFunction(Owner owner = {}) : _TMssqlDropNames(owner, kNodeType) {}
};

class _TMssqlDropType : public _TMssqlDropNames {
 public:
  static constexpr uint16_t kNodeType = 118;
  explicit _TMssqlDropType(Owner owner = {}) : _TMssqlDropNames(owner, kNodeType) {}
};

/// DROP TRIGGER t, .. [ON DATABASE], [ON ALL SERVER]. The words behind the names are its own tokens.
class _TMssqlDropTrigger : public _TMssqlDropNames {
 public:
  static constexpr uint16_t kNodeType = 119;
  explicit _TMssqlDropTrigger(Owner owner = {}) : _TMssqlDropNames(owner, kNodeType) {}

  TSourceToken* DatabaseKeyword() const { return OwnToken(*this, u"database"); }
  TSourceToken* ServerKeyword() const { return OwnToken(*this, u"server"); }
};

/// name [ON table]
class _TMssqlDropIndexItem : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 171;
  explicit _TMssqlDropIndexItem(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Attr* IndexName = nullptr;
  TSourceToken* OnKeyword = nullptr;
  TLz_Attr* TableName = nullptr;
};

/// DROP [JOIN] INDEX items [WITH (options)]
class _TMssqlDropIndex : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 120;
  explicit _TMssqlDropIndex(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* DropKeyword = nullptr;
  TSourceToken* JoinKeyword = nullptr;
  TSourceToken* IndexKeyword = nullptr;
  TLz_List* Items = nullptr;  ///< of _TMssqlDropIndexItem
  TSourceToken* WithKeyword = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_List* Options = nullptr;  ///< holders, whose own tokens are an option: MAXDOP = 2, MOVE TO fg
  TSourceToken* CloseParen = nullptr;
};

/// DROP of another kind of object. All of it are its own tokens.
class _TMssqlDropDbObject : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 122;
  explicit _TMssqlDropDbObject(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* ObjectKindKeyword() const { return NodeToken(1); }  ///< the first, where there are several
};

// --- Tables, statistics, types, triggers -----------------------------------------------------------------------------

/// TRUNCATE TABLE t
class _TMssqlTruncateTable : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 356;
  explicit _TMssqlTruncateTable(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* TruncateKeyword = nullptr;
  TSourceToken* TableKeyword = nullptr;
  TLz_Attr* TableName = nullptr;
};

/// UPDATE STATISTICS .. All of it are its own tokens.
class _TMssqlUpdatestatistics : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 165;
  explicit _TMssqlUpdatestatistics(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
};

/// CREATE STATISTICS s ON t (columns) [WHERE condition]. Its own tokens: CREATE, STATISTICS, ON, [WHERE [CURRENT OF]].
class _TMssqlCreatestatistics : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 166;
  explicit _TMssqlCreatestatistics(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TLz_Attr* StatisticsName = nullptr;
  TLz_Attr* TableName = nullptr;
  TLz_List* ColumnList = nullptr;  ///< tokens; in parentheses (see Enclose)
  TLz_Node* FilterCondition = nullptr;
};

/// CREATE TYPE t FROM type [[NOT] NULL], EXTERNAL NAME a.b, AS TABLE (elements)
class _TMssqlCreateType : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 172;
  explicit _TMssqlCreateType(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* CreateKeyword = nullptr;
  TSourceToken* TypeKeyword = nullptr;
  TLz_Attr* TypeName = nullptr;
  TSourceToken* FromKeyword = nullptr;
  TLz_Node* BaseType = nullptr;
  TSourceToken* NotKeyword = nullptr;
  TSourceToken* NullKeyword = nullptr;
  TSourceToken* ExternalKeyword = nullptr;
  TSourceToken* NameKeyword = nullptr;
  TLz_Attr* AssemblyName = nullptr;
  TSourceToken* AsKeyword = nullptr;
  TSourceToken* TableKeyword = nullptr;
  TSourceToken* OpenParen = nullptr;
  TLz_List* TableElements = nullptr;  ///< TLzColumnDef and TLzConstraint items in source order
  TSourceToken* CloseParen = nullptr;
};

/// DISABLE TRIGGER names ON t, ENABLE TRIGGER ALL ON DATABASE ..
class _TMssqlDisableTrigger : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 121;
  explicit _TMssqlDisableTrigger(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}

  TSourceToken* ActionKeyword = nullptr;  ///< DISABLE, ENABLE
  TSourceToken* TriggerKeyword = nullptr;
  TSourceToken* AllKeyword = nullptr;
  TLz_List* Names = nullptr;  ///< of TLz_Attr
  TSourceToken* OnKeyword = nullptr;
  TLz_DummyNode* Target = nullptr;  ///< Node1 the object, or Token1, Token2: DATABASE, ALL SERVER
};

}  // namespace vorantis

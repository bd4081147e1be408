// SQL Server: the options of indexes and views, and where a table is stored.
#pragma once

#include "core/node.h"
#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

/// ON filegroup, ON DEFAULT, ON scheme (columns)
class TLz_CreateIndexOption_On : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 26;
  explicit TLz_CreateIndexOption_On(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* OnToken = nullptr;
  TSourceToken* DefaultToken = nullptr;
  TSourceToken* FileGroupToken = nullptr;
  TSourceToken* SchemeToken = nullptr;
  TLz_List* ColumnList = nullptr;  ///< of the scheme; in parentheses (see Enclose)
};

/// WITH (FILLFACTOR = 80, ..), WITH FILLFACTOR = 80
class TLz_CreateIndexOption_With : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 27;
  explicit TLz_CreateIndexOption_With(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* WithToken = nullptr;
  TLz_List* OptionList = nullptr;  ///< holders: Token1 the name, Token2 "=", Token3 the value; maybe in parentheses
};

/// INCLUDE (columns)
class TLz_CreateIndexOption_Include : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 28;
  explicit TLz_CreateIndexOption_Include(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* IncludeToken = nullptr;
  TLz_List* ColumnList = nullptr;  ///< of TLz_Attr; in parentheses (see Enclose)
};

/// WHERE condition
class TLz_CreateIndexOption_Where : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 29;
  explicit TLz_CreateIndexOption_Where(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* WhereToken = nullptr;
  TLz_Node* FilterCondition = nullptr;
};

/// What follows the columns of a CREATE INDEX.
class TLz_CreateIndexOption : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 30;
  explicit TLz_CreateIndexOption(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  ~TLz_CreateIndexOption() override { Options.Free(*this); }
  void parts(Parts& p) override;

  Refs<TLz_Node*> Options;  ///< as written
  void SetOption(TLz_Node* option) { Options.Add(*this, option); }

  // The last of each kind.
  TLz_CreateIndexOption_Include* IncludeOption() const { return last<TLz_CreateIndexOption_Include>(); }
  TLz_CreateIndexOption_Where* WhereOption() const { return last<TLz_CreateIndexOption_Where>(); }
  TLz_CreateIndexOption_With* WithOption() const { return last<TLz_CreateIndexOption_With>(); }
  TLz_CreateIndexOption_On* OnOption() const { return last<TLz_CreateIndexOption_On>(); }

 private:
  template <class T>
  T* last() const {
    T* found = nullptr;
    for (TLz_Node* option : Options) found = Is<T>(option) ? As<T>(option) : found;
    return found;
  }
};

/// WITH ENCRYPTION, SCHEMABINDING
class TLz_CreateViewAttribute : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 20;
  explicit TLz_CreateViewAttribute(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* WithToken = nullptr;
  TLz_List* AttributeList = nullptr;  ///< tokens
};

enum TMssqlStorageKind : uint8_t { onFileGroup = 1, onDefault, onScheme, lockByName };

/// Where a table or the index of a constraint is stored: ON filegroup, ON DEFAULT, ON scheme (column), LOCK name
class TLz_MssqlOnFileGroupClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 95;
  explicit TLz_MssqlOnFileGroupClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TMssqlStorageKind Kind() const;

  TSourceToken* OnToken = nullptr;
  TSourceToken* DefaultToken = nullptr;
  TLz_Node* FileGroupNode = nullptr;
  TLz_Node* SchemeNode = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_Node* ColumnNode = nullptr;
  TSourceToken* RightParen = nullptr;
  TSourceToken* LockToken = nullptr;
  TSourceToken* LockNameToken = nullptr;
};

}  // namespace vorantis

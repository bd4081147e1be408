// Materialized views and their logs.
#pragma once

#include <array>

#include "dialects/oracle/elements/constraints.h"
#include "dialects/oracle/elements/organization.h"
#include "dialects/oracle/elements/views.h"

namespace vorantis {

/// One of: FAST, COMPLETE, FORCE, ON DEMAND, ON COMMIT, START WITH date, NEXT date, WITH PRIMARY KEY, WITH ROWID, USING
/// .. ROLLBACK SEGMENT, USING TRUSTED CONSTRAINTS.
class _TOracleCreate_mv_refresh_option : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 296;
  explicit _TOracleCreate_mv_refresh_option(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(KwFast, KwComplete, KwForce, KwOn, KwDemand, KwCommit, KwStart, KwWith, StartWithExpr, KwPrimary,
                    KwKey, KwRowid, KwNext, NextExpr, KwUsing, RollbackSegments);
  }

  TSourceToken* KwFast = nullptr;
  TSourceToken* KwComplete = nullptr;
  TSourceToken* KwForce = nullptr;
  TSourceToken* KwOn = nullptr;
  TSourceToken* KwDemand = nullptr;
  TSourceToken* KwCommit = nullptr;
  TSourceToken* KwStart = nullptr;
  TSourceToken* KwWith = nullptr;
  TLz_Node* StartWithExpr = nullptr;
  TSourceToken* KwPrimary = nullptr;
  TSourceToken* KwKey = nullptr;
  TSourceToken* KwRowid = nullptr;
  TSourceToken* KwNext = nullptr;
  TLz_Node* NextExpr = nullptr;
  TSourceToken* KwUsing = nullptr;
  TLz_List* RollbackSegments = nullptr;  ///< holders: Token1 to Token4 the words
};

/// REFRESH options, NEVER REFRESH
class _TOracleCreate_mv_refresh : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 293;
  explicit _TOracleCreate_mv_refresh(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(KwNever, KwRefresh, RefreshOptions); }

  TSourceToken* KwNever = nullptr;
  TSourceToken* KwRefresh = nullptr;
  TLz_List* RefreshOptions = nullptr;  ///< of _TOracleCreate_mv_refresh_option
};

/// CREATE MATERIALIZED VIEW v [(aliases)] [OF type] [ON PREBUILT TABLE ..] [physical properties] [CACHE] [PARALLEL]
/// [BUILD ..] [USING INDEX ..] [REFRESH ..] [FOR UPDATE] [ENABLE QUERY REWRITE] AS query
/// Its parts end with AS: the statement has the query.
class _TOracleCreateMaterializedViewStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 299;
  explicit _TOracleCreateMaterializedViewStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(KwCreate, KwMaterialized, KwView, ViewName, AliasClause, KwOf, ObjectTypeName, PhysicalProperties,
                    CacheToken, ParallelClause, KwBuild, BuildMode, UsingIndexClause, RefreshClause, KwFor, KwUpdate,
                    KwEnableDisable, KwQuery, KwRewrite, KwAs, QueryNode);
  }

  TSourceToken* KwCreate = nullptr;
  TSourceToken* KwMaterialized = nullptr;
  TSourceToken* KwView = nullptr;
  TLz_Attr* ViewName = nullptr;
  _TOracleViewAliasClause* AliasClause = nullptr;
  TSourceToken* KwOf = nullptr;
  TLz_Attr* ObjectTypeName = nullptr;
  std::array<TSourceToken*, 6> PrebuiltTokens{};  ///< ON PREBUILT TABLE [WITHOUT REDUCED PRECISION]
  _TOraclePhysical_properties* PhysicalProperties = nullptr;
  TSourceToken* CacheToken = nullptr;  ///< CACHE, NOCACHE
  _TOracleParallel_clause* ParallelClause = nullptr;
  TSourceToken* KwBuild = nullptr;
  TSourceToken* BuildMode = nullptr;  ///< IMMEDIATE, DEFERRED
  _TOracleUsingIndexClause* UsingIndexClause = nullptr;
  _TOracleCreate_mv_refresh* RefreshClause = nullptr;
  TSourceToken* KwFor = nullptr;
  TSourceToken* KwUpdate = nullptr;
  TSourceToken* KwEnableDisable = nullptr;
  TSourceToken* KwQuery = nullptr;
  TSourceToken* KwRewrite = nullptr;
  TSourceToken* KwAs = nullptr;
  TLz_Node* QueryNode = nullptr;  ///< a raw query
};

/// One of: physical attributes, logging, TABLESPACE name, CACHE or NOCACHE.
class _TOracleCreatematerializedviewlog_option : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 294;
  explicit _TOracleCreatematerializedviewlog_option(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(PhysicalAttributes, LoggingClause, KwTablespace, TablespaceName, CacheToken); }

  _TOraclePhysical_attributes_clause* PhysicalAttributes = nullptr;
  _TOracleLoggingClause* LoggingClause = nullptr;
  TSourceToken* KwTablespace = nullptr;
  TSourceToken* TablespaceName = nullptr;
  TSourceToken* CacheToken = nullptr;
};

/// What a log records. One of: OBJECT ID, PRIMARY KEY, ROWID, SEQUENCE, (columns).
class _TOracleCreatematerializedviewlog_withoption : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 295;
  explicit _TOracleCreatematerializedviewlog_withoption(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(KwObject, KwId, KwPrimary, KwKey, KwRowid, KwSequence, LeftParen, WithColumns, RightParen);
  }

  TSourceToken* SeparatorComma() const { return SeparatorToken; }  ///< before it; columns have none
  TSourceToken* KwObject = nullptr;
  TSourceToken* KwId = nullptr;
  TSourceToken* KwPrimary = nullptr;
  TSourceToken* KwKey = nullptr;
  TSourceToken* KwRowid = nullptr;
  TSourceToken* KwSequence = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* WithColumns = nullptr;  ///< of tokens
  TSourceToken* RightParen = nullptr;
};

/// CREATE MATERIALIZED VIEW LOG ON t [options] [PARALLEL] [WITH ROWID, ..] [INCLUDING NEW VALUES]
class _TOracleCreateMaterializedViewLogStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 300;
  explicit _TOracleCreateMaterializedViewLogStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(KwCreate, KwMaterialized, KwView, KwLog, KwOn, MasterTable, LogOptions, ParallelClause, KwWith,
                    WithOptions, KwNewValuesMode, KwNew, KwValues);
  }

  TSourceToken* KwCreate = nullptr;
  TSourceToken* KwMaterialized = nullptr;
  TSourceToken* KwView = nullptr;
  TSourceToken* KwLog = nullptr;
  TSourceToken* KwOn = nullptr;
  TLz_Attr* MasterTable = nullptr;
  TLz_List* LogOptions = nullptr;  ///< of _TOracleCreatematerializedviewlog_option
  _TOracleParallel_clause* ParallelClause = nullptr;
  TSourceToken* KwWith = nullptr;
  TLz_List* WithOptions = nullptr;          ///< of _TOracleCreatematerializedviewlog_withoption
  TSourceToken* KwNewValuesMode = nullptr;  ///< INCLUDING, EXCLUDING
  TSourceToken* KwNew = nullptr;
  TSourceToken* KwValues = nullptr;
};

}  // namespace vorantis

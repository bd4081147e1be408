// What a table has beside its physical properties: CACHE, PARALLEL, and how its LOB columns are stored.
#pragma once

#include "dialects/oracle/elements/storage.h"

namespace vorantis {

enum TLzLobParameterKind : int32_t {
  lbNone,
  lbEnableStorageInRow,
  lbDisableStorageInRow,
  lbChunk,
  lbPctversion,
  lbFreepools,
  lbNocache,
  lbCache,
};

/// ENABLE STORAGE IN ROW, DISABLE STORAGE IN ROW, CHUNK n, PCTVERSION n, FREEPOOLS n, NOCACHE, CACHE
class _TOracleLob_parameters_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 237;
  explicit _TOracleLob_parameters_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(EnableToken, DisableToken, StorageToken, InToken, RowToken, ChunkToken, ChunkValue, PctversionToken,
                    PctversionValue, FreepoolsToken, FreepoolsValue, NocacheToken, CacheToken);
  }

  int32_t Kind = lbNone;  ///< TLzLobParameterKind
  TSourceToken* EnableToken = nullptr;
  TSourceToken* DisableToken = nullptr;
  TSourceToken* StorageToken = nullptr;
  TSourceToken* InToken = nullptr;
  TSourceToken* RowToken = nullptr;
  TSourceToken* ChunkToken = nullptr;
  TSourceToken* ChunkValue = nullptr;
  TSourceToken* PctversionToken = nullptr;
  TSourceToken* PctversionValue = nullptr;
  TSourceToken* FreepoolsToken = nullptr;
  TSourceToken* FreepoolsValue = nullptr;
  TSourceToken* NocacheToken = nullptr;
  TSourceToken* CacheToken = nullptr;
};

/// Which of the three the storage parameters of a LOB have.
enum TLzLobStorageKind : int32_t {
  lobNone,
  lobTablespace,
  lobTablespaceParameters,
  lobTablespaceParametersStorage,
  lobParameters,
  lobParametersStorage,
  lobStorage,
};

/// [TABLESPACE name] [parameters] [STORAGE (..)]
class _TOracleLob_Storage_parameters_item : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 236;
  explicit _TOracleLob_Storage_parameters_item(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(TablespaceToken, TablespaceName, LobParameters, StorageClause); }

  int32_t Kind = lobNone;  ///< TLzLobStorageKind
  TSourceToken* TablespaceToken = nullptr;
  TSourceToken* TablespaceName = nullptr;
  TLz_List* LobParameters = nullptr;  ///< of _TOracleLob_parameters_item
  _TOracleStorageClause* StorageClause = nullptr;
};

/// LOB (columns) STORE AS [segment] [(storage parameters)]
class _TOracleLob_storage_clause : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 238;
  explicit _TOracleLob_storage_clause(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(LobToken, LeftParen, Columns, RightParen, StoreToken, AsToken, SegmentName, ParamsLeftParen,
                    Parameters, ParamsRightParen);
  }

  TSourceToken* LobToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TLz_List* Columns = nullptr;  ///< of tokens
  TSourceToken* RightParen = nullptr;
  TSourceToken* StoreToken = nullptr;
  TSourceToken* AsToken = nullptr;
  TSourceToken* SegmentName = nullptr;
  TSourceToken* ParamsLeftParen = nullptr;
  _TOracleLob_Storage_parameters_item* Parameters = nullptr;
  TSourceToken* ParamsRightParen = nullptr;
};

enum TLzColumnPropertyKind : int32_t { cpNone, cpLobStorage };

/// How some columns are stored.
class _TOraclecolumn_properties : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 223;
  explicit _TOraclecolumn_properties(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  int32_t Kind = cpNone;  ///< TLzColumnPropertyKind
  _TOracleLob_storage_clause* LobStorage = nullptr;
};

/// One of: CACHE or NOCACHE, PARALLEL, column properties.
class _TOracleCreate_table_properties : public _TOracleElement {
 public:
  static constexpr uint16_t kNodeType = 235;
  explicit _TOracleCreate_table_properties(Owner owner = {}) : _TOracleElement(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(CacheToken, ParallelClause, ColumnProperties); }

  TSourceToken* CacheToken = nullptr;
  _TOracleParallel_clause* ParallelClause = nullptr;
  TLz_List* ColumnProperties = nullptr;  ///< of _TOraclecolumn_properties
};

}  // namespace vorantis

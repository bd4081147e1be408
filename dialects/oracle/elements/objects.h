// Comments, sequences and synonyms.
#pragma once

#include <tuple>

#include "nodes/dialect/oracleelement.h"
#include "nodes/names.h"

namespace vorantis {

/// COMMENT ON TABLE t IS '..', and so for a column, an operator, an index type, a materialized view, a mining model.
/// Only the words and the name of its kind are set.
class _TOracleCommentOnSqlStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 292;
  explicit _TOracleCommentOnSqlStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() {
    return std::tie(KwComment, KwOn, KwTable, TableName, KwColumn, ColumnName, KwOperator, OperatorName, KwIndextype,
                    IndextypeName, KwMaterialized, KwView, MaterializedViewName, KwMining, KwModel, MiningModelName,
                    KwIs, CommentLiteral);
  }

  uint8_t TargetKind = lokUnknown;  ///< TLzObjectKind
  TSourceToken* KwComment = nullptr;
  TSourceToken* KwOn = nullptr;
  TSourceToken* KwTable = nullptr;
  TLz_Attr* TableName = nullptr;
  TSourceToken* KwColumn = nullptr;
  TLz_Attr* ColumnName = nullptr;
  TSourceToken* KwOperator = nullptr;
  TLz_Attr* OperatorName = nullptr;
  TSourceToken* KwIndextype = nullptr;
  TLz_Attr* IndextypeName = nullptr;
  TSourceToken* KwMaterialized = nullptr;
  TSourceToken* KwView = nullptr;
  TLz_Attr* MaterializedViewName = nullptr;
  TSourceToken* KwMining = nullptr;
  TSourceToken* KwModel = nullptr;
  TLz_Attr* MiningModelName = nullptr;
  TSourceToken* KwIs = nullptr;
  TSourceToken* CommentLiteral = nullptr;
};

/// CREATE SEQUENCE s [options]
class _TOracleCreateSequenceStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 297;
  explicit _TOracleCreateSequenceStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(KwCreate, KwSequence, SequenceName, OptionList); }

  TSourceToken* KwCreate = nullptr;
  TSourceToken* KwSequence = nullptr;
  TLz_Attr* SequenceName = nullptr;
  TLz_List* OptionList = nullptr;  ///< of TLz_SequenceOption
};

/// CREATE [OR REPLACE] [PUBLIC] SYNONYM s FOR object
class _TOracleCreateSynonymStmt : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 298;
  explicit _TOracleCreateSynonymStmt(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  auto Slots() { return std::tie(KwCreate, KwOr, KwReplace, KwPublic, KwSynonym, SynonymName, KwFor, TargetName); }

  TSourceToken* KwCreate = nullptr;
  TSourceToken* KwOr = nullptr;
  TSourceToken* KwReplace = nullptr;
  TSourceToken* KwPublic = nullptr;
  TSourceToken* KwSynonym = nullptr;
  TLz_Attr* SynonymName = nullptr;
  TSourceToken* KwFor = nullptr;
  TLz_Attr* TargetName = nullptr;
};

}  // namespace vorantis

// COMMENT ON, CREATE SEQUENCE, CREATE SYNONYM.
#pragma once

#include "dialects/oracle/elements/objects.h"
#include "dialects/oracle/statements/oraclestatement.h"

namespace vorantis {

/// COMMENT ON TABLE t IS '..', COMMENT ON COLUMN t.c IS '..'
class TOracleCommentOnSqlStmt : public TCustomOracleSqlStmt {
 public:
  explicit TOracleCommentOnSqlStmt(TDbVendor vendor, Owner owner = {})
      : TCustomOracleSqlStmt(sstOracleComment, _TOracleCommentOnSqlStmt::kNodeType, vendor, owner) {}

  uint8_t TargetKind() const { return Raw().TargetKind; }  ///< TLzObjectKind
  /// A table, a column or a materialized view; nullptr for the other kinds.
  TLz_Attr* CommentedObject() const;
  std::u16string CommentText() const;  ///< with its quotes

 protected:
  void AnalyzeElement() override;

 private:
  const _TOracleCommentOnSqlStmt& Raw() const { return RawOf<_TOracleCommentOnSqlStmt>(RootNode); }
};

/// CREATE SEQUENCE s START WITH 1 INCREMENT BY 5 NOCACHE
class TOracleCreateSequenceStmt : public TCustomOracleSqlStmt {
 public:
  explicit TOracleCreateSequenceStmt(TDbVendor vendor, Owner owner = {})
      : TCustomOracleSqlStmt(sstOracleCreateSequence, _TOracleCreateSequenceStmt::kNodeType, vendor, owner) {}

  TLz_Attr* SequenceName() const { return Raw().SequenceName; }
  TLz_List* SequenceOptions() const { return Raw().OptionList; }  ///< of TLz_SequenceOption

 protected:
  void AnalyzeElement() override;

 private:
  const _TOracleCreateSequenceStmt& Raw() const { return RawOf<_TOracleCreateSequenceStmt>(RootNode); }
};

/// CREATE [OR REPLACE] [PUBLIC] SYNONYM s FOR object
class TOracleCreateSynonymStmt : public TCustomOracleSqlStmt {
 public:
  explicit TOracleCreateSynonymStmt(TDbVendor vendor, Owner owner = {})
      : TCustomOracleSqlStmt(sstOracleCreateSynonym, _TOracleCreateSynonymStmt::kNodeType, vendor, owner) {}

  TLz_Attr* SynonymName() const { return Raw().SynonymName; }
  TLz_Attr* TargetName() const { return Raw().TargetName; }
  bool IsPublic() const { return Raw().KwPublic; }

 protected:
  void AnalyzeElement() override;

 private:
  const _TOracleCreateSynonymStmt& Raw() const { return RawOf<_TOracleCreateSynonymStmt>(RootNode); }
};

}  // namespace vorantis

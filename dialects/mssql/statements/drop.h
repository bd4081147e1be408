// DROP, TRUNCATE TABLE, ENABLE and DISABLE TRIGGER.
#pragma once

#include "dialects/common/elementstatement.h"
#include "dialects/mssql/elements/elements.h"

namespace vorantis {

/// DROP of objects that are only named.
class TMssqlDropNames : public TElementStatement {
 public:
  void modelParts(Parts& p) override;
  std::u16string ObjectName() const override;  ///< the first name

  TLz_List* Names() const { return Raw().Names; }  ///< of TLz_Attr

 protected:
  using TElementStatement::TElementStatement;
  void AnalyzeElement() override;
  const _TMssqlDropNames& Raw() const { return RawOf<_TMssqlDropNames>(RootNode); }
  /// The names denote nothing unless a class says so.
  virtual void AnalyzeDropped(TLz_Attr*) {}
};

/// DROP TABLE t, ..
class TMssqlDropTable : public TMssqlDropNames {
 public:
  explicit TMssqlDropTable(TDbVendor vendor, Owner owner = {})
      : TMssqlDropNames(sstMssqlDropTable, _TMssqlDropTable::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;
  TLz_Attr* FirstTable() const { return CountOf(Names()) ? Names()->Items(0).as<TLz_Attr>() : nullptr; }

 protected:
  void AnalyzeDropped(TLz_Attr* name) override;

 private:
  int parsedTables_ = 0;
};

/// DROP VIEW v, ..
class TMssqlDropView : public TMssqlDropNames {
 public:
  explicit TMssqlDropView(TDbVendor vendor, Owner owner = {})
      : TMssqlDropNames(sstMssqlDropView, _TMssqlDropView::kNodeType, vendor, owner) {}

 protected:
  void AnalyzeDropped(TLz_Attr* name) override;
};

/// DROP PROCEDURE p, ..
class TMssqlDropProcedure : public TMssqlDropNames {
 public:
  explicit TMssqlDropProcedure(TDbVendor vendor, Owner owner = {})
      : TMssqlDropNames(sstMssqlDropProcedure, _TMssqlDropProcedure::kNodeType, vendor, owner) {}
};

/// DROP FUNCTION f, ..
class TMssqlDropFunction : public TMssqlDropNames {
 public:
  explicit TMssqlDropFunction(TDbVendor vendor, Owner owner = {})
      : TMssqlDropNames(sstMssqlDropFunction, _TMssqlDropFunction::kNodeType, vendor, owner) {}
};

/// DROP TYPE t, ..
class TMssqlDropType : public TMssqlDropNames {
 public:
  explicit TMssqlDropType(TDbVendor vendor, Owner owner = {})
      : TMssqlDropNames(sstMssqlDropType, _TMssqlDropType::kNodeType, vendor, owner) {}
};

/// DROP TRIGGER t, .. [ON DATABASE], [ON ALL SERVER]
class TMssqlDropTrigger : public TMssqlDropNames {
 public:
  explicit TMssqlDropTrigger(TDbVendor vendor, Owner owner = {})
      : TMssqlDropNames(sstMssqlDropTrigger, _TMssqlDropTrigger::kNodeType, vendor, owner) {}
};

/// DROP [JOIN] INDEX i ON t, .. [WITH (options)]
class TMssqlDropIndex : public TElementStatement {
 public:
  explicit TMssqlDropIndex(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlDropindex, _TMssqlDropIndex::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  TLz_List* Items() const { return Raw().Items; }  ///< of _TMssqlDropIndexItem
  TLz_List* Options() const { return Raw().Options; }

 protected:
  void AnalyzeElement() override;

 private:
  const _TMssqlDropIndex& Raw() const { return RawOf<_TMssqlDropIndex>(RootNode); }
};

/// TRUNCATE TABLE t
class TMssqlTruncateTable : public TElementStatement {
 public:
  explicit TMssqlTruncateTable(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlTruncateTable, _TMssqlTruncateTable::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

  TLz_Attr* TableName() const { return RawOf<_TMssqlTruncateTable>(RootNode).TableName; }

 protected:
  void AnalyzeElement() override;
};

/// DISABLE TRIGGER names ON t, ENABLE TRIGGER ALL ON DATABASE
class TMssqlDisableTrigger : public TElementStatement {
 public:
  explicit TMssqlDisableTrigger(TDbVendor vendor, Owner owner = {})
      : TElementStatement(sstMssqlDisableTrigger, _TMssqlDisableTrigger::kNodeType, vendor, owner) {}
  void modelParts(Parts& p) override;

 protected:
  void AnalyzeElement() override;
};

}  // namespace vorantis

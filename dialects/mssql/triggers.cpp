/*
 * Analyses a parsed CREATE TRIGGER of SQL Server and lays its parts out again in source order.
 * Analyze registers the trigger and its table, works out the timing and then goes through the
 * body; modelParts reads the same raw node and can run without the results of Analyze.
 */
#include "dialects/mssql/triggers.h"

#include "core/text.h"
#include "driver/analysis.h"
#include "driver/tables.h"

namespace vorantis {

TMssqlCreateTrigger::TMssqlCreateTrigger(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstMssqlCreateTrigger;
}

std::u16string TMssqlCreateTrigger::ObjectName() const {
  return RootNode ? TriggerNameAttr()->AsText() : std::u16string();
}

int TMssqlCreateTrigger::Analyze(TCustomSqlStatement* parent) {
  TCustomSqlStatement::Analyze(parent);
  // The base analysis has already run when a missing root or another node type ends in -1.
  if (!RootNode || RootNode->NodeType != 128) return -1;
  return Guarded([&] {
    AnalyzeName(TriggerNameAttr(), this, TriggerNameAttr(), elcreatetriggerTriggerName);
    // ON DATABASE names no table, so TargetTable then stays as it was.
    if (TableNameAttr()) {
      TargetTable = NewTable(this, TableNameAttr());
      TargetTable->TableEffect = tetTriggerOn;
      AnalyzeName(TableNameAttr(), this, TargetTable, elcreatetriggerTableName);
      AddTable(this, TargetTable);
    }
    constexpr std::u16string_view kTimings[] = {u"for", u"after", u"instead"};
    // The index is the kind: FOR gives 0, AFTER 1, INSTEAD 2. A word that matches none leaves
    // TimingKind unchanged.
    for (uint8_t kind = 0; kind < std::size(kTimings); ++kind) {
      if (SameTextIgnoreCase(Raw()->Timing->Token1->GetText(), kTimings[kind])) TimingKind = kind;
    }
    AnalyzeBody(Raw()->Body, this);
    return 0;
  });
}

void TMssqlCreateTrigger::modelParts(Parts& p) {
  const _TMssqlCreatetrigger& raw = *Raw();
  p.kw(raw.CreateKeyword).kw(raw.TriggerKeyword).child(raw.TriggerName);
  p.line().kw(raw.OnKeyword).child(raw.TableName).kw(raw.OnTarget);
  ClauseLine(p, raw.WithOption);
  ClauseLine(p, raw.DdlWithOption);
  if (raw.DdlWithOption) p.list(raw.DdlWithOption->List1());
  ClauseLine(p, raw.Timing);
  p.list(raw.DmlEvents).list(raw.DdlEvents);
  ClauseLine(p, raw.AppendOption);
  ClauseLine(p, raw.ReplicationOption);
  p.line().kw(raw.AsKeyword);
  RoutineBodyParts(p, BodyStatements());
}

}  // namespace vorantis

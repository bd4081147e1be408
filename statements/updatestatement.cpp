/*
 * Analyses and prints UPDATE by setting its SET list between the steps that the base class
 * provides: targets before it, the FROM list and the later clauses behind it when printed.
 */
#include "statements/updatestatement.h"

#include "core/lzfmtopt.h"
#include "driver/model/selectstatement.h"
#include "nodes/phrases.h"
#include "statements/dmlfields.h"

namespace vorantis {

void TUpdateSqlStatement::AnalyzeModel() {
  const auto& raw = RawAs<TLz_UpdateStmt>();
  ForgetTexts({&DmlTexts::SetClauseText, &DmlTexts::TableText, &DmlTexts::ReturningClauseText});
  AnalyzeTables(raw.FromList(), tetUpdate);
  // Must stay between its neighbours: ChangedTable() needs the targets that AnalyzeTables builds,
  // and AnalyzeClauses puts linked targets back among the tables, which is meant to happen after
  // the columns of SET are bound.
  for (TLzItem item : ItemsOf(raw.SetList)) GetFields().Add(MakeSetField(this, item, ChangedTable()));
  AnalyzeClauses();
}

void TUpdateSqlStatement::modelParts(Parts& p) {
  const auto& raw = RawAs<TLz_UpdateStmt>();
  const TLzFmtOpt& o = GlobalFmtOpt;

  p.phrase(RootNode ? &GetFields() : nullptr, [&] {  // one that a caller has left nothing to change is gone
    headParts(p, raw.NodeToken(0), u"update");
    targetParts(p);
    ClauseParts(p, IncludeColumns, Texts().IncludeColumnsText);
    if (p.isPretty()) p.line();
    p.clauseWord(raw.NodeToken(1), u"set", kVerbWidth, KeywordAlignOf(p, *this));
    if (p.isLaidOut() && o.UpdateSetListInNewLine) p.line(o.IndentSize);
    fieldParts(p);
    clauseParts(p, {raw.FromClause ? raw.FromClause->NodeToken(0) : nullptr, u"from", u"updatefromtables"}, kVerbWidth);
  });
}

}  // namespace vorantis

#include "statements/deletestatement.h"

#include "core/lzfmtopt.h"
#include "nodes/phrases.h"
#include "statements/dmlfields.h"

namespace vorantis {

void TDeleteSqlStatement::AnalyzeModel() {
  const auto& raw = RawAs<TLz_DeleteStmt>();
  ForgetTexts({&DmlTexts::TableText, &DmlTexts::ReturningClauseText});
  WhereClauseText.clear();
  HasFromKeyword = raw.FromToken != nullptr;
  UsingForm = raw.UsingToken != nullptr;
  AnalyzeTables(raw.SourceList ? raw.SourceList : raw.FromList(), tetDelete);
  for (TLzItem item : ItemsOf(raw.AccessColumnList)) {
    AnalyzeValue(this, item);
    TLzField* field = MakeValueField(this, item);
    if (Events().OnStatementField) Events().OnStatementField(this, this, field);
    GetFields().Add(field);
  }
  for (TLzItem item : ItemsOf(raw.AssignmentList)) GetFields().Add(MakeSetField(this, item, ChangedTable()));
  AnalyzeClauses();
}

std::u16string TDeleteSqlStatement::XmlTag() const {
  return HasFromKeyword ? u"deletestmt hasfrom=\"true\"" : u"deletestmt hasfrom=\"false\"";
}

void TDeleteSqlStatement::modelParts(Parts& p) {
  const auto& raw = RawAs<TLz_DeleteStmt>();
  const TLzFmtOpt& o = GlobalFmtOpt;
  // DELETE a, b FROM ..: the only FROM stands behind the targets.
  const bool fromBehind = raw.SourceList && !UsingForm;

  headParts(p, raw.DeleteToken, u"delete");
  if (DbVendor == DbVAccess && GetFields().Count()) {
    p.line(o.IndentSize);
    fieldParts(p);
    p.line();
  }
  if (HasFromKeyword && !fromBehind) p.kw(raw.FromToken, u"from");
  targetParts(p);
  ClauseParts(p, IncludeColumns, Texts().IncludeColumnsText);
  if (DbVendor == DbVDB2 && GetFields().Count()) {
    p.line();
    fieldParts(p);
  }
  TSourceToken* from = raw.FromClause ? raw.FromClause->NodeToken(0) : fromBehind ? raw.FromToken : raw.UsingToken;
  clauseParts(p, from, UsingForm ? u"using" : u"from", 6);
}

}  // namespace vorantis

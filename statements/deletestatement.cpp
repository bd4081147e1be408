/*
 * Fills the model of DELETE from its raw node and prints it in the shapes the dialects give it.
 * AnalyzeModel records whether FROM and USING were written and collects tables and fields;
 * modelParts decides from the same flags where these words and the fields stand.
 */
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
  // A separate target list takes precedence; without one, the tables behind FROM are those deleted
  // from.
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
  if (!HasModel()) return {};
  return HasFromKeyword ? u"deletestmt hasfrom=\"true\"" : u"deletestmt hasfrom=\"false\"";
}

void TDeleteSqlStatement::modelParts(Parts& p) {
  const auto& raw = RawAs<TLz_DeleteStmt>();
  const TLzFmtOpt& o = GlobalFmtOpt;
  // DELETE a, b FROM ..: the only FROM stands behind the targets.
  const bool fromBehind = raw.SourceList && !UsingForm;
  const bool hasColumns = DbVendor == DbVAccess && GetFields().Count();
  const bool fromInHead = HasFromKeyword && !fromBehind;
  // The wider verb column is for DELETE FROM standing together. With Access columns between the
  // two words, DELETE is alone and the normal width applies.
  const int width = p.isPrinted() && fromInHead && !hasColumns ? kLongVerbWidth : kVerbWidth;
  const auto fields = [&] { p.tag(u"assignmentclause", [&] { fieldParts(p); }); };

  headParts(p, raw.DeleteToken, u"delete");
  if (hasColumns) {
    p.line(o.IndentSize);
    fields();
    p.line();
  }
  if (fromInHead) p.kw(raw.FromToken, u"from");
  targetParts(p);
  ClauseParts(p, IncludeColumns, Texts().IncludeColumnsText);
  if (DbVendor == DbVDB2 && GetFields().Count()) {
    p.line();
    fields();
  }
  // For DELETE a, b FROM x this is the only FROM, which fromInHead kept out of the head. A
  // FromClause of its own goes before it, and USING is the last choice.
  TSourceToken* from = raw.FromClause ? raw.FromClause->NodeToken(0) : fromBehind ? raw.FromToken : raw.UsingToken;
  clauseParts(
      p,
      UsingForm ? FromKeyword{from, u"using", u"deleteusingtables"} : FromKeyword{from, u"from", u"deletefromtables"},
      width);
}

}  // namespace vorantis

/*
 * Models CREATE VIEW and prints it again. Analyze copies the options of the raw node into public
 * fields, resolves the name and analyses the query as a nested SELECT. Printing compares those
 * fields with the raw node: where a value is unchanged the source's own words are written, and
 * where a caller has changed it, standard words take their place.
 */
#include "statements/viewstatement.h"

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "nodes/ddlparts.h"
#include "nodes/dialect/mssqlstorage.h"
#include "nodes/dialect/oracleelement.h"
#include "nodes/phrases.h"
#include "nodes/selectnodes.h"
#include "nodes/tokenspan.h"

namespace vorantis {

TCreateViewSqlStatement::TCreateViewSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  NodeType = TLz_CreateViewSqlStatement::kNodeType;
  SqlStatementType = sstCreateView;
}

std::u16string TCreateViewSqlStatement::GetViewName() const { return TextOfNode(ViewName); }

int TCreateViewSqlStatement::Analyze(TCustomSqlStatement* parent) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  // Returns before the base class runs or anything is released, so the model of an earlier
  // analysis is left as it was.
  if (!raw.ViewName) return -1;
  TCustomSqlStatement::Analyze(parent);
  return Guarded([&] {
    // SubQuery is assigned further down just when the raw node has a query, so the reset keeps an
    // old query from standing in for an absent one.
    ReleaseParse();
    OrReplace = raw.OrReplace;
    Force = raw.Force;
    CheckOption = raw.CheckOption;
    CheckConstraintName = raw.CheckConstraintName;
    ViewName = raw.ViewName;
    AnalyzeName(ViewName, this, ViewName, elCreateView);
    ColumnList = raw.ColumnAliasList;
    ViewClause = raw.ObjectViewClause;
    if (ViewClause) ViewClause->AnalyzeNode(this);
    if (raw.SubQueryNode) SubQuery = NewNestedSelect(this, raw.SubQueryNode);
    if (SubQuery && DbVendor == DbVMssql) CheckQuery();
    return 0;
  });
}

void TCreateViewSqlStatement::ReleaseParse() {
  TCustomSqlStatement::ReleaseParse();
  ViewName = nullptr;
  ColumnList = nullptr;
  ViewClause = nullptr;
  SubQuery = nullptr;
}

/// What SQL Server refuses in a view.
void TCreateViewSqlStatement::CheckQuery() {
  const TSourceToken* first = SubQuery->StartToken();
  // Each rule is tested on its own, so a query that breaks two of them gets two errors, both
  // placed at its first token and not at the clause concerned.
  const auto refuse = [&](bool isThere, std::u16string_view why) {
    if (isThere) AddSyntaxError(ekFatal, first->GetText(), why, first->LineNo, first->ColumnNo);
  };
  // SELECT TOP 5 a FROM t ORDER BY a passes; the same query without TOP 5 is refused.
  refuse(SubQuery->OrderByList && !SubQuery->TopClause,
         u"a view definition cannot include an ORDER BY clause unless there is also a TOP clause in the select list of "
         u"the SELECT statement");
  refuse(SubQuery->IntoClause, u"a view definition cannot include INTO keyword");
  refuse(SubQuery->Raw()->Clauses().MssqlOptionClause, u"a view definition cannot include OPTION clause");
}

void TCreateViewSqlStatement::modelParts(Parts& p) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  headParts(p);
  ClosedUpList(p, ColumnList);
  if (ViewClause) p.line().child(ViewClause);
  if (raw.ViewAttributes) p.line().child(raw.ViewAttributes);
  p.line().kw(raw.NodeToken(2), u"as").line(p.ifPrinted(kPrintedIndent, GlobalFmtOpt.IndentSize)).child(SubQuery);
  // A caller who sets CheckOption to zero drops the whole clause, and the constraint's name with
  // it.
  if (CheckOption && raw.RestrictionClause) {
    p.line().within(raw.RestrictionClause, [&] { checkOptionParts(p); });
  } else if (CheckOption) {
    checkOptionParts(p.line());
  }
}

/// WITH CHECK OPTION [CONSTRAINT c]
void TCreateViewSqlStatement::checkOptionParts(Parts& p) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  // A named constraint takes two tokens, the word and the name. WITH CHECK OPTION CONSTRAINT c has
  // five, so kindWords is 3: tokens 0 to 2 give the kind, and those from 3 on the name.
  const int nameWords = raw.CheckConstraintName.empty() ? 0 : 2;
  const int kindWords = raw.RestrictionClause ? raw.RestrictionClause->NodeTokens().Count() - nameWords : 0;
  if (raw.RestrictionClause && CheckOption == raw.CheckOption) {
    p.tokens(*raw.RestrictionClause, 0, kindWords);
  } else {
    // CheckOption is the index, so the order of these words must follow the values of
    // TLzCheckOption.
    constexpr std::u16string_view kWords[] = {
        {}, u"with read only", u"with check option", u"with cascaded check option", u"with local check option"};
    p.kw(nullptr, EntryOf(kWords, CheckOption));
  }
  if (CheckConstraintName.empty()) return;
  // Decided apart from the kind: when a caller changes just the name, the kind keeps the words of
  // the source and the name alone is written anew.
  if (raw.RestrictionClause && CheckConstraintName == raw.CheckConstraintName) {
    p.tokens(*raw.RestrictionClause, kindWords);
  } else {
    p.kw(nullptr, u"constraint").literal(CheckConstraintName);
  }
}

/// CREATE [OR REPLACE] [FORCE] [EDITIONING] [ALGORITHM = ..] [DEFINER = ..] [SQL SECURITY ..] VIEW v
void TCreateViewSqlStatement::headParts(Parts& p) {
  const TLz_CreateViewSqlStatement& raw = Raw();
  p.kw(raw.NodeToken(0), u"create");
  if (OrReplace) p.kw(raw.NodeToken(3), u"or").kw(raw.NodeToken(4), u"replace");
  // The source token fits while Force has its parsed value; after a change it would still say the
  // old word, so nullptr is passed and the new word is written.
  if (Force) p.kw(Force == raw.Force ? raw.ForceToken : nullptr, Force == vfForce ? u"force" : u"noforce");
  p.kw(raw.EditioningToken);
  if (raw.AlgorithmClause) p.lineUnlessPrinted().child(raw.AlgorithmClause);
  if (raw.DefinerClause) DefinerParts(p.line(), *raw.DefinerClause);
  if (raw.SqlSecurityClause) p.line().child(raw.SqlSecurityClause);
  p.kw(raw.NodeToken(1), u"view").child(ViewName);
}

}  // namespace vorantis

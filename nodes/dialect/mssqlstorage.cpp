#include "nodes/dialect/mssqlstorage.h"

#include "core/lzfmtopt.h"
#include "nodes/ddlparts.h"
#include "nodes/phrases.h"
#include "nodes/tokenspan.h"

namespace vorantis {

void TLz_CreateIndexOption_With::parts(Parts& p) {
  p.phrase(OptionList, [&] {
    p.kw(WithToken);
    if (!p.isPretty() || !OptionList) return OptionLines(p, OptionList);
    p.space().kw(OptionList->NodeToken(0));
    EachOf<TLz_DummyNode>(p, OptionList, ListStyle::Stacked(), [&](const TLz_DummyNode& option) {
      p.kw(option.Token1).op(option.Token2).kw(option.Token3);
    });
    p.kw(OptionList->NodeToken(1));
  });
}

void TLz_CreateIndexOption_On::parts(Parts& p) {
  p.kw(OnToken, u"on").kw(DefaultToken).kw(FileGroupToken).kw(SchemeToken);
  ClosedUpList(p, ColumnList);
}

void TLz_CreateIndexOption_Include::parts(Parts& p) {
  p.phrase(ColumnList, [&] {
    p.kw(IncludeToken, u"include");
    ClosedUpList(p, ColumnList, 1);
  });
}

void TLz_CreateViewAttribute::parts(Parts& p) {
  p.phrase(AttributeList, [&] { p.kw(WithToken, u"with").list(AttributeList, ClosedUp(p)); });
}

TMssqlStorageKind TLz_MssqlOnFileGroupClause::Kind() const {
  return LockNameToken ? lockByName : SchemeNode ? onScheme : FileGroupNode ? onFileGroup : onDefault;
}

void TLz_MssqlOnFileGroupClause::parts(Parts& p) {
  switch (Kind()) {
    case onFileGroup:
      p.phrase(FileGroupNode, [&] { p.kw(OnToken, u"on").child(FileGroupNode); });
      break;
    case onDefault:
      p.kw(OnToken, u"on").kw(DefaultToken, u"default");
      break;
    case onScheme:
      p.phrase(SchemeNode, [&] {
        p.kw(OnToken, u"on").child(SchemeNode);
        p.phrase(ColumnNode, [&] { p.kw(LeftParen, u"(").child(ColumnNode).kw(RightParen, u")"); });
      });
      break;
    case lockByName:
      p.kw(LockToken, u"lock").kw(LockNameToken);
  }
}

void TLz_CreateIndexOption_Where::parts(Parts& p) {
  p.phrase(FilterCondition, [&] { p.kw(WhereToken).child(FilterCondition); });
}

void TLz_CreateIndexOption::parts(Parts& p) {
  for (int i = 0; i < Options.Count(); ++i) {
    if (i) p.line();
    p.child(Options[i]);
  }
}

}  // namespace vorantis

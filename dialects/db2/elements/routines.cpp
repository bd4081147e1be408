#include "dialects/db2/elements/routines.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "nodes/phrases.h"

namespace vorantis {

void TLz_Db2FuncParam::parts(Parts& p) { headParts(p).child(Datatype).kw(AsToken).kw(LocatorToken); }

void _TDb2FunctionReturns::parts(Parts& p) {
  p.kw(ReturnsToken).child(Datatype).phrase(CastFromDatatype, [&] {
    p.kw(CastToken).kw(FromToken).child(CastFromDatatype);
  });
  p.kw(AsToken).kw(LocatorToken);
  if (!Columns) return;
  p.kw(RowToken).kw(TableToken).kw(Columns->NodeToken(0));
  p.within(Columns, [&] { p.hang([&] { columnParts(p); }); }).kw(Columns->NodeToken(1));
}

/// Those of a row stand on one line. Those of a table have one each, and their types line up.
void _TDb2FunctionReturns::columnParts(Parts& p) {
  size_t widest = 0;
  for (TLzItem item : ItemsOf(TableToken ? Columns : nullptr)) {
    const auto* column = AsIf<TLz_DummyNode>(item.node());
    if (column && column->Token1) widest = std::max(widest, column->Token1->GetText().size());
  }
  const ListStyle style = TableToken ? ListStyle::Stacked() : ListStyle::Inline();
  EachOf<TLz_DummyNode>(p, Columns, style, [&](const TLz_DummyNode& column) {
    p.clauseWord(column.Token1, {}, static_cast<int>(widest), GlobalFmtOpt.KeywordAlign);
    p.child(column.Node1).kw(column.Token2).kw(column.Token3);
  });
}

TDb2RoutineOption _TDb2CreateProcedureOptionItem::Kind() const {
  const auto* words = AsIf<TLz_DummyNode>(OptionNode);
  return words ? static_cast<TDb2RoutineOption>(words->IntValue1) : roPredicates;
}

void _TDb2CreateProcedureOptionItem::parts(Parts& p) {
  if (const auto* words = AsIf<TLz_DummyNode>(OptionNode)) {
    p.within(OptionNode, [&] {
      p.kw(words->Token1).child(words->Node1).kw(words->Token2).kw(words->Token3);
      p.kw(words->Token4).list(words->List1()).kw(words->Token5).kw(words->Token6);
    });
  } else {
    p.child(OptionNode);
  }
}

}  // namespace vorantis

#include "nodes/ddlnodes.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "nodes/columns.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

bool IsConstraint(const TLz_Node* element) { return Is<TLzConstraint>(element); }

void AlignDatatypes(Parts& p, const TLz_List& elements) {
  int widest = 0;
  for (TLzItem item : elements) {
    const TSourceToken* name = IsConstraint(item.node()) ? nullptr : item.node()->StartToken();
    if (name) widest = std::max(widest, static_cast<int>(name->GetText().size()));
  }
  for (TLzItem item : elements) {
    if (!IsConstraint(item.node())) p.shift(*item.node(), widest);
  }
}

}  // namespace

void ElementParts(Parts& p, TLz_List* elements) {
  if (!elements) return;
  if (p.isPretty() && !GlobalFmtOpt.GenericListStyle) AlignDatatypes(p, *elements);
  p.hang([&] {
    for (int i = 0; i < elements->Count(); ++i) {
      TLz_Node* element = elements->Items(i).node();
      if (i) {
        ListStyle style = ListStyle::Generic();
        if (IsConstraint(element)) style.wrapped = 0;
        // Some dialects take a constraint without a comma before it.
        const bool hasComma = !IsConstraint(element) || (element->DbVendor != DbVMssql && !element->HasRange());
        p.separator(element->SeparatorToken, hasComma ? u"," : u"", style, i - 1);
      }
      p.child(element);
    }
  });
}

void TableElements(Parts& p, TSourceToken* open, TLz_List* elements, TSourceToken* close, TSourceToken* trailingComma) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const bool opensLine = p.isPretty() && o.CreateTableLeftParenInNewLine;
  if (opensLine) p.line(o.CreateTableLeftParenIndent);
  p.kw(open, u"(");
  if (p.isPretty() && o.CreateTableItemInNewLine) {
    const bool fromParen = opensLine && !o.CreateTableItemIndentFromMargin;
    p.line(o.IndentSize + (fromParen ? o.CreateTableLeftParenIndent + 1 : 0));
  }
  ElementParts(p, elements);
  p.kw(trailingComma);
  if (p.isPretty() && o.CreateTableRightParenInNewLine) p.line(o.CreateTableRightParenIndent);
  p.kw(close, u")");
}

void OptionLines(Parts& p, TLz_List* options) {
  if (options) p.kw(options->NodeToken(0)).list(options, Stacked(p)).kw(options->NodeToken(1));
}

void DefinerParts(Parts& p, const TLz_DummyNode& definer) {
  p.kw(definer.Token1).op(definer.Token2).kw(definer.Token3);
  if (definer.Token4) p.glue().kw(definer.Token4).glue().kw(definer.Token5);
}

void TLz_CreateIndexOption_With::parts(Parts& p) {
  p.kw(WithToken);
  OptionLines(p, OptionList);
}

void TLz_CreateIndexOption_Where::parts(Parts& p) { p.kw(WhereToken).child(FilterCondition); }

void TLz_CreateIndexOption::parts(Parts& p) {
  for (int i = 0; i < Options.Count(); ++i) {
    if (i) p.line();
    p.child(Options[i]);
  }
}

}  // namespace vorantis

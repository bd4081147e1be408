/*
 * Writes full-text table functions and PIVOT clauses of a FROM list, and finds the optional
 * arguments of the former by position. XML output differs in two places: the IN list gets a tag of
 * its own, and the pivot keyword becomes an attribute.
 */
#include "nodes/dialect/mssqlsources.h"

#include "nodes/phrases.h"

namespace vorantis {

TLz_Node* TLz_MsSQLContainFreeTableRef::LanguageClause() const {
  // Index 3 is shared by two optional arguments, so the first word tells whether LANGUAGE or the
  // row limit stands there.
  TLz_Node* fourth = Argument(3);
  return fourth && IsWord(fourth->StartToken(), u"language") ? fourth : nullptr;
}

TSourceToken* TLz_MsSQLContainFreeTableRef::TopNToken() const {
  // In (t, c, 'x', LANGUAGE 1033, 5) the limit is at index 4; in (t, c, 'x', 5) it is at index 3.
  const int at = LanguageClause() ? 4 : 3;
  if (at >= CountOf(Arguments)) return nullptr;
  // An argument may be a bare token without a node; the list item then gives the token.
  return Argument(at) ? Argument(at)->StartToken() : Arguments->Items(at).token();
}

void TLz_MsSQLContainFreeTableRef::parts(Parts& p) {
  p.kw(FunctionToken).glue();
  EnclosedList(p, Arguments);
}

void TLz_MssqlPivotClause::parts(Parts& p) {
  p.kw(LeftParen, u"(").child(Aggregate).child(ValueColumn);
  p.line().kw(ForToken, u"for").child(PivotColumn).kw(InToken, u"in");
  if (p.writesXml()) {
    p.tag(
        u"sourcetokenlist", [&] { p.list(InList); }, xcItems);
  } else {
    EnclosedList(p, InList);
  }
  p.kw(RightParen, u")");
}

std::u16string TLz_MssqlPivotTable::XmlTag() const {
  std::u16string tag = u"pivottable";
  if (PivotToken) ((tag += u" pivottype=\"") += PivotToken->GetText()) += u'"';
  return tag;
}

void TLz_MssqlPivotTable::parts(Parts& p) {
  // The condition covers the whole chain: when the clause is omitted, its keyword and alias go
  // too.
  if (!p.omits(PivotClause)) p.line().kw(PivotToken).child(PivotClause).child(AliasClause);
}

}  // namespace vorantis

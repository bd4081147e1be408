/*
 * Analyses and writes object types, their method specifications and their bodies. Analysis takes
 * the specifications first, then declares self, then goes into the subprograms of the body.
 * Writing follows the syntax from the name through the members and body to the closing clauses.
 */
#include "dialects/oracle/plsql/statements/objecttypes.h"

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "dialects/common/declarations.h"

namespace vorantis {

// The constructor comes first, then SubprogramSpec, then MapOrderSpec. The result is nullptr when
// none is set, so test it before use.
TLzPlsql_Stmt* TLzPlsql_ElementSpec::Heading() const {
  if (ConstructorSpec) return ConstructorSpec;
  return SubprogramSpec ? SubprogramSpec : MapOrderSpec;
}

void TLzPlsql_ElementSpec::parts(Parts& p) {
  p.phrase(Heading(), [&] {
    p.list(InheritanceClauses, {.separator = spBlank});
    if (CountOf(InheritanceClauses) && Heading()) p.flush();
    p.child(Heading());
  });
}

void TLzPlsql_ElementSpec::AnalyzeNode(TCustomSqlStatement* statement) {
  if (Heading()) Heading()->AnalyzeAt(PlsqlPlace::kType, statement);
}

std::u16string TLzPlsql_CreateType::AsPrettyText() {
  CreatePP();
  return TLzPlsql_TypeDefStmt::AsPrettyText();
}

void TLzPlsql_CreateType::AnalyzeParts() {
  plsql::AnalyzeEach(ElementSpecs, this);
  // Methods use self without declaring it, so the name has to be known before BodyItems are
  // analysed.
  DeclareName(u"self");
  PlsqlStatements(BodyItems).Analyze(this, PlsqlPlace::kTypeBody);
}

/// (attributes, methods). Printed, the parentheses start lines; laid out, the members do.
void TLzPlsql_CreateType::memberParts(Parts& p) {
  const int indent = GlobalFmtOpt.IndentSize;
  const bool isLayout = p.isLaidOut();
  const ListStyle style = isLayout ? ListStyle::Generic() : ListStyle{lsStacked, cbAfter};
  // Methods are stacked whatever the style of the attributes. Only the comma position carries
  // over, and one beyond cbBeforeWithSpace becomes cbAfter.
  const ListStyle stacked{lsStacked, style.comma <= cbBeforeWithSpace ? style.comma : uint8_t{cbAfter}};
  if (p.isPrinted()) p.line(indent);
  p.kw(OpenParenToken);
  if (isLayout) p.line(indent);
  p.hang([&] {
    // Tells whether attributes were written; without them the first method must not get a comma in
    // front.
    const bool any = p.listItem([] {}, [&] { DeclarationParts(p, Attributes, style); });
    const auto comma = [&] {
      if (any) p.separator(MethodsSeparatorToken, u",", stacked, 0);
    };
    if (ElementSpecs) p.listItem(comma, [&] { p.list(ElementSpecs, stacked); });
  });
  if (p.isPrinted()) p.line(indent);
  // Behind a line comment the parenthesis would become part of the comment, so it has to start a
  // new line.
  if (isLayout && CloseParenToken && FollowsCommentLine(*CloseParenToken)) p.closingLine(indent);
  p.kw(CloseParenToken);
}

void TLzPlsql_CreateType::statementParts(Parts& p) {
  nameParts(p).kw(AuthidToken).kw(AuthidValueToken).kw(IsToken).kw(ObjectToken);
  p.phrase(SupertypeName, [&] { p.kw(UnderToken).child(SupertypeName); });
  if (Attributes) memberParts(p);
  plsql::DeclareSectionParts(p, BodyItems, GlobalFmtOpt.IndentSize, plsql::Scope::kTypeBody);
  if (EndKeywordToken) p.closingLine(GlobalFmtOpt.IndentSize).kw(EndKeywordToken);
  for (TLz_DummyNode* clause : {FinalClause, InstantiableClause}) {
    // Tested for each clause, so that a missing one leaves no empty line.
    if (clause && p.isLaidOut()) p.line();
    p.child(clause);
  }
}

}  // namespace vorantis

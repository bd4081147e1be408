/*
 * Analyses and writes subprogram headings, specifications and whole subprograms. A heading is
 * written as nameParts, parameters and tailParts; specifications do this through
 * specificationParts, while a whole subprogram calls the pieces itself to lay its parameters out
 * differently. Its analysis goes from the name through parameters and declarations to the body, so
 * that later parts come after the names they use.
 */
#include "dialects/oracle/plsql/statements/subprograms.h"

#include "core/lzfmtopt.h"
#include "dialects/common/declarations.h"
#include "driver/analysis/analysis.h"
#include "nodes/phrases.h"
#include "nodes/rare.h"
#include "nodes/tokenspan.h"

namespace vorantis {

// --- Headings --------------------------------------------------------------------------------------------------------

void SubprogramHeading::SetUnitName(TLz_Attr* name) {
  UnitName = name;
  // The kind is taken from IsFunction at this moment, so whatever makes the heading a function has
  // to be set before the name.
  if (name) name->SetObjectKind(IsFunction() ? lokFunction : lokProcedure);
}

void SubprogramHeading::SetParameters(TLz_List* parameters) {
  // An empty list drops the parentheses with it, because PL/SQL does not allow "()" in a
  // declaration.
  if (!CountOf(parameters) || !UnitName) {
    ParameterClause = nullptr;
    return;
  }
  if (!ParameterClause) {
    // The clause is made as a part of UnitName, which is why a heading without a name cannot take
    // parameters. A clause that is already there keeps its own parentheses and only changes its
    // list.
    ParameterClause = MakePartOf<TLz_DummyNode>(*UnitName);
    ParameterClause->AddNodeTokens(ParameterClause->MakeToken(u"("), ParameterClause->MakeToken(u")"));
  }
  ParameterClause->Node5 = parameters;
}

void SubprogramHeading::nameParts(Parts& p) {
  p.kw(ConstructorToken).kw(MapOrderToken).kw(MemberToken);
  // A constructor counts as a function here, since Oracle spells it CONSTRUCTOR FUNCTION.
  p.kw(KindToken, IsFunction() || ConstructorToken ? u"function" : u"procedure").child(UnitName);
}

void SubprogramHeading::tailParts(Parts& p, bool returnStartsLine) {
  // AUTHID has two places: a function has it behind the return type, as in FUNCTION f RETURN
  // NUMBER AUTHID DEFINER, and anything else has it here.
  if (!IsFunction()) ClauseParts(p, AuthidClause);
  if (ReturnToken && returnStartsLine) p.line();
  // Without a ReturnType the fallback word is empty, so a procedure gets no RETURN. The RETURN
  // SELF AS RESULT of a constructor comes from its tokens alone.
  p.kw(ReturnToken, ReturnType ? u"return" : u"").child(ReturnType).kw(SelfToken).kw(AsToken).kw(ResultToken);
  p.within(Hints, [&] {
    for (TLzItem hint : *Hints) p.child(hint.node());
  });
  if (IsFunction()) ClauseParts(p, AuthidClause);
}

void SubprogramHeading::specificationParts(Parts& p) {
  nameParts(p);
  p.within(ParameterClause, [&] {
    plsql::EnclosedDeclarationParts(p, OpenParenToken(), Parameters(), CloseParenToken(), ListStyle::Inline());
  });
  tailParts(p, p.isLaidOut());
}

void TLzPlsql_ProcedureSpecStmt::AnalyzeParts() { plsql::AnalyzeEach(Parameters(), this); }

void TLzPlsql_ProcedureSpecStmt::statementParts(Parts& p) { specificationParts(p); }

void TLzPlsql_ConstructorSpecStmt::AnalyzeParts() { plsql::AnalyzeEach(Parameters(), this); }

void TLzPlsql_ConstructorSpecStmt::statementParts(Parts& p) {
  specificationParts(p);
  // IS belongs to the call specification and goes with it.
  if (CallSpec) p.phrase(CallSpec, [&] { p.line().kw(IsToken, u"is").child(CallSpec); });
}

// --- Subprograms -----------------------------------------------------------------------------------------------------

std::u16string TLzPlsql_SubProgram::ObjectName() const { return TextOfNode(UnitName); }

void TLzPlsql_SubProgram::AnalyzeParts() {
  if (UnitName) {
    UnitName->SetObjectKind(lokFunction);  // procedures are listed with them
    AnalyzeName(UnitName, this, this, elplsqlsubprogram);
    const NameRoles name = UnitName->Roles(false);
    DeclareName(SourceText(name.Schema), lokSchema);
    DeclareName(SourceText(name.Object), lokLabel);  // name.parameter
  }
  plsql::AnalyzeEach(Parameters(), this);
  // Declarations may use the parameters in their initial values, and the body uses both, so this
  // stands between the two.
  Declarations().Analyze(this, PlsqlPlace::kDeclaration);
  AnalyzeBody();
}

void TLzPlsql_SubProgram::statementParts(Parts& p) {
  constexpr int kParameterMargin = 5;
  const int indent = GlobalFmtOpt.IndentSize;
  nameParts(p.child(CreateClause));
  const auto parameters = [&] {
    TLz_List* const list = Parameters();
    if (p.writesText() && !CountOf(list)) return;  // a caller has deleted the last one
    // A first parameter without a range in the source, such as one made by a caller, cannot place
    // the phrase, so the phrase then gets nullptr.
    const bool isNameless = CountOf(list) && !list->Items(0).node()->HasRange();
    p.phrase(isNameless ? nullptr : list, [&] { ParameterParts(p, OpenParenToken(), list, CloseParenToken(), true); });
  };
  // The margin applies to written text only; otherwise the parameters add no indent.
  p.indented(p.writesText() ? kParameterMargin : 0, [&] { p.within(ParameterClause, parameters); });
  tailParts(p, true);
  p.kw(PipelinedToken).phrase(ImplementationType, [&] {
    p.kw(AggregateToken).kw(UsingToken).child(ImplementationType);
  });
  // A subprogram that was given statements but no IS token still needs the word. One with neither
  // stays a forward declaration.
  if (IsToken || CountOf(StatementNodes())) p.line().kw(IsToken, u"is").child(CallSpec);
  plsql::DeclareSectionParts(p, DeclarationNodes, indent, plsql::Scope::kSubprogram);
  if (BeginToken) plsql::DividingLine(p, BeginToken, indent);
  bodyParts(p, StatementIndent(p), indent);
}

}  // namespace vorantis

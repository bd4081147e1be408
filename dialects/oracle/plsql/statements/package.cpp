/*
 * Analyses and writes package specifications and package bodies, which IsBody tells apart. The
 * name is declared first, then the members are analysed, then the initialisation part, so that
 * each step can refer to what came before.
 */
#include "dialects/oracle/plsql/statements/package.h"

#include "core/lzfmtopt.h"
#include "driver/analysis/analysis.h"
#include "nodes/phrases.h"
#include "nodes/tokenspan.h"

namespace vorantis {

std::u16string TLzPlsql_Package::ObjectName() const { return TextOfNode(PackageName); }

void TLzPlsql_Package::SetPackageName(TLz_Attr* name) {
  PackageName = name;
  if (name) name->SetObjectKind(lokPackage);
}

void TLzPlsql_Package::AnalyzeParts() {
  if (PackageName) {
    AnalyzeName(PackageName, this, this, elUnknown);
    const NameRoles name = PackageName->Roles(false);
    // For hr.pay, hr is declared as a schema and pay as a package.
    DeclareName(SourceText(name.Schema), lokSchema);
    DeclareName(SourceText(name.Object), lokPackage);
  }
  Declarations().Analyze(this, IsBody ? PlsqlPlace::kPackageBody : PlsqlPlace::kPackage);
  AnalyzeBody();
}

void TLzPlsql_Package::statementParts(Parts& p) {
  const int indent = GlobalFmtOpt.IndentSize;
  p.child(CreateClause).kw(NodeToken(0), u"package").kw(NodeToken(1), IsBody ? u"body" : u"").child(PackageName);
  ClauseParts(p, AuthidClause);
  p.line().kw(IsToken, u"is");
  plsql::DeclareSectionParts(p, DeclarationNodes, indent, plsql::Scope::kPackage);
  if (BeginToken) plsql::DividingLine(p, BeginToken, indent);
  bodyParts(p, indent, indent);
  // A package with neither an END token nor statements, such as one built by hand, still needs its
  // END.
  if (!EndKeywordToken && !CountOf(StatementNodes())) p.closingLine(indent).kw(nullptr, u"end");
}

}  // namespace vorantis

#include "dialects/mssql/elements/routines.h"

#include "core/lzfmtopt.h"
#include "core/parts.h"
#include "nodes/datatypes.h"

namespace vorantis {

void _TMssqlWithFunctionOption::parts(Parts& p) { p.kw(WithToken).list(OptionList); }

void _TMssql_opt_declaration_expr::parts(Parts& p) {
  p.kw(VaryingKeyword).child(VaryingSize).op(EqualsToken).child(DefaultValue).kw(ModeKeyword);
}

void _TMssql_ParameterDecl::parts(Parts& p) {
  p.clauseWord(NameToken, {}, p.shiftOf(*this), GlobalFmtOpt.ParameterDeclarationAlign).kw(AsKeyword);
  p.child(Datatype).child(Options);
}

}  // namespace vorantis

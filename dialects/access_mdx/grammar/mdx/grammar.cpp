#include "dialects/access_mdx/actions/mdxactions.h"
#include "dialects/access_mdx/lzyaccmdx.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis {
namespace mdx {

using Value = YYSType;

#include "mdx.inc"  // written by Bison from the pieces beside this file

constexpr auto kTables = VORANTIS_LALR_TABLES(mdx);
constexpr TLzGrammar kGrammar = [] {
  TLzGrammar grammar{VORANTIS_LALR_GRAMMAR(mdx, kTables), {}};
  grammar.stopCode = 740;
  grammar.errorKind = ekMdxSyntax;
  grammar.emptyResult = 1;
  return grammar;
}();

}  // namespace mdx

TLzParserMdx::TLzParserMdx(Owner owner) : TLzCustomParser(mdx::kGrammar, owner) { Vendor = DbVMdx; }

}  // namespace vorantis

#include "dialects/access_mdx/actions/accessactions.h"
#include "dialects/access_mdx/lzyaccmsaccesssql.h"
#include "dialects/common/actions/dml.h"
#include "dialects/common/actions/expressions.h"
#include "dialects/common/actions/from.h"
#include "dialects/common/actions/queries.h"
#include "dialects/common/actions/tables.h"
#include "dialects/mssql/actions/from.h"
#include "dialects/mssql/actions/objects.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis {
namespace msaccess {

using Value = YYSType;

#include "msaccess.inc"  // written by Bison from the pieces beside this file

// clang-format off
/// Names of tokens in messages.
constexpr TRWord kDisplayNames[] = {
    {u"Identifier", 264}, {u"Select", 301}, {u"Insert", 302}, {u"Update", 304}, {u"Delete", 303}, {u"From", 329},
    {u"Where", 317}, {u"Group", 330}, {u"Having", 318}, {u"Order", 333}, {u"And", 319}, {u"Or", 320}, {u"Not", 321},
    {u"Is", 526}, {u"Null", 568}, {u"Distinct", 338}, {u"Any", 533}, {u"All", 339}, {u"As", 341}, {u"By", 340},
    {u"Asc", 534}, {u"Desc", 542}, {u"In", 551}, {u"Like", 559}, {u"Minus", 353}, {u"Union", 342}, {u"intersect", 354},
    {u"CREATE", 307}, {u"DROP", 314}, {u"INDEX", 309}, {u"INTO", 332}, {u"JOIN", 324}, {u"CASCADE", 595},
    {u"UNIQUE", 514}, {u"ON", 323}, {u"TABLE", 308}, {u"VALUES", 326}, {u"CASE", 316}, {u"CAST", 645},
    {u"CONSTRAINT", 515}, {u"COUNT", 538}, {u"OVERLAPS", 648}, {u"TIMESTAMP", 395}, {u"TOP", 582}, {u"TRIM", 603},
    {u"TYPE", 635}, {u",", ','}, {u"(", '('}, {u")", ')'}, {u"[", '['}, {u"]", ']'}, {u".", '.'}, {u":", ':'},
    {u"-", '-'}, {u"/", '/'}, {u"*", '*'}, {u"+", '+'}, {u"=", '='}, {u">", '>'}, {u"<", '<'}, {u"@", '@'},
};
// clang-format on

constexpr auto kTables = VORANTIS_LALR_TABLES(msaccess);
constexpr TLzGrammar kGrammar = [] {
  TLzGrammar grammar{VORANTIS_LALR_GRAMMAR(msaccess, kTables), kDisplayNames};
  grammar.hintsByRule = true;
  grammar.emptyResult = 1;
  return grammar;
}();

}  // namespace msaccess

TLzParserMsaccessSql::TLzParserMsaccessSql(Owner owner) : TLzCustomParser(msaccess::kGrammar, owner) {
  Vendor = DbVAccess;
}

}  // namespace vorantis

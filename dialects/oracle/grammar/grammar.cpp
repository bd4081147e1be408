#include "dialects/oracle/grammar/grammar.h"

#include "dialects/oracle/actions/dml.h"
#include "dialects/oracle/actions/expressions.h"
#include "dialects/oracle/actions/from.h"
#include "dialects/oracle/actions/objects.h"
#include "dialects/oracle/actions/queries.h"
#include "dialects/oracle/actions/tables.h"
#include "dialects/oracle/lzyaccoraclesql.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis {
namespace oracle {

using Value = YYSType;
using Parser = TLzParserOracleSql;

#include "oracle.inc"  // written by Bison from the pieces in grammar/

// clang-format off
/// Names of tokens in messages.
constexpr TRWord kDisplayNames[] = {
    {u"Identifier", 264}, {u"Select", 301}, {u"Insert", 302}, {u"Update", 304}, {u"Delete", 303}, {u"From", 329},
    {u"Where", 317}, {u"Group", 330}, {u"Having", 318}, {u"Order", 333}, {u"And", 319}, {u"Or", 320}, {u"Not", 321},
    {u"Is", 526}, {u"Null", 652}, {u"Distinct", 338}, {u"Any", 629}, {u"All", 339}, {u"As", 341}, {u",", 44},
    {u"By", 340}, {u"Asc", 630}, {u"Desc", 636}, {u"In", 641}, {u"Like", 645}, {u"Minus", 353}, {u"Union", 342},
    {u"intersect", 354}, {u"CREATE", 307}, {u"DROP", 314}, {u"INDEX", 309}, {u"INTO", 332}, {u"JOIN", 324},
    {u"CASCADE", 681}, {u"UNIQUE", 514}, {u"ON", 323}, {u"REVOKE", 422}, {u"TABLE", 308}, {u"TRIGGER", 666},
    {u"USER", 668}, {u"VALUES", 326}, {u"CASE", 316}, {u"CAST", 682}, {u"CLOSE", 429}, {u"COMMIT", 419},
    {u"CONSTRAINT", 515}, {u"CONSTRAINTS", 698}, {u"COUNT", 589}, {u"CURSOR", 595}, {u"FUNCTION", 478},
    {u"OVERLAPS", 895}, {u"PACKAGE", 479}, {u"SEQUENCE", 841}, {u"TIMESTAMP", 395}, {u"TRANSACTION", 869},
    {u"TRIGGERS", 871}, {u"TRIM", 905}, {u"TRUNCATE", 424}, {u"TYPE", 565}, {u"(", 40}, {u")", 41}, {u"[", 91},
    {u"]", 93}, {u".", 46}, {u":", 58}, {u"-", 45}, {u"/", 47}, {u"*", 42}, {u"+", 43}, {u"=", 61}, {u">", 62},
    {u"<", 60}, {u"@", 64},
};
// clang-format on

}  // namespace oracle

const TLzGrammar& OracleGrammar() {
  static constexpr auto kTables = VORANTIS_LALR_TABLES(oracle);
  static constexpr TLzGrammar kGrammar = [] {
    TLzGrammar grammar{VORANTIS_LALR_GRAMMAR(oracle, kTables), oracle::kDisplayNames};
    grammar.takesBindVariableAsName = false;
    grammar.emptyResult = 1;
    return grammar;
  }();
  return kGrammar;
}

}  // namespace vorantis

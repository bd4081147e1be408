#include "dialects/db2/grammar/grammar.h"

#include "dialects/db2/actions/dml.h"
#include "dialects/db2/actions/flow.h"
#include "dialects/db2/actions/routines.h"
#include "dialects/db2/actions/simple.h"
#include "dialects/db2/actions/tables.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis {
namespace db2 {

using Value = YYSType;

#include "db2.inc"  // written by Bison from the pieces in grammar/

/// Names of tokens in messages.
// clang-format off
constexpr TRWord kDisplayNames[] = {
    {u"Identifier", 264}, {u"Select", 301}, {u"Insert", 302}, {u"Update", 304}, {u"Delete", 303}, {u"From", 329},
    {u"Where", 317}, {u"Group", 330}, {u"Having", 318}, {u"Order", 333}, {u"And", 319}, {u"Or", 320}, {u"Not", 321},
    {u"Is", 526}, {u"Null", 601}, {u"Distinct", 338}, {u"Any", 583}, {u"All", 339}, {u"As", 341}, {u",", 44},
    {u"By", 340}, {u"Asc", 584}, {u"Desc", 589}, {u"In", 594}, {u"Like", 596}, {u"Union", 342}, {u"intersect", 354},
    {u"CREATE", 307}, {u"DROP", 314}, {u"INDEX", 309}, {u"INTO", 332}, {u"JOIN", 324}, {u"CASCADE", 629},
    {u"UNIQUE", 514}, {u"ON", 323}, {u"REVOKE", 422}, {u"TABLE", 308}, {u"TRIGGER", 615}, {u"USER", 616},
    {u"VALUES", 326}, {u"CASE", 316}, {u"CAST", 630}, {u"CLOSE", 429}, {u"COMMIT", 419}, {u"CONSTRAINT", 515},
    {u"CONSTRAINTS", 645}, {u"COUNT", 649}, {u"CURSOR", 541}, {u"FUNCTION", 478}, {u"PACKAGE", 479}, {u"SEQUENCE", 788},
    {u"TIMESTAMP", 395}, {u"TRANSACTION", 815}, {u"TRIM", 841}, {u"TRUNCATE", 424}, {u"TYPE", 577}, {u"(", 40},
    {u")", 41}, {u"[", 91}, {u"]", 93}, {u".", 46}, {u":", 58}, {u"-", 45}, {u"/", 47}, {u"*", 42}, {u"+", 43},
    {u"=", 61}, {u">", 62}, {u"<", 60}, {u"@", 64},
};
// clang-format on

}  // namespace db2

const TLzGrammar& Db2Grammar() {
  static constexpr auto kTables = VORANTIS_LALR_TABLES(db2);
  static constexpr TLzGrammar kGrammar = [] {
    TLzGrammar grammar{VORANTIS_LALR_GRAMMAR(db2, kTables), db2::kDisplayNames};
    grammar.marksCutHint = true;
    grammar.takesBindVariableAsName = false;
    grammar.emptyResult = 1;
    return grammar;
  }();
  return kGrammar;
}

}  // namespace vorantis

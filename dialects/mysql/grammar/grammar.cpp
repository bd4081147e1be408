#include "dialects/mysql/grammar/grammar.h"

#include "dialects/mysql/actions/expressions.h"
#include "dialects/mysql/actions/flow.h"
#include "dialects/mysql/actions/queries.h"
#include "dialects/mysql/actions/routines.h"
#include "dialects/mysql/actions/tables.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis::mysql {

using Value = YYSType;

#include "mysql.inc"  // written by Bison from the pieces in this folder

// clang-format off
/// Names of tokens in messages.
constexpr TRWord kDisplayNames[] = {
    {u"Identifier", 264}, {u"Select", 301}, {u"Insert", 302}, {u"Update", 304}, {u"Delete", 303}, {u"From", 329},
    {u"Where", 317}, {u"Group", 330}, {u"Having", 318}, {u"Order", 333}, {u"And", 319}, {u"Or", 320}, {u"Not", 321},
    {u"Is", 526}, {u"Null", 613}, {u"Distinct", 338}, {u"Any", 595}, {u"All", 339}, {u"As", 341}, {u",", 44},
    {u"By", 340}, {u"Asc", 596}, {u"Desc", 601}, {u"In", 605}, {u"Like", 606}, {u"Minus", 353}, {u"Union", 342},
    {u"intersect", 354}, {u"CREATE", 307}, {u"DROP", 314}, {u"INDEX", 309}, {u"INTO", 332}, {u"JOIN", 324},
    {u"CASCADE", 641}, {u"UNIQUE", 514}, {u"ON", 323}, {u"TABLE", 308}, {u"TRIGGER", 625}, {u"VALUES", 326},
    {u"CASE", 316}, {u"CAST", 642}, {u"CLOSE", 429}, {u"COMMIT", 419}, {u"CONSTRAINT", 515}, {u"CURSOR", 548},
    {u"FUNCTION", 478}, {u"PASSWORD", 783}, {u"TIMESTAMP", 395}, {u"TRANSACTION", 853}, {u"TRIM", 885}, {u"TYPE", 588},
    {u"(", 40}, {u")", 41}, {u".", 46}, {u"-", 45}, {u"/", 47}, {u"*", 42}, {u"+", 43}, {u"=", 61}, {u">", 62},
    {u"<", 60}, {u"@", 64},
};
// clang-format on

const TLzGrammar& Grammar() {
  static constexpr auto kTables = VORANTIS_LALR_TABLES(mysql);
  static constexpr TLzGrammar kGrammar = [] {
    TLzGrammar grammar{VORANTIS_LALR_GRAMMAR(mysql, kTables), kDisplayNames};
    grammar.marksCutHint = true;
    grammar.emptyResult = 1;
    return grammar;
  }();
  return kGrammar;
}

}  // namespace vorantis::mysql

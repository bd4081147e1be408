#include "dialects/mssql/grammar/grammar.h"

#include "dialects/mssql/actions/broker.h"
#include "dialects/mssql/actions/dml.h"
#include "dialects/mssql/actions/execute.h"
#include "dialects/mssql/actions/flow.h"
#include "dialects/mssql/actions/from.h"
#include "dialects/mssql/actions/objects.h"
#include "dialects/mssql/actions/queries.h"
#include "dialects/mssql/actions/routines.h"
#include "dialects/mssql/actions/tables.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis {
namespace mssql {

using Value = YYSType;

#include "mssql.inc"  // written by Bison from the pieces in grammar/

// clang-format off
/// Names of tokens in messages.
constexpr TRWord kDisplayNames[] = {
    {u"Identifier", 264}, {u"Select", 301}, {u"Insert", 302}, {u"Update", 304}, {u"Delete", 303}, {u"From", 329},
    {u"Where", 317}, {u"Group", 330}, {u"Having", 318}, {u"Order", 333}, {u"And", 319}, {u"Or", 320}, {u"Not", 321},
    {u"Is", 526}, {u"Null", 665}, {u"Distinct", 338}, {u"Any", 643}, {u"All", 339}, {u"As", 341}, {u",", 44},
    {u"By", 340}, {u"Asc", 644}, {u"Desc", 650}, {u"In", 655}, {u"Like", 658}, {u"Minus", 353}, {u"Union", 342},
    {u"intersect", 354}, {u"CREATE", 307}, {u"DROP", 314}, {u"INDEX", 309}, {u"INTO", 332}, {u"JOIN", 324},
    {u"CASCADE", 725}, {u"UNIQUE", 514}, {u"ON", 323}, {u"REVOKE", 422}, {u"TABLE", 308}, {u"TRIGGER", 683},
    {u"USER", 705}, {u"VALUES", 326}, {u"CASE", 316}, {u"CAST", 726}, {u"CLOSE", 429}, {u"COMMIT", 419},
    {u"CONSTRAINT", 515}, {u"COUNT", 746}, {u"CURSOR", 588}, {u"FUNCTION", 478}, {u"OVERLAPS", 976}, {u"PACKAGE", 479},
    {u"PASSWORD", 872}, {u"TIMESTAMP", 395}, {u"TOP", 987}, {u"TRANSACTION", 950}, {u"TRIGGERS", 952},
    {u"TRUNCATE", 424}, {u"TYPE", 711}, {u"(", 40}, {u")", 41}, {u"[", 91}, {u"]", 93}, {u".", 46}, {u":", 58},
    {u"-", 45}, {u"/", 47}, {u"*", 42}, {u"+", 43}, {u"=", 61}, {u">", 62}, {u"<", 60}, {u"@", 64},
};
// clang-format on

}  // namespace mssql

const TLzGrammar& MssqlGrammar() {
  static constexpr auto kTables = VORANTIS_LALR_TABLES(mssql);
  static constexpr TLzGrammar kGrammar{VORANTIS_LALR_GRAMMAR(mssql, kTables), mssql::kDisplayNames};
  return kGrammar;
}

}  // namespace vorantis

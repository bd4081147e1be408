/*
 * Joins the parser tables that Bison generates with the MySQL keywords into one grammar object
 * that all callers share.
 */
#include "dialects/mysql/grammar/grammar.h"

#include "dialects/common/displaynames.h"
#include "dialects/mysql/actions/expressions.h"
#include "dialects/mysql/actions/flow.h"
#include "dialects/mysql/actions/queries.h"
#include "dialects/mysql/actions/routines.h"
#include "dialects/mysql/actions/tables.h"
#include "dialects/mysql/keywords.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis::mysql {

using Value = YYSType;
#include "mysql.inc"  // written by Bison from the pieces in this folder

const TLzGrammar& Grammar() {
  static constexpr auto kTables = VORANTIS_LALR_TABLES(mysql);
  static constexpr auto kDisplayNames = DisplayNames(Keywords);
  // The lambda is evaluated at compile time, so both settings are in place before the object
  // becomes constant. Being static, it outlives the call and the returned reference stays valid.
  static constexpr TLzGrammar kGrammar = [] {
    TLzGrammar grammar{VORANTIS_LALR_GRAMMAR(mysql, kTables), kDisplayNames};
    grammar.marksCutHint = true;
    grammar.emptyResult = 1;
    return grammar;
  }();
  return kGrammar;
}

}  // namespace vorantis::mysql

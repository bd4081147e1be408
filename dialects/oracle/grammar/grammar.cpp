/*
 * Builds the Oracle grammar from the tables that Bison generates and hands it out as one shared
 * constant. The generated code is included inside the namespace, behind the headers of the
 * actions.
 */
#include "dialects/oracle/grammar/grammar.h"

#include "dialects/common/displaynames.h"
#include "dialects/oracle/actions/dml.h"
#include "dialects/oracle/actions/expressions.h"
#include "dialects/oracle/actions/from.h"
#include "dialects/oracle/actions/objects.h"
#include "dialects/oracle/actions/queries.h"
#include "dialects/oracle/actions/tables.h"
#include "dialects/oracle/keywords.h"
#include "dialects/oracle/lzyaccoraclesql.h"
#include "driver/runtime/lalrtables.h"

namespace vorantis::oracle {

using Value = YYSType;
using Parser = TLzParserOracleSql;
#include "oracle.inc"  // written by Bison from the pieces in this folder

const TLzGrammar& Grammar() {
  static constexpr auto kTables = VORANTIS_LALR_TABLES(oracle);
  static constexpr auto kDisplayNames = DisplayNames(Keywords);
  // A constexpr object cannot change once it is made, so the lambda sets the two fields on a local
  // object at compile time and returns that.
  static constexpr TLzGrammar kGrammar = [] {
    TLzGrammar grammar{VORANTIS_LALR_GRAMMAR(oracle, kTables), kDisplayNames};
    grammar.takesBindVariableAsName = false;
    grammar.emptyResult = 1;
    return grammar;
  }();
  return kGrammar;
}

}  // namespace vorantis::oracle

// Turns what lalr-tables.m4 writes into a TLzGrammar. Include the grammar's output first, inside a namespace of its own.
#pragma once

#include <vector>

#include "driver/lzyacclib.h"

namespace vorantis {

/// Bison leaves a few states without a default rule although precedence has left them a single reduction. Actions that
/// read on by themselves rely on being run before a lookahead is read, so these states get one here.
std::vector<int16_t> CompleteDefaultRules(const TLzGrammar& grammar);

}  // namespace vorantis

/// The tables of the grammar whose output stands in the namespace.
#define VORANTIS_LALR_TABLES(ns)                                                                                   \
  {ns::yypact, ns::yydefact, ns::yypgoto, ns::yydefgoto, ns::yytable, ns::yycheck, ns::yyr1, ns::yyr2,             \
   ns::yytranslate, ns::yytoknum, ns::yyfinal, ns::yylast, ns::yyntokens, ns::yynstates, std::size(ns::yytranslate), std::size(ns::yyr1), \
   ns::yypact_ninf, ns::yytable_ninf, {}}

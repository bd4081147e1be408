// Turns what lalr-tables.m4 writes into a TLzGrammar. Include the grammar's output first, in a namespace of its own.
#pragma once

#include <array>

#include "driver/lzyacclib.h"

namespace vorantis {

template <class Symbols, class Lengths, class Rows, class Gotos, class Slots, class Acts>
constexpr auto LalrRules(const Symbols& symbols, const Lengths& lengths, const Rows& rows, const Gotos& gotos,
                         const Slots& slots, int tokens, const Acts& acts) {
  std::array<TLzRule, std::extent_v<Symbols>> rules{};
  for (size_t rule = 1; rule < rules.size(); ++rule) {  // 0 is none
    const int symbol = symbols[rule], nonterminal = symbol - tokens;
    rules[rule] = {nullptr, rows[nonterminal], gotos[nonterminal], static_cast<uint8_t>(lengths[rule]), slots[symbol]};
  }
  for (const auto& [rule, act] : acts) rules[rule].act = act;
  return rules;
}

}  // namespace vorantis

/// The rules of the grammar whose output stands in the namespace, and its tables over them.
#define VORANTIS_LALR_RULES(ns) \
  LalrRules(ns::yyr1, ns::yyr2, ns::yypgoto, ns::yydefgoto, ns::yyslot, ns::yyntokens, ns::yyacts)
#define VORANTIS_LALR_TABLES(ns, rules)                                                                           \
  ns::yypact, ns::yydefact, rules.data(), ns::yytable, ns::yycheck, ns::yytranslate, ns::yytoknum, ns::yyslot,    \
      ns::yystos, ns::yyfinal, ns::yylast, ns::yyntokens, std::size(ns::yytranslate), std::size(ns::yyr1),        \
      ns::yypact_ninf, ns::yytable_ninf

// Turns what lalr-tables.m4 writes into the tables of a TLzGrammar. Include the output first, in a namespace of its
// own.
#pragma once

#include <array>

#include "driver/lzyacclib.h"

namespace vorantis {

template <size_t kStates, size_t kRules, size_t kSymbols, size_t kEntries>
struct LalrTables {
  // Around the table, so that every column of every row lies inside. A row without entries lies there as a whole.
  static constexpr int kMargin = kStates;
  static constexpr int kNoRow = kMargin + kEntries;

  std::array<TLzState, kStates> states{};
  std::array<TLzRule, kRules> rules{};
  std::array<TLzGotos, kSymbols> gotos{};
  std::array<TLzTableEntry, kEntries + 2 * kMargin> table{};
};

template <size_t kStates, size_t kRules, size_t kSymbols, size_t kEntries, class Slots, class Acts>
constexpr auto MakeLalrTables(const auto(&rowOfState)[kStates], int noRow, const auto(&onlyRule)[kStates],
                              const auto(&symbolOfState)[kStates], const auto(&madeByRule)[kRules],
                              const auto(&lengthOfRule)[kRules], const auto(&columns)[kEntries],
                              const auto(&actions)[kEntries], int noAction, const auto(&gotoRows)[kSymbols],
                              const auto(&usualGotos)[kSymbols], const Slots& slots, const Acts& acts) {
  LalrTables<kStates, kRules, kSymbols, kEntries> made;
  for (size_t i = 1; i < kRules; ++i) {  // 0 is none
    made.rules[i] = {nullptr, madeByRule[i], static_cast<uint8_t>(lengthOfRule[i]), slots[madeByRule[i]]};
  }
  for (size_t i = 0; i < kSymbols; ++i) {
    made.gotos[i] = {static_cast<uint32_t>(gotoRows[i] + made.kMargin), usualGotos[i]};
  }
  for (const auto& [rule, act] : acts) made.rules[rule].act = act;
  for (size_t i = 0; i < kStates; ++i) {
    const TLzRule& rule = made.rules[onlyRule[i]];
    const YYSlot slot = slots[symbolOfState[i]];
    if (rule.Renames(slot)) {
      made.states[i] = {0, rule.symbol, slot, true};
    } else {
      const uint32_t row = rowOfState[i] == noRow ? made.kNoRow : rowOfState[i] + made.kMargin;
      made.states[i] = {row, static_cast<int16_t>(onlyRule[i]), slot, false};
    }
  }
  made.table.fill({-1, 0});
  for (size_t i = 0; i < kEntries; ++i) {
    if (actions[i] == noAction) continue;  // an error, as without an entry
    made.table[made.kMargin + i] = {static_cast<int16_t>(columns[i]), static_cast<int16_t>(actions[i])};
  }
  return made;
}

}  // namespace vorantis

/// The tables of the grammar whose output stands in the namespace, and what of a TLzGrammar follows from them.
#define VORANTIS_LALR_TABLES(ns)                                                                                      \
  MakeLalrTables(ns::yypact, ns::yypact_ninf, ns::yydefact, ns::yystos, ns::yyr1, ns::yyr2, ns::yycheck, ns::yytable, \
                 ns::yytable_ninf, ns::yypgoto, ns::yydefgoto, ns::yyslot, ns::yyacts)
#define VORANTIS_LALR_GRAMMAR(ns, tables)                                                                            \
  tables.states.data(), tables.rules.data(), tables.gotos.data(), tables.table.data(), ns::yytranslate, ns::yyfinal, \
      ns::yyntokens, std::size(ns::yytranslate)

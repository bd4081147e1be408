# Makes Bison write only LALR tables and a function for each action, for a driver loop of our own.
#
#   %skeleton "./lalr-tables.m4"        first line of the grammar; the build puts this file beside it
#   %define lr.type lalr
#   %define lr.default-reduction consistent
#   %{ ... %}                           declares `Value`, the union of slots (Node, List, Token ...), and `Parser`
#   %nterm <Node> stmt                  the slot that holds the symbol's value
#
# Include the output inside the dialect's own namespace: every grammar defines the same names. An action sees the
# parser as `p`. A rule of one symbol needs no action to pass that one's value up.
# Bison leaves a few states without a default reduction whose other actions precedence removed: the loop looks for them
# before it takes a token for an error.
m4_include(b4_skeletonsdir/[c.m4])
m4_define([b4_int_type], [m4_if(b4_ints_in($@, [-32768], [32767]), [1], [short], [int])])
m4_define([b4_symbol_value], [m4_ifval([$3], [($1).$3], [m4_ifval([$2], [b4_symbol_if([$2], [has_type], [($1).b4_symbol([$2], [type])], [($1)])], [($1)])])])
m4_define([b4_integral_parser_table_define], [static constexpr b4_int_type_for([$2]) yy$1[[]] = { $2 };
])
m4_define([b4_slot], [YYSlot::b4_symbol_if([$1], [has_type], [b4_symbol([$1], [type])], [None]), ])
m4_define([b4_lhs_value], [b4_symbol_value([value], [$1], [$2])])
m4_define([b4_rhs_value], [b4_symbol_value([rhs@{m4_eval([$2])@}.value], [$3], [$4])])
b4_output_begin([b4_parser_file_name])[
// Generated: LALR tables and actions.
]b4_user_pre_prologue[
]b4_user_post_prologue[
enum : int { yyfinal = ]b4_final_state_number[, yylast = ]b4_last[, yyntokens = ]b4_tokens_number[, yynstates = ]b4_states_number[, yypact_ninf = ]b4_pact_ninf[, yytable_ninf = ]b4_table_ninf[ };
]b4_parser_tables_define[
static constexpr ]b4_int_type_for([b4_translate])[ yytranslate[] = { ]b4_translate[ };
static constexpr YYSlot yyslot[] = { ]b4_symbol_foreach([b4_slot])[ };

]m4_define([b4_case], [static Value yyact$1(TLzCustomParser& parser, [[[maybe_unused]]] TLzSymbol* rhs) {
  [[[maybe_unused]]] auto& p = static_cast<Parser&>(parser);
  Value value;
$2
  return value;
}])b4_user_actions[
]m4_define([b4_case], [  {$1, yyact$1},])[static constexpr struct { int rule; TLzAction* act; } yyacts[] = {
]b4_user_actions[};
]b4_epilogue[]dnl
b4_output_end

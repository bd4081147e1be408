/* SET, cursors and transactions. */

set_stmt:
    KW_SET AT_NAME set_assign_op expr  { $$ = MakeSet(p, $1, p.MakeAttr($2), $3, $4); }
  | KW_SET AT_NAME '.' member_ident set_assign_op expr
      { $$ = MakeSet(p, $1, MakeName(p, $2, {$3, $4}), $5, $6); }
  | KW_SET AT_NAME set_assign_op cursor_definition
      { $$ = AddTarget($4, $1, p.MakeAttr($2), $3); }
  | KW_SET ident                       { $$ = MakeSetOption(p, $1, $2); }
  | KW_SET AT_NAME '.' xml_method_word '(' string_literal ')'
      { $$ = MakeSetCall(p, $1, MakeName(p, $2, {$3, $4}), $5, $6, $7); }
  ;

set_assign_op:
    '='
  | OPERATOR
  | "*="
  ;

cursor_definition:
    KW_CURSOR cursor_scope_opt cursor_scroll_opt cursor_type_opt cursor_concurrency_opt type_warning_opt KW_FOR
    query_expr  { $$ = MakeSetCursor(p, $1, $2, $3, $4, $5, $6, $7, $8); }
  ;

cursor_scope_opt:
    KW_LOCAL
  | KW_GLOBAL
  | %empty
  ;

cursor_scroll_opt:
    KW_FORWARD_ONLY
  | KW_SCROLL
  | %empty
  ;

cursor_type_opt:
    KW_STATIC
  | KW_KEYSET
  | KW_DYNAMIC
  | KW_FAST_FORWARD
  | %empty
  ;

cursor_concurrency_opt:
    KW_READ_ONLY
  | KW_SCROLL_LOCKS
  | KW_OPTIMISTIC
  | %empty
  ;

type_warning_opt:
    KW_TYPE_WARNING
  | %empty
  ;

fetch_stmt:
    KW_FETCH cursor_ref fetch_into_opt  { $$ = MakeFetch(p, $1, nullptr, p.FirstTokenOf(2), $2, $3); }
  | KW_FETCH fetch_direction cursor_ref fetch_into_opt
      { $$ = MakeFetch(p, $1, $2, p.FirstTokenOf(3), $3, $4); }
  ;

/* The cursor's own name: what stands before it is GLOBAL. */
cursor_ref:
    cursor_name
  | AT_NAME
  | KW_GLOBAL cursor_name  { $$ = $2; }
  ;

fetch_direction:
    KW_NEXT KW_FROM                 { $$ = WithKind(fetchNext, p.MakeHolder($1, $2)); }
  | KW_PRIOR KW_FROM                { $$ = WithKind(fetchPrior, p.MakeHolder($1, $2)); }
  | KW_FIRST KW_FROM                { $$ = WithKind(fetchFirst, p.MakeHolder($1, $2)); }
  | KW_LAST KW_FROM                 { $$ = WithKind(fetchLast, p.MakeHolder($1, $2)); }
  | KW_FROM                         { $$ = WithKind(fetchFrom, p.MakeHolder($1)); }
  | KW_ABSOLUTE row_number KW_FROM  { $$ = WithKind(fetchAbsolute, p.MakeHolder($1, $2, $3)); $$->Token1 = $2; }
  | KW_RELATIVE row_number KW_FROM  { $$ = WithKind(fetchRelative, p.MakeHolder($1, $2, $3)); $$->Token1 = $2; }
  ;

row_number:
    integer_literal
  | AT_NAME
  ;

fetch_into_opt:
    KW_INTO column_name_list  { $$ = MakeFetchInto(p, $1, $2); }
  | %empty
  ;

open_cursor_stmt:
    KW_OPEN cursor_ref  { $$ = MakeCursorStatement(p, ntOpen, $1, p.FirstTokenOf(2), $2); }
  ;

close_cursor_stmt:
    KW_CLOSE cursor_ref  { $$ = MakeCursorStatement(p, ntClose, $1, p.FirstTokenOf(2), $2); }
  ;

commit_stmt:
    KW_COMMIT tran_word_opt tran_name_opt
      { $$ = MakeTransaction(p, ntCommit, $1, $2, $3); }
  ;

rollback_stmt:
    KW_ROLLBACK tran_word_opt tran_name_opt
      { $$ = MakeTransaction(p, ntRollback, $1, $2, $3); }
  ;

save_tran_stmt:
    KW_SAVE tran_keyword tran_name_opt  { $$ = MakeTransaction(p, ntSave, $1, $2, $3); }
  | KW_SAVE tran_name_opt               { $$ = MakeTransaction(p, ntSave, $1, nullptr, $2); }
  ;

tran_word_opt:
    KW_WORK
  | tran_keyword
  | %empty
  ;

tran_name_opt:
    tran_name_ident
  | AT_NAME
  | %empty
  ;

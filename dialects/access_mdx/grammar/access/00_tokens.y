%skeleton "./lalr-tables.m4"
%require "3.8"
%define lr.type lalr
%define lr.default-reduction consistent
%expect 5
%start script

%token <Token> DECIMAL_NUMBER 261
%token <Token> STRING 262
%token <Token> INTEGER 263
%token <Token> IDENTIFIER 264
%token <Token> OPERATOR 265
%token <Token> COMPARISON_OP 266
%token <Token> DOUBLE_PERIOD 269 ".."
%token <Token> AT_NAME 275
%token <Token> KW_SELECT 301
%token <Token> KW_INSERT 302
%token <Token> KW_DELETE 303
%token <Token> KW_UPDATE 304
%token <Token> KW_CREATE 307
%token <Token> KW_TABLE 308
%token <Token> KW_INDEX 309
%token <Token> KW_WITH 311
%token <Token> KW_END 313
%token <Token> KW_DROP 314
%token <Token> KW_CASE 316
%token <Token> KW_WHERE 317
%token <Token> KW_HAVING 318
%token <Token> KW_AND 319
%token <Token> KW_OR 320
%token <Token> KW_NOT 321
%token <Token> KW_WHEN 322
%token <Token> KW_ON 323
%token <Token> KW_JOIN 324
%token <Token> KW_SET 325
%token <Token> KW_VALUES 326
%token <Token> KW_FROM 329
%token <Token> KW_GROUP 330
%token <Token> KW_INTO 332
%token <Token> KW_ORDER 333
%token <Token> KW_DISTINCT 338
%token <Token> KW_ALL 339
%token <Token> KW_BY 340
%token <Token> KW_AS 341
%token <Token> KW_UNION 342
%token <Token> KW_LEFT 343
%token <Token> KW_RIGHT 344
%token <Token> KW_INNER 345
%token <Token> KW_OUTER 347
%token <Token> KW_THEN 348
%token <Token> KW_ELSE 349
%token <Token> KW_BETWEEN 350
%token <Token> KW_BIT 355
%token <Token> KW_SMALLINT 357
%token <Token> KW_INT 360
%token <Token> KW_INTEGER 361
%token <Token> KW_FLOAT 368
%token <Token> KW_FLOAT4 369
%token <Token> KW_FLOAT8 370
%token <Token> KW_NUMERIC 372
%token <Token> KW_NUMBER 373
%token <Token> KW_REAL 374
%token <Token> KW_DOUBLE 377
%token <Token> KW_CHAR 379
%token <Token> KW_CHARACTER 381
%token <Token> KW_VARCHAR 382
%token <Token> KW_TEXT 390
%token <Token> KW_LONGTEXT 392
%token <Token> KW_TIME 393
%token <Token> KW_DATE 394
%token <Token> KW_TIMESTAMP 395
%token <Token> KW_LONG 399
%token <Token> KW_DATABASE 425
%token <Token> KW_ALTER 426
%token <Token> KW_ADD 428
%token <Token> KW_PRIMARY 513
%token <Token> KW_UNIQUE 514
%token <Token> KW_CONSTRAINT 515
%token <Token> KW_FOREIGN 516
%token <Token> KW_IS 526
%token <Token> KW_TRANSFORM 529
%token <Token> KW_PARAMETERS 530
%token <Token> KW_PIVOT 531
%token <Token> KW_ANY 533
%token <Token> KW_ASC 534
%token <Token> KW_BOOLEAN 537
%token <Token> KW_COUNT 538
%token <Token> KW_CURRENCY 541
%token <Token> KW_DESC 542
%token <Token> KW_DISTINCTROW 544
%token <Token> KW_EXISTS 545
%token <Token> KW_GENERAL 547
%token <Token> KW_GUID 548
%token <Token> KW_IEEEDOUBLE 549
%token <Token> KW_IEEESINGLE 550
%token <Token> KW_IN 551
%token <Token> KW_INTEGER1 554
%token <Token> KW_INTEGER2 555
%token <Token> KW_INTEGER4 556
%token <Token> KW_KEY 557
%token <Token> KW_LEVEL 558
%token <Token> KW_LIKE 559
%token <Token> KW_LOGICAL 560
%token <Token> KW_LOGICAL1 561
%token <Token> KW_LONGBINARY 562
%token <Token> KW_MAX 563
%token <Token> KW_MEMO 564
%token <Token> KW_MIN 565
%token <Token> KW_MOD 566
%token <Token> KW_MONEY 567
%token <Token> KW_NULL 568
%token <Token> KW_OLEOBJECT 569
%token <Token> KW_OPTION 570
%token <Token> KW_PERCENT 572
%token <Token> KW_REFERENCES 573
%token <Token> KW_SHORT 574
%token <Token> KW_STDEV 575
%token <Token> KW_STDEVP 576
%token <Token> KW_SUM 577
%token <Token> KW_SINGLE 578
%token <Token> KW_SOME 579
%token <Token> KW_TABLED 581
%token <Token> KW_TOP 582
%token <Token> KW_VAR 583
%token <Token> KW_VARP 584
%token <Token> KW_VALUE 585
%token <Token> KW_YESNO 587
%token <Token> '%' '(' ')' '*' '+' ',' '-' '.' '/' ';' '<' '=' '>' '[' ']' '^'

/* No keywords for the scanner. Their rules shape the hints of errors. */
%token <Token> KW_FULL 346
%token <Token> KW_MINUS 353
%token <Token> KW_INTERSECT 354
%token <Token> KW_ZONE 398
%token <Token> KW_DEFAULT 594
%token <Token> KW_CASCADE 595
%token <Token> KW_MATCH 598
%token <Token> KW_TRIM 603
%token <Token> KW_TYPE 635

%nterm <Node> statement transform_stmt parameters_stmt parameter query_stmt paren_query query query_operand query_term
  distinct_opt top_opt top_value sort_item group_item select_item column_alias table_alias table_name table_ref
  from_item joined_table join_condition insert_stmt insert_target insert_source update_stmt set_item delete_stmt
  create_table_stmt table_element column_def column_constraint column_constraint_body table_constraint
  table_constraint_body foreign_key alter_table_stmt add_columns create_index_stmt index_target drop_table_stmt
  drop_index_stmt row_predicate expr bound_expr item_expr primary column_ref constant call in_operand case_expr
  when_clause case_operand_opt object_name qualified_name
%nterm <List> parameter_list sort_item_list group_item_list select_list from_list set_list table_element_list
  column_constraint_list columns_opt column_def_list index_keys index_column_list table_name_list row_items row_head
  expr_list in_list when_list name_path object_name_list name_list
%nterm <Token> all_opt direction_opt alias_path join_kind unique_opt quantifier any_operator name type_identifier
  key_function_name alias_name name_word type_word operator_word reserved_word
%nterm <ClauseNode> into_opt group_having_opt from_opt where_opt table_scope index_column else_opt
%nterm <TypeNode> datatype type_name

/* From the loosest to the tightest. */
%left KW_UNION KW_MINUS KW_INTERSECT
%left KW_THEN KW_JOIN KW_LEFT KW_RIGHT KW_VALUES
%left KW_OR
%left KW_AND
%right KW_NOT
%right '='
%nonassoc '<' '>'
%nonassoc KW_LIKE
%nonassoc KW_BETWEEN KW_IN
%precedence POSTFIX_OPERATOR
%left COMPARISON_OP KW_ORDER KW_NULL
%nonassoc KW_IS
%left OPERATOR
%left '+' '-'
%left '*' '/' '%'
%left '^'
%precedence PREFIX_SIGN

%%

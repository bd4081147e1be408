%skeleton "./lalr-tables.m4"
%require "3.8"
%define lr.type lalr
%define lr.default-reduction consistent
%expect 250
%start script

%token <Token> T_DECIMAL 261
%token <Token> T_STRING 262
%token <Token> T_INTEGER 263
%token <Token> T_IDENT 264
%token <Token> T_OPERATOR 265
%token <Token> T_COMPARE 266
%token <Token> T_ASSIGN 268
%token <Token> T_ATNAME 275
%token <Token> T_LABEL 282
%token <Token> T_AND_SIGNS 283  /* && */
%token <Token> T_OR_SIGNS 284   /* || */
%token <Token> T_DELIMITER 532
%token <Token> KW_SELECT 301
%token <Token> KW_INSERT 302
%token <Token> KW_DELETE 303
%token <Token> KW_UPDATE 304
%token <Token> KW_IF 305
%token <Token> KW_FOR 306
%token <Token> KW_CREATE 307
%token <Token> KW_TABLE 308
%token <Token> KW_INDEX 309
%token <Token> KW_VIEW 310
%token <Token> KW_WITH 311
%token <Token> KW_END 313
%token <Token> KW_DROP 314
%token <Token> KW_DECLARE 315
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
%token <Token> KW_FETCH 334
%token <Token> KW_EXTRACT 337
%token <Token> KW_DISTINCT 338
%token <Token> KW_ALL 339
%token <Token> KW_BY 340
%token <Token> KW_AS 341
%token <Token> KW_UNION 342
%token <Token> KW_LEFT 343
%token <Token> KW_RIGHT 344
%token <Token> KW_INNER 345
%token <Token> KW_FULL 346
%token <Token> KW_OUTER 347
%token <Token> KW_THEN 348
%token <Token> KW_ELSE 349
%token <Token> KW_BETWEEN 350
%token <Token> KW_BEGIN 351
%token <Token> KW_MINUS 353
%token <Token> KW_INTERSECT 354
%token <Token> KW_BIT 355
%token <Token> KW_TINYINT 356
%token <Token> KW_SMALLINT 357
%token <Token> KW_MEDIUMINT 358
%token <Token> KW_MIDDLEINT 359
%token <Token> KW_INT 360
%token <Token> KW_INTEGER 361
%token <Token> KW_INT1 362
%token <Token> KW_INT2 363
%token <Token> KW_INT3 364
%token <Token> KW_INT4 365
%token <Token> KW_INT8 366
%token <Token> KW_BIGINT 367
%token <Token> KW_FLOAT 368
%token <Token> KW_FLOAT4 369
%token <Token> KW_FLOAT8 370
%token <Token> KW_NUMERIC 372
%token <Token> KW_REAL 374
%token <Token> KW_DECIMAL 375
%token <Token> KW_DEC 376
%token <Token> KW_DOUBLE 377
%token <Token> KW_CHAR 379
%token <Token> KW_NCHAR 380
%token <Token> KW_CHARACTER 381
%token <Token> KW_VARCHAR 382
%token <Token> KW_NATIONAL 384
%token <Token> KW_VARBINARY 387
%token <Token> KW_VARYING 388
%token <Token> KW_TINYTEXT 389
%token <Token> KW_TEXT 390
%token <Token> KW_MEDIUMTEXT 391
%token <Token> KW_LONGTEXT 392
%token <Token> KW_TIME 393
%token <Token> KW_DATE 394
%token <Token> KW_TIMESTAMP 395
%token <Token> KW_YEAR 396
%token <Token> KW_LOCAL 397
%token <Token> KW_LONG 399
%token <Token> KW_BLOB 401
%token <Token> KW_TINYBLOB 402
%token <Token> KW_MEDIUMBLOB 403
%token <Token> KW_LONGBLOB 404
%token <Token> KW_DATA 410
%token <Token> KW_BINARY 411
%token <Token> KW_ENUM 415
%token <Token> KW_INTERVAL 416
%token <Token> KW_MERGE 418
%token <Token> KW_COMMIT 419
%token <Token> KW_ROLLBACK 420
%token <Token> KW_SAVEPOINT 421
%token <Token> KW_DATABASE 425
%token <Token> KW_ALTER 426
%token <Token> KW_RETURN 427
%token <Token> KW_ADD 428
%token <Token> KW_CLOSE 429
%token <Token> KW_CONTINUE 430
%token <Token> KW_OPEN 443
%token <Token> KW_USE 458
%token <Token> KW_WHILE 460
%token <Token> KW_CALL 468
%token <Token> KW_COMMENT 469
%token <Token> KW_LOCK 473
%token <Token> KW_RENAME 476
%token <Token> KW_PROCEDURE 477
%token <Token> KW_FUNCTION 478
%token <Token> KW_ITERATE 488
%token <Token> KW_LEAVE 489
%token <Token> KW_LOOP 490
%token <Token> KW_REPEAT 494
%token <Token> KW_CACHE 497
%token <Token> KW_CHANGE 498
%token <Token> KW_CHECK 499
%token <Token> KW_CHECKSUM 500
%token <Token> KW_DO 501
%token <Token> KW_HANDLER 502
%token <Token> KW_REPLACE 505
%token <Token> KW_SHOW 508
%token <Token> KW_TO 512
%token <Token> KW_PRIMARY 513
%token <Token> KW_UNIQUE 514
%token <Token> KW_CONSTRAINT 515
%token <Token> KW_FOREIGN 516
%token <Token> KW_IS 526
%token <Token> KW_CONTAINS 529
%token <Token> KW_DEFAULT 530
%token <Token> KW_DELIMITER 531
%token <Token> KW_CURSOR 548
%token <Token> KW_EXIT 559
%token <Token> KW_FALSE 560
%token <Token> KW_MOD 567
%token <Token> KW_NATURAL 568
%token <Token> KW_OUT 571
%token <Token> KW_SQL 582
%token <Token> KW_SUM 585
%token <Token> KW_TYPE 588
%token <Token> KW_WORK 591
%token <Token> KW_WRITE 592
%token <Token> KW_XOR 593
%token <Token> KW_ANY 595
%token <Token> KW_ASC 596
%token <Token> KW_COLUMN 598
%token <Token> KW_CURRENT 600
%token <Token> KW_DESC 601
%token <Token> KW_EXISTS 603
%token <Token> KW_IN 605
%token <Token> KW_LIKE 606
%token <Token> KW_MODE 609
%token <Token> KW_MODIFY 610
%token <Token> KW_NULL 613
%token <Token> KW_OF 614
%token <Token> KW_OPTION 617
%token <Token> KW_PRIOR 618
%token <Token> KW_ROW 620
%token <Token> KW_SHARE 623
%token <Token> KW_SIZE 624
%token <Token> KW_TRIGGER 625
%token <Token> KW_AFTER 629
%token <Token> KW_BEFORE 637
%token <Token> KW_CASCADE 641
%token <Token> KW_CAST 642
%token <Token> KW_CONVERT 662
%token <Token> KW_DIRECTORY 676
%token <Token> KW_EACH 680
%token <Token> KW_ESCAPE 682
%token <Token> KW_FORCE 697
%token <Token> KW_KEY 716
%token <Token> KW_LIMIT 720
%token <Token> KW_LOB 723
%token <Token> KW_NEXT 747
%token <Token> KW_ONLY 776
%token <Token> KW_PASSWORD 783
%token <Token> KW_READ 805
%token <Token> KW_REFERENCES 810
%token <Token> KW_SOME 832
%token <Token> KW_TEMPORARY 847
%token <Token> KW_TRANSACTION 853
%token <Token> KW_UNTIL 861
%token <Token> KW_USING 865
%token <Token> KW_VALUE 867
%token <Token> KW_TEMP 869
%token <Token> KW_CROSS 870
%token <Token> KW_MATCH 871
%token <Token> KW_PARTIAL 872
%token <Token> KW_NO 873
%token <Token> KW_ACTION 874
%token <Token> KW_RESTRICT 875
%token <Token> KW_COLLATE 879
%token <Token> KW_SECOND 880
%token <Token> KW_MINUTE 881
%token <Token> KW_HOUR 882
%token <Token> KW_DAY 883
%token <Token> KW_MONTH 884
%token <Token> KW_TRIM 885
%token <Token> KW_BOTH 886
%token <Token> KW_LEADING 887
%token <Token> KW_TRAILING 888
%token <Token> KW_LAST 891
%token <Token> KW_FIRST 892
%token <Token> KW_FOUND 897
%token <Token> KW_IGNORE 898
%token <Token> KW_ENGINE 899
%token <Token> KW_AUTO_INCREMENT 900
%token <Token> KW_AVG_ROW_LENGTH 901
%token <Token> KW_MAX_ROWS 902
%token <Token> KW_MIN_ROWS 903
%token <Token> KW_PACK_KEYS 904
%token <Token> KW_DELAY_KEY_WRITE 905
%token <Token> KW_ROW_FORMAT 906
%token <Token> KW_RAID_TYPE 907
%token <Token> KW_RAID_CHUNKS 908
%token <Token> KW_RAID_CHUNKSIZE 909
%token <Token> KW_CHARSET 910
%token <Token> KW_UNSIGNED 911
%token <Token> KW_ZEROFILL 912
%token <Token> KW_ASCII 913
%token <Token> KW_UNICODE 914
%token <Token> KW_DATETIME 915
%token <Token> KW_DYNAMIC 916
%token <Token> KW_FIXED 917
%token <Token> KW_OFFSET 918
%token <Token> KW_CURRENT_TIME 920
%token <Token> KW_CURRENT_TIMESTAMP 921
%token <Token> KW_DAY_HOUR 923
%token <Token> KW_DAY_SECOND 924
%token <Token> KW_DAY_MINUTE 925
%token <Token> KW_DISTINCTROW 927
%token <Token> KW_DIV 928
%token <Token> KW_FULLTEXT 931
%token <Token> KW_HIGH_PRIORITY 932
%token <Token> KW_HOUR_MINUTE 933
%token <Token> KW_HOUR_SECOND 934
%token <Token> KW_KEYS 936
%token <Token> KW_LOW_PRIORITY 940
%token <Token> KW_MINUTE_SECOND 941
%token <Token> KW_REGEXP 944
%token <Token> KW_RETURNS 946
%token <Token> KW_RLIKE 947
%token <Token> KW_SPATIAL 949
%token <Token> KW_SQL_BIG_RESULT 950
%token <Token> KW_SQL_CALC_FOUND_ROWS 951
%token <Token> KW_STRAIGHT_JOIN 955
%token <Token> KW_STRIPED 956
%token <Token> KW_YEAR_MONTH 959
%token <Token> KW_SIGNED 960
%token <Token> KW_SUBSTRING 961
%token <Token> KW_ADDDATE 962
%token <Token> KW_MICROSECOND 963
%token <Token> KW_SECOND_MICROSECOND 964
%token <Token> KW_MINUTE_MICROSECOND 965
%token <Token> KW_HOUR_MICROSECOND 966
%token <Token> KW_DAY_MICROSECOND 967
%token <Token> KW_WEEK 968
%token <Token> KW_QUARTER 969
%token <Token> KW_DATE_ADD 970
%token <Token> KW_SUBDATE 971
%token <Token> KW_DATE_SUB 972
%token <Token> KW_TIMESTAMPADD 973
%token <Token> KW_TIMESTAMPDIFF 974
%token <Token> KW_FRAC_SECOND 975
%token <Token> KW_SQL_TSI_FRAC_SECOND 976
%token <Token> KW_SQL_TSI_SECOND 977
%token <Token> KW_SQL_TSI_MINUTE 978
%token <Token> KW_SQL_TSI_HOUR 979
%token <Token> KW_SQL_TSI_DAY 980
%token <Token> KW_SQL_TSI_WEEK 981
%token <Token> KW_SQL_TSI_MONTH 982
%token <Token> KW_SQL_TSI_QUARTER 983
%token <Token> KW_SQL_TSI_YEAR 984
%token <Token> KW_GROUP_CONCAT 985
%token <Token> KW_SEPARATOR 986
%token <Token> KW_NOW 987
%token <Token> KW_INSERT_METHOD 988
%token <Token> KW_SIMPLE 989
%token <Token> KW_QUICK 990
%token <Token> KW_ALGORITHM 991
%token <Token> KW_UNDEFINED 992
%token <Token> KW_TEMPTABLE 993
%token <Token> KW_CASCADED 994
%token <Token> KW_INOUT 995
%token <Token> KW_DETERMINISTIC 996
%token <Token> KW_LANGUAGE 997
%token <Token> KW_SECURITY 998
%token <Token> KW_DEFINER 999
%token <Token> KW_INVOKER 1000
%token <Token> KW_CONDITION 1001
%token <Token> KW_SQLSTATE 1002
%token <Token> KW_ELSEIF 1005
%token <Token> KW_MODIFIES 1010
%token <Token> KW_READS 1012
%token <Token> KW_TRUE 1016
%token <Token> '%' '(' ')' '*' '+' ',' '-' '.' '/' ';' '<' '=' '>' '@' '^'

%nterm <Node> script top_statement block_statement statement function_body plain_statement control_statement
  query parenthesized_query query_with_tail query_operand query_term select_block body_query distinct_opt
  select_hints_opt group_item alias_opt sort_item limit_clause_opt limit_clause locking_clause_opt locking_clause
  table_reference joined_table join_condition alias_clause index_hint insert_statement insert_target insert_source
  values_row update_statement assignment delete_statement delete_table raw_statement transaction_statement
  create_table_statement table_element column_definition table_option column_constraint column_constraint_body
  table_constraint table_constraint_body key_words reference alter_table_statement alter_specification
  create_procedure_statement create_function_statement create_trigger_statement routine_body parameter
  begin_end_block block declare_statement return_statement loop loop_statement if_statement elseif_clause
  case_statement case_stmt_when case_expr case_when case_operand_opt fetch_statement cursor_or_jump_statement
  expr restricted_expr simple_expr primary_expr row_comparison row row_or_query in_operand select_target target_alias
  function_name function_call special_function_call extract_args trim_args group_concat_args cast_type cast_char
  constant object_name qualified_name create_index_statement create_view_statement create_database_statement
  drop_table_statement drop_index_statement drop_view_statement
%nterm <Token> set_quantifier select_option direction_opt limit_value index_hint_verb index_or_key opt_equals
  default_opt charset_name name_opt ignore_opt column_keyword_opt trigger_time trigger_event parameter_mode
  handler_action bare_name_operand comparison_op operator_char quantifier extract_unit
  group_concat_distinct_opt interval_unit timestamp_unit boolean_literal ident parameter_name type_ident alias_word
  dotted_alias nonreserved_keyword type_keyword function_keyword alias_only_keyword index_kind_opt drop_behaviour_opt
  second_part
%nterm <List> select_option_list group_item_list sort_list table_reference_list index_hint_list values_row_list
  assignment_list delete_table_list table_element_list column_constraint_list table_option_list_opt table_option_list
  object_name_list key_columns column_name_list_opt alter_specification_list characteristics_opt characteristic_list
  parameters parameter_list block_statement_list condition_value_list elseif_list_opt elseif_list case_stmt_when_list
  case_when_list timestamp_attribute_list row_values row_values_head in_value_list expr_list select_target_list
  name_list index_column_list
%nterm <ClauseNode> into_clause from_clause where_clause_opt group_having_opt group_by_clause having_clause
  order_by_clause order_by_opt index_hint_scope_opt temporary_opt if_not_exists_opt create_table_query_opt
  index_type_opt column_position_opt constraint_name_opt definer_opt characteristic sql_security_opt sql_security
  condition_value condition_code default_value_opt else_block_opt case_else_opt timestamp_attribute
  group_concat_order_opt group_concat_separator_opt index_column algorithm_opt check_option_opt character_set_opt
  collate_opt if_exists_opt
%nterm <TypeNode> datatype builtin_datatype float_type_word integer_type_word numeric_datatype string_datatype
  temporal_datatype binary_datatype

/* From the loosest to the tightest. What they leave open is settled by shifting. */
%precedence KW_ANY
%left KW_UNION KW_INTERSECT KW_MINUS
/* As the server ranks them. What @v := takes reaches as far as it can. */
%nonassoc T_VALUE
%left KW_OR T_OR_SIGNS
%left KW_XOR
%left KW_AND T_AND_SIGNS
%precedence T_NEGATION
%left '=' '<' '>' T_COMPARE KW_IS
%left KW_NOT KW_BETWEEN KW_IN KW_LIKE KW_REGEXP KW_RLIKE
%nonassoc KW_ESCAPE
%left T_POSTFIX
%left T_OPERATOR
%left '+' '-'
%left '*' '/' '%' KW_DIV KW_MOD
%left '^'
%right T_UMINUS
%left KW_COLLATE
%right T_ASSIGN
%left KW_JOIN KW_CROSS KW_NATURAL KW_FULL KW_INNER
%left KW_LEFT KW_RIGHT

%%

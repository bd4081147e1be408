%skeleton "./lalr-tables.m4"
%require "3.8"
%define lr.type lalr
%define lr.default-reduction consistent
%expect 133
%start sql_start

%token <Token> DECIMAL_NUMBER 261
%token <Token> STRING 262
%token <Token> INTEGER 263
%token <Token> IDENT 264
%token <Token> OPERATOR 265
%token <Token> COMPARISON_OP 266
%token <Token> AT_NAME 275
%token <Token> LABEL 276
%token <Token> STAR_EQUAL 277 "*="
%token <Token> EQUAL_STAR 278 "=*"
%token <Token> DOUBLE_COLON 290 "::"
%token <Token> SEMI_AFTER_BEGIN 291
%token <Token> MERGE_BEFORE_JOIN 292
%token <Token> WITH_BEFORE_CHECK 293
%token <Token> LOCK_BEFORE_TABLE 296
%token <Token> FOREIGN_WITH_COLUMNS 297
%token <Token> CONSTRAINT_WITH_COLUMNS 298
%token <Token> PRIMARY_WITH_COLUMNS 299
%token <Token> UNIQUE_WITH_COLUMNS 300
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
%token <Token> KW_OBJECT 327
%token <Token> KW_FROM 329
%token <Token> KW_GROUP 330
%token <Token> KW_INTO 332
%token <Token> KW_ORDER 333
%token <Token> KW_FETCH 334
%token <Token> KW_DECODE 335
%token <Token> KW_OVER 336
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
%token <Token> KW_EXCEPT 352
%token <Token> KW_MINUS 353
%token <Token> KW_INTERSECT 354
%token <Token> KW_BIT 355
%token <Token> KW_TINYINT 356
%token <Token> KW_SMALLINT 357
%token <Token> KW_INT 360
%token <Token> KW_INTEGER 361
%token <Token> KW_BIGINT 367
%token <Token> KW_FLOAT 368
%token <Token> KW_NUMERIC 372
%token <Token> KW_NUMBER 373
%token <Token> KW_REAL 374
%token <Token> KW_DECIMAL 375
%token <Token> KW_DEC 376
%token <Token> KW_DOUBLE 377
%token <Token> KW_PRECISION 378
%token <Token> KW_CHAR 379
%token <Token> KW_NCHAR 380
%token <Token> KW_CHARACTER 381
%token <Token> KW_VARCHAR 382
%token <Token> KW_VARCHAR2 383
%token <Token> KW_NATIONAL 384
%token <Token> KW_NVARCHAR 385
%token <Token> KW_VARBINARY 387
%token <Token> KW_VARYING 388
%token <Token> KW_TEXT 390
%token <Token> KW_TIME 393
%token <Token> KW_DATE 394
%token <Token> KW_TIMESTAMP 395
%token <Token> KW_YEAR 396
%token <Token> KW_LOCAL 397
%token <Token> KW_ZONE 398
%token <Token> KW_LONG 399
%token <Token> KW_RAW 400
%token <Token> KW_BLOB 401
%token <Token> KW_CLOB 405
%token <Token> KW_NCLOB 406
%token <Token> KW_BFILE 408
%token <Token> KW_BINARY 411
%token <Token> KW_INTERVAL 416
%token <Token> KW_MERGE 418
%token <Token> KW_COMMIT 419
%token <Token> KW_ROLLBACK 420
%token <Token> KW_REVOKE 422
%token <Token> KW_GRANT 423
%token <Token> KW_TRUNCATE 424
%token <Token> KW_DATABASE 425
%token <Token> KW_ALTER 426
%token <Token> KW_RETURN 427
%token <Token> KW_ADD 428
%token <Token> KW_CLOSE 429
%token <Token> KW_CONTINUE 430
%token <Token> KW_BACKUP 431
%token <Token> KW_BREAK 432
%token <Token> KW_BULK 433
%token <Token> KW_DBCC 434
%token <Token> KW_DEALLOCATE 435
%token <Token> KW_DISABLE 437
%token <Token> KW_ENABLE 438
%token <Token> KW_EXEC 439
%token <Token> KW_EXECUTE 440
%token <Token> KW_GOTO 441
%token <Token> KW_KILL 442
%token <Token> KW_OPEN 443
%token <Token> KW_SAVE 444
%token <Token> KW_MOVE 445
%token <Token> KW_PRINT 446
%token <Token> KW_RAISERROR 447
%token <Token> KW_READTEXT 448
%token <Token> KW_RECEIVE 449
%token <Token> KW_RESTORE 451
%token <Token> KW_SEND 452
%token <Token> KW_SETUSER 453
%token <Token> KW_SIGN 455
%token <Token> KW_TRY 456
%token <Token> KW_UPDATETEXT 457
%token <Token> KW_USE 458
%token <Token> KW_WAITFOR 459
%token <Token> KW_WHILE 460
%token <Token> KW_WRITETEXT 461
%token <Token> KW_CATCH 462
%token <Token> KW_GO 463
%token <Token> KW_OPENROWSET 464
%token <Token> KW_COMMENT 469
%token <Token> KW_EXPLAIN 471
%token <Token> KW_LOCK 473
%token <Token> KW_PROCEDURE 477
%token <Token> KW_FUNCTION 478
%token <Token> KW_CONNECT 481
%token <Token> KW_INCLUDE 487
%token <Token> KW_LOOP 490
%token <Token> KW_CHANGE 498
%token <Token> KW_CHECK 499
%token <Token> KW_OPTIMIZE 504
%token <Token> KW_REPLACE 505
%token <Token> KW_TO 512
%token <Token> KW_PRIMARY 513
%token <Token> KW_UNIQUE 514
%token <Token> KW_CONSTRAINT 515
%token <Token> KW_FOREIGN 516
%token <Token> KW_REVERT 517
%token <Token> KW_CHECKPOINT 518
%token <Token> KW_IS 526
%token <Token> KW_IDENTITY 528
%token <Token> KW_DATEADD 529
%token <Token> KW_DATEDIFF 530
%token <Token> KW_DATENAME 531
%token <Token> KW_DATEPART 532
%token <Token> KW_INSERTED 533
%token <Token> KW_DELETED 534
%token <Token> KW_RANK 535
%token <Token> KW_SYSTEM_USER 536
%token <Token> KW_KEY 537
%token <Token> KW_THROW 538
%token <Token> KW_XML 539
%token <Token> KW_ROWS 541
%token <Token> KW_UNKNOWN 542
%token <Token> KW_CHANGETABLE 543
%token <Token> KW_CHANGES 544
%token <Token> KW_UNBOUNDED 545
%token <Token> KW_PRECEDING 546
%token <Token> KW_SERVER 547
%token <Token> KW_NAME 548
%token <Token> KW_TIMEOUT 549
%token <Token> KW_TAKE 550
%token <Token> KW_OWNERSHIP 551
%token <Token> KW_TRACKING 552
%token <Token> KW_DEFINITION 553
%token <Token> KW_DDL 554
%token <Token> KW_STATE 555
%token <Token> KW_CONNECTION 556
%token <Token> KW_NOTIFICATION 557
%token <Token> KW_AUTHENTICATE 558
%token <Token> KW_NOTIFICATIONS 559
%token <Token> KW_SUBSCRIBE 560
%token <Token> KW_COLLECTION 562
%token <Token> KW_BINDING 563
%token <Token> KW_CATALOG 564
%token <Token> KW_SERVICE 565
%token <Token> KW_PERCENTILE_CONT 567
%token <Token> KW_PERCENTILE_DISC 568
%token <Token> KW_WITHIN 569
%token <Token> KW_XMLNAMESPACES 570
%token <Token> KW_RECONFIGURE 450
%token <Token> KW_SHUTDOWN 454
%token <Token> KW_OFFSET 571
%token <Token> KW_PARSE 572
%token <Token> KW_TRY_CAST 574
%token <Token> KW_AT 580
%token <Token> KW_AVG 581
%token <Token> KW_CURSOR 588
%token <Token> KW_DELAY 594
%token <Token> KW_MAX 606
%token <Token> KW_MIN 607
%token <Token> KW_NATURAL 609
%token <Token> KW_OUT 614
%token <Token> KW_REF 620
%token <Token> KW_SQL 628
%token <Token> KW_SUM 633
%token <Token> KW_VIEWS 639
%token <Token> KW_WORK 640
%token <Token> KW_ANY 643
%token <Token> KW_ASC 644
%token <Token> KW_COLUMN 646
%token <Token> KW_CURRENT 648
%token <Token> KW_DEFAULT 649
%token <Token> KW_DESC 650
%token <Token> KW_EXISTS 652
%token <Token> KW_IN 655
%token <Token> KW_LIKE 658
%token <Token> KW_NOWAIT 664
%token <Token> KW_NULL 665
%token <Token> KW_NULLS 666
%token <Token> KW_OF 667
%token <Token> KW_ONLINE 669
%token <Token> KW_OPTION 670
%token <Token> KW_PRIOR 671
%token <Token> KW_PRIVILEGES 672
%token <Token> KW_SYNONYM 682
%token <Token> KW_TRIGGER 683
%token <Token> KW_OPENQUERY 687
%token <Token> KW_LOGIN 688
%token <Token> KW_APPLICATION 689
%token <Token> KW_ASSEMBLY 690
%token <Token> KW_ASYMMETRIC 691
%token <Token> KW_AUTHORIZATION 692
%token <Token> KW_CERTIFICATE 693
%token <Token> KW_CREDENTIAL 694
%token <Token> KW_ENDPOINT 695
%token <Token> KW_FULLTEXT 696
%token <Token> KW_MASTER 697
%token <Token> KW_MESSAGE 698
%token <Token> KW_PARTITION 699
%token <Token> KW_QUEUE 700
%token <Token> KW_ROLE 701
%token <Token> KW_ROUTE 702
%token <Token> KW_SCHEMA 703
%token <Token> KW_SYMMETRIC 704
%token <Token> KW_USER 705
%token <Token> KW_SIGNATURE 706
%token <Token> KW_COUNTER 707
%token <Token> KW_AGGREGATE 708
%token <Token> KW_CONTRACT 709
%token <Token> KW_EVENT 710
%token <Token> KW_TYPE 711
%token <Token> KW_AFTER 714
%token <Token> KW_BITMAP 722
%token <Token> KW_CASCADE 725
%token <Token> KW_CAST 726
%token <Token> KW_COMPUTE 741
%token <Token> KW_CONVERT 745
%token <Token> KW_COUNT 746
%token <Token> KW_DEFERRABLE 755
%token <Token> KW_DEFERRED 756
%token <Token> KW_DISTRIBUTED 761
%token <Token> KW_ESCAPE 765
%token <Token> KW_FAST 778
%token <Token> KW_FORCE 781
%token <Token> KW_GLOBAL 784
%token <Token> KW_HASH 788
%token <Token> KW_INSTEAD 799
%token <Token> KW_KEEP 802
%token <Token> KW_LOB 809
%token <Token> KW_LOG 810
%token <Token> KW_NEXT 835
%token <Token> KW_OFF 861
%token <Token> KW_ONLY 865
%token <Token> KW_PERCENT 883
%token <Token> KW_PLAN 885
%token <Token> KW_READ 895
%token <Token> KW_REFERENCES 900
%token <Token> KW_RETURNING 905
%token <Token> KW_RULE 909
%token <Token> KW_SOME 927
%token <Token> KW_STATISTICS 934
%token <Token> KW_SYSTEM 940
%token <Token> KW_TEMPORARY 944
%token <Token> KW_TRANSACTION 950
%token <Token> KW_USING 964
%token <Token> KW_VALUE 966
%token <Token> KW_TEMP 969
%token <Token> KW_WAIT 970
%token <Token> KW_CROSS 971
%token <Token> KW_COLLECT 972
%token <Token> KW_NO 973
%token <Token> KW_ACTION 974
%token <Token> KW_RESTRICT 975
%token <Token> KW_COLLATE 979
%token <Token> KW_SECOND 980
%token <Token> KW_MINUTE 981
%token <Token> KW_HOUR 982
%token <Token> KW_DAY 983
%token <Token> KW_MONTH 984
%token <Token> KW_TOP 987
%token <Token> KW_LAST 988
%token <Token> KW_FIRST 989
%token <Token> KW_MATCHED 990
%token <Token> KW_TIES 994
%token <Token> KW_OUTPUT 1000
%token <Token> KW_ENCRYPTION 1001
%token <Token> KW_RECOMPILE 1002
%token <Token> KW_REPLICATION 1003
%token <Token> KW_RETURNS 1004
%token <Token> KW_TRAN 1005
%token <Token> KW_FORMAT 1006
%token <Token> KW_PROC 1007
%token <Token> KW_CONCAT 1008
%token <Token> KW_STDEV 1009
%token <Token> KW_STDEVP 1010
%token <Token> KW_VAR 1011
%token <Token> KW_VARP 1012
%token <Token> KW_TEXTIMAGE_ON 1013
%token <Token> KW_INSENSITIVE 1014
%token <Token> KW_SCROLL 1015
%token <Token> KW_RELATIVE 1016
%token <Token> KW_ABSOLUTE 1017
%token <Token> KW_MARK 1018
%token <Token> KW_FORWARD_ONLY 1019
%token <Token> KW_STATIC 1020
%token <Token> KW_KEYSET 1021
%token <Token> KW_DYNAMIC 1022
%token <Token> KW_FAST_FORWARD 1023
%token <Token> KW_READ_ONLY 1024
%token <Token> KW_SCROLL_LOCKS 1025
%token <Token> KW_OPTIMISTIC 1026
%token <Token> KW_TYPE_WARNING 1027
%token <Token> KW_ROWGUIDCOL 1028
%token <Token> KW_NOCHECK 1029
%token <Token> KW_CLUSTERED 1030
%token <Token> KW_NONCLUSTERED 1031
%token <Token> KW_REMOTE 1032
%token <Token> KW_ROLLUP 1033
%token <Token> KW_CUBE 1034
%token <Token> KW_MAXDOP 1035
%token <Token> KW_ROBUST 1036
%token <Token> KW_KEEPFIXED 1037
%token <Token> KW_EXPAND 1038
%token <Token> KW_CONTAINS 1039
%token <Token> KW_CONTAINSTABLE 1040
%token <Token> KW_FREETEXT 1041
%token <Token> KW_FREETEXTTABLE 1042
%token <Token> KW_LANGUAGE 1043
%token <Token> KW_MAXRECURSION 1044
%token <Token> KW_CONTROL 1045
%token <Token> KW_PIVOT 1046
%token <Token> KW_UNPIVOT 1047
%token <Token> KW_BROWSE 1048
%token <Token> KW_AUTO 1049
%token <Token> KW_EXPLICIT 1050
%token <Token> KW_PATH 1051
%token <Token> KW_BASE64 1052
%token <Token> KW_ROOT 1053
%token <Token> KW_XMLDATA 1054
%token <Token> KW_XMLSCHEMA 1055
%token <Token> KW_ELEMENTS 1056
%token <Token> KW_XSINIL 1057
%token <Token> KW_ABSENT 1058
%token <Token> KW_OPENDATASOURCE 1059
%token <Token> KW_FORMATFILE 1060
%token <Token> KW_SINGLE_BLOB 1061
%token <Token> KW_SINGLE_CLOB 1062
%token <Token> KW_SINGLE_NCLOB 1063
%token <Token> KW_OPENXML 1064
%token <Token> KW_EXIST 1065
%token <Token> KW_QUERY 1066
%token <Token> KW_MODIFY 1067
%token <Token> KW_NODES 1068
%token <Token> KW_APPLY 1069
%token <Token> KW_SCHEMABINDING 1070
%token <Token> KW_INPUT 1071
%token <Token> KW_CALLED 1072
%token <Token> KW_FILLFACTOR 1073
%token <Token> KW_CONVERSATION 1074
%token <Token> KW_CLEANUP 1075
%token <Token> KW_DESCRIPTION 1076
%token <Token> KW_DIALOG 1077
%token <Token> KW_RELATED_CONVERSATION 1078
%token <Token> KW_RELATED_CONVERSATION_GROUP 1079
%token <Token> KW_LIFETIME 1080
%token <Token> KW_TABLESAMPLE 1081
%token <Token> KW_REPEATABLE 1082
%token <Token> KW_PERSISTED 1083
%token <Token> KW_UNSIGNED 1084
%token <Token> KW_EXTERNAL 1085
%token <Token> KW_TARGET 1086
%token <Token> KW_SOURCE 1087
%token <Token> KW_READONLY 1088
%token <Token> KW_GEOMETRY 1089
%token <Token> KW_GEOGRAPHY 1090
%token <Token> KW_HIERARCHYID 1091
%token <Token> KW_GROUPING 1092
%token <Token> KW_SETS 1093
%token <Token> KW_SPARSE 1094
%token <Token> KW_HOLDLOCK 1095
%token <Token> KW_FILESTREAM_ON 1112
%token <Token> SV_CONNECTIONS 1147
%token <Token> SV_CPU_BUSY 1148
%token <Token> SV_DATEFIRST 1150
%token <Token> SV_DBTS 1151
%token <Token> SV_ERROR 1152
%token <Token> SV_FETCH_STATUS 1153
%token <Token> SV_IDLE 1154
%token <Token> SV_IO_BUSY 1155
%token <Token> SV_LANGID 1156
%token <Token> SV_LANGUAGE 1157
%token <Token> SV_LOCK_TIMEOUT 1158
%token <Token> SV_MAX_CONNECTIONS 1159
%token <Token> SV_MAX_PRECISION 1160
%token <Token> SV_NESTLEVEL 1161
%token <Token> SV_OPTIONS 1162
%token <Token> SV_PACK_RECEIVED 1163
%token <Token> SV_PACK_SENT 1164
%token <Token> SV_PACKET_ERRORS 1165
%token <Token> SV_PROCID 1166
%token <Token> SV_REMSERVER 1167
%token <Token> SV_ROWCOUNT 1168
%token <Token> SV_SERVERNAME 1169
%token <Token> SV_SERVICENAME 1170
%token <Token> SV_SPID 1171
%token <Token> KW_TEXTSIZE 1172
%token <Token> SV_TIMETICKS 1173
%token <Token> SV_TOTAL_ERRORS 1174
%token <Token> SV_TOTAL_READ 1175
%token <Token> SV_TOTAL_WRITE 1176
%token <Token> SV_TRANCOUNT 1177
%token <Token> SV_VERSION 1178
%token <Token> SV_IDENTITY 1179
%token <Token> KW_ERROR 1180

%token <Token> '%' '&' '(' ')' '*' '+' ',' '-' '.' '/' ';' '<' '=' '>' '^' '{' '|' '}' '~'
%nterm <Node> xml_namespaces add_columns_clause add_constraints_clause alter_column_clause alter_index_stmt alter_table_stmt arith_expr
  begin_dialog_stmt begin_tran_stmt block_stmt break_stmt builtin_function_call bulk_insert_option bulk_insert_stmt
  bulk_option case_expr case_operand_opt changetable_table character_type character_type_name close_cursor_stmt
  collate_clause_opt column_alias column_change_opt column_constraint column_constraint_body column_def commit_stmt
  common_table_expr common_xml_directive compute_clause compute_spec constraint_index_options constraint_state_clause
  continue_stmt convert_type create_function_stmt create_index_stmt create_procedure_stmt create_statistics_stmt
  create_table_of_stmt create_table_stmt create_trigger_stmt create_type_stmt create_view_stmt cursor_definition
  datatype_family deallocate_stmt declare_stmt declare_var delete_stmt dialog dialog_with_options distinct_opt
  dml_target_object drop_clause drop_column_item drop_error_stmt drop_function_stmt drop_index_item drop_index_option
  drop_index_stmt drop_object_stmt drop_procedure_stmt drop_table_stmt drop_trigger_stmt drop_type_stmt drop_view_stmt
  element elements_directive enable_disable_trigger_stmt end_conversation_stmt exec_call exec_module_call exec_number
  exec_param exec_param_value exec_status_call execute_as_stmt execute_stmt explicit_directive explicit_mode expr
  extract_source_opt fetch_into_opt fetch_stmt for_clause for_clause_opt for_xml_mode foreign_key fulltext_columns
  fulltext_table function_body function_call function_name function_result go_stmt goto_stmt grant_stmt group_by_item
  grouping_element grouping_sets_spec if_stmt in_item in_source index_include_clause index_on_clause index_option
  index_option_list index_target index_where_clause index_with_clause index_with_item insert_source insert_stmt
  insert_target integer_type join_qualification joined_table key_storage_opt label_stmt language_term length_opt literal
  lob_type long_type loose_stmt member_call_chain merge_matched merge_not_matched merge_stmt merge_target
  merge_target_name merge_when misc_ddl_stmt named_type nullability_opt number_literal numbered_procedure numeric_type
  object_name object_permission object_privileges offset_fetch_opt on_delete_clause on_filegroup_clause on_filegroup_opt
  on_update_clause open_cursor_stmt opendatasource_prefix openrowset_table openxml_table optimize_for_item
  option_clause_opt order_by_item output_clause_opt output_into_clause output_item over_clause_opt parameter_decl
  parameter_options_opt paren_query path_directive path_mode permission pivot_clause pivot_table precision_opt
  primary_expr print_stmt procedure_name qualified_object_name query_body query_expr query_hint query_stmt query_target
  raiserror_stmt raw_auto_directive raw_or_auto receive_stmt referential_action referential_actions
  restricted_expr return_stmt returning_clause_opt revert_stmt rollback_stmt rollup_cube_spec
  routine routine_stmt routine_with_opt row_predicate row_source rowset rowset_file rowset_provider rowset_target
  save_tran_stmt schema_declaration_item select_block select_item send_stmt set_clause set_stmt sorted_column
  spatial_type sql_start statement_privileges stmt stmt_item table_alias table_alias_clause table_alteration
  table_constraint table_constraint_body table_constraint_kind table_hint table_object_ref table_ref table_source
  tablesample_clause throw_stmt timestamp_type top_clause_opt top_n top_stmt top_value trigger_state_clause
  truncate_table_stmt try_catch_stmt unpivot_clause update_call update_condition update_operand update_statistics_stmt
  update_stmt update_test updatetext_stmt use_stmt values_row view_attribute_clause_opt view_query waitfor_stmt
  when_clause while_stmt window_frame_opt with_delete_stmt with_insert_stmt with_merge_stmt with_query with_query_stmt
  with_update_stmt within_group_over writetext_stmt xml_columns xml_schema xml_schema_directive xml_type
  xmldata_directive index_hint
%nterm <Token> alias_ident alias_name_keyword alter_object_kind as_opt base_name_keyword begin_semicolon_opt
  begin_tran_name_opt bulk_opt clustered_opt column_name comma_opt comparison_op compute_function conversation_opt
  create_object_kind create_or_alter cube_or_rollup cursor_concurrency_opt cursor_name cursor_name_keyword cursor_ref
  cursor_scope_opt cursor_scroll_opt cursor_type_opt datatype_name_keyword decimal_literal distributed_opt
  dotted_alias_name drop_object_kind enable_or_disable exec_keyword exec_param_option_opt exec_principal_kind
  exec_string_part execute_as_context extract_field first_next frame_between frame_bound frame_start frame_unit
  function_name_keyword ident ident_keyword ident_or_variable index_kind_opt integer_literal into_opt join_hint
  join_type join_words keyword_name_part lock_hint_keyword member_ident member_name_keyword name_part number_or_variable
  on_off operator_char outer_opt output_keyword procedure_keyword quantifier related_conversation_keyword row_number
  rows_word sample_unit set_all_opt set_assign_op single_blob_word sort_direction_opt string_literal string_or_variable
  system_variable text_data text_position tran_keyword tran_name_ident tran_name_opt tran_word_opt trigger_event
  type_name_ident type_name_keyword type_warning_opt view_attribute waitfor_value window_frame_extent xml_method_word
  xml_row_pattern repeatable_clause_opt
%nterm <List> added_column_list arg_list bulk_insert_option_list bulk_option_list bulk_order_column_list
  column_constraint_list column_def_list column_name_list column_ref_list compute_aggregate_list compute_spec_list
  cte_list database_event_list database_trigger_option_list declare_var_list drop_column_list drop_index_item_list
  drop_index_option_list exec_param_list exec_param_list_opt exec_string_list explicit_directive_list expr_list
  fulltext_arguments fulltext_search fulltext_table_arguments group_by_item_list grouping_element_list in_item_list
  index_column_list index_with_item_list merge_when_list multi_expr_list name_part_list name_seq object_name_list
  object_permission_list optimize_for_list order_by_item_list output_item_list parameter_list paren_column_ref_list
  paren_column_ref_list_opt path_directive_list permission_list query_hint_list raw_auto_directive_list
  reference_details routine_option_list schema_declaration_list select_item_list select_items set_clause_list
  sorted_column_list stmt_items table_constraint_list table_element_list table_hint_list table_ref_list
  trigger_event_list type_list values_row_list view_attribute_list when_clause_list hint_list_from_index
%nterm <ClauseNode> bulk_order_column check_option_opt compute_aggregate cursor_scroll_options database_event
  database_trigger_option database_trigger_with_opt else_clause_opt exec_module fetch_direction for_or_after
  for_replication_opt from_clause_opt grant_on_clause grant_option_clause group_by_clause group_having_opt index_column
  into_clause_opt merge_matched_action merge_not_matched_action not_for_replication_opt nulls_order_opt on_contract_opt
  order_by_clause order_by_clause_opt procedure_options routine_option temporary_opt textimage_on_opt
  trigger_action_time trigger_target trigger_with_append_opt trigger_with_opt varying_size_opt wait_option_opt
  where_clause_opt xml_index_using_opt
%nterm <TypeNode> datatype type_list_item

/* Weak to strong. Words that are also names: where one of them could begin a
   name or go on with what surrounds it, it goes on with what surrounds it. */
%precedence KW_OUTPUT KW_PIVOT KW_UNPIVOT
%precedence KW_INCLUDE KW_OUT KW_PERSISTED KW_READONLY KW_THEN KW_IDENTITY KW_UNIQUE UNIQUE_WITH_COLUMNS
%precedence KW_JOIN KW_FULL KW_OUTER KW_INNER KW_CROSS KW_NATURAL KW_LOOP
%precedence NO_ALIAS

/* Expressions. */
%left KW_OR
%left KW_AND
%right KW_NOT
%right '='
%nonassoc '<' '>'
%nonassoc KW_LIKE
%nonassoc KW_ESCAPE KW_CONCAT
%nonassoc KW_IN KW_BETWEEN
%precedence POSTFIX_OPERATOR
%left COMPARISON_OP OPERATOR "*=" "=*"
%left KW_IS
%left '+' '-'
%left '*' '/' '%'
%left '^' '|' '&'
%left KW_AT KW_COLLATE
%precedence UNARY

/* Set operations group from the left; a join without a condition is closed by
   the next join word. */
%left KW_UNION KW_INTERSECT KW_EXCEPT KW_MINUS
%precedence KW_LEFT KW_RIGHT
%precedence CLOSED_JOIN

%%

%skeleton "./lalr-tables.m4"
%require "3.8"
%define lr.type lalr
%define lr.default-reduction consistent
%expect 0
%start mdx_input

%token <Token> DECIMAL 261
%token <Token> STRING 262
%token <Token> INTEGER 263
%token <Token> IDENTIFIER 264
%token <Token> BRACKETED_NAME 282
%token <Token> CONCAT 283
%token <Token> KEY_BRACKETED 285
%token <Token> KEY_NAME 286
%token <Token> NOT_EQUAL 290
%token <Token> NOT_GREATER 291
%token <Token> NOT_LESS 292
%token <Token> GREATER_EQUAL 293
%token <Token> LESS_EQUAL 294
%token <Token> KW_SELECT 301
%token <Token> KW_CREATE 307
%token <Token> KW_WITH 311
%token <Token> KW_END 313
%token <Token> KW_CASE 316
%token <Token> KW_WHERE 317
%token <Token> KW_AND 319
%token <Token> KW_OR 320
%token <Token> KW_NOT 321
%token <Token> KW_WHEN 322
%token <Token> KW_ON 323
%token <Token> KW_SET 325
%token <Token> KW_FROM 329
%token <Token> KW_GROUP 330
%token <Token> KW_ORDER 333
%token <Token> KW_EXTRACT 337
%token <Token> KW_DISTINCT 338
%token <Token> KW_AS 341
%token <Token> KW_UNION 342
%token <Token> KW_THEN 348
%token <Token> KW_ELSE 349
%token <Token> KW_EXCEPT 352
%token <Token> KW_INTERSECT 354
%token <Token> KW_RETURN 427
%token <Token> KW_CALL 468
%token <Token> KW_DRILLTHROUGH 521
%token <Token> KW_SCOPE 524
%token <Token> KW_IS 526
%token <Token> KW_ADDCALCULATEDMEMBERS 531
%token <Token> KW_AGGREGATE 533
%token <Token> KW_ALLMEMBERS 534
%token <Token> KW_ANCESTOR 535
%token <Token> KW_ANCESTORS 536
%token <Token> KW_ASCENDANTS 538
%token <Token> KW_AXIS 540
%token <Token> KW_BOTTOMCOUNT 545
%token <Token> KW_BOTTOMPERCENT 546
%token <Token> KW_BOTTOMSUM 547
%token <Token> KW_CALCULATIONCURRENTPASS 549
%token <Token> KW_CALCULATIONPASSVALUE 550
%token <Token> KW_CELL 552
%token <Token> KW_CHAPTERS 554
%token <Token> KW_CHILDREN 555
%token <Token> KW_CLOSINGPERIOD 556
%token <Token> KW_COALESCEEMPTY 557
%token <Token> KW_COLUMNS 559
%token <Token> KW_CORRELATION 560
%token <Token> KW_COUNT 561
%token <Token> KW_COUSIN 562
%token <Token> KW_COVARIANCE 563
%token <Token> KW_COVARIANCEN 564
%token <Token> KW_CROSSJOIN 567
%token <Token> KW_CUBE 568
%token <Token> KW_CURRENT 569
%token <Token> KW_CURRENTCUBE 570
%token <Token> KW_CURRENTMEMBER 571
%token <Token> KW_DEFAULT_MEMBER 572
%token <Token> KW_DEFAULTMEMBER 573
%token <Token> KW_DESCENDANTS 575
%token <Token> KW_DIMENSION 577
%token <Token> KW_DISTINCTCOUNT 579
%token <Token> KW_DRILLDOWNLEVEL 580
%token <Token> KW_DRILLDOWNLEVELBOTTOM 581
%token <Token> KW_DRILLDOWNLEVELTOP 582
%token <Token> KW_DRILLDOWNMEMBER 583
%token <Token> KW_DRILLDOWNMEMBERBOTTOM 584
%token <Token> KW_DRILLDOWNMEMBERTOP 585
%token <Token> KW_DRILLUPLEVEL 586
%token <Token> KW_DRILLUPMEMBER 587
%token <Token> KW_EMPTY 588
%token <Token> KW_ERROR 589
%token <Token> KW_FILTER 592
%token <Token> KW_FIRSTCHILD 593
%token <Token> KW_FIRSTSIBLING 594
%token <Token> KW_GENERATE 595
%token <Token> KW_GROUPING 597
%token <Token> KW_HEAD 598
%token <Token> KW_HIDDEN 599
%token <Token> KW_HIERARCHIZE 600
%token <Token> KW_IIF 603
%token <Token> KW_ISANCESTOR 605
%token <Token> KW_ISEMPTY 606
%token <Token> KW_ISGENERATION 607
%token <Token> KW_ISLEAF 608
%token <Token> KW_ISSIBLING 609
%token <Token> KW_ITEM 610
%token <Token> KW_LAG 611
%token <Token> KW_LASTCHILD 612
%token <Token> KW_LASTPERIODS 613
%token <Token> KW_LASTSIBLING 614
%token <Token> KW_LEAD 615
%token <Token> KW_LEAVES 616
%token <Token> KW_LEVEL 617
%token <Token> KW_LEVELS 618
%token <Token> KW_LINKMEMBER 619
%token <Token> KW_LINREGINTERCEPT 620
%token <Token> KW_LINREGPOINT 621
%token <Token> KW_LINREGR2 622
%token <Token> KW_LINREGSLOPE 623
%token <Token> KW_LINREGVARIANCE 624
%token <Token> KW_LOOKUPCUBE 625
%token <Token> KW_MAX 626
%token <Token> KW_MEASURE 627
%token <Token> KW_MEDIAN 628
%token <Token> KW_MEMBER 629
%token <Token> KW_MEMBERS 630
%token <Token> KW_MEMBERTOSTR 631
%token <Token> KW_MIN 632
%token <Token> KW_MTD 633
%token <Token> KW_NAME 634
%token <Token> KW_NAMETOSET 635
%token <Token> KW_NEXTMEMBER 637
%token <Token> KW_NO_PROPERTIES 639
%token <Token> KW_NON 640
%token <Token> KW_NONEMPTYCROSSJOIN 641
%token <Token> KW_NOT_RELATED_TO_FACTS 642
%token <Token> KW_NULL 643
%token <Token> KW_OPENINGPERIOD 644
%token <Token> KW_PAGES 645
%token <Token> KW_PARALLELPERIOD 646
%token <Token> KW_PARENT 647
%token <Token> KW_PERIODSTODATE 649
%token <Token> KW_PREDICT 651
%token <Token> KW_PREVMEMBER 652
%token <Token> KW_PROPERTIES 653
%token <Token> KW_QTD 655
%token <Token> KW_RANK 656
%token <Token> KW_ROLLUPCHILDREN 659
%token <Token> KW_ROOT 660
%token <Token> KW_ROWS 661
%token <Token> KW_SECTIONS 662
%token <Token> KW_SESSION 667
%token <Token> KW_SETTOARRAY 668
%token <Token> KW_SETTOSTR 669
%token <Token> KW_STDDEV 670
%token <Token> KW_STDDEVP 671
%token <Token> KW_STDEV 672
%token <Token> KW_STDEVP 673
%token <Token> KW_STRIPCALCULATEDMEMBERS 675
%token <Token> KW_STRTOMEMBER 676
%token <Token> KW_STRTOSET 677
%token <Token> KW_STRTOTUPLE 678
%token <Token> KW_STRTOVALUE 680
%token <Token> KW_SUBSET 681
%token <Token> KW_SUM 682
%token <Token> KW_TAIL 683
%token <Token> KW_THIS 684
%token <Token> KW_TOGGLEDRILLSTATE 685
%token <Token> KW_TOPCOUNT 686
%token <Token> KW_TOPPERCENT 687
%token <Token> KW_TOPSUM 688
%token <Token> KW_TUPLETOSTR 692
%token <Token> KW_UNIQUENAME 694
%token <Token> KW_USERNAME 698
%token <Token> KW_VALIDMEASURE 699
%token <Token> KW_VALUE 700
%token <Token> KW_VAR 701
%token <Token> KW_VARIANCE 702
%token <Token> KW_VARIANCEP 703
%token <Token> KW_VARP 704
%token <Token> KW_VISUAL 705
%token <Token> KW_VISUALTOTALS 706
%token <Token> KW_WTD 707
%token <Token> KW_XOR 708
%token <Token> KW_YTD 709
%token <Token> KW_CALCULATED 711
%token <Token> KW_SCOPE_ISOLATION 712
%token <Token> KW_SUBCUBE 713
%token <Token> KW_CAST 714
%token <Token> KW_IN 715
%token <Token> KW_MATCHES 716
%token <Token> '(' ')' '*' '+' ',' '-' '.' '/' ':' ';' '<' '=' '>' '{' '}'

%nterm <Node> statement procedure_call scope_statement scope_item create_member create_subcube select_statement
  definition member_definition calc_property axis non_empty_opt dimension_properties_opt from_source where_clause_opt
  drillthrough_statement return_item create_session_cube measure dimension dimension_content_opt level level_content_opt
  group group_member member default_member range_expression expression conjunction negation comparison sum term
  signed_primary primary case_expression case_operand_opt when_clause else_opt later_item qualified_name name_segment
  plain_segment bracketed_segment key_segment cube_name
%nterm <List> scope_body with_clause_opt definition_list axis_list_opt axis_list return_clause_opt return_item_list
  cube_content measure_list dimension_list dimension_items level_list group_list group_member_list member_list when_list
  expression_list_opt expression_list
%nterm <Token> plain_name

%%

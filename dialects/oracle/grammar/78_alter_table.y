/* ALTER TABLE. */

%nterm <Node> alter_table_statement alter_table_property column_clause constraint_clause drop_index_option_opt
  enable_disable_clause_opt enable_disable_clause enable_disable_item enable_disable_constraint switched_primary_key;
%nterm <List> alter_table_property_list column_clause_list enable_disable_item_list;
%nterm <Token> validate_opt table_property_word;

/* Behind a key, DISABLE reads as its state. Only the last rule looks far enough to see DISABLE PRIMARY KEY. */
alter_table_statement:
    KW_ALTER KW_TABLE object_name alter_table_property_list enable_disable_clause_opt
      { $$ = MakeOracleAlterTable(p, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_TABLE object_name column_clause_list enable_disable_clause_opt
      { $$ = MakeOracleAlterTable(p, $1, $2, $3, $4, $5); }
  | KW_ALTER KW_TABLE object_name constraint_clause enable_disable_clause_opt
      { $$ = MakeOracleAlterTable(p, $1, $2, $3, p.MakeList($4), $5); }
  | KW_ALTER KW_TABLE object_name enable_disable_clause
      { $$ = MakeOracleAlterTable(p, $1, $2, $3, nullptr, $4); }
  | KW_ALTER KW_TABLE object_name KW_ADD KW_CONSTRAINT simple_name key_constraint_body switched_primary_key
      { $$ = MakeOracleAlterTable(p, $1, $2, $3, p.MakeList(AddKey(p, $4, NameConstraint($7, $5, $6))), $8); }
  ;

/* --- Properties of the table --- */

alter_table_property_list:
    alter_table_property                            { $$ = p.MakeList($1); }
  | alter_table_property_list alter_table_property  { $$ = p.Append($1, $2); }
  ;

alter_table_property:
    physical_attribute           { $$ = AddAlterClause(MakeAlteration(p, akPhysicalAttribute, nullptr), $1); }
  | logging_clause               { $$ = AddAlterClause(MakeAlteration(p, akLogging, nullptr), $1); }
  | table_property_word          { $$ = MakeAlteration(p, akTableProperty, nullptr, $1); }
  | KW_PARALLEL integer_literal  { $$ = MakeAlteration(p, akTableProperty, nullptr, $1, $2); }
  | KW_RENAME KW_TO identifier   { $$ = NameAlteration(MakeAlteration(p, akTableProperty, nullptr, $1, $2), $3); }
  ;

table_property_word:
    KW_CACHE
  | KW_NOCACHE
  | KW_MONITORING
  | KW_NOMONITORING
  | KW_PARALLEL
  | KW_NOPARALLEL
  ;

/* --- Columns --- */

column_clause_list:
    column_clause                     { $$ = p.MakeList($1); }
  | column_clause_list column_clause  { $$ = p.Append($1, $2); }
  ;

column_clause:
    KW_ADD '(' relational_property_list ')'
      { $$ = MakeAlteration(p, akAddColumns, Enclose($2, $3, $4), $1); }
  | KW_ADD column_definition
      { $$ = MakeAlteration(p, akAddColumns, p.MakeList($2), $1); }
  | KW_MODIFY '(' relational_property_list ')'
      { $$ = MakeAlteration(p, akModifyColumns, Enclose($2, $3, $4), $1); }
  | KW_MODIFY column_definition
      { $$ = MakeAlteration(p, akModifyColumns, p.MakeList($2), $1); }
  | KW_SET KW_UNUSED KW_COLUMN identifier drop_column_options
      { $$ = AddLastWords(MakeAlteration(p, akSetUnusedColumns, p.MakeList($4), $1, $2, $3), p.LastToken()); }
  | KW_SET KW_UNUSED '(' object_name_list ')' drop_column_options
      { $$ = AddLastWords(MakeAlteration(p, akSetUnusedColumns, Enclose($3, $4, $5), $1, $2), p.LastToken()); }
  | KW_DROP KW_COLUMN identifier drop_column_options checkpoint_opt
      { $$ = AddLastWords(MakeAlteration(p, akDropColumns, p.MakeList($3), $1, $2), p.LastToken()); }
  | KW_DROP '(' object_name_list ')' drop_column_options checkpoint_opt
      { $$ = AddLastWords(MakeAlteration(p, akDropColumns, Enclose($2, $3, $4), $1), p.LastToken()); }
  | KW_DROP KW_UNUSED KW_COLUMNS checkpoint_opt
      { $$ = AddLastWords(MakeAlteration(p, akDropUnusedColumns, nullptr, $1, $2, $3), p.LastToken()); }
  | KW_DROP KW_COLUMNS KW_CONTINUE checkpoint_opt
      { $$ = AddLastWords(MakeAlteration(p, akDropColumnsContinue, nullptr, $1, $2, $3), p.LastToken()); }
  | KW_RENAME KW_COLUMN identifier KW_TO identifier
      { $$ = AddRenaming(MakeAlteration(p, akRenameColumn, nullptr, $1, $2), $3, $4, $5); }
  ;

drop_column_options:
    KW_CASCADE KW_CONSTRAINTS
  | KW_INVALIDATE
  | KW_CASCADE KW_CONSTRAINTS KW_INVALIDATE
  | KW_INVALIDATE KW_CASCADE KW_CONSTRAINTS
  | %empty
  ;

checkpoint_opt:
    KW_CHECKPOINT integer_literal
  | %empty
  ;

/* --- Constraints --- */

constraint_clause:
    KW_ADD inline_constraint_nostate_list
      { $$ = MakeAlteration(p, akAddConstraints, $2, $1); }
  | KW_ADD key_constraint
      { $$ = AddKey(p, $1, $2); }
  | KW_MODIFY KW_CONSTRAINT identifier
      { $$ = NameAlteration(MakeAlteration(p, akModifyConstraint, nullptr, $1, $2), $3); }
  | KW_MODIFY KW_CONSTRAINT identifier constraint_state
      { $$ = AddAlterClause(NameAlteration(MakeAlteration(p, akModifyConstraint, nullptr, $1, $2), $3), $4); }
  | KW_RENAME KW_CONSTRAINT identifier KW_TO identifier
      { $$ = AddRenaming(MakeAlteration(p, akRenameConstraint, nullptr, $1, $2), $3, $4, $5); }
  | KW_DROP KW_PRIMARY KW_KEY drop_index_option_opt
      { $$ = AddAlterClause(MakeAlteration(p, akDropPrimaryKey, nullptr, $1, $2, $3), $4); }
  | KW_DROP KW_UNIQUE '(' object_name_list ')' drop_index_option_opt
      { $$ = AddAlterClause(MakeAlteration(p, akDropUnique, Enclose($3, $4, $5), $1, $2), $6); }
  | KW_DROP KW_CONSTRAINT identifier
      { $$ = DropConstraint(p, $1, $2, $3); }
  | KW_DROP KW_CONSTRAINT identifier KW_CASCADE
      { $$ = AddLastWords(DropConstraint(p, $1, $2, $3), $4); }
  ;

drop_index_option_opt:
    KW_CASCADE                   { $$ = Element<_TOracleCascade_keepdropIndex>(p, {$1}); }
  | KW_CASCADE KW_KEEP KW_INDEX  { $$ = Element<_TOracleCascade_keepdropIndex>(p, {$1, $2, {}, $3}); }
  | KW_CASCADE KW_DROP KW_INDEX  { $$ = Element<_TOracleCascade_keepdropIndex>(p, {$1, {}, $2, $3}); }
  | KW_KEEP KW_INDEX             { $$ = Element<_TOracleCascade_keepdropIndex>(p, {{}, $1, {}, $2}); }
  | KW_DROP KW_INDEX             { $$ = Element<_TOracleCascade_keepdropIndex>(p, {{}, {}, $1, $2}); }
  | %empty
  ;

/* --- ENABLE and DISABLE --- */

enable_disable_clause_opt:
    enable_disable_clause
  | %empty
  ;

enable_disable_clause:
    enable_disable_item_list  { $$ = Element(p, &_TOracleEnable_disable_clause::ItemList, $1); }
  ;

enable_disable_item_list:
    enable_disable_item                           { $$ = p.MakeList($1); }
  | enable_disable_item_list enable_disable_item  { $$ = p.Append($1, $2); }
  ;

enable_disable_item:
    enable_disable                     { $$ = MakeSwitch(p, $1, nullptr); }
  | enable_disable KW_VALIDATE         { $$ = MakeSwitch(p, $1, $2); }
  | enable_disable KW_NOVALIDATE       { $$ = MakeSwitch(p, $1, $2); }
  | enable_disable KW_TABLE KW_LOCK    { $$ = Element<_TOracleEnable_disable_clause_item>(p, {$1, $2, $3}); }
  | enable_disable KW_ALL KW_TRIGGERS  { $$ = Element<_TOracleEnable_disable_clause_item>(p, {$1, {}, {}, $2, $3}); }
  | enable_disable_constraint using_index_clause_opt exceptions_clause_opt drop_index_option_opt
      { $$ = Fill($1, &_TOracleEnable_disable_clause_item::UsingIndexClause, {$2, $3, $4}); }
  ;

enable_disable_constraint:
    enable_disable validate_opt KW_UNIQUE '(' identifier_list ')'
      { $$ = Fill(MakeSwitch(p, $1, $2), &_TOracleEnable_disable_clause_item::UniqueToken, {$3, $4, $5, $6}); }
  | enable_disable validate_opt KW_PRIMARY KW_KEY
      { $$ = Fill(MakeSwitch(p, $1, $2), &_TOracleEnable_disable_clause_item::PrimaryToken, {$3, $4}); }
  | enable_disable validate_opt KW_CONSTRAINT identifier
      { $$ = Fill(MakeSwitch(p, $1, $2), &_TOracleEnable_disable_clause_item::ConstraintToken, {$3, $4}); }
  ;

switched_primary_key:
    enable_disable KW_PRIMARY KW_KEY using_index_clause_opt exceptions_clause_opt drop_index_option_opt
      { $$ = SwitchPrimaryKey(p, $1, {$2, $3, {}, {}, $4, $5, $6}); }
  ;

validate_opt:
    KW_VALIDATE
  | KW_NOVALIDATE
  | %empty
  ;

/* Collection and record types. */

%nterm <Node> type_declaration stored_type table_type varray_type opt_index_by field;
%nterm <List> field_list;
%nterm <TypeNode> key_type;
%nterm <ClauseNode> opt_oid_clause;

type_declaration:
    KW_TYPE type_name is_or_as table_type   { $$ = NameType($4, $1, $2, nullptr, $3); }
  | KW_TYPE type_name is_or_as varray_type  { $$ = NameType($4, $1, $2, nullptr, $3); }
  | KW_TYPE type_name KW_IS KW_RECORD '(' field_list ')'
      { $$ = NameType(MakeRecordType(p, $4, $5, $6, $7), $1, $2, nullptr, $3); }
  ;

/* Behind CREATE. */
stored_type:
    object_type
  | type_body
  | KW_TYPE type_name
      { $$ = NameType(p.NewStatement<TLzPlsql_CreateType>(), $1, $2); }
  | KW_TYPE type_name opt_oid_clause is_or_as table_type   { $$ = NameType($5, $1, $2, $3, $4); }
  | KW_TYPE type_name opt_oid_clause is_or_as varray_type  { $$ = NameType($5, $1, $2, $3, $4); }
  ;

opt_oid_clause:
    KW_OID STR_LIT  { $$ = MakeSlots(p, $1, $2); }
  | %empty
  ;

table_type:
    KW_TABLE KW_OF type_spec opt_not_null opt_index_by  { $$ = MakeTableType(p, $1, $2, $3, $4, $5); }
  ;

opt_index_by:
    KW_INDEX KW_BY key_type  { $$ = MakeIndexBy(p, $1, $2, $3); }
  | %empty
  ;

key_type:
    return_type
  | KW_BINARY_INTEGER            { $$ = BuiltInType(p, dtPlsInteger, $1); }
  | KW_PLS_INTEGER               { $$ = BuiltInType(p, dtPlsInteger, $1); }
  | KW_VARCHAR2 '(' INT_LIT ')'  { $$ = BuiltInType(p, dtVarChar2, $1); }
  | KW_VARCHAR '(' INT_LIT ')'   { $$ = BuiltInType(p, dtVarChar, $1); }
  | KW_STRING '(' INT_LIT ')'    { $$ = BuiltInType(p, dtVarChar, $1); }
  ;

varray_type:
    KW_VARRAY '(' INT_LIT ')' KW_OF type_spec opt_not_null
      { $$ = MakeVarrayType(p, afVarray, $3, $6, $7, {$1, $2, $4, $5}); }
  | KW_VARYING KW_ARRAY '(' INT_LIT ')' KW_OF type_spec opt_not_null
      { $$ = MakeVarrayType(p, afVaryingArray, $4, $7, $8, {$1, $2, $3, $5, $6}); }
  ;

field_list:
    field                 { $$ = p.MakeList($1); }
  | field_list ',' field  { $$ = p.Append($1, $3, $2); }
  ;

field:
    field_name type_spec opt_not_null opt_initializer  { $$ = MakeField(p, $1, $2, $3, $4); }
  ;

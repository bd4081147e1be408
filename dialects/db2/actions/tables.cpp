/*
 * Builds the DB2 parts of CREATE TABLE, ALTER TABLE and CREATE VIEW, along with large object
 * types. The Make functions create clause nodes, and the Add functions and Materialize store them
 * in a statement that already exists. Several functions read words straight from the rule being
 * reduced, through p.FirstTokenOf(1) and p.LastToken(), so they depend on being called for the
 * rule whose words they want. An ALTER COLUMN is made in steps: MakeColumnAlteration describes the
 * change, MakeAlterColumn names the column, and AddAlteration appends the result to the statement.
 */
#include "dialects/db2/actions/tables.h"

namespace vorantis::db2 {

// --- Datatypes -------------------------------------------------------------------------------------------------------

TLz_TypeName* MakeLargeObject(Parser& p, TLzDatatypeKind kind, TSourceToken* name, TSourceToken* large,
                              TSourceToken* object) {
  // MakeType receives just the first two words, so the third, OBJECT, is marked as part of a
  // datatype here. The token must not be null.
  object->ObjectKind = lokDatatype;
  return MakeType(p, kind, name, large);
}

// --- CREATE TABLE ----------------------------------------------------------------------------------------------------

TLz_CreateTableStmt* AddElements(TLz_CreateTableStmt* table, TLz_List* elements, TLz_Node* partitioning,
                                 TLz_Node* organizeBy, TLz_DummyNode* dataCapture, TLz_Node* tablespaces,
                                 TLz_Node* options) {
  // Clauses are cast to the types of their fields, and the caller's table is changed and returned.
  table->ElementList = elements;
  table->PartitioningClause = As<TLz_Db2CreateTablePartition>(partitioning);
  table->OrganizeByClause = As<TLz_Db2OrganizeBy>(organizeBy);
  table->DataCaptureClause = dataCapture;
  table->InTablespaceClause = As<TLz_Db2InTablespace>(tablespaces);
  table->OptionsClause = As<TLz_Db2CreateTableOptions>(options);
  return table;
}

TLz_CreateTableStmt* Materialize(TLz_CreateTableStmt* table, TLz_Node* options) {
  table->MaterializedQueryOptions = As<TLz_Db2MaterializedQueryTableOptions>(options);
  return table;
}

TLz_CreateTableStmt* AddLike(TLz_CreateTableStmt* table, TSourceToken* like, TLz_Node* source) {
  table->LikeToken = like;
  table->LikeTable = As<TLz_Attr>(source);
  return table;
}

TLz_CreateTableStmt* AddStaging(TLz_CreateTableStmt* table, TLz_List* columns, TSourceToken* forToken, TLz_Node* base,
                                TSourceToken* propagate, TSourceToken* immediate) {
  table->ColumnNameList = columns;
  table->ForToken = forToken;
  table->BaseTable = As<TLz_Attr>(base);
  table->PropagateToken = propagate;
  table->ImmediateToken = immediate;
  return table;
}

TLz_Db2CreateTablePartition* MakePartitioning(Parser& p, TLz_List* columns, TSourceToken* hashing) {
  auto* clause = p.Make<TLz_Db2CreateTablePartition>();
  clause->ColumnList = columns;
  clause->HashingToken = hashing;
  // Without columns the clause is REPLICATED, and that word is the last token of the rule.
  if (!columns) clause->ReplicatedToken = p.LastToken();
  return clause;
}

TLz_Db2OrganizeBy* MakeDimensions(Parser& p, TLz_List* dimensions) {
  auto* clause = p.Make<TLz_Db2OrganizeBy>();
  clause->DimensionList = dimensions;
  return clause;
}

TLz_Db2OrganizeBy* MakeKeySequence(Parser& p, TLz_List* keys) {
  // The enclosed list carries its parentheses as its first two tokens. They are the landmarks for
  // finding the words on both sides, so a list without them cannot be used here.
  TSourceToken *open = keys->NodeToken(0), *close = keys->NodeToken(1);
  auto* clause = MakeElement<TLz_Db2OrganizeBy>(p, p.FirstTokenOf(1));
  // Adds the words between the first one and the opening parenthesis; NextSolidToken(-1) steps
  // back from it. For ORGANIZE BY KEY SEQUENCE (..), ORGANIZE is already in and BY KEY SEQUENCE
  // follow.
  AddTokensBehind(clause, p.FirstTokenOf(1), open->NextSolidToken(-1));
  AddTokensBehind(clause, close, p.LastToken());
  clause->KeySpecList = keys;
  // When the list is followed by ALLOW OVERFLOW, the token behind the parenthesis is ALLOW. When
  // the parenthesis ends the rule, the next token would belong to something else, hence the test.
  if (close != p.LastToken()) clause->OverflowModeToken = close->NextSolidToken(1);
  return clause;
}

TLz_Db2SequenceKeySpec* MakeKeyRange(Parser& p, TSourceToken* column, TSourceToken* start, TSourceToken* end) {
  auto* key = p.Make<TLz_Db2SequenceKeySpec>();
  key->ColumnName = column;
  key->StartValue = start;
  key->EndValue = end;
  return key;
}

TLz_Db2InTablespace* MakeTablespaces(Parser& p, TSourceToken* table, TSourceToken* index, TSourceToken* log) {
  auto* clause = p.Make<TLz_Db2InTablespace>();
  clause->TablespaceName = table;
  clause->IndexTablespace = index;
  clause->LogTablespace = log;
  return clause;
}

TLz_Db2CreateTableOptions* MakeTableOptions(Parser& p, TSourceToken* word, TLz_List* options) {
  auto* clause = MakeElement<TLz_Db2CreateTableOptions>(p, word);
  clause->OptionList = options;
  return clause;
}

TLz_Db2MaterializedQueryTableOptions* MakeMqtOptions(Parser& p, TSourceToken* refreshMode, TLz_DummyNode* optimization,
                                                     TLz_DummyNode* maintainedBy) {
  auto* options = p.Make<TLz_Db2MaterializedQueryTableOptions>();
  // The refresh mode alone decides the kind, so WITH NO DATA is the call without arguments.
  options->MqtKind = refreshMode ? options->kRefreshed : options->kNoData;
  options->RefreshModeToken = refreshMode;
  options->OptimizationOption = optimization;
  options->MaintainedByOption = maintainedBy;
  return options;
}

// --- Columns and constraints -----------------------------------------------------------------------------------------

TLzConstraint* MakeLogged(Parser& p) {
  // The constraint starts at the first word of the rule, NOT or LOGGED, and AddRest takes up the
  // words after it.
  return AddRest(p, MakeConstraint(p, ctLogged, p.FirstTokenOf(1)), p.FirstTokenOf(1));
}

TLz_Db2GeneratedColumnSpec* MakeDefault(Parser& p, TSourceToken* with, TSourceToken* word, TLz_Node* value) {
  auto* spec = MakeElement<TLz_Db2GeneratedColumnSpec>(p, with, word);
  // SpecKind says which field holds the content: DefaultValue here, IdentityOptions for kIdentity
  // and GenerationExpr for kExpression.
  spec->SpecKind = spec->kDefault;
  spec->DefaultValue = value;
  return spec;
}

TLz_Db2GeneratedColumnSpec* MakeIdentity(Parser& p, Words words, TLz_List* options) {
  auto* spec = MakeWorded<TLz_Db2GeneratedColumnSpec>(p, words);
  spec->SpecKind = spec->kIdentity;
  spec->IdentityOptions = options;
  return spec;
}

TLz_Db2GeneratedColumnSpec* MakeGenerated(Parser& p, Words words, TLz_Node* value, TSourceToken* close) {
  auto* spec = MakeWorded<TLz_Db2GeneratedColumnSpec>(p, words);
  spec->SpecKind = spec->kExpression;
  spec->GenerationExpr = value;
  spec->CloseParen = close;
  return spec;
}

TLzCustomExpression* MakeDependency(Parser& p, TLz_Node* left, TSourceToken* determined, TSourceToken* by,
                                    TLz_Node* right) {
  // DETERMINED acts as the operator between the two sides, and BY is kept as its second token.
  TLzCustomExpression* dependency = p.MakeExpression(Expr_DeterminedBy, determined, left, right);
  dependency->SetOperatorToken2(by);
  return dependency;
}

TLz_Db2CheckConstraintAttributes* MakeAttributes(Parser& p, TLz_DummyNode* enforced, TLz_DummyNode* optimization) {
  auto* attributes = p.Make<TLz_Db2CheckConstraintAttributes>();
  if (enforced) {
    // The holder has NOT in Token1 and ENFORCED in Token2, or ENFORCED alone in Token1. A second
    // token therefore shows that the first is NOT, and the end token is ENFORCED in both cases.
    attributes->NotToken = enforced->Token2 ? enforced->Token1 : nullptr;
    attributes->EnforcedToken = enforced->EndToken();
  }
  if (optimization) attributes->QueryOptToken1 = optimization->Token1;
  // The order matters when both are present. In ENABLE QUERY OPTIMIZATION NOT ENFORCED, ENABLE is
  // the first token of the rule, so kOptimizationFirst is set; in the reverse order the first
  // token is NOT and AttributeOrder is left alone.
  if (enforced && attributes->QueryOptToken1 == p.FirstTokenOf(1)) {
    attributes->AttributeOrder = attributes->kOptimizationFirst;
  }
  return attributes;
}

TLzConstraint* AddAttributes(TLz_Node* node, TLz_Node* attributes) {
  auto* constraint = As<TLzConstraint>(node);
  constraint->Db2Attributes = attributes;
  return Extend(constraint);
}

// --- ALTER TABLE -----------------------------------------------------------------------------------------------------

TLz_alterTableStmt* AddAlteration(Parser& p, TLz_Node* node, TLz_Node* alteration) {
  auto* statement = As<TLz_alterTableStmt>(node);
  p.Append(statement->OptionList, alteration);
  return Extend(statement);
}

TLz_Db2ColumnAlteration* MakeColumnAlteration(Parser& p, TLzDb2AlterationKind kind, TLz_Node* operand) {
  auto* alteration = p.Make<TLz_Db2ColumnAlteration>();
  alteration->AlterationKind = kind;
  // Collects the words in front of the operand. For SET DATA TYPE INTEGER, SET is added first,
  // then DATA TYPE, ending one token before INTEGER. The operand must therefore start behind the
  // first word.
  if (operand) {
    alteration->AddNodeToken(p.FirstTokenOf(1));
    AddTokensBehind(alteration, p.FirstTokenOf(1), operand->StartToken()->NextSolidToken(-1));
  }
  // At most one of these tests holds, so a kind fills one field. The first three use the operand;
  // inline length and DROP read the last token instead, such as 200 in SET INLINE LENGTH 200. A
  // kind not listed here leaves these fields as they were.
  if (kind == caSetDataType) alteration->NewDatatype = As<TLz_TypeName>(operand);
  if (kind == caSetDefault) alteration->GeneratedSpec = As<TLz_Db2GeneratedColumnSpec>(operand);
  if (kind == caSetExpression) alteration->GenerationExpr = operand;
  if (kind == caSetInlineLength) alteration->LengthValue = p.LastToken();
  if (kind == caDrop) alteration->DropWhatToken = p.LastToken();
  return alteration;
}

TLzAlterTableOption* MakeAlterColumn(Parser& p, TSourceToken* alter, TSourceToken* column, TSourceToken* name,
                                     TLz_Node* alteration) {
  // The column name is stored in the alteration itself as well as being passed to AlterColumn.
  As<TLz_Db2ColumnAlteration>(alteration)->ColumnName = name;
  return AddAlterClause(AlterColumn(p, alter, column, name, nullptr, nullptr), alteration);
}

TLzAlterTableOption* MakeTableAttribute(Parser& p) {
  // For LOCKSIZE ROW, the alteration is made with LOCKSIZE and ROW is added as its last word.
  return AddLastWords(MakeAlteration(p, akTableAttribute, nullptr, p.FirstTokenOf(1)), p.LastToken());
}

// --- Views -----------------------------------------------------------------------------------------------------------

TLz_CreateViewSqlStatement* AddViewHead(TLz_CreateViewSqlStatement* view, TSourceToken* orToken, TSourceToken* replace,
                                        TSourceToken* force) {
  AddOrReplace(view, orToken, replace);
  view->ForceToken = force;
  view->Force = force ? vfForce : vfNone;
  if (const TLz_DummyNode* restriction = view->RestrictionClause) {
    // The token at index 1 is the word after WITH and must be present. If it is not CHECK, as in
    // WITH READ ONLY, the view becomes read-only; otherwise CheckOption keeps the value it had.
    if (restriction->NodeToken(1)->TokenCode != TC_CHECK) view->CheckOption = coReadOnly;
    // Index 4 is the fifth word, so WITH CHECK OPTION CONSTRAINT c yields c. Shorter forms have no
    // token there and leave the name unset.
    if (const TSourceToken* name = restriction->NodeToken(4)) view->CheckConstraintName = name->GetText();
  }
  return view;
}

}  // namespace vorantis::db2

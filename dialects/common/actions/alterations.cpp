/*
 * Builds the tree of ALTER TABLE. An option begins in SpellAlteration, which sets its kind, words
 * and items; the other functions fill in what the grammar read behind those and hand the option
 * back, so that calls can be nested. Order matters: AddLastWords collects from the present end of
 * the option, so names and types have to be set before it.
 */
#include "dialects/common/actions/alterations.h"

namespace vorantis::actions {

TLz_alterTableStmt* MakeAlterTable(Parser& p, TSourceToken* alter, TSourceToken* table, TLz_Node* name,
                                   TLz_Node* alteration) {
  auto* statement = p.Make<TLz_alterTableStmt>();
  statement->AlterToken = alter;
  statement->TableToken = table;
  statement->TableName = As<TLz_Attr>(name);
  statement->OptionList = p.MakeList(alteration);
  return statement;
}

TLzAlterTableOption* SpellAlteration(Parser& p, TLzAlterTableOptionKind kind, TLz_List* items, Words words) {
  auto* option = p.Make<TLzAlterTableOption>();
  option->Kind = option->SourceKind = kind;
  for (TSourceToken* const& word : words) {
    // Only a COLUMN that comes last among the words gets its own field; comparing addresses needs
    // the loop variable to be a reference. The test of the kind relies on the order of the
    // enumeration.
    if (&word == words.end() - 1 && IsWord(word, u"column") && kind <= akChangeColumn) {
      option->ColumnToken = word;
    } else {
      option->AddNodeToken(word);
    }
  }
  // Counted before later calls add own tokens. A COLUMN in its own field is not included: ADD
  // COLUMN gives 1.
  option->LeadingWords = static_cast<uint8_t>(option->NodeTokens().Count());
  option->Items = option->HasColumnNames() ? AsColumnNames(items) : items;
  option->Parenthesized = items && items->NodeToken(0);
  return option;
}

TLzAlterTableOption* NameAlteration(TLzAlterTableOption* option, TLzItem name) {
  // DROP COLUMN c takes the form of a column list with one name, replacing the items set before.
  // Other kinds keep a token in NameToken, a node in Target.
  if (name && (option->Kind == akDropColumns || option->Kind == akSetUnusedColumns)) {
    option->Items = MakePartOf<TLz_List>(*option);
    option->Items->Add(name);
    AsColumnNames(option->Items);
  } else {
    option->NameToken = name.token();
    option->Target = name.as<TLz_Attr>();
  }
  return option;
}

TLzAlterTableOption* AddRenaming(TLzAlterTableOption* option, TSourceToken* name, TSourceToken* to,
                                 TSourceToken* newName) {
  option->NameToken = name;
  option->ToToken = to;
  option->NewNameToken = newName;
  return option;
}

TLzAlterTableOption* AddKeyDetails(TLzAlterTableOption* option, TLz_Node* constraintName, TLz_Node* reference) {
  option->ConstraintNameClause = As<TLz_DummyNode>(constraintName);
  option->ReferencesClause = As<TLzConstraintRefClause>(reference);
  return option;
}

TLzAlterTableOption* AddLastWords(TLzAlterTableOption* option, TSourceToken* last) {
  if (!last) return option;
  // DROP COLUMN c CASCADE: the option ends at c, so only CASCADE is added. The end is reset before
  // it is asked for and again below, since the new words move it.
  TSourceToken* const before = Extend(option)->EndToken();
  for (TSourceToken* word : TokenSpan{before, last}.Behind(before)) option->AddNodeToken(word);
  return Extend(option);
}

TLzAlterTableOption* AddAlterClause(TLzAlterTableOption* option, TLz_Node* clause) {
  option->Clause = clause;
  return Extend(option);
}

TLzAlterTableOption* AddPosition(TLzAlterTableOption* option, TLz_Node* position) {
  option->PositionClause = As<TLz_DummyNode>(position);
  return Extend(option);
}

TLzAlterTableOption* AlterColumn(Parser& p, TSourceToken* alter, TSourceToken* column, TLzItem name, TLz_TypeName* type,
                                 TSourceToken* last) {
  TLzAlterTableOption* option = NameAlteration(MakeAlteration(p, akAlterColumn, nullptr, alter, column), name);
  option->DataType = type;
  if (type && last) {  // [COLLATE name] [[NOT] NULL]
    // COLLATE x NOT NULL: the first clause takes COLLATE and x, two steps lead to NOT, and the
    // second clause takes NOT and NULL.
    const TokenSpan rest = TokenSpan{type->EndToken(), last}.Behind(type->EndToken());
    TSourceToken* word = rest.First;
    if (IsWord(word, u"collate")) {
      option->CollateClause = MakeSlots(p, word, rest.After(word));
      word = rest.After(rest.After(word));
    }
    if (IsWord(word, u"not") || IsWord(word, u"null")) option->NullClause = MakeSlots(p, word, rest.After(word));
  }
  return AddLastWords(option, last);
}

TLzAlterTableOption* DropConstraint(Parser& p, TSourceToken* drop, TSourceToken* constraint, TSourceToken* name) {
  return NameAlteration(MakeAlteration(p, akDropConstraint, nullptr, drop, constraint), name);
}

}  // namespace vorantis::actions

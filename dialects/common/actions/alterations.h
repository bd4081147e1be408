// Actions of ALTER TABLE.
#pragma once

#include "dialects/common/actions/constraints.h"
#include "nodes/altertable.h"
#include "nodes/ddlnodes.h"

namespace vorantis::actions {

/// With its first option.
TLz_alterTableStmt* MakeAlterTable(Parser& p, TSourceToken* alter, TSourceToken* table, TLz_Node* name,
                                   TLz_Node* alteration);

/// See MakeAlteration.
TLzAlterTableOption* SpellAlteration(Parser& p, TLzAlterTableOptionKind kind, TLz_List* items, Words words);
/// Words, and the items that follow them, enclosed or not: ADD [COLUMN] definitions, DROP UNIQUE (columns),
/// DROP PRIMARY KEY. nullptr among the words is left out.
template <class... Tokens>
TLzAlterTableOption* MakeAlteration(Parser& p, TLzAlterTableOptionKind kind, TLz_List* items, Tokens*... words) {
  return SpellAlteration(p, kind, items, {words...});
}

// What follows the words. Each gives the option back.

/// A token or a TLz_Attr, maybe nullptr: DROP COLUMN c, DROP INDEX i, CHANGE c .., ADD UNIQUE u (..), RENAME TO t
TLzAlterTableOption* NameAlteration(TLzAlterTableOption* option, TLzItem name);
/// RENAME COLUMN a TO b, RENAME CONSTRAINT a TO b
TLzAlterTableOption* AddRenaming(TLzAlterTableOption* option, TSourceToken* name, TSourceToken* to,
                                 TSourceToken* newName);
/// ADD [CONSTRAINT [name]] FOREIGN KEY (columns) [REFERENCES ..]: a holder of words, and what MakeReference gives.
TLzAlterTableOption* AddKeyDetails(TLzAlterTableOption* option, TLz_Node* constraintName,
                                   TLz_Node* reference = nullptr);
/// The source behind what the option has so far, up to the last token, which may be nullptr: CASCADE, SET DEFAULT 'x'
TLzAlterTableOption* AddLastWords(TLzAlterTableOption* option, TSourceToken* last);
/// A node that is written whole: a constraint's state, STORAGE (..), DB2's column alteration
TLzAlterTableOption* AddAlterClause(TLzAlterTableOption* option, TLz_Node* clause);
/// A holder of FIRST or AFTER column, maybe nullptr.
TLzAlterTableOption* AddPosition(TLzAlterTableOption* option, TLz_Node* position);

/// ALTER [COLUMN] name [type] and the words behind that, up to the last.
TLzAlterTableOption* AlterColumn(Parser& p, TSourceToken* alter, TSourceToken* column, TLzItem name, TLz_TypeName* type,
                                 TSourceToken* last);
TLzAlterTableOption* DropConstraint(Parser& p, TSourceToken* drop, TSourceToken* constraint, TSourceToken* name);

}  // namespace vorantis::actions

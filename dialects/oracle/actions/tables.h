// Actions of Oracle's CREATE TABLE, ALTER TABLE and CREATE INDEX.
#pragma once

#include "dialects/common/actions/tables.h"
#include "dialects/oracle/actions/slots.h"
#include "dialects/oracle/elements/constraints.h"
#include "dialects/oracle/elements/organization.h"
#include "dialects/oracle/elements/partitions.h"
#include "dialects/oracle/elements/tableproperties.h"

namespace vorantis {
class TLzParserOracleSql;
}

namespace vorantis::oracle {

// --- Constraints -----------------------------------------------------------------------------------------------------

TLzConstraint* AddState(TLz_Node* constraint, TLz_Node* state);

// --- CREATE TABLE ----------------------------------------------------------------------------------------------------

/// Physical properties and table properties, in the order of the source. Either may be missing.
TLz_CreateTableStmt* AddProperties(TLz_Node* table, TLz_DummyNode* onCommit, TLz_Node* first, TLz_Node* second);
TLz_CreateTableStmt* AddTableQuery(TLz_CreateTableStmt* table, TSourceToken* as, TLz_Node* query);
/// INITIAL 64 K, FREELIST GROUPS 4, ENCRYPT
TLz_DummyNode* MakeStorageOption(TLzCustomParser& p, TSourceToken* keyword, TSourceToken* second = nullptr,
                                 TSourceToken* third = nullptr);
/// Takes all up to the ")" that closes the last "(".
_TOracleOpaque_format_spec* ReadOpaqueFormat(TLzParserOracleSql& p);

// --- ALTER TABLE -----------------------------------------------------------------------------------------------------

TLz_alterTableStmt* MakeOracleAlterTable(TLzCustomParser& p, TSourceToken* alter, TSourceToken* table, TLz_Node* name,
                                         TLz_List* options, TLz_Node* switches);
/// ADD [CONSTRAINT c] PRIMARY KEY (..) ..
TLzAlterTableOption* AddKey(TLzCustomParser& p, TSourceToken* add, TLz_Node* constraint);
/// ENABLE [VALIDATE], DISABLE [NOVALIDATE]
_TOracleEnable_disable_clause_item* MakeSwitch(TLzCustomParser& p, TSourceToken* mode, TSourceToken* validate);
/// A clause of one item, whose slots are filled from PRIMARY on.
_TOracleEnable_disable_clause* SwitchPrimaryKey(TLzCustomParser& p, TSourceToken* mode, SlotValues key);

// --- CREATE INDEX ----------------------------------------------------------------------------------------------------

/// kind: UNIQUE, BITMAP, or nullptr.
TLz_CreateIndexSqlStatement* MakeOracleIndex(TLzCustomParser& p, TSourceToken* create, TSourceToken* kind,
                                             TLz_Node* target, TLz_Node* properties);

}  // namespace vorantis::oracle

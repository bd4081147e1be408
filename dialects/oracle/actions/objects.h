// Actions of Oracle's views, materialized views, comments and sequences.
#pragma once

#include "dialects/common/actions/tables.h"
#include "dialects/oracle/actions/slots.h"
#include "dialects/oracle/elements/materializedviews.h"
#include "dialects/oracle/elements/objects.h"

namespace vorantis::oracle {

// --- Views -----------------------------------------------------------------------------------------------------------

/// VIEW v [(aliases)] AS query [WITH ..]
TLz_CreateViewSqlStatement* MakeViewDefinition(TLzCustomParser& p, TSourceToken* view, TLz_Node* name,
                                               TLz_Node* aliases, TSourceToken* as, TLz_Node* query,
                                               TLz_DummyNode* restriction);
/// CREATE [OR REPLACE] [FORCE] [EDITIONING] before it.
TLz_CreateViewSqlStatement* AddViewHead(TLz_Node* definition, TSourceToken* create, TSourceToken* orWord,
                                        TSourceToken* replace, TSourceToken* force, TSourceToken* editioning);
/// WITH CHECK OPTION CONSTRAINT c
TLz_DummyNode* NameRestriction(TLz_DummyNode* restriction, TSourceToken* constraint, TSourceToken* name);

// --- Materialized views ----------------------------------------------------------------------------------------------

/// What may stand between the name and AS, in its order. Words are the own tokens of their holders.
struct MaterializedViewOptions {
  TLz_DummyNode* ofType;  ///< Node1 the type
  TLz_DummyNode* prebuilt;
  TLz_Node* physicalProperties;
  TLz_DummyNode* cacheParallelBuild;  ///< Token1, Node1, Node2; never missing
  TLz_Node* usingIndex;
  TLz_Node* refresh;
  TLz_DummyNode* forUpdate;
  TLz_DummyNode* queryRewrite;
};
/// head: the slots up to the aliases.
_TOracleCreateMaterializedViewStmt* MakeMaterializedView(TLzCustomParser& p, SlotValues head,
                                                         const MaterializedViewOptions& options, TSourceToken* as,
                                                         TLz_Node* query);
/// head: the slots up to PARALLEL.
_TOracleCreateMaterializedViewLogStmt* MakeMaterializedViewLog(TLzCustomParser& p, SlotValues head, TLz_DummyNode* with,
                                                               TLz_DummyNode* newValues);

// --- Comments and sequences ------------------------------------------------------------------------------------------

_TOracleCommentOnSqlStmt* CommentOn(TLzObjectKind kind, _TOracleCommentOnSqlStmt* target);
_TOracleCommentOnSqlStmt* MakeCommentOn(TSourceToken* comment, TSourceToken* on, TLz_Node* target, TSourceToken* is,
                                        TSourceToken* text);

TLz_SequenceOption* MakeSequenceOption(TLzCustomParser& p, TLzSequenceOptionKind kind, TLz_Node* value,
                                       TSourceToken* word, TSourceToken* secondWord = nullptr);
/// The sign may be missing.
TLzCustomExpression* MakeSequenceNumber(TLzCustomParser& p, TSourceToken* sign, TSourceToken* number);

}  // namespace vorantis::oracle

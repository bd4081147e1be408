/*
 * Builds the statements for views, materialized views and their logs and COMMENT ON, and the
 * options of sequences. A view takes two steps: MakeViewDefinition makes it from VIEW onwards,
 * then AddViewHead adds the words in front. Materialized views and logs start from a head of
 * slots, and their optional parts follow from holders whose own tokens are dealt out to fields by
 * position. A COMMENT ON begins as its target, which CommentOn gives a kind and MakeCommentOn
 * surrounds with its words.
 */
#include "dialects/oracle/actions/objects.h"

#include <algorithm>

#include "dialects/oracle/tokencodes.h"

namespace vorantis::oracle {

using namespace actions;

// --- Views -----------------------------------------------------------------------------------------------------------

TLz_CreateViewSqlStatement* MakeViewDefinition(TLzCustomParser& p, TSourceToken* view, TLz_Node* name,
                                               TLz_Node* aliases, TSourceToken* as, TLz_Node* query,
                                               TLz_DummyNode* restriction) {
  TLz_CreateViewSqlStatement* statement = MakeView(p, nullptr, view, name, nullptr, nullptr, as, query, restriction);
  statement->ObjectViewClause = As<_TOracleElement>(aliases);
  if (restriction) {
    // The holder carries the kind of restriction as a number, which must fit in eight bits, and
    // the constraint's name as text. NameRestriction has to have run by now if there is a name.
    statement->CheckOption = static_cast<uint8_t>(restriction->IntValue1);
    statement->CheckConstraintName = restriction->Text1;
  }
  return statement;
}

TLz_CreateViewSqlStatement* AddViewHead(TLz_Node* definition, TSourceToken* create, TSourceToken* orWord,
                                        TSourceToken* replace, TSourceToken* force, TSourceToken* editioning) {
  auto* statement = As<TLz_CreateViewSqlStatement>(definition);
  // CREATE is the first word of the text, so it goes ahead of the tokens the definition already
  // has.
  statement->GetNodeTokens().Insert(*statement, 0, create);
  AddOrReplace(statement, orWord, replace);
  // With neither word, Force keeps its default. NOFORCE is the one token that is checked; any
  // other counts as FORCE.
  if (force) statement->Force = force->TokenCode == TC_ORACLE_NOFORCE ? vfNoForce : vfForce;
  statement->ForceToken = force;
  statement->EditioningToken = editioning;
  return Extend(statement);
}

TLz_DummyNode* NameRestriction(TLz_DummyNode* restriction, TSourceToken* constraint, TSourceToken* name) {
  restriction->AddNodeTokens(constraint, name);
  // MakeViewDefinition later copies this text as the name of the constraint.
  restriction->Text1 = name->GetText();
  return Extend(restriction);
}

// --- Materialized views ----------------------------------------------------------------------------------------------

namespace {

/// The own tokens of a holder, which may be missing, go to these fields.
template <class... Fields>
void TakeWords(const TLz_Node* holder, Fields&... fields) {
  // The fold runs from left to right, so the fields must be named in the order of the words: for
  // FOR UPDATE the first field gets token 0 and the second token 1. The holder needs a token for
  // each field. If it is missing, the fields stay as they were.
  int i = 0;
  if (holder) ((fields = holder->NodeToken(i++)), ...);
}

}  // namespace

_TOracleCreateMaterializedViewStmt* MakeMaterializedView(TLzCustomParser& p, SlotValues head,
                                                         const MaterializedViewOptions& options, TSourceToken* as,
                                                         TLz_Node* query) {
  auto* view = Element<_TOracleCreateMaterializedViewStmt>(p, head);
  TakeWords(options.ofType, view->KwOf);
  if (options.ofType) view->ObjectTypeName = As<TLz_Attr>(options.ofType->Node1);
  // All tokens of the holder are copied, so there must not be more than PrebuiltTokens has room
  // for; with fewer, the rest of it stays unchanged.
  if (options.prebuilt) std::ranges::copy(options.prebuilt->NodeTokens(), view->PrebuiltTokens.begin());
  view->PhysicalProperties = As<_TOraclePhysical_properties>(options.physicalProperties);
  // This holder is read without a check because it exists even if CACHE, PARALLEL and BUILD are
  // all absent. Its Node2 is a holder in turn, with BUILD and the mode as its tokens, and may be
  // missing.
  view->CacheToken = options.cacheParallelBuild->Token1;
  view->ParallelClause = As<_TOracleParallel_clause>(options.cacheParallelBuild->Node1);
  TakeWords(options.cacheParallelBuild->Node2, view->KwBuild, view->BuildMode);
  view->UsingIndexClause = As<_TOracleUsingIndexClause>(options.usingIndex);
  view->RefreshClause = As<_TOracleCreate_mv_refresh>(options.refresh);
  TakeWords(options.forUpdate, view->KwFor, view->KwUpdate);
  // ENABLE and DISABLE share the first field, so the token itself tells which was written.
  TakeWords(options.queryRewrite, view->KwEnableDisable, view->KwQuery, view->KwRewrite);
  view->KwAs = as;
  view->QueryNode = query;
  return view;
}

_TOracleCreateMaterializedViewLogStmt* MakeMaterializedViewLog(TLzCustomParser& p, SlotValues head, TLz_DummyNode* with,
                                                               TLz_DummyNode* newValues) {
  auto* log = Element<_TOracleCreateMaterializedViewLogStmt>(p, head);
  TakeWords(with, log->KwWith);
  if (with) log->WithOptions = with->List1();
  // The word that gives the mode stands before NEW VALUES, so three tokens are expected.
  TakeWords(newValues, log->KwNewValuesMode, log->KwNew, log->KwValues);
  return log;
}

// --- Comments and sequences ------------------------------------------------------------------------------------------

_TOracleCommentOnSqlStmt* CommentOn(TLzObjectKind kind, _TOracleCommentOnSqlStmt* target) {
  target->TargetKind = kind;
  return target;
}

_TOracleCommentOnSqlStmt* MakeCommentOn(TSourceToken* comment, TSourceToken* on, TLz_Node* target, TSourceToken* is,
                                        TSourceToken* text) {
  // The target is the statement itself, so its words are filled in around what it already holds:
  // COMMENT and ON from KwComment on, IS and the text from KwIs on.
  Fill(target, &_TOracleCommentOnSqlStmt::KwComment, {comment, on});
  return Fill(target, &_TOracleCommentOnSqlStmt::KwIs, {is, text});
}

TLz_SequenceOption* MakeSequenceOption(TLzCustomParser& p, TLzSequenceOptionKind kind, TLz_Node* value,
                                       TSourceToken* word, TSourceToken* secondWord) {
  auto* option = MakeElement<TLz_SequenceOption>(p, word, secondWord);
  option->OptionKind = kind;
  option->OptionValue = value;
  return option;
}

TLzCustomExpression* MakeSequenceNumber(TLzCustomParser& p, TSourceToken* sign, TSourceToken* number) {
  TLzCustomExpression* value = p.MakeConstExpression(number, ckInteger);
  // For -5 the result is a unary expression with the minus as operator, no left operand and the
  // constant 5 on the right; without a sign it is the constant alone.
  return sign ? p.MakeExpression(Expr_Unary, sign, nullptr, value) : value;
}

}  // namespace vorantis::oracle

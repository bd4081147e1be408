/*
 * Builds the tree of MDX from the tokens and nodes that the parser hands in. Names and expressions
 * go into CASE branches, definitions and axes, and these into queries, cubes and scopes. Keyword
 * tokens are stored beside the parts they belong to; for WITH, ELSE and RETURN the keyword arrives
 * as the SeparatorToken of the part behind it and is taken from there. The functions keep no state
 * of their own, so the inner parts have to be made first.
 */
#include "dialects/access_mdx/actions/mdxactions.h"

namespace vorantis::mdx {

// Sets the bounds of a node to the given tokens and returns the same node, so that the call can
// stand in a return. AddSegment has no new first token and passes null for it.
TLz_Node* Widen(TSourceToken* first, TLz_Node* node, TSourceToken* last) {
  MdxSetStartToken(node, first);
  MdxSetEndToken(node, last);
  return node;
}

// --- Expressions -----------------------------------------------------------------------------------------------------

_TMdxNameSegment* MakePlainSegment(Parser& p, TSourceToken* word) {
  // The flag is added to those the token already has: a word such as #x# is marked tfAsWritten,
  // any other tfName. The segment gets nothing from the word here.
  word->Flags |= word->GetText().starts_with(u'#') ? tfAsWritten : tfName;
  return p.Make<_TMdxNameSegment>();
}

_TMdxIdentifierNode* MakeIdentifier(Parser& p, TLz_Node* segment) {
  auto* identifier = p.Make<_TMdxIdentifierNode>();
  // The list exists as soon as the node is made. For a.b.c it starts with a, and AddSegment adds b
  // and then c to the same identifier.
  identifier->SegmentList->Add(segment);
  return identifier;
}

TLz_Node* AddSegment(TLz_Node* identifier, TSourceToken* dot, TLz_Node* segment) {
  As<_TMdxIdentifierNode>(identifier)->SegmentList->Add(Behind(dot, segment));
  // The identifier grows after it was made, so its end has to move along: in a.b from a to b.
  return Widen(nullptr, identifier, segment->EndToken());
}

TLz_Node* MakeProperty(Parser& p, TMdxPropertyKind kind, TLz_Node* value, TSourceToken* dot, TLz_Node* segment) {
  // A name with a dot and a further word is just a longer name, and kind is then ignored. Only
  // behind another sort of value does a property node arise.
  if (Is<_TMdxIdentifierNode>(value)) return AddSegment(value, dot, segment);
  auto* property = p.Make<_TMdxPropertyNode>();
  property->PropertyKind = kind;
  return property;
}

_TMdxFunctionNode* MakeFunction(Parser& p, TMdxCallKind kind, TSourceToken* open, TLz_List* arguments,
                                TSourceToken* close) {
  auto* call = p.Make<_TMdxFunctionNode>();
  call->CallKind = kind;
  call->OpenParenToken = open;
  call->ArgumentList = arguments;
  call->CloseParenToken = close;
  return call;
}

_TMdxCaseNode* MakeCase(Parser& p, TSourceToken* word, TLz_Node* operand, TLz_List* whens, TLz_Node* elseResult,
                        TSourceToken* end) {
  // MakeWith gets the field for the leading keyword as a pointer to member, which also tells it
  // the class of the node to make.
  auto* node = MakeWith(p, &_TMdxCaseNode::CaseToken, word);
  node->CaseOperand = As<_TMdxExpNode>(operand);
  node->WhenList = whens;
  // ELSE comes in on its result. Without an ELSE the result is null, so it is tested before its
  // separator is read.
  node->ElseToken = elseResult ? elseResult->SeparatorToken : nullptr;
  node->ElseExpr = As<_TMdxExpNode>(elseResult);
  node->EndKeywordToken = end;
  return node;
}

_TMdxWhenNode* MakeWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* result) {
  auto* branch = MakeWith(p, &_TMdxWhenNode::WhenToken, when);
  branch->Condition = As<_TMdxExpNode>(condition);
  branch->ThenToken = then;
  branch->ResultExpr = As<_TMdxExpNode>(result);
  return branch;
}

// --- Queries ---------------------------------------------------------------------------------------------------------

namespace {

// MEMBER and SET are both fields of the base _TMdxWithNode, so one template fills either class.
// The pointer to the field tells only that base, which is why T has to be named in the call.
template <class T>
T* Define(Parser& p, TSourceToken* _TMdxWithNode::*field, TSourceToken* word, TSourceToken* as, TLz_Node* value) {
  T* definition = MakeWith<T>(p, field, word);
  definition->AsToken = as;
  definition->ValueExpr = As<_TMdxExpNode>(value);
  return definition;
}

}  // namespace

_TMdxWithMemberNode* DefineMember(Parser& p, TSourceToken* member, TSourceToken* as, TLz_Node* value) {
  return Define<_TMdxWithMemberNode>(p, &_TMdxWithNode::MemberToken, member, as, value);
}

_TMdxWithSetNode* DefineSet(Parser& p, TSourceToken* set, TSourceToken* as, TLz_Node* value) {
  return Define<_TMdxWithSetNode>(p, &_TMdxWithNode::SetToken, set, as, value);
}

_TMdxAxisNode* MakeAxis(Parser& p, TLz_Node* set, TSourceToken* on) {
  // Only the set and the ON are stored here; what stands behind ON is not among the arguments.
  auto* axis = MakeWith(p, &_TMdxAxisNode::OnToken, on);
  axis->AxisExpr = As<_TMdxExpNode>(set);
  return axis;
}

_TMdxWhereNode* MakeWhere(Parser& p, TSourceToken* where, TLz_Node* slicer) {
  auto* clause = MakeWith(p, &_TMdxWhereNode::WhereToken, where);
  clause->Condition = As<_TMdxExpNode>(slicer);
  return clause;
}

_TMdxSelectNode* MakeSelect(Parser& p, TLz_List* definitions, TSourceToken* select, TLz_List* axes, TSourceToken* from,
                            TLz_Node* source, TLz_Node* where) {
  auto* query = MakeWith(p, &_TMdxSelectNode::SelectToken, select);
  // WITH comes in on the list of definitions, and a query without definitions has neither.
  query->WithToken = definitions ? definitions->SeparatorToken : nullptr;
  query->WithList = definitions;
  query->AxisList = axes;
  query->FromToken = from;
  // AsIf rather than As, because the source need not be a query: for anything else SubSelectNode
  // is null, and this function does not store the source elsewhere.
  query->SubSelectNode = AsIf<_TMdxSelectNode>(source);
  query->WhereNode = As<_TMdxWhereNode>(where);
  // Read back from the node that MakeWhere filled, so WhereNode has to be set first. Without a
  // WHERE the token stays null.
  query->WhereToken = where ? query->WhereNode->WhereToken : nullptr;
  return query;
}

_TMdxDrillthroughNode* MakeDrillthrough(Parser& p, TSourceToken* word, TLz_Node* query, TLz_List* returned) {
  auto* statement = MakeWith(p, &_TMdxDrillthroughNode::DrillthroughToken, word);
  statement->SelectNode = As<_TMdxSelectNode>(query);
  // RETURN works as WITH does above: its token is the separator of the list, and both are null
  // when nothing is returned.
  statement->ReturnToken = returned ? returned->SeparatorToken : nullptr;
  statement->ReturnList = returned;
  return statement;
}

// --- Scripts ---------------------------------------------------------------------------------------------------------

_TMdxCreateMemberNode* MakeCreateMember(Parser& p, TLz_Node* definition) {
  auto* statement = p.Make<_TMdxCreateMemberNode>();
  // CREATE MEMBER holds the same kind of node that DefineMember makes for a WITH clause, so both
  // forms share one definition.
  statement->MemberDefinition = As<_TMdxWithMemberNode>(definition);
  return statement;
}

_TMdxCreateSubCubeNode* MakeSubcube(Parser& p, TSourceToken* create, TSourceToken* as, TLz_Node* query) {
  auto* statement = MakeWith(p, &_TMdxCreateSubCubeNode::CreateToken, create);
  statement->AsToken = as;
  statement->SelectNode = As<_TMdxSelectNode>(query);
  return statement;
}

_TMdxScopeNode* MakeScope(Parser& p, TSourceToken* scope, TLz_List* subcubes, TSourceToken* semicolon, TLz_List* body,
                          TSourceToken* end) {
  auto* statement = MakeWith(p, &_TMdxScopeNode::ScopeToken, scope);
  statement->SubcubeList = subcubes;
  // This is the semicolon between the subcubes and the body, not one behind the END.
  statement->SetSemicolonToken(semicolon);
  statement->BodyList = body;
  statement->EndKeywordToken = end;
  return statement;
}

// --- Session cubes ---------------------------------------------------------------------------------------------------

_TMdxCreateSessionCubeNode* MakeSessionCube(Parser& p, TSourceToken* create, TSourceToken* from, TSourceToken* open,
                                            TLz_List* content, TSourceToken* close) {
  auto* statement = MakeWith(p, &_TMdxCreateSessionCubeNode::CreateToken, create);
  statement->FromToken = from;
  statement->OpenParenToken = open;
  // The list is stored as it is, not copied, so a later change to it shows in the statement too.
  statement->ContentList = content;
  statement->CloseParenToken = close;
  return statement;
}

_TMdxDimensionNode* MakeDimension(Parser& p, TSourceToken* word, TLz_Node* content) {
  auto* dimension = MakeWith(p, &_TMdxDimensionNode::DimensionToken, word);
  dimension->ContentNode = As<_TMdxDimContentNode>(content);
  return dimension;
}

_TMdxDimContentNode* MakeDimensionContent(Parser& p, TSourceToken* open, TLz_List* items, TSourceToken* close) {
  // MakeItems makes the node around the items. The parentheses are kept on the content and not on
  // the dimension, which only points to it.
  auto* content = MakeItems<_TMdxDimContentNode>(p, items);
  content->OpenParenToken = open;
  content->CloseParenToken = close;
  return content;
}

_TMdxGroupNode* MakeGroup(Parser& p, TSourceToken* word, TLz_List* members) {
  auto* group = MakeWith(p, &_TMdxGroupNode::GroupToken, word);
  group->MemberList = members;
  return group;
}

}  // namespace vorantis::mdx

// What the actions of the MDX grammar do beyond a line. A node spans the rule that makes it.
#pragma once

#include "dialects/access_mdx/elements/mdxqueries.h"
#include "dialects/access_mdx/elements/mdxsessioncube.h"
#include "driver/lzyacclib.h"

namespace vorantis::mdx {

using Parser = TLzCustomParser;

/// A node that spans more than its own rule: the parentheses around it, the ";" behind it.
TLz_Node* Widen(TSourceToken* first, TLz_Node* node, TSourceToken* last);
/// WITH, RETURN and ELSE travel with what they open.
template <class T>
T* Behind(TSourceToken* word, T* node) {
  node->SeparatorToken = word;
  return node;
}
/// A node that keeps nothing but its first word.
template <class T>
T* MakeWith(Parser& p, TSourceToken* T::*field, TSourceToken* word) {
  T* node = p.Make<T>();
  node->*field = word;
  return node;
}

// --- Expressions -----------------------------------------------------------------------------------------------------

/// A name that is not in brackets. A date, #2005-Jan-31#, counts as one and keeps its case.
_TMdxNameSegment* MakePlainSegment(Parser& p, TSourceToken* word);
_TMdxIdentifierNode* MakeIdentifier(Parser& p, TLz_Node* segment);
TLz_Node* AddSegment(TLz_Node* identifier, TSourceToken* dot, TLz_Node* segment);
/// value.segment: a name grows by it, any other value has it as a property.
TLz_Node* MakeProperty(Parser& p, TMdxPropertyKind kind, TLz_Node* value, TSourceToken* dot, TLz_Node* segment);
_TMdxFunctionNode* MakeFunction(Parser& p, TMdxCallKind kind, TSourceToken* open = nullptr,
                                TLz_List* arguments = nullptr, TSourceToken* close = nullptr);
/// A tuple or a set.
template <class T>
T* MakeItems(Parser& p, TLz_List* items) {
  T* node = p.Make<T>();
  node->ItemList = items;
  return node;
}
_TMdxCaseNode* MakeCase(Parser& p, TSourceToken* word, TLz_Node* operand, TLz_List* whens, TLz_Node* elseResult,
                        TSourceToken* end);
_TMdxWhenNode* MakeWhen(Parser& p, TSourceToken* when, TLz_Node* condition, TSourceToken* then, TLz_Node* result);

// --- Queries ---------------------------------------------------------------------------------------------------------

_TMdxWithMemberNode* DefineMember(Parser& p, TSourceToken* member, TSourceToken* as, TLz_Node* value);
_TMdxWithSetNode* DefineSet(Parser& p, TSourceToken* set, TSourceToken* as, TLz_Node* value);
_TMdxAxisNode* MakeAxis(Parser& p, TLz_Node* set, TSourceToken* on);
_TMdxWhereNode* MakeWhere(Parser& p, TSourceToken* where, TLz_Node* slicer);
_TMdxSelectNode* MakeSelect(Parser& p, TLz_List* definitions, TSourceToken* select, TLz_List* axes, TSourceToken* from,
                            TLz_Node* source, TLz_Node* where);
_TMdxDrillthroughNode* MakeDrillthrough(Parser& p, TSourceToken* word, TLz_Node* query, TLz_List* returned);

// --- Scripts ---------------------------------------------------------------------------------------------------------

_TMdxCreateMemberNode* MakeCreateMember(Parser& p, TLz_Node* definition);
_TMdxCreateSubCubeNode* MakeSubcube(Parser& p, TSourceToken* create, TSourceToken* as, TLz_Node* query);
_TMdxScopeNode* MakeScope(Parser& p, TSourceToken* scope, TLz_List* subcubes, TSourceToken* semicolon, TLz_List* body,
                          TSourceToken* end);

// --- Session cubes ---------------------------------------------------------------------------------------------------

_TMdxCreateSessionCubeNode* MakeSessionCube(Parser& p, TSourceToken* create, TSourceToken* from, TSourceToken* open,
                                            TLz_List* content, TSourceToken* close);
_TMdxDimensionNode* MakeDimension(Parser& p, TSourceToken* word, TLz_Node* content);
_TMdxDimContentNode* MakeDimensionContent(Parser& p, TSourceToken* open, TLz_List* items, TSourceToken* close);
_TMdxGroupNode* MakeGroup(Parser& p, TSourceToken* word, TLz_List* members);

}  // namespace vorantis::mdx

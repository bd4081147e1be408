// Actions of Oracle's names, constants, expressions and calls.
#pragma once

#include "dialects/common/actions/expressions.h"
#include "dialects/oracle/elements/queries.h"

namespace vorantis::oracle {

using namespace actions;

/// name@link. A further "@" belongs to the name of the link: emp@hq@reader.
TLz_Attr* AddLink(TLz_Node* name, TSourceToken* at, TLz_Node* link);

// --- Expressions -----------------------------------------------------------------------------------------------------

TLzCustomExpression* MakeTypecast(TLzCustomParser& p, TLz_Node* value, TSourceToken* word, TLz_Node* type);
/// (a - b) DAY TO SECOND
TLzCustomExpression* MakeIntervalOf(TLzCustomParser& p, TLzOpType type, TLz_Node* value, TSourceToken* from,
                                    TSourceToken* to, TSourceToken* unit);
TLzCustomExpression* MakeNotMember(TLzCustomParser& p, TLz_Node* value, TSourceToken* notToken, TSourceToken* member,
                                   TSourceToken* of, TLz_Node* collection);
/// a MULTISET UNION [DISTINCT] b: all between the operands are own tokens.
TLzCustomExpression* MakeMultiset(TLzCustomParser& p, TLzOpType type, TLz_Node* left, TSourceToken* multiset,
                                  TLz_Node* right);
/// f(x).method().attribute
TLz_Node* AddMember(TLzCustomParser& p, TLz_Node* access, TSourceToken* dot, TSourceToken* name);

// --- Calls -----------------------------------------------------------------------------------------------------------

TLz_KeepDenseRankClause* MakeKeep(TLzCustomParser& p, TSourceToken* keep, TSourceToken* open, TSourceToken* denseRank,
                                  TSourceToken* firstOrLast, TLz_DummyNode* orderBy, TSourceToken* close);
/// KEEP or WITHIN GROUP before an OVER, which may be missing.
TLz_AnalyticFunction* AddBefore(TLzCustomParser& p, TLz_Node* before, TLz_Node* over);
TLz_FuncCall* MakeXmlAgg(TLzCustomParser& p, TSourceToken* name, TSourceToken* open, TLz_List* arguments,
                         TLz_DummyNode* orderBy, TSourceToken* close);
template <class... Tokens>
TLz_XmlQueryParam* MakeXmlQuery(TLzCustomParser& p, TLz_Node* passed, Tokens*... words) {
  auto* argument = MakeElement<TLz_XmlQueryParam>(p, words...);
  argument->PassingExpr = passed;
  return argument;
}
/// `type` holds AS and the datatype.
TLz_XmlSerialize* MakeXmlSerialize(TLzCustomParser& p, TSourceToken* kind, TLz_Node* value, TLz_DummyNode* type);
/// `content` holds its comma and its items.
TLz_XmlElement* MakeXmlElement(TLzCustomParser& p, TLz_Node* name, TSourceToken* comma, TSourceToken* word,
                               TLz_List* attributes, TLz_DummyNode* content);
TLz_XmlRoot* MakeXmlRoot(TLzCustomParser& p, TLz_Node* value);

}  // namespace vorantis::oracle

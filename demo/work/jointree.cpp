#include "demo/work/jointree.h"

#include "driver/model/selectstatement.h"

namespace vorantis::demo {
namespace {

enum class Order { kSource, kCondition };

TextView JoinTypeCaption(uint8_t type) {
  // clang-format off
  switch (type) {
    case jtCross:      return u"join cross";
    case jtNatural:    return u"join natural";
    case jtInner:      return u"join default";
    case jtFullOuter:  return u"join full outer";
    case jtRightOuter: return u"join right outer";
    case jtLeftOuter:  return u"join left outer";
    case jtFull:       return u"join full";
    case jtRight:      return u"join right";
    case jtLeft:       return u"join left";
    default:           return u"";
  }
  // clang-format on
}

void AddJoinNode(Outline& parent, const TLzJoin& join, Order order);

/// Items count from 1.
Outline& AddJoinItemNode(Outline& parent, const TLzJoin& join, int number, Order order) {
  const TLzJoinItem& item = *join.JoinItems[number - 1];
  Outline& node = parent.Add(u"item", number);
  node.Add(u"join type:", JoinTypeCaption(item.JoinType));
  node.Add(u"join qual type: ", item.ConditionKind == qkOn ? u"on" : u"using");
  if (item.NestedJoin) {
    AddJoinNode(node.Add(u"join"), *item.NestedJoin, order);
  } else {
    node.Add(u"join table: ", item.Table->AsText());
  }
  node.Add(u"join qual:", item.JoinCondition ? item.JoinCondition->AsText() : u"");
  return node;
}

/// The items whose condition refers to the table of item `key`; 0 is the leading table.
void AddQualOrderedJoinItems(Outline& parent, const TLzJoin& join, int key) {
  for (int number = key + 1; number <= join.JoinItems.Count(); ++number) {
    if (join.JoinItems[number - 1]->QualOrder != key) continue;
    AddQualOrderedJoinItems(AddJoinItemNode(parent, join, number, Order::kCondition), join, number);
  }
}

void AddJoinNode(Outline& parent, const TLzJoin& join, Order order) {
  parent.Add(u"Nested Level: ", join.ParenthesisCount);
  parent.Add(u"Alias: ", join.AliasText());
  parent.Add(u"Alias with as: ", join.AliasHasAs() ? u"true" : u"false");
  if (join.NestedJoin) {
    AddJoinNode(parent.Add(u"join"), *join.NestedJoin, order);
  } else if (join.Table) {
    parent.Add(u"Table:", join.Table->AsText());
  }
  if (order == Order::kCondition) return AddQualOrderedJoinItems(parent.Add(u"Sub join item"), join, 0);
  Outline& items = parent.Add(u"Join item");
  for (int number = 1; number <= join.JoinItems.Count(); ++number) AddJoinItemNode(items, join, number, order);
}

}  // namespace

std::optional<JoinTrees> DescribeJoins(Session& session, TextView sql) {
  TVorantisParser& parser = session.ParserFor(sql);
  if (parser.Parse() != 0) {
    session.User.ShowMessage(parser.ErrorMessages());
    return std::nullopt;
  }
  const TSelectSqlStatement* select = AsSelect(FirstStatement(parser));
  if (!select) return std::nullopt;

  JoinTrees trees;
  Outline& inSourceOrder = trees.InSourceOrder.Add(u"Join table demo");
  Outline& byCondition = trees.ByCondition.Add(u"Join table demo(Order according to Qual)");
  for (TLzJoin* join : select->JoinList) {
    AddJoinNode(inSourceOrder, *join, Order::kSource);
    join->ComputeQualOrder();
    AddJoinNode(byCondition, *join, Order::kCondition);
  }
  return trees;
}

}  // namespace vorantis::demo

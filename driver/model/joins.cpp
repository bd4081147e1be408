/*
 * Writes the joins of a FROM list and works out which table each join condition refers to. Output
 * runs from the list to each TLzJoin, which writes its leading table, its items and the
 * parentheses around them; each item then writes its keywords, what it joins and its condition.
 * Tokens of the source are reused while they still fit the model, and otherwise words from kJoins
 * or new parentheses take their place. ComputeQualOrder is separate from the writing: it maps
 * names to positions in the join and leaves its result in QualOrder of each item.
 */
#include "driver/model/joins.h"

#include <algorithm>
#include <climits>

#include "core/lzfmtopt.h"
#include "driver/lzexpression.h"
#include "driver/model/fields.h"
#include "driver/model/samename.h"
#include "nodes/alias.h"
#include "nodes/fromnodes.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

struct JoinWords {
  uint8_t rawKind;  // of TLz_JoinExpr
  std::u16string_view words[3];
};
// The entries at 0 and 10 are empty because TLzJoinType starts at 1 and leaps from jtLeft, 9, to
// jtCrossApply, 11.
constexpr JoinWords kJoins[] = {
    // by TLzJoinType
    {},
    {jkCross, {u"cross", u"join"}},
    {jkNatural, {u"natural", u"join"}},
    {jkInner, {u"join"}},
    {jkFullOuter, {u"full", u"outer", u"join"}},
    {jkRightOuter, {u"right", u"outer", u"join"}},
    {jkLeftOuter, {u"left", u"outer", u"join"}},
    {jkFull, {u"full", u"join"}},
    {jkRight, {u"right", u"join"}},
    {jkLeft, {u"left", u"join"}},
    {},
    {jkCrossApply, {u"cross", u"apply"}},
    {jkOuterApply, {u"outer", u"apply"}},
};
// Checks the number of entries, 13, but not their order, which has to be kept by hand.
static_assert(std::size(kJoins) == jtOuterApply + 1);

bool TakesCondition(uint8_t type) {
  return type != jtCross && type != jtNatural && type != jtCrossApply && type != jtOuterApply;
}

bool IsAsParsed(const TLzJoinItem& item) {
  return item.JoinExpr && item.JoinExpr->HasRange() && JoinTypeOf(item.JoinExpr->JoinKind) == item.JoinType;
}

/// A join inside another one that the source has not there, or not with these words. A CROSS JOIN beside it would take
/// its first table alone.
bool IsPutInside(const TLz_Node* around, const TLzJoin& join) {
  const auto* item = dynamic_cast<const TLzJoinItem*>(around);
  const auto* outer = dynamic_cast<const TLzJoin*>(around);
  if ((!item && !outer) || !join.JoinItems.Count()) return false;
  // Beside a join that has items, the first of them stands for the whole; one without items leaves
  // item null, which counts as put inside.
  if (!item && outer->JoinItems.Count()) item = outer->JoinItems[0];
  const auto isAsParsed = [](const TLzJoinItem* inner) { return IsAsParsed(*inner); };
  if (!item || !IsAsParsed(*item) || !std::ranges::all_of(join.JoinItems, isAsParsed)) return true;
  // A join that the source has nested starts in the same token list and within the range of the
  // raw join around it.
  const TSourceToken *whole = item->JoinExpr->StartToken(), *part = join.JoinItems[0]->JoinExpr->StartToken();
  return whole->OwnerList != part->OwnerList || !item->JoinExpr->RangeHolds(*part);
}

}  // namespace

uint8_t JoinTypeOf(uint8_t rawKind) {
  // Searches downwards, passing over entries without words, whose rawKind means nothing. A kind
  // that no entry has ends at jtCross.
  uint8_t type = jtOuterApply;
  while (type > jtCross && (kJoins[type].rawKind != rawKind || kJoins[type].words[0].empty())) --type;
  return type;
}

void TLzJoinItem::parts(Parts& p) {
  const JoinWords& join = EntryOf(kJoins, JoinType);
  // A JoinType without words of its own, such as 0 or 10, also keeps the keywords of the source.
  const bool isAsParsed = JoinExpr && (JoinExpr->JoinKind == join.rawKind || join.words[0].empty());
  const auto keywords = [&] {
    if (isAsParsed) {
      p.tokens(*JoinExpr);
    } else {
      const int written = JoinExpr ? JoinExpr->NodeTokens().Count() : 0;
      // The new words replace the old keywords as one run: LEFT OUTER JOIN set to jtInner becomes
      // a single join.
      if (written) p.inPlaceOf(JoinExpr->NodeToken(0), JoinExpr->NodeToken(written - 1));
      for (std::u16string_view word : join.words) p.kw(nullptr, word);
    }
  };
  p.optional(keywords, {}, [&] { p.space().child(Table).child(NestedJoin); });
  // What a caller has made a CROSS JOIN has no condition, and what he has made another one needs it.
  const bool hasCondition = isAsParsed ? JoinCondition || JoinExpr->JoinQual : TakesCondition(JoinType);
  if (hasCondition && !p.blankSince(p.nodeStart())) conditionParts(p);
}

/// ON condition, USING (columns)
void TLzJoinItem::conditionParts(Parts& p) {
  if (p.isLaidOut() && GlobalFmtOpt.JoinOnInNewLine) p.line();
  p.printedLine(kPrintedIndent);
  const TLz_JoinQual* qual = JoinExpr ? JoinExpr->JoinQual : nullptr;
  const uint8_t kind = JoinCondition ? ConditionKind : uint8_t{qkOn};  // without its columns USING is gone
  // The source keyword is reused only if its kind is still the same; after a change from USING to
  // ON a new word is written.
  TSourceToken* keyword = qual && qual->QualKind == kind ? qual->NodeToken(0) : nullptr;
  const int condition = p.mark();
  if (kind == qkUsing) {
    const bool enclosed = Is<TLz_List>(JoinCondition);  // a list in parentheses has them
    p.phrase(JoinCondition, [&] {
      p.kw(keyword, u"using").kw(enclosed ? JoinCondition->NodeToken(0) : nullptr, u"(");
      ValuesParts(p, JoinCondition);
      p.kw(enclosed ? JoinCondition->NodeToken(1) : nullptr, u")");
    });
    if (p.blankSince(condition)) p.kw(nullptr, u"on").standIn(kNoCondition);
  } else {
    p.kw(keyword, u"on");
    const int text = p.mark();
    // Each kind but qkUsing takes JoinCondition for an expression, so a caller must change the
    // kind and the condition together.
    if (JoinCondition) ConditionParts(p, As<TLzCustomExpression>(JoinCondition));
    if (p.blankSince(text)) p.standIn(kNoCondition, JoinCondition);
  }
}

void TLzJoin::parts(Parts& p) {
  const bool isPutInside = p.writesText() && IsPutInside(p.around(), *this);
  // An alias can name a join with items only through parentheses, so at least one pair is written
  // even if ParenthesisCount is 0.
  const bool needsPair = (AliasClause && JoinItems.Count()) || isPutInside;
  const int pairs = needsPair ? std::max<int>(ParenthesisCount, 1) : ParenthesisCount;
  // Two pairs own four tokens, 0 and 1 opening, 2 and 3 closing. If a caller sets the count to 1,
  // four is not two, and new parentheses are written.
  const bool hasTokens = NodeTokens().Count() == 2 * pairs;  // a caller may have changed the number
  const auto paren = [&](int i, std::u16string_view word) { p.kw(hasTokens ? NodeToken(i) : nullptr, word); };
  const auto first = [&] { p.child(Table).child(NestedJoin); };
  const int start = p.mark();
  for (int i = 0; i < pairs; ++i) paren(i, u"(");
  first();
  const int joined = p.mark();
  if (JoinItems.Count()) p.tag(u"joinitemlist", [&] { itemParts(p, ParenthesisCount); });
  // When (a JOIN b) has lost b, the output goes back to before the parentheses and only a is
  // written. A (t) of the source keeps its pair.
  if (pairs && hasTokens && p.blankSince(joined) && HasJoinedInSource()) {  // few dialects take (t)
    p.rewind(start);
    first();
  } else {
    for (int i = 0; i < pairs; ++i) paren(pairs + i, u")");
  }
  p.child(AliasClause);
}

/// Whether the parentheses enclose more than the leading table.
bool TLzJoin::HasJoinedInSource() const {
  const TLz_Node* first = Table ? static_cast<const TLz_Node*>(Table) : NestedJoin;
  // The first closing parenthesis has the end of the leading table right before it in (t), but not
  // in (a JOIN b). This needs the source tokens, which parts() makes sure of first.
  return first && NodeToken(ParenthesisCount)->NextSolidToken(-1) != const_cast<TLz_Node*>(first)->EndToken();
}

void TLzJoin::itemParts(Parts& p, int indent) {
  for (TLzJoinItem* item : JoinItems) {
    if (p.isPretty() || p.isAsInSource()) p.line(indent);
    p.child(item);
  }
}

void TLzJoinList::parts(Parts& p) { p.items(this, ClauseList(p, GlobalFmtOpt.FromListStyle)); }

TLz_AliasClause& TLzJoin::GetAliasClause() {
  // Setting HasAs alone is enough to make the clause, and with it parts() puts a join that has
  // items in parentheses.
  if (!AliasClause) AliasClause = MakePartOf<TLz_AliasClause>(*this);
  return *AliasClause;
}

TLzTable*& TLzJoin::FirstPlace() {
  // Returns the pointer itself, so that SetFirstTable can replace the table in the innermost join.
  TLzJoin* join = this;
  while (join->NestedJoin) join = join->NestedJoin;
  return join->Table;
}

// --- The order in which tables refer to each other ------------------------------------------------------------------

namespace {

/// By name or alias, in ascending order: 0 for what leads a join, n for its n-th item.
using Places = std::unordered_map<std::u16string, std::vector<int>, NameHash, NameEqual>;

/// What is joined is a table or a nested join, for which its alias and every table in it stand.
void EnterNames(const TLzTable* table, const TLzJoin* nested, int place, Places& places) {
  if (table) {
    places[table->GetAlias()].push_back(place);
    places[table->GetName()].push_back(place);
  }
  if (!nested) return;
  if (nested->AliasClause) places[nested->AliasClause->GetAliasText()].push_back(place);
  // Everything inside a nested join gets the place of the whole, as the outer join sees it as one
  // operand.
  EnterNames(nested->Table, nested->NestedJoin, place, places);
  for (const TLzJoinItem* item : nested->JoinItems) EnterNames(item->Table, item->NestedJoin, place, places);
}

/// What the columns of a condition are qualified with.
std::vector<std::u16string_view> Qualifiers(TLz_Node* condition) {
  std::vector<std::u16string_view> names;
  TLzCustomExpression* expression = AsExpression(condition);
  // A missing condition or the column list of USING yields no names, which leaves QualOrder at -1.
  if (!expression) return names;
  expression->PreOrderWalk([&](TLzCustomExpression& part, bool) {
    if (part.OpType == Expr_Attr) {
      if (const TSourceToken* table = As<TLz_Attr>(part.LeftOperand)->Roles(true).Table) {
        names.push_back(table->GetText());
      }
    }
    return true;
  });
  return names;
}

}  // namespace

void TLzJoin::ComputeQualOrder() {
  if (NestedJoin) NestedJoin->ComputeQualOrder();
  Places places;
  // Entering the places in ascending order keeps each vector sorted, which binary_search and
  // front() below rely on.
  EnterNames(Table, NestedJoin, 0, places);
  int place = 0;
  for (const TLzJoinItem* item : JoinItems) EnterNames(item->Table, item->NestedJoin, ++place, places);

  place = 0;
  for (TLzJoinItem* item : JoinItems) {
    ++place;
    if (item->NestedJoin) item->NestedJoin->ComputeQualOrder();
    int first = INT_MAX;
    for (const std::u16string_view name : Qualifiers(item->JoinCondition)) {
      const std::vector<int>& named = places[std::u16string(name)];
      // Names that also stand for the item itself are passed over, and unknown ones have no
      // places. In a JOIN b ON a.x = b.x JOIN c ON c.y = b.y the first item gets 0, from a, and
      // the second 1, from b.
      if (!named.empty() && !std::ranges::binary_search(named, place)) first = std::min(first, named.front());
    }
    // Without a match first is still INT_MAX, which becomes -1, as does a place too large for
    // int16_t.
    item->QualOrder = static_cast<int16_t>(first <= INT16_MAX ? first : -1);
  }
}

}  // namespace vorantis

#include "driver/lzexpression.h"

#include <algorithm>
#include <array>

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "core/quoting.h"
#include "core/text.h"
#include "driver/model/subqueries.h"
#include "nodes/filling.h"
#include "nodes/phrases.h"
#include "nodes/sourcerun.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// A caller may set an OpType that is none.
constexpr size_t kAllNumbers = 256;
static_assert(sizeof(TLzOpType) == 1);

/// The parts of each kind in source order:
///   L  left operand; l  the same where something stands before it; R  right operand
///   +  binary operator with its ANY, SOME or ALL; o  operator; t  own tokens; w  own tokens, or else the operator
///   .  no blank
constexpr auto kShapes = [] {
  std::array<std::string_view, kAllNumbers> shapes;
  shapes.fill("L+R");  // a + b, a = ANY (b), a LIKE b ESCAPE c, a BETWEEN b AND c
  const auto set = [&](std::string_view shape, auto... types) { ((shapes[types] = shape), ...); };
  set("L", Expr_Attr, Expr_Const, Expr_Typename, Expr_subquery, Expr_ObjectAccess, Expr_ArrayAccess);
  set("LwR", Expr_NotBetween, Expr_NotIn, Expr_NotLike, Expr_IsNull, Expr_IsNotNull, Expr_isoftype, Expr_AtTimeZone,
      Expr_DatetimeAtLocal, Expr_DayToSecond, Expr_YearToMonth, Expr_memberOf, Expr_NotMemberOf, Expr_submultiset,
      Expr_MultisetExcept, Expr_MultisetIntersect, Expr_MultisetUnion, Expr_DoubleStar);
  set("oR", Expr_Exists, Expr_Cursor);
  set("o.R", Expr_Unary);
  set("t", Expr_Mssql_timestamp_literal);  // {ts '..'}
  set("L.o", Expr_OuterJoin);              // a(+)
  set("LotR", Expr_DeterminedBy);          // a DETERMINED BY b
  set("otlR", Expr_NextValueFor);          // NEXT VALUE FOR s OVER (..)
  set("L.o.R", Expr_func_exprs);           // f(x).g(y).a: a list of calls with its dots
  // These need more than a row of parts.
  set("L", Expr_AND, Expr_OR, Expr_FuncCall);
  set("", Expr_NOT, Expr_Parenthesis, Expr_Comma, Expr_Case, Expr_isoftype_list, Expr_Plsql_sql_condition,
      Expr_NotSupported, Expr_Rollup, Expr_Cube, Expr_GroupingSets);
  return shapes;
}();

/// What a kind is written as where the source has no words for it: of negated ones the words behind NOT.
constexpr auto kWords = [] {
  std::array<std::u16string_view, kAllNumbers> words;
  words[Expr_AND] = words[Expr_BetweenTo] = u"and";
  words[Expr_OR] = u"or";
  words[Expr_XOR] = u"xor";
  words[Expr_In] = words[Expr_NotIn] = u"in";
  words[Expr_Like] = words[Expr_NotLike] = u"like";
  words[Expr_Escape] = u"escape";
  words[Expr_Between] = words[Expr_NotBetween] = u"between";
  words[Expr_IsNull] = words[Expr_IsNotNull] = u"null";
  words[Expr_memberOf] = words[Expr_NotMemberOf] = u"member of";
  words[Expr_submultiset] = u"submultiset of";
  words[Expr_MultisetExcept] = u"multiset except";
  words[Expr_MultisetIntersect] = u"multiset intersect";
  words[Expr_MultisetUnion] = u"multiset union";
  words[Expr_isoftype] = u"is of";
  words[Expr_AtTimeZone] = u"at time zone";
  words[Expr_DatetimeAtLocal] = u"at local";
  words[Expr_DayToSecond] = u"day to second";
  words[Expr_YearToMonth] = u"year to month";
  words[Expr_DoubleStar] = u"**";
  words[Expr_ConcatenationOP] = u"||";
  words[Expr_OuterJoin] = u"(+)";
  words[Expr_Exists] = u"exists";
  words[Expr_Cursor] = u"cursor";
  words[Expr_NextValueFor] = u"next value for";
  words[Expr_DeterminedBy] = u"determined by";
  words[Expr_Rollup] = u"rollup";
  words[Expr_Cube] = u"cube";
  words[Expr_GroupingSets] = u"grouping sets";
  words[Expr_Assign] = u"=";
  return words;
}();

bool LeansLeft(const TLzCustomExpression& e) { return e.LeftOperand && kShapes[e.OpType].starts_with('L'); }

bool JoinsByWord(TLzOpType type) { return type == Expr_AND || type == Expr_OR || type == Expr_XOR; }

bool HasNewWord(const TLzCustomExpression& e) {
  return JoinsByWord(e.OpType) && IsOutdated(e.OperatorToken, kWords[e.OpType]);
}

/// The NOT of the source, whatever somebody has put in its place since.
bool IsNegation(const TSourceToken* word) {
  return IsWord(word, u"not") || SameTextIgnoreCase(word->SavedText(), u"not");
}

enum Negation : uint8_t { kNeverNegated, kPlain, kNegated };

/// Of IN and NOT IN, and of their like.
Negation NegationOf(TLzOpType type) {
  switch (type) {
    case Expr_In:
    case Expr_Like:
    case Expr_Between:
    case Expr_IsNull:
    case Expr_memberOf:
      return kPlain;
    case Expr_NotIn:
    case Expr_NotLike:
    case Expr_NotBetween:
    case Expr_IsNotNull:
    case Expr_NotMemberOf:
      return kNegated;
    default:
      return kNeverNegated;
  }
}

/// Members behind an object, each with its dot.
void MemberParts(Parts& p, const TLz_List* members) {
  p.within(members, [&] {
    for (TLzItem member : *members) p.glue().kw(member.SeparatorToken(), u".").glue().child(member.node());
  });
}

/// The types of x IS OF (ONLY t1, t2): the holder has the parentheses, and each item a type that may have an ONLY.
void TypeListParts(Parts& p, const TLz_DummyNode* types) {
  const auto typeParts = [&](const TLz_DummyNode& type) {
    p.within(&type, [&] { p.kw(type.Token1).child(type.Node1); });
  };
  p.within(types, [&] {
    p.kw(types->Token1, u"(").within(types->List1(), [&] {
      bool later = false;
      for (TLzItem type : *types->List1()) {
        if (std::exchange(later, true)) p.kw(type.SeparatorToken(), u",");
        typeParts(*type.as<TLz_DummyNode>());
      }
    });
    p.kw(types->Token2, u")");
  });
}

/// Moves the leading words of a condition, and the operators of its comparisons as far as they stand on one line.
void LineUp(Parts& p, TLzCustomExpression& condition, int outdent) {
  const bool linesUp = p.isLaidOut() && GlobalFmtOpt.AlignWhereComparisons && p.breaks().andOr != obNone;
  if (!outdent && !linesUp) return;

  struct Place {
    TLzCustomExpression* expression;
    int column;  // counted from the start of the condition
  };
  std::vector<Place> open{{&condition, 0}};
  std::vector<Place> comparisons;  // with the column behind the left operand
  int widest = 0;
  while (!open.empty()) {
    const auto [expression, column] = open.back();
    open.pop_back();
    if (!expression) continue;
    if (expression->OpType == Expr_AND || expression->OpType == Expr_OR) {
      p.shift(*expression, -outdent);
      const int word = expression->OpType == Expr_AND ? 3 : 2;
      const int right = p.breaks().andOr == obBefore ? column - outdent + word + 1 : column;
      open.push_back({AsExpression(expression->RightOperand), right});
      open.push_back({AsExpression(expression->LeftOperand), column});
    } else if (linesUp && expression->IsComparison() && p.widthOf(expression) >= 0) {
      comparisons.push_back({expression, column + p.widthOf(expression->LeftOperand)});
      widest = std::max(widest, comparisons.back().column);
    }
  }
  for (const auto& [comparison, column] : comparisons) p.shift(*comparison, widest - column);
}

/// Routines put whole messages and statements together with "||". Such a text, or a sum, goes on in the next line
/// where it gets long.
bool FillsLine(Parts& p, const TLzCustomExpression& chain) {
  constexpr int kLongestLine = 72;
  if (!p.isPretty() || GlobalFmtOpt.CompactMode || !IsInRoutine(chain.OwnerLocation)) return false;
  const int width = p.widthOf(chain.RightOperand);
  return p.column() + (width < 0 ? kLongestLine / 2 : width) > kLongestLine;
}

/// How closely an operator holds its operands together.
enum Rank { kAssignment, kOr, kAnd, kNot, kComparison, kSum, kProduct, kSign, kPower, kUnit, kClosed };

std::u16string_view SignOf(const TLzCustomExpression& e) {
  return e.OperatorToken ? e.OperatorToken->GetText() : std::u16string_view();
}

bool IsMysqlSign(const TLzCustomExpression& e, std::u16string_view sign) {
  return e.OpType == Expr_OP && e.DbVendor == DbVMysql && SignOf(e) == sign;
}
bool IsNotSign(const TLzCustomExpression& e) { return !e.LeftOperand && IsMysqlSign(e, u"!"); }

/// DB2's a CONCAT b, PL/SQL's a MOD b
bool IsWordOperator(const TLzCustomExpression& e) {
  if (e.OpType != Expr_Other || !e.LeftOperand || !e.RightOperand) return false;
  return IsAnyOf(SignOf(e), {u"concat", u"mod"});
}

Rank RankOf(const TLzCustomExpression& e) {
  switch (e.OpType) {
    case Expr_Assign:
      return kAssignment;
    case Expr_OR:
    case Expr_XOR:
      return kOr;
    case Expr_AND:
      return kAnd;
    case Expr_NOT:
      return kNot;
    case Expr_Comparison:
    case Expr_Between:
    case Expr_NotBetween:
    case Expr_BetweenTo:
    case Expr_In:
    case Expr_NotIn:
    case Expr_Like:
    case Expr_NotLike:
    case Expr_Escape:
    case Expr_IsNull:
    case Expr_IsNotNull:
    case Expr_isoftype:
    case Expr_memberOf:
    case Expr_NotMemberOf:
    case Expr_submultiset:
      return kComparison;
    case Expr_BitWise:
    case Expr_ConcatenationOP:
    case Expr_MultisetExcept:
    case Expr_MultisetIntersect:
    case Expr_MultisetUnion:
      return kSum;
    case Expr_Arithmetic:
      return SignOf(e).find_first_of(u"*/%") == 0 ? kProduct : kSum;
    case Expr_OP:  // a COLLATE b, but also a >=- b
      if (SignOf(e) == u"=>") return kAssignment;
      if (e.JoinsConditions()) return SignOf(e) == u"&&" ? kAnd : kOr;
      return e.IsComparison() ? kComparison : kSign;
    case Expr_Unary:
    case Expr_AtTimeZone:
    case Expr_DatetimeAtLocal:
    case Expr_DayToSecond:
    case Expr_YearToMonth:
      return kSign;
    case Expr_DoubleStar:
      return kPower;
    case Expr_LabelDuration:  // 5 DAYS
    case Expr_OuterJoin:      // a(+)
      return kUnit;
    case Expr_Other:  // PRIOR a, BINARY a
      return IsWordOperator(e) ? kSum : e.LeftOperand ? kClosed : kSign;
    default:
      return kClosed;
  }
}

/// XOR, DIV, ^, || and their like rank differently from server to server, and || with its settings.
bool HasUnsureRank(const TLzCustomExpression& e) {
  if (IsWordOperator(e)) return true;
  const std::u16string_view sign = SignOf(e);
  if (sign.empty()) return false;
  if (e.OpType == Expr_OP) return e.DbVendor == DbVMysql || !(IsWordChar(sign[0]) || e.IsComparison());
  if (e.OpType == Expr_Arithmetic) return sign.find_first_of(u"+-*/%") != 0;
  return e.OpType == Expr_XOR || e.OpType == Expr_BitWise;
}

/// CASE .. END, also with a COLLATE behind it
bool IsCase(TLz_Node* node) {
  const TLzCustomExpression* expression = AsExpression(node);
  while (expression && expression->OpType == Expr_OP) expression = AsExpression(expression->LeftOperand);
  return expression && expression->OpType == Expr_Case;
}

bool ChainHasCase(TLz_Node* chain) {
  for (TLzCustomExpression* e; (e = AsExpression(chain)) && e->OperatorToken && JoinsChain(*e->OperatorToken);) {
    if (IsCase(e->RightOperand)) return true;
    chain = e->LeftOperand;
  }
  return IsCase(chain);
}

/// b AND c of BETWEEN, b ESCAPE c of LIKE
bool IsPair(const TLzCustomExpression& e) { return e.OpType == Expr_BetweenTo || e.OpType == Expr_Escape; }

/// SetAsText puts a CASE below the expression that it replaces.
TLzCustomExpression* BelowReplaced(TLz_Node* node) {
  TLzCustomExpression* e = AsExpression(node);
  while (e && e->OpType == Expr_Other && !e->OperatorToken) e = AsExpression(e->LeftOperand);
  return e;
}

const TSourceToken* WordOf(const TLzCustomExpression& e) {
  const TSourceToken* word = e.OperatorToken ? e.OperatorToken : e.NodeToken(0);
  return word || !e.HasRange() ? word : const_cast<TLzCustomExpression&>(e).StartToken();
}

/// The operand stands where the source has it, and no parentheses have stood between the two.
bool WasParsedInside(TLzCustomExpression& operand, const TLzCustomExpression& whole) {
  if (HasNewWord(operand) || HasNewWord(whole)) return false;
  const TSourceToken *inner = WordOf(operand), *outer = WordOf(whole);
  if (!inner || !outer || !outer->OwnerList || inner->OwnerList != outer->OwnerList) return false;
  if (whole.HasRange() && !whole.RangeHolds(*inner)) return false;
  const bool isLeft = whole.LeftOperand == &operand;
  if (isLeft != (inner->PosInList < outer->PosInList)) return false;
  if (!operand.HasRange()) return true;
  const TSourceToken* beside =
      isLeft ? operand.EndToken()->NextSolidToken(1) : operand.StartToken()->NextSolidToken(-1);
  return !beside || beside->TokenCode != (isLeft ? ')' : '(');
}

/// A text of several words, not all of them in parentheses: an operator beside it may take the nearest one alone.
bool FallsApart(std::u16string_view text, Rank outer, TDbVendor dialect) {
  const std::vector<TextPiece> pieces = PiecesOf(text, dialect);
  // a - INTERVAL 8 HOUR: parentheses would be an error. INTERVAL(a, b) + 1 begins with a call.
  const bool isInterval = dialect == DbVMysql && pieces.size() > 1 && IsAnyOf(pieces[0].text, {u"interval"});
  if (isInterval && pieces[1].text != u"(") return false;
  const std::u16string_view valueSigns = outer == kComparison ? u".:?+-" : u".:?";  // a = -1, but a - (-1)
  const auto goesOn = [&](const TextPiece& piece) {  // schema.name, f(x), N'text', :variable
    if (piece.depth > 0 || piece.text == u"(" || piece.text == u")") return piece.depth >= 0;
    const bool isOneSign = piece.text.size() == 1 && !IsWordChar(piece.text[0]);
    const bool isOperator = isOneSign && valueSigns.find(piece.text[0]) == valueSigns.npos;
    return !isOperator && (!piece.isBehindBlank || &piece == &pieces.front());
  };
  return !std::ranges::all_of(pieces, goesOn);
}

bool IsLeaf(const TLzCustomExpression& e) { return e.OpType == Expr_Attr || e.OpType == Expr_Const; }

/// The text that a caller has set for an operand, or for the name or literal that it consists of.
const std::u16string& TextSetFor(const TLz_Node& operand) {
  if (operand.HasOverride()) return operand.OverrideText();
  const TLzCustomExpression* e = AsExpression(const_cast<TLz_Node*>(&operand));
  return (e && IsLeaf(*e) && e->LeftOperand ? *e->LeftOperand : operand).OverrideText();
}

/// A name or literal as the source has it, like most operands. Nothing can part it.
bool IsUnchangedLeaf(TLz_Node* operand) {
  const TLzCustomExpression* e = AsExpression(operand);
  return e && IsLeaf(*e) && TextSetFor(*e).empty();
}

/// b IN (1), b > ALL (2): a set has parentheses, however few its values are. A query writes its own, and some servers
/// have b IN list.
bool IsBareSet(TLz_Node* set, const TLzCustomExpression& whole) {
  TLzCustomExpression* e = BelowReplaced(set);
  const std::u16string& text = TextSetFor(e ? *e : *set);
  if (!text.empty()) return !IsEnclosed(Trim(text), static_cast<TDbVendor>(whole.DbVendor));
  return e && e->OpType != Expr_Parenthesis && e->OpType != Expr_subquery && !WasParsedInside(*e, whole);
}

/// A condition between operators that need a value.
void EmptiedOperandParts(Parts& p, const TLz_Node& operand) {
  const std::u16string_view text = operand.EmptiedText();
  if (!text.empty()) p.kw(nullptr, u"(").literal(text).kw(nullptr, u")");
}

}  // namespace

bool TLzCustomExpression::JoinsConditions() const {
  return JoinsByWord(OpType) || IsMysqlSign(*this, u"&&") || IsMysqlSign(*this, u"||");
}

/// Whether it is gone with an operand that a caller has emptied.
bool TLzCustomExpression::ClosesUp() const { return JoinsConditions() || OpType == Expr_NOT || IsNotSign(*this); }

std::u16string_view TLzCustomExpression::EmptiedText() const {
  const TLzCustomExpression* e = this;
  while (e && e->OpType == Expr_Parenthesis) e = AsExpression(e->LeftOperand);
  if (!e || IsPair(*e)) return {};
  const Rank rank = RankOf(*e);
  const bool isCondition = (rank >= kOr && rank <= kComparison) || e->ClosesUp() || e->OpType == Expr_Exists ||
                           e->OpType == Expr_Plsql_sql_condition;
  return isCondition ? kNoCondition : std::u16string_view();
}

/// a * b, when b has become c + d. In what was parsed as a whole every operand is safe.
bool TLzCustomExpression::LosesOperand(TLz_Node* operand) const {
  if (!operand || IsLeaf(*this)) return false;
  const bool isSet = operand == RightOperand && (OpType == Expr_In || OpType == Expr_NotIn || Quantifier);
  if (isSet) return IsBareSet(operand, *this);
  if (IsUnchangedLeaf(operand)) return false;
  if (operand == RightOperand && (OpType == Expr_Between || OpType == Expr_NotBetween)) return false;  // b AND c
  const Rank rank = RankOf(*this);
  if (rank == kAssignment || rank == kClosed) return false;
  TLzCustomExpression* e = BelowReplaced(operand);
  if (e && IsPair(*e)) return false;
  if (const std::u16string& text = TextSetFor(e ? *e : *operand); !text.empty()) {
    return (rank > kOr || HasUnsureRank(*this)) && FallsApart(text, rank, static_cast<TDbVendor>(DbVendor));
  }
  const Rank inner = e ? RankOf(*e) : kClosed;
  if (inner == kClosed) return false;
  const bool needsOrder = rank == kComparison || (rank > kComparison && operand == RightOperand);
  const bool falls = inner < rank || (inner == rank && needsOrder) || HasUnsureRank(*this) || HasUnsureRank(*e);
  return falls && !WasParsedInside(*e, *this);
}

/// What somebody has put in the place of an operand takes parentheses where it would fall apart.
void TLzCustomExpression::operandParts(Parts& p, TLz_Node* operand) {
  if (!operand || !p.writesText()) {
    p.child(operand);
    return;
  }
  const bool enclosed = LosesOperand(operand);
  const int outer = p.mark();
  if (enclosed) {
    const TokenRange old = operand->Replaced();
    p.inPlaceOf(old.first, old.second).kw(nullptr, u"(");
  }
  const int inner = p.mark();
  p.child(operand);
  if (p.blankSince(inner)) {
    p.rewind(outer);
    if (KeepsOperands()) EmptiedOperandParts(p, *operand);
  } else if (enclosed) {
    p.kw(nullptr, u")");
  }
}

TLz_Node* TLzCustomExpression::leftPart(const Parts& p) const {
  return LeansLeft(*this) && !(p.writesText() && LosesOperand(LeftOperand)) ? LeftOperand : nullptr;
}

std::u16string TLzCustomExpression::XmlTag() const {
  return (std::u16string(u"expr exprtype=\"") += EnumName(OpType)) += u'"';
}

bool TLzCustomExpression::IsComparison() const {
  if ((OpType != Expr_Comparison && OpType != Expr_OP) || !OperatorToken) return false;
  const std::u16string_view sign = OperatorToken->GetText();
  if (sign.starts_with(u"<<") || sign.starts_with(u">>") || sign == u"=>") return false;  // a << 1, f(name => 1)
  return sign.find_first_of(u"<>=!^") == 0 && sign.find_first_of(u"<>=") != sign.npos;
}

/// What leftPart has not written of it.
void TLzCustomExpression::leftOperandParts(Parts& p) {
  if (LosesOperand(LeftOperand)) {
    operandParts(p, LeftOperand);
  } else if (LeansLeft(*this) && KeepsOperands() && p.blankSince(p.nodeStart())) {
    EmptiedOperandParts(p, *LeftOperand);
  }
}

void TLzCustomExpression::parts(Parts& p) {
  if (p.writesText()) leftOperandParts(p);
  if (IsLeaf(*this)) return;  // as most are
  if (IsNotSign(*this)) {
    p.clause(OperatorToken, {}, {}, [&] { operandParts(p, RightOperand); });
    return;
  }
  switch (OpType) {
    case Expr_AND:
    case Expr_OR:
      return conjunctionParts(p);
    case Expr_NOT:
      p.clause(OperatorToken, u"not", {}, [&] { operandParts(p, RightOperand); });
      return;
    case Expr_Unary:  // a sign goes with its operand, or two of them would begin a comment
      p.clause(OperatorToken, {}, {}, [&] { operandParts(p.glue(), RightOperand); });
      return;
    case Expr_Assign:
      return assignmentParts(p);
    case Expr_Rollup:
    case Expr_Cube:
    case Expr_GroupingSets:  // without its columns ROLLUP would be one
      p.optional([&] { p.kw(OperatorToken, kWords[OpType]).tokens(*this).glue(); }, {}, [&] { p.child(LeftOperand); });
      return;
    case Expr_Parenthesis:
      return parenthesisParts(p);
    case Expr_Comma:
      return commaParts(p);
    case Expr_FuncCall:  // f(x).member
      if (OperatorToken) p.glue().kw(OperatorToken->SeparatorToken(), u".").glue().kw(OperatorToken);
      return;
    case Expr_isoftype_list:
      return TypeListParts(p, AsIf<TLz_DummyNode>(LeftOperand));
    case Expr_Plsql_sql_condition:  // SQL%FOUND
      for (TSourceToken* token : NodeTokens()) p.kw(token).glue();
      return;
    case Expr_NotSupported:  // as it stands in the source
      if (HasRange()) TouchingRun(p, StartToken(), EndToken());
      return;
    default:
      if (!JoinsConditions()) break;
      p.joined([&] { operatorParts(p); }, [&] { operandParts(p, RightOperand); });
      return;
  }
  if (p.writesText() && negationParts(p)) return operandParts(p, RightOperand);
  for (const char part : kShapes[OpType]) {
    switch (part) {
      case 'l':
        p.child(LeftOperand);
        break;
      case 'R':
        operandParts(p, RightOperand);
        break;
      case '+':
        operatorParts(p);
        break;
      case 'o':
        p.kw(OperatorToken, kWords[OpType]);
        break;
      case 'w':
        if (!NodeTokens().Count()) p.kw(OperatorToken, kWords[OpType]);
        [[fallthrough]];
      case 't':
        p.tokens(*this);
        break;
      case '.':
        p.glue();
        break;
    }
  }
}

/// The words of a predicate that a caller has made its opposite, or that has none: IS NULL, IS NOT NULL. False for all
/// others.
bool TLzCustomExpression::negationParts(Parts& p) {
  const Negation negation = NegationOf(OpType);
  const bool hasWords = OperatorToken || NodeTokens().Count();
  const bool hasNot = std::ranges::any_of(NodeTokens(), IsNegation);
  if (!negation || (hasWords && (negation == kNegated) == hasNot)) return false;
  const bool isNull = OpType == Expr_IsNull || OpType == Expr_IsNotNull;
  if (isNull) p.kw(IsWord(NodeToken(0), u"is") ? NodeToken(0) : nullptr, u"is");
  if (negation == kNegated) p.kw(nullptr, u"not");
  bool any = false;
  for (TSourceToken* word : NodeTokens()) {
    if (IsNegation(word) || (isNull && IsWord(word, u"is"))) continue;
    p.kw(word);
    any = true;
  }
  if (!any) p.kw(OperatorToken, kWords[OpType]);
  return true;
}

/// The sign or word between two operands. Printed text may break at sums, and does at concatenations.
void TLzCustomExpression::operatorParts(Parts& p) {
  if (p.writesText() && (!OperatorToken || HasNewWord(*this))) {
    p.inPlaceOf(OperatorToken, OperatorToken).kw(nullptr, kWords[OpType]);
    quantifierParts(p);
    return;
  }
  const std::u16string_view sign = OperatorToken ? OperatorToken->GetText() : std::u16string_view();
  const bool isJoint =
      LeftOperand && ((DbVendor == DbVAccess && sign == u"!") || (DbVendor == DbVOracle && sign == u"%"));
  if (sign.starts_with(u'.') || isJoint) {  // [Forms]![f]![c], c%NOTFOUND
    p.glue().kw(OperatorToken).glue();
  } else if (!LeftOperand && IsComparison()) {  // >=@a: only while it touches is it an operator like any other
    p.kw(OperatorToken).glue();
  } else if (!LeftOperand || !RightOperand || sign.empty() || IsWordChar(sign[0])) {
    p.kw(OperatorToken);
  } else if (p.isPrinted() && sign == u"||") {
    p.line().kw(OperatorToken).glue();
  } else if (p.isPrinted() && (sign == u"%" || sign == u"!")) {
    p.glue().kw(OperatorToken).glue();
  } else if (sign == u"!") {  // no server has it: it is that of a placeholder, SET PASSTHRU !server!
    p.kw(OperatorToken);
  } else if ((sign == u"||" || (p.isLaidOut() && (sign == u"+" || sign == u"-"))) && FillsLine(p, *this)) {
    p.line().kw(OperatorToken).space(GlobalFmtOpt.SpaceAroundOperators != 0);
  } else if (p.isPrinted() && OpType == Expr_Arithmetic && GlobalFmtOpt.ArithmeticOperatorLineBreak == obBefore) {
    p.line(GlobalFmtOpt.IndentSize).kw(OperatorToken).space();
  } else if (p.isPrinted() && OpType == Expr_Arithmetic && GlobalFmtOpt.ArithmeticOperatorLineBreak == obAfter) {
    p.space().kw(OperatorToken).line(GlobalFmtOpt.IndentSize);
  } else if (DbVendor == DbVDB2 && (sign == u"-" || sign.ends_with(u'&'))) {  // a-b and &b are one token each
    p.space(1 + p.shiftOf(*this)).kw(OperatorToken).space();
  } else if (JoinsChain(*OperatorToken)) {
    // Or there would be a staircase, or WHEN lines beyond the edge of any window.
    constexpr int kLatestCase = 60;
    p.chainOp(OperatorToken, RightOperand,
              IsCase(RightOperand) && (p.column() > kLatestCase || ChainHasCase(LeftOperand)));
  } else {
    p.op(OperatorToken, {}, p.shiftOf(*this));
  }
  quantifierParts(p);
}

/// ANY, SOME, ALL
void TLzCustomExpression::quantifierParts(Parts& p) {
  constexpr std::u16string_view kQuantifiers[] = {{}, u"any", u"some", u"all"};
  if (!Quantifier) return;
  WordsOfKind(p, QuantifierToken(), EntryOf(kQuantifiers, Quantifier));
}

/// a = 1: neither side stands without the other.
void TLzCustomExpression::assignmentParts(Parts& p) {
  const bool hasTarget = !LeftOperand || !p.blankSince(p.nodeStart());
  operatorParts(p);
  const int value = p.mark();
  operandParts(p, RightOperand);
  if (!hasTarget || (RightOperand && p.blankSince(value))) p.rewind(p.nodeStart());
}

/// AND or OR and what follows it. In printed text both words end in the same column.
void TLzCustomExpression::conjunctionParts(Parts& p) {
  const std::u16string_view word = kWords[OpType];
  const int breaks = p.isPretty() ? p.breaks().andOr : int{obNone};
  p.joined(
      [&] {
        if (breaks == obBefore) p.line(p.shiftOf(*this));
        if (p.writesText()) {
          if (HasNewWord(*this)) p.inPlaceOf(OperatorToken, OperatorToken);
          p.clauseWord(HasNewWord(*this) ? nullptr : OperatorToken, word, 3, true);
        } else {
          p.kw(OperatorToken, word);
        }
        const bool leads = p.isPretty() && OperatorToken && FollowsCommentLine(*OperatorToken);
        if (breaks == obAfter && !leads) p.line();
      },
      [&] { operandParts(p, RightOperand); });
}

/// Parentheses are gone with what a caller has emptied; those of GROUPING SETS (()) have always been empty.
void TLzCustomExpression::parenthesisParts(Parts& p) {
  if (p.writesText() && DoublesParentheses(*this)) return void(p.child(LeftOperand));
  const int outer = p.mark();
  p.kw(LeftParenToken(), u"(");
  const int inner = p.mark();
  if (p.isLaidOut() && IsInRoutine(OwnerLocation) && Is<TLz_List>(LeftOperand)) {
    FilledList(p, As<TLz_List>(LeftOperand));
  } else {
    ValuesParts(p, LeftOperand);
  }
  if (LeftOperand && p.blankSince(inner)) {
    p.rewind(outer);
  } else {
    p.kw(RightParenToken(), u")");
  }
}

/// a, b, c leans right.
void TLzCustomExpression::commaParts(Parts& p) {
  const TLzCustomExpression* rest = this;
  for (int i = 0;; ++i) {
    p.child(rest->LeftOperand);
    if (!rest->RightOperand) return;
    p.separator(rest->OperatorToken, u",", p.ifPrinted(ListStyle::InFours(), ListStyle::Inline()), i);
    const TLzCustomExpression* next = AsExpression(rest->RightOperand);
    if (!next || next->OpType != Expr_Comma || !next->OverrideText().empty()) break;
    rest = next;
  }
  p.child(rest->RightOperand);
}

void ConditionParts(Parts& p, TLzCustomExpression* condition, int outdent) {
  if (condition && p.isPretty()) LineUp(p, *condition, outdent);
  p.child(condition);
}

void TLzCaseExpression::parts(Parts& p) {
  if (OpType != Expr_Case) return TLzCustomExpression::parts(p);  // what a caller has put in its place
  const auto line = [&](int indent) {
    if (p.isPretty()) p.line(indent);
  };
  const int start = p.mark();
  p.kw(NodeToken(0), u"case").child(CaseOperand);
  const int branches = p.mark();
  p.within(WhenList, [&] {
    for (TLzItem when : *WhenList) {
      line(GlobalFmtOpt.CaseWhenIndent);
      p.child(when.node());
    }
  });
  const bool isGone = p.blankSince(branches);  // with its last WHEN
  if (isGone) p.rewind(start);
  if (isGone) {
    if (ElseClause) p.child(ElseClause->Node1);
    return;
  }
  if (ElseClause) {
    p.phrase(ElseClause->Node1, [&] {
      line(GlobalFmtOpt.CaseWhenIndent);
      p.within(ElseClause, [&] { p.kw(ElseClause->Token1, u"else").child(ElseClause->Node1); });
    });
  }
  line(0);
  p.kw(NodeToken(1), u"end");
}

void TLzCaseWhen::parts(Parts& p) {
  const auto condition = [&] {
    WhenOperand(p.kw(NodeToken(0), u"when"), ConditionExpr, ComparesValue);
    if (p.isPretty() && !GlobalFmtOpt.CaseWhenThenSameLine) p.line();
    p.kw(NodeToken(1), u"then");
  };
  p.phrase(ConditionExpr, [&] { p.optional(condition, {}, [&] { p.child(ResultExpr); }); });
}

void TLzObjectAccess::parts(Parts& p) {
  p.child(ObjectExpr);
  MemberParts(p, Methods);
  MemberParts(p, MemberCalls);
  if (MemberAttr) p.glue().kw(MemberAttr->SeparatorToken, u".").glue().child(MemberAttr);
}

void TLzArrayAccess::parts(Parts& p) {
  p.child(ArrayName).glue().child(FirstIndex).glue().child(SecondIndex);
  if (MemberName) p.glue().kw(DotToken, u".").glue().child(MemberName);
}

}  // namespace vorantis

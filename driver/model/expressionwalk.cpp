// What callers ask of an expression, and how they change it.
#include <memory>

#include "core/text.h"
#include "driver/lzexpression.h"
#include "driver/model/dbobjectvisitor.h"
#include "driver/model/selectstatement.h"
#include "driver/model/subqueries.h"
#include "driver/vorantisparser.h"
#include "nodes/filling.h"

namespace vorantis {

struct ExpressionExtras {
  /// They own what the texts have given. The nodes around may know the tokens of an earlier one as their first and
  /// last.
  std::vector<std::unique_ptr<TVorantisParser>> TextParsers;
  TokenRefs TableTokens, FieldTokens;
  std::vector<TLz_Node*> OperandList, TopLevelList;
  std::vector<TLzOpType> OperatorList;
};

const ExpressionExtras& TLzCustomExpression::Extras() const { return SideRecord<ExpressionExtras>(); }
const std::vector<TSourceToken*>& TLzCustomExpression::TableTokens() const { return Extras().TableTokens; }
const std::vector<TSourceToken*>& TLzCustomExpression::FieldTokens() const { return Extras().FieldTokens; }
const std::vector<TLz_Node*>& TLzCustomExpression::OperandList() const { return Extras().OperandList; }
const std::vector<TLzOpType>& TLzCustomExpression::OperatorList() const { return Extras().OperatorList; }
const std::vector<TLz_Node*>& TLzCustomExpression::TopLevelList() const { return Extras().TopLevelList; }

// --- Walks -----------------------------------------------------------------------------------------------------------

namespace {

TLz_List* AsList(TLz_Node* node) { return AsIf<TLz_List>(node); }

/// A list or an expression. PL/SQL's CASE is one, though it has a node type of its own.
bool IsWalked(TLz_Node* node) { return AsList(node) || dynamic_cast<TLzCustomExpression*>(node); }

/// When an expression is visited: before its left operand, between its operands, or after them.
enum Order { kPre, kIn, kPost };

void Walk(TLzCustomExpression& top, Order order, const TLzCustomExpression::Visit& visit) {
  struct Open {
    TLz_Node* node;  // an expression or a list
    int step;        // parts that are done
  };
  std::vector<Open> open{{&top, 0}};
  while (!open.empty()) {
    TLz_Node* node = open.back().node;
    const int step = open.back().step++;
    TLz_Node* next = nullptr;
    if (const TLz_List* list = AsList(node)) {
      if (step < list->Count()) {
        next = list->Items(step).node();
      } else {
        open.pop_back();
      }
    } else {
      auto& expression = static_cast<TLzCustomExpression&>(*node);
      const bool isLeaf = !IsWalked(expression.LeftOperand) && !IsWalked(expression.RightOperand);
      if (step == order && !visit(expression, isLeaf)) return;
      if (step == kPost) {
        open.pop_back();
      } else {
        next = step == kPre ? expression.LeftOperand : expression.RightOperand;
      }
    }
    if (IsWalked(next)) open.push_back({next, 0});
  }
}

}  // namespace

void TLzCustomExpression::PreOrderWalk(const Visit& visit) { Walk(*this, kPre, visit); }
void TLzCustomExpression::InOrderWalk(const Visit& visit) { Walk(*this, kIn, visit); }
void TLzCustomExpression::PostOrderWalk(const Visit& visit) { Walk(*this, kPost, visit); }

void TLzCustomExpression::GetDbObjects() {
  TLzDbObjectVisitor visitor;
  visitor.Execute(*this);
  ExpressionExtras& extras = ChangeSideRecord<ExpressionExtras>();
  extras.TableTokens = std::move(visitor.TableTokens);
  extras.FieldTokens = std::move(visitor.FieldTokens);
}

// --- Operands --------------------------------------------------------------------------------------------------------

namespace {

/// An AND or OR whose operands belong to the chain around it.
TLzCustomExpression* AsConjunction(TLz_Node* node) {
  TLzCustomExpression* e = AsExpression(node);
  const bool isChain = e && (e->OpType == Expr_AND || e->OpType == Expr_OR) && e->LeftOperand && e->RightOperand;
  return isChain && e->OverrideText().empty() ? e : nullptr;
}

bool IsComma(TLz_Node* node) {
  const TLzCustomExpression* e = AsExpression(node);
  return e && e->OpType == Expr_Comma;
}

}  // namespace

void TLzCustomExpression::FlattenExpression() {
  ExpressionExtras& extras = ChangeSideRecord<ExpressionExtras>();
  extras.OperandList.clear();
  extras.OperatorList.clear();
  std::vector<TLzCustomExpression*> open;  // their right operands are still to come
  for (TLz_Node* node = this;;) {
    while (TLzCustomExpression* conjunction = AsConjunction(node)) {
      open.push_back(conjunction);
      node = conjunction->LeftOperand;
    }
    node->SetWalkMark(0);
    extras.OperandList.push_back(node);
    if (open.empty()) return;
    extras.OperatorList.push_back(open.back()->OpType);
    node = open.back()->RightOperand;
    open.pop_back();
  }
}

void TLzCustomExpression::TopLevelExpressions() {
  std::vector<TLz_Node*>& list = ChangeSideRecord<ExpressionExtras>().TopLevelList;
  list.clear();
  const auto add = [&](TLz_Node* node) {
    if (node) list.push_back(node);
  };
  const TLzCustomExpression* right = AsExpression(RightOperand);
  switch (OpType) {
    case Expr_AND:
    case Expr_OR:
      if (!AsConjunction(this)) break;
      FlattenExpression();
      list = OperandList();
      break;
    case Expr_Comma: {
      TLz_Node* rest = this;
      for (; IsComma(rest); rest = As<TLzCustomExpression>(rest)->RightOperand) {
        add(As<TLzCustomExpression>(rest)->LeftOperand);
      }
      add(rest);
      break;
    }
    case Expr_Parenthesis:
      add(LeftOperand);
      break;
    case Expr_NOT:
      add(RightOperand);
      break;
    case Expr_Between:
    case Expr_NotBetween:  // the value and both bounds
    case Expr_Like:
    case Expr_NotLike:  // the value, the pattern and what escapes in it
      add(LeftOperand);
      if (right && (right->OpType == Expr_BetweenTo || right->OpType == Expr_Escape)) {
        add(right->LeftOperand);
        add(right->RightOperand);
      } else {
        add(RightOperand);
      }
      break;
    case Expr_In:
    case Expr_NotIn:  // the value, and the subquery or the list
      add(LeftOperand);
      add(right && AsList(right->LeftOperand) ? right->LeftOperand : RightOperand);
      break;
    default:
      break;
  }
  for (size_t i = 0; i < list.size(); ++i) {
    list[i]->SetWalkMark(0);
    const bool joined = (OpType == Expr_AND || OpType == Expr_OR) && i + 1 < list.size();
    list[i]->SetTopLevelOperator(joined ? OperatorList()[i] : Expr_Unknown);
  }
}

// --- Text ------------------------------------------------------------------------------------------------------------

void TLzCustomExpression::SetAsText(std::u16string_view text) {
  if (ReparseOnSet) {
    TrySetText(text);
  } else {
    TLz_Node::SetAsText(text);
  }
}

namespace {

/// A statement in which an expression is read, with the number of its words on both sides.
struct Frame {
  std::u16string_view before, after;
  int wordsBefore, wordsAfter;
};
constexpr Frame kOfSql = {u"select a from c where ", u"", 5, 0};
constexpr Frame kOfPlsql = {u"begin x := ", u"\n; end;", 3, 3};

/// The expression that is all of the statement between the two words.
TLzCustomExpression* ExpressionBetween(TCustomSqlStatement& statement, const TSourceToken* first,
                                       const TSourceToken* last) {
  struct : TLzVisitorAbs {
    void Enter(TLz_Node& node) override {
      if (node.NodeType != TLzCustomExpression::kNodeType && !dynamic_cast<TLzCustomExpression*>(&node)) return;
      if (node.StartToken() != first || node.EndToken() != last) return;
      found = static_cast<TLzCustomExpression*>(&node);
      Enabled = false;
    }
    const TSourceToken *first, *last;
    TLzCustomExpression* found = nullptr;
  } search;
  search.first = first;
  search.last = last;
  statement.Iterate(search);
  return search.found;
}

/// The text as an expression; nullptr when it is none, or says something else, too.
TLzCustomExpression* ReadExpression(TVorantisParser& parser, std::u16string_view text, const Frame& frame) {
  parser.SubstitutionEnabled = 0;
  parser.SqlText().SetText((std::u16string(frame.before) += text) += frame.after);
  if (parser.Parse() != 0 || parser.SqlStatements.size() != 1) return nullptr;
  TCustomSqlStatement& statement = *parser.SqlStatements[0];
  const TSourceToken *first = statement.GetFirstToken(), *last = statement.SourceTokens.LastSolidToken();
  if (frame.wordsBefore) first = first->NextSolidToken(frame.wordsBefore);
  if (frame.wordsAfter) last = last->NextSolidToken(-frame.wordsAfter);
  return first && last ? ExpressionBetween(statement, first, last) : nullptr;
}

}  // namespace

bool TLzCustomExpression::TrySetText(std::u16string_view text) {
  const auto dialect = static_cast<TDbVendor>(DbVendor);
  const std::u16string words = WithoutTerminator(text, dialect);  // the text may be a piece of the one that goes
  TLz_Node::SetAsText(words);
  if (Trim(words).empty()) return false;

  // The grammar of the place comes first. Routines of Oracle have two.
  const bool isPlsql = DbVendor == DbVOracle && IsInRoutine(OwnerLocation);
  const Frame* frames[] = {isPlsql ? &kOfPlsql : &kOfSql, isPlsql                 ? &kOfSql
                                                          : DbVendor == DbVOracle ? &kOfPlsql
                                                                                  : nullptr};
  TCustomSqlStatement* lender = HolderOf(*this);
  std::unique_ptr<TVorantisParser> parser;
  TLzCustomExpression* condition = nullptr;
  for (const Frame* frame : frames) {
    if (condition || !frame) break;
    parser = std::make_unique<TVorantisParser>(dialect);
    if (lender) lender->LendParsers(*parser);
    condition = ReadExpression(*parser, words, *frame);
  }
  if (!condition) {
    TLz_Node::SetAsText(AsItem(words, *this));
    return false;
  }

  TLz_Node::SetAsText(u"");
  KeepReplaced(EndToken());
  SetStartToken(condition->StartToken());
  SetEndToken(condition->EndToken());
  // A CASE has more parts than can be taken over. That of PL/SQL has a node type of its own.
  const bool whole = condition->OpType == Expr_Case || condition->NodeType != kNodeType;
  NodeType = kNodeType;
  OpType = whole ? Expr_Other : condition->OpType;
  LeftOperand = whole ? condition : condition->LeftOperand;
  RightOperand = condition->RightOperand;
  OperatorToken = condition->OperatorToken;
  Quantifier = condition->Quantifier;
  GetNodeTokens().Clear();
  if (!whole) {
    for (TSourceToken* token : condition->NodeTokens()) AddNodeToken(token);
  }
  ExpressionExtras& extras = ChangeSideRecord<ExpressionExtras>();
  auto texts = std::move(extras.TextParsers);
  extras = {};
  if (!lender) parser->DropParser();  // only the tokens and nodes are needed any more
  texts.push_back(std::move(parser));
  extras.TextParsers = std::move(texts);
  return true;
}

}  // namespace vorantis

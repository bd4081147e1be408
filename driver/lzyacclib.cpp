#include "driver/lzyacclib.h"

#include <algorithm>

#include "core/text.h"
#include "driver/lalrtables.h"
#include "driver/selectstatement.h"
#include "driver/sqlstatement.h"
#include "nodes/constants.h"
#include "nodes/datatypes.h"
#include "nodes/selectnodes.h"

namespace vorantis {

// --- Tables ---------------------------------------------------------------------------------------------------------------

namespace {

/// > 0 shift, < 0 reduce, 0 error.
int ActionAt(const TLzGrammar& g, int state, int column) {
  const int row = g.rowOfState[state];
  if (row == g.noRow) return -g.defaultRule[state];
  const int at = row + column;
  if (at < 0 || at > g.lastEntry || g.columnOfEntry[at] != column) return -g.defaultRule[state];
  const int action = g.table[at];
  return action == g.noAction ? 0 : action;
}

}  // namespace

std::vector<int16_t> CompleteDefaultRules(const TLzGrammar& g) {
  std::vector<int16_t> rules(g.defaultRule, g.defaultRule + g.states);
  for (int state = 0; state < g.states; ++state) {
    if (rules[state] || state == g.finalState) continue;
    int only = 0;
    for (int column = 0; column < g.columns; ++column) {
      const int action = ActionAt(g, state, column);
      if (action == 0 || action == only) continue;
      if (action > 0 || only) {
        only = 0;
        break;
      }
      only = action;
    }
    rules[state] = static_cast<int16_t>(-only);
  }
  return rules;
}

int TLzCustomParser::ActionOf(int state, int code) const {
  if (code < 0 || code >= grammar_.codes) return 0;
  return ActionAt(grammar_, state, grammar_.columnOfCode[code]);
}

// --- Tokens ---------------------------------------------------------------------------------------------------------------

TSourceToken* TLzCustomParser::FetchToken(bool skipTrivia) {
  TSourceToken* token = std::exchange(PushedBackToken, nullptr);
  if (!token) {
    if (TokenCursor >= Tokens->Count()) return nullptr;
    // Nearly always the cursor still stands where the last call has left it.
    token = TokenCursor == nextIndex_ && next_ ? next_ : (*Tokens)[TokenCursor];
    for (;;) {
      TSourceToken* next = Tokens->After(TokenCursor++, token);
      if (token->SkipMark != 1 && token->SkipMark != 2 && (!skipTrivia || token->IsSolid())) {
        next_ = next;
        nextIndex_ = TokenCursor;
        break;
      }
      if (!next) return nullptr;
      token = next;
    }
  }

  const bool isVariable = token->TokenKind == tkBindVariable || token->TokenKind == tkAtVariable;
  if (!isVariable && (!Events || !Events->OnParserToken)) return token;
  if (isVariable && Statement) {
    const bool bound = token->TokenKind == tkBindVariable;
    auto& met = bound ? Statement->BindVariables : Statement->SqlVariables;
    if (met.empty() || met.back()->Token != token) {  // read again after a repair
      auto value = std::make_unique<TLzValue>();
      value->Token = token;
      value->Name = token->GetText();
      const auto* handler = !Events ? nullptr : bound ? &Events->OnBindVariable : &Events->OnVariableFound;
      if (handler && *handler) (*handler)(this, value->Name, value->Value);
      met.push_back(std::move(value));
    }
    if (bound) return token;
    if (Vendor != DbVMssql && Vendor != DbVGeneric) token->TokenKind = tkIdentifier;
  }
  if (Events && Events->OnParserToken) {
    try {
      Events->OnParserToken(this, token, Vendor);
    } catch (...) {
    }
  }
  return token;
}

void TLzCustomParser::ReadLookahead() {
  TSourceToken* token;
  int code;
  do {
    token = FetchToken(true);
    code = token ? std::max<int>(0, token->TokenCode) : 0;
    if (code == TC_BIND_VARIABLE && grammar_.takesBindVariableAsName) token->TokenCode = code = TC_IDENTIFIER;
  } while ((code >= TC_BLOCK_COMMENT && code <= TC_LINE_BREAK) || code == TC_SKIPPED_TEXT);
  if (code == 0) {
    endMarker_.TokenCode = 0;
    token = &endMarker_;
  }
  CurrentToken = token;
  Lookahead = code;
  closes_ = ClosesStatement();
}

// --- The loop -------------------------------------------------------------------------------------------------------------

void TLzCustomParser::Push(int state, const YYSType& value, TSourceToken* first, TSourceToken* last) {
  ++top_;
  state_[top_] = static_cast<int16_t>(state);
  value_[top_] = value;
  first_[top_] = first;
  last_[top_] = last;
}

void TLzCustomParser::PopTo(int height) { top_ = height; }

void TLzCustomParser::ShiftError(TSourceToken* first, TSourceToken* last) {
  Push(ActionOf(State(), TC_ERROR), {}, first, last);
  Lookahead = -1;
  lastStep_ = Step::kNone;
}

/// The state behind a symbol.
int TLzCustomParser::Goto(int state, int rule) const {
  const int symbol = grammar_.symbolOfRule[rule] - grammar_.columns;
  const int at = grammar_.rowOfSymbol[symbol] + state;
  const bool found = at >= 0 && at <= grammar_.lastEntry && grammar_.columnOfEntry[at] == state;
  return found ? grammar_.table[at] : grammar_.defaultGoto[symbol];
}

/// What a state does next: > 0 shift, < 0 reduce, 0 neither; also 0 when it has to see a lookahead that is not read.
int TLzCustomParser::NextAction(int state) const {
  if (const int rule = grammar_.defaultRule[state]) return -rule;
  if (Lookahead < 0 || Lookahead == grammar_.stopCode) return 0;
  if (closes_) {
    const int closing = ActionOf(state, ';');
    if (closing < 0) return closing;
  }
  return ActionOf(state, Lookahead);
}

/// Half of all rules only call a symbol by another name, one after another: ident is a name, a name is an expression ..
/// Where such a chain ends depends on the state below, the state on top and the lookahead, and comes again and again.
void TLzCustomParser::SkipRenames(int rule) {
  const int below = state_[top_ - 1], from = state_[top_];
  const auto lookahead = static_cast<int16_t>(closes_ ? -2 : Lookahead);
  Chain& chain = chains_[(below * 31u + from * 7u + static_cast<unsigned>(Lookahead)) % kChains];
  if (chain.below != below || chain.from != from || chain.lookahead != lookahead || closes_) {
    int state;
    do {
      state = Goto(below, rule);
      rule = -NextAction(state);
    } while (rule > 0 && renames_[rule]);
    chain = {static_cast<int16_t>(below), static_cast<int16_t>(from), lookahead, static_cast<int16_t>(state)};
  }
  state_[top_] = chain.to;
}

/// False when the action has ended the parse.
bool TLzCustomParser::Reduce(int rule) {
  const int length = grammar_.lengthOfRule[rule];
  lastStep_ = Step::kReduce;
  if (renames_[rule]) {  // value and tokens stay where they are
    SkipRenames(rule);
    return true;
  }
  base_ = top_ - length;
  YYSType value;
  if (grammar_.keepsValue) value = value_[top_];
  const bool acted = Act(rule, value, &value_[base_]);
  if (actionResult_ >= 0) return false;
  if (!acted && length == 1) {
    value = value_[top_];
    renames_[rule] = true;
  }
  // Behind the action, which may have read on.
  TSourceToken *first = nullptr, *last = nullptr;
  for (int i = 1; i <= length && !first; ++i) first = first_[base_ + i];
  for (int i = length; i > 0 && !last; --i) last = last_[base_ + i];
  if (acted && first) {
    TLz_Node* made = value.Node ? value.Node : value.ClauseNode;
    if (!made) made = value.TypeNode;
    if (made && !made->HasRange()) {
      made->SetStartToken(first);
      made->SetEndToken(last);
    }
  }
  top_ = base_;
  Push(Goto(State(), rule), value, first, last);
  return true;
}

void TLzCustomParser::ReduceBeforeError() {
  Lookahead = TC_ERROR;
  while (ActionOf(State(), TC_ERROR) < 0 && Reduce(-ActionOf(State(), TC_ERROR))) {
  }
}

int TLzCustomParser::yyparse() {
  Root = nullptr;
  ErrorMessage.clear();
  const bool empty = !PushedBackToken && std::invoke([this] {
    for (int i = TokenCursor; Tokens && i < Tokens->Count(); ++i) {
      const TSourceToken& token = *(*Tokens)[i];
      if (token.IsSolid() && token.TokenCode != 0 && token.SkipMark != 1 && token.SkipMark != 2) return false;
    }
    return true;
  });
  if (empty) return grammar_.emptyResult;

  arena_ = &Statement->NodeArena();
  if (chains_.empty()) chains_.resize(kChains);
  Lookahead = -1;
  next_ = nullptr;
  recoveredAt_ = -1;
  repairs_ = undoHeight_ = 0;
  actionResult_ = -1;
  lastStep_ = Step::kNone;
  top_ = -1;
  Push(0, {}, nullptr, nullptr);
  Start();

  for (;;) {
    if (top_ >= kStackLimit) return OnOverflow();
    if (Lookahead < 0 && !grammar_.defaultRule[State()]) ReadLookahead();
    const int action = NextAction(State());
    if (action > 0) {
      if (action == grammar_.finalState) return 0;
      undoHeight_ = top_;
      YYSType value;
      value.Token = CurrentToken;
      Push(action, value, CurrentToken, CurrentToken);
      lastStep_ = Step::kShift;
      Lookahead = -1;
      if (repairs_) --repairs_;
      OnShift();
    } else if (action < 0) {
      if (!Reduce(-action)) return actionResult_;
    } else if (!Repair()) {
      if (CurrentToken->OldCode()) {  // as a name it was rejected, too
        CurrentToken->TokenCode = static_cast<int16_t>(CurrentToken->OldCode());
        CurrentToken->TokenKind = tkKeyword;
        Lookahead = CurrentToken->TokenCode;
      }
      // Every recovery has to get further than the one before, or it would go on for ever.
      if (std::exchange(recoveredAt_, TokenCursor) >= TokenCursor) return FailureResult();
      if (Recover() == Recovery::kGiveUp) return FailureResult();
    }
  }
}

/// Offers the rejected token to the caller, once between two shifts. True when the parse goes on.
bool TLzCustomParser::Repair() {
  if (!grammar_.repairs || repairs_ || !Events || !Events->OnParserTokenError || Lookahead == grammar_.stopCode ||
      !IsRepairable()) {
    return false;
  }
  PushedBackToken = nullptr;
  ++repairs_;
  bool handled = false, restore = false;
  int backUp = 0;
  try {
    Events->OnParserTokenError(this, CurrentToken, Vendor, ExpectedTokens(), handled, backUp, restore);
  } catch (...) {
    handled = false;
  }
  if (!handled || (!PushedBackToken && AtEnd() && TokenCursor >= Tokens->Count())) return false;
  TokenCursor = std::max(0, TokenCursor - backUp);
  if (restore && lastStep_ != Step::kNone) {
    // What the reductions since then took off the stack is gone, so only a height that still stands can come back.
    PopTo(std::min(top_, undoHeight_));
  }
  Lookahead = -1;
  lastStep_ = Step::kNone;
  return true;
}

// --- Errors ---------------------------------------------------------------------------------------------------------------

TLzCustomParser::Recovery TLzCustomParser::Recover() {
  ReportSyntaxError();
  return Recovery::kGiveUp;
}

int TLzCustomParser::OnOverflow() {
  ErrorMessage = u"yyparse stack overflow";
  return 1;
}

void TLzCustomParser::ReportError(int kind, std::u16string_view hint, std::u16string_view tokenText) {
  if (!OnError) return;
  const bool known = CurrentToken && !AtEnd();
  OnError(kind, hint, tokenText, known ? CurrentToken->LineNo : -1, known ? CurrentToken->ColumnNo : -1);
}

void TLzCustomParser::ReportSyntaxError() {
  if (!OnError) return;
  ReportError(grammar_.errorKind, ExpectedTokens(), AtEnd() ? EndOfInputText() : std::u16string(CurrentToken->GetText()));
}

std::u16string TLzCustomParser::ExpectedTokens() const {
  constexpr int kLimit = 20;
  // What the state shifts, by token code, then what it reduces on.
  std::vector<std::pair<bool, int>> codes;
  for (int column = 0; column < grammar_.columns; ++column) {
    const int action = ActionAt(grammar_, State(), column);
    if (action) codes.emplace_back(action < 0, grammar_.codeOfColumn[column]);
  }
  std::ranges::sort(codes);

  std::u16string hint;
  int names = 0;
  const auto add = [&](std::u16string_view name) {
    if (names++ < kLimit) (hint += ToUpperCase(name)) += u' ';
  };
  if (ActionOf(State(), ';') < 0) add(u";");
  for (const auto& [reduces, code] : codes) {
    const auto row = std::ranges::find(grammar_.displayNames, code, &TRWord::Code);
    if (row != grammar_.displayNames.end()) add(row->Word);
  }
  if (names > kLimit && grammar_.marksCutHint) hint += u"...";
  return names ? hint : u"Unknown";
}

// --- Making nodes -----------------------------------------------------------------------------------------------------------

TLz_List* TLzCustomParser::MakeList(TLzItem item) {
  TLz_List* list = Make<TLz_List>();
  if (item) list->Add(item);
  return list;
}

TLz_List* TLzCustomParser::Append(TLz_List* list, TLzItem item, TSourceToken* separator) {
  if (!list) list = Make<TLz_List>();
  if (!item) return list;
  if (separator) item.SetSeparatorToken(separator);
  list->Add(item);
  return list;
}

TLz_List* TLzCustomParser::MergeLists(TLz_List* target, TLz_List* source) {
  if (!target) return source;
  if (source && source != target) {
    for (TLzItem item : *source) target->Add(item);
    source->Clear();
  }
  return target;
}

TLz_Attr* TLzCustomParser::MakeAttr(TSourceToken* token) {
  TLz_Attr* attr = Make<TLz_Attr>();
  attr->FirstPartToken = token;
  attr->SetStartToken(token);
  attr->SetEndToken(token);
  return attr;
}

TLz_Attr* TLzCustomParser::MakeAttrWithToken(TSourceToken* first, TSourceToken* second, TSourceToken* dot) {
  TLz_Attr* attr = MakeAttr(first);
  attr->AddNodeTokens(dot, second);
  attr->SetEndToken(second);
  return attr;
}

TLzCustomExpression* TLzCustomParser::MakeExpression(TLzOpType type, TSourceToken* op, TLz_Node* left, TLz_Node* right) {
  const auto operand = [&](TLz_Node* node) -> TLz_Node* {
    if (!node) return nullptr;
    TLzOpType wrap;
    switch (node->NodeType) {
      case 320: {
        auto* query = arena_->Make<TSelectSqlStatement>(Vendor, Owner(*arena_));
        query->RootNode = node;
        return query;
      }
      case 2:
        wrap = Expr_Attr;
        break;
      case 33:
        wrap = Expr_Const;
        break;
      default:
        return node;
    }
    if (type == wrap) return node;
    TLzCustomExpression* expression = Make<TLzCustomExpression>();
    expression->OpType = wrap;
    expression->LeftOperand = node;
    expression->SeparatorToken = node->SeparatorToken;
    return expression;
  };
  TLzCustomExpression* expression = Make<TLzCustomExpression>();
  expression->OpType = type;
  expression->OperatorToken = op;
  expression->LeftOperand = operand(left);
  expression->RightOperand = operand(right);
  return expression;
}

TLzCustomExpression* TLzCustomParser::MakeWords(TLzOpType type, TLz_Node* left,
                                                std::initializer_list<TSourceToken*> words, TLz_Node* right) {
  TLzCustomExpression* expression = MakeExpression(type, right ? *words.begin() : nullptr, left, right);
  for (TSourceToken* word : words) expression->AddNodeToken(word);
  return expression;
}

TLzCustomExpression* TLzCustomParser::MakeConstExpression(TSourceToken* token, int constKind) {
  TLz_Const* constant = Make<TLz_Const>();
  constant->ConstKind = static_cast<decltype(constant->ConstKind)>(constKind);
  constant->ValueToken = token;
  return MakeExpression(Expr_Const, nullptr, constant);
}

TLzCustomExpression* TLzCustomParser::MakeAttrExpression(TSourceToken* token) {
  return MakeExpression(Expr_Attr, nullptr, MakeAttr(token));
}

TLzCustomExpression* TLzCustomParser::MakeParenthesis(TSourceToken* left, TLz_Node* operand, TSourceToken* right) {
  TLzCustomExpression* expression = MakeExpression(Expr_Parenthesis, nullptr, operand);
  expression->SetParenTokens(left, right);
  return expression;
}

TLz_SelectStmt* TLzCustomParser::MakeSelectNode(int setOperator, TSourceToken* op, TLz_Node* left, TLz_Node* right) {
  TLz_SelectStmt* node = Make<TLz_SelectStmt>();
  node->SetOperator = static_cast<uint8_t>(setOperator);
  node->SetOperatorToken = op;
  node->LeftSelect = As<TLz_SelectStmt>(left);
  node->RightSelect = As<TLz_SelectStmt>(right);
  return node;
}

}  // namespace vorantis

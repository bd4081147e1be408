#include "driver/lzyacclib.h"

#include <algorithm>

#include "core/text.h"
#include "driver/selectstatement.h"
#include "driver/sqlstatement.h"
#include "nodes/constants.h"
#include "nodes/datatypes.h"
#include "nodes/selectnodes.h"

namespace vorantis {

// --- Tables ---------------------------------------------------------------------------------------------------------

namespace {

/// > 0 shift, < 0 reduce, 0 error.
inline int ActionAt(const TLzGrammar& g, int state, int column) {
  const int row = g.rowOfState[state];
  if (row == g.noRow || !g.HasEntry(row, column)) return -g.defaultRule[state];
  const int action = g.table[row + column];
  return action == g.noAction ? 0 : action;
}

}  // namespace

int TLzCustomParser::ActionOf(int state, int code) const {
  return code < grammar_.codes ? ActionAt(grammar_, state, grammar_.columnOfCode[code]) : 0;
}

// --- Tokens ---------------------------------------------------------------------------------------------------------

/// The next token that the parser does not pass over; nullptr at the end.
inline TSourceToken* TLzCustomParser::NextToken(bool skipTrivia) {
  if (PushedBackToken) return std::exchange(PushedBackToken, nullptr);
  if (TokenCursor != nextIndex_) next_ = Tokens->From(nextIndex_ = TokenCursor);  // somebody has moved it
  int index = TokenCursor;
  TSourceToken* token = nullptr;
  for (; next_ != std::default_sentinel && !token; ++next_, ++index) {
    const bool isPassed = (skipTrivia && !next_->IsSolid()) || next_->SkipMark == 1 || next_->SkipMark == 2;
    if (!isPassed) token = next_.get();
  }
  TokenCursor = nextIndex_ = index;
  return token;
}

[[gnu::always_inline]] inline TSourceToken* TLzCustomParser::Fetch(bool skipTrivia) {
  TSourceToken* token = NextToken(skipTrivia);
  if (!token) return nullptr;
  const bool isVariable = token->TokenKind == tkBindVariable || token->TokenKind == tkAtVariable;
  if (isVariable && Statement) NoteVariable(token);
  const bool isOffered = Events && Events->OnParserToken && !(token->TokenKind == tkBindVariable && Statement);
  return isOffered ? Offer(token) : token;
}

TSourceToken* TLzCustomParser::FetchToken(bool skipTrivia) { return Fetch(skipTrivia); }

/// The handler may answer with another token.
TSourceToken* TLzCustomParser::Offer(TSourceToken* token) {
  try {
    Events->OnParserToken(this, token, Vendor);
  } catch (...) {
  }
  return token;
}

/// Lists the variable with its statement.
void TLzCustomParser::NoteVariable(TSourceToken* token) {
  const bool isBound = token->TokenKind == tkBindVariable;
  auto& met = isBound ? Statement->BindVariables : Statement->SqlVariables;
  if (met.empty() || met.back()->Token != token) {  // read again after a repair
    auto value = std::make_unique<TLzValue>();
    value->Token = token;
    value->Name = token->GetText();
    const auto* handler = !Events ? nullptr : isBound ? &Events->OnBindVariable : &Events->OnVariableFound;
    if (handler && *handler) (*handler)(this, value->Name, value->Value);
    met.push_back(std::move(value));
  }
  if (!isBound && Vendor != DbVMssql && Vendor != DbVGeneric) token->TokenKind = tkIdentifier;
}

void TLzCustomParser::ReadLookahead() {
  TSourceToken* token;
  int code;
  do {
    token = Fetch(true);
    code = token ? std::max<int>(0, token->TokenCode) : 0;
    if (code == TC_BIND_VARIABLE && grammar_.takesBindVariableAsName) token->TokenCode = code = TC_IDENTIFIER;
  } while ((code >= TC_BLOCK_COMMENT && code <= TC_LINE_BREAK) || code == TC_SKIPPED_TEXT);
  if (code == 0) {
    endMarker_.TokenCode = 0;
    token = &endMarker_;
  }
  CurrentToken = token;
  Lookahead = code;
  closes_ = token->Marks & StartsStatementMark && ClosesStatement();
}

// --- The loop -------------------------------------------------------------------------------------------------------

inline void TLzCustomParser::Push(int state, YYSType value, TSourceToken* first, TSourceToken* last) {
  ++top_;
  state_[top_] = static_cast<int16_t>(state);
  value_[top_] = value;
  first_[top_] = first;
  last_[top_] = last;
}

void TLzCustomParser::PopTo(int height) { top_ = height; }

void TLzCustomParser::ShiftError(TSourceToken* first, TSourceToken* last) {
  Push(ActionOf(State(), TC_ERROR), {}, first, last);
  Lookahead = undoHeight_ = -1;
}

/// The state behind what a rule has made.
inline int TLzCustomParser::Goto(int state, int rule) const {
  const TLzRule& made = grammar_.rules[rule];
  return grammar_.HasEntry(made.row, state) ? grammar_.table[made.row + state] : made.defaultGoto;
}

/// Reduces by a rule such as "a name is an expression": value and tokens stay where they are.
inline int TLzCustomParser::Rename(int rule) {
  const int state = Goto(state_[top_ - 1], rule);
  state_[top_] = static_cast<int16_t>(state);
  return state;
}

/// The rule by which a state reduces when there is nothing else that it can do; else 0.
int TLzCustomParser::OnlyRule(int state) const {
  int only = 0;
  for (int column = 0; column < grammar_.columns; ++column) {
    const int action = ActionAt(grammar_, state, column);
    if (action > 0 || (action < 0 && only && only != -action)) return 0;
    if (action < 0) only = -action;
  }
  return only;
}

/// What the parser does next: > 0 shift, < 0 reduce, 0 neither. A lookahead is read only where it decides.
inline int TLzCustomParser::NextAction() {
  int state = State(), rule;
  while ((rule = grammar_.defaultRule[state]) && renames_[rule]) state = Rename(rule);
  if (rule) return -rule;
  if (Lookahead < 0) ReadLookahead();
  if (Lookahead == grammar_.stopCode) return 0;
  if (closes_) {
    const int closing = ActionOf(state, ';');
    if (closing < 0) return closing;
  }
  const int action = Lookahead < grammar_.codes ? ActionAt(grammar_, state, grammar_.columnOfCode[Lookahead]) : 0;
  return action ? action : -OnlyRule(state);  // the error is found behind what is complete
}

namespace {

/// The node that a rule has made.
TLz_Node* NodeIn(YYSType value, YYSlot slot) {
  switch (slot) {
    case YYSlot::Node: return value.Node;
    case YYSlot::ClauseNode: return value.ClauseNode;
    case YYSlot::TypeNode: return value.TypeNode;
    default: return nullptr;  // lists go on growing
  }
}

}  // namespace

/// False when the action has ended the parse.
[[gnu::always_inline]] inline bool TLzCustomParser::Reduce(int rule) {
  const auto [act, row, defaultGoto, length, slot] = grammar_.rules[rule];
  const int base = base_ = top_ - length;
  YYSType value;
  if (act) {
    act(*this, value, &value_[base]);
    if (actionResult_ >= 0) return false;
  } else if (length == 1 && slot == SlotAt(top_)) {
    renames_[rule] = true;
    Rename(rule);
    return true;
  }
  // The entry of the first symbol becomes that of the whole.
  const int whole = top_ = base + 1;
  if (length == 0) first_[whole] = last_[whole] = nullptr;
  for (int i = whole + 1; i <= base + length; ++i) {
    if (!first_[whole]) first_[whole] = first_[i];  // what is empty has no tokens
    if (last_[i]) last_[whole] = last_[i];
  }
  value_[whole] = value;
  if (TLz_Node* made = NodeIn(value, slot); made && first_[whole] && !made->HasRange()) {
    made->SetStartToken(first_[whole]);
    made->SetEndToken(last_[whole]);
  }
  state_[whole] = static_cast<int16_t>(Goto(state_[base], rule));
  return true;
}

void TLzCustomParser::ReduceBeforeError() {
  Lookahead = TC_ERROR;
  int rule;
  do {
    rule = -ActionOf(State(), TC_ERROR);
    if (rule == 0) rule = OnlyRule(State());
  } while (rule > 0 && top_ < kStackLimit && Reduce(rule));
}

int TLzCustomParser::yyparse() {
  Root = nullptr;
  ErrorMessage.clear();
  const bool empty = !PushedBackToken && std::invoke([this] {
    if (!Tokens) return true;
    for (const TSourceToken& token : Tokens->Stretch(TokenCursor, Tokens->Count() - 1)) {
      if (token.IsSolid() && token.TokenCode != 0 && token.SkipMark != 1 && token.SkipMark != 2) return false;
    }
    return true;
  });
  if (empty) return grammar_.emptyResult;

  arena_ = &Statement->NodeArena();
  Lookahead = -1;
  nextIndex_ = -1;
  recoveredAt_ = -1;
  repairs_ = 0;
  undoHeight_ = -1;
  actionResult_ = -1;
  top_ = -1;
  Push(0, {}, nullptr, nullptr);
  Start();

  for (;;) {
    if (top_ >= kStackLimit) return OnOverflow();
    const int action = NextAction();
    if (action > 0) {
      if (action == grammar_.finalState) return 0;
      undoHeight_ = top_;
      Push(action, {.Token = CurrentToken}, CurrentToken, CurrentToken);
      Lookahead = -1;
      if (repairs_) --repairs_;
      OnShift();
    } else if (action < 0) {
      if (renames_[-action]) {
        Rename(-action);
      } else if (!Reduce(-action)) {
        return actionResult_;
      }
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
  if (restore && undoHeight_ >= 0) {
    // What the reductions since then took off the stack is gone, so only a height that still stands can come back.
    PopTo(std::min(top_, undoHeight_));
  }
  Lookahead = undoHeight_ = -1;
  return true;
}

// --- Errors ---------------------------------------------------------------------------------------------------------

TLzCustomParser::Recovery TLzCustomParser::Recover() {
  ReportSyntaxError();
  return Recovery::kGiveUp;
}

int TLzCustomParser::OnOverflow() {
  ErrorMessage = u"yyparse stack overflow";
  return 1;
}

namespace {

/// OPENROWSET ('provider', 'server';'user';'password', ..): no message shows who logs in, and how.
bool IsCredential(const TSourceToken& token) {
  if (token.TokenKind != tkString) return false;
  const TSourceToken* before = &token;
  do before = before->NextSolidToken(-1);
  while (before && (before->TokenKind == tkString || before->TokenCode == ',' || before->TokenCode == ';'));
  const TSourceToken* word = before && before->TokenCode == '(' ? before->NextSolidToken(-1) : nullptr;
  return word && word->TokenCode == TC_OPENROWSET;
}

}  // namespace

void TLzCustomParser::ReportError(int kind, std::u16string_view hint, std::u16string_view tokenText) {
  if (!OnError) return;
  const bool known = CurrentToken && !AtEnd();
  if (known && IsCredential(*CurrentToken)) tokenText = u"'***'";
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
    if (names > kLimit) break;
    const auto row = std::ranges::find(grammar_.displayNames, code, &TRWord::Code);
    if (row != grammar_.displayNames.end()) add(row->Word);
  }
  if (names > kLimit && grammar_.marksCutHint) hint += u"...";
  return names ? hint : u"Unknown";
}

// --- Making nodes ---------------------------------------------------------------------------------------------------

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

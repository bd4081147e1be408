// The LALR runtime: one loop that runs the tables of every grammar.
#pragma once

#include <array>
#include <span>
#include <unordered_map>
#include <unordered_set>

#include "core/lzbasetype.h"
#include "driver/component/events.h"
#include "driver/component/syntaxerror.h"
#include "driver/lzexpression.h"
#include "nodes/constants.h"
#include "nodes/holders.h"
#include "nodes/names.h"
#include "nodes/selectnodes.h"

namespace vorantis {

class TCustomSqlStatement;
class TLz_TypeName;
class TLzCustomParser;

/// The value of a grammar symbol. Which member it is, the symbol's %token or %nterm says.
union YYSType {
  TLz_Node* Node = nullptr;
  TLz_DummyNode* ClauseNode;
  TLz_TypeName* TypeNode;
  TLz_List* List;
  TSourceToken* Token;
};
enum class YYSlot : uint8_t { None, Token, List, Node, ClauseNode, TypeNode };  // single nodes last

/// A symbol on the parser's stack, with the first and last token of what it spans: nullptr when that is empty.
struct TLzSymbol {
  YYSType value;
  TSourceToken *first, *last;
  int32_t state;  ///< of the parser behind it
};

using TLzAction = YYSType(TLzCustomParser& parser, TLzSymbol* rhs);
struct TLzState {
  uint32_t row;  ///< where its actions begin in the table
  int16_t rule;  ///< by which it reduces whatever comes next, or 0
  YYSlot slot;   ///< of the symbol through which it is entered
  /// All that it does is to give that symbol another name: "a name is an expression". `rule` is then the new symbol.
  /// The parser passes through such a state at once.
  bool renames;
};
struct TLzRule {
  TLzAction* act;  ///< nullptr for a rule without an action
  int16_t symbol;  ///< that it makes
  uint8_t length;
  YYSlot slot;  ///< of that symbol

  /// The value stays when the one symbol of the rule gets another name. `kept` is the slot that the symbol has.
  constexpr bool Renames(YYSlot kept) const { return !act && length == 1 && slot == kept; }
};
/// Where a symbol that a rule has made leads to.
struct TLzGotos {
  uint32_t row;   ///< where they begin in the table, by the state before the symbol
  int16_t usual;  ///< for a state without an entry
};
/// Rows lie over one another in the table: an entry is of the row that has it in this column.
struct TLzTableEntry {
  int16_t column;
  int16_t action;  ///< > 0 the state to go to, < 0 the rule to reduce by
};

/// The tables of a grammar (see lalrtables.h), and where it differs from the others.
struct TLzGrammar {
  static constexpr int kUnknown = 2;  ///< column of codes that the grammar does not have; end and error stand before it

  const TLzState* states;
  const TLzRule* rules;
  const TLzGotos* gotos;  ///< by symbol, behind the tokens
  const TLzTableEntry* table;
  const int16_t* columnOfCode;
  int finalState, columns, codes;

  /// The names of tokens in hints; the first row with a code holds.
  std::span<const TRWord> displayNames;
  int stopCode = -1;  ///< a token without a rule, which is not offered for repair
  TSyntaxErrorKind errorKind = ekSyntax;
  bool repairs = true;        ///< a rejected token is offered to OnParserTokenError
  bool marksCutHint = false;  ///< "..." behind a hint of 20 names
  bool hintsByRule = false;   ///< what a state reduces on stands in a hint rule by rule
  bool takesBindVariableAsName = true;
  int emptyResult = 0;  ///< of a text without tokens

  int Find(uint32_t row, uint32_t column, int otherwise) const {
    const TLzTableEntry& entry = table[row + column];
    return entry.column == static_cast<int16_t>(column) ? entry.action : otherwise;
  }
  int ColumnOf(int code) const { return code < codes ? columnOfCode[code] : kUnknown; }
  /// > 0 shift, < 0 reduce, 0 error.
  int ActionAt(int state, int column) const { return Find(states[state].row, column, -states[state].rule); }
  /// The state behind a symbol that a rule has made; `below` is the one before it.
  int Goto(int below, int symbol) const {
    const TLzGotos& to = gotos[symbol - columns];
    return Behind(below, Find(to.row, below, to.usual));
  }
  /// The same when the symbol leads to this state first.
  int Behind(int below, int state) const { return states[state].renames ? Goto(below, states[state].rule) : state; }
};

/// Parser runtime under every grammar. One parser serves many statements, one after another.
class TLzCustomParser : public TLzComponent {
 public:
  static constexpr int kStackLimit = 1048;
  /// Lives while this thread reads a part of a statement by itself, as the SQL of a string. The walks of what is around
  /// it are still on the thread's stack, so it may not be nested as deep.
  struct Inside {
    Inside() { ++Depth; }
    ~Inside() { --Depth; }
    inline static thread_local int Depth = 0;
  };

  TLzCustomParser(const TLzGrammar& grammar, Owner owner = {}) : TLzComponent(owner), grammar_(grammar) {}

  /// Runs the grammar over Tokens. 0: accepted, or nothing to parse.
  int yyparse();
  /// Runs the parse. Where it fails, words before the error are read as names, if the server does not reserve them.
  /// Answers the places of those that have helped, which remain names.
  std::vector<int> FindNames(const std::function<int()>& parse);
  /// False when there is none before the error.
  bool MayFindNames() const;
  /// How many tokens the parser had read when it failed, in that reading of them which got furthest.
  int FurthestError() const { return furthestError_; }
  /// For the second parse of the same tokens: no handler sees again what it has seen.
  bool ReadsAgain = false;
  /// False when a handler has put other tokens in the place of some, which nobody has kept.
  bool CanReadAgain() const { return !hasStandIns_; }
  /// The root stands although the parse has recovered from an error that fails the statement.
  virtual bool KeepsRecoveredRoot() const { return false; }

  TLz_Node* Root = nullptr;                  ///< set by the start rule
  TSourceTokenList* Tokens = nullptr;        ///< to parse, not owned
  TSourceToken* PushedBackToken = nullptr;   ///< delivered first
  TSourceToken* CurrentToken = nullptr;      ///< the lookahead token
  int Lookahead = -1;                        ///< its code; -1 none read
  TCustomSqlStatement* Statement = nullptr;  ///< while the parser is at work
  TDbVendor Vendor = DbVMssql;
  const TStatementEvents* Events = nullptr;
  /// Index of the next token to fetch.
  int TokenCursor() const { return next_.get() ? next_->PosInList - Tokens->RangeFirst() : Tokens->Count(); }
  void SetTokenCursor(int index) { next_ = Tokens->From(index); }
  std::u16string ErrorMessage;  ///< a failure that is no error record
  Arena::Rest SpareMemory;      ///< what one statement leaves to the next
  std::function<void(int kind, std::u16string_view hint, std::u16string_view tokenText, int line, int column)> OnError;

  // --- for actions -------------------------------------------------------------------------------------------------

  /// A node in the memory of the statement.
  template <class T, class... Args>
  T* Make(Args&&... args) {
    T* node = arena_->Make<T>(std::forward<Args>(args)..., Owner(*arena_));
    node->DbVendor = Vendor;
    return node;
  }
  TLz_List* MakeList(TLzItem item = {});
  /// Appends; a new list when there is none. The separator is written before the item.
  TLz_List* Append(TLz_List* list, TLzItem item, TSourceToken* separator = nullptr);
  /// Moves the items of source behind those of target.
  TLz_List* MergeLists(TLz_List* target, TLz_List* source);
  /// A holder whose own tokens are these.
  template <class... Tokens>
  TLz_DummyNode* MakeHolder(Tokens*... tokens) {
    TLz_DummyNode* holder = Make<TLz_DummyNode>();
    holder->AddNodeTokens(tokens...);
    return holder;
  }
  TLz_Attr* MakeAttr(TSourceToken* token);
  TLz_Attr* MakeAttrWithToken(TSourceToken* first, TSourceToken* second, TSourceToken* dot);
  /// An expression over its operands: a raw query becomes a statement, a bare name or constant an expression.
  TLzCustomExpression* MakeExpression(TLzOpType type, TSourceToken* op, TLz_Node* left, TLz_Node* right = nullptr) {
    auto* expression = Make<TLzCustomExpression>();
    expression->OpType = type;
    expression->OperatorToken = op;
    expression->LeftOperand = MakeOperand(type, left);
    expression->RightOperand = MakeOperand(type, right);
    return expression;
  }
  /// An operator of several words: a NOT LIKE b, a IS NULL. They are the expression's own tokens.
  TLzCustomExpression* MakeWords(TLzOpType type, TLz_Node* left, std::initializer_list<TSourceToken*> words,
                                 TLz_Node* right = nullptr);
  TLzCustomExpression* MakeConstExpression(TSourceToken* token, int constKind);
  TLzCustomExpression* MakeAttrExpression(TSourceToken* token);
  TLzCustomExpression* MakeParenthesis(TSourceToken* left, TLz_Node* operand, TSourceToken* right);
  TLz_SelectStmt* MakeSelectNode(TLzSetOperator setOperator, TSourceToken* op, TLz_Node* left, TLz_Node* right);

  /// Ends the parse after the action.
  void Accept() { actionResult_ = 0; }
  void Abort() { actionResult_ = 1; }
  /// The first and last token of the rule that is being reduced, or of its n-th symbol (from 1).
  TSourceToken* FirstTokenOf(int symbol) const { return base_[symbol].first; }
  TSourceToken* LastTokenOf(int symbol) const { return base_[symbol].last; }
  /// The last token of the whole rule, whichever of its symbols are empty.
  TSourceToken* LastToken() const { return lastShifted_; }

  /// Adds the solid tokens up to the terminator, which no rule is to read, to the own tokens of a node. The rule that
  /// is being reduced ends with the last of them.
  void CollectRestOfStatement(TLz_Node* node);

  /// The next token, past those that are marked as skipped.
  TSourceToken* FetchToken(bool skipTrivia);
  void ReportError(int kind, std::u16string_view hint, std::u16string_view tokenText);

 protected:
  enum class Recovery { kGiveUp, kGoOn };
  /// After an error that nobody has repaired. The base gives up.
  virtual Recovery Recover();
  /// Whether the server lets a name be this word.
  virtual bool CanBeName(const TSourceToken& word) const;
  /// False for a rejected token that is what it is, and no name.
  virtual bool IsRepairable() const { return true; }
  /// Whether the lookahead, which starts a statement, closes the open one, as if a ";" stood before it.
  virtual bool ClosesStatement() { return false; }
  /// The code by which the grammar knows a word that starts a statement.
  virtual int CodeOfFirstWord(const TSourceToken& word) const { return word.TokenCode; }
  virtual std::u16string EndOfInputText() { return u"end of input"; }
  virtual int FailureResult() const { return 1; }
  virtual int OnOverflow();

  /// The hint of an error in the present state.
  const std::u16string& ExpectedTokens();
  void ReportSyntaxError();

  /// The action of a state for a token code: > 0 shift, < 0 reduce, 0 none.
  int ActionOf(int state, int code) const { return grammar_.ActionAt(state, grammar_.ColumnOf(code)); }
  /// The list that a symbol stands for; nullptr for another kind of symbol.
  TLz_List* ListIn(const TLzSymbol& symbol) const {
    return grammar_.states[symbol.state].slot == YYSlot::List ? symbol.value.List : nullptr;
  }
  /// The node that a symbol stands for; nullptr for another kind of symbol.
  TLz_Node* NodeIn(const TLzSymbol& symbol) const {
    return grammar_.states[symbol.state].slot == YYSlot::Node ? symbol.value.Node : nullptr;
  }
  /// Reduces what is complete on the stack, so that an error can stand behind it; no further than to a node of the
  /// type.
  void ReduceBeforeError(uint16_t upTo = kNoNodeType);
  /// For an action: no rule takes the next token, whatever it is.
  void RejectLookahead();
  /// Takes all above a symbol off the stack.
  void PopTo(TLzSymbol* symbol);
  void ShiftError(TSourceToken* first, TSourceToken* last);
  /// For an action: the symbol that its rule makes begins with the one before the rule, which leaves the stack, too.
  void TakeInSymbolBelow() { --base_; }
  bool AtEnd() const { return CurrentToken == &endMarker_; }

  const TLzGrammar grammar_;
  std::array<TLzSymbol, kStackLimit + 1> stack_;
  TLzSymbol* const bottom_ = stack_.data();  // the start state, which no symbol has led to
  TLzSymbol* limit_ = bottom_ + kStackLimit;
  TLzSymbol* top_ = bottom_;
  TSourceToken* lastShifted_ = nullptr;  // the last token of what is on the stack

 private:
  TLz_Node* MakeOperand(TLzOpType type, TLz_Node* node) {
    return !node || Is<TLzCustomExpression>(node) || LeafOf(*node) == type ? node : WrapOperand(node);
  }
  /// What an expression is that holds the node alone.
  static TLzOpType LeafOf(const TLz_Node& node) {
    return Is<TLz_Attr>(&node) ? Expr_Attr : Is<TLz_Const>(&node) ? Expr_Const : Expr_Unknown;
  }
  TLz_Node* WrapOperand(TLz_Node* node);
  void NoteVariable(TSourceToken* token);
  TSourceToken* Offer(TSourceToken* token);
  void ReadLookahead();
  void ReadUnusualLookahead();
  void Push(int state, YYSType value, TSourceToken* first, TSourceToken* last);
  int OnlyRule(int state) const;
  std::u16string HintOf(int state) const;
  void PlaceEndMarker(const TSourceToken* last);
  bool Repair();
  bool GoOnBehindError();

  struct NameSearch;  // see secondreading.cpp
  struct Place;
  bool Stands(const Place& place) const;
  bool HasStoodHere(int cursor);
  void NoteLookahead();
  void ReadAgainFrom(int word);
  bool ReadEarlierWordAsName();
  bool HasFoundName() const;
  bool IsSearchDone() const;

  /// What a symbol brings about: the state that it leads to, past those that only rename it, and the rule by which the
  /// parser then reduces whatever comes next. 0 for none.
  struct Step {
    int16_t state = 0, rule = 0;
  };
  Step StepTo(int state) const { return {static_cast<int16_t>(state), grammar_.states[state].rule}; }
  template <class Find>
  Step StepFrom(int state, int symbol, Find find);
  Step TokenStep(int state, int column);
  Step LookaheadStep(int state);
  int StateBehind(int column, int next);
  /// A name can stand in the place of the lookahead, and the grammar does not make one of it anyway.
  bool IsOtherAsName();
  bool Reduce(Step& step);

  /// The tables are large, and SQL takes few ways through them. Those taken last lie close together here.
  struct Way {
    uint32_t from = ~0u;  // state and symbol
    Step step;
  };
  std::array<Way, 4096> ways_;
  /// By state. A script makes the same mistake again and again, and each keyword that is a name asks for one, too.
  std::unordered_map<int, std::u16string> hints_;

  Arena* arena_ = nullptr;
  TSourceToken endMarker_;
  TSourceTokenList::Iterator next_;
  uint64_t unusual_ = 0;     // a bit for each kind of token that is not taken as it stands
  uint16_t column_ = 0;      // of the lookahead in the table
  bool isEnd_ = false;       // the lookahead closes the open statement, or the parse
  bool offers_ = false;      // somebody wants to see each token
  bool isRepaired_ = false;  // since the last shift
  bool isEndRepaired_ = false;
  bool hasStandIns_ = false;
  int recoveredAt_ = -1;  // the cursor at the last recovery
  int furthestError_ = 0;
  int actionResult_ = -1;             // >= 0 ends the parse
  TLzSymbol* base_ = nullptr;         // below the first symbol of the rule being reduced
  TLzSymbol* beforeShift_ = nullptr;  // the top before the last shift, while that can be undone
  NameSearch* search_ = nullptr;

  // What the handlers have seen and answered.
  std::unordered_set<const TSourceToken*> offered_;
  std::unordered_map<const TSourceToken*, std::u16string> answers_;
};

}  // namespace vorantis

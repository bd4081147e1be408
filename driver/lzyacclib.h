// The LALR runtime: one loop that runs the tables of every grammar.
#pragma once

#include <array>
#include <span>

#include "core/lzbasetype.h"
#include "driver/events.h"
#include "driver/lzexpression.h"
#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

class TCustomSqlStatement;
class TLz_SelectStmt;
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
enum class YYSlot : uint8_t { None, Token, List, Node, ClauseNode, TypeNode };

using TLzAction = void(TLzCustomParser& parser, YYSType& value, YYSType* rhs);
struct TLzRule {
  TLzAction* act;       ///< nullptr for a rule without an action
  int32_t row;          ///< where the gotos of the symbol that it makes begin in the table
  int16_t defaultGoto;  ///< the state behind that symbol, for a state that has no entry there
  uint8_t length;
  YYSlot slot;          ///< of that symbol
};

/// The tables that Bison writes, and where a grammar differs from the others.
struct TLzGrammar {
  const int* rowOfState;          ///< where the actions of a state begin in `table`
  const int16_t* defaultRule;     ///< by state: the rule by which it reduces whatever comes next, or 0
  const TLzRule* rules;
  const int16_t* table;           ///< > 0 the state to go to, < 0 the rule to reduce by
  const int16_t* columnOfEntry;   ///< whose entry stands in `table`
  const int16_t* columnOfCode;
  const int16_t* codeOfColumn;
  const YYSlot* slotOfSymbol;
  const int16_t* symbolOfState;   ///< through which a state is entered
  int finalState, lastEntry, columns, codes, ruleCount;
  int noRow, noAction;            ///< the values that stand for nothing in rowOfState and in table

  /// The names of tokens in hints; the first row with a code holds.
  std::span<const TRWord> displayNames;
  int stopCode = -1;               ///< a token that ends the parse at once
  uint8_t errorKind = 3;
  bool repairs = true;             ///< a rejected token is offered to OnParserTokenError
  bool marksCutHint = false;       ///< "..." behind a hint of 20 names
  bool takesBindVariableAsName = true;
  int emptyResult = 0;             ///< of a text without tokens

  bool HasEntry(int row, int column) const {
    const unsigned at = row + column;
    return at <= static_cast<unsigned>(lastEntry) && columnOfEntry[at] == column;
  }
};

/// Parser runtime under every grammar. One parser serves many statements, one after another.
class TLzCustomParser : public TLzComponent {
 public:
  static constexpr int kStackLimit = 1048;

  TLzCustomParser(const TLzGrammar& grammar, Owner owner = {})
      : TLzComponent(owner), grammar_(grammar), renames_(grammar.ruleCount) {}

  /// Runs the grammar over Tokens. 0: accepted, or nothing to parse.
  int yyparse();

  TLz_Node* Root = nullptr;            ///< set by the start rule
  TSourceTokenList* Tokens = nullptr;  ///< to parse, not owned
  int TokenCursor = 0;                 ///< index of the next token to fetch
  TSourceToken* PushedBackToken = nullptr;  ///< delivered first
  TSourceToken* CurrentToken = nullptr;     ///< the lookahead token
  int Lookahead = -1;                       ///< its code; -1 none read
  TCustomSqlStatement* Statement = nullptr;
  TDbVendor Vendor = DbVMssql;
  const TStatementEvents* Events = nullptr;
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
  TLzCustomExpression* MakeExpression(TLzOpType type, TSourceToken* op, TLz_Node* left, TLz_Node* right = nullptr);
  /// An operator of several words: a NOT LIKE b, a IS NULL. They are the expression's own tokens.
  TLzCustomExpression* MakeWords(TLzOpType type, TLz_Node* left, std::initializer_list<TSourceToken*> words,
                                 TLz_Node* right = nullptr);
  TLzCustomExpression* MakeConstExpression(TSourceToken* token, int constKind);
  TLzCustomExpression* MakeAttrExpression(TSourceToken* token);
  TLzCustomExpression* MakeParenthesis(TSourceToken* left, TLz_Node* operand, TSourceToken* right);
  TLz_SelectStmt* MakeSelectNode(int setOperator, TSourceToken* op, TLz_Node* left, TLz_Node* right);

  /// Ends the parse after the action.
  void Accept() { actionResult_ = 0; }
  void Abort() { actionResult_ = 1; }
  /// The first and last token of the rule that is being reduced, or of its n-th symbol (from 1).
  TSourceToken* FirstTokenOf(int symbol) const { return first_[base_ + symbol]; }
  TSourceToken* LastTokenOf(int symbol) const { return last_[base_ + symbol]; }

  /// The next token, past those that are marked as skipped.
  TSourceToken* FetchToken(bool skipTrivia);
  void ReportError(int kind, std::u16string_view hint, std::u16string_view tokenText);

 protected:
  enum class Recovery { kGiveUp, kGoOn };
  /// After an error that nobody has repaired. The base gives up.
  virtual Recovery Recover();
  /// False for a rejected token that is what it is, and no name.
  virtual bool IsRepairable() const { return true; }
  /// Whether the lookahead, which starts a statement, closes the open one, as if a ";" stood before it.
  virtual bool ClosesStatement() { return false; }
  virtual std::u16string EndOfInputText() { return u"end of input"; }
  virtual void Start() {}
  virtual void OnShift() {}
  virtual int FailureResult() const { return 1; }
  virtual int OnOverflow();

  std::u16string ExpectedTokens() const;
  void ReportSyntaxError();

  /// The action of a state for a token code: > 0 shift, < 0 reduce, 0 none.
  int ActionOf(int state, int code) const;
  int State() const { return state_[top_]; }
  YYSlot SlotAt(int height) const { return grammar_.slotOfSymbol[grammar_.symbolOfState[state_[height]]]; }
  /// nullptr where something else stands.
  TLz_List* ListAt(int height) const { return SlotAt(height) == YYSlot::List ? value_[height].List : nullptr; }
  /// Reduces what is complete on the stack, so that an error can stand behind it.
  void ReduceBeforeError();
  /// Takes the entries above a height off the stack.
  void PopTo(int height);
  void ShiftError(TSourceToken* first, TSourceToken* last);
  bool AtEnd() const { return CurrentToken == &endMarker_; }

  const TLzGrammar& grammar_;
  int top_ = 0;  // height of the stack; entry 0 is the start state
  std::array<int16_t, kStackLimit + 1> state_;
  std::array<YYSType, kStackLimit + 1> value_;
  std::array<TSourceToken*, kStackLimit + 1> first_, last_;  // what each entry spans; nullptr when nothing

 private:
  TSourceToken* NextToken(bool skipTrivia);
  TSourceToken* Fetch(bool skipTrivia);
  void NoteVariable(TSourceToken* token);
  TSourceToken* Offer(TSourceToken* token);
  void ReadLookahead();
  int NextAction();
  int Goto(int state, int rule) const;
  void Push(int state, YYSType value, TSourceToken* first, TSourceToken* last);
  bool Reduce(int rule);
  int Rename(int rule);
  int OnlyRule(int state) const;
  bool Repair();

  Arena* arena_ = nullptr;
  std::vector<uint8_t> renames_;  // the rules that have turned out to do no more than Rename
  bool closes_ = false;  // the lookahead closes the open statement
  TSourceToken endMarker_;
  TSourceTokenList::Iterator next_;
  int nextIndex_ = -1;  // where next_ stands
  int recoveredAt_ = -1;  // the cursor at the last recovery
  int base_ = 0;            // the entry below the first symbol of the rule being reduced
  int actionResult_ = -1;   // >= 0 ends the parse
  int repairs_ = 0;         // since the last shift
  int undoHeight_ = -1;     // of the stack before the last shift, while that can be undone
};

}  // namespace vorantis

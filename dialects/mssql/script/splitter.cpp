#include "dialects/common/neighbours.h"
#include "dialects/mssql/script/script.h"
#include "dialects/mssql/script/statementstarts.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/lzdbcmds.h"
#include "driver/model/smallstatements.h"
#include "driver/vorantisparser.h"

namespace vorantis::mssql {
namespace {

/// CREATE or ALTER of a routine, which the body of another one cannot hold.
bool StartsRoutine(const TSourceToken& token) {
  return StartsStatement(token) && IsOneOf(&token, TC_CREATE, TC_ALTER) && IsRoutine(KindOfObject(token));
}

/// Finds where statements end. Those that hold others are kept on a stack, so that they can be nested to any depth.
class Splitter {
 public:
  explicit Splitter(TCustomVorantisParser& component)
      : component_(component), tokens_(component.SourceTokenList), landmarks_(component.Landmarks()) {
    if (tokens_.Count()) GoTo(tokens_[0]);
    if (next_ && !next_->IsSolid()) Take();
  }
  void Run();

 private:
  enum class Open : uint8_t {
    kIf,     ///< its statement may be followed by ELSE and another one
    kBlock,  ///< statements up to END
  };

  /// The next solid token; nullptr at the end.
  const TSourceToken* Token() const { return next_; }
  int Code() const { return Token() ? Token()->TokenCode : 0; }
  bool BatchEnds() const { return !Token() || Code() == TC_GO; }
  void GoTo(const TSourceToken* token) {
    next_ = token;
    if (landmark_ != landmarks_.end() && *landmark_ == token) ++landmark_;
  }
  void Take() { GoTo(After(next_)); }
  /// Passes over names, literals and the like, too.
  void TakeWords() { next_ = landmark_ != landmarks_.end() ? *landmark_++ : nullptr; }
  int LastTaken() const {
    return tokens_.NextSolidTokenAt(Token() ? Token()->PosInList : tokens_.Count(), -1)->PosInList;
  }
  void TakeSemicolons() {
    while (Code() == ';') Take();
  }
  template <class Test>
  void TakeUntil(Test test) {
    do TakeWords();
    while (!BatchEnds() && !test(*Token()));
  }

  void PassGo();
  void PassStatement();
  bool PassNext();
  bool PassDefinition();
  void PassWords();
  void PassSimple() {
    PassWords();
    TakeSemicolons();
  }
  bool CloseCompleted();
  bool TakeEnd();

  TCustomVorantisParser& component_;
  const TSourceTokenList& tokens_;
  const TokenLandmarks& landmarks_;
  TokenLandmarks::Iterator landmark_ = landmarks_.begin();  // the first one behind next_
  const TSourceToken* next_ = nullptr;
  std::vector<Open> open_;
  bool leftOpen_ = false;  // the last words have ended inside parentheses
};

void Splitter::Run() {
  bool startsBatch = true;
  while (Token()) {
    if (Code() == ';') {  // of no statement
      Take();
      continue;
    }
    const int first = Token()->PosInList;
    const bool isGo = Code() == TC_GO;
    std::unique_ptr<TCustomSqlStatement> statement =
        (startsBatch ? NewFirstStatement : NewStatement)(*Token(), component_.DbVendor);
    if (isGo) {
      PassGo();
    } else if (statement || Code() == TC_CREATE || HasBodyOfUnit(*Token())) {  // CREATE OR ALTER ends as CREATE would
      PassStatement();
    } else {
      PassSimple();
    }
    startsBatch = isGo;
    const bool leftOpen = std::exchange(leftOpen_, false);
    // Nobody else would see that it has taken in the statements behind it.
    if (leftOpen && dynamic_cast<TUnknownSqlStatement*>(statement.get())) statement.reset();
    if (statement) {
      component_.AddStatement(std::move(statement), first, LastTaken());
    } else {
      component_.AddInvalidStatement(first, LastTaken());
    }
  }
}

/// GO [5] [;]
void Splitter::PassGo() {
  Take();
  if (Code() == TC_INTEGER_NUMBER && Token()->SkipMark) Take();
  while (Code() == ';' && !StartsLine(*Token())) Take();
}

void Splitter::PassStatement() {
  open_.clear();
  do {
    while (!PassNext()) {
    }
  } while (!CloseCompleted());
}

/// Passes over the statement at the current token; of one that holds others only what stands before the first of them,
/// which gives false.
bool Splitter::PassNext() {
  if (BatchEnds()) return true;
  switch (Code()) {
    case ';':
      TakeSemicolons();
      return true;
    case TC_MSSQL_LABEL:
      Take();
      return true;
    case TC_IF:
      PassWords();
      open_.push_back(Open::kIf);
      return false;
    case TC_WHILE:
      PassWords();
      return false;
    case TC_BEGIN:
      if (!OpensBlock(*Token())) break;
      Take();
      if (Code() == TC_TRY || Code() == TC_CATCH) Take();
      if (Code() == TC_MSSQL_SEMICOLON_AFTER_BEGIN) TakeSemicolons();
      open_.push_back(Open::kBlock);
      return false;
    case TC_CREATE:
    case TC_ALTER:
      return PassDefinition();
    case TC_ELSE:  // the statement before it is missing
      if (!open_.empty() && open_.back() == Open::kIf) return true;
      break;
    case TC_END:
      if (!StartsStatement(*Token()) && !open_.empty()) return true;
      break;
    default:
      if (HasBodyOfUnit(*Token())) return PassDefinition();
      break;
  }
  PassSimple();
  return true;
}

/// CREATE or ALTER. False when the body of a function follows.
bool Splitter::PassDefinition() {
  const TSourceToken* kind = KindOfObject(*Token());
  if (IsOneOf(kind, TC_PROCEDURE, TC_MSSQL_PROC, TC_MSSQL_TRIGGER)) {
    TakeUntil(StartsRoutine);
    return true;
  }
  if (IsOneOf(kind, TC_FUNCTION) || HasBodyOfUnit(*Token())) {
    TakeUntil(
        [](const TSourceToken& token) { return IsOneOf(&token, ';', TC_BEGIN, TC_RETURN) || StartsRoutine(token); });
    if (Code() == TC_BEGIN || Code() == TC_RETURN) return false;
    TakeSemicolons();
    return true;
  }
  PassSimple();
  return true;
}

/// To the next statement, the ";", or the ELSE or END of a statement around this one.
void Splitter::PassWords() {
  int depth = 0, cases = 0;
  do {
    switch (Code()) {
      case '(':
        ++depth;
        break;
      case ')':
        depth -= depth > 0;
        break;
      case TC_CASE:
        cases += depth == 0;
        break;
      case TC_END:
        cases -= depth == 0 && cases > 0;
        break;
      default:
        break;
    }
    TakeWords();
    leftOpen_ = depth > 0;
    if (BatchEnds() || EndsStatement(*Token())) return;
    if (StartsStatement(*Token())) return;  // also behind a "(" that nothing closes
  } while (depth > 0 || cases > 0 || !IsOneOf(Token(), TC_ELSE, TC_END));
}

/// A statement is complete, and with it those around it that wait for no other. False when there is one that does.
bool Splitter::CloseCompleted() {
  while (!open_.empty() && !BatchEnds()) {
    if (open_.back() == Open::kIf) {
      open_.pop_back();
      if (Code() != TC_ELSE) continue;
      Take();
      return false;
    }
    if (Code() != TC_END || StartsStatement(*Token()) || !TakeEnd()) return false;
    open_.pop_back();
  }
  return true;
}

/// END [TRY | CATCH]. False when the CATCH part follows.
bool Splitter::TakeEnd() {
  Take();
  if (Code() == TC_TRY) {
    Take();
    if (Code() == TC_BEGIN && IsOneOf(After(Token()), TC_CATCH)) {
      Take();
      Take();
      return false;
    }
  } else if (Code() == TC_CATCH) {
    Take();
  }
  TakeSemicolons();
  return true;
}

}  // namespace

void Split(TCustomVorantisParser& component) { Splitter(component).Run(); }

}  // namespace vorantis::mssql

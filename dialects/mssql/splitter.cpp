#include "dialects/mssql/splitter.h"

#include "dialects/mssql/neighbours.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/vorantisparser.h"

namespace vorantis {
namespace {

// Keywords of this dialect alone.
constexpr int TC_SCHEMA = 703, TC_TRIGGER = 683, TC_XML = 539;

bool StartsHere(const TSourceToken& token) { return token.Marks & StartsStatementMark; }

/// What is created or altered: the word after CREATE [OR ALTER] or ALTER.
const TSourceToken* KindOfObject(const TSourceToken& definition) {
  const TSourceToken* word = After(&definition);
  return IsOneOf(word, TC_OR) ? After(After(word)) : word;
}

/// CREATE or ALTER of a routine, which the body of another one cannot hold.
bool StartsRoutine(const TSourceToken& token) {
  return StartsHere(token) && IsOneOf(&token, TC_CREATE, TC_ALTER) &&
         IsOneOf(KindOfObject(token), TC_PROCEDURE, TC_MSSQL_PROC, TC_FUNCTION, TC_TRIGGER);
}

/// Finds where statements end. Those that hold others are kept on a stack, so that they can be nested to any depth.
class Splitter {
 public:
  explicit Splitter(TCustomVorantisParser& component)
      : component_(component), tokens_(component.SourceTokenList), at_(SolidToken(0)) {}
  void Run();

 private:
  enum class Open : uint8_t {
    kIf,     ///< its statement may be followed by ELSE and another one
    kBlock,  ///< statements up to END
  };

  /// The first solid token from an index on.
  const TSourceToken* SolidToken(int index) const {
    for (const int count = tokens_.Count(); index < count; ++index) {
      if (const TSourceToken* token = tokens_[index]; token->IsSolid()) return token;
    }
    return nullptr;
  }
  int Code() const { return at_ ? at_->TokenCode : 0; }
  bool BatchEnds() const { return !at_ || at_->TokenCode == TC_GO; }
  void Take() {
    last_ = at_->PosInList;
    at_ = SolidToken(last_ + 1);
  }
  void TakeSemicolons() {
    while (Code() == ';') Take();
  }
  template <class Test>
  void TakeUntil(Test test) {
    do Take();
    while (!BatchEnds() && !test(*at_));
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
  const TSourceToken* at_;  // the next solid token; nullptr at the end
  int last_ = -1;           // index of the one before it
  std::vector<Open> open_;
};

void Splitter::Run() {
  bool startsBatch = true;
  while (at_) {
    if (Code() == ';') {  // of no statement
      Take();
      continue;
    }
    const int first = at_->PosInList;
    const bool isGo = Code() == TC_GO;
    std::unique_ptr<TCustomSqlStatement> statement = NewMssqlStatement(*at_, startsBatch, component_.DbVendor);
    if (isGo) {
      PassGo();
    } else if (statement) {
      PassStatement();
    } else {
      PassSimple();
    }
    startsBatch = isGo;
    if (statement) {
      component_.AddStatement(std::move(statement), first, last_);
    } else {
      component_.AddInvalidStatement(first, last_);
    }
  }
}

/// GO 5
void Splitter::PassGo() {
  Take();
  if (Code() == TC_INTEGER_NUMBER && at_->SkipMark) Take();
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
  const TSourceToken* next = After(at_);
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
      if (IsOneOf(next, TC_MSSQL_TRAN, TC_MSSQL_TRANSACTION, TC_MSSQL_DISTRIBUTED, TC_MSSQL_DIALOG,
                  TC_MSSQL_CONVERSATION)) {
        break;
      }
      Take();
      if (IsOneOf(next, TC_TRY, TC_CATCH)) Take();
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
      if (!StartsHere(*at_) && !open_.empty()) return true;
      break;
    default:
      break;
  }
  PassSimple();
  return true;
}

/// CREATE or ALTER. False when the body of a function follows.
bool Splitter::PassDefinition() {
  const bool creates = Code() == TC_CREATE;
  const TSourceToken* kind = KindOfObject(*at_);
  if (IsOneOf(kind, TC_PROCEDURE, TC_MSSQL_PROC, TC_TRIGGER)) {
    TakeUntil(StartsRoutine);
    return true;
  }
  if (IsOneOf(kind, TC_FUNCTION)) {
    int depth = 0;
    TakeUntil([&](const TSourceToken& token) {
      depth += token.TokenCode == '(' ? 1 : token.TokenCode == ')' ? -1 : 0;
      return token.TokenCode == ';' || (depth <= 0 && IsOneOf(&token, TC_BEGIN, TC_RETURN)) || StartsRoutine(token);
    });
    if (Code() == TC_BEGIN || Code() == TC_RETURN) return false;
    TakeSemicolons();
    return true;
  }
  // Either may hold other statements.
  if (creates && (IsOneOf(kind, TC_SCHEMA) || (IsOneOf(kind, TC_XML) && IsOneOf(After(kind), TC_SCHEMA)))) {
    TakeUntil([](const TSourceToken& token) { return token.TokenCode == ';'; });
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
      case '(': ++depth; break;
      case ')': depth -= depth > 0; break;
      case TC_CASE: cases += depth == 0; break;
      case TC_END: cases -= depth == 0 && cases > 0; break;
      default: break;
    }
    Take();
    if (BatchEnds() || (Code() == ';' && at_->TokenKind != tkIdleSemicolon)) return;
  } while (depth > 0 || !(StartsHere(*at_) || (cases == 0 && (Code() == TC_ELSE || Code() == TC_END))));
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
    if (Code() != TC_END || StartsHere(*at_) || !TakeEnd()) return false;
    open_.pop_back();
  }
  return true;
}

/// END [TRY | CATCH]. False when the CATCH part follows.
bool Splitter::TakeEnd() {
  Take();
  if (Code() == TC_TRY) {
    Take();
    if (Code() == TC_BEGIN && IsOneOf(After(at_), TC_CATCH)) {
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

void SplitMssqlStatements(TCustomVorantisParser& component) { Splitter(component).Run(); }

}  // namespace vorantis

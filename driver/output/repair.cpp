#include "driver/output/repair.h"

#include <algorithm>
#include <utility>

#include "core/text.h"
#include "driver/lzdbcmds.h"
#include "driver/output/unpaired.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

constexpr StandIn kStatement = {u"open ", u""};
constexpr StandIn kDeclaration = {u"x ", u""};
constexpr StandIn kInnerDeclaration = {u"declare ", u" int"};
constexpr StandIn kCondition = {u"", u" = 1", false};
constexpr StandIn kIf = {u"if ", u" = 1", false};
constexpr StandIn kLoop = {u"while ", u" = 1", false};

// Heads
constexpr StandIn kPackage = {u"create package ", u""};
constexpr StandIn kBody = {u"create package body ", u""};
constexpr StandIn kUnit = {u"create procedure ", u""};
constexpr StandIn kRoutine = {u"create procedure ", u"()"};
constexpr StandIn kInnerRoutine = {u"procedure ", u""};
constexpr StandIn kTrigger = {u"<<", u">>"};  // which is a block with a head
constexpr StandIn kView = {u"create view ", u""};

bool DemandsOperand(const TSourceToken* token) {
  return IsSign(token, u"=<>+-*/(,") || IsWord(token, u"and", u"between", u"in", u"like", u"not", u"or");
}

/// For a block that ends at the next but one ";". `opener`: BEGIN, or the last word before its first statement.
std::u16string EndFor(const TSourceToken& opener, const TSourceToken* head, std::vector<Failed>& failed) {
  failed.push_back({{}, kStatement});
  const std::u16string end = (u" open " + NameOfStandIn(failed.size())) +=
      IsWord(&opener, u"repeat") ? u"; until a = 1 end " : u"; end ";
  if (IsWord(&opener, u"begin")) return end + u";";
  const TSourceToken* kind = IsWord(&opener, u"do", u"then") ? head : &opener;
  return (end + std::u16string(IsWord(kind, u"when") ? u"case" : kind->GetText())) += u";";
}

/// Of Oracle, DB2 and MySQL.
class RoutineRepair {
 public:
  explicit RoutineRepair(std::vector<Failed>& failed) : failed_(failed) {}

  std::u16string Run(TSourceTokenList::Range tokens, const TSyntaxErrorArray& errors) {
    unpaired_ = FindUnpaired(tokens);
    for (const TSourceToken& token : tokens) {
      if (token.IsSolid()) {
        const bool fails = std::ranges::any_of(errors, [&](const TSyntaxError& error) { return error.IsAt(token); });
        hasFailed_ |= fails;
        if (!IsInFailedBlock(token, fails)) Pass(token);
      }
      text_ += token.GetText();
      text_ += std::exchange(end_, {});
      if (token.IsBlank()) OutdentLine(token.GetText());
    }
    return std::move(text_);
  }

 private:
  /// Of MySQL's grammar, which knows no BEGIN in a body, nor in a handler
  bool IsInFailedBlock(const TSourceToken& token, bool fails) {
    const bool isBegin = IsWord(&token, u"begin"), hasBegun = openBlocks_ > 0;
    if (!hasBegun && !(fails && isBegin && isInBody_)) return false;
    if (std::exchange(mayStart_, false)) StartAt(token);
    const TSourceToken* kind = KindOfEnd(token);
    const bool closes = IsWord(&token, u"end") && (!kind || IsWord(kind, u"case"));
    const bool isCase = IsWord(&token, u"case") && !IsWord(token.NextSolidToken(-1), u"end");
    openBlocks_ += isBegin + isCase - closes;
    return true;
  }

  void Pass(const TSourceToken& token) {
    if (mayStart_ || (IsWord(&token, u"when") && IsWord(head_, u"case") && !isHalf_)) StartAt(token);
    isHalf_ |= head_ && unpaired_.contains(&token);
    openParentheses_ += IsSign(&token, u"(") - IsSign(&token, u")");
    const bool opensBranch = OpensBranch(token);
    hasFailed_ |= (opensBranch || token.IsTerminator()) && FailsBefore(token);
    if (hasFailed_ && head_ && head_ != &token) Replace(token, opensBranch);
    const bool opensDeclarations = OpensDeclarations(token);
    const bool endsHead = opensDeclarations || (!head_ && IsWord(&token, u"begin"));
    if (endsHead && hasFailed_ && unit_ && !isInBody_) ReplaceHead(token);
    if (!unit_ && IsWord(&token, u"function", u"package", u"procedure", u"trigger")) unit_ = &token;
    isInBody_ = (isInBody_ || IsWord(&token, u"begin")) && !opensDeclarations;
    if (openCases_ && IsWord(&token, u"end")) --openCases_;
    if (IsWord(&token, u"case") && !mayStart_) ++openCases_;  // a value
    mayStart_ = token.IsTerminator() || opensBranch || opensDeclarations ||
                IsWord(&token, u"atomic", u"begin", u"repeat") || (head_ == &token && IsWord(&token, u"exception")) ||
                (!openCases_ && IsWord(&token, u"else"));
    if (!mayStart_) return;
    if (isHalf_ && !token.IsTerminator()) end_ = EndFor(token, head_, failed_);
    hasFailed_ = isHalf_ = false;
    head_ = nullptr;
  }

  void StartAt(const TSourceToken& head) {
    head_ = &head;
    start_ = text_.size();
    indent_ = head.ColumnNo - 1;
    openCases_ = openParentheses_ = 0;
  }

  /// The last word before the first statement of a branch or a loop; UNTIL x > 3 has none, and ends before END.
  bool OpensBranch(const TSourceToken& token) const {
    if (openCases_ || IsWord(head_, u"merge")) return false;  // WHEN MATCHED THEN UPDATE
    if (IsWord(&token, u"end")) return IsWord(head_, u"until");
    return IsWord(&token, u"do", u"loop", u"then") && !IsWord(token.NextSolidToken(-1), u"end");  // END LOOP scan
  }

  /// The parse may have failed only behind what is wrong: IF x = THEN, (SELECT a FROM t LOOP
  bool FailsBefore(const TSourceToken& end) const {
    if (openParentheses_) return true;
    if (!end.IsTerminator()) return DemandsOperand(end.NextSolidToken(-1));
    return isHalf_ || (head_ && !failed_.empty() && failed_.back().text == SinceStart());  // as it has failed above
  }

  /// Those of Oracle, of which only the first has a word before it. DB2 and MySQL begin each with DECLARE.
  bool OpensDeclarations(const TSourceToken& token) const {
    const bool isOfUnit = head_ ? IsWord(head_, u"function", u"procedure") : unit_ != nullptr;  // unlike CURSOR c IS
    return token.DbVendor() == DbVOracle && (IsWord(&token, u"declare") || (isOfUnit && IsWord(&token, u"as", u"is")));
  }

  /// The statement or the condition that ends at the token.
  void Replace(const TSourceToken& end, bool opensBranch) {
    const bool isBranch = IsWord(head_, u"if", u"elseif", u"elsif", u"until", u"when", u"while");
    if (opensBranch && isBranch) {
      PutStandIn(head_->GetText().size(), kCondition);
    } else if (opensBranch) {
      PutStandIn(0, IsWord(&end, u"then") ? kIf : kLoop);
    } else if (end.IsTerminator() && (isHalf_ || !IsWord(head_, u"end", u"until", u"when"))) {
      PutStandIn(0, IsWord(head_, u"declare") ? kInnerDeclaration : isInBody_ ? kStatement : kDeclaration);
    }
  }

  /// CREATE EDITIONABLE PROCEDURE p, before its AS or BEGIN
  void ReplaceHead(const TSourceToken& end) {
    if (head_) return PutStandIn(0, kInnerRoutine);
    start_ = 0;
    if (end.DbVendor() != DbVOracle) return PutStandIn(0, kRoutine);
    const bool isBody = IsWord(unit_->NextSolidToken(1), u"body");
    const StandIn package = isBody ? kBody : kPackage;
    PutStandIn(0, IsWord(unit_, u"trigger") ? kTrigger : IsWord(unit_, u"package") ? package : kUnit);
  }

  /// A later line of a statement that will be laid out by itself.
  void OutdentLine(std::u16string_view blanks) {
    const size_t indent = blanks.size() - (blanks.find_last_of(u'\n') + 1);
    if (indent < blanks.size()) text_.resize(text_.size() - std::min(indent, indent_));
  }

  std::u16string_view SinceStart(size_t behind = 0) const {
    return Trim(std::u16string_view(text_).substr(start_ + behind));
  }

  void PutStandIn(size_t behind, StandIn standIn) {
    failed_.push_back({std::u16string(SinceStart(behind)), standIn});
    text_.resize(start_ + behind);
    ((text_ += behind ? u" " : u"") += standIn.Before) += NameOfStandIn(failed_.size());
    (text_ += standIn.Behind) += u' ';
  }

  std::vector<Failed>& failed_;
  std::u16string text_, end_;           // that is due behind the token
  const TSourceToken* head_ = nullptr;  // the first word of the simple statement that is being read
  size_t start_ = 0, indent_ = 0;       // where it begins in the text and in its line
  bool mayStart_ = false;               // one begins with the next token
  const TSourceToken* unit_ = nullptr;  // the FUNCTION of CREATE .. FUNCTION
  bool isInBody_ = false;               // and not among the declarations
  bool hasFailed_ = false;
  bool isHalf_ = false;  // it holds an unpaired word, or is one
  std::set<const TSourceToken*> unpaired_;
  int openBlocks_ = 0;  // since a BEGIN that has failed
  int openCases_ = 0, openParentheses_ = 0;
};

/// CREATE OR ALTER PROCEDURE p @a int AS: the body follows, unlike what is behind WITH EXECUTE AS OWNER.
bool EndsHead(const TSourceToken& word) {
  const TSourceToken* next = IsWord(&word, u"as") ? word.NextSolidToken(1) : nullptr;
  return next && TLzSqlCmds::BeginsSql(next, word.DbVendor());
}

/// SQL Server's grammar passes over what has failed, but for a head and for a BEGIN without its END.
std::u16string RepairForMssql(TSourceTokenList::Range tokens, const TSyntaxErrorArray& errors,
                              std::vector<Failed>& failed) {
  const std::set<const TSourceToken*> unpaired = FindUnpaired(tokens);
  std::u16string text;
  const StandIn* head = nullptr;
  bool isInHead = IsWord(&*tokens.begin(), u"create");
  bool hasFailed = false;
  for (const TSourceToken& token : tokens) {
    hasFailed |= isInHead && errors.size() && errors[0].IsAt(token);
    if (!head && IsWord(&token, u"view")) head = &kView;
    if (!head && IsWord(&token, u"function", u"proc", u"procedure", u"trigger")) head = &kUnit;
    if (isInHead && EndsHead(token)) {
      isInHead = false;
      if (hasFailed && head) {
        failed.push_back({std::u16string(Trim(text)), *head});
        (text = std::u16string(head->Before) + NameOfStandIn(failed.size())) += u' ';
      }
    }
    text += token.GetText();
    if (IsWord(&token, u"begin") && unpaired.contains(&token)) text += EndFor(token, nullptr, failed);
  }
  return text;
}

}  // namespace

std::u16string NameOfStandIn(size_t number) { return u"failed_" + FromUtf8(std::to_string(number)) + u"_"; }

std::u16string Repair(TSourceTokenList::Range routine, const TSyntaxErrorArray& errors, std::vector<Failed>& failed) {
  if (IsReadAsMssql(routine.begin()->DbVendor())) return RepairForMssql(routine, errors, failed);
  return RoutineRepair(failed).Run(routine, errors);
}

}  // namespace vorantis

#include "driver/output/repair.h"

#include <algorithm>
#include <utility>

#include "core/adjacency.h"
#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/output/routinereader.h"

namespace vorantis {
namespace {

/// With a blank for each token.
struct StandIn {
  std::u16string_view before, behind;  // its name
  FailedKind kind = FailedKind::kStatement;
};
constexpr StandIn kStatement = {u"open ", u""};
constexpr StandIn kLabelled = {u"loop open ", u" ; end loop"};  // an OPEN has no label
constexpr StandIn kUnended = {u"open ", u" ;"};
constexpr StandIn kDeclaration = {u"x ", u""};
constexpr StandIn kInnerDeclaration = {u"declare ", u" int"};
constexpr StandIn kCondition = {u"", u"", FailedKind::kCondition};
constexpr StandIn kIf = {u"if ", u"", FailedKind::kCondition};
constexpr StandIn kFor = {u"for x as select a from ", u"", FailedKind::kCondition};
constexpr StandIn kLoop = {u"while ", u"", FailedKind::kCondition};

// Heads
constexpr StandIn kPackage = {u"create package ", u""};
constexpr StandIn kBody = {u"create package body ", u""};
constexpr StandIn kUnit = {u"create procedure ", u""};
constexpr StandIn kRoutine = {u"create procedure ", u" ( )"};
constexpr StandIn kInnerRoutine = {u"procedure ", u""};
constexpr StandIn kTrigger = {u"<< ", u" >>"};  // which is a block with a head
constexpr StandIn kView = {u"create view ", u""};

/// CREATE EDITIONABLE PROCEDURE p, before its AS or BEGIN
const StandIn* StandInForHead(const TSourceToken& create) {
  const TSourceToken* kind = KindOfObject(create);
  const bool isMssql = IsReadAsMssql(create.DbVendor());
  if (isMssql && IsWord(kind, u"view")) return &kView;
  if (!CreatesUnit(create)) return nullptr;
  if (create.DbVendor() != DbVOracle) return isMssql ? &kUnit : &kRoutine;
  if (IsWord(kind, u"package")) return IsWord(kind->NextSolidToken(1), u"body") ? &kBody : &kPackage;
  return IsWord(kind, u"trigger") ? &kTrigger : &kUnit;
}

/// DB2 takes a DECLARE only above all statements.
bool IsAmongDeclarations(const RoutinePart& part) {
  return part.first->DbVendor() == DbVDB2 && part.end->IsTerminator() &&
         IsWord(part.end->NextSolidToken(1), u"declare");
}

/// DB2 has END FOR, Oracle's END LOOP closes both.
const StandIn* StandInForLoop(const RoutinePart& part) { return part.opens == u"for" ? &kFor : &kLoop; }

/// nullptr where nothing can stand in.
const StandIn* StandInFor(const RoutinePart& part) {
  if (IsWord(part.first, u"create") && !part.isInBody) {
    return part.end->IsTerminator() ? nullptr : StandInForHead(*part.first);
  }
  if (IsWord(part.end, u"as", u"is")) return &kInnerRoutine;
  if (part.end->IsTerminator() || IsWord(part.end, u"begin")) {
    if (IsWord(part.first, u"end", u"until", u"when") && !part.IsHalf()) return nullptr;
    if (IsWord(part.first, u"declare") || IsAmongDeclarations(part)) return &kInnerDeclaration;
    const TSourceToken* before = part.first->NextSolidToken(-1);
    if (part.isInBody) return before && IsLabel(*before) ? &kLabelled : &kStatement;
    return part.first->DbVendor() == DbVOracle ? &kDeclaration : nullptr;
  }
  if (IsWord(part.first, u"case", u"end") && !part.IsHalf()) return nullptr;
  if (IsWord(part.first, u"if", u"elseif", u"elsif", u"until", u"when", u"while")) return &kCondition;
  if (IsWord(part.end, u"then")) return &kIf;
  if (IsWord(part.end, u"do", u"loop")) return StandInForLoop(part);
  return part.isInBody && IsWord(part.end, u"else", u"end", u"exception", u"when") ? &kUnended : nullptr;
}

/// FOR r IN (SELECT a FROM t LOOP, IF x = THEN: the parse fails only behind it.
bool IsCutShort(const RoutinePart& part) {
  int depth = 0;
  const TSourceToken* last = part.first;
  for (const TSourceToken* token = last; token != part.end; token = token->NextSolidToken(1)) {
    depth += IsSign(token, u"(") - IsSign(token, u")");
    last = token;
  }
  return depth > 0 ||
         (!part.end->IsTerminator() && last != part.first &&
          (IsOperatorCharacter(last->GetText().back()) || IsSign(last, u",") || IsWord(last, u"and", u"not", u"or")));
}

/// Behind a statement without its ";"
std::u16string EndFor(const RoutinePart& part) {
  std::u16string end = part.opens == u"repeat" ? u" ; until a end" : u" ; end";
  if (!part.opens.empty() && part.opens != u"begin") return (end += u' ') += part.opens;
  const TSourceToken* next = part.end->NextSolidToken(1);
  return end += IsWord(next, u"try") ? u" try begin catch end catch" : IsWord(next, u"catch") ? u" catch" : u"";
}

class RoutineRepair {
 public:
  RoutineRepair(TokenSpan routine, const TSyntaxErrorArray& errors, std::vector<Failed>& failed, int depth)
      : routine_(routine), errors_(errors), failed_(failed), depth_(depth) {}

  std::u16string Run() {
    std::vector<RoutinePart> parts = PartsOf(routine_);
    if (LackBegin(parts)) {
      if (PutBegin(parts)) return text_ += TakeUpTo(routine_.Last->PosInList + 1);
      for (RoutinePart& part : parts) {  // The END at which the parse fails is one too many.
        if (part.closes == u"begin" && errors_.size() && errors_[0].IsAt(*part.first)) part.partner = nullptr;
      }
    }
    for (const RoutinePart& part : parts) {
      if (part.first->PosInList < next_) continue;  // in a block that has failed as a whole
      if (Fails(part)) Replace(part);
      if (!part.opens.empty() && part.IsHalf()) Close(part);
    }
    PutRest(parts);
    return text_ += TakeUpTo(routine_.Last->PosInList + 1);
  }

 private:
  bool Fails(const RoutinePart& part) const {
    if (IsAmongDeclarations(part) && !IsWord(part.first, u"declare", u"end")) return true;
    if ((part.IsHalf() && part.opens.empty()) || !part.lacks.empty() || IsCutShort(part)) return true;
    const auto place = [](const TSourceToken* token) { return std::pair(token->LineNo, token->ColumnNo); };
    // The grammars of DB2 and MySQL find one error in each reading. After some of them all that follows is laid out by
    // itself.
    constexpr int kReadings = 3;
    const bool isBranch = IsWord(part.first, u"elseif", u"elsif", u"when");
    return std::ranges::any_of(errors_, [&](const TSyntaxError& error) {
      const std::pair at(error.Line, error.Column), first = place(part.first);
      if (at == first && part.first == behindFailed_) return false;        // for want of a ";" before it
      if (at == first && isBranch && &error != &errors_[0]) return false;  // an error above has cost its block
      return at <= place(part.end) && (at >= first || depth_ >= kReadings);
    });
  }

  void Replace(const RoutinePart& part) {
    if (!part.lacks.empty()) return part.closes.empty() ? CompleteHead(part) : CompleteEnd(part);
    const StandIn* standIn = StandInFor(part);
    if (!standIn) return;
    const TSourceToken* end = part.end;
    if (IsWord(end, u"begin") && standIn == &kStatement) {  // MySQL's grammar knows no BEGIN in a body
      end = part.partner;
      while (end && !end->IsTerminator()) end = end->NextSolidToken(1);
      if (!end) return;
    }
    const TSourceToken* first = standIn == &kCondition ? part.first->NextSolidToken(1) : part.first;
    if (first == end && !end->IsTerminator()) return;  // LOOP
    behindFailed_ = end;
    text_ += TakeUpTo(first->PosInList);
    Put(*standIn, TakeUpTo(end->NextSolidToken(-1)->PosInList + 1, part.first->ColumnNo - 1));
    if (!end->IsTerminator() && TouchInSource(*end->NextSolidToken(-1), *end)) text_ += u' ';
  }

  /// Puts the BEGIN that is missing before a body, or misspelt. False when it is not.
  bool PutBegin(const std::vector<RoutinePart>& parts) {
    const TSourceToken* word = FirstOfBody(parts);
    if (!word) return false;
    const bool isBehindName = IsWord(word, u":=", u"(", u".");  // x := 1
    if (isBehindName) word = word->NextSolidToken(-1);
    const bool isMisspelt = !isBehindName && !TLzSqlCmds::BeginsSql(word, word->DbVendor());
    text_ += TakeUpTo(word->PosInList);
    Put({u"begin /*", u"*/", FailedKind::kEnd}, isMisspelt ? TakeUpTo(word->PosInList + 1) : u"");
    text_ += u'\n';
    return true;
  }

  /// The parse fails there, or behind a DECLARE; nullptr when no body lacks its BEGIN.
  const TSourceToken* FirstOfBody(const std::vector<RoutinePart>& parts) const {
    const TDbVendor vendor = routine_.First->DbVendor();
    const bool declaresInBody = vendor == DbVDB2 || vendor == DbVMysql;
    for (const RoutinePart& part : parts) {
      const TSourceToken* word = part.isInBody ? part.end : part.first;
      for (; word != part.end; word = word->NextSolidToken(1)) {
        if (word == routine_.First) continue;
        if (errors_.size() && errors_[0].IsAt(*word)) return IsWord(word, u"end") ? nullptr : word;
        if (declaresInBody && IsWord(word, u"declare")) return word;
      }
    }
    return nullptr;
  }

  /// IF x > 3; gets its THEN.
  void CompleteHead(const RoutinePart& part) {
    const bool isLoop = IsWord(part.first, u"for");  // FOR i IN 1 .. 3
    text_ += TakeUpTo((isLoop ? part.first : part.first->NextSolidToken(1))->PosInList);
    const TSourceToken* last = part.end->IsTerminator() ? part.end : part.end->NextSolidToken(-1);
    const TSourceToken* next = last->NextSolidToken(1);
    std::u16string behind = u' ' + std::u16string(part.lacks);
    if (IsWord(next, u"else", u"elseif", u"elsif", u"end", u"when")) behind += u" open x ;";  // it holds all of them
    Put({isLoop ? StandInForLoop(part)->before : u"", behind, FailedKind::kCondition},
        TakeUpTo(last->PosInList + 1, part.first->ColumnNo - 1));
  }

  /// END FI; becomes END IF;
  void CompleteEnd(const RoutinePart& part) {
    text_ += TakeUpTo(part.first->PosInList);
    const std::u16string end = u"end " + std::u16string(part.lacks) + u" /*";
    Put({end, u"*/", FailedKind::kEnd}, TakeUpTo(part.end->NextSolidToken(-1)->PosInList + 1));
  }

  /// A block that has only begun ends at once.
  void Close(const RoutinePart& part) {
    text_ += TakeUpTo(part.end->PosInList + 1);
    Put({u"open ", EndFor(part) += u" ;"}, {});
  }

  /// What stands behind the last part, and the ends of the blocks in which the routine breaks off
  void PutRest(const std::vector<RoutinePart>& parts) {
    std::u16string ends;
    for (auto part = parts.rbegin(); part != parts.rend(); ++part) {
      if (part->isUnfinished) ends += EndFor(*part);
    }
    const bool breaksOff = errors_.size() && errors_[errors_.size() - 1].Line < 0 &&
                           !IsWord(KindOfObject(*routine_.First), u"view");  // which holds no statement but a query
    if (ends.empty() && !breaksOff) return;
    const TSourceToken* branch = ends.empty() ? OpenElse() : nullptr;
    if (parts.empty() && !branch) return;
    const TSourceToken* rest = (branch ? branch : parts.back().end)->NextSolidToken(1);
    if (IsWord(rest, u"catch", u"try")) rest = rest->NextSolidToken(1);
    const int last = routine_.Last->PosInList;
    const bool hasRest = rest && rest->PosInList <= last;
    if (ends.empty() && !hasRest && !branch) return;
    text_ += TakeUpTo(hasRest ? rest->PosInList : last + 1);
    const bool lacksEnd =
        !hasRest && !branch && IsWord(parts.back().first, u"end") && !routine_.Last->IsTerminator();  // END IF
    Put({lacksEnd ? u"; open " : u"open ", ends += u" ;"}, TakeUpTo(last + 1, hasRest ? rest->ColumnNo - 1 : 0));
  }

  /// That of SQL Server's IF in whose branch, which is no part of its own, the routine breaks off
  const TSourceToken* OpenElse() const {
    if (!IsReadAsMssql(routine_.First->DbVendor())) return nullptr;
    const TSourceToken* open = nullptr;
    RoutineReader reader;
    for (const TSourceToken* token : routine_) {
      reader.Pass(*token);
      if (IsWord(token, u"else") && !reader.IsInCase()) {
        open = token;
      } else if (open && StartsLine(*token) && SourceIndentOf(*token) <= SourceIndentOf(*open)) {
        open = nullptr;
      }
    }
    return open;
  }

  void Put(const StandIn& standIn, std::u16string failed) {
    const auto tokensOf = [](std::u16string_view text) { return static_cast<size_t>(std::ranges::count(text, u' ')); };
    failed_.push_back({std::move(failed), tokensOf(standIn.before), tokensOf(standIn.behind), standIn.kind});
    if (!text_.empty() && IsWordChar(text_.back())) text_ += u' ';  // IF(x = THEN
    ((text_ += standIn.before) += NameOfStandIn(failed_.size(), depth_)) += standIn.behind;
  }

  std::u16string TakeUpTo(int end, size_t indent = 0) {
    const int first = std::exchange(next_, std::max(next_, end));
    return TextOfPart(*routine_.First->OwnerList, first, next_ - 1, indent);
  }

  const TokenSpan routine_;
  const TSyntaxErrorArray& errors_;
  std::vector<Failed>& failed_;
  const int depth_;
  std::u16string text_;
  int next_ = routine_.First->PosInList;
  const TSourceToken* behindFailed_ = nullptr;  // where a failed part lacks its ";", the next one
};

}  // namespace

std::u16string TextOfPart(const TSourceTokenList& tokens, int first, int last, size_t indent) {
  std::u16string text;
  for (const TSourceToken& token : tokens.Stretch(first, last)) {
    const std::u16string_view written = token.GetText();
    text += written;
    const size_t line = written.find_last_of(u'\n') + 1;
    if (line && Trim(written).empty()) text.resize(text.size() - std::min(written.size() - line, indent));
  }
  return text;
}

std::u16string NameOfStandIn(size_t number, int depth) {
  return u"failed_" + FromUtf8(std::to_string(number) + "_" + std::to_string(depth)) + u"_";
}

std::u16string Repair(TokenSpan routine, const TSyntaxErrorArray& errors, std::vector<Failed>& failed, int depth) {
  return RoutineRepair(routine, errors, failed, depth).Run();
}

}  // namespace vorantis

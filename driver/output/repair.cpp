#include "driver/output/repair.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/output/routineparts.h"
#include "driver/runtime/routinereader.h"

namespace vorantis {
namespace {

/// What stands around the name that takes the place of a failed part, with a blank for each token.
struct StandIn {
  std::u16string_view before, behind;
  std::u16string_view end = {};  ///< the sign or word that ends the part, and may be missing
};

constexpr std::u16string_view kName = u"failed_";
constexpr StandIn kStatement = {u"open ", u"", u";"};
constexpr StandIn kQuery = {u"select ", u"", u";"};  // that of a view or a function, too: AS RETURN SELECT a
/// For the heads of blocks, by the word behind their END, and for branches
constexpr std::pair<std::u16string_view, StandIn> kHeads[] = {
    {u"case", {u"case when ", u"", u"then"}},
    {u"for", {u"for x as select a from ", u"", u"do"}},
    {u"if", {u"if ", u"", u"then"}},
    {u"loop", {u"while ", u"", u"loop"}},
    {u"while", {u"while ", u"", u"do"}},
    {u"elseif", {u"elseif ", u"", u"then"}},
    {u"elsif", {u"elsif ", u"", u"then"}},
    {u"when", {u"when ", u"", u"then"}},
    {u"until", {u"until ", u""}},
};

/// The part begins no block, but goes on with one: ELSIF x > 3 THEN
bool IsBranch(const RoutinePart& part) {
  return IsWord(part.first, u"else", u"elseif", u"elsif", u"exception", u"until", u"when");
}

/// The part stands between the methods of a type, and not in one of them.
bool IsMember(const RoutinePart& part) {
  return part.outer && !part.outer->outer && IsWord(KindOfObject(*part.outer->first), u"type");
}

StandIn StandInForUnit(const RoutinePart& head) {
  if (head.first->DbVendor() != DbVOracle) {  // its BEGIN may be missing or misspelt
    return {u"create procedure ", head.last->IsTerminator() ? u" ( ) begin open x" : u" ( )"};
  }
  const TSourceToken* kind = KindOfObject(*head.first);
  if (IsWord(kind, u"package")) return {u"create package body ", u""};
  if (IsWord(kind, u"type")) return {u"create type body ", u""};
  if (IsWord(head.last, u"begin", u"declare")) return {u"<< ", u" >>"};  // a trigger is a block with a head
  return {u"create procedure ", u""};
}

/// PL/SQL: what fails among the declarations of a block that has no BEGIN, but an END, is its first statement.
bool LacksBeginAbove(const RoutinePart& part) {
  return !part.isInBody && part.outer && part.outer->hasEnd && part.outer->NeedsBegin();
}

StandIn StandInForStatement(const RoutinePart& part) {
  if (IsMember(part)) return {u"static procedure ", u" is begin null ; end", u";"};
  if (part.first->DbVendor() == DbVOracle) {
    if (part.isInBody) return kStatement;
    return {LacksBeginAbove(part) ? u"begin open " : u"x ", u"", u";"};
  }
  if (part.begunBlock == u"begin" && part.first->DbVendor() == DbVDB2) return {u"", u" :", u"begin"};  // a handler
  const bool isDeclaration = IsWord(part.last->NextSolidToken(1), u"declare");
  return isDeclaration && !IsReadAsMssql(part.first->DbVendor()) ? StandIn{u"declare ", u" int", u";"} : kStatement;
}

StandIn StandInFor(const RoutinePart& part) {
  if (BeginsDeclarations(part) && BeginsMember(*part.first)) {
    return {IsMember(part) ? u"member procedure " : u"procedure ", u""};
  }
  const bool isInBlock = part.outer && part.outer->hasEnd;  // CREATE TABLE in a body
  if ((!isInBlock && IsWord(part.first, u"alter", u"create")) || HasBodyOfUnit(*part.first)) {
    return StandInForUnit(part);
  }
  if (IsReadAsMssql(part.first->DbVendor())) {
    return IsWord(part.first, u"if", u"while") ? StandIn{u"if ", u" = 1", part.begunBlock} : kQuery;
  }
  for (const auto& [word, standIn] : kHeads) {
    if (part.begunBlock.empty() ? IsWord(part.first, word) : part.begunBlock == word) return standIn;
  }
  return StandInForStatement(part);
}

/// No declaration, and no head or end of a block
bool IsStatement(const RoutinePart& part) {
  if (IsWord(part.first, u"alter", u"create")) return true;
  if (part.first->DbVendor() == DbVOracle && !part.isInBody) return false;
  return part.begunBlock.empty() && !IsBranch(part) && !EndsBlock(part.first);
}

/// Something stands in for the condition alone: IF x > > 3 THEN
bool KeepsFirstWord(const RoutinePart& part, const TSourceToken& last, const StandIn& standIn) {
  const bool isHead = !part.begunBlock.empty() || IsBranch(part);
  return isHead && part.first != &last && !last.IsTerminator() && IsWord(part.first, Trim(standIn.before));
}

std::u16string EndOf(const RoutinePart& head) {
  if (head.begunBlock == u"begin") return u"end";
  return (head.begunBlock == u"repeat" ? u"until a end " : u"end ") + std::u16string(head.begunBlock);
}

bool BeginsCatch(const TSourceToken* token) {
  return IsWord(token, u"begin") && IsWord(token->NextSolidToken(1), u"catch");
}

/// An operand or a ")" is missing at the end of the part, and so the parse fails only behind it: IF x = THEN
bool IsCutShort(const RoutinePart& part) {
  if (part.first == part.last || !part.isWhole) return false;
  int depth = 0;
  for (const TSourceToken* token = part.first; token != part.last; token = token->NextSolidToken(1)) {
    depth += IsSign(token, u"(") - IsSign(token, u")");
  }
  return depth > 0 || DemandsOperand(part.last->NextSolidToken(-1)->TokenCode);
}

/// Whether the part stands behind the block, which lacks its END. Only the lines tell.
bool HasLeft(const RoutinePart& part, const RoutinePart& head) {
  if (part.head && part.head < &head) return true;  // the END of a block around it
  if (head.begunBlock == u"try" && BeginsCatch(part.first)) return true;
  if (head.breaksOff || !StartsLine(*part.first)) return false;
  const bool isDeclaration = !part.isInBody && !BeginsDeclarations(part);
  const bool isItsBegin = BeginsDeclarations(head) && IsWord(part.first, u"begin");
  const bool needsNoIndent = IsBranch(part) || isDeclaration || isItsBegin;
  return SourceIndentOf(*part.first) + needsNoIndent <= IndentOf(head);
}

std::pair<int, int> PlaceOf(const TSourceToken& token) { return {token.LineNo, token.ColumnNo}; }
std::pair<int, int> PlaceOf(const TSyntaxError& error) { return {error.Line, error.Column}; }

/// Copies the parts of a routine, but for those that something stands in for, and puts in the ENDs that are missing.
class RoutineRepair {
 public:
  RoutineRepair(TokenSpan tokens, const TSyntaxErrorArray& errors, int depth, const Parses& parses)
      : tokens_(tokens), errors_(errors), depth_(depth), parses_(parses) {}

  Repaired Run() {
    if (parts_.size() < 2) return {};  // nothing stands beside it
    for (const RoutinePart& part : parts_) {
      if (part.first->PosInList < next_) continue;  // in a block that has failed as a whole
      while (!open_.empty() && HasLeft(part, *open_.back())) EndBlockAbove(&part);
      Pass(part);
      if (part.LacksEnd()) open_.push_back(&part);
    }
    while (!open_.empty()) EndBlockAbove(nullptr);
    CopyUpTo(tokens_.Last->PosInList + 1);
    return std::move(result_);
  }

 private:
  void Pass(const RoutinePart& part) {
    const bool isUnfinished = &part == &parts_.back() && !part.isWhole;
    if (EndsBlock(part.first)) {
      PassEnd(part, isUnfinished);
    } else if (isUnfinished && (!open_.empty() || FailsAtEnd())) {
      Replace(part, StandInForStatement(part));
    } else if ((!isLost_ && (IsCutShort(part) || HasError(part))) || FailsAlone(part)) {
      const bool isInner = part.begunBlock == u"begin" && part.outer && part.last->DbVendor() == DbVMysql;
      isInner ? ReplaceBlock(part) : Replace(part, StandInFor(part));
      isLost_ |= part.outer && !part.begunBlock.empty();
    }
    if (part.lacksBegin) PutBehind(*part.last, u"begin open ");
    if (LacksStatement(part)) PutBehind(*part.last, IsWord(part.last, u"exception") ? u"when x then open " : u"open ");
  }

  void PassEnd(const RoutinePart& end, bool isUnfinished) {
    if (!end.head) {  // somebody has left it without its IF
      Replace(end, StandInForStatement(end));
    } else if (end.head->begunBlock != EndedBlock(*end.first) || (isUnfinished && HasError(end))) {  // END FI, END //
      Replace(end, {EndOf(*end.head) + u" /*", u"*/"});
    } else if (isUnfinished && (!open_.empty() || (!isLost_ && FailsAtEnd()))) {
      PutBehind(*end.last, u"; /*", u"*/");
    }
    const bool lacksCatch = end.head && end.head->begunBlock == u"try" && !BeginsCatch(end.last->NextSolidToken(1));
    if (lacksCatch) PutBehind(*end.last, u"begin catch open ", u" end catch");
  }

  bool FailsAtEnd() const { return errors_.size() && errors_[errors_.size() - 1].Line < 0; }

  bool HasError(const RoutinePart& part) const {
    const TSourceToken *last = part.last, *next = last->NextSolidToken(1);
    // DB2 finds fault with a head at the DECLARE below it, and SQL Server with @a AS, where the type is to come.
    const bool mayBeHere = IsWord(next, u"declare") || (next && IsReadAsMssql(next->DbVendor()));
    if (&part == &parts_.front() && mayBeHere) last = next;
    return std::ranges::any_of(errors_, [&](const TSyntaxError& error) {
      return PlaceOf(error) >= PlaceOf(*part.first) && PlaceOf(error) <= PlaceOf(*last);
    });
  }

  /// The grammars of DB2 and MySQL stop at the first error. What stands below it is read in a routine of its own:
  ///   BEGIN  IF a THEN OPEN x;  ELSEIF b > > 3 THEN  OPEN x; END IF;  OPEN x; END
  bool FailsAlone(const RoutinePart& part) const {
    const TDbVendor vendor = part.first->DbVendor();
    const bool stops = (vendor == DbVDB2 || vendor == DbVMysql) && errors_.size();
    if (!stops || PlaceOf(*part.first) < PlaceOf(errors_[0])) return false;
    const bool lacksThen = !part.begunBlock.empty() && part.last->IsTerminator();
    if (!part.outer || !part.isWhole || lacksThen || part.LacksEnd()) return false;
    std::u16string text = TextOfPart(*part.first->OwnerList, part.first->PosInList, part.last->PosInList, 0);
    const RoutinePart& head = IsBranch(part) ? *part.outer : part;
    if (&head != &part) text = (head.begunBlock == u"case" ? u"case when" : u"if") + (u" a then open x ; " + text);
    if (!head.begunBlock.empty()) text += u" open x ; " + EndOf(head) + u" ;";
    return !parses_(u"create procedure p ( ) begin " + text + u" open x ; end");
  }

  /// Nothing stands where a statement has to: THEN, and below it ELSE
  static bool LacksStatement(const RoutinePart& part) {
    const TSourceToken* next = part.last->NextSolidToken(1);
    if (IsWord(part.last, u"exception")) return !IsWord(next, u"when");
    if (!next) return IsWord(part.last, u"else");
    const bool isHead = !part.begunBlock.empty() || IsWord(part.last, u"else", u"then");
    return isHead && (EndsBlock(next) || IsWord(next, u"else", u"elseif", u"elsif", u"exception", u"until", u"when"));
  }

  /// Puts the END of the innermost block above the next part.
  void EndBlockAbove(const RoutinePart* next) {
    const RoutinePart& head = *open_.back();
    open_.pop_back();
    std::u16string end = u" ; " + EndOf(head);
    if (!next || !BeginsCatch(next->first)) end += u" ;";  // none stands above BEGIN CATCH
    PutBehind(next ? *next->first->NextSolidToken(-1) : *tokens_.Last, head.NeedsBegin() ? u"begin open " : u"open ",
              end);
  }

  /// The whole block: MySQL's grammar reads no BEGIN in a body.
  void ReplaceBlock(const RoutinePart& head) {
    const auto end = std::ranges::find(parts_, &head, &RoutinePart::head);
    const RoutinePart& above = *std::prev(&head);
    const TSourceToken& first = IsLabel(*above.last) ? *above.first : *head.first;  // scan: BEGIN
    CopyUpTo(first.PosInList);
    Put(u"open ", u" ;", TakeUpTo(end->last->PosInList + 1, first.ColumnNo - 1), false);
  }

  /// All of the part but what ends it
  void Replace(const RoutinePart& part, const StandIn& standIn) {
    if (part.first == part.last && (!part.begunBlock.empty() || IsLabel(*part.first))) return;  // LOOP, scan:
    const bool hasEnd = part.isWhole && (standIn.end.empty() || IsWord(part.last, standIn.end) ||
                                         (standIn.end == u";" && part.last->IsTerminator()));
    std::u16string behind(standIn.behind);
    if (!hasEnd && !standIn.end.empty()) (behind += u' ') += standIn.end;
    const TSourceToken* last = hasEnd ? part.last->NextSolidToken(-1) : part.last;
    const bool keepsWord = KeepsFirstWord(part, *last, standIn);
    CopyUpTo(keepsWord ? part.first->NextSolidToken(1)->PosInList : part.first->PosInList);
    Put(keepsWord ? u"" : standIn.before, behind, TakeUpTo(last->PosInList + 1, part.first->ColumnNo - 1),
        IsStatement(part));
  }

  void PutBehind(const TSourceToken& token, std::u16string_view before, std::u16string_view behind = u" ;") {
    CopyUpTo(token.PosInList + 1);
    Put(before, behind, {});
  }

  void Put(std::u16string_view before, std::u16string_view behind, std::u16string failed, bool isStatement = true) {
    const auto tokensOf = [](std::u16string_view text) { return static_cast<size_t>(std::ranges::count(text, u' ')); };
    const bool isAgain = failed.starts_with(std::u16string(before).append(kName));
    result_.failed.push_back({std::move(failed), tokensOf(before), tokensOf(behind), isStatement, isAgain});
    Write(std::u16string(before) + NameOfStandIn(result_.failed.size(), depth_).append(behind));
  }

  void CopyUpTo(int end) { Write(TakeUpTo(end)); }

  std::u16string TakeUpTo(int end, size_t indent = 0) {
    const int first = std::exchange(next_, std::max(next_, end));
    return TextOfPart(*tokens_.First->OwnerList, first, next_ - 1, indent);
  }

  void Write(std::u16string_view text) {
    std::u16string& result = result_.text;
    const bool touches = !result.empty() && !text.empty() && IsWordChar(result.back()) && IsWordChar(text.front());
    if (touches) result += u' ';  // IF(x = 1)THEN
    result += text;
  }

  const TokenSpan tokens_;
  const TSyntaxErrorArray& errors_;
  const int depth_;
  const Parses& parses_;
  const std::vector<RoutinePart> parts_ = ReadRoutine(tokens_);
  std::vector<const RoutinePart*> open_;  // which lack their END
  /// The grammar has lost a block, and what fails below may do so for that alone.
  bool isLost_ = std::ranges::any_of(parts_, &RoutinePart::LacksEnd);
  int next_ = tokens_.First->PosInList;
  Repaired result_;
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
  return std::u16string(kName) + FromUtf8(std::to_string(number) + "_" + std::to_string(depth)) + u"_";
}

Repaired Repair(TokenSpan routine, const TSyntaxErrorArray& errors, int depth, const Parses& parses) {
  return RoutineRepair(routine, errors, depth, parses).Run();
}

}  // namespace vorantis

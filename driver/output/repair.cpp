#include "driver/output/repair.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/output/members.h"
#include "driver/output/routinereader.h"

namespace vorantis {
namespace {

const std::u16string kStandIn = u"failed_";

/// FOR r IN (SELECT a FROM t LOOP, IF x = THEN, IF THEN: the parse fails only behind it.
bool IsCutShort(const RoutinePart& part) {
  int depth = 0;
  const TSourceToken* last = nullptr;
  for (const TSourceToken* token = part.first; token != part.end; token = token->NextSolidToken(1)) {
    depth += IsSign(token, u"(") - IsSign(token, u")");
    last = token;
  }
  return depth > 0 || (last && DemandsOperand(last->TokenCode));
}

/// IF x > 3 tehn: the next line belongs to the branch. nullptr when there is none, or it goes on with the condition.
const TSourceToken* BranchIn(const RoutinePart& head) {
  for (const TSourceToken* token = head.first; token != head.end; token = token->NextSolidToken(1)) {
    if (token == head.first || !StartsLine(*token) || token->TokenKind != tkIdentifier) continue;
    if (!IsCutShort({head.first, token, true})) return token;
  }
  return nullptr;
}

/// CREATE PROCEDURE p, and in the next line x int; nullptr when it is all in one.
const TSourceToken* LastLineOf(const RoutinePart& part) {
  const TSourceToken* token = part.end;
  for (int depth = 0; token != part.first; token = token->NextSolidToken(-1)) {
    depth += IsSign(token, u")") - IsSign(token, u"(");
    if (depth <= 0 && StartsLine(*token)) return token;
  }
  return nullptr;
}

/// What ends the block behind a statement without its ";"
std::u16string EndOf(const RoutinePart& head) {
  if (head.begunBlock == u"try") return u" ; end try begin catch end catch";
  if (head.begunBlock == u"repeat") return u" ; until a end repeat";
  return head.begunBlock == u"begin" ? u" ; end" : u" ; end " + std::u16string(head.begunBlock);
}

/// Copies the tokens of a routine, but for those that something stands in for.
class StandInWriter {
 public:
  StandInWriter(TokenSpan tokens, int depth) : tokens_(tokens), depth_(depth) {}

  void Put(const StandIn& standIn, std::u16string failed) {
    const auto tokensOf = [](std::u16string_view text) { return static_cast<size_t>(std::ranges::count(text, u' ')); };
    const bool isAgain = failed.starts_with(std::u16string(standIn.before) + kStandIn);
    failed_.push_back({std::move(failed), tokensOf(standIn.before), tokensOf(standIn.behind), standIn.kind, isAgain});
    Write(std::u16string(standIn.before) + NameOfStandIn(failed_.size(), depth_).append(standIn.behind));
  }

  void CopyUpTo(int end) { Write(TakeUpTo(end)); }

  std::u16string TakeUpTo(int end, size_t indent = 0) {
    const int first = std::exchange(next_, std::max(next_, end));
    return TextOfPart(*tokens_.First->OwnerList, first, next_ - 1, indent);
  }

  Repaired Finish() {
    CopyUpTo(tokens_.Last->PosInList + 1);
    return {std::move(text_), std::move(failed_)};
  }

 protected:
  const TokenSpan tokens_;
  const int depth_;
  int next_ = tokens_.First->PosInList;

 private:
  void Write(std::u16string_view text) {
    const bool touches = !text_.empty() && !text.empty() && IsWordChar(text_.back()) && IsWordChar(text.front());
    if (touches) text_ += u' ';  // IF(x = 1)THEN
    text_ += text;
  }

  std::u16string text_;
  std::vector<Failed> failed_;
};

/// Takes the parts of a routine one by one, and puts between them what is missing there.
class RoutineRepair : StandInWriter {
 public:
  RoutineRepair(TokenSpan tokens, const TSyntaxErrorArray& errors, int depth)
      : StandInWriter(tokens, depth), errors_(errors) {}

  Repaired Run() {
    if (!routine_.parts.empty() && IsInlineFunction(routine_.parts.front())) {
      RepairInline(routine_.parts.front());
    } else if (!PutMeantBlock() && !PutBegin()) {
      for (const RoutinePart& part : routine_.parts) {
        if (part.first->PosInList < next_) continue;  // in a block that has failed as a whole
        if (IsStray(part)) {
          PutWords(u"", part.first->NextSolidToken(-1), part.end);
          continue;
        }
        EndBlocksAbove(part);
        if (part.begunBlock == u"begin" && !open_.empty() && AwaitsBody(*open_.back())) open_.pop_back();
        if (AwaitsBody(part)) open_.push_back(&part);
        if (LacksEndTry(part)) {
          EndTry(*part.end->NextSolidToken(-1));
        } else if (Fails(part) && !CompleteWord(part)) {
          Replace(part);
        }
        if (const StandIn* missing = MissingBehind(part)) PutBehind(*part.end, *missing);
        if (LacksCatch(part)) BeginCatch(*part.first);
        const bool endsAboveCatch = part.begunBlock == u"try" && lacksEndTry_;
        if (part.LacksEnd() && !endsAboveCatch) open_.push_back(&part);
      }
      if (routine_.rest) EndBlocksAbove({routine_.rest, tokens_.Last, true});
      PutRest();
    }
    return Finish();
  }

 private:
  /// That of CREATE FUNCTION f () RETURNS TABLE AS RETURN SELECT a FROM t: either its head has failed or its query.
  void RepairInline(const RoutinePart& head) {
    if (Fails(head)) return Replace(head);
    const TSourceToken *query = head.end->NextSolidToken(2), *last = tokens_.Last;
    if (last->IsTerminator()) last = last->NextSolidToken(-1);
    if (!query || query->PosInList > last->PosInList) return;
    CopyUpTo(query->PosInList);
    Put(kQuery, TakeUpTo(last->PosInList + 1, query->ColumnNo - 1));
  }

  /// Puts the word that BGEIN or OLOP is meant to be. False when there is none.
  bool PutMeantBlock() {
    for (const RoutinePart& part : routine_.parts) {
      const std::u16string_view meant = MeantBlock(*part.end);
      if (meant.empty()) continue;
      PutWords(std::u16string(meant), part.end->NextSolidToken(-1), part.end);
      return true;
    }
    return false;
  }

  /// Puts the BEGIN that is missing before a body, or misspelt. False when it is not.
  bool PutBegin() {
    const TSourceToken* word = routine_.lacksBegin ? FirstOfBody() : nullptr;
    if (!word) return false;
    const bool isName = IsWord(word->NextSolidToken(1), u":=", u"(", u".");  // x := 1
    const bool isMisspelt = !isName && !IsWord(word, u"try") && !TLzSqlCmds::BeginsSql(word, word->DbVendor());
    PutWords(u"begin", word->NextSolidToken(-1), isMisspelt ? word : nullptr);
    return true;
  }

  /// Behind the AS of SQL Server. Elsewhere where the parse fails, or a DECLARE stands in a head. nullptr when that is
  /// in a body, which has its BEGIN.
  const TSourceToken* FirstOfBody() const {
    const TSourceToken *as = routine_.parts.front().end, *next = as->NextSolidToken(1);
    if (next && IsReadAsMssql(as->DbVendor()) && IsWord(as, u"as")) {
      const bool standsFurtherIn = SourceIndentOf(*next) > SourceIndentOf(*routine_.parts.back().first);  // than END
      if (standsFurtherIn || !TLzSqlCmds::BeginsSql(next, next->DbVendor())) return next;
    }
    for (const RoutinePart& part : routine_.parts) {
      if (part.isInBody) continue;
      for (const TSourceToken* word = part.first; word != part.end; word = word->NextSolidToken(1)) {
        if (word == tokens_.First) continue;
        if (errors_.size() && errors_[0].IsAt(*word)) return part.first == tokens_.First ? word : part.first;
        if (IsWord(word, u"declare")) return word;
      }
    }
    return FirstOfBranch();
  }

  /// SQL Server: what begins the branch of WHILE @a < 3 when an END stands below it, but no BEGIN. nullptr without one.
  const TSourceToken* FirstOfBranch() const {
    const std::vector<RoutinePart>& parts = routine_.parts;
    const auto end = std::ranges::find_if(parts, [](const RoutinePart& part) {
      return (part.endedBlock == u"begin" || part.endedBlock == u"try") && !part.partner && StartsLine(*part.first);
    });
    if (end == parts.end() || !IsReadAsMssql(end->first->DbVendor())) return nullptr;
    const auto head = std::find_if(std::make_reverse_iterator(end), parts.rend(), [&](const RoutinePart& part) {
      return SourceIndentOf(*part.first) <= SourceIndentOf(*end->first);
    });
    if (head == parts.rend()) return nullptr;
    if (end->endedBlock == u"try") {  // BGEIN TRY, TRY
      return IsWord(head->first, u"try") || IsWord(head->first->NextSolidToken(1), u"try") ? head->first : nullptr;
    }
    if (!IsWord(head->first, u"else", u"if", u"while")) return nullptr;
    for (const TSourceToken* word = head->first; word != head->end; word = word->NextSolidToken(1)) {
      if (word == head->first || !StartsLine(*word)) continue;
      if (word->Marks & StartsStatementMark || StartsLine(*word->NextSolidToken(1))) return word;  // or BEGNI
    }
    return nullptr;
  }

  /// PL/SQL's PROCEDURE q IS, or DECLARE: the BEGIN is still to come.
  bool AwaitsBody(const RoutinePart& part) const {
    if (part.isInBody && IsWord(part.end, u"declare")) return true;
    return NeedsAs(part) && part.first->DbVendor() == DbVOracle && IsWord(part.end, u"as", u"is") &&
           !IsWord(part.end->NextSolidToken(1), u"external", u"language");
  }

  /// Whether the part belongs to the block that lacks its body or its END. Only the lines tell.
  bool IsInside(const RoutinePart& part, const RoutinePart& head) const {
    const int indent = SourceIndentOf(*part.first);
    if (AwaitsBody(head)) {  // its declarations need not stand further in, nor do the routines inside the whole
      const bool isWhole = &head == &routine_.parts.front();
      const bool mayBeNext = !isWhole && AwaitsBody(part) && StartsLine(*part.first);
      const bool isDeclaration = !mayBeNext && !IsWord(part.first, u"end");
      return indent + isDeclaration > SourceIndentOf(*head.first);
    }
    const bool isAboveElse = head.lastBranch && part.first->PosInList <= head.lastBranch->first->PosInList;
    if (head.breaksOff || isAboveElse) return true;
    if (StartsLine(*part.first)) return indent > IndentOf(head);
    return part.endedBlock.empty() && !IsReadAsMssql(part.first->DbVendor());  // whose part may go on below
  }

  /// Puts the bodies and the ENDs that are missing above the part.
  void EndBlocksAbove(const RoutinePart& part) {
    const bool isElse = IsWord(part.first, u"else");
    lacksEndAboveElse_ = false;
    for (; !open_.empty() && !IsInside(part, *open_.back()); open_.pop_back()) {
      lacksEndAboveElse_ = isElse;
      const bool lacksBegin = AwaitsBody(*open_.back());
      std::u16string end = lacksBegin ? u" ; end" : EndOf(*open_.back());
      if (!isElse) end += u" ;";
      PutBehind(*part.first->NextSolidToken(-1), {lacksBegin ? u"begin open " : u"open ", end});
    }
  }

  /// BEGIN CATCH, but no END TRY above it
  bool LacksEndTry(const RoutinePart& part) const {
    return part.begunBlock == u"catch" && &part != &routine_.parts.front() && (&part)[-1].endedBlock != u"try";
  }

  /// Puts the END TRY before BEGIN CATCH, or in the place of EDN TRY.
  void EndTry(const TSourceToken& begin) {
    const TSourceToken *last = begin.NextSolidToken(-1), *before = last;
    if (!IsWord(last, u"try")) return PutWords(u"end try", last, nullptr);
    if (!StartsLine(*last)) before = before->NextSolidToken(-1);
    PutWords(u"end try", before->NextSolidToken(-1), last);
  }

  /// ELSIF x > 3 THEN without its IF, an ELSE above another branch, an EXCEPTION above other statements, and in DB2 any
  /// head of a block among declarations: nothing can stand in for it.
  bool IsStray(const RoutinePart& part) const {
    const TSourceToken* next = part.end->NextSolidToken(1);
    if (part.first == part.end && IsWord(part.first, u"else")) return !part.isBranch;
    if (part.first == part.end && IsWord(part.first, u"exception")) {
      const bool isLast = &part == &routine_.parts.back();
      return next && !IsWord(next, u"when") && !EndsBlock(next) && (isLast || !IsHandler((&part)[1]));
    }
    if (IsWord(part.first, u"elseif", u"elsif", u"when")) {
      return !part.isBranch && IsWord(part.end, u"then") && errors_.HasOneAt(*part.first) && !LacksException(part);
    }
    return part.isInBody && IsAmongDeclarations(part) && !part.begunBlock.empty();
  }

  /// Whether the part cannot stay as it is: a block lacks a word, or the parse has failed here.
  bool Fails(const RoutinePart& part) const {
    // Above a DECLARE no statement can stand. A head stands there, but LANGUAGE BEGIN fails only at the DECLARE.
    const bool isAboveDeclare = IsAmongDeclarations(part) && !IsWord(part.first, u"declare");
    if (isAboveDeclare && (part.isInBody || errors_.HasOneAt(*part.end->NextSolidToken(1)))) return true;
    return part.LacksHead() || !part.missingWord.empty() || IsCutShort(part) || HasError(part);
  }

  bool HasError(const RoutinePart& part) const {
    const TSourceToken *last = part.end, *next = last->NextSolidToken(1);
    const bool mayBeType = IsWord(last, u"as", u"is") && next;  // @a AS, where its type is to come
    if (mayBeType && IsReadAsMssql(next->DbVendor())) last = next;
    const auto place = [](const TSourceToken* token) { return std::pair(token->LineNo, token->ColumnNo); };
    return std::ranges::any_of(errors_, [&](const TSyntaxError& error) {
      const std::pair at(error.Line, error.Column);
      const bool isHere = at <= place(last) && (at >= place(part.first) || depth_ >= kCarefulReadings);
      return isHere && !ComesFromAbove(error, part);
    });
  }

  /// The parse fails at the start of the part when an error above has cost the block around it.
  bool ComesFromAbove(const TSyntaxError& error, const RoutinePart& part) const {
    const TSourceToken* start = IsWord(part.end, u"catch") ? part.end : part.first;
    if (IsWord(start, u"function", u"procedure")) start = start->NextSolidToken(1);
    if (!error.IsAt(*start)) return false;
    const bool isBelowFailed = &error != &errors_[0];
    const bool isLateDeclare = &part != &routine_.parts.front() && IsAmongDeclarations((&part)[-1]);
    return isBelowFailed || isLateDeclare || lacksEndAboveElse_;
  }

  /// A word too many at which the parse has failed: AS AS, WHEN WHEN x > 3 THEN, END p p, END //. nullptr when there is
  /// none.
  const TSourceToken* FindSurplus(const RoutinePart& part) const {
    for (const TSourceToken* word = part.first; word; word = word == part.end ? nullptr : word->NextSolidToken(1)) {
      const bool isBlockWord = IsWord(word, u"as", u"atomic", u"catch", u"declare", u"do", u"else", u"exception", u"is",
                                      u"then", u"try", u"when") ||
                               (IsWord(word, u"begin") && lacksEnd_);  // or it is another block
      const bool isDoubled = (isBlockWord || EndsBlock(part.first)) &&
                             IsWord(word->NextSolidToken(-1), word->GetText()) && !StartsLine(*word);
      const bool isSign = EndsBlock(part.first) && !IsPlainWord(*word) && !word->IsTerminator();
      if ((isDoubled || isSign) && errors_.HasOneAt(*word)) return word;
    }
    return nullptr;
  }

  /// PL/SQL: WHEN others THEN, where no word stands to which it could belong.
  bool LacksException(const RoutinePart& part) const {
    const auto mayHaveWhen = [](const RoutinePart& other) {
      return IsWord(other.first, u"case", u"exception") || other.endedBlock == u"case";
    };
    return IsWord(part.first, u"when") && part.first->DbVendor() == DbVOracle && errors_.HasOneAt(*part.first) &&
           IsSign(part.first->NextSolidToken(-1), u";") && std::ranges::none_of(routine_.parts, mayHaveWhen);
  }

  /// Mends a word by which blocks begin and end: BEGIN TYR, END FI, EXCEPTON WHEN. False when it is something else.
  bool CompleteWord(const RoutinePart& part) {
    const TSourceToken* before = part.first->NextSolidToken(-1);
    if (const TSourceToken* surplus = FindSurplus(part)) {
      PutWords(u"", surplus->NextSolidToken(-1), surplus);
      return true;
    }
    const bool isBesideWord = part.endedBlock.empty() || EndsBlock(part.first);          // unlike EDN CATCH
    if (isBesideWord && (part.missingWord == u"try" || part.missingWord == u"catch")) {  // which may be missing
      const TSourceToken& word = part.endedBlock.empty() ? *part.end : *part.first;
      const TSourceToken* next = word.NextSolidToken(1);
      const bool isMisspelt = next && next->TokenKind == tkIdentifier;
      PutWords(std::u16string(part.missingWord), &word, isMisspelt ? next : nullptr);
    } else if (!part.missingWord.empty() && !part.endedBlock.empty()) {
      const TSourceToken* last = part.end->NextSolidToken(-1);
      if (IsWord(part.first, u"end")) {
        PutWords(std::u16string(part.missingWord), part.first, last == part.first ? nullptr : last);
      } else {
        PutWords(u"end " + std::u16string(part.missingWord), before, last);
      }
    } else if (IsHandler(part) && IsWord(part.first->NextSolidToken(1), u"when")) {
      PutWords(u"exception", before, part.first);
    } else if (LacksException(part)) {
      PutWords(u"exception", before, nullptr);
    } else {
      return false;
    }
    return true;
  }

  /// The query of PL/SQL's CURSOR c IS; nullptr when its head has failed, and for any other part.
  const TSourceToken* QueryOfCursor(const RoutinePart& part) const {
    if (!IsWord(part.first, u"cursor")) return nullptr;
    for (const TSourceToken* word = part.first; word != part.end && !errors_.HasOneAt(*word);) {
      const bool endsHead = IsWord(word, u"is");
      word = word->NextSolidToken(1);
      if (endsHead) return word == part.end ? nullptr : word;
    }
    return nullptr;
  }

  /// Has something stand in for the part, or for the condition or query in it.
  void Replace(const RoutinePart& part) {
    if (const TSourceToken* query = QueryOfCursor(part)) {
      CopyUpTo(query->PosInList);
      return Put(kQuery, TakeUpTo(part.end->NextSolidToken(-1)->PosInList + 1, query->ColumnNo - 1));
    }
    const StandIn* standIn = StandInFor(part, routine_.parts.front());
    if (!standIn) return;
    const TSourceToken* end = part.end;
    FailedKind kind = standIn->kind;
    if (IsWord(end, u"begin") && part.isInBody && end->DbVendor() == DbVMysql) {  // whose grammar reads none there
      if (!part.partner) return;
      end = part.partner->end;
      kind = FailedKind::kBlock;
    }
    const TSourceToken* first = standIn->before.empty() ? part.first->NextSolidToken(1) : part.first;
    if (part.first == end && !end->IsTerminator()) return;  // LOOP
    const TSourceToken* last = end->NextSolidToken(-1);
    std::u16string behind(standIn->behind);
    if (part.missingWord == u"as") {
      const TSourceToken* declaration = end->IsTerminator() ? LastLineOf(part) : nullptr;
      if (declaration) last = declaration->NextSolidToken(-1);
      behind += end->IsTerminator() && !declaration ? u" as x int" : u" as";
    } else if (!part.missingWord.empty() && part.missingWord != u"body") {
      (behind += u' ') += part.missingWord;
      const TSourceToken* branch = BranchIn(part);
      if (branch) last = branch->NextSolidToken(-1);
      if (!branch && end->IsTerminator()) last = end;  // IF x > 3;
    }
    CopyUpTo(first->PosInList);
    Put({standIn->before, behind, kind}, TakeUpTo(last->PosInList + 1, part.first->ColumnNo - 1));
  }

  /// END TRY, but no BEGIN CATCH below it
  bool LacksCatch(const RoutinePart& part) const {
    return part.endedBlock == u"try" && (&part == &routine_.parts.back() || (&part)[1].begunBlock != u"catch");
  }

  /// Puts the BEGIN CATCH behind END TRY.
  void BeginCatch(const TSourceToken& end) {
    const TSourceToken* next = end.NextSolidToken(1);
    PutWords(lacksBeginCatch_ ? u"begin catch" : u"begin catch end catch", IsWord(next, u"try") ? next : &end, nullptr);
  }

  /// Of the blocks in which the routine breaks off
  std::u16string MissingEnds() const {
    std::u16string ends;
    for (auto head = open_.rbegin(); head != open_.rend(); ++head) {
      if (AwaitsBody(**head)) {
        ends += u" ; begin open x";
      } else if (!(*head)->begunBlock.empty()) {
        ends += u" ; open x";  // DB2 needs one behind a handler
      }
      ends += EndOf(**head);
    }
    return ends;
  }

  /// The statement in which the routine breaks off; nullptr when it does behind one. SQL Server's rest may be several.
  const TSourceToken* LastStatement() const {
    const TSourceToken* last = routine_.rest;
    for (const TSourceToken* token = last; token; token = tokens_.After(token)) {
      if (token->Marks & StartsStatementMark) last = token;
    }
    return last;
  }

  /// That statement, and the ends of the blocks around it
  void PutRest() {
    std::u16string ends = MissingEnds();
    const bool failsAtEnd = errors_.size() && errors_[errors_.size() - 1].Line < 0;
    if (ends.empty() && !failsAtEnd) return;
    const TSourceToken *rest = LastStatement(), *last = tokens_.Last;
    if (rest == tokens_.First) return;
    const bool endsInElse = !rest && IsWord(last, u"else");
    const bool lacksSemicolon = !rest && !endsInElse && !last->IsTerminator() && !routine_.parts.empty() &&
                                IsWord(routine_.parts.back().first, u"end");  // END IF
    if (ends.empty() && !rest && !endsInElse) {
      if (lacksSemicolon) PutWords(u";", last, nullptr);
      return;
    }
    std::u16string_view before = lacksSemicolon ? u"; open " : u"open ";
    if (!open_.empty() && open_.back()->begunBlock.empty()) before = u"x ";  // a declaration
    CopyUpTo(rest ? rest->PosInList : last->PosInList + 1);
    Put({before, ends += u" ;"}, TakeUpTo(last->PosInList + 1, rest ? rest->ColumnNo - 1 : 0));
  }

  /// Puts what is meant behind a token, in the place of what is misspelt there up to `last`, if anything is:
  /// END IF /*failed_1_0_*/ for END FI.
  void PutWords(std::u16string words, const TSourceToken* before, const TSourceToken* last) {
    const TSourceToken* next = before ? tokens_.After(before) : tokens_.First;
    CopyUpTo(next ? next->PosInList : tokens_.Last->PosInList + 1);
    const StandIn meant = {words += words.empty() ? u"/*" : u" /*", last ? u"*/" : u"*/\n", FailedKind::kWords};
    Put(meant, last ? TakeUpTo(last->PosInList + 1) : std::u16string());
  }

  /// What is missing there, unless it is in a block that has failed as a whole
  void PutBehind(const TSourceToken& token, const StandIn& missing) {
    if (token.PosInList + 1 < next_) return;
    CopyUpTo(token.PosInList + 1);
    Put(missing, {});
  }

  const Routine routine_ = ReadRoutine(tokens_);
  const bool lacksEndTry_ = std::ranges::any_of(routine_.parts, [this](auto& part) { return LacksEndTry(part); });
  const bool lacksBeginCatch_ =
      std::ranges::any_of(routine_.parts, [](auto& part) { return part.endedBlock == u"catch" && !part.partner; });
  const bool lacksEnd_ = std::ranges::any_of(routine_.parts, &RoutinePart::LacksEnd);
  const TSyntaxErrorArray& errors_;
  bool lacksEndAboveElse_ = false;        // SQL Server's IF: then the parse has failed at the ELSE
  std::vector<const RoutinePart*> open_;  // what lacks its body or its END, which is put further down
};

/// IF x = = 1 THEN: the grammar has lost an IF, and all below fails for that alone.
bool CostsABlock(const TSyntaxError& error, TokenSpan routine) {
  const TSourceToken* token = routine.First;
  while (token && !error.IsAt(*token)) token = routine.After(token);
  while (token && !token->IsTerminator() && !IsWord(token, u"do", u"loop", u"then")) token = routine.After(token);
  return token && !token->IsTerminator();
}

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
  return kStandIn + FromUtf8(std::to_string(number) + "_" + std::to_string(depth)) + u"_";
}

Repaired Repair(TokenSpan routine, const TSyntaxErrorArray& errors, int depth) {
  TSyntaxErrorArray first;
  const bool isAlone = errors.size() > 1 && CostsABlock(errors[0], routine);
  if (isAlone) first.Add(errors[0]);
  return RoutineRepair(routine, isAlone ? first : errors, depth).Run();
}

Repaired RepairMembers(TokenSpan unit, int depth) {
  const std::vector<TokenSpan> members = MembersOf(unit);
  if (members.empty()) return {};
  StandInWriter writer(unit, depth);
  for (const auto& [first, last] : members) {
    writer.CopyUpTo(first->PosInList);
    const StandIn& standIn = IsWord(first, u"as", u"begin", u"is") ? kBodyOfMethod : kMember;
    writer.Put(standIn, writer.TakeUpTo(last->PosInList + 1, SourceIndentOf(*first)));
  }
  return writer.Finish();
}

}  // namespace vorantis

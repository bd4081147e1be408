#include "driver/output/routinereader.h"

#include "core/layout.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/parserfactory.h"

namespace vorantis {
namespace {

/// PROCEDURE p, MEMBER FUNCTION f, BEFORE STATEMENT, CREATE PACKAGE BODY k, and in SQL Server CREATE VIEW v
bool NamesUnit(const TSourceToken& head) {
  if (!IsWord(&head, u"alter", u"create")) {
    return IsWord(&head, u"after", u"before", u"constructor", u"function", u"map", u"member", u"order", u"procedure",
                  u"static") ||
           IsWord(head.NextSolidToken(1), u"function", u"procedure") || HasBodyOfUnit(head);  // sattic PROCEDURE p
  }
  const TSourceToken* kind = KindOfObject(head);
  if (IsWord(kind, u"type")) return IsWord(kind->NextSolidToken(1), u"body");
  return CreatesUnit(head) || (IsWord(kind, u"view") && IsReadAsMssql(head.DbVendor()));
}

}  // namespace

bool IsColumn(const TSourceToken& word) {
  if (!IsWord(&word, u"begin", u"end") || !CanBeName(word)) return false;
  const TSourceToken *before = word.NextSolidToken(-1), *next = word.NextSolidToken(1);
  if (IsSign(next, u",)=<>")) return true;
  return !StartsLine(word) &&
         (IsWord(before, u"as", u"declare", u"in", u"inout", u"out") || DemandsOperand(before->TokenCode));
}

bool EndsBlock(const TSourceToken* token) {
  return IsWord(token, u"end") && !IsWord(token->NextSolidToken(1), u"conversation");
}

std::u16string_view MeantBlock(const TSourceToken& word) {
  constexpr size_t kShortest = 4, kLongest = 6;
  const size_t size = word.GetText().size();
  if (size < kShortest || size > kLongest || !IsPlainWord(word)) return {};
  const TSourceToken* next = word.NextSolidToken(1);
  if (!StartsLine(word) || !next || !StartsLine(*next)) return {};
  for (const std::u16string_view block : {u"begin", u"loop", u"repeat"}) {
    if (IsMistyped(word.GetText(), block)) return block;
  }
  return {};
}

void RoutineReader::Pass(const TSourceToken& token) {
  const bool isInName = IsPlainWord(token) && GoesOnWithName(token);  // dbo.begin
  if (!hasEnded_ && (isInName || (!openCases_ && IsColumn(token)))) return;
  if (hasEnded_ || StartsPart(token)) {
    first_ = &token;
    openCases_ = 0;
  }
  if (openCases_ && IsWord(&token, u"end")) --openCases_;
  if (IsWord(&token, u"case") && &token != first_) ++openCases_;
  const bool endsHead = EndsHead(token);  // declarations follow
  isInBody_ = (isInBody_ || IsWord(&token, u"begin")) && !endsHead;
  hasEnded_ = endsHead || EndsPart(token);
}

/// What stands before it may lack its ";".
bool RoutineReader::StartsPart(const TSourceToken& token) const {
  if (openCases_) return false;
  if (isInBody_ && (token.Marks & StartsStatementMark || IsWord(&token, u"else"))) {
    if (SourceIndentOf(token) < SourceIndentOf(*first_) && !IsWord(&token, u"begin")) return true;
    if (IsWord(&token, u"if", u"while")) return !IsWord(token.NextSolidToken(-1), u"else");  // ELSE IF
  }
  if (IsWord(first_, u"forall") && IsWord(&token, u"delete", u"insert", u"merge", u"update")) return true;
  return EndsBlock(&token) || FollowsEnd(token);
}

/// SQL Server's END needs no ";": END ELSE, END TRY SELECT a
bool RoutineReader::FollowsEnd(const TSourceToken& token) const {
  return IsReadAsMssql(token.DbVendor()) && EndsBlock(first_) && !IsWord(&token, u"catch", u"try");
}

/// CREATE PROCEDURE p IS and COMPOUND TRIGGER, unlike WITH EXECUTE AS OWNER, REFERENCING NEW AS n and RETURN SELF AS
/// RESULT. In DB2 and MySQL it ends with BEGIN.
bool RoutineReader::EndsHead(const TSourceToken& token) const {
  if (!IsWord(&token, u"as", u"declare", u"is", u"trigger")) return false;
  if (token.DbVendor() == DbVDB2 || token.DbVendor() == DbVMysql) return false;
  const TSourceToken* before = token.NextSolidToken(-1);
  return (IsWord(&token, u"declare") && !IsReadAsMssql(token.DbVendor())) ||
         (IsWord(&token, u"trigger") && IsWord(before, u"compound")) ||
         (IsWord(&token, u"as", u"is") && NamesUnit(*first_) && !IsWord(before, u"execute", u"new", u"old", u"self"));
}

/// scan: or <<scan>>
bool RoutineReader::EndsLabel(const TSourceToken& token) const {
  return IsLabel(token) || (IsWord(&token, u">>") && IsWord(first_, u"<<"));
}

bool RoutineReader::EndsPart(const TSourceToken& token) const {
  const auto next = [&token] { return token.NextSolidToken(1); };
  if (token.IsTerminator()) return true;
  if (EndsLabel(token)) return !next() || !StartsPart(*next());  // <<done>> END lacks a statement
  if (!MeantBlock(token).empty()) return true;
  const bool isMssql = IsReadAsMssql(token.DbVendor());
  if (IsWord(&token, u"begin")) {
    return !isMssql ||
           !IsWord(next(), u"conversation", u"dialog", u"distributed", u"tran", u"transaction", u"catch", u"try");
  }
  if (IsWord(&token, u"catch", u"try")) return IsWord(token.NextSolidToken(-1), u"begin");
  const bool endsHead = first_ == &token ? IsWord(&token, u"atomic", u"else", u"exception", u"loop", u"repeat")
                                         : IsWord(&token, u"do", u"loop", u"then");
  if (!endsHead || isMssql || IsSign(next(), u";")) return false;               // LOOP; has lost its END
  if (openCases_ || IsWord(first_, u"end", u"insert", u"merge")) return false;  // END LOOP scan; WHEN a = 1 THEN INTO t
  if (IsWord(token.NextSolidToken(-1), u"matched")) return false;               // mrege INTO t
  return !IsWord(first_, u"create") || !IsWord(KindOfObject(*first_), u"event");  // DO BEGIN
}

}  // namespace vorantis

#include "driver/runtime/routinereader.h"

#include "core/layout.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/parserfactory.h"

namespace vorantis {
namespace {

/// Behind the AS or IS of the head a body follows: PROCEDURE p, BEFORE STATEMENT, CREATE PACKAGE BODY k, and in SQL
/// Server CREATE VIEW v
bool NamesUnit(const TSourceToken& head) {
  if (!IsWord(&head, u"alter", u"create")) {
    return IsWord(&head, u"after", u"before") || BeginsMember(head) || HasBodyOfUnit(head);
  }
  const TSourceToken* kind = KindOfObject(head);
  if (IsWord(kind, u"type")) return IsWord(kind->NextSolidToken(1), u"body");
  return CreatesUnit(head) || (IsWord(kind, u"view") && IsReadAsMssql(head.DbVendor()));
}

}  // namespace

bool IsColumn(const TSourceToken& word) {
  if (!IsWord(&word, u"begin", u"end")) return false;
  const TSourceToken *before = word.NextSolidToken(-1), *next = word.NextSolidToken(1);
  if (IsWord(before, u"row") && IsWord(before->NextSolidToken(-1), u"as")) return true;  // GENERATED ALWAYS AS ROW END
  if (!CanBeName(word)) return false;
  if (IsSign(next, u",)=<>")) return true;
  return !StartsLine(word) &&
         (IsWord(before, u"as", u"declare", u"in", u"inout", u"out") || DemandsOperand(before->TokenCode));
}

bool EndsBlock(const TSourceToken* token) {
  return IsWord(token, u"end") && !IsWord(token->NextSolidToken(1), u"conversation");
}

bool BeginsMember(const TSourceToken& first) {
  const TSourceToken* kind = &first;
  while (IsWord(kind, u"constructor", u"final", u"map", u"member", u"order", u"overriding", u"static")) {
    kind = kind->NextSolidToken(1);
  }
  return kind && (IsWord(kind, u"function", u"procedure") || IsMistyped(kind->GetText(), u"function") ||
                  IsMistyped(kind->GetText(), u"procedure"));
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

/// The token begins a part, although none has ended before it. SQL Server needs no ";" there.
bool RoutineReader::StartsPart(const TSourceToken& token) const {
  if (openCases_) return false;
  if (EndsBlock(&token)) return true;
  if (!IsReadAsMssql(token.DbVendor()) || IsWord(&token, u"catch", u"try")) return false;
  return EndsBlock(first_) || (isInBody_ && (token.Marks & StartsStatementMark || IsWord(&token, u"else")));
}

/// Declarations may follow the token: CREATE PROCEDURE p IS, COMPOUND TRIGGER; unlike WITH EXECUTE AS OWNER,
/// REFERENCING NEW AS n and RETURN SELF AS RESULT. In DB2 and MySQL they stand behind BEGIN.
bool RoutineReader::EndsHead(const TSourceToken& token) const {
  if (token.DbVendor() == DbVDB2 || token.DbVendor() == DbVMysql) return false;
  if (IsWord(&token, u"declare")) return token.DbVendor() == DbVOracle;
  if (IsWord(&token, u"trigger")) return IsWord(token.NextSolidToken(-1), u"compound");
  return IsWord(&token, u"as", u"is") && NamesUnit(*first_) &&
         !IsWord(token.NextSolidToken(-1), u"execute", u"new", u"old", u"self");
}

bool RoutineReader::EndsPart(const TSourceToken& token) const {
  const TSourceToken* next = token.NextSolidToken(1);
  if (token.IsTerminator() || IsLabel(token) || (IsWord(&token, u">>") && IsWord(first_, u"<<"))) return true;
  const bool isMssql = IsReadAsMssql(token.DbVendor());
  if (IsWord(&token, u"begin")) {
    return !isMssql ||
           !IsWord(next, u"catch", u"conversation", u"dialog", u"distributed", u"tran", u"transaction", u"try");
  }
  if (IsWord(&token, u"catch", u"try")) return IsWord(token.NextSolidToken(-1), u"begin");
  if (first_ == &token && IsWord(&token, u"else")) return true;
  if (isMssql && !isInBody_ && IsWord(&token, u"return")) return true;  // the query of a function follows
  if (isMssql || openCases_) return false;
  if (first_ == &token) return IsWord(&token, u"atomic", u"exception", u"loop", u"repeat");
  return IsWord(&token, u"do", u"loop", u"then") && !IsWord(first_, u"create", u"end", u"insert", u"merge");
}

}  // namespace vorantis

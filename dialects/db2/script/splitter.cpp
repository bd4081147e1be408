#include <utility>

#include "core/layout.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/splitting.h"
#include "dialects/common/statementends.h"
#include "dialects/db2/script/script.h"
#include "dialects/db2/tokencodes.h"
#include "driver/lzdbcmds.h"
#include "driver/vorantisparser.h"

namespace vorantis::db2 {
namespace {

bool StartsRoutine(const TSourceToken& first) { return IsOneOf(&first, TC_CREATE) && CreatesUnit(first); }

/// scan: FOR .., unlike a note: TODO: add the region
bool LabelsStatement(const TSourceToken& first) {
  return IsOneOf(&first, TC_DB2_LABEL) && IsOneOf(After(&first), TC_BEGIN, TC_FOR, TC_LOOP, TC_REPEAT, TC_WHILE);
}

/// Can a ";" stand inside the statement?
bool HasBody(const TSourceToken& first) {
  return IsOneOf(&first, TC_BEGIN, TC_IF, TC_WHILE, TC_FOR, TC_REPEAT) || LabelsStatement(first) || BeginsUnit(first);
}

/// No body holds a routine: one that lacks an END stops before the next.
const TSourceToken& CountedEnd(const TSourceToken& first, Terminators& terminators) {
  return HasBody(first) ? EndOfBody(first, Ending::kCounted, StartsRoutine) : terminators.From(first);
}

bool IsValuesInParentheses(const TSourceToken* token) {
  while (IsOneOf(token, '(')) token = After(token);
  return IsOneOf(token, TC_VALUES);
}

/// CREATE DATABASE d ON /data, UPDATE DB CFG USING ..: the command line processor has commands that begin as SQL does.
bool IsProcessorCommand(const TSourceToken& first, const TSourceToken& last) {
  const TSourceToken* word = After(&first);
  if (IsOneOf(&first, TC_CREATE)) return IsWord(word, u"database", u"db");
  if (!IsOneOf(&first, TC_UPDATE) ||
      !IsWord(word, u"admin", u"alternate", u"cli", u"command", u"contact", u"contactgroup", u"database", u"db", u"dbm",
              u"health", u"history", u"monitor", u"notification")) {
    return false;
  }
  while (word->PosInList < last.PosInList && !IsOneOf(word, TC_SET)) word = After(word);
  return !IsOneOf(word, TC_SET);
}

/// CREATE PROCEDURE p (a int) WRAPPED ..: what follows the word is encoded.
void KeepWrapped(const TSourceToken& first, const TSourceToken& last) {
  if (!IsOneOf(&first, TC_CREATE) || IsOneOf(After(&first), TC_TABLE)) return;
  for (TSourceToken* word = first.NextSolidToken(2); word && word->PosInList <= last.PosInList;
       word = word->NextSolidToken(1)) {
    if (word->IsTerminator() || IsOneOf(word, TC_AS, TC_BEGIN, TC_RETURN)) return;
    if (IsWord(word, u"wrapped") && !IsOneOf(Before(word), '(', ',')) word->Marks |= tmNoSql;
  }
}

/// Of the command line processor, behind a complete statement.
bool BeginsCommand(const TSourceToken& word) {
  if (IsOneOf(Before(&word), ',', '(', TC_SELECT)) return false;
  const TSourceToken* next = After(&word);
  return IsWord(&word, u"!", u"terminate") || (IsWord(&word, u"import", u"load") && IsOneOf(next, TC_FROM)) ||
         (IsWord(&word, u"connect", u"export") && IsOneOf(next, TC_TO)) || (IsWord(&word, u"list") && IsName(next));
}

/// CONNECT TO db USER name USING password
bool GoesOnWithConnect(const TSourceToken& word) {
  return IsOneOf(&word, TC_DB2_USER, TC_DB2_USING) ||
         IsOneOf(Before(&word), TC_CONNECT, TC_TO, TC_DB2_USER, TC_DB2_USING);
}

/// Without a ";" the command line processor takes each line by itself.
void KeepCommandLines(const TSourceToken& first, const TSourceToken& last) {
  const bool isConnect = IsOneOf(&first, TC_CONNECT);
  if (last.IsTerminator() && !isConnect) return;
  if (isConnect) first.OwnerList->Items(last.PosInList)->Marks |= tmEndsStatement;
  for (TSourceToken* word = first.NextSolidToken(1); word && word->PosInList <= last.PosInList;
       word = word->NextSolidToken(1)) {
    const bool isApart = isConnect ? !GoesOnWithConnect(*word) && !word->IsTerminator() : BeginsCommand(*word);
    if (isApart && BreaksLineBefore(*word)) word->Marks |= tmNoSql;
  }
}

}  // namespace

std::unique_ptr<TCustomSqlStatement> NewStatement(const TSourceToken& first, TDbVendor vendor) {
  const TSourceToken& word = LabelsStatement(first) ? *After(&first) : first;
  if (auto statement = NewCommonStatement(word, vendor)) return statement;
  if (IsOneOf(&word, TC_BEGIN)) {
    return CreateStatement(scDb2ProcedureCompoundStatement, sstDb2ProcedureCompoundStatement, vendor);
  }
  if (IsOneOf(&word, TC_DB2_SCRIPT_OPTION)) return CreateStatement(scDb2DummyStmt, sstDb2DummyStmt, vendor);
  // WITH c AS (..) VALUES ..; of any other WITH the grammar says where it goes wrong.
  const bool isQuery = IsValuesInParentheses(&word) || IsOneOf(&word, TC_WITH);
  return isQuery ? CreateStatement(scSelectSqlStatement, sstSelect, vendor) : nullptr;
}

void Split(TCustomVorantisParser& component) {
  Terminators terminators(component.Landmarks());
  const TSourceToken* end = nullptr;  // paragraphs of a text have the same one
  SplitStatements(component, [&](const TSourceToken& first, const TCustomSqlStatement*) -> const TSourceToken& {
    terminators.PassTo(first);
    const TSourceToken& last = CountedEnd(first, terminators);
    if (IsProcessorCommand(first, last)) first.OwnerList->Items(first.PosInList)->Marks |= tmNoSql;
    KeepWrapped(first, last);
    if (std::exchange(end, &last) != &last || IsOneOf(&first, TC_CONNECT)) KeepCommandLines(first, last);
    return last;
  });
}

}  // namespace vorantis::db2

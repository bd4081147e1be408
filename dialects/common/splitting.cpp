#include "dialects/common/splitting.h"

#include <utility>

#include "core/layout.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/statementstarts.h"
#include "driver/lzdbcmds.h"
#include "driver/model/smallstatements.h"
#include "driver/vorantisparser.h"

namespace vorantis {
namespace {

/// nullptr when something else comes next. In `/*!40101 SET .. */;` the terminator is that of the comment.
TSourceToken* TerminatorBehind(const TSourceToken& token) {
  TSourceToken* next = token.NextSolidToken(1, true);
  while (next && next->IsComment() && !IsRunByServer(*next)) next = next->NextSolidToken(1, true);
  return next && next->TokenKind == tkSemicolon ? next : nullptr;
}

/// What begins with no verb goes on up to the paragraph that does.
const TSourceToken& EndOfText(const TSourceToken& first, const TSourceToken& last) {
  const TSourceToken* word = &first;
  for (const TSourceToken* next; word != &last && !BeginsParagraph(*(next = After(word)));) word = next;
  return *word;
}

/// A statement that is not made yet.
struct Piece {
  std::unique_ptr<TCustomSqlStatement> statement;
  const TSourceToken *first, *last;
};

/// The routine ends in the middle of a line, or further in than it begins: that END may be meant for END IF. Or it has
/// no END, and its BEGIN is missing, too.
bool MayGoOn(const Piece& routine) {
  const TSourceToken &first = *routine.first, *next = After(routine.last);
  const bool isBlock = IsOneOf(&first, TC_BEGIN) || (IsOneOf(&first, TC_DECLARE) && first.DbVendor() == DbVOracle);
  if (!(isBlock || BeginsUnit(first)) || !next || routine.last->IsDelimiter()) return false;
  if (dynamic_cast<TUnknownSqlStatement*>(routine.statement.get())) return false;  // MySQL's BEGIN would take any END
  const auto standsFurtherIn = [&](const TSourceToken& token) { return SourceIndentOf(token) > SourceIndentOf(first); };
  const TSourceToken* end = Before(routine.last);
  if (!IsOneOf(end, TC_END)) end = Before(end);  // END p;
  if (!IsOneOf(end, TC_END)) return SourceBreaksBefore(*next) <= 1 || standsFurtherIn(*next);
  const bool isOneLine = end->LineNo == first.LineNo && end->LineNo != next->LineNo;  // BEGIN NULL; END;
  return StartsLine(*end) ? standsFurtherIn(*end) : !isOneLine;
}

/// PL/SQL: the first declaration has ended a head that lacks its AS: CREATE PROCEDURE p, and in the next line x int;
/// unlike AGGREGATE USING t; Or it has ended CRAETE PROCEDURE p AS.
bool AwaitsBody(const Piece& head) {
  const TSourceToken *first = head.first, *kind = IsOneOf(first, TC_CREATE) ? KindOfObject(*first) : first;
  if (first->DbVendor() != DbVOracle) return false;
  const bool isMisspelt = !head.statement && BeginsUnit(*first);
  if (!isMisspelt && !IsWord(kind, u"function", u"package", u"procedure")) return false;
  const TSourceToken* token = first;
  while (token != head.last && !(isMisspelt ? IsOneOf(token, TC_BEGIN) : IsWord(token, u"as", u"is", u"using"))) {
    token = After(token);
  }
  return token == head.last && SourceIndentOf(*token) > SourceIndentOf(*first);
}

/// A package ends with the name of another thing: END p; there is an END too many in p, or above it.
bool EndsInRoutine(const Piece& package) {
  const TSourceToken *name = Before(package.last), *word = KindOfObject(*package.first);
  if (!IsOneOf(Before(name), TC_END) || !IsWord(word, u"package")) return false;
  while (word != name && !IsWord(word, u"as", u"is") && !IsWord(word, name->GetText())) word = After(word);
  return IsWord(word, u"as", u"is");
}

/// Those of a script. What belongs to the routine above is joined to it.
struct Pieces {
  void Add(Piece piece) {
    if (behindRoutine && BelongsToRoutine(*piece.first)) {
      all.resize(behindRoutine);
      all.back().last = piece.last;
    } else {
      const bool addsRoutine = IsWord(After(piece.first), u"module");  // ALTER MODULE m ADD PROCEDURE p
      if (addsRoutine || IsOneOf(piece.first, TC_CREATE)) EndRoutine();
      all.push_back(std::move(piece));
      if (!behindRoutine) awaitsBody = AwaitsBody(all.back());
    }
    const bool isLast = !behindRoutine || behindRoutine == all.size();
    if (isLast) behindRoutine = awaitsBody || MayGoOn(all.back()) ? all.size() : 0;
  }

  void EndRoutine() {
    behindRoutine = 0;
    awaitsBody = false;
  }

  std::vector<Piece> all;
  size_t behindRoutine = 0;  ///< the place behind one that may go on; 0 when none may
  bool awaitsBody = false;   ///< the BEGIN below is that of the routine

 private:
  /// No statement begins with END: all up to such a one is still the routine.
  bool BelongsToRoutine(const TSourceToken& first) {
    if (IsOneOf(&first, TC_BEGIN)) return std::exchange(awaitsBody, false);
    const bool isMember = IsOneOf(&first, TC_FUNCTION, TC_PROCEDURE) && EndsInRoutine(all[behindRoutine - 1]);
    awaitsBody |= isMember;
    return isMember || IsOneOf(&first, TC_END);
  }
};

}  // namespace

std::unique_ptr<TCustomSqlStatement> NewCommonStatement(const TSourceToken& first, TDbVendor vendor) {
  const TSqlCmd* row = TLzSqlCmds::FindRow(&first, vendor);
  if (row) return CreateStatement(row->Class, row->StatementType, vendor);
  if (IsOneOf(&first, '(') && IsQueryInParentheses(&first))
    return CreateStatement(scSelectSqlStatement, sstSelect, vendor);
  const TSourceToken* word = IsOneOf(&first, TC_WITH) && IsCommonTableExpression(first) ? MainWordOf(first) : nullptr;
  return word ? NewCommonStatement(*word, vendor) : nullptr;
}

void SplitStatements(TCustomVorantisParser& component, const FindEnd& findEnd) {
  const TSourceTokenList& tokens = component.SourceTokenList;
  Pieces pieces;
  for (const TSourceToken* token = tokens.Count() ? tokens[0] : nullptr; token; token = After(token)) {
    if (token->Marks & (tmEndsStatement | tmNoSql)) pieces.EndRoutine();
    if (!token->IsSolid() || token->TokenKind == tkSemicolon || token->Marks & tmEndsStatement) continue;
    Piece piece{TLzSqlCmds::NewStatementForToken(token, component.DbVendor), token, nullptr};
    token = &findEnd(*token, piece.statement.get());
    const bool isText = !(piece.first->Marks & tmNoSql) && !BeginsUnit(*piece.first) &&
                        !TLzSqlCmds::BeginsSql(piece.first, component.DbVendor);
    if (isText) token = &EndOfText(*piece.first, *token);
    for (TSourceToken* next; (next = TerminatorBehind(*token)); token = next) {
      if (token->TokenKind == tkSemicolon) next->SkipMark = smPassedOver;
    }
    piece.last = token;
    pieces.Add(std::move(piece));
  }
  for (Piece& piece : pieces.all) {
    const int first = piece.first->PosInList, last = piece.last->PosInList;
    if (piece.statement) {
      component.AddStatement(std::move(piece.statement), first, last);
    } else {
      component.AddInvalidStatement(first, last);
    }
  }
}

}  // namespace vorantis

#include "dialects/common/splitting.h"

#include <utility>

#include "core/layout.h"
#include "dialects/common/endfinder.h"
#include "dialects/common/neighbours.h"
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

/// A note, or a misspelt statement, goes on up to the paragraph in which a query or the like begins.
const TSourceToken& EndOfText(const TSourceToken& first, const TSourceToken& last) {
  int depth = 0;
  for (const TSourceToken* word = &first; word != &last;) {
    const TSourceToken* before = std::exchange(word, After(word));
    depth += IsOneOf(before, '(') - IsOneOf(before, ')');
    if (depth <= 0 && StartsLine(*word) && word->ColumnNo <= first.ColumnNo && IsApart(*word) && OnlyStarts(*word)) {
      return *before;
    }
  }
  return last;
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
  const bool isRoutine = IsOneOf(&first, TC_CREATE) ? CreatesUnit(first) : isBlock || HasBodyOfUnit(first);
  if (!isRoutine || !next || routine.last->IsDelimiter()) return false;
  if (dynamic_cast<TUnknownSqlStatement*>(routine.statement.get())) return false;  // MySQL's BEGIN would take any END
  const auto standsFurtherIn = [&](const TSourceToken& token) { return SourceIndentOf(token) > SourceIndentOf(first); };
  const TSourceToken* end = Before(routine.last);
  if (!IsOneOf(end, TC_END)) end = Before(end);  // END p;
  if (!IsOneOf(end, TC_END)) return SourceBreaksBefore(*next) <= 1 || standsFurtherIn(*next);
  const bool isOneLine = end->LineNo == first.LineNo && end->LineNo != next->LineNo;  // BEGIN NULL; END;
  return StartsLine(*end) ? standsFurtherIn(*end) : !isOneLine;
}

/// Those of a script. No statement begins with END: all up to such a one is still the routine above.
struct Pieces {
  void Add(Piece piece) {
    if (behindRoutine && IsOneOf(piece.first, TC_END)) {
      all.resize(behindRoutine);
      all.back().last = piece.last;
    } else {
      const bool addsRoutine = IsWord(After(piece.first), u"module");  // ALTER MODULE m ADD PROCEDURE p
      if (addsRoutine || IsOneOf(piece.first, TC_CREATE)) EndRoutine();
      all.push_back(std::move(piece));
    }
    if (!behindRoutine || behindRoutine == all.size()) behindRoutine = MayGoOn(all.back()) ? all.size() : 0;
  }
  void EndRoutine() { behindRoutine = 0; }

  std::vector<Piece> all;
  size_t behindRoutine = 0;  ///< the place behind one that may go on; 0 when none may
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
    const bool isText = !(piece.first->Marks & tmNoSql) && !TLzSqlCmds::BeginsSql(piece.first, component.DbVendor);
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

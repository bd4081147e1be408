#include "dialects/common/splitting.h"

#include "core/layout.h"
#include "dialects/common/neighbours.h"
#include "driver/output/routinereader.h"
#include "driver/vorantisparser.h"

namespace vorantis {
namespace {

/// nullptr when something else comes next. In `/*!40101 SET .. */;` the terminator is that of the comment.
TSourceToken* TerminatorBehind(const TSourceToken& token) {
  TSourceToken* next = token.NextSolidToken(1, true);
  while (next && next->IsComment() && !IsRunByServer(*next)) next = next->NextSolidToken(1, true);
  return next && next->TokenKind == tkSemicolon ? next : nullptr;
}

/// A statement that is not made yet.
struct Piece {
  std::unique_ptr<TCustomSqlStatement> statement;
  const TSourceToken *first, *last;
};

/// The routine ends in the middle of a line, or further in than it begins: that END may be meant for END IF; Or it has
/// no END, and its BEGIN is missing, too.
bool MayGoOn(const Piece& routine) {
  const TSourceToken &first = *routine.first, *next = After(routine.last);
  const bool isRoutine = IsOneOf(&first, TC_CREATE) ? CreatesUnit(first) : IsOneOf(&first, TC_BEGIN, TC_DECLARE);
  if (!isRoutine || !next || routine.last->IsDelimiter()) return false;
  const auto standsFurtherIn = [&](const TSourceToken& token) { return SourceIndentOf(token) > SourceIndentOf(first); };
  const TSourceToken* end = Before(routine.last);
  if (!IsOneOf(end, TC_END)) end = Before(end);  // END p;
  if (!IsOneOf(end, TC_END)) return SourceBreaksBefore(*next) <= 1 || standsFurtherIn(*next);
  const bool isOneLine = end->LineNo == first.LineNo && end->LineNo != next->LineNo;  // BEGIN NULL; END;
  return StartsLine(*end) ? standsFurtherIn(*end) : !isOneLine;
}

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
  std::vector<Piece> pieces;
  size_t behindRoutine = 0;  // 0 when no routine may go on
  for (const TSourceToken* token = tokens.Count() ? tokens[0] : nullptr; token; token = After(token)) {
    if (token->Marks & (tmEndsStatement | tmNoSql)) behindRoutine = 0;
    if (!token->IsSolid() || token->TokenKind == tkSemicolon || token->Marks & tmEndsStatement) continue;
    Piece piece{TLzSqlCmds::NewStatementForToken(token, component.DbVendor), token, nullptr};
    token = &findEnd(*token, piece.statement.get());
    for (TSourceToken* next; (next = TerminatorBehind(*token)); token = next) {
      if (token->TokenKind == tkSemicolon) next->SkipMark = smPassedOver;
    }
    piece.last = token;
    if (behindRoutine && IsOneOf(piece.first, TC_END)) {  // which begins no statement
      pieces.resize(behindRoutine);
      pieces.back().last = token;
    } else {
      if (IsOneOf(piece.first, TC_CREATE)) behindRoutine = 0;
      pieces.push_back(std::move(piece));
    }
    if (!behindRoutine || pieces.size() == behindRoutine) behindRoutine = MayGoOn(pieces.back()) ? pieces.size() : 0;
  }
  for (Piece& piece : pieces) {
    const int first = piece.first->PosInList, last = piece.last->PosInList;
    if (piece.statement) {
      component.AddStatement(std::move(piece.statement), first, last);
    } else {
      component.AddInvalidStatement(first, last);
    }
  }
}

}  // namespace vorantis

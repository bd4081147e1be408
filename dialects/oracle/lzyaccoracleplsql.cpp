#include "dialects/oracle/lzyaccoracleplsql.h"

#include <algorithm>

#include "dialects/common/neighbours.h"
#include "dialects/oracle/lzlexoracle.h"
#include "dialects/oracle/plsql/grammar/grammar.h"
#include "driver/parserfactory.h"

namespace vorantis {
namespace {

void SetTokens(TCustomSqlStatement& statement, TSourceToken* first, TSourceToken* last) {
  statement.SetStartToken(first);
  statement.SetEndToken(last);
  if (!first->OwnerList || first->OwnerList != last->OwnerList) return;  // a handler has put in a token of its own
  statement.SourceTokens.SetRange(*first->OwnerList, first->PosInList, last->PosInList - first->PosInList + 1);
}

/// Embedded SQL is a stretch of the script, so its tokens take on what a handler has put in their place.
TSourceToken* TakeOver(TSourceToken& token, const TSourceToken* standIn) {
  if (standIn && standIn != &token) {
    token.SetText(standIn->GetText());
    token.TokenCode = standIn->TokenCode;
    token.TokenKind = standIn->TokenKind;
  }
  return &token;
}

/// The symbol is this token alone.
bool IsToken(const TLzSymbol& symbol, int code) { return symbol.first == symbol.last && IsOneOf(symbol.first, code); }

}  // namespace

TLzParserOraclePlsql::TLzParserOraclePlsql(Owner owner) : TLzCustomParser(plsql::Grammar(), owner) {
  Vendor = DbVOracle;
}

bool TLzParserOraclePlsql::CanBeName(const TSourceToken& word) const {
  return vorantis::CanBeName(word, TLzLexerOracle::IsReservedInPlsql);
}

std::u16string_view TLzParserOraclePlsql::DisplayName(int code) const {
  const auto row = std::ranges::find(grammar_.displayNames, code, &TRWord::Code);
  return row == grammar_.displayNames.end() ? std::u16string_view() : row->Word;
}

TLz_Node* TLzParserOraclePlsql::Complete(TLz_Node* statement) {
  SetTokens(*As<TCustomSqlStatement>(statement), top_->first, top_->last);
  return statement;
}

// --- Embedded SQL ----------------------------------------------------------------------------------------------------

/// Takes the tokens before the next ";", or, in parentheses, before the ")" that closes them. Returns that token, which
/// is read next; nullptr at the end.
TSourceToken* TLzParserOraclePlsql::ReadSql(bool isEnclosed) {
  int depth = 0, cases = 0;
  for (TSourceToken& token : Tokens->Stretch(TokenCursor(), Tokens->Count() - 1)) {
    if (!token.IsSolid() || token.IsPassedOver()) continue;
    if (token.TokenCode == TC_END_OF_INPUT) break;
    if (token.TokenCode == TC_CASE) ++cases;
    if (token.TokenCode == TC_END && !IsOneOf(Before(&token), '.') && cases-- == 0 && OnError) {  // DELETE FROM END;
      OnError(grammar_.errorKind, u";", token.GetText(), token.LineNo, token.ColumnNo);
    }
    if (token.TokenCode == '(') ++depth;
    if (token.TokenCode == ';' || (token.TokenCode == ')' && depth-- == 0 && isEnclosed)) return &token;
    lastShifted_ = TakeOver(token, FetchToken(true));
  }
  return nullptr;
}

void TLzParserOraclePlsql::ConsumeSqlBody(TCustomSqlStatement& statement) {
  top_->first = lastShifted_ = TakeOver(*(*Tokens)[TokenCursor() - 1], top_->first);
  const TLzSymbol* first = top_;
  for (;;) {
    const bool isEnclosed = IsToken(first[-1], '(');
    TSourceToken* end = ReadSql(isEnclosed);
    if (!isEnclosed && end) statement.TrailingToken = lastShifted_ = TakeOver(*end, FetchToken(true));
    // ((query) UNION (query)) is one: the inner "(" is its own, where a query could stand without that, too.
    int closed = 0;
    const TSourceToken* next = end;
    for (; IsOneOf(next, ')') && IsToken(first[-closed - 1], '('); next = After(next)) ++closed;
    const bool goesOn = closed && IsOneOf(next, TC_UNION, TC_INTERSECT, TC_MINUS, TC_ORDER);
    if (!goesOn || ActionOf(first[-closed - 1].state, TC_SELECT) <= 0) break;
    for (; closed; --closed, --first) {
      lastShifted_ = FetchToken(true);
      TakeInSymbolBelow();
    }
  }
  SetTokens(statement, first->first, lastShifted_);
}

TLz_Node* TLzParserOraclePlsql::Enclose(TLz_Node* query, TSourceToken* open) {
  SetTokens(*As<TCustomSqlStatement>(query), open, lastShifted_);
  return query;
}

// --- Recovery --------------------------------------------------------------------------------------------------------

/// An error costs the statement or declaration that it stands in, up to the next ";". Outside of them nothing would be
/// left of the unit.
TLzCustomParser::Recovery TLzParserOraclePlsql::Recover() {
  const bool isEcho = skippedTo_ && skippedTo_ == lastShifted_ && Statement->GetErrorCount();
  if (!isEcho) ReportSyntaxError();
  if (AtEnd()) return Recovery::kGiveUp;

  ReduceBeforeError();
  TLzSymbol* place = PlaceOfFailed();
  TSourceToken* last = place ? SkipToSemicolon() : nullptr;
  if (!last) return Recovery::kGiveUp;
  TSourceToken* first = CurrentToken;
  for (const TLzSymbol* symbol = top_; symbol > place; --symbol) {
    if (symbol->first) first = symbol->first;
  }
  // Behind the END of the unit all of it fails, each time. More errors than are kept are not worth that.
  const bool isNoted = OnError && Statement->SyntaxErrors().size() < TSyntaxErrorArray::kLimit;
  if (first->SkipMark == smFailed && !isNoted) return Recovery::kGiveUp;
  const int start = Tokens->RangeFirst();
  for (TSourceToken& token : Tokens->Stretch(first->PosInList - start, last->PosInList - start - 1)) {
    if (token.IsSolid()) token.SkipMark = smFailed;
  }
  PopTo(place);
  ShiftError(first, last);
  skippedTo_ = last;
  return Recovery::kGoOn;
}

/// The symbol behind which the failed statement begins; nullptr when there is none. For the grammar statements may
/// stand in any CASE, but one that does not start a statement is an expression, which fails with its statement.
TLzSymbol* TLzParserOraclePlsql::PlaceOfFailed() {
  TLzSymbol* place = nullptr;
  for (TLzSymbol* symbol = bottom_ + 1; symbol <= top_; ++symbol) {
    const bool startsStatement = symbol - 1 == place || IsOneOf(symbol[-1].last, TC_DOUBLE_GREATER);
    if (IsToken(*symbol, TC_CASE) && !startsStatement) break;
    if (ActionOf(symbol->state, TC_ERROR) > 0) place = symbol;
  }
  return place;
}

/// The next ";" behind the rejected token, nullptr at the end.
TSourceToken* TLzParserOraclePlsql::SkipToSemicolon() {
  TSourceToken* token = FetchToken(true);
  while (token && token->TokenCode != ';') token = FetchToken(true);
  return token;
}

int TLzParserOraclePlsql::OnOverflow() {
  ReportError(ekFatal, u"yyparse stack overflow", CurrentToken->GetText());
  return TLzCustomParser::OnOverflow();
}

}  // namespace vorantis

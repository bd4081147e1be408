#include "dialects/mssql/lzyaccmssqlsql.h"

#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/elements/elements.h"
#include "dialects/mssql/grammar/grammar.h"
#include "dialects/mssql/script/statementstarts.h"
#include "dialects/mssql/script/unread.h"
#include "dialects/mssql/tokencodes.h"
#include "driver/component/syntaxerror.h"
#include "driver/lzdbcmds.h"
#include "driver/model/phrases.h"

namespace vorantis {

using namespace mssql;

TLzParserMssqlSql::TLzParserMssqlSql(TDbVendor vendor, Owner owner) : TLzCustomParser(mssql::Grammar(), owner) {
  Vendor = vendor;
}

/// CREATE or ALTER of a procedure or function closes the statement before it, as a ";" would. So does a query behind a
/// RETURN that does not return it, and the FETCH from a cursor behind OFFSET 10 ROWS.
bool TLzParserMssqlSql::ClosesStatement() {
  if (Lookahead == TC_FETCH) return true;
  if (Lookahead == TC_SELECT || Lookahead == TC_WITH) return IsOneOf(Before(CurrentToken), TC_RETURN);
  return (Lookahead == TC_CREATE || Lookahead == TC_ALTER) &&
         IsOneOf(After(CurrentToken), TC_PROCEDURE, TC_MSSQL_PROC, TC_FUNCTION);
}

/// The scanner passes RECONFIGURE and SHUTDOWN on as names. What nobody reads at the top of a script passes in a body
/// as SETUSER does: a word, and whatever follows it.
int TLzParserMssqlSql::CodeOfFirstWord(const TSourceToken& word) const {
  if (StartsUnread(word)) return TC_SETUSER;
  if (word.TokenCode != TC_IDENTIFIER || word.OldCode()) return word.TokenCode;
  return IsWord(&word, u"reconfigure") ? TC_RECONFIGURE : IsWord(&word, u"shutdown") ? TC_SHUTDOWN : TC_IDENTIFIER;
}

// --- Recovery --------------------------------------------------------------------------------------------------------

namespace {

bool IsStatementList(const TLz_List* list) {
  const TLz_Node* item = CountOf(list) ? list->Items(0).node() : nullptr;  // nullptr for a list of words
  return Is<_TMssqlStmt>(item);
}

}  // namespace

/// Does the lookahead begin a line, and no further in than a statement does?
bool TLzParserMssqlSql::StartsNextStatement(const TSourceToken& statement) const {
  const TSourceTokenList& list = *CurrentToken->OwnerList;
  return CurrentToken->PosInList > 0 && list[CurrentToken->PosInList - 1]->TokenKind == tkLineBreak &&
         CurrentToken->ColumnNo <= statement.ColumnNo;
}

/// END closes a body. A word that can start a statement does so where one is due.
bool TLzParserMssqlSql::IsRepairable() const {
  if (CurrentToken->TokenCode == TC_END) return false;
  const TSourceToken* next = After(CurrentToken);
  if (CurrentToken->TokenCode == TC_BEGIN && next && next->Marks & StartsStatementMark) return false;  // a block
  if (AtEnd() || !(CurrentToken->Marks & StartsStatementMark)) return true;
  if (CurrentToken->TokenCode == TC_RETURN && IsOneOf(After(CurrentToken), TC_SELECT, TC_WITH)) return false;
  const auto startsStatement = [this](const TLzSymbol* symbol) {
    const TSourceToken* first = symbol->first;
    if (!first || first->Marks & StartsStatementMark) return first != nullptr;
    return IsOneOf(Before(first), TC_AS) && ActionOf(symbol[-1].state, TC_ERROR) > 0;  // the first of a routine
  };
  const TLzSymbol* symbol = top_;
  while (symbol > bottom_ && !startsStatement(symbol)) --symbol;
  return symbol == bottom_ || !StartsNextStatement(*symbol->first);
}

/// An error in a body costs the statement that it stands in. Outside of bodies nothing would be left of the statement.
TLzCustomParser::Recovery TLzParserMssqlSql::Recover() {
  const bool isPlainEnd = IsOneOf(top_->last, TC_END) && ActionOf(top_->state, TC_ERROR) == 0;  // no END CONVERSATION
  const bool lacksStatement = isPlainEnd && !IsStatementList(ListIn(top_[-1]));                 // IF @a > 3 END
  if (AtEnd() && !lacksStatement) {
    ReportSyntaxError();
    return Recovery::kGiveUp;
  }
  if (IsOneOf(top_->last, TC_DROP) && ActionOf(top_->state, TC_ERROR) > 0 && IsKindOfObject(CurrentToken)) {
    ShiftError(top_->last, top_->last);  // its action reads on from there
    return Recovery::kGoOn;
  }
  if (isPlainEnd) {
    CurrentToken = top_->last;
    PopTo(top_ - 1);
  }
  const std::u16string expected = ExpectedHere();
  ReduceBeforeError(_TMssqlStmt::kNodeType);
  if (!GoesOnWithStatement()) ReduceBeforeError();
  TSourceToken* first = nullptr;
  TLzSymbol* const symbol = SymbolBeforeFailed(first, lacksStatement);
  const bool isLost = symbol == bottom_;
  if (!IsElseOfFailedIf()) ReportError(isLost ? ekSyntax : ekSkipped, expected, CurrentToken->GetText());
  if (isLost) return Recovery::kGiveUp;
  PopTo(symbol);
  if (!first) first = CurrentToken;
  TSourceToken* last = EndOfFailed(first);
  SetTokenCursor(last->PosInList - Tokens->RangeFirst() + 1);
  PushedBackToken = nullptr;
  ShiftError(first, last);
  return Recovery::kGoOn;
}

std::u16string TLzParserMssqlSql::ExpectedHere() {
  if (IsOneOf(top_->last, TC_TRY) && IsOneOf(Before(top_->last), TC_END)) return u"BEGIN CATCH";
  std::u16string expected = ExpectedTokens();
  const bool isEmptyTry = IsOneOf(top_->last, TC_CATCH) && expected == u"Unknown";
  return isEmptyTry ? u"END CATCH" : expected;
}

/// The last symbol that stays on the stack; bottom_ when the parse can go on behind none. What comes off is the failed
/// statement: `first` becomes its first token, and stays nullptr when nothing comes off.
TLzSymbol* TLzParserMssqlSql::SymbolBeforeFailed(TSourceToken*& first, bool lacksStatement) const {
  TLzSymbol* symbol = top_;
  for (bool isBody = false; symbol > bottom_; --symbol) {
    const bool isInBody = IsStatementList(ListIn(*symbol));
    const bool startsStatement = !first ? !lacksStatement && !GoesOnWithCondition()
                                        : StartsStatement(*first) || IsOneOf(Before(first), TC_AS, TC_BEGIN, TC_ELSE) ||
                                              (isInBody && first->TokenCode != TC_END);
    if (startsStatement && !isBody && !IsOneOf(symbol->last, TC_DROP) && ActionOf(symbol->state, TC_ERROR) > 0) break;
    if (symbol->first) first = symbol->first;
    isBody = isInBody;  // all of it comes off, so the statement around it fails
  }
  return symbol;
}

/// SELECT a AT TIME ZONE 'UTC': for the grammar a statement is complete before TIME. What goes on in the same line, or
/// in one further in, belongs to it, so it fails as a whole. A whole block would be too much.
bool TLzParserMssqlSql::GoesOnWithStatement() const {
  const auto* statement = AsIf<_TMssqlStmt>(NodeIn(*top_));
  if (!statement || IsOneOf(Before(CurrentToken), ';') || IsOneOf(CurrentToken, TC_ELSE, TC_END)) return false;
  const TLz_Node* element = statement->InnerElement;
  const bool isCompound = Is<_TMssqlBlock>(element) || Is<_TMssqlTryCatch>(element) || Is<_TMssqlIfElse>(element);
  return !isCompound && !Is<_TMssqlErrorStmt>(element) && !StartsStatement(*CurrentToken) &&
         !StartsNextStatement(*top_->first);
}

/// IF @a @b = 1 in a body, which has its branch behind it, unlike IF @a = 1 PRNIT 'a'
bool TLzParserMssqlSql::GoesOnWithCondition() const {
  const TSourceToken* head = top_ - 2 > bottom_ ? top_[-1].last : nullptr;
  if (!IsOneOf(head, TC_IF, TC_WHILE) || StartsStatement(*CurrentToken)) return false;
  const TSourceToken* next = CurrentToken;
  while (next && !StartsStatement(*next) && !IsOneOf(next, ';', TC_ELSE, TC_END)) next = After(next);
  return next && StartsStatement(*next) && MayBeBranchOf(*head, *next);
}

/// An IF whose condition has failed stands before its first branch as a statement of its own. Its ELSE is no new error.
bool TLzParserMssqlSql::IsElseOfFailedIf() const {
  const TLz_List* statements = ListIn(*top_);
  if (CurrentToken->TokenCode != TC_ELSE || !IsStatementList(statements) || statements->Count() < 2) return false;
  TLz_Node* failed = statements->Items(statements->Count() - 2).as<_TMssqlStmt>()->InnerElement;
  return Is<_TMssqlErrorStmt>(failed) && IsOneOf(failed->StartToken(), TC_IF);
}

void TLzParserMssqlSql::RejectStrayWith() {
  const TSourceToken* next = After(lastShifted_);
  if (Lookahead != TC_ERROR && IsOneOf(next, TC_WITH) && !StartsStatement(*next) && !IsCommonTableExpression(*next) &&
      !IsOneOf(After(next), TC_MSSQL_XMLNAMESPACES))
    RejectLookahead();
}

/// The last token before the next statement, or before what closes the body.
TSourceToken* TLzParserMssqlSql::EndOfFailed(TSourceToken* first) {
  TSourceToken* last = first;
  const bool hasBranch = IsOneOf(first, TC_ELSE, TC_IF, TC_WHILE);
  int cases = 0, parentheses = 0;
  for (int i = first->PosInList - Tokens->RangeFirst(); i < Tokens->Count(); ++i) {
    TSourceToken* token = (*Tokens)[i];
    if (!token->IsSolid()) continue;
    const int code = token->TokenCode;
    const bool closes = code == ';' || (cases == 0 && (code == TC_ELSE || code == TC_END));
    // Behind a "(" that nothing closes no word is marked. SELECT and WITH may stand inside.
    const bool mayStart = hasBranch ? StartsLine(*token) : parentheses > 0 && token->ColumnNo <= first->ColumnNo;
    const bool startsNext = token->Marks & StartsStatementMark ||
                            (mayStart && !IsOneOf(token, TC_SELECT, TC_WITH) && TLzSqlCmds::FindRow(token, DbVMssql));
    const bool isRead = token == first || token->PosInList < CurrentToken->PosInList;
    if (!isRead && (closes || code == TC_END_OF_INPUT || startsNext)) break;
    cases += code == TC_CASE ? 1 : code == TC_END && cases ? -1 : 0;
    parentheses += code == '(' ? 1 : code == ')' ? -1 : 0;
    token->SkipMark = smFailed;
    last = token;
  }
  return last;
}

int TLzParserMssqlSql::OnOverflow() {
  ReportError(ekFatal, u"yyparse stack overflow", u"error 1010");
  ReportError(ekAbort, u"abort !!! ", u"error 1001");
  return 1;
}

/// BEGIN and CASE without their END, or an END too many, are the usual reason for an early end.
std::u16string TLzParserMssqlSql::EndOfInputText() {
  std::u16string text = u"end of input";
  const auto add = [&](std::u16string_view what, const TSourceToken& token) {
    const std::string place = "(" + std::to_string(token.LineNo) + "," + std::to_string(token.ColumnNo) + ")";
    ((((text += LineBreak) += what) += token.GetText()) += FromUtf8(place)) += LineBreak;
  };
  std::vector<const TSourceToken*> open;
  for (int i = 0; i < Tokens->Count(); ++i) {
    const TSourceToken& token = *(*Tokens)[i];
    switch (token.TokenCode) {
      case TC_BEGIN:
        if (OpensBlock(token)) open.push_back(&token);
        break;
      case TC_CASE:
        open.push_back(&token);
        break;
      case TC_END:
        if (IsOneOf(After(&token), TC_MSSQL_CONVERSATION)) break;
        if (open.empty()) {
          add(u"Corresponding begin keyword not found of: ", token);
          return text;
        }
        open.pop_back();
        break;
      default:
        break;
    }
  }
  for (const TSourceToken* token : open) add(u"Corresponding end keyword not found of: ", *token);
  return text;
}

// --- For actions -----------------------------------------------------------------------------------------------------

void TLzParserMssqlSql::ConsumeLooseStatement(TLz_Node* node) {
  if (Lookahead >= 0) {  // read already: it is looked at again here
    PushedBackToken = nullptr;
    SetTokenCursor(AtEnd() ? Tokens->Count() : CurrentToken->PosInList - Tokens->RangeFirst());
    Lookahead = -1;
  }
  int parentheses = 0, cases = 0;
  TSourceToken* open = nullptr;         // the outermost "("
  std::vector<TSourceToken*> comments;  // they belong to the node only when it goes on behind them
  while (TSourceToken* token = FetchToken(false)) {
    const int code = token->TokenCode;
    if (code == TC_END_OF_INPUT) break;
    if (!token->IsSolid()) {
      if (token->IsComment()) comments.push_back(token);
      continue;
    }
    bool ends = code == ';';
    if (parentheses == 0) {
      const bool closes = (code == TC_ELSE || code == TC_END) && cases == 0;
      ends = ends || closes || code == TC_BEGIN || code == TC_MSSQL_LABEL || StartsStatement(*token);
    }
    if (ends) {
      SetTokenCursor(token->PosInList - Tokens->RangeFirst());
      break;
    }
    if (parentheses == 0) open = token;
    parentheses += code == '(' ? 1 : code == ')' && parentheses > 0 ? -1 : 0;
    cases += code == TC_CASE ? 1 : code == TC_END ? -1 : 0;
    for (TSourceToken* comment : comments) node->AddNodeToken(comment);
    comments.clear();
    node->AddNodeToken(token);
    lastShifted_ = token;
  }
  if (parentheses == 0) {
    MarkPhrases(*node->NodeToken(0), *lastShifted_);
    return;
  }
  CurrentToken = open;  // behind it nobody can tell where a statement ends
  ReportError(ekSyntax, u") ", open->GetText());
  Abort();
}

}  // namespace vorantis

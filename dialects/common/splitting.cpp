#include "dialects/common/splitting.h"

#include "core/layout.h"
#include "dialects/common/neighbours.h"
#include "driver/vorantisparser.h"

namespace vorantis {
namespace {

/// nullptr when something else comes next. In `/*!40101 SET .. */;` the terminator is that of the comment.
TSourceToken* TerminatorBehind(const TSourceToken& token) {
  TSourceToken* next = token.NextSolidToken(1, true);
  while (next && next->IsComment() && !IsRunByServer(*next)) next = next->NextSolidToken(1, true);
  return next && next->TokenKind == tkSemicolon ? next : nullptr;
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
  for (const TSourceToken* token = tokens.Count() ? tokens[0] : nullptr; token; token = After(token)) {
    if (!token->IsSolid() || token->TokenKind == tkSemicolon || token->Marks & tmEndsStatement) continue;
    const int first = token->PosInList;
    std::unique_ptr<TCustomSqlStatement> statement = TLzSqlCmds::NewStatementForToken(token, component.DbVendor);
    token = &findEnd(*token, statement.get());
    for (TSourceToken* next; (next = TerminatorBehind(*token)); token = next) {
      if (token->TokenKind == tkSemicolon) next->SkipMark = smPassedOver;
    }
    if (statement) {
      component.AddStatement(std::move(statement), first, token->PosInList);
    } else {
      component.AddInvalidStatement(first, token->PosInList);
    }
  }
}

}  // namespace vorantis

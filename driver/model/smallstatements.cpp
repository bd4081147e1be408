#include "driver/model/smallstatements.h"

#include "core/layout.h"
#include "nodes/sourcerun.h"
#include "nodes/tokenspan.h"

namespace vorantis {

int TUnknownSqlStatement::DoParse(TCustomSqlStatement* parent, bool) {
  if (!SourceTokens.Count() && !SqlText().empty() && ReadSqlText() != 0) return GetErrorCount();
  // Nobody looks at the words, so any may be a name, but for RECONFIGURE WITH OVERRIDE. CREATE OR ALTER VIEW .. stays
  // as it is altogether.
  int before = 0;
  for (TSourceToken& word : SourceTokens) {
    if (SqlStatementType == sstUnknown) {
      word.Flags |= tfName;
    } else if (word.TokenKind == tkIdentifier && !(word.Flags & tfKeyword)) {
      word.Flags |= before == TC_WITH && IsWord(&word, u"override") ? tfKeyword : tfName;
    } else if (word.TokenKind == tkKeyword && (before == '.' || IsWord(word.NextSolidToken(1), u".", u"=>"))) {
      word.Flags |= tfName;  // CALL object.open (type => 1)
    }
    if (word.IsSolid()) before = word.TokenCode;
  }
  return Analyze(parent);
}

std::u16string TUnknownSqlStatement::AsText() {
  const TSourceToken* last = SourceTokens.Count() && !TrailingToken ? SourceTokens.LastSolidToken() : nullptr;
  const bool mayEndInComment = last && last->TokenKind == tkMinus && Vendor() == DbVMysql;  // do 1--
  return last && !mayEndInComment ? TokenText() : TCustomSqlStatement::AsText();
}

std::u16string TUnknownSqlStatement::AsPrettyText() {
  const bool isSql = SqlStatementType != sstSqlplusCmd && SqlStatementType != sstOracleCreateJava;
  if (isSql) return TCustomSqlStatement::AsPrettyText();
  std::u16string text = AsText();
  TSourceToken* last = SourceTokens.LastSolidToken();
  if (!last || !last->OwnerList) return text;
  // PROMPT a -- b shows both.
  for (const TSourceToken* end = &EndOfLine(*last); last != end;)
    text += (last = last->OwnerList->After(last))->GetText();
  return text;
}

void TUnknownSqlStatement::modelParts(Parts& p) {
  if (p.writesText() && SourceTokens.Count() && SourceTokens[0]->IsSolid()) {
    TSourceToken* last = SourceTokens.LastSolidToken();
    return LinedRun(p, SourceTokens[0], last == TrailingToken ? last->NextSolidToken(-1) : last);
  }
  if (!RootNode || SourceTokens.Count()) return TCustomSqlStatement::modelParts(p);
  LinedRun(p, RootNode->StartToken(), RootNode->EndToken());
}

TAlterSessionStatement::TAlterSessionStatement(TDbVendor vendor, Owner owner) : TUnknownSqlStatement(vendor, owner) {
  SqlStatementType = sstAlterSession;
}
TSqlplusCmdStatement::TSqlplusCmdStatement(TDbVendor vendor, Owner owner) : TUnknownSqlStatement(vendor, owner) {
  SqlStatementType = sstSqlplusCmd;
}

TCommitSqlStatement::TCommitSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstCommit;
}
TRollbackSqlStatement::TRollbackSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstRollback;
}
TSavepointSqlStatement::TSavepointSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstSavepoint;
}
TSetTranscationSqlStatement::TSetTranscationSqlStatement(TDbVendor vendor, Owner owner)
    : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstOracleSetTransaction;
}
TLockTableSqlStatement::TLockTableSqlStatement(TDbVendor vendor, Owner owner) : TCustomSqlStatement(vendor, owner) {
  SqlStatementType = sstOracleLockTable;
}
TOracleCallSqlStatement::TOracleCallSqlStatement(TDbVendor vendor, Owner owner) : TUnknownSqlStatement(vendor, owner) {
  SqlStatementType = sstOracleCall;
}

}  // namespace vorantis

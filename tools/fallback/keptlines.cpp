// Where the lines of a script say more than its words.
#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

/// A query on the line of a RETURN is its value. One on a later line is the next statement, except in a function.
void KeepLinesBehindReturn(TokenTable& table, int word) {
  const int query = table[word].NextWord;
  if (!table[query].Has(Select, With)) return;
  for (int i = word + 1; i <= table[word].NextSolid; ++i) {
    (table[i].StartsLine ? table[i].LeadsLine : table[i].StaysOnLine) = true;
  }
}

/// What nobody can read may be anything: text, or a misspelt statement. The parse may have taken its first word for an
/// alias.
void KeepLineOfFailed(TokenTable& table, int failed) {
  for (const int i : {failed, table[failed].PrevSolid}) {
    const bool isName = table[i] == Kind::Word && !table[i].Has(Keyword);
    if (isName && table[i].StartsLine && table[table[i].PrevSolid].EndsOperand()) table[i].LeadsLine = true;
  }
}

}  // namespace

void MarkKeptLines(TokenTable& table) {
  for (int i = 1; i <= table.TokenCount(); ++i) {
    if (table[i].Failed) KeepLineOfFailed(table, i);
    if (table.Dialect != DbVMssql) continue;
    if (table[i].Has(Return)) KeepLinesBehindReturn(table, i);
    if (table[i] == Kind::Semicolon && table[i + 1].Has(With) && table[table[i].PrevSolid] == Kind::Semicolon) {
      table[i].LeadsLine = table[i + 1].StaysOnLine = true;  // it ends nothing
    }
  }
}

}  // namespace vorantis::fallback

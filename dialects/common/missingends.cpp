#include "dialects/common/missingends.h"

#include "core/tokentext.h"
#include "dialects/common/endfinder.h"
#include "dialects/common/neighbours.h"
#include "dialects/common/routineends.h"
#include "driver/lzdbcmds.h"
#include "driver/parserfactory.h"

namespace vorantis {
namespace {

/// A routine, or a statement that stands in one
bool IsRoutine(const TSourceToken& first) {
  if (IsWord(After(&first), u"global")) return false;                   // DECLARE GLOBAL TEMPORARY TABLE
  const bool mayCreate = IsOneOf(&first, TC_CREATE) || IsName(&first);  // unlike ALTER EVENT e DO BEGIN
  return (mayCreate && BeginsUnit(first)) || IsOneOf(&first, TC_BEGIN, TC_DECLARE, TC_DOUBLE_LESS, TC_FOR, TC_FUNCTION,
                                                     TC_IF, TC_PACKAGE, TC_PROCEDURE, TC_WHILE);
}

/// A statement begins in a line that begins with a verb:
/// - behind an empty line always. There it may begin with any word when the one above is complete;
/// - else when the statement above has no use for the verb, and does not begin further out.
class ScriptEnds final : public EndFinder {
 public:
  ScriptEnds(const TCustomSqlStatement& statement, StatementStarts& starts)
      : EndFinder(statement, starts), first_(statement.GetFirstToken()) {}

 private:
  void Begin(const TSourceToken& first) override { first_ = &first; }

  bool LacksEndBefore(const TSourceToken& word, bool starts) const override {
    if (word.Marks & tmNoSql && !HasErrors()) return false;  // below DB2's CONNECT each line is a command
    if (!StartsLine(word) || IsLabel(*Before(&word)) || IsPrivilege(word)) return false;
    if (IsOneOf(&word, TC_BEGIN) && IsWord(After(&word), u"catch")) return false;  // which belongs to the TRY above
    if (FollowsEmptyLine(word)) {
      const bool isClause = IsOneOf(&word, TC_ALTER, TC_DROP) && !starts;  // ALTER COLUMN c
      return BeginsParagraph(word) || (!isClause && IsCompleteBefore(word));
    }
    if (SourceIndentOf(word) > SourceIndentOf(*first_)) return false;
    if (IsMistypedVerb(word)) return !DemandsName(Before(&word));
    if (FailsForWantOfEnd(word) && BeginsClientLine(word)) return true;  // FROM t, and below it SPOOL OFF
    return starts && !IsOperand(word) && !IsOption(word);
  }

  /// The statement above the word needs no more. In SET NOCOUNT ON there is no error, whatever follows.
  bool IsCompleteBefore(const TSourceToken& word) const {
    return !DemandsName(Before(&word)) && (FailsForWantOfEnd(word) || !HasErrors());
  }

  /// The word goes on with the privileges of a GRANT: CREATE VIEW, and in the next line CREATE TABLE TO u
  bool IsPrivilege(const TSourceToken& word) const {
    return !StartsBelowGrant(word) && IsWord(first_, u"audit", u"grant", u"noaudit", u"revoke") &&
           (Before(&word) == first_ || IsOneOf(Before(&word), ','));
  }

  const TSourceToken* first_;  // of the statement
};

}  // namespace

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement, StatementStarts& starts) {
  return ScriptEnds(statement, starts).Run();
}

std::vector<int> FindMissingEnds(const TCustomSqlStatement& statement) {
  StatementStarts starts(statement.Vendor());
  return IsRoutine(*statement.GetFirstToken()) ? FindEndsOfRoutine(statement, starts)
                                               : FindMissingEnds(statement, starts);
}

}  // namespace vorantis

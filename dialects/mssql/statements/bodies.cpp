#include "dialects/mssql/statements/bodies.h"

#include <utility>

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "core/quoting.h"
#include "core/text.h"
#include "dialects/common/neighbours.h"
#include "dialects/mssql/script/statementstarts.h"
#include "dialects/mssql/statements/if.h"
#include "dialects/mssql/tokencodes.h"

namespace vorantis::mssql {
namespace {

/// Consecutive SETs, and consecutive DECLAREs, stand together, but not in printed text.
bool StandTogether(const Parts& p, const TCustomSqlStatement& one, const TCustomSqlStatement& next) {
  const TSqlStatementType type = one.SqlStatementType;
  return !p.isPrinted() && GlobalFmtOpt.CompactSetDeclareRuns && type == next.SqlStatementType &&
         (type == sstMssqlSet || type == sstMssqlDeclare);
}

/// ;WITH: the ";" at the start of its line goes with the statement.
TSourceToken* LeadingOf(TLz_Node& item) {
  TSourceToken* const first = SourceOf(item).First;
  TSourceToken* const before = first ? first->NextSolidToken(-1) : nullptr;
  return LeadsStatement(before) && !IsOneOf(Before(before), ';') ? before : nullptr;
}

/// What a caller may have given another text.
TLz_Node& StatementIn(TLz_Node& item) {
  const auto* element = AsIf<_TMssqlStmt>(&item);
  return element && element->Statement ? *element->Statement : item;
}

/// Words that could go on with the statement before them, as WITH, or be names there, as DISABLE.
constexpr std::initializer_list<std::u16string_view> kWordsThatGoOn = {
    u"with", u"send", u"receive", u"throw", u"enable", u"disable", u"get", u"move", u"("};

/// Before such a word stands a ";", unless the two statements come together in the source, and it has none there.
bool NeedsTerminatorBetween(TLz_Node& before, TLz_Node& item) {
  if (LeadingOf(item)) return false;
  TLz_Node& statement = StatementIn(item);
  const TSourceToken* word = statement.HasOverride() ? nullptr : statement.StartToken();
  if (!word) return StartsWith(statement.AsText(), kWordsThatGoOn);
  const TSourceToken* last = StatementIn(before).Replaced().first ? nullptr : SourceOf(before).Last;
  const bool comeTogether = last && !last->IsTerminator() && last->NextSolidToken(1) == word;
  return !comeTogether && IsAnyOf(word->GetText(), kWordsThatGoOn);
}

/// An IF or WHILE whose condition has failed, or the ELSE of such an IF: its branch is the next statement of the body.
bool LacksBranch(TCustomSqlStatement* statement) {
  if (!statement || statement->SqlStatementType != sstErrorStmt || statement->TerminatorToken) return false;
  const TSourceToken *token = statement->StartToken(), *last = statement->EndToken();
  if (!IsOneOf(token, TC_IF, TC_WHILE, TC_ELSE)) return false;
  // IF IF @a = 1
  while (token != last && IsOneOf(token->NextSolidToken(1), TC_IF, TC_WHILE)) token = token->NextSolidToken(1);
  while (token != last) {
    token = token->NextSolidToken(1);
    if (token->Marks & StartsStatementMark) return false;  // the branch has failed with it
  }
  return true;
}

/// Keeps such branches under their IF.
class FailedBranches {
 public:
  /// Begins the line of a statement of the body. `next` is nullptr when a caller has added it.
  void Line(Parts& p, TCustomSqlStatement& before, TCustomSqlStatement* next, int indent, int breaks) {
    TCustomSqlStatement* head = &before;
    while (head && head->SqlStatementType == sstMssqlIf && head->RootNode) {  // IF a = 1 IF <failed>
      const auto* outer = static_cast<const TMssqlIfElse*>(head);
      if (!outer->HasElse() && !outer->IsWhile()) ifs_.push_back(column_);
      if (!outer->HasElseIf()) column_ += BranchIndent(p);
      const _TMssqlStmt* branch = outer->HasElse() ? outer->ElseStmt() : outer->ThenStmt();
      head = branch ? branch->Statement : nullptr;  // none in the text of another statement
    }
    const TSourceToken* first = next ? next->StartToken() : nullptr;
    if (first && LacksBranch(head) && MayBeBranchOf(*head->StartToken(), *first)) {
      const bool isElse = IsOneOf(head->StartToken(), TC_ELSE);
      if (IsOneOf(head->StartToken(), TC_IF)) ifs_.push_back(column_);
      if (isElse && IsOneOf(first, TC_IF) && !FollowsCommentLine(*first)) {
        p.flush(indent + column_);
      } else {
        column_ = BranchLine(p, next, GlobalFmtOpt.IndentSize, indent + column_) - indent;
      }
    } else if (IsOneOf(first, TC_ELSE) && !ifs_.empty()) {
      p.line(indent + (column_ = ifs_.back()));
      ifs_.pop_back();
    } else {
      ifs_.clear();
      p.line(indent + (column_ = 0), breaks);
    }
  }

 private:
  std::vector<int> ifs_;  // the columns of those that may have an ELSE
  int column_ = 0;        // of the statement, from those of the body
};

/// A caller has put it among those of the source, or reads them before all are analysed.
bool IsAdded(const TLz_Node* item) {
  const auto* statement = AsIf<_TMssqlStmt>(item);
  return !statement || !statement->InnerElement || !statement->Statement;
}

/// omits: without each ";" that can go.
void BodyParts(Parts& p, const NestedStatements& body, int indent, bool omits = false) {
  p.within(body.Elements(), [&] {
    FailedBranches branches;
    const int start = p.mark();
    const int breaks = GlobalFmtOpt.BlankLineBetweenStatements && !p.isAsInSource() ? 2 : 1;
    for (int i = 0; i < body.Count(); ++i) {
      TLz_Node* const item = body.Elements()->Items(i).node();
      TLz_Node* const nextItem = i + 1 < body.Count() ? body.Elements()->Items(i + 1).node() : nullptr;
      TSourceToken* const leading = LeadingOf(*item);
      if (leading && !IsGone(p, body.Items(i))) p.kw(leading).glue().flush(indent);
      if (IsAdded(item)) {
        EndedStatement(p, item);
        if (nextItem) p.line(indent, breaks);
        continue;
      }
      TCustomSqlStatement& statement = *body.Items(i);
      const bool needsTerminator = nextItem && NeedsTerminatorBetween(*item, *nextItem);
      NestedParts(p, &statement, !omits || statement.SqlStatementType == sstMerge || needsTerminator);
      if (!nextItem) return;
      TCustomSqlStatement* const next = IsAdded(nextItem) ? nullptr : body.Items(i + 1);
      // An IF whose condition has failed would take the new one for its branch, and always run the old.
      const bool isEnd = needsTerminator || (!next && LacksBranch(&statement));
      if (isEnd && p.writesText() && !p.blankSince(start) && !p.endsStatement()) p.glue().kw(nullptr, u";");
      branches.Line(p, statement, next, indent, next && StandTogether(p, statement, *next) ? 1 : breaks);
    }
  });
}

}  // namespace

void AnalyzeBody(TLz_List* items, TCustomSqlStatement* parent) {
  for (TLzItem item : ItemsOf(items)) {
    if (auto* statement = AsIf<_TMssqlStmt>(item.node())) statement->AnalyzeNode(parent);
  }
}

TSourceToken* TerminatorOf(const TCustomSqlStatement& statement) {
  const bool isNested = statement.ParentStatement() != nullptr;
  return isNested && LeadsStatement(statement.TerminatorToken) ? nullptr : statement.TerminatorToken;
}

bool StartsWith(std::u16string_view text, std::initializer_list<std::u16string_view> firstWords) {
  const std::vector<TextPiece> pieces = PiecesOf(text, DbVMssql);
  return !pieces.empty() && IsAnyOf(pieces[0].text, firstWords);
}

static bool AreGone(const Parts& p, const NestedStatements& body) {
  for (int i = 0; i < body.Count(); ++i) {
    if (!IsGone(p, body.Items(i))) return false;
  }
  return body.Elements() != nullptr;  // nullptr: its author has left it empty
}

bool IsGone(const Parts& p, const TCustomSqlStatement* statement) {
  if (!p.writesText()) return false;
  while (statement && statement->IsAnalyzed) {
    if (const auto* block = AsIf<_TMssqlBlock>(statement->RootNode)) {
      return AreGone(p, NestedStatements(block->Statements));
    }
    if (const auto* block = AsIf<_TMssqlTryCatch>(statement->RootNode)) {
      return AreGone(p, NestedStatements(block->TryStatements));  // nothing is left to fail
    }
    const auto* branches = AsIf<_TMssqlIfElse>(statement->RootNode);
    if (!branches || !IsGone(p, branches->ThenStatement->Statement)) return false;
    if (!branches->ElseStatement) return true;
    statement = branches->ElseStatement->Statement;
  }
  return statement && !statement->SqlText().empty() && PiecesOf(statement->SqlText(), statement->Vendor()).empty();
}

void NestedParts(Parts& p, TCustomSqlStatement* statement, bool withTerminator) {
  p.hang([&] {  // behind a comment the ";" stands under the statement
    const int start = p.mark();
    p.child(statement);
    const bool isThere = statement && !p.blankSince(start);
    const bool isEnded = p.writesText() && p.endsStatement();  // by the ";" of the last statement in it
    if (isThere && !isEnded && withTerminator && !statement->WritesTerminator()) p.kw(TerminatorOf(*statement));
  });
}

int BranchLine(Parts& p, const TCustomSqlStatement* statement, int printedIndent, int from) {
  const TLzFmtOpt& o = GlobalFmtOpt;
  const bool isBlock = statement && statement->SqlStatementType == sstMssqlBlock;
  if (isBlock && p.isLaidOut() && !o.BeginOnNewLine) {
    p.flush(from + o.IfBlockIndentInline);
    return from;
  }
  if (!o.IfBranchesUnindented) from += p.ifPrinted(printedIndent, isBlock ? BlockIndent(p) : BranchIndent(p));
  p.line(from);
  return from;
}

void BlockParts(Parts& p, TSourceToken* semicolon, const NestedStatements& body) {
  const bool leads = body.Count() && LeadsStatement(semicolon);
  const bool omits = p.isPrinted() && GlobalFmtOpt.OmitTerminatorsInBlock;
  if (!leads) p.kw(semicolon);
  p.line(StatementIndent(p));
  const int start = p.mark();
  BodyParts(p, body, StatementIndent(p), omits);
  // An UPDATE without assignments is still there, and so is its block.
  if (body.Count() && p.blankSince(start) && !AreGone(p, body)) p.standIn(kNoAction);
}

void RoutineBodyParts(Parts& p, const NestedStatements& body) {
  // AS BEGIN .. END. A block among other statements stands where they do.
  const bool isBlock = body.Count() == 1 && body.Items(0) && body.Items(0)->SqlStatementType == sstMssqlBlock;
  const int indent = isBlock ? BlockIndent(p) : StatementIndent(p);
  p.line(indent);
  const int start = p.mark();
  BodyParts(p, body, indent);
  if (body.Count() && p.blankSince(start)) p.standIn(kNoAction);  // a trigger needs a body
}

}  // namespace vorantis::mssql

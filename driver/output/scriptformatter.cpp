#include "driver/output/scriptformatter.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"
#include "core/lzfmtopt.h"
#include "core/text.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"
#include "driver/model/phrases.h"
#include "driver/parserfactory.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

bool IsDelimiterLine(const TSourceToken& first) { return first.DbVendor() == DbVMysql && IsWord(&first, u"delimiter"); }

/// SELECT FROM t, SELECT a, FROM t: some grammars take FROM for the name of a column. SQL Server's passes over the
/// comma, and then a comment behind it, which was a column, has no place. Several queries keep their tree.
bool LacksColumn(const TCustomSqlStatement& statement) {
  if (statement.SqlStatementType != sstSelect) return false;
  bool lacks = false;
  for (const TSourceToken& token : statement.SourceTokens) {
    if (lacks && token.TokenCode == TC_SELECT) return false;
    if (lacks || (token.TokenCode != TC_FROM && token.OldCode() != TC_FROM)) continue;
    const TSourceToken* before = token.NextSolidToken(-1);
    const bool hasComment = token.NextSolidToken(-1, true) != before;
    lacks = IsWord(before, u"select") || (IsSign(before, u",") && (token.OldCode() || hasComment));
    if (!lacks) return false;
  }
  return lacks;
}

/// Where SQL Server's grammar passes over a CATCH, or misses one, its tree takes the blocks around it apart. It has
/// none where a body breaks off in what is passed over.
bool HasFailed(const TCustomSqlStatement& statement) {
  return statement.SqlStatementType == sstInvalid || LacksColumn(statement) ||
         std::ranges::any_of(statement.SyntaxErrors(), [&](const TSyntaxError& e) {
           if (e.Kind != ekSkipped) return e.Kind < ekAnalysis;
           return SameTextIgnoreCase(e.TokenText, u"catch") || e.Hint.ends_with(u"CATCH") || !statement.RootNode;
         });
}

/// Its tokens stay in the lines of the source: there is no tree to lay it out by.
bool KeepsLines(const TCustomSqlStatement& statement) { return !statement.RootNode || !statement.IsAnalyzed; }

/// Of such a statement nobody has read more than the first words: COMMIT, GRANT, MySQL's SET and CALL.
bool IsKnownByWords(const TCustomSqlStatement& statement) {
  const TSqlStatementType type = statement.SqlStatementType;
  return KeepsLines(statement) || statement.HasUnreadOptions() || type == sstMssqlSet || type == sstMySQLSet ||
         type == sstDb2DummyStmt;
}

/// A line further on may begin another statement, also in a SET or CALL in a routine of MySQL.
bool MayHoldAnother(TCustomSqlStatement& statement) {
  if (IsKnownByWords(statement)) return statement.StartToken()->LineNo < statement.EndToken()->LineNo;
  return statement.Vendor() == DbVMysql && std::ranges::any_of(statement.ChildNodes(), [](TLz_Node* child) {
           auto* inner = dynamic_cast<TCustomSqlStatement*>(child);
           return inner && MayHoldAnother(*inner);
         });
}

/// The places of the tokens behind which a statement that nobody has read as a whole lacks a ";".
std::vector<int> MissingEndsOf(const TCustomSqlStatement& statement, int depth) {
  const auto findEnds = FindDialect(statement.Vendor())->FindMissingEnds;
  return findEnds && depth < kDeepestPart ? findEnds(statement) : std::vector<int>();
}

/// The last word where it begins the next statement, although the parse has taken it for an alias or another name: sel
/// below FROM t, or below COMMIT and an empty line. nullptr without one.
const TSourceToken* WordBelow(const TCustomSqlStatement& statement) {
  const TSourceToken *first = statement.GetFirstToken(), *last = statement.SourceTokens.LastSolidToken();
  if (last == first || last->TokenCode != TC_IDENTIFIER || !StartsLine(*last)) return nullptr;
  const bool isAlias = last->ObjectKind == lokTableAlias || last->ObjectKind == lokFieldAlias;
  return (isAlias || FollowsEmptyLine(*last)) && last->ColumnNo <= first->ColumnNo ? last : nullptr;
}

bool CreatesKnownKind(const TSourceToken& create) {
  return CreatesUnit(create) || IsWord(KindOfObject(create), u"table", u"view");
}

bool IsClientLine(const TSourceToken& first) { return first.Marks & tmNoSql || IsDelimiterLine(first); }

/// A line for a client program stands in it, such as :r, or one that a "\" continues.
bool HoldsNoSql(const TCustomSqlStatement& statement) {
  for (const TSourceToken& token : statement.SourceTokens) {
    if (token.Marks & tmNoSql) return true;
  }
  return false;
}

/// A command may be cut into several statements: :r C:\x.sql, and !scp a@b:x . where DB2 has a delimiter. So may the
/// path $c/@id of an XQUERY.
bool GoesOnBehind(const TSourceToken& end, bool isCommand) {
  const TSourceToken* next = end.NextSolidToken(1);
  if (!next) return false;
  if (end.IsDelimiter()) {
    return end.GetText() == u"@" && TouchInSource(end, *next) &&
           (isCommand || !TLzSqlCmds::BeginsSql(next, next->DbVendor()));
  }
  return !BreaksLineBefore(*next) && (end.Marks & next->Marks & tmNoSql || isCommand);
}

/// Its last token; a ";" that leads the next statement is none of it.
TSourceToken* EndOf(const TCustomSqlStatement& statement) {
  TSourceToken* end = statement.SourceTokens.LastSolidToken();
  const bool isLeader = end && LeadsStatement(end) && end->PosInList > statement.SourceTokens.RangeFirst();
  return isLeader ? end->NextSolidToken(-1) : end;
}

/// prompt ----, and a query without its ";" above SPOOL OFF: SQL*Plus takes the next line for more of it, unless an
/// empty one comes first.
bool MayGoOnInNextLine(const TSourceToken& first, TSourceToken& last) {
  if (first.DbVendor() != DbVOracle) return false;
  if (first.Marks & tmNoSql) return Trim(EndOfLine(last).GetText()).ends_with(u'-');
  const TSourceToken* next = last.NextSolidToken(1);
  return next && next->Marks & tmNoSql && !last.IsTerminator() && !(last.Marks & tmEndsStatement);
}

/// The end of a batch. Only in SQL Server the word is more than a name.
bool IsGo(const TSourceToken& token) { return token.TokenCode == TC_GO && IsReadAsMssql(token.DbVendor()); }

/// Line breaks behind a stretch that begins and ends with these tokens.
int BreaksAfter(const TSourceToken& first, TSourceToken& last) {
  const TSourceToken* next = last.NextSolidToken(1);
  if (MayGoOnInNextLine(first, last)) {
    const TSourceToken* written = EndOfLine(last).NextSolidToken(1, true);
    return written && SourceBreaksBefore(*written) > 1 ? 2 : 1;
  }
  if (!next || !GlobalFmtOpt.BlankLineBetweenStatements) return 1;
  if (IsGo(first) || IsGo(*next) || next->TokenCode == '/') return 1;
  if (first.Marks & next->Marks & tmNoSql) return 1;  // commands of a client program
  const int code = first.TokenCode;
  const bool isRun = GlobalFmtOpt.CompactSetDeclareRuns && (code == TC_SET || code == TC_DECLARE);
  return isRun && code == next->TokenCode ? 1 : 2;
}

/// CREATE and a kind of object that nobody knows. Which of its words are keywords nobody knows either.
bool IsOfUnknownKind(const TSourceToken& first, const TSourceToken& last) {
  return IsWord(&first, u"create", u"alter", u"drop") && !TLzSqlCmds::FindRow(&first, first.DbVendor()) &&
         !CreatesKnownKind(first) && !MarkKnownPhrases(first, &first, last);
}

HostStatement::Kind KindOf(const TCustomSqlStatement& statement, bool isCommand) {
  const TSourceToken& first = *statement.GetFirstToken();
  if (isCommand || IsGo(first)) return HostStatement::kCommand;
  if (statement.Vendor() != DbVOracle) return HostStatement::kSql;
  const TSqlStatementType type = statement.SqlStatementType;
  if (type == sstplsql_block) return HostStatement::kBlock;
  const bool isUnit = (type > sstplsql_block && type <= sstplsql_createtype) || BeginsUnit(first);
  return isUnit ? HostStatement::kRoutine : HostStatement::kSql;
}

/// Not to a literal in Oracle: EXECUTE IMMEDIATE refuses any.
bool MayAddSemicolon(const ScriptPart& part, TDbVendor vendor) {
  return part.kind != ScriptPart::kString || vendor != DbVOracle;
}

}  // namespace

void ScriptFormatter::Write(TCustomSqlStatement& statement) {
  TSourceToken* end = EndOf(statement);
  if (!end) return;
  const TSourceToken& first = *statement.GetFirstToken();
  if (!commandGoesOn_) {
    first_ = statement.SourceTokens.RangeFirst();
    WriteBetween(first_);
    places_.push_back({writer_.End(), next_, statements_.size(), TLzFmtOpt::RuleLog.size(), false});
  }
  const std::optional<int> text = quotes_.TextUpTo(statement);
  const bool isSql = HoldsSql(statement), isCommand = !isSql && (IsClientLine(first) || !IsPlainWord(first));
  // The rest of a page without ";": each of its statements is asked for its quotes. In the middle of a line there might
  // be a text.
  const auto endsLine = [this](int end) { return BreaksLineBefore(*tokens_[end]->NextSolidToken(1)); };
  const bool isRestOfPage = !ends_.empty() && std::ranges::all_of(ends_, endsLine) && !end->NextSolidToken(1);
  hasOddQuote_ = text == first.PosInList && isRestOfPage;
  if (text && !hasOddQuote_) GoBackTo(*text);
  const bool isInLine = isInCommandLine_ && !BreaksLineBefore(first);
  isInCommandLine_ = isInLine || isCommand;  // to its end: !echo a; open c
  const bool goesOn = GoesOnBehind(*end, isCommand) || GoesOnInOpenLine(*end) || EndsInsideWord(*end);
  const bool isPiece = std::exchange(commandGoesOn_, goesOn);
  if (commandGoesOn_) return;
  if (isSql && !isText_ && !isPiece && !isInLine) {
    WriteFormatted(statement, *end);
  } else {
    WriteAsWritten(first, *end, false);
  }
  if (end->IsTerminator()) hasDelimiter_ = end->IsDelimiter();
  if (marksTokens_) MarkStatement(KindOf(statement, !isSql), *end);
  if (std::exchange(isText_, false)) {
    places_ = {{writer_.End(), writer_.End().before->PosInList + 1, places_.back().statements,
                TLzFmtOpt::RuleLog.size(), true}};
  }
}

/// False for a line for a client program, and for a text that begins with no verb. Also finds the ends that the
/// statement lacks: in a text a line may begin with one.
bool ScriptFormatter::HoldsSql(TCustomSqlStatement& statement) {
  ends_.clear();
  hasFailed_ = false;
  const TSourceToken& first = *statement.GetFirstToken();
  if (IsClientLine(first)) return false;
  hasFailed_ = HasFailed(statement);
  if (statement.SyntaxErrors().size() || MayHoldAnother(statement)) {
    ends_ = MissingEndsOf(statement, part_.depth);
  } else if (const TSourceToken* word = WordBelow(statement)) {
    ends_ = {word->NextSolidToken(-1)->PosInList};
  }
  return !ends_.empty() || !hasFailed_ || BeginsUnit(first) || TLzSqlCmds::BeginsSql(&first, statement.Vendor());
}

/// To the statement that begins there, or to the end of the text before it. What the layout has changed is undone.
void ScriptFormatter::GoBackTo(int token) {
  while (places_.size() > 1 && places_.back().next > token) places_.pop_back();
  const Place& place = places_.back();
  for (TSourceToken& changed : tokens_.Stretch(place.next, next_ - 1)) {
    if (!changed.SavedText().empty()) changed.SetText(changed.SavedText());
    changed.Flags &= ~tfReindentSql;
    changed.Marks &= ~tmLeftOut;
  }
  writer_.GoBackTo(place.written);
  next_ = place.next;
  TLzFmtOpt::RuleLog.resize(place.rulesLogged);
  isText_ = true;
}

TLzCustomLexer& ScriptFormatter::Lexer(TDbVendor vendor) {
  if (!lexer_) lexer_ = TLzParserFactory::CreateLexer(vendor);
  lexer_->Delimiter = delimiter_;
  return *lexer_;
}

/// `mayMove`: to a line of its own, unless it would be a command there.
void ScriptFormatter::WriteAsWritten(const TSourceToken& first, TSourceToken& end, bool mayMove) {
  const int last = EndOfLine(end).PosInList;
  const bool goesOn = isText_ && places_.back().endsText;
  KeepLines(last);
  SetLineBreaksAfter(end, BreaksAfter(first, end));
  if (goesOn) {
    writer_.WriteSource(tokens_, next_, last, false);
  } else {
    writer_.WriteVerbatim(tokens_, next_, last, mayMove && !BeginsClientLine(first));
  }
  PassTo(last);
}

void ScriptFormatter::WriteFormatted(TCustomSqlStatement& statement, TSourceToken& end) {
  const int last = EndOfLine(end).PosInList;
  const std::optional<MarkedText> unparsed = LayOutUnparsed(statement, end, last);
  if (!unparsed && !LayOut(statement, last)) return WriteAsWritten(*statement.GetFirstToken(), end, true);
  if (!unparsed && end.IsDelimiter() && BreaksLineBefore(end)) {  // a "@" or "$$" keeps a line of its own
    end.LineBreaksBefore = 1;
    end.SpacesBefore = 0;
  }
  SetLineBreaksAfter(end, BreaksAfter(*statement.GetFirstToken(), end));
  if (unparsed) {
    writer_.WriteMarked(tokens_, next_, last, *unparsed);
  } else {
    WriteLines(last, !KeepsLines(statement));
  }
  PassTo(last);
}

/// Few lines are too long: those are wrapped when it shows, and written again.
void ScriptFormatter::WriteLines(int last, bool mayWrap) {
  const TokenWriter::Place start = writer_.End();
  writer_.WriteLaidOut(tokens_, next_, last);
  if (!mayWrap || !writer_.HasLongLineSince(start) || !WrapLongLines(tokens_, next_, last)) return;
  writer_.GoBackTo(start);
  writer_.WriteLaidOut(tokens_, next_, last);
}

/// The next statement has to stay behind this one in a line that a quote leaves open: open c; echo it's. On a line of
/// its own it might be a command.
bool ScriptFormatter::GoesOnInOpenLine(const TSourceToken& end) const {
  const TSourceToken* next = openLines_.empty() ? nullptr : end.NextSolidToken(1);
  return next && std::ranges::binary_search(openLines_, next->LineNo) && !BreaksLineBefore(*next);
}

OutputText ScriptFormatter::Finish() {
  const int last = tokens_.Count() - 1;
  WriteBetween(last + 1);
  KeepSourceLayout(tokens_, next_, last);
  writer_.WriteLaidOut(tokens_, next_, last);
  OutputText text = writer_.Finish();
  text.statements = std::move(statements_);
  return text;
}

/// Solid tokens that belong to no statement, such as a "/" line. Comments behind them go with the next statement.
void ScriptFormatter::WriteBetween(int end) {
  int last = end - 1;
  while (last >= next_ && (!tokens_[last]->IsSolid() || LeadsStatement(tokens_[last]))) --last;
  if (last < next_) return;
  TSourceToken& token = *tokens_[last];
  commandGoesOn_ = GoesOnInOpenLine(token);
  if (commandGoesOn_) return;
  last = EndOfLine(token).PosInList;
  KeepLines(last);
  SetLineBreaksAfter(token, BreaksAfter(token, token));
  writer_.WriteLaidOut(tokens_, next_, last);
  PassTo(last);
}

/// False when the statement is to be written as it stands.
bool ScriptFormatter::LayOut(TCustomSqlStatement& statement, int last) {
  if (hasOddQuote_ || hasFailed_) return false;
  try {
    if (PrepareLayout(tokens_, next_, last) & tmNoSql) return false;
    if (!part_.IsPart()) {  // of which the whole has to find each token again
      ApplyTextRules(statement, !hasDelimiter_ && MayAddSemicolon(part_, statement.Vendor()));
    }
    if (KeepsLines(statement)) {
      KeepLines(last);
    } else {
      statement.FormatTokens();
    }
    return true;
  } catch (const std::exception& e) {
    const TSourceToken& first = *statement.GetFirstToken();
    errors_.Add({ekLayout, FromUtf8(e.what()), std::u16string(first.GetText()), first.LineNo, first.ColumnNo});
    return false;
  }
}

/// Nothing for a statement that has parsed, and for one that the fallback formatter cannot leave what it is.
std::optional<MarkedText> ScriptFormatter::LayOutUnparsed(TCustomSqlStatement& statement, TSourceToken& end, int last) {
  const bool hasFailedAsSql = hasFailed_ && !hasOddQuote_ && !HoldsNoSql(statement);
  if (ends_.empty() && !hasFailedAsSql) return {};
  TSourceToken* first = statement.GetFirstToken();
  const TSourceToken* lastOwn = end.IsDelimiter() ? end.NextSolidToken(-1) : &end;
  if (!lastOwn || lastOwn->PosInList < first->PosInList) return {};
  if (ends_.empty() && IsOfUnknownKind(*first, *lastOwn)) return {};
  try {
    TLzCustomLexer& lexer = Lexer(statement.Vendor());
    std::optional<MarkedText> text = FormatUnparsed(statement, *lastOwn, lexer, part_.depth, ends_);
    if (!text && !ends_.empty() && hasFailedAsSql) text = FormatUnparsed(statement, *lastOwn, lexer, part_.depth);
    if (text && !part_.IsPart()) FormatAgain(statement, end, lexer, *text);
    if (text) PrepareLayout(tokens_, next_, last);
    return text;
  } catch (const std::exception&) {
    return {};
  }
}

/// The blanks at the end of a client's line are its own.
void ScriptFormatter::PassTo(int last) {
  do ++last;
  while (last < tokens_.Count() && tokens_[last]->TokenKind == tkWhitespace);
  next_ = last;
}

/// The stretch begins where the one before it has ended its line.
void ScriptFormatter::KeepLines(int last) {
  KeepSourceLayout(tokens_, next_, last);
  for (int i = next_; i <= last; ++i) {
    if (tokens_[i]->IsBlank()) continue;
    tokens_[i]->LineBreaksBefore = 0;
    break;
  }
}

void ScriptFormatter::MarkStatement(HostStatement::Kind kind, const TSourceToken& last) {
  const TSourceToken* end = &last;
  if (kind == HostStatement::kSql) {
    while (end && end->IsTerminator()) end = end->NextSolidToken(-1);
  }
  if (!end || end->PosInList < first_) return;
  const size_t at = isText_ ? places_.back().statements : statements_.size();
  if (at < statements_.size()) {  // a text is one statement, of the kind with which it begins
    statements_.resize(at + 1);
    statements_[at].last = end->PosInList;
  } else {
    statements_.push_back({kind, first_, end->PosInList});
  }
}

}  // namespace vorantis

#include "driver/vorantisparser.h"

#include <algorithm>
#include <stdexcept>

#include "core/layout.h"
#include "core/sourcecomposer.h"
#include "core/text.h"
#include "driver/lzdbcmds.h"
#include "driver/model/smallstatements.h"
#include "driver/parserfactory.h"
#include "nodes/tokenspan.h"

namespace vorantis {

namespace {

/// Columns often have a line each, and not every server reserves what we take for reserved. `a,` and then SELECT or
/// DELETE FROM on the next line is a list that is being typed.
bool MayBeListed(const TSourceToken& word) {
  const TSourceToken* next = word.NextSolidToken(1);
  const bool isDeletion = word.TokenCode == TC_DELETE && IsWord(next, u"from") && !BreaksLineBefore(*next);
  return IsSign(word.NextSolidToken(-1), u"(,") && word.TokenCode != TC_SELECT && !isDeletion;
}

/// In a trigger of SQL Server: IF UPDATE(a) OR UPDATE(b)
bool IsUpdateTest(const TSourceToken& word) {
  return word.TokenCode == TC_UPDATE && IsReadAsMssql(word.DbVendor()) && IsSign(word.NextSolidToken(1), u"(");
}

/// At the start of a line: SELECT 1, and then DELETE FROM t. A ";" is missing there, and DELETE is no alias.
bool BeginsStatementOnLine(const TSourceToken& word) {
  return word.DbVendor() != DbVMdx && !CanBeName(word) && TLzSqlCmds::FindRow(&word, word.DbVendor()) &&
         !MayBeListed(word) && !IsUpdateTest(word);
}

/// CREATE TABLE t (INDEX i (a), PRIMARY KEY, ..): it is no column called INDEX or PRIMARY.
bool BeginsTableItem(const TSourceToken& word) {
  const TSourceToken* next = word.NextSolidToken(1);
  switch (word.TokenCode) {
    case TC_CONSTRAINT:
      return true;
    case TC_PRIMARY:
    case TC_FOREIGN:
      return IsWord(next, u"key") && (!next->NextSolidToken(1) || IsSign(next->NextSolidToken(1), u",;)"));
    case TC_INDEX:
      return next && next->TokenKind >= tkDoubleQuotedName && next->TokenKind <= tkIdentifier;
    default:
      return false;
  }
}

/// What stands where the statement lacks its ";"; nullptr for one that needs none.
const TSourceToken* InPlaceOfEnd(const TCustomSqlStatement& statement) {
  if (statement.TerminatorToken) return nullptr;
  const TSourceToken* token = statement.SourceTokens.LastSolidToken();
  if (token->Marks & (tmEndsStatement | tmNoSql)) return nullptr;
  bool lacksEnd = false;
  do {
    token = token->OwnerList->After(token);
    lacksEnd |= token && !token->IsSolid() && token->Marks & tmEndsStatement;
  } while (token && !token->IsSolid());
  return lacksEnd ? token : nullptr;
}

/// COMMIT, and below it SELECT a FROM t; nobody parses a COMMIT, and so no error would tell that its ";" is missing.
bool MayHideOthers(const TCustomSqlStatement& statement, const TSourceToken& first, const TSourceToken& last) {
  if (first.LineNo == last.LineNo || first.Marks & tmNoSql) return false;
  // EXPLAIN, CREATE SCHEMA and others may go on with another statement.
  return IsWord(&first, u"alter", u"analyze", u"call", u"comment", u"commit", u"drop", u"grant", u"lock", u"purge",
                u"rename", u"revoke", u"rollback", u"set", u"start", u"truncate", u"unlock") &&
         dynamic_cast<const TUnknownSqlStatement*>(&statement);
}

/// In Oracle they run at the "/" below them.
bool IsUnit(TSqlStatementType type) { return type >= sstplsql_block && type <= sstplsql_createtype; }

/// The kind of the last statement in a script of Oracle.
TSqlStatementType LastTypeIn(std::u16string_view sql) {
  if (Trim(sql).empty()) return sstInvalid;
  TVorantisParser reader(DbVOracle);
  reader.SqlText().SetText(sql);
  reader.GetRawSqlStatements();
  return reader.SqlStatements.empty() ? sstInvalid : reader.SqlStatements.back()->SqlStatementType;
}

/// In Oracle `delete from t;` runs at its end, and for a "/" below it once more; unlike `begin a; end;`
SourceComposer::RunBy RunByOf(TCustomSqlStatement& statement, TokenRange place) {
  // A block or CREATE holds the unit itself, which may have the new text.
  const auto isReplaced = [](TLz_Node* node) { return node && node->KeptRange().first; };
  const bool hasNewUnit = IsUnit(statement.SqlStatementType) && std::ranges::any_of(statement.ChildNodes(), isReplaced);
  if (statement.DbVendor != DbVOracle || !(statement.Replaced().first || hasNewUnit)) return SourceComposer::kAsBefore;
  const TSqlStatementType now = LastTypeIn(statement.AsText());
  if (now == sstInvalid) return SourceComposer::kAsBefore;
  std::u16string old;  // read again, for CREATE TYPE has got a type of its own since
  const auto& [first, last] = place;
  for (const TSourceToken* t = first; t; t = t == last ? nullptr : t->OwnerList->After(t)) old += t->GetText();
  const TSqlStatementType before = LastTypeIn(old);
  if (IsUnit(now) && IsUnit(before)) return SourceComposer::kAsBefore;
  if (now == sstSqlplusCmd) return before == sstSqlplusCmd ? SourceComposer::kAsBefore : SourceComposer::kLineEnd;
  if (IsUnit(now)) return SourceComposer::kSlash;
  return !IsUnit(before) && last->IsTerminator() ? SourceComposer::kAsBefore : SourceComposer::kTerminator;
}

/// COMMENT ON, MERGE INTO; but not COMMIT COMMENT 'x', DROP TRIGGER merge, SET TRANSACTION USE ROLLBACK SEGMENT r
bool BeginsCommand(const TSourceToken& word) {
  if (IsWord(&word, u"comment", u"merge", u"truncate")) {
    return IsWord(word.NextSolidToken(1), u"on", u"into", u"table");
  }
  return !CanBeName(word) &&
         IsWord(&word, u"alter", u"create", u"delete", u"drop", u"grant", u"insert", u"revoke", u"select", u"update");
}

/// How the first line of the script ends.
std::u16string_view LineEndOf(const TSourceTokenList& script) {
  for (const TSourceToken& token : script) {
    if (token.TokenKind == tkLineBreak) return token.GetText().starts_with(u'\n') ? u"\n" : LineBreak;
  }
  return u"\n";
}

}  // namespace

TCustomVorantisParser::TCustomVorantisParser(TDbVendor vendor, Owner owner)
    : TLzComponent(owner),
      DbVendor(vendor),
      StatementDelimiter(u';'),
      SubstitutionEnabled(vendor == DbVOracle),
      dialect_(FindDialect(vendor)),
      lexer_(TLzParserFactory::CreateLexer(vendor)) {
  events_.OnParserTokenError = DefaultParserTokenError;
  if (!lexer_) return;
  StatementDelimiter = dialect_->StatementDelimiter;
  lexer_->OnError = [this](int kind, std::u16string_view hint, std::u16string_view text, int line, int column) {
    AddError(static_cast<uint8_t>(kind), hint, text, line, column);
  };
}

TCustomVorantisParser::~TCustomVorantisParser() { Clear(); }

/// Statements refer to tokens, and tokens to the text.
void TCustomVorantisParser::Clear() {
  SqlStatements.clear();
  SourceTokenList.Clear();
  landmarks_ = {};
  SyntaxErrors.Clear();
  if (ownParser_) ownParser_->SpareMemory.Drop();  // which grows with a script, and the next one may be short
}

/// False for a dialect that cannot be read.
bool TCustomVorantisParser::Begin() {
  Clear();
  if (!lexer_) AddError(ekFatal, u"This syntax is not supported! ", u"");
  return lexer_ != nullptr;
}

// --- Operations ------------------------------------------------------------------------------------------------------

int TCustomVorantisParser::Guarded(const std::function<int()>& operation) {
  constexpr std::u16string_view kFatal = u"Fatal error(123):";
  try {
    return operation();
  } catch (const std::exception& e) {
    if (dynamic_cast<const std::bad_alloc*>(&e)) Clear();  // the error needs memory, too
    AddError(ekFatal, u"", std::u16string(kFatal) + FromUtf8(e.what()));
  } catch (...) {
    AddError(ekFatal, u"", kFatal);
  }
  return -1;
}

bool TCustomVorantisParser::Read() {
  if (parser_) SourceTokenList.TakeSpareMemory(parser_->SpareMemory);
  if (!Tokenize()) return false;
  dialect_->Split(*this);
  landmarks_ = {};
  if (parser_) SourceTokenList.LeaveSpareMemory(parser_->SpareMemory);
  return true;
}

int TCustomVorantisParser::GetRawSqlStatements() {
  return Guarded([this] { return PrepareInput() || !Read() || ErrorCount() ? -1 : 0; });
}

int TCustomVorantisParser::Parse() {
  return Guarded([this] {
    if (const int failed = PrepareInput()) return failed;
    if (!Read()) return -1;
    for (const auto& statement : SqlStatements) ParseStatement(*statement);
    return ErrorCount();
  });
}

void TCustomVorantisParser::ParseStatement(TCustomSqlStatement& statement) {
  if (statement.SqlStatementType == sstInvalid) return;  // its error stands here already
  statement.DoParse(nullptr, false);
  statement.LeaveSpareMemory();
  const TSourceToken* next = InPlaceOfEnd(statement);
  for (TSyntaxError error : statement.SyntaxErrors()) {
    if (next && error.Line < 0)
      error = {error.Kind, error.Hint, std::u16string(next->GetText()), next->LineNo, next->ColumnNo};
    SyntaxErrors.Add(std::move(error));
  }
  if (next && !statement.GetErrorCount()) AddError(ekSyntax, u";", next->GetText(), next->LineNo, next->ColumnNo);
}

int TCustomVorantisParser::TokenizeText(std::u16string text) {
  return Guarded([&] {
    if (!Begin()) return -1;
    SqlText();  // takes the lines of a file, whose text goes now
    text_ = std::make_shared<const std::u16string>(std::move(text));
    if (parser_) SourceTokenList.TakeSpareMemory(parser_->SpareMemory);
    const bool isRead = Tokenize();
    if (parser_) SourceTokenList.LeaveSpareMemory(parser_->SpareMemory);
    return isRead && !ErrorCount() ? 0 : -1;
  });
}

// --- Tokens ----------------------------------------------------------------------------------------------------------

bool TCustomVorantisParser::Tokenize() {
  if (text_->size() > INT32_MAX) throw std::length_error("the script is too long");
  lexer_->Delimiter = StatementDelimiter;
  lexer_->SetInput(*text_);
  SourceTokenList.SetScript(text_->data() + text_->starts_with(u'\uFEFF'), DbVendor);

  bool inHandler = false;
  std::function<void(TSourceToken&)> onToken;
  if (OnTokenlizerToken) {
    onToken = [&](TSourceToken& token) {
      inHandler = true;
      OnTokenlizerToken(this, &token);
      inHandler = false;
    };
  }
  try {
    static constexpr TokenCodes kNone{};
    landmarks_ = lexer_->Scan(SourceTokenList, dialect_->LandmarkCodes ? dialect_->LandmarkCodes() : kNone, onToken);
  } catch (const std::exception& e) {
    if (inHandler) throw;  // no fault of the scanner
    const TokenPlace place = lexer_->Place();
    AddError(ekLexer, u"", u"Tokenlizer error: " + FromUtf8(e.what()), place.LineNo, place.ColumnNo);
    return false;
  }
  unread_ = lexer_->Unread();
  if (dialect_->BuildTokens) dialect_->BuildTokens(*this, landmarks_);
  return true;
}

// --- Statements ------------------------------------------------------------------------------------------------------

TLzCustomParser* TCustomVorantisParser::SqlParser() {
  if (!parser_) parser_ = (ownParser_ = TLzParserFactory::CreateParser(DbVendor)).get();
  return parser_;
}

void TCustomVorantisParser::SetParser(TLzCustomParser* parser) {
  parser_ = parser && !parser->Statement ? parser : nullptr;
}
void TCustomVorantisParser::SetPlsqlParser(TLzCustomParser* parser) {
  plsqlParser_ = parser && !parser->Statement ? parser : nullptr;
}

void TCustomVorantisParser::DropParser() {
  for (const auto& statement : SqlStatements) statement->SetParser(nullptr);
  parser_ = nullptr;
  ownParser_.reset();
}

TLzCustomParser* TCustomVorantisParser::PlsqlParser() {
  if (!plsqlParser_) plsqlParser_ = (ownPlsqlParser_ = TLzParserFactory::CreatePlsqlParser(DbVendor)).get();
  return plsqlParser_;
}

void TCustomVorantisParser::AddStatement(std::unique_ptr<TCustomSqlStatement> statement, int first, int last) {
  std::vector<int> ends;
  if (MayHideOthers(*statement, *SourceTokenList[first], *SourceTokenList[last])) {
    statement->SourceTokens.SetRange(SourceTokenList, first, last - first + 1);
    ends = dialect_->FindMissingEnds(*statement);
  }
  for (const int end : ends) {
    const TSourceToken* next = SourceTokenList[end]->NextSolidToken(1);
    if (!BeginsCommand(*next) || !MayHideOthers(*statement, *SourceTokenList[first], *next)) continue;
    AddWhole(std::move(statement), first, end);
    first = next->PosInList;
    statement = TLzSqlCmds::NewStatementForToken(next, DbVendor);
    if (!statement) return AddInvalidStatement(first, last);
    SourceTokenList[end + 1]->Marks |= tmEndsStatement;
  }
  AddWhole(std::move(statement), first, last);
}

void TCustomVorantisParser::AddWhole(std::unique_ptr<TCustomSqlStatement> statement, int first, int last) {
  statement->BorrowParsers(*this);
  statement->ShareEvents(events_);
  statement->SourceTokens.SetRange(SourceTokenList, first, last - first + 1);
  if (SourceTokenList[last]->IsTerminator()) statement->TerminatorToken = SourceTokenList[last];
  const TSqlStatementType type = statement->SqlStatementType;
  SqlStatements.push_back(std::move(statement));
  if (OnGetRawSqlStatement) OnGetRawSqlStatement(this, type, first, last);
}

void TCustomVorantisParser::AddInvalidStatement(int first, int last) {
  constexpr std::u16string_view kHint = u"Error when tokenlize";
  const TSourceToken* token = SourceTokenList[first];
  AddError(ekLexer, kHint, token->GetText(), token->LineNo, token->ColumnNo);
  auto statement = std::make_unique<TUnknownSqlStatement>(DbVendor);
  statement->SqlStatementType = sstInvalid;
  statement->AddSyntaxError(ekLexer, kHint, token);
  AddWhole(std::move(statement), first, last);
}

/// The tokens of a statement in the script, whatever text it has got since.
TokenRange TCustomVorantisParser::PlaceOf(TCustomSqlStatement& statement) const {
  const TSourceToken* first = statement.SourceTokens.Count() ? statement.SourceTokens[0] : nullptr;
  if (first && first->OwnerList == &SourceTokenList) return {first, statement.SourceTokens.LastSolidToken()};
  TokenRange place = statement.Replaced();
  const auto ends = [](const TSourceToken* t) {
    if (!t || !t->IsTerminator() || LeadsStatement(t)) return false;
    const TSourceToken* before = t->NextSolidToken(-1, true);  // a statement itself: ; /*!40101 SET NAMES utf8 */;
    while (before->IsComment() && !IsRunByServer(*before)) before = before->NextSolidToken(-1, true);
    return !before->IsComment() || !before->NextSolidToken(-1)->IsTerminator();
  };
  while (place.second && ends(place.second->NextSolidToken(1))) place.second = place.second->NextSolidToken(1);
  return place;
}

TCustomSqlStatement* TCustomVorantisParser::StatementOf(const TSourceToken* token) const {
  if (!token || token->OwnerList != &SourceTokenList) return nullptr;
  // Formatting frees statements from the first one on.
  const auto after = std::ranges::partition_point(SqlStatements, [&](const auto& statement) {
    const TSourceToken* first = statement ? PlaceOf(*statement).first : nullptr;
    return !first || first->PosInList <= token->PosInList;
  });
  if (after == SqlStatements.begin()) return nullptr;
  TCustomSqlStatement* statement = std::prev(after)->get();
  const TSourceToken* last = statement ? PlaceOf(*statement).second : nullptr;
  return last && token->PosInList <= last->PosInList ? statement : nullptr;
}

std::u16string TCustomVorantisParser::EditedText() const {
  if (!text_) return {};  // nobody has read a script
  if (!SourceTokenList.Count()) return *text_;
  SourceComposer::StatementPlaces places;  // a caller may have taken statements out, or put others in
  for (const auto& statement : SqlStatements) {
    const auto [first, last] = statement ? PlaceOf(*statement) : TokenRange();
    if (!first) continue;
    const bool isSent = SqlStatements.size() > 1 || last->IsTerminator() || last->NextSolidToken(1);  // by a client
    places[first] = {statement.get(), last, isSent ? RunByOf(*statement, {first, last}) : SourceComposer::kAsBefore};
  }
  const std::u16string_view lineEnd = LineEndOf(SourceTokenList);
  std::u16string text = SourceComposer(&SourceTokenList, true, lineEnd).composeScript(places);
  if (text_->starts_with(u'\uFEFF')) text.insert(0, 1, u'\uFEFF');  // the scanner passes it over
  text += unread_;
  // A list of lines has ended the last one itself.
  const bool isEnded = SqlFileName.empty() && text_->find(LineBreak) + LineBreak.size() == text_->size();
  if (isEnded && text.ends_with(LineBreak)) text.replace(text.size() - LineBreak.size(), text.npos, lineEnd);
  return text;
}

// --- Errors ----------------------------------------------------------------------------------------------------------

void TCustomVorantisParser::AddError(uint8_t kind, std::u16string_view hint, std::u16string_view tokenText, int line,
                                     int column) {
  SyntaxErrors.Add({kind, std::u16string(hint), std::u16string(tokenText), line, column});
}

std::u16string TCustomVorantisParser::ErrorMessages() const { return SyntaxErrors.Messages(); }

void TCustomVorantisParser::DefaultParserTokenError(TLzComponent*, TSourceToken*& token, TDbVendor vendor,
                                                    const std::u16string&, bool& handled, int& backUp, bool& restore) {
  constexpr int kFirstWord = 300;  // literals, signs and labels have the codes below
  const int code = token->TokenCode;
  const bool isMssql = IsReadAsMssql(vendor);
  if (code < kFirstWord || (isMssql && (code == TC_IDENTITY || BeginsTableItem(*token)))) return;
  const bool isNameOnLine = BeginsStatementOnLine(*token);
  if (isNameOnLine && BreaksLineBefore(*token)) return;
  token->ReadAsName();
  token->Links().IsNameOnLine = isNameOnLine;
  handled = true;
  backUp = 1;
  restore = false;
}

}  // namespace vorantis

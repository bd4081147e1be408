// A statement that has failed is read once more. Scanners know many words as keywords that the server does not
// reserve, and where one is a name, the grammar rejects what stands behind it: UPDATE t SET type = 1.
//
// The names are looked for in a copy of the tokens, so that a statement in which none helps stays as it is.
#include <algorithm>

#include "driver/parserfactory.h"
#include "driver/sqlstatement.h"
#include "driver/vorantisparser.h"

namespace vorantis {

/// The parser as it was before it had read a token. What was on the stack is there still, or the place is of no use.
struct TLzCustomParser::Place {
  int cursor;     // of the token
  int statement;  // where that begins
  int recoveredAt;
  TLzSymbol* top;
  TLzSymbol symbol;  // at the top
  TSourceToken* lastShifted;
  Arena::Mark nodes;
};

struct TLzCustomParser::NameSearch {
  static constexpr size_t kWords = 8;                        // before each error, the nearest ones
  static constexpr int kTries = 32;                          // without getting any further
  static constexpr int64_t kEffort = 1, kLeastEffort = 200;  // tokens read again: for each token, and for all

  std::vector<Place> places;  // where a statement or a word begins
  int statement = -1;         // where the one that is being read begins
  int newest = -1;            // the same of the last one; those before it are settled, and only read again with it
  int last = -1;              // the same of the last one in the script, once somebody has asked
  std::vector<int> words;     // of the newest, which have been read as keywords
  int settled = -1;           // of those, up to here
  std::vector<int> names;     // words that are read as names
  std::vector<int> taken;     // those that the grammar had taken as keywords: the error stood further on
  int furthest = 0, tries = kTries;
  int64_t effort = 0;
  bool hasGivenUp = false;  // the newest is to fail as it did at first

  /// How the parser stood before a token.
  struct Stand {
    uint64_t stack = 0;
    int reading = 0;
  };
  std::vector<Stand> stands;  // by token, when it was read last
  int reading = 0;            // how often the parser has gone back

  bool IsOver() const { return hasGivenUp || statement != newest; }
  /// Does a statement begin behind the token?
  static bool IsBeforeStart(const TSourceToken& token) {
    return token.IsTerminator() || token.Marks & StartsStatementMark;
  }
  static int LastStart(const TSourceTokenList& tokens);
  int ContinuedKeyword(const TLzCustomParser& parser) const;
};

bool TLzCustomParser::CanBeName(const TSourceToken& word) const { return vorantis::CanBeName(word); }

/// Whether no rule has taken in what was on the stack there. Then no action has changed its nodes either.
bool TLzCustomParser::Stands(const Place& place) const {
  if (top_ < place.top) return false;
  const TLzSymbol &now = *place.top, &then = place.symbol;
  if (now.state != then.state || now.first != then.first || now.last != then.last) return false;
  const TLzSymbol* filled = place.top;
  while (filled > bottom_ && !filled->last) --filled;
  return filled->last == place.lastShifted;  // a rule would have added tokens
}

/// The parser has stood before the token as it does now, in another reading, which has failed. So will this one.
bool TLzCustomParser::HasStoodHere(int cursor) {
  NameSearch& search = *search_;
  if (cursor < search.settled || search.IsOver()) return false;
  if (search.words.empty() && search.settled < search.newest) return false;  // nothing leads back to before the token
  if (search.stands.empty()) search.stands.resize(Tokens->Count() + 1);
  uint64_t stack = Lookahead;
  for (const TLzSymbol* symbol = top_; symbol >= bottom_; --symbol) {
    stack = stack * 0x9E3779B97F4A7C15 + symbol->state;
    // What the statements before have left is the same each time, and may be much.
    if (symbol->first && symbol->first->PosInList - Tokens->RangeFirst() < search.newest) break;
  }
  const NameSearch::Stand last = std::exchange(search.stands[TokenCursor()], {stack, search.reading});
  return last.stack == stack && last.reading != search.reading;
}

/// The place of the keyword that the last token goes on with, which is no name for that: PRIMARY KEY, CONSTRAINT pk,
/// TRIM (. -1 for none.
int TLzCustomParser::NameSearch::ContinuedKeyword(const TLzCustomParser& parser) const {
  const TSourceToken* last = parser.lastShifted_;
  const TSourceToken* keyword = last && !last->OldCode() ? last->NextSolidToken(-1) : nullptr;
  if (!keyword || IsSign(last, u".") || IsWord(last, u"not", u"value")) return -1;  // new NOT IN (1), next AS value
  // ADD CONSTRAINT c CHECK (a > 0) RELY: no rule has the state there, so that it only passes as a column.
  if (IsWord(last->NextSolidToken(1), u"check")) return -1;
  const TSourceToken* before = keyword->NextSolidToken(-1);
  const auto isTable = [](const TSourceToken& token) {
    return token.Flags & tfName || token.TokenCode == TC_IDENTIFIER || token.TokenCode == TC_AT_VARIABLE ||
           token.TokenCode == ')';
  };
  if (before && isTable(*before)) return -1;  // t NATURAL JOIN u ON ..
  const int word = keyword->PosInList - parser.Tokens->RangeFirst();
  if (last->TokenCode != '(') return word;
  // NEW (a, b): behind an operator the parenthesis is the one that could stand there without it.
  const auto place = std::ranges::lower_bound(places, word, {}, &Place::cursor);
  if (place == places.end() || place->cursor != word) return word;
  const int state = place->symbol.state, opened = parser.ActionOf(state, '(');
  return opened > 0 && parser.grammar_.Behind(state, opened) == parser.top_->state ? -1 : word;
}

/// For each token that is read.
void TLzCustomParser::NoteLookahead() {
  NameSearch& search = *search_;
  const int cursor = TokenCursor() - !AtEnd();
  while (!search.places.empty() && !Stands(search.places.back())) search.places.pop_back();
  const bool isBehindStart = !lastShifted_ || NameSearch::IsBeforeStart(*lastShifted_);
  const bool isWord =
      !AtEnd() && CurrentToken->TokenCode > TC_AT_VARIABLE && IsOtherAsName() && CanBeName(*CurrentToken);
  if (isBehindStart) search.statement = cursor;
  if (isBehindStart && cursor > search.newest) {
    search.newest = cursor;
    search.words.clear();
    search.hasGivenUp = false;
  }
  if (!search.words.empty()) std::erase(search.words, search.ContinuedKeyword(*this));
  if (HasStoodHere(cursor)) {
    Lookahead = grammar_.stopCode;  // which is an error wherever it stands
    isEnd_ = true;
    return;
  }
  const bool isNoted = !search.places.empty() && search.places.back().cursor == cursor;
  if ((isBehindStart || isWord) && !isNoted) {
    search.places.push_back({cursor, search.statement, recoveredAt_, top_, *top_, lastShifted_, arena_->Filled()});
  }
  if (!isWord || search.IsOver() || cursor <= search.settled) return;
  if (search.words.size() == NameSearch::kWords) search.words.erase(search.words.begin());
  search.words.push_back(cursor);
}

/// With the names that have been found, and from the word on or from further up. What has been made since then goes.
void TLzCustomParser::ReadAgainFrom(int word) {
  NameSearch& search = *search_;
  while (search.places.back().cursor > word || !Stands(search.places.back())) search.places.pop_back();
  const Place& place = search.places.back();  // at the latest the first one, below which there is nothing
  search.effort += TokenCursor() - place.cursor;
  ++search.reading;
  for (TSourceToken& token : Tokens->Stretch(place.cursor, std::min(TokenCursor(), Tokens->Count() - 1))) {
    token.ReadAsScanned();
    if (token.SkipMark == smFailed) token.SkipMark = smNone;
  }
  for (auto name = std::ranges::lower_bound(search.names, place.cursor); name != search.names.end(); ++name) {
    (*Tokens)[*name]->ReadAsName();
    (*Tokens)[*name]->ObjectKind = lokUnknown;
  }
  search.statement = place.statement;
  recoveredAt_ = place.recoveredAt;
  top_ = place.top;
  lastShifted_ = place.lastShifted;
  arena_->DropBehind(place.nodes);
  SetTokenCursor(place.cursor);
  PushedBackToken = nullptr;
  Lookahead = -1;
  isRepaired_ = false;
  beforeShift_ = nullptr;
}

/// In the statement that is being read. There a reserved word is no name, or wrong SQL would pass.
bool TLzCustomParser::HasFoundName() const {
  const auto name = std::ranges::lower_bound(search_->names, search_->statement);
  return name != search_->names.end() && *name < TokenCursor() - !AtEnd();
}

int TLzCustomParser::NameSearch::LastStart(const TSourceTokenList& tokens) {
  bool isLast = true;
  for (int i = tokens.Count() - 1; i >= 0; --i) {
    if (!tokens[i]->IsSolid()) continue;
    if (!std::exchange(isLast, false) && IsBeforeStart(*tokens[i])) return i + 1;
  }
  return 0;
}

/// Nothing has been found, and no other statement begins behind the newest.
bool TLzCustomParser::IsSearchDone() const {
  if (!search_->names.empty()) return false;
  if (search_->last < 0) search_->last = NameSearch::LastStart(*Tokens);
  return search_->newest >= search_->last;
}

/// After an error: the nearest word before it that the server does not reserve is a name. True when the parse goes on.
bool TLzCustomParser::ReadEarlierWordAsName() {
  NameSearch& search = *search_;
  if (search.IsOver()) return false;
  if (search.furthest < TokenCursor()) {
    search.furthest = TokenCursor();
    search.tries = NameSearch::kTries;
  }
  const bool isTooLong = search.effort >= std::max(NameSearch::kLeastEffort, NameSearch::kEffort * Tokens->Count());
  search.hasGivenUp = search.words.empty() || --search.tries < 0 || isTooLong;
  if (search.hasGivenUp && search.settled < search.newest) return false;  // it has just failed as it did at first
  search.settled = search.hasGivenUp ? search.newest : search.words.back();
  while (!search.names.empty() && search.names.back() >= search.settled) search.names.pop_back();
  if (search.hasGivenUp && IsSearchDone()) return false;
  if (!search.hasGivenUp) {
    search.names.push_back(search.settled);
    if (search.settled < TokenCursor() - !AtEnd()) search.taken.push_back(search.settled);
    search.words.pop_back();
  }
  ReadAgainFrom(search.settled);
  return true;
}

/// Most that fails has no word that the scanner may have taken for a keyword by mistake.
bool TLzCustomParser::MayFindNames() const {
  for (const TSourceToken& token : Tokens->Stretch(0, std::min(furthestError_, Tokens->Count()) - 1)) {
    const int code = token.OldCode() ? token.OldCode() : token.TokenCode;
    if (code > TC_AT_VARIABLE && CanBeName(token)) return true;
  }
  return false;
}

namespace {

/// Whether a word that has been taken for a name is a keyword that lacks what belongs to it.
bool IsUnfinished(const TSourceToken& word) {
  const TSourceToken* next = word.NextSolidToken(1);
  switch (word.OldCode()) {
    case TC_OVER:  // RANK() OVER
      return true;
    case TC_CONSTRAINT:  // ADD CONSTRAINT UNIQUE; a column of that name has a type, but for those of a view
      return word.ObjectKind == lokDatatype || !next || (next->ObjectKind != lokDatatype && !IsSign(next, u",)"));
    case TC_INCLUDE:  // UPDATE t INCLUDE (a) SET ..
      return IsSign(next, u"(");
    case TC_LOOP:  // LOOP; is no call, unlike execute; and pk.loop;
    case TC_OPEN:
    case TC_WHILE:
      return word.ObjectKind == lokFunction && IsSign(next, u";") && !IsSign(word.NextSolidToken(-1), u".");
    default:  // Where a word can stand for a type, it is that, and no other: INT(11) in SQL Server.
      return word.ObjectKind == lokDatatype;
  }
}

}  // namespace

std::vector<int> TLzCustomParser::FindNames(const std::function<int()>& parse) {
  NameSearch search;
  search_ = &search;
  int result = -1;
  try {
    result = parse();
  } catch (...) {
  }
  search_ = nullptr;
  if (result != 0) return {};
  std::ranges::sort(search.taken);
  std::erase_if(search.names, [&](int name) {
    const TSourceToken& word = *(*Tokens)[name];
    return word.SkipMark == smFailed || (IsUnfinished(word) && std::ranges::binary_search(search.taken, name));
  });
  return search.names;
}

namespace {

/// With those around it: a grammar may look at them.
void CopyTokens(const TSourceTokenList& script, int first, int last, TSourceTokenList& copies) {
  copies.SetScript(nullptr, script[first]->DbVendor());
  for (TSourceToken& token : script.Stretch(first, last)) {
    TSourceToken& copy = *copies.AddNew();
    copy.SetSource(token.GetText());
    copy.LineNo = token.LineNo;
    copy.ColumnNo = token.ColumnNo;
    copy.TokenCode = token.TokenCode;
    copy.TokenKind = token.TokenKind;
    if (token.OldCode()) {
      copy.TokenCode = token.Links().OldCode;
      copy.TokenKind = token.Links().OldKind;
    }
    copy.Flags = token.Flags;
    if (token.SkipMark != smFailed) copy.SkipMark = token.SkipMark;
    copy.Marks |= token.Marks & StartsStatementMark;
  }
}

/// The handlers of a parse that nobody sees.
const TStatementEvents& OnlyRepairs() {
  static const TStatementEvents events = [] {
    TStatementEvents only;
    only.OnParserTokenError = TCustomVorantisParser::DefaultParserTokenError;
    return only;
  }();
  return events;
}

bool HasDefaultRepair(const TStatementEvents& events) {
  using Handler = decltype(&TCustomVorantisParser::DefaultParserTokenError);
  const Handler* handler = events.OnParserTokenError.target<Handler>();
  return handler && *handler == TCustomVorantisParser::DefaultParserTokenError;
}

}  // namespace

/// Of the tokens, by their places.
std::vector<int> TCustomSqlStatement::FindNames(TLzCustomParser& parser) const {
  constexpr int kAround = 8;
  const TSourceToken *first = SourceTokens[0], *last = SourceTokens[SourceTokens.Count() - 1];
  if (!first->OwnerList || first->OwnerList != last->OwnerList) return {};
  const int before = std::min(first->PosInList, kAround);
  const int behind = std::min(first->OwnerList->Count() - 1 - last->PosInList, kAround);
  TSourceTokenList copies(true);
  CopyTokens(*first->OwnerList, first->PosInList - before, last->PosInList + behind, copies);
  TCustomSqlStatement trial(Vendor());
  trial.SourceTokens.SetRange(copies, before, SourceTokens.Count());
  trial.ShareEvents(OnlyRepairs());
  return parser.FindNames([&] { return trial.RunGrammar(parser); });
}

int TCustomSqlStatement::ParseAgain() {
  for (const auto& variable : SqlVariables) variable->Token->TokenKind = tkAtVariable;
  TLzCustomParser& parser = *ParserOfTokens();
  parser.ReadsAgain = parser.CanReadAgain();
  const int result = ParseTokens();
  parser.ReadsAgain = false;
  return result;
}

/// After a parse with this result: when it has failed, and names would have helped, the statement is parsed with them.
int TCustomSqlStatement::TryNames(int result) {
  if (result == 0 && GetErrorCount() == 0) return 0;
  TLzCustomParser* parser = SourceTokens.Count() ? ParserOfTokens() : nullptr;
  if (!parser || !parser->CanReadAgain() || !HasDefaultRepair(*events_)) return result;
  const std::vector<int> names = parser->MayFindNames() ? FindNames(*parser) : std::vector<int>();
  if (names.empty()) return result;

  for (TSourceToken& token : SourceTokens) {  // what the first parse has left on them
    token.ReadAsScanned();
    if (token.SkipMark == smFailed) token.SkipMark = smNone;
    const bool wasName = token.TokenKind == tkKeyword && token.Flags & tfName && !CanBeName(token);
    if (!wasName && (token.TokenKind != tkIdentifier || token.TokenCode != TC_IDENTIFIER)) continue;
    token.Flags &= ~(wasName ? tfName : tfKeyword | tfLowerCase);
    token.ObjectKind = lokUnknown;
  }
  for (const int name : names) SourceTokens[name]->ReadAsName();
  return ParseAgain();
}

}  // namespace vorantis

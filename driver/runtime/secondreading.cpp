// A statement that has failed is read once more. Scanners know many words as keywords that the server does not
// reserve, and where one is a name, the grammar rejects what stands behind it: UPDATE t SET type = 1.
//
// The names are looked for in a copy of the tokens, so that a statement in which none helps stays as it is.
#include <algorithm>

#include "driver/parserfactory.h"
#include "driver/sqlstatement.h"
#include "driver/vorantisparser.h"

namespace vorantis {

/// The parser as it was before it had read a token.
struct TLzCustomParser::Place {
  int cursor = 0;  // of the token
  TSourceToken* lastShifted = nullptr;
  std::vector<TLzSymbol> stack;
};

struct TLzCustomParser::NameSearch {
  static constexpr size_t kPlaces = 8;  // of each error, the nearest ones
  static constexpr int kTries = 32;     // without getting any further

  Place start;                // of the statement that is being read
  std::vector<Place> places;  // before words that have been read as keywords
  std::vector<int> names;     // words that are read as names
  int furthest = 0, tries = kTries;
  bool hasGivenUp = false;  // the statement is to fail as it did at first
};

bool TLzCustomParser::CanBeName(const TSourceToken& word) const { return vorantis::CanBeName(word); }

TLzCustomParser::Place TLzCustomParser::PlaceOfLookahead() const {
  return {TokenCursor() - !AtEnd(), lastShifted_, {bottom_, top_ + 1}};
}

/// For each token that is read.
void TLzCustomParser::NotePlace() {
  NameSearch& search = *search_;
  const bool isBehindStart =
      lastShifted_ && (lastShifted_->IsTerminator() || lastShifted_->Marks & StartsStatementMark);
  if (search.start.stack.empty() || (isBehindStart && lastShifted_ != search.start.lastShifted)) {
    search.start = PlaceOfLookahead();
    search.places.clear();
    search.hasGivenUp = false;
  }
  const bool isKeyword = !AtEnd() && CurrentToken->TokenCode > TC_AT_VARIABLE;
  if (search.hasGivenUp || !isKeyword || !CanBeName(*CurrentToken)) return;
  if (search.places.size() == NameSearch::kPlaces) search.places.erase(search.places.begin());
  search.places.push_back(PlaceOfLookahead());
}

void TLzCustomParser::GoBackTo(const Place& place) {
  for (TSourceToken& token : Tokens->Stretch(place.cursor, std::min(TokenCursor(), Tokens->Count() - 1))) {
    token.ReadAsScanned();
  }
  std::erase_if(search_->names, [&](int name) { return name >= place.cursor; });
  std::ranges::copy(place.stack, bottom_);
  top_ = bottom_ + place.stack.size() - 1;
  lastShifted_ = place.lastShifted;
  SetTokenCursor(place.cursor);
  PushedBackToken = nullptr;
  Lookahead = -1;
  isRepaired_ = false;
  beforeShift_ = nullptr;
}

/// In the statement that is being read. There a reserved word is no name, or wrong SQL would pass.
bool TLzCustomParser::HasFoundName() const {
  return !search_->names.empty() && search_->names.back() >= search_->start.cursor;
}

/// After an error: the nearest word before it that the server does not reserve is a name. True when the parse goes on.
bool TLzCustomParser::ReadEarlierWordAsName() {
  NameSearch& search = *search_;
  if (search.hasGivenUp) return false;
  if (search.furthest < TokenCursor()) {
    search.furthest = TokenCursor();
    search.tries = NameSearch::kTries;
  }
  if (search.places.empty() || --search.tries < 0) {
    search.hasGivenUp = true;
    GoBackTo(search.start);
    return true;
  }
  const Place place = std::move(search.places.back());
  search.places.pop_back();
  GoBackTo(place);
  (*Tokens)[place.cursor]->ReadAsName();
  search.names.push_back(place.cursor);
  return true;
}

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
  std::erase_if(search.names, [this](int name) { return (*Tokens)[name]->SkipMark == smFailed; });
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
  const std::vector<int> names = FindNames(*parser);
  if (names.empty()) return result;

  for (TSourceToken& token : SourceTokens) {  // what the first parse has left on them
    token.ReadAsScanned();
    if (token.SkipMark == smFailed) token.SkipMark = smNone;
    if (token.TokenKind != tkIdentifier || token.TokenCode != TC_IDENTIFIER) continue;
    token.Flags &= ~(tfKeyword | tfLowerCase);
    token.ObjectKind = lokUnknown;
  }
  for (const int name : names) SourceTokens[name]->ReadAsName();
  return ParseAgain();
}

}  // namespace vorantis

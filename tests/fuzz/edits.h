// Edits of a script, by chance: they are there, and nothing beside them has changed.
#pragma once

#include <optional>
#include <random>
#include <set>
#include <unordered_map>

#include "core/gettextvisitor.h"
#include "core/layout.h"
#include "dialects/db2/statements/compound.h"
#include "dialects/db2/statements/routines.h"
#include "dialects/mssql/mssqlsqlstatement.h"
#include "dialects/mysql/statements/routines.h"
#include "dialects/oracle/plsqlstatement.h"
#include "driver/lzexpression.h"
#include "driver/model/selectstatement.h"
#include "tests/support/properties.h"

namespace vorantis {

/// The script with line breaks and numbered comments between its words. A ";" has none on both sides, for a new text
/// that ends in a comment takes the place of the next one, too; nor do two of them have one.
inline std::u16string Strewn(std::u16string_view sql, TDbVendor vendor, std::mt19937& random) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(std::u16string(sql));
  std::u16string text;
  int count = 0;
  for (const TSourceToken& token : scanner.SourceTokenList) {
    const std::u16string_view before = TrimRight(text);
    const TSourceToken* const next = token.NextSolidToken(1);
    const bool isDouble = token.GetText() == u";" && (before.ends_with(u';') || (next && next->GetText() == u";"));
    if (token.IsSolid() && !isDouble && !before.ends_with(u"\n;") && random() % 6 == 0) {
      const std::u16string comment = u"old" + FromUtf8(std::to_string(++count)) + u'.';
      const std::u16string gaps[] = {u"\n", u" /* " + comment + u" */ ", u" -- " + comment + u"\n",
                                     u"\n-- " + comment + u"\n"};
      text += gaps[random() % std::size(gaps)];
    }
    text += token.GetText();
  }
  return text;
}

/// Indexes of the first and the last token in the source.
using Place = std::pair<int, int>;
inline bool Holds(Place place, int token) { return place.first <= token && token <= place.second; }

/// The text stands in the place of these tokens; where the last one comes before the first, between the two.
struct Change {
  Place place;
  std::u16string text;
};

/// The script of somebody who makes the changes by hand.
inline std::u16string TextWith(const std::vector<Change>& changes, const TSourceTokenList& tokens) {
  std::u16string text;
  for (int i = 0, next; i < tokens.Count(); i = next) {
    next = i;
    for (const auto& [place, added] : changes) {
      if (place.first != i) continue;
      text += added;
      next = std::max(next, place.second + 1);
    }
    if (next == i) text += tokens[next++]->GetText();
  }
  return text;
}

/// Edits a script as tools do, each time in a way that is right where it stands.
class RandomEdits {
 public:
  RandomEdits(TVorantisParser& parser, std::mt19937& random) : parser_(parser), random_(random) {
    for (const auto& statement : parser.SqlStatements) {
      const TSourceTokenList& tokens = statement->SourceTokens;
      scriptPlaces_.push_back({tokens[0]->PosInList, tokens.LastSolidToken()->PosInList});
    }
    ForEachStatement(parser.SqlStatements, [&](TCustomSqlStatement& statement, int) {
      for (TLz_Node* node : NodesOf(statement)) {
        const TSourceToken *const first = node->StartToken(), *const last = node->EndToken();
        if (InSource(first) && InSource(last)) places_[node] = {first->PosInList, last->PosInList};
      }
    });
  }

  /// Often in the statement of the last edit.
  void Edit() {
    std::vector<TCustomSqlStatement*> statements;
    ForEachStatement(parser_.SqlStatements, [&](TCustomSqlStatement& statement, int) {
      if (places_.contains(&statement) && IsSql(statement)) statements.push_back(&statement);
    });
    if (statements.empty()) return;
    if (Chance(3) || !std::ranges::count(statements, statement_)) statement_ = AnyOf(statements);
    changed_.insert(statement_->GetTopStatement());
    using Kind = void (RandomEdits::*)();
    constexpr Kind kinds[] = {&RandomEdits::Replace,      &RandomEdits::Rewrite,   &RandomEdits::Rename,
                              &RandomEdits::Remove,       &RandomEdits::AddItem,   &RandomEdits::MoveItem,
                              &RandomEdits::AddCondition, &RandomEdits::AddClause, &RandomEdits::EditBody};
    (this->*AnyOf(kinds))();
  }

  void ExpectRight() const {
    const std::u16string text = parser_.EditedText();
    SCOPED_TRACE(log_ + "have made\n" + ToUtf8(text));
    EXPECT_EQ(ToUtf8(parser_.EditedText()), ToUtf8(text));
    EXPECT_EQ(ErrorsIn(text), 0);
    ExpectCommentsIn(text);
    ExpectOtherStatementsIn(text);
  }

 private:
  // --- What to edit --------------------------------------------------------------------------------------------------

  bool Chance(int of) { return random_() % of == 0; }
  template <class List>
  auto AnyOf(const List& list) -> std::remove_cvref_t<decltype(*std::begin(list))> {
    return std::begin(list)[random_() % std::ranges::distance(list)];
  }
  static std::vector<TLz_Node*> NodesOf(TCustomSqlStatement& statement) {
    struct : TLzVisitorAbs {
      void Enter(TLz_Node& node) override { all.push_back(&node); }
      std::vector<TLz_Node*> all;
    } nodes;
    statement.Iterate(nodes);
    return nodes.all;
  }
  TSourceToken& TokenAt(int place) const { return *parser_.SourceTokenList[place]; }
  bool InSource(const TSourceToken* token) const { return token && token->OwnerList == &parser_.SourceTokenList; }
  static TCustomSqlStatement* AsStatement(TLz_Node* node) { return dynamic_cast<TCustomSqlStatement*>(node); }
  static bool IsQuery(const TLz_Node* node) { return dynamic_cast<const TSelectSqlStatement*>(node); }
  /// Neither a line for a client nor a SET, whose assignments count as conditions.
  static bool IsSql(TCustomSqlStatement& statement) {
    const TSourceToken* const first = statement.GetFirstToken();
    return statement.IsAnalyzed && first && !(first->Marks & tmNoSql) &&
           !IsAnyOf(first->GetText(), {u"go", u"delimiter", u"set"});
  }
  /// No operand of its own: the b and c of BETWEEN b AND c, and what stands behind COLLATE or ":="; nor PL/SQL's
  /// SQL%ROWCOUNT, which counts as a condition.
  bool IsFixed(const TLzCustomExpression& e) const {
    const TSourceToken* const before = TokenAt(places_.at(&e).first).NextSolidToken(-1);
    return e.OpType == Expr_BetweenTo || e.OpType == Expr_Escape || e.OpType == Expr_Plsql_sql_condition ||
           (before && IsAnyOf(before->GetText(), {u"collate", u":="}));
  }
  bool IsUnchanged(int token) const {
    return std::ranges::none_of(changes_, [&](const Change& change) { return Holds(change.place, token); });
  }

  /// A statement, a condition, a value or an item of a list; nullptr when there is none.
  TLz_Node* AnyPart() {
    std::vector<TLz_Node*> parts = NodesOf(*statement_);
    std::erase_if(parts, [&](TLz_Node* node) {
      if (!places_.contains(node)) return true;
      if (const TLzCustomExpression* e = AsExpression(node)) return IsFixed(*e) || !IsSql(*node->ParentStatement());
      return AsField(node) ? !IsSql(*node->ParentStatement()) : !AsStatement(node);
    });
    return parts.empty() ? nullptr : AnyOf(parts);
  }

  // --- Edits ---------------------------------------------------------------------------------------------------------

  /// False when somebody who makes the change by hand gets a script with an error.
  bool TryChange(Change change, const std::u16string& name) {
    const auto [first, last] = change.place;
    change.text = (first <= last ? u"" : u" ") + change.text + (change.text.ends_with(u'.') ? u'\n' : u' ');
    if (first <= last && TokenAt(last).IsTerminator()) change.text += TokenAt(last).GetText();
    std::vector<Change> changes = changes_;
    std::erase_if(changes, [&](const Change& old) {
      return Holds(change.place, old.place.first) && Holds(change.place, old.place.second);
    });
    changes.insert(changes.begin(), std::move(change));
    if (ErrorsIn(TextWith(changes, parser_.SourceTokenList), true)) return false;
    changes_ = std::move(changes);
    log_ += ToUtf8(name) + '\n';
    return true;
  }

  void Set(TLz_Node& part, std::u16string_view text) {
    const Place whole = places_.at(&part);
    std::erase_if(places_, [&](const auto& known) {  // what has gone with a statement is freed
      return AsStatement(&part) && known.first != &part && Holds(whole, known.second.first);
    });
    part.SetAsText(text);
  }

  std::u16string NewTextFor(TLz_Node& part) const {
    const bool isEnclosed = TokenAt(places_.at(&part).first).TokenCode == '(';
    if (IsQuery(&part)) return isEnclosed ? u"(select y9 from x9)" : u"select y9 from x9";
    if (AsStatement(&part)) return u"delete from x9 where y9 = 1";
    if (AsField(&part)) return u"x9";
    return part.EmptiedText().empty() ? u"x9 + 1" : u"not x9 = 1 or y9 = 2";
  }
  static bool HasComment(std::u16string_view text) {
    return text.find(u"--") != text.npos || text.find(u"*/") != text.npos;
  }
  /// Now and then a new text has one. In MySQL "--1" is one, too, at the start of a line.
  std::u16string NewComment() {
    const std::u16string comment = u"new" + FromUtf8(std::to_string(changes_.size())) + u'.';
    if (!Chance(4)) return {};
    return Chance(2) || parser_.DbVendor == DbVMysql ? u" /* " + comment + u" */" : u" -- " + comment;
  }

  void Replace() {
    TLz_Node* const part = AnyPart();
    if (!part) return;
    const Place place = places_[part];
    const std::u16string comment = NewComment(), text = NewTextFor(*part) + comment;
    if (!TryChange({place, text}, part->AsText() + u" => " + text)) return;
    Set(*part, text);
    const bool takesComments = !comment.empty() || AsStatement(part);  // those behind it
    gone_.push_back({place.first, takesComments ? EndOf(place.second) : place.second});
  }

  /// The part gets its own text.
  void Rewrite() {
    TLz_Node* const part = AnyPart();
    if (!part || !IsUnchanged(places_[part].first) || !IsUnchanged(places_[part].second)) return;
    const std::u16string text = TLzGetTextVisitor().GetText(*part);
    log_ += "the same again: " + ToUtf8(text) + '\n';
    Set(*part, text);
  }

  void Rename() {
    const auto [first, last] = places_[statement_];
    const int place = first + random_() % (last - first + 1);
    TSourceToken& token = TokenAt(place);
    const bool isName = (token.ObjectKind == lokField || token.ObjectKind == lokTable) && IsUnchanged(place);
    if (isName && TryChange({{place, place}, u"z9"}, std::u16string(token.GetText()) + u" => z9")) token.SetText(u"z9");
  }

  /// Or a comment takes the place of the part.
  void Remove() {
    TLz_Node* const part = AnyPart();
    const std::optional<Change> change = part ? RemovalOf(*part) : std::nullopt;
    if (!change) return;
    const auto [first, last] = places_[part];
    const std::u16string old = part->AsText();
    const bool isItem = change->text.empty();
    const bool leadsLine = isItem && StartsLine(TokenAt(change->place.first));  // the comment of its comma is doubled
    const bool isComment = Chance(2) && !HasComment(old) && !leadsLine;
    linesStay_ = false;
    if (!TryChange(*change, (isComment ? u"commented out: " : u"gone: ") + old)) return;
    Set(*part, isComment ? u"/* " + old + u" */" : u" ");
    if (AsStatement(part)) thinned_.insert(part->ParentStatement());
    if (isItem) places_.erase(part);
    gone_.push_back({BeginningOf(first), EndOf(last)});
  }
  /// An item goes with its comma. Another part may go where something else could stand.
  std::optional<Change> RemovalOf(TLz_Node& part) {
    const Place place = places_[&part];
    if (AsStatement(&part)) {
      if (!HasSibling(part)) return {};
      return {{place, NewTextFor(part)}};
    }
    const TLzFieldList& items = part.ParentStatement()->GetFields();
    if (std::ranges::count(items, &part)) {
      const auto isOther = [&](const TLzField* item) { return item != &part && places_.contains(item); };
      const auto isFree = [&](const TSourceToken* t) { return t && Separates(*t) && IsUnchanged(t->PosInList); };
      const TSourceToken* const before = TokenAt(place.first).NextSolidToken(-1);
      const TSourceToken* const next = TokenAt(place.second).NextSolidToken(1);
      const bool isWhole = !next || !IsAnyOf(next->GetText(), {u"asc", u"desc"});
      if (!isWhole || std::ranges::none_of(items, isOther)) return {};
      if (isFree(before)) return {{{before->PosInList, place.second}, u""}};
      return {{{place.first, isFree(next) ? next->PosInList : place.second}, u""}};
    }
    const bool isInItem = std::ranges::any_of(NodesOf(*statement_), [&](TLz_Node* node) {
      const auto item = AsField(node) ? places_.find(node) : places_.end();
      return item != places_.end() && Holds(item->second, place.first) && Holds(item->second, place.second);
    });
    if (part.EmptiedText().empty() || isInItem) return {};
    return {{place, u"exists (select y9 from x9)"}};
  }
  /// Of the statements in a body one may go, and nothing else goes with it. DB2 needs `begin end` there.
  bool HasSibling(TLz_Node& statement) const {
    const TCustomSqlStatement* const parent = statement.ParentStatement();
    if (!parent) return true;
    const auto isCommand = [](const TLz_Node* node) { return node && !IsQuery(node); };
    return isCommand(&statement) && isCommand(parent) && parser_.DbVendor != DbVDB2 && !thinned_.contains(parent) &&
           std::ranges::count_if(parent->ChildNodes(), isCommand) > 1;
  }

  void AddItem() {
    TLzFieldList& items = statement_->GetFields();
    if (!items.Count()) return;
    const int at = random_() % items.Count();
    const auto beside = places_.find(items.Items(at));
    if (beside == places_.end()) return;
    const int last = beside->second.second;
    const std::u16string old = items.Items(at)->AsText(), text = old + NewComment();
    if (HasComment(old)) return;  // it would be there twice
    if (!TryChange({{last + 1, last}, u", " + text}, u"new: " + text)) return;
    auto* added = statement_->Make<TLzField>();
    added->SetAsText(text);
    items.Insert(at + 1, added);
  }

  void MoveItem() {
    TLzFieldList& items = statement_->GetFields();
    if (!items.Count()) return;
    const int from = random_() % items.Count(), to = random_() % items.Count();
    TLzField* const moved = items.Items(from);
    items.Delete(from);
    items.Insert(to, moved);
    log_ += "moved to " + std::to_string(to) + ": " + ToUtf8(moved->AsText()) + '\n';
  }

  /// In the list that docs/editing.md names for the statement around this one.
  void EditBody() {
    TCustomSqlStatement* const parent = statement_->ParentStatement();
    TCustomSqlStatement& s = parent ? *parent : *statement_;
    const auto node = [&] { return s.Make<TLz_Node>(); };
    const auto statement = [&] { return s.Make<TCustomSqlStatement>(parser_.DbVendor); };
    if (auto* body = dynamic_cast<TMssqlCreateProcedure*>(&s)) EditBody(body->Raw().Statements, node);
    if (auto* body = dynamic_cast<TMssqlCreateTrigger*>(&s)) EditBody(body->Raw().Body, node);
    if (auto* body = dynamic_cast<TMssqlBlock*>(&s)) EditBody(body->Raw().Statements, node);
    if (auto* body = dynamic_cast<TLzPlsql_StmtWithBody*>(&s)) EditBody(body->StatementNodes(), node);
    if (auto* body = dynamic_cast<TMySQLStoredProgram*>(&s)) EditBody(&body->BodyStatements, statement);
    if (auto* body = dynamic_cast<TDb2CreateProcedure*>(&s)) EditBody(&body->BodyStatements, statement);
    if (auto* body = dynamic_cast<TDb2DynamicCompoundStatement*>(&s)) EditBody(&body->BodyStatements, statement);
  }
  /// A new statement, or one that moves. It stands as its neighbours do, and no other line changes.
  template <class List, class Make>
  void EditBody(List* body, const Make& make) {
    using Node = std::remove_pointer_t<decltype(make())>;
    if (!body || !body->Count()) return;
    std::vector<Node*> items;
    for (const TLzItem item : *body) items.push_back(item.as<Node>());
    const std::optional<std::u16string> indent = IndentOf({items.begin(), items.end()});
    Node* statement = items.size() > 1 && Chance(2) ? AnyOf(items) : nullptr;
    std::erase(items, statement);
    const size_t at = random_() % (items.size() + 1);
    const std::optional<Place> beside = PlaceOf(items[at ? at - 1 : 0]);
    if (!beside) return;
    const int place = at ? beside->second + 1 : beside->first;
    const std::u16string text = statement ? statement->AsText() : u"delete from x9 where y9 = 1" + NewComment();
    const std::u16string before = TokenAt(beside->second).IsTerminator() ? u"" : u"; ";
    const std::u16string byHand = before + text + (text.ends_with(u';') ? u"" : u"\n;");
    const bool isFixed = !IsReadAsMssql(parser_.DbVendor) && ToLowerCase(text).starts_with(u"declare");
    if (isFixed || !TryChange({{place, place - 1}, byHand}, (statement ? u"moved: " : u"new: ") + text)) return;

    linesStay_ = linesStay_ && !statement;
    TTntStringList lines = SortedLines();
    if (!statement) {
      statement = make();
      statement->SetAsText(text);
      if (indent) lines.Add(*indent + text + u';');
    }
    items.insert(items.begin() + at, statement);
    body->Clear();
    for (Node* item : items) body->Add(item);
    EXPECT_TRUE(!linesStay_ || !indent || HasComment(text) || lines == SortedLines())
        << log_ << ToUtf8(parser_.EditedText());
  }
  /// Of an item of a body.
  std::optional<Place> PlaceOf(TLz_Node* item) const {
    const auto* element = AsIf<_TMssqlStmt>(item);
    const auto known = places_.find(element ? element->Statement : item);
    return known == places_.end() ? std::nullopt : std::optional(known->second);
  }
  /// That of statements which stand one below the other.
  std::optional<std::u16string> IndentOf(const std::vector<TLz_Node*>& items) const {
    std::set<std::u16string> indents;
    for (TLz_Node* item : items) {
      const std::optional<Place> place = PlaceOf(item);
      if (!place) continue;
      const std::u16string_view gap = TokenAt(place->first - 1).GetText();
      const TSourceToken* const next = TokenAt(place->second).NextSolidToken(1);
      const bool isGone = items.size() == 1 && !IsUnchanged(place->first);  // there is a `null;` in its place
      if (gap.find(u'\n') == gap.npos || (next && !StartsLine(*next)) || isGone) return {};
      indents.emplace(gap.substr(gap.rfind(u'\n') + 1));
    }
    return indents.size() == 1 ? std::optional(*indents.begin()) : std::nullopt;
  }
  TTntStringList SortedLines() const {
    TTntStringList lines;
    lines.SetText(parser_.EditedText());
    lines.SetSorted(true);
    return lines;
  }

  void AddCondition() {
    const bool hasRows = std::ranges::any_of(statement_->GetTables(), [](const TLzTable* table) {
      return table->TableEffect == tetSelect || table->TableEffect == tetUpdate || table->TableEffect == tetDelete;
    });
    if (!hasRows || statement_->CurrentToken) return;
    log_ += "a condition in " + ToUtf8(statement_->AsText()) + '\n';
    auto* added = statement_->Make<TLzCustomExpression>();
    added->SetAsText(u"x9 = 7");
    TLzCustomExpression* const old = std::exchange(statement_->WhereClause, added);
    if (!old) return;
    statement_->WhereClause = statement_->Make<TLzCustomExpression>();
    statement_->WhereClause->OpType = Expr_AND;
    statement_->WhereClause->LeftOperand = old;
    statement_->WhereClause->RightOperand = added;
  }

  void AddClause() {
    auto* const query = dynamic_cast<TSelectSqlStatement*>(statement_);
    if (!query || query->ParentStatement()) return;
    int last = places_[query].second;
    while (TokenAt(last).IsTerminator()) last = TokenAt(last).NextSolidToken(-1)->PosInList;
    const auto isRight = [&](const std::u16string& text) { return TryChange({{last + 1, last}, text}, text); };
    SelectTexts& texts = query->ChangeTexts();
    if (Chance(2)) {
      if (isRight(u"order by 1")) texts.OrderByClauseText = u"1";
    } else if (IsReadAsMssql(parser_.DbVendor)) {
      if (isRight(u"option (recompile)")) texts.MssqlOptionClauseText = u"option (recompile)";
    } else if (isRight(u"for update")) {
      texts.ForUpdateClauseText = u"for update";
    }
  }

  // --- What has to come of them --------------------------------------------------------------------------------------

  int ErrorsIn(std::u16string_view sql, bool isStrict = false) const {
    TVorantisParser parser(parser_.DbVendor);
    if (isStrict) parser.Events().OnParserTokenError = nullptr;
    SetScript(parser, sql);
    return Trim(sql).empty() ? 0 : parser.Parse();
  }

  /// Each stands there once, unless it belongs to what has gone.
  void ExpectCommentsIn(std::u16string_view text) const {
    const auto countIn = [](std::u16string_view whole, std::u16string_view part) {
      int count = 0;
      for (size_t at = 0; (at = whole.find(part, at)) != whole.npos; at += part.size()) ++count;
      return count;
    };
    for (const TSourceToken& token : parser_.SourceTokenList) {
      const std::u16string_view comment = TrimRight(token.GetText());
      const bool isMeant = token.IsComment() && comment.size() > 3 && comment.find(u'\n') == comment.npos;
      if (!isMeant) continue;
      const int before = countIn(source_, comment), now = countIn(text, comment);
      const bool mayGo =
          before > 1 || std::ranges::any_of(gone_, [&](Place place) { return Holds(place, token.PosInList); });
      EXPECT_TRUE(now == before || (now < before && mayGo)) << ToUtf8(comment) << " stands there " << now << " times";
    }
  }

  /// Those that no edit has touched, with all that stands between them.
  void ExpectOtherStatementsIn(std::u16string_view text) const {
    for (size_t i = 0, next, at = 0; i < scriptPlaces_.size(); i = next + 1) {
      next = i;
      while (next < scriptPlaces_.size() && !changed_.contains(parser_.SqlStatements[next].get())) ++next;
      if (next == i) continue;
      std::u16string others;
      const int first = i ? scriptPlaces_[i].first : 0;
      for (int t = first; t <= scriptPlaces_[next - 1].second; ++t) others += TokenAt(t).GetText();
      at = text.find(others, at);
      EXPECT_TRUE(i ? at != text.npos : at == 0) << "changed, too: " << ToUtf8(others);
      if (at == text.npos) return;
      at += others.size();
    }
  }

  /// Where the comments begin that go with a part: behind the line of the word before it, unless its WHERE goes along.
  int BeginningOf(int first) const {
    const auto isWord = [](uint8_t kind) {
      return (kind >= tkNumber && kind <= tkIdentifier) || kind == tkBindVariable || kind == tkAtVariable;
    };
    const TSourceToken* before = TokenAt(first).NextSolidToken(-1);
    for (; before && IsAnyOf(before->GetText(), {u"(", u"not"}); before = before->NextSolidToken(-1)) {
      first = before->PosInList;
    }
    while (before && !isWord(before->TokenKind)) before = before->NextSolidToken(-1);
    if (!before) return 0;
    const TSourceToken& next = *before->NextSolidToken(1);
    const int lineEnd = LineEndBehind(before->PosInList);
    return lineEnd < first && Separates(next) ? lineEnd : std::min(next.PosInList, lineEnd);
  }
  /// And where they end: behind the ")", the separator or the terminator that may go along.
  int EndOf(int last) const {
    const TSourceToken* next = TokenAt(last).NextSolidToken(1);
    for (; next && next->TokenCode == ')'; next = next->NextSolidToken(1)) last = next->PosInList;
    const bool goesAlong = next && (Separates(*next) || next->IsTerminator() || next->GetText() == u"/");
    return LineEndBehind(goesAlong ? next->PosInList : last);
  }
  int LineEndBehind(int at) const {
    do ++at;
    while (at < parser_.SourceTokenList.Count() && TokenAt(at).TokenKind != tkLineBreak);
    return at;
  }

  TVorantisParser& parser_;
  std::mt19937& random_;
  const std::u16string source_ = parser_.EditedText();
  std::vector<Place> scriptPlaces_;                    // of the statements of the script
  std::unordered_map<const TLz_Node*, Place> places_;  // of nodes that the source has
  TCustomSqlStatement* statement_ = nullptr;           // of the last edit
  std::vector<Change> changes_;
  std::vector<Place> gone_;                       // with the comments that stand there
  std::set<const TCustomSqlStatement*> changed_;  // statements of the script
  std::set<const TCustomSqlStatement*> thinned_;  // they have lost one of those inside them
  bool linesStay_ = true;                         // until something moves or goes, maybe with its line
  std::string log_;
};

/// MDX has no model. The body of a compound trigger takes no edits.
inline bool TakesEdits(std::u16string_view sql, TDbVendor vendor) {
  const bool isSql = vendor != DbVMdx && sql.find(u'\0') == sql.npos;
  return isSql && ToLowerCase(sql).find(u"compound trigger") == sql.npos;
}

/// A few edits of a script without errors, several of them in the same statement.
inline void ExpectRightEdits(std::u16string_view sql, TDbVendor vendor, uint32_t seed) {
  if (!TakesEdits(sql, vendor)) return;
  std::mt19937 random(seed);
  const std::u16string script = Strewn(sql, vendor, random);
  SCOPED_TRACE(ToUtf8(script));
  TVorantisParser parser(vendor);
  SetScript(parser, script);
  if (parser.Parse()) return;
  RandomEdits edits(parser, random);
  for (int count = random() % 6; count >= 0; --count) edits.Edit();
  edits.ExpectRight();
}

}  // namespace vorantis

/*
 * What nodes share: their range of tokens, their place in a statement, and texts that replace
 * their own. The ends of a range are found by walking the node with a visitor, then kept. A node
 * with a place and its statement point at each other, so whichever goes first must clear the
 * other's pointer; a node that stays with its arena has no place and answers the arena's
 * statement.
 */
#include "core/node.h"

#include "core/composer.h"
#include "core/printer.h"
#include "core/text.h"
#include "core/xml.h"

namespace vorantis {

static_assert(TLzVisitedAbs<TLz_Node> && TLzVisitedAbs<TSourceToken>);
namespace {

/// The first solid token of a walk; nothing more is entered then.
class TLzStartTokenVisitor final : public TLzVisitorAbs {
 public:
  // Clearing Enabled stops further nodes, while the test of CurrentObject keeps the first token if
  // the node being entered still delivers more.
  void Visit(TSourceToken& token) override {
    if (CurrentObject || !token.IsSolid()) return;
    CurrentObject = &token;
    Enabled = false;
  }
};

class TLzEndTokenVisitor final : public TLzVisitorAbs {
 public:
  void Visit(TSourceToken& token) override {
    if (token.IsSolid()) CurrentObject = &token;
  }
};

/// The last token of a list, behind parts that have new texts.
class TLzLastReplacedVisitor final : public TLzVisitorAbs {
 public:
  explicit TLzLastReplacedVisitor(const TSourceToken& first) : last(&first) {}
  void Enter(TLz_Node& node) override { Take(node.KeptRange().second); }
  void Visit(TSourceToken& token) override { Take(&token); }
  const TSourceToken* last;

 private:
  // Tokens of new texts are in other lists and do not count. From a first token at 3, a kept range
  // ending at 9 and a visited token at 7 give 9.
  void Take(const TSourceToken* token) {
    if (token && token->OwnerList == last->OwnerList && token->PosInList > last->PosInList) last = token;
  }
};

class OwnedToken final : public TLzComponent {
 public:
  using TLzComponent::TLzComponent;
  TSourceToken Token;
};

}  // namespace

TLz_Node::~TLz_Node() {
  if (GetArena()) return;
  // The TLzStatementNode part is destroyed by now, and parentPlace would cast to it.
  if (!isStatement_) SetParentStatement(nullptr);  // a statement has left already
  nodeTokens_.Free(*this);
}

/// nullptr for a node that stays with the arena it lives in. A statement keeps its place itself: its extras may go
/// before it.
ParentPlace* TLz_Node::parentPlace(bool make) {
  if (isStatement_) return &static_cast<TLzStatementNode*>(this)->place_;
  // Without make, a node that has no extras gets nullptr, so that merely asking does not create
  // them.
  return !GetArena() && (make || extras()) ? &MakeExtras().parent : nullptr;
}

// Leaves the old statement before entering the new one; nullptr only leaves. The slot is emptied,
// not erased, because the siblings keep their indexes: the fifth entry has index 4 whatever
// happens to the others.
void TLz_Node::Join(TLzStatementNode* statement) {
  ParentPlace* place = parentPlace(statement != nullptr);
  if (!place || place->statement == statement) return;
  if (place->statement) {
    auto& siblings = place->statement->childNodes_;
    siblings[place->index] = nullptr;
    while (!siblings.empty() && !siblings.back()) siblings.pop_back();
  }
  place->statement = nullptr;
  if (!statement) return;
  statement->childNodes_.push_back(this);
  *place = {statement, static_cast<int32_t>(statement->childNodes_.size()) - 1};
}

TLzStatementNode* TLz_Node::parentStatement() const {
  // A statement has a place even in an arena, so it answers what stands there, nullptr included,
  // and not the arena's statement.
  if (const ParentPlace* place = const_cast<TLz_Node*>(this)->parentPlace(false)) return place->statement;
  return GetArena() ? GetArena()->Statement : nullptr;
}

TLzStatementNode::~TLzStatementNode() {
  SetParentStatement(nullptr);
  ClearChildNodes();
}

void TLzStatementNode::ClearChildNodes() {
  for (TLz_Node* child : childNodes_) {
    // The children may outlive this statement; with the pointer cleared, they do not reach into
    // its list when they leave. Join lets in only nodes with a place, so there is one here.
    if (child) child->parentPlace(true)->statement = nullptr;
  }
  childNodes_.clear();
}

void TLz_Node::parts(Parts& p) { p.tokens(*this); }

const std::u16string& TLz_Node::OverrideText() const {
  static const std::u16string kNone;
  return HasOverride() ? extras()->belongings->overrideText : kNone;
}

void TLz_Node::KeepReplaced(TSourceToken* last) {
  TSourceToken* const first = StartToken();
  const bool isRange =
      first && last && first->OwnerList && first->OwnerList == last->OwnerList && first->PosInList <= last->PosInList;
  // The first range stays: after one replacement, StartToken may already belong to a new text.
  if (isRange && !Replaced().first) MakeBelongings().replaced = {first, EndOfCode(last)};
}

TokenRange TLz_Node::RangeInSource() {
  const TSourceToken *const first = StartToken(), *const last = EndToken();
  // Ends in different lists mean that a part has a new text, so the last token in the list of the
  // first is searched for.
  if (!first || !last || first->OwnerList == last->OwnerList) return {first, EndOfCode(last)};
  TLzLastReplacedVisitor search(*first);
  Iterate(search);
  return {first, EndOfCode(search.last)};
}

bool TLz_Node::IsEmptied() const { return HasOverride() && Trim(OverrideText()).empty(); }

void TLz_Node::SetAsText(std::u16string_view text) {
  // An empty text is stored only over an earlier override; otherwise nothing is made for it.
  if (!text.empty() || HasOverride()) MakeBelongings().overrideText = text;
}

TSourceToken* TLz_Node::MakeToken(std::u16string_view text) {
  // The node owns the token through its wrapper, so the pointer is good as long as the node lives.
  TSourceToken& token = (new OwnedToken(this))->Token;
  token.InitSourceToken(text, tkNone, -1, -1);
  // A single ASCII sign is its own code: "(" gets 40, while "a" and longer texts stay tkNone.
  if (text.size() == 1 && text[0] < 0x80 && !IsWordChar(text[0])) token.TokenCode = static_cast<int16_t>(text[0]);
  return &token;
}

std::u16string TLz_Node::AsText() {
  Composer composer(Composer::kPlain);
  composer.compose(*this);
  return std::move(composer.text());
}
std::u16string TLz_Node::AsPrettyText() {
  return Printer() ? Printer()->PrettyText() : PrintedText([this](Parts& p) { p.child(this); });
}
std::u16string TLz_Node::AsXml() { return XmlParts().write(*this); }

void TLz_Node::FormatTokens() {
  // Each pass lays out everything again with a new Composer, until one reports no wrapping.
  for (bool again = true; again;) {
    Composer composer(Composer::kLayout);
    composer.compose(*this);
    again = composer.hasWrapped();
  }
}

void TLz_Node::Iterate(TLzVisitorAbs& visitor) { WalkParts(visitor).walk(*this); }

// Both ends count. They must have been found before, and the token must be from their list, as
// only positions are compared.
bool TLz_Node::RangeHolds(const TSourceToken& token) const {
  return token.PosInList >= startToken_->PosInList && token.PosInList <= endToken_->PosInList;
}

TSourceToken* TLz_Node::StartToken() {
  // If the walk finds no solid token, nullptr is not remembered as an answer: the next call walks
  // again.
  if (!startToken_) {
    TLzStartTokenVisitor first;
    Iterate(first);
    startToken_ = first.CurrentObject;
  }
  return startToken_;
}

TSourceToken* TLz_Node::EndToken() {
  // Asked anew each time and not stored in endToken_, so a terminator set or removed later takes
  // effect at once.
  TSourceToken* terminator = isStatement_ ? static_cast<TLzStatementNode*>(this)->TerminatorToken : nullptr;
  if (terminator) return terminator;
  if (!endToken_) {
    TLzEndTokenVisitor last;
    Iterate(last);
    endToken_ = last.CurrentObject;
  }
  return endToken_;
}

TSourceToken* TLzItem::SeparatorToken() const {
  return token() ? token()->SeparatorToken() : node() ? node()->SeparatorToken : nullptr;
}

TLzItem TLz_List::Items(int i) const {
  CheckIndex(i, Count());
  return items_[i];
}

void TLz_List::parts(Parts& p) { p.list(this); }

void TLzSimpleNode::parts(Parts& p) {
  // The range must be set beforehand: without it, StartToken would walk this node to find its
  // tokens and come back here.
  if (!HasRange()) return;
  const TSourceTokenList* list = StartToken()->OwnerList;
  if (!list || list != EndToken()->OwnerList) return;
  for (int i = StartToken()->PosInList; i <= EndToken()->PosInList; ++i) {
    // Of tokens 5 to 8 with a blank at 6, this reports 5, 7 and 8.
    if ((*list)[i]->IsSolid()) p.kw((*list)[i]);
  }
}

void TLzValue::parts(Parts& p) { p.kw(Token); }

TLzValue* CreateValueNode(Owner owner, TSourceToken* token) {
  TLzValue* value = owner.arena() ? owner.arena()->Make<TLzValue>(owner) : new TLzValue(owner);
  value->Token = token;
  if (token) value->Name = token->GetText();
  return value;
}

}  // namespace vorantis

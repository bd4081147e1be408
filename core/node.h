// The base of parse-tree nodes, and the lists that hold them.
#pragma once

#include <cassert>
#include <cstdint>
#include <string>
#include <string_view>

#include "core/lzbasevisitor.h"
#include "core/lzcomponent.h"
#include "core/refs.h"
#include "core/token.h"

namespace vorantis {

class Parts;
class TCustomPP;
class TCustomSqlStatement;
class TLzStatementNode;

/// Of a class that no analysis tells from others by its number.
inline constexpr uint16_t kNoNodeType = 0;

/// What an element of the XML holds.
enum XmlContent : uint8_t {
  xcParts,  ///< every token and node
  xcItems,  ///< nodes and the items of lists: the names of the elements say what keywords and punctuation would
  xcText,   ///< the plain text of its node
};

/// Base of every parse-tree node, expression and statement. A class names its parts once, in `parts`; text, printed
/// text, walk, first and last token, layout and XML all come from there.
class TLz_Node : public TLzComponent {
 public:
  /// Nodes refer to what stands in their arena; a class that owns more says so, and is destroyed with the arena.
  static constexpr bool kOwnsMemory = false;
  explicit TLz_Node(Owner owner = {}, uint16_t nodeType = kNoNodeType) : TLzComponent(owner), NodeType(nodeType) {}
  ~TLz_Node() override;

  /// The parts in source order, but for leftPart.
  virtual void parts(Parts& p);
  /// The part that comes first, when it can be a long chain of its own kind: a + b + c leans left.
  virtual TLz_Node* leftPart(const Parts&) const { return nullptr; }
  /// The node's element in XML, with its attributes. Without one it has the name of its class and its depth.
  virtual std::u16string XmlTag() const { return {}; }
  virtual XmlContent XmlHolds() const { return xcParts; }
  /// The element around the left part, if any.
  virtual std::u16string_view XmlLeftTag() const { return {}; }

  /// The override text, else the text composed from the parts.
  virtual std::u16string AsText();
  /// What the node's printer writes. A node without one is written as in the printed text of its statement.
  virtual std::u16string AsPrettyText();
  virtual std::u16string AsXml();
  /// Enter, every part, Leave. A failure inside ends the walk of this node only.
  virtual void Iterate(TLzVisitorAbs& visitor);
  /// Sets the gaps between the node's tokens.
  virtual void FormatTokens();
  /// The text that stands in place of the node from now on, whatever is set or changed in the node later.
  virtual void SetAsText(std::u16string_view text);
  /// What a caller who has emptied the node leaves where something has to stand: 1 = 1 for a condition.
  virtual std::u16string_view EmptiedText() const { return {}; }
  bool HasOverride() const { return extras() && extras()->belongings && !extras()->belongings->overrideText.empty(); }
  /// A caller has set a text of blanks, so that the node is gone.
  virtual bool IsEmptied() const;
  /// A token for a node that a caller builds or changes. It goes with this node.
  TSourceToken* MakeToken(std::u16string_view text);
  /// Makes the node's printer, when its class has one. It writes what is below the node, too.
  void CreatePP();

  TSourceToken* StartToken();
  TSourceToken* EndToken();
  void SetStartToken(TSourceToken* token) { startToken_ = token; }
  void SetEndToken(TSourceToken* token) { endToken_ = token; }
  bool HasRange() const { return startToken_ && endToken_; }
  /// Of a node that has a range, and a token of the same list.
  bool RangeHolds(const TSourceToken& token) const;

  /// Of a statement the enclosing one; of a table, field or expression the one that has analysed it; of any other
  /// node that a grammar made the one that was parsed.
  TCustomSqlStatement* ParentStatement() const;
  /// Enters the node among the child nodes of its new parent. Nodes of a parse stay with its statement.
  void SetParentStatement(TLzStatementNode* statement) {
    if (isStatement_ || !IsInArena()) Join(statement);
  }

  /// Keywords and punctuation that have no field, in source order.
  Refs<TSourceToken*>& GetNodeTokens() { return nodeTokens_; }
  const Refs<TSourceToken*>& NodeTokens() const { return nodeTokens_; }
  /// The i-th of them, nullptr when there are fewer.
  TSourceToken* NodeToken(int i) const { return i < nodeTokens_.Count() ? nodeTokens_[i] : nullptr; }
  void AddNodeToken(TSourceToken* token) {
    if (token) nodeTokens_.Add(*this, token);
  }
  template <class... Tokens>
  void AddNodeTokens(Tokens*... tokens) {
    (AddNodeToken(tokens), ...);
  }

  const std::u16string& OverrideText() const;
  /// The tokens that a new text stands in the place of.
  TokenRange Replaced() {
    const TokenRange kept = KeptRange();
    return kept.first || !HasOverride() ? kept : RangeInSource();
  }
  /// The same as far as KeepReplaced has noted it.
  TokenRange KeptRange() const {
    const ComponentBelongings* own = extras() ? extras()->belongings : nullptr;
    return own ? own->replaced : TokenRange();
  }
  TSourceToken* SemicolonToken() const { return extras() ? extras()->semicolonToken : nullptr; }
  void SetSemicolonToken(TSourceToken* token) {
    if (token || extras()) MakeExtras().semicolonToken = token;
  }
  TSourceToken* SecondSeparatorToken() const { return extras() ? extras()->secondSeparatorToken : nullptr; }
  void SetSecondSeparatorToken(TSourceToken* token) { MakeExtras().secondSeparatorToken = token; }
  /// The raw node that a model object was made from.
  TLz_Node* SourceNode() const { return extras() ? static_cast<TLz_Node*>(extras()->sourceNode) : nullptr; }
  void SetSourceNode(TLz_Node* node) { MakeExtras().sourceNode = node; }
  int Tag() const { return extras() ? extras()->tag : 0; }
  void SetTag(int tag) { MakeExtras().tag = tag; }
  uint8_t TopLevelOperator() const { return extras() ? extras()->topLevelOperator : 0; }
  void SetTopLevelOperator(uint8_t op) { MakeExtras().topLevelOperator = op; }
  uint8_t WalkMark() const { return extras() ? extras()->walkMark : 0; }
  void SetWalkMark(uint8_t mark) {
    if (mark || extras()) MakeExtras().walkMark = mark;
  }
  TCustomPP* Printer() const { return extras() ? extras()->printer : nullptr; }

  TSourceToken* SeparatorToken = nullptr;  ///< the "," or "." before the node when it is a later item of a list

 protected:
  /// For a node that gets the parts of a new text. The first call counts.
  void KeepReplaced(TSourceToken* last);
  TokenRange RangeInSource();
  /// A record that few nodes have, of a class with so many nodes that even a pointer to it counts (else see Rare). A
  /// class has one at most; reading gives an empty one until it is changed.
  template <class T>
  const T& SideRecord() const {
    static const T kNone{};
    const void* record = extras() && extras()->belongings ? extras()->belongings->sideRecord.get() : nullptr;
    return record ? *static_cast<const T*>(record) : kNone;
  }
  template <class T>
  T& ChangeSideRecord() {
    std::shared_ptr<void>& record = MakeBelongings().sideRecord;
    if (!record) record = std::make_shared<T>();
    return *static_cast<T*>(record.get());
  }

 private:
  friend class TLzStatementNode;
  void Join(TLzStatementNode* statement);
  ParentPlace* parentPlace(bool make);
  TLzStatementNode* parentStatement() const;
  TSourceToken* startToken_ = nullptr;
  TSourceToken* endToken_ = nullptr;
  Refs<TSourceToken*> nodeTokens_;

 public:                 // last, so that the small fields of descendants share their word
  uint16_t NodeType;     ///< decides how analyses read the node; grammar actions may overwrite it
  uint8_t DbVendor = 0;  ///< TDbVendor

 protected:
  bool isStatement_ = false;
};

/// What a node knows of its statement.
class TLzStatementNode : public TLz_Node {
 public:
  explicit TLzStatementNode(Owner owner = {}) : TLz_Node(owner) { isStatement_ = true; }
  ~TLzStatementNode() override;
  TSourceToken* TerminatorToken = nullptr;  ///< ";", "/" or the user's delimiter that ends it; its EndToken
  /// The nested statements, in the order in which they were adopted; entries that have left are nullptr.
  const std::vector<TLz_Node*>& ChildNodes() const { return childNodes_; }
  void ClearChildNodes();

 private:
  friend class TLz_Node;
  std::vector<TLz_Node*> childNodes_;
  ParentPlace place_;
};

/// The checked cast by which code reads general node slots.
template <class T>
T* As(TLz_Node* node) {
  assert(!node || dynamic_cast<T*>(node));
  return static_cast<T*>(node);
}
template <class T>
const T* As(const TLz_Node* node) {
  return As<T>(const_cast<TLz_Node*>(node));
}

/// Whether the node has the type of T, a class that declares a kNodeType of its own. False for nullptr.
template <class T>
bool Is(const TLz_Node* node) {
  return node && node->NodeType == T::kNodeType;
}
/// The node if it is a T, else nullptr.
template <class T>
T* AsIf(TLz_Node* node) {
  return Is<T>(node) ? As<T>(node) : nullptr;
}
template <class T>
const T* AsIf(const TLz_Node* node) {
  return AsIf<T>(const_cast<TLz_Node*>(node));
}

/// An item of a list: a node or a token.
class TLzItem {
 public:
  TLzItem() = default;
  TLzItem(TLz_Node* node) : at_(reinterpret_cast<uintptr_t>(node)) {}
  TLzItem(TSourceToken* token) : at_(token ? reinterpret_cast<uintptr_t>(token) | 1 : 0) {}
  explicit operator bool() const { return at_ != 0; }
  TLz_Node* node() const { return (at_ & 1) ? nullptr : reinterpret_cast<TLz_Node*>(at_); }
  TSourceToken* token() const { return (at_ & 1) ? reinterpret_cast<TSourceToken*>(at_ - 1) : nullptr; }
  template <class T>
  T* as() const {
    return As<T>(node());
  }
  TSourceToken* SeparatorToken() const;
  void SetSeparatorToken(TSourceToken* separator) {
    if (TLz_Node* n = node()) {
      n->SeparatorToken = separator;
    } else if (TSourceToken* t = token(); t && (separator || t->SeparatorToken())) {
      t->Links().SeparatorToken = separator;
    }
  }

 private:
  uintptr_t at_ = 0;
};

/// Nodes or tokens in order, not owned. Each later item carries the separator written before it.
class TLz_List : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 81;
  explicit TLz_List(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  ~TLz_List() override { items_.Free(*this); }
  void parts(Parts& p) override;

  int Count() const { return items_.Count(); }
  TLzItem Items(int i) const;  ///< throws std::out_of_range outside the list, as Insert and Delete do
  /// nullptr is no item: nothing is added.
  int Add(TLzItem item) {
    if (item) items_.Add(*this, item);
    return items_.Count() - 1;
  }
  void Insert(int i, TLzItem item) {
    if (item) items_.Insert(*this, i, item);
  }
  void Delete(int i) { items_.Delete(i); }
  void Clear() { items_.Clear(); }
  const TLzItem* begin() const { return items_.begin(); }
  const TLzItem* end() const { return items_.end(); }

  TSourceToken* DefaultSeparator = nullptr;  ///< written between items that have none

 private:
  Refs<TLzItem> items_;
};

/// The items of a list that may be missing: `for (TLzItem item : ItemsOf(list))`.
struct ItemsOf {
  explicit ItemsOf(const TLz_List* list) : list(list) {}
  const TLzItem* begin() const { return list ? list->begin() : nullptr; }
  const TLzItem* end() const { return list ? list->end() : nullptr; }
  const TLz_List* list;
};
inline int CountOf(const TLz_List* list) { return list ? list->Count() : 0; }

/// Known only by its first and last token: what lies between them is its text.
class TLzSimpleNode : public TLz_Node {
 public:
  explicit TLzSimpleNode(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;
};

/// One token as a node: an array bound, or a variable met while parsing.
class TLzValue : public TLz_Node {
 public:
  static constexpr bool kOwnsMemory = true;
  static constexpr uint16_t kNodeType = 72;
  explicit TLzValue(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* Token = nullptr;
  std::u16string Name;   ///< the token's text; survives the token
  std::u16string Value;  ///< what the handler of the variable answered
};
TLzValue* CreateValueNode(Owner owner, TSourceToken* token);

}  // namespace vorantis

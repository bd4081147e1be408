// Names of tables, columns and other objects.
#pragma once

#include "core/lzbasetype.h"
#include "core/node.h"
#include "core/text.h"
#include "nodes/rare.h"

namespace vorantis {

class TLz_Attr;
class TLz_DummyNode;

/// What few names have; made when first set.
struct NameExtras {
  TSourceToken* atToken = nullptr;  // name@link
  TLz_Attr* dbLink = nullptr;
  TSourceToken* trailingToken = nullptr;  // ASC or DESC behind a column name
  TLz_DummyNode* prefix = nullptr;
  const std::u16string *qualifierText = nullptr, *nameText = nullptr;  // of the table that it names
};

/// The parts of a name by their role, nullptr where it has none.
struct NameRoles {
  TSourceToken* Object = nullptr;  ///< of a column name: the column
  TSourceToken* Table = nullptr;   ///< only of a column name: table or alias
  TSourceToken* Schema = nullptr;
  TSourceToken* Database = nullptr;
  TSourceToken* Server = nullptr;
};

/// A name of one or more parts: a, a.b, a..b, OBJECT::s.t. Everything after the first part, dots included, are the
/// node's own tokens.
class TLz_Attr : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 2;
  explicit TLz_Attr(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  ~TLz_Attr() override { rare_.Free(*this); }
  void parts(Parts& p) override;
  /// With texts that a caller has set for the name and for what qualifies it. An empty one changes nothing, blanks
  /// remove the qualifier. A text that is more than a name stands for the whole.
  void PartsWith(Parts& p, const std::u16string& qualifier, const std::u16string& name);
  /// The same from now on wherever the name is written; both belong to an object in the same memory.
  void FollowTexts(const std::u16string& qualifier, const std::u16string& name);

  uint8_t ObjectKind = 0;
  bool IsFunctionName = false;
  uint8_t OwnerLocation = 0;               ///< given to AnalyzeName
  uint8_t AttributeCount = 0;              ///< parts behind the column: c.address.city has one
  TSourceToken* FirstPartToken = nullptr;  ///< a word, "*", "!" or a variable; nullptr when the name begins with a dot

  TSourceToken* DotToken() const { return NodeToken(0); }
  /// The last part; of a column with attributes the column.
  TSourceToken* GetNameToken() const {
    for (int i = TokensToName() - 1; i >= 0; --i) {
      if (!IsJoint(*NodeTokens()[i])) return NodeTokens()[i];
    }
    return FirstPartToken;
  }
  /// The text before the dot of that part, "" without one.
  std::u16string GetQualifierText() const;
  /// Read from the right; where two dots meet, a part is missing.
  NameRoles Roles(bool isColumn) const {
    const int rest = NodeTokens().Count();
    if (rest == 0) return {FirstPartToken};
    if (rest != 2 || NodeTokens()[0]->TokenCode != '.') return AllRoles(isColumn);
    TSourceToken* object = NodeTokens()[1];  // a.b
    return isColumn ? NameRoles{object, FirstPartToken} : NameRoles{object, nullptr, FirstPartToken};
  }
  void SetObjectKind(uint8_t kind);

  TSourceToken* AtToken() const { return rare_->atToken; }
  TLz_Attr* DbLink() const { return rare_->dbLink; }
  void SetDbLink(TSourceToken* at, TLz_Attr* link);
  TSourceToken* TrailingToken() const { return rare_->trailingToken; }
  void SetTrailingToken(TSourceToken* token);
  /// OPENDATASOURCE ('provider', 'connection') in the place of a server, as Token1 to Token6; to read.
  TLz_DummyNode* PrefixNode();

 private:
  static bool IsJoint(const TSourceToken& token) {
    return token.TokenCode == '.' || token.TokenCode == TC_DOUBLE_PERIOD || token.TokenCode == TC_DB2_ARROW ||
           IsDoubleColon(token.GetText());
  }
  /// How many own tokens there are without the attributes.
  int TokensToName() const { return NodeTokens().Count() - 2 * AttributeCount; }
  /// The last own token that parts the name from what qualifies it, -1 for a name alone.
  int LastDot() const;
  void tailParts(Parts& p);
  NameRoles AllRoles(bool isColumn) const;
  Rare<NameExtras> rare_;
};

/// A name among the tokens of another node, which take its new text.
class TLz_AttrOfTokens : public TLz_Attr {
 public:
  using TLz_Attr::TLz_Attr;
  void SetAsText(std::u16string_view text) override;
};

/// Names in order.
class TLz_AttrList : public TLz_List {
 public:
  explicit TLz_AttrList(Owner owner = {}) : TLz_List(owner) { NodeType = kNoNodeType; }
  TLz_Attr* Names(int i) const { return Items(i).as<TLz_Attr>(); }
  void SetObjectKind(uint8_t kind);
};

/// A list of the same names, which goes with the node. `names` may be nullptr.
TLz_AttrList* NameListOf(TLz_Node& whole, const TLz_List* names);

}  // namespace vorantis

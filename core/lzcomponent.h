// Who frees whom.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <typeinfo>
#include <vector>

#include "core/arena.h"

namespace vorantis {

class TCustomPP;
class TLzComponent;
class TLzStatementNode;
class TSourceToken;

/// Where a new object belongs: to a component that frees it, to the arena of a parse, or to the caller.
class Owner {
 public:
  Owner() = default;
  Owner(TLzComponent* component) : component_(component) {}
  Owner(Arena& arena) : arena_(&arena) {}
  TLzComponent* component() const { return component_; }
  Arena* arena() const { return arena_; }

 private:
  TLzComponent* component_ = nullptr;
  Arena* arena_ = nullptr;
};

/// Where a node stands among the child nodes of its statement.
struct ParentPlace {
  TLzStatementNode* statement = nullptr;
  int32_t index = -1;
};

/// The first and the last of some tokens.
using TokenRange = std::pair<const TSourceToken*, const TSourceToken*>;

/// What a component has to free.
struct ComponentBelongings {
  ~ComponentBelongings();

  std::vector<TLzComponent*> components;  // owned, in the order of their creation; left ones are nullptr
  std::u16string overrideText;
  TokenRange replaced;               // of a node whose parts are those of a new text
  std::shared_ptr<void> sideRecord;  // see TLz_Node::SideRecord
};

/// What few components have. Made when first set.
struct ComponentExtras {
  ComponentBelongings* belongings = nullptr;
  Arena* arena = nullptr;
  TLzComponent* owner = nullptr;
  int32_t indexInOwner = -1;
  TCustomPP* printer = nullptr;  // among the components
  TSourceToken* semicolonToken = nullptr;
  TSourceToken* secondSeparatorToken = nullptr;
  TLzComponent* sourceNode = nullptr;
  ParentPlace parent;
  int32_t tag = 0;
  uint8_t topLevelOperator = 0;
  uint8_t walkMark = 0;
};

/// The name of a class as it is written in the code.
std::u16string ClassNameOf(const std::type_info& type);

/// Base of nodes, parsers, lexers and printers. An object with an owner is freed by it.
class TLzComponent {
 public:
  explicit TLzComponent(Owner owner = {})
      : extras_(owner.arena() ? reinterpret_cast<uintptr_t>(owner.arena()) | kInArena : 0) {
    if (owner.component()) EnterOwner(*owner.component());
  }
  TLzComponent(const TLzComponent&) = delete;
  TLzComponent& operator=(const TLzComponent&) = delete;
  /// Frees the owned objects, last added first, then leaves its owner.
  virtual ~TLzComponent();

  TLzComponent* GetOwner() const { return extras() ? extras()->owner : nullptr; }
  virtual std::u16string ClassName() const { return ClassNameOf(typeid(*this)); }
  /// Statements that create or drop an object answer its name.
  virtual std::u16string ObjectName() const { return {}; }

  bool IsInArena() const { return extras_ & kInArena; }
  /// The arena that holds this object, nullptr for one made with new.
  Arena* GetArena() const {
    if (!(extras_ & kInArena)) return nullptr;
    return (extras_ & kMade) ? extras()->arena : reinterpret_cast<Arena*>(extras_ & ~kFlags);
  }

 protected:
  const ComponentExtras* extras() const {
    return (extras_ & kMade) ? reinterpret_cast<const ComponentExtras*>(extras_ & ~kFlags) : nullptr;
  }
  ComponentExtras* extras() { return const_cast<ComponentExtras*>(std::as_const(*this).extras()); }
  ComponentExtras& MakeExtras();
  ComponentBelongings& MakeBelongings();

 private:
  void EnterOwner(TLzComponent& owner);

  // The address of the extras, or, until they are made, of the arena.
  static constexpr uintptr_t kInArena = 1, kMade = 2, kFlags = kInArena | kMade;
  uintptr_t extras_;
};

}  // namespace vorantis

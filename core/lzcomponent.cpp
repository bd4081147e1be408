/*
 * Ownership of components, kept in extras that are made on first need. One word holds the arena's
 * address or that of the extras, and its two low bits tell which. An object made with new enters
 * its owner's list, and its destructor frees what it owns and takes it out of that list; an object
 * in an arena leaves its extras to the arena.
 */
#include "core/lzcomponent.h"

#include <cxxabi.h>

#include <cstdlib>
#include <cstring>

namespace vorantis {

void TLzComponent::EnterOwner(TLzComponent& owner) {
  auto& siblings = owner.MakeBelongings().components;
  ComponentExtras& mine = MakeExtras();
  mine.owner = &owner;
  mine.indexInOwner = static_cast<int32_t>(siblings.size());
  siblings.push_back(this);
}

TLzComponent::~TLzComponent() {
  if (extras_ & kInArena) return;  // the arena destroys the extras
  ComponentExtras* mine = extras();
  if (!mine) return;
  if (mine->owner) {
    auto& siblings = mine->owner->MakeBelongings().components;
    // Emptying the slot keeps every sibling's indexInOwner right. Of A, B, C, freeing B leaves A,
    // nullptr, C; freeing C then leaves A alone.
    siblings[mine->indexInOwner] = nullptr;
    while (!siblings.empty() && !siblings.back()) siblings.pop_back();
  }
  // Before the extras: the destructors of the children still reach this list through them.
  delete mine->belongings;
  delete mine;
}

ComponentBelongings::~ComponentBelongings() {
  while (!components.empty()) {
    TLzComponent* last = components.back();
    if (last) {
      delete last;  // leaves the list itself
    } else {
      components.pop_back();
    }
  }
}

ComponentExtras& TLzComponent::MakeExtras() {
  if (ComponentExtras* have = extras()) return *have;
  Arena* arena = GetArena();
  ComponentExtras* made = arena ? arena->Make<ComponentExtras>() : new ComponentExtras;
  made->arena = arena;
  extras_ = reinterpret_cast<uintptr_t>(made) | kMade | (arena ? kInArena : 0);
  return *made;
}

ComponentBelongings& TLzComponent::MakeBelongings() {
  ComponentExtras& mine = MakeExtras();
  if (!mine.belongings)
    mine.belongings = mine.arena ? mine.arena->Make<ComponentBelongings>() : new ComponentBelongings;
  return *mine.belongings;
}

std::u16string ClassNameOf(const std::type_info& type) {
  int status = 0;
  std::unique_ptr<char, void (*)(void*)> full(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), std::free);
  const char* name = status == 0 ? full.get() : type.name();
  if (const char* colon = std::strrchr(name, ':')) name = colon + 1;
  return std::u16string(name, name + std::strlen(name));
}

}  // namespace vorantis

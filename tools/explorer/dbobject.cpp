#include "tools/explorer/dbobject.h"

#include <algorithm>
#include <utility>

#include "core/text.h"

namespace vorantis {
namespace {

/// How many dots stand between a name of this kind and the object that it holds.
int LevelOf(const TSourceToken& name) {
  return name.ObjectKind == lokServer ? 3 : name.ObjectKind == lokDatabase ? 2 : name.ObjectKind == lokSchema ? 1 : 0;
}

}  // namespace

int TLzDBObjectList::Add(TLzDBObject* object) {
  items_.push_back(object);
  return Count() - 1;
}

void TLzDBObjectList::SetItem(int i, TLzDBObject* object) {
  TLzDBObject* old = std::exchange(items_.at(i), object);
  if (ownsObjects_ && old != object) delete old;
}

void TLzDBObjectList::Remove(int i) {
  SetItem(i, nullptr);
  items_.erase(items_.begin() + i);
}

void TLzDBObjectList::Clear() {
  while (Count()) Remove(Count() - 1);
}

TLzDBObject* TLzDBObjectList::Find(std::u16string_view name, TLzObjectKind kind, bool unquote) const {
  const auto bare = unquote ? UnquoteIdentifier : Trim;
  const auto found = std::ranges::find_if(items_, [&](const TLzDBObject* object) {
    return object->ObjectKind == kind && object->NameToken &&
           SameTextIgnoreCase(bare(object->NameToken->GetText()), bare(name));
  });
  return found == items_.end() ? nullptr : *found;
}

std::u16string TLzDBObject::GetName() const { return NameToken ? std::u16string(NameToken->GetText()) : NameText; }

std::u16string TLzDBObject::GetQualifier() const {
  if (!NameToken) return QualifierText;
  std::u16string text;
  for (const TSourceToken *part = NameToken, *owner; (owner = part->OwnerToken()); part = owner) {
    text.insert(0, std::max(1, LevelOf(*owner) - LevelOf(*part)), u'.').insert(0, owner->GetText());
  }
  if (!text.empty()) text.pop_back();
  return text;
}

std::u16string TLzDBObject::GetFullName() const {
  const std::u16string qualifier = GetQualifier();
  return qualifier.empty() ? GetName() : qualifier + u'.' + GetName();
}

}  // namespace vorantis

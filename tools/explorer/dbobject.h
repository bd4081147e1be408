// The database objects that a script names.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/node.h"

namespace vorantis {

class TLzDBObject;

/// Objects in order. The list frees them only when it is told to.
class TLzDBObjectList : public TLz_Node {
 public:
  explicit TLzDBObjectList(bool ownsObjects = false) : ownsObjects_(ownsObjects) {}
  ~TLzDBObjectList() override { Clear(); }

  int Count() const { return static_cast<int>(items_.size()); }
  TLzDBObject* Items(int i) const { return items_.at(i); }
  auto begin() const { return items_.begin(); }
  auto end() const { return items_.end(); }

  int Add(TLzDBObject* object);
  void SetItem(int i, TLzDBObject* object);
  void Remove(int i);
  void Clear();

  /// The first object of the kind with this name, whatever its case; with `unquote` [emp] and emp are one name.
  TLzDBObject* Find(std::u16string_view name, TLzObjectKind kind, bool unquote) const;

 private:
  std::vector<TLzDBObject*> items_;
  bool ownsObjects_;
};

/// A server, database, schema, table, view, index, function, trigger, sequence or package, or a column of a table.
class TLzDBObject : public TLz_Node {
 public:
  static constexpr bool kOwnsMemory = true;
  explicit TLzDBObject(Owner owner = {}) : TLz_Node(owner) {}

  std::u16string GetName() const;
  /// What stands before the name: srv.db.dbo of srv.db.dbo.emp, "db." of db..emp.
  std::u16string GetQualifier() const;
  std::u16string GetFullName() const;

  uint8_t ObjectKind = lokUnknown;         ///< TLzObjectKind
  TSourceToken* NameToken = nullptr;       ///< that has first named the object
  std::u16string QualifierText, NameText;  ///< of an object without a token
  TSourceTokenList Occurrences;            ///< in the order in which they were found
  TLzDBObjectList Children;  ///< databases of a server, schemas of a database, objects of a schema, columns of a table
  bool Duplicate = false;    ///< an earlier object of a sorted list has the same full name
};

}  // namespace vorantis

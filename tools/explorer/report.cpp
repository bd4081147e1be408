// The explorer's tree as sorted lists, and those as text.
#include <algorithm>

#include "core/text.h"
#include "tools/lzdbobjects.h"

namespace vorantis {
namespace {

/// The lists in the order of the report.
constexpr struct {
  TLzObjectKind kind;
  TLzDBObjectList TLzScriptExplorer::*list;
  std::u16string_view heading;
} kLists[] = {
    {lokTable, &TLzScriptExplorer::Tables, u"Tables:"},
    {lokServer, &TLzScriptExplorer::Servers, u"server:"},
    {lokDatabase, &TLzScriptExplorer::Databases, u"database:"},
    {lokSchema, &TLzScriptExplorer::Schemas, u"schema:"},
    {lokFunction, &TLzScriptExplorer::Functions, u"Functions:"},
    {lokIndex, &TLzScriptExplorer::Indexes, u"index:"},
    {lokView, &TLzScriptExplorer::Views, u"view:"},
    {lokTrigger, &TLzScriptExplorer::Triggers, u"Triggers:"},
    {lokSequence, &TLzScriptExplorer::Sequences, u"Sequences:"},
    {lokPackage, &TLzScriptExplorer::Packages, u"Packages:"},
};

/// By qualifier and name; of objects that are alike in both the first stays. The qualifier of a column is only the
/// name or alias by which its table was called, and does not count.
void SortObjectList(TLzDBObjectList& list) {
  struct Entry {
    std::u16string qualifier, name;
    TLzDBObject* object;
  };
  const auto before = [](const Entry& a, const Entry& b) {
    const int order = CompareTextIgnoreCase(a.qualifier, b.qualifier);
    return (order ? order : CompareTextIgnoreCase(a.name, b.name)) < 0;
  };
  std::vector<Entry> entries;
  for (TLzDBObject* object : list) {
    entries.push_back({object->ObjectKind == lokField ? u"" : object->GetQualifier(), object->GetName(), object});
  }
  std::ranges::stable_sort(entries, before);
  list.Clear();
  for (size_t i = 0; i < entries.size(); ++i) {
    TLzDBObject* object = entries[i].object;
    if (i > 0 && !before(entries[i - 1], entries[i])) object->Duplicate = true;
    if (!object->Duplicate) list.Add(object);
  }
}

}  // namespace

void TLzScriptExplorer::CollectObjects() {
  for (const auto& row : kLists) (this->*row.list).Clear();
  Collect(ObjectTree);
  for (const auto& row : kLists) SortObjectList(this->*row.list);
  for (TLzDBObject* table : Tables) SortObjectList(table->Children);
}

void TLzScriptExplorer::Collect(const TLzDBObjectList& objects) {
  for (TLzDBObject* object : objects) {
    for (const auto& row : kLists) {
      if (row.kind == object->ObjectKind && !IsDefault(*object)) (this->*row.list).Add(object);
    }
    if (object->ObjectKind != lokTable) Collect(object->Children);
  }
}

std::u16string TLzScriptExplorer::GetReport() const {
  std::u16string report;
  const auto addLine = [&](std::u16string_view line) { (report += line) += LineBreak; };
  for (const auto& [kind, list, heading] : kLists) {
    if (kind != lokTable && !(this->*list).Count()) continue;
    addLine(heading);
    for (const TLzDBObject* object : this->*list) addLine(object->GetFullName());
    if (kind != lokTable) continue;
    if (!Tables.Count()) addLine(u"");
    addLine(u"Fields:");
    for (const TLzDBObject* table : Tables) {
      const std::u16string qualifier = table->GetFullName() + u'.';
      for (const TLzDBObject* field : table->Children) addLine(qualifier + field->GetName());
    }
  }
  return report;
}

}  // namespace vorantis

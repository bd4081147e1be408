// Which servers, databases, schemas, tables and columns a script touches, and where.
//
//   parser.Parse();
//   TLzScriptExplorer explorer;
//   explorer.SqlStatements = &parser.SqlStatements;
//   explorer.Explore();  // ObjectTree, XmlText
//   explorer.CollectObjects();
//   std::cout << ToUtf8(explorer.GetReport());
#pragma once

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "driver/sqlstatement.h"
#include "tools/explorer/dbobject.h"

namespace vorantis {

/// Arranges the names of a parsed script in a tree. Its objects refer to the parser's tokens, so it has to go before
/// the parser reads again. It changes none of them.
class TLzScriptExplorer : public TLzComponent {
 public:
  explicit TLzScriptExplorer(Owner owner = {});

  /// Those of a parser. Entries that formatting has emptied are passed over.
  const std::vector<std::unique_ptr<TCustomSqlStatement>>* SqlStatements = nullptr;
  bool MakeXml = true;

  /// Adds what the statements name to ObjectTree, and writes XmlText. 0.
  int Explore();
  /// The servers. What a name leaves open is "defaultServer", "defaultDatabase" or "defaultSchema".
  TLzDBObjectList ObjectTree;
  std::u16string XmlText;
  TSourceToken* CurrentDatabaseToken = nullptr;  ///< of the last USE
  /// Whether the object is one of those three, which the script does not name.
  bool IsDefault(const TLzDBObject& object) const;

  /// Fills the lists below from the tree: sorted by qualifier and name, each name once. Columns are sorted, too.
  void CollectObjects();
  TLzDBObjectList Servers, Databases, Schemas, Tables, Indexes, Functions, Triggers, Views, Sequences, Packages;
  /// Those lists as text, a line for each name.
  std::u16string GetReport() const;

 private:
  /// Of an object in the tree. Names are told apart whatever their case.
  struct Place {
    const TLzDBObjectList* list;
    TLzObjectKind kind;
    std::u16string_view name, package;
    bool operator==(const Place& other) const;
  };
  struct HashOfPlace {
    size_t operator()(const Place& place) const;
  };

  void ExploreStatement(const TCustomSqlStatement& statement);
  TLzDBObject& AddServer(TSourceToken* name);
  TLzDBObject& AddDatabase(TSourceToken* name);
  TLzDBObject& AddSchema(TSourceToken* name);
  void AddObjects(const TokenRefs& names, TLzObjectKind kind);
  void AddTableFields(const TSourceToken& name, TLzDBObject& table);
  TLzDBObject& FindOrAddObject(TSourceToken* name, TLzDBObjectList& list, TLzObjectKind kind);
  void AddOccurrence(TLzDBObject& object, TSourceToken* token);

  std::u16string TreeXml() const;
  void AppendXml(std::u16string& xml, const TLzDBObject& object) const;
  void Collect(const TLzDBObjectList& objects);

  TSourceTokenList defaultNames_{true};
  TSourceToken *defaultServer_, *defaultDatabase_, *defaultSchema_;
  std::unordered_map<Place, TLzDBObject*, HashOfPlace> objects_;
  /// The tokens that are occurrences already, by their places in the script, or in the string, that they come from.
  std::unordered_map<const TSourceTokenList*, std::vector<bool>> recorded_;
};

}  // namespace vorantis

// Names that a query gives to tables and columns.
#pragma once

#include <vector>

#include "nodes/tokenspan.h"

namespace vorantis {

/// [AS] name, AS a.b, AS name (column, column), name (INDEX i). Its text is its source from the name on.
class TLz_AliasClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 5;
  explicit TLz_AliasClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override { PartsNamed(p, {}); }
  /// With a text that a caller has set for the name; an empty one changes nothing. Blanks remove the name and the
  /// columns that it names, but no hint behind it.
  void PartsNamed(Parts& p, const std::u16string& name);

  bool HasAs = false;
  TSourceToken* AsToken = nullptr;
  TSourceToken* AliasNameToken = nullptr;  ///< of a dotted alias the last part
  TLz_List* ColumnNameList = nullptr;      ///< tokens

  /// The name, with all parts of a dotted one.
  std::u16string GetAliasText();
  /// The same part by part, without the dots.
  std::vector<TSourceToken*> AliasNameParts();
  /// name (INDEX i, j): the word is its own token; the indexes.
  TSourceToken* IndexToken() const { return NodeToken(0); }
  std::vector<TSourceToken*> IndexColumnList();

 private:
  TokenSpan SourceOfName();
  TokenSpan Name(const TokenSpan& source) const;
  bool NamesColumns() const;
  bool HasColumnsOf(const TokenSpan& source) const;
};

/// An alias with the text that a caller has set for its name, if any. `clause` may be nullptr.
void AliasParts(Parts& p, TLz_AliasClause* clause, const std::u16string& name, bool hasAs = false);

}  // namespace vorantis

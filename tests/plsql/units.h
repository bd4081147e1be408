// PL/SQL to ask questions about.
#pragma once

#include "dialects/oracle/plsqlstatement.h"
#include "statements/concretepp.h"
#include "tests/support/properties.h"

namespace vorantis {

class Unit : public Script {
 public:
  explicit Unit(std::u16string_view sql) : Script(sql, DbVOracle) {}

  /// The nested statements of a class, outer ones first, in source order.
  template <class T>
  std::vector<T*> all() {
    std::vector<T*> found;
    Collect(get(), found);
    return found;
  }
  template <class T>
  T& first() {
    return *all<T>().at(0);
  }

 private:
  template <class T>
  static void Collect(TCustomSqlStatement& statement, std::vector<T*>& found) {
    if (auto* one = dynamic_cast<T*>(&statement)) found.push_back(one);
    for (TLz_Node* child : statement.ChildNodes()) {
      if (auto* nested = dynamic_cast<TCustomSqlStatement*>(child)) Collect(*nested, found);
    }
  }
};

/// With "\n" at the end of lines.
inline std::string Lines(std::u16string_view text) {
  return ToUtf8(ReplaceString(text, LineBreak, u"\n", rfReplaceAll));
}
inline std::string TextOf(TLz_Node* node) { return node ? Lines(node->AsText()) : "-"; }
inline std::string TextOf(const TSourceToken* token) { return token ? ToUtf8(token->GetText()) : "-"; }

}  // namespace vorantis

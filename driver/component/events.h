// The handlers that a caller can hang into parsing and analysis. One record serves a whole script.
#pragma once

#include <functional>
#include <string>

#include "core/lzbasetype.h"
#include "core/node.h"

namespace vorantis {

class TLzTable;
class TLzField;

struct TStatementEvents {
  // While the grammar reads.
  std::function<void(TLzComponent* sender, TSourceToken*& token, TDbVendor vendor)> OnParserToken;
  /// A token that the grammar rejects: the handler may change it (Handled), have tokens read again (BackUp) and the
  /// last shift undone (Restore).
  std::function<void(TLzComponent* sender, TSourceToken*& token, TDbVendor vendor, const std::u16string& expected,
                     bool& handled, int& backUp, bool& restore)>
      OnParserTokenError;
  std::function<void(TLzComponent* sender, std::u16string_view name, std::u16string& value)> OnBindVariable;
  std::function<void(TLzComponent* sender, std::u16string_view name, std::u16string& value)> OnVariableFound;

  // While a statement is analysed. A handler may change its nodes, but neither parse it nor give it another text.
  std::function<void(TCustomSqlStatement* sender, TCustomSqlStatement* statement, TLzField* field)> OnStatementField;
  /// What the statement does to the table, and which one an alias stands for, may not be known yet.
  std::function<void(TCustomSqlStatement* sender, TCustomSqlStatement* statement, TLzTable* table)> OnStatementTable;
  /// A table name; node holds it: a TLzTable or a TLz_Attr.
  std::function<void(TLz_Node* node, TSourceToken* token, TCustomSqlStatement* statement)> OnTableToken;
  /// A column that is bound to a table. All columns, those of ALTER TABLE too, are tokens with the ObjectKind lokField.
  std::function<void(TLz_Node* node, TSourceToken* token, TCustomSqlStatement* statement)> OnField;
  std::function<void(TCustomSqlStatement* sender, TSourceToken* token, TCustomSqlStatement* statement)> OnDatabaseToken;
  /// Does the table have the column? Asked while an unqualified column is bound.
  std::function<bool(TCustomSqlStatement* statement, TLzTable* table, std::u16string_view column)> OnCheckColumnInTable;
};

}  // namespace vorantis

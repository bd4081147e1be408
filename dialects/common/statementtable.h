// How a dialect writes its record: its scanner, its parsers, and a row for each class of statements.
#pragma once

#include "driver/parserfactory.h"
#include "statements/basepp.h"

namespace vorantis {

template <class T>
std::unique_ptr<TLzCustomLexer> NewLexer() {
  return std::make_unique<T>();
}

/// A parser that serves several vendors is told which.
template <class T, class... Vendor>
std::unique_ptr<TLzCustomParser> NewParser([[maybe_unused]] Vendor... vendor) {
  if constexpr (std::is_constructible_v<T, Vendor...>) {
    return std::make_unique<T>(vendor...);
  } else {
    return std::make_unique<T>();
  }
}

/// A class that only bodies hold, for the elements of this type.
template <class T>
constexpr StatementRow NestedRow(uint16_t nodeType) {
  const auto nest = [](TCustomSqlStatement& parent) -> TCustomSqlStatement* { return parent.Make<T>(parent.Vendor()); };
  return {scUnknownSqlStatement, nodeType, nullptr, nest, CreatePrinter<PrinterOf<T>>};
}

/// A class that commands name; with a node type bodies hold it, too.
template <class T>
constexpr StatementRow Row(StatementClass made, uint16_t nodeType = kNoNodeType) {
  StatementRow row = NestedRow<T>(nodeType);
  row.Class = made;
  row.New = [](TDbVendor vendor) -> std::unique_ptr<TCustomSqlStatement> { return std::make_unique<T>(vendor); };
  return row;
}

/// The same for a class that serves several types of statement, such as CREATE and ALTER PROCEDURE.
template <class T>
constexpr StatementRow RowOfTypes(StatementClass made, uint16_t nodeType = kNoNodeType) {
  StatementRow row = Row<T>(made, nodeType);
  row.ServesSeveralTypes = true;
  return row;
}

}  // namespace vorantis

// What a dialect hands to the driver. A dialect is one folder and one row in dialects/dialects.cpp.
#pragma once

#include <memory>
#include <span>

#include "driver/lzdbcmds.h"
#include "driver/lzlexlib.h"
#include "driver/lzyacclib.h"
#include "driver/sqlstatement.h"

namespace vorantis {

class TCustomVorantisParser;
struct PhraseTable;
struct SqlCmdTable;

/// A statement class of a dialect; dialects/common/statementtable.h has the short ways to write one.
struct StatementRow {
  StatementClass Class;
  uint16_t NodeType;  ///< of the element that the grammar makes for it in a body; 0 when no body holds one
  std::unique_ptr<TCustomSqlStatement> (*New)(TDbVendor);     ///< for the splitter; nullptr when only bodies hold one
  TCustomSqlStatement* (*Nest)(TCustomSqlStatement& parent);  ///< inside a body
  TCustomPP* (*Printer)(TLz_Node&);                           ///< answers nullptr for a node of another class
  bool ServesSeveralTypes = false;  ///< it takes the type of its command; others set their own
};

/// Does the server reserve the word?
using ReservedWordTest = bool (*)(std::u16string_view word);

/// What a dialect does not need is nullptr.
struct TLzDialect {
  const SqlCmdTable* Commands = nullptr;
  const PhraseTable* Phrases = nullptr;
  std::span<const StatementRow> Statements = {};
  char16_t StatementDelimiter = u';';

  std::unique_ptr<TLzCustomLexer> (*CreateLexer)() = nullptr;
  /// Without it every keyword is reserved.
  ReservedWordTest IsReserved = nullptr;
  std::unique_ptr<TLzCustomParser> (*CreateParser)(TDbVendor vendor) = nullptr;
  std::unique_ptr<TLzCustomParser> (*CreatePlsqlParser)() = nullptr;

  /// The codes of tokens that can begin or end a statement, or anything around it. Plain names are never landmarks.
  const TokenCodes& (*LandmarkCodes)() = nullptr;
  /// Re-codes tokens by their neighbours, before the script is split.
  void (*BuildTokens)(TCustomVorantisParser& component, const TokenLandmarks& landmarks) = nullptr;
  /// Cuts the tokens into statements and hands each to the component.
  void (*Split)(TCustomVorantisParser& component) = nullptr;
  /// The statement that begins with the token; nullptr when none does.
  std::unique_ptr<TCustomSqlStatement> (*NewStatement)(const TSourceToken& first, TDbVendor vendor) = nullptr;
  /// The places of the tokens behind which a statement that has failed to parse seems to lack its ";".
  std::vector<int> (*FindMissingEnds)(const TCustomSqlStatement& statement) = nullptr;

  /// The printer of a node that is no statement of the table; nullptr when it has none.
  TCustomPP* (*CreateElementPrinter)(TLz_Node& node) = nullptr;
};

/// nullptr for a dialect of which only the name is known.
const TLzDialect* FindDialect(TDbVendor vendor);
/// A quoted name, or a word that the server does not reserve, whatever the scanner takes it for.
bool CanBeName(const TSourceToken& token);
bool CanBeName(const TSourceToken& token, ReservedWordTest isReserved);

/// SPOOL, PROMPT: would the word begin a line for a client program if it were the first of a script?
bool BeginsClientLine(const TSourceToken& word);

/// Makes the scanner and the parsers of a dialect, without an owner; nullptr for one that it does not have.
class TLzParserFactory : public TLzComponent {
 public:
  using TLzComponent::TLzComponent;
  static std::unique_ptr<TLzCustomLexer> CreateLexer(TDbVendor vendor);
  static std::unique_ptr<TLzCustomParser> CreateParser(TDbVendor vendor);
  static std::unique_ptr<TLzCustomParser> CreatePlsqlParser(TDbVendor vendor);
};

/// A statement for a command of this class and type. A class without a row keeps its text and has no model.
std::unique_ptr<TCustomSqlStatement> CreateStatement(StatementClass made, TSqlStatementType type, TDbVendor vendor);
/// The statement for an element of a body, in the memory of the parse; it has neither root nor parent yet. A
/// TUnknownSqlStatement for an element without a row.
TCustomSqlStatement* MakeNestedStatement(TCustomSqlStatement& parent, const TLz_Node& element);
/// The printer that the dialect has for the node, which owns it; nullptr when there is none.
TCustomPP* CreateDialectPrinter(const TLzDialect& dialect, TLz_Node& node);

}  // namespace vorantis

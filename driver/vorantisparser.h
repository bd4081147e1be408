// The component that callers use: it reads a script, cuts it into statements, parses them and writes them formatted.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/tntstringlist.h"
#include "driver/component/events.h"
#include "driver/component/syntaxerror.h"
#include "driver/runtime/landmarks.h"
#include "driver/sqlstatement.h"

namespace vorantis {

class TLzCustomLexer;
struct OutputText;
struct ScriptPart;
struct TLzDialect;

// clang-format off
/// What PrettyPrintTo writes. "keep layout": the lines of the source.
enum TOutputFormat : uint8_t {
  ofSql = 0,
  ofCsharp = 1, ofCsharpsbd = 2, ofvb = 3, ofvbsbd = 4, ofjava = 5, ofjavasbf = 6, ofvc = 7, ofpascal = 8, ofphp = 9,
  ofproc = 10, ofprocobol = 11,
  ofhtml = 12, ofhtml2 = 13,
  ofhtmlkeeplayout = 14, ofhtmlkeeplayout2 = 15, ofhtmlkeeplayoutmodifycase = 16, ofhtmlkeeplayout2modifycase = 17,
  oftxtmodifycase = 18,
  ofxml = 19, ofdbobject = 20,
  ofrtf = 21, ofrtfkeeplayout = 22, ofrtfkeeplayoutmodifycase = 23,
};
// clang-format on

/// A variable that is replaced in the script before it is read: &name, &&name.
class TSubstitutionVar {
 public:
  explicit TSubstitutionVar(std::u16string_view name) : name_(name) {}
  const std::u16string& GetName() const { return name_; }  ///< with its "&" or "&&", as first written
  const std::u16string& GetParam() const { return value_; }
  /// A variable that gets no value stays in the script as it is.
  void SetValue(std::u16string_view value) {
    value_ = value;
    hasValue_ = true;
  }
  bool HasValue() const { return hasValue_; }

 private:
  std::u16string name_, value_;
  bool hasValue_ = false;
};

class TSubstitutionVarList {
 public:
  int Count() const { return static_cast<int>(items_.size()); }
  TSubstitutionVar& Items(int i) { return items_.at(static_cast<size_t>(i)); }
  int Add(std::u16string_view name) {
    items_.emplace_back(name);
    return Count() - 1;
  }

 private:
  std::vector<TSubstitutionVar> items_;
};

/// Reads one dialect all its life. Tokens, statements and errors live until the next operation.
class TCustomVorantisParser : public TLzComponent {
 public:
  explicit TCustomVorantisParser(TDbVendor vendor, Owner owner = {});
  ~TCustomVorantisParser() override;

  // --- input ---------------------------------------------------------------------------------------------------------

  const TDbVendor DbVendor;
  /// The script; an item may hold line breaks. After a file has been read, its lines.
  TTntStringList& SqlText();
  std::u16string SqlFileName;                      ///< when not empty it is read instead, in every operation
  TTextCharset InputCharset = TTextCharset::Utf8;  ///< of the file that was read
  char16_t StatementDelimiter;                     ///< "/" Oracle, "$" MySQL, "@" DB2, else ";"
  uint8_t SubstitutionEnabled;                     ///< 1 for Oracle

  // --- operations ----------------------------------------------------------------------------------------------------

  /// Cuts the script into statements without parsing them. 0, or -1 with the error recorded.
  int GetRawSqlStatements();
  /// Cuts, parses and analyses. 0, else the number of errors; negative when nothing could be read.
  int Parse();
  int CheckSyntax() { return Parse(); }
  int GetAllParts() { return Parse(); }
  /// Tokens of a text as it stands: no substitution, no statements. 0, or -1 with the error recorded.
  int TokenizeText(std::u16string text);

  /// Parses and writes the script formatted to FormattedSqlText. The result of Parse, and errors of the formatting.
  int PrettyPrint() { return PrettyPrintTo(ofSql); }
  int PrettyPrintTo(int format);
  /// Code of a host language that builds the formatted script in a variable.
  std::u16string ToCsharp(std::u16string_view variableName);
  std::u16string ToCsharpSbd(std::u16string_view variableName);
  std::u16string ToVb(std::u16string_view variableName);
  std::u16string ToVbSbd(std::u16string_view variableName);
  std::u16string ToJava(std::u16string_view variableName);
  std::u16string ToJavaSbf(std::u16string_view variableName);
  std::u16string ToVc(std::u16string_view variableName);
  std::u16string ToPascal(std::u16string_view variableName);
  std::u16string ToPhp(std::u16string_view variableName);
  std::u16string ToProc();
  std::u16string ToProcobol();
  std::u16string ToRtf(int format);
  std::u16string ScriptXml();
  /// The script formatted, without line numbers, for a string of the script that is being formatted; its entries join
  /// that one's rule log. Empty when there are errors.
  std::u16string FormatForString();
  /// The same for a part of a script, with its errors.
  std::u16string FormatPart(const ScriptPart& part);

  uint8_t CheckSyntaxOnly = 0;      ///< formatting writes no SQL
  std::u16string OutputFileName;    ///< receives the formatted script, too
  TTntStringList FormattedSqlText;  ///< of the last PrettyPrint

  // --- results -------------------------------------------------------------------------------------------------------

  TSourceTokenList SourceTokenList{true};  ///< every token of the script, trivia too
  /// Formatting frees the statements and leaves their entries.
  std::vector<std::unique_ptr<TCustomSqlStatement>> SqlStatements;
  /// The statement that a token of SourceTokenList stands in; nullptr between statements.
  TCustomSqlStatement* StatementOf(const TSourceToken* token) const;
  /// The script with what callers have changed in its tokens and statements, and all else as it is written.
  std::u16string EditedText() const;

  TSyntaxErrorArray SyntaxErrors;
  int ErrorCount() const { return static_cast<int>(SyntaxErrors.size()); }
  std::u16string ErrorMessages() const;

  // --- events --------------------------------------------------------------------------------------------------------

  /// Each token before it joins the list.
  std::function<void(TLzComponent* sender, TSourceToken* token)> OnTokenlizerToken;
  /// Each statement that is found, with the indexes of its first and last token.
  std::function<void(TLzComponent* sender, TSqlStatementType type, int first, int last)> OnGetRawSqlStatement;
  /// Once for all variables of the script.
  std::function<void(TSubstitutionVarList& list)> OnSubstitutionVariable;
  /// The handlers that every statement gets. OnParserTokenError begins as DefaultParserTokenError.
  TStatementEvents& Events() { return events_; }
  /// Has a rejected keyword read again as a name.
  static void DefaultParserTokenError(TLzComponent* sender, TSourceToken*& token, TDbVendor vendor,
                                      const std::u16string& expected, bool& handled, int& backUp, bool& restore);

  // --- for the splitters of the dialects -----------------------------------------------------------------------------

  /// The tokens that can begin or end a statement, or anything around it.
  const TokenLandmarks& Landmarks() const { return landmarks_; }
  /// A statement over the tokens from first to last.
  void AddStatement(std::unique_ptr<TCustomSqlStatement> statement, int first, int last);
  /// The same for a stretch that begins with no statement, which is an error.
  void AddInvalidStatement(int first, int last);

  /// Has the statements use a parser of the same dialect that outlives them. Parsers are large. One whose handler asks
  /// for this is at work, and cannot be lent.
  void SetParser(TLzCustomParser* parser);
  void SetPlsqlParser(TLzCustomParser* parser);
  /// Statements that are kept make another one when they are parsed again.
  void DropParser();
  /// The parsers that the statements borrow, made on first use. Only Oracle has one for PL/SQL.
  TLzCustomParser* SqlParser();
  TLzCustomParser* PlsqlParser();

 private:
  /// Runs an operation; an exception becomes an error record and -1.
  int Guarded(const std::function<int()>& operation);
  void AddError(uint8_t kind, std::u16string_view hint, std::u16string_view tokenText, int line = 0, int column = 0);
  void Clear();
  bool Begin();
  /// A statement that holds no other one.
  void AddWhole(std::unique_ptr<TCustomSqlStatement> statement, int first, int last);
  void ParseStatement(TCustomSqlStatement& statement);
  TokenRange PlaceOf(TCustomSqlStatement& statement) const;
  /// Cuts the prepared script into statements. False when it could not be read.
  bool Read();
  bool Tokenize();

  // The script before it is cut into tokens.
  int PrepareInput();
  void AdjustLines();
  void Substitute();

  // The formatted script.
  int PrettyPrintTo(int format, std::u16string_view variableName);
  std::u16string TextOf(int format, std::u16string_view variableName);
  int Format(int format, const ScriptPart& part, OutputText& text);
  OutputText FormatStatements(const ScriptPart& part, bool marksTokens);
  void CheckOutput(std::u16string_view text);
  void SaveOutput(int format);

  const TLzDialect* dialect_;
  std::unique_ptr<TLzCustomLexer> lexer_;
  TLzCustomParser *parser_ = nullptr, *plsqlParser_ = nullptr;  // that statements use in place of own ones
  std::unique_ptr<TLzCustomParser> ownParser_, ownPlsqlParser_;
  TStatementEvents events_;
  std::shared_ptr<const std::u16string> text_;  // what the tokens refer to
  TokenLandmarks landmarks_;
  std::u16string_view unread_;  // from the U+0000 on that has ended the script before its end
  TTntStringList sqlText_;
  bool linesPending_ = false;  // sqlText_ takes the lines of a file when somebody asks for them
};

class TVorantisParser : public TCustomVorantisParser {
 public:
  using TCustomVorantisParser::TCustomVorantisParser;
};

}  // namespace vorantis

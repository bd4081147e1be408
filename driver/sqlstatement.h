// The base of every statement: its tokens, its parse, its model and its text.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <vector>

#include "core/node.h"
#include "driver/component/events.h"
#include "driver/component/syntaxerror.h"
#include "driver/model/samename.h"

namespace vorantis {

class TCustomVorantisParser;
class TLzCTE;
class TLzCustomExpression;
class TLzCustomParser;
class TLzFieldList;
class TLzTable;
class TLzTableList;
class TVorantisParser;

/// Tokens in source order, each once.
using TokenRefs = std::vector<TSourceToken*>;

using TLzValueList = std::vector<std::unique_ptr<TLzValue>>;

/// Found by InspectDBObjects: a name with all its tokens.
struct TLzInspectDBObj {
  uint8_t ObjectKind = 0;
  std::u16string Name;
  TokenRefs Tokens;
};

/// The root as the raw node that a class of statements reads; an empty one for a statement that is new, only cut, or
/// failed. Getters read through it, and so answer nullptr, "" or an empty list then.
template <class T>
const T& RawOf(const TLz_Node* root) {
  if constexpr (requires { T::kNodeType; }) {
    if (Is<T>(root)) return *As<T>(root);
  }
  static const T kNone;
  const T* raw = dynamic_cast<const T*>(root);  // a class that serves several node types
  return raw ? *raw : kNone;
}

/// A statement. `Parse` runs the grammar over its tokens, which gives the raw tree (RootNode), and `Analyze` builds the
/// model over that tree. All nodes of a parse live in the arena of the statement that was parsed, nested ones too.
class TCustomSqlStatement : public TLzStatementNode {
 public:
  static constexpr bool kOwnsMemory = true;
  explicit TCustomSqlStatement(TDbVendor vendor, Owner owner = {});
  ~TCustomSqlStatement() override;

  TDbVendor Vendor() const { return static_cast<TDbVendor>(DbVendor); }
  /// The tree has the shape that the SQL Server grammar gives it; generic scripts share that grammar.
  bool IsMssqlTree() const { return IsReadAsMssql(Vendor()); }

  TSqlStatementType SqlStatementType = sstUnknown;
  bool IsAnalyzed = false;                ///< the model stands
  TLz_Node* RootNode = nullptr;           ///< raw root of the parse
  TSourceTokenList SourceTokens;          ///< its stretch of the script; empty for one nested over a raw root
  TSourceToken* TrailingToken = nullptr;  ///< written and visited last (nested DB2 and MySQL statements)

  // --- parsing -------------------------------------------------------------------------------------------------------

  /// 0 on success, else the number of errors.
  int Parse();
  /// Parses unless told that RootNode stands, then analyses. 0 on success.
  virtual int DoParse(TCustomSqlStatement* parent, bool skipParse);
  virtual int ParseTokens();
  /// Builds the model from RootNode: 0 or -1. Overrides run the base first; Guarded turns exceptions into -1.
  virtual int Analyze(TCustomSqlStatement* parent);
  /// Empties what Analyze fills, so that a second analysis doubles nothing.
  virtual void ClearAnalysis();
  /// Forgets every reference into the nodes of the old parse, before they go.
  virtual void ReleaseParse();
  bool ParseFailed() const;
  /// It is analysed, or built by hand: of a class that can be, and with neither tokens nor a text.
  bool HasModel() const;
  /// Behind the columns of a table or an index stands what no grammar has read.
  bool HasUnreadOptions() const;
  /// Runs an analysis. An exception is an error of the top statement, gives -1 and leaves what was built so far.
  template <class F>
  int Guarded(F analysis) {
    try {
      return analysis();
    } catch (...) {
      RecordException();
      return -1;
    }
  }

  /// Makes a T in the memory of this parse, with this statement as parent.
  template <class T, class... Args>
  T* Make(Args&&... args) {
    Arena& arena = NodeArena();
    T* node = arena.Make<T>(std::forward<Args>(args)..., Owner(arena));
    if constexpr (requires { node->SetStatement(this); }) node->SetStatement(this);
    node->DbVendor = DbVendor;
    return node;
  }
  Arena& NodeArena() { return nodeArena_ ? *nodeArena_ : MakeNodeArena(); }
  /// What the parse and the analysis have not used, the next statement of the parser can have.
  void LeaveSpareMemory();

  // --- text ----------------------------------------------------------------------------------------------------------

  std::u16string AsText() override;
  /// Plain text until somebody makes its printer.
  std::u16string AsPrettyText() override { return Printer() ? TLz_Node::AsPrettyText() : AsText(); }
  std::u16string GetSqlText() { return AsText(); }
  void SetAsText(std::u16string_view text) override { SetSqlText(text); }
  /// A new text, to be parsed; what was parsed goes.
  void SetSqlText(std::u16string_view text);
  TSourceToken* LastSourceToken();
  bool IsEmptied() const override;
  const std::u16string& SqlText() const { return sqlText_; }
  /// Stores the text and changes nothing else.
  void AssignSqlText(std::u16string_view text) { sqlText_ = text; }
  std::u16string GetRawSqlText() const;
  /// The own tokens as they stand, without what trails.
  virtual std::u16string TokenText() const;
  virtual std::u16string TokenTextWithLeadingComments() const;
  std::u16string GetTextWithoutComments() const;
  /// The statement writes its own ";"; whoever lists statements writes that of all others.
  virtual bool WritesTerminator() const { return false; }

  /// The parts of the model. A statement without one names its own tokens.
  void parts(Parts& p) final;
  virtual void modelParts(Parts& p);
  void FormatTokens() override;

  /// nullptr for a statement that nobody has read: it is built by hand, or has got a new text.
  TSourceToken* GetFirstToken() const;
  TSourceToken* GetLastToken() const;

  // --- errors --------------------------------------------------------------------------------------------------------

  TCustomSqlStatement* GetTopStatement();
  /// The nearest block or subprogram of PL/SQL around the statement; nullptr when there is none.
  TCustomSqlStatement* FindEnclosingPlsqlBlock() const;
  void AddSyntaxError(uint8_t kind, std::u16string_view hint, std::u16string_view tokenText, int line, int column);
  /// With the token's text and place.
  void AddSyntaxError(uint8_t kind, std::u16string_view hint, const TSourceToken* token);
  /// Those that are not among the errors yet.
  void CopySyntaxErrors(const TCustomSqlStatement& other);
  const TSyntaxErrorArray& SyntaxErrors() const;
  int GetErrorCount() const { return static_cast<int>(SyntaxErrors().size()); }
  std::u16string ErrorText() const;

  // --- events --------------------------------------------------------------------------------------------------------

  /// The handlers, shared by all statements of a script until one of them changes its own.
  const TStatementEvents& Events() const { return *events_; }
  TStatementEvents& ChangeEvents();
  /// Handlers that outlive the statement.
  void ShareEvents(const TStatementEvents& events) { events_ = &events; }

  // --- model ---------------------------------------------------------------------------------------------------------

  /// The select list, SET list or column list; the tables (but for that of ALTER TABLE, CREATE INDEX and TRUNCATE, see
  /// GetTableTokens); columns bound to no table.
  TLzFieldList& GetFields();
  TLzTableList& GetTables() { return tables_ ? *tables_ : MakeTables(); }
  TLzFieldList& GetOrphanFields();
  TLzTable* TargetTable = nullptr;
  TLzCTE* WithClause = nullptr;
  TLzCustomExpression* WhereClause = nullptr;
  TSourceToken* CurrentToken = nullptr;  ///< WHERE CURRENT OF cursor
  TSourceToken* OfToken = nullptr;
  std::u16string WhereClauseText;  ///< stands in for the condition; blanks remove the clause
  std::u16string OptimizerHint;    ///< of a set operation its first query has it
  bool HasWhereClause();
  std::u16string GetWhereClauseText();
  std::u16string GetWhereClausePrettyText();

  /// Names by what they denote (TLzObjectKind): tables, views, indexes, functions, triggers, sequences, packages,
  /// schemas, databases, servers.
  const TokenRefs& ObjectTokens(TLzObjectKind kind) const;
  const TokenRefs& GetTableTokens() const { return ObjectTokens(lokTable); }
  const TokenRefs& GetViewTokens() const { return ObjectTokens(lokView); }
  const TokenRefs& GetIndexTokens() const { return ObjectTokens(lokIndex); }
  const TokenRefs& GetFunctionTokens() const { return ObjectTokens(lokFunction); }
  const TokenRefs& GetTriggerTokens() const { return ObjectTokens(lokTrigger); }
  const TokenRefs& GetSequenceTokens() const { return ObjectTokens(lokSequence); }
  const TokenRefs& GetPackageTokens() const { return ObjectTokens(lokPackage); }
  const TokenRefs& GetSchemaTokens() const { return ObjectTokens(lokSchema); }
  const TokenRefs& GetDatabaseTokens() const { return ObjectTokens(lokDatabase); }
  const TokenRefs& GetServerTokens() const { return ObjectTokens(lokServer); }
  /// Enters a name once, with its kind. False when it is there already.
  bool AddObjectToken(TSourceToken* token, TLzObjectKind kind);
  /// Lists the names of another statement, too.
  void AddObjectTokensOf(const TCustomSqlStatement& other);

  /// Gives a name a meaning in this statement and those nested in it: a variable or parameter, a label, or the schema
  /// and the package that the script is about.
  void DeclareName(std::u16string_view name, TLzObjectKind kind = lokLocalVariable);
  /// lokUnknown for a name that nothing around the statement declares.
  TLzObjectKind DeclaredKind(std::u16string_view name) const;

  /// Variables that the parser has met.
  TLzValueList BindVariables, SqlVariables;

  /// Tables, aliases, columns and functions, nested queries included, by kind.
  virtual const std::vector<TLzInspectDBObj>& InspectDBObjects();

  /// Borrows the parser of a component, which outlives the statement; without one the statement makes its own. Those
  /// in the memory of another statement use that of the other.
  void SetParser(TLzCustomParser* parser) { parser_ = parser; }
  /// The same for all parsers that the statement needs.
  virtual void BorrowParsers(TCustomVorantisParser& component);
  /// The other way round, for a script that is a part of the statement. Parsers are large, and learn.
  virtual void LendParsers(TCustomVorantisParser& component);
  TLzCustomParser* Parser();

 protected:
  /// Makes tokens of a text that a caller has set. 0, or less when it cannot be read.
  int ReadSqlText();
  /// Oracle: the hint behind the keyword becomes OptimizerHint.
  void ReadHint(TSourceToken* keyword);
  /// Whether modelParts can do without a root.
  virtual bool CanBeBuiltByHand() const { return false; }
  /// The parser whose grammar reads the statement's tokens.
  virtual TLzCustomParser* ParserOfTokens() { return Parser(); }
  /// Runs the grammar once over the tokens.
  virtual int RunGrammar(TLzCustomParser& parser);

 private:
  struct ObjectToken {
    TSourceToken* token;
    TLzObjectKind kind;
  };
  /// Lists for those who ask.
  struct Model {
    std::map<TLzObjectKind, TokenRefs> objectTokens;
    int listed = 0;  // of objectTokens_
    std::vector<TLzInspectDBObj> inspected;
    NameMap<TLzObjectKind> declared;
  };
  Model& model() const;
  /// The same tokens once more. No handler is shown again what it has seen.
  int ParseAgain();
  int TryNames(int result);
  std::vector<int> FindNames(TLzCustomParser& parser) const;
  Arena& MakeNodeArena();
  /// What a parse and its analysis have left goes: the next one finds a statement like a new one.
  void ForgetParse();
  bool ReadAsScript(TVorantisParser& scanner);
  /// Of the last parse; the next one goes on in the memory that it has left.
  void FreeNodes();
  TLzTableList& MakeTables();
  void RecordException();
  /// The errors of a parse are those of the statement that was parsed, even of a nested one.
  void AddOwnError(uint8_t kind, std::u16string_view hint, std::u16string_view tokenText, int line, int column);
  void ForgetObjectTokens();
  void tokenParts(Parts& p);
  bool SkipTrailingOptions();

  std::u16string sqlText_;
  std::optional<Arena> arena_;  // of a statement that was parsed itself
  Arena* nodeArena_ = nullptr;  // that one, or the one this statement lives in
  const TStatementEvents* events_;
  std::unique_ptr<TStatementEvents> ownEvents_;
  std::unique_ptr<TSyntaxErrorArray> errors_;
  size_t parseErrorCount_ = 0;
  Refs<ObjectToken> objectTokens_;  // in the arena
  mutable std::unique_ptr<Model> model_;
  TLzFieldList *fields_ = nullptr, *orphanFields_ = nullptr;  // in the arena
  TLzTableList* tables_ = nullptr;
  TLzCustomParser* parser_ = nullptr;
  std::unique_ptr<TLzCustomParser> ownParser_;
  std::unique_ptr<TVorantisParser> textParser_;  // owns the tokens of a text that a caller has set
};

/// The statement in whose memory the node lives; nullptr for one that lives by itself.
TCustomSqlStatement* HolderOf(const TLz_Node& node);

/// `level`: how many statements there are around it.
using StatementVisit = std::function<void(TCustomSqlStatement& statement, int level)>;

/// Visits every statement of a script, and behind each one those inside it. Whoever gives clauses a new text begins
/// with the inner statements: those that stood in the old one have no effect any more.
void ForEachStatement(const std::vector<std::unique_ptr<TCustomSqlStatement>>& script, const StatementVisit& visit);

}  // namespace vorantis

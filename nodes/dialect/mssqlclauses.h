// SQL Server: clauses that the shared statements hold, as its grammar builds them.
#pragma once

#include "core/node.h"
#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

/// Base of what the SQL Server grammar makes.
class _TMssqlElement : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 101;
  explicit _TMssqlElement(Owner owner = {}, uint16_t nodeType = kNodeType) : TLz_Node(owner, nodeType) {}
  /// Of a wrapped statement: makes the statement as one nested in parent, and analyses it. Other elements have none.
  virtual TCustomSqlStatement* AnalyzeNode(TCustomSqlStatement* /*parent*/) { return nullptr; }
};

// --- Queries -------------------------------------------------------------------------------------------------------

/// A table hint: NOLOCK, INDEX (i, ..), INDEX = i, INDEX i
class _TMssqlTableHintItem : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 154;
  explicit _TMssqlTableHintItem(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* HintToken = nullptr;
  TSourceToken* IndexToken = nullptr;
  TSourceToken* IndexLeftParen = nullptr;
  TLz_List* IndexList = nullptr;  ///< expressions
  TSourceToken* IndexRightParen = nullptr;
  TSourceToken* EqualsToken = nullptr;
  TSourceToken* IndexValueToken = nullptr;
};

/// What a list of hints holds.
enum TMssqlHintKind : uint8_t {
  hkItems = 1,  ///< _TMssqlTableHintItem
  hkArguments,  ///< expressions: t (NOLOCK) was read as a function call
};

/// The hints of a table, without the parentheses around them.
class _TMssqlTableHints : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 151;
  explicit _TMssqlTableHints(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t HintKind = hkItems;  ///< TMssqlHintKind
  TLz_List* HintList = nullptr;
};

/// RAW [('name')], AUTO, EXPLICIT, PATH [('name')], each with directives: , ROOT ('r'), TYPE
class _TMssqlForXmlClause : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 149;
  explicit _TMssqlForXmlClause(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* RawToken = nullptr;
  TSourceToken* AutoToken = nullptr;
  TSourceToken* ExplicitToken = nullptr;
  TSourceToken* PathToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TSourceToken* ElementNameToken = nullptr;
  TSourceToken* RightParen = nullptr;
  TLz_List* DirectiveList = nullptr;  ///< holders: Token1 to Token4; each has the comma before it, the first too
};

/// FOR BROWSE, FOR XML ..
class _TMssqlForClause : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 148;
  explicit _TMssqlForClause(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ForToken = nullptr;
  TSourceToken* BrowseToken = nullptr;
  TSourceToken* XmlToken = nullptr;
  _TMssqlForXmlClause* ForXmlClause = nullptr;
};

/// COMPUTE SUM(a), .. [BY b, ..]. COMPUTE and BY are its own tokens.
class TLz_MssqlCompute : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 93;
  explicit TLz_MssqlCompute(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_List* AggregateList = nullptr;  ///< holders: Token1 the function, Node1 the argument, own tokens "(" and ")"
  TLz_List* ByList = nullptr;         ///< expressions
};

/// All of the COMPUTE clauses of a query.
class TLz_MssqlComputeClause : public _TMssqlElement {
 public:
  explicit TLz_MssqlComputeClause(Owner owner = {}) : _TMssqlElement(owner) {}
  void parts(Parts& p) override;

  TLz_List* ComputeList = nullptr;  ///< of TLz_MssqlCompute
};

// --- INSERT, UPDATE, DELETE, MERGE ---------------------------------------------------------------------------------

/// inserted.a [AS b]
class _TMssqlOutputClauseSelectItem : public _TMssqlElement {
 public:
  explicit _TMssqlOutputClauseSelectItem(Owner owner = {}) : _TMssqlElement(owner) {}
  void parts(Parts& p) override;

  TLz_Node* Expression = nullptr;
  TLz_Node* AliasClause = nullptr;
};

/// [OUTPUT items INTO target [(columns)]] [OUTPUT items]
class TMssqlOutputClause : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 342;
  explicit TMssqlOutputClause(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* OutputIntoToken = nullptr;  ///< the OUTPUT that goes INTO a target
  TLz_List* OutputIntoList = nullptr;       ///< of _TMssqlOutputClauseSelectItem
  TSourceToken* IntoToken = nullptr;
  TLz_Attr* IntoTarget = nullptr;
  TSourceToken* IntoLeftParen = nullptr;
  TLz_List* IntoColumnList = nullptr;  ///< of TLz_Attr
  TSourceToken* IntoRightParen = nullptr;
  TSourceToken* OutputToken = nullptr;
  TLz_List* OutputList = nullptr;  ///< of _TMssqlOutputClauseSelectItem
};

/// WHEN [NOT] MATCHED [BY SOURCE] [AND condition] THEN action
class _TMssqlMergeMatchClause : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 132;
  explicit _TMssqlMergeMatchClause(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  bool DeleteAction = false;  ///< set by the analysis
  TSourceToken* WhenToken = nullptr;
  TSourceToken* NotToken = nullptr;
  TSourceToken* MatchedToken = nullptr;
  TSourceToken* ByToken = nullptr;
  TSourceToken* TargetToken = nullptr;
  TSourceToken* SourceToken = nullptr;
  TSourceToken* AndToken = nullptr;
  TLz_Node* Condition = nullptr;
  TSourceToken* ThenToken = nullptr;
  /// Of WHEN MATCHED. UPDATE SET items: Token1, Token2, Node5; DELETE: Token1
  TLz_DummyNode* MatchedAction = nullptr;
  /// Of WHEN NOT MATCHED. INSERT (columns) VALUES (values): Token1 to Token6, Node5 and Node6 the TLz_ResTarget items
  TLz_DummyNode* NotMatchedAction = nullptr;
  // The TLzField objects that the analysis makes of those items; they stand in for them in text and walk.
  TLz_List* UpdateSetFields = nullptr;
  TLz_List* InsertColumnFields = nullptr;
  TLz_List* InsertValueFields = nullptr;
};

/// An argument of EXECUTE: [@name =] value [OUTPUT]
class TLz_MssqlExecParam : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 96;
  explicit TLz_MssqlExecParam(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ParamNameToken = nullptr;
  TSourceToken* EqualsToken = nullptr;
  TLz_Node* ValueNode = nullptr;
  TSourceToken* OptionToken = nullptr;  ///< OUTPUT, OUT, DEFAULT
};

}  // namespace vorantis

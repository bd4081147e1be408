// What stands in a FROM list: tables and joins, as the grammars build them.
#pragma once

#include <type_traits>

#include "nodes/alias.h"
#include "nodes/holders.h"
#include "nodes/names.h"
#include "nodes/rare.h"

namespace vorantis {

/// What few tables of a FROM list have.
struct TableClauses {
  TLz_Node* SampleClause = nullptr;  ///< TLz_TableSample
  TLz_Node* PivotTable = nullptr;    ///< TLz_MssqlPivotTable or Oracle's TLz_PivotTable
  /// ONLY, OUTER or TABLE before a source in parentheses.
  TSourceToken* WrapperToken = nullptr;
  TSourceToken* OpenParenToken = nullptr;
  TSourceToken* CloseParenToken = nullptr;
  /// Parentheses around the whole item.
  TSourceToken* EnclosingOpenParen = nullptr;
  TSourceToken* EnclosingCloseParen = nullptr;
  int32_t InnerParenCount = 0;        ///< further pairs directly inside those
  TLz_List* ParenList = nullptr;      ///< MS Access: hints without WITH; DB2: columns behind an UPDATE or DELETE target
  TLz_List* IndexHintList = nullptr;  ///< MySQL: USE INDEX (a) ...
  TLz_Node* FlashbackClause = nullptr;    ///< Oracle: AS OF SCN n, VERSIONS BETWEEN ...
  TLz_Node* PxGranuleClause = nullptr;    ///< Oracle: PX_GRANULE (..)
  TLz_Node* XmlTableArguments = nullptr;  ///< Oracle: behind XMLTABLE, with their parentheses
  TLz_Node* PartitionClause = nullptr;    ///< Oracle: PARTITION BY (..)
};

/// A table of a FROM list or the target of INSERT, UPDATE, DELETE, MERGE, with all that is written around it.
class TLz_TableRef : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 324;
  explicit TLz_TableRef(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
  ~TLz_TableRef() override { clauses_.Free(*this); }

  bool HintsWithKeyword = true;  ///< WITH (hints), not just (hints)
  bool AliasAfterHints = false;
  /// By node type: 2 a name, 43 MERGE, 57 an expression, 65 a call, 312 VALUES rows, 320 a query, 337 a data change,
  /// 338 CONTAINSTABLE, 339 OPENROWSET, 340 OPENXML, 341 CHANGETABLE.
  TLz_Node* TableSource = nullptr;
  TLz_AliasClause* AliasClause = nullptr;
  TLz_List* TableHints = nullptr;     ///< SQL Server: of _TMssqlTableHintItem; WITH "(" ")" are own tokens of the item
  TLz_List* TargetColumns = nullptr;  ///< of an INSERT target; in parentheses (see Enclose)

  const TableClauses& Clauses() const { return *clauses_; }
  /// The word of TABLE (source), in Oracle also that of ONLY (source).
  TSourceToken* CollectionKeyword() const;
  bool TableWrapped() const { return CollectionKeyword() != nullptr; }
  /// DB2, MS Access: a list in parentheses follows that is neither the columns of an alias nor those of a plain target.
  bool ParenListFlag() const;
  /// SetClause(&TableClauses::PivotTable, pivot)
  template <class V>
  void SetClause(V TableClauses::*clause, std::type_identity_t<V> value) {
    if (value || clauses_) clauses_.Make(*this).*clause = value;
  }

 private:
  Rare<TableClauses> clauses_;
};

enum TLzQualKind : uint8_t { qkNone, qkUsing, qkOn };

/// ON condition; USING (columns). The keyword is its own token.
class TLz_JoinQual : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 78;
  explicit TLz_JoinQual(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t QualKind = qkNone;         ///< TLzQualKind
  TLz_List* UsingColumns = nullptr;  ///< tokens; in parentheses (see Enclose)
  TLz_Node* OnCondition = nullptr;
};

/// What joins two tables. The values are those of TLz_JoinExpr::JoinKind.
enum TLzRawJoinKind : uint8_t {
  jkCross,
  jkNatural,
  jkFull = 3,
  jkLeft,
  jkRight,
  jkFullOuter,
  jkLeftOuter,
  jkRightOuter,
  jkInner,  ///< [INNER] JOIN
  jkParenthesis,
  jkCrossApply,
  jkOuterApply,
};

/// left LEFT OUTER HASH JOIN right ON condition: all words between the operands are own tokens, in source order.
/// (join) alias: the parentheses are own tokens, the join is the left operand.
class TLz_JoinExpr : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 77;
  explicit TLz_JoinExpr(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  TLz_Node* leftPart(const Parts&) const override { return JoinKind == jkParenthesis ? nullptr : LeftOperand; }

  uint8_t JoinKind = jkCross;  ///< TLzRawJoinKind
  TLz_Node* LeftOperand = nullptr;
  TLz_Node* RightOperand = nullptr;
  TLz_JoinQual* JoinQual = nullptr;
  TLz_AliasClause* AliasClause = nullptr;  ///< of a join in parentheses

  TSourceToken* JoinHintToken() const;  ///< LOOP, HASH, MERGE, REMOTE
};

/// SQL Server: TABLESAMPLE [SYSTEM] (SampleNumber SampleUnit) [REPEATABLE (SeedNumber)]
/// DB2:        TABLESAMPLE BERNOULLI (SampleExpr) [REPEATABLE (SecondExpr)]
/// Oracle:     [PARTITION (SampleExpr)] [SAMPLE [BLOCK] (SecondExpr) [SEED (SeedExpr)]]
class TLz_TableSample : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 381;
  explicit TLz_TableSample(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
  void parts(Parts& p) override;

  TLz_Node* SampleExpr = nullptr;
  TLz_Node* SecondExpr = nullptr;
  TLz_Node* SeedExpr = nullptr;

  TSourceToken* MethodToken() { return Method(u"bernoulli"); }
  TSourceToken* SystemToken() { return Method(u"system"); }
  // Its own tokens.
  TSourceToken* SampleNumber() const { return NodeToken(0); }
  TSourceToken* SampleUnit() const { return NodeToken(1); }  ///< PERCENT, ROWS
  TSourceToken* SeedNumber() const { return NodeToken(2); }

 private:
  TSourceToken* Method(std::u16string_view word);
};

enum TLzChangeKind : uint8_t { chNone, chInsert, chUpdate, chDelete };

/// DB2: FINAL TABLE (INSERT ..)
class TLz_DataChangeTableRef : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 337;
  explicit TLz_DataChangeTableRef(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }

  uint8_t ChangeKind = chNone;                                       ///< TLzChangeKind
  TLz_Node* ChangeStatement = nullptr;                               ///< the raw statement
  TSourceToken* ChangeKindToken() { return SourceOf(*this).First; }  ///< FINAL, NEW, OLD
};

}  // namespace vorantis

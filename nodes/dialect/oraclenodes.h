// Oracle: arguments of the XML functions, PIVOT, LOG ERRORS, and the options of a sequence.
#pragma once

#include "nodes/alias.h"
#include "nodes/names.h"

namespace vorantis {

/// XMLQUERY ('xquery' [PASSING [BY VALUE] expression] RETURNING CONTENT). All words are its own tokens.
class TLz_XmlQueryParam : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 428;
  explicit TLz_XmlQueryParam(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* XQueryString() const { return NodeToken(0); }
  TSourceToken* ValueKeyword() const { return OwnTokenBehind(*this, u"by"); }
  TLz_Node* PassingExpr = nullptr;
  TSourceToken* ContentToken() const { return OwnTokenBehind(*this, u"returning"); }
};

/// XMLSERIALIZE (CONTENT expression [AS type] [ENCODING x] [VERSION x] [NO INDENT] [HIDE DEFAULTS]). The words behind
/// the type are its own tokens.
class TLz_XmlSerialize : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 429;
  explicit TLz_XmlSerialize(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* DocumentToken = nullptr;  ///< DOCUMENT, CONTENT
  TLz_Node* ValueExpr = nullptr;
  TSourceToken* AsToken = nullptr;
  TLz_Node* TargetType = nullptr;
  TSourceToken* EncodingValue() const { return OwnTokenBehind(*this, u"encoding"); }
  TSourceToken* VersionValue() const { return OwnTokenBehind(*this, u"version"); }
  TSourceToken* NoToken() const { return OwnToken(*this, u"no"); }
  TSourceToken* IndentToken() const { return OwnToken(*this, u"indent"); }
  TSourceToken* DefaultsModeToken() const { return OwnToken(*this, u"hide"); }
};

/// XMLELEMENT (name [, XMLATTRIBUTES (a AS x, ..)] [, content])
class TLz_XmlElement : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 430;
  explicit TLz_XmlElement(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* ElementName = nullptr;
  TSourceToken* NameComma = nullptr;  ///< before XMLATTRIBUTES
  TSourceToken* AttributesKeyword = nullptr;
  TLz_List* AttributeList = nullptr;  ///< of TLz_ResTarget; in parentheses (see Enclose)
  TSourceToken* ContentComma = nullptr;
  TLz_List* ContentList = nullptr;  ///< of TLz_ResTarget
  // The TLzFieldList that the analysis makes of each.
  TLz_Node* AttributeFields = nullptr;
  TLz_Node* ContentFields = nullptr;
};

/// XMLROOT (expression, VERSION x [, STANDALONE YES]). What stands behind the expression are its own tokens.
class TLz_XmlRoot : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 431;
  explicit TLz_XmlRoot(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* XmlExpr = nullptr;
  TSourceToken* VersionValue() const { return OwnTokenBehind(*this, u"version"); }
  TSourceToken* StandaloneValue() const { return OwnTokenBehind(*this, u"standalone"); }
};

/// Behind an INSERT, as its source has it: LOG ERRORS [INTO table] [('tag')] [REJECT LIMIT 10]
class TLz_LogErrorsClause : public TLzSimpleNode {
 public:
  using TLzSimpleNode::TLzSimpleNode;
  void parts(Parts& p) override;

  TLz_Attr* ErrorTable = nullptr;
};

enum TLzSequenceOptionKind : uint8_t {
  sqIncrementBy,
  sqStartWith,
  sqMaxValue,
  sqNoMaxValue,
  sqMinValue,
  sqNoMinValue,
  sqCycle,
  sqNoCycle,
  sqCache,
  sqNoCache,
  sqOrder,
  sqNoOrder,
};

/// An option of CREATE SEQUENCE: START WITH 5, NOCACHE .. The words are its own tokens.
class TLz_SequenceOption : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 480;
  explicit TLz_SequenceOption(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint8_t OptionKind = sqIncrementBy;  ///< TLzSequenceOptionKind
  TLz_Node* OptionValue = nullptr;
  TSourceToken* FirstKeyword() const { return NodeToken(0); }
  TSourceToken* SecondKeyword() const { return NodeToken(1); }  ///< BY, WITH
};

/// What stands behind PIVOT and UNPIVOT, as its source has it; text has its operands as they are now.
class TLz_PivotClause : public TLzSimpleNode {
 public:
  static constexpr uint16_t kNodeType = 491;
  explicit TLz_PivotClause(Owner owner = {}) : TLzSimpleNode(owner) { NodeType = kNodeType; }
  ~TLz_PivotClause() override {
    inSource_.Free(*this);
    ends_.Free(*this);
  }
  void parts(Parts& p) override;

  /// What it reads: the aggregates, columns and values or query of PIVOT, the columns behind the IN of UNPIVOT.
  TLz_List* Operands = nullptr;
  void SetOperands(TLz_List* operands);

 private:
  Refs<TLzItem> inSource_;    // the operands as they were parsed
  Refs<TSourceToken*> ends_;  // the first and the last token of each
};

/// PIVOT (SUM (v) FOR c IN (1, 2)) [alias], UNPIVOT (..) [alias]
class TLz_PivotTable : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 490;
  explicit TLz_PivotTable(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* PivotKeyword = nullptr;
  TLz_PivotClause* PivotClause = nullptr;
  TLz_AliasClause* AliasClause = nullptr;
};

}  // namespace vorantis

// Function calls.
#pragma once

#include "nodes/holders.h"
#include "nodes/names.h"

namespace vorantis {

/// What follows a call: OVER ([PARTITION BY a, b] [ORDER BY c] [ROWS 2 PRECEDING]). WITHIN GROUP (ORDER BY a) and
/// KEEP (DENSE_RANK FIRST ORDER BY a) have the same shape. The words before "(" are its own tokens.
class TLz_AnalyticFunction : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 7;
  explicit TLz_AnalyticFunction(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_AnalyticFunction* Before = nullptr;  ///< the WITHIN GROUP or KEEP that stands before OVER
  TSourceToken* LeftParenToken = nullptr;
  TSourceToken* PartitionToken = nullptr;  ///< of KEEP: DENSE_RANK
  TSourceToken* ByToken = nullptr;         ///< of KEEP: FIRST, LAST
  TLz_List* PartitionList = nullptr;
  TLz_DummyNode* OrderByClause = nullptr;  ///< own tokens ORDER BY, Node5 the TLz_SortGroupBy items
  TLz_Node* WindowFrame = nullptr;
  TSourceToken* RightParenToken = nullptr;
};

/// What the words in the parentheses of a call mean. The values are those of TLz_FuncCall::FuncKind.
enum TLzFuncKind : uint8_t {
  fkOrdinary,
  fkTrim,
  fkCast,
  fkConvert,
  fkExtract,
  fkTreat,
  fkXmlQuery,
  fkContains,
  fkFreetext,
  fkXmlSerialize,
  fkXmlElement,
  fkXmlRoot,
  fkTranslate,
  fkPercentileCont = 14,
  fkPercentileDisc,
  fkParse,
};

class TLz_CastArg;

/// name([DISTINCT] argument, argument [IGNORE NULLS]) [OVER (..)]. The words behind the arguments are its own tokens.
/// CAST(a AS int), PARSE(a AS int USING 'en') and the XML functions have one argument, CONVERT(char(9), d, 112) begins
/// with the type.
class TLz_FuncCall : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 65;
  explicit TLz_FuncCall(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  /// The last part of the name becomes a function, but for the trigger predicate UPDATE(column).
  void SetNameAttr(TLz_Attr* name);
  TLz_Attr* NameAttr() const { return name_; }
  std::u16string GetFunctionName() const;
  bool IsStar() const { return QuantifierToken && QuantifierToken->TokenCode == '*'; }
  TSourceToken* IgnoreToken() const;  ///< of IGNORE NULLS
  bool IsDistinct() const;
  bool IsAll() const;
  /// Whether TRIM names a side. MySQL tells which: 1 BOTH, 2 LEADING, 3 TRAILING.
  uint8_t HasTrimSpec() const;

  // The arguments of CAST, TREAT, PARSE and CONVERT by their role; nullptr in other calls.
  TLz_Node* CastOperand() const;
  TLz_Node* CastType() const;
  TLz_Node* ConvertType() const { return ArgumentOf(fkConvert, DbVendor == DbVMysql ? 1 : 0); }
  TLz_Node* ConvertExpr() const { return ArgumentOf(fkConvert, DbVendor == DbVMysql ? 0 : 1); }
  TLz_Node* ConvertStyle() const { return ArgumentOf(fkConvert, 2); }
  // CONVERT (int NOT NULL, a)
  TSourceToken* ConvertNotToken() const;
  TSourceToken* ConvertNullToken() const;

  uint8_t FuncKind = fkOrdinary;  ///< TLzFuncKind; tells how the arguments were read, and changes no text
  TSourceToken* LeftParenToken = nullptr;
  TSourceToken* QuantifierToken = nullptr;  ///< ALL, DISTINCT, "*", BOTH, LEADING, TRAILING
  TLz_List* Arguments = nullptr;            ///< expressions, datatypes, tokens; nullptr without any
  TLz_DummyNode* OrderByClause = nullptr;   ///< behind the arguments of XMLAGG; as that of an OVER
  TSourceToken* RightParenToken = nullptr;
  TLz_AnalyticFunction* OverClause = nullptr;

 private:
  void printedArguments(Parts& p);
  const TLz_CastArg* CastArg() const;
  TLz_Node* ArgumentOf(TLzFuncKind kind, int i) const;

  TLz_Attr* name_ = nullptr;
};

/// The argument of CAST, TREAT and PARSE: operand AS type [USING culture]. The words behind the type are own tokens.
class TLz_CastArg : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 67;
  explicit TLz_CastArg(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TLz_Node* Operand = nullptr;
  TSourceToken* AsToken = nullptr;
  TLz_Node* TargetType = nullptr;
};

/// The argument of GROUP_CONCAT: [DISTINCT] a, b [ORDER BY c [DESC]] [SEPARATOR ';']
class TLz_MySQLGroupConcat : public TLz_Node {
 public:
  explicit TLz_MySQLGroupConcat(Owner owner = {}) : TLz_Node(owner) {}
  void parts(Parts& p) override;

  TSourceToken* DistinctToken = nullptr;
  TLz_List* ArgumentList = nullptr;
  TSourceToken* OrderKeyword = nullptr;
  TSourceToken* ByKeyword = nullptr;
  TLz_List* OrderByList = nullptr;
  TSourceToken* DirectionToken = nullptr;
  TSourceToken* SeparatorKeyword = nullptr;
  TSourceToken* SeparatorValue = nullptr;
};

}  // namespace vorantis

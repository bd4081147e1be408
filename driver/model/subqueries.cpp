#include "driver/model/subqueries.h"

#include <algorithm>

#include "core/composer.h"
#include "core/quoting.h"
#include "core/text.h"
#include "driver/lzexpression.h"
#include "driver/model/clauses.h"
#include "driver/model/selectstatement.h"
#include "nodes/fromnodes.h"

namespace vorantis {
namespace {

bool HasParentheses(const TSelectSqlStatement& query) {
  if (query.HasModel()) return query.ParenthesisCount > 0 && query.PairsAroundWith() > 0;
  return query.Raw() ? query.Raw()->ParenCount > 0 : IsEnclosed(Trim(query.GetRawSqlText()), query.Vendor());
}

/// As the source has it there: RETURN SELECT .., VALUES (SELECT ..), whoever has the parentheses.
bool WasParsedWithout(const TSelectSqlStatement& query, const TLz_Node& around, const Composer& text) {
  if (!query.Raw() || query.Raw()->ParenCount) return false;
  if (text.isFirst()) return query.GetArena() && query.GetArena() == around.GetArena();
  const TSourceToken* start = query.Raw()->StartToken();
  return start && text.tokenBefore() && text.tokenBefore() == start->NextSolidToken(-1);
}

/// What a query has outside of its parentheses.
using Words = std::initializer_list<std::u16string_view>;
constexpr Words kOperators = {u"union", u"intersect", u"except", u"minus"};
constexpr Words kOwnClauses = {u"with", u"order", u"limit", u"fetch", u"for"};

/// Outside of parentheses and quotes.
bool HasWord(const std::vector<TextPiece>& pieces, Words words) {
  return std::ranges::any_of(pieces,
                             [&](const TextPiece& piece) { return !piece.depth && IsAnyOf(piece.text, words); });
}

/// SELECT .. or WITH .. without parentheses around it, (SELECT ..) UNION (SELECT ..)
bool IsBareQuery(std::u16string_view text, TDbVendor dialect) {
  const std::vector<TextPiece> pieces = PiecesOf(text, dialect);
  const auto first = std::ranges::find_if(pieces, [](const TextPiece& piece) { return piece.text != u"("; });
  if (first == pieces.end() || !IsAnyOf(first->text, {u"select", u"with"})) return false;
  return first == pieces.begin() || HasWord(pieces, kOperators) || HasWord(pieces, kOwnClauses);
}

/// FOR r IN (SELECT ..), but CREATE VIEW v AS SELECT ..
bool TakesParentheses(const TCustomSqlStatement& statement) {
  switch (statement.SqlStatementType) {
    case sstPlsql_AssignStmt:
    case sstPlsql_ReturnStmt:
    case sstPlsql_LoopStmt:
      return true;
    case sstCreateTable:  // AS (SELECT ..) DEFINITION ONLY
      return statement.Vendor() == DbVDB2;
    default:
      return false;
  }
}

/// It writes parentheses around the one part that it has.
bool Encloses(const TLz_Node& node) {
  if (const auto* expression = dynamic_cast<const TLzCustomExpression*>(&node)) {
    return expression->OpType == Expr_Parenthesis && CountOf(AsIf<TLz_List>(expression->LeftOperand)) < 2;
  }
  if (const auto* top = dynamic_cast<const TLzTopClause*>(&node)) return top->LeftParenToken;
  const auto* table = AsIf<TLzTable>(&node);
  return table && table->TableRef && table->TableRef->Clauses().OpenParenToken;
}

bool Intersects(const TSelectSqlStatement& query) {
  return query.SetOperator == soIntersect || query.SetOperator == soIntersectAll;
}

/// The source has the operand on this side of the operator without parentheses, and neither has become another one.
bool WasParsedAsOperand(const TSelectSqlStatement& whole, const TSelectSqlStatement& operand) {
  TLz_SelectStmt *outer = whole.Raw(), *inner = operand.Raw();
  if (!outer || !inner || inner->ParenCount || outer->SetOperator != whole.SetOperator ||
      inner->SetOperator != operand.SetOperator) {
    return false;
  }
  if (whole.RightStmt != &operand) return outer->SetOperatorToken == inner->EndToken()->NextSolidToken(1);
  const TSourceToken* before = outer->SetAllToken ? outer->SetAllToken : outer->SetOperatorToken;
  return before == inner->StartToken()->NextSolidToken(-1);
}

/// ORDER BY, LIMIT, FOR UPDATE and their like behind an operand would hold for the whole. SQL Server has no syntax for
/// others, nor has DB2 for FOR UPDATE and OPTIMIZE FOR. WITH (NOLOCK) belongs to a table in SQL Server.
bool HasOwnClauses(const TSelectSqlStatement& operand, bool wasParsedThere) {
  if (!operand.HasModel()) {
    const std::u16string text = operand.GetRawSqlText();
    const std::vector<TextPiece> pieces = PiecesOf(text, operand.Vendor());
    return operand.IsMssqlTree() ? !pieces.empty() && IsAnyOf(pieces[0].text, {u"with"}) : HasWord(pieces, kOwnClauses);
  }
  if (operand.IsMssqlTree()) return false;
  const SelectTexts& texts = operand.Texts();
  const TLz_SelectStmt* parsed = wasParsedThere ? operand.Raw() : nullptr;
  const auto has = [](bool clause, const std::u16string& text) { return text.empty() ? clause : !Trim(text).empty(); };
  return has(operand.OrderByList && !(parsed && parsed->OrderByClause), texts.OrderByClauseText) ||
         has(operand.LimitClause() && !parsed, texts.LimitClauseText) ||
         has(operand.FetchFirstClause() && !parsed, texts.FetchFirstClauseText) ||
         has(operand.SubqueryRestriction(), texts.SubqueryRestrictionClauseText) ||
         (operand.Vendor() != DbVDB2 && has(operand.ForUpdate && !parsed, texts.ForUpdateClauseText));
}

/// The text combines queries by another operator than this one.
bool HasOtherOperator(std::u16string_view text, TDbVendor dialect, int setOperator) {
  const std::vector<TextPiece> pieces = PiecesOf(text, dialect);
  for (size_t i = 0; i < pieces.size(); ++i) {
    const std::u16string_view word = pieces[i].text;
    if (pieces[i].depth || !IsAnyOf(word, kOperators)) continue;
    const TLzSetOperator found = IsAnyOf(word, {u"union"})       ? soUnion
                                 : IsAnyOf(word, {u"intersect"}) ? soIntersect
                                                                 : soExcept;
    const bool isAll = i + 1 < pieces.size() && IsAnyOf(pieces[i + 1].text, {u"all"});
    if (found + isAll != setOperator) return true;
  }
  return false;
}

/// The same for a query, outside of its parentheses.
bool HasOtherOperator(const TSelectSqlStatement& query, int setOperator) {
  for (const TSelectSqlStatement* part = &query; part && !HasParentheses(*part); part = part->LeftStmt) {
    if (!part->HasModel()) return HasOtherOperator(part->GetRawSqlText(), part->Vendor(), setOperator);
    if (part->SetOperator && part->SetOperator != setOperator) return true;
  }
  return false;
}

/// a UNION ALL (b UNION c), (a UNION b) INTERSECT c. Operators lean left, but some servers take INTERSECT first.
bool LosesOperand(const TSelectSqlStatement& whole, const TSelectSqlStatement& operand, TLz_Node* around) {
  const bool isRight = whole.RightStmt == &operand;
  if (!isRight && whole.LeftStmt != &operand) return false;
  const bool wasParsedThere = WasParsedAsOperand(whole, operand);
  if (HasOwnClauses(operand, wasParsedThere)) return true;
  if (wasParsedThere) return false;
  if (operand.WithClause) return true;
  if (!isRight && !Intersects(whole)) return false;
  // a UNION (b UNION c) is the same without, but a EXCEPT (b EXCEPT c) is not, nor a UNION (b UNION c) INTERSECT d.
  const auto* outer = AsIf<TSelectSqlStatement>(around);
  const bool isIntersected = outer && outer->LeftStmt == &whole && Intersects(*outer) && !HasParentheses(whole);
  const bool isAssociative = Intersects(whole) || (whole.SetOperator <= soUnionAll && !isIntersected);
  return HasOtherOperator(operand, isAssociative ? whole.SetOperator : uint8_t{soNone});
}

}  // namespace

bool IsEnclosed(std::u16string_view words, TDbVendor dialect) {
  if (!words.starts_with(u'(')) return false;
  const std::vector<TextPiece> pieces = PiecesOf(words, dialect);
  const auto closer = std::find_if(pieces.begin() + 1, pieces.end(), [](const auto& piece) { return !piece.depth; });
  return closer != pieces.end() &&
         (closer + 1 == pieces.end() || (closer + 2 == pieces.end() && closer[1].text == u";"));
}

std::u16string WithoutTerminator(std::u16string_view text, TDbVendor dialect) {
  std::u16string rest(text);
  if (text.find(u';') == text.npos) return rest;
  const std::vector<TextPiece> pieces = PiecesOf(text, dialect);
  if (pieces.empty() || pieces.back().text != u";") return rest;
  return rest.replace(pieces.back().text.data() - text.data(), 1, pieces.size() > 1 ? u"" : u" ");
}

std::u16string InParentheses(std::u16string_view text, TDbVendor dialect) {
  const std::u16string words = WithoutTerminator(Trim(text), dialect);
  return (u"(" + words) += EndsInLineComment(words, dialect) ? u"\n)" : u")";
}

std::u16string AsItem(std::u16string_view text, const TLz_Node& place) {
  const auto dialect = static_cast<TDbVendor>(place.DbVendor);
  return IsBareQuery(text, dialect) ? InParentheses(text, dialect) : WithoutTerminator(text, dialect);
}

bool LacksParentheses(const TCustomSqlStatement& statement, const Parts& p) {
  const auto* query = p.writesText() ? AsIf<TSelectSqlStatement>(&statement) : nullptr;  // which a Composer does
  TLz_Node* around = query ? p.around() : nullptr;
  if (!around || query->TrailingToken || HasParentheses(*query)) return false;  // CASE WHEN a = 1 THEN SELECT ..;
  if (const auto* operation = AsIf<TSelectSqlStatement>(around)) return LosesOperand(*operation, *query, p.around(2));
  const auto* outer = dynamic_cast<const TCustomSqlStatement*>(around);
  if (outer && !TakesParentheses(*outer)) return false;
  if (WasParsedWithout(*query, *around, static_cast<const Composer&>(p))) return false;
  const TLzCustomExpression* holder = AsExpression(around);  // most expressions have one for their query
  const TLz_Node* place = holder && holder->OpType == Expr_subquery ? p.around(2) : around;
  return !place || !Encloses(*place);
}

bool DoublesParentheses(const TLzCustomExpression& parenthesis) {
  TLz_Node* content = parenthesis.LeftOperand;
  if (const auto* list = AsIf<TLz_List>(content); list && list->Count() == 1) content = list->Items(0).node();
  if (content && content->HasOverride()) {
    const std::u16string_view text = Trim(content->OverrideText());
    const auto dialect = static_cast<TDbVendor>(parenthesis.DbVendor);
    return IsEnclosed(text, dialect) && IsBareQuery(text.substr(1), dialect);
  }
  if (const auto* value = AsExpression(content); value && value->OpType == Expr_subquery) content = value->LeftOperand;
  const auto* query = AsIf<TSelectSqlStatement>(content);
  if (!query || !HasParentheses(*query)) return false;
  const TSourceToken *open = parenthesis.LeftParenToken(), *start = query->Raw() ? query->Raw()->StartToken() : nullptr;
  return !open || !start || start->NextSolidToken(-1) != open;
}

}  // namespace vorantis

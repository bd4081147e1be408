#include "dialects/access_mdx/elements/spanlayout.h"

#include "core/lzfmtopt.h"
#include "dialects/common/neighbours.h"

namespace vorantis::mdx {
namespace {

bool IsOperator(const TSourceToken* token) {
  return IsOneOf(token, '+', '-', '*', '/', ':', '=', '<', '>') || token->TokenKind == tkOperator;
}

/// Most functions and properties are keywords. In a*CrossJoin(b, c) they keep to their signs as names do.
bool StaysTogether(const TSourceToken* before, const TSourceToken& token) {
  if (!before || before->PosInList + 1 != token.PosInList || before->TokenCode == ',') return false;
  return IsOperator(before) || IsOperator(&token) || IsOneOf(&token, '(', '}') || IsOneOf(before, '{') ||
         (IsOneOf(before, TC_MDX_KEY_NAME) && IsOneOf(&token, TC_MDX_KEY_NAME));
}

}  // namespace

/// Places the tokens before this one.
void SpanLayout::GoTo(const TSourceToken* token) {
  for (; next_ && next_ != token; next_ = next_->NextSolidToken(1)) {
    if (StaysTogether(Before(next_), *next_)) p_.glue();
    p_.kw(next_);
  }
}

/// False when there is no such token.
bool SpanLayout::Reach(const TSourceToken* token) {
  if (token) GoTo(token);
  return token;
}

void SpanLayout::Pass(TLz_Node& child) {
  p_.child(&child);
  next_ = child.EndToken()->NextSolidToken(1);
}

SpanLayout& SpanLayout::Line(TSourceToken* token, int indent, int breaks) {
  if (Reach(token)) p_.line(indent, breaks);
  return *this;
}

SpanLayout& SpanLayout::ClosingLine(TSourceToken* token, int breaks) {
  if (Reach(token)) p_.line(0, breaks).closingLine(GlobalFmtOpt.IndentSize);
  return *this;
}

SpanLayout& SpanLayout::Glue(TSourceToken* token) {
  if (Reach(token)) p_.glue();
  return *this;
}

SpanLayout& SpanLayout::Below(TLz_Node* child, int indent, int breaks) {
  if (Reach(child)) p_.line(indent, breaks), Pass(*child);
  return *this;
}

SpanLayout& SpanLayout::Stack(const TLz_List* items) {
  for (TLzItem item : ItemsOf(items)) Below(item.node(), GlobalFmtOpt.IndentSize);
  return *this;
}

SpanLayout& SpanLayout::Hang(TLz_Node* child) {
  if (Reach(child)) Pass(*child);
  return *this;
}

SpanLayout& SpanLayout::Flush(TLz_Node* child, int indent) {
  // The lines of the node have no column before its first token stands.
  if (child && child->HasRange() && child->StartToken() == start_) return Hang(child);
  if (Reach(child)) p_.flush(indent), Pass(*child);
  return *this;
}

}  // namespace vorantis::mdx

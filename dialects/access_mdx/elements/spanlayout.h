// How a node that knows only some of its tokens is laid out.
#pragma once

#include "core/parts.h"

namespace vorantis::mdx {

/// Goes through the tokens of a node. The node names places in source order; the tokens between them go on in their
/// line. What is missing is passed over.
class SpanLayout {
 public:
  SpanLayout(Parts& p, TLz_Node& node) : p_(p), start_(node.StartToken()), end_(node.EndToken()) {}

  /// The token starts a line, `indent` columns right of the node's start.
  SpanLayout& Line(TSourceToken* token, int indent = 0, int breaks = 1);
  /// The same for a token that closes indented lines. Comments before it stand with those.
  SpanLayout& ClosingLine(TSourceToken* token, int breaks = 1);
  /// No blank stands before the token.
  SpanLayout& Glue(TSourceToken* token);

  /// A child that starts a line.
  SpanLayout& Below(TLz_Node* child, int indent, int breaks = 1);
  /// Each item on an indented line.
  SpanLayout& Stack(const TLz_List* items);
  /// A child that goes on in the line. Its later lines start under its first character ..
  SpanLayout& Hang(TLz_Node* child);
  /// .. or where those of the node do.
  SpanLayout& Flush(TLz_Node* child, int indent = 0);

  void Rest() { GoTo(end_->NextSolidToken(1)); }

 private:
  void GoTo(const TSourceToken* token);
  bool Reach(const TSourceToken* token);
  bool Reach(TLz_Node* child) { return child && child->HasRange() && Reach(child->StartToken()); }
  void Pass(TLz_Node& child);

  Parts& p_;
  TSourceToken* const start_;
  TSourceToken* const end_;
  TSourceToken* next_ = start_;
};

}  // namespace vorantis::mdx

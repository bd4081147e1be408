// What DECLARE, the heads of routines and their calls have in common.
#pragma once

#include "core/parts.h"

namespace vorantis {

/// The columns that a declaration takes up to the end of its name.
using NameWidth = int (*)(TLz_Node* declaration);
int WidthOfFirstToken(TLz_Node* declaration);

/// Variables or parameters. Where each has a line of its own, their types stand in one column.
void DeclarationParts(Parts& p, TLz_List* declarations, ListStyle style, NameWidth widthOf = WidthOfFirstToken);
/// How printed text has them.
ListStyle PrintedDeclarations();
/// Parameters with their parentheses, if any. Unless text is laid out they start a line: those of a function with their
/// parenthesis, those of a procedure behind it.
void ParameterParts(Parts& p, TSourceToken* open, TLz_List* parameters, TSourceToken* close, bool isFunction,
                    NameWidth widthOf = WidthOfFirstToken);
/// [IN | OUT | INOUT] name type
class ModedParameter : public TLz_Node {
 public:
  /// The columns before the type.
  static int WidthOfHead(TLz_Node* parameter);

  TSourceToken* ModeToken = nullptr;
  TSourceToken* NameToken = nullptr;

 protected:
  using TLz_Node::TLz_Node;
  /// All that stands before the type.
  Parts& headParts(Parts& p) const;

 private:
  int widthOfMode() const { return ModeToken ? static_cast<int>(ModeToken->GetText().size()) + 1 : 0; }
};
/// Of items with a line for each: what follows their names starts in one column. nameOf gives nullptr for an item that
/// has no name.
void AlignNames(Parts& p, const TLz_List& items, ListStyle style, const TSourceToken* (*nameOf)(TLz_Node* item));

}  // namespace vorantis

// Control of flow in routines whose branches and loops close with END: those of DB2 and MySQL.
//
//   /// [label:] WHILE condition DO statements END WHILE [label]
//   flow::Label(p, raw.BeginLabel);
//   flow::Branch(p, raw.WhileToken, raw.Condition, raw.DoToken, BodyStatements);
//   flow::End(p, raw.EndKeywordToken, raw.ClosingWhileToken, raw.EndLabel);
#pragma once

#include "core/lzfmtopt.h"
#include "core/parts.h"
#include "driver/model/statementlist.h"

namespace vorantis::flow {

// --- Analysis --------------------------------------------------------------------------------------------------------

/// The analysed statement of parent over an element of its body, of the class that the dialect has for the element. The
/// element's ";" is its TrailingToken. nullptr without an element.
TCustomSqlStatement* Nest(TCustomSqlStatement& parent, TLz_Node* element);
/// The same for each of the elements, which may be missing. They join the body.
void NestAll(TCustomSqlStatement& parent, const TLz_List* elements, TLzStatementList& body);

// --- Parts -----------------------------------------------------------------------------------------------------------

/// What a routine, a branch or a handler does of which a caller has emptied the statements.
std::u16string_view NoAction(const Parts& p);

/// How the statements of a body stand.
struct BodyStyle {
  int indent = GlobalFmtOpt.IndentSize;  ///< from the start of the node that has the body
  bool isSpaced = false;                 ///< the layout heeds BlankLineBetweenStatements
  bool isBlock = true;                   ///< each statement ends in ";"
};

/// Each statement on a line of its own.
void Body(Parts& p, const TLzStatementList& body, BodyStyle style = {});
/// The same where the first statement stays on the line, and the others stand under it.
void HangingBody(Parts& p, const TLzStatementList& body);
/// The body of a branch or a loop, which needs a statement. One that a caller has emptied does nothing.
template <class F>
void Needed(Parts& p, F body) {
  const int start = p.mark();
  body();
  if (p.blankSince(start)) p.standIn(NoAction(p)).glue().kw(nullptr, u";");
}
inline void LoopBody(Parts& p, const TLzStatementList& body, BodyStyle style = {}) {
  Needed(p, [&] { Body(p, body, style); });
}
/// IF condition THEN body; likewise ELSEIF, WHEN, and WHILE condition DO.
void Branch(Parts& p, TSourceToken* word, TLz_Node* condition, TSourceToken* then, const TLzStatementList& body,
            BodyStyle style = {});
/// Nodes that are branches, each from the start of a line. The list may be missing.
void Branches(Parts& p, const TLz_List* branches, int indent = 0);
/// ELSE body, of an IF: it goes with an emptied body. That of a CASE is a LoopBody, for no value to lack a branch.
void Else(Parts& p, TSourceToken* word, const TLzStatementList& body);
/// UNTIL condition, behind the body of a REPEAT.
void Until(Parts& p, TSourceToken* word, TLz_Node* condition, BodyStyle style = {});
/// END [IF] [label]. Comments before it stand with the body.
void End(Parts& p, TSourceToken* end, TSourceToken* word, TSourceToken* label = nullptr, BodyStyle style = {});

enum class LabelPlace : bool { kInLine, kAbove };
/// The label of a statement, if it has one. Only the layout puts it above the statement.
void Label(Parts& p, TSourceToken* label, LabelPlace place = LabelPlace::kInLine);

}  // namespace vorantis::flow

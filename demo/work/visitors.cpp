/*
 * Walks parsed statements with visitors that change tokens, look for names or blank out
 * conditions. NameVisitor splits the list of names, remembers the column reference it is in and
 * compares at every token; a hit goes to the Match of the derived class. One of these classes
 * stops at the first hit, the other blanks the innermost condition on its stack.
 */
#include "demo/work/visitors.h"

#include "driver/model/whereclausevisitor.h"
#include "nodes/names.h"

namespace vorantis::demo {

// --- Changing tokens -------------------------------------------------------------------------------------------------

void TLzParseTreeVisitor::Execute() {
  if (Statement) Statement->Iterate(*this);
}

void TLzParseTreeVisitor::Visit(TSourceToken& token) {
  if (token.TokenKind == tkString) token.SetText(u"?");
}

void ReplaceStrings(Session& session, TextView sql, Lines& out) {
  TVorantisParser& parser = session.ParserFor(sql);
  Parse(parser, out);
  TLzParseTreeVisitor visitor;
  for (const auto& statement : parser.SqlStatements) {
    visitor.Statement = statement.get();
    if (statement->WhereClause) visitor.Execute();
    out.Add(TerminatedText(*statement));
  }
}

// --- Finding names ---------------------------------------------------------------------------------------------------

void NameVisitor::IterateRoot() {
  SplitString(NamesText, u",", Names, true);
  if (Root) Root->Iterate(*this);
}

void NameVisitor::Enter(TLz_Node& node) {
  if (auto* name = AsIf<TLz_Attr>(&node)) CurrentAttr = name;
}

void NameVisitor::Leave(TLz_Node& node) {
  // Only the reference itself ends the name; leaving a node inside it changes nothing.
  if (&node == CurrentAttr) CurrentAttr = nullptr;
}

void NameVisitor::Visit(TSourceToken& token) {
  // Within t.f1 each token is compared as t.f1, so neither part matches alone.
  const Text name = CurrentAttr ? CurrentAttr->AsText() : Text(token.GetText());
  if (Names.IndexOf(Trim(name)) >= 0) Match();
}

// Found is not reset here, so each question takes a new visitor.
bool TLzCheckFieldVisitor::Execute() {
  IterateRoot();
  return Found;
}

void TLzCheckFieldVisitor::Match() {
  Found = true;
  Enabled = false;  // ends the walk
}

// --- Removing conditions ---------------------------------------------------------------------------------------------

void TLzRemoveTokenVisitor::Enter(TLz_Node& node) {
  NameVisitor::Enter(node);
  TLzCustomExpression* expression = AsExpression(&node);
  if (!expression) return;
  // The parent is the top of the stack, so this test comes before the push. In a = 1 AND f1 = 2, a
  // walk at f1 has the whole and f1 = 2 in conditions_, and only the latter is blanked.
  if (CanGoAlone(*expression, ExpressionStack.empty() ? nullptr : ExpressionStack.back())) {
    conditions_.push_back(expression);
  }
  ExpressionStack.push_back(expression);
}

void TLzRemoveTokenVisitor::Leave(TLz_Node& node) {
  NameVisitor::Leave(node);
  if (!AsExpression(&node)) return;
  // The root stays in conditions_ until it is left itself, so back() has an entry for every
  // expression inside it.
  if (conditions_.back() == &node) conditions_.pop_back();
  ExpressionStack.pop_back();
}

/// An operand of blanks is gone. The AND, the parentheses or the WHERE that it leaves idle go with it.
void TLzRemoveTokenVisitor::Match() { conditions_.back()->SetAsText(u"  "); }

}  // namespace vorantis::demo

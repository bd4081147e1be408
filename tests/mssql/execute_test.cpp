// Raw trees of SQL Server: EXECUTE, SET, cursors, transactions, GRANT; and DML that the grammar refuses.
#include "dialects/mssql/elements/elements.h"
#include "driver/lzexpression.h"
#include "nodes/calls.h"
#include "nodes/constants.h"
#include "nodes/ddlnodes.h"
#include "tests/support/script.h"

namespace vorantis {
namespace {

// The blank comes with the word, so a null token leaves no gap behind, and an outline that starts
// with a word starts with a blank.
std::string Word(const TSourceToken* token) { return token ? " " + ToUtf8(token->GetText()) : ""; }
// AsText may lay the node out anew, which is why an INTO list is expected with a line break
// between its variables.
std::string Word(TLz_Node* node) { return node ? " " + ToUtf8(node->AsText()) : ""; }
/// Tokens and nodes with a blank before each; what is missing leaves nothing.
template <class... Parts>
std::string Words(Parts*... parts) {
  // A fold without a start value, so at least one part is needed. The static type of each pointer
  // picks the overload of Word, and so a null member still finds the right one.
  return (Word(parts) + ...);
}
// These are the tokens that hang on the node itself. Those of a child appear when the child is
// asked: for FETCH NEXT FROM c the words NEXT FROM come from the direction node.
std::string Own(const TLz_Node& node) {
  std::string words;
  for (const TSourceToken* token : node.NodeTokens()) words += Word(token);
  return words;
}
// Writes the number of the kind in front of the words it was read from, as in "9 SELECT 5 EXEC".
std::string Permissions(const TLz_List* list) {
  std::string text;
  for (TLzItem item : ItemsOf(list)) {
    text += " " + std::to_string(item.as<_TMssqlPermission>()->PermissionKind) + Own(*item.node());
  }
  return text;
}

/// An argument with the kind of its constant, which dynamic SQL is told by.
std::string Argument(TLz_MssqlExecParam* param) {
  auto* value = As<TLzCustomExpression>(param->ValueNode);
  // A signed number is a unary expression with the constant on its right, so -1.5 takes one step
  // more than 1.5 would. The sign stays in the text, and the kind is that of the number:
  // "-1.5:63".
  auto* constant = As<TLzCustomExpression>(value->OpType == Expr_Unary ? value->RightOperand : value)->LeftOperand;
  return Words(param->ParamNameToken, param->EqualsToken, value) + ":" +
         std::to_string(As<TLz_Const>(constant)->ConstKind) + Words(param->OptionToken);
}

/// What the element says of the statement, part by part.
std::string Outline(TLz_Node* element) {
  // The bars are written even when nothing stands between them, so a part that lands in the wrong
  // place shows. "EXEC sp_who" has neither arguments nor clauses and gives "0 EXEC sp_who||".
  if (auto* e = dynamic_cast<_TMssqlExecute*>(element)) {
    std::string text = std::to_string(e->ExecKind) + Words(e->ExecKeyword, e->ReturnVar, e->ReturnAssign);
    // EXEC with a string in parentheses calls no module, and its outline goes from the keyword
    // straight to the bar.
    if (e->Module) text += Words(e->Module->Node1, e->Module->Token1);
    text += "|";
    for (TLzItem item : ItemsOf(e->Params)) {
      text += Word(item.SeparatorToken());
      // An item is either a bare token, such as a piece of the string in EXEC ('a' + @b), or a
      // parameter node. Argument can read the second kind alone.
      text += item.token() ? Word(item.token()) : Argument(item.as<TLz_MssqlExecParam>());
    }
    return text + "|" +
           Words(e->AsKeyword, e->AsPrincipalKind, e->AsAssign, e->AsPrincipal, e->AtKeyword, e->LinkedServer,
                 e->WithKeyword, e->RecompileKeyword);
  }
  if (auto* s = dynamic_cast<_TMssqlSet*>(element)) {
    // The forms of SET fill different members, so they can share one line: what a form does not
    // use is null and leaves nothing. The query of a cursor is shown as ".." because its presence
    // is enough here.
    return std::to_string(s->SetKind) + Own(*s) + Words(s->SetKeyword, s->Target, s->AssignOperator, s->ValueExpr) +
           Words(s->MethodCall, s->CursorKeyword, s->CursorScope, s->CursorScroll, s->CursorType, s->CursorLock) +
           Words(s->TypeWarning, s->ForKeyword) + (s->CursorQuery ? " .." : "");
  }
  if (auto* f = dynamic_cast<_TMssqlFetch*>(element)) {
    // "-" stands for a FETCH without a direction, which is no direction node at all rather than
    // one with a default kind.
    const std::string direction = f->Direction ? std::to_string(f->Direction->IntValue1) + Own(*f->Direction) : "-";
    return direction + "|" + Own(*f) + "|" + Words(f->CursorName, f->Into);
  }
  if (auto* d = dynamic_cast<_TMssqlDummyStmt*>(element)) {
    // The form tells spellings of one statement apart: COMMIT is 142.1 and COMMIT WORK is 142.2.
    return std::to_string(d->NodeType) + "." + std::to_string(d->Form) + Own(*d) + "|" +
           Words(d->NameToken, d->TargetName);
  }
  if (auto* g = dynamic_cast<_TMssqlGrant*>(element)) {
    std::string text = Words(g->GrantKeyword, g->AllKeyword, g->PrivilegesKeyword);
    // Both lists are written one after the other, so the outline does not tell which of them a
    // permission was in.
    text += Permissions(g->StatementPermissions) + Permissions(g->ObjectPermissions) + "|";
    // The number says where the columns stood: 0 for none, 1 behind the permission as in "EXEC (a,
    // b) ON t", 2 behind the object as in "ON t (a)".
    if (TLz_DummyNode* on = g->OnClause) text += std::to_string(on->IntValue1) + Words(on->Node1, on->List1());
    return text + "|" + Words(g->Principals, g->WithGrantOption, g->AsClause);
  }
  return Own(*element);
}

TEST(MssqlExecute, Parts) {
  const struct {
    const char *sql, *outline;
  } cases[] = {
      {"EXEC sp_who", "0 EXEC sp_who||"},
      {"EXEC @rc = dbo.p 1, @a = N'x' OUTPUT WITH RECOMPILE",
       "0 EXEC @rc = dbo.p| 1:72 , @a = N'x':322 OUTPUT| WITH RECOMPILE"},
      {"EXECUTE @name -1.5, abc, NULL, @@spid, @b = DEFAULT",
       "0 EXECUTE @name| -1.5:63 , abc:71 , NULL:82 , @@spid:89 , @b = DEFAULT:84|"},
      {"EXEC p AS LOGIN = 'l' AT srv", "0 EXEC p|| AS LOGIN = 'l' AT srv"},
      {"EXEC p AS 'x'", "0 EXEC p|| AS 'x'"},
      {"EXEC ('a' + @b + N'c') AT srv", "1 EXEC| 'a' + @b + N'c'| AT srv"},
      {"EXEC ('a' + @b) AS USER = 'u'", " EXEC ( 'a' + @b ) AS USER = 'u'"},
      {"EXECUTE AS LOGIN = 'u' WITH COOKIE INTO @c", " EXECUTE AS LOGIN = 'u' WITH COOKIE INTO @c"},

      {"SET @a.x *= 2", "1 SET @a.x *= 2"},
      {"SET @c = CURSOR LOCAL FAST_FORWARD TYPE_WARNING FOR SELECT 1",
       "2 SET @c = CURSOR LOCAL FAST_FORWARD TYPE_WARNING FOR .."},
      {"SET ANSI_NULLS, QUOTED_IDENTIFIER ON", "3 SET ANSI_NULLS , QUOTED_IDENTIFIER ON"},
      {"SET @x.modify('delete /a')", "4 SET @x.modify('delete /a')"},

      {"FETCH c", "-| FETCH| c"},
      {"FETCH NEXT FROM GLOBAL c INTO @a, @b", "1 NEXT FROM| FETCH GLOBAL| c INTO @a,\r\n     @b"},
      {"FETCH RELATIVE @n FROM @c", "7 RELATIVE @n FROM| FETCH| @c"},
      {"FETCH GLOBAL INTO @a", "-| FETCH| GLOBAL INTO @a"},  // a cursor of that name
      {"OPEN GLOBAL c", "135.0 OPEN GLOBAL| c"},
      {"CLOSE @c", "136.0 CLOSE| @c"},
      {"COMMIT", "142.1 COMMIT|"},
      {"COMMIT WORK", "142.2 COMMIT WORK|"},
      {"ROLLBACK TRANSACTION @t", "143.4 ROLLBACK TRANSACTION| @t"},
      {"SAVE TRAN s", "144.3 SAVE TRAN| s"},

      {"GRANT ALL PRIVILEGES ON t TO u, v WITH GRANT OPTION AS r",
       " GRANT ALL PRIVILEGES|0 t| u,v WITH GRANT OPTION AS r"},
      {"GRANT SELECT, EXEC (a, b) ON t TO u", " GRANT 9 SELECT 5 EXEC|1 t a,b| u"},
      {"GRANT VIEW DEFINITION ON t (a) TO u AS r", " GRANT 13 VIEW DEFINITION|2 t a| u AS r"},
      {"GRANT CREATE TABLE, ALTER ANY ROLE TO u", " GRANT 60 CREATE TABLE 27 ALTER ANY ROLE|| u"},
  };
  for (const auto& c : cases) {
    SCOPED_TRACE(c.sql);
    const Tree tree(c.sql);
    // Fatal, since the outline reads the root, which is of no use after a failed parse.
    ASSERT_EQ(tree.result(), 0) << tree.errors();
    EXPECT_EQ(Outline(tree.root()), c.outline);
  }
}

TEST(MssqlExecute, Refused) {
  // Many of these lie close to something accepted: -1.5 is a fine argument but 1 + 2 is not, and
  // GRANT CREATE TABLE is allowed without an ON clause but not with one.
  const char* const cases[] = {
      "INSERT INTO t (SELECT a FROM s)",  // "(" opens the columns
      "INSERT INTO (SELECT a FROM t) x OUTPUT inserted.a VALUES (1)",
      "MERGE t USING s ON t.a = s.a",
      "MERGE t USING s ON t.a = s.a WHEN NOT MATCHED BY SOURCE THEN UPDATE SET a = 1",
      "EXEC p 1 + 2",
      "FETCH ABSOLUTE -1 FROM c",
      "GRANT CREATE TABLE ON t TO u",
      "GRANT SELECT, CREATE TABLE TO u",
      "GRANT SELECT TO u WITH GRANT OPTION",
  };
  for (const char* sql : cases) EXPECT_NE(Tree(sql).result(), 0) << sql;
}

}  // namespace
}  // namespace vorantis

// Raw trees of SQL Server scripts: which statement holds which, and where each ends.
#include "dialects/mssql/elements/elements.h"
#include "driver/lzexpression.h"
#include "nodes/calls.h"
#include "tests/support/script.h"

namespace vorantis {
namespace {

// Declared ahead because the two overloads call each other: a list outlines its statements, and a
// block outlines its list.
std::string Outline(TLz_Node* element);

std::string Outline(const TLz_List* statements) {
  std::string all;
  // The list holds wrappers, and the statement proper is the InnerElement of each.
  for (TLzItem item : ItemsOf(statements)) {
    (all += all.empty() ? "" : " / ") += Outline(item.as<_TMssqlStmt>()->InnerElement);
  }
  return all;
}

/// [BEGIN .. END], if(then | else), while(statement), else the words of the source.
std::string Outline(TLz_Node* element) {
  std::string text;
  if (auto* block = dynamic_cast<_TMssqlBlock*>(element)) {
    text = "[" + Outline(block->Statements) + "]";
  } else if (auto* branch = dynamic_cast<_TMssqlIfElse*>(element)) {
    // WHILE shares its node type with IF and is told apart by IsWhile. Its statement sits where an
    // IF has its THEN part.
    text = (branch->IsWhile ? "while(" : "if(") + Outline(branch->ThenStatement->InnerElement);
    if (branch->HasElse) text += " | " + Outline(branch->ElseStatement->InnerElement);
    text += ")";
  } else {
    // Goes from solid token to solid token and stops after EndToken, since the chain runs on into
    // the next statement. With one blank between tokens, "dbo.b" reads "dbo . b".
    for (TSourceToken* t = element->StartToken(); t; t = t == element->EndToken() ? nullptr : t->NextSolidToken(1)) {
      (text += text.empty() ? "" : " ") += ToUtf8(t->GetText());
    }
  }
  // The ";" is written by the statement that owns it. In "IF @a = 1 PRINT 1; ELSE PRINT 2" it
  // follows the inner PRINT, while a final ";" follows the closing bracket of the outermost
  // statement.
  return element->SemicolonToken() ? text + ";" : text;
}

TEST(MssqlFlow, NestedStatementsEndWhereTheNextOneStarts) {
  // Most statements here have no ";" between them, so the " / " shows where the parser itself
  // found the end. CREATE SCHEMA is the odd one: the CREATE TABLE and GRANT behind it are part of
  // it, up to the ";".
  const struct {
    const char *sql, *outline;
  } cases[] = {
      // The last ";" is that of the outermost statement.
      {"IF @a = 1 PRINT 1 ELSE IF @a = 2 PRINT 2 ELSE PRINT 3;", "if(PRINT 1 | if(PRINT 2 | PRINT 3));"},
      {"IF @a = 1 PRINT 1; ELSE PRINT 2", "if(PRINT 1; | PRINT 2)"},
      {"WHILE @a < 9 BEGIN SET @a = @a + 1; BREAK END;", "while([SET @a = @a + 1; / BREAK]);"},
      // Known by their first words.
      {"IF @a = 1 DBCC CHECKDB (CASE WHEN 1 = 1 THEN 2 END) ELSE DROP SEQUENCE s;",
       "if(DBCC CHECKDB ( CASE WHEN 1 = 1 THEN 2 END ) | DROP SEQUENCE s);"},
      {"BEGIN DROP SEQUENCE a DROP SEQUENCE dbo.b; DROP USER u SELECT 1 END",
       "[DROP SEQUENCE a / DROP SEQUENCE dbo . b; / DROP USER u / SELECT 1]"},
      {"BEGIN REVOKE SELECT, INSERT ON t FROM u x: GOTO x END", "[REVOKE SELECT , INSERT ON t FROM u / x: / GOTO x]"},
      {"BEGIN ALTER INDEX i ON t SET (ALLOW_ROW_LOCKS = OFF) ALTER INDEX i ON t REBUILD BEGIN PRINT 1 END END",
       "[ALTER INDEX i ON t SET ( ALLOW_ROW_LOCKS = OFF ) / ALTER INDEX i ON t REBUILD / [PRINT 1]]"},
      {"BEGIN CREATE USER u CREATE SCHEMA s CREATE TABLE t (a int) GRANT SELECT ON t TO u; PRINT 1 END",
       "[CREATE USER u / CREATE SCHEMA s CREATE TABLE t ( a int ) GRANT SELECT ON t TO u; / PRINT 1]"},
      {"BEGIN WITH XMLNAMESPACES ('u' AS n) SELECT 1 END", "[WITH XMLNAMESPACES ( 'u' AS n ) SELECT 1]"},
  };
  for (const auto& c : cases) {
    const Tree tree(c.sql);
    ASSERT_TRUE(tree.root());
    EXPECT_EQ(Outline(tree.root()), c.outline) << c.sql;
  }
}

TEST(MssqlFlow, ConditionsOnChangedColumnsGroupFromTheLeft) {
  // AND does not bind tighter than OR here. The tree is (UPDATE(a) OR NOT UPDATE(b)) AND EXISTS
  // (...), so the AND is on top and the OR is its left operand.
  const Tree tree("IF UPDATE (a) OR NOT UPDATE (b) AND EXISTS (SELECT 1) PRINT 1");
  auto* branch = tree.root<_TMssqlIfElse>();
  ASSERT_TRUE(branch);
  // A condition that starts with UPDATE() is kept in UpdateCondition, and the usual member stays
  // null. Code that reads Condition has to allow for that.
  EXPECT_FALSE(branch->Condition);
  auto* last = As<TLzCustomExpression>(branch->UpdateCondition);
  ASSERT_EQ(last->OpType, Expr_AND);
  auto* first = As<TLzCustomExpression>(last->LeftOperand);
  ASSERT_EQ(first->OpType, Expr_OR);
  // UPDATE is no function that somebody could look up.
  auto* call = As<TLz_FuncCall>(As<TLzCustomExpression>(first->LeftOperand)->LeftOperand);
  EXPECT_EQ(call->NameAttr()->FirstPartToken->ObjectKind, lokTriggerUpdate);
}

TEST(MssqlFlow, RefusesWhatNoStatementAllows) {
  const char* const cases[] = {
      "BEGIN TRY END TRY BEGIN CATCH PRINT 1 END CATCH",
      "THROW 'number', 'message', 1",
      "CREATE FUNCTION f RETURNS int AS RETURN 1",
      "CREATE TRIGGER t ON DATABASE INSTEAD OF CREATE_TABLE AS PRINT 1",
      "SEND ON CONVERSATION @h (@body)",
      "WAITFOR DELAY 1 + 1",
      "DROP TABLE a, ",
      "SELECT sum(a) AS",
  };
  // Not fatal, so one text that is wrongly accepted does not hide the others.
  for (const char* sql : cases) EXPECT_NE(Tree(sql).result(), 0) << sql;
}

}  // namespace
}  // namespace vorantis

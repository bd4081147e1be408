/*
 * Parses Access SQL and checks what comes out at each stage: the statements a script splits into,
 * the tree with its columns bound to tables, the errors, and the laid-out text. Access fixes the
 * dialect for a Script, whose get gives the statements and whose parser is used directly where
 * errors are wanted. Columns and Grouped flatten a statement and an expression into one string, so
 * a whole tree can stand as one expected value in a table of cases.
 */
#include "dialects/access_mdx/accesssqlstatement.h"
#include "dialects/mssql/elements/variables.h"
#include "statements/concretepp.h"
#include "tests/fuzz/seeds.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

struct Access : Script {
  explicit Access(std::u16string_view sql) : Script(sql, DbVAccess) {}
};

// Labels each table with its name token as it stands in the query, brackets included, and not with
// its alias. Thus order.count over [Order] as [order] is listed under [Order].
std::string Columns(TCustomSqlStatement& statement) {
  return BoundColumns(statement,
                      [](TLzTable& table) { return std::u16string(table.NameNode->GetNameToken()->GetText()); });
}

/// An expression with every operator and its operands in braces.
std::string Grouped(TLz_Node* node) {
  const TLzCustomExpression* e = AsExpression(node);
  // Recursion stops at whatever is no expression or has no operator, and a null operand gives an
  // empty string. A unary operator has no left operand, so its group opens with a blank, as in { -
  // a}.
  if (!e || !e->OperatorToken) return node ? ToUtf8(node->AsText()) : "";
  return "{" + Grouped(e->LeftOperand) + " " + ToUtf8(e->OperatorToken->GetText()) + " " + Grouped(e->RightOperand) +
         "}";
}

TEST(AccessScripts, EveryKindOfStatementIsSound) {
  for (const std::string& sql : Seeds(DbVAccess)) {
    // Seeds that open with "-- Errors" are left out of the soundness check.
    if (!sql.starts_with("-- Errors")) ExpectSound(FromUtf8(sql), DbVAccess);
  }
}

TEST(AccessScripts, SplitWithAndWithoutSemicolons) {
  // Many of these hold a word that elsewhere begins a statement, such as select after union,
  // t.delete or on update set null. None of those may cause a split. The order counts too, because
  // without semicolons each text is ended only by the first word of the next one.
  const std::pair<const char16_t*, TSqlStatementType> statements[] = {
      {u"parameters a Text", sstAccessParameters},
      {u"select a as end from t union all select b from u", sstSelect},
      {u"update (a inner join b on x = y) inner join c on y = z set x = 1", sstUpdate},
      {u"transform sum(a) select b from t union select c from u pivot q", sstAccessTransform},
      {u"select 1", sstSelect},
      {u"transform sum(a) (select b from t) pivot q", sstAccessTransform},
      {u"select t.delete from t", sstSelect},
      {u"insert into t (a) select a from u", sstInsert},
      {u"insert into t values (1)", sstInsert},
      {u"select 2", sstSelect},
      {u"alter table t add a int references u on delete set null on update set null", sstAlterTable},
      {u"delete t.* from t", sstDelete},
      {u"create table t as select a from u", sstCreateTable},
      {u"create unique index i on t (a)", sstCreateIndex},
      {u"drop index i", sstMssqlDropindex},
      {u"drop table t", sstMssqlDropTable},
  };
  for (const std::u16string end : {u"", u";"}) {
    std::u16string sql;
    // The blank keeps the last word of a text from running into the next one when end is empty. It
    // belongs to no statement, so the text expected below is only text + end.
    for (const auto& [text, type] : statements) sql += text + end + u" ";
    Access script(sql);
    int i = 0;
    for (const auto& [text, type] : statements) {
      EXPECT_EQ(ToUtf8(script.get(i).TokenText()), ToUtf8(text + end));
      EXPECT_EQ(script.get(i++).SqlStatementType, type) << ToUtf8(text);
    }
  }
}

TEST(AccessModel, TablesAndTheirColumns) {
  // Expected strings read table: columns; next table. Columns do not follow the order of the
  // query, since x is written before i in the first case and listed after it. Text in double
  // quotes is no column, t!a is one of t, and a path that starts at Forms binds to nothing, even
  // in Forms!t!e where t is also a table.
  const std::pair<const char16_t*, const char*> cases[] = {
      {u"select a.x, c.z from (a inner join b on a.i = b.i) left join c on b.j = c.j", "a: i, x; b: i, j; c: j, z"},
      {u"update a inner join b on a.i = b.i set a.x = b.y", "a: i, x; b: i, y"},
      {u"delete t.x from t where y = #1/2/2000#", "t: x, y"},
      {u"insert into t (a, b) values (1, 2)", "t: a, b"},
      {u"select order.count into copy from [Order] as [order]", "[Order]: count; copy"},
      {u"drop table a, b", "a; b"},
      {u"select iif(a = \"x\", \"y\", b) from t where c in (\"z\") order by \"v\"", "t: a, b, c"},
      {u"select t!a from t where b = [Forms]![f]![c] or d < Forms!t!e", "t: a, b, d"},
      {u"select q.b from [select b from t]. as q", "[select b from t].: b"},
  };
  for (const auto& [sql, columns] : cases) EXPECT_EQ(Columns(Access(sql).get()), columns);

  // Two dots leave the schema out, so db must be taken as the database and the schema must stay
  // null. The :x counts as a bind variable.
  Access script(u"select a from db..t where b = :x");
  const NameRoles name = script.get().GetTables().Items(0)->NameNode->Roles(false);
  EXPECT_EQ(name.Schema, nullptr);
  EXPECT_EQ(ToUtf8(name.Database->GetText()), "db");
  EXPECT_EQ(script.get().BindVariables.size(), 1u);
}

TEST(AccessModel, Precedence) {
  // a = b = c groups to the right, and a leading minus binds tighter than ^. The and of between
  // joins only its two bounds, giving {1 and 2}, so that the next and takes the whole between as
  // its left side.
  const std::pair<const char16_t*, const char*> cases[] = {
      {u"not a = 1 and b = 2 or c", "{{{ not {a = 1}} and {b = 2}} or c}"},
      {u"a = b = c", "{a = {b = c}}"},
      {u"-a ^ b * c & d", "{{{{ - a} ^ b} * c} & d}"},
      {u"a between 1 and 2 and b", "{{a between {1 and 2}} and b}"},
      {u"a = [Forms]![f]![c]", "{a = {{[Forms] ! [f]} ! [c]}}"},
      {u"a like b in (x)", "{a like {b in (x)}}"},
  };
  for (const auto& [condition, grouped] : cases) {
    // The temporary Access lives to the end of the full expression, so the tree is still there
    // while Grouped walks it.
    EXPECT_EQ(Grouped(Access(u"select 1 where " + std::u16string(condition)).get().WhereClause), grouped);
  }
}

TEST(AccessModel, Crosstab) {
  Access script(u"TRANSFORM Sum(Amount) AS s SELECT Region FROM Sales GROUP BY Region PIVOT Quarter");
  auto& crosstab = script.get<TAccessTransform>();
  EXPECT_EQ(crosstab.ValueField->Expression()->OpType, Expr_FuncCall);
  EXPECT_EQ(ToUtf8(crosstab.ValueField->GetFieldAlias()), "s");
  // Amount and Quarter belong to the outer statement and are bound to no table, which shows as a
  // question mark. Region comes twice for the inner query, from its select list and from its GROUP
  // BY.
  EXPECT_EQ(Columns(crosstab), "?: Amount, Quarter");
  EXPECT_EQ(Columns(*crosstab.InnerSelect), "Sales: Region, Region");

  // A token changed in the inner query must show in the text of the outer statement.
  crosstab.InnerSelect->GetTables().Items(0)->NameNode->GetNameToken()->SetText(u"[Old sales]");
  ExpectText(crosstab, u"TRANSFORM Sum(Amount) AS s SELECT Region FROM [Old sales] GROUP BY Region PIVOT Quarter");
  EXPECT_TRUE(crosstab.AsText().starts_with(u"TRANSFORM Sum(Amount) AS s\r\nSELECT"));
  EXPECT_TRUE(crosstab.AsText().ends_with(u"\r\nPIVOT Quarter"));

  // Without PIVOT the parse fails. The nodes of the first parse must be gone by then, while the
  // statement still gives back the text it was set to.
  crosstab.SetSqlText(u"TRANSFORM Sum(a) SELECT b FROM t");
  EXPECT_NE(crosstab.Parse(), 0);
  EXPECT_TRUE(!crosstab.ValueField && !crosstab.InnerSelect && !crosstab.PivotExpr());
  ExpectText(crosstab, u"TRANSFORM Sum(a) SELECT b FROM t");
}

TEST(AccessModel, ParametersAndTheirTypes) {
  Access script(u"PARAMETERS a TEXT ( 20 ),[b c] YesNo , d COUNTER");
  auto& parameters = script.get<TAccessParameters>();
  // Blanks around parentheses and commas are evened out, but the case of the words stays as
  // written.
  EXPECT_EQ(ToUtf8(parameters.AsText()), "PARAMETERS a TEXT(20), [b c] YesNo, d COUNTER");
  std::vector<int> kinds;
  for (TLzItem item : *parameters.ParameterList()) {
    kinds.push_back(As<TLz_TypeName>(item.as<_TMssql_declare_var>()->Datatype)->DataTypeKind);
  }
  // COUNTER gets no kind of its own and counts as dtUser.
  EXPECT_EQ(kinds, (std::vector<int>{dtText, dtYesNo, dtUser}));
}

TEST(AccessErrors, OneForEachStatementWithItsHint) {
  // Most messages start with the offending token and its line and column, both counted from 1. For
  // select alone the semicolon after its six letters is reported, at (2,7). The 2000 nested
  // parentheses must end in an error message and not in a crash.
  const std::pair<std::u16string, const char*> cases[] = {
      {u"select",
       ";(2,7) expected token:DISTINCT ALL UNIQUE ( * + - IDENTIFIER INSERT CASE JOIN VALUES ORDER BY TIMESTAMP IS "
       "COUNT LIKE NULL TOP "},
      {u"select a from", ";(2,14) expected token:( IDENTIFIER INSERT VALUES ORDER BY TIMESTAMP COUNT TRIM TYPE "},
      {u"drop index ix on t", "on(2,15) expected token:Unknown"},
      {u"select a from b c d", "d(2,19) expected token:; "},
      {u"select 1 where a < b < c", "<(2,22)"},
      {u"select a and b from t", "b(2,14)"},
      {u"grant all", "grant(2,1) expected token:Error when tokenlize"},
      {u"(select a from t order by a) order by a", "Multiple ORDER BY clauses not allowed"},
      {u"select " + std::u16string(2000, u'(') + u"1" + std::u16string(2000, u')'), "yyparse stack overflow"},
      // What the language does not have.
      {u"create table t (a int default 0)", "default(2,23)"},
      {u"alter table t add a int references u on delete cascade", "cascade(2,48)"},
      {u"alter table t add column a int", "int(2,28)"},
      {u"alter table t drop a", "drop(2,15)"},
      {u"select 1 where a mod b", "mod(2,18)"},
      {u"select 1 where a xor b", "xor(2,18)"},
      {u"delete a.* from a inner join b on x = y", "inner(2,19)"},
      {u"select a from t where b with owneraccess option", "with(2,25)"},
  };
  for (const auto& [sql, message] : cases) {
    Access script(u"select 1;\n" + sql + u";\nselect 2");
    EXPECT_EQ(script.parser.Parse(), 1) << message;
    // Only the start of the message is compared, so a case may leave out the list of expected
    // tokens.
    EXPECT_EQ(ToUtf8(script.parser.ErrorMessages()).substr(0, strlen(message)), message);
    // ASSERT ends the test if the split went wrong, since the next line takes three statements by
    // index.
    ASSERT_EQ(script.parser.SqlStatements.size(), 3u) << message;
    EXPECT_TRUE(script.get(0).IsAnalyzed && !script.get(1).IsAnalyzed && script.get(2).IsAnalyzed) << message;
  }
}

using AccessLayout = FormatTest;

TEST_F(AccessLayout, AsTheDesignerWritesIt) {
  // Lower case reaches plain names, aliases and the type name, but not bracketed names, string and
  // date literals or the function Sum.
  GlobalFmtOpt.IdentifierCase = kLower;
  Access script(
      u"parameters [From Date] DateTime;\ntransform Sum(Amount*.5) as Half select Region from (Sales inner join Staff "
      u"on Sales.Id=Staff.Id) where Sold>=#1/Jan/2000# and Town=[Forms]![Search]![Town] group by Region "
      u"pivot \"Q\"&Quarter in ('Q1','Q2');");
  EXPECT_EQ(script.formatted(), R"(PARAMETERS [From Date] datetime;

TRANSFORM Sum(amount * .5) AS half
SELECT   region
FROM     (sales
          INNER JOIN staff
          ON sales.id = staff.id)
WHERE    sold >= #1/Jan/2000#
         AND town = [Forms]![Search]![Town]
GROUP BY region
PIVOT "Q" & quarter IN ('Q1', 'Q2');
)");
}

TEST_F(AccessLayout, TruthValuesAreNoNames) {
  // With brackets asked for, Yes and True must stay bare, because [Yes] would be a name. After a
  // dot the same kind of word is a column, so t.No is bracketed.
  GlobalFmtOpt.BracketIdentifiers = 1;
  EXPECT_EQ(Access(u"select Yes from t where t.No = True").formatted(),
            "SELECT Yes\nFROM   [t]\nWHERE  [t].[No] = True\n");
  // False adds no column to t.
  EXPECT_EQ(Columns(Access(u"update t set a = False").get()), "t: a");
}

}  // namespace
}  // namespace vorantis

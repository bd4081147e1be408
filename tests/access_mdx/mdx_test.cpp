/*
 * Parses MDX and checks the split into statements, the nodes of queries, scopes and expressions,
 * the error messages and the layout. Mdx fixes the dialect for a Script and reaches the node of a
 * lone expression. Span reads the source back from the tokens of a node, which is how the tests
 * name the parts of a tree. The layout tests format texts and compare the result, partly under
 * changed global options.
 */
#include "dialects/access_mdx/mdxsqlstatement.h"
#include "tests/fuzz/seeds.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

struct Mdx : Script {
  explicit Mdx(std::u16string_view sql) : Script(sql, DbVMdx) {}
  template <class T>
  T& expression() {
    // The cast is to a reference, so a node of another type throws std::bad_cast and fails the
    // test.
    return dynamic_cast<T&>(*get<TMdxExpression>().ExpressionNode());
  }
};

/// The source from the first token of a node to its last.
std::string Span(TLz_Node* node) {
  std::u16string text;
  // Tokens are taken by their position in the list, from the first to the last inclusive, so
  // blanks and comments in between are kept. The node must have both end tokens, and both must
  // belong to the same list.
  const TSourceToken *first = node->StartToken(), *last = node->EndToken();
  for (int i = first->PosInList; i <= last->PosInList; ++i) text += (*first->OwnerList)[i]->GetText();
  return ToUtf8(text);
}

TEST(MdxScripts, EveryKindOfStatementIsSound) {
  for (const std::string& sql : Seeds(DbVMdx)) {
    if (!sql.starts_with("-- Errors")) ExpectSound(FromUtf8(sql), DbVMdx);
  }
}

TEST(MdxScripts, FirstWordsTellTheStatement) {
  // Each text but the last brings its own semicolon, as they are joined with nothing between them.
  // The semicolons inside the nested SCOPE and the d.End in its CASE must not end the statement
  // early.
  const std::pair<const char16_t*, TSqlStatementType> statements[] = {
      {u"with member x as 1 select {x} on 0 from c;", sstMdxSelect},
      {u"scope (a); scope (b); this = case when c then d.End end; end scope; end scope;", sstMdxScope},
      {u"create calculated member a as 1;", sstMdxCreateMember},
      {u"calculate;", sstMdxCalculate},
      {u"call p(1);", sstMdxCall},
      {u"([a], [b]) = 1;", sstMdxExpression},
      {u"drop dimension member a;", sstMdxDropDimensionMember},
      {u"drillthrough select from c", sstMdxDrillThrough},
  };
  std::u16string sql;
  for (const auto& [text, type] : statements) sql += text;
  Mdx script(sql);
  int i = 0;
  for (const auto& [text, type] : statements) {
    EXPECT_EQ(ToUtf8(script.get(i).TokenText()), ToUtf8(text));
    EXPECT_EQ(script.get(i++).SqlStatementType, type) << ToUtf8(text);
  }
  // AsText of the select is empty although TokenText gives its whole source, so the tests below
  // read nodes through Span.
  EXPECT_EQ(ToUtf8(script.get(0).AsText()), "");
}

TEST(MdxStatements, QueriesNest) {
  Mdx script(
      u"drillthrough 9 with set s as a select non empty b on axis(0) from (select from (select from c)) where d "
      u"return x, f(y)");
  auto& statement = script.get<TMdxDrillthrough>();
  EXPECT_EQ(Span(statement.DrillthroughNode()->ReturnList->Items(1).node()), "f(y)");
  const _TMdxSelectNode& query = *statement.InnerSelect->SelectNode();
  EXPECT_EQ(Span(query.WithList->Items(0).node()), "set s as a");
  EXPECT_EQ(Span(query.AxisList->Items(0).node()), "non empty b on axis(0)");
  EXPECT_EQ(Span(query.WhereNode->Condition), "d");
  // Each subquery is one InnerSelect further in: the query under the DRILLTHROUGH, then the one in
  // its FROM, then the one in the FROM of that. The span of the last takes in its parentheses, and
  // its top statement is the DRILLTHROUGH itself.
  TMdxSelect* innermost = statement.InnerSelect->InnerSelect->InnerSelect;
  EXPECT_EQ(Span(innermost), "(select from c)");
  EXPECT_EQ(innermost->InnerSelect, nullptr);
  EXPECT_EQ(innermost->GetTopStatement(), &statement);

  statement.SetSqlText(u"drillthrough");
  // A failed parse must drop the nodes of the one before.
  EXPECT_NE(statement.Parse(), 0);
  EXPECT_TRUE(!statement.InnerSelect && !statement.DrillthroughNode());
}

TEST(MdxStatements, ScopesHoldStatements) {
  Mdx script(u"scope (a); this = 1; select from c; scope (b); x.y; end scope; end scope");
  auto& scope = script.get<TMdxScope>();
  ASSERT_EQ(scope.Analyze(nullptr), 0);  // a second time
  // Analysing again must rebuild the body and not add to it, which would give 6.
  ASSERT_EQ(scope.BodyStatements.Count(), 3);
  // The closing semicolon is part of each inner statement.
  EXPECT_EQ(Span(dynamic_cast<TMdxExpression*>(scope.BodyStatements.Items(0))), "this = 1;");
  EXPECT_EQ(Span(dynamic_cast<TMdxSelect*>(scope.BodyStatements.Items(1))), "select from c;");
  EXPECT_EQ(Span(dynamic_cast<TMdxScope&>(*scope.BodyStatements.Items(2)).BodyStatements.Items(0)), "x.y;");
}

TEST(MdxExpressions, NamesCallsAndCase) {
  Mdx name(u"[a].Members.&[1]&[2]");
  const TLz_List& segments = *name.expression<_TMdxIdentifierNode>().SegmentList;
  // [a] and Members are a segment each, and the two keys after the second dot form one segment
  // together.
  ASSERT_EQ(segments.Count(), 3);
  EXPECT_EQ(Span(AsIf<_TMdxKeySegment>(segments.Items(2).node())), "&[1]&[2]");

  EXPECT_EQ(Mdx(u"f(a).[b]").expression<_TMdxPropertyNode>().PropertyKind, mpkBracketedName);
  EXPECT_EQ(Mdx(u"x.CurrentMember.Lag(1)").expression<_TMdxFunctionNode>().CallKind, mckMethod);
  EXPECT_EQ(Mdx(u"cast(a as b)").expression<_TMdxFunctionNode>().CallKind, mckCast);
  // Count is taken as a function even without parentheses, and the null token records that there
  // were none.
  EXPECT_EQ(Mdx(u"Count").expression<_TMdxFunctionNode>().OpenParenToken, nullptr);
  // An argument left out after a comma still takes its place in the list, as an empty node.
  EXPECT_TRUE(Is<_TMdxEmptyNode>(Mdx(u"f(a, )").expression<_TMdxFunctionNode>().ArgumentList->Items(1).node()));

  Mdx choice(u"(case a when b then c else d + 1 end)");
  const auto* node = choice.expression<_TMdxTupleNode>().ItemList->Items(0).as<_TMdxCaseNode>();
  // One WHEN is written but the list counts 2, because item 0 is a _TMdxNull. The written branch
  // is item 1.
  ASSERT_EQ(node->WhenList->Count(), 2);
  EXPECT_TRUE(Is<_TMdxNull>(node->WhenList->Items(0).node()));
  EXPECT_EQ(Span(node->CaseOperand) + "," + Span(node->ElseExpr), "a,d + 1");
}

TEST(MdxErrors, OneForEachStatementWithItsHint) {
  const std::pair<std::u16string, const char*> cases[] = {
      {u"select a on 0 from c where x y", "y(2,30) expected token:; "},
      {u"select a on", ";(2,12) expected token:Unknown"},
      {u"scope (x); end scope", "scope(2,16)"},
      {u"create session cube c from s (measure m)", ")(2,40)"},
      {u"x : y", ":(2,3)"},
      {u"- - x", "-(2,3)"},
      {u"f(, a)", ",(2,3)"},
      {std::u16string(2000, u'{') + std::u16string(2000, u'}'), "yyparse stack overflow"},
      // What the language does not have.
      {u"not a", "a(2,5)"},
      {u"a || b", "||(2,3)"},
      {u"drillthrough maxrows 5 select from c", "maxrows(2,14)"},
      {u"create set s as a", "set(2,8)"},
      {u"update cube c set x = 1", "cube(2,8)"},
      {u"if a then b end if", "a(2,4)"},
  };
  for (const auto& [sql, message] : cases) {
    // The neighbours are lone numbers, each a statement by itself, and must be analysed whatever
    // breaks between them.
    Mdx script(u"1;\n" + sql + u";\n2");
    EXPECT_EQ(script.parser.Parse(), 1) << message;
    EXPECT_EQ(ToUtf8(script.parser.ErrorMessages()).substr(0, strlen(message)), message);
    ASSERT_EQ(script.parser.SqlStatements.size(), 3u) << message;
    EXPECT_TRUE(script.get(0).IsAnalyzed && !script.get(1).IsAnalyzed && script.get(2).IsAnalyzed) << message;
  }
}

TEST(MdxErrors, KeywordsAreNamesOnlyByTheRetry) {
  Mdx script(u"[a].Children");
  // The retry hangs on this handler. With it cleared, Children after the dot stays a keyword and
  // the parse ends in one syntax error.
  script.parser.Events().OnParserTokenError = nullptr;
  ASSERT_EQ(script.parser.Parse(), 1);
  EXPECT_EQ(script.parser.SyntaxErrors[0].Kind, ekMdxSyntax);
}

using MdxLayout = FormatTest;

/// Each text is what it becomes when it is written on one line.
TEST_F(MdxLayout, Statements) {
  // The raw strings are compared character by character, so their blanks and their last line break
  // count. They also pin that the set inside HEAD is broken over lines while {a, b} before * stays
  // on one.
  for (const std::u16string_view expected : {uR"(WITH
  MEMBER [m] AS
    CASE
      WHEN a > 1 THEN 'x'
      ELSE b
    END, SOLVE_ORDER = 2
  SET s AS {
             a,
             b : c
           }
SELECT
  NON EMPTY HEAD({
    a
  }, 3) ON COLUMNS,
  {a, b}*CROSSJOIN(c, d) ON ROWS
FROM (SELECT
       x ON 0
     FROM c)
WHERE (
        [d].&[1]&[2]
      )
)",
                                             uR"(SCOPE (a);

  THIS = (b, c) * 2;

  SCOPE (
    d,
    e);

    THIS = 0;

  END SCOPE;
END SCOPE;
)",
                                             uR"(DRILLTHROUGH 9
SELECT
FROM c
RETURN
  x,
  f(y)
)",
                                             uR"(CREATE MEMBER m AS
    a + 1;

CREATE SUBCUBE s AS
  SELECT
  FROM c;
)",
                                             uR"(CREATE SESSION CUBE c
FROM s (
  DIMENSION d
  (
    LEVEL l,
    GROUP g (
      MEMBER x)
  ),
  MEASURE m)
)"}) {
    // Line breaks become blanks but the indentation stays, so the input has runs of blanks that
    // must not affect the layout.
    const std::u16string line = ReplaceString(expected, u"\n", u" ", rfReplaceAll);
    std::string formatted = Mdx(line).formatted();
    EXPECT_EQ(formatted, ToUtf8(expected));
  }
}

/// Whatever stands between two statements, with or without ";", they come out as they do alone.
TEST_F(MdxLayout, BesideWhatIsNotUnderstood) {
  const auto formatted = [](const std::string& mdx) { return Script(FromUtf8(mdx), DbVMdx).formatted(); };
  for (const std::string end : {"", ";"}) {
    const std::string above = "select {a} on 0 from t" + end, below = "with member b as 1 select b on 0 from t" + end;
    // These run from nothing at all to an open brace or parenthesis, which must not swallow the
    // statement below it.
    for (const std::string broken : {"", "ask Tom", "slect {a} on 0", "select {a on 0 from t", "select f( on 0"}) {
      const std::string page = formatted(above + "\n\n" + broken + "\n\n" + below);
      EXPECT_TRUE(page.starts_with(formatted(above))) << page;
      EXPECT_TRUE(page.ends_with("\n\n" + formatted(below))) << page;
      // Formatting the result again must change nothing.
      EXPECT_EQ(formatted(page), page);
    }
  }
  // The SCOPE without a body keeps its single line, and b is set off from it by a blank line.
  EXPECT_EQ(formatted("SCOPE (a); END SCOPE; b"), "SCOPE (a); END SCOPE;\n\nb\n");  // a SCOPE holds something
}

TEST_F(MdxLayout, ArgumentsBreakFromFortyCharacters) {
  const auto formatted = [](size_t width) {
    // width counts the a, the comma and the b's, but no blanks. At 39 there are 37 b's and the
    // call stays on one line; at 40 there are 38 and each argument gets its own. It must be at
    // least 2, as the subtraction is unsigned.
    return Mdx(u"select f(a , " + std::u16string(width - 2, u'b') + u") on 0 from c").formatted();
  };
  EXPECT_EQ(formatted(39), "SELECT\n  f(a, " + std::string(37, 'b') + ") ON 0\nFROM c\n");
  EXPECT_EQ(formatted(40), "SELECT\n  f(\n    a,\n    " + std::string(38, 'b') + "\n  ) ON 0\nFROM c\n");
}

TEST_F(MdxLayout, CaseOptionsLeaveLiteralsAndQuotedNames) {
  // Checked before the options are changed: function names are put in capitals by default.
  EXPECT_EQ(Mdx(u"{Filter(a, 1)}").formatted(), "{FILTER(a, 1)}\n");
  GlobalFmtOpt.KeywordCase = kLower;
  GlobalFmtOpt.IdentifierCase = kUpper;
  // Function names follow KeywordCase and plain names IdentifierCase, so IIf turns into iif and
  // Sales into SALES. Names in brackets or double quotes, strings and dates keep their letters.
  EXPECT_EQ(Mdx(u"IIf(Sales.[Red].&[Key], 'Text', \"Name\") + #2005-Jan-31#").formatted(),
            "iif(SALES.[Red].&[Key], 'Text', \"Name\") + #2005-Jan-31#\n");
}

}  // namespace
}  // namespace vorantis

/*
 * Builds syntax nodes by hand, without a parser, and checks the text they give back. The Nodes
 * fixture cuts small texts into tokens with Scan, and its helpers wrap these in names, types and
 * lists that share one token list and one arena. Tests then set the fields of a node and call
 * AsText or Printed, and often change a field and ask again to see what it does.
 */
#include <gtest/gtest.h>

#include "core/composer.h"
#include "core/text.h"
#include "core/tokencodes.h"
#include "statements/u_parsenodes.h"

using namespace vorantis;

namespace {

// Goes through the pretty printer, whose line breaks and capitals can differ from AsText, as
// TableSources shows.
std::u16string Printed(TLz_Node& node) {
  Composer printer(Composer::kPretty);
  printer.compose(node);
  return printer.text();
}

/// Tokens cut from a text in the simplest way, and nodes over them.
class Nodes : public testing::Test {
 protected:
  /// The solid tokens of the text, in order.
  std::vector<TSourceToken*> Scan(std::u16string_view text) {
    // isalnum is only defined for the values of an unsigned char, so other characters are ruled
    // out first.
    const auto isWord = [](char16_t c) { return c == u'_' || (c < 128 && std::isalnum(c)); };
    std::vector<TSourceToken*> solid;
    // end gets its value in each round before the loop step copies it to at.
    for (size_t at = 0, end; at < text.size(); at = end) {
      const char16_t c = text[at];
      uint8_t kind = tkOtherCharacter;
      // What none of the branches below takes is a token of one character, with that character as
      // its code.
      int16_t code = static_cast<int16_t>(c);
      end = at + 1;
      if (c == u' ' || c == u'\n') {
        kind = c == u' ' ? tkWhitespace : tkLineBreak;
        code = c == u' ' ? TC_WHITESPACE : TC_LINE_BREAK;
      } else if (isWord(c)) {
        while (end < text.size() && isWord(text[end])) ++end;
        kind = tkIdentifier, code = TC_IDENTIFIER;
      } else if (c == u'\'') {
        // The search starts after the opening quote. The text must close its strings and block
        // comments, since end is taken straight from the position found.
        end = text.find(u'\'', end) + 1;
        kind = tkString, code = TC_STRING;
      } else if (text.substr(at, 2) == u"/*") {
        end = text.find(u"*/", end) + 2;
        kind = tkBlockComment, code = TC_BLOCK_COMMENT;
      } else if (text.substr(at, 2) == u"--") {
        // Without a line break end becomes npos, so the comment takes the rest of the text and the
        // loop ends.
        end = text.find(u'\n', end);
        kind = tkLineComment, code = TC_LINE_COMMENT;
      } else if (text.substr(at, 2) == u"::") {
        end = at + 2;
        kind = tkOperator, code = TC_MSSQL_DOUBLE_COLON;
      }
      // Blanks and comments go into the list as well and are only left out of the result, so a
      // node over a range still has them between its tokens.
      TSourceToken* token = source.AddNew();
      token->SetSource(text.substr(at, end - at));
      token->TokenKind = kind;
      token->TokenCode = code;
      if (token->IsSolid()) solid.push_back(token);
    }
    return solid;
  }
  // The text must hold at least one solid token.
  TSourceToken* Token(std::u16string_view text) { return Scan(text).front(); }

  template <class T>
  T* Make() {
    return arena.Make<T>(arena);
  }
  /// A node over a stretch of source.
  template <class T>
  T* Over(std::u16string_view text) {
    // Only the two ends are set on the node, and AsText has to find what lies between them.
    const auto tokens = Scan(text);
    T* node = Make<T>();
    node->SetStartToken(tokens.front());
    node->SetEndToken(tokens.back());
    return node;
  }
  TLz_Attr* Name(std::u16string_view text) {
    TLz_Attr* name = Make<TLz_Attr>();
    for (TSourceToken* token : Scan(text)) {
      // The first identifier goes into FirstPartToken only if nothing came before it. In ..b the
      // dots are taken first, so b becomes a node token as well.
      if (!name->FirstPartToken && !name->NodeTokens().Count() && token->TokenCode == TC_IDENTIFIER) {
        name->FirstPartToken = token;
      } else {
        name->AddNodeToken(token);
      }
    }
    return name;
  }
  TLz_Node* Text(std::u16string_view text) {
    TLz_Node* node = Make<TLz_Node>();
    // Holds a fixed text and is given no tokens, to take the place of an expression.
    node->SetAsText(text);
    return node;
  }
  TLz_List* List(std::initializer_list<TLzItem> items) {
    TLz_List* list = Make<TLz_List>();
    for (TLzItem item : items) list->Add(item);
    return list;
  }

  TSourceTokenList source{true};
  // Declared last and so destroyed first, while the token list that its nodes point into still
  // exists.
  Arena arena;
};

std::string Join(std::initializer_list<const TSourceToken*> tokens) {
  std::string text;
  // A null token gives a dash, and each entry ends in a blank, which the expected strings include.
  for (const TSourceToken* token : tokens) text += (token ? ToUtf8(token->GetText()) : "-") + " ";
  return text;
}

}  // namespace

TEST_F(Nodes, NameParts) {
  // An empty part between dots leaves its role null: a..b has the database a and no schema. The
  // qualifier drops the name and the one dot before it, which leaves "a." in that case. The word
  // before :: gets no role but stays in the qualifier.
  const struct {
    std::u16string_view text;
    std::string roles;  // object, schema, database, server
    std::u16string_view qualifier;
  } cases[] = {
      {u"a", "a - - - ", u""},          {u"a.b", "b a - - ", u"a"},     {u"a.b.c.d", "d c b a ", u"a.b.c"},
      {u"a..b", "b - a - ", u"a."},     {u"a...b", "b - - a ", u"a.."}, {u"..b", "b - - - ", u"."},
      {u"a.b..c", "c - b a ", u"a.b."}, {u"::f", "f - - - ", u""},      {u"OBJECT::s.t", "t s - - ", u"OBJECT::s"},
  };
  for (const auto& c : cases) {
    TLz_Attr* name = Name(c.text);
    const NameRoles r = name->Roles(false);
    EXPECT_EQ(name->AsText(), c.text);
    EXPECT_EQ(Join({r.Object, r.Schema, r.Database, r.Server}), c.roles) << ToUtf8(c.text);
    EXPECT_EQ(name->GetQualifierText(), c.qualifier) << ToUtf8(c.text);
  }
  // With true the part before the name is the table, so b moves from schema to table and a from
  // database to schema.
  const NameRoles r = Name(u"a.b.c")->Roles(true);
  EXPECT_EQ(Join({r.Object, r.Table, r.Schema, r.Database}), "c b a - ");
}

TEST_F(Nodes, Datatypes) {
  const struct {
    std::u16string_view source, text;
  } cases[] = {
      {u"NUMERIC (10, 2)", u"NUMERIC(10, 2)"},
      {u"CHAR VARYING(5)", u"CHAR VARYING(5)"},
      {u"DATE FORMAT 'x'", u"DATE FORMAT 'x'"},
      {u"INTERVAL DAY(2) TO SECOND(3)", u"INTERVAL DAY(2) TO SECOND(3)"},
      {u"INT(11)/**/UNSIGNED ZEROFILL", u"INT(11) UNSIGNED ZEROFILL"},
      {u"ENUM('a','b')CHARACTER SET x", u"ENUM('a', 'b') CHARACTER SET x"},
      {u"emp . name % TYPE", u"emp.name%TYPE"},
      {u"INT [ 5 ] [ ]", u"INT[5][]"},
      {u"CLOB(2 M)", u"CLOB(2 M)"},
  };
  // The spacing is worked out anew: no blank before a parenthesis or around . and %, one after a
  // comma. The comment between INT(11) and UNSIGNED turns into a blank, so the words stay apart.
  for (const auto& c : cases) EXPECT_EQ(Over<TLz_TypeName>(c.source)->AsText(), c.text);

  TLz_TypeName* type = Make<TLz_TypeName>();
  // One token given to SetName is enough for a text, and it gets marked as a datatype.
  type->SetName(Token(u"int"), 39);
  EXPECT_EQ(type->AsText(), u"int");
  EXPECT_EQ(type->NameToken->ObjectKind, lokDatatype);
}

TEST_F(Nodes, ConstraintsKeepTheirTokens) {
  // Where the value goes depends on the kind: between the parentheses of CHECK, but right after
  // the word DEFAULT and before the tokens that follow it.
  const struct {
    uint8_t kind;
    std::u16string_view tokens, text;
    bool hasValue = false;
  } cases[] = {
      {ctNotNull, u"NOT NULL", u"NOT NULL"},
      {ctCheck, u"CHECK ( )", u"CHECK (v)", true},
      {ctDefault, u"DEFAULT FOR c WITH VALUES", u"DEFAULT v FOR c WITH VALUES", true},
      {ctCollate, u"COLLATE Latin1", u"COLLATE Latin1"},
      {ctComment, u"COMMENT 'x'", u"COMMENT 'x'"},
      {ctFulltext, u"FULLTEXT KEY", u"FULLTEXT KEY"},
      {ctNotForReplication, u"NOT FOR REPLICATION", u"NOT FOR REPLICATION"},
      {ctLogged, u"NOT LOGGED NOT COMPACT", u"NOT LOGGED NOT COMPACT"},
  };
  auto* column = Make<TLzColumnDef>();
  column->ColumnNameToken = Token(u"c");
  column->DataType = Over<TLz_TypeName>(u"int");
  column->AddNodeToken(Token(u"SPARSE"));
  column->Constraints = Make<TLz_List>();
  // Grows with each constraint, so the last check wants the column's own tokens first and then the
  // constraints in the order they were added.
  std::u16string columnText = u"c int SPARSE";
  for (const auto& c : cases) {
    auto* constraint = Make<TLzConstraint>();
    constraint->ConstraintKind = c.kind;
    for (TSourceToken* token : Scan(c.tokens)) constraint->AddNodeToken(token);
    if (c.hasValue) constraint->Expression = Text(u"v");
    EXPECT_EQ(constraint->AsText(), c.text);
    column->Constraints->Add(constraint);
    (columnText += u' ') += c.text;
  }
  EXPECT_EQ(column->AsText(), columnText);
}

TEST_F(Nodes, Calls) {
  auto* call = Make<TLz_FuncCall>();
  call->SetNameAttr(Name(u"dbo.f"));
  // A call without arguments still gets its parentheses.
  EXPECT_EQ(call->AsText(), u"dbo.f()");
  EXPECT_EQ(call->NameAttr()->GetNameToken()->ObjectKind, lokFunction);

  call->QuantifierToken = Token(u"*");
  EXPECT_EQ(call->AsText(), u"dbo.f(*)");

  call->QuantifierToken = Token(u"DISTINCT");
  // An argument may be a node or a bare token.
  call->Arguments = List({Name(u"a"), Token(u"b")});
  for (TSourceToken* token : Scan(u"IGNORE NULLS")) call->AddNodeToken(token);
  auto* within = Make<TLz_AnalyticFunction>();
  for (TSourceToken* token : Scan(u"WITHIN GROUP")) within->AddNodeToken(token);
  within->OrderByClause = Make<TLz_DummyNode>();
  auto* item = Make<TLz_SortGroupBy>();
  item->SortExpr = Name(u"c");
  item->DirectionToken = Token(u"DESC");
  // The sort list hangs on Node5 of a dummy node, and the text of the clause is taken from there.
  within->OrderByClause->Node5 = List({item});
  call->OverClause = Make<TLz_AnalyticFunction>();
  // Before puts one clause ahead of the other, so WITHIN GROUP is written first. Its own tokens
  // stand where the other clause has over.
  call->OverClause->Before = within;
  call->OverClause->PartitionList = List({Name(u"d"), Name(u"e")});
  // Words that the nodes supply come in lower case, as order by and partition by, while those from
  // tokens keep their case.
  EXPECT_EQ(call->AsText(), u"dbo.f(DISTINCT a,b IGNORE NULLS) WITHIN GROUP (order by c DESC) over (partition by d,e)");

  auto* cast = Make<TLz_CastArg>();
  cast->Operand = Name(u"x");
  cast->TargetType = Over<TLz_TypeName>(u"char(2)");
  // Only the inside of the CAST is written, without the word or its parentheses.
  EXPECT_EQ(cast->AsText(), u"x as char(2)");
}

TEST_F(Nodes, Aliases) {
  // The numbers as and name index the solid tokens. In AS a . b the name is token 3, yet the text
  // and the alias still cover the whole of a.b.
  const struct {
    std::u16string_view source;
    int as, name;  // the tokens AS and name, -1 none
    std::u16string_view without, with, alias;
  } cases[] = {
      {u"x", -1, 0, u"x", u"as x", u"x"},
      {u"AS x", 0, 1, u"x", u"AS x", u"x"},
      {u"AS a . b", 0, 3, u"a.b", u"AS a.b", u"a.b"},
      {u"AS v(a,b)", 0, 1, u"v (a, b)", u"AS v (a, b)", u"v"},
  };
  for (const auto& c : cases) {
    auto* alias = Make<TLz_AliasClause>();
    const auto tokens = Scan(c.source);
    alias->SetStartToken(tokens.front());
    alias->SetEndToken(tokens.back());
    if (c.as >= 0) alias->AsToken = tokens[c.as];
    alias->AliasNameToken = tokens[c.name];
    // In AS v(a,b) the tokens 3 and 5 are a and b, past the parenthesis and the comma.
    if (c.source.ends_with(u')')) alias->ColumnNameList = List({tokens[3], tokens[5]});
    EXPECT_EQ(alias->AsText(), c.without);
    // HasAs decides whether AS is written, even if there is a token for it. The spelling is that
    // of AsToken, or a lower-case as if there is none.
    alias->HasAs = 1;
    EXPECT_EQ(alias->AsText(), c.with);
    EXPECT_EQ(alias->GetAliasText(), c.alias);
  }
}

TEST_F(Nodes, ParenthesesOfQueries) {
  auto* query = Make<TLz_SelectStmt>();
  query->AddNodeToken(Token(u"SELECT"));
  const auto tokens = Scan(u"( ( ( ) ) )");
  // Writes each parenthesis as its place in the text and the SELECT as S, so one string shows the
  // order of the node's tokens.
  const auto order = [&] {
    std::string text;
    for (TSourceToken* token : query->NodeTokens()) {
      const auto at = std::find(tokens.begin(), tokens.end(), token);
      text += at == tokens.end() ? "S" : std::to_string(at - tokens.begin());
    }
    return text;
  };
  // Pairs are added from the inside out. Each must enclose the earlier ones, and all must stay
  // ahead of SELECT.
  query->AddParens(tokens[2], tokens[3]);
  query->AddParens(tokens[1], tokens[4]);
  EXPECT_EQ(order(), "1234S");

  auto* first = Make<TLz_DummyNode>();
  AttachSelectOptions(query, first, nullptr, nullptr);
  // Closing makes the two pairs so far the inner ones, so the third is counted on its own.
  query->CloseParens();
  query->AddParens(tokens[0], tokens[5]);
  EXPECT_EQ(order(), "012345S");
  EXPECT_EQ(query->InnerParenCount, 2);
  EXPECT_EQ(query->ParenCount, 1);
  EXPECT_EQ(query->SelectToken()->GetText(), u"SELECT");

  // A second ORDER BY must throw and leave the first in place. The same goes for a second clause
  // in the place of FOR UPDATE, which must throw too.
  EXPECT_THROW(AttachSelectOptions(query, Make<TLz_DummyNode>(), nullptr, nullptr), std::runtime_error);
  EXPECT_EQ(query->OrderByClause, first);
  AttachSelectOptions(query, nullptr, Make<TLz_for_update_clause>(), nullptr);
  EXPECT_THROW(AttachSelectOptions(query, nullptr, Make<TLz_Node>(), nullptr), std::runtime_error);
}

TEST_F(Nodes, QueryClauses) {
  const auto t = Scan(u"LIMIT 5 , 10 OFFSET START WITH CONNECT BY NOCYCLE NULLS LAST");
  auto* limit = Make<TLz_SelectLimitClause>();
  limit->LimitKeyword = t[0], limit->CountToken = t[3];
  EXPECT_EQ(limit->AsText(), u"10");
  // With a comma the offset is written first, as 5, 10; with the OFFSET keyword it comes after the
  // count. The word LIMIT is not part of the text.
  limit->OffsetToken = t[1], limit->CommaToken = t[2];
  EXPECT_EQ(limit->AsText(), u"5, 10");
  limit->CommaToken = nullptr, limit->OffsetKeyword = t[4];
  EXPECT_EQ(limit->AsText(), u"10 OFFSET 5");

  auto* tree = Make<TLz_hierarchial_query_clause>();
  tree->ConnectKeyword = t[7], tree->ByKeyword = t[8], tree->NocycleKeyword = t[9];
  tree->ConnectByCondition = Text(u"a = b");
  EXPECT_EQ(tree->AsText(), u"CONNECT BY NOCYCLE a = b");
  tree->StartKeyword = t[5], tree->WithKeyword = t[6], tree->StartWithCondition = Text(u"a = 1");
  EXPECT_EQ(tree->AsText(), u"CONNECT BY NOCYCLE a = b START WITH a = 1");
  // This flag alone decides which half is written first, not the order in which the fields were
  // set.
  tree->StartWithFirst = 1;
  EXPECT_EQ(tree->AsText(), u"START WITH a = 1 CONNECT BY NOCYCLE a = b");

  auto* item = Make<TLz_SortGroupBy>();
  item->SortExpr = Name(u"a");
  item->NullsClause = Make<TLz_DummyNode>();
  // NullsOrder gives back this number, while the text comes from the two tokens.
  item->NullsClause->IntValue1 = 2;
  item->NullsClause->AddNodeTokens(t[10], t[11]);
  EXPECT_EQ(item->AsText(), u"a NULLS LAST");
  EXPECT_EQ(item->NullsOrder(), 2);
}

TEST_F(Nodes, TableSources) {
  auto* rows = Make<TLz_TableValueConstructor>();
  rows->RowList = Make<TLz_List>();
  for (int i = 0; i < 2; ++i) {
    auto* row = Make<TLz_RowValueExpressionListNode>();
    row->ValueList = List({Text(u"1"), Text(u"'a'")});
    rows->RowList->Add(row);
  }
  EXPECT_EQ(rows->AsText(), u"(values (1,'a'),(1,'a'))");
  // The second row is indented by 8, the width of "(VALUES ", so that the rows line up. In the
  // pivot below, FOR stands under the opening parenthesis.
  EXPECT_EQ(Printed(*rows), u"(VALUES (1, 'a'),\r\n        (1, 'a'))");

  auto* pivot = Make<TLz_MssqlPivotTable>();
  pivot->PivotToken = Token(u"PIVOT");
  auto* clause = pivot->PivotClause = Make<TLz_MssqlPivotClause>();
  clause->Aggregate = Make<TLz_FuncCall>();
  clause->Aggregate->SetNameAttr(Name(u"sum"));
  clause->PivotColumn = Name(u"year");
  clause->InList = List({Token(u"a"), Token(u"b")});
  EXPECT_EQ(Printed(*pivot), u"PIVOT (sum()\r\n      FOR year IN (a, b))");
}

/// Walks and texts go along a chain of joins in a loop.
TEST_F(Nodes, LongJoins) {
  // Deep enough that one nested call for each join could run out of stack.
  constexpr int kJoins = 50'000;
  const auto t = Scan(u"LEFT JOIN");
  TLz_Node* left = Name(u"t");
  // Each join takes the one before as its left operand, so the tree is a chain to the left. All of
  // them share the same two keyword tokens.
  for (int i = 0; i < kJoins; ++i) {
    auto* join = Make<TLz_JoinExpr>();
    join->JoinKind = jkLeft;
    join->LeftOperand = left;
    join->AddNodeTokens(t[0], t[1]);
    join->RightOperand = Name(u"s");
    left = join;
  }
  const std::u16string text = left->AsText();
  // One character for t and 12 for each join make 600,001.
  EXPECT_EQ(text.size(), 1 + kJoins * std::u16string_view(u" LEFT JOIN s").size());
  EXPECT_EQ(text.substr(0, 25), u"t LEFT JOIN s LEFT JOIN s");
  // The first token lies under 50,000 left operands.
  EXPECT_EQ(left->StartToken()->GetText(), u"t");
}

TEST_F(Nodes, TextKeepsTokensApart) {
  // Comments and line breaks of the source are blanks at most; tokens from elsewhere do not run into them.
  TLzSimpleNode* node = Over<TLzSimpleNode>(u"a/* x */b -- y\nc");
  EXPECT_EQ(node->AsText(), u"a b c");
  auto* literal = Make<TLz_Const>();
  TSourceToken own;
  // This token is not in the source list, so its place there cannot tell how to space it. The
  // blank in the result matters, as --1 would read as a comment.
  own.SetText(u"-1");
  literal->AddNodeTokens(Token(u"-"), &own);
  EXPECT_EQ(literal->AsText(), u"- -1");
}

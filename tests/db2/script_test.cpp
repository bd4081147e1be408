// DB2 from text to statements: tokens, and where statements end.
#include "dialects/db2/db2sqlstatement.h"
#include "tests/support/properties.h"

namespace vorantis {
namespace {

/// The solid tokens with "|" between them.
std::string Tokens(std::u16string_view sql) {
  TVorantisParser scanner(DbVDB2);
  scanner.TokenizeText(std::u16string(sql));
  std::u16string text;
  for (int i = 0; i < scanner.SourceTokenList.Count(); ++i) {
    const TSourceToken& token = *scanner.SourceTokenList[i];
    if (token.IsSolid()) (text += text.empty() ? u"" : u"|") += token.GetText();
  }
  return ToUtf8(text);
}

std::vector<TSqlStatementType> Types(Script& script) {
  std::vector<TSqlStatementType> types;
  for (const auto& statement : script.parser.SqlStatements) types.push_back(statement->SqlStatementType);
  return types;
}

TEST(Db2Scanner, TokensEndWhereTheServerEndsThem) {
  const std::pair<std::u16string_view, std::string_view> cases[] = {
      {uR"('C:\dir\' , 'x')", R"('C:\dir\'|,|'x')"},
      {uR"('it\'s' a)", R"('it\'s'|a)"},
      {u"'it''s' n'a' X'0F' x '0F'", "'it''s'|n'a'|X'0F'|x '0F'"},
      {u"a-b a-1 :a-b :a-1", "a|-|b|a|-|1|:a-b|:a-1"},
      {u"a--note\nb :h--note\nc", "a|b|:h|c"},
      {u"a*.5 a=#n a=:b a=? a!=-1", "a|*|.5|a|=|#n|a|=|:b|a|=|?|a|!=|-|1"},
      {u"a->b a..b a::int", "a|->|b|a|..|b|a|:|:int"},
      {u"l1: end@ @@", "l1:|end|@|@|@"},
      {u"a /* b /* c */ d */ e", "a|e"},
      {u"a &b & c", "a|&b|&|c"},
      {u"a\\b \\ \\\n c", "a|\\|b|c"},
  };
  for (const auto& [sql, tokens] : cases) EXPECT_EQ(Tokens(sql), tokens);
}

TEST(Db2Scanner, KeepsWhatIsLongOrOpen) {
  const std::u16string name = u'"' + std::u16string(3000, u'n') + u'"';
  EXPECT_EQ(Tokens(name), ToUtf8(name));

  for (const std::u16string_view rest : {u"/* open", u"'open", u"\"open"}) {
    Script script(u"select a from t;\nselect " + std::u16string(rest) + u" to the end", DbVDB2);
    EXPECT_NE(script.parser.Parse(), 0);
    EXPECT_NE(script.formatted().find("open to the end"), std::string::npos);
  }
}

TEST(Db2Scanner, AnotherDelimiterEndsNamesAndOperators) {
  Script script(u"create procedure p () begin set a = 1; end#select a from t#", DbVDB2);
  script.parser.StatementDelimiter = u'#';
  EXPECT_EQ(script.parser.Parse(), 0) << ToUtf8(script.parser.ErrorMessages());
  EXPECT_EQ(Types(script), (std::vector{sstDb2CreateProcedure, sstSelect}));
}

TEST(Db2Splitter, BothTerminatorsGiveTheSameStatements) {
  const std::u16string sql =
      u"create table t (a char(8) for bit data)@\n"
      u"create view v as select case when a = 1 then 2 end c from t@\n"
      u"create trigger g after insert on t for each row begin atomic declare k char(8) for bit data;\n"
      u"  if a = 1 then set k = case a when 1 then 2 end; end if; end@\n"
      u"create procedure p () begin\n"
      u"  declare c cursor for select a from t where (a = 1) for update of a;\n"
      u"  declare continue handler for not found if a = 1 then set a = 2; end if;\n"
      u"  l: for r as select a from t do case when a = 1 then leave l; end case; end for l;\n"
      u"  repeat set a = 1; until a = 1 end repeat; end@\n"
      u"create procedure ext () language c external name 'x'@\n"
      u"create function f () returns int language sql return 1@\n"
      u"outer: begin while a < 1 do set a = 1; end while; end@\n"
      u"values 1@\n";
  for (const std::u16string& text : {sql, ReplaceString(sql, u"@", u";", rfReplaceAll)}) {
    Script script(text, DbVDB2);
    EXPECT_EQ(script.parser.Parse(), 0) << ToUtf8(script.parser.ErrorMessages());
    EXPECT_EQ(Types(script),
              (std::vector{sstCreateTable, sstCreateView, sstDb2CreateTrigger, sstDb2CreateProcedure,
                           sstDb2CreateProcedure, sstDb2Createfunction, sstDb2ProcedureCompoundStatement, sstSelect}));
    ExpectNothingLost(text, DbVDB2);
  }
}

TEST(Db2Splitter, AMistakeStaysInItsRoutine) {
  std::u16string sql;
  for (int i = 1; i <= 5; ++i) {
    sql += i == 3 ? u"create procedure p () begin if a = 1 delete from t; end if; end@\n"
                  : u"create procedure p () begin if a = 1 then delete from t; end if; end@\n";
  }
  Script script(sql, DbVDB2);
  ASSERT_EQ(script.parser.Parse(), 1);
  EXPECT_TRUE(script.parser.ErrorMessages().starts_with(u"delete(3,38)")) << ToUtf8(script.parser.ErrorMessages());
  ASSERT_EQ(script.parser.SqlStatements.size(), 5u);
  for (int i = 0; i < 5; ++i) EXPECT_EQ(script.get(i).IsAnalyzed, i != 2);
  ExpectNothingLost(sql, DbVDB2);
}

TEST(Db2Splitter, AnEndTooFewOrTooManyStaysInItsRoutine) {
  const std::u16string sound = u"create procedure p () begin set a = 1; end@\n";
  for (const std::u16string body : {
           u"begin set a = 1;",
           u"set a = case when b = 1 then 1;",
           u"if a = 1 then set a = 2; end; if b = 1 then set b = 2; end if; delete from t;",
           u"declare exit handler for not found set a = 1; end; delete from t;",
       }) {
    const std::u16string sql = sound + u"create procedure q () begin " + body + u" end@\n" + sound + u"values 1@";
    for (const std::u16string& text : {sql, ReplaceString(sql, u"@", u";", rfReplaceAll)}) {
      SCOPED_TRACE(ToUtf8(text));
      Script script(text, DbVDB2);
      EXPECT_EQ(script.parser.Parse(), 1);
      ASSERT_EQ(script.parser.SqlStatements.size(), 4u);
      for (int i = 0; i < 4; ++i) EXPECT_EQ(script.get(i).IsAnalyzed, i != 1);
      ExpectNothingLost(text, DbVDB2);
    }
  }
}

/// No rule reads the routine of a module, so its END begins a statement, which belongs to none above.
TEST(Db2Splitter, AnEndLeftOverCostsNoStatementAbove) {
  for (const std::u16string above : {u"declare global temporary table u (a int)", u"create type y as int array[9]"}) {
    SCOPED_TRACE(ToUtf8(above));
    Script script(above + u";\ninsert into t values (1);\nalter module m add procedure p () begin set a = 1; end;",
                  DbVDB2);
    EXPECT_NE(script.parser.Parse(), 0);
    ASSERT_GT(script.parser.SqlStatements.size(), 2u);
    EXPECT_EQ(script.get(1).SqlStatementType, sstInsert);
  }
}

TEST(Db2Commands, CredentialsKeepTheirCaseWhereNothingIsParsed) {
  for (const char16_t* sql : {u"if a = 1 then connect to db user Select using From; end if",
                              u"create procedure p () begin mistake; connect user Select using From; end@"}) {
    const std::string text = Script(sql, DbVDB2).formatted();
    EXPECT_NE(text.find(" Select "), text.npos) << text;
    EXPECT_NE(text.find(" From;"), text.npos) << text;
  }
}

TEST(Db2Commands, UnreadTextStaysAsItIs) {
  EXPECT_EQ(Script(u"connect to db user user using pa!ss;", DbVDB2).formatted(),
            "CONNECT TO db USER user USING pa!ss;\n");
  ExpectText(Script(u"connect to db user u using pa!ss", DbVDB2).get(), u"connect to db user u using pa!ss");
  EXPECT_NE(Script(u"connect to db user u using pa!ss", DbVDB2).get().AsText().find(u"pa!ss"), std::u16string::npos);
  EXPECT_EQ(ToUtf8(Script(u"comment on table t is GX'0041'", DbVDB2).get().AsText()), "comment on table t is GX'0041'");
}

}  // namespace
}  // namespace vorantis

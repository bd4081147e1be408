// The forms in which the component hands over a formatted script.
#include <gtest/gtest.h>

#include <filesystem>

#include "core/lzfmtopt.h"
#include "core/text.h"
#include "core/textfile.h"
#include "driver/component/sqlinstring.h"
#include "driver/output/formats.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

namespace {

class Output : public testing::Test {
 protected:
  void TearDown() override { GlobalFmtOpt.SetDefaults(); }

  std::u16string Format(std::u16string_view sql, int format = ofSql) {
    parser.SqlText().Clear();
    parser.SqlText().Add(std::u16string(sql));
    result = parser.PrettyPrintTo(format);
    return parser.FormattedSqlText.Text();
  }

  TVorantisParser parser{DbVMssql};
  int result = 0;
};

}  // namespace

// --- Host languages --------------------------------------------------------------------------------------------------

TEST_F(Output, HostCodeBuildsTheText) {
  OutputText plain;
  plain.AddLine(FromUtf8("it''s \"$x\" \\ %s ?\?=\t\x1b"));
  plain.AddLine(FromUtf8("two\nlines “q”"));
  const struct {
    int format;
    const char16_t* name;
    const char* code;
  } cases[] = {
      {ofCsharp, u"s", R"(string s = "it''s \"$x\" \\ %s ??=\t\u001b\r\n" +
    "two\nlines “q”";
)"},
      {ofCsharpsbd, u"", R"(StringBuilder sql = new StringBuilder();
sql.Append("it''s \"$x\" \\ %s ??=\t\u001b\r\n");
sql.Append("two\nlines “q”");
)"},
      {ofvb, u"s", R"(Dim s As String
s = "it''s ""$x"" \ %s ??=" & ChrW(9) & "" & ChrW(27) & "" & vbCrLf
s = s & "two" & ChrW(10) & "lines " & ChrW(8220) & "q" & ChrW(8221) & ""
)"},
      {ofjavasbf, u"s", R"(StringBuffer s = new StringBuffer();
s.append("it''s \"$x\" \\ %s ??=\t\033\r\n");
s.append("two\nlines “q”");
)"},
      {ofvc, u"s", R"(CString s;
s += _T("it''s \"$x\" \\ %s ?\?=\t\033\r\n");
s += _T("two\nlines “q”");
)"},
      {ofpascal, u"Var", R"(&var := 'it''''s "$x" \ %s ??='#9''#27'' + #13#10 +
  'two'#10'lines “q”';
)"},
      {ofphp, u"$s", R"($s = "it''s \"\$x\" \\ %s ??=\t\x1b\r\n" .
    "two\nlines “q”";
)"},
  };
  for (const auto& c : cases) {
    const std::u16string code = HostCode(plain, c.format, c.name).text;
    EXPECT_EQ(ToUtf8(ReplaceString(code, LineBreak, u"\n", rfReplaceAll)), c.code) << c.format;
  }
}

TEST_F(Output, HostCodeCutsLongLiterals) {
  OutputText plain;
  plain.AddLine(std::u16string(249, u'x') + u"\U0001F600" + u"y");
  EXPECT_EQ(HostCode(plain, ofpascal, u"s").text,
            u"s := '" + std::u16string(249, u'x') + u"' +\r\n  '\U0001F600y';\r\n");
}

// --- Scripts ---------------------------------------------------------------------------------------------------------

TEST_F(Output, ScriptWithGoodAndBadStatements) {
  const char16_t sql[] =
      u"-- head\nselect a,'x  y' from t -- tail\n where b=1\ngo\n  selekt  x,\n 'open' /* c */ form y;\n"
      u"/* own */ rollback  work; select 1; /* same\nline */\n\n-- end\n";
  const char16_t formatted[] =
      u"-- head\r\n"
      u"SELECT a,\r\n"
      u"       'x  y'\r\n"
      u"FROM   t -- tail\r\n"
      u"WHERE  b = 1\r\n"
      u"GO\r\n"
      u"  selekt  x,\r\n"
      u" 'open' /* c */ form y;\r\n"
      u"\r\n"
      u"/* own */\r\n"
      u"ROLLBACK WORK;\r\n"
      u"\r\n"
      u"SELECT 1; /* same\r\nline */\r\n"
      u"\r\n"
      u"-- end\r\n";
  EXPECT_EQ(ToUtf8(Format(sql)), ToUtf8(formatted));
  EXPECT_EQ(result, 1);
  ASSERT_EQ(parser.SqlStatements.size(), 5u);
  for (const auto& statement : parser.SqlStatements) EXPECT_EQ(statement, nullptr);
  EXPECT_EQ(ToUtf8(Format(formatted)), ToUtf8(formatted));
}

TEST_F(Output, Options) {
  const struct {
    void (*set)();
    size_t changes;  // in the rule log
    const char *sql, *formatted;
  } cases[] = {
      {[] { GlobalFmtOpt.CompactMode = 1; }, 0, "select a -- c\nfrom (select b from t) u\ngo\nselect 2",
       "SELECT a -- c\nFROM (SELECT b FROM t) u\nGO\nSELECT 2\n"},
      {[] { GlobalFmtOpt.BracketIdentifiers = 1; }, 4, "select t.a, @b, $action, count(*) from s.t",
       "SELECT [t].[a],\n       @b,\n       $action,\n       count(*)\nFROM   [s].[t]\n"},
      {[] { GlobalFmtOpt.AddMissingSemicolon = 1; }, 1, "select 1 -- c\ngo\nselect 2;",
       "SELECT 1; -- c\nGO\nSELECT 2;\n"},
      {[] { GlobalFmtOpt.AddMissingSemicolon = 1; }, 2,
       "alter database d set RECOVERY SIMPLE with XMLNAMESPACES ('u' as n) select 1",
       "ALTER DATABASE d SET RECOVERY SIMPLE;\n\nWITH XMLNAMESPACES ('u' AS n)\nSELECT 1;\n"},
      {[] { GlobalFmtOpt.RemoveRedundantParentheses = 1; }, 3,
       "select (((a))), ((select 1)) from t where ((b = 1)) select c",
       "SELECT (a),\n       ((SELECT 1))\nFROM   t\nWHERE  (b = 1)\n\nSELECT c\n"},
      {[] { GlobalFmtOpt.RemoveRedundantParentheses = GlobalFmtOpt.AddMissingSemicolon = 1; }, 2, "select ((a))",
       "SELECT (a);\n"},
      {[] { GlobalFmtOpt.LineWidth = 12; }, 0, "select aaaa + bbbb + cccc",
       "SELECT aaaa\n       + bbbb\n       + cccc\n"},
      {[] { GlobalFmtOpt.ShowLineNumbers = 1; }, 0, "select 'a\nb', 1, 2, 3, 4, 5, 6, 7, 8, 9",
       " 1 SELECT 'a\nb',\n 2        1,\n"},
  };
  for (const auto& c : cases) {
    c.set();
    const std::string text = ToUtf8(ReplaceString(Format(FromUtf8(c.sql)), LineBreak, u"\n", rfReplaceAll));
    EXPECT_EQ(text.substr(0, strlen(c.formatted)), c.formatted);
    EXPECT_EQ(result, 0) << ToUtf8(parser.ErrorMessages());
    EXPECT_EQ(TLzFmtOpt::RuleLog.size(), c.changes) << c.sql;
    GlobalFmtOpt.SetDefaults();
  }
}

TEST_F(Output, SourceLayoutWithCaseOptions) {
  EXPECT_EQ(Format(u"select  a,b\n\tfrom T  ;\n\n", oftxtmodifycase), u"SELECT  a,b\r\n\tFROM T  ;\r\n");
}

TEST_F(Output, CheckFindsTokensThatAreLost) {
  std::u16string name = u"new . u";
  parser.Events().OnTableToken = [&](TLz_Node*, TSourceToken* token, TCustomSqlStatement*) { token->SetText(name); };
  EXPECT_EQ(Format(u"select a from t where b = 1"), u"SELECT a\r\nFROM   new . u\r\nWHERE  b = 1\r\n");
  EXPECT_EQ(result, 0);

  name = u"u /* old";
  Format(u"select a from t where b = 1");
  ASSERT_EQ(result, 1);
  EXPECT_EQ(parser.SyntaxErrors[0].Kind, ekPrettyPrint);
  EXPECT_EQ(parser.SyntaxErrors[0].Hint, u"pp check error:u /* old");
}

TEST_F(Output, CheckKnowsWordsThatAHandlerHasMadeComments) {
  parser.OnTokenlizerToken = [](TLzComponent*, TSourceToken* token) {
    if (!IsAnyOf(token->GetText(), {u"or", u"alter"})) return;
    token->TokenKind = tkBlockComment;
    token->TokenCode = TC_BLOCK_COMMENT;
  };
  EXPECT_EQ(Format(u"create or alter view v as select /* b */ a from t or"),
            u"CREATE or alter VIEW v\r\nAS\r\n  SELECT /* b */ a\r\n  FROM   t or\r\n");
  EXPECT_EQ(result, 0) << ToUtf8(parser.ErrorMessages());
}

TEST_F(Output, SqlInString) {
  const struct {
    const char16_t *string, *formatted;
  } cases[] = {
      {u"N'select a,''x\ny'' from t'", u"N'SELECT a,\r\n         ''x\ny''\r\n  FROM   t'"},
      {u"'selekt 1 form t'", nullptr},
      {u"'a'", nullptr},
      {u"[select 1]", nullptr},
  };
  for (const auto& c : cases) {
    ASSERT_EQ(parser.TokenizeText(c.string), 0);
    TSourceToken& token = *parser.SourceTokenList[0];
    EXPECT_EQ(FormatSqlInString(token), c.formatted != nullptr);
    EXPECT_EQ(ToUtf8(token.GetText()), ToUtf8(c.formatted ? c.formatted : c.string));
  }
}

// --- Forms -----------------------------------------------------------------------------------------------------------

TEST_F(Output, Markup) {
  GlobalFmtOpt.Attributes[sfkSQString].Bold = 1;
  GlobalFmtOpt.Attributes[sfkSQString].Background = 0xFFFF00;
  const char16_t sql[] = u"select '<&\n{\\' \u00E9\U0001F600";
  EXPECT_EQ(ToUtf8(Format(sql, ofhtml)),
            ToUtf8(u"<pre>\r\n<span style=\"color:#0000FF\">SELECT</span> "
                   u"<span style=\"color:#FF0000;background-color:#FFFF00;font-weight:bold\">'&lt;&amp;\n{\\'</span> "
                   u"\u00E9\U0001F600\r\n</pre>\r\n"));

  const std::u16string rtf = parser.ToRtf(ofrtf);
  EXPECT_TRUE(rtf.starts_with(u"{\\rtf1\\ansi\\ansicpg1252\\deff0{\\fonttbl{\\f0\\fmodern Courier New;}}{\\colortbl;"));
  EXPECT_TRUE(
      rtf.ends_with(u"\\red255\\green255\\blue0;}\\f0\\fs20 {\\cf2 SELECT} {\\cf4\\highlight35\\b '<&\\par\r\n"
                    u"\\{\\\\'} {\\cf1 \\u233?\\u-10179?\\u-8704?}}\r\n"));
  EXPECT_EQ(parser.ToRtf(ofjava), rtf);

  // What nobody has closed ends with the last line.
  for (const int format : {ofrtf, ofrtfkeeplayout}) {
    EXPECT_TRUE(Format(u"select\n1\nselect 'a", format).ends_with(u"b 'a}}\r\n"));
  }
}

TEST_F(Output, EmbeddedSql) {
  const std::u16string literal = u"'" + std::u16string(60, u'x') + u"'";
  const std::u16string sql = u"-- a */ b\nselect a, " + literal + u", 'two\nlines' from t;\ngo\n";
  EXPECT_EQ(ToUtf8(Format(sql, ofproc)), ToUtf8(u"/* a * / b */\r\nEXEC SQL\r\nSELECT a,\r\n       " + literal +
                                                u",\r\n       'two\nlines'\r\nFROM   t;\r\n/* GO */\r\n"));
  EXPECT_EQ(ToUtf8(Format(sql, ofprocobol)), ToUtf8(u"      * a */ b\r\n"
                                                    u"           EXEC SQL\r\n"
                                                    u"             SELECT a,\r\n"
                                                    u"                    '" +
                                                    std::u16string(51, u'x') +
                                                    u"\r\n"
                                                    u"      -    '" +
                                                    std::u16string(9, u'x') +
                                                    u"',\r\n"
                                                    u"                    'two' || CHR(10) ||'lines'\r\n"
                                                    u"             FROM   t\r\n"
                                                    u"           END-EXEC.\r\n"
                                                    u"      * GO\r\n"));
}

TEST_F(Output, Files) {
  parser.OutputFileName = FromUtf8(testing::TempDir() + "vorantis_output_test.txt");
  for (const int format : {ofSql, ofrtf}) {
    const std::u16string text = Format(u"select '\u00E9'", format);
    std::u16string saved;
    TTextCharset charset;
    EXPECT_EQ(LoadTextFile(parser.OutputFileName, saved, charset), TFileResult::Ok);
    EXPECT_EQ(ToUtf8(saved), ToUtf8(text));
    EXPECT_EQ(charset, format == ofrtf ? TTextCharset::Ansi : TTextCharset::Utf8);  // Ansi: no mark
  }
  std::filesystem::remove(ToUtf8(parser.OutputFileName));

  parser.OutputFileName = u"/no/such/folder/out.sql";
  EXPECT_EQ(Format(u"select 1"), u"SELECT 1\r\n");
  EXPECT_EQ(result, 1);
  EXPECT_EQ(parser.SyntaxErrors[0].TokenText, u"/no/such/folder/out.sql can not be written!");
}

TEST_F(Output, FileThatEndsInALiteral) {
  parser.SqlFileName = FromUtf8(testing::TempDir() + "vorantis_open_literal.sql");
  for (const auto text : {u"select 'a", u"select 'a\n"}) {
    ASSERT_TRUE(SaveTextFile(parser.SqlFileName, text, TTextCharset::Utf8));
    EXPECT_EQ(parser.PrettyPrint(), 1) << ToUtf8(parser.ErrorMessages());  // the literal, not the check of the output
  }
  std::filesystem::remove(ToUtf8(parser.SqlFileName));
}

TEST_F(Output, OneRunDoesNotReachTheNext) {
  GlobalFmtOpt.BracketIdentifiers = 1;
  parser.SqlText().Add(u"select a");
  parser.ToPhp(u"q");
  EXPECT_EQ(TLzFmtOpt::VariableName, u"q");
  EXPECT_EQ(TLzFmtOpt::RuleLog.size(), 1u);
  GlobalFmtOpt.BracketIdentifiers = 0;
  EXPECT_EQ(Format(u"select a", ofphp), u"$sql = \"SELECT a\";\r\n");
  EXPECT_TRUE(TLzFmtOpt::RuleLog.empty());
}

TEST_F(Output, ScriptXml) {
  parser.SqlText().Add(u"select '<&'");
  const std::u16string xml = parser.ScriptXml();
  EXPECT_TRUE(xml.starts_with(u"<?xml version=\"1.0\" ?>\r\n<sqlscript dbvendor=\"mssql\">\r\n<"));
  EXPECT_TRUE(xml.ends_with(u">\r\n</sqlscript>"));
  EXPECT_NE(xml.find(u"'&lt;&amp;'"), xml.npos);

  parser.SqlText().Clear();
  parser.SqlText().Add(u"selekt '<' form t");
  EXPECT_NE(parser.ScriptXml().find(u"<SyntaxError>selekt(1,1) expected token:"), xml.npos);
}

TEST_F(Output, DialectWithoutScanner) {
  TVorantisParser unknown(DbVHive);
  unknown.SqlText().Add(u"select 1");
  EXPECT_EQ(unknown.PrettyPrint(), -1);
  EXPECT_EQ(unknown.ToJava(u"s"), u"");
  EXPECT_EQ(unknown.ErrorCount(), 1);
}

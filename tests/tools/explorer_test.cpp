/*
 * Parses SQL scripts, lets the explorer sort the names in them into a tree of servers, databases,
 * schemas and what lies below, and compares that tree as an outline, a report or XML. The steps
 * build on each other: Explore reads the statements that Parse has left and makes ObjectTree and
 * XmlText, and CollectObjects then fills the lists that GetReport prints. Tests of the tree or the
 * XML can therefore do without CollectObjects, while those of the report call it first.
 */
#include "tests/support/properties.h"
#include "tools/lzdbobjects.h"

namespace vorantis {
namespace {

// The explorer holds a pointer to the parser's own statement list, not a copy. The parser lives in
// the base class, so it is built before the explorer and outlives it. Parse has to come before
// Explore, which would otherwise find an empty list.
struct Explored : Script {
  explicit Explored(std::u16string_view sql, TDbVendor vendor = DbVMssql) : Script(sql, vendor) {
    parser.Parse();
    explorer.SqlStatements = &parser.SqlStatements;
    explorer.Explore();
  }
  TLzScriptExplorer explorer;
};

/// "name 1:8 2:3 [children]", with "?" for a default name.
std::string Outline(const TLzScriptExplorer& explorer, const TLzDBObjectList& objects) {
  std::string text;
  for (const TLzDBObject* object : objects) {
    if (!text.empty()) text += ", ";
    text += explorer.IsDefault(*object) ? "?" : ToUtf8(object->GetName());
    // An object named several times is one node with several places. In the first case of Tree,
    // "Emp 1:20 1:34 1:44" stands for FROM, DELETE and the prefix of emp.A; the alias e gets no
    // place of its own, but its e.a counts for the column a of Emp.
    for (const TSourceToken& token : object->Occurrences) {
      text += " " + std::to_string(token.LineNo) + ":" + std::to_string(token.ColumnNo);
    }
    if (object->Children.Count()) text += " [" + Outline(explorer, object->Children) + "]";
  }
  return text;
}

TEST(Explorer, Tree) {
  // Each outline starts at the server, then goes down through database, schema, table and field,
  // with a "?" for a level the script leaves out: d..t is d, "?", t. USE changes the database of
  // the unqualified tables after it. Names in an executed string are counted from the start of
  // that string, so the t of 't.a' is at 1:8 and not at 1:15. In the last case the unfinished
  // first statement adds nothing, and the second is still explored.
  const struct {
    const char16_t* sql;
    const char* tree;
  } cases[] = {
      {u"select e.a, b from Emp e; delete emp where emp.A = 1", "? [? [? [Emp 1:20 1:34 1:44 [a 1:10 1:48, b 1:13]]]]"},
      {u"select 1 from a.t, b.t, [t], t", "? [? [a 1:15 [t 1:17], b 1:20 [t 1:22], ? [[t] 1:25, t 1:30]]]"},
      {u"select 1 from v.d.s.t", "v 1:15 [d 1:17 [s 1:19 [t 1:21]]]"},
      {u"use x select 1 from d..t, v...u, v..s.w",
       "? [x 1:5, d 1:21 [? [t 1:24]]], v 1:27 1:34 [? [s 1:37 [w 1:39], ? [u 1:31]]]"},
      {u"use d\ndrop table t, dbo.u", "? [d 1:5 [? [t 2:12]], ? [dbo 2:15 [u 2:19]]]"},
      {u"if 1 = 1 begin use d; drop table t end", "? [d 1:20 [? [t 1:34]]]"},
      {u"with c as (select k from t) select c.k from c", "? [? [? [t 1:26 [k 1:19]]]]"},
      {u"exec ('select t.a from t')", "? [? [? [t 1:17 1:8 [a 1:10]]]]"},
      {u"select a from t where;\nselect f(b) from u", "? [? [? [u 2:18 [b 2:10], f 2:8]]]"},
  };
  for (const auto& [sql, tree] : cases) {
    Explored script(sql);
    EXPECT_EQ(Outline(script.explorer, script.explorer.ObjectTree), tree) << ToUtf8(sql);

    // Exploring leaves the tokens as they are, and counts none twice.
    TLzScriptExplorer again;
    again.SqlStatements = &script.parser.SqlStatements;
    again.Explore();
    // A second call on the same explorer has to build the tree anew. If it added to the first one,
    // Emp could show six places instead of three.
    again.Explore();
    EXPECT_EQ(Outline(again, again.ObjectTree), tree) << ToUtf8(sql);
  }
}

/// Each names the tables t and u.
TEST(Explorer, TablesInOutOfTheWayPlacesAreListedAndCanBeRenamed) {
  const std::pair<TDbVendor, std::u16string> cases[] = {
      {DbVMssql, u"select a from t, changetable(changes u, 5) c"},
      {DbVMssql, u"insert t select a from openxml(@d, '/a') with (u)"},
      {DbVOracle, u"select a from t partition (p) sample (10) seed ((select 1 from u))"},
      {DbVOracle, u"insert into t values (1) log errors into u reject limit 1"},
      {DbVOracle, u"alter table t rename to u"},
      {DbVMysql, u"alter table t rename to u"},
      {DbVMysql, u"create table t (like u)"},
      {DbVMysql, u"create table t (a int) union = (u)"},
      {DbVMysql, u"create trigger r before insert on u for each row delete from t"},
      {DbVDB2, u"create trigger r after insert on u for each row mode db2sql delete from t"},
      {DbVDB2, u"create table t like u"},
      {DbVDB2, u"create table t for u propagate immediate"},
      {DbVDB2, u"select a from t tablesample system ((select 1 from u))"},
      {DbVDB2, u"alter table t alter a set default (select 1 from u)"},
      {DbVDB2, u"create procedure p() begin merge into t using u on a = 1 when matched then delete; end"},
  };
  for (const auto& [vendor, sql] : cases) {
    SCOPED_TRACE(ToUtf8(sql));
    Explored script(sql, vendor);
    script.explorer.CollectObjects();
    // The names come sorted, and "Fields:" has to follow u at once. This also catches a table too
    // many, such as the alias c of CHANGETABLE.
    EXPECT_TRUE(script.explorer.GetReport().starts_with(u"Tables:\r\nt\r\nu\r\nFields:"));

    Script renamed(sql, vendor);
    // A fresh script is needed because the handler has to be in place before get() is called. The
    // new name can only appear in the text if u was reported as the name of a table; a u taken for
    // a field or an alias would stay as it is.
    renamed.parser.Events().OnTableToken = [](TLz_Node*, TSourceToken* name, TCustomSqlStatement*) {
      if (name->GetText() == u"u") name->SetText(u"renamed");
    };
    EXPECT_NE(renamed.get().AsText().find(u"renamed"), std::u16string::npos);
  }
}

TEST(Explorer, Oracle) {
  // The use in hr.s.nextval is a second place of the created sequence, 2:30 beside 1:20, and
  // nextval itself becomes no node.
  Explored script(u"create sequence hr.s;\ninsert into t (a) values (hr.s.nextval);", DbVOracle);
  EXPECT_EQ(Outline(script.explorer, script.explorer.ObjectTree),
            "? [? [hr 1:17 2:27 [s 1:20 2:30], ? [t 2:13 [a 2:16]]]]");
}

TEST(Explorer, Packages) {
  Explored script(u"create package body hr.pay as procedure p is begin delete from t; q; end; end;\n/", DbVOracle);
  script.explorer.CollectObjects();
  EXPECT_EQ(script.explorer.Packages.Count(), 1);
  EXPECT_EQ(Outline(script.explorer, script.explorer.ObjectTree),
            "? [? [hr 1:21 [pay 1:24], ? [p 1:41, t 1:64, q 1:67]]]");
}

/// What names belong to, as the report has it; "|" ends a line.
TEST(Explorer, NamesBelongToWhatStandsAroundThem) {
  // The cases turn on scope. In the first, n is a parameter and so no field, while a and b belong
  // to t. In the MERGE, the a of the INSERT list is a column of t, but the b of its VALUES is read
  // from s. Tables and Fields keep their headings when they are empty; the other headings appear
  // only with entries.
  const struct {
    TDbVendor vendor;
    const char16_t* sql;
    const char* report;
  } cases[] = {
      // VALUES reads nothing of the target.
      {DbVOracle, u"create procedure p(n int) is begin insert into t (a) values (n) returning b into n; end;",
       "Tables:|t|Fields:|t.a|t.b|Functions:|p|"},
      {DbVOracle, u"begin for t in (select a from u) loop insert into t (b) values (t.a); end loop; end;",
       "Tables:|t|u|Fields:|t.b|u.a|"},
      {DbVOracle, u"merge into t using s on (t.i = s.i) when not matched then insert (a) values (b) where c = 1",
       "Tables:|s|t|Fields:|s.b|s.c|s.i|t.a|t.i|"},
      {DbVOracle, u"insert all when a > 1 then into t (x) values (b) into u (y) values (c) select a, b, c from s",
       "Tables:|s|t|u|Fields:|s.a|s.b|s.c|t.x|u.y|"},
      {DbVMysql, u"create procedure p(n int) begin insert into t (a, b, c) values (n, a, c + default(d)); end",
       "Tables:|t|Fields:|t.a|t.b|t.c|t.d|Functions:|default|"},
      {DbVMysql, u"create procedure p(n int) begin insert into t set a = n, b = a; delete from t where c = n; end",
       "Tables:|t|Fields:|t.a|t.b|t.c|"},
      // PL/SQL: [schema.]package.name, and variables with their parts.
      {DbVOracle,
       u"begin dbms_output.put_line('a'); hr.emp_api.raise(1); pk.v := pk.f(c.d) + hr.g.h; a.run; b.run; end;",
       "Tables:||Fields:|schema:|hr|Functions:|a.run|b.run|dbms_output.put_line|hr.emp_api.raise|pk.f|"
       "Packages:|a|b|c|dbms_output|pk|hr.emp_api|"},
      {DbVOracle,
       u"create procedure hr.p(l t_list) is r t%rowtype; begin l.extend(3); l(1) := r.a; p.l.trim; hr.q; "
       u"for i in 1 .. l.count loop delete from t where a = l(i) and b = pk.f(r.b); end loop; end;",
       "Tables:|t|Fields:|t.a|t.b|schema:|hr|Functions:|hr.p|hr.q|pk.f|Packages:|pk|"},
      {DbVOracle,
       u"create trigger hr.x after update on t referencing new as n for each row when (n.a > old.a) "
       u"begin raise pk.bad; exception when pq.worse then hr.q; end;",
       "Tables:|t|Fields:|schema:|hr|Functions:|hr.q|Triggers:|hr.x|Packages:|pk|pq|"},
      {DbVOracle, u"select dbms_random.value(1, 2), p.age(), p.home.city() from people p",
       "Tables:|people|Fields:|people.home|Functions:|dbms_random.value|Packages:|dbms_random|"},
      // Sequences, methods, attributes and aliases.
      {DbVMssql, u"select next value for d.s.q, m.dbo.value('a'), s.value(a), x.value('/a', 'int') from t",
       "Tables:|t|Fields:|t.a|t.x|database:|d|m|schema:|s|d.s|m.dbo|Functions:|m.dbo.value|s.value|Sequences:|d.s.q|"},
      {DbVDB2, u"insert into t values (next value for s.q, nextval for r)",
       "Tables:|t|Fields:|schema:|s|Sequences:|r|s.q|"},
      {DbVDB2, u"select dept->mgr->name from emp", "Tables:|emp|Fields:|emp.dept|"},
      {DbVMysql, u"select a + 1 as x, upper(b) as b from t group by x, b having x > 1 and c = 2 order by x + 1",
       "Tables:|t|Fields:|t.a|t.b|t.c|Functions:|upper|"},
  };
  for (const auto& [vendor, sql, report] : cases) {
    Explored script(sql, vendor);
    // Checked first, so that a wrong report is not blamed on the explorer when the parser has
    // already failed.
    EXPECT_EQ(script.parser.ErrorCount(), 0) << ToUtf8(sql);
    script.explorer.CollectObjects();
    EXPECT_EQ(ToUtf8(ReplaceString(script.explorer.GetReport(), LineBreak, u"|", 1)), report) << ToUtf8(sql);
  }
}

TEST(Explorer, Xml) {
  Explored script(u"select [a<\"名] from s.t; drop table s.u");
  EXPECT_EQ(ToUtf8(ReplaceString(script.explorer.XmlText, LineBreak, u"\n", rfReplaceAll)),
            R"(<dbobjectlist><servers num="1">
<server name="defaultServer">
<database name="defaultDatabase">
<schema name="s">
<tokens num="2">
<token text="s" x="1" y="20"/>
<token text="s" x="1" y="36"/>
</tokens>
<dbobject name="t" type="table">
<tokens num="1">
<token text="t" x="1" y="22"/>
</tokens>

<field name="[a&lt;&quot;名]">
<tokens num="1">
<token text="[a&lt;&quot;名]" x="1" y="8"/>
</tokens>
</field>
</dbobject>
<dbobject name="u" type="table">
<tokens num="1">
<token text="u" x="1" y="38"/>
</tokens>

</dbobject>
</schema>
</database>
</server>
</servers></dbobjectlist>)");
}

TEST(Explorer, Report) {
  Explored script(
      u"select z, x.Y, dbo.f(1) from b x; select 1 from A, d.t, d..t\ngo\nuse e\ndrop table a\ndrop view v");
  const auto report = [&] { return ToUtf8(ReplaceString(script.explorer.GetReport(), LineBreak, u"|", rfReplaceAll)); };
  // Exploring alone leaves the lists empty, so only the two fixed headings are printed.
  EXPECT_EQ(report(), "Tables:||Fields:|");
  // The second round shows that collecting again replaces the lists instead of doubling them.
  for (int run = 0; run < 2; ++run) {
    script.explorer.CollectObjects();
    EXPECT_EQ(report(), "Tables:|A|b|d.t|d..t|Fields:|b.Y|b.z|database:|d|e|schema:|d|dbo|Functions:|dbo.f|view:|v|");
  }
  // With true, the quoted [B] finds b, at index 1 behind A, despite brackets and case; with false
  // it finds nothing.
  EXPECT_EQ(script.explorer.Tables.Find(u"[B]", lokTable, true), script.explorer.Tables.Items(1));
  EXPECT_EQ(script.explorer.Tables.Find(u"[B]", lokTable, false), nullptr);
}

TEST(Explorer, FindsNothingInAFormattedScript) {
  Script script(u"select a from t");
  script.formatted();
  TLzScriptExplorer explorer;
  explorer.SqlStatements = &script.parser.SqlStatements;
  explorer.Explore();
  EXPECT_EQ(explorer.ObjectTree.Count(), 0);
}

}  // namespace
}  // namespace vorantis

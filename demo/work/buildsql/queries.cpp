// SELECT, clause by clause.
#include "demo/work/buildsql/example.h"

namespace vorantis::demo {
namespace {

/// JOIN .. ON condition; the caller says what is joined.
TLzJoinItem& AddJoinItem(Example& e, TLzJoin& join, TLzJoinType type, TextView condition) {
  auto* item = e.New<TLzJoinItem>();
  item->SetJoinType(type);
  item->SetConditionKind(qkOn);
  item->SetJoinCondition(e.Expression(condition));
  // The item goes in before it has a table; the caller must set one, or a join, through the
  // returned reference before the text is taken.
  join.AddItem(item);
  return *item;
}

void AddSortKey(Example& e, TSelectSqlStatement& query, TextView key, TLzSortOrder order) {
  auto* item = e.New<TLzOrderBy>();
  item->SetExpression(e.Expression(key));
  item->SetSortOrder(order);
  // Needs a list that is already there: call SetOrderByList first.
  query.OrderByList->Add(item);
}

void BuildSelectLists(Example& e) {
  e.Expect(e.Query({u"varname"}), u"select varname;");

  TSelectSqlStatement* query = e.Query({}, u"emp");
  query->GetFields().Add(e.Aliased(e.Field(u"empno"), u"no"));
  query->GetFields().Add(e.Aliased(e.Field(u"empname"), u"ename", kWithAs));
  e.Expect(query, u"select empno no,empname as ename from emp;");
}

void BuildJoins(Example& e) {
  TSelectSqlStatement* query = e.Query();
  query->GetFields().Add(e.Aliased(e.Field(u"ename", u"e"), u"empname"));
  query->GetFields().Add(e.Aliased(e.Field(u"id", u"d"), u"deptid", kWithAs));
  query->JoinList.Add(e.From(e.Aliased(e.Table(u"emp"), u"e")));
  query->JoinList.Add(e.From(e.Aliased(e.Table(u"dept"), u"d")));
  query->WhereClauseText = u"e.deptid = d.id";
  e.Expect(query, u"select e.ename empname,d.id as deptid from emp e, dept d where e.deptid = d.id;");

  // Turns the comma list into a join: dept leaves the list, its condition leaves WHERE, and both
  // come back as a join item of emp. Were dept not deleted, it would be in the text twice.
  query->JoinList.Delete(1);
  query->WhereClauseText.clear();
  AddJoinItem(e, *query->JoinList.Items(0), jtInner, u"e.deptid = d.id").SetTable(e.Aliased(e.Table(u"dept"), u"d"));
  e.Expect(query, u"select e.ename empname,d.id as deptid from emp e join dept d on e.deptid = d.id;");
}

void BuildNestedJoin(Example& e) {
  // Built from the inside out, since the outer join item needs the finished inner join.
  TLzJoin* inner = e.From(e.Aliased(e.Table(u"table2", u"my"), u"t2"));
  AddJoinItem(e, *inner, jtLeft, u"t2.f1 = t3.f1").SetTable(e.Aliased(e.Table(u"table3", u"my"), u"t3"));
  // The pair of parentheses makes the alias joinalias1 name the whole join of t2 and t3.
  inner->ParenthesisCount = 1;
  TLzJoin* outer = e.From(e.Aliased(e.Table(u"table1", u"my"), u"t1"));
  AddJoinItem(e, *outer, jtInner, u"t1.f1 = t2.f1").SetJoin(e.Aliased(inner, u"joinalias1", kWithAs));

  TSelectSqlStatement* query = e.Query();
  query->GetFields().Add(e.Field(u"f1", u"t1"));
  query->JoinList.Add(outer);
  e.Expect(query,
           u"select t1.f1 from my.table1 t1 join (my.table2 t2 left join my.table3 t3 on t2.f1 = t3.f1) as joinalias1 "
           u"on t1.f1 = t2.f1;");
}

void BuildSubqueries(Example& e) {
  TSelectSqlStatement* query = e.Query({u"f1"}, u"emp");
  TLzField* field = e.Field(e.Subquery({u"f2"}, u"t2"));
  query->GetFields().Add(field);
  e.Expect(query, u"select f1,(select f2 from t2) from emp;");

  // The field is already in the query, and the alias is added in place. The next text therefore
  // has it: (select f2 from t2) f2.
  e.Aliased(field, u"f2");
  e.Aliased(query->JoinList.Items(0)->Table, u"t1", kWithAs);
  query->JoinList.Add(e.From(e.Aliased(e.Table(e.Subquery({u"f3"}, u"t3")), u"t2", kWithAs)));
  e.Expect(query, u"select f1,(select f2 from t2) f2 from emp as t1, (select f3 from t3) as t2;");
}

void BuildClauses(Example& e) {
  TSelectSqlStatement* query = e.Query({u"empname"}, u"emp");
  query->ChangeTexts().DistinctClauseText = u"distinct";
  e.Expect(query, u"select distinct empname  from emp; ");

  // A new query, so that DISTINCT does not come along.
  query = e.Query({u"empname"}, u"emp");
  // TOP and INTO are given as text; each finds its place by the member it is in, before and after
  // the field list.
  query->ChangeTexts().TopClauseText = u"top 10";
  query->ChangeTexts().IntoClauseText = u"@var";
  query->WhereClause = e.Expression(u"f1>10");
  query->SetGroupBy(e.WithText<TLzGroupBy>(u"group by f1,f2"));
  query->SetHavingClause(e.Expression(u"f2 = 1"));
  query->SetOrderByList(e.New<TLzOrderByList>());
  AddSortKey(e, *query, u"f1", srtAsc);
  AddSortKey(e, *query, u"f2", srtDesc);
  // srtNone writes neither ASC nor DESC: f3 stands alone.
  AddSortKey(e, *query, u"f3", srtNone);
  e.Expect(query,
           u"select top 10 empname into @var from emp where f1>10  group by f1,f2 having f2 = 1 "
           u"order by f1 asc, f2 desc , f3;");
}

void BuildSetOperations(Example& e) {
  // Has no fields of its own: its text is the left query, the operator and the right query.
  // Changing the operator leaves both sides in place.
  TSelectSqlStatement* both = e.Query();
  both->SetLeftStmt(e.Query({u"empname"}, u"emp"));
  both->SetRightStmt(e.Query({u"deptname"}, u"dept"));
  both->SetOperator = soUnion;
  e.Expect(both, u"select empname from emp union select deptname from dept; ");
  both->SetOperator = soUnionAll;
  e.Expect(both, u"select empname from emp union  all select deptname from dept; ");
  both->SetOperator = soMinus;
  e.Expect(both, u"select empname from emp minus select deptname from dept; ");
  both->SetOperator = soIntersect;
  e.Expect(both, u"select empname from emp intersect select deptname from dept; ");

  // The sort keys go to the combined statement and not to one of its sides, so ORDER BY comes
  // once, after the second SELECT.
  both->SetOrderByList(e.New<TLzOrderByList>());
  both->OrderByList->Add(e.WithText<TLzOrderBy>(u"f1"));
  e.Expect(both, u"select empname from emp intersect select deptname from dept order by f1;");
}

}  // namespace

Built BuildSelectStatements(TDbVendor vendor) {
  Example e(vendor);
  BuildSelectLists(e);
  BuildJoins(e);
  BuildNestedJoin(e);
  BuildSubqueries(e);
  BuildClauses(e);
  BuildSetOperations(e);
  // All the statements are formatted as one script, in the order of the calls above; hence the
  // semicolon after each.
  return e.FormattedResult();
}

}  // namespace vorantis::demo

select 1 from t x join u on x.id = u.id where x.c1 = f(c2, @v) and exists (select c3 from w) and case c4 when c5 then c6 else c7 end between c8 and c9 and (c10).m(c11) in (c12, -c13)

select a from t where a = 1 and (bcd = 2 or e = 3) or f > 4

select a,b, (select x from y where param=@f1) as c from z where param=@f1 and ( f1>1 or f2 = @F2) and f3 = 2

select a,b, (select x from y) as c from z where (f1>1) and f3 = 2

select 1

select a from openrowset('p', 'source', 'SELECT 1') x

select * from openrowset('p', 'source', 'select ''x'' a from t') x

SELECT a FROM t FOR UPDATE WAIT 5

select t.a, @b, $action, count(*) from s.t

SELECT [t].[a],
       @b,
       $action,
       count(*)
FROM   [s].[t]

SELECT 1; -- c
go
SELECT 2;

select (((a))), ((select 1)) from t

select aaaa + bbbb + cccc

select 'a
b', 1, 2, 3, 4, 5, 6, 7, 8, 9

select  a,b
	from T  ;

select '<&
{\' éU0001F600

(select a from t) order by a

((select a from t) order by a) option (fast 1)

(select a from t union all select b from u) order by 1

select a from t union (select b from u except select c from v) intersect select 1

with c (x, y) as (select a, b from t), d as (select 1 as z) select x from c, d

select distinct top (5) percent with ties a, b as 'c', x = a + 1 into #n from t

select a from t where b = 1 group by all a, b with rollup having count(*) > 1 order by a desc, b

select a from t a (nolock), u with (index (i)), f(1) as g, (values (1, 'a'), (2, 'b')) as v (a, b)

select * from t inner hash join u on t.a = u.a left outer join (v cross join w) on v.i = t.i

select a from t cross apply f(t.a) as g, (select b from u) as d pivot (sum(a) for y in ([1], [2])) as p

select a from t for xml path('x'), type option (fast 10, maxdop 2)

with c as (select a from t) select a, (select max(b) from u) m into #n from c join d on c.a = d.a where d.x in (select y from t) order by m

select "<a>" as "&b" from [t"<] where a < 1 and b = '<&>' union select 1

select a, t.b, T.C from [t]

select s1.t.a, s2.t.a from s1.t, s2.t

select a from t where exists (select 1 from u where u.a = t.a and b = c)

select a, b from u, (select * from t) d

select p, q from (select a, b from t) d (p, q), u

select a, b from (values (1, 2)) v (a, b), u

with c (x) as (select a from t) select x, y from c, u

select x from t a join u b on a.i = b.i join (v cross join w) on v.i = w.i, z

select a from t (nolock) where b = 1

select year, @v, dateadd(day, 1, d) from t

select x from (select a, b, y from t) s pivot (sum(a) for b in ([1])) p where p.y = 1

select c.x, x from (select a.x from t a) c where x = 1

with c as (select x from t) select x from c where c.x = 1

with c as (select x from t union select y from u) select x from c

select a + b total, c from t union select 1, 2 union select x, y from u order by total, c

with emp as (select a from t union all select a from emp) select a from emp where exists (select 1 from emp);select a from emp

select 1 from a join b on a.x = b.x join c on b.x = c.x join d on 1 = 2 join e on f.x = e.x join f on 1 = 1

select 1 from t0

select a.last_name, a.salary from employees a, (select department_id, avg(salary) salavg from employee group by department_id having avg(salary) > 10) b where a.department_id = b.department_id and a.salary > b.salavg order by 2;

select   a
       , b
from     t
         join u
         on t.i = u.i
where    a = 1 and
         bb = 2
order by a

select a, b from t join u on t.i = u.i where a = 1 and bb = 2 order by a

select empno no, empname as ename from emp

select e.ename empname from emp e, my.dept d where e.deptid = d.id

select f1 from my.table1 t1 join (my.table2 t2 left join my.table3 t3 on t2.f1 = t3.f1) as joinalias1 on t1.f1 = t2.f1

select f1, (select f2 from t2) f2 from emp as t1, (select f3 from t3) as t2

select top 10 empname into @var from emp where f1>10 group by f1,f2 having f2 = 1 order by f1 asc, f2 desc, f3

(select empname from emp except all select deptname from dept) order by f1

select 1 with c as (select 1 a) merge t using c on t.a = c.a when matched then delete; select 2

select * from t inner merge join u on t.a = u.a option (merge join) merge t using u on 1 = 1 when matched then delete

select a from t order by a offset 10 rows fetch next 5 rows only fetch next from c

select case when a = 1 then 2 else 3 end from t select (select case a when 1 then 2 end) print 'x'

(select 1) union (select 2); ((select 3)) print 'x'

select a from t for update of a select * from t with (nolock) select a from t for xml path

select * from openrowset('p', 's';'u';'p', 'select 1') select 2

with xmlnamespaces ('u' as n) select 1

ï»¿select 'ä'
select 2

select 1 select 2
update t set a = 1

select @a;select add from t

select 1 & 2, a &&& b

select &&&a

select 'a    b',  1

select 1 -- one
, 2
, 3

select 1
go
select
2 /* a
 b */
3

select /*+ leading(d) use_nl(e) */ e.ename, d.dname as "Dept", e.sal * 12 yearly, nvl(e.comm, 0) || 'x', d.*
  from emp e, hr.dept@hq d where e.deptno(+) = d.deptno and e.sal between 1 and 2 * :top or not e.name like 'A!%' escape '!';

select level, connect_by_root ename, prior ename from emp start with mgr is null connect by nocycle prior empno = mgr
 order siblings by ename desc nulls last;
select 1 from emp connect by prior a = b start with c is not null;

with a (x, y) as (select 1, 2 from dual), b as (select x from a) select * from a, b;
with a as (select 1 x from dual) (with b as (select x from a) select x from b);

select a from t union all select b from u minus (select c from v intersect select d from w) order by 1;
((select a from t) order by a) for update of t.a, b wait 5;
(select a from t order by a) for update nowait;
select a from t for update skip locked order by a using <;
select distinct a into :x, :y:i from t for read only;
select unique a bulk collect into l from (select a from t with check option constraint c) x where current of c1;

select deptno, job, count(*), sum(distinct sal), max(all sal) from emp
 group by rollup (deptno, (job, mgr)), cube (a), grouping sets (a, (b, c), (), rollup (d)) having count(*) > 1;
select a from t having a > 1 group by a;

select rank() over (), sum(sal) over (partition by deptno, job order by hiredate rows between 1 preceding and current row),
       max(sal) keep (dense_rank last order by hiredate) over (partition by deptno),
       min(sal) keep (dense_rank first order by hiredate), last_value(sal ignore nulls) over (order by a range unbounded preceding),
       listagg(ename, ',') within group (order by ename), percentile_cont(0.5) within group (order by sal) over (partition by a)
  from emp;

select extract(year from d), extract(x, '/a').getstringval(), trim(leading '0' from c), trim(c), translate(a using nchar_cs),
       translate(a, 'x', 'y'), cast(a as number(10, 2)), cast(multiset(select a from t) as s.list_t), f(x).a, f(x).m().a.g(1).b,
       case a when 1 then 'x' else 'y' end, case when a is null then 1 end, cursor(select 1 from dual), f(p_a => 1), s.p.f@hq(right)
  from a@b@c;

select xmlelement("e", xmlattributes(a as "x", b), c, d), xmlagg(xmlelement(e, a) order by b desc),
       xmlquery('/a' passing by value d returning content), xmlroot(d, version '1.0', standalone yes),
       xmlserialize(content d as clob encoding 'UTF-8' version '1.0' no indent hide defaults)
  from t, xmltable('/r' passing t.d -- rows
                   columns a varchar2(10) path 'a') x;

select date '2020-01-31', timestamp '2020-01-31 10:00:00', interval '4 5:12' day(2) to minute, interval '1' year to month, n'x', 1.5e3, 1.5f,
       (a - b) day to second, d at time zone 'UTC', d at local, a multiset union distinct b, -a, null, ?, &v
  from dual;

select 1 from t where (a, b) in ((1, 2), (3, 4)) and (a, b) not in (select 1, 2 from u) and a = any (1, 2) and a > all (select 1 from u)
   and a not between 1 and 2 and a not like 'x' and a in 5 and exists (select 1 from u) and a member of c and a not member of c
   and c submultiset of d and v is not of type (only s.t, u) and (a, b) overlaps (c, d) and a != -1 and a>=:b and a=&&x and a ^= 1;

select * from a join b on a.x = b.x left outer join c using (x, y) cross join d natural join e full join (f inner join g on 1 = 1) h on 1 = 1;
select * from table(f(1)) x, only (t), (table(g)), t partition (p1) sample block (10) seed (5) s, t px_granule(0, block_range, dynamic) sample (1) u,
       (select a from t) q partition by (a, b), t as of scn 5, t versions between timestamp minvalue and maxvalue;

select p.q1 from (select region, quarter, amount from sales) pivot (sum(amount) total, count(*) for quarter in (1 as q1, 2 as q2)) p;
select * from ((sales s unpivot ((a, b) for quarter in ((q1, r1) as ('x', 1), (q2, r2)))));
select * from sales pivot xml (sum(amount) for (a, b) in (select a, b from u));

select country, year, s from sales
  model partition by (country) dimension by (year) measures (s)
    rules (s[2002] = s[2001] * 2,
           s[2003] = 0)
 order by 1;

select e.empno, e.lastname as name, salary * 1.1 + bonus total from hr.employee e where workdept in ('A00', 'B01') and hiredate > current date - 5 years order by 2 desc fetch first 10 rows only with ur;

with rs (n, total) as (select workdept, sum(salary) from employee group by workdept having count(*) > 2), top as (select max(total) m from rs) select rs.n from rs, top where rs.total = top.m for read only optimize for 5 rows;

select empno, rank() over (partition by workdept order by salary desc) r, sum(salary) over (order by empno rows between 2 preceding and current row) from employee;

select id from final table (insert into orders (item, qty) values ('pen', 3));

select o.qty, o.was from old table (update orders include (was integer) set qty = 0, was = qty where id = :id) as o;

select a.x, b.y from a left outer join b on a.k = b.k inner join (select k from c) as c on c.k = a.k where exists (select 1 from d where d.k = a.k) for update of x;

(select a from t fetch first 1 row only) union all (select a from u) order by 1;

values (1, 'one'), (2, 'two');

values next value for order_seq;

select cast(a as decimal(9, 2)), case when a is null then 'none' else x'41' end, first || ' ' concat last, address..city, dept->name from t where b between 1 and 5 and c like 'a%' escape '\' and d = ?;

select region, sum(amount) from sales group by grouping sets ((region), ()) ;

select t.n from table (numbers(5)) as t (n), (values 1, 2) as v (m) where t.n = v.m; -- a table function

select count(distinct a), current timestamp, (d + 3 months) - 1 day /* a /* nested */ comment */ from sysibm.sysdummy1;

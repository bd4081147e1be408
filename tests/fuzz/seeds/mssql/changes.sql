updatetext t.a @p 0 null u.b @q

truncate table t disable trigger a, dbo.b on t enable trigger all on database

truncate table t

insert into t values (1, 'a', null, -1.5, default), (@v, getdate(), cast('2012' as date), (select 1), a.b)

insert top (5) into dbo.t with (tablock) (a) output inserted.a into @ids (id) output inserted.* default values

insert into t () values (select max(a) from t)

insert into t (a) exec p 1, @b = 2

insert into (select a from t) x values (1)

update top (5) percent t set a = 1, b += 2, @v = c = 3 where d = 4 option (maxdop 1)

update t1, t2 x set t1.a = x.b, (c, d) = (select 1, 2) from u join v on u.i = v.i, w where t1.i = u.i

update t set doc.write('x', 0, @n), x.modify('delete /a') output deleted.a, inserted.a as b where current of c

delete t

delete top (1) from dbo.t with (rowlock) output deleted.id into #gone from t join u on t.i = u.i where u.x = 1

merge top (5) into t with (holdlock) as x using (select a, b from u) as s on x.a = s.a and x.b > 1 when matched and s.b = 1 then update set x.b = s.b, c = 2 when matched then delete when not matched by target then insert (a, b) values (s.a, 1) when not matched by source then delete output $action, inserted.a option (fast 1);

merge t using u on t.a = u.a when not matched then insert values (1, u.a)

insert into t (a) output inserted.a, isnull(inserted.b, 0) into @log (x) select a from t

update t1, t2 set t2.x = 1, y = 2

update t set a = u.b from u where t.i = u.i and k = 1

update x set a = 1, x.b = c from t x where d = 2

delete x from t x join u on x.i = u.i where u.a = 1

delete from t output deleted.a, deleted.* into #log where b in (select b from u)

update t set doc.write(s.x, 0, 1) from s

merge into t using s on t.i = s.i when matched and s.x > 0 then update set a = s.a when not matched then insert (a, b) values (s.a, 1) output $action, deleted.a

update x set a = 1 from t x

insert into t (a, b) values (1, 'x'), (f(2), (select 3))

insert into t (a,b) values (1,'x'),(7,(select 3))

insert into t () output inserted.a values (7), (8) returning a into b

insert into t values (3, 4)

update emp set empno = abc from x where empno = 10 option (fast 1)

insert into t (a) values (1); update t set a = 1; delete from t where a = 1

insert t (a) select a from u where b = 1

with c as (select a
           from   t)
update x
set    a = 1,
       b = 2
output deleted.a
from   c x,
       u
where  a = 3
       and b = 4

merge into t using s on t.i = s.i and t.k = 1 when matched then update set a = 1, b = 2 when not matched then insert (a, b) values (1, 2);

update t
set    a = 1
      ,b = 2
from   u
where  c = 3

insert /*+ append */ into t (a,b) values (1,c)

insert into t (a) values (x); insert into u values (1, y); select x, y from v

delete t; select 1 from t, u x; select 1 from t a, u x

merge into t using s on t.i = s.i when not matched then insert (a) values (1) when matched then update set a = 1

delete table1 from table2 where f1=1 returning a into b

update table1, table2 set f1 = 1, f2 = 2 from table3, table4

insert into table1 values (v1,v2)

insert into table1 (col1,col2) values (v1,v2),(v3,v4)

insert into table1 (col1,col2) select f1 from t2 returning a into b

bulk insert dbo.t from 'f' with (tablock, fieldterminator = ',', order (a asc, b)); bulk insert t from 'f'

writetext bulk t.c @p with log 'x'; writetext t.c @p @data

bulk insert t from 'f' with (a = 1, b)

bulk insert dbo.t from 'f'

writetext t.c @p 'x'

insert into t select 1 union all select 2 select 3

insert into t (a, b) select 1, 2 except select 3, 4 select 5

insert t exec p 1 exec p 2

insert into t default values select 1

insert into t (a) (select 1) select 2

insert top (5) into t with (tablock) (a) output inserted.a into u select a from v exec p

bulk insert t from 'f' insert into t select 1

update t set a = 1 set @a = 2

update t set a = 1 from t join u on t.a = u.a where b in (select 1) update t set a = 2

update statistics t with fullscan set @a = 1 update t set a = 1

delete t delete from t where current of c truncate table t

with c as (select 1 a), d as (select 2 a) insert into t select * from c select 2

with c as (select 1 a) update c set a = 2 set @a = 1

with c as (select 1 a) delete c delete t

merge into t using (select 1 a) s on t.a = s.a when matched and s.a > 1 then update set b = 1 when not matched then insert (a) values (1) when not matched by source then delete; select 1

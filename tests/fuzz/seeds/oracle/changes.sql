insert /*+ append */ into t x (a, x.b) values (1, sysdate) returning a, b into :a, :b log errors into err$_t ('run') reject limit unlimited;
insert into t (select * from u);
insert into t partition (p1) with q as (select 1 from dual) select * from q;
insert into t values r;
insert into (select a from t with check option) values f(1);

insert all into t (a) values (x) into u select x, y from v;
insert first when x > 9 then into t values (x) into u when x > 5 then into u (a) values (y) else into w select x, y from v;

update --+ index(t)
  t x set a = 1, x.b = default, (c, d) = (select 1, 2 from u where u.id = x.id), (e) = (select 1 from dual) where rownum < 5
  returning a bulk collect into l;
update (select a from t) set a = 1 where current of c;

delete t where a = 1;
delete from t@hq x where exists (select 1 from u where u.a = x.a) returning a into :a;
delete from table(select l from t) x;

merge into t x using s y on (x.id = y.id)
  when matched then update set x.v = y.v, w = 1 where y.v > 0 delete where x.v = 0
  when not matched then insert (x.id, v) values (y.id, y.v) where y.v > 0;
merge into t using (select id from s) y on (t.id = y.id) when not matched then insert (id) values (y.id) when matched then update set v = 1;

drop table t purge; drop view s.v cascade constraints; drop index i force; drop sequence s;
truncate table t preserve materialized view log drop storage;

insert into t (a, b) values (1, 'x'), (-2, null), (3, now());

insert t () values ();

insert into t set a = 1, b = (select max(b) from u);

insert into t select * from u;

update t, u set t.a = u.b, c = c--1 where t.id = u.id;

update t set (a, b) = (select x, y from u) order by b limit 10;

delete from t #all
where a = 1 order by a limit 1;

delete t1, t2 from t1, t2 x where t1.id = x.id; delete from t1 using t1, t2 where t1.id = t2.id;

set @a := count(*),  names = 'u'@'h' /* why */; show tables; commit; replace into language values (1);

/*!40101 SET @old = @@sql_mode */;
/*!40101 SET NAMES utf8 */;
--not a difference
lock tables `t` write;

create view v (a, b) with schemabinding, encryption as with c as (select 1 x, 2 y) select x, y from c with check option

alter view dbo.v as select a from t union select b from u

create primary xml index i on t (doc)

create xml index i on t (doc) using xml index j for path with (fillfactor = 80)

create type t from varchar(20) not null

create type t external name a.b

create statistics s on t (a, b) where a > 1

drop trigger t drop trigger t, u on all server

drop join index i on t

drop user u drop schema s

CREATE VIEW v
WITH schemabinding
AS
  SELECT a
  FROM   t
WITH CHECK OPTION

alter view v as select a from t

create t

create type t as table (a int references u)

create view v as select top 1 a from t order by a

drop a; drop b

drop type body

CREATE PRIMARY XML INDEX i ON t (a) WITH (PAD_INDEX = OFF)

CREATE XML INDEX i ON t (a) USING XML INDEX p FOR PATH

CREATE JOIN INDEX j FOR a JOIN b ON a.id = b.id

alter database d set recovery simple

create view v with schemabinding as (select 1 a) select 2

create view v as with c as (select 1 a) select * from c with check option select 2

alter view v as select 1 a drop sequence s create or alter view v as select 1 a select 2

create schema s create table t (a int) grant select on t to u; select 1

create xml schema collection c as 'x' select; create primary xml index i on t (a) select 1

create type t as table (a int) create synonym s for t create statistics s on t (a) create rule r as 1

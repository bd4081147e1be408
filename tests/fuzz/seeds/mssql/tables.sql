create table dbo.t (a int identity (1, 1) not null primary key, b as a + 1 persisted not null, constraint uq unique (b) with (fillfactor = 80) on fg, c varchar(10) collate x default 'x', check (a > 0),) on [primary] textimage_on fg

create table t (a int constraint pk primary key (a))

create global temporary table t (a int) with (data_compression = page);

create table t (a, b) as select 1, 2

alter table t with nocheck add constraint fk foreign key (a) references u (b) on delete cascade, check (a > 1)

alter table t add a int null, b as a + 1;

alter table t alter column a varchar(20) collate x not null

alter table t drop column a, b

alter table t with check check constraint a, b

alter table t enable trigger all

create unique nonclustered index i on t (a asc, b desc) include (c) where c > 1 with (fillfactor = 80, pad_index = on) on ps (a)

alter index all on dbo.t rebuild with (online = on)

drop table a, dbo.b; drop view a, b drop procedure a, b drop function f drop type t

drop index t.i, j on u with (maxdop = 2, move to ps (a))

CREATE TABLE t
  (
     id       int NOT NULL, -- what
     customer varchar(10),
     PRIMARY KEY (id) WITH FILLFACTOR = 80
  )
ON fg

create index i on t (a)

CREATE INDEX i
  ON t(
    a DESC,
    b)
  include (c)

create table s.t (a int not null, primary key (a), b as a * 2, c char(2) references u (x), foreign key (c) references v, check (b > 1))

create global temporary table s.t (z bigint, b as a * 2, foreign key (c) references v, check (b > 1))

alter table t add foreign key (a) references u

create table t as select a from u

create table t (a int null default 1)

alter [table] t

CREATE GLOBAL TEMPORARY TABLE t (a, b) AS SELECT 1, 2

CREATE TABLE s.t OF u.ty

CREATE UNIQUE CLUSTERED INDEX i ON s.t (a DESC, b + 1 ASC) WITH FILLFACTOR = 80, SORTED

CREATE NONCLUSTERED INDEX i ON t (a) WHERE b > 0 INCLUDE (b, c) WITH (PAD_INDEX = OFF) ON ps (a)

create table t (a int references u (a) on delete cascade on update set null) create index i on t (a)

alter table t add constraint c foreign key (a) references u (a) on delete set null on update no action update t set a = 1

alter table t drop column a alter table t drop constraint c alter table t add a int drop table t

alter table t disable trigger all select 1 alter table t enable trigger a enable trigger a on t

alter table t add a int disable trigger a on t alter table t nocheck constraint all select 1

alter index i on t rebuild; drop sequence s alter table t drop column a create sequence s start with 1

create table go (a int) select * from t go
 go
 go select 1

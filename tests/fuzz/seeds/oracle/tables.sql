create table hr.orders (
  id number(10) constraint orders_pk primary key using index tablespace idx pctfree 5 storage (initial 64K next 1M) enable,
  type varchar2(20 char) default 'new' not null enable, -- what it is
  code char(8) unique not deferrable initially immediate,
  note clob null,
  amount number(12,2) check (amount >= 0) deferrable initially deferred,
  customer number references hr.customers (id) match full on delete set null on update no action,
  agent number constraint orders_agent references agents match partial on update cascade on delete restrict,
  constraint orders_uq unique (type, code) using index orders_ix rely disable novalidate exceptions into hr.rejects,
  constraint orders_ck check (amount < 1000000) norely validate,
  constraint orders_fk foreign key (customer, agent) references deals (customer, agent) on delete cascade,
  constraint orders_ck2 check (id > 0),
  foreign key (agent) references agents on update set default,
  foreign key (code) disable,
  check (code is not null) enable,
  check (type <> 'x')
) tablespace users pctfree 10 pctused 40 initrans 2 maxtrans 255 nologging compress for all operations
  storage (initial 65536 next 1048576 minextents 1 maxextents unlimited pctincrease 0 freelists 1 freelist groups 1
           buffer_pool default)
  lob (note) store as note_seg (tablespace lobs enable storage in row chunk 8192 pctversion 10 nocache);

create table t (a int, primary key (a) using index (create unique index t_ix on t (a) tablespace idx));
create table t (a int unique using no index, b int unique using index) cache tablespace users logging;
create table t (a int) organization heap parallel 4;

create table t (a int) organization heap compress for direct_load operations filesystem_like_logging noparallel;
create table t (a int) storage (maxextents 100 optimal optimal null optimal 10 optimal 2 M buffer_pool keep encrypt);
create table t (a int) storage (buffer_pool recycle) nocompress nocache;

create table t (a int, b int) cluster personnel (a, b);
create table t (a int primary key, b int) organization index;
create table t (a int primary key, b int) organization index tablespace users compress 1 pctthreshold 20 mapping table
  including b overflow tablespace spill pctfree 0;

create table t (a int primary key) organization index nomapping overflow;

create table t (a clob, b blob, c blob)
  lob (a, b) store as (tablespace lobs disable storage in row freepools 2 cache storage (initial 1 M))
  lob (c) store as c_seg lob (d) store as (tablespace lobs) lob (e) store as (chunk 4096)
  lob (f) store as (cache storage (next 8)) lob (g) store as (storage (next 8));

create table staging (name varchar2(30), born date)
organization external (
  type oracle_loader
  default directory data_dir
  access parameters (
    -- one record a line
    records delimited by 0x'0a'
    fields terminated by ','
      (name position(1:30) char(30), Born date "yyyy-mm-dd")
  )
  location ('a.dat', other_dir:'b.dat')
) reject limit unlimited;

create table t (a int) organization external (default directory d location ('a.dat')) reject limit 10;
create table t (a int) organization external (default directory d access parameters () location ('a.dat'));

create table t (a int) organization external
  (default directory d access parameters using clob select spec from formats where id = 1 location ('a.dat'));

create global temporary table t (a int) on commit preserve rows;
create global temp table t on commit delete rows as select a from s;

create local temporary table t (a int);
create local temp table t (a int);

create temporary table t (a int);

create temp table t (a int) parallel;

create table t (x, y) tablespace users nologging parallel 8 as with q as (select a, b from s) select a, b from q;
create table t (a date) partition by range (a) (partition p1 values less than (maxvalue));

alter table t add (a number default 0 not null, b date, constraint c check (a > 0)) enable all triggers;
alter table t add a number modify (b not null, c varchar2(10)) modify d number(5) rename column e to f;
alter table t set unused column a cascade constraints set unused (b, c) invalidate;

alter table t drop column a cascade constraints invalidate checkpoint 100 drop (b, c) invalidate cascade constraints;
alter table t drop unused columns checkpoint 5 drop columns continue;
alter table t pctfree 10 storage (next 1M) nologging cache nocache monitoring nomonitoring parallel 4 parallel noparallel;

alter table hr.t rename to u;
alter table t add constraint c1 check (a > 0) constraint c2 check (b > 0) enable novalidate;
alter table t add constraint fk foreign key (a) references u (id) on delete cascade deferrable enable;
alter table t add unique (a, b);

alter table t add constraint pk primary key (id) disable primary key keep index;
alter table t modify constraint c;
alter table t modify constraint c rely enable validate;
alter table t rename constraint a to b;
alter table t drop primary key cascade drop index;
alter table t drop unique (a, b) cascade keep index;

alter table t drop constraint c;
alter table t drop constraint c cascade;
alter table t disable table lock enable validate disable;
alter table t enable novalidate unique (a, b) using index ix exceptions into rejects cascade;
alter table t enable validate primary key using index tablespace idx disable constraint c drop index;

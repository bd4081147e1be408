create index i on t (a);

create unique index hr.i on hr.t (a desc, upper(b) asc) tablespace idx pctfree 10 nologging compress 2 parallel 4 online;

create index i on t (a) sort nosort reverse visible invisible nocompress;

create bitmap index i on t (a) local;

create index i on t (a) nologging local (partition p1 tablespace a pctfree 5, partition p2, partition, partition logging);
create index i on t (a) local store in (ts1, ts2) parallel;
create index i on t (a) local store in (ts1) (partition p1, partition p2 store in (ts3), partition store in (ts4));

create index i on t (a) local
  (partition p1 (subpartition s1 tablespace t1, subpartition s2 compress 1, subpartition, subpartition tablespace t2 compress));
create index i on t (a, b) global partition by range (a, b) (partition p values less than 10, 'x' tablespace idx);

create index i on t (a) global partition by range (a) (partition values less than 5) nologging;
create index i on t (a) global partition by hash (a) partitions 4;
create index i on t (doc) indextype is context;
create index i on t (doc) indextype is context local parallel 2 parameters ('sync (on commit)');

create index i on t (doc) indextype is context local (partition p1 parameters ('lexer a
    stoplist b'), partition p2 parameters 'c', partition p3);

create view v as select a from t;

create or replace force editioning view hr.v (a, b) as select a, b from t with check option constraint v_ck;

create noforce view v (a unique rely disable novalidate, b, constraint pk primary key (a) rely disable novalidate)
  as with q as (select a, b from t) select a, b from q with read only;

create materialized view mv as select a from t;
create materialized view hr.mv (a, total) tablespace users pctfree 5 nocache parallel 4 build immediate
  using index tablespace idx refresh fast on commit with primary key for update enable query rewrite
  as select a, sum(b) from t where b > 0 group by a;

create materialized view mv of hr.mv_type on prebuilt table never refresh disable query rewrite as select a from t;
create materialized view mv on prebuilt table with reduced precision
  refresh complete start with sysdate next sysdate + 1 with rowid as select a from t;

create materialized view mv on prebuilt table without reduced precision build deferred refresh force on demand
  using default rollback segment default master rollback segment default local rollback segment enforced constraints
  using rollback segment r1 master rollback segment r2 local rollback segment r3 trusted constraints
  as (select a from t);

create materialized view log on t;
create materialized view log on hr.t pctfree 5 tablespace logs nologging cache parallel 2
  with object id, primary key, rowid, sequence (a, b) including new values;
create materialized view log on t with (a) excluding new values;

create sequence s;
create sequence hr.s start with +100 increment by -1 maxvalue 100 minvalue -100 cycle cache 20 order;
create sequence s nomaxvalue nominvalue nocycle nocache noorder;

create synonym s for t;

create or replace public synonym e for hr.emp@remote;

comment on table hr.emp is 'Those who work here';
comment on column hr.emp.sal is 'A month''s pay,
  before tax';
comment on operator op is 'x';
comment on indextype it is 'x';
comment on materialized view mv is 'x';
comment on mining model m is 'x';

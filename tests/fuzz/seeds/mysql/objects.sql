create temporary table if not exists t (id int(11) unsigned zerofill not null auto_increment primary key, name varchar(20) character set utf8 collate utf8_bin default 'x' comment 'c', kind enum('a', 'b'), at timestamp default null, changed timestamp default current_timestamp on update current_timestamp, p int references p (id) on delete cascade, unique key uk using = btree (name), key (kind), fulltext index f (name), constraint fk foreign key (p) references p (id) on update no action on delete set null match full, check (id > 0)) engine = innodb, default charset = utf8 auto_increment 5 union = (a, b);

create table t like s; create table u (like s); create table v engine = memory ignore as select * from s;

create table t (a int) engine = innodb partition by hash (a);

alter ignore table t add column c int after b, add (d int, e text), add index i (a), add constraint k primary key (a), add unique u (b), add foreign key (a) references p (id), modify c bigint first, change a b year(4), alter a set default 'x', alter column b drop default, drop column d, drop primary key, drop foreign key fk, drop index i, drop key k, rename to t2;

alter table t engine = myisam comment 'x';

create unique index i using = btree on t (a, b desc); drop index i force;

create or replace algorithm = merge definer = 'u'@'h' sql security invoker view v (x, y) as select a, b from t with local check option; drop view v;

create database if not exists db character set utf8 collate utf8_bin; create schema s; drop temporary table if exists a, b cascade;

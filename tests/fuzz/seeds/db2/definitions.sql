create table hr.employee (empno char(6) not null primary key, id integer generated always as identity (start with 1, increment by 1), name varchar(40) for bit data, dept char(3) references department not null, salary decimal(9, 2) default 0 check (salary >= 0), twice generated always as (salary * 2), constraint fk foreign key (dept) references department (deptno) on delete cascade) in userspace1;

create table copy like employee;

create table totals as (select workdept, sum(salary) s from employee group by workdept) data initially deferred refresh deferred;

alter table employee add column phone char(4) add constraint u unique (phone);

alter table employee alter column name set data type varchar(80);

create unique index by_name on employee (lastname asc, firstnme desc);

create view rich (name, pay) as select lastname, salary from employee where salary > 50000 with check option;

drop table copy;

drop view rich;

create sequence order_seq start with 1;

create procedure p @a int = 1 as select 1 select 2; drop table t
 go
 select 1

create proc p with recompile, execute as owner as begin select 1 end select 2 alter procedure q as exec p create function f () returns int as begin return 1 end select 1

create or alter proc p as select 1 create or alter proc q as select 2

create function f (@a int) returns bit as begin if 1 = 1 return; return case 1 when 1 then 2 end end exec p

create function f () returns table as return with c as (select 1 a) select * from c select 1

create function f () returns table as return select 1 a union select 2; select 1

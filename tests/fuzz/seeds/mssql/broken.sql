begin
  print 1;
  ) take /* why */ care -- now
  more;
  print 2
end

begin if @a = (select 1
go
select go.a, b go from t end select 1

create trigger r on t after insert, update as update t set a = 1 create table u (a int) grant create proc to u

create procedure r as a b create p z u end c d

select 1;; 1 = 2 + (select 3); end @a = 1 select 1 else select 2

if @a = 1 else select 2 end begin end try begin catch

with c as select 1; with c (a) as (select 1); (1) select 1

select (1; select 2

select a from t where b = 'open

create global temporary table t (a, b) on commit delete rows cache tablespace x

create temporary table if not exists t (like s)

alter table t add a int, b int, add primary key (a)

insert first when x > 1 then into t (a) values (x) else into u values (1, y) select x, y from v

insert into t set a = 1, b = c delete from t, u x

merge t using s on t.a = s.a when not matched by source then update set a = 1

selekt x, &&a, &b_1$. /* &c */ form y -- &d
where a = 1

1 1. .5 1.5 1e5 1.e-5 .5E+5 1e 0x 0XfFg 1..2 t.5 $1 $1.50 $.5 $1a

@v @@rowcount @@error @@xyz @ @@ :name : $(var) $action {fn a}}b} } ] ` \ ? ~ ^ | += *= =* << >> :=

a=-1 a>=-1 a!=-1 x*-1 -$5 a=@b a<>@@b a=-.5 a=:b a%.5 a=#t

<<main>> declare
  name varchar2(30 char) not null := 'x'; -- who
  id constant pls_integer default 1;
  count number(10, 2);
  declare e exception;
  pragma exception_init(e, -20001);
  pragma autonomous_transaction;
  subtype digit is pls_integer not null range 0 .. 9;
  o obj_t := new obj_t(1);
begin
  null;
exception
  when no_data_found or pkg.e then raise pkg.other;
  /* all else */
  when others then rollback; raise;
end main;
/

declare
  a emp.name%type; b hr.emp%rowtype; c ref obj_t; d natural; e positiven; f binary_integer; g float(5);
  h double precision; i national character varying(3) character set utf8; j timestamp(3) with local time zone;
  k interval day(2) to second(6); l interval year to month; m long raw; n raw(16); o clob; p urowid(40);
  q date; r emp@hq%rowtype; s binary_double; t dec(3); u int[3][];
begin null; end;

declare
  type t1 is table of emp%rowtype not null index by varchar2(30);
  type t2 is varying array(3) of date not null;
  type t3 is varray(2) of number;
  type r is record (id number not null := 1, year date, name emp.name%type default 'x');
  type rc is ref cursor; type rc2 is ref cursor return emp%rowtype;
  cursor c1 is select a from t;
  cursor c2(type in number := 1, b date) return t%rowtype is (select * from t where a = b) order by 1;
  cursor c3 is (with w as (select 1 a from dual) select a from w);
  function f return number;
  procedure p(a number) is begin null; end p;
  function f return number deterministic is begin return 1; end;
begin p(f); end;

begin
  if a = 1 then b := 1; -- one
  -- or two
  elsif a between 2 and 3 + 1 or not b like 'x%' escape '\' then begin null; end; b := 2;
  elsif a is not null and b not in (1, 2) then goto done;
  else
    null;
    -- nothing
  end if;
  <<done>> return;
end;

begin
  <<outer>> loop
    while i < 10 loop i := i + 1; exit outer when c%notfound; continue; end loop;
    for i in 1..t.count loop exit; end loop;
    for i in reverse t.first .. t.last loop t.delete(i); end loop;
    for r in c loop null; end loop;
    for r in c() loop null; end loop;
    for r in pkg.c(1, 'a') loop null; end loop;
    for r in (select /*+ first_rows */ a from t order by a) loop null; end loop;
    for r in ((select 1 a from dual) union (select 2 from dual)) loop null; end loop;
  end loop outer;
end;

begin
  forall i in 1 .. n insert into t values (a(i));
  forall i in indices of a save exceptions update t set b = a(i) where c = 1;
  forall i in indices of a between 1 and n delete from t where b = a(i);
  forall i in values of a execute immediate 'delete from t where a = :1' using a(i);
  n := sql%bulk_rowcount(1) + sql%bulk_exceptions.count + sql%bulk_exceptions(1).error_code;
  if sql%found or sql%isopen then dbms_output.put_line(sql%rowcount || ' rows'); end if;
end;

begin
  open c; open c(1, a => 2);
  open rc for select a from t where b = :b;
  open rc for 'select a from ' || name using in out a, b;
  fetch c into a, r.b;
  fetch c bulk collect into t limit 100;
  <<x>> close c;
  pipe row (r);
end;

begin
  execute immediate 'select a
  from t where b = ''x''' into a, b using in c, out d, in out e, f;
  execute immediate s bulk collect into t;
  execute immediate 'update t set a = 1 returning b into :b' returning into b, c;
end;

execute immediate 'truncate table t';

begin
  <<pick>> case a when 1 then b := 1; c := 2; when 2 then begin null; end; else null; end case pick;
  case when a > 1 then null; end case;
  x := case a when 1 then 'one' else case when b then 'two' end end || '.';
end;

begin
  select a, b into x, y from t where c = 1 for update;
  <<again>> update /*+ parallel */ t set a = 1 where current of c;
  merge into t using u on (t.a = u.a) when matched then update set t.b = u.b;
  savepoint s; rollback to s; commit work;
  set transaction read only;
  lock table /* all of it */ t in exclusive mode;
  truncate table t;
end;

begin
  a(i, k)(j).b.c := f(x).g(1).h + (o).m(1) + (o).a + (o).p.q() - a@b@c;
  b := x is of (only t, s.u) or x is not of type (t) and (a, b) in (select 1, 2 from dual);
  c := a multiset union distinct b multiset except all c;
  d := a member of b and a not member of c and a submultiset of b;
  e := cast(a as number(3)) + extract(year from d) + trim(leading '0' from s) + count(*) mod 2 ** 3;
  f := interval '1-2' year(2) to month + date '2020-01-31' + (a - b) day to second;
  g := f((select max(a) from t), 2) > any (1, 2) and exists (select 1 from t) and - a < + b;
  :h := :i indicator :j;
  self.type := t.exists(1);
  mail.send(p_from => 'orders@example.org', p_to => who, p_subject => 'Order ' || id || ' has been closed, and paid for '
    || 'in full by ' || name || ' on ' || to_char(sysdate, 'DD.MM.YYYY'));
end;

begin x := 1 2; if a b then null; end if; loop null; end loop a b; update t set; y := case when a then 1 2 end; end;

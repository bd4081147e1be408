create or replace procedure hr.p(a number, -- first
  bb in out nocopy varchar2, comment out date, d in t.c%type default 1) authid current_user as
  x number;
begin
  x := a;
end p;
/

procedure p() is begin null; end;

create function f(a number,) return t deterministic result_cache relies_on (a, b) authid definer pipelined is
begin pipe row (a); return; end f;

create function f return t parallel_enable authid definer aggregate using s.impl;

create function f return t pipelined using impl
/

create or replace package p authid definer as
  pragma serially_reusable;
  c constant number := 1;
  -- What it does
  function f(a number, b date) return number result_cache;
  procedure q authid definer deterministic;
  pragma restrict_references(default, wnds, rnds);
  pragma restrict_references(f, wnds);
  pragma timestamp('2020-01-31');
  cursor c1(a number) return t%rowtype;
end p;
/

create package body p is
  n number;
  cursor c1(a number) return t%rowtype is select * from t where b = a;
  cursor c2 is (select a from t);
  procedure q;
  function f(a number) return number is begin select count(*) into n from t; return n; end;
begin
  n := 0;
exception when others then n := -1;
end;
/

create package body p is end;

create trigger t before insert or update of a, b or delete on s.emp referencing old as o new n for each row enable
when (n.a > 0) declare x number; begin :n.id := seq.nextval; end;
/

create trigger t instead of insert on nested table lines of v begin null; end;

create trigger t after create or associate statistics or ddl on hr.schema begin null; end;

create trigger t after logon or servererror on database call audit_pkg.note(user)
/

create or replace trigger t for update on emp compound trigger
  n number := 0; -- rows
  before statement is begin null; end before statement;
  before each row is begin null; end before each row;
  after each row is
  begin
    n := n + 1;
  exception when others then null;
  end after each row;
  after statement is begin update stats set cnt = n; end after statement;
end t;
/

create type t;
/

create or replace type t oid '82A4' as table of varchar2(10) not null;
/

create type t as varray(5) of number
/

create type shape authid definer as object (id number, year number,
  not final member function area return number, static procedure make(a number, b number),
  overriding not instantiable order member function cmp(o shape) return integer,
  constructor function shape(id number) return self as result,
  final constructor function shape return self as result as language java name 'Shape.make()') not final not instantiable;
/

create type circle under shape (r number) final;
/

create type body shape as
  member function area return number is begin return 0; end;
  static procedure make(a number) is begin null; end;
  map member function k return number is begin return id; end;
  constructor function shape(id number) return self as result is x number; begin self.id := id; return; end;
  constructor function shape return self as result as language java name 'Shape.make()';
end;
/

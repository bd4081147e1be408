REM Installs the shop's schema /* it's safe to run twice
PROMPT Don't stop me now
SET ECHO OFF
set linesize 200 -
    pagesize 0
SPOOL Install_&Owner..log
WHENEVER SQLERROR EXIT FAILURE
@@Tables/Create_All.sql
@ ../Common "it's"
column total format $9,999.99
exec dbms_stats.gather_schema_stats('SHOP');

drop table &Owner..orders cascade constraints purge;
truncate table &&t reuse storage;
insert into orders (id, note) values (order_ids.nextval, q'[it's #1]')
/
commit;
set transaction read only;

grant select, insert on orders to clerk identified by Se4cret;
alter session set nls_date_format = 'YYYY-MM-DD';
call refresh_totals(1);

create or replace package body orders_api as
  function total(p_id number) return number is
  begin
    return case when p_id > 0 then 1 else 0 end;
  end;
begin
  begin null; end;
end orders_api;
/
show errors

create or replace trigger orders_bi before insert on orders for each row
begin
  if :new.id is null then
    :new.id := 1;
  end if;
end;
/

create or replace and compile java source named "Hello" as
public class Hello { // it's short
  public static String world() { return "/* hi"; }
}
/
exit

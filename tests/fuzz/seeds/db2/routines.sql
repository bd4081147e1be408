create procedure raise_pay (in dept char(3), inout rate decimal(5, 2), out done integer)
language sql modifies sql data dynamic result sets 1
main: begin
declare total, n integer default 0;
declare missing condition for sqlstate '02000';
declare c1 cursor with hold for select salary from employee where workdept = dept for update of salary;
declare continue handler for not found set done = 1;
declare exit handler for missing, sqlstate '23505' begin set done = -1; resignal missing; end;
open c1;
scan: loop
fetch c1 into total; -- one row
if done = 1 then leave scan; elseif total > 90000 then iterate scan; else update employee set salary = salary * rate where current of c1; end if;
end loop scan;
close c1;
select count(*) into n from employee;
return n;
end main@

create procedure loops (n integer) begin atomic
declare i integer;
while i < n do set i = i + 1; end while;
repeat set i = i - 1; call log(i, 'down'); until i <= 0 end repeat;
for r as c cursor for select name from staff do insert into names values (r.name); end for;
case n when 1 then set i = 1; when 2 then goto out; else signal sqlstate '75001' set message_text = 'bad'; end case;
case when n > 5 then delete from names; end case;
out: set (i, n) = (0, 0);
end@

create function tan (x double) returns double language sql contains sql no external action deterministic return sin(x) / cos(x);

create function staff_of (d char(3)) returns table (empno char(6), name varchar(15)) reads sql data return select empno, lastname from employee where workdept = d;

create function ext (integer) returns integer external name 'lib!ext' language c parameter style sql fenced not deterministic no sql;

create trigger hired after insert on employee referencing new as n for each row mode db2sql when (n.salary > (select avg(salary) from employee)) update stats set rich = rich + 1;

create trigger checked no cascade before update of salary on employee referencing old as o new as n for each row begin atomic if n.salary < o.salary then signal sqlstate '75002'; end if; end@

begin atomic declare n integer default (select count(*) from t); merge into a using b on a.k = b.k when matched then delete; end@

insert into dept (deptno, deptname) values ('E31', 'Architecture'), ('E32', default);

insert into archive with old as (select * from orders where placed < current date - 1 year) select * from old;

update employee e set (salary, bonus) = (select avg(salary), 0 from employee), job = null where e.empno = '000010' with rs;

update employee set salary = salary - 1 where current of c1;

delete from employee where workdept not in (select deptno from department);

merge into stock s using (select item, qty from delivery) d on s.item = d.item when matched and d.qty < 0 then signal sqlstate '70001' set message_text = 'negative' when matched then update set qty = s.qty + d.qty when not matched then insert (item, qty) values (d.item, d.qty) else ignore;

connect to sample user admin using secret;

grant select on employee to public;

commit;

set current schema = 'hr';

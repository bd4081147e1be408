DELIMITER $$
create definer = `root`@`localhost` procedure shop.settle(in since date, out total decimal(10, 2), n int)
modifies sql data comment 'pays what is due'
main: begin
  declare done, seen int default 0;
  declare missing condition for sqlstate value '42S02';
  declare due cursor for select id from orders where paid < since;
  declare continue handler for not found, 1062, missing set done = 1;
  open due;
  next_order: loop
    fetch next from due into seen, @x;
    if done then leave next_order;
    elseif seen > (select max(id) from holds) then iterate next_order;
    else update orders set paid = since where id = seen; commit; -- one by one
    end if;
  end loop next_order;
  close due;
end main$$
DELIMITER ;

DELIMITER //
create function grade(x int) returns char(1) deterministic no sql
begin
  case x when 1 then return 'a'; when 2 then drop table if exists t; call p(1,  2); else return 'c'; end case;
  w: while x > 0 do set x = x - 1; end while w;
  repeat set x = x + 1; rollback work to savepoint s; until x > 3 end repeat;
  return (select max(g) from grades);
end; //
DELIMITER ;

DELIMITER ;;
create trigger stamp before insert on t for each row set new.a = @x;;
create procedure tidy() b: begin create index i on t (a); alter table t add b int; create view v as select 1; drop view v; drop procedure p; end b; ;;
DELIMITER ;

create trigger counted after delete on t for each row if old.a then delete from u; end if;
create procedure p() begin select case when a then if(a, 1, 2) end from t; end; create function f() returns int return 1;

use d
go 5
print 'a' + @b, 1

dbcc checkdb ('d', noindex) revoke select on t from u backup database d to disk = 'x' update statistics t (a)

sp_executesql N'select a from t'

FETCH NEXT FROM GLOBAL c INTO @a, @b

FETCH RELATIVE @n FROM @c

FETCH GLOBAL INTO @a

CLOSE @c

COMMIT WORK

GRANT ALL PRIVILEGES ON t TO u, v WITH GRANT OPTION AS r

GRANT SELECT, EXEC (a, b) ON t TO u

GRANT VIEW DEFINITION ON t (a) TO u AS r

GRANT CREATE TABLE, ALTER ANY ROLE TO u

save tran s; save s; commit; commit work; rollback transaction @t;

fetch next from global c into @a, @b; fetch absolute 10 from c; fetch relative @n from c into @a, @b, @c, @d, @e

grant select, exec on dbo.t to u1, u2 with grant option as r; grant all privileges on t to u

grant select (a, b) on t to u; grant select on t (a, b) to u; grant create table, backup database to u

receive top (1) a b, cast(c as xml) from dbo.q into @t where conversation_handle = @h

send on conversation @h; send on conversation @h message type [m] (@body + 'x');

end conversation @h; end conversation @h with error = 1 description = 'x'; end conversation @h with cleanup

fetch next from c into @a, @b

grant select on t to u, v with grant option as r

send on conversation @h message type m (@b)

grant all (a, b) on t to u

grant create table to u

receive a as b from dbo.q into @t where c = 1

send on conversation @h message type m end conversation @h begin dialog @h from service a to service 'b' select 1

dbcc checkdb (d) with no_infomsgs select 1 kill 5 with statusonly

revoke grant option for select, references on t from u cascade revoke exec on p to u insert t select 1

again: select 1 begin set @a = 1 done: select 2 end goto again

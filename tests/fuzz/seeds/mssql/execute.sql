if 1 = 1 create table #t (a int) else drop sequence dbo.s

exec p

exec @rc = dbo.p 1, @a = -1.5, @b = @c output, @d = default with recompile;

execute @name null, abc as login = 'l' at srv

exec ('SELECT ' + @columns + N' FROM t') at srv

exec ('SELECT 1')

exec sp_executesql N'select a from s.t where b = ''x'''

exec ('update t set a = 1; drop view v')

exec ('exec (''delete t where a = 1'')')

exec ('sp_who')

exec dbo.sp_help 'customers'

exec ('selekt a form t')

exec ('select a from ' + @t)

exec (@sql)

exec ('delete u')

if @a = 1 exec (N'select a, ''x
  y'' from t') at srv

exec ('exec (''select a, b'')')

EXEC ('selekt a , b form t')

EXEC p
  'select a , b'

EXEC ('SELECT a,
              ''b''
       FROM   t')

EXEC p
  1
, @a = 2
, @long = 3

EXECUTE @name -1.5, abc, NULL, @@spid, @b = DEFAULT

EXEC p AS 'x'

EXEC ('a' + @b) AS USER = 'u'

EXECUTE AS LOGIN = 'u' WITH COOKIE INTO @c

while 1 = 1 begin break; continue; goto Done; Done: print 1 end

raiserror 50001 'a'; raiserror 50001, 'a'

execute as caller; exec as login = 'l' with no revert; revert; revert with cookie = @c

exec p @a = 1, @b = 2 output with recompile execute ('select 1') at s exec as user = 'u' revert

if @a = 1 select 1 else select 2 select 3

if @a = case when 1 = 1 then 2 else 3 end select case 1 when 1 then 2 else 3 end else select 4 select 5

if @a = 1 select 1; else if @a = 2 begin select 2 end else if @a = 3 select 3 else select 4; select 5

if @a = 1 if @b = 1 select 1 else select 2 else select 3 select 4

if @a = 1 drop sequence s else alter table t add a int; drop sequence s

while @@fetch_status = 0 begin fetch c into @a if @a = 1 break else continue end close c

while @a < 1 while @b < 1 set @b = 2 set @a = 2

sp_who 'sa' select 1
 go 5
 dbo.p @a = 1, 2 exec p
 go
 [my p]

print 2

sp_who 'sa'
go
[my proc] @a = 1, 2;
go 2
dbo.p select 1

begin
backup database d
	to disk = 'x'
	  with  init
end

IF @a = 1
  EXEC (N'SELECT a,
                 ''x
  y''
          FROM   t') at srv

declare c cursor

SET @a.x *= 2

SET @c = CURSOR LOCAL FAST_FORWARD TYPE_WARNING FOR SELECT 1

SET ANSI_NULLS, QUOTED_IDENTIFIER ON

SET @x.modify('delete /a')

IF @a = 1 PRINT 1 ELSE IF @a = 2 PRINT 2 ELSE PRINT 3;

IF @a = 1 PRINT 1; ELSE PRINT 2

WHILE @a < 9 BEGIN SET @a = @a + 1; BREAK END;

IF @a = 1 DBCC CHECKDB (CASE WHEN 1 = 1 THEN 2 END) ELSE DROP SEQUENCE s;

BEGIN DROP SEQUENCE a DROP SEQUENCE dbo.b; DROP USER u SELECT 1 END

BEGIN REVOKE SELECT, INSERT ON t FROM u x: GOTO x END

BEGIN ALTER INDEX i ON t SET (ALLOW_ROW_LOCKS = OFF) ALTER INDEX i ON t REBUILD BEGIN PRINT 1 END END

BEGIN CREATE USER u CREATE SCHEMA s CREATE TABLE t (a int) GRANT SELECT ON t TO u; PRINT 1 END

IF UPDATE (a) OR NOT UPDATE (b) AND EXISTS (SELECT 1) PRINT 1

begin tran; begin distributed transaction t1 with mark 'm'; begin transaction @t

declare c cursor for select 1; open c; fetch c; close global c; deallocate @c; deallocate cursor c

throw; throw 50000, 'message', @state; raiserror ('%d', 16, 1, @a) with nowait, log; raiserror @a @b

waitfor delay '0:01'; waitfor time @t; waitfor (receive * from q); waitfor (receive a from q), timeout 500;

begin dialog conversation @h from service [a] to service 'b', 'i' on contract c with lifetime = 60, encryption = off

begin dialog @h from service a to service @b with related_conversation = @r, lifetime = 60

waitfor (receive * from q), timeout 5

waitfor (
receive *
from q), timeout 5

begin distributed tran t with mark 'm'

declare c cursor for select 1 open c fetch c into @a close c deallocate c

declare c cursor for with d as (select 1 a) select * from d set @c = cursor for select 1 use d

set nocount on update t set a = 1 set nocount on delete t set identity_insert t on insert t select 1

begin tran select 1 commit tran begin distributed transaction t rollback transaction save tran s

raiserror ('x', 16, 1) with nowait throw return checkpoint reconfigure with override shutdown

begin select 1 select 2; update t set a = 1 set @a = 2 end select 3

begin; select 1 end; begin end begin begin select 1 end; end select 2

if exists (select 1 from t) and not exists (select 2) with c as (select 1 a) select * from c select 2

if update (a) or update (b) update t set a = 1 else delete t select 1

begin try select 1; select 2 end try begin catch; select 3 throw end catch; select 4

begin try begin tran; commit end try begin catch if @@trancount > 0 rollback end catch begin try end try begin catch end catch select 1

begin end conversation @h begin dialog @h from service a to service 'b' end select 1

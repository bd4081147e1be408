begin revoke end
alter database set b
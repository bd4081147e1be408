use d
go go 5
print 1
-- Orders that nobody has paid, and who looks after them
create procedure dbo.OverdueOrders @days int = 30, @region nvarchar(40) = null
as
begin
set nocount on
declare @since date = dateadd(day, -@days, getdate())

if @region is not null and not exists (select 1 from dbo.Region where Name = @region)
  begin raiserror('No such region: %s', 16, 1, @region) return end

;with overdue as (
  select o.OrderId, o.CustomerId, o.OrderDate, sum(i.Quantity * i.UnitPrice) Total
  from dbo.Orders o join dbo.OrderItem i on i.OrderId = o.OrderId
  where o.PaidOn is null and o.OrderDate < @since group by o.OrderId, o.CustomerId, o.OrderDate)
select c.Name, o.OrderId, o.OrderDate, o.Total, -- without tax
  case when o.Total > 10000 then 'call' when o.Total > 1000 then 'write' else 'wait' end NextStep
from overdue o join dbo.Customer c on c.CustomerId = o.CustomerId left join dbo.Region r on r.RegionId = c.RegionId
where @region is null or r.Name = @region order by o.Total desc, c.Name

update dbo.Customer set Reminded = getdate() where CustomerId in (select CustomerId from dbo.Orders where PaidOn is null)
end
go
exec dbo.OverdueOrders @days = 60
go

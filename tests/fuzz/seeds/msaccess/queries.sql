PARAMETERS [From date] DateTime, [Which town] Text ( 255 ), Least Currency;
SELECT DISTINCTROW TOP 10 PERCENT Customers.[Company Name], [First Name] & " " & [Last Name] AS Contact, IIf([Freight]>100,"heavy","light") AS Weight, Sum([Order Details].Quantity*[Unit Price]) AS Total
FROM (Customers INNER JOIN Orders ON Customers.ID = Orders.CustomerID) INNER JOIN [Order Details] ON Orders.ID = [Order Details].OrderID
WHERE (((Orders.[Order Date])>=#1/2/2000# And (Orders.[Order Date])<#12/31/2000 11:59:00 PM#) AND ((Customers.City)=[Forms]![Search]![Town] Or (Customers.City) Like "L*"))
GROUP BY Customers.[Company Name], [First Name] & " " & [Last Name]
HAVING (((Count(*))>1))
ORDER BY Customers.[Company Name] DESC;

TRANSFORM Sum(Sales.Amount) AS SumOfAmount
SELECT Sales.Region, Count(*) AS Orders
FROM Regions LEFT JOIN (Staff RIGHT OUTER JOIN Sales ON Staff.ID = Sales.StaffID) ON Regions.ID = Sales.Region
GROUP BY Sales.Region
PIVOT "Q" & Format([Sold],"q") In ("Q1","Q2","Q3","Q4");

transform count(*) (select Region from Sales group by Region) pivot Quarter -- no semicolons
select a, t.*, Left(name, 3) as end, order.count from db..t /* nested /* twice */ */ where a between #2000-01-01# and Date() and b is not null;
(select a from t) union all (select b from u order by b) order by 1

SELECT DISTINCT ON (a, b) a INTO Archive FROM t x (c), f(1) AS y, u WITH (NOLOCK), (SELECT 1 AS one) AS z
WHERE (a, b) IN (SELECT c, d FROM u) AND a > ALL (SELECT b FROM u) AND NOT EXISTS (SELECT * FROM v) AND a NOT IN (1, 2)
HAVING Max(a)*.5 <> :least GROUP BY a;

SELECT CASE a WHEN 1 THEN 'it''s' ELSE N'x' END 'kind', -a, 2ndQuarter, @v, ? FROM (a JOIN b ON x = y) j WHERE a ^ 2 < > 4 AND b NOT LIKE '\'

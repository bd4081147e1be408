// Sales by year, with their growth
WITH MEMBER [Measures].[Growth] AS ([Measures].[Sales], [Date].[Calendar].CurrentMember) - ([Measures].[Sales], [Date].[Calendar].CurrentMember.Lag(1)), FORMAT_STRING = "#,##0.00", SOLVE_ORDER = 2
SET [Best] AS TopCount([Product].[Product].Members, 10, [Measures].[Sales]) -- the ten best
SELECT NON EMPTY {[Measures].[Sales], [Measures].[Growth]} ON COLUMNS,
  NON EMPTY CrossJoin([Date].[Calendar Year].Members, Order([Best], [Measures].[Sales], DESC)) DIMENSION PROPERTIES MEMBER_CAPTION, [Product].[Color] ON ROWS
FROM [Adventure]
WHERE ([Geography].[Country].&[Canada], [Date].[Quarter].&[2005]&[3])
CELL PROPERTIES VALUE, FORMATTED_VALUE;

SELECT [Measures].Members ON 0, {[Date].&[2005] : [Date].&[2007]}*{[a]]b].Children} ON AXIS(1)
FROM (SELECT Head({[Product].[Bikes], [Product].[Clothing]}, 1) ON 0 FROM (SELECT FROM [Sales] WHERE [Sales].[Web]));

with member [Measures].[Class] as case when [Measures].[Sales]>=-1.5e3 then 'big' /* or very big */ when IsEmpty([Measures].[Sales]) or [Measures].[Tax] is null then null else 'it''s small' end
member x as IIf(Cast(a as b) <> $12.50, Ancestor([Date].CurrentMember, 1).Name, #2005-Jan-31#), SCOPE_ISOLATION = CUBE
select {} on columns, Filter([Store].[City].Members, [Measures].[Sales] < = 0x1F and -x > 1) on rows from Sales;

DRILLTHROUGH 100 SELECT ([Date].[July 2003]) ON 0 FROM [Adventure] RETURN [$Date].[Date], KEY([$Product].[Product]), Count(x);

select Descendants([Date].[All], , SELF) on 0, // this level only
{
  // none yet
  [a],
  // the last
  [b]
  // no more
} on 1 from c;

CALCULATE;
CREATE MEMBER CURRENTCUBE.[Measures].[Margin] AS [Measures].[Profit] / [Measures].[Sales], FORMAT_STRING = 'Percent';
CREATE HIDDEN MEMBER [Measures].[Rank] AS Rank([Product].CurrentMember, Order([Product].Members, [Measures].[Sales], BDESC));
([Measures].[Budget], [Date].[2006]) = 0;

SCOPE ([Date].[Fiscal Year].&[2005], [Measures].[Quota]); // the quotas
  THIS = ParallelPeriod([Date].[Fiscal Year], 1) * 1.35;
  SCOPE ([Date].[Month].Members);
    THIS = CASE WHEN [Date].CurrentMember IS [Date].[All] THEN NULL ELSE [Date].CurrentMember.Parent / 3 END;
  END SCOPE;
  SELECT {a} ON 0 FROM c;
  // that is all
END SCOPE;
CALL Assembly.ClearCache('x', 1) ON {a : b};;

CREATE SESSION CUBE [Small] FROM [Sales], [Stock] (MEASURE [Sales].[Amount] HIDDEN AS [Sum], MEASURE [Tax],
  DIMENSION [Date] NOT_RELATED_TO_FACTS AS [When] FROM [Time] (LEVEL [Year] GROUPING AS [Y] ([Caption]), LEVEL [Month] NO_PROPERTIES,
    GROUP [Early] (MEMBER [Date].[2001], GROUP [Earlier] (MEMBER [Date].[2000]))),
  DIMENSION [Store] (LEVEL [City], DEFAULT_MEMBER AS [Store].[Paris]), DIMENSION [Product]);

CREATE SUBCUBE [Budget] AS SELECT {[Account].&[1]} ON 0 FROM [Budget];
CREATE SUBCUBE [Budget] AS NON VISUAL (SELECT [Account].Members ON 0 FROM [Budget]);
CASE [Measures].[Sales] WHEN 1 THEN 2 END;

// The fallback formatter by itself.
#include "tests/fuzz/seeds.h"
#include "tests/fuzz/target.h"
#include "tests/support/fallback.h"

namespace vorantis {
namespace {

using Fallback = FormatTest;

/// With "\n" before each line, and without the indent of empty ones.
std::string Lines(std::u16string_view text) {
  // Walks from one LineBreak to the next and puts a "\n" in front of each piece, so that an
  // expected text can begin on the line below its opening quote and show the layout as it looks.
  // "a\r\nb" becomes "\na\nb": the first piece runs from 0 to 1, the second from 3 to 4, and the
  // next start, 6, lies beyond the size of 4.
  std::string lines;
  // The bound is <= because a text that ends in a line break has one more, empty, line behind it.
  // For "a\r\n" the second start is 3, equal to the size, and the result is "\na\n"; with < the
  // final break would go unnoticed. For the same reason an empty text gives a single "\n".
  for (size_t start = 0, end; start <= text.size(); start = end + LineBreak.size()) {
    // The last line has no break behind it, so find returns npos and min brings the end back to
    // the size. Without that, adding the two characters of the break to npos would wrap round to
    // 1, and the loop would start over instead of ending.
    end = std::min(text.find(LineBreak, start), text.size());
    // The trimmed form only serves to ask whether the line is empty. A line with text is added
    // untrimmed, so that a blank too many at its start or end still fails the comparison.
    const std::u16string_view line = text.substr(start, end - start);
    (lines += '\n') += Trim(line).empty() ? "" : ToUtf8(line);
  }
  return lines;
}

// One script, the dialect it is read in, and what Lines must make of the result. That is why
// laidOut begins with a line break even where it is an ordinary string, as in "\nVALUES :a -
// b+a-b".
struct Case {
  TDbVendor dialect;
  const char* sql;
  const char* laidOut;
  // Null keeps the default options. As this is a plain function pointer, a lambda given here must
  // capture nothing and can change the options only through its parameter.
  void (*setOptions)(TLzFmtOpt&) = nullptr;
};

// Formats each case twice, first from its source and then from its own output. The checks do not
// stop at a failure, so one broken layout does not hide the cases behind it.
void ExpectLayouts(std::span<const Case> cases) {
  for (const Case& c : cases) {
    // The checks below stand on the same lines for each case, so a failure has to name the script.
    SCOPED_TRACE(c.sql);
    // The options are one global object, and setOptions changes only some of them. They are reset
    // before each case, because otherwise the tabs and the indent of 4 from one case of kOptions
    // would still hold in the next, which expects blanks.
    GlobalFmtOpt.SetDefaults();
    if (c.setOptions) c.setOptions(GlobalFmtOpt);
    const std::u16string text = FallbackText(FromUtf8(c.sql), c.dialect);
    EXPECT_EQ(Lines(text), c.laidOut);
    // Formatting must be stable: a text that is already laid out comes back unchanged under the
    // same options. This compares the text itself and not its Lines, so here an indent that grows
    // or vanishes on an empty line counts as well.
    EXPECT_EQ(ToUtf8(FallbackText(text, c.dialect)), ToUtf8(text));
  }
}

// clang-format off
const Case kStatements[] = {
    // FOR JSON
    {DbVMssql,
     "select o.id, o.total as amount, count(*) as n from orders o left join customers c on c.id=o.cust and "
     "c.kind='a' where o.total between 1 and 10 and o.state in (1,2,3) group by o.id, o.total order by 1,2 for "
     "json path, root('orders');",
     R"(
SELECT    o.id,
          o.total  AS amount,
          count(*) AS n
FROM      orders o
LEFT JOIN customers c
ON        c.id = o.cust
          AND c.kind = 'a'
WHERE     o.total BETWEEN 1 AND 10
          AND o.state IN (1,2,3)
GROUP BY  o.id,
          o.total
ORDER BY  1,
          2
FOR JSON  path,
          root('orders');)"},
    // A window frame, TOP, CASE
    {DbVMssql,
     "select top 10 id, avg(x) over (order by d rows between 2 preceding and current row) as a, case when x>0 "
     "then 'up' else 'down' end as trend, x+y, -1 as z from t",
     R"(
SELECT TOP 10
         id,
         avg(x) OVER (ORDER BY d ROWS BETWEEN 2 PRECEDING AND CURRENT ROW) AS a,
         CASE
                  WHEN x > 0 THEN 'up'
                  ELSE 'down'
         END AS trend,
         x + y,
         -1 AS z
FROM     t)"},
    // DROP IF EXISTS
    {DbVMssql,
     "drop table\n"
     "if exists dbo.[Order  Lines], #t;",
     R"(
DROP TABLE IF EXISTS dbo.[Order  Lines],
     #t;)"},
    // A table of today, with comments
    {DbVMssql,
     "create table dbo.t (id int not null primary key, -- key\n"
     " name nvarchar(50) masked with (function='default()'), -- who\n"
     " p decimal(10,2) references u (id) on delete cascade) with (system_versioning=on);",
     R"(
CREATE TABLE dbo.t
       (
              id   int NOT NULL PRIMARY KEY,                          -- key
              name nvarchar(50) MASKED WITH (FUNCTION = 'default()'), -- who
              p    decimal(10,2) REFERENCES u (id) ON DELETE CASCADE
       )
       WITH
       (
              system_versioning = ON
       );)"},
    // OPENJSON, and a path that ends in a backslash
    {DbVMssql,
     "select j.id from t with (nolock) cross apply openjson(t.doc) with (id int '$.id', name nvarchar(50) "
     "'$.name') as j where t.dir=N'C:\\tmp\\' and j.id<>1e-5",
     R"(
SELECT      j.id
FROM        t WITH (NOLOCK)
CROSS APPLY openjson(t.doc) WITH
            (
                        id   int '$.id',
                        name nvarchar(50) '$.name'
            )
            AS j
WHERE       t.dir = N'C:\tmp\'
            AND j.id <> 1e-5)"},
    // A host variable of COBOL
    {DbVOracle,
     "select a-b from t where c=:ws-c",
     R"(
SELECT a - b
FROM   t
WHERE  c = :ws-c)"},
    // Queries in queries
    {DbVMssql,
     "with c as (select a, b from t where x in (select x from u)), d as (select 1 a union all select 2) select *"
     " from (select a from c) e for json auto",
     R"(
WITH c AS
     (SELECT a,
             b
     FROM    t
     WHERE   x IN
             (SELECT x
             FROM    u)
     ),
     d AS
     (SELECT 1 a
     UNION ALL
     SELECT 2
     )
SELECT   *
FROM     (SELECT a
         FROM    c) e
FOR JSON auto)"},
    // A broken statement
    {DbVMssql,
     "select a b c, from t where (a=1 or b=2 and c = 'never closed",
     R"(
SELECT a b c,
FROM   t
WHERE  (a = 1
              OR b = 2
              AND c = 'never closed)"},
    // A procedure
    {DbVMssql,
     "create procedure dbo.p @id int, @name nvarchar(50)=N'x' with native_compilation, schemabinding as begin "
     "atomic with (language=N'x') declare @n int;\n"
     "-- count them\n"
     "select @n=count(*) from t where id=@id; if @n>0 begin update t set a=1, b=2 where id in (select id from u)"
     " end else print 'none'; begin try exec dbo.q @a=1, @b=@n output end try begin catch throw; end catch end",
     R"(
CREATE PROCEDURE dbo.p
  @id   int,
  @name nvarchar(50) = N'x' WITH native_compilation,
  schemabinding
AS
  BEGIN ATOMIC
    WITH (language = N'x')
    DECLARE @n int;
    -- count them
    SELECT @n = count(*)
    FROM   t
    WHERE  id = @id;

    IF @n > 0
    BEGIN
      UPDATE t
      SET    a = 1,
             b = 2
      WHERE  id IN
             (SELECT id
             FROM    u)
    END
    ELSE
      PRINT 'none';
    BEGIN TRY
      EXEC dbo.q @a = 1,
           @b = @n output
    END TRY
    BEGIN CATCH
      THROW;
    END CATCH
  END)"},
    // Verbs that begin no statement
    {DbVMssql,
     "grant select, insert,\n"
     "update, view change tracking on database::sales to clerk with grant option;",
     R"(
GRANT SELECT, INSERT, UPDATE,
             VIEW change tracking ON DATABASE::sales TO clerk WITH GRANT OPTION;)"},
    // ON DUPLICATE KEY UPDATE
    {DbVMysql,
     "insert into t (a,b) values (1,'it\\'s') as new #newer form\n"
     "on duplicate key update a = values(a), b=new.j->>'$.b';",
     R"(
INSERT INTO t
            (
                        a,
                        b
            )
VALUES      (
                        1,
                        'it\'s'
            )
            AS new #newer form
ON DUPLICATE KEY UPDATE a = VALUES(a),
                        b = new.j->>'$.b';)"},
    // PL/SQL
    {DbVOracle,
     "create or replace procedure p(a in number, b out varchar2) is n constant number:=0; m boolean; begin for r"
     " in c loop continue when r.x is null; exit l when n=0; if r.x>1 then update t set y=q'[it's]' where x=r.x; else b:=n+1; end"
     " if; end loop; end;",
     R"(
CREATE OR REPLACE PROCEDURE p(a IN number,
                              b OUT varchar2)
IS
  n constant number := 0;
  m          boolean;
BEGIN
  FOR r IN c
  LOOP
    CONTINUE WHEN r.x IS NULL;
    EXIT l WHEN n = 0;
    IF r.x > 1 THEN
      UPDATE t
      SET    y = q'[it's]'
      WHERE  x = r.x;

    ELSE
      b := n + 1;
    END IF;
  END LOOP;
END;)"},
    // FETCH FIRST, DECODE
    {DbVOracle,
     "select decode(a,1,'x',2,'y','z') k, b from t start with a=1 connect by prior a=b order by a fetch first 5 "
     "rows only",
     R"(
SELECT      decode(a,
                   1, 'x',
                   2, 'y',
                   'z') k,
            b
FROM        t
START WITH  a = 1
CONNECT BY  PRIOR a = b
ORDER BY    a
FETCH FIRST 5 ROWS ONLY)"},
    // Statements without ";": a subquery at the end of one leaves no indent behind
    {DbVMssql,
     "create procedure p(@a int, @bb int) as begin update t set a=(select max(a) from u inner join v on 1=1) "
     "set @a=-@a exec(@sql) exec(N'select a, b from t where c=''x  y''') end",
     R"(
CREATE PROCEDURE p(@a  int,
                   @bb int)
AS
  BEGIN
    UPDATE t
    SET    a =
           (SELECT    max(a)
           FROM       u
           INNER JOIN v
           ON         1 = 1)
    SET @a = -@a
    EXEC(@sql)
    EXEC(N'SELECT a,
                  b
           FROM   t
           WHERE  c = ''x  y''')
  END)"},
    // The line of a query decides whether RETURN returns it
    {DbVMssql,
     "if @a=1 return /* it */ select a, b from t if @a=2 return\n"
     "with xmlnamespaces (default 'u') select 2 return (select c from u)",
     R"(
IF @a = 1
  RETURN /* it */ SELECT a,
                         b
                  FROM   t
IF @a = 2
  RETURN
WITH xmlnamespaces
     (
          DEFAULT 'u'
     )
SELECT 2
RETURN (SELECT c
       FROM    u))"},
    // Without BEGIN, an IF, ELSE or WHILE decides about one statement
    {DbVMssql,
     "if exists (select 1 from t) insert into t (a) select 1 union select 2 else if @a=case when @b=1 then 2 end begin "
     "while 1=1 if @b=1 break else with c as (select 1 a) delete c print 1 end else return\n"
     "-- always\n"
     "alter table t drop column a if @a=1 alter table t drop column b drop table u",
     R"(
IF EXISTS
(SELECT 1
FROM    t)
  INSERT INTO t
              (
                          a
              )
  SELECT 1
  UNION
  SELECT 2
ELSE IF @a =
CASE
WHEN @b = 1 THEN
  2
END
BEGIN
  WHILE 1 = 1
    IF @b = 1
      BREAK
    ELSE
      WITH c AS
           (SELECT 1 a
           )
      DELETE c
  PRINT 1
END
ELSE
  RETURN
-- always
ALTER TABLE t
DROP COLUMN a
IF @a = 1
  ALTER TABLE t
  DROP COLUMN b
DROP TABLE u)"},
    // A procedure of today
    {DbVMssql,
     "create or alter proc p @lines dbo.Lines readonly, @n int as if @n between 1 and 5 throw 50001, 'x', 1; "
     ";with c as (select iif(a>0 and b>0, 1, 0) as matched from t as prior with (updlock, holdlock) order by a "
     "offset @n rows) merge t using c on t.a=c.a when matched and c.b>0 then update set b=1 when not matched by source "
     "then delete output deleted.a; select @n=1 done: print 1",
     R"(
CREATE OR ALTER PROC p
  @lines dbo.Lines readonly,
  @n     int
AS
  IF @n BETWEEN 1 AND 5
    THROW 50001, 'x', 1;
  ;WITH c AS
        (SELECT  iif(a > 0 AND b > 0, 1, 0) AS matched
        FROM     t AS prior WITH (UPDLOCK, HOLDLOCK)
        ORDER BY a
        OFFSET   @n ROWS
        )
  MERGE t
  USING c
  ON    t.a = c.a
  WHEN MATCHED AND c.b > 0 THEN
  UPDATE
  SET    b = 1
  WHEN NOT MATCHED BY SOURCE THEN
  DELETE
  OUTPUT deleted.a;

  SELECT @n = 1
  done:
  PRINT 1)"},
    // Hints
    {DbVMssql,
     "select top (@n) a from t with (index(i), nolock) inner merge join u on a=b revert",
     R"(
SELECT TOP (@n)
                 a
FROM             t WITH (INDEX(i), nolock)
INNER MERGE JOIN u
ON               a = b
REVERT)"},
    // What MySQL does not reserve keeps its case where it can be a table
    {DbVMysql,
     "begin open c; truncate table open; select case when a then 1 end from end join merge limit 1 offset 2; end",
     R"(
BEGIN
  OPEN c;
  TRUNCATE TABLE open;
  SELECT
         CASE
                WHEN a THEN 1
         END
  FROM   end
  JOIN   merge
  LIMIT  1
  OFFSET 2;

END)"},
    // What is an alias, and what is not; a comma behind a comment
    {DbVMssql,
     "select a + b, long_name x, c y -- why\n, case when 1=1 then 2 end z from t",
     R"(
SELECT a + b,
       long_name x,
       c         y -- why
     , CASE
              WHEN 1 = 1 THEN 2
       END z
FROM   t)"},
    {DbVMssql, "select a as x, bbb y, cc as Using from t as Merge join u on 1=1",
     R"(
SELECT a   AS x,
       bbb    y,
       cc  AS Using
FROM   t AS Merge
JOIN   u
ON     1 = 1)"},
    // DO as a statement, and in a loop
    {DbVMysql, "begin do sleep(1); while a do set b=1; end while; end",
     R"(
BEGIN
  DO sleep(1);
  WHILE a
  DO
    SET b = 1;
  END WHILE;
END)"},
    // Blocks in blocks, and the function IF
    {DbVMysql,
     "create procedure p(in a int, out bb int) begin declare exit handler for not found begin set bb=if(a,1,0); end; "
     "again:loop insert ignore into t set a=trim(b), c=a--1; end loop; end",
     R"(
CREATE PROCEDURE
  p(IN a   int,
    OUT bb int)
BEGIN
  DECLARE EXIT HANDLER FOR NOT FOUND
  BEGIN
    SET bb = IF(a, 1,0);
  END;
  again:LOOP
    INSERT IGNORE INTO t SET a = trim(b),
                       c = a - -1;

  END LOOP;
END)"},
    {DbVDB2,
     "begin atomic for v as select a-b, c from t where a is distinct from b do set x=x - 1; end for; end",
     R"(
BEGIN ATOMIC
  FOR v AS
  SELECT a - b,
         c
  FROM   t
  WHERE  a IS DISTINCT FROM b
  DO
    SET x = x - 1;
  END FOR;
END)"},
    {DbVAccess,
     "select a, iif(b>1,'x',\"y\") from t where [Forms]![f]![c]=#1/2/2000 10:30# with owneraccess option",
     R"(
SELECT a,
       IIF(b > 1, 'x', "y")
FROM   t
WHERE  [Forms]![f]![c] = #1/2/2000 10:30# WITH OWNERACCESS OPTION)"},
    {dbvTeradata,
     "locking row for access sel a, b from t qualify rank() over (order by a)=1",
     R"(
LOCKING ROW FOR access
SEL      a,
         b
FROM     t
QUALIFY  rank() OVER (ORDER BY a) = 1)"},
    // Words that are names, or belong to one, in this place or dialect
    {DbVMssql,
     "create table t (s datetime2 generated always as row end not null, a int); "
     "alter table t set (system_versioning = on (history_table = dbo.h))",
     R"(
CREATE TABLE t
       (
              s datetime2 generated always AS ROW END NOT NULL,
              a int
       );

ALTER TABLE t
SET (system_versioning = ON (history_table = dbo.h)))"},
    {DbVOracle,
     "create type t force under b (a number, member procedure p(x anydata), member function f return number)",
     R"(
CREATE type t force under b
       (
              a number,
              member PROCEDURE p(x anydata),
              member FUNCTION f RETURN number
       ))"},
    {DbVOracle, "create type body t as constructor function t return self as result is begin return; end; end;", R"(
CREATE TYPE BODY t
AS
  constructor FUNCTION t
  RETURN SELF AS RESULT
IS
BEGIN
  RETURN;
END;
END;)"},
    {DbVOracle, "select top, print, a multiset union b from t window", R"(
SELECT top,
       print,
       a MULTISET UNION b
FROM   t window)"},
    {DbVMysql, "insert ignore into t (a,b) values (1,2),(3,4)", R"(
INSERT IGNORE INTO t (a, b)
VALUES             (1,2),
                   (3,4))"},
    // IS ends a header, and nothing else
    {DbVOracle,
     "create package body p as subtype id is emp.id%type; procedure q is begin if t is empty then null; end if; "
     "begin null; end; end; end;",
     R"(
CREATE PACKAGE BODY p
AS
  subtype id IS emp.id%type;
PROCEDURE q
IS
BEGIN
  IF t IS empty THEN
    NULL;
  END IF;
  BEGIN
    NULL;
  END;
END;
END;)"},
    {DbVDB2, "create or replace function f (a int) returns table (b int, c char(3)) return select start, end from t", R"(
CREATE OR REPLACE FUNCTION f (a int) RETURNS TABLE
  (
    b int,
    c char(3))
  RETURN
  SELECT start,
         end
  FROM   t)"},
    {DbVMysql, "create table t (a int) partition by list (a) (partition p values in (1), partition q values in (2))", R"(
CREATE TABLE t
       (
              a int
       )
       PARTITION BY list
       (
              a
       )
       (
              partition p VALUES IN (1),
              partition q VALUES IN (2)
       ))"},
};

// With commas or AND moved, the items still share a column. In the case with tabs, items start 7
// characters in, the width of SELECT and a blank, which at an indent of 4 is one tab and three
// blanks. Without space around operators some blanks must stay: "- -1" would turn into a comment,
// "1e - 5" into the number 1e-5, and ":a - b" into one host variable, as :ws-c is in kStatements.
// The plain a-b in the same script has no such reading and is closed up.
const Case kOptions[] = {
    {DbVMssql,
     "select a, case when b=1 then 2 end from t where c in ('x','y') order by 1,2",
     R"(
SELECT   a
       , CASE
                  WHEN b = 1 THEN 2
         END
FROM     t
WHERE    c IN ('x'
             , 'y')
ORDER BY 1
       , 2)",
     [](TLzFmtOpt& o) { o.ClauseListCommaLineBreak = cbBefore; }},
    {DbVMssql,
     "select a from t join uuu on a=b and c=d left join v on (e=f or g=h) where a between 1 and 2 and b=3",
     R"(
SELECT    a
FROM      t
JOIN      uuu ON a = b AND c = d
LEFT JOIN v   ON (e = f OR g = h)
WHERE     a BETWEEN 1 AND 2 AND
          b = 3)",
     [](TLzFmtOpt& o) { o.AndOrLineBreak = obAfter, o.JoinOnInNewLine = 0; }},
    {DbVMssql,
     "select a, b from t",
     "\nSELECT\n\t   a,\n\t   b\nFROM\n\t   t",
     [](TLzFmtOpt& o) { o.SelectItemInNewLine = o.UseTabs = 1, o.IndentSize = 4; }},
    // Tight operators, but none that would become a comment or another operator
    {DbVMssql,
     "select * from t where a - b >= c * 2 + d - -1 + 1e - 5",
     R"(
SELECT *
FROM   t
WHERE  a-b>=c*2+d - -1+1e - 5)",
     [](TLzFmtOpt& o) { o.SpaceAroundOperators = 0; }},
    {DbVDB2, "values :a - b + a - b", "\nVALUES :a - b+a-b", [](TLzFmtOpt& o) { o.SpaceAroundOperators = 0; }},
};

/// A client program must find the same commands as before, and no others.
const Case kClientLines[] = {
    {DbVMssql, "select a,b\n:setvar x 1\nfrom t", "\nselect a,b\n:setvar x 1\nfrom t"},
    {DbVMssql, "select a,b\n !!dir\nfrom t", "\nselect a,b\n !!dir\nfrom t"},
    {DbVMysql, "delimiter go\nselect a,b go", "\ndelimiter go\nselect a,b go"},
    {DbVOracle, "exec p(a,-\nb)", "\nexec p(a,-\nb)"},
    {DbVMssql, "select a, go from t\ngo 2\nprint 1", "\nSELECT a, go\nFROM   t\nGO 2\nPRINT 1"},
    {DbVOracle, "select a - case b when 1 then 2 end from t\n/\nprompt it's   done\nselect remark from t", R"(
SELECT a
       - CASE b
              WHEN 1 THEN 2
       END
FROM   t
/
prompt it's   done
SELECT remark
FROM   t)"},
};
// clang-format on

}  // namespace

// The items of a query start one blank behind its longest clause word. In the first case LEFT JOIN
// puts them 10 characters in, in the one with DECODE the words FETCH FIRST make it 12. A subquery
// is measured by itself: where SET takes its value from one, UPDATE puts the outer items at 7 from
// the indent of the block, while INNER JOIN puts the inner ones at 11 from the opening bracket.
// Adding a clause to a case can therefore shift lines that have nothing to do with it.
TEST_F(Fallback, Statements) { ExpectLayouts(kStatements); }
TEST_F(Fallback, Options) { ExpectLayouts(kOptions); }
// In the first four cases the whole text comes back as it was, even "select a,b", because of
// :setvar, !!, DELIMITER or a dash that continues the line. The others are formatted, but with
// care for where a line begins and ends. "a, go" stays on one line, since GO on its own would end
// the batch. The minus moves down to CASE, as SQL*Plus takes a dash at the end of a line for a
// continuation, and remark stays behind SELECT because there it would begin a comment.
TEST_F(Fallback, LinesOfClientPrograms) { ExpectLayouts(kClientLines); }

// Blanks and line breaks alone must not leave an indent or a break behind. The result is compared
// directly, since Lines would make "\n" even of an empty text.
TEST_F(Fallback, NoTokensNoText) {
  EXPECT_EQ(ToUtf8(FallbackText(u"")), "");
  EXPECT_EQ(ToUtf8(FallbackText(u" \r\n\t")), "");
}

/// Each is one token: it comes back as it is, and what follows it is code again.
TEST_F(Fallback, LiteralsNamesAndCommentsStay) {
  // Many of these hold a small "from", double blanks, tabs or line breaks, which the formatter
  // would change if it took them for code. Where a token ends depends on the dialect: in 'C:\dir\'
  // of SQL Server the last backslash is a plain character and the quote closes the string, while
  // in MySQL the backslash in 'it\'s' keeps it open. Doubled closing marks, as in [a]] from  b],
  // do not end a name, and the brackets of q'[it's  from]' let a single quote stand inside.
  const struct {
    TDbVendor dialect;
    std::u16string_view text;
  } tokens[] = {
      {DbVMssql, u"'from  a, \n\tb \r\n\x01 -- it''s'"},
      {DbVMssql, u"N'C:\\dir\\'"},
      {DbVMssql, u"[a]] from  b].\"c ` from\nd\""},
      {DbVMssql, u"/* a /* from */  from\n\t' */"},
      {DbVMssql, u"-- from  'a\t "},
      {DbVMssql, u"'\u4e2d\u6587  \U0001F600'"},
      {DbVMssql, u"{fn  a from b}"},
      {DbVMssql, u"$(var)"},
      {DbVMssql, u"sp_x;2"},
      {DbVMssql, u"-1.5e+3"},
      {DbVOracle, u"q'[it's  from]'"},
      {DbVOracle, u"Nq'!a' from  b!'"},
      {DbVOracle, u"/* a /*+ hint */  from /* b */"},
      {DbVMysql, u"'it\\'s  from \\\\'"},
      {DbVMysql, u"\"5\\\"  from\""},
      {DbVMysql, u"`a`` \"  from\\`"},
      {DbVMysql, u"#from  'a"},
      {DbVMysql, u"'u'@'h'"},
      {DbVMysql, u"a<->b"},
      {DbVDB2, u"'it\\'s  from C:\\dir\\'"},
      {DbVAccess, u"[a  from]"},
      {DbVAccess, u"'it\\'s  from'"},
      {DbVAccess, u"'\\\\server\\share\\'"},
  };
  for (const auto& [dialect, token] : tokens) {
    // The line break after the token is needed by the comments that begin with -- or #, which
    // would otherwise swallow the FROM. The two blanks before t are there to be removed.
    const std::u16string text = FallbackText(u"select a, " + std::u16string(token) + u"\nfrom  t", dialect);
    // This checks both ends at once. The token must be found unchanged, including the tab and
    // blank at the end of "-- from  'a\t ", and right behind it a capital FROM on its own line
    // with three blanks. If the formatter saw the token end too late, that from would still be
    // small and followed by two blanks; if too early, the rest of the token would be treated as
    // code.
    EXPECT_NE(text.find(std::u16string(token) + u"\r\nFROM   t"), text.npos) << ToUtf8(text);
  }
  // A piece of a concatenation may end anywhere.
  EXPECT_EQ(ToUtf8(FallbackText(u"exec('select a,b from t where a<'+@s)")), "EXEC('select a,b from t where a<' + @s)");
}

TEST_F(Fallback, ValidSqlKeepsItsTokensAndItsLayout) {
  // Counted up and not drawn at random, so the same script gets the same number in each run as
  // long as the lists before it stay as they are. A script added in the middle shifts the numbers
  // of those behind it, and with them possibly their layouts.
  uint32_t seed = 0;
  for (const TDbVendor dialect : kDialects) {
    for (const std::string& script : Seeds(dialect)) {
      SCOPED_TRACE(script);
      const std::u16string sql = FromUtf8(script);
      // Set once for each script and before the first call, because both calls of FallbackText
      // must work under the same layout. A change between them would make the second result differ
      // for a good reason, and the comparison of the two texts would mean nothing.
      SetRandomLayout(++seed);
      const std::u16string text = FallbackText(sql, dialect);
      // The layout is random, so there is no expected text to compare with. Instead the tokens
      // read from the result must equal those read from the source in the same dialect, which
      // catches a token that is lost, split or joined to its neighbour.
      EXPECT_EQ(SolidTokens(text, dialect, true), SolidTokens(sql, dialect, true));
      // Stability is asked of the random layouts too, and not only of the few option sets in
      // kOptions.
      EXPECT_EQ(ToUtf8(FallbackText(text, dialect)), ToUtf8(text));
      // This gets the source and not the formatted text, so the helper does not depend on the
      // result checked above.
      ExpectUnharmedByFallback(sql, dialect);
    }
  }
}

}  // namespace vorantis

// A formatted MySQL script does on the server what its source does.
#include "tests/mysql/support.h"

namespace vorantis {
namespace {

using MysqlFormat = FormatTest;

void ExpectFormattedWith(std::u16string_view sql, std::initializer_list<std::string_view> pieces) {
  const std::string formatted = MysqlScript(sql).formatted();
  for (const std::string_view piece : pieces)
    EXPECT_NE(formatted.find(piece), formatted.npos) << piece << "\n" << formatted;
}

TEST_F(MysqlFormat, RoutinesAreLaidOut) {
  MysqlScript script(
      u"delimiter $$\n"
      u"create procedure p(in a int, out total decimal(10,2)) reads sql data main: begin "
      u"declare c cursor for select x from t where y; declare continue handler for not found set a=1; "
      u"l: loop fetch c into a; if a then leave l; elseif b then commit; else iterate l; end if; "
      u"end loop l; case a when 1 then close c; else open c; end case; "
      u"while a do repeat set a=a-1; until a<2 end repeat; end while; end main$$\n"
      u"create trigger r before insert on t for each row set new.a = 1 $$\n"
      u"delimiter ;\n");
  EXPECT_EQ(script.formatted(), R"(delimiter $$

CREATE PROCEDURE p(IN a      INT,
                   OUT total DECIMAL(10, 2))
READS SQL DATA
main:
BEGIN
  DECLARE c CURSOR FOR
    SELECT x
    FROM   t
    WHERE  y;

  DECLARE CONTINUE HANDLER
  FOR NOT FOUND
    SET a=1;

  l:
  LOOP
    FETCH c INTO a;
    IF a THEN
      LEAVE l;
    ELSEIF b THEN
      COMMIT;
    ELSE
      ITERATE l;
    END IF;
  END LOOP l;

  CASE a
    WHEN 1 THEN
      CLOSE c;
    ELSE
      OPEN c;
  END CASE;

  WHILE a DO
    REPEAT
      SET a=a-1;
    UNTIL a < 2
    END REPEAT;
  END WHILE;
END main$$

CREATE TRIGGER r BEFORE INSERT
ON t
FOR EACH ROW
  SET new.a = 1 $$

delimiter ;
)");
}

/// The rest of a statement that is known by its first words, and no other one that lacks the ";" above it.
TEST_F(MysqlFormat, StatementsGoOnInTheNextLine) {
  ExpectFormattedWith(u"grant\nselect on t to u;", {"SELECT ON t TO u;"});
  ExpectFormattedWith(u"show\ncreate function f", {"SHOW\nCREATE FUNCTION"});
  ExpectFormattedWith(
      u"create procedure p()\nbegin\n  call\n  q(1);\n  while a do\n    set a =\n    1;\n  end while;\nend",
      {"\n  q(1);", "\n    1;"});
}

/// The server does not reserve END. The second routine fails, so that only the words around it tell what it is.
TEST_F(MysqlFormat, ColumnsCalledEnd) {
  const std::u16string query = u"select start, end, min(b) as end from t where end = 1; ";
  for (const std::u16string_view next : {u"", u"select a b c from t; "}) {
    ExpectFormattedWith((u"create procedure p (in begin date) begin " + query).append(next) + u"declare end int; end",
                        {"p (IN begin DATE)\nBEGIN\n  SELECT start,\n         end,\n         min(b) AS end\n  FROM   "
                         "t\n  WHERE  end = 1;",
                         "  DECLARE end INT;"});
  }
}

TEST_F(MysqlFormat, NamesKeepTheirCase) {
  ExpectFormattedWith(u"select session.a from shop.order, language session join `select` on true",
                      {"SELECT session.a", "shop.order,", "language session", "`select`", "TRUE"});
  ExpectFormattedWith(u"set @a = (select 1 from language); truncate table data; lock tables database write",
                      {"language", "data", "database"});
  // No tree says which words of a failed statement are names.
  ExpectFormattedWith(u"select a from window, option join function end on a over ()",
                      {"option", "SELECT", "window", "function", "end"});

  GlobalFmtOpt.IdentifierCase = kUpper;
  ExpectFormattedWith(u"select `a` from `d`.`t` as `x`", {"`a`", "`d`.`t` AS `x`"});
}

/// The server has no FULL JOIN: it takes the word for an alias, whose case counts.
TEST_F(MysqlFormat, FullBeforeJoinKeepsItsCase) {
  ExpectFormattedWith(u"select full.a from t full join u on full.a = u.a", {"full JOIN"});
  ExpectFormattedWith(u"select a from t full outer join u on b", {"FULL OUTER JOIN"});
  ExpectFormattedWith(u"select a over () from t full join u on b", {"SELECT", "t full"});  // a failed statement
}

TEST_F(MysqlFormat, CommentsThatTheServerRunsStayAsTheyAre) {
  ExpectFormattedWith(u"select a from t where b in (select /*!50000 'x\n y' */ 1, /*M! 'z\n\t' */ 2)",
                      {"/*!50000 'x\n y' */", "/*M! 'z\n\t' */"});
}

TEST_F(MysqlFormat, CompactModeJoinsNothingThatMustStayApart) {
  const std::u16string sql =
      u"delete from t #all\nwhere a;\nupdate t set a = a--1 where b;\n"
      u"delimiter //\ncreate procedure p() begin\n--note\nselect 0xFF, a*.5; end//\ndelimiter ;\nselect 1;";
  GlobalFmtOpt.CompactMode = true;
  const std::string compact = MysqlScript(sql).formatted();
  EXPECT_EQ(SolidTokens(FromUtf8(compact), DbVMysql), SolidTokens(sql, DbVMysql)) << compact;
  EXPECT_NE(compact.find("\ndelimiter //\n"), compact.npos) << compact;
}

}  // namespace
}  // namespace vorantis

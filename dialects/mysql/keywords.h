// MySQL's keywords, in the order of CompareTextInvariant.
// A code that is a number here is known to the grammar alone, which has it in 00_tokens.y.
#pragma once

#include "core/tokencodes.h"
#include "dialects/mysql/tokencodes.h"

namespace vorantis::mysql {

// clang-format off
inline constexpr TRWord Keywords[] = {
    {u"ACTION", 874, kwUnreserved}, {u"ADD", TC_ADD, kwReserved}, {u"ADDDATE", 962, kwUnreserved},
    {u"AFTER", 629, kwUnreserved}, {u"ALGORITHM", 991, kwUnreserved}, {u"ALL", TC_ALL, kwReserved},
    {u"ALTER", TC_ALTER, kwReserved}, {u"ANALYZE", TC_ANALYZE, kwPassedAsName}, {u"AND", TC_AND, kwReserved},
    {u"ANY", 595, kwUnreserved}, {u"AS", TC_AS, kwReserved}, {u"ASC", 596, kwReserved}, {u"ASCII", 913, kwUnreserved},
    {u"ASENSITIVE", 1006, kwPassedAsName}, {u"AUTO_INCREMENT", 900, kwUnreserved},
    {u"AVG_ROW_LENGTH", 901, kwUnreserved}, {u"BEFORE", 637, kwReserved}, {u"BEGIN", TC_BEGIN, kwUnreserved},
    {u"BETWEEN", TC_BETWEEN, kwReserved}, {u"BIGINT", TC_BIGINT, kwReserved}, {u"BINARY", TC_BINARY, kwReserved},
    {u"BIT", TC_BIT, kwUnreserved}, {u"BLOB", TC_BLOB, kwReserved}, {u"BOTH", 886, kwReserved},
    {u"BY", TC_BY, kwReserved}, {u"CACHE", TC_CACHE, kwUnreserved}, {u"CALL", TC_CALL, kwReserved},
    {u"CASCADE", 641, kwReserved}, {u"CASCADED", 994, kwUnreserved}, {u"CASE", TC_CASE, kwReserved},
    {u"CAST", 642, kwUnreserved}, {u"CHANGE", TC_CHANGE, kwReserved}, {u"CHAR", TC_CHAR, kwReserved},
    {u"CHARACTER", TC_CHARACTER, kwReserved}, {u"CHARSET", 910, kwUnreserved}, {u"CHECK", TC_CHECK, kwReserved},
    {u"CHECKSUM", TC_CHECKSUM, kwUnreserved}, {u"CLOSE", TC_CLOSE, kwUnreserved}, {u"COLLATE", 879, kwReserved},
    {u"COLUMN", 598, kwReserved}, {u"COMMENT", TC_COMMENT, kwUnreserved}, {u"COMMIT", TC_COMMIT, kwUnreserved},
    {u"CONDITION", 1001, kwReserved}, {u"CONSTRAINT", TC_CONSTRAINT, kwReserved},
    {u"CONTAINS", TC_MYSQL_CONTAINS, kwReserved}, {u"CONTINUE", TC_CONTINUE, kwReserved}, {u"CONVERT", 662, kwReserved},
    {u"CREATE", TC_CREATE, kwReserved}, {u"CROSS", 870, kwReserved}, {u"CURRENT", 600, kwUnreserved},
    {u"CURRENT_DATE", 919, kwPassedAsName}, {u"CURRENT_TIME", TC_MYSQL_CURRENT_TIME, kwReserved},
    {u"CURRENT_TIMESTAMP", TC_MYSQL_CURRENT_TIMESTAMP, kwReserved}, {u"CURRENT_USER", 1007, kwPassedAsName},
    {u"CURSOR", 548, kwReserved}, {u"DATA", TC_DATA, kwUnreserved}, {u"DATABASE", TC_DATABASE, kwReserved},
    {u"DATABASES", 922, kwPassedAsName}, {u"DATE", TC_DATE, kwUnreserved}, {u"DATE_ADD", 970, kwUnreserved},
    {u"DATE_SUB", 972, kwUnreserved}, {u"DATETIME", 915, kwUnreserved}, {u"DAY", 883, kwUnreserved},
    {u"DAY_HOUR", 923, kwReserved}, {u"DAY_MICROSECOND", 967, kwReserved}, {u"DAY_MINUTE", 925, kwReserved},
    {u"DAY_SECOND", 924, kwReserved}, {u"DEC", TC_DEC, kwReserved}, {u"DECIMAL", TC_DECIMAL, kwReserved},
    {u"DECLARE", TC_DECLARE, kwReserved}, {u"DEFAULT", 530, kwReserved}, {u"DEFINER", 999, kwUnreserved},
    {u"DELAY_KEY_WRITE", 905, kwUnreserved}, {u"DELAYED", 926, kwPassedAsName}, {u"DELETE", TC_DELETE, kwReserved},
    {u"DELIMITER", TC_MYSQL_DELIMITER, kwReserved}, {u"DESC", TC_MYSQL_DESC, kwReserved},
    {u"DESCRIBE", TC_DESCRIBE, kwPassedAsName}, {u"DETERMINISTIC", 996, kwReserved}, {u"DIRECTORY", 676, kwUnreserved},
    {u"DISTINCT", TC_DISTINCT, kwReserved}, {u"DISTINCTROW", 927, kwReserved}, {u"DIV", 928, kwReserved},
    {u"DO", TC_DO, kwUnreserved}, {u"DOUBLE", TC_DOUBLE, kwReserved}, {u"DROP", TC_DROP, kwReserved},
    {u"DUAL", 1008, kwPassedAsName}, {u"DYNAMIC", 916, kwUnreserved}, {u"EACH", 680, kwReserved},
    {u"ELSE", TC_ELSE, kwReserved}, {u"ELSEIF", 1005, kwReserved}, {u"ENCLOSED", 929, kwPassedAsName},
    {u"END", TC_END, kwUnreserved}, {u"ENGINE", 899, kwUnreserved}, {u"ENUM", TC_ENUM, kwUnreserved},
    {u"ESCAPE", 682, kwUnreserved}, {u"ESCAPED", 930, kwPassedAsName}, {u"EXISTS", 603, kwReserved},
    {u"EXIT", 559, kwReserved}, {u"EXPLAIN", TC_EXPLAIN, kwPassedAsName}, {u"EXTRACT", TC_EXTRACT, kwUnreserved},
    {u"FALSE", TC_MYSQL_FALSE, kwReserved}, {u"FETCH", TC_FETCH, kwReserved}, {u"FIRST", 892, kwUnreserved},
    {u"FIXED", 917, kwUnreserved}, {u"FLOAT", TC_FLOAT, kwReserved}, {u"FLOAT4", TC_FLOAT4, kwReserved},
    {u"FLOAT8", TC_FLOAT8, kwReserved}, {u"FOR", TC_FOR, kwReserved}, {u"FORCE", 697, kwReserved},
    {u"FOREIGN", TC_FOREIGN, kwReserved}, {u"FOUND", 897, kwUnreserved}, {u"FRAC_SECOND", 975, kwUnreserved},
    {u"FROM", TC_FROM, kwReserved}, {u"FULL", TC_FULL, kwUnreserved}, {u"FULLTEXT", TC_MYSQL_FULLTEXT, kwReserved},
    {u"FUNCTION", TC_FUNCTION, kwUnreserved}, {u"GRANT", TC_GRANT, kwPassedAsName}, {u"GROUP", TC_GROUP, kwReserved},
    {u"GROUP_CONCAT", 985, kwUnreserved}, {u"HANDLER", TC_HANDLER, kwUnreserved}, {u"HAVING", TC_HAVING, kwReserved},
    {u"HIGH_PRIORITY", 932, kwReserved}, {u"HOUR", 882, kwUnreserved}, {u"HOUR_MICROSECOND", 966, kwReserved},
    {u"HOUR_MINUTE", 933, kwReserved}, {u"HOUR_SECOND", 934, kwReserved}, {u"IF", TC_IF, kwReserved},
    {u"IGNORE", 898, kwReserved}, {u"IN", 605, kwReserved}, {u"INDEX", TC_INDEX, kwReserved},
    {u"INFILE", 935, kwPassedAsName}, {u"INNER", TC_INNER, kwReserved}, {u"INOUT", 995, kwReserved},
    {u"INSENSITIVE", 1009, kwPassedAsName}, {u"INSERT", TC_INSERT, kwReserved}, {u"INSERT_METHOD", 988, kwUnreserved},
    {u"INT", TC_INT, kwReserved}, {u"INT1", TC_INT1, kwReserved}, {u"INT2", TC_INT2, kwReserved},
    {u"INT3", TC_INT3, kwReserved}, {u"INT4", TC_INT4, kwReserved}, {u"INT8", TC_INT8, kwReserved},
    {u"INTEGER", TC_INTEGER, kwReserved}, {u"INTERSECT", TC_INTERSECT, kwUnreserved},
    {u"INTERVAL", TC_INTERVAL, kwReserved}, {u"INTO", TC_INTO, kwReserved}, {u"INVOKER", 1000, kwUnreserved},
    {u"IS", TC_IS, kwReserved}, {u"ITERATE", TC_ITERATE, kwReserved}, {u"JOIN", TC_JOIN, kwReserved},
    {u"KEY", 716, kwReserved}, {u"KEYS", 936, kwReserved}, {u"KILL", TC_KILL, kwPassedAsName},
    {u"LANGUAGE", 997, kwUnreserved}, {u"LAST", 891, kwUnreserved}, {u"LEADING", 887, kwReserved},
    {u"LEAVE", TC_LEAVE, kwReserved}, {u"LEFT", TC_LEFT, kwReserved}, {u"LIKE", 606, kwReserved},
    {u"LIMIT", 720, kwReserved}, {u"LINES", 937, kwPassedAsName}, {u"LOAD", TC_LOAD, kwPassedAsName},
    {u"LOB", 723, kwUnreserved}, {u"LOCAL", TC_LOCAL, kwUnreserved}, {u"LOCALTIME", 938, kwPassedAsName},
    {u"LOCALTIMESTAMP", 939, kwPassedAsName}, {u"LOCK", TC_LOCK, kwReserved}, {u"LONG", TC_LONG, kwReserved},
    {u"LONGBLOB", TC_LONGBLOB, kwReserved}, {u"LONGTEXT", TC_LONGTEXT, kwReserved}, {u"LOOP", TC_LOOP, kwReserved},
    {u"LOW_PRIORITY", 940, kwReserved}, {u"MATCH", 871, kwReserved}, {u"MAX_ROWS", 902, kwUnreserved},
    {u"MEDIUMBLOB", TC_MEDIUMBLOB, kwReserved}, {u"MEDIUMINT", TC_MEDIUMINT, kwReserved},
    {u"MEDIUMTEXT", TC_MEDIUMTEXT, kwReserved}, {u"MERGE", TC_MERGE, kwUnreserved}, {u"MICROSECOND", 963, kwUnreserved},
    {u"MIDDLEINT", TC_MIDDLEINT, kwReserved}, {u"MIN_ROWS", 903, kwUnreserved}, {u"MINUS", TC_MINUS, kwUnreserved},
    {u"MINUTE", 881, kwUnreserved}, {u"MINUTE_MICROSECOND", 965, kwReserved}, {u"MINUTE_SECOND", 941, kwReserved},
    {u"MOD", 567, kwReserved}, {u"MODE", 609, kwUnreserved}, {u"MODIFIES", 1010, kwReserved},
    {u"MODIFY", 610, kwUnreserved}, {u"MONTH", 884, kwUnreserved}, {u"NATIONAL", TC_NATIONAL, kwUnreserved},
    {u"NATURAL", 568, kwReserved}, {u"NCHAR", TC_NCHAR, kwUnreserved}, {u"NEXT", 747, kwUnreserved},
    {u"NO", 873, kwUnreserved}, {u"NO_WRITE_TO_BINLOG", 1011, kwPassedAsName}, {u"NOT", TC_NOT, kwReserved},
    {u"NOW", TC_MYSQL_NOW, kwUnreserved}, {u"NULL", 613, kwReserved}, {u"NUMERIC", TC_NUMERIC, kwReserved},
    {u"OF", 614, kwUnreserved}, {u"OFFSET", 918, kwUnreserved}, {u"ON", TC_ON, kwReserved},
    {u"ONLY", 776, kwUnreserved}, {u"OPEN", TC_OPEN, kwUnreserved}, {u"OPTIMIZE", TC_OPTIMIZE, kwPassedAsName},
    {u"OPTION", TC_MYSQL_OPTION, kwReserved}, {u"OPTIONALLY", 942, kwPassedAsName}, {u"OR", TC_OR, kwReserved},
    {u"ORDER", TC_ORDER, kwReserved}, {u"OUT", 571, kwReserved}, {u"OUTER", TC_OUTER, kwReserved},
    {u"OUTFILE", 943, kwPassedAsName}, {u"PACK_KEYS", 904, kwUnreserved}, {u"PARTIAL", 872, kwUnreserved},
    {u"PASSWORD", 783, kwUnreserved}, {u"PRECISION", TC_PRECISION, kwPassedAsName},
    {u"PRIMARY", TC_PRIMARY, kwReserved}, {u"PRIOR", 618, kwUnreserved}, {u"PROCEDURE", TC_PROCEDURE, kwReserved},
    {u"PURGE", TC_PURGE, kwPassedAsName}, {u"QUARTER", 969, kwUnreserved}, {u"QUICK", 990, kwUnreserved},
    {u"RAID_CHUNKS", 908, kwUnreserved}, {u"RAID_CHUNKSIZE", 909, kwUnreserved}, {u"RAID_TYPE", 907, kwUnreserved},
    {u"READ", 805, kwReserved}, {u"READS", 1012, kwReserved}, {u"REAL", TC_REAL, kwReserved},
    {u"REFERENCES", 810, kwReserved}, {u"REGEXP", 944, kwReserved}, {u"RELEASE", TC_RELEASE, kwPassedAsName},
    {u"RENAME", TC_RENAME, kwReserved}, {u"REPEAT", TC_REPEAT, kwReserved}, {u"REPLACE", TC_REPLACE, kwReserved},
    {u"REQUIRE", 945, kwPassedAsName}, {u"RESTRICT", 875, kwReserved}, {u"RETURN", TC_RETURN, kwReserved},
    {u"RETURNS", 946, kwUnreserved}, {u"REVOKE", TC_REVOKE, kwPassedAsName}, {u"RIGHT", TC_RIGHT, kwReserved},
    {u"RLIKE", 947, kwReserved}, {u"ROLLBACK", TC_ROLLBACK, kwUnreserved}, {u"ROW", 620, kwUnreserved},
    {u"ROW_FORMAT", 906, kwUnreserved}, {u"SAVEPOINT", TC_SAVEPOINT, kwUnreserved}, {u"SCHEMA", 818, kwPassedAsName},
    {u"SCHEMAS", 1013, kwPassedAsName}, {u"SECOND", 880, kwUnreserved}, {u"SECOND_MICROSECOND", 964, kwReserved},
    {u"SECURITY", 998, kwUnreserved}, {u"SELECT", TC_SELECT, kwReserved}, {u"SENSITIVE", 1014, kwPassedAsName},
    {u"SEPARATOR", 986, kwReserved}, {u"SET", TC_SET, kwReserved}, {u"SHARE", 623, kwUnreserved},
    {u"SHOW", TC_SHOW, kwReserved}, {u"SIGNED", 960, kwUnreserved}, {u"SIMPLE", 989, kwUnreserved},
    {u"SIZE", 624, kwUnreserved}, {u"SMALLINT", TC_SMALLINT, kwReserved}, {u"SOME", 832, kwUnreserved},
    {u"SONAME", 948, kwPassedAsName}, {u"SPATIAL", 949, kwReserved}, {u"SPECIFIC", 1015, kwPassedAsName},
    {u"SQL", TC_MYSQL_SQL, kwReserved}, {u"SQL_BIG_RESULT", TC_MYSQL_BIG_RESULT, kwReserved}, {u"SQL_CALC_FOUND_ROWS", 951, kwReserved},
    {u"SQL_SMALL_RESULT", 952, kwPassedAsName}, {u"SQL_TSI_DAY", 980, kwUnreserved},
    {u"SQL_TSI_FRAC_SECOND", 976, kwUnreserved}, {u"SQL_TSI_HOUR", 979, kwUnreserved},
    {u"SQL_TSI_MINUTE", 978, kwUnreserved}, {u"SQL_TSI_MONTH", 982, kwUnreserved},
    {u"SQL_TSI_QUARTER", 983, kwUnreserved}, {u"SQL_TSI_SECOND", 977, kwUnreserved},
    {u"SQL_TSI_WEEK", 981, kwUnreserved}, {u"SQL_TSI_YEAR", 984, kwUnreserved}, {u"SQLEXCEPTION", 1004, kwPassedAsName},
    {u"SQLSTATE", 1002, kwReserved}, {u"SQLWARNING", 1003, kwPassedAsName}, {u"SSL", 953, kwPassedAsName},
    {u"STARTING", 954, kwPassedAsName}, {u"STRAIGHT_JOIN", 955, kwReserved}, {u"STRIPED", 956, kwUnreserved},
    {u"SUBDATE", 971, kwUnreserved}, {u"SUBSTRING", 961, kwUnreserved}, {u"SUM", 585, kwUnreserved},
    {u"TABLE", TC_TABLE, kwReserved}, {u"TEMP", 869, kwUnreserved}, {u"TEMPORARY", 847, kwUnreserved},
    {u"TEMPTABLE", 993, kwUnreserved}, {u"TERMINATED", 957, kwPassedAsName}, {u"TEXT", TC_TEXT, kwUnreserved},
    {u"THEN", TC_THEN, kwReserved}, {u"TIME", TC_TIME, kwUnreserved}, {u"TIMESTAMP", TC_TIMESTAMP, kwUnreserved},
    {u"TIMESTAMPADD", 973, kwUnreserved}, {u"TIMESTAMPDIFF", 974, kwUnreserved}, {u"TINYBLOB", TC_TINYBLOB, kwReserved},
    {u"TINYINT", TC_TINYINT, kwReserved}, {u"TINYTEXT", TC_TINYTEXT, kwReserved}, {u"TO", TC_TO, kwReserved},
    {u"TRAILING", 888, kwReserved}, {u"TRANSACTION", 853, kwUnreserved}, {u"TRIGGER", TC_MYSQL_TRIGGER, kwReserved},
    {u"TRIM", 885, kwUnreserved}, {u"TRUE", TC_MYSQL_TRUE, kwReserved}, {u"TYPE", 588, kwUnreserved},
    {u"UNDEFINED", 992, kwUnreserved}, {u"UNDO", 1017, kwPassedAsName}, {u"UNICODE", 914, kwUnreserved},
    {u"UNION", TC_UNION, kwReserved}, {u"UNIQUE", TC_UNIQUE, kwReserved}, {u"UNLOCK", TC_UNLOCK, kwPassedAsName},
    {u"UNSIGNED", 911, kwReserved}, {u"UNTIL", 861, kwUnreserved}, {u"UPDATE", TC_UPDATE, kwReserved},
    {u"USAGE", 1018, kwPassedAsName}, {u"USE", TC_USE, kwReserved}, {u"USING", 865, kwReserved},
    {u"UTC_DATE", 1019, kwPassedAsName}, {u"UTC_TIME", 1020, kwPassedAsName}, {u"UTC_TIMESTAMP", 1021, kwPassedAsName},
    {u"VALUE", 867, kwUnreserved}, {u"VALUES", TC_VALUES, kwReserved}, {u"VARBINARY", TC_VARBINARY, kwReserved},
    {u"VARCHAR", TC_VARCHAR, kwReserved}, {u"VARCHARACTER", 958, kwPassedAsName}, {u"VARYING", TC_VARYING, kwReserved},
    {u"VIEW", TC_VIEW, kwUnreserved}, {u"WEEK", 968, kwUnreserved}, {u"WHEN", TC_WHEN, kwReserved},
    {u"WHERE", TC_WHERE, kwReserved}, {u"WHILE", TC_WHILE, kwReserved}, {u"WITH", TC_WITH, kwReserved},
    {u"WORK", 591, kwUnreserved}, {u"WRITE", 592, kwReserved}, {u"XOR", 593, kwReserved},
    {u"YEAR", TC_YEAR, kwUnreserved}, {u"YEAR_MONTH", 959, kwReserved}, {u"ZEROFILL", 912, kwReserved},
};
// clang-format on

/// Those that MySQL reserves: no name is one of them, unless it is quoted.
inline constexpr std::u16string_view ReservedWords =
    u"ADD ALL ALTER ANALYZE AND AS ASC ASENSITIVE BEFORE BETWEEN BIGINT BINARY BLOB BOTH BY CALL CASCADE CASE CHANGE "
    u"CHAR CHARACTER CHECK COLLATE COLUMN CONDITION CONSTRAINT CONTINUE CONVERT CREATE CROSS CURRENT_DATE "
    u"CURRENT_TIME CURRENT_TIMESTAMP CURRENT_USER CURSOR DATABASE DATABASES DAY_HOUR DAY_MICROSECOND DAY_MINUTE "
    u"DAY_SECOND DEC DECIMAL DECLARE DEFAULT DELAYED DELETE DESC DESCRIBE DETERMINISTIC DISTINCT DISTINCTROW DIV "
    u"DOUBLE DROP DUAL EACH ELSE ELSEIF ENCLOSED ESCAPED EXISTS EXIT EXPLAIN FALSE FETCH FLOAT FLOAT4 FLOAT8 FOR "
    u"FORCE FOREIGN FROM FULLTEXT GRANT GROUP HAVING HIGH_PRIORITY HOUR_MICROSECOND HOUR_MINUTE HOUR_SECOND IF IGNORE "
    u"IN INDEX INFILE INNER INOUT INSENSITIVE INSERT INT INT1 INT2 INT3 INT4 INT8 INTEGER INTERSECT INTERVAL INTO IS "
    u"ITERATE JOIN KEY KEYS KILL LEADING LEAVE LEFT LIKE LIMIT LINES LOAD LOCALTIME LOCALTIMESTAMP LOCK LONG LONGBLOB "
    u"LONGTEXT LOOP LOW_PRIORITY MATCH MEDIUMBLOB MEDIUMINT MEDIUMTEXT MIDDLEINT MINUTE_MICROSECOND MINUTE_SECOND MOD "
    u"MODIFIES NATURAL NOT NO_WRITE_TO_BINLOG NULL NUMERIC ON OPTIMIZE OPTION OPTIONALLY OR ORDER OUT OUTER OUTFILE "
    u"PRECISION PRIMARY PROCEDURE PURGE READ READS REAL REFERENCES REGEXP RELEASE RENAME REPEAT REPLACE REQUIRE "
    u"RESTRICT RETURN REVOKE RIGHT RLIKE SCHEMA SCHEMAS SECOND_MICROSECOND SELECT SENSITIVE SEPARATOR SET SHOW "
    u"SMALLINT SPATIAL SPECIFIC SQL SQLEXCEPTION SQLSTATE SQLWARNING SQL_BIG_RESULT SQL_CALC_FOUND_ROWS "
    u"SQL_SMALL_RESULT SSL STARTING STRAIGHT_JOIN TABLE TERMINATED THEN TINYBLOB TINYINT TINYTEXT TO TRAILING TRIGGER "
    u"TRUE UNDO UNION UNIQUE UNLOCK UNSIGNED UPDATE USAGE USE USING UTC_DATE UTC_TIME UTC_TIMESTAMP VALUES VARBINARY "
    u"VARCHAR VARCHARACTER VARYING WHEN WHERE WHILE WITH WRITE XOR YEAR_MONTH ZEROFILL";

}  // namespace vorantis::mysql

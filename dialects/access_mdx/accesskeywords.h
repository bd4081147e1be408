// The keywords of MS Access, in the order of CompareTextInvariant.
// A code that is a number here is known to the grammar alone, which has it in 00_tokens.y.
#pragma once

#include "core/tokencodes.h"
#include "dialects/access_mdx/tokencodes.h"

namespace vorantis::msaccess {

// clang-format off
inline constexpr TRWord Keywords[] = {
    {u"ADD", TC_ADD, kwReserved}, {u"ALL", TC_ALL, kwReserved}, {u"ALPHANUMBERIC", 532, kwReserved},
    {u"ALTER", TC_ALTER, kwReserved}, {u"AND", TC_AND, kwReserved}, {u"ANY", 533, kwReserved},
    {u"AS", TC_AS, kwReserved}, {u"ASC", 534, kwReserved}, {u"BETWEEN", TC_BETWEEN, kwReserved},
    {u"BIT", TC_BIT, kwReserved}, {u"BOOLEAN", 537, kwReserved}, {u"BY", TC_BY, kwReserved},
    {u"CASE", TC_CASE, kwReserved}, {u"CHAR", TC_CHAR, kwReserved}, {u"CHARACTER", TC_CHARACTER, kwReserved},
    {u"COLUMN", 539, kwReserved}, {u"CONSTRAINT", TC_CONSTRAINT, kwReserved}, {u"COUNT", 538, kwUnreserved},
    {u"COUNTER", 540, kwReserved}, {u"CREATE", TC_CREATE, kwReserved}, {u"CURRENCY", 541, kwReserved},
    {u"DATABASE", TC_DATABASE, kwReserved}, {u"DATE", TC_DATE, kwReserved}, {u"DELETE", TC_DELETE, kwReserved},
    {u"DESC", 542, kwReserved}, {u"DISALLOW", 543, kwReserved}, {u"DISTINCT", TC_DISTINCT, kwReserved},
    {u"DISTINCTROW", 544, kwReserved}, {u"DOUBLE", TC_DOUBLE, kwReserved}, {u"DROP", TC_DROP, kwReserved},
    {u"ELSE", TC_ELSE, kwReserved}, {u"END", TC_END, kwReserved}, {u"EQV", 546, kwReserved},
    {u"EXISTS", 545, kwReserved}, {u"FLOAT", TC_FLOAT, kwReserved}, {u"FLOAT4", TC_FLOAT4, kwReserved},
    {u"FLOAT8", TC_FLOAT8, kwReserved}, {u"FOREIGN", TC_FOREIGN, kwReserved}, {u"FROM", TC_FROM, kwReserved},
    {u"GENERAL", 547, kwReserved}, {u"GROUP", TC_GROUP, kwReserved}, {u"GUID", 548, kwReserved},
    {u"HAVING", TC_HAVING, kwReserved}, {u"IEEEDOUBLE", 549, kwReserved}, {u"IEEESINGLE", 550, kwReserved},
    {u"IGNORE", 552, kwReserved}, {u"IMP", 553, kwReserved}, {u"IN", 551, kwReserved}, {u"INDEX", TC_INDEX, kwReserved},
    {u"INNER", TC_INNER, kwReserved}, {u"INSERT", TC_INSERT, kwReserved}, {u"INT", TC_INT, kwReserved},
    {u"INTEGER", TC_INTEGER, kwReserved}, {u"INTEGER1", 554, kwReserved}, {u"INTEGER2", 555, kwReserved},
    {u"INTEGER4", 556, kwReserved}, {u"INTO", TC_INTO, kwReserved}, {u"IS", TC_IS, kwReserved},
    {u"JOIN", TC_JOIN, kwReserved}, {u"KEY", 557, kwReserved}, {u"LEFT", TC_LEFT, kwReserved},
    {u"LEVEL", 558, kwReserved}, {u"LIKE", 559, kwReserved}, {u"LOGICAL", 560, kwReserved},
    {u"LOGICAL1", 561, kwReserved}, {u"LONG", TC_LONG, kwReserved}, {u"LONGBINARY", 562, kwReserved},
    {u"LONGTEXT", TC_LONGTEXT, kwReserved}, {u"MAX", 563, kwUnreserved}, {u"MEMO", 564, kwReserved},
    {u"MIN", 565, kwUnreserved}, {u"MOD", 566, kwReserved}, {u"MONEY", 567, kwReserved}, {u"NOT", TC_NOT, kwReserved},
    {u"NULL", 568, kwReserved}, {u"NUMBER", TC_NUMBER, kwReserved}, {u"NUMERIC", TC_NUMERIC, kwReserved},
    {u"OLEOBJECT", 569, kwReserved}, {u"ON", TC_ON, kwReserved}, {u"OPTION", 570, kwReserved},
    {u"OR", TC_OR, kwReserved}, {u"ORDER", TC_ORDER, kwReserved}, {u"OUTER", TC_OUTER, kwReserved},
    {u"OWNERACCESS", 571, kwReserved}, {u"PARAMETERS", TC_ACCESS_PARAMETERS, kwReserved}, {u"PERCENT", 572, kwReserved},
    {u"PIVOT", TC_ACCESS_PIVOT, kwReserved}, {u"PRIMARY", TC_PRIMARY, kwReserved},
    {u"PROCEDURE", TC_PROCEDURE, kwReserved}, {u"REAL", TC_REAL, kwReserved}, {u"REFERENCES", 573, kwReserved},
    {u"RIGHT", TC_RIGHT, kwReserved}, {u"SELECT", TC_SELECT, kwReserved}, {u"SET", TC_SET, kwReserved},
    {u"SHORT", 574, kwReserved}, {u"SINGLE", 578, kwReserved}, {u"SMALLINT", TC_SMALLINT, kwReserved},
    {u"SOME", 579, kwReserved}, {u"STDEV", 575, kwReserved}, {u"STDEVP", 576, kwReserved}, {u"STRING", 580, kwReserved},
    {u"SUM", 577, kwReserved}, {u"TABLE", TC_TABLE, kwReserved}, {u"TABLED", 581, kwReserved},
    {u"TEXT", TC_TEXT, kwReserved}, {u"THEN", TC_THEN, kwReserved}, {u"TIME", TC_TIME, kwReserved},
    {u"TIMESTAMP", TC_TIMESTAMP, kwReserved}, {u"TOP", 582, kwReserved},
    {u"TRANSFORM", TC_ACCESS_TRANSFORM, kwReserved}, {u"UNION", TC_UNION, kwReserved},
    {u"UNIQUE", TC_UNIQUE, kwReserved}, {u"UPDATE", TC_UPDATE, kwReserved}, {u"VALUE", 585, kwReserved},
    {u"VALUES", TC_VALUES, kwReserved}, {u"VAR", 583, kwReserved}, {u"VARBINARY", TC_VARBINARY, kwReserved},
    {u"VARCHAR", TC_VARCHAR, kwReserved}, {u"VARP", 584, kwReserved}, {u"WHEN", TC_WHEN, kwReserved},
    {u"WHERE", TC_WHERE, kwReserved}, {u"WITH", TC_WITH, kwReserved}, {u"XOR", 586, kwReserved},
    {u"YESNO", 587, kwReserved},
};
// clang-format on

}  // namespace vorantis::msaccess

// The keywords of MS Access, in the order of CompareTextInvariant.
#pragma once

#include "core/tokencodes.h"

namespace vorantis::msaccess {

// clang-format off
/// Kinds: 12 unreserved, 13 reserved.
inline constexpr TRWord Keywords[] = {
    {u"ADD", 428, 13}, {u"ALL", 339, 13}, {u"ALPHANUMBERIC", 532, 13}, {u"ALTER", 426, 13}, {u"AND", 319, 13},
    {u"ANY", 533, 13}, {u"AS", 341, 13}, {u"ASC", 534, 13}, {u"BETWEEN", 350, 13}, {u"BIT", 355, 13},
    {u"BOOLEAN", 537, 13}, {u"BY", 340, 13}, {u"CASE", 316, 13}, {u"CHAR", 379, 13}, {u"CHARACTER", 381, 13},
    {u"COLUMN", 539, 13}, {u"CONSTRAINT", 515, 13}, {u"COUNT", 538, 12}, {u"COUNTER", 540, 13}, {u"CREATE", 307, 13},
    {u"CURRENCY", 541, 13}, {u"DATABASE", 425, 13}, {u"DATE", 394, 13}, {u"DELETE", 303, 13}, {u"DESC", 542, 13},
    {u"DISALLOW", 543, 13}, {u"DISTINCT", 338, 13}, {u"DISTINCTROW", 544, 13}, {u"DOUBLE", 377, 13}, {u"DROP", 314, 13},
    {u"ELSE", 349, 13}, {u"END", 313, 13}, {u"EQV", 546, 13}, {u"EXISTS", 545, 13}, {u"FLOAT", 368, 13},
    {u"FLOAT4", 369, 13}, {u"FLOAT8", 370, 13}, {u"FOREIGN", 516, 13}, {u"FROM", 329, 13}, {u"GENERAL", 547, 13},
    {u"GROUP", 330, 13}, {u"GUID", 548, 13}, {u"HAVING", 318, 13}, {u"IEEEDOUBLE", 549, 13}, {u"IEEESINGLE", 550, 13},
    {u"IGNORE", 552, 13}, {u"IMP", 553, 13}, {u"IN", 551, 13}, {u"INDEX", 309, 13}, {u"INNER", 345, 13},
    {u"INSERT", 302, 13}, {u"INT", 360, 13}, {u"INTEGER", 361, 13}, {u"INTEGER1", 554, 13}, {u"INTEGER2", 555, 13},
    {u"INTEGER4", 556, 13}, {u"INTO", 332, 13}, {u"IS", 526, 13}, {u"JOIN", 324, 13}, {u"KEY", 557, 13},
    {u"LEFT", 343, 13}, {u"LEVEL", 558, 13}, {u"LIKE", 559, 13}, {u"LOGICAL", 560, 13}, {u"LOGICAL1", 561, 13},
    {u"LONG", 399, 13}, {u"LONGBINARY", 562, 13}, {u"LONGTEXT", 392, 13}, {u"MAX", 563, 12}, {u"MEMO", 564, 13},
    {u"MIN", 565, 12}, {u"MOD", 566, 13}, {u"MONEY", 567, 13}, {u"NOT", 321, 13}, {u"NULL", 568, 13},
    {u"NUMBER", 373, 13}, {u"NUMERIC", 372, 13}, {u"OLEOBJECT", 569, 13}, {u"ON", 323, 13}, {u"OPTION", 570, 13},
    {u"OR", 320, 13}, {u"ORDER", 333, 13}, {u"OUTER", 347, 13}, {u"OWNERACCESS", 571, 13}, {u"PARAMETERS", 530, 13},
    {u"PERCENT", 572, 13}, {u"PIVOT", 531, 13}, {u"PRIMARY", 513, 13}, {u"PROCEDURE", 477, 13}, {u"REAL", 374, 13},
    {u"REFERENCES", 573, 13}, {u"RIGHT", 344, 13}, {u"SELECT", 301, 13}, {u"SET", 325, 13}, {u"SHORT", 574, 13},
    {u"SINGLE", 578, 13}, {u"SMALLINT", 357, 13}, {u"SOME", 579, 13}, {u"STDEV", 575, 13}, {u"STDEVP", 576, 13},
    {u"STRING", 580, 13}, {u"SUM", 577, 13}, {u"TABLE", 308, 13}, {u"TABLED", 581, 13}, {u"TEXT", 390, 13},
    {u"THEN", 348, 13}, {u"TIME", 393, 13}, {u"TIMESTAMP", 395, 13}, {u"TOP", 582, 13}, {u"TRANSFORM", 529, 13},
    {u"UNION", 342, 13}, {u"UNIQUE", 514, 13}, {u"UPDATE", 304, 13}, {u"VALUE", 585, 13}, {u"VALUES", 326, 13},
    {u"VAR", 583, 13}, {u"VARBINARY", 387, 13}, {u"VARCHAR", 382, 13}, {u"VARP", 584, 13}, {u"WHEN", 322, 13},
    {u"WHERE", 317, 13}, {u"WITH", 311, 13}, {u"XOR", 586, 13}, {u"YESNO", 587, 13},
};
// clang-format on

}  // namespace vorantis::msaccess

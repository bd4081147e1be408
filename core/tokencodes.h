// Token codes: what the grammars see of a token. From 529 up each dialect numbers keywords of its own.
#pragma once

#include <cstdint>
#include <string_view>

namespace vorantis {

// clang-format off
// Characters stand for themselves, 1 to 255.
inline constexpr int
    TC_END_OF_INPUT = 0,
    TC_ERROR = 256,  // the error symbol of the grammars
    TC_BLOCK_COMMENT = 257, TC_LINE_COMMENT = 258, TC_WHITESPACE = 259, TC_LINE_BREAK = 260,
    TC_DECIMAL_NUMBER = 261, TC_STRING = 262,
    TC_INTEGER_NUMBER = 263,  // TC_INTEGER is the type word
    TC_IDENTIFIER = 264,
    TC_OPERATOR = 265,    // a run of operator characters
    TC_COMPARISON = 266,  // two characters: <= <> != ...
    TC_BIND_VARIABLE = 267,
    TC_ASSIGN = 268,          // :=
    TC_DOUBLE_PERIOD = 269,   // ..
    TC_DOUBLE_LESS = 270,     // <<
    TC_DOUBLE_GREATER = 271,  // >>
    TC_SKIPPED_TEXT = 273,    // passed over by the grammars
    TC_UNRECOGNISED = 274,
    TC_AT_VARIABLE = 275,
    TC_OUTER_JOIN = 289;  // (+)

// Below the keywords each dialect has a few codes for what it must tell apart before the grammar sees it.
inline constexpr int
    TC_MSSQL_LABEL = 276,
    TC_MSSQL_STAR_EQUAL = 277, TC_MSSQL_EQUAL_STAR = 278,
    TC_MSSQL_DOUBLE_COLON = 290,
    TC_MSSQL_SEMICOLON_AFTER_BEGIN = 291,
    TC_MSSQL_MERGE_BEFORE_JOIN = 292,
    TC_MSSQL_WITH_BEFORE_CHECK_OPTION = 293,
    TC_MSSQL_LOCK_BEFORE_TABLE = 296,
    TC_MSSQL_FOREIGN_BEFORE_COLUMNS = 297, TC_MSSQL_CONSTRAINT_BEFORE_COLUMNS = 298,
    TC_MSSQL_PRIMARY_BEFORE_COLUMNS = 299, TC_MSSQL_UNIQUE_BEFORE_COLUMNS = 300;
// Keywords that shared code knows, too.
inline constexpr int TC_MSSQL_INSERTED = 533, TC_MSSQL_DELETED = 534;
inline constexpr int
    TC_ORACLE_CONCATENATION = 283,
    TC_ORACLE_NOT_BEFORE_DEFERRABLE = 284,
    TC_ORACLE_FOR_BEFORE_ALL = 285;  // also before DIRECT_LOAD
inline constexpr int TC_MYSQL_LABEL = 282;
inline constexpr int
    TC_DB2_SCRIPT_OPTION = 278,
    TC_DB2_LABEL = 279,
    TC_DB2_ARROW = 280,
    TC_DB2_WITH_BEFORE_ISOLATION = 291,
    TC_DB2_RR = 292, TC_DB2_RS = 293, TC_DB2_CS = 294, TC_DB2_UR = 295;
inline constexpr int
    TC_MDX_BRACKETED_NAME = 282,
    TC_MDX_KEY_NAME = 285,  // &[name]
    TC_MDX_NOT_EQUAL = 290, TC_MDX_GREATER_EQUAL = 293, TC_MDX_LESS_EQUAL = 294;

inline constexpr int FirstKeywordCode = 301;

// Keywords with the same code in every dialect, whether or not it knows the word.
inline constexpr int
    TC_SELECT = 301, TC_INSERT = 302, TC_DELETE = 303, TC_UPDATE = 304, TC_IF = 305, TC_FOR = 306, TC_CREATE = 307,
    TC_TABLE = 308, TC_INDEX = 309, TC_VIEW = 310, TC_WITH = 311, TC_START = 312, TC_END = 313, TC_DROP = 314,
    TC_DECLARE = 315, TC_CASE = 316, TC_WHERE = 317, TC_HAVING = 318, TC_AND = 319, TC_OR = 320, TC_NOT = 321,
    TC_WHEN = 322, TC_ON = 323, TC_JOIN = 324, TC_SET = 325, TC_VALUES = 326, TC_OBJECT = 327, TC_RECORD = 328,
    TC_FROM = 329, TC_GROUP = 330, TC_SORT = 331, TC_INTO = 332, TC_ORDER = 333, TC_FETCH = 334, TC_DECODE = 335,
    TC_OVER = 336, TC_EXTRACT = 337, TC_DISTINCT = 338, TC_ALL = 339, TC_BY = 340, TC_AS = 341, TC_UNION = 342,
    TC_LEFT = 343, TC_RIGHT = 344, TC_INNER = 345, TC_FULL = 346, TC_OUTER = 347, TC_THEN = 348, TC_ELSE = 349,
    TC_BETWEEN = 350, TC_BEGIN = 351, TC_EXCEPT = 352, TC_MINUS = 353, TC_INTERSECT = 354, TC_BIT = 355,
    TC_TINYINT = 356, TC_SMALLINT = 357, TC_MEDIUMINT = 358, TC_MIDDLEINT = 359, TC_INT = 360, TC_INTEGER = 361,
    TC_INT1 = 362, TC_INT2 = 363, TC_INT3 = 364, TC_INT4 = 365, TC_INT8 = 366, TC_BIGINT = 367, TC_FLOAT = 368,
    TC_FLOAT4 = 369, TC_FLOAT8 = 370, TC_NUM = 371, TC_NUMERIC = 372, TC_NUMBER = 373, TC_REAL = 374, TC_DECIMAL = 375,
    TC_DEC = 376, TC_DOUBLE = 377, TC_PRECISION = 378, TC_CHAR = 379, TC_NCHAR = 380, TC_CHARACTER = 381,
    TC_VARCHAR = 382, TC_VARCHAR2 = 383, TC_NATIONAL = 384, TC_NVARCHAR = 385, TC_NVARCHAR2 = 386, TC_VARBINARY = 387,
    TC_VARYING = 388, TC_TINYTEXT = 389, TC_TEXT = 390, TC_MEDIUMTEXT = 391, TC_LONGTEXT = 392, TC_TIME = 393,
    TC_DATE = 394, TC_TIMESTAMP = 395, TC_YEAR = 396, TC_LOCAL = 397, TC_ZONE = 398, TC_LONG = 399, TC_RAW = 400,
    TC_BLOB = 401, TC_TINYBLOB = 402, TC_MEDIUMBLOB = 403, TC_LONGBLOB = 404, TC_CLOB = 405, TC_NCLOB = 406,
    TC_DBCLOB = 407, TC_BFILE = 408, TC_LARGE = 409, TC_DATA = 410, TC_BINARY = 411, TC_GRAPHIC = 412,
    TC_VARGRAPHIC = 413, TC_DATALINK = 414, TC_ENUM = 415, TC_INTERVAL = 416, TC_UROWID = 417, TC_MERGE = 418,
    TC_COMMIT = 419, TC_ROLLBACK = 420, TC_SAVEPOINT = 421, TC_REVOKE = 422, TC_GRANT = 423, TC_TRUNCATE = 424,
    TC_DATABASE = 425, TC_ALTER = 426, TC_RETURN = 427, TC_ADD = 428, TC_CLOSE = 429, TC_CONTINUE = 430,
    TC_BACKUP = 431, TC_BREAK = 432, TC_BULK = 433, TC_DBCC = 434, TC_DEALLOCATE = 435, TC_DENY = 436,
    TC_DISABLE = 437, TC_ENABLE = 438, TC_EXEC = 439, TC_EXECUTE = 440, TC_GOTO = 441, TC_KILL = 442, TC_OPEN = 443,
    TC_SAVE = 444, TC_MOVE = 445, TC_PRINT = 446, TC_RAISERROR = 447, TC_READTEXT = 448, TC_RECEIVE = 449,
    TC_RECONFIGURE = 450, TC_RESTORE = 451, TC_SEND = 452, TC_SETUSER = 453, TC_SHUTDOWN = 454, TC_SIGN = 455,
    TC_TRY = 456, TC_UPDATETEXT = 457, TC_USE = 458, TC_WAITFOR = 459, TC_WHILE = 460, TC_WRITETEXT = 461,
    TC_CATCH = 462, TC_GO = 463, TC_OPENROWSET = 464, TC_ANALYZE = 465, TC_ASSOCIATE = 466, TC_AUDIT = 467,
    TC_CALL = 468, TC_COMMENT = 469, TC_DISASSOCIATE = 470, TC_EXPLAIN = 471, TC_LOCK = 473, TC_NOAUDIT = 474,
    TC_PURGE = 475, TC_RENAME = 476, TC_PROCEDURE = 477, TC_FUNCTION = 478, TC_PACKAGE = 479, TC_ALLOCATE = 480,
    TC_CONNECT = 481, TC_DESCRIBE = 482, TC_DISCONNECT = 483, TC_FLUSH = 484, TC_FREE = 485, TC_GET = 486,
    TC_INCLUDE = 487, TC_ITERATE = 488, TC_LEAVE = 489, TC_LOOP = 490, TC_PREPARE = 491, TC_REFRESH = 492,
    TC_RELEASE = 493, TC_REPEAT = 494, TC_RESIGNAL = 495, TC_SIGNAL = 496, TC_CACHE = 497, TC_CHANGE = 498,
    TC_CHECK = 499, TC_CHECKSUM = 500, TC_DO = 501, TC_HANDLER = 502, TC_LOAD = 503, TC_OPTIMIZE = 504,
    TC_REPLACE = 505, TC_RESET = 507, TC_SHOW = 508, TC_STOP = 509, TC_UNLOCK = 510, TC_TERMINATE = 511, TC_TO = 512,
    TC_PRIMARY = 513, TC_UNIQUE = 514, TC_CONSTRAINT = 515, TC_FOREIGN = 516, TC_REVERT = 517, TC_CHECKPOINT = 518,
    TC_CALCULATE = 519, TC_CLEAR = 520, TC_DRILLTHROUGH = 521, TC_FREEZE = 522, TC_SCOPE = 524, TC_DIRECT_LOAD = 525,
    TC_IS = 526, TC_BODY = 527, TC_IDENTITY = 528;

/// What a scanner returns for a keyword is code * 1000 + kind; other codes come as they are.
constexpr int TokenCodeOf(int scanned) { return scanned > 10000 ? scanned / 1000 : scanned; }
/// The keyword's TLzTokenKind, -1 when the scanner found no keyword.
constexpr int KeywordKindOf(int scanned) { return scanned > 10000 ? scanned % 1000 : -1; }

/// What a keyword table says of a word. The first two are also the kinds of its token.
enum TKeywordKind : uint8_t {
  kwUnreserved = 12,
  kwReserved,
  kwPassedAsName,  ///< known, but an identifier to the grammar
};

/// A row of a keyword table, or of a table of display names (Kind 0).
struct TRWord {
  std::u16string_view Word;
  int16_t Code;
  uint8_t Kind = 0;  ///< TKeywordKind
};
// clang-format on

}  // namespace vorantis

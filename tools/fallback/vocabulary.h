// All that the fallback formatter knows of SQL: the roles that words and phrases play.
#pragma once

#include <bitset>
#include <cstdint>
#include <string_view>

#include "core/lzbasetype.h"

namespace vorantis::fallback {

/// A word may have several. Their spellings stand in vocabulary.cpp.
enum Role : uint8_t {
  Keyword,      ///< is written in upper case
  Reserved,     ///< is no name, wherever it stands
  Unreserved,   ///< is a name, unless it follows an operand as in f() RETURNS int
  Phrase,       ///< words that become one token: ORDER BY
  PhraseStart,  ///< the beginning of one

  // Statements
  StatementWord,  ///< begins one, wherever it stands: SELECT, DELETE FROM, DROP
  OpenerHead,     ///< begins one if the right words follow: CREATE TABLE, WITH c AS (
  SetOperator,    ///< UNION: a statement of one word, alone on its line
  Select,
  Update,
  Merge,
  ObjectVerb,  ///< the kind of an object follows: DROP
  Set,
  Exec,
  With,
  As,
  StackedVerbWord,      ///< the lists of its statement have an item a line: INSERT INTO t (
  MssqlStatementStart,  ///< ends a statement that has no ";": IF, PRINT

  // Clauses
  ClauseWord,        ///< stands in the keyword column: FROM, GROUP BY
  ClauseHead,        ///< is one if the right words follow: OFFSET 10 ROWS
  JoinWord,          ///< LEFT JOIN
  PaddedClauseWord,  ///< a statement word whose content starts where that of the clauses does: UPDATE
  StrictListWord,    ///< its list breaks even between integers: ORDER BY 1,2
  UnbrokenListWord,  ///< its list stays on the line: LIMIT 10, 20
  On,
  InsertTargetWord,  ///< INSERT ALL
  Insert,
  ReadOnlyWord,  ///< WITH READ ONLY
  Read,

  // What stands before "("
  In,
  SubqueryHeadWord,   ///< its query stands behind the end of its line: ANY (SELECT
  StackedHeadWord,    ///< its list has an item a line: PIVOT (
  HintWord,           ///< but not when it begins with this: WITH (INDEX(i), NOLOCK)
  ConditionHeadWord,  ///< conditions or joins follow: WHERE (
  PairListWord,       ///< its list has two items a line: DECODE(
  AccessListWord,     ///< IIF(
  NoAliasHeadWord,    ///< its AS gives no alias: CAST(a AS int)
  ParamListWord,      ///< OBJECT (

  // Expressions
  ItemStart,  ///< goes on with a name or value in a list: COUNT(DISTINCT a), (a int, CONSTRAINT b
  And,
  Or,
  Between,
  Concatenation,   ///< ||
  SpacedOperator,  ///< the option for blanks around operators holds for it: = <> +
  Arithmetic,      ///< is lined up with those above and below: + *
  ValueWord,       ///< a keyword that can end an operand: NULL
  Case,
  When,
  Then,
  Else,
  End,
  DataType,  ///< is lined up with those above and below

  // Procedural code
  Create,
  Procedure,
  Function,
  Trigger,
  AlterProcedure,
  RoutinePrefix,      ///< keeps FUNCTION on its line: MEMBER FUNCTION
  Is,                 ///< opens the declarations of a routine,
  NoSectionFollower,  ///< but not before this: IS NOT
  ParameterMode,      ///< OUT
  Declare,
  Cursor,
  Begin,
  If,
  ElseIf,
  Loop,
  Do,  ///< ends the query of a FOR loop
  For,
  Return,
  Exception,

  // Procedural code of SQL Server
  MssqlRoutineHead,  ///< CREATE PROCEDURE, ALTER TRIGGER
  MssqlOpener,       ///< BEGIN TRY
  MssqlCloser,       ///< END TRY
  While,
  MssqlLineWord,   ///< is a line: BREAK
  MssqlPairWord,   ///< starts a line, with a name behind it: OPEN c
  MssqlListWord,   ///< starts a line and a list: DECLARE @a int, @b int
  MssqlBreakWord,  ///< starts a line: PRINT

  // Client programs
  BatchEnd,       ///< on a line of its own: GO, /
  DelimiterWord,  ///< DELIMITER, in a line that the reader has not taken as a whole
  LineStartWord,  ///< keeps its place at the start of a line: CONNECT

  RoleCount
};

using Roles = std::bitset<RoleCount>;

/// Of a word, a sign or a phrase with one blank between its words, whatever its case.
Roles RolesOf(std::u16string_view text, TDbVendor dialect);

}  // namespace vorantis::fallback

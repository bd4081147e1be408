// Runs of tokens that a list of phrases cannot tell, since names and numbers stand in them.
#pragma once

#include <span>

#include "tools/fallback/tokentable.h"

namespace vorantis::fallback {

enum class Pattern : uint8_t {
  Operator,            ///< -1  +=  ->>
  Name,                ///< what can be an alias
  TableHint,           ///< WITH (UPDLOCK, HOLDLOCK)
  ClauseStart,         ///< OUTPUT inserted.a, OFFSET 10 ROWS, WINDOW w AS
  WithOption,          ///< WITH GRANT OPTION
  CommonTable,         ///< WITH c (a, b) AS (
  MergeBranch,         ///< WHEN NOT MATCHED BY SOURCE
  DeclareTemporary,    ///< DECLARE GLOBAL TEMPORARY TABLE
  MssqlOpener,         ///< DECLARE @t TABLE, ALTER TABLE t SET (
  TeradataOpener,      ///< COLLECT STATISTICS
  CreateObject,        ///< CREATE UNIQUE INDEX, CREATE OR REPLACE VIEW, CREATE TYPE t AS OBJECT (
  MysqlOpener,         ///< ON DUPLICATE KEY UPDATE
  SelectTop,           ///< SELECT DISTINCT TOP 10 PERCENT
  RoutineHeader,       ///< CREATE OR REPLACE PROCEDURE p
  MysqlRoutineHeader,  ///< the same without the name
  PackageHeader,       ///< CREATE PACKAGE BODY
  CursorHeader,        ///< CURSOR c IS
  MssqlCursorHeader,   ///< DECLARE c CURSOR LOCAL FOR
  Count
};

/// How many tokens the pattern covers from the first on; 0 when it does not match. It sees a literal or quoted name as
/// 'x', and nothing from a comment on.
int MatchPhrase(Pattern pattern, std::span<const Token> tokens);

}  // namespace vorantis::fallback

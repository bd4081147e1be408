// SQL built from the ground up: of tokens, names, expressions, fields, tables and constraints, without a parse.
#pragma once

#include "demo/work/results.h"

namespace vorantis::demo {

/// What an example has built. When that is not what it expects, the text has both.
struct Built {
  Text Sql;
  bool IsExpected;
};

Built BuildBasicElements();
Built BuildColumnConstraints();
Built BuildTableConstraints();
Built BuildFields();
Built BuildTables();

// These format their statements, and so have the dialect's grammar look at them.
Built BuildAlterTableStatements(TDbVendor vendor);
Built BuildSelectStatements(TDbVendor vendor);
Built BuildDeleteStatements(TDbVendor vendor);
Built BuildUpdateStatements(TDbVendor vendor);
Built BuildInsertStatements(TDbVendor vendor);
Built BuildMultiRowInsertStatement(TDbVendor vendor);
Built BuildCreateTableStatements(TDbVendor vendor);
Built BuildMysqlCreateTableStatements(TDbVendor vendor);

/// All of them, each under its heading.
void BuildAllExamples(Lines& out);

}  // namespace vorantis::demo

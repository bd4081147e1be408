/*
 * Runs the examples one after another and adds, for each, a heading, a line break and the SQL it
 * built to the caller's lines.
 */
#include "demo/work/buildsql.h"

namespace vorantis::demo {

void BuildAllExamples(Lines& out) {
  const auto show = [&](TextView heading, const Built& built) {
    // IsExpected is not read here. A mismatch shows in the text alone, which then holds the built
    // and the expected version.
    out.Add(heading, LineBreak, EnsureLineBreak(built.Sql));
  };
  show(u"basic element:", BuildBasicElements());
  show(u"field constraint:", BuildColumnConstraints());
  show(u"table constraint", BuildTableConstraints());
  show(u"field", BuildFields());
  show(u"table", BuildTables());
  show(u"alter table", BuildAlterTableStatements(DbVMysql));
  show(u"select", BuildSelectStatements(DbVMssql));
  show(u"delete", BuildDeleteStatements(DbVMssql));
  show(u"update", BuildUpdateStatements(DbVMssql));
  show(u"insert", BuildInsertStatements(DbVMssql));
  show(u"myql insert", BuildMultiRowInsertStatement(DbVMysql));
  show(u"create table", BuildCreateTableStatements(DbVMssql));
  show(u"mysql create table", BuildMysqlCreateTableStatements(DbVMysql));
}

}  // namespace vorantis::demo

// Changing the parts of a parsed statement, and getting its text back.
#pragma once

#include "demo/work/session.h"

namespace vorantis::demo {

// On a query of the user's.

/// Gives the first table a schema, adds to the condition, and leaves out ORDER BY for a moment.
void ModifyExpression(Session& session, TextView sql, Lines& out);
/// Joins one more table.
void ModifyJoinList(Session& session, TextView sql, Lines& out);
/// The conditions that AND and OR join, one to a line.
void ShowTopLevelConditions(Session& session, TextView sql, Lines& out);

// On statements of their own.

inline constexpr TextView kSelectToModify =
    u"select count(*), last_name,job_id\r\n from employee\r\n where manager_id is null\r\n group by job_id \r\n"
    u" having count(*) > 2\r\n order by department_id,salary desc";
inline constexpr TextView kInsertToModify = u"insert into emp(last_name,job_id)\r\n values(scott,10)";
inline constexpr TextView kDeleteToModify = u"delete from emp\r\n where empno = 10";
inline constexpr TextView kUpdateToModify = u"update emp\r\nset empno=abc,dept_id=20\r\n where empno = 10";
inline constexpr TextView kCallToModify = u"select convert(abc,1-2,10) as s, a.emp.field2 from emp ";

void ModifyTableAndFields(TDbVendor vendor, Lines& out);
void ModifyInsert(TDbVendor vendor, Lines& out);
void ModifyDelete(TDbVendor vendor, Lines& out);
void ModifyUpdate(TDbVendor vendor, Lines& out);
/// Not for MySQL, whose CONVERT takes other arguments.
void ModifyFunction(TDbVendor vendor, Lines& out);

}  // namespace vorantis::demo

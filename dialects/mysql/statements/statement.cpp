/*
 * Hands a statement's conditions and values to the shared operand analysis as elmysqlunknown.
 */
#include "dialects/mysql/statements/statement.h"

#include "driver/analysis/analysis.h"

namespace vorantis {

void TCustomMySQLStmt::AnalyzeValue(TLz_Node* expression) { AnalyzeOperand(expression, this, elmysqlunknown); }

}  // namespace vorantis

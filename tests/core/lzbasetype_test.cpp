/*
 * Pins enum numbers to the names that EnumName, DialectName and ObjectKindName give, and checks
 * how a keyword's kind is packed together with its token code.
 */
#include "core/lzbasetype.h"

#include <gtest/gtest.h>

using namespace vorantis;

// Callers store the numbers, so they must never move.
TEST(EnumName, NumbersKeepTheirNames) {
  // Gaps in the numbering have names too, such as sstReserved9 for 9. The number 660, just past
  // sstAlterIndex, gives an empty name.
  const std::pair<int, std::u16string_view> types[] = {
      {0, u"sstUnknown"},        {2, u"sstSelect"},
      {9, u"sstReserved9"},      {48, u"sstMssqlBlock"},
      {69, u"sstReserved69"},    {173, u"sstMssqlDropXmlSchemaCollection"},
      {229, u"sstMssqlThrow"},   {329, u"sstOracleExecuteImmediate"},
      {415, u"sstReserved415"},  {463, u"sstMySQLLoopStmt"},
      {566, u"sstDB2Terminate"}, {597, u"sstPlsql_AssignStmt"},
      {659, u"sstAlterIndex"},   {660, u""}};
  for (const auto& [value, name] : types) EXPECT_EQ(EnumName(TSqlStatementType(value)), name) << value;

  EXPECT_EQ(EnumName(TDbVendor(5)), u"DbVDB2");
  EXPECT_EQ(EnumName(TDbVendor(15)), u"");
  EXPECT_EQ(EnumName(TTableEffectType(9)), u"tetTriggerOn");
  EXPECT_EQ(EnumName(TLzOpType(61)), u"Expr_NotSupported");
  EXPECT_EQ(EnumName(TLzOwnerLocation(79)), u"receiveList");
  EXPECT_EQ(EnumName(TLzTokenKind(6)), u"");  // a number that no token has
  EXPECT_EQ(EnumName(TLzTokenKind(57)), u"tkBitOperator");
  EXPECT_EQ(EnumName(TLzHighlightingElement(8)), u"sfksqlvar");
  EXPECT_EQ(DialectName(DbVAccess), u"msaccess");
  EXPECT_EQ(ObjectKindName(TLzObjectKind(35)), u"trigger Update");
}

TEST(TokenCode, KeywordsCarryTheirKind) {
  // A keyword is stored as code * 1000 + kind, so code 300 with kind 13 would be 300013, and each
  // part must come back by itself. A bare code comes back unchanged and has the kind -1.
  EXPECT_EQ(TokenCodeOf(TC_SELECT * 1000 + 13), TC_SELECT);
  EXPECT_EQ(KeywordKindOf(TC_SELECT * 1000 + 13), 13);
  EXPECT_EQ(TokenCodeOf(TC_STRING), TC_STRING);
  EXPECT_EQ(KeywordKindOf(TC_STRING), -1);
}

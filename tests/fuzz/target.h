// What the fuzzer and the hardness tests have in common: any bytes, read as a script.
#pragma once

#include <random>

#include "tests/fuzz/handlers.h"
#include "tests/support/fallback.h"
#include "tests/support/properties.h"
#include "tools/langconverter.h"
#include "tools/lzdbobjects.h"

namespace vorantis {

/// Sets the options that move text about and change none of it, by chance.
inline void SetRandomLayout(uint32_t seed) {
  // One seed gives one set of options, so a failure can be repeated. The draws follow the order of
  // the list below: an option put in the middle shifts the values of those after it.
  std::mt19937 random(seed);
  // These are the global options, so they outlive the call until SetDefaults puts them back.
  TLzFmtOpt& o = GlobalFmtOpt;
  // clang-format off
  for (uint8_t* option :
       {&o.KeywordCase, &o.FunctionCase, &o.IdentifierCase, &o.UseTabs, &o.KeywordAlign, &o.InsertKeywordAlign,
        &o.UpdateKeywordAlign, &o.DeleteKeywordAlign, &o.BlankLineBetweenStatements, &o.SpaceAroundOperators,
        &o.SpaceAroundAssignOperator, &o.SelectListStyle, &o.FromListStyle, &o.OrderByListStyle, &o.GroupByListStyle,
        &o.UpdateSetListStyle, &o.InsertColumnListStyle, &o.InsertValueListStyle, &o.GenericListStyle,
        &o.GenericListCommaLineBreak, &o.ExpressionListStyle, &o.CommaLineBreak, &o.ClauseListCommaLineBreak,
        &o.AndOrLineBreak, &o.SelectItemInNewLine, &o.FromClauseInNewLine, &o.AlignAliasInSelectList,
        &o.JoinOnInNewLine, &o.WhereClauseInNewLine, &o.WhereAndOrOutdent, &o.AlignWhereComparisons,
        &o.InsertListInNewLine, &o.InsertSubqueryInNewLine, &o.UpdateSetListInNewLine, &o.UpdateFromListInNewLine,
        &o.CaseWhenThenSameLine, &o.FunctionArgumentListStyle, &o.ArithmeticOperatorLineBreak, &o.ColumnNameAlign,
        &o.CreateTableLeftParenInNewLine, &o.CreateTableRightParenInNewLine, &o.CreateTableItemInNewLine,
        &o.CreateTableItemIndentFromMargin, &o.ParameterListStyle, &o.ParameterListCommaLineBreak,
        &o.ParameterListInNewLine, &o.ParameterListLeftParenInNewLine, &o.ParameterListRightParenInNewLine,
        &o.SpaceInsideParameterParens, &o.ParameterDeclarationAlign, &o.VariableDeclarationAlign, &o.AlignListItems,
        &o.SuppressCommaOutdent, &o.BeginOnNewLine, &o.IfBranchesUnindented, &o.CompactSetDeclareRuns,
        &o.DeclareListStyle, &o.DeclareListCommaStyle, &o.DeclareVarBreakBefore, &o.ExecParamsInNewLine,
        &o.ExecParamsBelowModule, &o.ExecParamListStyle, &o.ExecParamCommaLineBreak, &o.ExecParamAlignEquals,
        &o.EmptyLines}) {
    // clang-format on
    *option = random() % 3;
  }
  o.CompactMode = random() % 8 == 0;
  // Either 0 or 3.
  o.ItemsPerLine = random() % 2 * 3;
  // The narrow width forces line breaks that the wide one hardly ever needs.
  o.LineWidth = random() % 2 ? 9999 : 30;
  o.IndentSize = random() % 5;
}

/// The bytes are UTF-8 or, behind the mark FF FE, UTF-16 units as they stand: the only way to lone surrogates.
inline std::u16string ScriptOf(std::string_view bytes) {
  if (!bytes.starts_with("\xFF\xFE")) return FromUtf8(bytes);
  std::u16string sql;
  // Starts behind the mark. An odd byte at the end has no partner and is dropped.
  for (size_t i = 2; i + 1 < bytes.size(); i += 2) {
    // Low byte first: 41 00 gives u'A', and 00 D8 gives the lone surrogate D800. The casts to
    // uint8_t keep a byte from 80 up from being sign-extended into the other half.
    sql += static_cast<char16_t>(static_cast<uint8_t>(bytes[i]) | static_cast<uint8_t>(bytes[i + 1]) << 8);
  }
  return sql;
}

/// The same script makes the same choices.
inline uint32_t SeedOf(std::u16string_view sql) { return static_cast<uint32_t>(std::hash<std::u16string_view>()(sql)); }

// DbVGeneric is not among kDialects, so it gets its turn here, in place of DbVMssql.
inline void ExpectWholeInAnyLayout(std::u16string_view sql, TDbVendor vendor) {
  SetRandomLayout(SeedOf(sql));
  ExpectNothingLost(sql, vendor == DbVMssql ? DbVGeneric : vendor);
}

inline void ExpectWritten(std::u16string_view sql, TDbVendor vendor) {
  const uint32_t seed = SeedOf(sql);
  // The top bit of the seed switches all three together and the next bit the line numbers: a seed
  // of 40000000 (hex) turns on the numbers alone. These options may change the text itself, so no
  // tokens are compared here.
  GlobalFmtOpt.BracketIdentifiers = GlobalFmtOpt.AddMissingSemicolon = GlobalFmtOpt.RemoveRedundantParentheses =
      seed >> 31;
  GlobalFmtOpt.ShowLineNumbers = seed >> 30 & 1;
  TVorantisParser parser(vendor);
  SetScript(parser, sql);
  // The remainder runs from 0 up to and including the last format.
  parser.PrettyPrintTo(static_cast<int>(seed % (ofrtfkeeplayoutmodifycase + 1)));
  // The script may well have syntax errors; only errors from laying out or printing count as
  // failures.
  for (const TSyntaxError& error : parser.SyntaxErrors) {
    EXPECT_TRUE(error.Kind != ekLayout && error.Kind != ekPrettyPrint) << ToUtf8(error.Message());
  }
}

/// Each form has the errors of the check, and a change of case changes nothing else.
inline void ExpectConverted(std::u16string_view sql, TDbVendor vendor) {
  using Converter = TLzLangConverter;
  constexpr std::array kForms{&Converter::ToCsharp, &Converter::ToCsharpSbd, &Converter::ToVb,      &Converter::ToVbSbd,
                              &Converter::ToJava,   &Converter::ToJavaSbf,   &Converter::ToVc,      &Converter::ToPhp,
                              &Converter::ToPascal, &Converter::ToProc,      &Converter::ToProcobol};
  TVorantisParser parser(vendor);
  Converter converter(parser);
  SetScript(parser, sql);
  const std::string xml = ToUtf8(parser.ScriptXml());
  // Only the part from this tag on is checked. If the tag is absent, find gives npos and substr
  // throws.
  ExpectWellFormed(xml.substr(xml.find("<sqlscript")));
  // Counted before any conversion, so that the last line can tell whether converting added or lost
  // errors.
  const int errors = parser.ErrorCount();
  if (errors == 0) {
    EXPECT_EQ(SolidTokens(converter.ToTxtModifyCase(), vendor, true), SolidTokens(sql, vendor, true));
  }
  (converter.*kForms[SeedOf(sql) % kForms.size()])(u"sql");
  EXPECT_EQ(parser.ErrorCount(), errors) << ToUtf8(parser.ErrorMessages());
}

// Scripts with errors are explored too, as the result of Parse is not looked at. The explorer only
// points to the parser's statements, so the parser has to outlive it. The report is made just to
// see that making it does no harm.
inline void ExpectExplored(std::u16string_view sql, TDbVendor vendor) {
  TVorantisParser parser(vendor);
  SetScript(parser, sql);
  parser.Parse();
  TLzScriptExplorer explorer;
  explorer.SqlStatements = &parser.SqlStatements;
  explorer.Explore();
  ExpectWellFormed(ToUtf8(explorer.XmlText));
  explorer.CollectObjects();
  explorer.GetReport();
}

inline void ExpectEdited(std::u16string_view sql, TDbVendor vendor) { ExpectRightEdits(sql, vendor, SeedOf(sql)); }
inline void ExpectHandled(std::u16string_view sql, TDbVendor vendor) { ExpectRightHandlers(sql, vendor, SeedOf(sql)); }

/// What goes wrong in one is a failure of GoogleTest. The fuzzer runs one for each input, so that it gets far.
using Check = void (*)(std::u16string_view sql, TDbVendor vendor);
// The fuzzer picks an entry by the second digit of its input, modulo the size: '0' and '9' both
// give the first of these nine. A new check belongs at the end, or the digits of saved inputs come
// to mean other checks. Crossover draws digits from 0 to 9, so it would never draw an eleventh
// entry.
inline constexpr Check kChecks[] = {ExpectWholeStatements,    ExpectWholeFormatting, ExpectWholeInAnyLayout,
                                    ExpectUnharmedByFallback, ExpectWritten,         ExpectExplored,
                                    ExpectConverted,          ExpectEdited,          ExpectHandled};

// Some checks leave the global options changed, so they are reset after each one; otherwise the
// outcome of a check would depend on what ran before it.
inline void Run(Check check, std::string_view bytes, TDbVendor vendor) {
  SCOPED_TRACE(bytes);
  check(ScriptOf(bytes), vendor);
  GlobalFmtOpt.SetDefaults();
}

// Unlike the fuzzer, which runs one check for an input, this puts the same bytes through all of
// them.
inline void ExpectUnbreakable(std::string_view bytes, TDbVendor vendor) {
  for (const Check check : kChecks) Run(check, bytes, vendor);
}

}  // namespace vorantis

// The format options. They are set before the work and only read during it, from as many threads as there are.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "core/highlight.h"
#include "core/lzbasetype.h"
#include "core/tntstringlist.h"

namespace vorantis {

/// How a host language writes a text that it builds line by line; %s is the variable's name.
struct TOutputTemplate {
  std::u16string Declaration;  ///< on a line of its own; may be empty
  std::u16string FirstLine;
  std::u16string NextLine;
  std::u16string LineEnd;
  std::u16string LastEnd;
  bool operator==(const TOutputTemplate&) const = default;
};
/// By output format, 1 to 11; 0 is not used.
using TOutputTemplates = std::array<TOutputTemplate, 12>;
TOutputTemplates DefaultOutputTemplates();

/// A change that a formatting rule has made to the text.
struct TRuleLogEntry {
  uint8_t Rule;  ///< 1 brackets, 2 semicolon, 3 parentheses
  std::u16string TokenText;
  int32_t Line, Column;
};

/// An option: a public field with its default, and the setter that notes a change.
#define VORANTIS_OPTION(type, name, value) \
  type name = value;                       \
  void Set##name(type v) { Change(name, std::move(v)); }

enum TCaseOption : uint8_t { kUpper, kLower, kInitialCapital, kUnchanged, kCapitalPerWord };
/// One item a line; `a,b`. No option chooses the third: a list on one line, its commas as the source has them.
enum TListStyle : uint8_t { lsStacked, lsWrapped, lsAsSource };
/// Where a stacked list breaks its lines: behind the comma, before it, before it with a blank behind it, nowhere.
enum TCommaLineBreak : uint8_t { cbAfter, cbBefore, cbBeforeWithSpace, cbNone };
/// Where a line breaks at AND, OR or another operator.
enum TOperatorLineBreak : uint8_t { obBefore, obAfter, obNone };
/// On which side of its column a word stands.
enum TAlignOption : uint8_t { alLeft, alRight };

/// An option that takes one of the choices above has it as its default. Indents and sizes are columns; the rest is 0
/// or 1. "Printed only": AsPrettyText reads the option, and a formatted script does not. Of a statement that does not
/// parse, the fallback formatter reads IndentSize, UseTabs, SpaceAroundOperators, ClauseListCommaLineBreak,
/// AndOrLineBreak, SelectItemInNewLine and JoinOnInNewLine, and no others.
class TLzFmtOpt {
 public:
  TLzFmtOpt();
  /// All options as they were at the start.
  void SetDefaults();

  // Case
  VORANTIS_OPTION(uint8_t, KeywordCase, kUpper)
  VORANTIS_OPTION(uint8_t, FunctionCase, kUnchanged)
  VORANTIS_OPTION(uint8_t, IdentifierCase, kUnchanged)
  VORANTIS_OPTION(TTntStringList, OwnCaseNames, {})                  // functions written as they stand here
  VORANTIS_OPTION(std::u16string, WordSeparator, u"_")               // capital per word: what stands between words,
  VORANTIS_OPTION(std::u16string, WordListFileName, u"english.dic")  // and a file of words that need nothing between

  // General
  VORANTIS_OPTION(int, IndentSize, 2)
  VORANTIS_OPTION(uint8_t, UseTabs, 0)
  VORANTIS_OPTION(int, TabSize, 2)
  VORANTIS_OPTION(uint8_t, KeywordAlign, alLeft)        // align of clause keywords in their column
  VORANTIS_OPTION(uint8_t, InsertKeywordAlign, alLeft)  // printed only
  VORANTIS_OPTION(uint8_t, UpdateKeywordAlign, alLeft)  // printed only
  VORANTIS_OPTION(uint8_t, DeleteKeywordAlign, alLeft)  // printed only
  VORANTIS_OPTION(uint8_t, BlankLineBetweenStatements, 1)
  VORANTIS_OPTION(uint8_t, ShowLineNumbers, 0)
  VORANTIS_OPTION(TDbVendor, FallbackDialect, DbVMssql)  // of the fallback formatter; the default: that of the script
  VORANTIS_OPTION(uint8_t, SpaceAroundOperators, 1)
  VORANTIS_OPTION(uint8_t, SpaceAroundAssignOperator, 1)  // :=

  // Lists and clauses
  VORANTIS_OPTION(uint8_t, SelectListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, FromListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, OrderByListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, GroupByListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, UpdateSetListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, InsertColumnListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, InsertValueListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, GenericListStyle, lsStacked)  // of all other lists
  VORANTIS_OPTION(uint8_t, GenericListCommaLineBreak, cbAfter)
  VORANTIS_OPTION(uint8_t, ExpressionListStyle, lsStacked)     // nothing reads it
  VORANTIS_OPTION(uint8_t, CommaLineBreak, cbAfter)            // printed only, and AsText
  VORANTIS_OPTION(uint8_t, ClauseListCommaLineBreak, cbAfter)  // the same for a formatted script
  VORANTIS_OPTION(uint8_t, AndOrLineBreak, obBefore)
  VORANTIS_OPTION(int, ItemsPerLine, 0)  // above 0: so many select items, INSERT items, assignments a line
  VORANTIS_OPTION(uint8_t, SelectItemInNewLine, 0)
  VORANTIS_OPTION(uint8_t, FromClauseInNewLine, 0)
  VORANTIS_OPTION(uint8_t, AlignAliasInSelectList, 0)
  VORANTIS_OPTION(uint8_t, JoinOnInNewLine, 1)
  VORANTIS_OPTION(uint8_t, WhereClauseInNewLine, 0)
  VORANTIS_OPTION(uint8_t, WhereAndOrOutdent, 0)  // leading AND and OR stand 4 columns further left
  VORANTIS_OPTION(uint8_t, AlignWhereComparisons, 0)
  VORANTIS_OPTION(uint8_t, InsertListInNewLine, 0)
  VORANTIS_OPTION(uint8_t, InsertSubqueryInNewLine, 0)
  VORANTIS_OPTION(uint8_t, UpdateSetListInNewLine, 0)
  VORANTIS_OPTION(uint8_t, UpdateFromListInNewLine, 0)
  VORANTIS_OPTION(uint8_t, CaseWhenThenSameLine, 1)
  VORANTIS_OPTION(int, CaseWhenIndent, 2)                         // of WHEN and ELSE
  VORANTIS_OPTION(uint8_t, FunctionArgumentListStyle, lsStacked)  // printed only; wrapped: at 40 characters
  VORANTIS_OPTION(uint8_t, ArithmeticOperatorLineBreak, obNone)   // printed only

  // Tables
  VORANTIS_OPTION(uint8_t, ColumnNameAlign, alLeft)
  VORANTIS_OPTION(uint8_t, CreateTableLeftParenInNewLine, 1)
  VORANTIS_OPTION(uint8_t, CreateTableRightParenInNewLine, 1)
  VORANTIS_OPTION(uint8_t, CreateTableItemInNewLine, 1)
  VORANTIS_OPTION(int, CreateTableLeftParenIndent, 2)
  VORANTIS_OPTION(int, CreateTableRightParenIndent, 2)
  VORANTIS_OPTION(uint8_t, CreateTableItemIndentFromMargin, 0)

  // Parameters and declarations of routines
  VORANTIS_OPTION(uint8_t, ParameterListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, ParameterListCommaLineBreak, cbAfter)
  VORANTIS_OPTION(uint8_t, ParameterListInNewLine, 0)
  VORANTIS_OPTION(uint8_t, ParameterListLeftParenInNewLine, 0)
  VORANTIS_OPTION(int, ParameterListLeftParenIndent, 0)
  VORANTIS_OPTION(uint8_t, ParameterListRightParenInNewLine, 0)
  VORANTIS_OPTION(int, ParameterListRightParenIndent, 0)
  VORANTIS_OPTION(uint8_t, SpaceInsideParameterParens, 0)
  VORANTIS_OPTION(uint8_t, ParameterDeclarationAlign, alLeft)
  VORANTIS_OPTION(uint8_t, VariableDeclarationAlign, alLeft)
  VORANTIS_OPTION(uint8_t, AlignListItems, 1)        // datatypes, modes of stacked declarations line up
  VORANTIS_OPTION(uint8_t, SuppressCommaOutdent, 1)  // 0: a leading comma moves left, its item keeps its column

  // Bodies; only those of SQL Server and PL/SQL have indents of their own, the others IndentSize
  VORANTIS_OPTION(int, BodyStatementIndent, 4)
  VORANTIS_OPTION(int, BodyBlockIndent, 2)  // of a nested block, with BeginOnNewLine
  VORANTIS_OPTION(uint8_t, BeginOnNewLine, 1)
  VORANTIS_OPTION(int, IfBlockIndentInline, 2)  // of a block in a branch, without BeginOnNewLine
  VORANTIS_OPTION(int, IfStatementIndent, 2)    // of a single statement in a branch
  VORANTIS_OPTION(uint8_t, IfBranchesUnindented, 0)
  VORANTIS_OPTION(uint8_t, CompactSetDeclareRuns, 1)  // no empty line between consecutive SETs or DECLAREs
  VORANTIS_OPTION(uint8_t, DeclareListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, DeclareListCommaStyle, cbAfter)
  VORANTIS_OPTION(uint8_t, DeclareVarBreakBefore, 0)
  VORANTIS_OPTION(uint8_t, SortDeclaredVariables, 0)   // printed only
  VORANTIS_OPTION(uint8_t, OmitTerminatorsInBlock, 0)  // printed only
  VORANTIS_OPTION(uint8_t, ExecParamsInNewLine, 1)     // in a formatted script
  VORANTIS_OPTION(uint8_t, ExecParamsBelowModule, 1)   // printed only
  VORANTIS_OPTION(uint8_t, ExecParamListStyle, lsStacked)
  VORANTIS_OPTION(uint8_t, ExecParamCommaLineBreak, cbAfter)
  VORANTIS_OPTION(uint8_t, ExecParamAlignEquals, 0)

  // Input and output
  VORANTIS_OPTION(int, LineWidth, 9999)
  VORANTIS_OPTION(uint8_t, CompactMode, 0)  // a statement on one line
  VORANTIS_OPTION(uint8_t, EmptyLines, 0)   // between comments: 0 as in the source, 1 at most one, 2 none
  VORANTIS_OPTION(uint8_t, TrimInputLines, 0)
  VORANTIS_OPTION(uint8_t, JoinInputLines, 0)  // by blanks
  VORANTIS_OPTION(TOutputTemplates, OutputTemplates, DefaultOutputTemplates())

  // Rules that change the text
  VORANTIS_OPTION(uint8_t, BracketIdentifiers, 0)
  VORANTIS_OPTION(uint8_t, AddMissingSemicolon, 0)
  VORANTIS_OPTION(uint8_t, RemoveRedundantParentheses, 0)

  uint8_t Modified = 0;  ///< a setter has changed an option
  THighlighting Attributes = DefaultHighlighting();

  // Of the calling thread's last run, not options: runs on other threads do not see them.
  inline static thread_local std::vector<TRuleLogEntry> RuleLog;
  inline static thread_local std::u16string VariableName;  ///< in the host language
  static void ClearRuleLog() { RuleLog.clear(); }

 private:
  template <class T>
  void Change(T& option, T value) {
    if (option == value) return;
    option = std::move(value);
    Modified = 1;
  }
};

#undef VORANTIS_OPTION

/// The one instance. Being inline, it exists before every static object of a file that includes this header.
inline TLzFmtOpt GlobalFmtOpt;

}  // namespace vorantis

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

/// Values that many options share:
///   list style  0 stacked, one item per line; 1 wrapped
///   comma       0 line break after it, 1 before it, 2 before it and one blank after it, 3 none
///   align       0 left (blanks after), 1 right (blanks before)
///   case        0 upper, 1 lower, 2 initial capital, 3 unchanged, 4 capital per word
/// Indents and sizes are columns; the rest is 0 or 1.
class TLzFmtOpt {
 public:
  TLzFmtOpt();
  /// All options as they were at the start.
  void SetDefaults();

  // Case
  VORANTIS_OPTION(uint8_t, KeywordCase, 0)
  VORANTIS_OPTION(uint8_t, FunctionCase, 3)
  VORANTIS_OPTION(uint8_t, IdentifierCase, 3)
  VORANTIS_OPTION(TTntStringList, OwnCaseNames, {})                  // functions written as they stand here
  VORANTIS_OPTION(std::u16string, WordSeparator, u"_")               // capital per word: what stands between words,
  VORANTIS_OPTION(std::u16string, WordListFileName, u"english.dic")  // and a file of words that need nothing between

  // General
  VORANTIS_OPTION(int, IndentSize, 2)
  VORANTIS_OPTION(uint8_t, UseTabs, 0)
  VORANTIS_OPTION(int, TabSize, 2)
  VORANTIS_OPTION(uint8_t, KeywordAlign, 0)  // align of clause keywords in their column
  VORANTIS_OPTION(uint8_t, InsertKeywordAlign, 0)
  VORANTIS_OPTION(uint8_t, UpdateKeywordAlign, 0)
  VORANTIS_OPTION(uint8_t, DeleteKeywordAlign, 0)
  VORANTIS_OPTION(uint8_t, BlankLineBetweenStatements, 1)
  VORANTIS_OPTION(uint8_t, ShowLineNumbers, 0)
  VORANTIS_OPTION(TDbVendor, FallbackDialect, DbVMssql)  // of the formatter for statements that do not parse
  VORANTIS_OPTION(uint8_t, SpaceAroundOperators, 1)
  VORANTIS_OPTION(uint8_t, SpaceAroundAssignOperator, 1)  // :=

  // Lists and clauses
  VORANTIS_OPTION(uint8_t, SelectListStyle, 0)
  VORANTIS_OPTION(uint8_t, FromListStyle, 0)
  VORANTIS_OPTION(uint8_t, OrderByListStyle, 0)
  VORANTIS_OPTION(uint8_t, GroupByListStyle, 0)
  VORANTIS_OPTION(uint8_t, UpdateSetListStyle, 0)
  VORANTIS_OPTION(uint8_t, InsertColumnListStyle, 0)
  VORANTIS_OPTION(uint8_t, InsertValueListStyle, 0)
  VORANTIS_OPTION(uint8_t, GenericListStyle, 0)           // of all other lists
  VORANTIS_OPTION(uint8_t, GenericListCommaLineBreak, 0)  // comma
  VORANTIS_OPTION(uint8_t, ExpressionListStyle, 0)
  VORANTIS_OPTION(uint8_t, CommaLineBreak, 0)            // comma in lists that are built as text
  VORANTIS_OPTION(uint8_t, ClauseListCommaLineBreak, 0)  // comma in clauses that are laid out
  VORANTIS_OPTION(uint8_t, AndOrLineBreak, 0)            // 0 before AND and OR, 1 after, 2 none
  VORANTIS_OPTION(int, ItemsPerLine, 0)                  // above 0: a break after every that many items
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
  VORANTIS_OPTION(int, CaseWhenIndent, 2)                   // of WHEN and ELSE
  VORANTIS_OPTION(uint8_t, FunctionArgumentListStyle, 0)    // 1 wraps at 40 characters
  VORANTIS_OPTION(uint8_t, ArithmeticOperatorLineBreak, 2)  // 0 before, 1 after, 2 none

  // Tables
  VORANTIS_OPTION(uint8_t, ColumnNameAlign, 0)  // align
  VORANTIS_OPTION(uint8_t, CreateTableLeftParenInNewLine, 1)
  VORANTIS_OPTION(uint8_t, CreateTableRightParenInNewLine, 1)
  VORANTIS_OPTION(uint8_t, CreateTableItemInNewLine, 1)
  VORANTIS_OPTION(int, CreateTableLeftParenIndent, 2)
  VORANTIS_OPTION(int, CreateTableRightParenIndent, 2)
  VORANTIS_OPTION(uint8_t, CreateTableItemIndentFromMargin, 0)

  // Parameters and declarations of routines
  VORANTIS_OPTION(uint8_t, ParameterListStyle, 0)
  VORANTIS_OPTION(uint8_t, ParameterListCommaLineBreak, 0)  // comma
  VORANTIS_OPTION(uint8_t, ParameterListInNewLine, 0)
  VORANTIS_OPTION(uint8_t, ParameterListLeftParenInNewLine, 0)
  VORANTIS_OPTION(int, ParameterListLeftParenIndent, 0)
  VORANTIS_OPTION(uint8_t, ParameterListRightParenInNewLine, 0)
  VORANTIS_OPTION(int, ParameterListRightParenIndent, 0)
  VORANTIS_OPTION(uint8_t, SpaceInsideParameterParens, 0)
  VORANTIS_OPTION(uint8_t, ParameterDeclarationAlign, 0)  // align
  VORANTIS_OPTION(uint8_t, VariableDeclarationAlign, 0)   // align
  VORANTIS_OPTION(uint8_t, AlignListItems, 1)             // datatypes, modes of stacked declarations line up
  VORANTIS_OPTION(uint8_t, SuppressCommaOutdent, 1)       // 0: a leading comma moves left, its item keeps its column

  // Bodies
  VORANTIS_OPTION(int, BodyStatementIndent, 4)
  VORANTIS_OPTION(int, BodyBlockIndent, 2)  // of a nested block, with BeginOnNewLine
  VORANTIS_OPTION(uint8_t, BeginOnNewLine, 1)
  VORANTIS_OPTION(int, IfBlockIndentInline, 2)  // of a block in a branch, without BeginOnNewLine
  VORANTIS_OPTION(int, IfStatementIndent, 2)    // of a single statement in a branch
  VORANTIS_OPTION(uint8_t, IfBranchesUnindented, 0)
  VORANTIS_OPTION(uint8_t, CompactSetDeclareRuns, 1)  // no empty line between consecutive SETs or DECLAREs
  VORANTIS_OPTION(uint8_t, DeclareListStyle, 0)
  VORANTIS_OPTION(uint8_t, DeclareListCommaStyle, 0)
  VORANTIS_OPTION(uint8_t, DeclareVarBreakBefore, 0)
  VORANTIS_OPTION(uint8_t, SortDeclaredVariables, 0)
  VORANTIS_OPTION(uint8_t, OmitTerminatorsInBlock, 0)
  VORANTIS_OPTION(uint8_t, ExecParamsInNewLine, 1)    // when laid out
  VORANTIS_OPTION(uint8_t, ExecParamsBelowModule, 1)  // when printed
  VORANTIS_OPTION(uint8_t, ExecParamListStyle, 0)
  VORANTIS_OPTION(uint8_t, ExecParamCommaLineBreak, 0)
  VORANTIS_OPTION(uint8_t, ExecParamAlignEquals, 0)

  // Input and output
  VORANTIS_OPTION(int, LineWidth, 9999)
  VORANTIS_OPTION(uint8_t, CompactMode, 0)     // a statement on one line
  VORANTIS_OPTION(uint8_t, EmptyLines, 0)      // between comments: 0 as in the source, 1 at most one, 2 none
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

// The last walk over the tokens: it decides the line, the column and the case of each.
//
//     SELECT    a,              The keywords of a statement stand in one column, and what they hold
//               b               starts one step further right: the width of the longest, and a blank.
//     FROM      t
//     LEFT JOIN u               Procedural code around statements goes in by IndentSize.
#pragma once

#include "tools/fallback/alignment.h"
#include "tools/fallback/patterns.h"
#include "tools/fallback/tokentable.h"

namespace vorantis::fallback {

/// What the rules decide for one token. A later rule overrides an earlier one.
struct Decisions {
  /// The token starts a line, and so does the next.
  void OwnLine() { BreaksBefore = BreaksAfter = 1; }
  /// The token stands one step left of what is before and behind it: ELSE.
  void HangOut() { OutdentBefore = IndentAfter = 1; }

  int BreaksBefore = 0, BreaksAfter = 0;    ///< 1: a new line; 2: an empty one between
  int IndentBefore = 0, OutdentBefore = 0;  ///< steps
  int IndentAfter = 0, OutdentAfter = 0;
  bool GoesOn = false;         ///< the line is the rest of the one before, which is full
  bool ClauseKeyword = false;  ///< what it holds starts behind it, in the column of the contents
  bool KeywordMark = false;    ///< is a keyword here, whatever it is elsewhere
};

class Layout {
 public:
  explicit Layout(TokenTable& table) : table_(table), alignment_(table), baseIndent_(table.Margin) {}
  void Run();

 private:
  /// What the last word of procedural code has begun.
  enum class Construct : uint8_t { Other, Routine };

  const Token& Before() const { return table_[cursor_ - 1]; }
  const Token& PrevSolid() const { return table_[table_[cursor_].PrevSolid]; }
  const Token& Next() const { return table_[cursor_ + 1]; }
  /// Behind a ";", a label, THEN ..
  bool StartsCommand() const {
    const Token& before = PrevSolid();
    return before == Kind::Edge || before == Kind::Semicolon || before.Text.ends_with(u':') ||
           before.Has(Begin, Then, Else, Loop);
  }
  bool FollowsLeadingComma() const { return Before() == Kind::Comma && Before().OutputLineBreaks > 0; }
  const Token& HeadWord(const Token& token) const { return table_[table_.BlockOf(token).HeadWord]; }

  // layout.cpp: the steps for one token
  void Decide(const Token& token);
  void ContinuePhrase();
  void IndentRules(const Token& token);
  void BreakRules(const Token& token);
  void OpenParenBreaks(const Token& open);
  void CloseParenBreaks(const Token& close);
  void KeepMeaning(const Token& token);
  void MoveIndentBefore(const Token& token);
  void PadAfterClauseKeyword(Token& token);
  void WrapLongLine(const Token& token);
  int HangingIndent(const Token& token) const;
  bool MayBeTable(const Token& token) const;
  bool MayBeColumn(const Token& token) const;
  void Place(Token& token);
  void MoveIndentAfter(const Token& token);
  /// When the pattern matches at the token, its words stay on one line, and the token's break comes behind them.
  bool KeepTogether(Pattern pattern);
  void BreakAtComma();
  /// AND or OR, but not that of BETWEEN, and not among the arguments of a call.
  bool PartsConditions(const Token& token) const;

  // statementrules.cpp
  void StatementRules(const Token& token);
  void ClauseRules(const Token& token);
  void ExpressionRules(const Token& token);
  void CommaRule(const Token& comma);
  void DialectRules(const Token& token);
  void MarkClauseHead();

  // proceduralrules.cpp
  void ProceduralRules(const Token& token);
  void MarkConstruct(Construct construct = Construct::Other);
  void ParameterListRule(const Token& token);
  void HeaderRules(const Token& token);
  void SectionRules(const Token& token);
  void ControlRules(const Token& token);
  void OracleBlockRules(const Token& token);
  void Db2BlockRules(const Token& token);

  // mssqlrules.cpp
  void MssqlBlockRules(const Token& token);
  void MssqlControlRules(const Token& token);
  void MssqlCommandRules(const Token& token);
  void MssqlListRules(const Token& token);
  void OpenListSection(const Token& token, Construct construct);

  TokenTable& table_;
  Alignment alignment_;

  int cursor_ = 0;
  Decisions now_, last_;  // for the token at the cursor, and for the one before
  int step_ = 0;          // the width of one indent for the token
  int baseIndent_;        // at which the next line starts
  int branchDepth_ = 0;   // of the token before
  int lineNo_ = 0, column_ = 0;
  bool lineGoesOn_ = false;  // it is the rest of the one before, and lines up with none
  int phraseEnd_ = 0;        // the tokens before this one stay on the line
  int lastKeyword_ = 0;      // the token that MarkClauseHead has marked last

  // Procedural code
  Construct construct_ = Construct::Other;
  bool inHeader_ = false;        // of a routine, up to its IS, AS or BEGIN
  bool headerIndented_ = false;  // DB2, MySQL: a step that the routine's BEGIN takes back
  bool sawFunction_ = false;     // a further one follows its body
  bool inDeclarations_ = false;  // behind IS, AS or DECLARE: BEGIN stands under that word
  bool cursorIndented_ = false;  // a step that the end of the cursor's query takes back
  int listDepth_ = kNoList;      // SQL Server: that of the commas of DECLARE @a int, @b int
  bool listIndented_ = false;
  static constexpr int kNoList = -1;
};

}  // namespace vorantis::fallback

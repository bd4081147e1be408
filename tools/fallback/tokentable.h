// What the fallback formatter has in place of a parse tree: tokens, with the blocks and statements that they form.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "tools/fallback/options.h"
#include "tools/fallback/vocabulary.h"

namespace vorantis::fallback {

enum class Kind : uint8_t {
  Edge,  ///< stands before the first token and behind the last
  Word,  ///< or a number, a variable, a phrase
  Sign,
  Open,
  Close,  ///< that has its "("
  Comma,
  Semicolon,
  // Copied from the source
  Literal,
  QuotedName,
  LineComment,
  BlockComment,
};

/// The clauses that matter to what stands in them.
enum class Region : uint8_t {
  Other,
  SelectList,
  StrictList,  ///< GROUP BY, ORDER BY
  Join,
};

struct Token {
  template <class... Others>
  bool Has(Role role, Others... others) const {
    return Plays[role] || (Plays[others] || ...);
  }
  bool operator==(Kind kind) const { return Is == kind; }
  bool IsComment() const { return Is == Kind::LineComment || Is == Kind::BlockComment; }
  /// No literal, quoted name or comment.
  bool IsCode() const { return Is != Kind::Edge && Is < Kind::Literal; }
  /// Nothing stands between it and the token before.
  bool Touches() const { return SpacesBefore == 0; }
  /// Its last character is that of an operator: <>, a%
  bool EndsWithSign() const;
  /// What follows is an operator, or an alias: a, 'x', ")", END
  bool EndsOperand() const;
  /// Decimal digits that fit 32 bits, with or without a minus.
  bool IsInteger() const;
  bool InStatement() const { return StatementIndex != 0; }

  std::u16string Text;
  Roles Plays;
  Kind Is = Kind::Edge;
  Region In = Region::Other;
  int SpacesBefore = 0;  ///< 0 or 1, until the layout pads; 1 at the start of a source line

  int PrevSolid = 0, NextSolid = 0;  ///< the neighbours that are no comments
  int PrevWord = 0, NextWord = 0;    ///< those that are no "(" either
  int BlockIndex = 0;                ///< "(" and ")" belong to the block that they enclose
  int StatementIndex = 0;            ///< the innermost; 0 in procedural code
  int EndedStatement = 0;            ///< the outermost that ends with the token

  bool StartsLine = false;   ///< in the source
  bool BehindTab = false;    ///< or another blank that is no space
  bool Failed = false;       ///< the parse has failed at the token
  bool IsMissing = false;    ///< a ")" that the text lacks there
  bool StaysOnLine = false;  ///< a line break before it would change what the text means
  bool LeadsLine = false;    ///< and so would the lack of one
  bool StatementKeyword = false;
  bool StatementStart = false;  ///< its keyword, or the "(" or comment before that
  bool OuterEnd = false;        ///< no statement goes on behind it
  bool InCompound = false;      ///< from CASE to its END
  bool ItemAlias = false;
  int BranchDepth = 0;       ///< SQL Server: by how many steps an IF without BEGIN indents it
  bool IntegerPair = false;  ///< the comma of 1,2
  bool DynamicSql = false;

  int OutputLineBreaks = 0;
  int LineIndent = 0;  ///< behind them
};

/// The text in a pair of parentheses, or what follows a statement keyword at its depth. Block 0 is the rest.
struct Block {
  int Outer = 0;          ///< the parentheses that it stands in
  int Depth = 0;          ///< how many there are around it, with its own
  int HeadWord = 0;       ///< the word before its "("
  int StatementWord = 0;  ///< its statement keyword
  bool KeywordOpened = false;

  bool HoldsSubquery() const { return StatementWord != 0; }
  bool StackedBlock = false;    ///< "(", each item and ")" have a line
  bool ListBlock = false;       ///< conditions or joins, one step further in
  bool CompoundBlock = false;   ///< (CASE
  bool ParameterBlock = false;  ///< of a routine
  bool IsCall = false;          ///< SET a = f(b)
  bool BreakAtCommas = false;
  bool AlignToParen = false;  ///< later lines start behind the "("

  int SavedIndent = 0;  ///< before its "("
  int BlockIndent = 0;  ///< of its ")"
  int CommaCount = 0;
};

/// Begins at a statement keyword: each query of a UNION is one, and so is the UNION. Statement 0 is none.
struct Statement {
  int Depth = 0;         ///< of its block
  int KeywordWidth = 0;  ///< of the column in which its keywords stand
  bool OpenedByParen = false;
  bool IsShort = false;  ///< stays on one line
  int KeywordIndent = 0;
};

struct TokenTable : Options {
  TokenTable(const Options& options, int margin, size_t failedAt)
      : Options(options), Margin(margin), FailedAt(failedAt) {}

  /// The tokens are 1 to TokenCount().
  int TokenCount() const { return static_cast<int>(Tokens.size()) - 2; }
  Token& operator[](int i) { return Tokens[i]; }
  const Token& operator[](int i) const { return Tokens[i]; }
  /// From a token on to the edge at the end, which is included.
  std::span<Token> From(int i) { return std::span(Tokens).subspan(i); }
  Block& BlockOf(const Token& token) { return Blocks[token.BlockIndex]; }
  Statement& StatementOf(const Token& token) { return Statements[token.StatementIndex]; }

  /// Drops the tokens that others have taken in. `join` is given each token that is left, with those behind it, and
  /// answers how many it has made into one.
  template <class Join>
  void JoinTokens(Join join) {
    int kept = 0;
    for (int i = 1; i <= TokenCount();) {
      const int count = join(From(i), Tokens[kept]);
      if (++kept != i) Tokens[kept] = std::move(Tokens[i]);
      i += count;
    }
    Tokens.erase(Tokens.begin() + kept + 1, Tokens.end() - 1);
  }
  /// Gives a token of code another text, with its roles.
  void SetText(Token& token, std::u16string text, Kind kind) const;

  const int Margin;
  const size_t FailedAt;
  std::vector<Token> Tokens;
  std::vector<Block> Blocks;
  std::vector<Statement> Statements;
};

/// Operators are made of these, and two that touch may be one.
bool IsSignChar(char16_t c);

}  // namespace vorantis::fallback

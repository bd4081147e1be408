// Blocks: what stands in a pair of parentheses, or behind a statement keyword.
#include <algorithm>

#include "tools/fallback/passes.h"

namespace vorantis::fallback {
namespace {

/// The parentheses that the block is, or stands in.
int FindOuterBlock(const TokenTable& table, int block) {
  return table.Blocks[block].KeywordOpened ? table.Blocks[block].Outer : block;
}

int OpenBlock(TokenTable& table, int current, bool byKeyword) {
  Block block;
  block.Outer = FindOuterBlock(table, current);
  block.Depth = table.Blocks[current].Depth + !byKeyword;
  block.KeywordOpened = byKeyword;
  table.Blocks.push_back(block);
  return static_cast<int>(table.Blocks.size()) - 1;
}

/// SET a = trim(b): it holds no list of columns or values, and MySQL wants some of these right behind their names.
bool OpensCall(const TokenTable& table, const Token& open) {
  const Token& name = table[open.PrevSolid];
  return open.Touches() && name == Kind::Word && !name.StatementKeyword && table[name.PrevSolid].EndsWithSign();
}

bool IsStacked(TokenTable& table, const Token& open) {
  const Token& before = table[open.PrevWord];
  const bool isSecondList = before == Kind::Close && !table[open.NextWord].StatementKeyword;  // BY range (a) (PARTITION
  const Token& head = isSecondList ? table[table.BlockOf(before).HeadWord] : before;
  if (!open.InStatement() || head.Has(Exec) || table.BlockOf(open).IsCall) return false;  // EXEC (@sql)
  if (head.Has(With) && table[open.NextWord].Has(HintWord)) return false;
  const Token& verb = table[table.BlockOf(head).StatementWord];
  return head.Has(StackedHeadWord, Create) || verb.Has(StackedVerbWord) || (verb.Has(Update) && head.Has(Set));
}

void ClassifyParentheses(TokenTable& table, const Token& open) {
  Block& block = table.BlockOf(open);
  const Token &head = table[open.PrevWord], &first = table[open.NextWord];
  if (head.Has(SubqueryHeadWord) && first.StatementKeyword) block.AlignToParen = true;
  if ((head.Has(In) && !first.Has(Select)) || head.Has(PairListWord)) block.BreakAtCommas = block.AlignToParen = true;
  block.IsCall = OpensCall(table, open);
  block.StackedBlock = IsStacked(table, open);
  block.ListBlock = head.Has(ConditionHeadWord);
  block.CompoundBlock = first.Has(Case);
  block.BreakAtCommas |= block.StackedBlock;
}

}  // namespace

void CloseAtFailed(TokenTable& table) {
  int failed = 0, depth = 0;
  int leastDepth = 0;                        // from the failed keyword on
  bool isDefinition = table[1].Has(Create);  // (a int IDENTITY, b
  for (int i = 1; i <= table.TokenCount(); ++i) {
    const Token& token = table[i];
    // getdate(FROM t, nvl(a, FROM t: the parse has taken it for a name
    const bool lacksOperand = table[i - 1] == Kind::Open || table[i - 1] == Kind::Comma;
    const bool isName = lacksOperand && table[i + 1].Failed && table[i + 1].EndsOperand();
    if (isName ? token.Has(ClauseWord) : token.Failed && token.Has(Keyword) && table[i - 1] != Kind::Open) {
      leastDepth = isDefinition && depth == 1 ? 0 : depth;
      failed = i;
    }
    isDefinition &= !token.Has(Select);
    depth += (token == Kind::Open) - (token == Kind::Close);
    leastDepth = std::min(leastDepth, depth);
  }
  if (leastDepth <= 0) return;
  Token close;
  close.Text = u")";
  close.Is = Kind::Close;
  close.IsMissing = close.StaysOnLine = true;
  table.Tokens.insert(table.Tokens.begin() + failed, close);
}

void AssignBlocks(TokenTable& table) {
  table.Blocks.assign(1, Block());
  std::vector<int> interrupted;  // for each open "(", the block that goes on behind its ")"
  int current = 0;
  for (int i = 1; i <= table.TokenCount(); ++i) {
    Token& token = table[i];
    if (token == Kind::Open) {
      interrupted.push_back(current);
      current = OpenBlock(table, current, false);
      table.Blocks[current].HeadWord = token.PrevWord;
    } else if (token.StatementKeyword) {
      if (table[token.PrevSolid] != Kind::Open) current = OpenBlock(table, current, true);
      table.Blocks[current].StatementWord = i;
    }
    token.BlockIndex = current;
    if (token == Kind::Close) {
      token.BlockIndex = FindOuterBlock(table, current);
      current = interrupted.back();
      interrupted.pop_back();
    }
  }
}

void ReturnToOuterBlock(TokenTable& table) {
  for (Token& token : table.Tokens) {
    if (!token.InStatement()) token.BlockIndex = FindOuterBlock(table, token.BlockIndex);
  }
}

void ClassifyBlocks(TokenTable& table) {
  for (const Token& token : table.Tokens) {
    Block& block = table.BlockOf(token);
    if (token == Kind::Open) ClassifyParentheses(table, token);
    if (token.StatementKeyword) block.BreakAtCommas = true;
    if (table.Dialect == DbVOracle && token.Text == u"=>" && token.BlockIndex != 0 && !block.KeywordOpened) {
      block.BreakAtCommas = block.AlignToParen = true;  // f(a => 1, b => 2)
    }
  }
}

}  // namespace vorantis::fallback

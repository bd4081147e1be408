#include "driver/output/scriptparts.h"

#include <algorithm>
#include <vector>

#include "core/text.h"
#include "driver/lzdbcmds.h"
#include "driver/output/unpaired.h"
#include "driver/output/unparsed.h"
#include "driver/vorantisparser.h"
#include "nodes/tokenspan.h"

namespace vorantis {
namespace {

/// Reads a part of the statement.
class PartParser : public TVorantisParser {
 public:
  PartParser(std::u16string_view sql, TCustomSqlStatement& whole) : TVorantisParser(whole.Vendor()) {
    whole.LendParsers(*this);
    SubstitutionEnabled = 0;  // the whole script has gone through it
    SqlText().SetText(sql);
  }
};

/// What can fail in a routine without harm to the rest, and what stands in place of it meanwhile.
struct StandIn {
  std::u16string_view Before, Behind;  // of a name
  bool IsLaidOut = true;               // what has failed, by itself
};
constexpr StandIn kStatement = {u"open ", u""}, kDeclaration = {u"x ", u""}, kInnerDeclaration = {u"declare ", u" int"},
                  kCondition = {u"", u" = 1", false}, kIf = {u"if ", u" = 1", false},
                  kLoop = {u"while ", u" = 1", false};
constexpr StandIn kPackage = {u"create package ", u""}, kBody = {u"create package body ", u""},
                  kUnit = {u"create procedure ", u""}, kRoutine = {u"create procedure ", u"()"},
                  kInnerRoutine = {u"procedure ", u""}, kTrigger = {u"<<", u">>"},  // which is a block with a head
    kView = {u"create view ", u""};
struct Failed {
  std::u16string text;  // none: somebody has only begun a block, and the stand-in ends it
  StandIn standIn;
};

std::u16string NameOf(size_t number) { return u"failed_" + FromUtf8(std::to_string(number)) + u"_"; }

bool DemandsOperand(const TSourceToken* token) {
  return IsSign(token, u"=<>+-*/(,") || IsWord(token, u"and", u"between", u"in", u"like", u"not", u"or");
}

/// For a block that ends at the next but one ";". `opener`: BEGIN, or the last word before its first statement.
std::u16string EndFor(const TSourceToken& opener, const TSourceToken* head, std::vector<Failed>& failed) {
  failed.push_back({{}, kStatement});
  const std::u16string end = (u" open " + NameOf(failed.size())) +=
      IsWord(&opener, u"repeat") ? u"; until a = 1 end " : u"; end ";
  if (IsWord(&opener, u"begin")) return end + u";";
  const TSourceToken* kind = IsWord(&opener, u"do", u"then") ? head : &opener;
  return (end + std::u16string(IsWord(kind, u"when") ? u"case" : kind->GetText())) += u";";
}

/// Writes a routine with a stand-in for each simple statement in which the parse has failed.
class Repair {
 public:
  explicit Repair(std::vector<Failed>& failed) : failed_(failed) {}

  std::u16string Run(TSourceTokenList::Range tokens, const TSyntaxErrorArray& errors) {
    unpaired_ = FindUnpaired(tokens);
    for (const TSourceToken& token : tokens) {
      const bool fails = std::ranges::any_of(errors, [&](const TSyntaxError& error) { return error.IsAt(token); });
      hasFailed_ |= fails;
      if (token.IsSolid() && !IsInFailedBlock(token, fails)) Pass(token);
      text_ += token.GetText();
      text_ += std::exchange(end_, {});
      if (token.IsBlank()) OutdentLine(token.GetText());
    }
    return std::move(text_);
  }

 private:
  /// Of MySQL's grammar, which knows no BEGIN in a body, nor in a handler
  bool IsInFailedBlock(const TSourceToken& token, bool fails) {
    const bool isBegin = IsWord(&token, u"begin"), hasBegun = openBlocks_ > 0;
    if (!hasBegun && !(fails && isBegin && isInBody_)) return false;
    if (std::exchange(mayStart_, false)) StartAt(token);
    const bool closes = IsWord(&token, u"end") && !IsWord(token.NextSolidToken(1), u"if", u"loop", u"repeat", u"while");
    const bool isCase = IsWord(&token, u"case") && !IsWord(token.NextSolidToken(-1), u"end");
    openBlocks_ += isBegin + isCase - closes;
    return true;
  }

  void Pass(const TSourceToken& token) {
    if (mayStart_ || (IsWord(&token, u"when") && IsWord(head_, u"case") && !isHalf_)) StartAt(token);
    isHalf_ |= head_ && unpaired_.contains(&token);
    openParentheses_ += IsSign(&token, u"(") - IsSign(&token, u")");
    const bool opensBranch = OpensBranch(token);
    hasFailed_ |= (opensBranch || token.IsTerminator()) && FailsBefore(token);
    if (hasFailed_ && head_ && head_ != &token) Replace(token, opensBranch);
    const bool opensDeclarations = OpensDeclarations(token);
    const bool endsHead = opensDeclarations || (!head_ && IsWord(&token, u"begin"));
    if (endsHead && hasFailed_ && unit_ && !isInBody_) ReplaceHead(token);
    if (!unit_ && IsWord(&token, u"function", u"package", u"procedure", u"trigger")) unit_ = &token;
    isInBody_ = (isInBody_ || IsWord(&token, u"begin")) && !opensDeclarations;
    if (openCases_ && IsWord(&token, u"end")) --openCases_;
    if (IsWord(&token, u"case") && !mayStart_) ++openCases_;  // a value
    mayStart_ = token.IsTerminator() || opensBranch || opensDeclarations ||
                IsWord(&token, u"atomic", u"begin", u"repeat") || (head_ == &token && IsWord(&token, u"exception")) ||
                (!openCases_ && IsWord(&token, u"else"));
    if (!mayStart_) return;
    if (isHalf_ && !token.IsTerminator()) end_ = EndFor(token, head_, failed_);
    hasFailed_ = isHalf_ = false;
    head_ = nullptr;
  }

  void StartAt(const TSourceToken& head) {
    head_ = &head;
    start_ = text_.size();
    indent_ = head.ColumnNo - 1;
    openCases_ = openParentheses_ = 0;
  }

  /// The last word before the first statement of a branch or a loop; UNTIL x > 3 has none, and ends before END.
  bool OpensBranch(const TSourceToken& token) const {
    if (openCases_ || IsWord(head_, u"merge")) return false;  // WHEN MATCHED THEN UPDATE
    if (IsWord(&token, u"end")) return IsWord(head_, u"until");
    return IsWord(&token, u"do", u"loop", u"then") && !IsWord(token.NextSolidToken(-1), u"end");  // END LOOP scan
  }

  /// The parse may have failed only behind what is wrong: IF x = THEN, (SELECT a FROM t LOOP
  bool FailsBefore(const TSourceToken& end) const {
    if (openParentheses_) return true;
    if (!end.IsTerminator()) return DemandsOperand(end.NextSolidToken(-1));
    return isHalf_ || (head_ && !failed_.empty() && failed_.back().text == SinceStart());  // as it has failed above
  }

  /// Those of Oracle, of which only the first has a word before it. DB2 and MySQL begin each with DECLARE.
  bool OpensDeclarations(const TSourceToken& token) const {
    const bool isOfUnit = head_ ? IsWord(head_, u"function", u"procedure") : unit_ != nullptr;  // unlike CURSOR c IS
    return token.DbVendor() == DbVOracle && (IsWord(&token, u"declare") || (isOfUnit && IsWord(&token, u"as", u"is")));
  }

  /// The statement or the condition that ends at the token.
  void Replace(const TSourceToken& end, bool opensBranch) {
    const bool isBranch = IsWord(head_, u"if", u"elseif", u"elsif", u"until", u"when", u"while");
    if (opensBranch && isBranch) {
      PutStandIn(head_->GetText().size(), kCondition);
    } else if (opensBranch) {
      PutStandIn(0, IsWord(&end, u"then") ? kIf : kLoop);
    } else if (end.IsTerminator() && (isHalf_ || !IsWord(head_, u"end", u"until", u"when"))) {
      PutStandIn(0, IsWord(head_, u"declare") ? kInnerDeclaration : isInBody_ ? kStatement : kDeclaration);
    }
  }

  /// CREATE EDITIONABLE PROCEDURE p, before its AS or BEGIN
  void ReplaceHead(const TSourceToken& end) {
    if (head_) return PutStandIn(0, kInnerRoutine);
    start_ = 0;
    if (end.DbVendor() != DbVOracle) return PutStandIn(0, kRoutine);
    const bool isBody = IsWord(unit_->NextSolidToken(1), u"body");
    const StandIn package = isBody ? kBody : kPackage;
    PutStandIn(0, IsWord(unit_, u"trigger") ? kTrigger : IsWord(unit_, u"package") ? package : kUnit);
  }

  /// A later line of a statement that will be laid out by itself.
  void OutdentLine(std::u16string_view blanks) {
    const size_t indent = blanks.size() - (blanks.find_last_of(u'\n') + 1);
    if (indent < blanks.size()) text_.resize(text_.size() - std::min(indent, indent_));
  }

  std::u16string_view SinceStart(size_t behind = 0) const {
    return Trim(std::u16string_view(text_).substr(start_ + behind));
  }

  void PutStandIn(size_t behind, StandIn standIn) {
    failed_.push_back({std::u16string(SinceStart(behind)), standIn});
    text_.resize(start_ + behind);
    ((text_ += behind ? u" " : u"") += standIn.Before) += NameOf(failed_.size());
    (text_ += standIn.Behind) += u' ';
  }

  std::vector<Failed>& failed_;
  std::u16string text_, end_;           // that is due behind the token
  const TSourceToken* head_ = nullptr;  // the first word of the simple statement that is being read
  size_t start_ = 0, indent_ = 0;       // where it begins in the text and in its line
  bool mayStart_ = false;               // one begins with the next token
  const TSourceToken* unit_ = nullptr;  // the FUNCTION of CREATE .. FUNCTION
  bool isInBody_ = false;               // and not among the declarations
  bool hasFailed_ = false;
  bool isHalf_ = false;  // it holds an unpaired word, or is one
  std::set<const TSourceToken*> unpaired_;
  int openBlocks_ = 0;  // since a BEGIN that has failed
  int openCases_ = 0, openParentheses_ = 0;
};

/// CREATE OR ALTER PROCEDURE p @a int AS: the body follows, unlike what is behind WITH EXECUTE AS OWNER.
bool EndsHead(const TSourceToken& word) {
  const TSourceToken* next = IsWord(&word, u"as") ? word.NextSolidToken(1) : nullptr;
  return next && TLzSqlCmds::BeginsSql(next, word.DbVendor());
}

/// SQL Server's grammar passes over what has failed, but for a head and for a BEGIN without its END.
std::u16string RepairForMssql(TSourceTokenList::Range tokens, const TSyntaxErrorArray& errors,
                              std::vector<Failed>& failed) {
  const std::set<const TSourceToken*> unpaired = FindUnpaired(tokens);
  std::u16string text;
  const StandIn* head = nullptr;
  bool isInHead = IsWord(&*tokens.begin(), u"create");
  bool hasFailed = false;
  for (const TSourceToken& token : tokens) {
    hasFailed |= isInHead && errors.size() && errors[0].IsAt(token);
    if (!head && IsWord(&token, u"view")) head = &kView;
    if (!head && IsWord(&token, u"function", u"proc", u"procedure", u"trigger")) head = &kUnit;
    if (isInHead && EndsHead(token)) {
      isInHead = false;
      if (hasFailed && head) {
        failed.push_back({std::u16string(Trim(text)), *head});
        (text = std::u16string(head->Before) + NameOf(failed.size())) += u' ';
      }
    }
    text += token.GetText();
    if (IsWord(&token, u"begin") && unpaired.contains(&token)) text += EndFor(token, nullptr, failed);
  }
  return text;
}

/// The lines behind the first. A literal keeps its own.
std::u16string Indented(std::u16string text, TDbVendor vendor, size_t indent) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(std::move(text));
  std::u16string result;
  bool startsLine = false;
  for (const TSourceToken& token : scanner.SourceTokenList) {
    if (std::exchange(startsLine, token.TokenKind == tkLineBreak) && !startsLine) result.append(indent, u' ');
    result += token.GetText();
  }
  return result;
}

/// The last before `end`. The option for names may have changed its case.
size_t FindName(std::u16string_view text, std::u16string_view name, size_t end) {
  const auto isSame = [](char16_t a, char16_t b) { return (a | 32) == (b | 32); };
  const auto found = std::ranges::find_end(text.substr(0, end), name, isSame);
  return found.empty() ? text.npos : found.data() - text.data();
}

/// The signs stand there, but blanks may be more or fewer.
size_t Behind(std::u16string_view signs, std::u16string_view text, size_t at) {
  for (const char16_t sign : signs) {
    if (sign != u' ') at = text.find_first_not_of(u' ', at) + 1;
  }
  return at;
}

/// Puts back what has failed, each laid out by itself.
std::u16string WithFailed(std::u16string text, const std::vector<Failed>& failed, TCustomSqlStatement& whole,
                          int depth) {
  size_t end = text.size();  // most names stand in their order
  for (size_t i = failed.size(); i > 0; --i) {
    const auto& [source, standIn] = failed[i - 1];
    const std::u16string name = NameOf(i);
    size_t at = FindName(text, name, end);
    if (at == text.npos) at = FindName(text, name, text.size());
    if (at == text.npos) return {};
    size_t start = at;
    if (const std::u16string_view before = Trim(standIn.Before); !before.empty()) {
      start = text.find_last_not_of(u' ', at - 1) + 1 - before.size();  // declarations may be lined up
    }
    if (source.empty()) {
      const size_t opened = text.find_last_not_of(u" \r\n", start - 1) + 1;
      text.erase(opened, text.find(u';', text.find(u';', at) + 1) + 1 - opened);
      end = opened;
      continue;
    }
    const size_t line = text.find_last_of(LineBreak, start) + 1;
    const size_t size = Behind(standIn.Behind, text, at + name.size()) - start;
    const auto layOut = [&] {  // the ";" in a block ends nothing
      const bool isBlock = source.find(u';') != source.npos;
      return isBlock ? FormatUnparsedSql(source, whole.Vendor(), source.npos) : FormatPart(source, whole, depth);
    };
    const std::u16string part = standIn.IsLaidOut ? Indented(layOut(), whole.Vendor(), start - line) : source;
    text.replace(start, size, part);
    end = start + part.size();
  }
  return text;
}

}  // namespace

std::u16string FormatPart(std::u16string_view sql, TCustomSqlStatement& whole, int depth) {
  return PartParser(sql, whole).FormatPart(depth);
}

std::u16string FormatRoutine(TCustomSqlStatement& routine, const TSourceToken& last, int depth) {
  constexpr int kMostTries = 4;
  if (depth >= kDeepestPart) return {};
  const TSourceToken& first = *routine.GetFirstToken();
  const auto tokens = first.OwnerList->Stretch(first.PosInList, last.PosInList);
  std::vector<Failed> failed;
  if (routine.IsMssqlTree()) {
    const std::u16string blocks = RepairForMssql(tokens, routine.SyntaxErrors(), failed);
    if (failed.empty()) return {};
    return WithFailed(FormatPart(blocks, routine, depth + 1), failed, routine, depth + 1);
  }
  std::u16string text = Repair(failed).Run(tokens, routine.SyntaxErrors());
  for (size_t tries = 0, before = 0; tries < kMostTries && failed.size() > before; ++tries) {
    before = failed.size();
    PartParser parser(text, routine);
    if (parser.Parse() == 0) return WithFailed(parser.FormatPart(kDeepestPart), failed, routine, depth + 1);
    const TSourceTokenList& tokens = parser.SourceTokenList;
    text = Repair(failed).Run(tokens.Stretch(0, tokens.Count() - 1), parser.SyntaxErrors);
  }
  return {};
}

}  // namespace vorantis

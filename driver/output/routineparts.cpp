#include "driver/output/routineparts.h"

#include <algorithm>

#include "core/layout.h"
#include "driver/lzdbcmds.h"
#include "driver/runtime/routinereader.h"

namespace vorantis {
namespace {

/// That of the words which the token is; empty when it is another.
std::u16string_view WordAmong(std::initializer_list<std::u16string_view> words, const TSourceToken* token) {
  const auto word = std::ranges::find_if(words, [token](std::u16string_view word) { return IsWord(token, word); });
  return word == words.end() ? std::u16string_view() : *word;
}

/// The word behind the END of the block that the part begins, even if its THEN or DO is missing; empty without one.
std::u16string_view BegunBlock(const RoutinePart& part) {
  if (IsWord(part.first, u"else", u"elseif", u"elsif", u"end", u"when")) return {};
  if (BeginsDeclarations(part) || IsWord(part.last, u"trigger")) return u"begin";
  const bool lacksBegin = IsWord(part.first, u"create") && CreatesUnit(*part.first) && part.last->IsTerminator();
  if (lacksBegin && (part.first->DbVendor() == DbVDB2 || part.first->DbVendor() == DbVMysql)) return u"begin";
  if (!IsReadAsMssql(part.first->DbVendor())) {
    const bool isLoop = part.first->DbVendor() == DbVOracle && IsWord(part.first, u"for", u"while");
    const std::u16string_view block = WordAmong({u"case", u"for", u"if", u"while"}, part.first);
    if (!block.empty()) return isLoop ? u"loop" : block;
  }
  return WordAmong({u"begin", u"catch", u"loop", u"repeat", u"try"}, part.last);
}

std::vector<RoutinePart> CutIntoParts(TokenSpan tokens) {
  std::vector<RoutinePart> parts;
  RoutineReader reader;
  for (const TSourceToken* token : tokens) {
    const TSourceToken* before = reader.First();
    reader.Pass(*token);
    if (reader.First() != before) parts.push_back({token, token, reader.IsInBody(), false});
    parts.back().last = token;
    parts.back().isInBody |= reader.IsInBody();
    parts.back().isWhole = reader.HasEnded();
  }
  for (RoutinePart& part : parts) part.begunBlock = BegunBlock(part);
  return parts;
}

/// Finds the END of each block by the words alone. Where they do not match, the lines tell, too.
class Blocks {
 public:
  explicit Blocks(std::vector<RoutinePart>& parts) : parts_(parts) {
    if (Match()) return;
    byLines_ = true;
    Match();
  }

 private:
  /// False when something is left over.
  bool Match() {
    open_.clear();
    bool matches = true;
    for (RoutinePart& part : parts_) {
      part.hasBegin = part.hasEnd = part.breaksOff = false;
      if (byLines_ && BeginsDeclarations(part)) LeaveRoutinesBeside(part);
      part.outer = open_.empty() ? nullptr : open_.back();
      if (EndsBlock(part.first)) {
        matches &= End(part);
      } else if (IsWord(part.first, u"begin") && !open_.empty() && AwaitsBegin(*open_.back())) {
        open_.back()->hasBegin = part.hasEnd = true;  // that of both
      } else if (!part.begunBlock.empty()) {
        open_.push_back(&part);
      }
    }
    for (RoutinePart* part : open_) part->breaksOff = true;
    return matches && open_.empty();
  }

  /// One that stands no further in than another has it above itself.
  void LeaveRoutinesBeside(const RoutinePart& routine) {
    if (!StartsLine(*routine.first) || !BeginsMember(*routine.first)) return;
    while (open_.size() > 1 && IndentOf(*open_.back()) >= SourceIndentOf(*routine.first)) open_.pop_back();
  }

  static bool AwaitsBegin(const RoutinePart& head) { return BeginsDeclarations(head) && !head.hasBegin; }

  bool End(RoutinePart& end) {
    const auto head = HeadOf(end);
    end.head = head == open_.rend() ? UnitWithoutBegin(end) : *head;
    if (head == open_.rend()) return false;
    const bool isInnermost = head == open_.rbegin();
    (*head)->hasEnd = true;
    open_.erase(std::prev(head.base()), open_.end());
    return isInnermost;
  }

  /// SQL Server: no BEGIN stands behind CREATE PROCEDURE p AS, and so its END is left over. nullptr when the END is
  /// that of another block.
  RoutinePart* UnitWithoutBegin(const RoutinePart& end) {
    RoutinePart& unit = parts_.front();
    const bool isUnit = IsReadAsMssql(end.first->DbVendor()) && IsWord(unit.last, u"as") &&
                        !IsWord(unit.last->NextSolidToken(1), u"begin");
    if (!byLines_ || !isUnit || EndedBlock(*end.first) != u"begin") return nullptr;
    unit.begunBlock = u"begin";
    unit.hasEnd = unit.lacksBegin = true;
    return &unit;
  }

  std::vector<RoutinePart*>::reverse_iterator HeadOf(const RoutinePart& end) {
    const auto isOfBlock = [&](const RoutinePart* head) { return head->begunBlock == EndedBlock(*end.first); };
    const auto isAligned = [&](const RoutinePart* head) { return IndentOf(*head) == SourceIndentOf(*end.first); };
    const auto nearest = std::find_if(open_.rbegin(), open_.rend(), isOfBlock);
    if (!byLines_ || !StartsLine(*end.first)) return nearest;
    auto head = std::find_if(nearest, open_.rend(), [&](auto* part) { return isOfBlock(part) && isAligned(part); });
    const bool mayLackWord = EndedBlock(*end.first) == u"begin";  // END, and IF is to come
    if (head == open_.rend() && mayLackWord) head = std::find_if(open_.rbegin(), open_.rend(), isAligned);
    return head == open_.rend() ? nearest : head;
  }

  std::vector<RoutinePart>& parts_;
  std::vector<RoutinePart*> open_;
  bool byLines_ = false;
};

}  // namespace

bool RoutinePart::NeedsBegin() const {
  return BeginsDeclarations(*this) && !hasBegin && !IsWord(KindOfObject(*first), u"package", u"type");
}

std::u16string_view EndedBlock(const TSourceToken& end) {
  const std::u16string_view block =
      IsReadAsMssql(end.DbVendor())  // where the next statement may follow
          ? WordAmong({u"catch", u"try"}, end.NextSolidToken(1))
          : WordAmong({u"case", u"for", u"if", u"loop", u"repeat", u"while"}, end.NextSolidToken(1));
  return block.empty() ? u"begin" : block;
}

bool BeginsDeclarations(const RoutinePart& part) {
  return part.isWhole && part.last->DbVendor() == DbVOracle && IsWord(part.last, u"as", u"declare", u"is") &&
         !IsWord(part.last->NextSolidToken(1), u"external", u"language");
}

int IndentOf(const RoutinePart& head) {
  return SourceIndentOf(IsWord(head.last, u"begin", u"catch", u"try") ? *head.last : *head.first);
}

std::vector<RoutinePart> ReadRoutine(TokenSpan tokens) {
  std::vector<RoutinePart> parts = CutIntoParts(tokens);
  const Blocks blocks(parts);
  return parts;
}

}  // namespace vorantis

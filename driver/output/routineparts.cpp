#include "driver/output/routineparts.h"

#include <algorithm>
#include <map>

#include "core/layout.h"
#include "driver/lzdbcmds.h"
#include "driver/output/routinereader.h"

namespace vorantis {

int IndentOf(const RoutinePart& head) {
  return SourceIndentOf(IsWord(head.end, u"begin", u"catch", u"try") ? *head.end : *head.first);
}

bool CreatesType(const TSourceToken& create) {
  return !IsWord(&create, u"declare") && IsWord(KindOfObject(create), u"type");
}

const TSourceToken* KindOfMember(const TSourceToken* first) {
  while (IsWord(first, u"constructor", u"map", u"member", u"order", u"static")) first = first->NextSolidToken(1);
  return first;
}

bool NeedsAs(const RoutinePart& head) {
  const TSourceToken* kind = IsWord(head.first, u"alter", u"create") ? KindOfObject(*head.first) : head.first;
  if (IsReadAsMssql(head.first->DbVendor()) && IsWord(kind, u"trigger")) return true;
  return IsWord(KindOfMember(kind), u"function", u"proc", u"procedure");
}

namespace {

/// The reader may have begun one more.
RoutineReader CutIntoParts(TokenSpan tokens, std::vector<RoutinePart>& parts) {
  RoutineReader reader;
  for (const TSourceToken* token : tokens) {
    const TSourceToken* open = reader.HasEnded() ? nullptr : reader.First();
    const bool isInBody = reader.IsInBody();
    reader.Pass(*token);
    if (open && reader.First() != open) parts.push_back({open, token, isInBody});
    if (reader.HasEnded()) parts.push_back({reader.First(), token, isInBody});
  }
  return reader;
}

/// The one that the token is; empty for any other.
std::u16string_view WordAmong(std::initializer_list<std::u16string_view> words, const TSourceToken* token) {
  const auto word = std::ranges::find_if(words, [token](std::u16string_view word) { return IsWord(token, word); });
  return word == words.end() ? std::u16string_view() : *word;
}

/// The block that the END ends. In SQL Server the next statement may follow it.
std::u16string_view EndedBlock(const TSourceToken& end) {
  const std::u16string_view block =
      IsReadAsMssql(end.DbVendor())
          ? WordAmong({u"catch", u"try"}, end.NextSolidToken(1))
          : WordAmong({u"case", u"for", u"if", u"loop", u"repeat", u"while"}, end.NextSolidToken(1));
  return block.empty() ? u"begin" : block;
}

/// The block that the part begins.
std::u16string_view BegunBlock(const RoutinePart& part) {
  if (IsWord(part.first, u"elseif", u"elsif", u"end", u"when")) return {};
  if (IsWord(part.first, u"case")) return IsWord(part.end, u"then", u"when") ? u"case" : u"";
  if (IsWord(part.end, u"then")) return u"if";
  if (IsWord(part.end, u"do")) return IsWord(part.first, u"for") ? u"for" : u"while";
  const std::u16string_view meant = MeantBlock(*part.end);
  return meant.empty() ? WordAmong({u"begin", u"catch", u"loop", u"repeat", u"try"}, part.end) : meant;
}

/// CREATE PACKAGE pk, CREATE TYPE BODY t and COMPOUND TRIGGER: an END without a BEGIN ends them.
bool HoldsRoutines(const RoutinePart& head) {
  const TSourceToken* kind = KindOfObject(*head.first);
  return IsWord(kind, u"package") || IsWord(head.end, u"trigger") || (kind && IsWord(kind->NextSolidToken(1), u"body"));
}

/// Does the block go on up to the token? One that lacks its END may as well have ended above a statement that does not
/// stand further in. Those of a body need not do so: then they tell nothing.
bool GoesOnTo(const RoutinePart& head, int end) {
  if (IsWord(head.end->NextSolidToken(-1), u"as")) return true;  // a routine, which goes on up to GO
  const int indent = SourceIndentOf(*head.end);
  bool isIndented = IsReadAsMssql(head.end->DbVendor());
  for (const TSourceToken& token : head.end->OwnerList->Stretch(head.end->PosInList + 1, end - 1)) {
    if (!StartsLine(token) || !TLzSqlCmds::BeginsSql(&token, token.DbVendor())) continue;
    if (SourceIndentOf(token) <= indent) return !isIndented;
    isIndented = true;
  }
  return true;
}

/// How many blocks of each kind lack their END; below 0 how many ENDs lack a block.
using OpenBlocks = std::map<std::u16string_view, int>;

OpenBlocks CountOpen(const std::vector<RoutinePart>& parts) {
  OpenBlocks open;
  if (!parts.empty()) open[u"begin"] += HoldsRoutines(parts.front());
  for (const RoutinePart& part : parts) {
    if (!part.endedBlock.empty()) --open[part.endedBlock];
    if (!part.begunBlock.empty()) ++open[part.begunBlock];
  }
  return open;
}

/// CREATE PACKAGE pk AS, and CREATE PACKAGE BODY AS, where the name is to come
bool LacksBody(const RoutinePart& head) {
  const TSourceToken* kind = KindOfObject(*head.first);
  return IsWord(kind->NextSolidToken(1), u"body") ? kind->NextSolidToken(2) == head.end : IsWord(kind, u"package");
}

void FindBlocks(std::vector<RoutinePart>& parts) {
  for (RoutinePart& part : parts) {
    part.begunBlock = BegunBlock(part);
    if (EndsBlock(part.first)) part.endedBlock = EndedBlock(*part.first);
    const bool isMember = part.begunBlock == u"begin" && HoldsRoutines(parts.front());
    if (isMember && LacksBody(parts.front())) parts.front().missingWord = u"body";
  }
}

/// CREATE PROCEDURE p BEGIN, CREATE PROCEDURE p x int; BEGIN, and those of a package
void FindMissingAs(std::vector<RoutinePart>& parts) {
  const bool isInPackage = !parts.empty() && HoldsRoutines(parts.front());
  if (isInPackage && parts.front().end->IsTerminator()) parts.front().missingWord = u"as";
  const RoutinePart* body = nullptr;  // that of a package stands further out than the routines in it
  for (auto part = parts.rbegin(); part != parts.rend(); ++part) {
    const bool mayHaveBody = isInPackage || &*part == &parts.front();
    const bool hasBody = mayHaveBody && body && IndentOf(*body) >= SourceIndentOf(*part->first);
    const bool lacksAs = IsWord(part->end, u"begin") || (part->end->IsTerminator() && hasBody);
    if (NeedsAs(*part) && lacksAs) part->missingWord = u"as";
    if (part->begunBlock == u"begin") {
      body = &*part;
    } else if (NeedsAs(*part)) {
      body = nullptr;
    }
  }
}

/// IF x > 3; lacks its THEN when an END IF is there for it. Without one it is half a statement.
void FindMissingWord(RoutinePart& head, OpenBlocks& open) {
  if (IsWord(head.end, u"do", u"loop", u"then")) return;
  std::u16string_view block = WordAmong({u"case", u"for", u"if", u"while"}, head.first), word = u"then";
  if (IsWord(head.first, u"for", u"while")) {
    word = head.first->DbVendor() == DbVOracle ? u"loop" : u"do";
    if (word == u"loop") block = word;  // END LOOP ends all of them
  }
  if (open[block] < 0) {
    ++open[block];
    head.begunBlock = block;
    head.missingWord = word;
  } else if (IsWord(head.first, u"elseif", u"elsif", u"when")) {
    head.missingWord = word;
  }
}

/// END FI; NED IF; IF; and END; are meant to end an IF that has no other END.
void FindMeantEnd(RoutinePart& part, std::u16string_view block, OpenBlocks& open) {
  const TSourceToken* last = part.end->NextSolidToken(-1);
  if (block == u"begin" || open[block] <= 0 || last->LineNo > part.first->LineNo) return;
  if (part.endedBlock.empty()) {
    const bool isShort = last == part.first || last->NextSolidToken(-1) == part.first;
    if (!isShort || !IsWord(last, block)) return;
  } else {
    if (open[part.endedBlock] >= 0) return;
    ++open[part.endedBlock];
  }
  --open[block];
  part.endedBlock = part.missingWord = block;
}

/// The BEGIN or the BEGIN TYR of an END TRY that has no other one. A CATCH follows an END TRY.
void FindMeantBegin(RoutinePart& head, std::u16string_view block, OpenBlocks& open) {
  if (head.begunBlock != u"begin" || open[u"begin"] <= 0 || open[block] >= 0) return;
  if (block != u"try" && !IsWord(head.end->NextSolidToken(-1), u"try")) return;
  --open[u"begin"];
  ++open[block];
  head.begunBlock = head.missingWord = block;
}

/// What was the partner of one of them has none any more.
void Pair(RoutinePart& head, RoutinePart& end) {
  for (const RoutinePart* part : {&head, &end}) {
    if (part->partner) part->partner->partner = nullptr;
  }
  head.partner = &end;
  end.partner = &head;
}

/// IF .. ELSIF .. ELSE, CASE .. ELSE, BEGIN .. EXCEPTION WHEN .. WHEN
bool GoesOnWith(const RoutinePart& head, const RoutinePart& part) {
  if (head.begunBlock == u"begin") return IsWord(part.first, head.lastBranch ? u"when" : u"exception");
  if (head.begunBlock == u"case") return IsWord(part.first, u"else", u"when");
  return head.begunBlock == u"if" && IsWord(part.first, u"else", u"elseif", u"elsif");
}

/// Tells which END ends which block, from the first part to the last.
class Partners {
 public:
  Partners(std::vector<RoutinePart>& parts, OpenBlocks& blocks) : parts_(parts), blocks_(blocks) {}

  void Pass(RoutinePart& part) {
    if (!open_.empty()) {
      if (!part.endedBlock.empty()) FindMeantBegin(*open_.back(), part.endedBlock, blocks_);
      FindMeantEnd(part, open_.back()->begunBlock, blocks_);
    }
    part.endedBlock.empty() ? GoOn(part) : End(part);
    if (!part.begunBlock.empty()) open_.push_back(&part);
  }

  void Finish(const TSourceToken& last, bool isWhole) {
    const bool lacksEnd = !parts_.empty() && HoldsRoutines(parts_.front()) && !HasBeenEnded();
    if ((!isWhole || lacksEnd) && (open_.empty() || GoesOnTo(*open_.front(), last.PosInList + 1))) {
      for (RoutinePart* part : open_) part->breaksOff = true;
      if (lacksEnd) parts_.front().breaksOff = open_.empty() || !IsOfPackage(*open_.front());
    } else if (!open_.empty() && lastEnd_ && open_.front()->begunBlock != u"try" && !IsInPackage() &&
               GoesOnTo(*open_.front(), lastEnd_->first->PosInList)) {
      Pair(*open_.front(), *lastEnd_);  // The last END is that of the first block.
    }
  }

 private:
  /// ELSE, WHEN: a branch of the block. Those further in that it leaves have lost their END.
  void GoOn(RoutinePart& part) {
    constexpr size_t kMostLeft = 8;  // else many that lack their END cost each ELSE below them time
    const auto isBranch = [&](const RoutinePart* head) {
      if (!GoesOnWith(*head, part)) return false;
      return blocks_[head->begunBlock] <= 0 || SourceIndentOf(*part.first) >= IndentOf(*head);
    };
    const auto end = open_.rbegin() + std::min(open_.size(), kMostLeft),
               head = std::find_if(open_.rbegin(), end, isBranch);
    if (head == end) return;
    RoutinePart*& last = (*head)->lastBranch;
    if (last && IsWord(last->first, u"else")) last->isBranch = false;  // which would be the last one
    last = &part;
    part.isBranch = true;
    open_.erase(head.base(), open_.end());
  }

  void End(RoutinePart& end) {
    int& lackEnd = blocks_[end.endedBlock];
    const auto head = FindHead(end, lackEnd > 0);
    if (lackEnd < 0 && head != open_.rend() && IndentOf(**head) < SourceIndentOf(*end.first)) {
      ++lackEnd;  // its own block, which stood further in, is missing
      return;
    }
    const bool isPlain = end.endedBlock == u"begin";
    if (head != open_.rend()) {
      Pair(**head, end);
      open_.erase(head.base() - 1, open_.end());
    } else if (isPlain && HoldsRoutines(parts_.front())) {
      end.partner = &parts_.front();
    } else if (isPlain && lastEnd_) {  // The BEGIN of an earlier one is missing.
      Pair(*lastEnd_->partner, end);
    }
    if (isPlain && end.partner) lastEnd_ = &end;
  }

  /// The block that the END ends. Where one lacks its own, it is that of a block that stands further in.
  std::vector<RoutinePart*>::reverse_iterator FindHead(const RoutinePart& end, bool isOneMissing) {
    const auto isOfKind = [&](const RoutinePart* head) { return head->begunBlock == end.endedBlock; };
    const auto nearest = std::find_if(open_.rbegin(), open_.rend(), isOfKind);
    const int indent = SourceIndentOf(*end.first);
    if (!isOneMissing || nearest == open_.rend() || IndentOf(**nearest) <= indent) return nearest;
    const auto aligned = std::find_if(
        nearest, open_.rend(), [&](const RoutinePart* head) { return isOfKind(head) && IndentOf(*head) == indent; });
    return aligned == open_.rend() && !IsInPackage() ? nearest : aligned;
  }

  bool HasBeenEnded() const { return lastEnd_ && IsOfPackage(*lastEnd_->partner); }

  /// Below its routines a package may have a block of its own, whose END is that of both.
  bool IsOfPackage(const RoutinePart& begin) const {
    if (&begin == &parts_.front()) return true;  // CREATE PACKAGE BODY k BEGIN
    const RoutinePart* above = &begin - 1;
    while (above > &parts_.front() && above->begunBlock.empty() && above->endedBlock.empty() && !NeedsAs(*above)) {
      --above;
    }
    return !IsWord(above->end, u"as", u"is") || above == &parts_.front();
  }

  /// The first open block is the body of a member.
  bool IsInPackage() const { return open_.front()->begunBlock == u"begin" && HoldsRoutines(parts_.front()); }

  std::vector<RoutinePart>& parts_;
  OpenBlocks& blocks_;
  std::vector<RoutinePart*> open_;
  RoutinePart* lastEnd_ = nullptr;  // without a word behind it
};

}  // namespace

bool IsHandler(const RoutinePart& part) {
  if (part.first->DbVendor() != DbVOracle || !IsWord(part.end, u"then")) return false;
  const bool isBehindWord = IsWord(part.first->NextSolidToken(1), u"when") && !IsWord(part.first, u"case");
  return isBehindWord || (IsWord(part.first->NextSolidToken(-1), u"exception") && !IsWord(part.first, u"if"));
}

Routine ReadRoutine(TokenSpan tokens) {
  Routine routine;
  std::vector<RoutinePart>& parts = routine.parts;
  const RoutineReader reader = CutIntoParts(tokens, parts);
  if (!reader.HasEnded() && EndsBlock(reader.First())) {  // which may lack its ";"
    parts.push_back({reader.First(), tokens.Last, true});
  } else if (!reader.HasEnded() && (reader.IsInCase() || !IsWord(tokens.Last, u"else"))) {  // of SQL Server's IF
    routine.rest = reader.First();
  }
  FindBlocks(parts);
  if (IsReadAsMssql(tokens.First->DbVendor()) || tokens.First->DbVendor() == DbVOracle) FindMissingAs(parts);
  OpenBlocks open = CountOpen(parts);
  for (RoutinePart& part : parts) FindMissingWord(part, open);
  routine.lacksBegin = open[u"begin"] < 0 || open[u"try"] < 0;
  const bool isWhole = EndsBlock(reader.First()) && parts.back().endedBlock == u"begin";
  Partners partners(parts, open);
  for (RoutinePart& part : parts) partners.Pass(part);
  partners.Finish(*tokens.Last, isWhole);
  return routine;
}

}  // namespace vorantis

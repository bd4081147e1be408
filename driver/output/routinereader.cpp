#include "driver/output/routinereader.h"

#include <algorithm>
#include <utility>

#include "core/layout.h"

namespace vorantis {

const TSourceToken* KindOfObject(const TSourceToken& create) {
  const TSourceToken* kind = create.NextSolidToken(1);
  while (IsWord(kind, u"or", u"alter", u"replace", u"no", u"force", u"noforce", u"editionable", u"noneditionable",
                u"global", u"temporary", u"definer") ||
         IsSign(kind, u"=@") || (kind && IsSign(kind->NextSolidToken(-1), u"=@"))) {
    kind = kind->NextSolidToken(1);
  }
  return kind;
}

bool CreatesUnit(const TSourceToken& create) {
  return IsWord(KindOfObject(create), u"function", u"package", u"proc", u"procedure", u"trigger", u"type");
}

// --- Reading ---------------------------------------------------------------------------------------------------------

void RoutineReader::Pass(const TSourceToken& token) {
  if (hasEnded_ || StartsPart(token)) {
    first_ = &token;
    namesUnit_ = false;
    openCases_ = 0;
  }
  if (openCases_ && IsWord(&token, u"end")) --openCases_;
  if (IsWord(&token, u"case") && &token != first_ && !IsWord(token.NextSolidToken(-1), u"end")) ++openCases_;
  namesUnit_ |= IsWord(&token, u"after", u"before", u"function", u"package", u"proc", u"procedure", u"trigger") ||
                (IsReadAsMssql(token.DbVendor()) && IsWord(&token, u"view"));
  const bool endsHead = EndsHead(token);  // declarations follow
  isInBody_ = (isInBody_ || IsWord(&token, u"begin")) && !endsHead;
  hasEnded_ = endsHead || EndsPart(token);
}

/// What stands before it may lack its ";".
bool RoutineReader::StartsPart(const TSourceToken& token) const {
  if (openCases_) return false;
  if (IsWord(&token, u"else", u"end")) return true;
  return isInBody_ && (IsWord(&token, u"exception") || (IsWord(&token, u"when") && StartsBranch(token)));
}

/// Of CASE or EXCEPTION, unlike WHEN MATCHED, EXIT WHEN x > 3 and EXIT scan WHEN x > 3
bool RoutineReader::StartsBranch(const TSourceToken& when) const {
  const TSourceToken* before = when.NextSolidToken(-1);
  return !IsWord(first_, u"merge") && !IsWord(before, u"continue", u"exit") &&
         !IsWord(before->NextSolidToken(-1), u"continue", u"exit");
}

/// CREATE PROCEDURE p IS, unlike WITH EXECUTE AS OWNER and REFERENCING NEW AS n. In DB2 and MySQL it ends with BEGIN.
bool RoutineReader::EndsHead(const TSourceToken& token) const {
  if (token.DbVendor() == DbVDB2 || token.DbVendor() == DbVMysql) return false;
  return (IsWord(&token, u"declare") && !IsReadAsMssql(token.DbVendor())) ||
         (namesUnit_ && IsWord(&token, u"as", u"is") && !IsWord(token.NextSolidToken(-1), u"execute", u"new", u"old"));
}

bool RoutineReader::EndsPart(const TSourceToken& token) const {
  if (token.IsTerminator()) return true;
  if (IsWord(&token, u"begin")) {
    return !IsWord(token.NextSolidToken(1), u"conversation", u"dialog", u"distributed", u"tran", u"transaction");
  }
  if (openCases_ || IsWord(first_, u"end", u"merge")) return false;  // END LOOP scan; WHEN MATCHED THEN UPDATE
  if (first_ == &token) return IsWord(&token, u"atomic", u"else", u"exception", u"loop", u"repeat");
  return IsWord(&token, u"do", u"loop", u"then");
}

// --- Parts -----------------------------------------------------------------------------------------------------------

namespace {

/// The IF of END IF; nullptr for that of a block.
const TSourceToken* KindOfEnd(const TSourceToken& end) {
  const TSourceToken* kind = IsReadAsMssql(end.DbVendor()) ? nullptr : end.NextSolidToken(1);
  return IsWord(kind, u"case", u"for", u"if", u"loop", u"repeat", u"while") ? kind : nullptr;
}

/// What the head of a block ends with that an END of this kind closes.
std::u16string_view EndOfHead(const TSourceToken* kind) {
  if (!kind) return u"begin";
  if (IsWord(kind, u"for", u"while")) return u"do";
  return IsWord(kind, u"if") ? u"then" : IsWord(kind, u"case") ? u"when" : kind->GetText();
}

/// CREATE PACKAGE pk and CREATE TYPE BODY t: an END without a BEGIN ends them.
bool HoldsRoutines(const RoutinePart& head) {
  const TSourceToken* kind = KindOfObject(*head.first);
  return IsWord(kind, u"package") || (kind && IsWord(kind->NextSolidToken(1), u"body"));
}

/// Does the routine, or the script, break off in these blocks? Then somebody is writing the last of them. One whose
/// statements do not stand further in may as well lack its END.
bool IsBeingWritten(const std::vector<RoutinePart*>& open) {
  constexpr size_t kMost = 50;
  if (open.empty() || open.size() > kMost) return open.empty();
  const TSourceToken& begin = *open.front()->end;
  const TSourceToken* next = begin.NextSolidToken(1);
  return !open.front()->MayLackEnd() || (next && SourceIndentOf(*next) > SourceIndentOf(begin));
}

void FindPartners(std::vector<RoutinePart>& parts, bool isWhole) {
  std::vector<RoutinePart*> open;
  RoutinePart *lastClosed = nullptr, *lastEnd = nullptr;  // by an END alone, and this
  for (RoutinePart& part : parts) {
    if (IsWord(part.first, u"end")) {
      const TSourceToken* kind = KindOfEnd(*part.first);
      const auto opener = std::find_if(open.rbegin(), open.rend(),
                                       [&](const RoutinePart* other) { return IsWord(other->end, EndOfHead(kind)); });
      if (opener != open.rend()) {
        part.partner = (*opener)->first;
        (*opener)->partner = part.first;
        if (!kind) {
          lastClosed = *opener;
          lastEnd = &part;
        }
        open.erase(opener.base() - 1, open.end());
      } else if (!kind && lastEnd && !HoldsRoutines(parts.front())) {  // The BEGIN of an earlier one is missing.
        std::swap(part.partner, lastEnd->partner);
        lastClosed->partner = part.first;
        lastEnd = &part;
      } else if (!kind) {
        part.partner = parts.front().first;
      }
    } else if (IsWord(part.first, u"else", u"elseif", u"elsif") && !open.empty()) {
      open.back()->partner = part.first;  // nobody has only begun it
    }
    if (part.Opens()) open.push_back(&part);
  }
  if (!isWhole && IsBeingWritten(open)) {
    for (RoutinePart* part : open) part->isUnfinished = true;
    if (!parts.empty()) parts.front().isUnfinished |= HoldsRoutines(parts.front());
  } else if (!open.empty() && lastClosed) {
    // The last END is that of the first block, and not of the one for which it has been taken.
    std::swap(open.front()->partner, lastClosed->partner);
  }
}

}  // namespace

bool RoutinePart::Opens() const {
  if (IsWord(end, u"begin")) return true;   // that of END TRY BEGIN CATCH, too
  if (IsWord(first, u"end")) return false;  // END LOOP
  return IsWord(end, u"do", u"loop", u"repeat") || (IsWord(first, u"case") && IsWord(end, u"when")) ||
         (IsWord(end, u"then") && !IsWord(first, u"elseif", u"elsif", u"when"));
}

bool RoutinePart::IsHalf() const {
  if (partner || isUnfinished) return false;
  return Opens() ? MayLackEnd() : IsWord(first, u"end");
}

bool RoutinePart::MayLackEnd() const {
  if (IsWord(end->NextSolidToken(1), u"catch", u"try")) return false;
  return isInBody || (IsReadAsMssql(end->DbVendor()) && !IsWord(end->NextSolidToken(-1), u"as"));
}

std::vector<RoutinePart> PartsOf(TokenSpan routine) {
  std::vector<RoutinePart> parts;
  RoutineReader reader;
  for (const TSourceToken* at : routine) {
    const TSourceToken& token = *at;
    const TSourceToken* open = reader.HasEnded() ? nullptr : reader.First();
    const bool isInBody = reader.IsInBody();
    reader.Pass(token);
    if (open && reader.First() != open) parts.push_back({open, &token, isInBody});
    if (reader.HasEnded()) parts.push_back({reader.First(), &token, isInBody});
  }
  // An END may stand without its ";", of anything else nobody knows the end.
  const bool hasEnd = IsWord(reader.First(), u"end");
  if (!reader.HasEnded() && hasEnd) parts.push_back({reader.First(), routine.Last, true});
  FindPartners(parts, hasEnd && !KindOfEnd(*reader.First()));
  return parts;
}

}  // namespace vorantis

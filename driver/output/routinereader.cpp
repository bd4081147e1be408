#include "driver/output/routinereader.h"

#include <algorithm>
#include <map>
#include <utility>

#include "core/layout.h"
#include "core/tokentext.h"
#include "driver/lzdbcmds.h"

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
  if (IsWord(&token, u"end") || (IsWord(&token, u"else") && !IsReadAsMssql(token.DbVendor()))) return true;
  return isInBody_ && (IsWord(&token, u"exception") || (IsWord(&token, u"when") && StartsBranch(token)));
}

/// Of CASE or EXCEPTION, unlike WHEN MATCHED and EXIT scan WHEN x > 3
bool RoutineReader::StartsBranch(const TSourceToken& when) const {
  return IsWord(first_, u"case") || (StartsLine(when) && !IsWord(first_, u"continue", u"exit", u"merge"));
}

/// CREATE PROCEDURE p IS, unlike WITH EXECUTE AS OWNER and REFERENCING NEW AS n. In DB2 and MySQL it ends with BEGIN.
bool RoutineReader::EndsHead(const TSourceToken& token) const {
  if (token.DbVendor() == DbVDB2 || token.DbVendor() == DbVMysql) return false;
  return (IsWord(&token, u"declare") && !IsReadAsMssql(token.DbVendor())) ||
         (namesUnit_ && IsWord(&token, u"as", u"is") && !IsWord(token.NextSolidToken(-1), u"execute", u"new", u"old"));
}

/// scan: or <<scan>>
bool RoutineReader::EndsLabel(const TSourceToken& token) const {
  return IsLabel(token) || (IsWord(&token, u">>") && IsWord(first_, u"<<") && first_ == token.NextSolidToken(-2));
}

bool RoutineReader::EndsPart(const TSourceToken& token) const {
  if (token.IsTerminator()) return true;
  if (EndsLabel(token)) {
    const TSourceToken* next = token.NextSolidToken(1);
    return !IsWord(next, u"<<") && !(next && StartsPart(*next));  // <<done>> END lacks a statement
  }
  if (IsWord(&token, u"begin")) {
    return !IsWord(token.NextSolidToken(1), u"conversation", u"dialog", u"distributed", u"tran", u"transaction");
  }
  if (openCases_ || IsWord(first_, u"end", u"merge")) return false;  // END LOOP scan; WHEN MATCHED THEN UPDATE
  const bool isEnd = IsSign(token.NextSolidToken(1), u";");          // LOOP; and NED LOOP; have lost one
  if (isEnd && (first_ == &token || first_ == token.NextSolidToken(-1))) return false;
  if (first_ == &token) return IsWord(&token, u"atomic", u"else", u"exception", u"loop", u"repeat");
  return !IsReadAsMssql(token.DbVendor()) && IsWord(&token, u"do", u"loop", u"then");
}

// --- Parts -----------------------------------------------------------------------------------------------------------

namespace {

/// The block that the END closes.
std::u16string_view KindOfEnd(const TSourceToken& end) {
  const TSourceToken* kind = IsReadAsMssql(end.DbVendor()) ? nullptr : end.NextSolidToken(1);
  if (!kind || StartsLine(*kind)) return u"begin";  // END, and in the next line another IF
  for (const std::u16string_view word : {u"case", u"for", u"if", u"loop", u"repeat", u"while"}) {
    if (IsWord(kind, word)) return word;
  }
  return u"begin";
}

/// The block that begins with such a head; empty for any other part.
std::u16string_view KindOfHead(const RoutinePart& head) {
  if (IsWord(head.end, u"begin")) return u"begin";  // that of END TRY BEGIN CATCH, too
  if (IsWord(head.first, u"elseif", u"elsif", u"when")) return {};
  if (IsWord(head.end, u"then")) return IsWord(head.first, u"case") ? u"case" : u"if";
  if (IsWord(head.end, u"when")) return IsWord(head.first, u"case") ? u"case" : u"";
  if (IsWord(head.end, u"do")) return IsWord(head.first, u"for") ? u"for" : u"while";
  return IsWord(head.end, u"loop") ? u"loop" : IsWord(head.end, u"repeat") ? u"repeat" : u"";
}

/// CREATE PACKAGE pk and CREATE TYPE BODY t: an END without a BEGIN ends them.
bool HoldsRoutines(const RoutinePart& head) {
  const TSourceToken* kind = KindOfObject(*head.first);
  return IsWord(kind, u"package") || (kind && IsWord(kind->NextSolidToken(1), u"body"));
}

/// Does the routine, or the script, break off in these blocks? Then somebody is writing the last of them. One that
/// lacks its END may as well have ended above a line that does not stand further in.
bool IsBeingWritten(const std::vector<RoutinePart*>& open, const TSourceToken& last) {
  constexpr size_t kMost = 50;
  if (open.empty() || open.size() > kMost) return open.empty();
  if (!open.front()->MayLackEnd()) return true;
  const TSourceToken& begin = *open.front()->end;
  const int indent = SourceIndentOf(begin);
  for (const TSourceToken& token : begin.OwnerList->Stretch(begin.PosInList + 1, last.PosInList)) {
    if (token.IsSolid() && StartsLine(token) && SourceIndentOf(token) <= indent) return false;
  }
  return true;
}

/// How many blocks of each kind lack their END; below 0 how many ENDs lack a block.
using OpenBlocks = std::map<std::u16string_view, int>;

OpenBlocks CountOpen(const std::vector<RoutinePart>& parts) {
  OpenBlocks open;
  if (!parts.empty()) open[u"begin"] += HoldsRoutines(parts.front());
  for (const RoutinePart& part : parts) {
    if (!part.closes.empty()) --open[part.closes];
    if (!part.opens.empty()) ++open[part.opens];
  }
  return open;
}

/// IF x > 3; lacks its THEN when an END IF is there for it. Without one it is half a statement.
void FindLostWord(RoutinePart& head, OpenBlocks& open) {
  const TDbVendor vendor = head.first->DbVendor();
  const bool hasCondition = head.first->NextSolidToken(1) != head.end;
  if (!head.isInBody || !hasCondition || IsReadAsMssql(vendor) || IsWord(head.end, u"do", u"loop", u"then")) return;
  const bool isFor = IsWord(head.first, u"for"), isLoop = isFor || IsWord(head.first, u"while");
  if (isLoop || IsWord(head.first, u"if")) {
    const bool isOracle = vendor == DbVOracle;
    const std::u16string_view kind = !isLoop ? u"if" : isOracle ? u"loop" : isFor ? u"for" : u"while";
    if (open[kind] >= 0) return;
    ++open[kind];
    head.opens = kind;
    head.lacks = !isLoop ? u"then" : isOracle ? u"loop" : u"do";
  } else if (IsWord(head.first, u"elseif", u"elsif", u"when")) {
    head.lacks = u"then";
  }
}

/// END FI; NED IF; IF; and END; are meant to close an IF that has no other END.
void FindMeantEnd(RoutinePart& part, std::u16string_view block, OpenBlocks& open) {
  const TSourceToken* last = part.end->NextSolidToken(-1);
  if (block == u"begin" || open[block] <= 0 || last->LineNo > part.first->LineNo) return;
  if (part.closes.empty()) {
    const bool isShort = last == part.first || last->NextSolidToken(-1) == part.first;
    if (!isShort || !IsWord(last, block) || !part.end->IsTerminator()) return;
  } else {
    if (open[part.closes] >= 0) return;
    ++open[part.closes];
  }
  --open[block];
  part.closes = part.lacks = block;
}

/// In SQL Server an END needs no ";": END ELSE, END SELECT a
bool GoesOnBehind(const TSourceToken& end, const TSourceToken& last) {
  const TSourceToken* next = &end == &last ? nullptr : end.NextSolidToken(1);
  return next && (IsWord(next, u"else") || TLzSqlCmds::BeginsSql(next, next->DbVendor()));
}

void FindPartners(std::vector<RoutinePart>& parts, OpenBlocks& blocks, const TSourceToken& last, bool isWhole) {
  std::vector<RoutinePart*> open;
  RoutinePart *lastClosed = nullptr, *lastEnd = nullptr;  // by an END alone, and this
  for (RoutinePart& part : parts) {
    if (!open.empty()) FindMeantEnd(part, open.back()->opens, blocks);
    const bool isPlainEnd = part.closes == u"begin";
    if (!part.closes.empty()) {
      const auto opener = std::find_if(open.rbegin(), open.rend(),
                                       [&](const RoutinePart* other) { return other->opens == part.closes; });
      if (opener != open.rend()) {
        part.partner = (*opener)->first;
        (*opener)->partner = part.first;
        if (isPlainEnd) {
          lastClosed = *opener;
          lastEnd = &part;
        }
        open.erase(opener.base() - 1, open.end());
      } else if (isPlainEnd && lastEnd && !HoldsRoutines(parts.front())) {  // The BEGIN of an earlier one is missing.
        std::swap(part.partner, lastEnd->partner);
        lastClosed->partner = part.first;
        lastEnd = &part;
      } else if (isPlainEnd) {
        part.partner = parts.front().first;
      }
    } else if (IsWord(part.first, u"else", u"elseif", u"elsif") && !open.empty()) {
      open.back()->partner = part.first;  // nobody has only begun it
    }
    if (!part.opens.empty()) open.push_back(&part);
  }
  if (!isWhole && IsBeingWritten(open, last)) {
    for (RoutinePart* part : open) part->isUnfinished = true;
    if (!parts.empty()) parts.front().isUnfinished |= HoldsRoutines(parts.front());
  } else if (!open.empty() && lastClosed) {
    // The last END is that of the first block, and not of the one for which it has been taken.
    std::swap(open.front()->partner, lastClosed->partner);
  }
}

}  // namespace

bool RoutinePart::IsHalf() const {
  if (partner || isUnfinished) return false;
  return opens.empty() ? !closes.empty() : MayLackEnd();
}

bool RoutinePart::MayLackEnd() const {
  if (IsWord(end->NextSolidToken(1), u"catch", u"try")) return false;
  return isInBody || (IsReadAsMssql(end->DbVendor()) && !IsWord(end->NextSolidToken(-1), u"as"));
}

bool LackBegin(const std::vector<RoutinePart>& parts) { return CountOpen(parts)[u"begin"] < 0; }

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
  for (RoutinePart& part : parts) {
    part.opens = KindOfHead(part);
    if (IsWord(part.first, u"end")) part.closes = KindOfEnd(*part.first);
  }
  OpenBlocks open = CountOpen(parts);
  for (RoutinePart& part : parts) FindLostWord(part, open);
  const bool isLast = hasEnd && !GoesOnBehind(*reader.First(), *routine.Last);
  FindPartners(parts, open, *routine.Last, isLast && parts.back().closes == u"begin");
  return parts;
}

}  // namespace vorantis

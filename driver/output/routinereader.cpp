#include "driver/output/routinereader.h"

#include <algorithm>
#include <utility>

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
  if (IsWord(&token, u"case") && &token != first_) ++openCases_;
  namesUnit_ |= IsWord(&token, u"after", u"before", u"function", u"package", u"proc", u"procedure", u"trigger") ||
                (IsReadAsMssql(token.DbVendor()) && IsWord(&token, u"view"));
  isInBody_ |= IsWord(&token, u"begin");
  hasEnded_ = EndsHead(token) || EndsPart(token);
}

/// What stands before it may lack its ";".
bool RoutineReader::StartsPart(const TSourceToken& token) const {
  return !openCases_ && (IsWord(&token, u"else", u"end") || (IsWord(&token, u"when") && IsWord(first_, u"case")));
}

/// CREATE PROCEDURE p IS, unlike WITH EXECUTE AS OWNER and REFERENCING NEW AS n. In DB2 and MySQL it ends with BEGIN.
bool RoutineReader::EndsHead(const TSourceToken& token) const {
  if (token.DbVendor() == DbVDB2 || token.DbVendor() == DbVMysql) return false;
  return IsWord(&token, u"declare") ||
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

void FindPartners(std::vector<RoutinePart>& parts) {
  std::vector<RoutinePart*> open;
  RoutinePart* lastClosed = nullptr;  // by an END alone
  for (RoutinePart& part : parts) {
    if (IsWord(part.first, u"end")) {
      const TSourceToken* kind = KindOfEnd(*part.first);
      const auto opener = std::find_if(open.rbegin(), open.rend(),
                                       [&](const RoutinePart* other) { return IsWord(other->end, EndOfHead(kind)); });
      if (opener != open.rend()) {
        part.partner = (*opener)->first;
        (*opener)->partner = part.first;
        if (!kind) lastClosed = *opener;
        open.erase(opener.base() - 1, open.end());
      }
    } else if (IsWord(part.first, u"else", u"elseif", u"elsif") && !open.empty()) {
      open.back()->partner = part.first;  // nobody has only begun it
    }
    if (part.Opens()) open.push_back(&part);
  }
  // The last END is that of the first block, and not of the one for which it has been taken.
  if (!open.empty() && lastClosed) std::swap(open.front()->partner, lastClosed->partner);
}

}  // namespace

bool RoutinePart::Opens() const {
  return IsWord(end, u"begin", u"do", u"loop", u"repeat") || (IsWord(end, u"when") && end != first) ||
         (IsWord(end, u"then") && !IsWord(first, u"elseif", u"elsif", u"when"));
}

bool RoutinePart::IsHalf() const {
  if (partner) return false;
  if (!Opens()) return IsWord(first, u"end") && KindOfEnd(*first);
  // Neither a TRY, which needs its CATCH, nor the whole routine
  const bool isInside = isInBody || (IsReadAsMssql(end->DbVendor()) && !IsWord(end->NextSolidToken(-1), u"as"));
  return isInside && !IsWord(end->NextSolidToken(1), u"catch", u"try");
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
  if (!reader.HasEnded() && IsWord(reader.First(), u"end")) parts.push_back({reader.First(), routine.Last, true});
  FindPartners(parts);
  return parts;
}

}  // namespace vorantis

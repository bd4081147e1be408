#include "driver/sections.h"

#include <algorithm>

#include "core/text.h"
#include "driver/dialect.h"
#include "driver/scriptformatter.h"

namespace vorantis {
namespace {

/// The line breaks of a text, as the scanner counts them: CR LF is one. Without branches many characters are looked at
/// together, as long as the count is no wider than they are.
int CountLines(std::u16string_view text) {
  int lines = 0;
  for (size_t from = 0; from < text.size(); from += INT16_MAX) {
    const std::u16string_view part = text.substr(from, INT16_MAX);
    const char16_t *const begin = part.data(), *const end = begin + part.size();
    uint16_t found = 0;
    for (const char16_t* at = begin; at != end; ++at) found += uint16_t{*at == u'\n'} + uint16_t{*at == u'\r'};
    for (const char16_t* at = begin + 1; at < end; ++at) found -= uint16_t{at[-1] == u'\r'} & uint16_t{*at == u'\n'};
    lines += found - (from && begin[-1] == u'\r' && *begin == u'\n');
  }
  return lines;
}

int ThreadsOfMachine() { return std::max(1, static_cast<int>(std::thread::hardware_concurrency())); }

/// More sections than threads, so that nobody waits long for the last one.
int SectionsFor(size_t length, size_t sectionLength) {
  constexpr int kForEachThread = 8;
  return static_cast<int>(std::min<size_t>(length / sectionLength, ThreadsOfMachine() * kForEachThread));
}

}  // namespace

bool ScriptSections::Suit(const TCustomVorantisParser& script) {
  return script.dialect_->FindCut && script.SectionLength && script.text_->size() / 2 >= script.SectionLength &&
         !script.OnTokenlizerToken && !script.OnGetRawSqlStatement && script.HasDefaultEvents();
}

ScriptSections::ScriptSections(TCustomVorantisParser& script)
    : script_(script),
      text_(*script.text_),
      sections_(Cut(script)),
      team_(std::min(ThreadsOfMachine(), static_cast<int>(sections_.size()))) {}

bool ScriptSections::Read(const Work& work) {
  script_.ownParsers_.resize(team_.Members());  // each thread makes its own
  do {
    std::vector<Section*> unread;
    for (Section& section : sections_) {
      if (!section.reader) unread.push_back(&section);
    }
    team_.Run(static_cast<int>(unread.size()), [&](int job, int member) {
      ReadSection(*unread[job], script_.OwnParser(member), work);
    });
  } while (Extend());
  Join();
  return sections_.back().reading.end != Reading::kFailed;
}

/// Into stretches of about the same length. Where the script has batches, they stay whole.
std::vector<ScriptSections::Section> ScriptSections::Cut(const TCustomVorantisParser& script) {
  const std::u16string_view text = *script.text_;
  const size_t length = text.size() / SectionsFor(text.size(), script.SectionLength);
  const auto findCut = script.dialect_->FindCut;
  constexpr size_t kFarEnough = 4096;  // for a statement to end
  const size_t reach = findCut(text, 0, length).StartsBatch ? length : std::min(length, kFarEnough);

  std::vector<Section> sections(1);
  sections[0].stretch.text = text;
  for (size_t from = length; from + length <= text.size(); from += length) {
    const TScriptCut cut = findCut(text, from, from + reach);
    if (cut.At == text.npos) continue;
    Stretch& before = sections.back().stretch;
    const std::u16string_view rest = text.substr(cut.At);
    before.text.remove_suffix(rest.size());
    const int line = before.line + CountLines(before.text);
    sections.emplace_back().stretch = {rest, line, cut.StartsBatch};
  }
  return sections;
}

void ScriptSections::ReadSection(Section& section, TLzCustomParser& parser, const Work& work) {
  section.reader = std::make_unique<TCustomVorantisParser>(script_.DbVendor);
  TCustomVorantisParser& reader = *section.reader;
  reader.StatementDelimiter = script_.StatementDelimiter;
  reader.events_ = script_.events_;
  reader.text_ = script_.text_;
  reader.SetParser(&parser);
  reader.SyntaxErrors.Limit = section.stretch.text.size();  // the script's own holds in the end
  constexpr size_t kLong = 16 * 1024;  // fills a large block
  if (section.stretch.text.size() > kLong && parser.SpareMemory.IsEmpty()) parser.SpareMemory.Provide();
  reader.SourceTokenList.TakeRest(parser.SpareMemory);
  section.reading = reader.ReadStretch(section.stretch);
  reader.SourceTokenList.LeaveRest(parser.SpareMemory);
  const bool isLast = &section == &sections_.back();
  if (section.reading.end < (isLast ? Reading::kOpen : Reading::kWhole)) return;

  struct OwnRuleLog {  // the other one is the thread's
    explicit OwnRuleLog(std::vector<TRuleLogEntry>& own) : own(own) { own.swap(TLzFmtOpt::RuleLog); }
    ~OwnRuleLog() { own.swap(TLzFmtOpt::RuleLog); }
    std::vector<TRuleLogEntry>& own;
  } log(section.ruleLog);
  work(reader);
}

/// Adds to each section that does not end where a statement ends what follows it, more each time. False when none does.
bool ScriptSections::Extend() {
  bool anyOpen = false;
  for (size_t i = 0; i + 1 < sections_.size(); ++i) {
    Section& section = sections_[i];
    if (section.reading.end == Reading::kWhole) continue;
    const auto next = sections_.begin() + i + 1;
    const auto end = next + std::min<ptrdiff_t>(section.successors, sections_.end() - next);
    const std::u16string_view last = std::prev(end)->stretch.text;
    std::u16string_view& text = section.stretch.text;
    text = {text.data(), static_cast<size_t>(last.data() + last.size() - text.data())};
    sections_.erase(next, end);
    section.successors *= 8;  // or a script that cannot be cut would be read again and again
    section.reader.reset();
    anyOpen = true;
  }
  return anyOpen;
}

void ScriptSections::Join() {
  int count = 0;
  for (Section& section : sections_) {
    section.firstToken = count;
    count += section.reader->SourceTokenList.Count();
  }
  TSourceTokenList& tokens = script_.SourceTokenList;
  tokens.SetScript(text_.data() + text_.starts_with(u'\uFEFF'), script_.DbVendor);
  team_.Run(static_cast<int>(sections_.size()), [&](int i, int) {
    TCustomVorantisParser& reader = *sections_[i].reader;
    reader.SourceTokenList.PrepareJoin(tokens, sections_[i].firstToken);
    for (const auto& statement : reader.SqlStatements) {
      if (!statement) continue;
      TSourceTokenList& own = statement->SourceTokens;
      own.SetRange(tokens, sections_[i].firstToken + own.RangeFirst(), own.Count());
    }
  });

  JoinErrors();
  for (Section& section : sections_) {
    TCustomVorantisParser& reader = *section.reader;
    reader.SourceTokenList.JoinTo(tokens);
    std::ranges::move(reader.SqlStatements, std::back_inserter(script_.SqlStatements));
    std::ranges::move(section.ruleLog, std::back_inserter(TLzFmtOpt::RuleLog));
    if (reader.output_) JoinOutput(section);
  }
  script_.unread_ = sections_.back().reader->unread_;
}

/// Those of the scanner, of the splitter and of the statements, in this order over the whole script.
void ScriptSections::JoinErrors() {
  for (int stage = 0; stage < 3; ++stage) {
    for (const Section& section : sections_) {
      const TSyntaxErrorArray& errors = section.reader->SyntaxErrors;
      const size_t ends[] = {0, section.reading.scannerErrors, section.reading.errors, errors.size()};
      for (size_t i = ends[stage]; i < ends[stage + 1]; ++i) script_.SyntaxErrors.Add(errors[i]);
    }
  }
}

void ScriptSections::JoinOutput(Section& section) {
  if (script_.output_) {
    AppendSection(*script_.output_, *section.reader->output_, *script_.SourceTokenList[section.firstToken]);
  } else {
    script_.output_ = std::move(section.reader->output_);
  }
}

}  // namespace vorantis

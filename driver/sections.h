// Long scripts are read in sections, side by side.
#pragma once

#include <vector>

#include "core/lzfmtopt.h"
#include "core/team.h"
#include "driver/vorantisparser.h"

namespace vorantis {

/// Reads a script with several readers at once. Each has a section that begins and ends between statements, as far as
/// that can be told before it is read; where it proves wrong, sections are read again as one. In the end the script's
/// component holds the tokens, statements and errors as if it had read them alone.
class ScriptSections {
 public:
  using Work = TCustomVorantisParser::Work;
  using Stretch = TCustomVorantisParser::Stretch;
  using Reading = TCustomVorantisParser::Reading;

  /// Whether the script is long enough, and no handler of the caller wants to see it in its order.
  static bool Suit(const TCustomVorantisParser& script);
  explicit ScriptSections(TCustomVorantisParser& script);
  /// Has the work done by the reader of each section. False when the script could not be read.
  bool Read(const Work& work);

 private:
  struct Section {
    Stretch stretch;
    std::unique_ptr<TCustomVorantisParser> reader;  // nullptr until the section has been read
    Reading reading;
    int successors = 1;  // that are added to it when its last statement goes on
    int firstToken = 0;
    std::vector<TRuleLogEntry> ruleLog;
  };

  static std::vector<Section> Cut(const TCustomVorantisParser& script);
  void ReadSection(Section& section, TLzCustomParser& parser, const Work& work);
  bool Extend();
  void Join();
  void JoinErrors();
  void JoinOutput(Section& section);

  TCustomVorantisParser& script_;
  const std::u16string_view text_;
  std::vector<Section> sections_;
  Team team_;
};

}  // namespace vorantis

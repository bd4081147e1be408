// A script as code of a host language, as RTF, or with no more than its case changed.
#pragma once

#include <string>
#include <string_view>

#include "driver/vorantisparser.h"

namespace vorantis {

/// Works on a parser whose text the caller has set, and leaves the errors there.
class TLzLangConverter {
 public:
  explicit TLzLangConverter(TVorantisParser& parser) : parser_(parser) {}

  /// Code that builds the formatted script in a variable of this name.
  std::u16string ToCsharp(std::u16string_view name) { return parser_.ToCsharp(name); }
  std::u16string ToCsharpSbd(std::u16string_view name) { return parser_.ToCsharpSbd(name); }
  std::u16string ToVb(std::u16string_view name) { return parser_.ToVb(name); }
  std::u16string ToVbSbd(std::u16string_view name) { return parser_.ToVbSbd(name); }
  std::u16string ToJava(std::u16string_view name) { return parser_.ToJava(name); }
  std::u16string ToJavaSbf(std::u16string_view name) { return parser_.ToJavaSbf(name); }
  std::u16string ToVc(std::u16string_view name) { return parser_.ToVc(name); }
  std::u16string ToPascal(std::u16string_view name) { return parser_.ToPascal(name); }
  std::u16string ToPhp(std::u16string_view name) { return parser_.ToPhp(name); }
  /// Embedded SQL needs no variable; these take a name so that all can be called alike.
  std::u16string ToProc(std::u16string_view /*name*/) { return parser_.ToProc(); }
  std::u16string ToProcobol(std::u16string_view /*name*/) { return parser_.ToProcobol(); }

  /// ofrtf, unless the format is another of RTF.
  std::string ToRtf(int format);
  /// The tokens that the parser has read last, in the case that the options ask. They keep that case.
  std::u16string ToTxtModifyCase();

 private:
  TVorantisParser& parser_;
};

}  // namespace vorantis

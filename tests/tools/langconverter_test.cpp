/*
 * Compares the converter's output with what the same parser formats, and checks that
 * ToTxtModifyCase leaves spacing and comments alone.
 */
#include "tools/langconverter.h"

#include "tests/support/script.h"

namespace vorantis {
namespace {

TEST(LangConverter, EachMethodHasItsFormat) {
  Script script(u"select a from t where b = 'ü'");
  TLzLangConverter converter(script.parser);
  using C = TLzLangConverter;
  int format = ofCsharp;
  // The methods have to stand in the order of the format constants, because format merely counts
  // up from ofCsharp.
  for (const auto method : {&C::ToCsharp, &C::ToCsharpSbd, &C::ToVb, &C::ToVbSbd, &C::ToJava, &C::ToJavaSbf, &C::ToVc,
                            &C::ToPascal, &C::ToPhp, &C::ToProc, &C::ToProcobol}) {
    const std::u16string text = (converter.*method)(u"");
    script.parser.PrettyPrintTo(format++);
    EXPECT_EQ(ToUtf8(text), ToUtf8(script.parser.FormattedSqlText.Text()));
  }
  EXPECT_EQ(FromUtf8(converter.ToRtf(ofjava)), script.parser.ToRtf(ofrtf));
}

TEST(LangConverter, CaseAloneChanges) {
  Script script(u"select  a /* from */\r\n\tfrom T -- where\r\n\r\n");
  TLzLangConverter converter(script.parser);
  EXPECT_EQ(converter.ToTxtModifyCase(), u"");
  // Before parsing the result is empty; afterwards the line breaks at the end are dropped.
  script.parser.Parse();
  EXPECT_EQ(ToUtf8(converter.ToTxtModifyCase()), "SELECT  a /* from */\r\n\tFROM T -- where");
}

}  // namespace
}  // namespace vorantis

// Prints a script formatted, in the charset of its file, and beside it what is wrong with it and where.
#include <iostream>

#include "core/text.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

/// For editors to find the place: orders.sql:12:7: error: unexpected "=", expected ( * IDENTIFIER
static void Report(const std::string& file, const TSyntaxError& error) {
  if (error.Line) std::cerr << file << ":";  // else the text names it
  if (error.Line > 0) std::cerr << error.Line << ":" << error.Column << ":";
  const std::string text = ToUtf8(error.ShownToken());
  const bool isSyntax = error.Kind == ekSyntax;
  std::cerr << (error.Line ? " error: " : "error: ")
            << (isSyntax ? "unexpected \"" + text + "\", expected " + ToUtf8(error.Hint) : text) << "\n";
}

int main(int argc, char** argv) {
  const std::optional<TDbVendor> vendor = argc == 3 ? DialectByName(FromUtf8(argv[2])) : DbVMssql;
  if (argc < 2 || argc > 3 || !vendor) {
    std::cerr << "usage: format_script FILE.sql [mssql | oracle | db2 | mysql | msaccess | mdx | generic]\n";
    return 2;
  }
  TVorantisParser parser(*vendor);
  parser.SqlFileName = FromUtf8(argv[1]);
  const int errors = parser.PrettyPrint();
  std::cout << FileContent(parser.FormattedSqlText.Text(), parser.InputCharset);
  if (!std::cout.flush()) {
    std::cerr << "the formatted script can not be written\n";
    return 2;
  }
  for (const TSyntaxError& error : parser.SyntaxErrors) Report(argv[1], error);
  return errors ? 1 : 0;
}

// Checks a SQL Server script. Prints what is wrong with it and where, or the script formatted.
#include <iostream>

#include "core/text.h"
#include "driver/vorantisparser.h"

using namespace vorantis;

int main(int argc, char** argv) {
  if (argc != 2) {
    std::cerr << "usage: format_script FILE.sql\n";
    return 2;
  }
  TVorantisParser parser(DbVMssql);
  parser.SqlFileName = FromUtf8(argv[1]);
  if (parser.PrettyPrint() != 0) {
    std::cerr << ToUtf8(parser.ErrorMessages()) << "\n";
    return 1;
  }
  std::cout << ToUtf8(parser.FormattedSqlText.Text());
}

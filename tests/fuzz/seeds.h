// Scripts to start from: tests/fuzz/seeds and tests/fuzz/failed have a folder for each dialect, under its DialectName.
#pragma once

#include <filesystem>
#include <fstream>
#include <iterator>

#include "tests/support/script.h"

namespace vorantis {

inline constexpr TDbVendor kDialects[] = {DbVMssql, DbVOracle, DbVDB2, DbVMysql, DbVAccess, DbVMdx};

inline std::vector<std::string> FilesIn(const std::string& folder, TDbVendor vendor) {
  std::vector<std::string> files;
  std::error_code missing;
  for (const auto& entry : std::filesystem::directory_iterator(folder + ToUtf8(DialectName(vendor)), missing)) {
    std::ifstream file(entry.path(), std::ios::binary);
    files.emplace_back(std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>());
  }
  std::ranges::sort(files);
  return files;
}

/// Short scripts, a blank line between them in their files.
inline std::vector<std::string> Seeds(TDbVendor vendor = DbVMssql) {
  std::vector<std::string> all;
  for (const std::string& file : FilesIn("tests/fuzz/seeds/", vendor)) {
    for (size_t start = 0, end; start < file.size(); start = end + 2) {
      end = std::min(file.find("\n\n", start), file.size());
      all.push_back(file.substr(start, end - start));
    }
  }
  return all;
}

/// The tokens of a script, blanks too.
inline std::vector<std::u16string> Pieces(std::string_view sql, TDbVendor vendor = DbVMssql) {
  TVorantisParser scanner(vendor);
  scanner.TokenizeText(FromUtf8(sql));
  std::vector<std::u16string> pieces;
  for (int i = 0; i < scanner.SourceTokenList.Count(); ++i) {
    pieces.emplace_back(scanner.SourceTokenList[i]->GetText());
  }
  return pieces;
}

/// The script with one of its pieces written as often as `times` says.
inline std::u16string Joined(const std::vector<std::u16string>& pieces, size_t changed = 0, int times = 1) {
  std::u16string text;
  for (size_t i = 0; i < pieces.size(); ++i) {
    for (int n = i == changed ? times : 1; n > 0; --n) (text += pieces[i]) += n > 1 ? u" " : u"";
  }
  return text;
}

}  // namespace vorantis

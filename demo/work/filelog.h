// The log beside the program file.
#pragma once

#include <fstream>

#include "demo/work/results.h"

namespace vorantis::demo {

enum TLogSeverity { lsNormal, lsError };

/// One UTF-8 file a day, to which every start adds. A log that cannot be written stops nothing.
class FileLog {
 public:
  /// The log of /opt/demo is /opt/demo_2024-01-31.Log.
  explicit FileLog(TextView programFile);
  const Text& FileName() const { return fileName_; }
  bool IsWritten() const { return file_.good(); }
  /// Gives the line as it is written: with its time and severity.
  Text Write(TextView message, TLogSeverity severity = lsNormal);

 private:
  Text fileName_;
  std::ofstream file_;
};

}  // namespace vorantis::demo

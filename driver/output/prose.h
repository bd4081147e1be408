// Notes between the statements of a page, which keep their words as they are written.
#pragma once

#include <vector>

#include "driver/sqlstatement.h"

namespace vorantis {

struct Notes {
  std::vector<int> lines;  ///< their first tokens: with a "--" they would be comments
  bool isAll = false;      ///< the statement holds nothing else
};
/// A statement that has been read may still be one, but holds none: SQL Server takes TODO: for a label.
Notes NotesIn(const TCustomSqlStatement& statement, bool isRead, bool isPart);

/// slct a from t: a text that begins with no SQL may still be some.
bool HoldsSql(const TCustomSqlStatement& text);

/// Let me know | if this works: a word or a ";" in a note has ended the statement there.
bool EndsInNote(const TCustomSqlStatement& statement);
/// The statement becomes a failed one that ends where the next does. False when both may be SQL.
bool TakeInRestOfNote(TCustomSqlStatement& statement, const TCustomSqlStatement& next);

}  // namespace vorantis

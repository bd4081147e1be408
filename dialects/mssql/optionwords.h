// Words that the scanner has as names, and that are keywords where SQL Server has an option.
#pragma once

#include <string_view>

namespace vorantis::mssql {

/// An option, a value of one, a setting or a command: PAD_INDEX, PAGE, NOINIT, CHECKDB. To be asked only where nothing
/// else can stand: columns are called PAGE, too.
bool IsOptionWord(std::u16string_view word);
/// What fires the trigger of a database or a server: CREATE_TABLE
bool IsEventWord(std::u16string_view word);

}  // namespace vorantis::mssql

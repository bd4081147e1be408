// Text files and the charsets in which they are written.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace vorantis {

/// Ansi is the system's 8-bit code page. A file in one of the last four begins with a byte-order mark, and MarkedBytes
/// is what follows the mark of UTF-8 without being UTF-8: read as Windows1252, no byte of it is lost.
enum class TTextCharset : uint8_t { Ansi, Windows1252, MarkedBytes, Utf8, Utf16LE, Utf16BE };

/// Characters that the charset lacks become "?"; `complete`, when given, tells that there were none.
std::string EncodeText(std::u16string_view text, TTextCharset charset, bool* complete = nullptr);
/// Bytes that are no text in the charset become U+FFFD, but for half a surrogate pair, which stays; `complete`, when
/// given, tells that there were none.
std::u16string DecodeText(std::string_view bytes, TTextCharset charset, bool* complete = nullptr);

enum class TFileResult : uint8_t { Ok, Missing, Failed };

/// A file without a byte-order mark is Ansi, or Windows1252 when its bytes are no text in the system's code page.
TFileResult LoadTextFile(std::u16string_view name, std::u16string& text, TTextCharset& charset);
/// What a file with the text holds. Text that the charset cannot hold is written as UTF-8 with its mark.
std::string FileContent(std::u16string_view text, TTextCharset charset);
bool SaveTextFile(std::u16string_view name, std::u16string_view text, TTextCharset charset);

}  // namespace vorantis

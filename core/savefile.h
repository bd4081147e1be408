// Writing files so that a failure leaves what they held.
#pragma once

#include <filesystem>
#include <string_view>

namespace vorantis {

/// A full disk, or a program that ends in the middle, costs no content. The file keeps its owner and rights, a link
/// goes on leading to it, and a device or a pipe takes the bytes as they come.
bool SaveFile(const std::filesystem::path& path, std::string_view bytes);

}  // namespace vorantis

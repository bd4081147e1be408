#include "core/savefile.h"

#ifdef _WIN32  // no owners, and no devices among the files

#include <fstream>

bool vorantis::SaveFile(const std::filesystem::path& path, std::string_view bytes) {
  std::filesystem::path whole = path;
  std::ofstream file(whole += ".saving", std::ios::binary);
  file.write(bytes.data(), bytes.size());
  file.close();
  std::error_code error;
  if (file) std::filesystem::rename(whole, path, error);
  if (file && !error) return true;
  std::filesystem::remove(whole, error);
  return false;
}

#else

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <utility>

#ifdef __linux__
#include <sys/xattr.h>
#endif

namespace vorantis {
namespace {

class OpenFile {
 public:
  explicit OpenFile(int number) : number_(number) {}
  OpenFile(const OpenFile&) = delete;
  ~OpenFile() { Close(); }

  explicit operator bool() const { return number_ >= 0; }
  operator int() const { return number_; }
  bool Close() { return number_ >= 0 && close(std::exchange(number_, -1)) == 0; }

  bool Write(std::string_view bytes) const {
    while (!bytes.empty()) {
      const ssize_t written = write(number_, bytes.data(), bytes.size());
      if (written < 0 && errno == EINTR) continue;
      if (written <= 0) return false;
      bytes.remove_prefix(written);
    }
    return true;
  }
  bool WriteAt(off_t place, std::string_view bytes) const {
    return bytes.empty() || (lseek(number_, place, SEEK_SET) == place && Write(bytes));
  }

 private:
  int number_;
};

/// Rights of single users and groups, which a mode cannot say.
bool HasAccessList([[maybe_unused]] int file) {
#ifdef __linux__
  return fgetxattr(file, "system.posix_acl_access", nullptr, 0) > 0;
#else
  return false;
#endif
}

enum class Outcome { Saved, Failed, Impossible };

/// A new file, once it is whole, takes the place of the old one. Impossible where it could not be just like that.
Outcome Replace(const std::filesystem::path& path, int old, const struct stat& state, std::string_view bytes) {
  if (path.empty() || state.st_nlink != 1 || HasAccessList(old)) return Outcome::Impossible;
  std::string name = path.string() + ".XXXXXX";
  OpenFile file(mkstemp(name.data()));
  if (!file) return Outcome::Impossible;
  Outcome outcome = Outcome::Impossible;
  const bool isAlike = !HasAccessList(file) && fchown(file, state.st_uid, state.st_gid) == 0 &&
                       fchmod(file, state.st_mode & 07777) == 0;  // a folder may give its new files a list
  if (isAlike) {
    const bool isWhole = file.Write(bytes) && file.Close();
    if (isWhole && std::rename(name.c_str(), path.c_str()) == 0) return Outcome::Saved;
    if (!isWhole) outcome = Outcome::Failed;
  }
  unlink(name.c_str());
  return outcome;
}

/// The end comes first: where there is room for that, there is for all.
bool Overwrite(OpenFile& file, off_t oldSize, std::string_view bytes) {
  const size_t kept = std::min<size_t>(oldSize, bytes.size());
  if (!file.WriteAt(oldSize, bytes.substr(kept))) return ftruncate(file, oldSize) && false;
  return file.WriteAt(0, bytes.substr(0, kept)) && ftruncate(file, bytes.size()) == 0 && file.Close();
}

}  // namespace

bool SaveFile(const std::filesystem::path& path, std::string_view bytes) {
  std::error_code error;
  const bool isNew = !std::filesystem::exists(path, error);
  OpenFile file(open(path.c_str(), O_WRONLY | O_CREAT | O_CLOEXEC, 0666));
  struct stat state;
  if (!file || fstat(file, &state) != 0) return false;
  if (!S_ISREG(state.st_mode)) return file.Write(bytes) && file.Close();

  const std::filesystem::path linked = std::filesystem::canonical(path, error);  // empty where that has no name
  Outcome outcome = Replace(linked, file, state, bytes);
  if (outcome == Outcome::Impossible && Overwrite(file, state.st_size, bytes)) outcome = Outcome::Saved;
  if (outcome != Outcome::Saved && isNew) std::filesystem::remove(linked, error);
  return outcome == Outcome::Saved;
}

}  // namespace vorantis

#endif

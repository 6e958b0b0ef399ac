/*
 * Finds the game's folders and reads and writes whole files. A folder set by the program wins over
 * the desktop's environment variables, and those over a default below the home folder. Files are
 * opened through an owning pointer, and failures to read or write are thrown as filesystem errors
 * that carry the path and the system's reason.
 */
#include "engine/device/Files.h"

#include "engine/device/Device.h"
#include "engine/home/System.h"

#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <pwd.h>
#include <unistd.h>

namespace Engine {
namespace Folders {
namespace {

struct Places {
    std::filesystem::path data, cache, shipped;
};
// An empty path means that nothing was set.
Places& Set() {
    static Places places;
    return places;
}

/// The account knows it, too, where a starter gives no environment along.
std::filesystem::path Home() {
    const char* named = std::getenv("HOME");
    if (named && *named) return named;
    const passwd* account = getpwuid(getuid());
    // The temporary folder is the last resort, for a user without an account entry.
    return account ? account->pw_dir : std::filesystem::temp_directory_path();
}

/// The desktop's folder for this kind of file: from the environment, else below the home folder.
std::filesystem::path Usual(const char* variable, const char* belowHome) {
    const char* named = std::getenv(variable);
    // A relative path is ignored, since it would depend on the folder the program was started in.
    if (named && std::filesystem::path(named).is_absolute()) return named;
    return Home() / belowHome;
}

std::filesystem::path Made(const std::filesystem::path& folder) {
    std::error_code problem; // shows when something is written there
    std::filesystem::create_directories(folder, problem);
    return folder;
}

} // namespace

std::filesystem::path Data() {
    // A folder that was set is used as it is; the application's id is added only to the usual one.
    if (!Set().data.empty()) return Made(Set().data);
    return Made(Usual("XDG_DATA_HOME", ".local/share") / Device::About().applicationId);
}

std::filesystem::path Cache() {
    if (!Set().cache.empty()) return Made(Set().cache);
    return Made(Usual("XDG_CACHE_HOME", ".cache") / Device::About().applicationId);
}

std::filesystem::path Shipped() {
    // Not passed through Made: this folder is only read, so a missing one is not created.
    if (!Set().shipped.empty()) return Set().shipped;
    return System::ProgramFolder() / "content";
}

void SetData(std::filesystem::path folder) { Set().data = std::move(folder); }
void SetCache(std::filesystem::path folder) { Set().cache = std::move(folder); }
void SetShipped(std::filesystem::path folder) { Set().shipped = std::move(folder); }

} // namespace Folders

namespace Files {
namespace {

using File = std::unique_ptr<std::FILE, int (*)(std::FILE*)>;

// The pointer doesn't call fclose when opening failed, so callers may simply test it for null.
File Open(const std::filesystem::path& file, const char* mode) {
    return {std::fopen(file.c_str(), mode), std::fclose};
}

[[noreturn]] void Fail(const char* what, const std::filesystem::path& file, int problem) {
    throw std::filesystem::filesystem_error(what, file, std::error_code(problem, std::generic_category()));
}

} // namespace

std::string Read(const std::filesystem::path& path) {
    const File file = Open(path, "rb");
    std::string bytes;
    char part[1 << 16];
    while (file) {
        const std::size_t count = std::fread(part, 1, sizeof part, file.get());
        bytes.append(part, count);
        // A short count means the end of the file or an error; ferror below tells which. For a
        // file that didn't open, the loop is skipped and errno is still that of fopen.
        if (count < sizeof part) break;
    }
    if (!file || std::ferror(file.get())) Fail("cannot read", path, errno);
    return bytes;
}

void Write(const std::filesystem::path& path, std::string_view bytes) {
    std::error_code problem; // opening the file tells it better
    std::filesystem::create_directories(path.parent_path(), problem);
    // Written beside the target under the whole name plus ".new", so that the rename stays in one
    // folder and readers see either the old file or the complete new one.
    std::filesystem::path fresh = path;
    fresh += ".new";
    File file = Open(fresh, "wb");
    if (!file) Fail("cannot write", path, errno);
    const bool written = std::fwrite(bytes.data(), 1, bytes.size(), file.get()) == bytes.size();
    // `release` gives up ownership first, otherwise the pointer would close the file a second
    // time.
    const bool closed = std::fclose(file.release()) == 0; // the last bytes may only now find the disk full
    if (written && closed && std::rename(fresh.c_str(), path.c_str()) == 0) return;
    // Kept before the clean-up, which may change errno.
    const int reason = errno;
    std::filesystem::remove(fresh, problem);
    Fail("cannot write", path, reason);
}

} // namespace Files
} // namespace Engine

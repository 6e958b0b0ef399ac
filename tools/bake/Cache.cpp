#include "Cache.h"
#include "Work.h"

#include <fcntl.h>
#include <fstream>
#include <sstream>
#include <unistd.h>

namespace Bake {

namespace fs = std::filesystem;

constexpr const char* lockFile = "lock";

namespace {

/// Keeps other threads and bakes from one key. It locks the key's byte of an empty file, so nothing stays
/// behind, however a bake ends.
class KeyLock {
public:
    KeyLock(const fs::path& file, uint64_t key)
        : handle(open(file.c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0644)) {
        struct flock byte = {.l_type = F_WRLCK, .l_whence = SEEK_SET, .l_start = off_t(key >> 2), .l_len = 1};
        if (handle >= 0) fcntl(handle, F_OFD_SETLKW, &byte);
    }
    ~KeyLock() {
        if (handle >= 0) close(handle);
    }
    KeyLock(const KeyLock&) = delete;

private:
    int handle;
};

// A file is the checksum of its bytes on a line of its own, then the bytes.

std::optional<std::string> ReadWhole(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    uint64_t checksum;
    std::ostringstream bytes;
    if (!(in >> checksum) || !(bytes << in.ignore().rdbuf()) || Hash(bytes.view()) != checksum) return {};
    return std::move(bytes).str();
}

void Keep(const fs::path& file, std::string_view bytes) {
    std::ofstream(file, std::ios::binary) << Hash(bytes) << "\n" << bytes;
}

} // namespace

Cache::Cache(fs::path folder, uintmax_t room) : folder(std::move(folder)), room(room) {
    std::error_code ignored;
    fs::create_directories(this->folder, ignored);
}

fs::path Cache::UsualFolder() {
    const char *caches = std::getenv("XDG_CACHE_HOME"), *home = std::getenv("HOME");
    if (caches && *caches) return fs::path(caches) / "fourclubs-bake";
    return home && *home ? fs::path(home) / ".cache/fourclubs-bake" : fs::path();
}

std::string Cache::Get(uint64_t key, const std::function<std::string()>& make) const {
    if (folder.empty()) return make();
    const fs::path file = folder / (std::to_string(key) + ".baked");
    const KeyLock lock(folder / lockFile, key);
    if (std::optional<std::string> kept = ReadWhole(file)) {
        std::error_code ignored;
        fs::last_write_time(file, fs::file_time_type::clock::now(), ignored);
        return std::move(*kept);
    }
    std::string made = make();
    Keep(file, made);
    return made;
}

void Cache::Trim() const {
    struct Kept {
        fs::file_time_type used;
        uintmax_t size;
        fs::path file;
    };
    std::vector<Kept> all;
    std::error_code gone; // another bake may be trimming as well
    for (const fs::directory_entry& entry : fs::directory_iterator(folder, gone)) {
        if (entry.path().extension() != ".baked") continue;
        Kept kept{entry.last_write_time(gone), entry.file_size(gone), entry.path()};
        if (!gone) all.push_back(std::move(kept));
    }
    std::ranges::sort(all, std::greater(), &Kept::used);
    uintmax_t taken = 0;
    for (const Kept& kept : all)
        if ((taken += kept.size) > room) fs::remove(kept.file, gone);
}

} // namespace Bake

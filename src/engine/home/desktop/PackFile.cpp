#include "engine/home/PackFile.h"

#include "engine/data/Text.h"

#include <fcntl.h>
#include <stdexcept>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

namespace Engine {

struct PackFile::Access {
    std::string_view bytes;
};

PackFile::PackFile(const std::string& path) : access(new Access) {
    const int handle = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    struct stat status;
    if (handle >= 0 && fstat(handle, &status) == 0 && status.st_size > 0) {
        void* mapped = mmap(nullptr, size_t(status.st_size), PROT_READ, MAP_PRIVATE, handle, 0);
        if (mapped != MAP_FAILED) access->bytes = {static_cast<const char*>(mapped), size_t(status.st_size)};
    }
    if (handle >= 0) close(handle);
    if (access->bytes.empty()) throw std::runtime_error(Text(path, " cannot be read"));
}

PackFile::~PackFile() { munmap(const_cast<char*>(access->bytes.data()), access->bytes.size()); }

uint64_t PackFile::Size() const { return access->bytes.size(); }

PackFile::Part::Part(const PackFile& file, uint64_t start, uint64_t length)
    : bytes(file.access->bytes.substr(start, length)) {}

/// What was read would stay in the game's memory; it comes back by itself when it is read again.
PackFile::Part::~Part() {
    if (bytes.empty()) return;
    const size_t intoPage = reinterpret_cast<uintptr_t>(bytes.data()) % size_t(getpagesize());
    madvise(const_cast<char*>(bytes.data()) - intoPage, bytes.size() + intoPage, MADV_DONTNEED);
}

} // namespace Engine

#include "engine/home/FileLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

namespace Engine {

FileLock::FileLock(const std::filesystem::path& file) {
    std::error_code problem;
    sign =
        std::filesystem::weakly_canonical(std::filesystem::absolute(file), problem); // one for all its names
    if (problem) return;
    sign += ".lock";
    std::filesystem::create_directories(sign.parent_path(), problem);
    while ((descriptor = open(sign.c_str(), O_RDONLY | O_CREAT | O_CLOEXEC, 0644)) >= 0) {
        isRefused = flock(descriptor, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK;
        struct stat facts{};
        const bool wasRemovedMeanwhile = fstat(descriptor, &facts) == 0 && facts.st_nlink == 0;
        if (!wasRemovedMeanwhile) return;
        isRefused = false;
        close(descriptor);
    }
}

FileLock::~FileLock() {
    if (descriptor < 0) return;
    if (!isRefused) unlink(sign.c_str());
    close(descriptor);
}

} // namespace Engine

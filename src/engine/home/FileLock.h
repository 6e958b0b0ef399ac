#pragma once

#include <filesystem>

namespace Engine {

/// Tells other programs that a file is in use, for as long as this object and its program live. The sign is
/// "NAME.lock" beside it; one that a killed program left behind means nothing.
class FileLock {
public:
    explicit FileLock(const std::filesystem::path& file);
    ~FileLock();
    FileLock(const FileLock&) = delete;
    FileLock& operator=(const FileLock&) = delete;

    /// Somebody else was first. Never where no sign can be made, as on a read-only disk.
    bool IsRefused() const { return isRefused; }

private:
    std::filesystem::path sign;
    [[maybe_unused]] int descriptor = -1;
    bool isRefused = false;
};

} // namespace Engine

#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>

namespace Engine {

/// A large file of which only some parts are needed at a time: no other takes memory.
class PackFile {
public:
    /// Throws std::runtime_error when it can't be read.
    explicit PackFile(const std::string& path);
    ~PackFile();
    PackFile(const PackFile&) = delete;

    uint64_t Size() const;

    /// Bytes that are there as long as this is. It must lie within the file. From any thread.
    class Part {
    public:
        Part(const PackFile& file, uint64_t start, uint64_t length);
        ~Part();
        Part(const Part&) = delete;
        const std::string_view bytes;
    };

private:
    struct Access;
    std::unique_ptr<Access> access;
};

} // namespace Engine

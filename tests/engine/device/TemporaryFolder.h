/*
 * Gives a test a folder of its own on disk, removed with its contents when the object goes out of
 * scope, and reads or writes whole files byte for byte.
 */
#pragma once

#include <filesystem>
#include <fstream>
#include <sstream>
#include <string>
#include <unistd.h>

/// An empty folder that goes with the test.
struct TemporaryFolder {
    std::filesystem::path path;

    TemporaryFolder() {
        // mkdtemp replaces the six X in place, so the name must be a writable string.
        std::string name = std::filesystem::temp_directory_path() / "clubs-XXXXXX";
        path = ::mkdtemp(name.data());
    }
    ~TemporaryFolder() { std::filesystem::remove_all(path); }

    std::filesystem::path operator/(const std::string& name) const { return path / name; }
    std::size_t Count() const {
        // Counts direct entries only; a subfolder is one, whatever it holds.
        return std::size_t(std::distance(std::filesystem::directory_iterator(path), {}));
    }
};

inline std::string ReadAll(const std::filesystem::path& file) {
    std::ostringstream text;
    text << std::ifstream(file, std::ios::binary).rdbuf();
    return text.str();
}

inline void WriteAll(const std::filesystem::path& file, const std::string& text) {
    // Replaces a file that exists, but does not create its parent folders.
    std::ofstream(file, std::ios::binary) << text;
}

#pragma once

#include <filesystem>
#include <fstream>
#include <sstream>
#include <string>
#include <unistd.h>

/// A folder for a test's files, gone with this object.
class TemporaryFolder {
public:
    TemporaryFolder() {
        std::string pattern = (std::filesystem::temp_directory_path() / "fourclubs-XXXXXX").string();
        path = mkdtemp(pattern.data());
    }
    ~TemporaryFolder() { std::filesystem::remove_all(path); }
    TemporaryFolder(const TemporaryFolder&) = delete;

    void Write(const std::string& file, const std::string& text) const {
        std::filesystem::path whole = std::filesystem::path(path) / file;
        std::filesystem::create_directories(whole.parent_path());
        std::ofstream(whole, std::ios::binary) << text;
    }
    std::filesystem::path operator/(const std::string& name) const {
        return std::filesystem::path(path) / name;
    }
    /// How many files and folders are directly in it.
    std::size_t Count() const {
        return std::size_t(std::distance(std::filesystem::directory_iterator(path), {}));
    }

    std::string path;
};

inline std::string ReadAll(const std::filesystem::path& file) {
    std::ostringstream text;
    text << std::ifstream(file, std::ios::binary).rdbuf();
    return text.str();
}

inline void WriteAll(const std::filesystem::path& file, const std::string& text) {
    std::ofstream(file, std::ios::binary) << text;
}

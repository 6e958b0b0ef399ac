#include "engine/home/ContentFiles.h"

#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;

namespace Engine {

bool ContentFiles::Has(const std::string& path) {
    std::error_code ignored;
    return fs::is_regular_file(path, ignored);
}

std::optional<std::string> ContentFiles::Read(const std::string& path) {
    std::ifstream in(path, std::ios::binary);
    if (!in) return std::nullopt;
    return std::string(std::istreambuf_iterator<char>(in), {});
}

std::vector<std::string> ContentFiles::Below(const std::string& folder) {
    std::vector<std::string> files;
    std::error_code failed;
    for (fs::recursive_directory_iterator it(folder, failed), end; !failed && it != end; it.increment(failed))
        if (it->is_regular_file(failed))
            files.push_back(it->path().lexically_relative(folder).generic_string());
    return files;
}

} // namespace Engine

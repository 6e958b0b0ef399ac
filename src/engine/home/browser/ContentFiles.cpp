#include "engine/home/ContentFiles.h"

#include "engine/home/browser/Core.h"

namespace Engine {

bool ContentFiles::Has(const std::string& path) { return Core::Files().contains(path); }

std::optional<std::string> ContentFiles::Read(const std::string& path) {
    const auto found = Core::Files().find(path);
    if (found == Core::Files().end()) return std::nullopt;
    return std::string(found->second.bytes);
}

std::vector<std::string> ContentFiles::Below(const std::string& folder) {
    std::vector<std::string> files;
    const std::string start = folder + "/";
    for (auto it = Core::Files().lower_bound(start);
         it != Core::Files().end() && it->first.starts_with(start); ++it)
        files.emplace_back(it->first.substr(start.size()));
    return files;
}

} // namespace Engine

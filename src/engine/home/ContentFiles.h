#pragma once

#include <optional>
#include <string>
#include <vector>

/// The files that the game carries with it. A desktop has them on its disk. A page holds the small ones in
/// memory, and of the others it knows the names: see Parcels.h.
namespace Engine::ContentFiles {

bool Has(const std::string& path);
/// None when there is no such file.
std::optional<std::string> Read(const std::string& path);
/// All files below a folder, at any depth, as paths from there.
std::vector<std::string> Below(const std::string& folder);

} // namespace Engine::ContentFiles

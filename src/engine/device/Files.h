#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace Engine {

/// Where the game keeps its files. The first two are made when they are missing.
namespace Folders {

std::filesystem::path Data();    ///< lasts as long as the game is installed
std::filesystem::path Cache();   ///< the system may empty it at any time
std::filesystem::path Shipped(); ///< came with the game, only to be read

/// Other places, for tests and for a program that is started from its source folder. Empty = the usual one.
void SetData(std::filesystem::path folder);
void SetCache(std::filesystem::path folder);
void SetShipped(std::filesystem::path folder);

} // namespace Folders

namespace Files {

/// The whole file; throws with the reason when it cannot be read.
std::string Read(const std::filesystem::path& file);

/// Replaces the whole file or, when that fails, throws and leaves the old one as it was. Makes missing
/// folders.
void Write(const std::filesystem::path& file, std::string_view bytes);

} // namespace Files
} // namespace Engine

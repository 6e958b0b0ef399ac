#pragma once

#include "engine/device/Device.h"

#include <filesystem>

/// What `Device` and `Folders` ask the system.
namespace Engine::System {

/// All but the language.
Device::Facts ReadFacts();
std::optional<std::int64_t> MemoryCounter(std::string_view name);
Device::Reachability Internet();
/// An address that may be opened.
bool OpenUrl(const std::string& url);
/// The one that the program lies in.
std::filesystem::path ProgramFolder();

} // namespace Engine::System

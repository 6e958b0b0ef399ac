#pragma once

#include <string>
#include <typeinfo>

namespace Engine {

/// For messages: a class as a person writes it, "KOZ::PausePanel".
std::string FullClassName(const std::type_info& type);
/// The same without what it stands in: "PausePanel".
std::string ClassName(const std::type_info& type);

} // namespace Engine

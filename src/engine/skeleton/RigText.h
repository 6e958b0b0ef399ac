#pragma once

#include "engine/skeleton/Rig.h"

namespace Engine {

/// Reads what `WriteRig` wrote. A line that makes no sense is left out and told to `problem` with its number.
/// Returns none when nothing can be shown: no header, no bones, or a newer format.
std::shared_ptr<const Rig> ReadRig(std::string_view text,
                                   const std::function<void(int line, const std::string&)>& problem);

/// One thing a line, so that changes can be read. Throws when a name holds a blank.
std::string WriteRig(const Rig& rig);

} // namespace Engine

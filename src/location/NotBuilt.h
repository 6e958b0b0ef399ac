#pragma once

#include <stdexcept>

namespace Location {

/// Stands in operations that are declared but not written yet. Classes that hold one are in no list of
/// components.
[[noreturn]] inline void NotBuilt() { throw std::logic_error("not built yet"); }

} // namespace Location

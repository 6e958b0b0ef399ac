#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// An exception that was caught, as it stands in the log: who caught it, its kind, and what it says.
class CatchedException : public std::runtime_error {
public:
    CatchedException(std::string_view prefix, std::exception_ptr caught);

    /// Writes "prefix kind - what it says" as an exception.
    static void Log(std::string_view prefix, std::exception_ptr caught);
};

} // namespace KOZ

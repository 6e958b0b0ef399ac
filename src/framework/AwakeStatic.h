#pragma once

#include <stdexcept>

namespace KOZ {

/// Whether the game's services start by themselves. The settings can switch that off, to look at a scene
/// alone.
class AwakeStatic {
public:
    static inline bool enabled = true;

    /// Ends a start-up operation that was switched off.
    struct SkipAwakeStatic : std::runtime_error {
        SkipAwakeStatic() : runtime_error("by KOZ Settings.") {}
    };

    /// The first line of every start-up operation that can be switched off.
    static void Done() {
        if (!enabled) throw SkipAwakeStatic();
    }
};

} // namespace KOZ

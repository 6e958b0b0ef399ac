#pragma once

#include "framework/SafeEvent.h"

namespace KOZ {

/// Holds the game: its time and its sounds.
class PauseManager {
public:
    /// Whenever the game is held or goes on.
    static inline SafeEvent<bool> OnPause;

    static void SetPause(bool pause);
    static void TogglePause();
    static bool IsPaused();
};

} // namespace KOZ

#pragma once

#include "framework/SafeEvent.h"

namespace KOZ {

/// Holds the game: its time and its sounds. It is held while the game is in the background; but when the
/// player holds it, only the player lets it go on.
class PauseManager {
public:
    /// Whenever the game is held or goes on.
    static inline SafeEvent<bool> OnPause;

    /// By the player.
    static void SetPause(bool pause);
    static void TogglePause() { SetPause(!IsPaused()); }
    static bool IsPaused();

    /// Start-up: listens to what happens to the game as a whole.
    static void StaticAwake();
};

} // namespace KOZ

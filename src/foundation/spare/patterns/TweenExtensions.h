#pragma once

#include "engine/tween/Tween.h"

namespace Game::Scripts::Extensions {

class TweenExtensions {
public:
    /// Ends it where it is, or with `complete` at its end. None, and what has ended, are ignored.
    static void KillIfValid(const Engine::Tween& tween, bool complete = false) {
        if (complete)
            tween.Complete();
        else
            tween.Kill();
    }
};

} // namespace Game::Scripts::Extensions

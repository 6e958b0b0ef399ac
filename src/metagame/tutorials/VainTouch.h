#pragma once

#include "engine/input/Fingers.h"

namespace Game::Tutorial {

/// Notices a child who tries, while nothing comes of it. Ask it in each frame, after all who answer touches.
class VainTouch {
public:
    /// A finger was lifted that had come down in this same step, which therefore it has not ended.
    bool IsMadeIn(int step) {
        bool isMade = false;
        for (const Engine::Finger& touch : Engine::Fingers::All()) {
            if (touch.phase == Engine::Finger::Phase::Down) touchedStep = step;
            isMade |= touch.IsOver() && touch.MayClick() && touchedStep == step;
        }
        return isMade;
    }

private:
    int touchedStep = -1; ///< in which the last finger came down
};

} // namespace Game::Tutorial

#pragma once

#include "engine/tween/Tween.h"

namespace Game::Tutorial {

/// Makes the calls that a scene file has bound to it, after a delay in real time.
class ActionByTime : public Component {
public:
    Event<> action;

    /// Starts the delay; each call gives one raise.
    void Init();
    /// Takes back the last `Init`.
    void Clear() { tween.Kill(); }

    void OnStarted() override;

    FIELDS(initInStart, timeToStart, action)

private:
    bool initInStart = false;
    float timeToStart = 0; ///< s
    Engine::Tween tween;
};

} // namespace Game::Tutorial

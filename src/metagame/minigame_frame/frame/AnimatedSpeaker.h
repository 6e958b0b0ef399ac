#pragma once

#include "engine/Engine.h"
#include "engine/tween/Tween.h"

namespace Game::MiniGames {

/// A loudspeaker that thumps: one strong beat and two light ones, over and over.
class AnimatedSpeaker : public Component {
public:
    /// Starts anew. `t` is 0 for no visible swing, 1 for the full one.
    void StartAnimation(float t);
    void ApplyAnimationAmplitude(float t) { StartAnimation(t); }

private:
    Ref<Transform> root, circle; ///< body and membrane; both rest at the scale 1
    Engine::Tween sequence;
    FIELDS(root, circle)
};

} // namespace Game::MiniGames

#pragma once

#include "engine/tween/Tween.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Moves a key down and up. Each move begins where the key is.
class PianoKeyAnimation : public Component {
public:
    void PlayKeyDown() { MoveTo(keyDownPosition); }
    void PlayKeyUp() { MoveTo(keyUpPosition); }

private:
    void MoveTo(Vec3 position);

    Ref<Transform> keyTransform;
    Vec3 keyUpPosition, keyDownPosition; // local
    float duration = 0.05f;              // s
    FIELDS(keyTransform, keyUpPosition, keyDownPosition, duration)

    Engine::Tween tween;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts

#pragma once

#include "engine/draw/Camera.h"
#include "engine/tween/Tween.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// The camera begins close to the player's doll, and draws back to where it stood.
class PlayerPreview : public Component {
public:
    Event<> OnComplete;

    void Activate();

private:
    Ref<Engine::Camera> camera;
    Vec3 startPosition{-4.25f, 0, -10};
    float startOrtho = 2; ///< half the height in view
    float duration = 5;   ///< s
    Engine::Ease ease = Engine::Ease::InOutSine;
    FIELDS(camera, startPosition, startOrtho, duration, ease, OnComplete)
};

} // namespace Game::WaterClub::Volleyball::Scripts

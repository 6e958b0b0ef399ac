#pragma once

#include "foundation/world/Following.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// Stays on the water below the ball, smaller the higher that flies.
class BallShadow : public Component {
public:
    void Initialize(Ref<Transform> ball, float groundY);

private:
    Ref<::Game::Scripts::Common::Shadow> shadow;
    Ref<::Game::Scripts::Common::ShadowMovable> shadowMovable;
    FIELDS(shadow, shadowMovable)
};

} // namespace Game::WaterClub::Volleyball::Scripts

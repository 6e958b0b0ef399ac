#pragma once

#include "foundation/world/Following.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// Stays on the water below the ball, smaller the higher that flies.
class BallShadow : public Component {
public:
    void Initialize(Ref<Transform> ball, float groundY);
    /// Lights up the water at this x; at none, nowhere.
    void Light(std::optional<float> x);

private:
    Ref<::Game::Scripts::Common::Shadow> shadow;
    Ref<::Game::Scripts::Common::ShadowMovable> shadowMovable;
    Ref<Object> light;
    FIELDS(shadow, shadowMovable, light)
};

} // namespace Game::WaterClub::Volleyball::Scripts

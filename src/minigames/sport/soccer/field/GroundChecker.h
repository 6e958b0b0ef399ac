#pragma once

#include "engine/physics/Collider.h"

namespace Game::SportClub::Soccer::Scripts {

/// Knows whether a ball or a doll is on the grass.
class GroundChecker : public Component {
public:
    void Initialize(Ref<Engine::Collider> to) { ground = to; }
    bool IsGrounded() const { return collider->Touches(*ground); }

private:
    Ref<Engine::Collider> collider; ///< the solid one: triggers around it reach the grass too early
    Ref<Engine::Collider> ground;
    FIELDS(collider)
};

} // namespace Game::SportClub::Soccer::Scripts

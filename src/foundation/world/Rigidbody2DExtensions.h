#pragma once

#include "engine/physics/Body.h"

namespace Game::Scripts::Extensions {

class Rigidbody2DExtensions {
public:
    /// Throws a body towards a point, starting at an angle above the ground in degrees. A point that lies too
    /// far below for such a throw gets none.
    static void JumpTo(Engine::Body& body, Vec2 target, float angle);
};

} // namespace Game::Scripts::Extensions

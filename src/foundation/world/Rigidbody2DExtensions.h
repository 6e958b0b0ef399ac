#pragma once

#include "engine/physics/Body.h"

namespace Game::Scripts::Extensions {

class Rigidbody2DExtensions {
public:
    /// Throws a body towards a point, by its own share of gravity, starting at an angle above the ground in
    /// degrees. A point that lies too far below for such a throw gets none.
    static void JumpTo(Engine::Body& body, Vec2 target, float angle);
    /// Presses it away from `position` for one physics step: with all of `force` close by, with none at
    /// `radius`. Beyond that it is drawn nearer, so leave out what is too far.
    static void AddExplosionForce(Engine::Body& body, float force, Vec3 position, float radius);
};

} // namespace Game::Scripts::Extensions

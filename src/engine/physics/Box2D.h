#pragma once

#include "engine/physics/Simulation.h"

#include <box2d/box2d.h>

// Box2D's types and ours. Only for the source files of this folder.
namespace Engine {

constexpr float farthest = 1e5f;        // units from the middle of the world
constexpr float smallestChange = 1e-5f; // units; less is rounding

inline b2Vec2 ToB2(Vec2 v) { return {v.x, v.y}; }
inline Vec2 FromB2(b2Vec2 v) { return {v.x, v.y}; }
inline Pose PoseOf(const b2Body& body) { return {FromB2(body.GetPosition()), body.GetAngle()}; }
inline Presence& PresenceOf(b2Fixture& fixture) {
    return *reinterpret_cast<Presence*>(fixture.GetUserData().pointer);
}

/// False for what is no number.
inline bool IsWithin(Vec2 v, float most) { return std::abs(v.x) < most && std::abs(v.y) < most; }
inline bool IsNear(Vec2 a, Vec2 b, float tolerance) { return IsWithin(a - b, tolerance); }

/// Gives a body's fixtures these shapes. They change in place where they can: new fixtures would end all
/// contacts.
void FitFixtures(b2Body& body, std::vector<b2Fixture*>& fixtures, std::vector<ShapePart>& parts,
                 b2FixtureDef like);

} // namespace Engine

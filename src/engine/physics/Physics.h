#pragma once

#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

namespace Engine {

/// A collider on the way of a ray. Without a hit all is none and 0.
struct RayHit {
    Ref<Collider> collider;
    Vec2 point;
    Vec2 normal;        ///< of the surface
    float distance = 0; ///< 0 when the ray starts inside
};

/// Laws and questions of the 2D world. Answers include triggers and know every move and switch made before
/// the question.
namespace Physics {

/// Units/s² upwards: -9.81 unless set. The one value for both 2D and 3D.
float Gravity();
void SetGravity(float to);

/// Whether objects of two layers meet. Holds for all scenes until the game ends, so whoever parts them joins
/// them again.
bool DoLayersMeet(int a, int b);
void SetLayersMeet(int a, int b, bool on);

/// Every collider that contains the point, the front-most first. What can't be seen comes last.
std::vector<Ref<Collider>> At(Vec2 point, LayerMask mask = {});
std::vector<Ref<Collider>> InCircle(Vec2 center, float radius, LayerMask mask = {});
std::vector<Ref<Collider>> InBox(Vec2 center, Vec2 size, float turn = 0, LayerMask mask = {});
/// With round ends at the longer axis.
std::vector<Ref<Collider>> InCapsule(Vec2 center, Vec2 size, float turn = 0, LayerMask mask = {});

/// Fills `hits` with the nearest ones in order and says how many there are. Nothing is allocated.
int CastRay(Vec2 from, Vec2 direction, float distance, std::span<RayHit> hits, LayerMask mask = {});
/// A circle of radius 0 or less takes `smallestRadius`.
int CastCircle(Vec2 from, float radius, Vec2 direction, float distance, std::span<RayHit> hits,
               LayerMask mask = {});
constexpr float smallestRadius = 0.01f;
/// All on the line, the nearest first.
std::vector<RayHit> CastLine(Vec2 from, Vec2 to, LayerMask mask = {});

} // namespace Physics

} // namespace Engine
